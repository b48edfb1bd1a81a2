/*
 * Runs the change from one world to another as a single routine. DoLoading resets the shared
 * flags, stops the load before it and starts Run, which covers the screen, makes the request,
 * waits for asyncDataReady, has the world built, waits for loadingFinished, loads the land and
 * uncovers. Requests talk to Run through those flags alone: BeginRequest clears them and
 * EndRequest stores the result. Each load has a number, and answers that belong to an older one
 * are dropped.
 */
#include "game/worldentry/loader/WorldLoader.h"

#include "game/account/Audio.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/boot/GameLogic.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/events/tournament/BoardScene.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/FlagRender.h"
#include "game/social/BattleReplayUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/people/Citizen.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(WorldLoader)

static constexpr const char* BattleScene = "CombatView";

// The steps and flags of one load. Run shares ownership, so they live as long as the routine needs
// them.
struct WorldLoader::Load {
    std::function<void()> request, onHidden, onData, onFailure;  // each may be missing
    bool hasAsyncData = false, isMatchmaking = false, isReturnHome = false;
};

WorldLoader::WorldLoader() : _landNFTPlayerDatas(New<LandNFT>()) {}

static Ptr<UltimateLoadingScreen> Cover() { return Velmo::Game::Instance->UISingleton->LoadingScreen(); }
Ptr<CombatHelper> WorldLoader::Battle() { return Player::Combat()->Helper; }

void WorldLoader::BuildBattle() { Battle()->CreateCombatSimulationWorld(); }

// Clearing takes back both flags, but setting raises just the first: the other has to wait until
// the cover is gone, in OnLoadingFinished.
void WorldLoader::SetLoadingFinished(bool finished) {
    _loadinFinished = finished;
    if (!finished) LoadingFinishedForReal = false;
}

// ---- The load ------------------------------------------------------------------------------------------------------

void WorldLoader::DoLoading(std::function<void()> immidiateAsyncProcess, std::function<void()> onHiddenAction,
                            std::function<void()> onDataRetrievedAction, std::function<void()> onAsyncDataRequestFail,
                            bool hasAsyncData, bool isMatchmaking, bool isReturnHome) {
    // Time scale and replay pause belong to the world that is being left and must not reach into
    // the next one.
    Time::SetScale(1);
    HudManager::Instance->Replay->OnResetPause();
    if (auto replay = HudManager::Instance->BattleReplay) replay->GoOn();
    Battle()->landNFT = New<LandNFT>();
    // A fresh land, so that the last opponent's doesn't show under the next base. Whoever wants to
    // fill it before the load gets that far must do so after DoLoading.
    _landNFTPlayerDatas = New<LandNFT>();
    _isMatchmakingLoading = isMatchmaking;
    _userHadEnough = false;
    asyncDataReady = false;
    // Assumed until a request says otherwise: a load without one counts as successful and gets its
    // land.
    multiplayerRequestSuccessfull = true;
    requestErrorMsg.clear();
    shouldLoop = false;
    _routineBattleWait.Stop();
    // From here on older answers no longer match. One that was asked for in load 4 is dropped when
    // it comes in load 5.
    loadNumber_++;
    loadingSequence.Stop();
    loadingSequence = StartRoutine(Run(
        New<Load>(Load{std::move(immidiateAsyncProcess), std::move(onHiddenAction), std::move(onDataRetrievedAction),
                       std::move(onAsyncDataRequestFail), hasAsyncData, isMatchmaking, isReturnHome})));
}

// A step that was not given counts as done.
static bool Step(const char* place, const std::function<void()>& step) { return !step || Guard(place, step); }

static void CenterWorlds() {
    WorldManager::Instance->Object()->SetPosition({});
    if (auto world = Velmo::Game::Instance->ActiveWorld()) world->Object()->SetPosition({});
}

static void CloseBattleSelection() {
    if (auto selection = GameUI::GetWindow<UIWindowBattleSelection>(); selection && selection->isOpen())
        selection->Close();
    GameUI::CloseAllWindows(false);
}

static void PrepareView() {
    // Behind the battle window nobody left the base, and nothing would bring the camera back.
    if (SimpleCamera::Instance && Cover()->IsActive) SimpleCamera::Instance->DoLoadPrep();
    if (TilemapTexture::Instance) TilemapTexture::Instance->StartTileMapAnimate(0);
    if (auto tutorial = Tutorial::Instance()) tutorial->CheckStateBetweenLoading(WorldSettingsData::Current());
}

