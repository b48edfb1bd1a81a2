/*
 * Declares the window, view and rows with which a family chooses its team for a war.
 * AllianceWarRegistration holds the state: the war's id, the server's answer on who is inapt, and
 * the chosen user ids stored per war. Each list row keeps a member and a link back to that window,
 * while the view has its own counting methods and handles the response. The required team size is
 * also the largest one allowed, so a choice is complete at exactly that number.
 */
#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct HandledNetworkResponse;

// ---- Choosing the team of a war

struct AllianceWarRegistration_GetInaptUsersResponseWrapper {
    // The field has the same name as the key in the server's answer, which the test gives as an
    // object with "success" and "list".
    List<std::string> list;
};

class AllianceWarRegistration : public UIWindow {
public:
    using GetInaptUsersResponseWrapper = AllianceWarRegistration_GetInaptUsersResponseWrapper;

    std::string _warId;
    // An answer with an empty list means that nobody is inapt, which differs from having no answer
    // yet. Check that there is a value before reading the list.
    std::optional<List<std::string>> inaptUsers;               // none before the first answer
    Map<std::string, List<std::string>> selectedUsersStorage;  // by war; outlives the screen
    bool shouldUpdateIaptUsers = false;

    // The path is set on construction, so it is in place before Open can be called. Its spelling
    // matches the view class, UIFamilyWarRegisterationView, and has to stay in step with the
    // asset.
    AllianceWarRegistration() { viewAssetPath = "ui/alliance/UIFamilyWarRegisterationView"; }
    void Initialize(const std::string& warId);
    void Open() override;
    void Close() override;
    void RefreshForChanges() override;
    void GetInaptUsers();
    void OnGetInaptUsers(HandledNetworkResponse& answer);
    void RealInit();
    void Recalculate();
    void OnUserAdded(const std::string& userId);
    void OnUserRemoved(const std::string& userId);
    // The count can drop without a tap on a row: in the test two members are added, one is then
    // reported as removed from the family, and the count is 1.
    int GetSelectedUsersAmount();
    int MinUsersAmount() const;  // and the most, too
    // With a required size of 5, four chosen members still leave room and five do not. It can't be
    // const because GetSelectedUsersAmount isn't.
    bool CanSelect() { return GetSelectedUsersAmount() < MinUsersAmount(); }
};

// A member of the family, as the lists of a war show it.
class AllianceWarMemberRow : public Component {
public:
    Ref<SceneObject> You;
    Ref<Label> playerName, playerCoreLvl, powerText;
    Ref<Image> icoAvatar, icoAvatarFrame, _vipMinIcon;
    Ref<Label> _vipValue;

    Shared<FamilyMember> _memberData;

    void ShowMember(const Shared<FamilyMember>& member);
    void OnInfo();
};

class AllianceWarRegistrationListItem : public AllianceWarMemberRow {
public:
    Ref<SceneObject> Checked, busy;

    // The row's own copy of a choice that the window also stores by war; the two have to agree.
    bool _isSelected = false;
    Ref<AllianceWarRegistration> _container;

    bool IsSelected() const { return _isSelected; }
    // Reads through _memberData unchecked, so a member has to be set on the row first.
    std::string UserId() const { return _memberData->id; }
    void Initialize(Ptr<AllianceWarRegistration> container, const Shared<FamilyMember>& member, bool isSelected);
    void Refresh();
    bool IsBusy() const;  // fights for another family
    void OnToggle();
};

// Standing outside the view, this struct can be forward declared without the class, which a nested
// one can't; the alias in the view gives it the nested name as well.
struct UIFamilyWarRegisterationView_AllianceTeamParameters {
    List<std::string> team;
    std::string warId;
};

class UIFamilyWarRegisterationView : public UIView {
public:
    using AllianceTeamParameters = UIFamilyWarRegisterationView_AllianceTeamParameters;

    Ref<Label> titleText;
    Ref<AllianceWarRegistrationListItem> ListTemplate;
    Ref<Label> description;
    Ref<UIGameButton> RegisterBtn;

    Ptr<AllianceWarRegistration> Window() const;
    void Initialize();
    void RealInit();
    void Recalculate();
    int MinUsersAmount() const;
    int GetSelectedUsersAmount() const;
    bool BlockedFromAllianceWar(const std::string& memberId) const;
    void OnAcceptTournament();
    void OnResponse(HandledNetworkResponse& response);

private:
    List<Ref<AllianceWarRegistrationListItem>> rows_;
};
