/*
 * Plays the defence alarm when the simulation reports completed waves, listening only while the
 * component is enabled.
 */
#include "game/combat/flow/deploy/CombatDefense.h"

#include "engine/sound/Sound.h"
#include "game/combat/sim/field/CSimulationResults.h"

FIELDS(BuildingResourceFill, type, maxAmount, currentAmount, buildID, maxHP, currentHP, buildHashID)
FIELDS(StolenBuildingRes, uid, honey, crystals, damage)
FIELDS(DestructionInfo, id, destroyer)
FIELDS(CombatDefense)
FIELDS(BattleCheck)

void CombatDefense::OnDoWaveSound(int completedWaves) {
    // A count of 0 means that no wave is beaten yet, so it stays silent.
    if (completedWaves != 0) engine::SoundEvent("defenseAlarmEvent").Post(Object());
}
void CombatDefense::OnEnabled() {
    CSimulationResults::OnWavesCompletedUpdated.Add(this, &CombatDefense::OnDoWaveSound);
}
// Pairs with OnEnabled, so a disabled component hears nothing.
void CombatDefense::OnDisabled() { CSimulationResults::OnWavesCompletedUpdated.RemoveOwner(this); }
