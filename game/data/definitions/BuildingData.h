#pragma once
#include "engine/sound/Sound.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/rules/BuildingRequirement.h"

class AudioData;
class BuildingRenderer;
class ColorSchemeCollection;
class CsBuilding;
struct BasicData;
struct CsBaseStats;
struct LevelInfo;
enum class CharacterGroup;
namespace Velmo {
class Building;
}

// One level of a building.
struct BuildingLevelData {
    int hitpoints = 0;
    int power = 0;
    bool switchResource = false;  // may be paid in the other main resource
    int constructionCost = 0;
    int constructionTime = 0;  // seconds, before any reduction
    int mainBaseReq = 0;       // headquarters level
    int visualLevel = 0;       // counted from 1
    int powerRequired = 0;
    List<Rules::BuildingRequirement> upgradeReq;
    List<int> unlockCapo;
    List<int> unlockArtillery;
    List<int> unlockFollower;
    int startingAbilityPoints = 0;
    float damage = 0;  // a whole number
    float pushDistance = 0;
    int armCost = 0;
    float _effectDuration = 2;  // seconds
    int spawnUnitsCap = 0;
    float spawnInterval = 0;  // seconds
    int spawnUnits = 0;
    int spawnUnitLevel = 0;
    int gunsmithTokenSlots = 0;
    int maxAttachmentLevel = 0;
    int productionRate = 0;  // per hour
    int boostCost = 0;
    int capacity = 0;
    float goldProductionBonus = 0;
    int unitMaximumCapacity = 0;
    std::optional<float> _productionMultiplier;

    virtual ~BuildingLevelData() = default;
    virtual void UpdateBuildingLevelData(const LevelInfo& info);

    const List<int>& GetUnlockId(CharacterGroup group) const;
    int VisualLevel() const { return visualLevel; }
    float EffectDuration() const { return _effectDuration; }
    bool canBoost() const { return boostCost > 0; }
    int ConstructionTimeOriginal() const { return constructionTime; }
    int ConstructionTime() const;  // with the VIP and family reductions
};

// The definition of one kind of building: its identity and looks from content, its numbers from the configuration.
class BuildingData : public EnvironmentData {
public:
    float _rangeMin = 0;  // cells, as the next
    float _rangeMax = 0;
    float _delay = 0;
    float _splash = 0;
    float _attackSpeed = 1;  // seconds between two attacks
    int spawnUnit = -1;
    List<int> _available;  // how many may stand, by headquarters level from 1
    bool _useLocalLevelData = false;
    List<Shared<BuildingLevelData>> _levels;
    bool useAddressablesForLevels = false;
    List<Ref<SceneObject>> LevelPrefabs;
    List<engine::AssetRef<SceneObject>> LevelPrefabRefs;
    Ref<ColorSchemeCollection> buildingColorSchemes;
    Ref<AudioData> AttackShoot;
    Ref<AudioData> selectAudio;
    Ref<AudioData> placeAudio;
    engine::SoundSwitch switchGroup;
    bool IncludeInBuilder = true;
    BuildingGroup _buildingGroup = BuildingGroup::Resource;
    BuildingType buildingType = BuildingType::None;
    bool _renderLevel = true;
    ResourceType _constructionResource = ResourceType::Cash;
    Vector3 _hitpointsOffset;
    AttackType _defenseType = AttackType::Ground;
    DamageType _damageType = DamageType::Single;
    ResourceType _resourceType = ResourceType::Cash;
    Ref<SceneObject> BoostingParticle;
    bool positionRelativeColor = false;
    Shared<BasicData> sheetData;  // the configuration applied last

    float rangeMin() const { return _rangeMin; }
    float rangeMax() const { return _rangeMax; }
    float delay() const { return _delay; }
    float splashDamageRange() const { return _splash; }
    float AttackSpeed() const { return _attackSpeed; }
    const List<int>& available() const { return _available; }
    const List<Shared<BuildingLevelData>>& levels() const { return _levels; }
    BuildingGroup buildingGroup() const { return _buildingGroup; }
    bool RenderLevel() const { return _renderLevel; }
    ResourceType constructionResource() const { return _constructionResource; }
    Vector3 hitpointsOffset() const { return _hitpointsOffset; }
    AttackType defenseType() const { return _defenseType; }
    DamageType DmgType() const { return _damageType; }
    ResourceType resourceType() const { return _resourceType; }

