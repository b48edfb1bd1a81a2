/*
 * Supplies the traits of buildings and units that the code itself keeps by id or type, and picks
 * the entry for a level out of a table record. For a building the fixed list is asked first, then
 * its table record, and what neither knows becomes decor. For a unit there is just the fixed list,
 * and an id outside it gives null. CombatTableManager merges these traits with the numbers of the
 * tables, and the times here are in seconds until it converts them.
 */
#include "game/combat/sim/objects/CombatTables.h"

#include "game/combat/sim/objects/CombatTableManager.h"

using namespace CombatTables;

// `kind` and `attacks` matter for buildings outside the fixed list: ExtraBuildingData::Of takes
// their type and targets from here.
FIELDS(CombatTables::Building, BASE(BasicData), kind, attacks)
ENUM(AttackType, Ground, Air, GroundAndAir)
FIELDS(CombatTables::Unit, BASE(BasicCharacterData))
FIELDS(CombatPointRewards, headquarters, defense, barrier, traps, other, headquartersMultiplier)

// The buildings that there have always been: recorded battles rely on them. None for others.
static ExtraBuildingData Fixed(int id) {
    using enum BuildingType;
    // Each row below reads: what it can attack, its type, its group.
    constexpr AttackType Ground = AttackType::Ground, Air = AttackType::Air, Both = AttackType::GroundAndAir;
    // A plain `None` in this function is the BuildingType, so the empty group needs a name of its
    // own.
    constexpr auto NoGroup = CsObjectType::None, Resource = CsObjectType::Resource, Defense = CsObjectType::Defense,
                   Army = CsObjectType::Army, Wall = CsObjectType::Wall, Untargetable = CsObjectType::Untargetable;
    // The range starts at 6001 because 6000 is a flag, handled in the switch.
    if (id >= 6001 && id <= 6010) return {Ground, DumbHouse, NoGroup};
    if ((id >= 6100 && id <= 6120) || id == 6200) return {Ground, Obstacle, Untargetable};
    switch (id) {
        case 5000:
            return {Ground, VelmoHeadquarters, NoGroup};
        case 5001:
            return {Ground, VelmoEngineerHut, NoGroup};
        case 5104:
            return {Ground, VelmoVehicleFactory, Army};
        case 5105:
            return {Ground, VelmoAircraftFactory, Army};
        case 5106:
            return {Ground, VelmoInfantryFactory, Army};
        case 5110:
        case 5600:
            return {Both, VelmoHeroPedestal, Army};
        case 5112:
            return {Ground, VelmoRallyPoint, Army};
        case 5113:
            return {Both, FamilyHideout, NoGroup};
        case 5200:
            return {Ground, VelmoGoldStorage, Resource};
        case 5201:
            return {Ground, VelmoGoldCollector, Resource};
        case 5209:
            return {Ground, CapoMine, Untargetable};
        case 5210:
            return {Ground, VelmoOilRig, Resource};
        case 5211:
            return {Ground, VelmoOilStorage, Resource};
        case 5300:
            return {Ground, VelmoTurret, Defense};
        case 5301:
            return {Both, VelmoSniperTower, Defense};
        case 5302:
            return {Ground, VelmoMortar, Defense};
        case 5304:
            return {Ground, VelmoFlameTower, Defense};
        case 5305:
        case 5306:
        case 5310:
            return {Ground, VelmoWall, Wall};
        case 5307:
            return {Both, HiddenCannon, Defense};
        case 5308:
            return {Air, VelmoAntiAirMissiles, Defense};
        case 5309:
            return {Ground, SomeDefenseBuilding, Defense};
        case 5311:
            return {Both, VelmoRocketTower, Defense};
        case 5312:
            return {Ground, VelmoIceTower, Defense};
        case 5315:
            return {Ground, ShiftCanon, Defense};
        case 5316:
            return {Ground, BombTower, Defense};
        case 5317:
            return {Air, AirSweeper, Defense};
        case 5318:
            return {Both, InfernalTower, Defense};
        case 5325:
            return {Both, Generator, Army};
        case 5400:
            return {Ground, Mine, Untargetable};
        case 5401:
            return {Air, AirBomb, Untargetable};
        case 5403:
            return {Ground, BarracksTrap, Untargetable};
        case 5404:
            return {Ground, TrapSpring, Untargetable};
        case 5405:
            return {Air, DroneTrap, Untargetable};
        case 5500:
            return {Ground, VelmoLaboratory, Army};
        case 5501:  // nobody minds the gunsmith
            return {Ground, Decor, Untargetable};
        case 5502:
            return {Ground, BlackMarket, Army};
        case 5555:
            return {Ground, InventoryHouse, NoGroup};
        case 6000:
        case 7014:
            return {Ground, Flag, Untargetable};
        default:
            // The type `None` marks an id that isn't in the list. Of tests for it before it turns
            // to the tables.
            return {Ground, None, Untargetable};
    }
}

