#include "game/data/definitions/DecorationDatabase.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/config/BuildingRecords.h"

FIELDS(BaseDecorationData, BASE(BuildingData))
FIELDS(LandDecorationData, BASE(DataAsset), id, rarity, LevelsLeft, LevelsRight)
FIELDS(DecorationDatabase::LevelUpgradeCost, level, ruby)
FIELDS(DecorationDatabase::UpgradeCostData, common, rare, epic, legendary)
FIELDS(DecorationDatabase, BASE(DataAsset), landDecorations, baseDecorations, upgradeCostData)

bool BaseDecorationData::TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback) {
    return Build(false, -1, "", itemId, level, false);
}
Ptr<SceneObject> BaseDecorationData::GetLevelPrefab(int level) { return UNBUILT; }

std::string LandDecorationData::ReadableName() const {
    return StringExtensions::Translate(Format("decoration{0}_name", id));
}
std::string LandDecorationData::Description() const {
    return StringExtensions::Translate(Format("decoration{0}_desc", id));
}
std::string LandDecorationData::Rarity() const {
    switch (int(rarity)) {
        case 2:
            return "rare";
        case 3:
            return "epic";
        case 4:
            return "legendary";
        default:
            return "common";
    }
}
bool LandDecorationData::TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback) {
    return UNBUILT;
}
Ptr<SceneObject> LandDecorationData::GetLevelPrefab(int level) { return UNBUILT; }
Ptr<SceneObject> LandDecorationData::GetLevelPrefab(int level, bool isLeft) { return UNBUILT; }
void LandDecorationData::GetLevelPrefab(
    int level, bool isLeft, std::function<void(Ptr<SceneObject>, engine::AssetHandle<SceneObject>)> callback) {
    UNBUILT;
}
void LandDecorationData::OnDestroyed() {
    for (auto side : {&LevelsLeft, &LevelsRight})
        for (auto& model : *side) model.Release();
}

Ptr<IDecorationData> DecorationDatabase::GetDecoration(int id) const {
    if (id >= BaseDecorationIdStart) return baseDecorationMap.Get(id, nullptr).Get();
    return id < LandDecorationIdStart ? nullptr : landDecorationMap.Get(id, nullptr).Get();
}
void DecorationDatabase::LoadBaseDecorations(const std::string& directory) { UNBUILT; }
void DecorationDatabase::LoadUpgradeCostData(const std::string& json) { UNBUILT; }
int DecorationDatabase::GetUpgradeCostInRuby(int nextLevel, const std::string& rarity) const {
    if (!upgradeCostData) return 0;
    static const List<LevelUpgradeCost> none;
    auto& prices = rarity == "common"      ? upgradeCostData->common
                   : rarity == "rare"      ? upgradeCostData->rare
                   : rarity == "epic"      ? upgradeCostData->epic
                   : rarity == "legendary" ? upgradeCostData->legendary
                                           : none;
    int index = nextLevel - 2;
    return index < 0 || index >= prices.Count() ? 0 : prices[index].ruby;
}
void DecorationDatabase::OnLoaded() {
    if (landDecorationMap.Empty())
        for (auto& decoration : landDecorations) landDecorationMap.Add(decoration->id, decoration);
    if (baseDecorationMap.Empty())
        for (auto& decoration : baseDecorations) baseDecorationMap.Add(decoration->_id, decoration);
}

bool DecorationUtilities::IsDecorationItemPlaced(const std::string& decorationId, int decorationType) {
    return UNBUILT;
}
bool DecorationUtilities::IsDecorationTypePlaced(int decorationType) { return UNBUILT; }
Ptr<Velmo::Building> DecorationUtilities::GetPlacedDecoration(const std::string& decorationId,
                                                              Ptr<IDecorationData> decorationData) {
    return UNBUILT;
}
