/*
 * Turns the records of a world into buildings that stand in it. PlaceIn finds the definition, asks
 * the rules whether this world may show it, makes an instance, gives it level, place, identity and
 * team, and then fills in what its kind needs. Buildings that found no room wait in UnbuiltStuff
 * until BuildWhatCouldOfNotBeenBuilt looks for a place near the middle. Two small components at
 * the end set the upgrade arrow on the ground plate and keep a model in front of a camera that
 * draws into a texture.
 */
#include "game/world/objects/BuildingGenerator.h"

#include "base/Digest.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Texture.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/render/renderers/FlagRender.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"

FIELDS(BuildingDynamicBase, upgradeArrow)
FIELDS(BuildingRenderTextureRenderer, _renderBuilding)
OPERATIONS(BuildingRenderTextureRenderer, CreateRenderBuilding)

Session<List<Ref<Velmo::Building>>> BuildingGenerator::UnbuiltStuff;

// ---- The rules of a world

TeamType BuildingGeneratorRules::GetTeamTypeBySettings(Ptr<World> w) {
    // Home, build mode and visits are peaceful and give Friendly. Every other world gives Enemy,
    // by which VipBonus later recognizes the defender.
    auto& settings = w->settings();
    return settings.isHomeWorld || settings.isBuildMode || settings.isVisit ? TeamType::Friendly : TeamType::Enemy;
}
// Only friends who visit see traps; an attacker meets only those that are ready.
bool BuildingGeneratorRules::CanPlaceInThisWorld(Ptr<World> w, Ptr<const BuildingData> data,
                                                 const BuildingDataJson& buildingObject) {
    // The rule concerns only traps and hidden cannons; other buildings are placed everywhere.
    // Members of the alliance who visit also miss those that are still in work, because only the
    // home world shows them.
    if (!As<const TrapData>(data) && !As<const HiddenCannonData>(data)) return true;
    auto& settings = w->settings();
    if (settings.isVisit && !settings.isAllianceVisit) return false;
    return settings.isHomeWorld || !buildingObject.isProcessing;
}

// ---- One record

static Ptr<BuildingData> DefinitionOf(int id) {
    // Every id is looked up among the buildings first. Only from 40000 on does a miss lead to the
    // decorations, so an unknown lower id gives null, which PlaceIn reports.
    auto data = Database::Buildings()->GetBuildingDataById(id);
    return data || id <= 39999 ? data : As<BuildingData>(Database::Decorations()->GetDecoration(id));
}
static Shared<EnvironmentImportData> ImportOf(const BuildingDataJson& record, bool isHome) {
    auto data =
        New<EnvironmentImportData>(record.capacity, record.stealing_coefficient, record.level, record.healthLost,
                                   record.isProcessing, record.replayID, record.linked_building, record.honey,
                                   record.flowers, record.isRepaired, record.boosted, record.state);
    // Only the home world's buildings count as synced from the start. A newly bought one gets this
    // mark in OnBought, once the server has given it an id.
    data->isSynced = isHome;
    return data;
}
static void Fill(ResourceBuilding& building, const WorldSettingsData& settings, const BuildingDataJson& record) {
    bool isLooted = settings.combatType == CombatType::Multiplayer || settings.combatType == CombatType::Raid;
    // At home the capacity is all that is needed. The rest of the function is about fights.
    if (settings.isHomeWorld) return building.SetCapacity(record.capacity);
    // In the old master league neither value is taken from the record, but the battle action below
    // is still assigned. Missions are the opposite of a normal raid in this: they get the action
    // and no capacity from the record.
    if (isLooted && !Player::OldMasterLeague()) {
        building.SetSecondaryWorldStealCoeficent(record.stealing_coefficient);
        building.SetCapacity(record.capacity);
    }
    if (isLooted || settings.combatType == CombatType::Mission) building.OnAssignBattleAction();
}
// The pattern shown where the player's own is not used: in missions, in replays without a recorded
// flag, and in the replay of a fight in which the flag was broken.
static constexpr const char* plainFlag = "70076";
void BuildingGenerator::OnInitializeFlagBase(Ptr<World> world, Ptr<Velmo::Building> building,
                                             const BuildingDataJson& buildingObject) {
    auto& settings = world->settings();
    std::string pattern = buildingObject.activeFlagPattern;
    bool isBroken = !buildingObject.isRepaired;
    auto battle = Player::Combat() ? Player::Combat()->Manager : nullptr;
    // Null outside a battle, so both branches that use it test it first.
    auto record = battle ? battle->ReplayData : nullptr;
    if (settings.isHomeWorld) {
        if (Player::Inventory()) Player::Inventory()->OnSetActiveFlag(pattern);
    } else if (settings.isReplay) {
        // The record already holds the plain flag if the real one was broken during the fight, so
        // a replay never shows the broken state itself.
        isBroken = false;
        pattern = record && !record->flagID.empty() ? record->flagID : plainFlag;
    } else if (settings.combatType == CombatType::Multiplayer || settings.combatType == CombatType::Raid) {
        // Writes down what a later replay has to show. The flag in the fight itself keeps its
        // pattern and its broken state. Visits match no branch and also show the values of the
        // record.
        if (record) record->flagID = isBroken ? plainFlag : pattern;
    } else if (settings.combatType == CombatType::Mission) {
        isBroken = false;
        pattern = plainFlag;
    }
    // Without a flag renderer nothing is drawn, but the inventory or the replay data have been
    // updated by then.
    if (auto flag = As<FlagRender>(building->renderer())) {
        flag->OnSetFlagState(isBroken);
        flag->OnChangeFlag(pattern);
    }
}

