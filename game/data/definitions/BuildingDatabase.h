#pragma once
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/data/definitions/BuildingData.h"

class BuildingDynamicBase;
class CsBuildingVisuals;
struct NetworkFiles_BuildingCombatConfigData;
enum class ResourceType;

struct PedestalMappingItemData {
    int pedestalId = 0;
    int heroId = 0;
};

// Which hero stands on which pedestal building.
struct PedestalMappingData {
    List<PedestalMappingItemData> pedestal_map;
    Map<int, int> Dictionary;   // pedestal building id to hero id
    Map<int, int> PedestalIds;  // hero id to pedestal building id

    void OnDeserialized();  // fills both maps; fails on an id that occurs twice
};

// Every building definition, and the pieces that buildings share.
class BuildingDatabase : public DataAsset {
public:
    Ref<BuildingDynamicBase> dynamicBasePrefab;
    Ref<SceneObject> Scafolding1x1;
    Ref<SceneObject> Scafolding2x2;
    Ref<SceneObject> Scafolding3x3;
    Ref<SceneObject> Scafolding4x4;
    Ref<SceneObject> Scafolding5x5;
    Ref<SceneObject> FocusOnBuilding;
    List<Ref<SceneObject>> wallConnection;  // by the wall's visual level, as the next
    List<Ref<SceneObject>> wallConnectionVertical;
    List<Ref<SceneObject>> wallConnectionHorizontal;
    List<Ref<BuildingData>> AllBuildings;
    Shared<NetworkFiles_BuildingCombatConfigData> _buildingCombatConfig;
    Shared<PedestalMappingData> pedestalMapping;
    int findById = 0;
    Ref<BuildingData> bData;
    std::string JSONTEMPLATE;
    Map<int, Ref<BuildingData>> _allBuildingDictionary;

    void CreateBuildingDataDictionary();
    bool GetBuildingData(int uniqueIdentifier, Ptr<BuildingData>& buildingData) const;
    Ptr<BuildingData> GetBuildingDataById(int id) const;
    static int GetUniqueBuildingType(BuildingType type);  // 0 for a kind without an id of its own
    Ptr<BuildingData> GetBuildingDataByType(BuildingType type) const {
        return GetBuildingDataById(GetUniqueBuildingType(type));
    }
    Ptr<BuildingData> mainBaseData() const { return GetBuildingDataById(HeadquartersId); }
    Ptr<BuildingData> GetStorageData(ResourceType resourceType) const;
    Shared<BuildingLevelData> GetBuildingLevelData(BuildingType buildingType, int level) const;
    Shared<NetworkFiles_BuildingCombatConfigData> BuildingCombatConfigData();
    void OnReceivedBuildingConfig(const Shared<NetworkFiles_BuildingCombatConfigData>& config) {
        _buildingCombatConfig = config;
    }
    Ptr<SceneObject> OnGetWallConnection(int index) const;
    Ptr<SceneObject> OnGetWallExtra(int index, bool vertical) const;
    void CreateConstructionScafolding(Ptr<CsBuildingVisuals> building, Ptr<SceneObject> parent);
    Ptr<SceneObject> CreateConstructionScafolding(Ptr<Velmo::Building> building, Ptr<SceneObject> parent);

    // ---- For developers
    void GetBuildingDataById();
    void OnExport();

    void OnLoaded() override { CreateBuildingDataDictionary(); }
};
