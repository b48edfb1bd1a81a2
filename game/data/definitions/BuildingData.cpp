#include "game/data/definitions/BuildingData.h"

#include "game/account/Audio.h"
#include "game/combat/sim/objects/CsStats.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/quality/ColorScheme.h"

FIELDS(BuildingRequirement, id, amount, level)
FIELDS(BuildingLevelData, hitpoints, power, switchResource, constructionCost, constructionTime, mainBaseReq,
       visualLevel, powerRequired, upgradeReq, unlockCapo, unlockArtillery, unlockFollower, startingAbilityPoints,
       damage, pushDistance, armCost, _effectDuration, spawnUnitsCap, spawnInterval, spawnUnits, spawnUnitLevel,
       gunsmithTokenSlots, maxAttachmentLevel, productionRate, boostCost, capacity, goldProductionBonus,
       unitMaximumCapacity)
FIELDS(BuildingData, BASE(EnvironmentData), _rangeMin, _rangeMax, _delay, _splash, _attackSpeed, spawnUnit, _available,
       _useLocalLevelData, _levels, useAddressablesForLevels, LevelPrefabs, LevelPrefabRefs, buildingColorSchemes,
       AttackShoot, selectAudio, placeAudio, switchGroup, IncludeInBuilder, _buildingGroup, buildingType, _renderLevel,
       _constructionResource, _hitpointsOffset, _defenseType, _damageType, _resourceType, BoostingParticle,
       positionRelativeColor, sheetData)

void BuildingLevelData::UpdateBuildingLevelData(const LevelInfo& info) { UNBUILT; }
const List<int>& BuildingLevelData::GetUnlockId(CharacterGroup group) const {
    static const List<int> none;
    switch (group) {
        case CharacterGroup::Hero:
            return unlockCapo;
        case CharacterGroup::Infantry:
            return unlockFollower;
        case CharacterGroup::AircraftAndVehicles:
            return unlockArtillery;
        default:
            return none;
    }
}
int BuildingLevelData::ConstructionTime() const { return UNBUILT; }

// ---- Configuration

void BuildingData::OnParse(const Shared<BasicData>& dataToParse) { UNBUILT; }
void BuildingData::UpdateBuildingData(const Shared<BasicData>& dataToParse) { UNBUILT; }
CsObjectType BuildingData::CombatObjectType() const {
    switch (_buildingGroup) {
        case BuildingGroup::Resource:
            return CsObjectType::Resource;
        case BuildingGroup::Defence:
            return CsObjectType::Defense;
        case BuildingGroup::Walls:
            return CsObjectType::Wall;
        case BuildingGroup::Army:
            return CsObjectType::Army;
        case BuildingGroup::Obstacle:
        case BuildingGroup::Decoration:
            return CsObjectType::Untargetable;
        default:
            return CsObjectType::None;
    }
}
std::optional<CsBaseStats> BuildingData::GetCombatSimulationData(int level) const { return UNBUILT; }

// ---- Levels

Shared<BuildingLevelData> BuildingData::GetLevelData(int level, bool CanBeNull) const {
    return _levels.Empty() ? nullptr : _levels[Clamp(level, 1, _levels.Count()) - 1];
}
List<int> BuildingData::GetUnitIdsSorted(CharacterGroup group) const {
    List<int> ids;
    for (auto& level : _levels) ids.AddRange(level->GetUnlockId(group));
    return ids;
}

int BuildingData::GetAvailableCount(int level) const { return UNBUILT; }
int BuildingData::GetUnlockCount(int level) const {
    if (_available.Empty()) return 0;
    return level <= 1 ? _available[0] : GetAvailableCount(level) - GetAvailableCount(level - 1);
}
int BuildingData::FirstCoreLevelWhenAvailable() const {
    int first = _available.IndexOf(1);
    return first < 0 ? _available.Count() : first + 1;
}
int BuildingData::GetMainBaseLevelAtLargerAvaiable(int amount) const {
    for (int i = 0; i < _available.Count(); i++)
        if (_available[i] > amount) return i + 1;
    throw Error("No larger that this amount.");
}
int BuildingData::MaxLevelByHQ(int hqLevel) const {
    int last = 0;
    for (int i = 0; i < _levels.Count(); i++)
        if (_levels[i]->mainBaseReq <= hqLevel) last = i;
    return last;
}
int BuildingData::FirstLevelByHQ(int hqLevel) const {
    for (int i = 0; i < _levels.Count(); i++)
        if (_levels[i]->mainBaseReq <= hqLevel) return i;
    return 0;
}
int BuildingData::GetMainBaseRequiredLevel(int buildingLevel) const {
    auto level = GetLevelData(buildingLevel);
    return level ? level->mainBaseReq : 1;
}
int BuildingData::CurrentBuildingCount() const { return UNBUILT; }

int BuildingData::GetCurrentPowerpoints(int level) const {
    int sum = 0;
    for (int i = 0; i < level && i < _levels.Count(); i++) sum += _levels[i]->power;
    return sum;
}
std::string BuildingData::ImagePath(int level, bool isThumbnail) const {
    return Format(isThumbnail ? "{0}-{1}-thumbnail" : "{0}-{1}", _id, level);
}
std::string BuildingData::Type() const { return UNBUILT; }
Ptr<BuildingData> BuildingData::GetResearchBuilding(CharacterGroup group) {
    int id = group == CharacterGroup::Hero                  ? 5500
             : group == CharacterGroup::Infantry            ? 5112
             : group == CharacterGroup::AircraftAndVehicles ? 5104
                                                            : 0;
    return id ? Database::Buildings()->GetBuildingDataById(id) : nullptr;
}

// ---- Scene objects

int BuildingData::GetLevelIndex(int level) const {
    int count = useAddressablesForLevels ? LevelPrefabRefs.Count() : LevelPrefabs.Count();
    return count == 0 ? -1 : Clamp(level - 1, 0, count - 1);
}
Ptr<SceneObject> BuildingData::GetLevelPrefab(int levelIndex) { return UNBUILT; }
Ptr<SceneObject> BuildingData::GetPrefabBuildDependant(int level, Ptr<Velmo::Building> b) { return UNBUILT; }
Ptr<SceneObject> BuildingData::GetPrefabBuildDependant(int level, Ptr<CsBuilding> b) { return UNBUILT; }
Ptr<BuildingRenderer> BuildingData::GetPrefabInstance(int level, Ptr<Velmo::Building> b) { return UNBUILT; }
Ptr<BuildingRenderer> BuildingData::GetPrefabInstance(Ptr<CsBuilding> b) { return UNBUILT; }
Ptr<Velmo::Building> BuildingData::GetBuildingInstance() { return UNBUILT; }
Ptr<BuildingRenderer> BuildingData::GetVisualForCombat(Ptr<CsBuilding> building) { return UNBUILT; }
bool BuildingData::Build(bool silent, int posIndex, const std::string& specID, const std::string& decorationId,
                         int level, bool isSwitchResource) {
    return UNBUILT;
}
void BuildingData::OnDestroyed() {
    if (useAddressablesForLevels)
        for (auto& model : LevelPrefabRefs) model.Release();
}
