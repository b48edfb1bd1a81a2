/*
 * Answers lookups about a world, mostly by filtering a cached list of its buildings. Buildings
 * rebuilds that list from the city cells when it is marked dirty, and the small templates below it
 * turn a test or a type into a fresh list or a first match. Searches for free cells and for things
 * within a radius read the cells directly, and a few lookups go through the world's own object
 * lists instead. Results are plain pointers into the world, so they are meant for use at once and
 * not for keeping.
 */
#include "game/characters/scene/Character.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/Traps.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/World.h"

// How the rest of the game finds what stands in a world.

void World::RefreshBuildings() {
    buildingsCache.Clear();
    // A building is added once for each cell whose _environment holds it, and nothing here drops
    // repeats. Code that fills that field has to keep to one cell per building, or counts and
    // lists will contain it twice.
    for (auto& cell : cityTiles)
        if (auto building = As<Velmo::Building>(cell->_environment)) buildingsCache.Add(building);
    RefreshBuildingBonuses();
}
// The list is returned by reference and the next rebuild clears it, so don't hold it, or loop over
// it, across a call that could mark the buildings dirty and ask again.
const List<Ref<Velmo::Building>>& World::Buildings() {
    if (isBuildingDirty) RefreshBuildings();
    isBuildingDirty = false;
    return buildingsCache;
}

template <class Test>
static List<Velmo::Building*> BuildingsThat(World& world, Test test) {
    List<Velmo::Building*> found;
    for (auto& building : world.Buildings())
        if (building && test(*building)) found.Add(building);
    return found;
}
template <class Test>
static Ptr<Velmo::Building> FirstThat(World& world, Test test) {
    for (auto& building : world.Buildings())
        if (building && test(*building)) return building;
    return nullptr;
}
template <class T>
static List<T*> AllOf(World& world) {
    List<T*> found;
    for (auto& building : world.Buildings())
        if (auto match = As<T>(building)) found.Add(match);
    return found;
}
static BuildingType TypeOf(const Velmo::Building& building) { return building.buildingData->buildingType; }

// ---- Buildings

