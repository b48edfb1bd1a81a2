#include "game/render/renderers/DefenseBuildingRenderer.h"

#include "game/combat/presentation/defences/DefenceRenderers.h"

FIELDS(DefenseBuildingRenderer, BASE(BuildingRenderer), _run, hasRotatableBase, _rotatableBase, hasRotatableWeapon,
       hasRecoilWeapon, _rotatableWeapons, rotationAxis, WeaponShootAnimSpeed, WeaponShootAmplitude, RecoilSpeed,
       RecoilAmplitude, _projectileSpawnPoint, IsThrower, _throwerReferences)
FIELDS(GeneratorRenderer, BASE(DefenseBuildingRenderer))

void DefenseBuildingRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) { UNBUILT; }
Vector3 DefenseBuildingRenderer::RotateBuildingToLookAt(const Vector3& targetPosition, Ptr<SceneObject> currentPosition,
                                                        Ptr<SceneObject> rotationTarget, float rotation,
                                                        float attackDelay, bool rotate) {
    return UNBUILT;
}
float DefenseBuildingRenderer::GetLookRotation(const Vector3& direction, float customOffset) { return UNBUILT; }
Vector3 DefenseBuildingRenderer::GetTargetPoint(Ptr<CsBaseVisuals> target) { return UNBUILT; }
Ptr<ProjectileBase> DefenseBuildingRenderer::MakeProjectile(const std::string& id) { return UNBUILT; }
Ptr<ExplosionCtrl> DefenseBuildingRenderer::SpawnSplash(const Vector3& position, float radius, ColorType type,
                                                        bool noExplosion) {
    return UNBUILT;
}
void DefenseBuildingRenderer::ToUpgradeState() { UNBUILT; }
void DefenseBuildingRenderer::LaunchShootAnimation() { UNBUILT; }
void DefenseBuildingRenderer::AssignDefenseBuildingReferences() { UNBUILT; }
void DefenseBuildingRenderer::Idle() { UNBUILT; }
void DefenseBuildingRenderer::OnUpgradeBegin() { UNBUILT; }
void DefenseBuildingRenderer::PointAt(const Vector3& target) { UNBUILT; }
void DefenseBuildingRenderer::OnEnabled() {
    BuildingRenderer::OnEnabled();
    UNBUILT;
}
void DefenseBuildingRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    UNBUILT;
}
void DefenseBuildingRenderer::OnFrame() { UNBUILT; }
void DefenseBuildingRenderer::OnDestroyed() {
    UNBUILT;
    BuildingRenderer::OnDestroyed();
}
void DefenseBuildingRenderer::RotateToTarget(const Vector3& attackTarget, float rotateDuration) { UNBUILT; }

Ptr<SceneObject> TransformEx::FirstChildOrDefault(Ptr<SceneObject> parent,
                                                  std::function<bool(Ptr<SceneObject>)> predicate) {
    return UNBUILT;
}
