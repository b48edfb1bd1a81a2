#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CsEnums.h"

// What one building or unit type is, told by its id and not by the configuration.
struct ExtraBuildingData {
    AttackType targetType;
    BuildingType type;
    CsObjectType group;

    static ExtraBuildingData Of(int id);
    static float GetAttackAnimationDelay(BuildingType type);  // Seconds, as the next.
    static float GetProjectileTravelTime(BuildingType type);
    static int GetCombatPoints(BuildingType type, CsObjectType group);
};

struct ExtraUnitData {
    MovementType movement;
    AttackType targetType;
    CharacterGroup group;
    float groundOffset;

    static const ExtraUnitData* Of(int id);  // None for an id that can't fight.
    static float GetAttackAnimationDelay(int id, float range);
    static float GetProjectileTravelTime(int id);
    static int GetGroupBuffActivateThreshold(int id) { return id == 7012 ? 3 : INT32_MAX; }
    static std::string GetHeroAbilityId(int ability) { return "ab_" + std::to_string(ability); }
};

enum class HeroAbility { MultiSlash = 1014, Invisible = 1015 };

// The records of the configuration files; their keys are the field names.
namespace CombatTables {

struct BuildingLevelInfo {
    int baseLevelReq = 0;
    int buildCost = 0;
    bool switchResource = false;
    std::string buildResource;
    int powerRequired = 0;
    int buildTime = 0;
    float damage = 0;
    float duration = 0;
    int hitpoints = 0;
    int capacity = 0;
    int power = 0;
    int rate = 0;
    int boostCost = 0;
    int reArmCost = 0;
    int heroLevel = 0;
    int capoUpgradeCap = 0;
    std::string unlockCapo;
    int startingAbilityPoints = 0;
    float restoreBoost = 0;
    std::string unlockArtillery;
    int artilleryUpgradeCap = 0;
    float damageMultiplier = 0;
    float pushDistance = 0;
    std::string unlockFollower;
    int followerUpgradeCap = 0;
    int gunsmithTokenSlots = 0;
    int unitMaximumCapacity = 0;
    int maxAttachmentLevel = 0;
    float explodeRange = 0;
    int spawnUnitsCap = 0;
    int spawnUnits = 0;
    float spawnInterval = 0;  // Seconds.
    int spawnUnitLevel = 1;
    int visualLevel = 0;
    std::string upgradeReq;
};

struct Building {
    int spawnUnit = 0;      // 0 means 9002.
    float attackSpeed = 0;  // Seconds between attacks.
    float effectAttackRate = 0;
    int id = 0;
    float range = 0;  // Cells; `rangeMax` wins when it is above 0.
    int size = 0;
    float trigerRadius = 0;
    float rangeMin = 0;
    float rangeMax = 0;
    float otherRange = 0;
    int maxTargets = 0;
    float duration = 0;
    float delay = 0;
    float splash = 0;
    int repairCost = 0;
    int removeCost = 0;  // Of an obstacle, as the two below.
    int removeTime = 0;
    std::string removeResource;
    List<int> available;
    int buildCost = 0;
    int buildTime = 0;
    std::string buildResource;
    bool switchResource = false;
    List<BuildingLevelInfo> levels;

    float Range() const { return rangeMax > 0 ? rangeMax : range; }
    const BuildingLevelInfo* GetLevel(int level) const;
};

struct CharacterLevelInfoData {
    int visualLevel = 0;
    int hitpoints = 0;
    float movementSpeed = 0;  // Cells a second.
    int recoveringTime = 0;
    int damagePerHit = 0;
    float attackSpeed = 0;
    float attackRange = 0;
    float damageRange = 0;
    int followerAmount = 0;
    int artilleryAmount = 0;
    int abilityTime = 0;
    int abilityCooldown = 0;
    float abilityDamageMultiplier = 0;
    float abilityHealPerPulse = 0;
    int abilityHitpoints = 0;
    float followerSpawnRate = 0;
    int unitPriceMoney = 0;
    int unitPriceFlowers = 0;
    int unitCount = 0;
    std::string perkUnlock;
    int hiringTime = 0;
    float dieDamage = 0;
    float dieRange = 0;
    int common_tag = 0;
    int rare_tag = 0;
    int cash = 0;
    int elixir = 0;
    int time = 0;
    int power = 0;
    int requiredManagerLevel = 0;
};

struct Unit {
    int id = 0;
    std::string name;
    std::string desc;
    float attackSpeedConstant = 0;  // A hero's seconds between attacks.
    float wallMultiplier = 0;       // Damage factor against the preferred kind of target.
    int gangLimit = 0;
    float dieDamage = 0;
    float dieRange = 0;
    float rotateSpeed = 0;
    List<int> unitHiringTime;
    List<int> efficiency;
    int unitCapacity = 0;
    int startLevel = 0;
    std::string priorities;  // "D…" defences, "R…" resources, "W…" walls.
    std::string ability3;
    List<std::string> passiveAbilities;
    float effectRange = 0;
    float effectDamageMultiplier = 0;
    float effectAttackSpeedMultiplier = 0;
    int maxTargets = 0;
    List<CharacterLevelInfoData> levels;

    CsObjectType Priority() const;
    const CharacterLevelInfoData* GetLevel(int level) const;
};

struct CombatPointRewards {
    int headquarters = 25;
    int defense = 2;
    int barrier = 2;
    int traps = 0;
    int other = 2;
    int headquartersMultiplier = 25;
};

}  // namespace CombatTables
