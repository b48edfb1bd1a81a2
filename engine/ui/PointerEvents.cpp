/*
 * Turns the touches of a frame into interface events and finds which object lies under a point.
 * Update compares the input's touches with the list of presses, one for each finger that is being
 * followed, and passes each press through Begin, Move and End, while Hover keeps its enter and
 * exit events in step. What lies under the finger comes from Find, which orders the canvases by
 * how they are drawn and searches them from the front backwards. Handlers run in the middle of
 * this and may call CancelAll, so the functions work on copies of a press and look it up again
 * before they store it.
 */
#include "engine/ui/PointerEvents.h"

#include <algorithm>

#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/TextInput.h"

namespace engine {
namespace {
// In pixels. Below 0, Threshold works the distance out from the screen's height, so
// SetThreshold(-1) goes back to that.
int threshold = -1;

// One press, from the finger's coming to its going.
struct Press {
    PointerEvent event;
    Ref<SceneObject> clickable;        // who would get the click
    Ref<SceneObject> entered, leaves;  // who got "enter", who gets "exit"
    double since = 0;
};
// A press stays here after its end until the next Update, so that questions later in the same
// frame still find it.
std::vector<Press> presses;
}  // namespace

// On a screen 1080 pixels high, 1080 * 0.0265 = 28.62 gives 29.
int Pointers::Threshold() { return threshold >= 0 ? threshold : ToInt(RoundHalfEven(Input::ScreenSize().y * 0.0265f)); }
void Pointers::SetThreshold(int pixels) { threshold = pixels; }

// ---- What lies under a point --------------------------------------------------------------------------------------

static bool ToChild(Ptr<const SceneObject> child, Vector2 point, Vector2& local) {
    Vector3 scale = child->LocalScale();
    if (scale.x == 0 || scale.y == 0) return false;
    Vector3 away = Vector3{point.x, point.y, 0} - child->LocalPosition();
    if (child->LocalRotation().w != 1) away = child->LocalRotation().Inverse() * away;
    local = {away.x / scale.x, away.y / scale.y};
    return true;
}

// From the nearest to the farthest: the other way round than it is drawn.
void Pointers::SearchBelow(Ptr<SceneObject> object, Vector2 point, bool catches, Search& search) {
    Ptr<UIRect> rect = object->Rect();
    if (rect) {
        // A group can switch touches off for everything below it. Below a group that lets them
        // through, another one catches them again only if it also ignores its parents.
        if (Ptr<CanvasGroup> group = rect->group_; group && group->IsActive())
            catches = group->CatchesTouches() && (catches || group->IgnoresParents());
        // A point outside the mask ends the search for the whole subtree, the object itself
        // included.
        if (Ptr<Mask> mask = rect->mask_; mask && mask->IsActive() && !rect->Area().Contains(point)) return;
    }
    auto& children = object->RawChildren();
    // Later children are drawn over earlier ones, so they are asked first. The search goes down
    // even when `catches` is false, since a deeper group may turn it on again.
    for (size_t i = children.size(); i-- > 0 && !search.Done();) {
        Ptr<SceneObject> child = children[i];
        if (!child->IsSelfActive()) continue;
        // A canvas that sorts itself is a candidate of its own in Find; going into it here would
        // find its objects twice and in the wrong order.
        if (Ptr<Canvas> canvas = child->Rect() ? child->Rect()->canvas_ : nullptr)
            if (!canvas->Enabled() || canvas->SortsItself()) continue;
        Vector2 local;
        if (ToChild(child, point, local)) SearchBelow(child, local, catches, search);
    }
    // The object's own graphics come after its children because they are drawn beneath them.
    if (!rect || !catches || search.Done()) return;
    // A layer that doesn't fit leaves out this object alone; its children were searched already. A
    // negative layer accepts all of them.
    if (search.layer >= 0 && object->Layer() != search.layer) return;
    for (auto* part : rect->Parts())
        if (auto graphic = As<Graphic>(part))
            if (graphic->IsTouchTarget() && graphic->IsInReach(point) && graphic->IsActive() && graphic->IsHit(point)) {
                search.hits.Add({object, object->Layer()});
                // One hit for each object, however many of its graphics lie under the point.
                return;
            }
}

List<Pointers::Hit> Pointers::Find(Vector2 pixel, int layer, bool onlyFirst) {
    struct Candidate {
        Ptr<Canvas> canvas;
        bool onScreen;
        float distance;
    };
    std::vector<Candidate> candidates;
    for (auto* canvas : Canvas::All()) {
        if (!canvas->IsActive() || !(canvas->IsRoot() || canvas->SortsItself())) continue;
        bool onScreen = canvas->Rect()->GetRootCanvas()->Space() != CanvasSpace::World;
        float distance = 0;
        // Canvases in the world are ordered by their depth before the main camera; without one
        // they can't be hit.
        if (!onScreen) {
            Ptr<Camera> camera = Camera::Main();
            if (!camera) continue;
            distance = camera->WorldToScreen(canvas->Object()->Position()).z;
        }
        candidates.push_back({canvas, onScreen, distance});
    }
    // Sorted as they are drawn, from back to front: world canvases first, the farthest leading,
    // then those on the screen by rising order. The loop below runs backwards, so the front one is
    // searched first. The sort is stable, so among equals the later one in Canvas::All() wins.
    std::stable_sort(candidates.begin(), candidates.end(), [](const Candidate& a, const Candidate& b) {
        if (a.onScreen != b.onScreen) return b.onScreen;
        return a.onScreen ? a.canvas->SortingOrder() < b.canvas->SortingOrder() : a.distance > b.distance;
    });
    Search search{layer, onlyFirst, {}};
    for (size_t i = candidates.size(); i-- > 0 && !search.Done();) {
        Ptr<Canvas> canvas = candidates[i].canvas;
        // The search starts at the canvas itself, so the groups above a nested canvas have to be
        // gathered here. Walking up stops at a group that ignores its parents, as those further up
        // have no say.
        bool catches = true;
        for (auto above = canvas->Object()->Parent(); above; above = above->Parent())
            if (Ptr<CanvasGroup> group = above->Rect() ? above->Rect()->group_ : nullptr; group && group->IsActive()) {
                catches &= group->CatchesTouches();
                if (group->IgnoresParents()) break;
            }
        Vector2 local;
        if (canvas->Rect()->ScreenToLocal(pixel, local)) SearchBelow(canvas->Object(), local, catches, search);
    }
    return search.hits;
}

List<Pointers::Hit> Pointers::HitsAt(Vector2 pixel, int layer) { return Find(pixel, layer, false); }

void Pointers::Tap(Ptr<const Component> widget) {
    if (!widget) throw NoneError("there is nothing to tap");
    Ptr<SceneObject> object = widget->Object();
    Ptr<UIRect> rect = object->Rect();
    if (!rect || !object->IsActive()) throw Error(object->name + " can't be tapped: it isn't shown");
    // Sizes and places must be up to date before the middle is worked out, or the tap could go to
    // where the widget was before a change.
    Canvas::FitAll();
    Layout::UpdateAll();
    Vector2 middle = rect->LocalToScreen(rect->Area().Center());
    if (!::Rect{0, 0, Input::ScreenSize().x, Input::ScreenSize().y}.Contains(middle))
        throw Error(object->name + " can't be tapped: it is off the screen");
    Ptr<SceneObject> hit = Top(middle);
    if (!hit) throw Error(object->name + " can't be tapped: it lets touches through");
    // The hit may be a part of the widget, such as the label of a button, or something the widget
    // itself is a part of. Anything else covers it.
    if (!hit->IsBelow(object) && !object->IsBelow(hit))
        throw Error("a finger on " + object->name + " meets " + hit->name + " above it");
    Finger().Tap(middle);
}

Ptr<SceneObject> Pointers::Top(Vector2 pixel) {
    auto hits = Find(pixel, -1, true);
    return hits.Empty() ? nullptr : hits[0].object;
}

bool Pointers::IsOverInterface(int finger) {
    // A finger with a press answers from what it met when it was last updated. Without a press,
    // finger 0 alone is looked up, at the pointer's present position.
    for (auto& press : presses)
        if (press.event.finger == finger) return press.event.hit;
    return finger == 0 && Top(Input::PointerPosition());
}

// ---- From touches to events ---------------------------------------------------------------------------------------

// Tells who was left and who was entered.
static void Hover(Press& press, Ptr<SceneObject> hit) {
    press.event.hit = hit;
    // Looked up separately, because the object that handles "exit" needn't be the one that handles
    // "enter". Going from one child to another of the same handler changes neither, so nothing is
    // sent.
    Ptr<SceneObject> leaves = Pointers::FindHandler<PointerExit>(hit);
    Ptr<SceneObject> enters = Pointers::FindHandler<PointerEnter>(hit);
    if (press.leaves && press.leaves.Get() != leaves) Pointers::Send<PointerExit>(press.leaves, press.event);
    press.leaves = leaves;
    if (enters && press.entered.Get() != enters) Pointers::Send<PointerEnter>(enters, press.event);
    press.entered = enters;
}

static void Begin(Press& press, Ptr<SceneObject> hit) {
    PointerEvent& event = press.event;
    // A touch outside the focused text input takes the focus from it before any handler hears of
    // the touch.
    if (Ptr<TextInput> typing = TextInput::Focused(); typing && !(hit && hit->IsBelow(typing->Object())))
        typing->Unfocus();
    Hover(press, hit);
    press.clickable = Pointers::FindHandler<PointerClick>(hit);
    Ptr<SceneObject> down = Pointers::FindHandler<PointerDown>(hit);
    // The one who is told later how the press ended, by PointerUp or PressLost: the handler of
    // "down", else that of the click, else that of "up".
    event.pressed = down ? down : press.clickable.Get();
    if (!event.pressed) event.pressed = Pointers::FindHandler<PointerUp>(hit);
    Pointers::Send<PointerDown>(down, event);
    Ptr<SceneObject> drag = Pointers::FindHandler<Dragging>(hit);
    event.dragged = drag ? drag : Pointers::FindHandler<DragBegin>(hit);
    // A handler of DragPotential can claim the touch by clearing `event.pressed`. This copy shows
    // that it did, and still knows whom to tell.
    Ref<SceneObject> pressed = event.pressed;
    Pointers::Send<DragPotential>(event.dragged, event);
    if (!pressed || event.pressed) return;
    Pointers::Send<PressLost>(pressed, event);  // the touch only stopped what was running
    press.clickable = nullptr;
}

static void Move(Press& press) {
    PointerEvent& event = press.event;
    // Measured from where the finger came down, not from the last frame, so slow moves add up.
    // With a threshold of 29, a drag begins beyond 29 pixels, and it then lasts until the press
    // ends, even if the finger comes back.
    if (!event.dragging && event.dragged &&
        (event.position - event.pressPosition).Length() > float(Pointers::Threshold())) {
        event.dragging = true;
        // An object that handles both press and drag keeps its press and still gets PointerUp at
        // the end. The click is lost either way.
        if (event.pressed && event.pressed.Get() != event.dragged.Get()) {
            Pointers::Send<PressLost>(event.pressed, event);
            event.pressed = nullptr;
        }
        press.clickable = nullptr;
        Pointers::Send<DragBegin>(event.dragged, event);
    }
    // Also runs in the frame in which the drag began, so the move that crossed the threshold isn't
    // lost.
    if (event.dragging && event.delta.SquaredLength() > 0) Pointers::Send<Dragging>(event.dragged, event);
}

// A button that shrinks while it is pressed draws back from a finger on its edge.
static bool IsStillOn(Ptr<SceneObject> clickable, const PointerEvent& event) {
    if (Pointers::FindHandler<PointerClick>(event.hit) == clickable) return true;
    Ptr<UIRect> rect = clickable->Rect();
    if (!rect || (event.position - event.pressPosition).Length() > float(Pointers::Threshold())) return false;
    // Tries again a tenth of the way to the middle: with the finger at x = 200 and the middle at
    // 100, it looks at 190.
    Vector2 inside = Lerp(event.position, rect->LocalToScreen(rect->Area().Center()), 0.1f);
    auto hits = Pointers::HitsAt(inside);
    return !hits.Empty() && Pointers::FindHandler<PointerClick>(hits[0].object) == clickable;
}

static void End(Press& press, bool cancelled) {
    PointerEvent& event = press.event;
    if (cancelled) {
        Pointers::Send<PressLost>(event.pressed, event);
    } else {
        Ptr<SceneObject> clickable = press.clickable;
        // The click comes before PointerUp, and never after a drag.
        if (clickable && !event.dragging && IsStillOn(clickable, event)) Pointers::Send<PointerClick>(clickable, event);
        Pointers::Send<PointerUp>(event.pressed, event);
    }
    if (event.dragging) Pointers::Send<DragEnd>(event.dragged, event);
    Pointers::Send<PointerExit>(press.leaves, event);
}

void Pointers::CancelAll() {
    // The list is emptied before anyone is told, so a handler that calls CancelAll again finds
    // nothing to end twice, and the loop doesn't run over a list that changes.
    auto now = std::move(presses);
    presses.clear();
    for (auto& press : now) End(press, true);
}

void Pointers::Update() {
    // What ended in the last frame could still be asked for in it.
    std::erase_if(presses, [](const Press& press) {
        Ptr<const Touch> touch = Input::FindTouch(press.event.finger);
        // A touch that has just begun under the same number is a new one; the old press must make
        // room for it.
        return !touch || touch->phase == TouchPhase::Began;
    });
    List<Touch> touches = Input::Touches();
    for (auto& touch : touches) {
        auto find = [&] {
            return std::find_if(presses.begin(), presses.end(),
                                [&](const Press& press) { return press.event.finger == touch.id; });
        };
        if (touch.phase == TouchPhase::Began) {
            Press press;
            press.since = Time::PreciseUnscaledNow();
            press.event.finger = touch.id;
            press.event.position = press.event.pressPosition = touch.position;
            Ptr<SceneObject> hit = Top(touch.position);
            // Set before the press is stored, so that IsOverInterface already answers rightly for
            // this finger while Begin runs the handlers.
            press.event.hit = hit;
            presses.push_back(press);
            Begin(press, hit);
            // Begin worked on the local copy. It is stored only if no handler ended the presses
            // meanwhile; otherwise a cancelled press would come back.
            if (auto kept = find(); kept != presses.end()) *kept = press;
            continue;
        }
        auto found = find();
        if (found == presses.end()) continue;
        Press press = *found;  // handlers may end all presses
        // Must come before the position is overwritten, as it needs that of the last update.
        press.event.delta = touch.position - press.event.position;
        press.event.position = touch.position;
        press.event.pressedFor = float(Time::PreciseUnscaledNow() - press.since);
        Hover(press, Top(touch.position));
        // A cancelled touch may not start a drag with its last move; it goes straight to End.
        if (touch.phase != TouchPhase::Cancelled) Move(press);
        if (find() == presses.end()) continue;  // a handler ended it
        if (!touch.IsDown()) End(press, touch.phase == TouchPhase::Cancelled);
        if (auto kept = find(); kept != presses.end()) *kept = press;
    }
    if (Vector2 wheel = Input::Wheel(); wheel.SquaredLength() > 0) {
        // The wheel belongs to no finger's press, so it gets an event of its own at the pointer's
        // position.
        PointerEvent event;
        event.position = event.pressPosition = Input::PointerPosition();
        event.wheel = wheel;
        event.hit = Top(event.position);
        SendUp<Wheel>(event.hit, event);
    }
}
}  // namespace engine
