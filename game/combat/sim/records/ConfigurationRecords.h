/*
 * Holds the plain records for buildings and units, with defaults for keys that are absent. A
 * building is a BasicData with a list of LevelInfo, a unit a BasicCharacterData with a list of
 * CharacterLevelInfoData: the outer record has what is common to the levels, the inner one what
 * changes with them. The records do no checking of their own; the one conversion is from a
 * resource name to a ResourceType.
 */
#pragma once
#include "base/Base.h"

// A scoped enum can be declared without its values, which is enough to return it here. Code that
// names a value needs ResourceTypes.h.
enum class ResourceType;

// Buildings and units as the configuration files describe them; the keys are the field names.

struct LevelInfo {  // one level of a building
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
    float spawnInterval = 0;
    // Starts at 1 where the other numbers start at 0, so a level without this key still names a
    // first level.
    int spawnUnitLevel = 1;
    float goldProductionBonus = 0;  // of a statue, for all collectors: 0.1 is a tenth more
    int visualLevel = 0;
    std::string upgradeReq;

    ::ResourceType ResourceType() const { return ResourceTypeOf(buildResource); }
    // Static, so that names kept outside a level, such as `BasicData::buildResource`, can be
    // converted too. The leading `::` is needed because the method ResourceType hides the enum of
    // that name inside this struct.
    static ::ResourceType ResourceTypeOf(const std::string& buildResource);
};

struct BasicData {      // a building, trap, obstacle or decoration
    int spawnUnit = 0;  // 0 means 9002
    float attackSpeed = 0;
    float effectAttackRate = 0;
    int id = 0;
    float range = 0;  // cells; `rangeMax` wins when it is above 0
    int size = 0;
    // Cost and time of removal have 64 bits, unlike `buildCost` and `buildTime`; storing them in
    // an int could cut them off.
    int64_t removeCost = 0;
    int64_t removeTime = 0;
    std::string removeResource;
    // The spelling is the key's, so correcting it here alone would leave the value at 0.
    float trigerRadius = 0;
    float rangeMin = 0;
    float rangeMax = 0;
    int maxTargets = 0;
    float duration = 0;
    float delay = 0;
    float splash = 0;
    int repairCost = 0;
    std::string name;
    std::string desc;
    float produceSpeed = 0;
    List<int> available;
    // The cost, time and resource of building also exist in each LevelInfo, so take care which of
    // the two a caller reads.
    int buildCost = 0;
    int buildTime = 0;
    std::string buildResource;
    bool switchResource = false;
    List<LevelInfo> levels;
    std::string unlockHeroes;
    float otherRange = 0;
};

struct CharacterLevelInfoData {  // one level of a hero, follower or machinery unit
    int visualLevel = 0;
    int hitpoints = 0;
    float movementSpeed = 0;
    int recoveringTime = 0;
    int damagePerSecond = 0;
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
    // Also a field of BasicCharacterData, as is `dieRange`; the two records hold separate values
    // and nothing here copies one to the other.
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

// Shared by heroes, followers and machinery units; what grows with the level is in `levels`.
struct BasicCharacterData {
    struct AttachmentUnlock {
        std::string rarity;
        int unlocksAtLevel = 0;
    };

    int id = 0;
    std::string name;
    std::string desc;
    float attackSpeedConstant = 0;
    List<CharacterLevelInfoData> levels;
    List<AttachmentUnlock> attachmentUnlocks;
    float wallMultiplier = 0;  // damage factor against the preferred kind of target
    int gangLimit = 0;
    float dieDamage = 0;
    float dieRange = 0;
    float rotateSpeed = 0;
    List<int> unitHiringTime;
    List<int> efficiency;
    int unitCapacity = 0;
    std::string priorities;  // "D…" defences, "R…" resources, "W…" walls
    // Counts from 1, so a unit without this key starts at the first level.
    int startLevel = 1;
    std::string ability3;
    List<std::string> passiveAbilities;
    std::string targetType;
    float effectRange = 0;
    float effectDamageMultiplier = 0;
    float effectAttackSpeedMultiplier = 0;
    int maxTargets = 0;
};
