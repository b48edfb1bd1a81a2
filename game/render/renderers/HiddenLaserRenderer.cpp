#include "game/render/renderers/HiddenLaserRenderer.h"

#include "game/render/ui/RenderComponents.h"

FIELDS(HiddenLaserRenderer, BASE(DefenseBuildingRenderer), _mainAnimator, _blink, _textureRunner)

void HiddenLaserRenderer::HideCompletely() { UNBUILT; }
void HiddenLaserRenderer::OnRemoveProjectile() { UNBUILT; }
void HiddenLaserRenderer::Attack() { UNBUILT; }
void HiddenLaserRenderer::OnAttack() { UNBUILT; }
void HiddenLaserRenderer::OnReleaseAnim() { UNBUILT; }
void HiddenLaserRenderer::OnBoostAttack() { UNBUILT; }
void HiddenLaserRenderer::SetAnimtorTrigger(const std::string& trigger) { UNBUILT; }
bool HiddenLaserRenderer::isMoveAnimActive() const { return UNBUILT; }
void HiddenLaserRenderer::InstantIdle() { UNBUILT; }
void HiddenLaserRenderer::StartShooting() { UNBUILT; }
void HiddenLaserRenderer::StopShooting() { UNBUILT; }
void HiddenLaserRenderer::Fix() { UNBUILT; }
void HiddenLaserRenderer::Idle() { UNBUILT; }
Vector3 HiddenLaserRenderer::AnimateAttack() { return UNBUILT; }
void HiddenLaserRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) { UNBUILT; }
void HiddenLaserRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
void HiddenLaserRenderer::SetTrapState(TrapState state) { UNBUILT; }
void HiddenLaserRenderer::OnRemoveBuilding() { UNBUILT; }
void HiddenLaserRenderer::OnBuildingDestroyed() { UNBUILT; }
Routine HiddenLaserRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    return UNBUILT;
}
void HiddenLaserRenderer::OnDisabled() {
    UNBUILT;
    DefenseBuildingRenderer::OnDisabled();
}
void HiddenLaserRenderer::AppearGunner() { UNBUILT; }
