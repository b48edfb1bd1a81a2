/*
 * Lists the fields of seven effects that derive from ProjectileBase, and defines their methods.
 * Each method's body is the single marker UNBUILT, so the field lists are what this code tells
 * about the effects: all seven have a rangeScaler, and all but Explosives an animator.
 */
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
// Emp::ProjectileBase is the base class itself, whose name is found through the derived class; the
// return type is the same as that of Raid::Release.
Ptr<Emp::ProjectileBase> Emp::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<Emp::ProjectileBase> Emp::Release() { return UNBUILT; }
// UNBUILT stands alone here and after return elsewhere, so whatever it is defined as has to work
// both as a statement and as a value for Routine and Ptr.
void Emp::DisableAndRemoveSlowly() { UNBUILT; }
void Shield::SetHitpoints(float hPoints) { UNBUILT; }
void Shield::RemoveHitpoints(float hPoints) { UNBUILT; }
void Shield::WorldChanged(const WorldSettingsData& settings) { UNBUILT; }
Routine Shield::RunRageEffect() { return UNBUILT; }
Ptr<Shield::ProjectileBase> Shield::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<Shield::ProjectileBase> Shield::Release() { return UNBUILT; }
void Shield::DisableAndRemoveSlowly() { UNBUILT; }
void Shield::DisableAndRemove() { UNBUILT; }
Routine Transcendence::RunRageEffect() { return UNBUILT; }
Ptr<Transcendence::ProjectileBase> Transcendence::Initialize(const Vector3& pointOfOrigin) { return UNBUILT; }
Ptr<Transcendence::ProjectileBase> Transcendence::Release() { return UNBUILT; }
void Transcendence::DisableAndRemoveSlowly() { UNBUILT; }
Routine Raid::DelayedSpawn() { return UNBUILT; }
void Raid::SpawnSingleUnit(CharacterType unit, const Vector3& spawnPos) { UNBUILT; }
Ptr<ProjectileBase> Raid::Release() { return UNBUILT; }
Ptr<ProjectileBase> Explosives::Ready() { return UNBUILT; }
Ptr<ProjectileBase> Explosives::Release() { return UNBUILT; }
Ptr<ProjectileBase> HealShot::Release() { return UNBUILT; }
Ptr<ProjectileBase> WallSmash::Release() { return UNBUILT; }
