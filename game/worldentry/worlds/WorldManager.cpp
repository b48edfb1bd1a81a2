/*
 * Switches between the worlds of the scene, gives the camera the limits of the one shown, and
 * loads the land around a base. Creation sets Instance; the first frame then shows the primary
 * world and starts loading the land that fits the player's record. SetActiveWorldById chooses
 * currentWorld, from which UpdateDragLimit takes the limits, and does so again when OnCameraLimits
 * fires. Loads share loadNumber_: beginning one raises it, and a running load that finds another
 * number stops.
 */
#include "game/worldentry/worlds/WorldManager.h"

#include "engine/sound/AudioSource.h"
#include "game/boot/GameLogic.h"
#include "game/boot/Loading.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/worlds/NewTutorialWorldIdentity.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(WorldIdentity, id, maxMapDragLimitHomeWorld, minMapDragLimitHomeWorld, maxMapDragLimitMultiplayer,
       minMapDragLimitMultiplayer, maxMapDragLimitMission, minMapDragLimitMission, maxMapDragLimitDefault,
       minMapDragLimitDefault, maxZoomLimitHomeWorld, minZoomLimitHomeWorld, maxZoomLimitMultiplayer,
       minZoomLimitMultiplayer, maxZoomLimitMission, minZoomLimitMission, maxZoomLimitDefault, minZoomLimitDefault,
       cameraMaxZoomOffset, AudioAmbianceParent, ambiances)
FIELDS(AmbienceHeight, highest)
OPERATIONS(AmbienceHeight, OnZoomChange)
FIELDS(DistrictWorldIdentity, BASE(WorldIdentity))
FIELDS(DynamicWorldIdentity, BASE(WorldIdentity))
FIELDS(WorldManager, worldHolder, allWorlds, worldBaseKey, tileMapPrefab, worldPrefabs)

// ---- One world -----------------------------------------------------------------------------------------------------

// Which of its four sets of limits holds.
enum class LimitSet { HomeWorld, Multiplayer, Mission, Default };
// The result is used as an index into the limit arrays below, so their order must match that of
// LimitSet.
static LimitSet CurrentLimits() {
    // Until the tutorial is done, the multiplayer limits hold whatever the combat type is.
    if (!Tutorial::IsDone()) return LimitSet::Multiplayer;
    switch (WorldSettingsData::Current().combatType) {
        case CombatType::None:
            return LimitSet::HomeWorld;
        case CombatType::Multiplayer:
            return LimitSet::Multiplayer;
        case CombatType::Mission:
            return LimitSet::Mission;
        default:
            return LimitSet::Default;
    }
}

Vector3 WorldIdentity::MaxMapDragLimit() const {
    bool isHome = WorldSettingsData::Current().isHomeWorld || CSimulationHacks::IsTutorialAttack1();
    // Checked before the combat type, so at home after the tutorial that type cannot select
    // another set.
    if (isHome && Tutorial::IsDone()) return maxMapDragLimitHomeWorld;
    const Vector3 limits[] = {maxMapDragLimitHomeWorld, maxMapDragLimitMultiplayer, maxMapDragLimitMission,
                              maxMapDragLimitDefault};
    return limits[int(CurrentLimits())];
}
Vector3 WorldIdentity::MinMapDragLimit() const {
    static constexpr const char* lines[] = {"Return Homeworld", "Return Mutliplayer", "Return Mission",
                                            "Return default"};
    if (Tutorial::IsDone()) Log::Debug(lines[int(CurrentLimits())]);
    const Vector3 limits[] = {minMapDragLimitHomeWorld, minMapDragLimitMultiplayer, minMapDragLimitMission,
                              minMapDragLimitDefault};
    return limits[int(CurrentLimits())];
}
float WorldIdentity::MinZoomLimit() const {
    const float limits[] = {minZoomLimitHomeWorld, minZoomLimitMultiplayer, minZoomLimitMission, minZoomLimitDefault};
    return limits[int(CurrentLimits())];
}
float WorldIdentity::MaxZoomLimit() const {
    const float limits[] = {maxZoomLimitHomeWorld, maxZoomLimitMultiplayer, maxZoomLimitMission, maxZoomLimitDefault};
    return limits[int(CurrentLimits())];
}

