#pragma once
#include "base/Base.h"

// What a new player begins with: the base as the first guided steps leave it.
namespace Rules {
struct StartBuilding {
    int id = 0;
    int position = 0;  // its lowest cell
    bool broken = false;
};
const List<StartBuilding>& StartBuildings();
const List<StartBuilding>& StartObstacles();
constexpr int StartGold = 2500, StartOil = 2500, StartSapphires = 100;
constexpr int StartUnit = 9002, StartUnits = 20;
constexpr int StartHero = 8000;
int FirstWeapon(int hero);  // which a hero brings along
}  // namespace Rules
