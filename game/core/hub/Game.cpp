/*
 * Brings up the hub, ties it to the account, the screen and the home data, and moves the game from
 * one world to another. Creation collects the managers; the first frame lists the windows and
 * hooks up the handlers; the home data then brings the features and refreshes the home buttons.
 * Both ways of changing worlds store the new settings first, clear a running battle, place the
 * home world, switch the HUD and tell the listeners. `isHomeWorld` and the current
 * `WorldSettingsData` are the state that these steps share, so they have to be set before anything
 * that reads them.
 */
#include "game/core/hub/Game.h"

#include "engine/draw/Camera.h"
#include "engine/platform/SignIn.h"
#include "game/account/Notifications.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/account/UIWindowSocialSubscriptions.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/GiftManager.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/StatsManager.h"
#include "game/boot/GameLogic.h"
#include "game/boot/SystemController.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/SpriticlePool.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/runtime/Features.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/HomeDataJson.h"
#include "game/devtools/TestingOpts.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/NewItemManager.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIGameTopBar.h"
#include "game/layout/WorldBuilder.h"
#include "game/render/input/Controls.h"
#include "game/render/renderers/EnvironmentSelectVisualizer.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/social/BattleLogManager.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/objects/Building.h"
#include "game/world/people/Citizen.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(Velmo::Game::PlayerVisuals, avatar, frame)
FIELDS(Velmo::Game, BASE(BaseBehaviour), _mainCamera, _uiCamera, _screenShaker, districtCanvas, PopupParent,
       honeyResource, CanvasTop, UISingleton, _environmentSelector, _primaryWorld, _combat, citizensManager,
       _transformSpawnScaler, playerVisuals, _controls, Tutorial, TestingOptions, maxCash, currentCash, maxFlowers,
       currentFlowers)

namespace Velmo {
Ref<Game> Game::Instance;
Ref<::DayCycleManager> Game::DayCycle;
Ref<::GiftManager> Game::GiftManager;
Ref<::Achievements> Game::Achievements;
Session<Shared<HomeDataJson>> Game::HomeData;

// Made with the hub, so `ChangeWorld` can clear the pool without testing for null.
Game::Game() : SpriticlePool(New<::SpriticlePool>()) {}

void Game::OnCreated() {
    BaseBehaviour::OnCreated();
    // A second hub takes over from the first: the older component is destroyed and `Instance`
    // points to the new one before any manager is looked up.
    if (Instance && Instance != this) Instance->Component::Destroy();
    Instance = this;
    // Without the loading screen, as in tests and for pictures, the large definitions are read now.
    if (Database::Instance && !Database::Instance->IsLoaded) Database::Instance->LoadNow();
    // Has to run before `SetServerHeroData`, which uses `HeroesManager` without a check.
    FindManagers();
    SetServerHeroData();
}

void Game::FindManagers() {
    // The type to look for is deduced from the field that is passed in, so a field's declared type
    // alone decides which component it gets.
    auto find = [this]<class T>(Ref<T>& manager) { manager = Object()->GetBelow<T>(); };
    find(LocalNotifications);
    find(HeroesManager);
    find(ArtilleryManager);
    find(FollowerManager);
    find(ChestManager);
    find(CollectionManager);
    find(DistrictLogic);
    find(NewItemManager);
    find(StatsManager);
    find(ProcessesManager);
    find(JobManager);
    find(WorldBuilder);
    find(WorldLoader);
    find(PowerManager);
    find(RecruitmentManager);
    find(AttachmentManager);
    find(BattleLogManager);
    find(DailyChallengeManager);
    find(EventsManager);
    find(DealManager);
    find(BoosterTimeManager);
    find(AllianceWarManager);
    find(SoloTournament);
    find(DayCycle);
    // This one and `GiftManager` are looked up with the hub's own `Get` and not with `GetBelow`.
    // The `::` is needed because the member of the same name hides the class.
    BenefitManager = Get<FamilyBenefits>();
    GiftManager = Get<::GiftManager>();
    find(Achievements);
    find(UserConsumableManager);
}

// Placeholders, until the server tells which heroes the player has.
void Game::SetServerHeroData() {
    // Emptied first, so that a repeated call gives one entry for each hero in the database and no
    // duplicates.
    HeroesManager->ServerData.Clear();
    for (auto& hero : Database::Characters()->HeroListData)
        HeroesManager->ServerData.Add(New<HeroServerDataItem>(hero->id(), 1, 0, false, "", "", "", -1));
}

void Game::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // Comes before the link handler is added, because that handler fetches its window through
    // `GameUI`.
    AssignWindows();
    RefreshDragThreshold();
    App::OnScreenChanged.Add(this, &Game::RefreshDragThreshold);  // the phone may be turned
    StatsManager->Initialize();
    auto& authen = GameLogic::Instance()->AuthenLogic;
    authen->CheckToRequireLinkAccount();
    authen->OnRequireLinkAccount.Add(this, &Game::OnRequireLinkAccount);
    // Whoever changes an upgrade calls this function object and needs no knowledge of the world.
    // It captures `this` and uses `_primaryWorld` unchecked, so it must not be called once the hub
    // is gone.
    OnChangeUpgradeSignal = [this] { _primaryWorld->OnUpdateBuildingUpgradeArrows(BuildingType::None); };
}