// Fades each source over one time unit, up to the volume last given to SetAmbianceAudioVolume or
// down to silence.
void WorldIdentity::ToggleAmbience(bool state) {
    for (auto& source : ambiances)
        if (source) Tweens::Volume(source, state ? _sfxVolume : 0, 1);
}
void WorldIdentity::SetAmbianceAudioVolume(float volume) {
    // Stored even without a parent object, because ToggleAmbience fades up to it.
    _sfxVolume = volume;
    if (!AudioAmbianceParent) return;
    for (auto* child : AudioAmbianceParent->Children())
        if (auto source = child->Get<engine::AudioSource>()) source->volume = volume;
}
// Zoom parts outside 0 to 1 are clamped: with highest at 20, a part of 0.5 puts the object at
// height 10 and a part of 1.5 at height 20.
void AmbienceHeight::OnZoomChange(float part) { Object()->SetLocalPosition({0, Clamp01(part) * highest, 0}); }
void WorldIdentity::ShowThisWorld() {
    // Changes only what is visible; currentWorld and the camera limits stay as they are, unlike in
    // SetActiveWorldById.
    for (auto& world : WorldManager::Instance->allWorlds) world->Object()->SetActive(world == this);
    auto world = Velmo::Game::Instance->ActiveWorld();
    if (!world) return;
    for (auto* building : world->GetBuildings()) building->MarketingSetBaseMesh(WorldId(id));
}

// ---- All worlds ----------------------------------------------------------------------------------------------------

Ptr<WorldIdentity> WorldManager::GetWorldById(int targetWorldId) const {
    // Gives null if no world has the id, so callers must check.
    auto world = allWorlds.Find([&](auto& world) { return world->id == targetWorldId; });
    return world ? world->Get() : nullptr;
}
// Null before a manager exists, or if the world with that id is of another type.
Ptr<PrimaryWorldIdentity> WorldManager::PrimaryWorld() {
    return Instance ? As<PrimaryWorldIdentity>(Instance->GetWorldById(WorldId::primary)) : nullptr;
}
Ptr<NewTutorialWorldIdentity> WorldManager::TutorialWorld() {
    return Instance ? As<NewTutorialWorldIdentity>(Instance->GetWorldById(WorldId::Tutorial)) : nullptr;
}

// A field of another size than usual brings its own limits.
static void FitToField(WorldIdentity& world) {
    // Without a battle's records the world keeps the limits it has.
    auto combat = Player::Combat();
    if (!combat || !combat->Helper || !combat->Helper->commonJson) return;
    auto& settings = combat->Helper->commonJson->settings;
    float height = float(settings.mapSizeHeight), width = float(settings.mapSizeWidth);
    // Height bounds x and width bounds z, while y is kept: a field 40 high and 30 wide allows x
    // from -40 to 40 and z from -30 to 30. Only the default set is overwritten, so it matters only
    // when CurrentLimits picks Default.
    world.minMapDragLimitDefault = {-height, world.minMapDragLimitDefault.y, -width};
    world.maxMapDragLimitDefault = {std::abs(height), world.maxMapDragLimitDefault.y, std::abs(width)};
}

static void ShowGroundOfHeadquarters() {
    auto game = Velmo::Game::Instance;
    auto world = game ? game->PrimaryWorld() : nullptr;
    auto headquarters = world ? world->GetBuilding(BuildingType::VelmoHeadquarters) : nullptr;
    // Passes false so that merely showing the world plays no particles.
    if (headquarters) GroundChanger::SetLevel(headquarters->level(), false);
}

