#include "game/world/grid/World.h"

#include "engine/draw/Renderers.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/DataHelpers.h"
#include "game/economy/resources/CashManager.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/people/Citizen.h"
#include "game/world/people/EngineerHut.h"

FIELDS(World::PathFindingSettings, _costForward, _costDiagonal)
FIELDS(World, BASE(BaseBehaviour), _outline, _pathSettings)

std::array<float, 9> World::PathFindingSettings::costMatrix() const {
    float d = _costDiagonal, f = _costForward;
    return {d, f, d, f, 0, f, d, f, d};
}

// ---- The grid

void World::Initialize(const WorldSettingsData& settings, const Shared<VillageBaseJson>& commonJson) {
    _settings = settings;
    this->commonJson = commonJson;
    InitializeSize(settings);
}
void World::InitializeSize(const WorldSettingsData& settings) {
    totalChunks = Row() * Col();
    worldRootPosition = {0.5f - Col() / 2, 0, Row() / 2 - 0.5f};
    _unoccupiedChunks.Clear();
    _environments.Clear();
    cityTiles = WorldUtility::CreateArray(Row(), Col(), _unoccupiedChunks, this);
    for (auto& cell : cityTiles) {
        std::array<int, 9> around;
        for (int i = 0; i < 9; i++) {
            int h = cell->index.horizotal + i % 3 - 1, v = cell->index.vertical + i / 3 - 1;
            around[i] = PositionIsValid(h, v) ? h * Col() + v : -1;
        }
        cell->SetNeighbours(around);
    }
}

Ptr<Chunk> World::GetChunk(int index) const { return IndexIsValid(index) ? cityTiles[index].Get() : nullptr; }
Ptr<Chunk> World::GetChunk(int width, int length) const {
    return PositionIsValid(width, length) ? GetChunk(width * maxSizeHeight() + length) : nullptr;
}
Ptr<Chunk> World::GetChunk(Dimension position) const { return GetChunk(position.length(), position.width()); }
Ptr<Chunk> World::GetChunk(const Vector3& localPosition, bool clamp, bool log) const {
    int h = 0, v = 0;
    WorldUtility::WorldPositionToAxis(localPosition, h, v, this);
    return clamp ? GetChunk(Clamp(h, 0, Row() - 1), Clamp(v, 0, Col() - 1)) : GetChunk(h, v);
}
Dimension World::GetPosition(int index) const { return {GetLength(index), GetWidth(index)}; }

List<Ref<Chunk>> World::GetChunks(int position, int width, int height) const {
    return GetChunks(GetWidth(position), GetLength(position), width, height);
}
List<Ref<Chunk>> World::GetChunks(int horizontal, int vertical, int width, int height) const {
    List<Ref<Chunk>> chunks;
    for (int v = 0; v < width; v++)
        for (int h = 0; h < height; h++)
            if (auto chunk = GetChunk(horizontal + h, vertical + v)) chunks.Add(chunk);
    return chunks;
}
List<Ref<Chunk>> World::GetEnvironmentChunks(int index, Ptr<const EnvironmentData> data) const {
    return GetChunks(index, data->length(), data->size());
}
List<Ref<Chunk>> World::GetChunks(int index, int outline) const {
    List<Ref<Chunk>> chunks;
    outline = std::max(outline, 0);
    for (int h = -outline; h <= outline; h++)
        for (int v = -outline; v <= outline; v++) chunks.Add(GetChunk(GetWidth(index) + h, GetLength(index) + v));
    return chunks;
}
List<Ref<Chunk>> World::GetChunks(const List<int>& indexes, bool removeInvalid) const {
    List<Ref<Chunk>> chunks;
    for (int index : indexes) {
        auto chunk = GetChunk(index);
        if (!removeInvalid || (chunk && !chunks.Contains(chunk))) chunks.Add(chunk);
    }
    return chunks;
}
List<Ref<Chunk>> World::GetChunksInRadius(const Vector3& localPosition, float radius) const {
    List<Ref<Chunk>> chunks;
    Vector3 centre{localPosition.x, 0, localPosition.z};
    for (auto& cell : cityTiles)
        if (Distance(cell->localPosition(), centre) < radius + Chunk::Diagonal / 2) chunks.Add(cell.Get());
    return chunks;
}
Ptr<Chunk> World::GetUnoccupiedChunk() const {
    return _unoccupiedChunks[Random::Shared().Range(0, _unoccupiedChunks.Count())];
}
Ptr<Chunk> World::GetFirstFreeChunkInLine(const Vector3& start, const Vector3& direction) const {
    // Half a cell with each step along the longer axis.
    float step = 0.5f / std::max(std::abs(direction.x), std::abs(direction.z));
    for (int i = 1; i <= 50; i++) {
        Vector3 offset{float(RoundHalfEven(direction.x * step * i)), 0, float(RoundHalfEven(direction.z * step * i))};
        auto chunk = GetChunk(start + offset, true);
        if (!chunk || !chunk->containsEnvironment()) return chunk;
    }
    return nullptr;
}
bool World::isPrimaryWorld() const { return Velmo::Game::Instance && Player::PrimaryWorld() == this; }
bool World::IsCombatWorld() const {
    return _settings.IsDefaultCombat() || (isPrimaryWorld() && CSimulationHacks::IsTutorialDefense());
}

