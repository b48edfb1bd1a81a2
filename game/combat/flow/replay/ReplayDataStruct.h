#pragma once
#include "game/Game.h"

class Character;
class Chunk;
class Hero;
class WorldObject;
struct BuildingDataJson;
struct ObstacleDataJson;
enum class CapoAttachmentType;

// The record of a battle between objects of the scene. An entry travels as one line: its fields in order, with ":"
// between them.

struct ReplayDataBase {
    static constexpr char sep = ':';

    std::string replayID;  // the actor's id within the record
    int step = 0;

    virtual ~ReplayDataBase() = default;
    virtual std::string ToLine() const;
    virtual void FromLine(const std::string& line);
};
struct ReplayDataWorldObject : ReplayDataBase {
    std::string id;  // of the definition; a clone's ends with "_c"
    int level = 0;   // negative on the defending side
    int position = 0;

    int GetID() const;
    bool IsClone() const { return Contains(id, "_c"); }
    ObstacleDataJson ToObstacleJSON() const;
    std::string ToLine() const override;
    void FromLine(const std::string& line) override;
};
struct ReplayDataBuilding : ReplayDataWorldObject {
    int isProcessing = 0;

    BuildingDataJson ToBuildingJSON() const;
    std::string ToLine() const override;
    void FromLine(const std::string& line) override;
};
struct ReplayDataDeploy : ReplayDataWorldObject {
    int weaponId = 0;  // -10: not a hero
    int weaponLevelInfo = 0;
    int armorId = 0;
    int armorLevelInfo = 0;
    int pantsId = 0;
    int pantsLevelInfo = 0;
    int capoAbility = 0;

    bool IsCapo() const { return weaponId != -10; }
    void SetIsCapo(bool isCapo) {
        if (!isCapo) weaponId = -10;
    }
    int GetAttachmentLevel(CapoAttachmentType type) const;
    List<int> GetAttachmentTiers(CapoAttachmentType type) const;
    std::string ToLine() const override;
    void FromLine(const std::string& line) override;
};
struct ReplayDataDeath : ReplayDataBase {};
struct ReplayDataTarget : ReplayDataBase {
    int currentChunk = 0;

    std::string ToLine() const override;
    void FromLine(const std::string& line) override;
};
struct ReplayDataAbility : ReplayDataBase {
    int target = 0;  // a cell, -1 for none
    int isCritical = 0;

    std::string ToLine() const override;
    void FromLine(const std::string& line) override;
};
struct ReplayDataPreAbility : ReplayDataBase {};

struct DamageStruct {
    std::string id;  // of the source, with "." before it for an ability and "%" before that for a critical hit
    int step = 0;
    int chunkID = 0;
    int debugDamage = 0;
};
struct DamageStructContainer {
    std::string id;
    int hp = 0;
    List<DamageStruct> attacks;
};

struct ReplayDataStruct {
    List<Shared<ReplayDataDeploy>> units;
    List<Shared<ReplayDataDeploy>> clonedUnits;
    List<Shared<ReplayDataDeath>> deaths;
    List<Shared<ReplayDataTarget>> targets;
    List<Shared<ReplayDataAbility>> abilities;
    List<Shared<ReplayDataPreAbility>> preabilities;
    List<Shared<ReplayDataBuilding>> buildings;
    List<Shared<ReplayDataWorldObject>> obstacles;
    Map<std::string, List<DamageStruct>> damage;  // by target
    Map<std::string, Ref<WorldObject>> actors;
    int attackerVipLevel = 0;
    bool attackerVipPremium = false;
    int combatSeed = 0;
    int combatFinishStep = 0;
    std::string flagID;        // the defender's family flag
    std::string gearSubStats;  // pairs with ";" between them
    int idCounter = 0;

    std::string GetNextId();
    int CurrentStep() const;
    std::string AddActor(Ptr<WorldObject> object);
    void LoadActor(const std::string& id, Ptr<WorldObject> object);
    Ptr<WorldObject> GetActor(const std::string& id) const;
    std::string GetActorId(Ptr<const WorldObject> object) const;  // empty when it has none
    void AddDeploy(Ptr<Character> unit, int position, int unitLevel);
    void AddDeploy(Ptr<Hero> unit, int position, int unitLevel, int capoWeapon, int capoWeaponLevel, int capoArmor,
                   int capoArmorLevel, int capoPants, int capoPantsLevel, int capoAbility);
    void AddBuilding(Ptr<WorldObject> object, int position);
    void AddDeath(Ptr<WorldObject> object);
    void AddDamage(Ptr<WorldObject> target, Ptr<WorldObject> source, bool isAbility, float damageDebug,
                   bool rolledCrit);
    void AddTarget(Ptr<Character> character);
    void AddPreAbility(Ptr<Hero> hero);
    void AddAbility(Ptr<Hero> hero, Ptr<Chunk> chunk, bool isCrit);
    List<Shared<ReplayDataBase>> GetActionQueue() const;  // by step
};

// The record as it is sent and stored.
struct ReplaySaveable {
    List<std::string> units;
    List<std::string> clonedUnits;
    List<std::string> deaths;
    List<std::string> targets;
    List<std::string> abilities;
    List<std::string> preabilities;
    List<std::string> buildings;
    List<std::string> obstacles;
    List<std::string> damage;
    List<DamageStructContainer> debugInfo;
    int combatSeed = 0;
    int attackerVipLevel = 0;
    bool attackerVipPremium = false;
    int combatFinishStep = 0;
    std::string flagID;
    std::string gearSubStats;
    int temp_isRevenge = 0;

    ReplaySaveable() = default;
    explicit ReplaySaveable(const ReplayDataStruct& record);
    Shared<ReplayDataStruct> ToReplayStruct() const;
};

// Keeps one record among the stored settings, for developers.
struct ReplayLogic {
    static constexpr const char* key = "ReplayTmp_1";

    static void TempSaveReplay(const Shared<ReplayDataStruct>& record);
    static Shared<ReplayDataStruct> TempLoadReplay();
    static std::string DebugReplay();
};
