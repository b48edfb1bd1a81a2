/*
 * Finds decorations by id, places them, loads the model for a level and prices their upgrades.
 * OnLoaded turns the two lists into maps, and GetDecoration reads only those maps, so it finds
 * nothing before that. The id range tells land decorations from base ones: the former are handled
 * by LandPlotManager, the latter as buildings of the player's primary world. Upgrade prices and
 * the JSON of base decorations arrive separately through the two Load methods.
 */
#include "game/data/definitions/DecorationDatabase.h"

#include "engine/files/Files.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/player/Player.h"
#include "game/layout/LandPlotManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/grid/World.h"

FIELDS(BaseDecorationData, BASE(BuildingData))
FIELDS(LandDecorationData, BASE(DataAsset), id, rarity, LevelsLeft, LevelsRight)
FIELDS(DecorationDatabase::LevelUpgradeCost, level, ruby)
FIELDS(DecorationDatabase::UpgradeCostData, common, rare, epic, legendary)
FIELDS(DecorationDatabase, BASE(DataAsset), landDecorations, baseDecorations, upgradeCostData)

bool BaseDecorationData::TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback) {
    // Base decorations take the ordinary building path, so the outcome is simply what Build
    // returns.
    return Build(false, -1, "", itemId, level, false);
}
Ptr<SceneObject> BaseDecorationData::GetLevelPrefab(int level) {
    // BuildingData expects an index, not a level, hence the conversion. The class name in front is
    // needed too: without it this override would call itself forever.
    return BuildingData::GetLevelPrefab(GetLevelIndex(level));
}

// The key is built from the id, so decoration 20001 is named by the text "decoration20001_name".
std::string LandDecorationData::ReadableName() const { return Words(Format("decoration{0}_name", id)); }
std::string LandDecorationData::Description() const { return Words(Format("decoration{0}_desc", id)); }
std::string LandDecorationData::Rarity() const {
    // These names must match the ones GetUpgradeCostInRuby compares with. Any other number,
    // including 0, counts as common.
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
    return LandPlotManager::Instance->StartLandPlotSelection(itemId, this, level, resultCallback);
}
static void LogMissing(int index, const std::string& name) {
    Log::Error(Format("Failed to load asset at index {0} for {1}", index, name));
}
Ptr<SceneObject> LandDecorationData::GetLevelPrefab(int level) {
    if (level < 1 || LevelsLeft.Empty()) return nullptr;
    // Levels start at 1 and the last look serves all higher ones: with three looks, level 5 gives
    // min(5, 3) - 1 = 2. This overload knows the left side only.
    int index = std::min(level, LevelsLeft.Count()) - 1;
    if (LevelsLeft[index].IsSet()) return LevelsLeft[index].LoadNow();
    LogMissing(index, ReadableName());
    return nullptr;
}
Ptr<SceneObject> LandDecorationData::GetLevelPrefab(int level, bool isLeft) {
    // Unlike the overload without a side, this one goes on after the warning: level 0 is raised to
    // 1 and shows the first look.
    if (level < 1) Log::Warning("You are request level <= 0");
    auto& looks = isLeft ? LevelsLeft : LevelsRight;
    if (looks.Empty()) {
        Log::Error("Level config is empty");
        return nullptr;
    }
    auto& look = looks[Clamp(level, 1, looks.Count()) - 1];
    if (look.IsValid()) return look.LoadNow();
    Log::Error(Format("asset ref for level {0} invalid", level));
    return nullptr;
}
void LandDecorationData::GetLevelPrefab(
    int level, bool isLeft, std::function<void(Ptr<SceneObject>, engine::AssetHandle<SceneObject>)> callback) {
    // In this case the callback is never called, so a caller must not wait for it.
    if (level < 1 || LevelsLeft.Empty()) return;
    // The index is bounded by the left list but also used on the right one, so LevelsRight must
    // have at least as many entries.
    int index = std::min(level, LevelsLeft.Count()) - 1;
    auto& look = (isLeft ? LevelsLeft : LevelsRight)[index];
    // A model that is already loaded is delivered before this method returns; otherwise the
    // callback comes later. Callers must cope with both orders.
    if (look.Asset()) return callback(look.Asset(), look.Handle());
    // The name is worked out now and stored in the lambda, which therefore doesn't need this
    // object when the load ends.
    look.Load().OnDone([=, name = ReadableName()](engine::AssetHandle<SceneObject> load) {
        auto model = load.Result();
        // After a failed load the callback still runs, with a null model and a handle that has
        // been released.
        if (!model) {
            LogMissing(index, name);
            load.Release();
        }
        callback(model, load);
    });
}
void LandDecorationData::OnDestroyed() {
    for (auto side : {&LevelsLeft, &LevelsRight})
        for (auto& model : *side) model.Release();
}