void Game::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    // `Features` stays empty until the home data has arrived, and a hub may be destroyed before
    // that.
    if (Features) Features->FPS->DestroyThis();
    // `GameLogic` is a singleton that can outlast this hub; a handler left there would be called
    // on a destroyed object.
    GameLogic::Instance()->AuthenLogic->OnRequireLinkAccount.Remove(this, &Game::OnRequireLinkAccount);
    StopRoutines();
}

void Game::AssignWindows() {
    // The list is rebuilt from what lies below `PopupParent`, so a second call adds no window
    // twice.
    GameUI::AllWindows.Clear();
    for (auto* window : PopupParent->Object()->GetAllBelow<UIWindow>(true)) GameUI::AllWindows.Add(window);
}

// The threshold follows the screen's height, which changes when the phone is turned: 1920 gives
// 50.88, so 51, while 1080 gives 28.62, so 29.
void Game::RefreshDragThreshold() { Pointers::SetThreshold(ToInt(RoundHalfEven(Input::ScreenSize().y * 0.0265f))); }

void Game::OnRequireLinkAccount() {
    Log::Debug("the account must be linked");
    if (!isHomeWorld) return;
    HoveringPopups::CloseAll();  // they would lie over it
    GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(false);
}

void Game::OnHomeDataLoaded(const Shared<HomeDataJson>& homeData) {
    HomeData = homeData;
    // Replaced with each load of home data, so the boosters and the FPS part have to be set up
    // again right after it.
    Features = New<::Features>();
    Features->UserBoosters->OnReceivedBoosters(homeData->boosters);
    Features->FPS->Initialize();
    SystemController::CheckAdvertPermissionState();
    // Has to be in place before the HUD is told to manage the subscriptions below.
    UISocialSubscriptionsView::Data = homeData->subEvent;
    HudManager::Instance->Home->OnManageSocialSubscriptions();
    HudManager::Instance->Home->ManageButtonStates();
}

bool Game::RunCoroutine(Routine routine) {
    if (!Instance) return false;
    Instance->StartRoutine(std::move(routine));
    return true;
}

void Game::CheckPower() { PowerManager->Refresh(); }

Ptr<UIGamePlayer> Game::PlayerUI() {
    // Looked up on first use, since the HUD may come later than the hub. Until then the result is
    // null and the next call tries again.
    if (!_playerUI && HudManager::Instance) _playerUI = HudManager::Instance->Home->GetElement<UIGamePlayer>();
    return _playerUI;
}

// ---- Worlds -------------------------------------------------------------------------------------------------------

Ptr<World> Game::SecondaryWorld() const {
    return WorldView::Instance ? WorldView::Instance->ActiveWorld.Get() : nullptr;
}

static void ClearRunningBattle() {
    if (auto battle = CSimulationWorld::CurrentCombat()) battle->Clear();
}

