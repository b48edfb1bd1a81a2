/*
 * Lists the enumerator names of units and their groups, and derives a unit's group from the range
 * its id lies in.
 */
#include "game/combat/sim/records/UnitTypes.h"

#include "base/Base.h"

ENUM(CharacterGroup, None, Hero, Infantry, AircraftAndVehicles)
ENUM(CharacterType, None, Helicopter, FlyingWhale, Healcopter, BoomKart, CritterDrone, RogueSolo, Splitter,
     SplitterMini, Phage, Mira, TheDoctor, BigAxeKing, Kasumi, Spectre, GorillaKing, DogeKing, CopyCat, Marine,
     Markswoman, Warrior, MeleeFollower, Viking, Blaze, Brute, Critter, Saboteur, Wrecker, Colossus)

CharacterGroup GroupOf(int unitId) {
    // Each range includes its lower bound and excludes its upper one, so 8999 is a hero and 9000
    // is infantry.
    if (unitId >= 8000 && unitId < 9000) return CharacterGroup::Hero;
    if (unitId >= 9000 && unitId < 9100) return CharacterGroup::Infantry;
    // The second range holds Colossus, 9103, which is a machine despite its id being close to the
    // infantry.
    bool machine = (unitId >= 7000 && unitId < 7100) || (unitId >= 9100 && unitId < 9200);
    return machine ? CharacterGroup::AircraftAndVehicles : CharacterGroup::None;
}