static bool CountsInBattle(const Velmo::Building& building) {
    // The flag shouldShowOnBattleFinish overrides the rest: a trap or wall that has it set still
    // counts, even when it is not visible.
    return building.shouldShowOnBattleFinish || (building.isVisible() && !building.isTrap() && !building.isWall());
}
List<Velmo::Building*> World::GetBuildingsWithObstacle(bool onlyBattle, bool includeDecor, bool forceBroken) {
    return BuildingsThat(*this, [=](auto& building) {
        // Red blocks are left out whatever the flags say. The name forceBroken means that broken
        // buildings are let through as well; without it they are dropped.
        return TypeOf(building) != BuildingType::RedBlock &&
               (includeDecor || !(building.isDecor() || building.isFlag())) &&
               (forceBroken || !building.EnvironmentIsBroken()) && (!onlyBattle || CountsInBattle(building));
    });
}
// Beware of the overload with four flags: the number of arguments picks the filter, and the first
// flag means onlyBattle here but includeTraps there.
List<Velmo::Building*> World::GetBuildings(bool onlyBattle, bool includeDecor, bool forceBroken) {
    auto buildings = GetBuildingsWithObstacle(onlyBattle, includeDecor, forceBroken);
    buildings.RemoveAll([](auto* building) { return building->IsObstacle(); });
    return buildings;
}
List<Velmo::Building*> World::GetBuildings(bool includeTraps, bool includeWalls, bool includeRedBlocks,
                                           bool includeObstacles) {
    return BuildingsThat(*this, [=](auto& building) {
        // Ordinary buildings are judged by the trap and wall flags alone, broken or not. Obstacles
        // and decorations fall through to the type check below.
        if (!building.IsObstacle() && !building.isDecor())
            return (includeTraps || !building.isTrap()) && (includeWalls || !building.isWall());
        auto type = TypeOf(building);
        // Flags are kept in every case and red blocks follow their own switch. Everything else
        // that gets here, decorations included, follows includeObstacles.
        return type == BuildingType::Flag || (type == BuildingType::RedBlock ? includeRedBlocks : includeObstacles);
    });
}
List<Velmo::Building*> World::GetBuildingsOfType(BuildingType buildingType) {
    return BuildingsThat(*this, [=](auto& building) { return TypeOf(building) == buildingType; });
}
// Here id() names the kind of building, the same number that its definition carries, so several
// can match. A single building is told apart by hashId().
List<Velmo::Building*> World::GetBuildingsById(int buildingId) {
    return BuildingsThat(*this, [=](auto& building) { return building.id() == buildingId; });
}
Ptr<Velmo::Building> World::GetBuildingByType(BuildingType buildingType) {
    return FirstThat(*this, [=](auto& building) { return TypeOf(building) == buildingType; });
}
Ptr<Velmo::Building> World::GetBuildingById(int id) {
    return FirstThat(*this, [=](auto& building) { return building.id() == id; });
}
List<Velmo::Building*> World::GetBuildingsByConditions(bool excludeLocal) {
    return BuildingsThat(*this, [=](auto& building) { return !excludeLocal || !building.IsLocalObject; });
}
Ptr<Velmo::Building> World::GetPlacedDecoration(const std::string& decorationId) {
    // An empty id is refused, as it would otherwise match the first building that has no
    // decoration id.
    if (decorationId.empty()) return nullptr;
    return FirstThat(*this, [&](auto& building) { return building.decorationId == decorationId; });
}
// The search covers only the list it is given, so a building that the caller's filter dropped
// comes back as null, just like an unknown id.
static Ptr<Velmo::Building> WithId(const List<Velmo::Building*>& buildings, const std::string& uniqueId) {
    auto found = buildings.Find([&](auto* building) { return building->hashId() == uniqueId; });
    return found ? *found : nullptr;
}
Ptr<Velmo::Building> World::GetBuilding(const std::string& uniqueId, bool includeDecor, bool forceBroken) {
    return WithId(GetBuildings(false, includeDecor, forceBroken), uniqueId);
}
// Differs from GetBuilding in that obstacles can be found too; red blocks remain out of reach in
// both.
Ptr<Velmo::Building> World::GetBuildingWithObsatcle(const std::string& uniqueId, bool includeDecor, bool forceBroken) {
    return WithId(GetBuildingsWithObstacle(false, includeDecor, forceBroken), uniqueId);
}
template <class Item>
static Item AnyOf(const List<Item>& items) {
    return items.Empty() ? Item() : items[Random::Shared().Range(0, items.Count())];
}
Ptr<Velmo::Building> World::GetRandomBuilding(bool onlyBattle) { return AnyOf(GetBuildings(onlyBattle, false, false)); }

// ---- Kinds of them

List<Velmo::Building*> World::GetRecruitmentBuildings() {
    return BuildingsThat(*this, [](auto& building) {
        return building.isAircraftFactory() || building.isInfantryFactory() || building.isVehicleFactory();
    });
}
List<Trap*> World::GetTraps() { return AllOf<Trap>(*this); }
List<Velmo::Producer*> World::GetAllProducers() { return AllOf<Velmo::Producer>(*this); }
List<Velmo::Producer*> World::GetProducers(ResourceType resourceType) {
    return GetAllProducers().Where([=](auto* producer) { return producer->resourceType() == resourceType; });
}
List<Velmo::Storage*> World::GetStorages(ResourceType resourceType) {
    return AllOf<Velmo::Storage>(*this).Where([=](auto* storage) { return storage->resourceType() == resourceType; });
}
float World::GetGoldProductionBonus() {
    Buildings();  // a new cache forgets the bonus
    // A negative value means the bonus has not been worked out yet. Without a statue 0 is stored,
    // which is not negative, so the search isn't repeated until the value is reset.
    if (goldProductionBonus < 0) {
        auto statue = GetBuildingByType(BuildingType::VelmoGoldProductionStatue);
        goldProductionBonus = statue ? statue->levelData()->goldProductionBonus : 0;
    }
    return goldProductionBonus;
}
List<Velmo::Building*> World::GetLaboratory() { return GetBuildings<Laboratory>(); }
List<Velmo::Building*> World::GetAircraftFactory() { return GetBuildings<AircraftFactory>(); }
List<Velmo::Building*> World::GetInfantryFactory() { return GetBuildings<InfantryFactory>(); }
List<Velmo::Building*> World::GetVehicleFactory() { return GetBuildings<VehicleFactory>(); }
List<HeroPedestal*> World::GetAllHeroesAltars() { return AllOf<HeroPedestal>(*this); }