// Finds the group of a type by taking the first fixed building that has it: Mine is met at 5400
// and gives Untargetable, VelmoHeroPedestal at 5110 and gives Army. A type that no fixed building
// has, such as EnergyTrap, is Untargetable as well. The search may try all 1201 ids. `None` must
// not be passed, since it would match the first gap in the list.
static CsObjectType GroupOf(BuildingType kind) {
    for (int id = 5000; id <= 6200; id++)
        if (auto known = Fixed(id); known.type == kind) return known.group;
    return CsObjectType::Untargetable;
}

// The fixed list wins over the table, so a `kind` in the record of building 5400 changes nothing.
// For other ids the record gives type and targets, and the group follows from the type. The lookup
// takes the shared lock, so the caller must not hold the table lock.
ExtraBuildingData ExtraBuildingData::Of(int id) {
    if (auto known = Fixed(id); known.type != BuildingType::None) return known;
    auto building = CombatTableManager::GetBuildingData(id);
    if (!building || building->kind == BuildingType::None)
        return {AttackType::Ground, BuildingType::Decor, CsObjectType::Untargetable};
    return {building->attacks, building->kind, GroupOf(building->kind)};
}

// For the traps these are just first values: GetBuildingStats replaces them with the `delay` of
// the record. The mortar's 2.2 and the default for buildings that aren't traps do reach the
// battle.
float ExtraBuildingData::GetAttackAnimationDelay(BuildingType type) {
    switch (type) {
        case BuildingType::VelmoMortar:
            return 2.2f;
        case BuildingType::AirBomb:
        case BuildingType::Mine:
        case BuildingType::CapoMine:
            return 1.5f;
        case BuildingType::EnergyTrap:
            return 1.1f;
        case BuildingType::BarracksTrap:
            return 0.5f;
        case BuildingType::TrapSpring:
            return 0.2f;
        case BuildingType::DroneTrap:
            return 1.0f;
        default:
            return 0.25f;
    }
}

// The time depends on the type alone, not on how far the target is.
float ExtraBuildingData::GetProjectileTravelTime(BuildingType type) {
    switch (type) {
        case BuildingType::VelmoFlameTower:
            return 0.3f;
        case BuildingType::VelmoMortar:
        case BuildingType::BombTower:
            return 0.7f;
        case BuildingType::VelmoAntiAirMissiles:
            return 0.25f;
        default:
            return 0.2f;
    }
}

// Walls give nothing and the headquarters give the amount last received. The rest give a flat 4,
// whatever their group. For the headquarters this takes the shared table lock.
int ExtraBuildingData::GetCombatPoints(BuildingType type, CsObjectType) {
    if (type == BuildingType::VelmoWall) return 0;
    return type == BuildingType::VelmoHeadquarters ? CombatTableManager::HeadquartersCombatPoints() : 4;
}