// An id that matches no world hides them all and leaves currentWorld as it was.
void WorldManager::SetActiveWorldById(int targetWorldId) {
    for (auto& world : allWorlds) {
        bool shown = world->id == targetWorldId;
        if (shown) currentWorld = world;
        world->Object()->SetActive(shown);
    }
    bool isDynamic = targetWorldId == int(WorldId::dynamic);
    if (isDynamic && currentWorld) {
        // Must come before UpdateDragLimit, or the camera would get the limits from before the
        // fit.
        FitToField(*currentWorld);
        Log::Info("Dynamic ?");
    }
    UpdateDragLimit();
    if (targetWorldId == int(WorldId::primary)) ShowGroundOfHeadquarters();
}
void WorldManager::UpdateDragLimit() {
    // Does nothing until both the camera and a current world exist.
    if (SimpleCamera::Instance && currentWorld)
        SimpleCamera::Instance->SetCameraLimits(currentWorld->MinMapDragLimit(), currentWorld->MaxMapDragLimit(),
                                                currentWorld->MinZoomLimit(), currentWorld->MaxZoomLimit());
}

// ---- The land around a base ----------------------------------------------------------------------------------------

static void TellProgress(float target) {
    // The progress is read through a callback and counts as complete once the manager is gone.
    if (Loading::instance)
        Loading::instance->RegisterLoadingProgress(
            target, [] { return WorldManager::Instance ? WorldManager::Instance->LoadingProgress() : 1; });
}

bool WorldManager::AllLoaded() const {
    // An empty list counts as loaded, so a wait on it ends at once.
    return !worldLoadingHandlers.Find([](auto& load) { return !load.IsDone(); });
}

Routine WorldManager::LoadLandByRarity(ELandBiome worldBiome, ELandRarity worldRarity, bool isInit,
                                       std::function<void()> onComplete, std::function<void()> onFallBack) {
    // IsLoaded is set before the callback, so code called from it already sees the land as loaded.
    // A load that was replaced by a newer one never gets here and calls neither callback.
    auto finish = [this](const std::function<void()>& tell) {
        IsLoaded = true;
        if (tell) tell();
    };
    // Whoever begins a load ends the one before it, so that each land is placed once.
    int number = ++loadNumber_;
    // The same land is not loaded again, but the number has already been raised, so an older load
    // still running is stopped. The first load skips this shortcut.
    if (!isInit && CurrWorldBiome == worldBiome && CurrWorldRarity == worldRarity) {
        finish(onComplete);
        co_return;
    }
    Log::Info("[LoadingProgress] LoadBaseWorldObjects");
    IsLoaded = false;
    // One suffix serves both keys, so that the land and its tile map match.
    std::string land = "_" + ToTitleCase(ToText(worldBiome)) + "_" + ToTitleCase(ToText(worldRarity)) + ".prefab";
    List<std::string> keys{WORLD_AA_PATH + land, TILEMAP_AA_PATH + land};
    // The land plots come only with the first load. They are placed under the manager and not
    // under worldHolder, so a later change of land does not remove them.
    if (isInit) keys.Add(std::string(LANDPLOTS_AA_PATH) + ".prefab");
    worldLoadingHandlers.Clear();
    for (auto& key : keys) worldLoadingHandlers.Add(engine::AssetStore::Load<SceneObject>(key));
    // Leaves the last tenth of the progress for placing the copies.
    TellProgress(0.9f);
    while (number == loadNumber_ && !AllLoaded()) co_await NextFrame();
    if (number != loadNumber_) co_return;

    // One successful template is enough to go on. Only if all fail does the old land stay, which
    // is why it is unloaded after this check and not before.
    if (!worldLoadingHandlers.Find([](auto& load) { return load.Succeeded(); })) {
        Log::Error("no template of the land" + land + " could be loaded: the old land stays");
        finish(onFallBack);
        co_return;
    }
    UnloadBaseWorlObject();
    // Walks over a copy of the list, because a newer load may clear worldLoadingHandlers while
    // this one waits between frames.
    for (auto& load : List(worldLoadingHandlers)) {
        // The asset's name decides the parent, so renaming that prefab would put the plots where
        // the next land change destroys them.
        if (auto land = load.Result())
            land->Copy(land->name == "Prefab_LandPlots" ? Object() : worldHolder.Get());
        else
            Log::Error("the template " + load.Key() + " could not be loaded: " + load.Error());
        co_await EndOfFrame();
        // Checked after each wait, so a replaced load places nothing more.
        if (number != loadNumber_) co_return;
    }
    // Recorded only after the last template is handled, since the shortcut above relies on these
    // two values.
    CurrWorldBiome = worldBiome;
    CurrWorldRarity = worldRarity;
    TellProgress(1);
    Log::Info("[LoadingProgress] LoadBaseWorldObjects >> DONE");
    finish(onComplete);
}

