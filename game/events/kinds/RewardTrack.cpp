/*
 * Works out where a player stands on a track of levels and draws the track as a row of prizes with
 * a progress bar. UIBigEventRewardList::Show takes the event's meta, fills the bar, scrolls to the
 * level that wants attention and hands each level to its row item. A tap on an item goes through
 * RewardTrack::Collect, which checks the level and then calls the claim function that the screen
 * passed in; Grant pays out the answer to a claim. The list needs Initialize with the number of
 * levels before Show, because Show fills existing items and creates none.
 */
#include "game/events/kinds/RewardTrack.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/shop/GrowthFund.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

// These lists name the members exactly as the header declares them, odd spellings such as
// _premiumBuiling included, so a rename has to be made in both places.
FIELDS(UIWindowBigEvent_Building, uniqId)
FIELDS(UIWindowBigEvent_Item, item, itemType, amount, building)
FIELDS(UIWindowBigEvent_ResponseData, items)
FIELDS(UIBigEventRewardList, RewardParent, progressBar, _itemTemplate)
OPERATIONS(UIBigEventRewardList, Initialize)
FIELDS(UIBigEventRewardItem, notification, GreenTick, _greenTickPremium, _arrowFree, _arrowPremium, btnCollect,
       NotAvailable, baseRewardIcon, premiumRewardIcon, rewardCanvas, premiumRewardCanvas, textPoints, _notifHolder,
       vendorCrapNormal, vendorCrapPremium, _dotGray, _dotYellow, _progressValue, _regularBuilding, _premiumBuiling)
OPERATIONS(UIBigEventRewardItem, OnCollect)

int RewardTrack::CurrentLevel(const Meta& meta) {
    // The search runs from the end, so the furthest level with points in it wins. With values 100,
    // 40 and 0 against requirements of 100, the third level fails the test for at least 1 point
    // and the second one returns its level number.
    for (int i = meta.rewards.Count() - 1; i >= 0; i--)
        if (auto& level = *meta.rewards[i]; level.value >= 1 && level.value <= level.requirement) return level.level;
    // No level qualifies, as on a fresh or an empty track.
    return 1;
}
// The position of the first level that isn't done; the last one when all are.
template <class Test>
static int FirstNot(const List<Shared<HolidayEventReward>>& levels, Test isDone) {
    // An empty list gives 0, which is no valid position. FocusOn turns that into index 0.
    for (int i = 0; i < levels.Count(); i++)
        if (!isDone(*levels[i])) return i + 1;
    return levels.Count();
}
int RewardTrack::LevelToFocus(const Meta& meta) {
    // A full level that is still unclaimed holds the focus, while LevelInProgress moves past it.
    // If levels 1 and 2 of three are full and just the first is claimed, this gives 2 and
    // LevelInProgress gives 3.
    return FirstNot(meta.rewards, [](auto& level) { return level.IsCompleted() && level.claimed; });
}
int RewardTrack::LevelInProgress(const Meta& meta) {
    return FirstNot(meta.rewards, [](auto& level) { return level.IsCompleted(); });
}
float RewardTrack::Progress(const Meta& meta, int currentLevel) {
    auto level = meta.GetLevelData(currentLevel);
    if (!level) return 0;
    // A requirement of 0 would divide by zero, so such a level counts as empty. The casts keep the
    // integer division from cutting the fraction to 0.
    float part = level->requirement > 0 ? float(level->value) / float(level->requirement) : 0;
    // Each level takes an equal share of the bar, whatever its requirement. Level 3 of 10 with 50
    // of 100 points gives (0.5 + 2) / 10 = 0.25.
    return (part + float(currentLevel - 1)) / float(meta.rewards.Count());
}

