/*
 * Shows jobs, gifts and unclaimed rewards as three tabs over the data that the manager holds.
 * Opening a tab makes it current and calls ReloadData, which picks the matching Set method; that
 * clears the tab's news flag, shows its panel and fills it. Rows join each server item with its
 * local definition to find texts and rewards. A claim goes to the manager with a callback that
 * marks the held data and then redraws, so the screen follows the data. Without data the view asks
 * for it and waits for the change event.
 */
#include "game/events/daily/UIWindowDailyChallenge.h"

#include "base/Dates.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/definitions/DailyChallengeDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowDailyChallenge, BASE(UIWindow))
FIELDS(UIDailyChallengeView, BASE(UIView), _tabs, _title, _titleDesc, _jobCoolDown, _dailyJobsScroll, _unclaimedScroll,
       _dailyJobsContent, _dailyGiftsContent, _unclaimedContent, _goNotificationJobs, _goNotificationGifts,
       _goNotificationUnclaimed, _goDescDailyChallenge, _goUnclaimedEmpty, _goUnclaimedContent, _gifts)
OPERATIONS(UIDailyChallengeView, ShowDailyJobs, ShowDailyGifts, ShowUnclaimed, ReloadData, ClaimAllUnclaimedReward,
           SetTab, SetTitile, SetUnclaimedData)
FIELDS(DailyChallengeScrollViewHandler, _list)
FIELDS(UIItemDailyChallenge, _noNumber, _title, _desc, _sliderValue, _goButtonClaim, _goImgClaimed, _goImgCompleted,
       _goSliderGroup, _goTime, _slider, _time, _itemReward, _parrentReward)
OPERATIONS(UIItemDailyChallenge, OnClaim)
FIELDS(ItemDailyChallengeReward, BASE(UIItemInfo), _icon, _amount)
FIELDS(UIDailyGiftView, _days, _light, _countDown, _textNextEvent, _buttonClaim)
OPERATIONS(UIDailyGiftView, ClaimReward)
FIELDS(ItemDailyGiftUI, BASE(UIItemInfo), _title, _amount, _imgClaimed, _outline, _shadow, _icon, _pulse)
FIELDS(UnclaimedScrollViewHandler, _list)
FIELDS(UIItemUnclaimed, _title, _desc, _time, _goButtonClaim, _itemReward, _parrentReward)
OPERATIONS(UIItemUnclaimed, ClaimReward)

static DailyChallengeManager& Manager() { return *Managers::DailyChallengeManager(); }
// The key alone doesn't decide: an item at hqLevel 3 doesn't take the entry with the same key for
// level 4. The result is null when nothing fits, and callers must test for it.
template <class Definition>
static Shared<Definition> DefinitionOf(const List<Shared<Definition>>& definitions, const ItemDailyChallenge& item) {
    auto found = definitions.Find([&](auto& one) { return one->key == item.key && one->hqLevel == item.hqLevel; });
    return found ? *found : nullptr;
}

// Each claim: its failure is told, its success redraws the view.
static ResponseCallback Claimed(std::function<void(DailyChallengeData&)> mark) {
    return Free([mark = std::move(mark)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // Marked before the redraw, because ReloadData reads the same data again. The window is
        // looked up when the answer comes, not when the claim is sent, so if it has been closed
        // meanwhile the data is still marked and the redraw is skipped.
        mark(*Manager().dailyChallengeData);
        auto window = GameUI::GetWindow<UIWindowDailyChallenge>();
        if (auto view = window ? window->ViewInstance<UIDailyChallengeView>() : nullptr) view->ReloadData();
    });
}

// ---- The tabs ------------------------------------------------------------------------------------------------------

void UIDailyChallengeView::OnCreated() {
    UIView::OnCreated();
    Manager().onDailyChallengeChange.Add(this, &UIDailyChallengeView::OnChanged);
    // The panels start hidden, so no tab's content is seen until its data is there and ShowOnly
    // picks a panel.
    for (auto& object : {_dailyJobsContent, _dailyGiftsContent, _unclaimedContent, _goNotificationJobs,
                         _goNotificationGifts, _goNotificationUnclaimed})
        GameUtility::SafeActive(object, false);
}
void UIDailyChallengeView::OnOpen() {
    UIView::OnOpen();
    _tabs->OnTabChange = Bound(this, [this](int tab) {
        if (tab == TAB_DAILY_JOBS) ShowDailyJobs();
        if (tab == TAB_DAILY_GIFT) ShowDailyGifts();
        if (tab == TAB_UNCLAIMED) ShowUnclaimed();
    });
    ShowDailyJobs();
}
void UIDailyChallengeView::OnDestroyed() {
    // Manager() dereferences without a test, so the manager's presence is checked first. Removing
    // the handler keeps the event from calling a destroyed view.
    if (Managers::DailyChallengeManager())
        Manager().onDailyChallengeChange.Remove(this, &UIDailyChallengeView::OnChanged);
}
void UIDailyChallengeView::OnChanged(const Shared<DailyChallengeData>&) {
    // A tab of -1 means none could be opened yet for want of data, so the first change opens the
    // jobs. Later changes redraw the current tab and leave the player's choice alone.
    _currentTab == -1 ? ShowDailyJobs() : ReloadData();
}

