#pragma once
#include <memory>

#include "engine/ui/UIPart.h"

namespace engine {
class CanvasDrawing;

enum class CanvasSpace {
    Screen,  // over everything; its object is placed and scaled so that world units are pixels
    Camera,  // on the screen, drawn by a camera and into its target
    World,   // stands in the scene like a thing: bubbles and bars over buildings
};

// What interface objects are drawn on. One that nothing changed on costs nothing; a change draws the whole canvas
// anew, so what moves all the time (a counter, a progress bar among hundreds of widgets) gets one of its own.
class Canvas : public UIPart {
public:
    Canvas();
    ~Canvas() override;

    CanvasSpace Space() const { return space_; }
    void SetSpace(CanvasSpace space);
    int SortingOrder() const { return order_; }  // higher is nearer to the player
    void SetSortingOrder(int order);
    // A canvas inside another one is drawn in its place of the tree, unless it sorts itself.
    bool SortsItself() const;
    void SetSortsItself(bool sortsItself);
    Ptr<Camera> GetCamera() const;
    void SetCamera(Ptr<Camera> camera);

    float Scale() const;  // pixels per canvas unit
    Vector2 Size() const { return Rect()->Size(); }
    bool IsRoot() const;

    static void FitAll();     // to the screen, before layout
    static void UpdateAll();  // draws what changed, after layout
    static const std::vector<Canvas*>& All();
    // How often this canvas was drawn anew.
    int Redraws() const { return redraws_; }
    const CanvasDrawing& Drawing() const { return *drawing_; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

    CanvasSpace space_ = CanvasSpace::Screen;
    int order_ = 0;
    bool sortsItself_ = false;
    Ref<Camera> camera_;

protected:
    void OnAttached() override;

private:
    friend class UIRect;
    friend class Pointers;
    bool DrawsItself() const { return IsRoot() || sortsItself_; }
    void FitScreen();
    void Update();
    void Paint(Ptr<UIRect> rect, const Matrix4& toCanvas, float alpha);
    void PaintChildren(Ptr<SceneObject> object, const Matrix4& toCanvas, float alpha);
    void PaintOutside(Ptr<UIPart> part, const Matrix4& toCanvas);
    static void HideCanvases(Ptr<SceneObject> below);
    void Inherit(float alpha);

    std::unique_ptr<CanvasDrawing> drawing_;
    bool changed_ = true;
    uint32_t place_ = 0;
    float inheritedAlpha_ = 1;
    int redraws_ = 0;
    Vector2 fitted_;
    struct OpenMask {
        Ptr<Mask> mask;
        Matrix4 toCanvas;
    };
    std::vector<OpenMask> masks_;  // while it is drawn
};

// How large a canvas unit is on the screen: so that a canvas always measures about `reference`, whatever the device.
class CanvasScaler : public UIPart {
public:
    Vector2 Reference() const { return reference_; }
    void SetReference(Vector2 size);
    float Match() const { return match_; }  // 0: the width fits, 1: the height, between: a mixture
    void SetMatch(float match);
    float ScaleFor(Vector2 screen) const;

    Vector2 reference_{1920, 1080};
    float match_ = 0.5f;
    float pixelsPerUnit_ = 0;  // other than 0: this and nothing else
};

// Fades, locks and opens a whole part of the interface for touches.
class CanvasGroup : public UIPart {
public:
    float Alpha() const { return alpha_; }
    void SetAlpha(float alpha);  // stored as given, drawn between 0 and 1
    bool IsInteractable() const { return interactable_; }
    void SetInteractable(bool interactable) { interactable_ = interactable; }
    bool CatchesTouches() const { return catchesTouches_; }
    void SetCatchesTouches(bool catches) { catchesTouches_ = catches; }
    void SetTouchable(bool touchable) { interactable_ = catchesTouches_ = touchable; }  // both
    bool IgnoresParents() const { return ignoresParents_; }
    void OnFieldsWritten() override { Redraw(); }

    float alpha_ = 1;
    bool interactable_ = true, catchesTouches_ = true, ignoresParents_ = false;

    ~CanvasGroup() override;

protected:
    void OnAttached() override;
};

// What is below it is seen, and touched, inside its rectangle only. The shape is the rectangle, rounded when there is a
// radius, or the opaque part of its image. An `Image` with `outsideMask` is drawn outside the shape instead.
class Mask : public UIPart {
public:
    float Radius() const { return radius_; }

    bool showsGraphic_ = true;
    bool byImage_ = false;
    float radius_ = 0;

    ~Mask() override;

protected:
    void OnAttached() override;

private:
    friend class Canvas;
    void Push(UIBatch& batch, bool inverse = false) const;
    void Pop(UIBatch& batch) const;
    bool IsPlain() const { return radius_ == 0 && !byImage_; }
};
}  // namespace engine
