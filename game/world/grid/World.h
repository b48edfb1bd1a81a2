#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/util/ValueContainer.h"
#include "game/world/grid/Chunk.h"

class Barrier;
class EnvironmentData;
class Hero;
class HeroPedestal;
class RallyPoint;
class Trap;
class WorldObject;
enum class WorldId;
struct BuildingDataJson;
struct CharacterInfo;
struct Dimension;
struct HeroInstanceInfo;
struct VillageBaseJson;
enum class BuildingType;
enum class ResourceType;
namespace Velmo {
class Building;
class Producer;
class Storage;
}  // namespace Velmo

// The grid of one base and all that stands on it: the player's home, a visited or attacked base, a layout. A cell has a
// horizontal index h and a vertical index v; its cell index is h * height + v. The three outermost rows and columns on
// each side are the border, where only decorations of the land stand.
class World : public BaseBehaviour {
public:
    // What steps between cells cost.
    struct PathFindingSettings {
        float _costForward = 1;
        float _costDiagonal = 1.4142135f;
        std::array<float, 9> costMatrix() const;
    };
    // A side piece of a junction.
    struct WallSideExtra {
        Ref<Barrier> assignedA, assignedB;
        Ref<SceneObject> wallObject;
        std::string direction;  // "top", "bottom", "left" or "right"
    };
    // Where walls meet.
    struct WallConnection {
        Ref<SceneObject> wallObject;
        int wallLevel = 0;
        int nodeIndex = 0;
        Vector3 chunkVec;
        List<Ref<Barrier>> wallList;
        bool isWallForceCentred = false;
        List<Shared<WallSideExtra>> wallSideList;
    };

    WorldSettingsData _settings;
    Shared<VillageBaseJson> commonJson;  // none for the home world
    List<Shared<Chunk>> cityTiles;       // by cell index
    int totalChunks = 0;
    Vector3 worldRootPosition;           // of cell (0, 0)
    List<Ref<Chunk>> _unoccupiedChunks;  // every cell
    ValueContainer _honeyContainer{0, 0};
    ValueContainer _flowerContainer{0, 0};
    ValueContainer rubyContainer{0, INT32_MAX};
    ValueContainer marketRubyContainer{0, INT32_MAX};
    int _outline = 1;
    List<Ref<WorldObject>> _objects;  // in the order they were added, as the next
    List<Ref<Hero>> _heroes;
    List<Ref<Velmo::Environment>> _environments;
    Shared<PathFindingSettings> _pathSettings;
    bool hasLocalChangesUnsaved = false;
    List<Ref<Velmo::Building>> buildingsCache;  // by the cell index of their roots
    bool isBuildingDirty = false;
    float goldProductionBonus = -1;  // -1: not computed
    List<Shared<WallConnection>> wallConnections;
    Map<Shared<ChunkConnection>, Ref<SceneObject>> barrierConnections;
    Map<Ref<Chunk>, Ref<SceneObject>> pillars;

    const WorldSettingsData& settings() const { return _settings; }
    const List<Ref<WorldObject>>& objects() const { return _objects; }
    const List<Ref<Velmo::Environment>>& environments() const { return _environments; }

