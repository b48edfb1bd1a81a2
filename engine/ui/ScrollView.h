#pragma once
#include "engine/ui/Layout.h"
#include "engine/ui/PointerEvents.h"
#include "engine/ui/WidgetEvent.h"

namespace engine {
enum class ScrollEnds { Elastic, Clamped, Free };

// A window on something larger. Pulled past an end the content really goes there (the normalised position leaves 0..1)
// and springs back. Subclasses may override each handler, and pass events on to the views that this one stands in.
class ScrollView : public UIPart,
                   public DragPotential,
                   public DragBegin,
                   public Dragging,
                   public DragEnd,
                   public Wheel {
public:
    Ptr<UIRect> Content() const { return content; }
    Ptr<UIRect> Viewport() const;  // none set: its own rectangle
    bool IsHorizontal() const { return horizontal_; }
    bool IsVertical() const { return vertical_; }
    void SetHorizontal(bool horizontal) { horizontal_ = horizontal; }
    void SetVertical(bool vertical) { vertical_ = vertical; }

    Vector2 Velocity() const { return velocity_; }  // canvas units a second
    void SetVelocity(Vector2 velocity) { velocity_ = velocity; }
    void Stop() { velocity_ = {}; }
    bool IsDragged() const { return dragged_; }

    // 0 is left or bottom, 1 right or top; beyond them it is pulled past an end.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    float HorizontalPosition() const { return NormalizedPosition().x; }
    float VerticalPosition() const { return NormalizedPosition().y; }
    void SetHorizontalPosition(float position);
    void SetVerticalPosition(float position);
    // Moves the content just so far that the rectangle below it is seen.
    void Reveal(Ptr<UIRect> rect);

    void OnDragPotential(PointerEvent& event) override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnWheel(PointerEvent& event) override;
    void OnLateFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;
    float PreferredSize(Axis axis) const override;

    WidgetEvent<Vector2> changed;  // the normalised position, once a frame; also when code moved the content
    EventList dragBegan, dragEnded;
    Ref<UIRect> content, viewport;
    bool horizontal_ = true, vertical_ = true;
    ScrollEnds ends_ = ScrollEnds::Elastic;
    float elasticity_ = 0.1f;      // seconds, about, until it is back
    float deceleration_ = 0.135f;  // what a second leaves of the speed
    bool inertia_ = true;
    float wheelStep_ = 60;
    bool passesOn_ = false;  // drags along an axis that it doesn't scroll move the view around it
    float upTo_ = 0;         // above 0: it would like to be as high as its content, but no higher than this

protected:
    virtual void MoveContent(Vector2 anchoredPosition);
    // How far the content would have to go so that no gap shows, were it moved by `delta`.
    Vector2 Overshoot(Vector2 delta = {}) const;

private:
    struct Ends {
        Vector2 viewMin, viewMax, min, max;  // the content's in the viewport's space
    };
    Ends FindEnds() const;

    Vector2 velocity_, dragStart_, contentStart_, before_, told_{-1e9f, -1e9f};
    bool dragged_ = false;
    int finger_ = -1;
    Ref<ScrollView> outer_;  // which follows the finger in its place
};
}  // namespace engine
