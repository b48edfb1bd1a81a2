#pragma once
#include "engine/ui/Layout.h"

namespace engine {
// A row that becomes a column on a screen held upright, and where it has no room: { "row": [ … ], "turns": true }. Its
// children are then as wide as it is, and those that grow share the height that is left.
class TurningRow : public RowLayout {
public:
    void Measure(Axis axis) override;
    void Arrange(Axis axis) override;
    float MinimumSize(Axis axis) const override { return axis == Axis::X ? widest_ : RowLayout::MinimumSize(axis); }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool isTurned_ = false;
    float widest_ = 0;  // of its children
};
}  // namespace engine