    // ---- The grid
    void Initialize(const WorldSettingsData& settings, const Shared<VillageBaseJson>& commonJson = {});
    void InitializeSize(const WorldSettingsData& settings);
    int maxSizeWidth() const { return _settings.sizeWidth; }
    int maxSizeHeight() const { return _settings.sizeHeight; }
    int Row() const { return maxSizeWidth(); }
    int Col() const { return maxSizeHeight(); }
    int ChunkCount() const { return totalChunks; }
    Vector3 TopLeft() const { return GetChunk(0, 0)->worldPosition(); }
    Vector3 TopRight() const { return GetChunk(0, Col() - 1)->worldPosition(); }
    Vector3 BotLeft() const { return GetChunk(Row() - 1, 0)->worldPosition(); }
    Vector3 BotRight() const { return GetChunk(Row() - 1, Col() - 1)->worldPosition(); }
    Vector3 GetTilePosition(int width, int height) const {
        return {worldRootPosition.x + height, 0, worldRootPosition.z - width};
    }
    Ptr<Chunk> GetChunk(int index) const;              // null outside the grid, as the next
    Ptr<Chunk> GetChunk(int width, int length) const;  // h, v
    Ptr<Chunk> GetChunk(Dimension position) const;
    // The cell below a local position, clamped into the grid when asked.
    Ptr<Chunk> GetChunk(const Vector3& localPosition, bool clamp = false, bool log = false) const;
    bool IndexIsValid(int index) const { return index >= 0 && index < totalChunks; }
    bool PositionIsValid(int width, int length) const {
        return width >= 0 && width < maxSizeWidth() && length >= 0 && length < maxSizeHeight();
    }
    int GetWidth(int index) const { return index / maxSizeHeight(); }
    int GetLength(int index) const { return index % maxSizeHeight(); }
    Dimension GetPosition(int index) const;
    int GetIndex(Vector2Int pos) const { return pos.y * maxSizeHeight() + pos.x; }  // x is v
    // The cells of a rectangle that starts at a cell: `width` along v, `height` along h. Without those off the grid.
    List<Ref<Chunk>> GetChunks(int position, int width, int height) const;
    List<Ref<Chunk>> GetChunks(int horizontal, int vertical, int width, int height) const;
    List<Ref<Chunk>> GetEnvironmentChunks(int index,
                                          Ptr<const EnvironmentData> data) const;  // a footprint, its root first
    List<Ref<Chunk>> GetChunks(int index, int outline) const;  // the square around a cell, with nones off the grid
    List<Ref<Chunk>> GetChunks(const List<int>& indexes, bool removeInvalid) const;
    List<Ref<Chunk>> GetChunksInRadius(const Vector3& localPosition, float radius) const;
    Ptr<Chunk> GetUnoccupiedChunk() const;  // any cell
    Ptr<Chunk> GetFirstFreeChunkInLine(const Vector3& start, const Vector3& direction) const;
    bool isPrimaryWorld() const;
    bool IsCombatWorld() const;
    Vector3 randomOutlinePosition() const { return {}; }

    // ---- What is in it
    void AddObject(Ptr<WorldObject> worldObject, const Vector3& localPosition = {});
    void RemoveObject(Ptr<WorldObject> worldObject);
    Ptr<Character> SpawnCharacter(const CharacterInfo& info, const Vector3& pos, TeamType team);  // null in a replay
    Ptr<Hero> SpawnHero(const Shared<HeroInstanceInfo>& info, const Vector3& pos);
    const List<Ref<Velmo::Building>>& Buildings();
    void RefreshBuildings();
    void SetBuildingDirty() { isBuildingDirty = true; }
    void RefreshBuildingBonuses() { goldProductionBonus = -1; }
    void ClearBuildings();
    void ClearAll() { ClearBuildings(); }
    void ClearOnlyChunks();  // the objects stay
    void ClearCharacters();
    void SetCharactersColorSchemes();
    void SetBuildingsColorSchemes();
    void EnableObjectUI(bool enable, bool caputre, bool includeInactive);
    void OnUpdateBuildingUpgradeArrows(BuildingType type);  // `None`: of all
    void RefreshRenderers(BuildingType type);
    Ptr<SceneObject> DebugChunk(Ptr<Chunk> chunk, const Color& color, float lifetime);
    Ptr<SceneObject> DebugChunk(int id, const Color& color, float lifetime) {
        return DebugChunk(GetChunk(id), color, lifetime);
    }
    Ptr<SceneObject> DebugPos(const Vector3& pos, const Color& color, float lifetime);
    void DebugMid();

