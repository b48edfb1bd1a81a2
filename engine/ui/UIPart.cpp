/*
 * Ties a widget to its object's rectangle, which lists it from attaching until destruction, and
 * asks for drawing and layout when the widget is switched on or off or its fields are written.
 */
#include "engine/ui/UIPart.h"

#include <algorithm>

namespace engine {
FIELDS(UIPart, BASE(Component))

void UIPart::OnAttached() {
    Object()->Need<UIRect>();
    Rect()->parts_.push_back(this);
}

UIPart::~UIPart() {
    if (Ptr<UIRect> rect = Object() ? Rect() : nullptr) std::erase(rect->parts_, this);
}

void UIPart::Redraw() const { Rect()->Redraw(); }
void UIPart::Relayout() const { Rect()->Relayout(); }

void UIPart::OnEnabled() {
    Redraw();
    Relayout();
}
void UIPart::OnDisabled() {
    Redraw();
    Relayout();
}
void UIPart::OnFieldsWritten() {
    Redraw();
    Relayout();
}
}  // namespace engine