Routine WorldLoader::Run(Shared<Load> load) {
    // A search started with the next button is not announced to the cover as matchmaking.
    bool showsSearch = load->isMatchmaking && !_isFromNextButton;
    Cover()->OnStart(LoadingColors::Default, showsSearch, load->isReturnHome, 0.5f);
    // As long as the fade given to the cover, so the old world isn't touched before that time is
    // over.
    co_await Seconds(0.5f);
    if (load->isReturnHome) {
        co_await UnloadSceneAsync(BattleScene);
        co_await EndOfFrame();
        // Collected after the battle scene is gone and the frame has ended, when its objects are
        // no longer in use.
        SystemController::ForceGC();
    }
    // A request that breaks off can't report its own end. Without this the wait for asyncDataReady
    // would go on for ever.
    if (!Step("asking for a world", load->request)) EndRequest(false, Words("error_invalid_building_data"));
    CenterWorlds();
    Step("hiding the old world", load->onHidden);

    bool hasFailed = false;
    if (load->hasAsyncData) {
        while (!asyncDataReady) co_await NextFrame();
        hasFailed = !multiplayerRequestSuccessfull;
    }
    if (hasFailed) {
        SystemMessages::AddWarningMessage(requestErrorMsg);
        Step("a failed load", load->onFailure);
    } else {
        // If home itself can't be built, going home would run into the same failure again and
        // again, so the load just counts as finished. From other worlds the player is sent home.
        if (!Step("building a world", load->onData)) load->isReturnHome ? SetLoadingFinished(true) : GoHome();
        if (load->onData && CSimulationHacks::IsTutorialDefense()) co_await Seconds(0.5f);
        while (!loadingFinished()) co_await NextFrame();
        // While the battle selection was open, OnStart left the cover alone. Now the selection
        // closes, so the cover has to go up here, before the new world is shown.
        if (load->isMatchmaking) {
            CloseBattleSelection();
            if (!WorldSettingsData::Current().isHomeWorld)
                Cover()->OnStart(LoadingColors::Default, showsSearch, false, 0.75f);
        }
    }
    if (multiplayerRequestSuccessfull) {
        // At home the player's own land counts, elsewhere the one that came with the base. Without
        // either, a default LandNFT picks the biome and rarity.
        auto owned = load->isReturnHome ? GameLogic::Instance()->AuthenLogic->landNFT() : _landNFTPlayerDatas;
        LandNFT land = owned ? *owned : LandNFT();
        StartRoutine(WorldManager::Instance->LoadLandByRarity(land.LandBiome(), land.LandRarity(), false));
        while (!WorldManager::Instance->IsLoaded) co_await NextFrame();
    }
    // Guarded, so that trouble with camera or tutorial can't leave the player behind the cover.
    Guard("the view of a new world", PrepareView);
    co_await Seconds(1);
    Cover()->OnFinish();
    while (!Cover()->IsLoadingComplete) co_await NextFrame();
    OnLoadingFinished(WorldSettingsData::Current());
}

// Returns at once if the scene isn't loaded, otherwise looks every frame until it has gone. The
// name is taken by value because the routine outlives the call.
Routine WorldLoader::UnloadSceneAsync(std::string sceneName) {
    if (!Scenes::IsLoaded(sceneName)) co_return;
    SceneLoader::UnloadScene(sceneName);
    while (Scenes::IsLoaded(sceneName)) co_await NextFrame();
}

void WorldLoader::OnLoadingFinished(const WorldSettingsData& settings) {
    Guard("the end of a load", [&] {
        // Leaves the guarded step, not the method: LoadingFinishedForReal is set for battles too,
        // and also when a step at home fails.
        if (!settings.isHomeWorld) return;
        if (auto deployBar = CombatInventory::Current()) deployBar->Disable();
        Velmo::Game::Instance->citizensManager->SpawnCitizens();
        OnSetHomeFlag();
    });
    LoadingFinishedForReal = true;
}

void WorldLoader::OnSetHomeFlag() {
    auto tutorial = Tutorial::Instance();
    // Until the tutorial is done the base flies a fixed flag instead of the one in the inventory.
    // No tutorial at all counts as done.
    bool isChosen = !tutorial || tutorial->tutorialIsDone();
    std::string flag = isChosen ? Player::Inventory()->CurrentFlagID() : "70076";
    for (auto* building : Player::PrimaryWorld()->GetBuildingsOfType(BuildingType::Flag))
        if (auto look = As<FlagRender>(building->renderer())) look->OnChangeFlag(flag);
}