float WorldManager::LoadingProgress() const {
    // Avoids a division by zero; nothing to load counts as done.
    if (worldLoadingHandlers.Empty()) return 1;
    float sum = 0;
    for (auto& load : worldLoadingHandlers) sum += load.Progress();
    // The plain mean of the handles: 1, 0.5 and 0 give 0.5.
    return sum / float(worldLoadingHandlers.Count());
}
void WorldManager::UnloadBaseWorlObject() {
    worldHolder->DestroyChildren();
    engine::AssetStore::ReleaseUnreferenced();
}

// For scenes with fixed lands.
Routine WorldManager::LoadBaseWorld() {
    // The tile map is optional and is loaded at once, before the waiting part begins.
    if (tileMapPrefab.IsSet())
        if (auto tiles = tileMapPrefab.LoadNow()) tiles->Copy(Object());
    auto load = engine::AssetStore::Load<SceneObject>(worldBaseKey);
    while (!load.IsDone()) {
        if (Loading::instance) Loading::instance->SetProgress(load.Progress() + 0.1f, Words("loading_world"));
        co_await NextFrame();
    }
    if (auto land = load.Result()) land->Copy(Object());
}
Routine WorldManager::LoadBaseWorldObjects() {
    Log::Info("[LoadingProgress] LoadBaseWorldObjects");
    // Shares its number with LoadLandByRarity, so either kind of load ends the other.
    int number = ++loadNumber_;
    IsLoaded = false;
    worldLoadingHandlers.Clear();
    for (auto& land : worldPrefabs) {
        Log::Info(land.key);
        worldLoadingHandlers.Add(land.Load());
    }
    TellProgress(0.9f);
    while (number == loadNumber_ && !AllLoaded()) co_await NextFrame();
    // Nothing is unloaded first, and a failed template is logged and skipped, so the rest still
    // appear and IsLoaded becomes true at the end.
    for (auto& load : List(worldLoadingHandlers)) {
        if (number != loadNumber_) co_return;
        if (auto land = load.Result())
            land->Copy(Object());
        else
            Log::Error("the template " + load.Key() + " could not be loaded: " + load.Error());
        co_await NextFrame();
    }
    TellProgress(1);
    Log::Info("[LoadingProgress] LoadBaseWorldObjects >> DONE");
    IsLoaded = true;
}

void WorldManager::OnCreated() {
    // A new manager replaces the former one, so that static callers reach a single instance.
    if (Instance) Instance->Destroy();
    Instance = this;
    WorldSettingsData::OnCameraLimits.Add(this, &WorldManager::UpdateDragLimit);
}
void WorldManager::OnFirstFrame() {
    // Runs before the land is loaded, so the primary world is already active when the copies
    // arrive.
    SetActiveWorldById(WorldId::primary);
    auto account = GameLogic::Instance()->AuthenLogic;
    // Without an account or a land record, a default LandNFT chooses the land.
    LandNFT land = account && account->landNFT() ? *account->landNFT() : LandNFT();
    // Passing true marks the first load, which adds the land plots and always loads, even if the
    // land equals the current values.
    firstLoad = StartRoutine(LoadLandByRarity(land.LandBiome(), land.LandRarity(), true));
}
