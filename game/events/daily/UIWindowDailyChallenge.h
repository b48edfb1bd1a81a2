/*
 * Declares the challenge window, its view with three tabs, and the pieces the tabs are made of.
 * The view hands jobs and unclaimed rewards to two list handlers, which make rows as their lists
 * ask for them, and gifts to a view with a fixed set of day cards. Rows and cards point to the
 * manager's items instead of keeping their own, so a status changed by a claim is there at the
 * next redraw. Init must run on a row before its claim is called, since the claim uses the _data
 * stored there.
 */
#pragma once
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIWindow.h"

class DailyChallengeNotificationAnim;
class DailyChallengeScrollViewHandler;
class ItemDailyChallengeReward;
class ItemDailyGiftUI;
class TextCooldown;
class UIDailyChallengeView;
class UIDailyGiftView;
class UIGameButton;
class UIProgress;
class UITabs;
class UnclaimedScrollViewHandler;
struct DailyChallengeData;
struct DailyChallengeDatabase_DailyGiftData;
struct DailyChallengeDatabase_DailyJobData;
struct ItemDailyChallenge;

class UIWindowDailyChallenge : public UIWindow {
public:
    UIWindowDailyChallenge() { viewAssetPath = "ui/events/UIDailyChallengeView"; }
};

class UIDailyChallengeView : public UIView {
public:
    // These ids are also the tab bar's indexes and the positions in _keyTitles, so all three must
    // change together.
    static constexpr int TAB_DAILY_JOBS = 0;
    static constexpr int TAB_DAILY_GIFT = 1;
    static constexpr int TAB_UNCLAIMED = 2;

    Ref<UITabs> _tabs;
    Ref<Label> _title, _titleDesc;
    Ref<TextCooldown> _jobCoolDown;
    Ref<DailyChallengeScrollViewHandler> _dailyJobsScroll;
    Ref<UnclaimedScrollViewHandler> _unclaimedScroll;
    Ref<SceneObject> _dailyJobsContent, _dailyGiftsContent, _unclaimedContent;
    Ref<UIDailyGiftView> _gifts;
    Ref<SceneObject> _goNotificationJobs, _goNotificationGifts, _goNotificationUnclaimed;
    Ref<SceneObject> _goDescDailyChallenge, _goUnclaimedEmpty, _goUnclaimedContent;
    // Stays -1 until a tab has been opened with data present; OnChanged uses this to open the jobs
    // first.
    int _currentTab = -1;
    List<std::string> _keyTitles{"daily_challenge", "daily_gift", "daily_unclaimed"};

    void ShowDailyJobs();
    void ShowDailyGifts();
    void ShowUnclaimed();
    void ReloadData();
    void OnChanged(const Shared<DailyChallengeData>& data);
    void ClaimAllUnclaimedReward();
    void SetTab(int tabId);
    void SetTitile(int tabId);
    void SetJobData(const List<Shared<ItemDailyChallenge>>& dailyJobs);
    void SetGiftData(const List<Shared<ItemDailyChallenge>>& dailyGifts);
    void SetUnclaimedData();

    void OnCreated() override;
    void OnOpen() override;
    void OnDestroyed() override;
};

// ---- Jobs

class DailyChallengeScrollViewHandler : public Component {
public:
    Ref<RecyclingList> _list;
    // Held here because rows are made from it whenever the list asks, which can be after
    // InitScrollView has returned.
    List<Shared<ItemDailyChallenge>> dailyChallengeDatas;
    int64_t timeToRefresh = 0;

    void InitScrollView(const List<Shared<ItemDailyChallenge>>& data, int64_t timeToRefresh, bool refresh);
};

class UIItemDailyChallenge : public Component {
public:
    static constexpr const char* _progress = "inProgress";
    // Compared with the item's status as text, so it must stay the same word that UpdateStatus
    // writes.
    static constexpr const char* _completed = "completed";
    static constexpr const char* _claimed = "claimed";

    Ref<Label> _noNumber, _title, _desc, _sliderValue;
    Ref<SceneObject> _goButtonClaim, _goImgClaimed, _goImgCompleted, _goSliderGroup, _goTime;
    Ref<UIProgress> _slider;
    Ref<TextCooldown> _time;
    Ref<ItemDailyChallengeReward> _itemReward;
    Ref<SceneObject> _parrentReward;
    // Copies of _itemReward, kept when the row is reused and hidden, not removed, when there are
    // too many.
    List<Ref<ItemDailyChallengeReward>> _goRewards;
    Shared<ItemDailyChallenge> _data;
    // Null when no definition has the item's key and hqLevel; Init then uses the item's own goal
    // and fills no rewards.
    Shared<DailyChallengeDatabase_DailyJobData> localData;

    void Init(const Shared<ItemDailyChallenge>& itemData, int64_t timeToRefresh);
    void OnClaim();
};

class ItemDailyChallengeReward : public UIItemInfo {
public:
    Ref<Image> _icon;
    Ref<Label> _amount;

    void Init(int itemId, int amount);
};

// ---- Gifts

class UIDailyGiftView : public Component {
public:
    // Gifts go to the cards by position, so the order here is the order of the days.
    List<Ref<ItemDailyGiftUI>> _days;
    Ref<Image> _light;
    Ref<TextCooldown> _countDown;
    Ref<SceneObject> _textNextEvent;
    Ref<UIGameButton> _buttonClaim;
    // Worked out anew by each Init; it decides between the claim button and the countdown.
    bool _hasCompleted = false;
    int64_t timeToRefresh = 0;

    void Init(const List<Shared<ItemDailyChallenge>>& datas, int64_t timeToRefresh);
    void ClaimReward();

    void OnFrame() override;
};

class ItemDailyGiftUI : public UIItemInfo {
public:
    static constexpr const char* COMPLETED = "completed";
    static constexpr const char* INACTIVE = "inactive";
    static constexpr const char* CLAIMED = "claimed";

    Ref<Label> _title, _amount;
    Ref<SceneObject> _imgClaimed;
    Ref<SceneObject> _outline;  // around the one that waits
    Ref<SceneObject> _shadow;
    Ref<Image> _icon;
    Ref<DailyChallengeNotificationAnim> _pulse;
    Shared<ItemDailyChallenge> _data;
    Shared<DailyChallengeDatabase_DailyGiftData> localData;

    void Init(const Shared<ItemDailyChallenge>& data);
};

// ---- What wasn't claimed in time

class UnclaimedScrollViewHandler : public Component {
public:
    Ref<RecyclingList> _list;
    List<Shared<ItemDailyChallenge>> unclaimedDatas;

    void InitScrollView(const List<Shared<ItemDailyChallenge>>& data, bool refresh);
};

class UIItemUnclaimed : public Component {
public:
    Ref<Label> _title, _desc, _time;
    Ref<SceneObject> _goButtonClaim;
    Ref<ItemDailyChallengeReward> _itemReward;
    Ref<SceneObject> _parrentReward;
    List<Ref<ItemDailyChallengeReward>> _goRewards;
    Shared<ItemDailyChallenge> _data;
    // Init looks up the one that fits the item's kind; noNumber, not these two, tells which kind
    // is shown.
    Shared<DailyChallengeDatabase_DailyJobData> localJob;
    Shared<DailyChallengeDatabase_DailyGiftData> localGift;

    void Init(const Shared<ItemDailyChallenge>& data);
    void ClaimReward();
};
