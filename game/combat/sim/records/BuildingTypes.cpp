/*
 * Lists the names of the BuildingType values for the ENUM macro.
 */
#include "game/combat/sim/records/BuildingTypes.h"

#include "base/Base.h"

// The names are identifiers, so they keep the spelling of the type, as in ShiftCanon. Anyone who
// adds or renames a building type has to keep this list in step.
ENUM(BuildingType, None, VelmoHeadquarters, VelmoLaboratory, VelmoHeroPedestal, Armory, VelmoGoldStorage,
     VelmoGoldCollector, VelmoTurret, VelmoSniperTower, VelmoVehicleFactory, VelmoAircraftFactory, VelmoFlameTower,
     MachineBase, VelmoWall, VelmoMortar, AirBomb, Mine, EnergyTrap, MiniNuke, InventoryHouse, Flag, DumbHouse,
     VelmoRallyPoint, HiddenCannon, VelmoAntiAirMissiles, SomeDefenseBuilding, CapoMine, Generator, RedBlock,
     BarracksTrap, VelmoOilStorage, VelmoOilRig, TrapSpring, FamilyHideout, BlackMarket, VelmoEngineerHut, ShiftCanon,
     DroneTrap, BombTower, AirSweeper, InfernalTower, VelmoInfantryFactory, VelmoRocketTower, VelmoIceTower, Obstacle,
     Decor, LandPlot, VelmoGoldProductionStatue, TheDock)
