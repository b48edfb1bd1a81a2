#pragma once
#include "engine/draw/Renderers.h"

namespace engine {

// Shows a simpler look of an object while it is small on the screen. Only for what is put together by hand: a model
// comes in several sizes by itself (Mesh::coarser).
class LevelOfDetail : public Component {
public:
    struct Level {
        float height = 0;  // it is shown while the object fills at least this part of the picture's height
        List<Ref<Renderer>> renderers;
    };
    List<Level> levels;  // finest first
    float size = 1;      // of the object, in its own units

    void Measure();  // takes the size from the renderers
    int Current() const { return current_; }
    void OnLateFrame() override;

private:
    int current_ = -1;
};

}  // namespace engine