// ---- What is in it

void World::AddObject(Ptr<WorldObject> worldObject, const Vector3& localPosition) {
    if (!worldObject) return;
    if (auto before = worldObject->world()) before->RemoveObject(worldObject);
    worldObject->SetWorld(this);
    worldObject->Object()->SetParent(Object());
    worldObject->SetLocalPosition(localPosition);
    worldObject->onEvent.AddDispatcher(&onEvent);
    _objects.Add(worldObject);
    if (auto hero = As<Hero>(worldObject))
        _heroes.Add(hero);
    else if (auto environment = As<Velmo::Environment>(worldObject))
        _environments.Add(environment);
    if (As<Velmo::Building>(worldObject)) SetBuildingDirty();
}
static void Forget(World& world, Ptr<WorldObject> object) {
    object->onEvent.RemoveDispatcher(&world.onEvent);
    world._objects.Remove(object);
    if (auto hero = As<Hero>(object)) world._heroes.Remove(hero);
    if (auto environment = As<Velmo::Environment>(object)) world._environments.Remove(environment);
    if (As<Velmo::Building>(object)) world.SetBuildingDirty();
}
void World::RemoveObject(Ptr<WorldObject> worldObject) {
    if (!worldObject) return;
    hasLocalChangesUnsaved = true;
    worldObject->SetWorld(nullptr);
    Forget(*this, worldObject);
}

Ptr<Character> World::SpawnCharacter(const CharacterInfo& info, const Vector3& pos, TeamType team) {
    if (_settings.isReplay) return nullptr;
    auto character = Pooling::GetCharacter(info.id);
    if (!character) return nullptr;
    if (character->healthbar()) character->healthbar()->SetStyle(TeamType::Enemy);
    character->Object()->SetParent(nullptr);
    character->Object()->SetLocalScale(1);
    float height = character->charData->IsAirUnit() ? character->charData->unitGroundOffest : 0;
    Vector3 place = height == 0 ? pos : Vector3{pos.x - height / 2, height, pos.z - height / 2};
    AddObject(character, place);

    auto defender = New<UnitRecruitmentCombatContainer>(info);
    defender->uniqueId = "DEFENDER";
    defender->UnitsReadyToCombat = 0;
    defender->isSynced = false;
    defender->teamType = team;
    character->Initialize(defender, false);
    character->SetWorld(Velmo::Game::Instance->ActiveWorld());
    Velmo::Game::Instance->TransformSpawnScaler()->Add(character->Object());
    character->ReplayAddSpawn(place, -info.level);
    return character;
}
Ptr<Hero> World::SpawnHero(const Shared<HeroInstanceInfo>& info, const Vector3& pos) {
    if (_settings.isReplay) return nullptr;
    auto hero = Pooling::GetHero(info->id);
    if (!hero) return nullptr;
    hero->Object()->SetParent(nullptr);
    hero->Object()->SetLocalScale(1);
    AddObject(hero, pos);
    hero->Initialize(info, false);
    hero->SetWorld(Velmo::Game::Instance->ActiveWorld());
    Velmo::Game::Instance->TransformSpawnScaler()->Add(hero->Object());
    hero->ReplayAddSpawn(hero->Object()->Position(), -info->level);
    hero->RefreshLevelRenderer();
    return hero;
}

void World::ClearBuildings() {
    for (int i = _environments.Count() - 1; i >= 0; i--)
        if (Ref<Velmo::Building> building = As<Velmo::Building>(_environments[i])) {
            _environments.RemoveAt(i);
            building->Destroy();
        }
    onEvent.FireEvent("BUILDINGS_CLEARED", New<DataObject>());
    if (!_settings.isHomeWorld) OnClearAllWalls();
}
void World::ClearOnlyChunks() {
    for (auto& environment : _environments)
        if (environment && environment->isBuilding() && !environment->IsObstacle() &&
            !environment->EnvironmentIsBroken())
            environment->ClearChunks();
    SetBuildingDirty();
}
void World::ClearCharacters() {
    for (auto* character : Object()->GetAllBelow<Character>()) {
        if (auto hero = As<Hero>(character)) {
            _heroes.Remove(hero);
            hero->Object()->SetActive(false);
            Pooling::Universal()->ReturnSingleton(hero);
        } else if (As<Machinery>(character) || As<Infantry>(character)) {
            Pooling::ReturnObject(character->Object());
        } else {
            character->Destroy();
        }
    }
}

// ---- Looks

void World::SetCharactersColorSchemes() {
    auto dress = [](Ptr<Character> character) {
        if (character->LevelRenderer)
            character->LevelRenderer->SetColorScheme(Player::Current()->currentCharacterScheme);
    };
    for (auto& object : _objects) {
        if (auto character = As<Character>(object)) dress(character);
        if (auto camp = As<RallyPoint>(object))
            for (auto* unit : camp->GetAllUnits(false)) dress(unit);
    }
}
void World::SetBuildingsColorSchemes() {
    for (auto& object : _objects) {
        auto building = As<Velmo::Building>(object);
        if (!building || !building->renderer()) continue;
        building->renderer()->SetColorScheme(Player::Current()->currentBuildingScheme);
        building->renderer()->RefreshColorScheme();
    }
}

