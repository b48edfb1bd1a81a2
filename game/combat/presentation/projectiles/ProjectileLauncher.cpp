#include "game/combat/presentation/projectiles/ProjectileLauncher.h"

FIELDS(ProjectileLauncher, bullet, YVelocity, distance, speedMultiplier, timer, GroundImpactVfx_)
OPERATIONS(ProjectileLauncher, Fire, Shoot)
FIELDS(ProjectileScript, BASE(engine::ContactListener), StopOnPlay)
FIELDS(GameBaseProjectile)

void ProjectileLauncher::Fire() { UNBUILT; }
void ProjectileLauncher::Shoot() { UNBUILT; }
void ProjectileScript::InitProjectile(const Vector3& startPosition, const Vector3& endPosition, float startUpVector,
                                      float time, float speedMultiplier) {
    UNBUILT;
}
Vector3 ProjectileScript::GetPositionWithProgress(float progress) const { return UNBUILT; }
void ProjectileScript::ItemsToAdd(const List<Ref<SceneObject>>& list) { UNBUILT; }
List<Ref<ObjectAsVFX>> ProjectileScript::AttachObjectsToVfx(Ptr<SceneObject> source) { return UNBUILT; }
Routine ProjectileScript::RemoveVfx(float duration) { return UNBUILT; }
Ptr<GameBaseProjectile> GameBaseProjectile::Initialize(const Vector3& start, const Vector3& end, float damage,
                                                       Ptr<SceneObject> target, float heroRotation) {
    return UNBUILT;
}
