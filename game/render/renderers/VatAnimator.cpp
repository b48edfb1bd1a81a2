/*
 * Plays baked clips by moving one frame number forward or back on each fixed tick and writing it
 * to the model's material. GetMaterial finds that material below this object and, if the renderer
 * is a baked one and no material is held yet, replaces the clip list with the figure's own.
 * PlayAnimation picks the clip and its first frame, and OnFixedTick carries it on until it loops
 * or ends.
 */
#include "game/render/renderers/VatAnimator.h"

#include "engine/motion/BakedFigure.h"

FIELDS(VatAnimation, AnimationName, StartFrame, EndFrame, Speed, IsLoop, IsRewind)
FIELDS(VatAnimator, BASE(Component), VatMeshName, bakedFrames, animationsList)

static constexpr float FrameRate = 24;  // of what is baked

// A baked figure knows its clips.
static void TakeClips(List<Shared<VatAnimation>>& clips, const engine::BakedMoves& moves) {
    clips.Clear();
    for (auto& clip : moves.clips)
        clips.Add(New<VatAnimation>(clip.name, clip.startFrame, clip.endFrame, clip.speed, clip.loop));
}

Ptr<Material> VatAnimator::GetMaterial() {
    auto child = Object()->FindBelow(VatMeshName);
    auto renderer = child ? child->Get<engine::Renderer>() : nullptr;
    if (auto baked = As<engine::BakedRenderer>(renderer); baked && !vatMaterial)
        TakeClips(animationsList, *baked->Moves());
    vatMaterial = renderer ? renderer->Own() : nullptr;
    if (vatMaterial && bakedFrames > 0) vatMaterial->SetFloat("_FrameCount", float(bakedFrames));
    return vatMaterial;
}
void VatAnimator::PlayAnimation(const std::string& animationName) { PlayAnimation(GetVatAnimation(animationName)); }
void VatAnimator::PlayAnimation(const Shared<VatAnimation>& vatAnimation) {
    GetMaterial();
    // Asking again for the clip that is running doesn't restart it. A clip that has ended clears
    // actualAnimation, so it can be played again.
    if (!vatAnimation || (actualAnimation && actualAnimation->AnimationName == vatAnimation->AnimationName)) return;
    actualAnimation = vatAnimation;
    actualFrame = float(vatAnimation->StartFrame);
    // The direction follows from the order of the frames: 36 to 0 runs backwards.
    if (vatAnimation->EndFrame < vatAnimation->StartFrame) vatAnimation->IsRewind = true;
}
Shared<VatAnimation> VatAnimator::GetVatAnimation(const std::string& animationName) const {
    auto found = animationsList.Find([&](auto& clip) { return clip->AnimationName == animationName; });
    return found ? *found : nullptr;
}
float VatAnimator::GetCurrentAnimationFrame() const {
    return vatMaterial ? vatMaterial->GetFloat(VatMaterialDefinitions::displayFrame) : 0;
}
void VatAnimator::OnFirstFrame() { GetMaterial(); }
void VatAnimator::OnFixedTick() {
    if (!actualAnimation) return;
    auto& clip = *actualAnimation;
    if (vatMaterial) vatMaterial->SetFloat(VatMaterialDefinitions::displayFrame, actualFrame);
    // Frames per tick: with a fixed step of 0.02 s and a speed of 0.5 this is 0.02 * 24 * 0.5 =
    // 0.24.
    float step = Time::FixedStep * FrameRate * clip.Speed;
    actualFrame += clip.IsRewind ? -step : step;
    bool ended = clip.IsRewind ? actualFrame < float(clip.EndFrame) : actualFrame > float(clip.EndFrame);
    if (!ended) return;
    actualFrame = float(clip.IsLoop ? clip.StartFrame : clip.EndFrame);
    if (!clip.IsLoop) actualAnimation = nullptr;
}
