/*
 * Declares the row that shows either a pack of bounties or the running one, and the small panel
 * that lists a difficulty's rewards. One row class serves both uses, told apart by
 * isActiveTemplate. The row draws from a record it shares with its network callbacks, so an answer
 * changes the record first and the row follows on the next refresh.
 */
#pragma once
#include "game/alliance/FamilyRecords.h"

class SimpleUITimer;
class UIGameButton;
class UIProgress;
struct NetworkFiles_FamilyBountiesPack;

// Stands outside the row class so that the field list can name it; inside the class it has a
// shorter alias.
struct ListItemBountyPack_GetRandomBountyResponse {
    int64_t cooldown = 0;
    Shared<FamilyBountyProgress> bounty;
};

// A pack of bounties, or the bounty that runs.
class ListItemBountyPack : public Component {
public:
    using BoutiesRewardsDataItem = ::BoutiesRewardsDataItem;
    using GetRandomBountyResponse = ListItemBountyPack_GetRandomBountyResponse;

    // When set, the row is visible only while its record has a running bounty. Otherwise it is a
    // pack row and stays visible.
    bool isActiveTemplate = false;
    Ref<Sprite> easyIcon, mediumIcon, HardIcon;
    Ref<SceneObject> infoButton;
    Ref<Image> backgroundGraphics, backgroundGraphicsColor;
    Ref<SceneObject> ActiveParent;
    Ref<Label> ActiveBountieTitle, ActiveBountieDescription;
    Ref<SimpleUITimer> ActiveBountieTimer;
    Ref<Label> BountyPoints, BountyPointsOther, ThirdItemAmount;
    Ref<Image> contractImage;
    Ref<UIProgress> activeProgress;
    Ref<SceneObject> CancelButton, NotActiveParent;
    Ref<SimpleUITimer> Cooldown;
    List<Ref<Label>> Tasks;  // how many are left: easy, medium, hard
    Ref<Label> NotActiveBountieTitle;
    Ref<UIGameButton> NotActiveActivateButton;
    Ref<SceneObject> ExpirationParent;
    Ref<CanvasGroup> PopupPivot;  // the choice of difficulties
    // The same counts as Tasks, in the same order, but without the colour.
    List<Ref<Label>> amountValues;
    Ref<CanvasGroup> bountyListParent;  // what lies below it
    Ref<SceneObject> LockedParent;
    Ref<Label> lockedTitle, lockedDescription;

    // Shared, not owned: callbacks write into it, so do not keep copies of its values between
    // refreshes.
    Shared<FamilyBountyData> _data;
    // Null when no definition has the id of the record.
    Shared<NetworkFiles_FamilyBountiesPack> _packData;
    bool lastState = false;  // the panel of difficulties is open

    void Initialize(const Shared<FamilyBountyData>& data, bool isFirstInit);
    void Refresh(bool isFirstInit);
    // Swaps the record without redrawing. Call Refresh afterwards to show it.
    void SwitchDataObject(const Shared<FamilyBountyData>& data) { _data = data; }
    void ValidateData();
    void OnInfoPressed();
    void OnStartPressed();
    void OnDisableActivePanel();
    void toggleActivationPanel(bool active, bool instant);
    void OnStartEasy();
    void OnStartMedium();
    void OnStartHard();
    void OnCancelPressed();
    void OnCooldownEnded();
    void OnBountieExpired();
    void ResetBountyCooldown();

private:
    void ShowLocked();
    void ShowPack(bool isFirstInit);
    void ShowActive();
    // The second argument is how many starts remain at that difficulty; below 1 the start is
    // refused with a message.
    void Start(const std::string& difficulty, int left);
};

class BountiesInfoPanelReward : public Component {
public:
    Ref<Label> difficulty, amount1, amount2, amount3, timer;

    void Initialize(int credits, int coins, int third, int seconds, const std::string& rarity);
};
