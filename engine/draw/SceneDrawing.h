#pragma once
#include "base/Vector.h"

namespace engine {

class Camera;

// The six sides of what a camera sees.
class Frustum {
public:
    explicit Frustum(const Matrix4& viewProjection);
    bool Sees(const Bounds& bounds, float margin = 0) const;

private:
    Vector4 planes_[6];
};

// Brings together what the scene holds and what the graphics card draws.
class SceneDrawing {
public:
    static void Attach();  // joins the frame loop, once
    static void Draw(Camera& camera);
    static void DrawAll();  // each camera, then the canvases over the screen
};

}  // namespace engine
