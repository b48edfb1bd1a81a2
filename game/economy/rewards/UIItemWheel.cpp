/*
 * Shows a few items at a time from a longer list and turns them at intervals. Init remembers the
 * places of the slots and fills them; OnFrame counts down and calls Turn, which shifts the slots
 * by one place and gives the one that wraps round the next item.
 */
#include "game/economy/rewards/UIItemWheel.h"

#include "game/combat/sim/records/UnitTypes.h"
#include "game/gear/ui/ItemInfoPanels.h"

FIELDS(UIItemWheel, itemSlots, pauseTime, animationTime)

static CanvasGroup& GroupOf(const UIBasicItem& slot) { return *slot.Object()->Need<CanvasGroup>(); }

void UIItemWheel::Init(const List<std::string>& items) {
    _items = items;
    // Taken only the first time. A later Init may come after turns or in the middle of one, when
    // the slots no longer stand in their original places.
    if (_states.Empty())
        for (auto& slot : itemSlots)
            _states.Add(
                {slot->Object()->Rect()->AnchoredPosition(), slot->Object()->LocalScale(), GroupOf(*slot).Alpha()});
    Object()->SetActive(!items.Empty());
    _nextIdx = 0;
    untilTurn_ = pauseTime;
    if (!items.Empty())
        for (auto& slot : itemSlots) ShowNext(*slot);
}
void UIItemWheel::ShowNext(UIBasicItem& slot) {
    slot.Init(_items[_nextIdx], 0);
    _nextIdx = (_nextIdx + 1) % _items.Count();
}
// With 4 slots and 6 items, Init shows items 0 to 3; the first turn puts item 4 into the first
// slot and makes it the last.
void UIItemWheel::Turn() {
    auto first = itemSlots.First();
    itemSlots.RemoveAt(0);
    itemSlots.Add(first);
    ShowNext(*first);
    for (int i = 0; i < itemSlots.Count(); i++) {
        auto slot = itemSlots[i]->Object();
        auto& state = _states[i];
        // The reused slot jumps to its new place at once, or it would slide back across the
        // others.
        float time = itemSlots[i] == first ? 0 : animationTime;
        Tweens::Cancel(slot);
        Tweens::MoveAnchored(slot->Rect(), state.anchoredPosition, time).Easing(engine::Ease::CubicInOut);
        Tweens::Scale(slot, state.localScale, time).Easing(engine::Ease::CubicInOut);
        Tweens::Alpha(slot->Get<CanvasGroup>(), state.alpha, time);
    }
}
void UIItemWheel::OnFrame() {
    untilTurn_ -= Time::Delta();
    if (_items.Empty() || untilTurn_ > 0) return;
    // The wait includes the movement, so the items rest for the whole pauseTime between turns.
    untilTurn_ = pauseTime + animationTime;
    Turn();
}
