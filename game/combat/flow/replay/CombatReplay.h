/*
 * Declares a component that acts out a recorded battle, with one method for each kind of entry it
 * can show. Entries come as shared base pointers, so DoStep can take whichever kind is next, while
 * the other methods ask for the concrete type. The structs at the end are plain values that hold
 * an older form of record, with heroes, their followers and artillery placed by coordinates and
 * time instead of by cell and step.
 */
#pragma once
#include "game/Game.h"

struct ReplayDataAbility;
struct ReplayDataBase;
struct ReplayDataDeath;
struct ReplayDataDeploy;
struct ReplayDataPreAbility;
struct ReplayDataStruct;
struct ReplayDataTarget;
struct UnitRecruitmentCombatContainer;

// Plays a `ReplayDataStruct` with characters of the scene.
class CombatReplay : public Component {
public:
    // Being static, the queue is one for all instances and outlives each of them; base pointers
    // let entries of different kinds share it.
    static Session<List<Shared<ReplayDataBase>>> actionQueue;  // the first comes first

    void Initialize(const Shared<ReplayDataStruct>& record);  // with none it rests
    void DoStep(const Shared<ReplayDataBase>& record);
    void Deploy(const Shared<ReplayDataDeploy>& record);
    void Kill(const Shared<ReplayDataDeath>& record);
    void Target(const Shared<ReplayDataTarget>& record);
    void UseCapoAbility(const Shared<ReplayDataAbility>& record);
    void UseCapoPreAbility(const Shared<ReplayDataPreAbility>& record);
    // Static, as it works from the deploy entries alone and needs no running replay.
    static List<Shared<UnitRecruitmentCombatContainer>> GetCombatInventoryList(
        const List<Shared<ReplayDataDeploy>>& deploys);
};

// What the first replays were made of.
struct ReplayFollowerData {
    float spawnPosX = 0;
    float spawnPosZ = 0;
};
struct AbilityTimeCapo {
    float time = 0;
};
struct ReplayCapoSpawnData {
    int CapoId = 0;
    int CapoLevel = 0;
    int weaponId = 0;
    int weaponLevel = 0;
    float spawnPosX = 0;
    float spawnPosZ = 0;
    int followerLevel = 0;
    int followerId = 0;
    float time = 0;
    float abillityTime = 0;
    List<ReplayFollowerData> FollowerSpawnData;
    List<AbilityTimeCapo> FollowerAbillityData;
    bool spawnCompleted = false;
    bool abilityCompleted = false;
};
struct ReplayArtillerySpawnData {
    std::string uniqueId;
    int artilleryId = 0;
    float targetX = 0;
    float targetZ = 0;
    float time = 0;
    bool completed = false;
};
struct ReplayCombatData {
    List<ReplayCapoSpawnData> CapoReplayData;
    List<ReplayArtillerySpawnData> ArtilleryReplayData;
    Json buildings;
    Json obstacles;
    std::string appVersion;
    int combatSeed = 0;
    float combatFinishTime = 0;
};
