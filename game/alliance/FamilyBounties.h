#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class BountyLeaderboardItem;
class Global_Item;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UITabs;
struct UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;
struct UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
struct UIWindowBountyLeaderboard_LeaderboardFamilyJsonData;
struct UIWindowBountyLeaderboard_LeaderboardJsonData;
struct BoutiesRewardsDataItem;
struct FamilyBountyContainer;
struct FamilyBountyData;
struct FamilyBountyProgress;
struct HandledNetworkResponse;
struct NetworkFiles_FamilyBountiesPack;
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks;
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask;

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

class UIWindowFamilyBounties : public UIWindow {
public:
    Shared<FamilyBountyContainer> data;
    static Ref<ListItemBountyPack> activeItem;  // shows the bounty that runs

    void Open() override;
    void Refresh(bool isFirstInit);
    void ReinitializeActiveBounty();
    void OnDisableAllProcessPanels();
    void OnReceivedFullUpdate(HandledNetworkResponse& answer);
};

class UIFamilyBountiesView : public UIView {
public:
    Ref<ListItemBountyPack> ListItemTemplate;
    Ref<SceneObject> ListParent;
    Ref<UIProgress> chestProgress;
    Ref<SimpleUITimer> resetTimer;
    Ref<Image> chestImage;

    List<Ref<ListItemBountyPack>> ListItems;

    void OnClose() override;
    void Create();
    void Refresh(bool isFirstInit);
    void OnReceivedFullUpdate();
    void OnDisableAllProcessPanels();
    void OnCollectBountyChest();
    void OnHighScores();
};

// Who finished how many bounties.
class UIFamilyBountiesLeadersView : public UIView {
public:
    Ref<ScrollView> scroll;
    Ref<SceneObject> weeklyParent, allTimeParent, familyParent;
    Ref<UITabs> tabs;
    Ref<SceneObject> memberTitle, familyTitle, weeklyLabel;
    Ref<BountyLeaderboardItem> itemTemplate;
    Ref<SceneObject> userScoreHolder;
    Ref<BountyLeaderboardItem> userScoreItem;
    Ref<SceneObject> emptyPanel, contentHolder;

    List<Ref<BountyLeaderboardItem>> memberList, memberListAllTime, familyList;
    bool didInitPlayerData = false, didInitPlayerDataAllTime = false, didInitFamilyData = false;
    int lastActiveTab = 0;  // 0 members this week, 1 members of all time, 2 families

    void OnOpen() override;
    void OnClose() override;
    void OnShowDataForCategory(int category);
    void ShowData();
    void UpdateData();
    void ActivateFamilyStuff(int index);
    Shared<UIWindowBountyLeaderboard_LeaderboardJsonData> GetLeaderBoardData(const std::string& type) const;
    Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData> GetLeaderBoardFamilyData(const std::string& type) const;
    void CheckIfHaveAnyRecord();
    void SetDataToItem(BountyLeaderboardItem* row,
                       const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& entry, int index,
                       bool showStarted);
    void SetDataToItem(BountyLeaderboardItem* row,
                       const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& entry, int index,
                       bool usePlus);
};

// A task of the alliance challenge.
class AllianceChallengeListItem : public Component {
public:
    Ref<SceneObject> ActiveParent, LockedParent, techPoint, blackCredit;
    Ref<UIProgress> progressBar;
    Ref<Label> rewardAmount, title, description;
    Ref<SimpleUITimer> simpleUiTimer;

    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks> _taskGroup;
    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask> _task;

    bool IsBlackCredit() const;
    void Initialize(const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>& taskGroup,
                    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>& task);
    void Refresh();
    void OnLockedTimerEnd();
};
