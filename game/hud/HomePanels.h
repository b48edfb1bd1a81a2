#pragma once
#include "game/ui/hud/UIGameBase.h"

class HomeJobListItem;
class IntTextValue;
class ListItemBountyPack;
class SimpleUITimer;
class TextSlider;
class UIButton;
class UIGameButton;
class UILeagueBadge;
class UIProgress;
class UIWorker;
struct DailyJobServerData;
struct FamilyBountyData;
struct JobProgress;
struct NetworkFiles_FamilyBountiesPack;
struct SideJobServerDataItem;

// The panels of the home screen. Each kind is a type, so that it can be found by it.

// Who the player is: name, power, rank, VIP.
class UIGamePlayer : public UIGameBase {
public:
    Ref<Label> _username;
    Ref<IntTextValue> reputation;
    List<Ref<Image>> listOfVipImages;
    Ref<UIGameButton> buttonForVip;
    Ref<SceneObject> vipNotificationHolder, holderVipCurrentTasks, holderVipWaitNextTasks;
    Ref<Label> _vipLevel;
    List<Ref<SceneObject>> listOfVIP_Hobo, listOfVIP_Rich;
    Ref<SceneObject> _lockedIcon;
    Ref<Label> _lockedInfo;
    Ref<SceneObject> _notifHolder, _DisableHeroObj, _EnableHeroObj;
    Ref<Label> _rank;
    Ref<UIProgress> rankProgress;
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Label> battleButtonRank;
    Ref<SceneObject> _allianceButton;
    int64_t lastAmount = -1, lastNonInstantAmount = -1;
    bool IsHero = false;

    void RefreshRank();
    void RankUpdate(const std::string& id);
    void OnRefreshVipBar();
    void OnRefreshVipBackground() { OnRefreshVipBar(); }
    void Refresh() { OnRefreshVipBar(); }
    void OnRefreshVIP() { OnRefreshVipBar(); }
    void SetVipLevel(int level);
    void RefreshLocalizedStrings();
    void OnManageVipAvilibilty(bool value);
    void OnRefreshButtons(bool familyHideoutFixed);
    void SetTrophies(int64_t number, bool instant);
    void AddPowerUI();
    void AddPower() {}
    void SetUsername(const std::string& name);
    void SetFamilyName(const std::string& name) {}
    void SetHeroShow(bool isShow);
    void OnVIPClickedFromUI();
    void OnClickNews();
    void OnFirstFrame() override;
};

// Shows the player's power on the label beside it.
class UIPowerCounter : public Component {
public:
    void Refresh();
    void OnEnabled() override;
};

class UIGameBuilders : public UIGameBase {
public:
    Ref<UIWorker> workerBar;
};
class UIGameMoney : public UIGameBase {
public:
    Ref<UIRect> _ProgressBarImage;

    void SetMoneyPercentage(float current);
};
class UIGameShield : public UIGameBase {};
class UIGameAttack : public UIGameBase {};
class UIGameChat : public UIGameBase {};
class UIGameChest : public UIGameBase {};
class UIGameGems : public UIGameBase {};
class UIGameInventory : public UIGameBase {};
class UIGameMissionCompleted : public UIGameBase {};
class UIGameShop : public UIGameBase {};

// The player's jobs and the family's bounty.
class UIGameAchievements : public UIGameBase {
public:
    Ref<UIRect> listParent;
    Ref<HomeJobListItem> listItemPrefab, listItemBountyPrefab;
    Ref<HomeJobListItem> _bountyItem;
    List<Ref<HomeJobListItem>> _mainJobItems;
    bool WaitingForServerAnswer = false;
    bool CanCollectAnyJob = true;

    void OnJobsInit();
    void OnJobPogress();
    void OnJobClaimed(const std::string& id);
    void OnBountyProgress();
    void ResetScroll();
    void RefreshBounties() { OnBountyProgress(); }
    void OnButtonCollectAward() {}
    void ToggleScrolling(bool enabled) {}
    void OnEnabled() override;
    void OnDisabled() override;
};

class HomeJobListItem : public Component {
public:
    Ref<Image> anotherColorBag;
    Ref<SceneObject> animStartPoint;
    Ref<Label> textTitle;
    Ref<TextSlider> textDescr;
    Ref<SceneObject> giftIcon;
    Ref<UIButton> doButton, claimButton;
    Shared<JobProgress> _data;
    bool isMainJob = true;
    Shared<SideJobServerDataItem> _item;
    Shared<FamilyBountyData> _bounty;
    Shared<NetworkFiles_FamilyBountiesPack> _packData;
    Ref<ListItemBountyPack> bountyPopupPrefab;
    Ref<Image> bountyPicture;
    Ref<UIProgress> bountyProgress;
    Ref<SimpleUITimer> bountyTimer;
    Ref<Image> backgroundGraphics;
    Shared<JobProgress> progressToDelete;

    const Shared<JobProgress>& Data() const { return _data; }
    void SetRegularTask(const Shared<JobProgress>& job, bool mainJob);
    void SetBountyTask(const Shared<FamilyBountyData>& bountyData);
    void ValidateMe();
    void CollectJob();
    void DoJob();
    void OpenBounties();
    void tweenGift();
    void OnEnabled() override;
    void OnDisabled() override;
};

class UIPopupJobInfo : public Component {
public:
    Ref<Label> Title, Description, ResourceReward, PointReward;
    Ref<Image> ResourceIcon;

    void InitDailyJob(const Shared<DailyJobServerData>& data);
    void FindGoodSpot() {}
};
