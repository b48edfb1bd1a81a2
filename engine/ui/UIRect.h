#pragma once
#include <vector>

#include "engine/scene/SceneObject.h"

namespace engine {
class Camera;
class Canvas;
class CanvasGroup;
class Mask;
class UIPart;

// The rectangle of an interface object. Its place follows from the parent's rectangle: the anchors are points of the
// parent (0..1, from the lower left), the offsets are distances from them. With both anchors in one point the size is
// `SizeDelta`; with anchors apart the rectangle stretches with the parent, and `SizeDelta` is what it is larger.
//
// Interface objects get one by themselves: SceneObject::Rect() is never none on an object with a widget.
class UIRect : public Component, public Placement {
public:
    ~UIRect() override;

    Vector2 AnchorMin() const { return anchorMin_; }
    Vector2 AnchorMax() const { return anchorMax_; }
    Vector2 Pivot() const { return pivot_; }
    Vector2 AnchoredPosition() const { return position_; }  // of the pivot, from its point between the anchors
    Vector2 SizeDelta() const { return size_; }
    Vector2 OffsetMin() const { return position_ - size_ * pivot_; }  // lower left corner from the lower left anchor
    Vector2 OffsetMax() const { return position_ + size_ * (Vector2::One - pivot_); }

    void SetAnchorMax(Vector2 anchor) { SetAnchors(anchorMin_, anchor); }
    void SetAnchors(Vector2 min, Vector2 max);
    void SetPivot(Vector2 pivot);  // the anchored position keeps its value, so the rectangle moves
    void SetAnchoredPosition(Vector2 position);
    void SetAnchoredX(float x) { SetAnchoredPosition({x, position_.y}); }
    void SetAnchoredY(float y) { SetAnchoredPosition({position_.x, y}); }
    void SetSizeDelta(Vector2 size);
    void SetOffsetMin(Vector2 offset);
    void SetOffsetMax(Vector2 offset);

    // What it measures now, in canvas units. Layouts that changed are reckoned once a frame; `Rebuild` does it at once.
    Vector2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    void SetSize(Vector2 size);  // whatever the anchors
    void SetWidth(float width);
    void SetHeight(float height);
    // Fills the parent, that far from its edges.
    void Stretch(float left = 0, float right = 0, float top = 0, float bottom = 0);
    // Lays this rectangle and what is below it out, now.
    void Rebuild();

    // From the pivot: in the rectangle's own space.
    ::Rect Area() const;
    // Bottom left, top left, top right, bottom right.
    void LocalCorners(Vector3 (&corners)[4]) const;
    void WorldCorners(Vector3 (&corners)[4]) const;

    // Pixels of the screen, from its lower left. False when the rectangle can't be seen from there.
    bool ScreenToLocal(Vector2 pixel, Vector2& local) const;
    Vector2 LocalToScreen(Vector2 local) const;
    Vector2 ScreenPosition() const { return LocalToScreen({}); }  // of the pivot
    bool ContainsScreenPoint(Vector2 pixel) const;

    Ptr<UIRect> ParentRect() const;
    Ptr<Canvas> GetRootCanvas() const;  // the outermost

    // ---- For widgets and layouts
    const std::vector<UIPart*>& Parts() const { return parts_; }
    void Redraw();    // the canvas draws anew with this frame
    void Relayout();  // its layout, or the one that it stands in, is reckoned anew with this frame

    Vector3 PlacedAt() override;
    void MovedTo(const Vector3& position) override;
    void Turned() override;
    void TreeChanged() override;
    void OnFieldsWritten() override { Changed(true); }

    // What content sets. Code uses the operations above.
    Vector2 anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f}, pivot_{0.5f, 0.5f}, position_, size_{100, 100};
    float depth_ = 0;

protected:
    void OnAttached() override;

private:
    friend class UIPart;
    friend class Canvas;
    friend class CanvasGroup;
    friend class Mask;
    friend class Layout;
    friend class LayoutGroup;
    friend class Pointers;
    void Changed(bool resized);
    void Moved();
    void TellResized();
    Vector2 AnchorPoint() const;  // what the anchored position counts from, in the parent's space

    std::vector<UIPart*> parts_;
    // Those of this very object.
    Ptr<Canvas> canvas_ = nullptr;
    Ptr<CanvasGroup> group_ = nullptr;
    Ptr<Mask> mask_ = nullptr;
    // Its place among what waits for layout; 0: none.
    int64_t queued_ = 0;
    int queuedDepth_ = 0;
};
}  // namespace engine
