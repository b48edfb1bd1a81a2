#pragma once
#include "base/Base.h"

// Hero abilities as the configuration defines them.

struct AbilityLevelsFingerPrintData {
    float radius = 0;
    float duration = 0;
    float pulseInterval = 0;
    float damage = 0;
    float movementSpeed = 0;
    float damageReduction = 0;
    float special = 0;
};

struct NEWCharacterAbilityData {
    std::string skillType;
    std::string desc;
    std::string nameSkill;  // In lower case the name of a `HeroSkill`.
    int unlockAtLevel = 0;
    float dmgMultiply = 0;
    float maxDamage = 0;
    float healthRecovery = 0;
    float speedMultiply = 0;
    float atkDurationMultiply = 0;
    std::string summonedUnits;
    float abilityTime = 0;  // Seconds.
    float coolDown = 0;     // Seconds.
    float attackchange = 0;
    float areaRadius = 0;
    float areaDamage = 0;
    float maxDamageTreshold = 0;
    float debugMultiply = 0;
    int buildingDestroyd = 0;
    float projectileDistance = 0;
    float attkRangeMultiplier = 0;
    float maxHPRequired = 0;
};

struct AbilityServerData {
    struct Level {
        int damage = 0;
        int hp = 0;
        float boostDamage = 0;
        float multiplier = 0;
        int boostSpeed = 0;
        float duration = 0;  // Seconds.
        int heal = 0;
        int capacity = 0;
        float unitDuration = 0;  // Seconds.
    };

    std::string abilityId;
    std::string name;
    std::string desc;
    std::string developerDescription;
    AbilityLevelsFingerPrintData data;
    std::string dev_name;
    int cost = 0;
    float delay = 0;
    float radius = 0;  // Cells, as `hitRadius`.
    float hitRadius = 0;
    float duration = 0;  // Seconds, as the two below.
    float pulseInterval = 0;
    float wearOff = 0;
    List<Level> levels;
    NEWCharacterAbilityData newCharacterAbilityData;

    // The entry of a level clamped into the table; an ability without levels has one of zeros.
    const Level& GetLevel(int level) const;
    const Level& MaxLevel() const { return GetLevel(INT32_MAX); }
};

struct AbilityInfo {
    Shared<AbilityServerData> data;
    int level = 0;

    const AbilityServerData::Level& LevelData() const { return data->GetLevel(level); }
};
