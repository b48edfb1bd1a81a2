/*
 * Finds the list item under each finger and tells it of clicks and of the start and stop of holds.
 * On each frame Follow looks up what lies under a touch, lets FindItem choose the item and
 * compares it with the one the finger began on, which is kept per touch id. When a drag begins or
 * a finger lies over nothing, the remaining touches wait for the next frame. The scroll view at
 * the end is separate: it places drag events between the fingers before its base class handles
 * them.
 */
#include "game/render/input/DetectMultiTouch_UI.h"

#include "game/render/camera/SimpleCamera.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIView.h"

using engine::Touch, engine::TouchPhase;

FIELDS(DetectMultiTouch_UI)
FIELDS(IgnorePanZoomScrollview, BASE(ScrollView), minimumTouchCount, maximumTouchCount, initialTouchCount)

static Ptr<IPressAndHoldUI> ItemOf(Ptr<Component> component) { return As<IPressAndHoldUI>(component); }

void DetectMultiTouch_UI::StopAll() {
    // The map is emptied before any item is told, so an item that causes another StopAll finds
    // nothing to stop twice.
    auto fingers = std::exchange(dictFingerData, {});
    for (auto& [id, finger] : fingers)
        if (finger->item) ItemOf(finger->item)->StopHold();
}
void DetectMultiTouch_UI::OnCreated() {
    Vector2 screen = SimpleCamera::ScreenSize();
    // Twice the distance used for the world, though Follow takes the pointer threshold when that
    // is smaller.
    MIN_DISTANCE_MOVE = std::max(screen.x, screen.y) * SimpleCamera::DistPercent * 2;
}
// Forgets fingers from before without telling their items; those still down are ignored until they
// touch anew.
void DetectMultiTouch_UI::OnEnabled() { dictFingerData.Clear(); }

void DetectMultiTouch_UI::OnFrame() {
    int count = Input::TouchCount();
    if (count == 0 || count > MAX_TOUCH_UI) return StopAll();
    for (auto& touch : List(Input::Touches()))
        if (!Follow(touch)) return;
}

static Ptr<UIView> WindowOf(Ptr<SceneObject> object) { return object->GetAbove<UIView>(); }
// What can be held there; null when another button or window lies over it.
static Ptr<Component> FindItem(const List<Pointers::Hit>& hits) {
    Ptr<Component> item = nullptr;
    List<SceneObject*> buttons;
    for (auto& hit : hits) {
        // The first hit that carries an item decides; if its object has several, the last one is
        // taken.
        if (!item)
            for (auto* component : hit.object->Components())
                if (ItemOf(component)) item = component;
        if (hit.object->Get<UIGameButton>()) buttons.Add(hit.object);
    }
    // A single button never covers the item, whatever its name. With two, such as "card" and
    // "close", an item on "card" counts as covered.
    bool isCovered =
        buttons.Count() > 1 && item && buttons.Find([&](auto* button) { return button->name != item->Object()->name; });
    // An empty list gives no item, so hits[0] is read only when there is one.
    isCovered |= item && WindowOf(item->Object()) != WindowOf(hits[0].object);
    return isCovered ? nullptr : item;
}

// False when the other fingers wait for the next frame.
bool DetectMultiTouch_UI::Follow(const Touch& touch) {
    auto hits = Pointers::HitsAt(touch.position);
    if (hits.Empty()) {
        StopAll();
        return false;
    }
    auto item = FindItem(hits);
    auto known = dictFingerData.Find(touch.id);
    Shared<FingerData> finger = known ? *known : nullptr;
    // The finger has left the items or something covers them. Its record goes, and the item hears
    // a stop only if it was being held; a drag has already told it.
    if (!item) {
        dictFingerData.Remove(touch.id);
        if (finger && finger->isPressing && !finger->isDragging && finger->item) ItemOf(finger->item)->StopHold();
        return true;
    }
    if (touch.phase == TouchPhase::Began) {
        finger = New<FingerData>();
        finger->lastPosition = touch.position;
        finger->item = item;
        // The touch may only have stopped the list.
        finger->isDragging = hits[0].object->GetAbove<UIGameButton>() && !UIGameButton::InvokedButton;
        // A record that begins as dragging leads to neither a hold nor a click, as both need
        // isDragging to be false.
        dictFingerData.Set(touch.id, finger);
        return true;
    }
    // On another item the record is kept but rests, so a finger that comes back goes on with its
    // old timer.
    if (!finger || finger->item != item) return true;
    auto held = ItemOf(item);
    switch (touch.phase) {
        case TouchPhase::Moved:
            if (finger->isDragging) {
                finger->lastPosition = touch.position;
            } else if (Distance(touch.position, finger->lastPosition) >
                       std::min(MIN_DISTANCE_MOVE, float(Pointers::Threshold()))) {  // the list moves from there on
                finger->isDragging = true;
                // Told even if no hold had started, which is why items must take a stop alone.
                held->StopHold();
                return false;
            }
            break;
        case TouchPhase::Stationary:
            if (finger->touchTimer >= MAX_PRESS_TIME && !finger->isPressing && !finger->isDragging) {
                finger->isPressing = true;
                held->StartHold();
            } else {
                finger->touchTimer += Time::UnscaledDelta();
            }
            break;
        default:
            // Removed before the item is told, so the finger is already forgotten when the item
            // reacts.
            dictFingerData.Remove(touch.id);
            if (finger->isDragging) break;
            finger->isPressing ? held->StopHold() : held->Click();
    }
    return true;
}

// ---- A scroll view for several fingers

bool IgnorePanZoomScrollview::TakePosition(PointerEvent& event) const {
    // Two fingers at x 100 and 300 give 200 if the maximum allows two. With a maximum of 1 the
    // first finger leads alone, and a third is never counted in.
    auto& touches = Input::Touches();
    if (touches.Count() < minimumTouchCount) return false;
    int count = std::min(maximumTouchCount, touches.Count());
    if (count == 1) event.position = touches[0].position;
    if (count > 1) event.position = (touches[0].position + touches[1].position) / 2;
    return true;
}
void IgnorePanZoomScrollview::OnDragBegin(PointerEvent& event) {
    if (TakePosition(event)) ScrollView::OnDragBegin(event);
}
void IgnorePanZoomScrollview::OnDrag(PointerEvent& event) {
    if (TakePosition(event)) ScrollView::OnDrag(event);
}
void IgnorePanZoomScrollview::OnDragEnd(PointerEvent& event) {
    // The lift may leave too few fingers, so the answer is ignored: the base class must hear the
    // end of a drag it has begun.
    TakePosition(event);
    ScrollView::OnDragEnd(event);
}
