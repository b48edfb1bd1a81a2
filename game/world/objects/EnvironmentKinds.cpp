/*
 * Answers what kind a placed object is, mostly from its run-time C++ type and in a few cases from
 * its definition id or building group. The questions rest on IsA, which lets subclasses through,
 * or IsExactly, which doesn't. The getters hand the object back as its kind, and those built on
 * Cast throw where those built on As return null. The rest reads a building's definition, or the
 * process that is building, upgrading or clearing the object.
 */
#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/defence/Traps.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"

// What kind an object is, and what only single kinds have.

template <class T>
static bool IsA(Ptr<const Velmo::Environment> environment) {
    return As<const T>(environment);
}
template <class T>
static bool IsExactly(Ptr<const Velmo::Environment> environment) {
    // Compares the run-time type itself, so a subclass of T fails here although it passes IsA.
    return typeid(*environment) == typeid(T);
}
// The object as its kind; any other is a mistake of the caller.
template <class T>
static Ptr<T> Cast(Ptr<Velmo::Environment> environment) {
    if (auto match = As<T>(environment)) return match;
    // Throwing here keeps a null from reaching the callers of the getters below, so whoever isn't
    // sure of the kind must ask the matching question first.
    throw EnvironmentException(environment->Object()->name + " isn't a " + TypeName(typeid(T)));
}
static bool HasDefinition(Ptr<const Velmo::Environment> environment, int id) {
    // Ids belong to buildings, so anything else answers false whatever id is asked for.
    auto building = As<const Velmo::Building>(environment);
    return building && building->id() == id;
}