    // ---- Placing
    bool CanPlace(Ptr<Velmo::Environment> environment, int index) const;
    bool CanPlace(Ptr<Velmo::Environment> environment, int index, List<Ref<Chunk>>& chunks) const;
    bool CanPlace(Ptr<Velmo::Environment> environment, const List<Ref<Chunk>>& chunks) const;
    bool DidPlaceInsideMap(int position_index, int element_size) const;
    bool ContainsTouchChunk(int index, Ptr<const EnvironmentData> bData, int clickID) const;
    bool Place(Ptr<Velmo::Environment> environment, int index, bool regenerateChunkZoning);
    bool OnUpdateChunks(Ptr<Velmo::Environment> environment, int index);
    void OnForcePlace(Ptr<Velmo::Environment> environment, const Vector3& pos);  // without taking cells
    bool PlaceRandomly(Ptr<Velmo::Environment> environment);
    bool PlaceRandomly(Ptr<Velmo::Environment> environment,
                       int preferClosest);  // the first fitting index from there on
    bool PlaceRandomly(Ptr<Velmo::Environment> environment, const Vector3& preferClosest);
    bool PlaceNearPosition(Ptr<Velmo::Environment> environment, Vector2Int position);  // x is v
    bool PlaceNearMiddle(Ptr<Velmo::Environment> environment) {
        return PlaceNearPosition(environment, {maxSizeWidth() / 2, maxSizeHeight() / 2});
    }
    Ptr<Velmo::Environment> AddBuildingLocally(Ptr<EnvironmentData> _data, int level, Ptr<Chunk> placingChunk);
    Ptr<Velmo::Environment> AddBuildingLocallyNear(Ptr<EnvironmentData> _data, int level,
                                                   Ptr<Velmo::Environment> whereToPlace);

    // ---- Finding buildings, ordered by the cell index of their roots
    List<Velmo::Building*> GetBuildings(bool onlyBattle = false, bool includeDecor = false, bool forceBroken = false);
    List<Velmo::Building*> GetBuildingsWithObstacle(bool onlyBattle, bool includeDecor, bool forceBroken);
    List<Velmo::Building*> GetBuildings(bool includeTraps, bool includeWalls, bool includeRedBlocks,
                                        bool includeObstacles);
    List<Velmo::Building*> GetBuildingsOfType(BuildingType buildingType);
    List<Velmo::Building*> GetBuildingsById(int buildingId);  // by their definition
    int GetBuildingCount(BuildingType buildingType) { return GetBuildingsOfType(buildingType).Count(); }
    Ptr<Velmo::Building> GetBuildingByType(BuildingType buildingType);
    Ptr<Velmo::Building> GetBuilding(BuildingType buildingType) { return GetBuildingByType(buildingType); }
    Ptr<Velmo::Building> GetBuildingById(int id);
    List<Velmo::Building*> GetBuildingsByConditions(bool excludeLocal);
    List<Velmo::Building*> GetRecruitmentBuildings();
    List<RallyPoint*> GetRallyPointBuildings();
    List<Trap*> GetTraps();
    List<Velmo::Producer*> GetAllProducers();
    List<Velmo::Producer*> GetProducers(ResourceType resourceType);
    List<Velmo::Storage*> GetStorages(ResourceType resourceType);
    Ptr<Velmo::Building> GetPlacedDecoration(const std::string& decorationId);
    bool IsDecorationItemPlaced(const std::string& decorationId) { return GetPlacedDecoration(decorationId); }
    Ptr<Velmo::Building> GetPlacedDecorationType(int decorationType) { return GetBuildingById(decorationType); }
    bool IsDecorationTypePlaced(int decorationType) { return GetPlacedDecorationType(decorationType); }
    float GetGoldProductionBonus();
    List<Velmo::Building*> GetLaboratory();
    List<Velmo::Building*> GetAircraftFactory();
    List<Velmo::Building*> GetInfantryFactory();
    List<Velmo::Building*> GetVehicleFactory();
    // By class; their headers are needed there.
    template <class T>
    Ptr<T> GetBuilding(const std::string& hashId = "") {
        for (auto* building : GetBuildings(false, false, false))
            if (auto match = As<T>(building); match && (hashId.empty() || match->hashId() == hashId)) return match;
        return nullptr;
    }
    template <class T>
    List<T*> GetBuildings() {
        List<T*> found;
        for (auto* building : GetBuildings(false, false, false))
            if (auto match = As<T>(building)) found.Add(match);
        return found;
    }
    Ptr<Velmo::Building> GetBuilding(const std::string& uniqueId, bool includeDecor, bool forceBroken);
    Ptr<Velmo::Building> GetBuildingWithObsatcle(const std::string& uniqueId, bool includeDecor, bool forceBroken);
    Ptr<Velmo::Building> GetRandomBuilding(bool onlyBattle = true);
    Ptr<RallyPoint> GetFreeArmyCamp(int spaceRequired);
    std::optional<List<RallyPoint*>> GetListFreeArmyCamp(int spaceRequired);  // none without any camp, as the next
    std::optional<List<RallyPoint*>> GetAllArmyCamps();
    List<RallyPoint*> GetRallyPoints();