// ---- Army camps

List<RallyPoint*> World::GetRallyPointBuildings() { return AllOf<RallyPoint>(*this); }
List<RallyPoint*> World::GetAllSoldierAltars() { return GetRallyPointBuildings(); }
// Reads the object list and not the building cache, so the result doesn't depend on which cells
// are occupied.
List<RallyPoint*> World::GetRallyPoints() {
    List<RallyPoint*> camps;
    for (auto& object : _objects)
        if (auto camp = As<RallyPoint>(object)) camps.Add(camp);
    return camps;
}
Ptr<RallyPoint> World::GetFreeArmyCamp(int spaceRequired) {
    auto camps = GetAllArmyCamps().value_or(List<RallyPoint*>());
    // Reached when no camp is ready for use. Camps that are unbuilt or still being placed then
    // serve as a fallback, and null is returned only if there are none of those either.
    if (camps.Empty()) camps = GetRallyPointBuildings();
    camps.SortByDescending([](auto* camp) { return camp->FreeSpots(); });
    return camps.Empty() ? nullptr : camps.First();
}
std::optional<List<RallyPoint*>> World::GetListFreeArmyCamp(int spaceRequired) {
    auto camps = GetAllArmyCamps();
    // At least one free spot is demanded even when 0 is asked for, so a full camp never passes.
    if (camps) camps->RemoveAll([=](auto* camp) { return camp->FreeSpots() < std::max(spaceRequired, 1); });
    return camps;
}
std::optional<List<RallyPoint*>> World::GetAllArmyCamps() {
    auto camps = GetRallyPointBuildings();
    // No value means that the world has no rally point at all, while an empty list means that it
    // has some but none is ready. Callers can tell the two apart.
    if (camps.Empty()) return {};
    return camps.Where([](auto* camp) { return camp->IsBuilt && !camp->isCreate(); });  // nor while it is placed
}

// ---- By definition, by id

Ptr<Velmo::Environment> World::GetEnvironment(const std::string& uniqueId) {
    auto found = _environments.Find([&](auto& one) { return one && one->hashId() == uniqueId; });
    return found ? found->Get() : nullptr;
}
List<Velmo::Environment*> World::GetEnvironmentsByData(Ptr<const EnvironmentData> data) {
    auto producer = As<const ProducerData>(data);
    bool isWall = As<const WallData>(data);
    return BuildingsThat(*this, [&](auto& building) {
        // The match is wider than the definition's own id: wall data finds every wall, and
        // producer data finds all producers of the same resource, even with different ids. Other
        // data has to match by id.
        if (isWall) return building.isWall();
        auto other = As<ProducerData>(building.buildingData);
        if (producer && other) return other->resourceType() == producer->resourceType();
        return building.id() == data->id();
    });
}
int World::GetBuildingCount(Ptr<const EnvironmentData> data, const std::string& specID) {
    return GetEnvironmentsByData(data).CountOf([&](auto* one) { return one->specID == specID; });
}

// ---- Free cells

