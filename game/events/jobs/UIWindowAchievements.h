/*
 * Declares the jobs and achievements interface: a window that names its view asset, the view that
 * holds the tabs with their scroll lists and main-job rows, the row component, and the animation
 * component a row refers to. The view keeps references to its main-job rows, while a row carries
 * its own job data, progress and rewards. Most related types are only forward-declared, so a
 * source file that uses their members must include their definitions itself.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class CreatedRewardsItem;
class JobAnimationCtrl;
class JobListItem;
class UIAchievementPanel;
class UIGameButton;
class UIJobsView;
class UITabs;
struct HandledNetworkResponse;
struct JobRewardsDataItem;
struct AchievementUserItemData;
struct DailyJobServerData;
struct JobProgress;
struct JobRewardsData;
struct SideJobServerDataItem;
// Declared without its enumerators, a scoped enum already has int as its underlying type, so the
// struct below can hold one by value. Its empty initialiser gives zero, whether or not an
// enumerator has that value.
enum class AchievementCategory;

// Stands outside the window class because a nested type can't be forward-declared without the
// whole class; the alias CategoryData gives it the short name inside.
struct UIWindowAchievements_CategoryData {
    AchievementCategory category{};
    Ref<Sprite> icon;
    Color color = Color::White;
};

// Daily quests, main jobs and achievements.
class UIWindowAchievements : public UIWindow {
public:
    using CategoryData = UIWindowAchievements_CategoryData;

    List<Shared<UIWindowAchievements_CategoryData>> _categoryData;

    // The path is assigned in the constructor's body, after UIWindow's own constructor has
    // finished, so it can't be read during the construction of the base.
    UIWindowAchievements() { viewAssetPath = "ui/events/UIJobsView"; }
    Ptr<UIAchievementPanel> achievementReference();
    void RefreshForChanges() override;
};

struct JobContentContainer {
    Ref<SceneObject> conainer, itemParent;
};

class UIJobsView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UIRect> outlineRect;
    Ref<SceneObject> holderDailyQuests;
    Ref<ScrollView> scrollDailyQuests;
    Ref<CanvasGroup> canvasDailyDeal;
    Ref<SceneObject> holderLevel4;
    Ref<Label> textLevel4;
    Ref<SceneObject> notifLevel4;
    Ref<SceneObject> holderMainQuests;
    Ref<ScrollView> scrollMainQuests;
    JobContentContainer parentMainJobsItems;
    Ref<JobListItem> _itemTemplate;
    Ref<SceneObject> holderAllDailyCompleted;
    Ref<Label> mainTaskCoreLevelLock;
    Ref<ScrollView> _contentScroll;
    Ref<SceneObject> holderAchievements;
    Ref<ScrollView> scrollAchievements;
    Ref<UIAchievementPanel> achievementReference;
    List<Ref<JobListItem>> _instantiatedMainJobItems;

    void OnActivateTab(int index);  // 0 daily quests, 1 main jobs, 2 achievements
    void InitMainJobs();
    void OnJobClaimed(const std::string& id);
    void UpdateMainJob(const Json& payload);
    void OnButtonChestInfo();
    void OnClaimChestClicked() {}
    void OpenNativeAchievementUI();
    void RefreshItems(const Shared<AchievementUserItemData>& data);

    void OnOpen() override;
    void OnClose() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

class JobListItem : public Component {
public:
    Ref<Image> Icon;
    Ref<Label> jobTitle, jobDescription;
    Ref<UIGameButton> buttonDoJob, buttonCollect;
    Ref<SceneObject> rewardItemsParent;  // its first child stays
    Ref<CreatedRewardsItem> _rewardTemplate;
    Ref<Image> imageBackgroundDiff;
    Ref<Label> textdDiff;
    Color colorMain, colorSide;
    Ref<SceneObject> holderOpen, holderLocked;
    Ref<Label> textUnlockAt;
    Ref<JobAnimationCtrl> jobAnimations;
    Shared<SideJobServerDataItem> assignedData;
    Shared<JobProgress> jobProgressData;
    Shared<JobRewardsData> serverRewards;
    bool isMainJob = false;
    Shared<DailyJobServerData> assignedDailyJob;
    List<Ref<CreatedRewardsItem>> CreatedItems;
    // A handle of its own beside jobProgressData: the progress it points to stays alive even when
    // that field is given another job.
    Shared<JobProgress> progressToDelete;
    // Starts at -1, which no remaining time of zero or more can equal, so a first comparison with
    // such a time finds a difference.
    int prevTimeToOpen = -1;
    std::string currentTemplate;

    void Initialize(const Shared<SideJobServerDataItem>& definition, const Shared<JobProgress>& job,
                    const Shared<JobRewardsData>& rewards, bool isMain);
    void Refresh();
    void InitializeOnlyTimer(int64_t time);
    void InitFake(const std::string& text);
    void OnButtonDoJob();
    void OnButtonCollect();
    // The amount is text, so the caller formats it before the call. A caller that gives no level
    // gets 1.
    void CreateReward(const std::string& id, const std::string& amount, int level = 1);
    void CreateRewards(const List<Shared<JobRewardsDataItem>>& rewards);
    Ptr<SceneObject> GetCreatedItem(const std::string& id);

    void OnFrame() override;
};

// Folds a claimed row away.
class JobAnimationCtrl : public Component {
public:
    bool useDefaultHeight = false;
    float defaultHeight = 141.9587f;
    Ref<UIRect> mainTransform, maskTransform, punchItem;
    Ref<CanvasGroup> alphaItem;
    List<Ref<SceneObject>> disableObjects;

    void Reset();
    void FadeOut();
};

struct RewardItem {
    std::string id;
    Ref<SceneObject> container;
    Ref<Image> icon;
    Ref<Label> textAmount;
};

// Tells the platform how far the player's achievements are, and opens its own list.
Routine ReportAchievements();
