/*
 * Shows the prizes of an event by place and runs a bar of chests that open at point thresholds.
 * The window opens first and then hands the rewards to its view, which builds a tier for each
 * reward and a row for each prize it can show. The bar sorts its rewards, deals them to its chests
 * in that order and works out from the current points which chest can be claimed. A successful
 * claim updates the shared reward data, the chest and the marker. Init has to come before
 * SetPoints, because points are clamped to the maximum that Init finds.
 */
#include "game/events/live/UIWindowRewards.h"

#include "game/account/Audio.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/economy/rewards/DailyRewards.h"
#include "game/events/live/EventData.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringRewards.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/GrowthFund.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(UIWindowRewards, BASE(UIWindow))
FIELDS(UIRewardsView, BASE(UIView), _tierParent, _tierTemplate, _description)
FIELDS(UIRewardTier, _itemParent, _badgeIcon, _badgeText, _title, _backgroundLeft, _backgroundRight, _itemTemplate,
       _buildingTemplate)
FIELDS(UIGenericRewardList, imgIcon, _itemTemplate)
OPERATIONS(UIGenericRewardList, ClearReward)
FIELDS(UIRewardItem, _icon, _amount, _points, _infoTarget, _chest)
OPERATIONS(UIRewardItem, SetClaimed, RefreshPoints, SetIsUnlocked)
FIELDS(UIRewardProgress, _rewards, _progressText, _milestone, _progress)
OPERATIONS(UIRewardProgress, SetPoints, OnPressReward, OnPressBigReward)

