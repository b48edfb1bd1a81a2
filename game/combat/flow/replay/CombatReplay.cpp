/*
 * Lists the fields of the replay records and defines the action queue, a static member that exists
 * once for the class. The records build on one another: combat data names the capo and artillery
 * data, and a capo's entry names that of its followers.
 */
#include "game/combat/flow/replay/CombatReplay.h"

// Names follow the members as spelled, abillityTime included, so renaming a member means changing
// its list as well. The queue is not listed for CombatReplay.
FIELDS(CombatReplay)
FIELDS(ReplayFollowerData, spawnPosX, spawnPosZ)
FIELDS(AbilityTimeCapo, time)
FIELDS(ReplayCapoSpawnData, CapoId, CapoLevel, weaponId, weaponLevel, spawnPosX, spawnPosZ, followerLevel, followerId,
       time, abillityTime, FollowerSpawnData, FollowerAbillityData, spawnCompleted, abilityCompleted)
FIELDS(ReplayArtillerySpawnData, uniqueId, artilleryId, targetX, targetZ, time, completed)
FIELDS(ReplayCombatData, CapoReplayData, ArtilleryReplayData, buildings, obstacles, appVersion, combatSeed,
       combatFinishTime)

Session<List<Shared<ReplayDataBase>>> CombatReplay::actionQueue;

void CombatReplay::Initialize(const Shared<ReplayDataStruct>& record) { UNBUILT; }
void CombatReplay::DoStep(const Shared<ReplayDataBase>& record) { UNBUILT; }
void CombatReplay::Deploy(const Shared<ReplayDataDeploy>& record) { UNBUILT; }
void CombatReplay::Kill(const Shared<ReplayDataDeath>& record) { UNBUILT; }
void CombatReplay::Target(const Shared<ReplayDataTarget>& record) { UNBUILT; }
void CombatReplay::UseCapoAbility(const Shared<ReplayDataAbility>& record) { UNBUILT; }
void CombatReplay::UseCapoPreAbility(const Shared<ReplayDataPreAbility>& record) { UNBUILT; }
List<Shared<UnitRecruitmentCombatContainer>> CombatReplay::GetCombatInventoryList(
    const List<Shared<ReplayDataDeploy>>& deploys) {
    return UNBUILT;
}
