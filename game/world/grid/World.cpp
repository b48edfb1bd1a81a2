#include "game/world/grid/World.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/records/DataHelpers.h"
#include "game/world/objects/Building.h"

FIELDS(World::PathFindingSettings, _costForward, _costDiagonal)
FIELDS(World, BASE(BaseBehaviour), _outline, _pathSettings)

std::array<float, 9> World::PathFindingSettings::costMatrix() const {
    float d = _costDiagonal, f = _costForward;
    return {d, f, d, f, 0, f, d, f, d};
}

Ptr<Chunk> World::GetChunk(int index) const { return IndexIsValid(index) ? cityTiles[index].Get() : nullptr; }
Ptr<Chunk> World::GetChunk(int width, int length) const {
    return PositionIsValid(width, length) ? GetChunk(width * maxSizeHeight() + length) : nullptr;
}
Ptr<Chunk> World::GetChunk(Dimension position) const { return GetChunk(position.length(), position.width()); }
Dimension World::GetPosition(int index) const { return {GetLength(index), GetWidth(index)}; }
bool World::isPrimaryWorld() const { return Velmo::Game::Instance && Velmo::Game::Instance->PrimaryWorld() == this; }

Ptr<ValueContainer> World::GetResourceContainer(ResourceType resourceType) {
    switch (resourceType) {
        case ResourceType::Cash:
            return &_honeyContainer;
        case ResourceType::Flowers:
            return &_flowerContainer;
        case ResourceType::Gold:
            return &rubyContainer;
        case ResourceType::MarketRuby:
            return &marketRubyContainer;
        default:
            throw Error("Unknown resource type.");
    }
}
List<BuildingDataJson> World::ConvertCurrentBuildingsToData() {
    return ConvertBuildingsToData(GetBuildings(true, true, true, true));
}
void World::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    BaseBehaviour::OnEvent(eventType, eventData);
    UNBUILT;
}

// ---- Finding buildings

void World::RefreshBuildings() {
    buildingsCache.Clear();
    for (auto& cell : cityTiles)
        if (auto building = As<Velmo::Building>(cell->_environment)) buildingsCache.Add(building);
    RefreshBuildingBonuses();
}
const List<Ref<Velmo::Building>>& World::Buildings() {
    if (isBuildingDirty) RefreshBuildings();
    isBuildingDirty = false;
    return buildingsCache;
}

static List<Velmo::Building*> BuildingsThat(World& world, const std::function<bool(Velmo::Building&)>& test) {
    List<Velmo::Building*> found;
    for (auto& building : world.Buildings())
        if (building && test(*building)) found.Add(building.Get());
    return found;
}
static Ptr<Velmo::Building> FirstOf(const List<Velmo::Building*>& buildings) {
    return buildings.Empty() ? nullptr : buildings.First();
}

static bool IsRedBlock(const Velmo::Building& building) {
    return building.buildingData->buildingType == BuildingType::RedBlock;
}
static bool CountsInBattle(const Velmo::Building& building) {
    return building.shouldShowOnBattleFinish || (building.isVisible() && !building.isTrap() && !building.isWall());
}
List<Velmo::Building*> World::GetBuildings(bool onlyBattle, bool includeDecor, bool forceBroken) {
    return BuildingsThat(*this, [=](auto& building) {
        if (building.IsObstacle() || IsRedBlock(building)) return false;
        return (includeDecor || !(building.isDecor() || building.isFlag())) &&
               (forceBroken || !building.EnvironmentIsBroken()) && (!onlyBattle || CountsInBattle(building));
    });
}
List<Velmo::Building*> World::GetBuildingsOfType(BuildingType buildingType) {
    return BuildingsThat(*this, [=](auto& building) { return building.buildingData->buildingType == buildingType; });
}
List<Velmo::Building*> World::GetBuildingsById(int buildingId) {
    return BuildingsThat(*this, [=](auto& building) { return building.id() == buildingId; });
}
Ptr<Velmo::Building> World::GetBuildingByType(BuildingType buildingType) {
    return FirstOf(GetBuildingsOfType(buildingType));
}
Ptr<Velmo::Building> World::GetBuildingById(int id) { return FirstOf(GetBuildingsById(id)); }
List<Velmo::Building*> World::GetBuildingsByConditions(bool excludeLocal) {
    return BuildingsThat(*this, [=](auto& building) { return !excludeLocal || !building.IsLocalObject; });
}