static Shared<CollectionItem> FindItem(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }
// The copy is switched on here, so the sample itself can stay inactive in the layout.
template <class T>
static Ref<T> MakeRow(const Ref<T>& sample, Ptr<SceneObject> parent) {
    Ref<T> row = SceneObject::CopyOf(sample, parent);
    row->Object()->SetActive(true);
    return row;
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowRewards::Open(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent,
                           PopupThemeType theme) {
    // The base window opens first because the view that takes the rewards is looked up right after
    // it.
    Open();
    if (auto view = ViewInstance<UIRewardsView>()) view->Init(rewards, clampMax, isEvent, theme);
}
// Puts an extra prize in front of a tier's others. Tiers count from 1 in the order the rewards
// were given to Init, and a number outside that range leaves the item where it was.
void UIWindowRewards::AddItem(int tier, Ptr<SceneObject> item) {
    auto view = ViewInstance<UIRewardsView>();
    if (!view || tier < 1 || tier > view->_tiers.Count()) return;
    item->SetParent(view->_tiers[tier - 1]->_itemParent);
    item->SetFirstSibling();
}

std::string TitleOfPlaces(int min, int max) {
    // A single place needs two arguments and a range four: 4 to 10 passes 4, its ordinal, 10 and
    // its ordinal.
    if (min == max) return Words("rank_ordinal", min, GameUtility::GetOrdinal(min));
    return Words("rank_range_ordinal", min, GameUtility::GetOrdinal(min), max, GameUtility::GetOrdinal(max));
}

// Can be called again on an open view, since the old tiers are destroyed before new ones are made.
void UIRewardsView::Init(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent,
                         PopupThemeType theme) {
    SetTheme(int(theme));
    for (auto& tier : _tiers) tier->Object()->Destroy();
    _tiers.Clear();
    _description->SetKey(isEvent ? "w_eventRewardsInfo" : "w_tournamentRewardsInfo");
    for (auto& reward : rewards) {
        // Clamping keeps an open-ended last range readable: a maximum of 2000000000 is shown as
        // 100000.
        int max = clampMax ? Clamp(reward->max, 0, 100000) : reward->max;
        auto tier = MakeRow(_tierTemplate, _tierParent);
        // The tier wants a place from 0 on. First place alone (1 to 1) gives index 0, while 4 to
        // 10 gives -1 and so gets no place number.
        tier->Init(TitleOfPlaces(reward->min, max), reward->items, max == reward->min ? reward->min - 1 : -1);
        _tiers.Add(tier);
    }
}

// ---- The prizes of a place -----------------------------------------------------------------------------------------

void UIRewardTier::Init(const std::string& title, const List<Shared<ShowdownEventData_Item>>& items, int index) {
    // Buildings go to the front of the row, so of two buildings the later one stands first. Other
    // prizes keep their order, and an id that the collection doesn't know is skipped.
    for (auto& item : items) {
        if (item->itemType == "building") {
            auto building = MakeRow(_buildingTemplate, _itemParent);
            building->Object()->SetFirstSibling();
            building->SetRenderType(BuildingType::None, item->itemId, 0);
        } else if (auto known = FindItem(item->itemId)) {
            MakeRow(_itemTemplate, _itemParent)->Initialize(known, item->amount);
        }
    }
    _title->SetText(title);
    // Index 0 becomes "1" and a range's -1 becomes an empty text. The badge gets the same number,
    // with 0 standing for a range.
    std::string place = index < 0 ? "" : ToText(index + 1);
    if (_backgroundLeft) Database::Sprites()->OnSetRankBackground(place, _backgroundLeft, _backgroundRight);
    ShowRankBadge(_badgeIcon, index + 1);
    GameUtility::SafeText(_badgeText, place);
}

// An unknown id adds nothing. The same id twice makes two rows, as amounts aren't added up.
void UIGenericRewardList::AddItem(const std::string& id, int amount) {
    auto item = FindItem(id);
    if (!item) return;
    items.Add(MakeRow(_itemTemplate, Object()));
    items.Last()->Initialize(item, amount);
}
void UIGenericRewardList::ClearReward() {
    // A row may already have been destroyed along with its parent, hence the check before the list
    // is emptied.
    for (auto& item : items)
        if (item) item->Object()->Destroy();
    items.Clear();
}

// ---- Chests on a bar -----------------------------------------------------------------------------------------------

static void ShowState(UIRewardItem& item) {
    using State = VendorChestState::State;
    // Claimed goes before unlocked, because a claimed chest normally still counts as reached.
    if (item._chest)
        item._chest->SetState(item.Data->claimed ? State::Open : item._isUnlocked ? State::Ready : State::Closed);
}
// Data must be set before the state is drawn, since the drawing reads its claimed flag. The
// unlocked flag isn't touched here; the bar sets it afterwards through SetPoints.
void UIRewardItem::Init(const Shared<ProgressRewardItem>& item, int index) {
    _index = index;
    Data = item;
    RefreshPoints(item->points);
    if (item->claimed) SetClaimed();
    ShowState(*this);
}
// The flag is written to the shared reward, so whoever else holds the same object sees the claim
// too.
void UIRewardItem::SetClaimed() {
    Data->claimed = true;
    ShowState(*this);
    if (_chest) _chest->Object()->SetLocalScale(1);
}
void UIRewardItem::RefreshPoints(int points) { _points->SetText(GameUtility::NumberToString(points)); }
void UIRewardItem::SetIsUnlocked(bool unlocked) {
    // The exchange stores the new value and returns the old one, so the chest is redrawn only when
    // the state really changes and not on each update of the points.
    if (std::exchange(_isUnlocked, unlocked) != unlocked) ShowState(*this);
}

// Meeting the threshold exactly is enough: 50 points reach a chest at 50. An item without data is
// not reached, which keeps it locked.
static bool IsReached(const UIRewardProgress& bar, const UIRewardItem& item) {
    return item.Data && item.Data->points <= bar._currentPoints;
}
// The chest that can be opened now; none while the next one isn't reached.
static Ptr<UIRewardItem> Next(const UIRewardProgress& bar) {
    // Only the first unclaimed chest counts, so chests are claimed in order. With chests at 20, 50
    // and 100, 60 points and the first one claimed, this gives the one at 50; once that is claimed
    // the result is null, as 100 isn't reached.
    auto next = bar._rewards.Find([](auto& item) { return item->Data && !item->Data->claimed; });
    return next && IsReached(bar, **next) ? Ptr<UIRewardItem>(*next) : nullptr;
}
// Moves the one marker object to the claimable chest, or hides it if there is none. It has to run
// again whenever the points or a claimed flag change.
static void ShowMarker(UIRewardProgress& bar) {
    auto next = Next(bar);
    GameUtility::SafeActive(bar._milestone, next);
    if (next && bar._milestone) bar._milestone->SetParent(next->Object()->FirstChild(), false);
}
void UIRewardProgress::Init(const List<Shared<ProgressRewardItem>>& rewards, int points) {
    // Works on a copy, so the caller's list keeps its order. The bar depends on rising points: the
    // last entry gives the maximum, and the first unclaimed one is the next to open.
    auto sorted = rewards;
    sorted.SortBy([](auto& reward) { return reward->points; });
    // Without rewards the maximum is 0, so the points clamp to 0 and the text reads "0/0".
    _maxPoints = sorted.Empty() ? 0 : sorted.Last()->points;
    for (int i = 0; i < _rewards.Count(); i++) {
        // Chests without a reward are hidden, so a bar can have more of them than the event uses.
        _rewards[i]->Object()->SetActive(i < sorted.Count());
        if (i < sorted.Count()) _rewards[i]->Init(sorted[i], i);
    }
    SetPoints(points);
}
void UIRewardProgress::SetPoints(int points) {
    // The current value is set first because the chests and the marker below are judged by it.
    // With a maximum of 100, 120 points show as "100/100" and still reach the last chest.
    _currentPoints = Clamp(points, 0, _maxPoints);
    _progress->Set(_currentPoints, _maxPoints, "");
    _progressText->SetText(Format("{0}/{1}", _currentPoints, _maxPoints));
    for (auto& item : _rewards) item->SetIsUnlocked(IsReached(*this, *item));
    ShowMarker(*this);
}

static void ShowWhatIsIn(const UIRewardItem& item) {
    auto place = item._infoTarget ? Ptr<SceneObject>(item._infoTarget) : item.Object();
    HoveringPopups::JobRewardsInfo()->Initialize(item.Data)->Open(HoveringPopups::MiddleOf(place),
                                                                  PivotPosition::bottom);
}
// A press on the next claimable chest sends a claim. On another chest it shows the contents,
// preceded by a warning if that chest is reached but an earlier one is still unclaimed.
void UIRewardProgress::OnPressReward(int index) {
    if (index < 0 || index >= _rewards.Count() || !_rewards[index]->Data) return;
    Ref<UIRewardItem> chest = _rewards[index];
    // The answer comes later, when the window may be gone. The reward data is held by itself so
    // that the claim is recorded even then, while the chest and the bar are checked before use.
    auto claimed = [bar = Ref(this), chest, data = chest->Data](HandledNetworkResponse& answer) {
        if (auto sound = Database::Audio()->dailyJobChest) sound->Play(-1);
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // The flag must be set before the marker moves, or the marker would find the same chest
        // again.
        data->claimed = true;
        DailyPrizeItem::Receive(answer.responseObject, chest ? chest->Object() : nullptr);
        if (chest) chest->SetClaimed();
        if (bar) ShowMarker(*bar);
    };
    // The index is the position in the sorted order, which is what the request sends.
    if (Next(*this) == chest.Get())
        return Network::HandledRequest()->ClaimDailyJobMilestoneReward(Free(claimed), index);
    if (!chest->Data->claimed && IsReached(*this, *chest))
        SystemMessages::AddWarningMessage(Words("claim_earlier_first"));
    ShowWhatIsIn(*chest);
}
// The big reward is the last chest. On a bar without chests this passes -1, which the range check
// turns away.
void UIRewardProgress::OnPressBigReward() { OnPressReward(_rewards.Count() - 1); }