// Without anything to show it is asked for; the answer opens the tab.
static bool IsThere() {
    if (Manager().dailyChallengeData) return true;
    Manager().GetAllData();
    return false;
}
void UIDailyChallengeView::ShowDailyJobs() {
    if (!IsThere()) return;
    SetTab(TAB_DAILY_JOBS);
    ReloadData();
}
void UIDailyChallengeView::ShowDailyGifts() {
    if (!IsThere()) return;
    SetTab(TAB_DAILY_GIFT);
    ReloadData();
}
void UIDailyChallengeView::ShowUnclaimed() {
    if (!IsThere()) return;
    SetTab(TAB_UNCLAIMED);
    ReloadData();
}
void UIDailyChallengeView::SetTab(int tabId) {
    // The new id is stored before the tab bar is told. If the bar answers through OnTabChange, the
    // nested call finds the same id and returns, which ends the loop. Going from 0 to 1, the
    // exchange gives 0 and the bar and title are updated; a second call with 1 gives 1 and changes
    // nothing.
    if (std::exchange(_currentTab, tabId) == tabId) return;
    if (_tabs->CurrTabIndex() != tabId) _tabs->SetActiveTabByIndex(tabId);
    SetTitile(tabId);
}
void UIDailyChallengeView::SetTitile(int tabId) { GameUtility::SafeText(_title, Words(_keyTitles[tabId])); }

void UIDailyChallengeView::ReloadData() {
    auto& data = Manager().dailyChallengeData;
    if (!data) return;
    // The jobs and gifts are pointers that can be null, and then the tab is left as it is; the
    // unclaimed lists are plain members and need no test.
    if (_currentTab == TAB_DAILY_JOBS && data->dailyJobs) SetJobData(data->dailyJobs->dailyJobs);
    if (_currentTab == TAB_DAILY_GIFT && data->dailyGifts) SetGiftData(data->dailyGifts->dailyGifts);
    if (_currentTab == TAB_UNCLAIMED) SetUnclaimedData();
}

// Who looks at the news has seen them.
static void MarkSeen(bool& news, void (DailyChallengeManager::*tell)()) {
    // Reads and clears the flag in one step, so the badges are rebuilt and the manager is told
    // once per piece of news, not on every redraw. The flag has to be cleared first, because
    // ReBuildNotification sends out this same data.
    if (!std::exchange(news, false)) return;
    Manager().ReBuildNotification();
    (Manager().*tell)();
}
static void ShowOnly(UIDailyChallengeView& view, const Ref<SceneObject>& content) {
    for (auto& one : {view._dailyJobsContent, view._dailyGiftsContent, view._unclaimedContent})
        GameUtility::SafeActive(one, one == content);
}
void UIDailyChallengeView::SetJobData(const List<Shared<ItemDailyChallenge>>& dailyJobs) {
    MarkSeen(Manager().dailyChallengeData->hasNewJob, &DailyChallengeManager::ResetJobNotification);
    ShowOnly(*this, _dailyJobsContent);
    int64_t seconds = Manager().GetTimeCoolDown();
    _dailyJobsScroll->InitScrollView(dailyJobs, seconds, false);
    _jobCoolDown->SetCountdownTime(seconds, Beside(Words("new_bounties_in"), ""));
}
void UIDailyChallengeView::SetGiftData(const List<Shared<ItemDailyChallenge>>& dailyGifts) {
    MarkSeen(Manager().dailyChallengeData->hasNewGift, &DailyChallengeManager::ResetGiftNotification);
    ShowOnly(*this, _dailyGiftsContent);
    _gifts->Init(dailyGifts, Manager().GetTimeCoolDown());
}
void UIDailyChallengeView::SetUnclaimedData() {
    auto& data = *Manager().dailyChallengeData;
    MarkSeen(data.hasCompletedItems, &DailyChallengeManager::ResetUnclaimedNotification);
    // The kind is written on each item before the lists are merged, since afterwards the rows tell
    // a gift (2) from a job (1) by noNumber. UIItemUnclaimed uses it for its layout and for
    // choosing which claim to send.
    for (auto& gift : data.unclaimedDailyGifts) gift->noNumber = 2;
    for (auto& job : data.unclaimedDailyJobs) job->noNumber = 1;
    auto all = data.unclaimedDailyGifts;
    all.AddRange(data.unclaimedDailyJobs);
    // Newest first, whatever the kind: a finishedTime of 2000 comes before 1000.
    all.Sort([](auto& a, auto& b) { return a->finishedTime > b->finishedTime; });
    GameUtility::SafeText(_titleDesc, Words("unclaimed_reward", all.Count()));
    ShowOnly(*this, _unclaimedContent);
    GameUtility::SafeActive(_goUnclaimedEmpty, all.Empty());
    GameUtility::SafeActive(_goUnclaimedContent, !all.Empty());
    if (!all.Empty()) _unclaimedScroll->InitScrollView(all, false);
}
void UIDailyChallengeView::ClaimAllUnclaimedReward() {
    // One claim covers both kinds, so both lists are emptied, and the redraw that follows shows
    // the empty panel.
    Manager().ClaimAllUnclaimedReward(Claimed([](DailyChallengeData& data) {
        data.unclaimedDailyJobs.Clear();
        data.unclaimedDailyGifts.Clear();
    }));
}