static BuildingGeneratorPlaceResponse Failed(const std::string& text) { return {.errorText = text}; }
// Changes the record it is given: level, position and unique id may be corrected, and the caller
// sees the result. A failure comes back as a text with no target.
BuildingGeneratorPlaceResponse BuildingGenerator::PlaceIn(Ptr<World> world, BuildingDataJson& buildingObject) {
    auto& record = buildingObject;
    auto& settings = world->settings();
    auto data = DefinitionOf(record.id);
    if (!data) return Failed(Format("No building data found ( {0} ) !", record.id));
    if (!BuildingGeneratorRules::CanPlaceInThisWorld(world, data, record))
        return Failed("Building cannot be seen in visit world!");
    auto building = data->GetBuildingInstance();
    if (!building) return Failed(Format("No building prefab found ( {0} ) !", record.id));
    // A record of level 0 is built as level 1.
    record.level = std::max(record.level, 1);
    building->SetWorld(world);
    building->IsBuilt = true;
    // The instance exists already, so it must be destroyed before the failure is returned, or it
    // would stay behind without a level.
    if (data->levelCount() == 0 || !building->SetLevel(record.level, true)) {
        building->Destroy();
        return Failed("Failed to set level for building!");
    }
    // Turns two coordinates into one cell number. With a height of 50, horizontal 3 and vertical 7
    // give 157.
    if (record.useAxis) record.position = record.horizontal * world->maxSizeHeight() + record.vertical;
    // Finding no room is not a failure: the building is set aside, the setup below goes on, and
    // the response still reports success.
    if (!world->Place(building, record.position, false)) UnbuiltStuff.Add(building);
    // Records without a real id get a new one here, before it is handed to the building.
    if (record.uniqueId.empty() || record.uniqueId == "test") record.uniqueId = NewGuid();
    building->SetImportData(ImportOf(record, settings.isHomeWorld), record.uniqueId,
                            BuildingGeneratorRules::GetTeamTypeBySettings(world));
    // The home world and a pure build mode leave the flag alone; fights, replays and visits take
    // it from the record.
    if (!settings.isHomeWorld && (!settings.isBuildMode || settings.isVisit))
        building->SetProcessingFlag(record.isProcessing);
    // uniqId and uniqueId are two different fields of the record. This one becomes specID, the
    // other was given to SetImportData above.
    building->specID = record.uniqId;
    building->decorationId = record.decorationId;
    if (auto holder = As<ResourceBuilding>(building))
        Fill(*holder, settings, record);
    else if (building->isFlag())
        OnInitializeFlagBase(world, building, record);
    if (auto hideout = As<FamilyHideout>(building)) {
        hideout->troops = record.units;
        hideout->OnInitRoofcampers();
        hideout->InitAmountIndicator();
    }
    building->InitFromJson(record);
    return {.isSuccesfull = true, .target = building};
}
void BuildingGenerator::BuildWhatCouldOfNotBeenBuilt() {
    auto world = Velmo::Game::Instance->ActiveWorld();
    // Walks over a copy, so changes to UnbuiltStuff during the loop cannot disturb it. Buildings
    // destroyed in the meantime are skipped.
    for (Ref<Velmo::Building> building : List<Ref<Velmo::Building>>(UnbuiltStuff)) {
        if (!building) continue;
        bool placed = world->PlaceNearMiddle(building);
        if (placed) building->OnMoved();
        // Only a building that found a place in the home world stays. In any other case it is
        // taken out of the world and destroyed.
        if (placed && world->settings().isHomeWorld) continue;
        world->RemoveObject(building);
        building->Destroy();
    }
}

// ---- The ground plate, and a building's picture

void BuildingDynamicBase::RefreshBaseMesh(int size) {
    Object()->SetActive(true);
    OnRefreshUpgradeArrwo(size);
}
void BuildingDynamicBase::OnRefreshUpgradeArrwo(int size) {
    // The arrow sits half a plate away from the middle on both axes: size 3 gives -1.5, 0.5, -1.5.
    // The float divisor keeps the half for odd sizes.
    upgradeArrow->SetLocalPosition({-size / 2.0f, 0.5f, -size / 2.0f});
    upgradeArrow->SetLocalScale(size == 1 ? 1 : 1.5f);
}
void BuildingRenderTextureRenderer::OnCreated() {
    // A camera must exist below this object. It draws into the new texture instead of onto the
    // screen.
    _camera = Object()->GetBelow<Camera>();
    _renderTextureNew = engine::RenderTexture::Make(360, 360);
    _camera->target = _renderTextureNew;
}
void BuildingRenderTextureRenderer::CreateRenderBuilding(int visualLvl) {
    if (visualLvl == lastLevel) return;
    // Noted before the checks, so a level without data is not tried again until another level has
    // been asked for.
    lastLevel = visualLvl;
    if (!_renderBuilding || !_renderBuilding->GetLevelData(visualLvl)) return;
    if (bRenderer) bRenderer->Object()->Destroy();
    // The data test above uses the level asked for, while the model follows the player's overrides
    // and may belong to another level.
    int level = PlayerInfo::CheckBuildingLevelOverrides(_renderBuilding->buildingType, visualLvl, true, 0, false);
    bRenderer = _renderBuilding->GetPrefabInstance(level);
    if (!bRenderer) return;
    bRenderer->Object()->SetParent(Object());
    bRenderer->Object()->SetLocalPosition({});
}