// A new unit needs a case here besides its table record, or GetUnitStats gives nothing for it.
const ExtraUnitData* ExtraUnitData::Of(int id) {
    constexpr auto Walks = MovementType::Ground, Flies = MovementType::Air;
    constexpr AttackType Ground = AttackType::Ground, Both = AttackType::GroundAndAir;
    constexpr auto Machine = CharacterGroup::AircraftAndVehicles, Hero = CharacterGroup::Hero,
                   Infantry = CharacterGroup::Infantry;
    // Each row holds movement, targets, group and ground offset, which is 0.5 for those that fly.
    // The rows are static because their addresses are returned, and units of the same sort share
    // one.
    static constexpr ExtraUnitData aircraft{Flies, Both, Machine, 0.5f}, bomber{Flies, Ground, Machine, 0.5f},
        vehicle{Walks, Ground, Machine, 0}, hero{Walks, Ground, Hero, 0}, shootingHero{Walks, Both, Hero, 0},
        shooter{Walks, Both, Infantry, 0}, fighter{Walks, Ground, Infantry, 0};
    using enum CharacterType;
    switch (CharacterType(id)) {
        case Helicopter:
        case CritterDrone:
        case RogueSolo:
            return &aircraft;
        case FlyingWhale:
        case Healcopter:
            return &bomber;
        case BoomKart:
        case Splitter:
        case SplitterMini:
        case Phage:
        case Colossus:
            return &vehicle;
        case Mira:
        case BigAxeKing:
        case GorillaKing:
        case DogeKing:
            return &hero;
        case TheDoctor:
        case Kasumi:
        case Spectre:
        case CopyCat:
            return &shootingHero;
        case Marine:
        case Markswoman:
        case Blaze:
            return &shooter;
        case Warrior:
        case Viking:
        case Brute:
        case Critter:
        case Saboteur:
        case Wrecker:
            return &fighter;
        default:
            return nullptr;
    }
}

// A unit listed here has its own delay and its range isn't looked at.
float ExtraUnitData::GetAttackAnimationDelay(int id, float range) {
    using enum CharacterType;
    switch (CharacterType(id)) {
        case Helicopter:
            return 1.8f;
        case BoomKart:
            return 0.4f;
        case RogueSolo:
            return 0.1f;
        case Warrior:
            return 0.3f;
        case Viking:
            return 0.34f;
        case Blaze:
            return 0.68f;
        case Saboteur:
            return 0.1f;
        case Wrecker:
            return 0.3f;
        case Colossus:
            return 0.42f;
        default:
            // The range tells close fighters from shooters: 1 gives 0.5 seconds, 4 gives 0.1.
            return range <= 1 ? 0.5f : 0.1f;
    }
}

float ExtraUnitData::GetProjectileTravelTime(int id) {
    using enum CharacterType;
    switch (CharacterType(id)) {
        case FlyingWhale:
            return 0.5f;
        case RogueSolo:
            return 0.4f;
        case Phage:
        case Blaze:
            return 0.35f;
        default:
            return 0.1f;
    }
}

// A level above the table uses its last entry.
template <class Level>
static const Level* LevelOf(const List<Level>& levels, int level) {
    // With 3 entries, level 1 reads index 0 and level 5 reads index 2. Level 0 or less gives null,
    // unlike attachments, where it is raised to 1. The pointer leads into the list, so it is valid
    // only while the record is alive.
    return levels.Empty() || level <= 0 ? nullptr : &levels[std::min(level, levels.Count()) - 1];
}
const BuildingLevelInfo* CombatTables::Building::GetLevel(int level) const { return LevelOf(levels, level); }
const CharacterLevelInfoData* CombatTables::Unit::GetLevel(int level) const { return LevelOf(levels, level); }

// Just the first letter counts, and it must be a capital: "DR" gives Defense, "d" gives None. An
// empty text is read as a blank and gives None too.
CsObjectType CombatTables::Unit::Priority() const {
    switch (priorities.empty() ? ' ' : priorities[0]) {
        case 'D':
            return CsObjectType::Defense;
        case 'R':
            return CsObjectType::Resource;
        case 'W':
            return CsObjectType::Wall;
        default:
            return CsObjectType::None;
    }
}
