#include "game/combat/presentation/effects/Spriticle.h"

#include "game/account/Audio.h"
FIELDS(Spriticle, holder, mainRenderer)
ENUM(SpriticleBulletData_BulletTrajectory, Line, Curve)
FIELDS(ParticleBullet)
FIELDS(SpriticleBulletData, BASE(DataAsset), alternateImpact, trajectory, stretchRelease, releaseIsForward, shoot,
       playShootAudioWithoutFx, hit, playHitAudioWithoutFx, bulletType, weaponType, release, bullet, impact)

void Spriticle::Init(Ptr<SpriticleData> data) { UNBUILT; }
void Spriticle::SetType(Type type) { UNBUILT; }
void Spriticle::OnClear() { UNBUILT; }
void Spriticle::CustomReturn() { UNBUILT; }
void Spriticle::OnFrame() { UNBUILT; }
void ParticleBullet::Init(const Vector3& target, float travelTime) { UNBUILT; }
void ParticleBullet::StartTween(const Vector3& target, float travelTime,
                                SpriticleBulletData_BulletTrajectory trajectory) {
    UNBUILT;
}
void ParticleBullet::OnFrame() { UNBUILT; }
Routine SpriticleBulletData::Spawn(Ref<CsObject> reference, Ref<CsBaseVisuals> csBaseVisuals, Vector3 start,
                                   Vector3 target, float travelTime, Vector3 customReleaseTarget) {
    return UNBUILT;
}
Ptr<Spriticle> SpriticleBulletData::GetInstance(Ptr<SpriticleData> data) { return UNBUILT; }
void SpriticleBulletData::TempTween(Ptr<Spriticle> projectile, const Vector3& target, float travelTime) { UNBUILT; }