// ---- Lists ---------------------------------------------------------------------------------------------------------

static void Fill(RecyclingList& list, int count, bool refresh, const RecyclingList::Provider& provider) {
    // The provider is handed over once, at set-up; later calls change the count and drop the one
    // passed in. So a provider must read its handler's members, which are replaced before each
    // Fill, and not the list given to one call. The redraw is needed because an equal count can
    // hide changed items, such as five jobs of which one is now claimed.
    list.IsSetUp() ? list.SetCount(count, refresh) : list.SetUp(count, provider);
    list.RedrawShown();
}
void DailyChallengeScrollViewHandler::InitScrollView(const List<Shared<ItemDailyChallenge>>& data, int64_t time,
                                                     bool refresh) {
    dailyChallengeDatas = data;
    timeToRefresh = time;
    Fill(*_list, data.Count(), refresh, [this](RecyclingList& list, int index) -> Ptr<SceneObject> {
        // An index outside the current data gets no row, which covers a list that still asks by an
        // older, larger count.
        if (index < 0 || index >= dailyChallengeDatas.Count()) return nullptr;
        auto row = list.NewRow<UIItemDailyChallenge>();
        // Counted from 1, and set before Init, which prints it.
        dailyChallengeDatas[index]->noNumber = index + 1;
        row->Init(dailyChallengeDatas[index], timeToRefresh);
        return row->Object();
    });
}
void UnclaimedScrollViewHandler::InitScrollView(const List<Shared<ItemDailyChallenge>>& data, bool refresh) {
    unclaimedDatas = data;
    Fill(*_list, data.Count(), refresh, [this](RecyclingList& list, int index) -> Ptr<SceneObject> {
        if (index < 0 || index >= unclaimedDatas.Count()) return nullptr;
        auto row = list.NewRow<UIItemUnclaimed>();
        row->Init(unclaimedDatas[index]);
        return row->Object();
    });
}

// ---- Rewards -------------------------------------------------------------------------------------------------------

// Speed-ups also say how long each of them lasts.
static std::string AmountText(int itemId, int amount, const char* sign) {
    // A booster with an amount value of 5 and an amount of 3 reads "(5) x 3"; others get the sign
    // and the number, so "x3" with the sign "x". An item that isn't found takes the second form.
    auto item = Managers::Collection()->GetItemDataById(ToText(itemId));
    std::string number = GameUtility::NumberToString(amount);
    bool lasts = item && item->category() == CollectionItemType::boosters;
    return lasts ? Format("({0}) x {1}", item->GetAmountValue(), number) : sign + number;
}
void ItemDailyChallengeReward::Init(int itemId, int amount) {
    assignedData = Managers::Collection()->GetItemDataById(ToText(itemId));
    auto reward = RewardHelper::ParseReward(ToText(itemId), amount, 1, _icon);
    if (auto picture = reward.GetIconThenInventoryVisual()) _icon->SetSprite(picture);
    _amount->SetText(AmountText(itemId, amount, ""));
}
// Rows are reused, so their reward cells are kept and more are copied when there are too few. A
// row with three cells that now needs two fills the first two and hides the third; one that needs
// four copies one more.
template <class Row>
static void ShowRewards(Row& row, const List<DailyChallengeDatabase_ItemReward>& rewards) {
    while (row._goRewards.Count() < rewards.Count())
        row._goRewards.Add(SceneObject::CopyOf(row._itemReward, row._parrentReward));
    for (int i = 0; i < row._goRewards.Count(); i++) {
        row._goRewards[i]->Object()->SetActive(i < rewards.Count());
        if (i < rewards.Count()) row._goRewards[i]->Init(rewards[i].itemId, rewards[i].amount);
    }
}

