/*
 * Holds plain records for shields, abilities and weapon mappings. They have no methods, and their
 * numbers start at zero, so an unfilled record can't be told from one filled with zeros.
 */
#pragma once
#include "game/Game.h"

struct ServerShieldData {
    int id = 0;
    std::string name;
    int time = 0;
    int cooldown = 0;
    int rubies = 0;
    std::string type;
};

// ---- Shapes of the same family that no step reads

struct AbilityData {
    std::string name;
    std::string description;
    int unlocksAtLevel = 0;
    int startingAbilityPoints = 0;
    int startingAbilityPoints2 = 0;
    int startingAbilityPoints3 = 0;
    int incrementalAbilityPoints = 0;
    int effectAmount = 0;
    float duration = 0;
    float range = 0;
    float pulseInterval = 0;
    float wearOff = 0;
    float damage = 0;
    float movementSpeed = 0;
    float damageReduction = 0;
    float attackSpeed = 0;
};

struct WeaponMappingLevelData {
    List<int> type;
};
struct BasicWeaponMapData {
    int type = 0;
    std::string name;
    // Starts out null, so a reader must check it before following it.
    Shared<WeaponMappingLevelData> characters;
};
