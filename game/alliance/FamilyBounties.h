#pragma once
#include "game/alliance/FamilyRecords.h"

class Global_Item;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
struct NetworkFiles_FamilyBountiesPack;

struct ListItemBountyPack_GetRandomBountyResponse {
    int64_t cooldown = 0;
    Shared<FamilyBountyProgress> bounty;
};

// A pack of bounties, or the bounty that runs.
class ListItemBountyPack : public Component {
public:
    using BoutiesRewardsDataItem = ::BoutiesRewardsDataItem;
    using GetRandomBountyResponse = ListItemBountyPack_GetRandomBountyResponse;

    bool isActiveTemplate = false;
    Ref<Sprite> easyIcon, mediumIcon, HardIcon;
    Ref<SceneObject> infoButton;
    Ref<Image> backgroundGraphics, backgroundGraphicsColor;
    Ref<SceneObject> ActiveParent;
    Ref<Label> ActiveBountieTitle, ActiveBountieDescription, ActiveBountieAmount;
    Ref<SimpleUITimer> ActiveBountieTimer, ActiveBountieCooldownTimer;
    Ref<SceneObject> ActiveBountieRewardParent;
    Ref<Label> BountyPoints, BountyPointsOther;
    Ref<Global_Item> thirdItem;
    Ref<Label> ThirdItemAmount;
    Ref<Image> contractImage;
    Ref<UIProgress> activeProgress;
    Ref<SceneObject> CancelButton, NotActiveParent;
    Ref<SimpleUITimer> Cooldown;
    List<Ref<Label>> Tasks;
    Ref<Label> NotActiveBountieTitle;
    Ref<UIGameButton> NotActiveActivateButton;
    Ref<SceneObject> ExpirationParent, PopupPivot;
    List<Ref<Label>> amountValues;
    Ref<SceneObject> bountyListParent, LockedParent;
    Ref<Label> lockedTitle, lockedDescription;
    Ref<SceneObject> infoHack;

    Shared<FamilyBountyData> _data;
    Shared<NetworkFiles_FamilyBountiesPack> _packData;
    bool lastState = false;  // the panel of difficulties is open

    void Initialize(const Shared<FamilyBountyData>& data, bool isFirstInit);
    void Refresh(bool isFirstInit);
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
};

class BountiesInfoPanelReward : public Component {
public:
    Ref<Label> difficulty, amount1, amount2, amount3, timer;

    void Initialize(int credits, int coins, int third, int seconds, const std::string& rarity);
};
