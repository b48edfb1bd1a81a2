#pragma once
#include "engine/draw/Renderers.h"

namespace engine {

class AnimationController;

// The moves of a figure, baked into the places of its corners: one mesh for each frame. They take memory, but nothing
// is computed while they play, which is for crowds.
class BakedMoves : public Asset {
public:
    static constexpr int FramesPerSecond = 24;
    struct Clip {
        std::string name;
        int startFrame = 0, endFrame = 0;
        float speed = 1;
        bool loop = false;
    };
    List<Clip> clips;        // of the controller's states
    List<Ref<Mesh>> frames;  // the first is the figure at rest

    static Ref<BakedMoves> Bake(const std::string& model, Ptr<AnimationController> controller);
    static Ref<BakedMoves> Get(const std::string& model, Ptr<AnimationController> controller);  // baked once
    ~BakedMoves() override;
};

// Draws the frame that its material calls "_displayFrame".
class BakedRenderer : public MeshRenderer {
public:
    std::string model;
    Ref<AnimationController> controller;

    Ptr<const BakedMoves> Moves() const;
    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;

private:
    mutable Ref<BakedMoves> moves_;
};

}  // namespace engine
