/*
 * Declares the kinds that buildings, units and abilities are sorted by. Each value has its number
 * written out, so that inserting or reordering names cannot shift the others.
 */
#pragma once
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/Visuals.h"

// Enumerations of the definitions. Their numbers are stored in content and exchanged with the server.

enum class BuildingGroup {
    // The numbers skip 5, so they can't be used as positions in a list of ten.
    Resource = 0,
    Defence = 1,
    Walls = 2,
    Army = 3,
    Manager = 4,
    All = 6,
    Obstacle = 7,
    Standard = 8,
    Decoration = 9,
    Traps = 10
};
enum class DamageType { Single = 0, Area = 1, NoDamage = 2 };
// Apart from None these are large numbers, unfit as an array index.
enum class CapoClassType { None = 0, Assault = 51000, Support = 51001, Tank = 51002 };
enum class TargetType { Ground = 0, Air = 1, Both = 2, None = 3 };
enum class UnitFactoryGroup { None = 0, Infantry = 1, Vehicles = 2, Aircraft = 3, Heroes = 4 };
enum class BuildingRace { None = 0, Defense = 1, Resource = 2, Wall = 3 };  // what a unit likes to attack

// There is no 1 here; a number read from data has to be 0, 2 or 3.
enum class AbilityExpireType { Instant = 0, Timer = 2, WaitForCondition = 3 };
enum class AbilityActionTarget {
    None = 0,
    InsideChunkzoning = 1,
    OutsideChunkzoning = 2,
    OnBuilding = 3,
    OffBuilding = 4,
    Anywhere = 5
};
enum class AbilityVisualType { Blue = 0, Green = 1, Kasumi = 2, Purple = 3, Red = 4, Yellow = 5 };
enum class DebuffEnum { None = 0, Stun = 1, DamageAmp = 2 };
enum class MeleeAnimationType { none = 0, swing = 1, smash = 2, stab = 3 };
