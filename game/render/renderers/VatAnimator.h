#pragma once
#include "game/Game.h"

// The material properties of a model whose animation is baked into a texture.
struct VatMaterialDefinitions {
    static constexpr const char* displayFrame = "_displayFrame";
    static constexpr const char* playbackSpeedPropName = "_playbackSpeed";
};

// One clip of such a model; an end before the start plays it backwards.
struct VatAnimation {
    std::string AnimationName;
    int StartFrame = 0, EndFrame = 0;
    float Speed = 1;
    bool IsLoop = false, IsRewind = false;
};

// Plays such clips.
class VatAnimator : public Component {
public:
    std::string VatMeshName = "MESH";
    int bakedFrames = 0;  // 0: the material knows
    Ref<Material> vatMaterial;
    List<Shared<VatAnimation>> animationsList{New<VatAnimation>(VatAnimation{"Walk"}),
                                              New<VatAnimation>(VatAnimation{"Attack"})};
    Shared<VatAnimation> actualAnimation;
    float actualFrame = 0;

    Ptr<Material> GetMaterial();
    void PlayAnimation(const std::string& animationName);
    void PlayAnimation(const Shared<VatAnimation>& vatAnimation);
    Shared<VatAnimation> GetVatAnimation(const std::string& animationName) const;
    float GetCurrentAnimationFrame() const;

    void OnFirstFrame() override;
    void OnFixedTick() override;
};
