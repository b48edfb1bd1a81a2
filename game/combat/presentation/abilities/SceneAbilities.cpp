#include "game/combat/presentation/abilities/SceneAbilities.h"

#include "game/combat/presentation/effects/SmallEffects.h"

FIELDS(Emp, BASE(ProjectileBase), animator, rangeScaler)
FIELDS(Shield, BASE(ProjectileBase), animator, rangeScaler, shieldConussSystem, startColor, finishColor)
FIELDS(Transcendence, BASE(ProjectileBase), animator, rangeScaler)
FIELDS(Raid, BASE(ProjectileBase), animator, rangeScaler, particleGroup)
FIELDS(Explosives, BASE(ProjectileBase), rangeScaler, flyingParticle, rend, MarkObj)
FIELDS(HealShot, BASE(ProjectileBase), particleParent, animator, rangeScaler)
FIELDS(WallSmash, BASE(ProjectileBase), animator, rangeScaler)

Routine Emp::RunRageEffect() { return UNBUILT; }
Emp::ProjectileBase* Emp::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Emp::ProjectileBase* Emp::Release() { return UNBUILT; }
void Emp::DisableAndRemoveSlowly() { UNBUILT; }
void Shield::SetHitpoints(float hPoints) { UNBUILT; }
void Shield::RemoveHitpoints(float hPoints) { UNBUILT; }
void Shield::WorldChanged(const WorldSettingsData& settings) { UNBUILT; }
Routine Shield::RunRageEffect() { return UNBUILT; }
Shield::ProjectileBase* Shield::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Shield::ProjectileBase* Shield::Release() { return UNBUILT; }
void Shield::DisableAndRemoveSlowly() { UNBUILT; }
void Shield::DisableAndRemove() { UNBUILT; }
Routine Transcendence::RunRageEffect() { return UNBUILT; }
Transcendence::ProjectileBase* Transcendence::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Transcendence::ProjectileBase* Transcendence::Release() { return UNBUILT; }
void Transcendence::DisableAndRemoveSlowly() { UNBUILT; }
Routine Raid::DelayedSpawn() { return UNBUILT; }
void Raid::SpawnSingleUnit(CharacterType unit, const Vector3& spawnPos) { UNBUILT; }
ProjectileBase* Raid::Release() { return UNBUILT; }
ProjectileBase* Explosives::Ready() { return UNBUILT; }
ProjectileBase* Explosives::Release() { return UNBUILT; }
ProjectileBase* HealShot::Release() { return UNBUILT; }
ProjectileBase* WallSmash::Release() { return UNBUILT; }
