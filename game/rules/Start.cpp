/*
 * Holds the fixed layout of a new base and picks a hero's first weapon. Positions are cell numbers
 * made by the grid's own formula, so they hold only for its present width.
 */
#include "game/rules/Start.h"

#include "game/rules/Buildings.h"

// At(20, 20) is 20 * 46 + 20 = 940.
static int At(int horizontal, int vertical) { return Rules::Grid::Cell(horizontal, vertical); }

const List<Rules::StartBuilding>& Rules::StartBuildings() {
    // Made on the first call and kept until the program ends, so the returned reference stays
    // valid. Squares aren't checked against each other here: who moves an entry must keep them
    // apart.
    static const List<StartBuilding> list = {
        {Headquarters, At(20, 20)},  {5200, At(26, 20)},                            // gold storage and collector
        {5201, At(16, 20)},          {5211, At(26, 24)},                            // oil storage and flower farm
        {5210, At(16, 24)},          {RallyPoint, At(20, 26)}, {5106, At(25, 28)},  // infantry factory
        {Laboratory, At(15, 28)},    {HeroAltar, At(21, 16)},  {5300, At(25, 16)},  // turret
        {EngineerHut, At(17, 16)},   {5555, At(30, 24)},                            // inventory house
        {Hideout, At(30, 20), true}, {6000, At(22, 13), true},                      // flag
    };
    return list;
}
const List<Rules::StartBuilding>& Rules::StartObstacles() {
    static const List<StartBuilding> list = {
        {6100, At(10, 10)}, {6101, At(35, 12)}, {6103, At(11, 35)}, {6104, At(35, 35)}, {6102, At(31, 15)},
    };
    return list;
}

// Other heroes, the starting one included, get the default weapon.
int Rules::FirstWeapon(int hero) {
    switch (hero) {
        case 8002:
        case 8005:
        case 8006:
            return 50025;  // tanks
        case 8001:
        case 8004:
            return 50050;  // supporters
        default:
            return 50000;
    }
}
