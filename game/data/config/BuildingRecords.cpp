/*
 * Lists the members of the shield, ability and weapon records for the FIELDS macro, under the same
 * names as in the structs.
 */
#include "game/data/config/BuildingRecords.h"

FIELDS(ServerShieldData, id, name, time, cooldown, rubies, type)
FIELDS(AbilityData, name, description, unlocksAtLevel, startingAbilityPoints, startingAbilityPoints2,
       startingAbilityPoints3, incrementalAbilityPoints, effectAmount, duration, range, pulseInterval, wearOff, damage,
       movementSpeed, damageReduction, attackSpeed)
FIELDS(WeaponMappingLevelData, type)
FIELDS(BasicWeaponMapData, type, name, characters)