    // ---- Finding the rest
    Ptr<Velmo::Environment> GetEnvironment(const std::string& uniqueId);
    List<Velmo::Environment*> GetEnvironmentsByData(Ptr<const EnvironmentData> data);
    int GetBuildingCount(Ptr<const EnvironmentData> data) { return GetEnvironmentsByData(data).Count(); }
    int GetBuildingCount(Ptr<const EnvironmentData> data, const std::string& specID);
    List<HeroPedestal*> GetAllHeroesAltars();
    List<RallyPoint*> GetAllSoldierAltars();
    Ptr<Chunk> GetFreeRandomWorldChunk();  // outside the zone around the buildings
    std::optional<Vector3> GetFreeRandomWorldPosition();
    List<Vector3> OnGetFreeChunkVectorList();
    List<Character*> GetCharactersInRadius(TeamType teamType, const Vector3& localPosition, float radius);
    Ptr<Character> GetCharacterInRadius(const Vector3& localPosition, float radius);  // the nearest
    List<Velmo::Building*> GetBuildingsInRadius(TeamType teamType, const Vector3& localPosition, float radius);
    List<WorldObject*> GetKillables(TeamType teamType, const Vector3& localPosition, float radius);

    // ---- Extra wall models. Walls join by their own sides; these tables stay empty.
    void AddBarrierConnection(const Shared<ChunkConnection>& connection);
    void RemoveBarierConnection(const Shared<ChunkConnection>& connection);
    void RemoveBarierConnections(const List<Shared<ChunkConnection>>& toRemove);
    void ClearBarierConnections();
    void AddPillar(Ptr<Chunk> chunk);
    void RemovePillar(Ptr<Chunk> chunk);
    void OnCheckSidePillars(Ptr<Chunk> chunk);
    void RefreshBarrierConnection(const Shared<ChunkConnection>& connection);
    void OnAddWallConnection(Ptr<Barrier> buildingA, Ptr<Barrier> buildingB, const Vector3& pos, int nodeIndex,
                             const std::string& extraPosition);
    void OnRemoveWallConnection(Ptr<Barrier> building);
    void OnClearAllWalls();
    void OnCheckForcedCenter(const Shared<WallConnection>& wallC);
    List<Shared<ChunkConnection>> GetConnectableChunks(Ptr<Barrier> wall, Ptr<Chunk> chunk);

    // ---- Resources
    ValueContainer& honeyContainer() { return _honeyContainer; }
    ValueContainer& CashContainer() { return _honeyContainer; }
    ValueContainer& EnergyContainer() { return _flowerContainer; }
    Ptr<ValueContainer> GetResourceContainer(ResourceType resourceType);  // fails for any but the four
    void RefreshContainer(ResourceType resource);                         // from the storages, while the tutorial runs
    void RefreshContainer(Ptr<Velmo::Building> building);

    // ---- Saving
    List<BuildingDataJson> ConvertBuildingsToData(const List<Velmo::Building*>& buildings);
    List<BuildingDataJson> ConvertCurrentBuildingsToData();
    void SaveWorld(const std::string& saveName, bool isProgress, bool isFromBuilder, bool leaveAfter,
                   const List<Shared<HeroInstanceInfo>>& capos = {});
    Json GetDataJson();

    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
};
