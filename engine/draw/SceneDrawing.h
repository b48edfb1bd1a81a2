#pragma once
#include <vector>

#include "base/Vector.h"

namespace engine {

class Camera;
class UIBatch;
struct DrawItem;
struct DrawView;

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

    // Seconds that a frame may take for letters and pictures that are seen for the first time. The rest follows in the
    // next ones. A picture that is read waits for everything.
    static double patience;

    static UIBatch& Stream();  // what is drawn from back to front, of one camera after the other

private:
    static void DrawClear(const Camera& camera, const DrawView& view, std::vector<DrawItem>& items);
};

}  // namespace engine
