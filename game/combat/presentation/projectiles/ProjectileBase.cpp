#include "game/combat/presentation/projectiles/ProjectileBase.h"

#include "game/account/Audio.h"
#include "game/combat/presentation/projectiles/ProjectileKinds.h"

ENUM(ProjectileSetupType, basic, advanced)
ENUM(ProjectileTargetGroupType, None, FriendlyAll, FriendlyGround, FriendlyAir, FriendlyCharacters, FriendlyBuildings,
     EnemyAll, EnemyCharacters, EnemyBuildings)
FIELDS(ProjectileBase, BASE(Component), releaseIgnoreLookAt, releaseBlockXZRotation, releaseEffect,
       releaseEffectIsSpriticle, ReleaseEffectSpriticle, preReleaseEffect, preReleaseEffectActiveOnRelease,
       impactEffectScale, animationObject, AnimationDistanceTrigger, animationDelay, DelayMultyplyer,
       releaseSoundEffect, preReleaseSoundEffect, impactSoundEffect, projectileSwitch, projectileImpactSwitch,
       projectileSetup, speed, returnToPoolAfter, hasReleaseEffect, faceImpactEffectToOrigin, faceReleaseEffectToTarget,
       waitForImpact, hasPreReleaseEffect, waitForRelease, impactEffect, impactEffectPosOffset)

ProjectileBase* ProjectileBase::MissileInitialRotation(const Quaternion& rotation) { return UNBUILT; }
ProjectileBase* ProjectileBase::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
ProjectileBase* ProjectileBase::Initialize(SceneObject* pointOfOrigin) { return UNBUILT; }
void ProjectileBase::Clear() { UNBUILT; }
void ProjectileBase::ClearSounds() { UNBUILT; }
ProjectileBase* ProjectileBase::Release() { return UNBUILT; }
void ProjectileBase::Stop() { UNBUILT; }
Routine ProjectileBase::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void ProjectileBase::DealDamage(float damage, WorldObject* target, bool isAbility, bool damageShield) { UNBUILT; }
void ProjectileBase::DealHealing(float healing, WorldObject* target, bool isAbility) { UNBUILT; }
void ProjectileBase::OnPreRelease() { UNBUILT; }
void ProjectileBase::OnRelease() { UNBUILT; }
void ProjectileBase::OnImpact() { UNBUILT; }
void ProjectileBase::DisableAndRemoveSlowly() { UNBUILT; }
void ProjectileBase::DisableAndRemove() { UNBUILT; }
ProjectileBase* ProjectileBase::SetTarget(WorldObject* target) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetCombatTarget(CsBaseVisuals* obj) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetTargetBaseVisuals(CsBaseVisuals* obj) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetTargetPosition(const Vector3& position) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetTravelTime(float time) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetEffectAmount(float amount) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetRange(float effectRange) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetTargetGroup(ProjectileTargetGroupType group) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetTargetChunk(Chunk* chunk) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetOwner(WorldObject* owner) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetIndex(int index) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetRoll(bool isCritical) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetHalfAreaDamage(bool value) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetShowDamage(bool value) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetSpecialDamageText(const std::string& textId) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetSourceSceneObject(SceneObject* source) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetReleaseFollowPoint(SceneObject* point) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetImpactForceFocus() { return UNBUILT; }
ProjectileBase* ProjectileBase::SetImpactEffect(ParticleSystem* effect) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetFollowObj(WorldObject* followObj, float offX, float offY, float offZ) {
    return UNBUILT;
}
ProjectileBase* ProjectileBase::SetInitiatorObj(WorldObject* initiatorObj) { return UNBUILT; }
ProjectileBase* ProjectileBase::SetScale(float scale) { return UNBUILT; }
ProjectileBase* ProjectileBase::ShowVisuals(bool value) { return UNBUILT; }
bool ProjectileBase::VFXEnabled() { return UNBUILT; }
void ProjectileBase::RunAbilityRoutine(const Vector3& pos, const AbilityInfo& data, int index) { UNBUILT; }
Routine ProjectileBase::ReleaseRounds() { return UNBUILT; }
Routine ProjectileBase::ReleaseSingleRound() { return UNBUILT; }
void ProjectileBase::HidePreReleaseEffect() { UNBUILT; }
void ProjectileBase::UpdatePreReleaseEffectPosition() { UNBUILT; }
void ProjectileBase::LaunchSpriticle() { UNBUILT; }
void ProjectileBase::PlayMiddlewareImpactSound(CsBaseVisuals* target) { UNBUILT; }
void ProjectileBase::TryShowDamage(float damage, WorldObject* target) { UNBUILT; }
List<Ref<WorldObject>> ProjectileBase::GetWorldObjectsInRange() { return UNBUILT; }
Vector3 ProjectileBase::GetStartPosition() const { return UNBUILT; }
Vector3 ProjectileBase::GetLookDirection(const Vector3& v) const { return UNBUILT; }
void ProjectileBase::SafeStopCoroutines() { UNBUILT; }
void ProjectileBase::TestTargeting(float range) { UNBUILT; }
void ProjectileBase::OnEnabled() { UNBUILT; }
void ProjectileBase::OnDisabled() { UNBUILT; }
void ProjectileBase::OnFrame() { UNBUILT; }
ProjectileBase* Projectile::New(ProjectileType type) { return UNBUILT; }
ProjectileBase* Projectile::New(const std::string& abilityId) { return UNBUILT; }
