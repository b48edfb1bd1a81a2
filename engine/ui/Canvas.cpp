/*
 * Draws trees of UI rectangles into batches and fits root canvases to the screen. UpdateAll has
 * each active canvas renew its placement and, if it was marked as changed, repaint its tree
 * through Paint and PaintChildren, which call each other down the hierarchy. A canvas inside
 * another is painted as part of it, unless it sorts itself; then it is just handed the alpha
 * around it and fills its own batch. Groups and masks push onto the batch and have to pop in
 * reverse order.
 */
#include "engine/ui/Canvas.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/TouchLocks.h"

namespace engine {
FIELDS(Canvas, BASE(UIPart), KEY(space_, "space"), KEY(order_, "order"), KEY(sortsItself_, "sortsItself"),
       KEY(camera_, "camera"))
ENUM(CanvasSpace, Screen, Camera, World)
FIELDS(CanvasScaler, BASE(UIPart), KEY(reference_, "reference"), KEY(match_, "match"),
       KEY(pixelsPerUnit_, "pixelsPerUnit"))
FIELDS(CanvasGroup, BASE(UIPart), KEY(alpha_, "alpha"), KEY(interactable_, "interactable"),
       KEY(catchesTouches_, "catchesTouches"), KEY(ignoresParents_, "ignoresParents"))
FIELDS(Mask, BASE(UIPart), KEY(showsGraphic_, "showsGraphic"), KEY(byImage_, "byImage"), KEY(radius_, "radius"))

namespace {
// Plain pointers that own nothing: the constructor adds each canvas and the destructor takes it
// out.
std::vector<Canvas*> canvases;
}

Canvas::Canvas() : drawing_(std::make_unique<CanvasDrawing>()) {
    // Stays hidden until an Update has something to show.
    drawing_->visible = false;
    canvases.push_back(this);
}

Canvas::~Canvas() {
    std::erase(canvases, this);
    // A canvas that has no object has no rectangle to clear either.
    if (Ptr<UIRect> rect = Object() ? Rect() : nullptr) rect->canvas_ = nullptr;
}

const std::vector<Canvas*>& Canvas::All() { return canvases; }

void Canvas::OnAttached() {
    UIPart::OnAttached();
    Rect()->canvas_ = this;
}

void Canvas::OnCreated() { FitScreen(); }

void Canvas::OnEnabled() {
    UIPart::OnEnabled();
    changed_ = true;
}

void Canvas::OnDisabled() {
    UIPart::OnDisabled();
    drawing_->visible = false;
}

// Asks the rectangles above for a canvas, whether that one is enabled or not.
bool Canvas::IsRoot() const {
    for (auto object = Object()->Parent(); object; object = object->Parent())
        if (Ptr<UIRect> rect = object->Rect(); rect && rect->canvas_) return false;
    return true;
}

void Canvas::SetSpace(CanvasSpace space) {
    space_ = space;
    // Forgets the last fit, so that FitScreen doesn't stop early at an unchanged screen size.
    fitted_ = {};
    FitScreen();
    changed_ = true;
}
void Canvas::SetSortingOrder(int order) {
    order_ = order;
    drawing_->order = order;
}
bool Canvas::SortsItself() const { return sortsItself_; }
void Canvas::SetSortsItself(bool sortsItself) {
    if (sortsItself == sortsItself_) return;
    // In both directions the flag is off for the first Redraw, as the surrounding canvas has to
    // take this one in or drop it.
    sortsItself_ = false;
    Redraw();  // who drew it until now
    sortsItself_ = sortsItself;
    changed_ = true;
    Redraw();
}
Ptr<Camera> Canvas::GetCamera() const { return camera_; }
void Canvas::SetCamera(Ptr<Camera> camera) {
    camera_ = camera;
    fitted_ = {};
}

float Canvas::Scale() const { return Object()->WorldScale().x; }

// Gives the rectangle the screen's size in units and scales it up to pixels. A screen of 1920 x
// 1080 at scale 2 makes it 960 x 540 units, centered at pixel (960, 540).
void Canvas::FitScreen() {
    if (space_ == CanvasSpace::World || !IsRoot()) return;
    Vector2 screen = space_ == CanvasSpace::Camera && camera_ ? camera_->PixelSize() : Input::ScreenSize();
    auto scaler = Get<CanvasScaler>();
    float scale = scaler ? scaler->ScaleFor(screen) : 1;
    Vector2 size = screen / scale;
    Ptr<UIRect> rect = Rect();
    // The size is compared too, since a changed scaler alters it while the screen stays the same.
    if (fitted_ == screen && rect->Size() == size) return;
    fitted_ = screen;
    rect->SetAnchors({0, 0}, {0, 0});
    rect->SetPivot({0.5f, 0.5f});
    rect->SetSizeDelta(size);
    float above = Object()->Parent() ? Object()->Parent()->WorldScale().x : 1;
    // Takes out the parent's scale so that the world scale comes to `scale`; a parent scaled to 0
    // can't be divided by.
    Object()->SetLocalScale(above != 0 ? scale / above : scale);
    Object()->SetPosition({screen.x / 2, screen.y / 2, 0});
}

void Canvas::FitAll() {
    for (size_t i = 0; i < canvases.size(); i++)
        if (canvases[i]->space_ != CanvasSpace::World && canvases[i]->IsActive()) canvases[i]->FitScreen();
}

void Canvas::UpdateAll() {
    // Goes by index, because a canvas created meanwhile may make the vector grow, which would
    // invalidate iterators.
    for (size_t i = 0; i < canvases.size(); i++)
        if (canvases[i]->IsActive()) Guard("drawing a canvas", [canvas = canvases[i]] { canvas->Update(); });
}

void Canvas::Update() {
    if (!DrawsItself()) {
        drawing_->visible = false;
        return;
    }
    drawing_->visible = inheritedAlpha_ > 0;
    // The batch is in the canvas's own coordinates, so a mere move needs a new placement but no
    // repainting.
    if (uint32_t place = Object()->PlaceVersion(); place != place_ || changed_) {
        drawing_->placement = Object()->World();
        place_ = place;
    }
    if (!changed_) return;
    // Cleared before painting, so that a change marked during it is kept for the next Update.
    changed_ = false;
    redraws_++;
    // Space and camera come from the root canvas, order and layer from this one.
    Ptr<Canvas> root = Rect()->GetRootCanvas();
    drawing_->space = root->space_ == CanvasSpace::World ? CanvasDrawing::Space::World : CanvasDrawing::Space::Screen;
    drawing_->order = order_;
    drawing_->layer = Object()->Layer();
    drawing_->camera = root->space_ == CanvasSpace::Camera ? root->camera_ : Ref<Camera>();
    UIBatch& batch = drawing_->batch;
    batch.Clear();
    batch.PushAlpha(inheritedAlpha_);
    masks_.clear();
    Guard("drawing a canvas", [&] { Paint(Rect(), Matrix4(), inheritedAlpha_); });
    batch.PopAlpha();
}

// Paints a rectangle's own parts, then its children. `alpha` is the product of the groups so far,
// kept beside the batch's own stack because groups and inner canvases need its value.
void Canvas::Paint(Ptr<UIRect> rect, const Matrix4& toCanvas, float alpha) {
    UIBatch& batch = drawing_->batch;
    Ptr<CanvasGroup> group = rect->group_ && rect->group_->IsActive() ? rect->group_ : nullptr;
    if (group) {
        float own = Clamp01(group->alpha_), part = own;
        // Divides out what the groups above contributed: with 0.5 above and 0.8 of its own the
        // part is 1.6, and 0.5 * 1.6 gives 0.8 again. Under an alpha of 0 nothing can be divided
        // out, and the result stays 0.
        if (group->ignoresParents_) part = alpha > 0 ? own / alpha : own;
        alpha *= part;
        batch.PushAlpha(part);
    }
    if (alpha > 0 || !group) {
        Ptr<Mask> mask = rect->mask_ && rect->mask_->IsActive() ? rect->mask_ : nullptr;
        batch.SetTransform(toCanvas);
        // A mask that doesn't show its graphic leaves out the parts of its own rectangle; the
        // children are painted all the same.
        if (!mask || mask->showsGraphic_)
            for (size_t i = 0; i < rect->parts_.size(); i++) {
                Ptr<UIPart> part = rect->parts_[i];
                if (!part->IsActive()) continue;
                if (part->DrawsOutsideMask() && !masks_.empty())
                    PaintOutside(part, toCanvas);
                else
                    part->Draw(batch);
            }
        // Opened after the rectangle's own parts, so it clips the children and not its own
        // graphic.
        if (mask) {
            mask->Push(batch);
            masks_.push_back({mask, toCanvas});
        }
        PaintChildren(rect->Object(), toCanvas, alpha);
        if (mask) {
            masks_.pop_back();
            mask->Pop(batch);
        }
    }
    if (group) batch.PopAlpha();
    // The children were skipped, so PaintChildren couldn't pass the 0 on to them.
    if (group && alpha <= 0) HideCanvases(rect->Object());
}

// Those that sort themselves below a group that can't be seen.
void Canvas::HideCanvases(Ptr<SceneObject> object) {
    for (auto* child : object->RawChildren()) {
        Ptr<Canvas> inner = child->Rect() ? child->Rect()->canvas_ : nullptr;
        if (inner && inner->sortsItself_) inner->Inherit(0);
        HideCanvases(child);
    }
}

void Canvas::Inherit(float alpha) {
    if (inheritedAlpha_ != alpha) changed_ = true;
    inheritedAlpha_ = alpha;
    // Can hide but not show: a canvas that becomes visible again waits for its own Update.
    drawing_->visible &= alpha > 0;  // it may have been drawn before the one around it
}

// The innermost mask is turned inside out for this one.
void Canvas::PaintOutside(Ptr<UIPart> part, const Matrix4& toCanvas) {
    // Outer masks stay open. The mask's area is in the coordinates of its own rectangle, so the
    // transform it was opened with is set before each push, and the part's transform again after
    // it.
    UIBatch& batch = drawing_->batch;
    const OpenMask& open = masks_.back();
    open.mask->Pop(batch);
    batch.SetTransform(open.toCanvas);
    open.mask->Push(batch, true);
    batch.SetTransform(toCanvas);
    part->Draw(batch);
    // Not the mask's own Pop: an inverse push goes to PushMask even for a plain mask, where Pop
    // would close a scissor instead.
    batch.PopMask();
    batch.SetTransform(open.toCanvas);
    open.mask->Push(batch);
    batch.SetTransform(toCanvas);
}

void Canvas::PaintChildren(Ptr<SceneObject> object, const Matrix4& toCanvas, float alpha) {
    for (auto* child : object->RawChildren()) {
        // The object's own flag is enough, as the way down has already passed its parents.
        if (!child->IsSelfActive()) continue;
        Ptr<UIRect> rect = child->Rect();
        if (rect && rect->canvas_) {
            Ptr<Canvas> inner = rect->canvas_;
            if (!inner->Enabled()) continue;
            if (inner->sortsItself_) {
                // Its own Update paints it; from here it just needs the alpha.
                inner->Inherit(alpha);
                continue;
            }
            // It is painted right here along with this canvas, which settles its change.
            inner->changed_ = false;
        }
        Vector3 place = child->LocalPosition(), scale = child->LocalScale();
        Quaternion turn = child->LocalRotation();
        Matrix4 matrix = toCanvas;
        // Without rotation or scaling in x and y just the translation changes, which saves a full
        // matrix product. Under a parent scaled by 2, a place of x = 10 adds 20 to m[12].
        if (turn.w == 1 && scale.x == 1 && scale.y == 1) {
            for (int i = 0; i < 3; i++)
                matrix.m[12 + i] += toCanvas.m[i] * place.x + toCanvas.m[4 + i] * place.y + toCanvas.m[8 + i] * place.z;
        } else {
            matrix = toCanvas * Matrix4::Placement(place, turn, scale);
        }
        // An object without a rectangle draws nothing itself but still moves its children.
        if (rect)
            Paint(rect, matrix, alpha);
        else
            PaintChildren(child, matrix, alpha);
    }
}

// ---- Scaler, group, mask ------------------------------------------------------------------------------------------

void CanvasScaler::SetReference(Vector2 size) { reference_ = size; }
void CanvasScaler::SetMatch(float match) { match_ = match; }

// A fixed number of pixels per unit goes first. Otherwise match 0 follows the width and 1 the
// height: twice the reference width at equal height gives 2 at match 0, 1 at match 1 and about
// 1.41 at 0.5. Sizes that are not positive have no logarithm and give 1.
float CanvasScaler::ScaleFor(Vector2 screen) const {
    if (pixelsPerUnit_ > 0) return pixelsPerUnit_;
    if (!(reference_.x > 0 && reference_.y > 0 && screen.x > 0 && screen.y > 0)) return 1;
    // Blended by their logarithms, so that half as wide and twice as high cancel out.
    float wide = std::log2(screen.x / reference_.x), high = std::log2(screen.y / reference_.y);
    return std::exp2(wide + (high - wide) * match_);
}

void CanvasGroup::OnAttached() {
    UIPart::OnAttached();
    Rect()->group_ = this;
}
CanvasGroup::~CanvasGroup() {
    if (Ptr<UIRect> rect = Object() ? Rect() : nullptr) rect->group_ = nullptr;
}
void CanvasGroup::SetAlpha(float alpha) {
    if (alpha == alpha_) return;
    alpha_ = alpha;
    Redraw();
}

// Starts at the widget itself and goes up. One enabled group that isn't interactable is enough to
// refuse, unless a group nearer to the widget ignores its parents and ends the search.
bool LetTouchesThrough(Ptr<const SceneObject> widget) {
    for (auto object = widget; object; object = object->Parent())
        if (auto group = object->Get<CanvasGroup>(); group && group->Enabled()) {
            if (!group->IsInteractable()) return false;
            if (group->IgnoresParents()) break;
        }
    return true;
}

void Mask::OnAttached() {
    UIPart::OnAttached();
    Rect()->mask_ = this;
}
Mask::~Mask() {
    if (Ptr<UIRect> rect = Object() ? Rect() : nullptr) rect->mask_ = nullptr;
}
void Mask::Push(UIBatch& batch, bool inverse) const {
    ::Rect area = Rect()->Area();
    auto image = byImage_ ? Get<Image>() : nullptr;
    // A scissor keeps what is inside, so the inverse needs a real mask even where the shape is
    // plain.
    if (IsPlain() && !inverse)
        batch.PushScissor(area);
    else
        batch.PushMask(area, radius_, image ? image->GetSprite() : nullptr, inverse);
}
// Has to find IsPlain as Push did, or it would close the wrong kind of clip.
void Mask::Pop(UIBatch& batch) const {
    if (IsPlain())
        batch.PopScissor();
    else
        batch.PopMask();
}
}  // namespace engine