void RewardTrack::Collect(const Meta& meta, const HolidayEventReward& level,
                          std::function<void(int, Ptr<SceneObject>)> claim, Ptr<SceneObject> animationTarget) {
    auto warn = [](const char* key) { SystemMessages::AddWarningMessage(Words(key)); };
    // A claimed level is reported first, whatever the points say. This method marks nothing as
    // claimed; it either warns or calls claim.
    if (level.claimed) return warn("REWARD_ALREDY_CLAIMED");
    if (meta.totalValue < level.requirement) return warn("LEVEL_NOT_REACHED");
    claim(level.level, animationTarget);
}
void RewardTrack::Grant(const Json& answer, Ptr<SceneObject> animationTarget) {
    auto granted = FromJson<UIWindowBigEvent_ResponseData>(answer);
    for (auto& item : granted.items) {
        // A building goes to the player with its unique id, or with an empty one if the answer has
        // no building details. Other types go to the inventory by item and amount.
        if (item->itemType == "building")
            Player::Current()->AddSpecialBuilding(item->item, item->building ? item->building->uniqId : "");
        else
            RewardItemUtility::AddToInventory(item->item, item->amount, "", true, true, animationTarget,
                                              JobTargetCamera::ui);
    }
}
// The event knows the points by itself.
void RewardTrack::WriteBack(const std::string& eventKey, const Meta& meta) {
    GameEvents::UpdateEvent(eventKey, Json::Object("hasPremium", meta.hasPremium, "rewards", ToJson(meta)["rewards"]));
}

// ---- The row of levels ---------------------------------------------------------------------------------------------

void UIBigEventRewardList::Initialize(int amount) {
    // Rows survive as long as the count is unchanged, and Show overwrites their contents. Another
    // count rebuilds the whole row.
    if (items.Count() == amount) return;
    for (auto& item : items)
        if (item) item->Object()->Destroy();
    items.Clear();
    for (int i = 0; i < amount; i++) {
        Ref<UIBigEventRewardItem> item = SceneObject::CopyOf(_itemTemplate, RewardParent);
        item->Object()->SetActive(true);
        // The copy has just been added as the last child. Moving it to the second-last place keeps
        // the levels in order and the closing child at the end: with one level and the closing
        // child present, the count is 3 and the new copy goes to index 1.
        item->Object()->SetSiblingIndex(RewardParent->ChildCount() - 2);
        items.Add(item);
    }
}
void UIBigEventRewardList::SetProgress(float current, float maximum, const std::string& text) {
    progressBar->Set(current, maximum, text);
}
void UIBigEventRewardList::Show(const Shared<RewardTrack::Meta>& meta, int currentLevel, bool doAnimation,
                                const std::string& eventKey, std::function<void(int, Ptr<SceneObject>)> claim) {
    auto level = meta->GetLevelData(currentLevel);
    // The bar covers the whole track from 0 to 1, but its text gives the points of the current
    // level alone. If the level isn't found, the bar is empty and has no text.
    SetProgress(RewardTrack::Progress(*meta, currentLevel), 1,
                level ? Format("{0:N0}/{1:N0}", level->value, level->requirement) : "");
    int focus = RewardTrack::LevelToFocus(*meta);  // else it stays where the player scrolled it
    // The new focus is stored and compared with the old one in one step, so a refresh that changes
    // nothing leaves the scroll position alone.
    if (std::exchange(focus_, focus) != focus) FocusOn(focus, meta->rewards.Count(), doAnimation);
    int inProgress = RewardTrack::LevelInProgress(*meta);
    // The smaller count bounds the loop, so a row built for another number of levels isn't read
    // past its end. Once all levels are full, inProgress is the last position and the last row
    // still shows its points.
    for (int i = 0; i < std::min(items.Count(), meta->rewards.Count()); i++)
        items[i]->Initialize(meta->rewards[i], i + 1 == inProgress, meta, claim, eventKey);
}