Ptr<IDecorationData> DecorationDatabase::GetDecoration(int id) const {
    // The higher range is tested first: 45000 is looked up among base decorations, 25000 among
    // land ones, and 500 is neither and gives null.
    if (id >= BaseDecorationIdStart) return baseDecorationMap.Get(id, nullptr).Get();
    return id < LandDecorationIdStart ? nullptr : landDecorationMap.Get(id, nullptr).Get();
}
void DecorationDatabase::LoadBaseDecorations(const std::string& directory) {
    for (auto& decoration : baseDecorations) {
        // Each decoration has its own file named by its id, such as 40001.json. One without a file
        // is skipped silently and keeps the values it has.
        std::string path = Format("{0}/{1}.json", directory, decoration->_id);
        if (engine::Files::Exists(path))
            Guard(path, [&] {
                std::string text = engine::Files::Read(path);
                decoration->OnParse(New<BasicData>(FromJson<BasicData>(Json::Parse(text))));
                CombatTableManager::AddBuilding(text);  // armies walk around them
            });
    }
}
void DecorationDatabase::LoadUpgradeCostData(const std::string& json) {
    // Set before parsing, so there is an empty price table whatever the JSON holds. Anything but a
    // JSON object leaves the current prices alone; an object replaces all four lists at once.
    if (!upgradeCostData) upgradeCostData = New<UpgradeCostData>();
    if (auto prices = Json::Parse(json); prices.IsObject())
        upgradeCostData = New<UpgradeCostData>(FromJson<UpgradeCostData>(prices));
}
int DecorationDatabase::GetUpgradeCostInRuby(int nextLevel, const std::string& rarity) const {
    if (!upgradeCostData) return 0;
    // A static empty list lets the reference below bind to a real list in each case, without a
    // copy and without dangling.
    static const List<LevelUpgradeCost> none;
    auto& prices = rarity == "common"      ? upgradeCostData->common
                   : rarity == "rare"      ? upgradeCostData->rare
                   : rarity == "epic"      ? upgradeCostData->epic
                   : rarity == "legendary" ? upgradeCostData->legendary
                                           : none;
    // Level 1 costs nothing to reach, so prices start at level 2. With three entries, levels 2 to
    // 4 have a price; 1 and 5 give 0.
    int index = nextLevel - 2;
    return index < 0 || index >= prices.Count() ? 0 : prices[index].ruby;
}
void DecorationDatabase::OnLoaded() {
    // Filling only empty maps keeps a repeated call from adding the same decorations again.
    if (landDecorationMap.Empty())
        for (auto& decoration : landDecorations) landDecorationMap.Add(decoration->id, decoration);
    if (baseDecorationMap.Empty())
        for (auto& decoration : baseDecorations) baseDecorationMap.Add(decoration->_id, decoration);
}

static bool StandsOnLand(int decorationType) {
    // The upper bound is excluded: 20000 and 39999 stand on land, 40000 does not.
    return decorationType >= DecorationDatabase::LandDecorationIdStart &&
           decorationType < DecorationDatabase::BaseDecorationIdStart;
}
bool DecorationUtilities::IsDecorationItemPlaced(const std::string& decorationId, int decorationType) {
    if (StandsOnLand(decorationType)) return LandPlotManager::Instance->IsDecorationItemPlaced(decorationId);
    // Types below 20000 are no decorations and give false without asking the world.
    return decorationType >= DecorationDatabase::BaseDecorationIdStart &&
           Player::PrimaryWorld()->IsDecorationItemPlaced(decorationId);
}
bool DecorationUtilities::IsDecorationTypePlaced(int decorationType) {
    if (StandsOnLand(decorationType)) return LandPlotManager::Instance->IsDecorationTypePlaced(decorationType);
    return decorationType >= DecorationDatabase::BaseDecorationIdStart &&
           Player::PrimaryWorld()->IsDecorationTypePlaced(decorationType);
}
Ptr<Velmo::Building> DecorationUtilities::GetPlacedDecoration(const std::string& decorationId,
                                                              Ptr<IDecorationData> decorationData) {
    // Here the class of the data decides, not the id range as in the two checks above.
    if (As<LandDecorationData>(decorationData))
        return LandPlotManager::Instance->GetLandPlotByDecorationItemId(decorationId);
    return decorationData ? Player::PrimaryWorld()->GetPlacedDecoration(decorationId) : nullptr;
}
