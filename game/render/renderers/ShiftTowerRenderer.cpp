#include "game/render/renderers/ShiftTowerRenderer.h"

#include "game/combat/presentation/effects/Spriticle.h"

FIELDS(ShiftTowerRenderer, BASE(DefenseBuildingRenderer), gun, barrel, holderForRotateBase, holderForRotateX,
       holderForRotateX2, projectileSpawnPoints, animator, bulletData, testObj, rotationSpeed, rotateAxis,
       directionIsPositive)

void ShiftTowerRenderer::SetIsShooting(bool shooting) { UNBUILT; }
void ShiftTowerRenderer::SetState(bool isGround) { UNBUILT; }
void ShiftTowerRenderer::SetStateInstant(bool isGround) { UNBUILT; }
void ShiftTowerRenderer::LookAtThat() { UNBUILT; }
void ShiftTowerRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
void ShiftTowerRenderer::Idle() { UNBUILT; }
Routine ShiftTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    return UNBUILT;
}
void ShiftTowerRenderer::OnFirstFrame() {
    DefenseBuildingRenderer::OnFirstFrame();
    UNBUILT;
}
void ShiftTowerRenderer::OnFrame() {
    DefenseBuildingRenderer::OnFrame();
    UNBUILT;
}