// ---- A job ---------------------------------------------------------------------------------------------------------

static std::string KindOf(const std::string& key) { return key.substr(0, key.rfind('_')); }
template <class Row>
static void ShowTexts(Row& row, const std::string& key, const std::string& value) {
    // KindOf cuts the key at its last underscore, so "Speedrunner_2" finds the texts of
    // "Speedrunner"; a key without an underscore is used whole. Keys that differ in the last part
    // alone thus share their texts, and the value passed in tells them apart.
    Json texts = Database::DailyChallenge()->Localization[KindOf(key)];
    row._title->SetText(Words(texts["title"].Text()));
    row._desc->SetText(Words(texts["description"].Text(), value));
}

void UIItemDailyChallenge::Init(const Shared<ItemDailyChallenge>& itemData, int64_t timeToRefresh) {
    _data = itemData;
    localData = DefinitionOf(Database::DailyChallenge()->DailyJobs, *itemData);
    // The local definition's goal wins; without a definition the bar falls back to the goal sent
    // with the item.
    int goal = localData ? localData->goal : itemData->goal;
    GameUtility::SafeText(_noNumber, ToText(itemData->noNumber) + ".");
    _slider->Set(itemData->progress, goal,
                 Format("<color=#84FFBC>{0}</color> / {1}", GameUtility::NumberToString(itemData->progress),
                        GameUtility::NumberToString(goal)));
    // For this kind the description takes the definition's filterValue in place of the goal.
    bool countsValue = localData && KindOf(localData->key) == "Speedrunner";
    ShowTexts(*this, itemData->key, countsValue ? localData->filterValue : GameUtility::NumberToString(itemData->goal));
    // The status picks one of three looks: completed shows the claim button, claimed shows its
    // mark at half opacity, and anything else shows the progress bar and the time left.
    bool isCompleted = itemData->status == _completed, isClaimed = itemData->status == _claimed;
    GameUtility::SafeActive(_goButtonClaim, isCompleted);
    GameUtility::SafeActive(_goImgCompleted, isCompleted);
    GameUtility::SafeActive(_goImgClaimed, isClaimed);
    GameUtility::SafeActive(_goSliderGroup, !isCompleted && !isClaimed);
    GameUtility::SafeActive(_goTime, !isCompleted && !isClaimed);
    Object()->Need<CanvasGroup>()->SetAlpha(isClaimed ? 0.5f : 1);
    if (localData) ShowRewards(*this, localData->rewards);
    if (_time) _time->SetCountdownTime(timeToRefresh);
}
void UIItemDailyChallenge::OnClaim() {
    // The id is copied into the callback, because the row may show another job by the time the
    // answer comes. The job is searched for again in the data held then, and one that is no longer
    // there is passed over.
    Manager().ClaimJobsReward(_data->id, Claimed([id = _data->id](DailyChallengeData& data) {
                                  auto job = data.dailyJobs->dailyJobs.Find([&](auto& one) { return one->id == id; });
                                  if (job) (*job)->status = _claimed;
                              }));
}

// ---- Gifts ---------------------------------------------------------------------------------------------------------