// Where the row begins, in units behind its first level.
static float Scrolled(const ScrollView& scroll) { return -scroll.Content()->AnchoredPosition().x; }
static void ScrollRow(ScrollView& scroll, float to) {
    // The scroll view takes a share of the hidden width, not units. With content 2000 wide in a
    // viewport of 800, a distance of 300 gives 300 / 1200 = 0.25, and anything beyond 1200 is held
    // at 1. Content that fits has no room and stays at 0.
    float room = scroll.Content()->Size().x - scroll.Viewport()->Size().x;
    scroll.SetHorizontalPosition(room > 0 ? Clamp01(to / room) : 0);
}
void UIBigEventRewardList::FocusOn(int focusTo, int maxElements, bool doAnimation) {
    Ref<ScrollView> scroll = RewardParent->GetAbove<ScrollView>();
    if (!scroll) return;
    // Turns a position into an index, with the last level mapped to the one before it. Of 10
    // levels, position 5 gives index 4 and position 10 gives index 8; a single level gives 0.
    int index = focusTo < 1 ? 0 : std::max(0, std::min(focusTo, maxElements - 1) - 1);
    engine::Layout::UpdateAll();  // a new row has no places yet
    auto placeOf = [this](int index) { return items[index]->Object()->Rect()->AnchoredPosition().x; };
    // Measured from the first item, so an offset shared by the whole row cancels out. With no
    // items the test fails before placeOf can reach into the list.
    float target = index < items.Count() ? placeOf(index) - placeOf(0) : 0;
    // An earlier glide has to end first, or two would set the position at once. The scroll is
    // stopped before its place is read, so leftover momentum doesn't move the start.
    Tweens::Cancel(this);
    scroll->Stop();
    float from = Scrolled(*scroll);
    if (!doAnimation || std::abs(target - from) <= 1) {
        // A glide cancelled above may have left dragging switched off, so it is switched on here
        // too.
        scroll->SetHorizontal(true);
        return ScrollRow(*scroll, target);
    }
    scroll->SetHorizontal(false);  // a finger would pull against it
    // The scroll view can disappear during the half second of the glide, so both callbacks test it
    // before use.
    Tweens::Value(from, target, 0.5f,
                  [scroll](float place) {
                      if (scroll) ScrollRow(*scroll, place);
                  })
        .Owner(this)
        .OnComplete([scroll] {
            if (!scroll) return;
            scroll->Stop();
            scroll->SetHorizontal(true);
        });
}
void UIBigEventRewardList::AlignBarText(int focusTo, int maxElements) {
    auto label = progressBar->ValueLabel()->Rect();
    // Moves the text sideways with the level and keeps its height. Level 3 gives 2 * 350 + 20 =
    // 720.
    label->SetAnchoredPosition({float(focusTo - 1) * 350 + 20, label->AnchoredPosition().y});
}

// ---- One level -----------------------------------------------------------------------------------------------------

static const Color waiting = Color::White, reached{1, 0.92156863f, 0.015686275f, 1};

static void Show(Ptr<Component> part, bool shown) { GameUtility::SafeActive(part, shown); }
static void Show(Ptr<SceneObject> part, bool shown) { GameUtility::SafeActive(part, shown); }

// Fills one side of a level. Rows are reused, so all three displays are reset before the prize
// decides what appears; without a prize they stay hidden. The chest is hidden for each kind of
// prize.
static void ShowPrize(const Shared<BigEventRewardItem>& prize, Ptr<UIItemInfo> icon, Ptr<UIBuildingRender> building,
                      Ptr<VendorChestState> chest) {
    Show(icon, prize);
    Show(building, false);
    Show(chest, false);
    if (!prize) return;
    bool isBuilding = prize->itemType == "building";
    // For a building the icon component stays active and just its picture is hidden, since the
    // building render takes that place.
    if (icon->itemVisual()) Show(icon->itemVisual(), !isBuilding);
    if (isBuilding) {
        Show(building, true);
        return building->SetRenderType(BuildingType::None, prize->itemId, 0);
    }
    icon->Initialize(Managers::Collection()->GetItemDataById(prize->itemId), prize->amount);
}

