#include "game/combat/presentation/defences/DefenceRenderers.h"

#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/sim/records/Visuals.h"

FIELDS(TurretRenderer, BASE(DefenseBuildingRenderer))
FIELDS(SniperTowerRenderer, BASE(DefenseBuildingRenderer))
FIELDS(MortarRenderer, BASE(DefenseBuildingRenderer), targetPointer, _recoilValue, _recoilTransform)
FIELDS(FlameTowerRenderer, BASE(DefenseBuildingRenderer))
FIELDS(AntiAirMissilesRenderer, BASE(DefenseBuildingRenderer), hasRockets, _rockets, muzzleFlash, exclamationMark,
       impactEffect)
FIELDS(RocketTowerRenderer, BASE(DefenseBuildingRenderer), hasRockets, _rockets, muzzleFlash)
FIELDS(IceTowerRenderer, BASE(DefenseBuildingRenderer))
FIELDS(ThrowerReferencesBase, ObjectAsVFX)
FIELDS(ThrowerReferencesFlameTower, BASE(ThrowerReferencesBase))
FIELDS(ThrowerReferencesIceTower, BASE(ThrowerReferencesBase), duration, ps_ShootEffect, shouldClearParticleOnThrown)
FIELDS(ExplosvieMineRenderer, BASE(TrapRenderer))
FIELDS(FlyingBombRenderer, BASE(TrapRenderer), _animator, _flyingHeight)
FIELDS(SomeDefenseBuildingRenderer, BASE(DefenseBuildingRenderer), _openDoors, blinker, rotor, blinkerColor)

void TurretRenderer::FakeAttack(Ptr<WorldObject> target) { UNBUILT; }
void TurretRenderer::OnRemoveProjectile() { UNBUILT; }
Routine TurretRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                     float projectileTime) {
    return UNBUILT;
}
void SniperTowerRenderer::OnRemoveProjectile() { UNBUILT; }
Vector3 SniperTowerRenderer::AnimateAttack() { return UNBUILT; }
Routine SniperTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    return UNBUILT;
}
void SniperTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) { UNBUILT; }
void SniperTowerRenderer::OnTargetDeath(Ptr<CsBaseVisuals> target) { UNBUILT; }
void MortarRenderer::SetRecoilTransform() { UNBUILT; }
void MortarRenderer::OnRemoveProjectile() { UNBUILT; }
void MortarRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                     const Vector3& lastKnownTargetPosition) {
    UNBUILT;
}
Vector3 MortarRenderer::AnimateAttack() { return UNBUILT; }
Routine MortarRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                     float projectileTime) {
    return UNBUILT;
}
void MortarRenderer::OnFirstFrame() {
    DefenseBuildingRenderer::OnFirstFrame();
    UNBUILT;
}
void FlameTowerRenderer::OnRemoveProjectile() { UNBUILT; }
void FlameTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                         const Vector3& lastKnownTargetPosition) {
    UNBUILT;
}
Vector3 FlameTowerRenderer::AnimateAttack() { return UNBUILT; }
Routine FlameTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    return UNBUILT;
}
void FlameTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) { UNBUILT; }
void FlameTowerRenderer::OnTargetDeath(Ptr<CsBaseVisuals> target) { UNBUILT; }
void AntiAirMissilesRenderer::OnRemoveProjectile() { UNBUILT; }
void AntiAirMissilesRenderer::Deploy(Ptr<SceneObject> rocket, Ptr<WorldObject> attackTarget, float damagePerRocket) {
    UNBUILT;
}
Vector3 AntiAirMissilesRenderer::AnimateAttack() { return UNBUILT; }
Routine AntiAirMissilesRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                              float projectileTime) {
    return UNBUILT;
}
void RocketTowerRenderer::OnRemoveProjectile() { UNBUILT; }
void RocketTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                          const Vector3& lastKnownTargetPosition) {
    UNBUILT;
}
Vector3 RocketTowerRenderer::AnimateAttack() { return UNBUILT; }
Routine RocketTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    return UNBUILT;
}
void IceTowerRenderer::OnRemoveProjectile() { UNBUILT; }
void IceTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                       const Vector3& lastKnownTargetPosition) {
    UNBUILT;
}
Vector3 IceTowerRenderer::AnimateAttack() { return UNBUILT; }
Routine IceTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                       float projectileTime) {
    return UNBUILT;
}
void ThrowerReferencesBase::Hide() { UNBUILT; }
void ThrowerReferencesBase::Throw(Ptr<CsBaseVisuals> target) { UNBUILT; }
void ThrowerReferencesBase::OnEnabled() { UNBUILT; }
void ThrowerReferencesFlameTower::Hide() { UNBUILT; }
void ThrowerReferencesFlameTower::Throw(Ptr<CsBaseVisuals> target) { UNBUILT; }
void ThrowerReferencesIceTower::Hide() { UNBUILT; }
void ThrowerReferencesIceTower::Throw(Ptr<CsBaseVisuals> target) { UNBUILT; }
void FlyingBombRenderer::ResetAllState(bool isActiveContent) { UNBUILT; }
void FlyingBombRenderer::PlayAnimFlyingBomb(Ptr<CsBuilding> source, Ptr<CsBaseVisuals> target, float attackDelay) {
    UNBUILT;
}
void FlyingBombRenderer::SetTrapState(TrapState state) { UNBUILT; }
Routine FlyingBombRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    return UNBUILT;
}
Routine SomeDefenseBuildingRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                                  float projectileTime) {
    return UNBUILT;
}
