/*
 * Declares the popups for dealing with a family, its members, its roles and its unit donations.
 * Each has to be filled through Init or Initialize before it is shown, and gets back a pointer to
 * itself for the next call. The member popup keeps just an id, while the donation popup shares its
 * status object with the caller and reads the current numbers from it on each Refresh.
 */
#pragma once
#include "game/hud/HoveringPopup.h"

class AllianceRankPrivs;
class UIGameButton;
class UIUnitDonate;
struct CharacterInfo;
struct FamilyMember;
struct UnitDonationStatus;

// What the player may do with a member of the family.
class HoveringFamilyAdministration : public HoveringPopup {
public:
    Ref<UIGameButton> _buttonVisit, _buttonSendDM, _buttonPromote, _buttonDemote, _buttonKick, _buttonProfile,
        _buttonGiveBossRole;
    // Set by Init and used by all the button handlers, so Init has to come first.
    std::string _userId;

    Ptr<HoveringFamilyAdministration> Init(const Shared<FamilyMember>& member);
    void OnButtonKick();
    void OnButtonPromote();
    void OnButtonDemote();
    void OnButtonGiveBossRole();
    void OnButtonVisit();
    void OnButtonSendMessage();
    void ShowProfile();
};

class HoveringFamilyOptions : public HoveringPopup {
public:
    Ref<UIGameButton> _buttonMessage, _buttonEdit, _buttonLeave;

    Ptr<HoveringFamilyOptions> Init();
    void OnButtonGlobalMessage();
    void OnButtonEditFamily();
    void OnButtonLeaveFamily();
};

// Which role has which rights.
class HoveringRankPrivalagies : public HoveringPopup {
public:
    Ref<AllianceRankPrivs> RankPrivsPrefab;
    Ref<SceneObject> listItemParent;
    // Turns true on the first Initialize and keeps later calls from adding the rows twice.
    bool isInit = false;
    List<Ref<AllianceRankPrivs>> _objects;

    Ptr<HoveringRankPrivalagies> Initialize();
    // Takes a position as the parent does, but opens in the middle of the screen regardless.
    void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center, bool forceToPivot = false,
              bool showArrows = true) override;
};

enum class HoveringTroopDonations_Type { Default = 0, AllianceWar = 1 };

// Gives units to a member of the family, or to a node of the war.
class HoveringTroopDonations : public HoveringPopup {
public:
    using Type = HoveringTroopDonations_Type;

    Ref<Label> _availableUnitAmount, _availableUnitCapacity;
    Ref<SceneObject> _availableUnits, _donatedUnits;
    Ref<UIUnitDonate> _unitPrefab;
    Ref<UIGameButton> _buttonSeveral;
    List<Ref<UIUnitDonate>> _availableUnitList, _donatedUnitList;
    HoveringTroopDonations_Type hoverType = HoveringTroopDonations_Type::Default;
    // Must be set through Init before Refresh, which dereferences it without a test.
    Shared<UnitDonationStatus> DonationStatus;

    Ptr<HoveringTroopDonations> Init(const Shared<UnitDonationStatus>& status, HoveringTroopDonations_Type type,
                                     bool viewOnly = false);
    // With initRefresh only the counters are written. Without it the popup also rebuilds the
    // available units, or closes once the limit is reached.
    void Refresh(bool initRefresh = false);
    // Call it once for each unit given, since it adds exactly one.
    void AddToDonatedList(const CharacterInfo& item);
    void GiveSeveral();
    // Overridden to remove the rows of both lists together with the popup.
    void Close() override;

private:
    void ShowAvailable();
};
