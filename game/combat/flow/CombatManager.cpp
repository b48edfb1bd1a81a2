#include "game/combat/flow/CombatManager.h"

ENUM(MatchState, Default, Warmup, Battle, BattleFinished)
FIELDS(UniversalCombatUnitResultLol, type, id, currentHp, maxHp, unitsDeployed)
FIELDS(CombatManager, BASE(BaseBehaviour))

MatchState CombatManager::State() const { return UNBUILT; }
int CombatManager::defenseStars() const { return UNBUILT; }
bool CombatManager::maximumDamage() const { return UNBUILT; }
void CombatManager::StartNewMatch() { UNBUILT; }
void CombatManager::StartCombat() { UNBUILT; }
void CombatManager::OnCombatFinished() { UNBUILT; }
void CombatManager::EndBattle(bool cheat) { UNBUILT; }
void CombatManager::EndBattleWithoutCombat() { UNBUILT; }
void CombatManager::OnForceReplayExit() { UNBUILT; }
void CombatManager::OnEndBattleAfterDelay(bool cheat) { UNBUILT; }
Routine CombatManager::FinishAfterDelay() { return UNBUILT; }
Routine CombatManager::RazeBuildings() { return UNBUILT; }
void CombatManager::RegisterCharacterForBattle(Ptr<Character> character) { UNBUILT; }
void CombatManager::RegisterTroopDeath(Ptr<Character> character) { UNBUILT; }
Json CombatManager::GetUsedDefenderHeroesJson() { return UNBUILT; }
Json CombatManager::GetUsedHeroesJson(bool forceRemoveHP) { return UNBUILT; }
Json CombatManager::GetUsedArtilleryJson() { return UNBUILT; }
Json CombatManager::GetUsedFollowersJson() { return UNBUILT; }
List<UniversalCombatUnitResultLol> CombatManager::GetAllUsedUnits() { return UNBUILT; }
List<UniversalCombatUnitResultLol> CombatManager::GetUsedHeroes() { return UNBUILT; }
List<UniversalCombatUnitResultLol> CombatManager::GetUsedSoldiers() { return UNBUILT; }
List<UniversalCombatUnitResultLol> CombatManager::GetUsedMachinery() { return UNBUILT; }
void CombatManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void CombatManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}
void CombatManager::OnDisabled() {
    BaseBehaviour::OnDisabled();
    UNBUILT;
}