void UIBigEventRewardItem::Initialize(const Shared<HolidayEventReward>& rewardData, bool isCurrent,
                                      const Shared<EventDataModels::HolidayEventMeta>& eventMeta,
                                      std::function<void(int, Ptr<SceneObject>)> callback, const std::string& eventId) {
    // The row shares the level and the meta with its list instead of copying them, so a later tap
    // is checked against their state at that moment.
    data = rewardData;
    _eventMeta = eventMeta;
    _callback = std::move(callback);
    if (notification) notification->RegisterWithId(Format("Home/EventCenter/{0}/{1}", eventId, data->level));
    textPoints->SetText(ToText(data->level));

    // A level with one prize has it for holders of the pass.
    Shared<BigEventRewardItem> free = data->items.Count() > 1 ? data->items[0] : nullptr;
    // With two prizes, entry 0 is free and entry 1 is premium. With one, free is null and entry 0
    // is premium. Entries after the second aren't shown.
    Shared<BigEventRewardItem> premium = data->items.Empty() ? nullptr : data->items[free ? 1 : 0];
    bool hasPass = eventMeta->hasPremium, isFull = data->IsCompleted(), isClaimed = data->claimed;
    Show(NotAvailable, premium && !hasPass);
    Show(_dotGray, !isFull);
    Show(_dotYellow, isFull);
    Show(_progressValue, isCurrent);
    auto beautiful = [](int value) { return GameUtility::ShortNumber(value); };
    if (isCurrent) _progressValue->SetText(beautiful(data->value) + "/" + beautiful(data->requirement));
    Show(_arrowFree, free);
    for (auto& arrow : {_arrowFree, _arrowPremium})
        if (arrow) arrow->SetColor(isFull ? reached : waiting);

    // The level must hold something for this player: a free prize, or the pass for the premium
    // one. A full level with a single prize therefore offers no button without the pass.
    bool isReady = isFull && !isClaimed && (free || hasPass);
    // One claimed flag covers both prizes, so each tick needs a second condition: a free prize for
    // the one, the pass for the other.
    Show(GreenTick, isFull && isClaimed && free);
    Show(_greenTickPremium, isFull && isClaimed && hasPass);
    Show(btnCollect, isReady);
    Show(_notifHolder, isReady);
    if (isReady) btnCollect->SetIsInteractable(true);

    ShowPrize(free, baseRewardIcon, _regularBuilding, vendorCrapNormal);
    ShowPrize(premium, premiumRewardIcon, _premiumBuiling, vendorCrapPremium);
    rewardCanvas->SetAlpha(isClaimed ? 0.5f : 1);
    // The free side fades once claimed, whereas the premium side is faded while the pass is
    // missing and the level is unclaimed.
    premiumRewardCanvas->SetAlpha(hasPass || isClaimed ? 1 : 0.5f);
}
void UIBigEventRewardItem::OnCollect() {
    // The claim gets the button's first child as its animation target, or the button itself if it
    // has no children. Initialize must have run before, since both the meta and the level are
    // dereferenced.
    auto from = btnCollect->Object();
    RewardTrack::Collect(*_eventMeta, *data, _callback, from->ChildCount() ? from->Child(0) : from);
}

static void SetChest(Ptr<VendorChestState> chest, bool canCollect, bool isCollected) {
    using State = VendorChestState::State;
    // Collected outranks collectable: with both true the chest is open, not ready. A row without a
    // chest is left alone.
    if (chest) chest->SetState(isCollected ? State::Open : canCollect ? State::Ready : State::Closed);
}
void UIBigEventRewardItem::RefreshVendorCrapNormal(bool canCollect, bool isCollected) {
    SetChest(vendorCrapNormal, canCollect, isCollected);
}
void UIBigEventRewardItem::RefreshVendorCrapPremium(bool canCollect, bool isCollected) {
    SetChest(vendorCrapPremium, canCollect, isCollected);
}