namespace Velmo {
bool Environment::isBuilding() const { return IsA<Building>(this); }
bool Environment::isHQ() const { return IsA<Headquarters>(this); }
bool Environment::isHeroAltar() const { return IsA<HeroPedestal>(this); }
bool Environment::isLaboratory() const { return IsA<Laboratory>(this); }
bool Environment::isTrap() const { return IsA<Trap>(this); }
bool Environment::isStealthy() const { return isTrap() || isHiddenCannon(); }
// Two ways to be a flag: the class FlagBase, or any building defined under id 7014.
// GetFlagBuilding accepts only the first, so a true answer here doesn't promise that it won't
// throw.
bool Environment::isFlag() const { return IsA<FlagBase>(this) || HasDefinition(this, 7014); }
bool Environment::isDock() const { return HasDefinition(this, 9999); }
bool Environment::isAllianceWar() const { return HasDefinition(this, 9998); }
bool Environment::isDecor() const { return IsA<Decor>(this); }
// The class alone isn't enough: a DefenseBuilding whose definition puts it in another group
// answers false.
bool Environment::isDefensiveBuilding() const {
    auto defence = As<const DefenseBuilding>(this);
    return defence && defence->buildingData->buildingGroup() == BuildingGroup::Defence;
}
bool Environment::isResourceBuilding() const { return IsA<ResourceBuilding>(this); }
bool Environment::isProducer() const { return IsA<Producer>(this); }
bool Environment::isStorage() const { return IsA<Storage>(this); }
bool Environment::isHoneyStorage() const { return IsA<GoldStorage>(this); }
// Exact on purpose of the test: a class derived from GoldCollector is no business, though it may
// still be a producer.
bool Environment::isBusiness() const { return IsExactly<GoldCollector>(this); }
bool Environment::isTurret() const { return IsA<Turret>(this); }
bool Environment::isAirDefense() const { return IsA<AntiAirMissiles>(this); }
bool Environment::isMortar() const { return IsA<Mortar>(this); }
bool Environment::isRangerTower() const { return IsA<SniperTower>(this); }
bool Environment::isFlameTower() const { return IsA<FlameTower>(this); }
bool Environment::isAircraftFactory() const { return IsA<AircraftFactory>(this); }
bool Environment::isInfantryFactory() const { return IsA<InfantryFactory>(this); }
bool Environment::isVehicleFactory() const { return IsA<VehicleFactory>(this); }
bool Environment::isArtillery() const { return IsA<Armory>(this); }
bool Environment::isArtilleryBase() const { return IsA<ArtilleryBase>(this); }
bool Environment::isHiddenCannon() const { return IsA<HiddenLaser>(this); }
// A class derived from Barrier is no wall unless it also comes from BarrierCustom, so a new kind
// of wall has to be added here.
bool Environment::isWall() const { return IsA<BarrierCustom>(this) || IsExactly<Barrier>(this); }
bool Environment::IsObstacle() const { return IsA<Obstacle>(this); }
bool Environment::isMine() const { return IsA<Mine>(this); }
bool Environment::isEnergyTrap() const { return IsA<EnergyTrap>(this); }
bool Environment::isMiniNuke() const { return IsExactly<MiniNuke>(this); }

Ptr<Producer> Environment::GetProducer() { return Cast<Producer>(this); }
Ptr<Storage> Environment::GetStorage() { return Cast<Storage>(this); }
Ptr<GoldStorage> Environment::GetHoneyStorage() { return Cast<GoldStorage>(this); }
Ptr<HeroPedestal> Environment::GetHeroAltar() { return Cast<HeroPedestal>(this); }
Ptr<ResourceBuilding> Environment::GetResourceBuilding() { return Cast<ResourceBuilding>(this); }
Ptr<FlagBase> Environment::GetFlagBuilding() { return Cast<FlagBase>(this); }
Ptr<Trap> Environment::GetTrap() { return Cast<Trap>(this); }
// Pairs with isVehicleFactory, as that is the class it casts to; isArtillery asks for Armory
// instead.
Ptr<VehicleFactory> Environment::GetArtilleryResearch() { return Cast<VehicleFactory>(this); }
// From here on the getters return null for another kind, so their callers have to check the
// result.
Ptr<Turret> Environment::GetTurret() { return As<Turret>(this); }
Ptr<DefenseBuilding> Environment::GetDefensiveBuilding() { return As<DefenseBuilding>(this); }
Ptr<Building> Environment::GetBuilding() { return As<Building>(this); }
Ptr<Building> Environment::GetWall() { return isWall() ? GetBuilding() : nullptr; }

EnvironmentType Environment::environmentType() const {
    // Buildings are the one kind with a type here; for anything else this throws, and data()
    // counts on that.
    if (!isBuilding()) throw EnvironmentException("Failed to return environment type.");
    return EnvironmentType::Building;
}
Ptr<EnvironmentData> Environment::data() const {
    // Called only for its exception: the static_cast below checks nothing, so without this line a
    // non-building would be read as a building.
    environmentType();
    return static_cast<const Building*>(this)->buildingData;
}
std::string Environment::Caption() const { return data()->Name(); }
// Follows from the definition's length alone, so it is true of any building longer than one cell;
// ask isWall as well where that matters.
bool Environment::IsVerticalWall() const { return data()->length() > 1; }
bool Environment::Is1x1() const { return data()->length() == 1 && data()->size() == 1; }
bool Environment::isSynchronized() const {
    // The hash id must be known, the object must not be local, and its import data must exist and
    // be marked as synced; importData is tested before it is read.
    return !_hashId.empty() && !IsLocalObject && importData && importData->isSynced;
}

// Null for a non-building and for a building without a process, so the two questions below answer
// false for both.
Ptr<ConstructionProcess> Environment::builderProcess() const {
    auto building = As<const Building>(this);
    return building ? building->upgradeProcess.Get() : nullptr;
}
bool Environment::builderProcessActive() const {
    auto process = builderProcess();
    // A process object may exist without running, hence the look at its state as well.
    return process && process->UpgradeProcessState == BuildingState::Upgrading;
}
bool Environment::isBuildingConstructionProcessActive() const {
    auto process = builderProcess();
    return process && process->IsCreate();
}
// The counterpart of builderProcess for clearing; only an Obstacle has one.
Ptr<ConstructionProcess> Environment::removeProcess() const {
    auto obstacle = As<const Obstacle>(this);
    return obstacle ? obstacle->removeProcess.Get() : nullptr;
}
bool Environment::removeProcessActive() const {
    auto process = removeProcess();
    return process && process->UpgradeProcessState == BuildingState::Removing;
}
bool Environment::EnvironmentIsBroken() const {
    // Knows only the family hideout. A hero pedestal in need of repair answers false here, and
    // HomeFacts::Of asks for it separately.
    auto hideout = As<const FamilyHideout>(this);
    return hideout && !hideout->IsRepaired();
}
}  // namespace Velmo
