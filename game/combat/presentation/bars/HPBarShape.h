#pragma once
#include "game/combat/presentation/bars/HPBar.h"

// Draws a bar from the shapes and part colours of an `HPBarMesh`, as flat pictures: hundreds of them cost next to
// nothing.
class HPBarShape : public engine::SkinnedRenderer {
public:
    Vector2 size{0.85f, 0.11f};  // of a bar of normal height

    Bounds WorldBounds() const override;
    void Collect(std::vector<engine::DrawItem>& items, const Vector3& eye) override;

private:
    float Part(HPBarMesh::BShapes shape) const { return BlendShape(int(shape)) / 100; }
};

// Holds what stands beside a bar, as near to the eye as the bar itself.
class HPBarFront : public Component {
public:
    void OnLateFrame() override;
};
