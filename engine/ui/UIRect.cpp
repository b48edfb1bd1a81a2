/*
 * Works out a rectangle from its anchors, pivot and offsets and from the parent's size, asked
 * afresh at each reading. Setters store values and pass through Changed, which sees to the
 * drawing; when the size may differ it also tells the parts and the children that stretch, and
 * queues a layout. Points go between screen and rectangle directly or through a camera, depending
 * on the root canvas.
 */
#include "engine/ui/UIRect.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"

namespace engine {
FIELDS(UIRect, BASE(Component), KEY(anchorMin_, "anchorMin"), KEY(anchorMax_, "anchorMax"), KEY(pivot_, "pivot"),
       KEY(position_, "position"), KEY(size_, "size"), KEY(depth_, "depth"))

void UIRect::OnAttached() { Object()->SetRect(this, this); }

UIRect::~UIRect() {
    Layout::Forget(this);
    if (Object() && Object()->Rect() == this) Object()->SetRect(nullptr, nullptr);
}

// ---- Writing ------------------------------------------------------------------------------------------------------

void UIRect::SetAnchors(Vector2 min, Vector2 max) {
    if (min == anchorMin_ && max == anchorMax_) return;
    anchorMin_ = min;
    anchorMax_ = max;
    Changed(true);
}

void UIRect::SetPivot(Vector2 pivot) {
    if (pivot == pivot_) return;
    pivot_ = pivot;
    Changed(false);
}

void UIRect::SetAnchoredPosition(Vector2 position) {
    if (position.x == position_.x && position.y == position_.y) return;
    position_ = position;
    Changed(false);
}

void UIRect::SetSizeDelta(Vector2 size) {
    if (size.x == size_.x && size.y == size_.y) return;
    size_ = size;
    Changed(true);
}

void UIRect::SetOffsetMin(Vector2 offset) {
    // Moves the lower left corner and leaves the upper right one. At size 100, pivot 0.5 and
    // position 0 the offset is -50; asking for -70 gives grown 20, position -10 and size 120, and
    // OffsetMax stays 50.
    Vector2 grown = OffsetMin() - offset;
    position_ -= grown * (Vector2::One - pivot_);
    size_ += grown;
    Changed(true);
}

void UIRect::SetOffsetMax(Vector2 offset) {
    Vector2 grown = offset - OffsetMax();
    position_ += grown * pivot_;
    size_ += grown;
    Changed(true);
}

// size_ is only what comes on top of the anchors' span, so the difference is added to it.
// Stretched over a parent of 400 with size_ -20 it measures 380; for 300, size_ becomes -100.
void UIRect::SetSize(Vector2 size) { SetSizeDelta(size_ + size - Size()); }
void UIRect::SetWidth(float width) { SetSize({width, Height()}); }
void UIRect::SetHeight(float height) { SetSize({Width(), height}); }

void UIRect::Stretch(float left, float right, float top, float bottom) {
    anchorMin_ = {0, 0};
    anchorMax_ = {1, 1};
    size_ = {-left - right, -top - bottom};
    // With left 10, right 30 and pivot 0.5, size_ is -40 and position_ is 10 - 20 = -10, which
    // puts OffsetMin at 10 and OffsetMax at -30.
    position_ = Vector2{left, bottom} + size_ * pivot_;
    Changed(true);
}

void UIRect::Rebuild() { Layout::Rebuild(this); }

// ---- Reading ------------------------------------------------------------------------------------------------------

Ptr<UIRect> UIRect::ParentRect() const {
    Ptr<SceneObject> parent = Object()->Parent();
    return parent ? parent->Rect() : nullptr;
}

Vector2 UIRect::Size() const {
    Vector2 span = anchorMax_ - anchorMin_;
    if (span.x == 0 && span.y == 0) return size_;
    Ptr<UIRect> parent = ParentRect();
    return parent ? parent->Size() * span + size_ : size_;
}

Rect UIRect::Area() const {
    Vector2 size = Size();
    return {-size.x * pivot_.x, -size.y * pivot_.y, size.x, size.y};
}

void UIRect::LocalCorners(Vector3 (&corners)[4]) const {
    ::Rect area = Area();
    Vector2 min = area.Min(), max = area.Max();
    corners[0] = {min.x, min.y, 0};
    corners[1] = {min.x, max.y, 0};
    corners[2] = {max.x, max.y, 0};
    corners[3] = {max.x, min.y, 0};
}

void UIRect::WorldCorners(Vector3 (&corners)[4]) const {
    LocalCorners(corners);
    for (auto& corner : corners) corner = Object()->ToWorld(corner);
}

static Ptr<Camera> WorldCameraOf(Ptr<const UIRect> rect) {
    Ptr<Canvas> canvas = rect->GetRootCanvas();
    if (!canvas || canvas->Space() != CanvasSpace::World) return nullptr;
    Ptr<Camera> camera = canvas->GetCamera();
    return camera ? camera : Camera::Main();
}

bool UIRect::ScreenToLocal(Vector2 pixel, Vector2& local) const {
    Ptr<Canvas> canvas = GetRootCanvas();
    if (!canvas || canvas->Space() != CanvasSpace::World) {
        // Here world units are pixels. The object's own z keeps the point at its depth before it
        // is turned into local space.
        local = Object()->ToLocal({pixel.x, pixel.y, Object()->Position().z}).XY();
        return true;
    }
    Ptr<Camera> camera = WorldCameraOf(this);
    if (!camera) return false;
    Ray ray = camera->RayAt(pixel);
    float along = 0;
    if (!Plane::Through(Object()->Position(), Object()->Forward()).Hit(ray, along)) return false;
    local = Object()->ToLocal(ray.At(along)).XY();
    return true;
}

Vector2 UIRect::LocalToScreen(Vector2 local) const {
    Vector3 world = Object()->ToWorld({local.x, local.y, 0});
    Ptr<Camera> camera = WorldCameraOf(this);
    return camera ? camera->WorldToScreen(world).XY() : world.XY();
}

bool UIRect::ContainsScreenPoint(Vector2 pixel) const {
    Vector2 local;
    return ScreenToLocal(pixel, local) && Area().Contains(local);
}

Ptr<Canvas> UIRect::GetRootCanvas() const {
    // The climb goes on to the top, so the last canvas found is the outermost.
    Ptr<Canvas> root = nullptr;
    for (auto object = Object(); object; object = object->Parent())
        if (Ptr<UIRect> rect = object->Rect(); rect && rect->canvas_) root = rect->canvas_;
    return root;
}

// ---- What changes mean --------------------------------------------------------------------------------------------

void UIRect::Redraw() {
    for (auto object = Object(); object; object = object->Parent()) {
        Ptr<UIRect> rect = object->Rect();
        if (!rect || !rect->canvas_) continue;
        // A canvas marked already ends the climb; otherwise the nearest one that draws itself
        // takes the mark.
        if (rect->canvas_->changed_) return;
        if (!rect->canvas_->DrawsItself()) continue;
        rect->canvas_->changed_ = true;
        return;
    }
}

void UIRect::Relayout() { Layout::Queue(this); }

void UIRect::Changed(bool resized) {
    Object()->ForgetPlace();
    if (!resized) return Moved();
    Redraw();
    TellResized();
    Relayout();
}

void UIRect::TellResized() {
    if (canvas_) Redraw();  // it draws itself, and nobody else knows that it has another size
    // Counted by index, since a hook may add a part and so move the vector's storage.
    for (size_t i = 0; i < parts_.size(); i++) Guard("a resize hook", [&] { parts_[i]->OnResized(); });
    // Children with both anchors in one point keep their size, so they and all below them are left
    // out.
    for (auto* child : Object()->RawChildren())
        if (Ptr<UIRect> rect = child->Rect(); rect && !(rect->anchorMin_ == rect->anchorMax_)) rect->TellResized();
    Relayout();
}

Vector2 UIRect::AnchorPoint() const {
    Ptr<UIRect> parent = ParentRect();
    // The parent's space starts at its pivot, hence the subtraction. With a parent 400 wide,
    // pivots 0.25 here and 0.5 there, and anchors 0 and 1, this is (0.25 - 0.5) * 400 = -100.
    return parent ? (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_ - parent->pivot_) * parent->Size() : Vector2();
}

Vector3 UIRect::PlacedAt() {
    Vector2 place = AnchorPoint() + position_;
    return {place.x, place.y, depth_};
}

void UIRect::MovedTo(const Vector3& position) {
    // The reverse of PlacedAt: a place of -70 with an anchor point of -100 gives position_ 30.
    position_ = position.XY() - AnchorPoint();
    depth_ = position.z;
    Moved();
}

void UIRect::Turned() { Moved(); }

// What stands on a canvas keeps its place there when the canvas itself moves.
void UIRect::Moved() {
    if (!canvas_ || !canvas_->DrawsItself()) Redraw();
}

void UIRect::TreeChanged() {
    Redraw();
    Relayout();
}
}  // namespace engine
