#pragma once
#include "engine/ui/Layout.h"

namespace engine {
// A grid without empty sides: as many columns as fit, whose cells then grow together until they fill the width.
class FillingGrid : public GridLayout {
public:
    void Measure(Axis axis) override;
    void Arrange(Axis axis) override;
};
}  // namespace engine