    // ---- Configuration
    void OnParse(const Shared<BasicData>& dataToParse);
    virtual CsObjectType CombatObjectType() const;
    virtual std::optional<CsBaseStats> GetCombatSimulationData(int level) const;
    virtual void UpdateBuildingData(const Shared<BasicData>& dataToParse);

    // ---- Levels, counted from 1; the first and last stand for all beyond them
    Shared<BuildingLevelData> GetLevelData(int level, bool CanBeNull = false) const;
    Shared<BuildingLevelData> maxLevelData() const { return GetLevelData(levelCount()); }
    Shared<BuildingLevelData> minLevelData() const { return GetLevelData(1); }
    int MaximumLevel() const { return _levels.Count(); }
    int levelCount() const { return _levels.Count(); }
    List<int> GetUnitIdsSorted(CharacterGroup group) const;

    // ---- Counts and levels by headquarters level
    int GetAvailableCount(int level) const;
    int GetUnlockCount(int level) const;
    int availableArraySize() const { return _available.Count(); }
    int maxAvailable() const { return _available.Empty() ? 0 : _available.Last(); }
    int FirstCoreLevelWhenAvailable() const;
    int GetMainBaseLevelAtLargerAvaiable(int amount) const;
    int MaxLevelByHQ(int hqLevel) const;  // positions in the list of levels, from 0, as the next
    int FirstLevelByHQ(int hqLevel) const;
    int GetMainBaseRequiredLevel(int buildingLevel) const;
    int CurrentBuildingCount() const;

    // ---- Prices, power and texts
    int ShopPrice(bool oneInProgress = false) const { return GetLevelData(1)->constructionCost; }
    bool ShopSwitchResource() const { return GetLevelData(1)->switchResource; }
    int GetConstructionLevelExperiance(int level) const { return GetLevelData(level)->power; }
    int GetMaxPowerpoints() const { return GetCurrentPowerpoints(levelCount()); }
    int GetCurrentPowerpoints(int level) const;
    std::string ImagePath(int level, bool isThumbnail = false) const;
    std::string Type() const;  // the localised category
    bool IsDefenseData() const {
        return _buildingGroup == BuildingGroup::Defence || _buildingGroup == BuildingGroup::Traps;
    }
    bool IsResource() const { return _buildingGroup == BuildingGroup::Resource; }
    bool IncludeInNotifCheck() const {
        return buildingType != BuildingType::Generator && buildingType != BuildingType::FamilyHideout;
    }
    static Ptr<BuildingData> GetResearchBuilding(CharacterGroup group);

    // ---- Scene objects. Template positions count from 0, levels from 1.
    int GetLevelIndex(int level) const;
    Ptr<SceneObject> GetLevelPrefab(int levelIndex);
    Ptr<SceneObject> GetPrefabBuildDependant(int level, Ptr<Velmo::Building> b);
    Ptr<SceneObject> GetPrefabBuildDependant(int level, Ptr<CsBuilding> b);
    using EnvironmentData::GetPrefabInstance;
    Ptr<BuildingRenderer> GetPrefabInstance(int level,
                                            Ptr<Velmo::Building> b = nullptr);  // null when there is no model
    Ptr<BuildingRenderer> GetPrefabInstance(Ptr<CsBuilding> b);
    Ptr<Velmo::Building> GetBuildingInstance();  // the placed object, null when it isn't a building
    Ptr<BuildingRenderer> GetVisualForCombat(Ptr<CsBuilding> building);
    // Begins to place a new one in the home world; false when that isn't possible, which the player is told.
    bool Build(bool silent = false, int posIndex = -1, const std::string& specID = "",
               const std::string& decorationId = "", int level = 1, bool isSwitchResource = false);

protected:
    void OnDestroyed() override;
};
