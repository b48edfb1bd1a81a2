#include "game/render/renderers/InfernalTowerRenderer.h"

#include "game/combat/presentation/effects/Spriticle.h"

FIELDS(InfernalTowerRenderer, BASE(DefenseBuildingRenderer), fxPosition, idleSpriticle, singleTargetFX, areaTargetFX,
       movablePart, spriticleLinePrefab, targetOffset)

int InfernalTowerRenderer::TowerState() const { return UNBUILT; }
void InfernalTowerRenderer::SetState(bool state, bool instant) { UNBUILT; }
void InfernalTowerRenderer::ShopState() { UNBUILT; }
void InfernalTowerRenderer::ResetToNormalState(bool state) { UNBUILT; }
void InfernalTowerRenderer::SetStunnedState(bool isStunned) { UNBUILT; }
void InfernalTowerRenderer::ClearFx() { UNBUILT; }
void InfernalTowerRenderer::ClearSounds() { UNBUILT; }
void InfernalTowerRenderer::ClearSpriticles(bool destroy) { UNBUILT; }
void InfernalTowerRenderer::RunSpriticle() { UNBUILT; }
void InfernalTowerRenderer::SetRandomTime() { UNBUILT; }
void InfernalTowerRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
Routine InfernalTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                            float projectileTime) {
    return UNBUILT;
}
Routine InfernalTowerRenderer::AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> newTargets,
                                            float attackDelay, float projectileTime) {
    return UNBUILT;
}
void InfernalTowerRenderer::RemoveAttackTargets() { UNBUILT; }
void InfernalTowerRenderer::OnEnabled() {
    DefenseBuildingRenderer::OnEnabled();
    UNBUILT;
}
void InfernalTowerRenderer::OnFrame() {
    DefenseBuildingRenderer::OnFrame();
    UNBUILT;
}
void InfernalTowerRenderer::OnDisabled() {
    UNBUILT;
    DefenseBuildingRenderer::OnDisabled();
}
void InfernalTowerRenderer::OnDestroyed() {
    UNBUILT;
    DefenseBuildingRenderer::OnDestroyed();
}
