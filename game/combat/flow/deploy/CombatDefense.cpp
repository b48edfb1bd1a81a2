#include "game/combat/flow/deploy/CombatDefense.h"

FIELDS(BuildingResourceFill, type, maxAmount, currentAmount, buildID, maxHP, currentHP, buildHashID)
FIELDS(StolenBuildingRes, uid, honey, crystals, damage)
FIELDS(DestructionInfo, id, destroyer)
FIELDS(CombatDefense)
FIELDS(BattleCheck)

int64_t BuildingResourceFill::DamageAndGetResource(float hit) { return UNBUILT; }
void CombatDefense::OnDoWaveSound(int completedWaves) { UNBUILT; }
void CombatDefense::OnEnabled() { UNBUILT; }
void CombatDefense::OnDisabled() { UNBUILT; }
