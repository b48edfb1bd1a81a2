#include "game/combat/presentation/projectiles/ProjectileBase.h"

#include "game/account/Audio.h"
#include "game/combat/presentation/projectiles/ProjectileKinds.h"

ENUM(ProjectileSetupType, basic, advanced)
ENUM(ProjectileTargetGroupType, None, FriendlyAll, FriendlyGround, FriendlyAir, FriendlyCharacters, FriendlyBuildings,
     EnemyAll, EnemyCharacters, EnemyBuildings)
FIELDS(ProjectileBase, releaseIgnoreLookAt, releaseBlockXZRotation, releaseEffect, releaseEffectIsSpriticle,
       ReleaseEffectSpriticle, preReleaseEffect, preReleaseEffectActiveOnRelease, impactEffectScale, animationObject,
       AnimationDistanceTrigger, animationDelay, DelayMultyplyer, releaseSoundEffect, preReleaseSoundEffect,
       impactSoundEffect, projectileSwitch, projectileImpactSwitch, projectileSetup, speed, returnToPoolAfter,
       hasReleaseEffect, faceImpactEffectToOrigin, faceReleaseEffectToTarget, waitForImpact, hasPreReleaseEffect,
       waitForRelease, impactEffect, impactEffectPosOffset)

Ptr<ProjectileBase> ProjectileBase::MissileInitialRotation(const Quaternion& rotation) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::Initialize(Ptr<SceneObject> pointOfOrigin) { return UNBUILT; }
void ProjectileBase::Clear() { UNBUILT; }
void ProjectileBase::ClearSounds() { UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::Release() { return UNBUILT; }
void ProjectileBase::Stop() { UNBUILT; }
Routine ProjectileBase::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void ProjectileBase::DealDamage(float damage, Ptr<WorldObject> target, bool isAbility, bool damageShield) { UNBUILT; }
void ProjectileBase::DealHealing(float healing, Ptr<WorldObject> target, bool isAbility) { UNBUILT; }
void ProjectileBase::OnPreRelease() { UNBUILT; }
void ProjectileBase::OnRelease() { UNBUILT; }
void ProjectileBase::OnImpact() { UNBUILT; }
void ProjectileBase::DisableAndRemoveSlowly() { UNBUILT; }
void ProjectileBase::DisableAndRemove() { UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTarget(Ptr<WorldObject> target) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetCombatTarget(Ptr<CsBaseVisuals> obj) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTargetBaseVisuals(Ptr<CsBaseVisuals> obj) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTargetPosition(const Vector3& position) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTravelTime(float time) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetEffectAmount(float amount) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetRange(float effectRange) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTargetGroup(ProjectileTargetGroupType group) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetTargetChunk(Ptr<Chunk> chunk) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetOwner(Ptr<WorldObject> owner) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetIndex(int index) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetRoll(bool isCritical) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetHalfAreaDamage(bool value) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetShowDamage(bool value) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetSpecialDamageText(const std::string& textId) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetSourceSceneObject(Ptr<SceneObject> source) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetReleaseFollowPoint(Ptr<SceneObject> point) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetImpactForceFocus() { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetImpactEffect(Ptr<ParticleSystem> effect) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetFollowObj(Ptr<WorldObject> followObj, float offX, float offY, float offZ) {
    return UNBUILT;
}
Ptr<ProjectileBase> ProjectileBase::SetInitiatorObj(Ptr<WorldObject> initiatorObj) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::SetScale(float scale) { return UNBUILT; }
Ptr<ProjectileBase> ProjectileBase::ShowVisuals(bool value) { return UNBUILT; }
bool ProjectileBase::VFXEnabled() { return UNBUILT; }
void ProjectileBase::RunAbilityRoutine(const Vector3& pos, const AbilityInfo& data, int index) { UNBUILT; }
Routine ProjectileBase::ReleaseRounds() { return UNBUILT; }
Routine ProjectileBase::ReleaseSingleRound() { return UNBUILT; }
void ProjectileBase::HidePreReleaseEffect() { UNBUILT; }
void ProjectileBase::UpdatePreReleaseEffectPosition() { UNBUILT; }
void ProjectileBase::LaunchSpriticle() { UNBUILT; }
void ProjectileBase::PlayMiddlewareImpactSound(Ptr<CsBaseVisuals> target) { UNBUILT; }
void ProjectileBase::TryShowDamage(float damage, Ptr<WorldObject> target) { UNBUILT; }
List<Ref<WorldObject>> ProjectileBase::GetWorldObjectsInRange() { return UNBUILT; }
Vector3 ProjectileBase::GetStartPosition() const { return UNBUILT; }
Vector3 ProjectileBase::GetLookDirection(const Vector3& v) const { return UNBUILT; }
void ProjectileBase::SafeStopCoroutines() { UNBUILT; }
void ProjectileBase::TestTargeting(float range) { UNBUILT; }
void ProjectileBase::OnEnabled() { UNBUILT; }
void ProjectileBase::OnDisabled() { UNBUILT; }
void ProjectileBase::OnFrame() { UNBUILT; }
Ptr<ProjectileBase> Projectile::New(ProjectileType type) { return UNBUILT; }
Ptr<ProjectileBase> Projectile::New(const std::string& abilityId) { return UNBUILT; }