void UIDailyGiftView::Init(const List<Shared<ItemDailyChallenge>>& datas, int64_t time) {
    timeToRefresh = time;
    // One completed gift is enough to show the claim button; with none, the countdown to the next
    // gift takes its place.
    _hasCompleted = datas.Any([](auto& gift) { return gift->status == ItemDailyGiftUI::COMPLETED; });
    for (int i = 0; i < _days.Count(); i++) {
        // The number of cards is fixed: with seven cards and five gifts the last two are hidden.
        _days[i]->Object()->SetActive(i < datas.Count());
        if (i >= datas.Count()) continue;
        // Set before Init, which builds the day's title from it; the first gift is day 1.
        datas[i]->noNumber = i + 1;
        _days[i]->Init(datas[i]);
    }
    _buttonClaim->Object()->SetActive(_hasCompleted);
    GameUtility::SafeActive(_textNextEvent, !_hasCompleted);
    if (!_hasCompleted) _countDown->SetCountdownTime(time, Beside(Words("daily_next_gift"), ""));
}
void UIDailyGiftView::ClaimReward() {
    Manager().ClaimAllGiftReward(Claimed([](DailyChallengeData& data) {
        for (auto& gift : data.dailyGifts->dailyGifts)
            if (gift->status == ItemDailyGiftUI::COMPLETED) gift->status = ItemDailyGiftUI::CLAIMED;
    }));
}
void UIDailyGiftView::OnFrame() {
    if (!_light) return;
    auto light = _light->Object();
    // Scaled by the frame's time, so the speed doesn't depend on the frame rate: a delta of 0.02
    // gives a step of 5.
    light->SetLocalRotation(light->LocalRotation() * Quaternion::Euler({0, 0, 250 * Time::Delta()}));
}

void ItemDailyGiftUI::Init(const Shared<ItemDailyChallenge>& data) {
    _data = data;
    localData = DefinitionOf(Database::DailyChallenge()->DailyGifts, *data);
    _title->SetText(Words("daily_day", data->noNumber));
    // A gift can have the claimed status and still stand in the unclaimed list under the same id.
    // It then gets the shadow but not the claimed mark.
    bool waits =
        Manager().dailyChallengeData->unclaimedDailyGifts.Any([&](auto& gift) { return gift->id == data->id; });
    GameUtility::SafeActive(_imgClaimed, data->status == CLAIMED && !waits);
    GameUtility::SafeActive(_shadow, data->status == CLAIMED);
    GameUtility::SafeActive(_outline, data->status == COMPLETED);
    if (_pulse) data->status == COMPLETED ? _pulse->StartAnim() : _pulse->CancelAnim();
    // The card shows one reward, the first, so a gift without a definition or with an empty reward
    // list stops here, before First is called.
    if (!localData || localData->rewards.Empty()) return;
    auto& reward = localData->rewards.First();
    assignedData = Managers::Collection()->GetItemDataById(ToText(reward.itemId));
    auto picture = RewardHelper::ParseReward(ToText(reward.itemId), reward.amount, 1).GetIconThenInventoryVisual();
    if (picture) _icon->SetSprite(picture);
    _amount->SetText(AmountText(reward.itemId, reward.amount, "x"));
}

// ---- What wasn't claimed in time -----------------------------------------------------------------------------------

static std::string DayOf(int64_t time) {
    return Beside(Words("completed_on"), DateText(DateTime::FromUnixMilliseconds(time)));
}
void UIItemUnclaimed::Init(const Shared<ItemDailyChallenge>& data) {
    _data = data;
    // Relies on SetUnclaimedData having set noNumber; any value but 2 is treated as a job.
    bool isGift = data->noNumber == 2;
    _time->Object()->SetActive(!isGift);
    if (isGift) {
        localGift = DefinitionOf(Database::DailyChallenge()->DailyGifts, *data);
        _title->SetText(Words("daily_gift_of_day", data->key.substr(data->key.size() - 1)));
        _desc->SetText(Words("daily_gift_title_reward"));
    } else {
        localJob = DefinitionOf(Database::DailyChallenge()->DailyJobs, *data);
        ShowTexts(*this, data->key, GameUtility::NumberToString(data->goal));
        _time->SetText(DayOf(data->finishedTime));
    }
    if (isGift && localGift) ShowRewards(*this, localGift->rewards);
    if (!isGift && localJob) ShowRewards(*this, localJob->rewards);
}
void UIItemUnclaimed::ClaimReward() {
    bool isGift = _data->noNumber == 2;
    // Id and kind are copied, as the row may be reused before the answer comes. Find gives a
    // pointer into the list, and subtracting the list's start turns it into the index for
    // RemoveAt: the third item gives 2. An item that is already gone is passed over.
    auto remove = [id = _data->id, isGift](DailyChallengeData& data) {
        auto& list = isGift ? data.unclaimedDailyGifts : data.unclaimedDailyJobs;
        if (auto item = list.Find([&](auto& one) { return one->id == id; })) list.RemoveAt(int(item - list.Data()));
    };
    isGift ? Manager().ClaimUnclaimedGiftsReward(_data->id, Claimed(remove))
           : Manager().ClaimUnclaimedJobsReward(_data->id, Claimed(remove));
}