// ---- The way home --------------------------------------------------------------------------------------------------

void WorldLoader::ForceLoadHome() {
    auto stayHome = [this] {
        // No battle flow builds a world on this way, so the step has to report the end itself, or
        // Run would keep waiting.
        SetLoadingFinished(true);
        if (auto home = WorldManager::Instance->GetWorldById(WorldId::primary)) home->ToggleAmbience(true);
        MusicManager::PlayHomeMusic();
        if (Battle()->isAllianceWarAttack && SceneLoader::SceneIsLoaded(AllianceWarScene::SceneName))
            AllianceWarScene::SetThingsThatNeedToBeSet();
        if (Battle()->isSoloTournamentAttack && SoloTournament::BoardScene::Instance)
            SoloTournament::BoardScene::SetThingsThatNeedToBeSet();
    };
    DoLoading({}, {}, stayHome, {}, false, false, true);
}
void WorldLoader::ReturnToHomeNow() { HudManager::Instance->Combat->ReturnHomeNow(false); }
void WorldLoader::GoHome() {
    // At home there is no battle to leave, so home is simply loaded again.
    if (WorldSettingsData::Current().isHomeWorld)
        Managers::WorldLoader()->ForceLoadHome();
    else
        HudManager::Instance->Combat->ReturnHomeNow(true);
}
void WorldLoader::OnHiddenAction() {
    if (Velmo::Game::Instance->IsDistrictsOpen) Velmo::Game::Instance->UISingleton->CloseDistricts(false);
}
int WorldLoader::DistrictIdToWorldId(const std::string& districtId) {
    // The districts' worlds are numbered in a row: index 0 gives district1 itself, index 3 the
    // world three numbers on.
    return int(WorldId::district1) + DistrictLogic::GetDistrictIndexById(districtId);
}

// ---- Requests ------------------------------------------------------------------------------------------------------

void WorldLoader::BeginRequest() {
    asyncDataReady = false;
    SetLoadingFinished(false);
}
void WorldLoader::EndRequest(bool successful, const std::string& error) {
    requestErrorMsg = error;
    multiplayerRequestSuccessfull = successful;
    // Run reads the result and the message as soon as it sees this flag, so both are stored
    // before.
    asyncDataReady = true;
}
void WorldLoader::Ask(const std::string& request, const Json& fields, Handler handler) {
    Network::Ask(request, fields, ForThisLoad(handler), false);
}
// Wraps a handler so that it runs at most once, and only in the load that asked. The mark is
// shared, since copies of the callback must agree on whether an answer has come.
ResponseCallback WorldLoader::ForThisLoad(Handler handler) {
    // Once: who was told that nobody answers has gone elsewhere when the answer comes after all.
    return Bound(this, [this, handler, load = loadNumber_, isAnswered = New<bool>()](HandledNetworkResponse& answer) {
        if (std::exchange(*isAnswered, true) || load != loadNumber_) {
            // The server may have opened a base for an answer that nobody waits for now;
            // LeaveUnseen gets it instead of the handler.
            if (answer.IsSuccessfull && answer.responseObject["openedAt"].Present()) LeaveUnseen(answer.responseObject);
            return;
        }
        RehearseFailure(answer);
        (this->*handler)(answer);
    });
}

bool WorldLoader::FailEverything() const {
    // The switch has no effect in a production build.
    return ServerFailed && !SystemController::Instance->configuration->ProductionBuild();
}
void WorldLoader::RehearseFailure(HandledNetworkResponse& response) const {
    if (FailEverything()) response = HandledNetworkResponse::Failed(ServerFailedResponse);
}
void WorldLoader::BuildLater(float seconds, std::function<void()> build) {
    BeginRequest();
    Tweens::After(seconds, this, [this, build, load = loadNumber_] {
        // Another load may have begun during the delay, and this world must not end that one's
        // request.
        if (load != loadNumber_) return;
        bool isBuilt = Guard("a world of this device", build);
        GameUI::CloseAllWindows(false);
        EndRequest(isBuilt, Words("error_invalid_building_data"));
    });
}
