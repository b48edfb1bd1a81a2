/*
 * Shows part of a larger content rectangle and moves it by finger, wheel or code. Drag and wheel
 * handlers compute an anchored position and hand it to MoveContent; OnLateFrame then adds glide
 * and spring-back, samples the speed of a drag and raises changed. FindEnds brings view and
 * content into one space, and Overshoot and NormalizedPosition both work from its result. Drag
 * handlers rely on the state that OnDragBegin sets up, which may also name an outer view that gets
 * the finger instead.
 */
#include "engine/ui/ScrollView.h"

#include <cmath>

#include "engine/scene/App.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

namespace engine {
FIELDS(ScrollView, BASE(UIPart), changed, dragBegan, dragEnded, content, viewport, KEY(horizontal_, "horizontal"),
       KEY(vertical_, "vertical"), KEY(ends_, "ends"), KEY(elasticity_, "elasticity"),
       KEY(deceleration_, "deceleration"), KEY(inertia_, "inertia"), KEY(wheelStep_, "wheelStep"), KEY(upTo_, "upTo"),
       KEY(passesOn_, "passesOn"))
ENUM(ScrollEnds, Elastic, Clamped, Free)

Ptr<UIRect> ScrollView::Viewport() const { return viewport ? viewport.Get() : Rect(); }

// On tablets and on a screen held upright there is more room for lists.
static float Stretch(const UIRect& view) {
    // A missing canvas counts as size zero and gives 1. An upright canvas 1920 high gives 1.78, a
    // wide one 1080 high gives 1.
    auto canvas = view.GetRootCanvas();
    const Vector2 screen = canvas ? canvas->Rect()->Area().Size() : Vector2();
    return screen.y > screen.x ? Clamp(screen.y / 1080, 1.35f, 1.9f) : Clamp(screen.y / 1080, 1.0f, 1.35f);
}
float ScrollView::PreferredSize(Axis axis) const {
    if (upTo_ <= 0 || axis == Axis::X || !content) return -1;
    Layout::Rebuild(content);  // how high it is follows from its width, which is known by now
    // With upTo_ at 400 and a stretch of 1.78, content 300 high asks for 300 and content 900 high
    // for about 711.
    return std::min(content->Height(), upTo_ * Stretch(*Rect()));
}

void ScrollView::OnEnabled() {
    UIPart::OnEnabled();
    // This far-off value makes the next OnLateFrame record the position without raising changed.
    told_ = {-1e9f, -1e9f};
    if (upTo_ > 0) App::OnScreenChanged.Add(this, &ScrollView::Relayout);  // another screen, another Stretch
}

void ScrollView::OnDisabled() {
    UIPart::OnDisabled();
    // Removed whatever upTo_ is now, as it may have changed since OnEnabled.
    App::OnScreenChanged.RemoveAll(this, &ScrollView::Relayout);
    velocity_ = {};
    dragged_ = false;
}

// ---- Where the content stands -------------------------------------------------------------------------------------

ScrollView::Ends ScrollView::FindEnds() const {
    Ptr<UIRect> view = Viewport();
    ::Rect seen = view->Area();
    // Without content its ends equal the view's, so nothing is hidden and nothing overshoots.
    Ends ends{seen.Min(), seen.Max(), seen.Min(), seen.Max()};
    if (!content) return ends;
    ::Rect area = content->Area();
    Vector2 min = area.Min(), max = area.Max();
    // Climbs from the content to the view, applying each object's scale and place: an edge at -50
    // with scale 2 and place 10 becomes -90.
    for (auto object = content->Object(); object && object != view->Object(); object = object->Parent()) {
        Vector2 place = object->LocalPosition().XY(), scale = object->LocalScale().XY();
        min = min * scale + place;
        max = max * scale + place;
    }
    // Content smaller than the view counts as just as large, grown away from its pivot: there it keeps to the edge.
    Vector2 room = Max(seen.Size() - (max - min), Vector2::Zero);
    // For a view 100 high, content 40 high and pivot 1, the room is 60: min drops by 60 and max
    // stays, so content resting at the top shows no gap.
    ends.min = min - room * content->Pivot();
    ends.max = max + room * (Vector2::One - content->Pivot());
    return ends;
}

Vector2 ScrollView::Overshoot(Vector2 delta) const {
    if (ends_ == ScrollEnds::Free || !content) return {};
    Ends ends = FindEnds();
    auto gap = [](float viewMin, float viewMax, float min, float max) {
        // Negative for a gap at the low end, positive at the high end: with a view of 0..100,
        // content at 10..210 gives -10 and content at -150..50 gives 50. FindEnds makes the
        // content at least as large as the view, so both ends can't gap at once.
        float way = min > viewMin ? viewMin - min : std::max(viewMax - max, 0.0f);
        // Rounding noise must not count as a gap, or OnLateFrame would keep correcting it.
        return std::fabs(way) < 0.01f ? 0 : way;
    };
    return {horizontal_ ? gap(ends.viewMin.x, ends.viewMax.x, ends.min.x + delta.x, ends.max.x + delta.x) : 0,
            vertical_ ? gap(ends.viewMin.y, ends.viewMax.y, ends.min.y + delta.y, ends.max.y + delta.y) : 0};
}

Vector2 ScrollView::NormalizedPosition() const {
    Ends ends = FindEnds();
    auto part = [](float viewMin, float viewMax, float min, float max) {
        float hidden = (max - min) - (viewMax - viewMin);
        // With nothing hidden there is nothing to divide by, so the answer is just one end or the
        // other.
        if (hidden <= 0.01f) return viewMin > min + 0.01f ? 1.0f : 0.0f;
        if (std::fabs(viewMin - min) < 0.01f) return 0.0f;  // at an end isn't past it
        if (std::fabs(viewMax - max) < 0.01f) return 1.0f;
        // A view of 0..100 on content at -50..250 hides 200 and gives 50 / 200 = 0.25. Pulled to
        // 20..320 it gives -0.1.
        return (viewMin - min) / hidden;
    };
    return {part(ends.viewMin.x, ends.viewMax.x, ends.min.x, ends.max.x),
            part(ends.viewMin.y, ends.viewMax.y, ends.min.y, ends.max.y)};
}

void ScrollView::SetNormalizedPosition(Vector2 position) {
    if (!content) return;
    Ends ends = FindEnds();
    Vector2 hidden = (ends.max - ends.min) - (ends.viewMax - ends.viewMin);
    // The position isn't clamped, so values outside 0..1 place the content past its end. With 200
    // hidden, 0.25 puts the low edge 50 below the view's.
    Vector2 wanted = ends.viewMin - position * hidden, move = wanted - ends.min;
    if (hidden.x <= 0.01f) move.x = 0;
    if (hidden.y <= 0.01f) move.y = 0;
    velocity_ = {};
    // Written directly and not through MoveContent, so an axis that is switched off for scrolling
    // can still be set here.
    content->SetAnchoredPosition(content->AnchoredPosition() + move);
}
// Handing back the other axis's present position makes its move come out at about zero.
void ScrollView::SetHorizontalPosition(float position) { SetNormalizedPosition({position, NormalizedPosition().y}); }
void ScrollView::SetVerticalPosition(float position) { SetNormalizedPosition({NormalizedPosition().x, position}); }

void ScrollView::Reveal(Ptr<UIRect> rect) {
    if (!rect || !content) return;
    Layout::UpdateAll();  // it may have been added just now
    ::Rect view = Viewport()->Area();
    Vector3 corners[4];
    rect->WorldCorners(corners);
    Vector2 min = Viewport()->Object()->ToLocal(corners[0]).XY(), max = Viewport()->Object()->ToLocal(corners[2]).XY();
    Vector2 move;
    if (horizontal_) move.x = min.x < view.x ? view.x - min.x : std::min(0.0f, view.Max().x - max.x);
    // The top edge goes first: in a view of 0..100 a rectangle at 80..130 moves by -30, one at
    // -20..30 by 20, and one that is already inside by 0.
    if (vertical_) move.y = max.y > view.Max().y ? view.Max().y - max.y : std::max(0.0f, view.y - min.y);
    velocity_ = {};
    MoveContent(content->AnchoredPosition() + move);
}

// Drags, wheel, glide and Reveal all end here, so an override sees each of them. Callers check
// content first.
void ScrollView::MoveContent(Vector2 position) {
    Vector2 now = content->AnchoredPosition();
    if (!horizontal_) position.x = now.x;
    if (!vertical_) position.y = now.y;
    content->SetAnchoredPosition(position);
}

// ---- The finger ---------------------------------------------------------------------------------------------------

// How far the content still follows a finger that pulls it past its end.
static float Stretched(float past, float view) {
    // The pull flattens out and stays below the view's length: 100 past the end of a view of 100
    // moves the content about 35.
    return view > 0 ? (1 - 1 / (std::fabs(past) * 0.55f / view + 1)) * view * (past < 0 ? -1.0f : 1.0f) : 0;
}

// A touch on a list that moves only stops it.
void ScrollView::OnDragPotential(PointerEvent& event) {
    constexpr float Gliding = 100;
    // Slower drift than this keeps the press, though it is stopped as well.
    if (dragged_ || velocity_.Length() > Gliding) event.pressed = nullptr;
    velocity_ = {};
    if (auto outer = passesOn_ ? Object()->Parent()->GetAbove<ScrollView>() : nullptr) outer->OnDragPotential(event);
}

void ScrollView::OnDragBegin(PointerEvent& event) {
    // A second finger takes it over.
    if (auto moved = std::exchange(outer_, nullptr)) moved->dragged_ = false;
    dragged_ = false;
    finger_ = event.finger;
    // The way since the press picks the axis; a tie counts as horizontal.
    Vector2 way = event.position - event.pressPosition;
    bool upright = std::fabs(way.y) > std::fabs(way.x);
    if (passesOn_ && !(upright ? vertical_ : horizontal_)) {
        // Takes the nearest view above that scrolls along this axis. If there is none, this view
        // handles the drag itself.
        for (auto object = Object()->Parent(); object && !outer_; object = object->Parent())
            if (auto view = object->Get<ScrollView>(); view && (upright ? view->vertical_ : view->horizontal_))
                outer_ = view;
        if (outer_) return outer_->OnDragBegin(event);
    }
    if (!content || !Viewport()->ScreenToLocal(event.position, dragStart_)) return;
    // before_ is reset too, so the next speed sample measures from here.
    contentStart_ = before_ = content->AnchoredPosition();
    dragged_ = true;
    dragBegan.Run();
}

void ScrollView::OnDrag(PointerEvent& event) {
    if (outer_) return outer_->OnDrag(event);
    Vector2 at;
    if (!dragged_ || event.finger != finger_ || !content || !Viewport()->ScreenToLocal(event.position, at)) return;
    // Counted from the start of the drag and not from the last event, so the resistance below
    // doesn't add up from event to event.
    Vector2 position = contentStart_ + at - dragStart_;
    Vector2 back = Overshoot(position - content->AnchoredPosition());
    // This puts the content exactly at its end; an elastic view then gives back a damped part.
    // Pulled 100 past in a view of 400, it stands about 48 past.
    position += back;
    if (ends_ == ScrollEnds::Elastic) {
        Vector2 view = Viewport()->Size();
        position -= {Stretched(back.x, view.x), Stretched(back.y, view.y)};
    }
    MoveContent(position);
}

void ScrollView::OnDragEnd(PointerEvent& event) {
    if (event.finger != finger_) return;
    finger_ = -1;
    // outer_ is emptied before the call, so this view is already free for a new drag while the
    // outer one ends its own.
    if (Ref<ScrollView> outer = std::exchange(outer_, nullptr)) return outer->OnDragEnd(event);
    if (std::exchange(dragged_, false)) dragEnded.Run();
}

void ScrollView::OnWheel(PointerEvent& event) {
    if (!content) return;
    Vector2 delta = event.wheel * wheelStep_;
    // One axis serves both directions of a wheel.
    if (vertical_ && !horizontal_ && delta.y == 0) delta.y = delta.x;
    // The y part that is still in delta does no harm, since MoveContent drops the axis that is
    // off.
    if (horizontal_ && !vertical_ && delta.x == 0) delta.x = -delta.y;
    Vector2 position = content->AnchoredPosition() + Vector2{delta.x, -delta.y};
    velocity_ = {};
    // The wheel stops right at the end, even in an elastic view.
    MoveContent(position + Overshoot(position - content->AnchoredPosition()));
}

// With few rows the plate ends below the last one: what is empty below needn't be framed. Without any there is none.
static void FitPlate(Ptr<Panel> plate, float shown) {
    if (plate->sprite_) return;
    plate->fillMethod_ = FillMethod::Vertical;
    plate->fillReversed_ = true;
    plate->SetFill(shown);
}

void ScrollView::OnLateFrame() {
    if (!content) return;
    if (auto plate = Object()->Get<Panel>(); plate && vertical_ && Rect()->Height() > 0)
        FitPlate(plate, std::min(1.f, content->Height() / Rect()->Height()));
    // Unscaled time keeps lists moving when the game's time is slowed or paused.
    float seconds = Time::UnscaledDelta();
    Vector2 position = content->AnchoredPosition();
    if (!dragged_ && seconds > 0) {
        Vector2 back = Overshoot();
        if (back.x != 0 || back.y != 0 || velocity_.x != 0 || velocity_.y != 0) {
            auto move = [&](float& at, float& speed, float way) {
                if (ends_ == ScrollEnds::Elastic && way != 0) {
                    float end = at + way;
                    at = SmoothDamp(at, end, speed, elasticity_, 1e9f, seconds);
                    // The spring only creeps towards its end, so the last bit is snapped and the
                    // motion can finish.
                    if (std::fabs(speed) < 1 && std::fabs(end - at) < 0.5f) at = end, speed = 0;
                } else if (inertia_) {
                    // The power makes the slowdown independent of the frame rate: at 0.135, a
                    // speed of 1000 is 135 after one second, in however many frames.
                    speed *= std::pow(deceleration_, seconds);
                    if (std::fabs(speed) < 1) speed = 0;
                    at += speed * seconds;
                } else {
                    speed = 0;
                }
            };
            if (horizontal_) move(position.x, velocity_.x, back.x);
            if (vertical_) move(position.y, velocity_.y, back.y);
            if (ends_ == ScrollEnds::Clamped) {
                // The glide may have crossed the end in this very frame, so the new position is
                // checked before it is applied.
                Vector2 gap = Overshoot(position - content->AnchoredPosition());
                position += gap;
                if (gap.x != 0) velocity_.x = 0;
                if (gap.y != 0) velocity_.y = 0;
            }
            MoveContent(position);
        }
    }
    // Blends the speed over several frames, so one jerky frame doesn't decide the glide: at 60
    // frames a second each adds a sixth of the new value.
    if (dragged_ && inertia_ && seconds > 0)
        velocity_ = Lerp(velocity_, (content->AnchoredPosition() - before_) / seconds, seconds * 10);
    // Must follow the sample above, which needs the position of the frame before.
    before_ = content->AnchoredPosition();
    Vector2 now = NormalizedPosition();
    if (now.x == told_.x && now.y == told_.y) return;
    bool first = told_.x < -1e8f;
    told_ = now;
    if (!first) changed.Raise(now);
}
}  // namespace engine