// Whoever moves about, or hovers over this object.
static List<Component*> Companions(Ptr<WorldObject> object, bool badges, bool includeInactive) {
    List<Component*> companions;
    auto hut = As<EngineerHut>(object);
    auto producer = As<Velmo::Producer>(object);
    if (As<Character>(object))
        companions.Add(object);
    else if (auto camp = As<RallyPoint>(object))
        companions.AddRange(camp->GetAllUnits(includeInactive));
    else if (hut)
        companions.AddRange(hut->workers);
    else if (badges && producer)
        companions.Add(producer->resourceCollector());
    return companions;
}
void World::EnableObjectUI(bool enable, bool caputre, bool includeInactive) {
    for (auto& object : _objects) {
        auto building = As<Velmo::Building>(object);
        bool isCampBusy = building && building->IsProcessingOutsidePrimaryWorld() && As<RallyPoint>(object);
        for (auto* companion : Companions(object, caputre, includeInactive))
            if (companion) companion->Object()->SetActive(enable && !isCampBusy);
        if (caputre && building)
            enable ? building->InitAmountIndicator() : building->DisableIndicator();  // most have nothing to tell
    }
    auto citizens = Velmo::Game::Instance->citizensManager;
    if (enable)
        citizens->SpawnCitizens();
    else
        citizens->RemoveCitizens();
}
void World::OnUpdateBuildingUpgradeArrows(BuildingType type) {
    for (auto* building : type == BuildingType::None ? GetBuildings(false, false, false) : GetBuildingsOfType(type))
        if (building->renderer()) building->renderer()->OnCheckUpgradeArrow();
}
void World::RefreshRenderers(BuildingType type) {
    for (auto* building : GetBuildingsOfType(type)) building->RefreshLevelRenderer();
}

Ptr<SceneObject> World::DebugChunk(Ptr<Chunk> chunk, const Color& color, float lifetime) {
    return DebugPos(chunk->localPosition(), color, lifetime);
}
Ptr<SceneObject> World::DebugPos(const Vector3& pos, const Color& color, float lifetime) {
    auto cube = SceneObject::MakeWith<engine::MeshRenderer>("Debug", Object());
    cube->mesh = engine::Mesh::Cube();
    cube->SetMaterial(Material::Make("Unlit"));
    cube->Own()->SetColor("_Color", color);
    cube->Object()->SetLocalPosition(pos);
    cube->Object()->Destroy(lifetime);
    return cube->Object();
}
void World::DebugMid() { DebugChunk(GetChunk(Row() / 2, Col() / 2), Color::Red, 4); }

// ---- Resources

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
// Only while the tutorial runs: later the server tells how much there is.
void World::RefreshContainer(ResourceType resource) {
    if (Tutorial::IsDone()) return;
    int64_t current = 0, maximum = 1500;
    for (auto* storage : GetStorages(resource)) {
        if (!storage->IsBuilt || storage->isBuildingConstructionProcessActive()) continue;
        current += storage->capacity();
        maximum += storage->levelData()->capacity;
    }
    if (auto headquarters = As<Velmo::Headquarters>(GetBuilding(BuildingType::VelmoHeadquarters)))
        current += headquarters->GetOverflow(resource);
    GetResourceContainer(resource)->Set(current, maximum);
    CashManager::RefreshResourceCollectorColors(resource);
}
void World::RefreshContainer(Ptr<Velmo::Building> building) {
    if (auto holder = As<ResourceBuilding>(building)) RefreshContainer(holder->resourceType());
    if (As<Velmo::Headquarters>(building))
        for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::MarketRuby})
            RefreshContainer(resource);
}
static void OnStorageUpgraded(World& world, Ptr<Velmo::Storage> storage) {
    world.RefreshContainer(storage);
    auto home = Player::PrimaryWorld();
    auto resource = storage->resourceType();
    if (!home->GetStorages(resource).Empty())
        home->GetResourceContainer(resource)->SetMaximum(Storages::TotalMaximumCapacity(resource));
}

void World::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    BaseBehaviour::OnEvent(eventType, eventData);
    if (eventType == "MONOBEHAVIOUR_DESTROYING") {
        if (auto object = As<WorldObject>(eventData->Get<BaseBehaviour*>("monobehaviour"))) Forget(*this, object);
    } else if (eventType == "ENVIRONMENT_INSERTED") {
        RefreshContainer(As<Velmo::Building>(eventData->Get<Velmo::Environment*>("environment")));
    } else if (eventType == "BUILDING_UPGRADE_FINISHED") {
        if (auto storage = As<Velmo::Storage>(eventData->Get<Velmo::Building*>("building")))
            OnStorageUpgraded(*this, storage);
    } else if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED") {
        auto storage = As<Velmo::Storage>(eventData->Get<Velmo::Building*>("resourceBuilding"));
        if (storage) RefreshContainer(storage->resourceType());
    }
}