void Game::ChangeWorld(const WorldSettingsData& settings) {
    // Stored before all else, because `activeWorldSettings` reads the current settings from there
    // and not from the hub.
    WorldSettingsData::SetCurrent(settings);
    ClearRunningBattle();
    Log::Debug(Format("changing the world, home: {0}", settings.isHomeWorld));
    // Going from home to home stores the settings and clears the battle, but tells nobody.
    // `isHomeWorld` starts as false, so the first arrival at home runs the whole change.
    if (isHomeWorld && settings.isHomeWorld) return;

    isHomeWorld = settings.isHomeWorld;
    Velmo::Environment::Deselect(false);
    if (!isHomeWorld) {
        if (_combat && _combat->Helper) _combat->Helper->ResetTempStuff();
        SpriticlePool->Clear();
    }
    if (PrimaryWorld()) {
        // The home world stands at the origin when it is shown or defended in the tutorial;
        // otherwise it is moved to the parking place, by default 5000 below.
        bool atOrigin = isHomeWorld || settings.IsDefenseTutorial();  // that one is fought at home
        PrimaryWorld()->Object()->SetPosition(atOrigin ? Vector3() : _inactiveWorldPosition);
    }
    if (isHomeWorld) ComeHome();
    HudManager::Instance->SetTempalte(settings);
    OnPrimaryWorldChange(isHomeWorld);
    // `ActiveWorld` depends on `isHomeWorld`, so the event can only be built after the flag has
    // changed. For a world away from home it carries null while none is loaded.
    onEvent.FireEvent("GAME_WORLD_CHANGED", New<DataObject>("world", ActiveWorld()));
    OnWorldChanged_Internal(settings, false);
    if (!CSimulationHacks::IsTutorialDefense() && DayCycle) DayCycle->Refresh(true);
    // The home grid is also needed away from home when the settings ask for build mode.
    if ((isHomeWorld || settings.isBuildMode) && PathfindingJPS::instance) PathfindingJPS::instance->CreateHomeGrid();
}

void Game::ComeHome() {
    HeroesManager->PlaceHeroesOnAltars(true);
    // Null both without a home world and without headquarters in it; the ground level and the VIP
    // refresh are then skipped, while the rest still runs.
    if (auto headquarters = PrimaryWorld() ? PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters) : nullptr) {
        GroundChanger::SetLevel(headquarters->level(), false);
        UIGamePlayer::RefreshVipAvailability();  // they may have been finished meanwhile
    }
    Tweens::After(3.5f, this, [this] { CheckPower(); });
    if (RecruitmentManager) RecruitmentManager->CheckBackpackTransfer();
}

// Unlike `ChangeWorld`, this has no early way out and does not fire "GAME_WORLD_CHANGED";
// listeners hear of a battle through `OnWorldChanged` alone.
void Game::ChangeWorldToCombat(const WorldSettingsData& settings) {
    Log::Debug("changing to a battle");
    WorldSettingsData::SetCurrent(settings);
    ClearRunningBattle();
    isHomeWorld = settings.isHomeWorld;
    Velmo::Environment::Deselect(false);
    // Reads the settings stored above, so the order matters: with the old ones the test for the
    // defense tutorial would concern the previous world.
    if (PrimaryWorld()) SetWorldToInactivePosition(PrimaryWorld());
    HudManager::Instance->SetTempalte(settings);
    OnWorldChanged_Internal(settings, true);
    if (DayCycle) DayCycle->Refresh(false);
}

void Game::OnWorldChanged_Internal(const WorldSettingsData& settings, bool isBattle) {
    // Listeners run before the units are prepared. A battle at home, such as one whose settings
    // have `isHomeWorld` set, prepares none.
    OnWorldChanged.Raise(settings);
    Log::Debug("told the change of the world");
    if (isBattle && !settings.isHomeWorld) RecruitmentManager->PrepareUnitsForBattle();
}

void Game::OnPrimaryWorldChange(bool isPrimary) { Log::Debug(Format("home world: {0}", isPrimary)); }

void Game::SetWorldToInactivePosition(Ptr<World> world) {
    // In the defense tutorial the world is left where it stands, not moved to the origin.
    if (!activeWorldSettings().IsDefenseTutorial()) world->Object()->SetPosition(_inactiveWorldPosition);
}

void Game::SetWorldToActivePosition(Ptr<World> world) { world->Object()->SetPosition({}); }
}  // namespace Velmo
