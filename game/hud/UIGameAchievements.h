/*
 * Declares the panel with the player's jobs, the row it is made of and a popup that describes a
 * daily job. One row class serves both kinds of entry: SetRegularTask binds it to a job,
 * SetBountyTask to the family's bounty. The panel owns the list and the flags that its rows check
 * before they act.
 */
#pragma once
#include "game/ui/hud/UIGameBase.h"

class HomeJobListItem;
class ListItemBountyPack;
class SimpleUITimer;
class TextSlider;
class UIButton;
class UIProgress;
struct DailyJobServerData;
struct FamilyBountyData;
struct FamilyBountyProgress;
struct HandledNetworkResponse;
struct JobProgress;
struct NetworkFiles_FamilyBountiesPack;
struct SideJobServerDataItem;

// The player's jobs and the family's bounty.
class UIGameAchievements : public UIGameBase {
public:
    Ref<UIRect> listParent;
    Ref<HomeJobListItem> listItemPrefab, listItemBountyPrefab;
    // Null until OnJobsInit has run once; OnEnabled uses this to tell whether there is a list to
    // rebuild.
    Ref<HomeJobListItem> _bountyItem;
    List<Ref<HomeJobListItem>> _mainJobItems;
    // True from the moment a claim is sent until its answer comes, whether that is a success or
    // not.
    bool WaitingForServerAnswer = false;
    // False only while TakeReward raises the progress event.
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
    // Set for main jobs only; a row without it keeps its old texts.
    Shared<SideJobServerDataItem> _item;
    Shared<FamilyBountyData> _bounty;
    // Looked up anew by ValidateData. While it is null, the bounty's row is hidden.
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

private:
    static void TakeReward(HandledNetworkResponse& answer, const Shared<JobProgress>& job, bool isMainJob,
                           Ptr<SceneObject> source);
    void ValidateData();
    void SetupActiveTemplate(const FamilyBountyProgress& bounty);
};

class UIPopupJobInfo : public Component {
public:
    Ref<Label> Title, Description, ResourceReward, PointReward;
    Ref<Image> ResourceIcon;

    void InitDailyJob(const Shared<DailyJobServerData>& data);
    void FindGoodSpot() {}
};