void World::Initialize(const WorldSettingsData& settings, const Shared<VillageBaseJson>& commonJson) { UNBUILT; }
void World::InitializeSize(const WorldSettingsData& settings) { UNBUILT; }
Ptr<Chunk> World::GetChunk(const Vector3& localPosition, bool clamp, bool log) const { return UNBUILT; }
List<Ref<Chunk>> World::GetChunks(int position, int width, int height) const { return UNBUILT; }
List<Ref<Chunk>> World::GetChunks(int horizontal, int vertical, int width, int height) const { return UNBUILT; }
List<Ref<Chunk>> World::GetEnvironmentChunks(int index, Ptr<const EnvironmentData> data) const { return UNBUILT; }
List<Ref<Chunk>> World::GetChunks(int index, int outline) const { return UNBUILT; }
List<Ref<Chunk>> World::GetChunks(const List<int>& indexes, bool removeInvalid) const { return UNBUILT; }
List<Ref<Chunk>> World::GetChunksInRadius(const Vector3& localPosition, float radius) const { return UNBUILT; }
Ptr<Chunk> World::GetUnoccupiedChunk() const { return UNBUILT; }
Ptr<Chunk> World::GetFirstFreeChunkInLine(const Vector3& start, const Vector3& direction) const { return UNBUILT; }
bool World::IsCombatWorld() const { return UNBUILT; }
void World::AddObject(Ptr<WorldObject> worldObject, const Vector3& localPosition) { UNBUILT; }
void World::RemoveObject(Ptr<WorldObject> worldObject) { UNBUILT; }
Ptr<Character> World::SpawnCharacter(const CharacterInfo& info, const Vector3& pos, TeamType team) { return UNBUILT; }
Ptr<Hero> World::SpawnHero(const Shared<HeroInstanceInfo>& info, const Vector3& pos) { return UNBUILT; }
void World::ClearBuildings() { UNBUILT; }
void World::ClearOnlyChunks() { UNBUILT; }
void World::ClearCharacters() { UNBUILT; }
void World::SetCharactersColorSchemes() { UNBUILT; }
void World::SetBuildingsColorSchemes() { UNBUILT; }
void World::EnableObjectUI(bool enable, bool caputre, bool includeInactive) { UNBUILT; }
void World::OnUpdateBuildingUpgradeArrows(BuildingType type) { UNBUILT; }
void World::RefreshRenderers(BuildingType type) { UNBUILT; }
void World::DebugMid() { UNBUILT; }
bool World::CanPlace(Ptr<Velmo::Environment> environment, int index) const { return UNBUILT; }
bool World::CanPlace(Ptr<Velmo::Environment> environment, int index, List<Ref<Chunk>>& chunks) const { return UNBUILT; }
bool World::CanPlace(Ptr<Velmo::Environment> environment, const List<Ref<Chunk>>& chunks) const { return UNBUILT; }
bool World::DidPlaceInsideMap(int position_index, int element_size) const { return UNBUILT; }
bool World::ContainsTouchChunk(int index, Ptr<const EnvironmentData> bData, int clickID) const { return UNBUILT; }
bool World::Place(Ptr<Velmo::Environment> environment, int index, bool regenerateChunkZoning) { return UNBUILT; }
bool World::OnUpdateChunks(Ptr<Velmo::Environment> environment, int index) { return UNBUILT; }
void World::OnForcePlace(Ptr<Velmo::Environment> environment, const Vector3& pos) { UNBUILT; }
bool World::PlaceRandomly(Ptr<Velmo::Environment> environment) { return UNBUILT; }
bool World::PlaceRandomly(Ptr<Velmo::Environment> environment, int preferClosest) { return UNBUILT; }
bool World::PlaceRandomly(Ptr<Velmo::Environment> environment, const Vector3& preferClosest) { return UNBUILT; }
bool World::PlaceNearPosition(Ptr<Velmo::Environment> environment, Vector2Int position) { return UNBUILT; }
Ptr<Velmo::Environment> World::AddBuildingLocally(Ptr<EnvironmentData> _data, int level, Ptr<Chunk> placingChunk) {
    return UNBUILT;
}
Ptr<Velmo::Environment> World::AddBuildingLocallyNear(Ptr<EnvironmentData> _data, int level,
                                                      Ptr<Velmo::Environment> whereToPlace) {
    return UNBUILT;
}
List<Velmo::Building*> World::GetBuildingsWithObstacle(bool onlyBattle, bool includeDecor, bool forceBroken) {
    return UNBUILT;
}
List<Velmo::Building*> World::GetBuildings(bool includeTraps, bool includeWalls, bool includeRedBlocks,
                                           bool includeObstacles) {
    return UNBUILT;
}
List<Velmo::Building*> World::GetRecruitmentBuildings() { return UNBUILT; }
List<RallyPoint*> World::GetRallyPointBuildings() { return UNBUILT; }
List<Trap*> World::GetTraps() { return UNBUILT; }
List<Velmo::Producer*> World::GetAllProducers() { return UNBUILT; }
List<Velmo::Producer*> World::GetProducers(ResourceType resourceType) { return UNBUILT; }
List<Velmo::Storage*> World::GetStorages(ResourceType resourceType) { return UNBUILT; }
Ptr<Velmo::Building> World::GetPlacedDecoration(const std::string& decorationId) { return UNBUILT; }
float World::GetGoldProductionBonus() { return UNBUILT; }
List<Velmo::Building*> World::GetLaboratory() { return UNBUILT; }
List<Velmo::Building*> World::GetAircraftFactory() { return UNBUILT; }
List<Velmo::Building*> World::GetInfantryFactory() { return UNBUILT; }
List<Velmo::Building*> World::GetVehicleFactory() { return UNBUILT; }
Ptr<Velmo::Building> World::GetBuilding(const std::string& uniqueId, bool includeDecor, bool forceBroken) {
    return UNBUILT;
}
Ptr<Velmo::Building> World::GetBuildingWithObsatcle(const std::string& uniqueId, bool includeDecor, bool forceBroken) {
    return UNBUILT;
}
Ptr<Velmo::Building> World::GetRandomBuilding(bool onlyBattle) { return UNBUILT; }
Ptr<RallyPoint> World::GetFreeArmyCamp(int spaceRequired) { return UNBUILT; }
std::optional<List<RallyPoint*>> World::GetListFreeArmyCamp(int spaceRequired) { return UNBUILT; }
std::optional<List<RallyPoint*>> World::GetAllArmyCamps() { return UNBUILT; }
List<RallyPoint*> World::GetRallyPoints() { return UNBUILT; }
Ptr<Velmo::Environment> World::GetEnvironment(const std::string& uniqueId) { return UNBUILT; }
List<Velmo::Environment*> World::GetEnvironmentsByData(Ptr<const EnvironmentData> data) { return UNBUILT; }
int World::GetBuildingCount(Ptr<const EnvironmentData> data, const std::string& specID) { return UNBUILT; }
List<HeroPedestal*> World::GetAllHeroesAltars() { return UNBUILT; }
List<RallyPoint*> World::GetAllSoldierAltars() { return UNBUILT; }
Ptr<Chunk> World::GetFreeRandomWorldChunk() { return UNBUILT; }
std::optional<Vector3> World::GetFreeRandomWorldPosition() { return UNBUILT; }
List<Vector3> World::OnGetFreeChunkVectorList() { return UNBUILT; }
List<Character*> World::GetCharactersInRadius(TeamType teamType, const Vector3& localPosition, float radius) {
    return UNBUILT;
}
Ptr<Character> World::GetCharacterInRadius(const Vector3& localPosition, float radius) { return UNBUILT; }
List<Velmo::Building*> World::GetBuildingsInRadius(TeamType teamType, const Vector3& localPosition, float radius) {
    return UNBUILT;
}
List<WorldObject*> World::GetKillables(TeamType teamType, const Vector3& localPosition, float radius) {
    return UNBUILT;
}
void World::OnClearAllWalls() { UNBUILT; }
void World::RefreshContainer(ResourceType resource) { UNBUILT; }
void World::RefreshContainer(Ptr<Velmo::Building> building) { UNBUILT; }
List<BuildingDataJson> World::ConvertBuildingsToData(const List<Velmo::Building*>& buildings) { return UNBUILT; }
void World::SaveWorld(const std::string& saveName, bool isProgress, bool isFromBuilder, bool leaveAfter,
                      const List<Shared<HeroInstanceInfo>>& capos) {
    UNBUILT;
}
Json World::GetDataJson() { return UNBUILT; }

Ptr<SceneObject> World::DebugChunk(Ptr<Chunk> chunk, const Color& color, float lifetime) { return UNBUILT; }
Ptr<SceneObject> World::DebugPos(const Vector3& pos, const Color& color, float lifetime) { return UNBUILT; }
