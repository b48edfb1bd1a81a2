/*
 * Registers the infantry kinds and defines their event methods. Infantry extends Unit, while
 * Breacher, Marksman, Critter and Medic extend Infantry, so what Infantry defines is the common
 * ground of the other four.
 */
#include "game/characters/kinds/Infantry.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/world/objects/WorldObject.h"

// These lists name a base and no field of their own, so the registered fields of a kind come
// through its chain up to Unit.
FIELDS(Infantry, BASE(Unit))
FIELDS(Breacher, BASE(Infantry))
FIELDS(Marksman, BASE(Infantry))
FIELDS(Critter, BASE(Infantry))
FIELDS(Medic, BASE(Infantry))

void Infantry::CreateHeroLevelRenderer() { UNBUILT; }
void Infantry::CreateByLevel(int level) { UNBUILT; }
void Infantry::OnAnimationChanged(HeroState state) { UNBUILT; }
void Infantry::SetLevel(int level) { UNBUILT; }
void Infantry::OnManageWalking(bool shouldWalk) { UNBUILT; }
void Infantry::OnJumpFollower() { UNBUILT; }
void Infantry::OnFindEnemyAttackTarget() { UNBUILT; }
void Infantry::OnFirstTimeAppear() { UNBUILT; }
void Infantry::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Infantry::RefreshLevelRenderer() { UNBUILT; }
void Infantry::CreateLevelRenderer() { UNBUILT; }
void Infantry::OnSpawnCompleted() { UNBUILT; }
void Infantry::OnStoppedBattle() { UNBUILT; }
void Infantry::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
// Critter has its own version of this method and the next, with the same parameters as those of
// Infantry.
void Critter::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Critter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Medic::OnManageWalking(bool shouldWalk) { UNBUILT; }
void Medic::OnHandleHeal() { UNBUILT; }
void Medic::OnFindHealTarget() { UNBUILT; }
void Medic::OnThrowHealPack() { UNBUILT; }
void Medic::OnSpawnCompleted() { UNBUILT; }
void Medic::CalculateCombatStats() { UNBUILT; }
