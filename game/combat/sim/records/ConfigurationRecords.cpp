/*
 * Lists the fields of the building and unit records by name and turns the resource names of the
 * configuration into ResourceType values. The header only declares that enum, so its values come
 * from ResourceTypes.h.
 */
#include "game/combat/sim/records/ConfigurationRecords.h"

#include "game/combat/sim/records/ResourceTypes.h"

// A field added to a struct has to be added to its list here as well. The names double as keys, so
// renaming one also changes which key is read.
FIELDS(LevelInfo, baseLevelReq, buildCost, switchResource, buildResource, powerRequired, buildTime, damage, duration,
       hitpoints, capacity, power, rate, boostCost, reArmCost, heroLevel, capoUpgradeCap, unlockCapo,
       startingAbilityPoints, restoreBoost, unlockArtillery, artilleryUpgradeCap, damageMultiplier, pushDistance,
       unlockFollower, followerUpgradeCap, gunsmithTokenSlots, unitMaximumCapacity, maxAttachmentLevel, explodeRange,
       spawnUnitsCap, spawnUnits, spawnInterval, spawnUnitLevel, goldProductionBonus, visualLevel, upgradeReq)
FIELDS(BasicData, spawnUnit, attackSpeed, effectAttackRate, id, range, size, removeCost, removeTime, removeResource,
       trigerRadius, rangeMin, rangeMax, maxTargets, duration, delay, splash, repairCost, name, desc, produceSpeed,
       available, buildCost, buildTime, buildResource, switchResource, levels, unlockHeroes, otherRange)
FIELDS(CharacterLevelInfoData, visualLevel, hitpoints, movementSpeed, recoveringTime, damagePerSecond, damagePerHit,
       attackSpeed, attackRange, damageRange, followerAmount, artilleryAmount, abilityTime, abilityCooldown,
       abilityDamageMultiplier, abilityHealPerPulse, abilityHitpoints, followerSpawnRate, unitPriceMoney,
       unitPriceFlowers, unitCount, perkUnlock, hiringTime, dieDamage, dieRange, common_tag, rare_tag, cash, elixir,
       time, power, requiredManagerLevel)
FIELDS(BasicCharacterData, id, name, desc, attackSpeedConstant, levels, attachmentUnlocks, wallMultiplier, gangLimit,
       dieDamage, dieRange, rotateSpeed, unitHiringTime, efficiency, unitCapacity, priorities, startLevel, ability3,
       passiveAbilities, targetType, effectRange, effectDamageMultiplier, effectAttackSpeedMultiplier, maxTargets)
FIELDS(BasicCharacterData::AttachmentUnlock, rarity, unlocksAtLevel)

ResourceType LevelInfo::ResourceTypeOf(const std::string& buildResource) {
    // Two names lead to Gold. The comparison is exact, so "gems" in lower case would not match and
    // would end as Cash.
    if (buildResource == "Gems" || buildResource == "Rubies") return ::ResourceType::Gold;
    if (buildResource == "Flowers") return ::ResourceType::Flowers;
    if (buildResource == "MarketRuby") return ::ResourceType::MarketRuby;
    // Cash is the answer for everything else, including the empty string that a record without the
    // key keeps.
    return ::ResourceType::Cash;
}