Ptr<Chunk> World::GetFreeRandomWorldChunk() {
    auto zone = Object()->GetBelow<ChunkZoning>();
    List<Ref<Chunk>> cells;
    // A cell is free if nothing stands on it and the zone, where the world has one, doesn't
    // contain it. With no such cell left the result is null.
    for (auto& cell : cityTiles)
        if (!cell->containsEnvironment() && !(zone && zone->Contains(cell))) cells.Add(cell.Get());
    return AnyOf(cells);
}
std::optional<Vector3> World::GetFreeRandomWorldPosition() {
    auto cell = GetFreeRandomWorldChunk();
    return cell ? std::optional(cell->localPosition()) : std::nullopt;
}
// Unlike the random pick above, this gives world positions with the height set to 0 and pays no
// heed to the zone.
List<Vector3> World::OnGetFreeChunkVectorList() {
    List<Vector3> places;
    for (auto& cell : cityTiles) {
        if (cell->containsEnvironment()) continue;
        Vector3 place = cell->worldPosition();
        places.Add({place.x, 0, place.z});
    }
    return places;
}

// ---- Around a place

static float GroundDistance(const Vector3& from, const Vector3& to) {
    return Vector2{from.x - to.x, from.z - to.z}.Length();
}
static float GroundDistance(Ptr<Character> character, World& world, const Vector3& localPosition) {
    // Taking off the world's position turns the character's into a local one: x 12 in a world at x
    // 10 becomes 2. This holds as long as the world is neither turned nor scaled.
    return GroundDistance(character->Object()->Position() - world.Object()->Position(), localPosition);
}
// Everybody alive within the radius.
static List<Character*> CharactersAround(World& world, const Vector3& localPosition, float radius) {
    List<Character*> found;
    // The cells only narrow the search; the exact distance is then measured for each character,
    // and one right on the radius still counts.
    for (auto& cell : world.GetChunksInRadius(localPosition, radius))
        for (auto& character : cell->characterList())
            if (character->isAlive() && GroundDistance(character, world, localPosition) <= radius) found.Add(character);
    return found;
}
List<Character*> World::GetCharactersInRadius(TeamType teamType, const Vector3& localPosition, float radius) {
    return CharactersAround(*this, localPosition, radius).Where([=](auto* character) {
        return character->teamType() == teamType;
    });
}
// Gives the nearest living character of any team, or null if nobody is in reach.
Ptr<Character> World::GetCharacterInRadius(const Vector3& localPosition, float radius) {
    auto characters = CharactersAround(*this, localPosition, radius);
    characters.SortBy([&](auto* one) { return GroundDistance(one, *this, localPosition); });
    return characters.Empty() ? nullptr : characters.First();
}
List<Velmo::Building*> World::GetBuildingsInRadius(TeamType teamType, const Vector3& localPosition, float radius) {
    List<Velmo::Building*> found;
    for (auto& cell : GetChunksInRadius(localPosition, radius)) {
        auto building = As<Velmo::Building>(cell->environment());
        // One cell near enough is sufficient for the whole building, and a building can turn up
        // under several cells, hence the Contains check. The margin of 0.25 means that for a
        // radius of 3 a cell at 3.2 passes and one at 3.3 doesn't.
        if (building && building->teamType() == teamType && TypeOf(*building) != BuildingType::RedBlock &&
            GroundDistance(cell->localPosition(), localPosition) <= radius + 0.25f && !found.Contains(building))
            found.Add(building);
    }
    return found;
}
List<WorldObject*> World::GetKillables(TeamType teamType, const Vector3& localPosition, float radius) {
    List<WorldObject*> found = GetCharactersInRadius(teamType, localPosition, radius);
    // Characters were already filtered for being alive, but the building search keeps dead ones,
    // so they are dropped here.
    for (auto* building : GetBuildingsInRadius(teamType, localPosition, radius))
        if (building->isAlive()) found.Add(building);
    return found;
}
