#pragma once
#include "engine/ui/Layout.h"

namespace engine {
// A row that becomes a column on a screen held upright: { "row": [ … ], "turns": true }. Its children are then as wide
// as it is, and those that grow share the height that is left.
class TurningRow : public RowLayout {
public:
    void Measure(Axis axis) override;
    void Arrange(Axis axis) override;
    void OnEnabled() override;
    void OnDisabled() override;
};
}  // namespace engine
