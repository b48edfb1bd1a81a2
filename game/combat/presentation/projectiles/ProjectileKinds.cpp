#include "game/combat/presentation/projectiles/ProjectileKinds.h"

FIELDS(ProjectileBullet, BASE(ProjectileBase), groundFlash, flyBeam, flyBeamEffect, flyBeamScale)
FIELDS(ProjectileFlamethrower, BASE(ProjectileBase), showRangeRenderer)
FIELDS(ProjectileHit, BASE(ProjectileBase))
FIELDS(ProjectileLaser, BASE(ProjectileBase), laserBeamTrail)
FIELDS(ProjectileRageZone, BASE(ProjectileBase), payloadEffect)
FIELDS(ProjectilePayload, BASE(ProjectileBase), projectileObjectHolder, projectileObject, shadow, _objectTrail,
       showRangeRenderer, archedTrajectory, useEaseTween, disableProjectileObjectOnImpact, DelayTimeDisableProjectile,
       projectileObjectRotationSpeed, smoothing, AirMissile, RotateHelper)
FIELDS(ProjectileMedipackThrow, BASE(ProjectilePayload), healEffect)
FIELDS(ProjectileMedpack, BASE(ProjectilePayload), healEffect, _cycles)
FIELDS(ProjecttileMedipackFall, BASE(ProjectilePayload))
FIELDS(ProjectilePhage, BASE(ProjectilePayload), waitForMoveBackDuration)
FIELDS(ProjectileAnimate, _holder, _animTransform, _animator, _animSpeed)

Ptr<ProjectileBullet::ProjectileBase> ProjectileBullet::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
void ProjectileBullet::OnRelease() { UNBUILT; }
void ProjectileBullet::OnImpact() { UNBUILT; }
void ProjectileBullet::OnApplyEffectAmount() { UNBUILT; }
Ptr<ProjectileFlamethrower::ProjectileBase> ProjectileFlamethrower::Initialize(const Vector3& pointOfOrigin) {
    return UNBUILT;
}
Ptr<ProjectileFlamethrower::ProjectileBase> ProjectileFlamethrower::Release() { return UNBUILT; }
void ProjectileFlamethrower::OnImpact() { UNBUILT; }
void ProjectileFlamethrower::OnApplyEffectAmount() { UNBUILT; }
void ProjectileFlamethrower::SetRangeRenderer() { UNBUILT; }
Ptr<ProjectileHit::ProjectileBase> ProjectileHit::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<ProjectileHit::ProjectileBase> ProjectileHit::Release() { return UNBUILT; }
void ProjectileHit::OnImpact() { UNBUILT; }
void ProjectileHit::OnApplyEffectAmount() { UNBUILT; }
Ptr<ProjectileLaser::ProjectileBase> ProjectileLaser::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
void ProjectileLaser::OnRelease() { UNBUILT; }
void ProjectileLaser::OnImpact() { UNBUILT; }
void ProjectileLaser::OnApplyEffectAmount() { UNBUILT; }
Ptr<ProjectileRageZone::ProjectileBase> ProjectileRageZone::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<ProjectileRageZone::ProjectileBase> ProjectileRageZone::Release() { return UNBUILT; }
void ProjectileRageZone::OnImpact() { UNBUILT; }
void ProjectilePayload::OnApplyEffectAmount() { UNBUILT; }
void ProjectilePayload::MoveProjectile() { UNBUILT; }
Routine ProjectilePayload::WaitAndPlayAnimation(float seconds) { return UNBUILT; }
Ptr<ProjectileBase> ProjectilePayload::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<ProjectileBase> ProjectilePayload::Initialize(Ptr<SceneObject> pointOfOrigin) { return UNBUILT; }
void ProjectilePayload::OnRelease() { UNBUILT; }
void ProjectilePayload::OnImpact() { UNBUILT; }
void ProjectilePayload::OnDestroyed() { UNBUILT; }
void ProjectileMedipackThrow::OnApplyEffectAmount() { UNBUILT; }
void ProjectileMedpack::OnImpact() { UNBUILT; }
void ProjectileMedpack::OnApplyEffectAmount() { UNBUILT; }
void ProjecttileMedipackFall::OnRelease() { UNBUILT; }
void ProjecttileMedipackFall::OnApplyEffectAmount() { UNBUILT; }
Ptr<ProjectileBase> ProjectilePhage::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
void ProjectilePhage::OnImpact() { UNBUILT; }
void ProjectileAnimate::init() { UNBUILT; }
void ProjectileAnimate::randomRot() { UNBUILT; }
void ProjectileAnimate::randomAnimSet() { UNBUILT; }
void ProjectileAnimate::reset() { UNBUILT; }
