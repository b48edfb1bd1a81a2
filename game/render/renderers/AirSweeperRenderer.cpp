#include "game/render/renderers/AirSweeperRenderer.h"

FIELDS(AirSweeperRenderer, BASE(DefenseBuildingRenderer), gun, holderForRotation)
FIELDS(BombTowerRenderer, BASE(DefenseBuildingRenderer), yRotor, gun)

void AirSweeperRenderer::SetRotation(int rotationIndex, bool instant) { UNBUILT; }
void AirSweeperRenderer::SetRotationByAngle(int angle, float rotationSpeed, bool instant) { UNBUILT; }
void AirSweeperRenderer::SetAttackRotation(float value) { UNBUILT; }
void AirSweeperRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
Routine AirSweeperRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    return UNBUILT;
}

Vector3 BombTowerRenderer::spawnPt() const { return UNBUILT; }
void BombTowerRenderer::FixRefs() { UNBUILT; }
void BombTowerRenderer::Idle() { UNBUILT; }
Routine BombTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                        float projectileTime) {
    return UNBUILT;
}
void BombTowerRenderer::CombatDie(Ptr<CsBuilding> source) { UNBUILT; }
void BombTowerRenderer::OnFirstFrame() {
    DefenseBuildingRenderer::OnFirstFrame();
    UNBUILT;
}
