#include "game/render/renderers/VatAnimator.h"

FIELDS(VatAnimation, AnimationName, StartFrame, EndFrame, Speed, IsLoop, IsRewind)
FIELDS(VatAnimator, BASE(Component), VatMeshName, animationsList)

Ptr<Material> VatAnimator::GetMaterial() { return UNBUILT; }
void VatAnimator::PlayAnimation(const std::string& animationName) { UNBUILT; }
void VatAnimator::PlayAnimation(const Shared<VatAnimation>& vatAnimation) { UNBUILT; }
Shared<VatAnimation> VatAnimator::GetVatAnimation(const std::string& animationName) const { return UNBUILT; }
float VatAnimator::GetCurrentAnimationFrame() const { return UNBUILT; }
void VatAnimator::OnFirstFrame() { GetMaterial(); }
void VatAnimator::OnFixedTick() { UNBUILT; }
