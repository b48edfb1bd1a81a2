#pragma once
#include "engine/ui/UIRect.h"

namespace engine {
class UIBatch;

enum class Axis { X, Y };
inline float Along(Vector2 v, Axis axis) { return axis == Axis::X ? v.x : v.y; }

// The base of everything that makes an interface: pictures, texts, buttons, layouts.
class UIPart : public Component {
public:
    ~UIPart() override;

    Ptr<UIRect> Rect() const { return Object()->Rect(); }
    void Redraw() const;    // after its look changed
    void Relayout() const;  // after the size that it would like changed

    // ---- What layouts ask. Negative: it has no opinion.
    virtual float MinimumSize(Axis) const { return -1; }
    virtual float PreferredSize(Axis) const { return -1; }
    virtual float FlexibleSize(Axis) const { return -1; }  // its share of the space that is left over
    virtual int LayoutPriority() const { return 0; }       // the highest of an object's parts decides
    virtual bool IgnoresLayout() const { return false; }

    // ---- What layouts do, first from below to above, then from above to below, for one axis after the other.
    virtual bool ArrangesChildren() const { return false; }
    virtual bool ArrangesItself() const { return false; }
    virtual void Measure(Axis) {}
    virtual void Arrange(Axis) {}

    virtual void OnResized() {}  // the rectangle got another size; called whenever it happens
    virtual void Draw(UIBatch&) {}
    virtual bool DrawsOutsideMask() const { return false; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsWritten() override;

protected:
    void OnAttached() override;
};
}  // namespace engine
