#include "game/combat/presentation/abilities/AbilityFields.h"

#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/world/objects/WorldObject.h"

FIELDS(Nuke, BASE(ProjectileBase), hitPoints, bigEffect, smallEffect, rangeScaler, flyingParticle)
FIELDS(Rage, BASE(ProjectileBase), Targetting, animator, rangeScaler)
FIELDS(HealField, BASE(ProjectileBase), animator, rangeScaler)
FIELDS(JumpField, BASE(ProjectileBase), animator, rangeScaler)
FIELDS(CloneField, BASE(ProjectileBase), animator, rangeScaler, pulseFx)
FIELDS(ShieldField, BASE(ProjectileBase), animator, rangeScaler, baseTarget, healthBar)
FIELDS(TeleportAOE, BASE(ProjectileBase), animator, rangeScaler, _particles, _fog)

void Nuke::ReleaseBig(const Vector3& pos, float travelTime) { UNBUILT; }
void Nuke::ReleaseSmall(const Vector3& pos, float travelTime) { UNBUILT; }
void Nuke::Explode(const Vector3& pos, bool big) { UNBUILT; }
Ptr<ProjectileBase> Nuke::Release() { return UNBUILT; }
Routine Nuke::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void Rage::ClearSounds() { UNBUILT; }
Ptr<ProjectileBase> Rage::Release() { return UNBUILT; }
Routine Rage::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void Rage::DisableAndRemoveSlowly() { UNBUILT; }
void HealField::ClearSounds() { UNBUILT; }
Ptr<ProjectileBase> HealField::Release() { return UNBUILT; }
Routine HealField::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void HealField::DisableAndRemoveSlowly() { UNBUILT; }
void JumpField::ClearSounds() { UNBUILT; }
Ptr<ProjectileBase> JumpField::Release() { return UNBUILT; }
Routine JumpField::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void JumpField::DisableAndRemoveSlowly() { UNBUILT; }
void CloneField::Clear() { UNBUILT; }
void CloneField::ClearSounds() { UNBUILT; }
Routine CloneField::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void CloneField::DisableAndRemoveSlowly() { UNBUILT; }
void CloneField::DisableAndRemove() { UNBUILT; }
void CloneField::OnFrame() {
    ProjectileBase::OnFrame();
    UNBUILT;
}
void ShieldField::Clear() { UNBUILT; }
void ShieldField::ClearSounds() { UNBUILT; }
Routine ShieldField::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
void ShieldField::DisableAndRemove() { UNBUILT; }
void ShieldField::OnFrame() {
    ProjectileBase::OnFrame();
    UNBUILT;
}
Routine TeleportAOE::DelayedDamage() { return UNBUILT; }
Ptr<ProjectileBase> TeleportAOE::Release() { return UNBUILT; }
Routine TeleportAOE::RunSpecial(Vector3 pos, AbilityInfo info, int index) { return UNBUILT; }
