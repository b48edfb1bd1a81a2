/*
 * Turns the server's home document into a running home screen, and brings a standing one up to
 * date after a reconnect. The first run of InitializeHomeData takes the player, builds and fills
 * the base, then starts the screens, chat and tutorial and fades out the loading screen. A later
 * run on the same connector goes to TakeAgain, which merges the new document into what stands. If
 * the base itself differs too much, HasChanged leads to RestartGameStatic, which takes the
 * singletons down and loads the first scene. The work is cut into named steps, whose order matters
 * because later ones read what earlier ones set up.
 */
#include "game/boot/MainSceneHandler.h"

#include "engine/content/AssetStore.h"
#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/UIWindowSocialSubscriptions.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UnitDonations.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/boot/AddressableFiles.h"
#include "game/boot/GameLogic.h"
#include "game/boot/HelloServer.h"
#include "game/boot/Loading.h"
#include "game/boot/PromoVideo.h"
#include "game/boot/SystemController.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Fader.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/GameEvents.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/UIShield.h"
#include "game/hud/UIWindowSystem.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/LandPlotManager.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/WorldBuilder.h"
#include "game/market/SkinLogic.h"
#include "game/market/UIWindowMarketPlace.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/ChatConnector.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/rules/Buildings.h"
#include "game/social/ChatManager.h"
#include "game/social/UIWindowBanners.h"
#include "game/social/UIWindowMessages.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/NewsDisplay.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(MainSceneHandler)

Ref<MainSceneHandler> MainSceneHandler::Instance;
// Raised after SystemController has agreed to the restart and before the singletons are destroyed,
// so listeners can still reach them.
Lasting<Event<>> MainSceneHandler::OnRestart;

// ---- Its life ------------------------------------------------------------------------------------------------------

void MainSceneHandler::OnCreated() {
    // The newer handler wins: one left from before is destroyed, and the static then points to
    // this one.
    if (Instance) Instance->Destroy();
    Instance = this;
}
void MainSceneHandler::OnEnabled() { GameUI::ResetWindowsCount(); }
void MainSceneHandler::OnFirstFrame() {
    // The handle is kept so that OnDisabled can stop the start midway. Routines begun beside it,
    // such as StartChat, go on until OnDestroyed.
    _initializeHomeDataCoroutine = StartRoutine(InitializeHomeData());
    if (auto benefits = Database::Benefits()) benefits->InitializeBenefitImageData();
    NetworkConnector::OnDisconnected.Add(this, &MainSceneHandler::OnDisconnectedOnMainScene);
}
void MainSceneHandler::OnDisabled() { _initializeHomeDataCoroutine.Stop(); }
void MainSceneHandler::OnDestroyed() { StopRoutines(); }

void MainSceneHandler::OnDisconnectedOnMainScene() {
    Log::Info("OnDisconnectedOnMainScene");
    // During a restart HelloServer is gone before the connection is closed, so this check also
    // keeps the player from seeing an error for a disconnect that was meant.
    if (HelloServer::Instance) HelloServer::Instance->OnShowServerError("DISCONNECTED");
}

void MainSceneHandler::TestLIB(bool value) { SystemController::Instance->MarkAsVPNUser(); }

// ---- From the home document to the home screen ---------------------------------------------------------------------

// A part of the start. One that fails doesn't keep the player from the base.
template <class Body>
static void Step(const char* name, Body body) {
    Guard(std::string("the start's step \"") + name + "\"", body);
}

static WorldSettingsData HomeWorld() {
    WorldSettingsData settings;
    settings.sizeWidth = settings.sizeHeight = 46;
    settings.mapSizeWidth = settings.mapSizeHeight = 170;
    settings.isHomeWorld = settings.hasCitizens = true;
    return settings;
}

static void TakePlayer(HomeDataJson& home) {
    Velmo::Game::Instance->purchaseRewards = home.purchaseRewards;
    // A document without a player gets an empty PlayerInfo, so that ShowPlayer can read through
    // playerInfo without a check.
    Velmo::Game::Instance->playerInfo = home.player ? home.player : New<PlayerInfo>();
    Velmo::Game::Instance->inventoryInfo = New<InventoryInfo>();
    Player::Current()->dynamicVars = home.dynamicVariables;
    // The answer is dropped here. InitializeHomeData asks again once the base stands and uses that
    // result.
    Step("how far the tutorial is", [] {
        if (auto tutorial = Tutorial::Instance()) tutorial->CheckConditionsToRunTutorial();
    });
    Step("VIP", [&] {
        Velmo::Game::Instance->vipInfo = New<VipInfo>(home.vipSystem);
        Player::Vip()->SetData();
    });
    Step("consumables", [&] {
        for (auto& consumable : Player::Current()->consumables)
            Managers::Consumables()->AddUserConsumableData(consumable);
    });
    Step("purchases", [] { Network::Connector()->NetworkPurchasing->OnCheckPurchaseFollow(); });
}

static void BuildBase(const Shared<HomeDataJson>& home) {
    auto world = Player::PrimaryWorld();
    auto settings = HomeWorld();
    Step("the world", [&] { world->Initialize(settings); });
    // These two lines stand outside the steps: the settings and the home flag hold even if setting
    // up the world has failed.
    WorldSettingsData::SetCurrent(settings);
    Velmo::Game::Instance->isHomeWorld = true;
    Step("buildings", [&] {
        // Has to come before CreateEnvironment, which builds from the same home record and so gets
        // the damage with it.
        WorldBuilder::AddOfflineDamage(home);
        Managers::WorldBuilder()->CreateEnvironment(world, home, settings);
        Managers::WorldBuilder()->CheckBarriers(world);
    });
}

// Every altar's record tells of all heroes.
static BuildingDataJson HeroesOf(const HomeDataJson& home) {
    auto altar = home.buildings.Find([](auto& building) { return building.id == Rules::HeroAltar; });
    // Without an altar the record is empty and its list of heroes too, so HasOtherHeroes then
    // finds no difference.
    return altar ? *altar : BuildingDataJson();
}
static void FillCamps() {
    Managers::Recruitment()->OnRefreshArmyCamps();
    Managers::Recruitment()->RefreshArmyCamps();
    Managers::Recruitment()->OnCheckCampAmounts(true);
}
static void FillBase(const Shared<HomeDataJson>& home) {
    auto hub = Velmo::Game::Instance;
    auto world = hub->PrimaryWorld();
    // Works on the buildings that BuildBase has just made, so this can't move ahead of it.
    Step("production", [&] {
        for (auto* producer : world->GetBuildings<Velmo::Producer>()) {
            producer->SetProduce(true);
            producer->RefreshResourceCollector();
        }
    });
    Step("gear", [&] { Managers::Attachments()->OnHomeDataReceived(home->attachments); });
    Step("heroes", [&] {
        constexpr int HideoutId = 5113;
        for (auto& building : home->buildings)
            if (building.id == HideoutId && hub->PlayerUI()) hub->PlayerUI()->OnRefreshButtons(building.isRepaired);
        Managers::Heroes()->OnHomeDataReceived(HeroesOf(*home));
    });
    Step("the army", [&] { Managers::Recruitment()->OnSyncArmy(home->units, true); });
    // Comes before the camps and the machines, which have to know what is still being built.
    Step("processes", [&] { Managers::WorldBuilder()->CreateProcesses(world, home->processes); });
    Step("the camps", FillCamps);  // nobody stands on one that is still being built
    Step("machines", [&] { Managers::Artillery()->OnHomeDataReceived(home->units.levels); });  // nor comes out of one
    // Needs the VipInfo that TakePlayer made from the document.
    Step("VIP", [&] { hub->vipInfo->OnRefresh(); });
    Step("altars", [&] { Managers::Heroes()->PlaceHeroesOnAltars(false); });
}

static void TakeVariables(HomeDataJson& home) {
    auto player = Player::Current();
    Velmo::Game::Instance->milestonesInfo = home.milestones;
    std::string invites = player->GetDynamicVariableValue("auto_invites");
    // An empty value keeps the setting the player record came with. Otherwise the text \"true\"
    // turns it on, and other text turns it off.
    if (!invites.empty()) player->auto_invites = invites == "true";
    player->boughtShopPacks = home.boughtShopPacks;
    player->SetTotalWorkerBoughByShopPack(home.boughtShopPacks);
    player->extraConfig = home.config;
    Player::ShopDoubleGoldIndex = player->purchaseBonusIndex;
}

static void TakeShield(const HomeDataJson& home, const Json& document) {
    auto display = UIShield::Instance;
    if (!display) return;
    // A shield of -1 means that there is none. Otherwise the value is the time of its end, and the
    // display gets the seconds left until then.
    if (home.shield == -1)
        display->OnBreakShield();
    else
        display->OnSetShieldData(float(TimeUtility::SecondsUntil(home.shield)), home.shield_type);
    // Cleared first because TakeAgain calls this too, and cooldowns that have gone from the
    // document would stay otherwise. One that ended 30 seconds ago gives -30 and is set as 0.
    display->cooldownShields.Clear();
    display->shieldTotalCooldownTime = 0;
    for (auto& cooldown : document["shield_cooldowns"].Items())
        display->OnSetShieldCooldown(int(cooldown["id"].Int()),
                                     std::max<int64_t>(0, TimeUtility::SecondsUntil(cooldown["value"].Long())));
}

static void TakeInventory(const HomeDataJson& home) {
    auto inventory = Player::Inventory();
    for (auto& item : home.inventory) {
        auto category = GameUtility::ToEnum<CollectionItemType>(item->itemType, CollectionItemType(-1));
        // A type the game doesn't know is logged, but the item is still added, with -1 as its
        // category.
        if (int(category) == -1) Log::Debug("Item Type <b>[" + item->itemType + "]</b> not found! <b>Case #1</b>");
        inventory->AddItem(item->itemId, item->amount, category, false);
    }
    // What the player owned before isn't news, so the mark is taken off after the whole list is
    // in.
    inventory->SetHasNewItems(false);
}

// The raw document comes along with the parsed home because the squad and the shield cooldowns are
// read from it directly.
static void TakeBelongings(const Shared<HomeDataJson>& home, const Json& document) {
    Step("variables", [&] { TakeVariables(*home); });
    Step("offers", [&] {
        Managers::Deals()->OnHomeDataReceived(home->offerPacks, home->boughtOfferPacks, home->expiredOfferPacks);
    });
    Step("the family", [&] {
        Player::SetFamily(document["squad"]);
        if (ChatManager::Instance) ChatManager::Instance->RefreshContent();
    });
    Step("currencies", [&] {
        // The names cross here: the document's rubies fill the gold container, and its
        // marketRubies fill the rubies container.
        CashManager::GoldContainer()->Set(home->rubies, INT64_MAX);
        CashManager::RubiesContainer()->Set(home->marketRubies, INT64_MAX);
        CashManager::UpdateResources();
        Velmo::Game::Instance->RefreshWorkerCount();
    });
    Step("the shield", [&] { TakeShield(*home, document); });
    Step("the inventory", [&] { TakeInventory(*home); });
    Step("jobs", [&] { Managers::Jobs()->LoadServerData(home->jobs); });
}

static void TakeRechargeDeal(const Shared<RechargeDeal>& deal) {
    // A missing deal is handed on as well, so that a deal which has ended doesn't stay. The badge
    // is left out then, while the panel refreshes either way.
    Player::SetRechargePackData(deal);
    if (deal) NotificationRegistry::Instance->UpdateRechargeDeal();
    HudManager::Instance->Home->OnManagerRechargePack();
}

static void ShowFace(const PlayerInfo& player) {
    auto hub = Velmo::Game::Instance;
    hub->playerVisuals.SetAvatar(player.avatar);
    hub->playerVisuals.SetFrame(player.avatarFrame);
    hub->SetUsername(player.name);
}

static void ShowPlayer(const Shared<HomeDataJson>& home) {
    auto hub = Velmo::Game::Instance;
    auto player = hub->playerInfo;
    Step("packs", [&] { HudManager::Instance->Home->OnRefreshPacks(); });
    Step("the player's panel", [&] {
        ShowFace(*player);
        // The family must have been set by TakeBelongings before this, or the panel would lose its
        // family name.
        Player::hasFamily() ? hub->SetFamilyName(Player::GetFamilyName()) : hub->RemoveFamilyName();
        hub->PlayerUI()->RefreshRank();
    });
    Step("power", [&] { Player::Power()->Initialize(player->power); });
    Step("family rewards", [&] {
        if (player->familyDailyReward) player->familyDailyReward->UpdateNotifications();
    });
    Step("upgrade arrows", [&] { hub->PrimaryWorld()->OnUpdateBuildingUpgradeArrows(BuildingType::None); });
    Step("the recharge deal", [&] { TakeRechargeDeal(player->rechargeDeal); });
    Step("messages", [&] {
        HudManager::Instance->RefreshHud();
        NotificationRegistry::Instance->RefreshReportsAndMessages(home);
    });
}

static void StartHomeScreen(const Shared<HomeDataJson>& home) {
    auto hub = Velmo::Game::Instance;
    Step("jobs", [] { JobManager::JobsInitEvent.Raise(); });
    // Kept under the device's ID, and written just when the tutorial is done, so a missing key
    // means that it wasn't seen to be done here.
    if (Tutorial::IsDone()) engine::Settings::SetInt("User/" + HelloServer::OnGetUserDeviceID() + "/TutorialIsDone", 1);
    Step("requests for help", [&] {
        // A process may have something other than a building as its target, such as a hero under
        // study. GetBuilding then finds nothing and the process is passed over.
        for (auto& process : Managers::Processes()->allProcesses)
            if (auto building = hub->PrimaryWorld()->GetBuilding(process->target, false, false))
                building->RefreshHelpReqState();
    });
    Step("builders", [&] { Managers::Events()->UpdateBuilderValuesEvent->Raise(); });
    hub->UnitRequestExpire = home->unitRequestExpire;
    Step("the day", [] { Managers::DayCycle()->Init(); });
    Network::Connector()->Send("GetResourceState");
    Step("the element", [&] { CombatInfo::Manager()->SetActiveElement(home->currentElement); });
    Step("news", [] {
        auto world = WorldManager::PrimaryWorld();
        if (world && world->newsDisplay) world->newsDisplay->Init();
    });
    Step("the tournament", [&] {
        // A solo tournament without a matchmaking start counts as none, and null is handed on to
        // say so.
        auto solo = home->tournaments ? home->tournaments->solo : nullptr;
        SoloTournament::TournamentController::SetData(solo && solo->matchmakingStartedAt ? solo : nullptr, true);
    });
    Step("badges", [] { NotificationRegistry::InitStartupNotifs(); });
    if (TilemapTexture::Instance) Step("the ground", [] { TilemapTexture::Instance->StartTileMapAnimate(0); });
}

static void PrepareLastThings(const HomeDataJson& home) {
    Step("what happened meanwhile", [] { AnalyticsTracking::CheckWhatHappenedOffline(); });
    Step("daily challenges", [] { Managers::DailyChallengeManager()->GetAllData(); });
    Step("the guide", [] {
        if (Tutorial::IsDone() && VoduveRenderer::Instance) VoduveRenderer::Instance->iOSFix();
    });
    Step("messages", [&] {
        if (home.player && home.player->showMessages) TriggerManager::OnFirstMessage();
    });
    Step("the server", [] { Network::UnhandledRequest()->OnHomeDataInitDone(); });
    Step("badges", [] { NotificationRegistry::Instance->OnTimeToInitializeNotifs(); });
    Step("banners", [&] { GameUI::GetWindow<UIWindowBanners>()->LoadBannersDatas(home.banners); });
}

static void TakeDelivery(const HomeDataJson& home) {
    auto world = WorldManager::PrimaryWorld();
    // Called by the start and again after a reconnect. A world without a dock is left alone.
    if (world && world->TheDock()) world->TheDock()->Init(home.delivery, home.timestamp);
}

static Session<int64_t> takenAt;  // the server's time in the home data that the game has

Routine MainSceneHandler::InitializeHomeData() {
    auto connector = Network::Connector();
    // Leaves without setting homeDataInitialized, so the screen doesn't count as ready when there
    // is no home document.
    if (!connector || connector->HomeDownloader->homeData.IsNone()) co_return;
    Json document = connector->HomeDownloader->homeData;
    auto home = Managers::WorldBuilder()->GetHomeData(document);
    if (!home) co_return;
    // The flag turns true on the first run, which goes on to build. A later run with this
    // connector finds it true and merges instead, since building again would put a second base on
    // the first. A restart destroys the connector, and the flag goes with it.
    if (std::exchange(connector->ignorePlayerMap, true)) {
        TakeAgain(home, document);
        connector->HomeDownloader->OnTaken();
        co_return;
    }
    HudManager::Instance->SetHomeTemplate();
    takenAt = home->timestamp;
    // From here to OnTaken nothing waits, so no frame shows a base that is half filled. The order
    // is fixed: the player first, then the buildings, then what works in them, then what is shown
    // about them.
    TakePlayer(*home);
    BuildBase(home);
    FillBase(home);
    TakeBelongings(home, document);
    connector->HomeDownloader->OnTaken();
    // The first wait of the start. What follows may depend on files that are fetched here.
    co_await FetchMissingFiles();

    // Declared outside the step because the fade at the end needs it, after several waits.
    std::string tutorialToRun;
    Step("districts", [] { Player::DistrictData()->LoadServerData(); });
    Step("build badges", [] { NotificationRegistry::Instance->InitializeBuildNotifications(); });
    EventsManager::TellGame("Game/HomeData/Initialize");
    Step("the tutorial", [&] {
        tutorialToRun = Tutorial::Instance() ? Tutorial::Instance()->CheckConditionsToRunTutorial() : "";
        OnTutorialCheckCompleted(tutorialToRun);
    });
    Step("offers", [] { TriggerManager::OnRegisterSession(); });
    Step("analytics", [] {
        AnalyticsManager::Instance()->LogEvent("session_start");
        if (GameplayAnalytics::Instance) GameplayAnalytics::Instance->LogGameStart();
    });
    // A routine of its own: it may wait long for the family's histories, and the start shouldn't
    // wait with it.
    StartRoutine(StartChat());
    // Says that the data is in, while homeDataInitialized below says that the screens are ready
    // too. Between the two lie several waits, so they can't stand in for each other.
    homeDataLoaded = true;
    Step("live events", [&] { GameEvents::InitEvents(document["events"]); });
    Step("the catalogue of items", [] { Managers::Collection()->HomeDataReady(); });

    ShowPlayer(home);
    StartHomeScreen(home);
    co_await Seconds(2);
    // Waits at most 60 seconds, so that land which doesn't load can't hold the player on the
    // loading screen for good. Without a WorldManager there is nothing to wait for.
    co_await Loading::WaitUntilOrTimeout([] { return !WorldManager::Instance || WorldManager::Instance->IsLoaded; }, 60,
                                         "the land");
    // The grid for walking is made after the wait for the land, not before.
    Step("ways", [] {
        if (PathfindingJPS::instance) PathfindingJPS::instance->CreateHomeGrid();
    });
    Step("the camera", [] {
        if (SimpleCamera::Instance) SimpleCamera::Instance->DoLoadPrep();
    });
    PrepareLastThings(*home);
    co_await Managers::Achievements()->GetUserDataFromServer();
    if (Player::DailyQuestsUnlocked()) co_await Managers::Jobs()->LoadDailyJobs();
    co_await NextFrame();
    // The collection may take long enough to be seen as a jerk, so it runs between two frames
    // while the loading screen still covers the game.
    SystemController::ForceGC();
    co_await NextFrame();

    if (Loading::instance)
        Loading::instance->StartRoutine(Loading::instance->FadeOutLoading(tutorialToRun == "BEFORE_EPIC_COMBAT", [] {
            if (auto banners = GameUI::GetWindow<UIWindowBanners>()) banners->ShowBanners();
        }));
    Step("the hub", [&] { Velmo::Game::Instance->OnHomeDataLoaded(home); });
    Step("social badges", [] { UISocialSubscriptionsView::TellOfThem(); });
    Step("the dock", [&] { TakeDelivery(*home); });
    // Set after the steps of the hub and the dock, so whoever waits for either flag finds those
    // done.
    Velmo::Game::Instance->IsHomeDataInitDone = true;
    homeDataInitialized = true;
    Step("music", [] { MusicManager::PlayHomeMusic(); });
}

static constexpr int Apart = 3;  // seconds from the end of a work on one side to that on the other

// Whether the server works on something else than the game shows.
static bool HasOtherWork(const HomeDataJson& home) {
    // The game's own research must be known to the server, unless it has 3 seconds or less to go:
    // the server may have finished that already.
    auto research = Velmo::Game::Instance->GetActiveCharacterUpgrade();
    if (research && research->time > Apart &&
        !home.processes.Any([&](auto& process) { return process->process_id == research->processID; }))
        return true;
    return home.processes.Any([&](auto& process) {
        // The end is in milliseconds. With a timestamp of 100000 the limit is 103000: an unknown
        // process that ends at 102500 is let pass as nearly done, while one that ends at 110000 is
        // other work.
        return process->endDate > home.timestamp + Apart * 1000 &&
               !Managers::Processes()->GetProcessByID(process->process_id);
    });
}
// Whether one side may have the new level first. Work that ended longer ago stays in the list until it was looked at.
static bool IsWorkedOn(const HomeDataJson& home, const std::string& target) {
    // Here the margin lies in the past. Work that ended 2 seconds before the timestamp still
    // counts, and work that ended 5 seconds before it doesn't.
    return home.processes.Any(
        [&](auto& process) { return process->target == target && process->endDate > home.timestamp - Apart * 1000; });
}
// Whether a hero stands elsewhere or has another level. One that is studied right now may have it on one side first.
static bool HasOtherHeroes(const HomeDataJson& home) {
    auto research = Velmo::Game::Instance->GetActiveCharacterUpgrade();
    return HeroesOf(home).heroes.Any([&](auto& hero) {
        auto found = Managers::Heroes()->ServerData.Find([&](auto& each) { return each->id == hero.id; });
        auto mine = found ? *found : nullptr;
        // A hero that isn't known here, isn't available or has just local data can't be compared,
        // so it doesn't count as a difference.
        if (!mine || !mine->IsAvailable() || mine->isLocalData) return false;
        bool isStudied = (research && research->unitID == hero.id) || IsWorkedOn(home, ToText(hero.id));
        // The altars are compared if the hero stands on one here, or if the server's altar exists
        // in this base. An altar named by the server that can't be found here doesn't force a
        // restart by itself.
        bool isPlaced = !mine->assignedAltar.empty() || HeroesManager::GetAltar(hero.assignedAltar);
        bool isElsewhere = isPlaced && mine->assignedAltar != hero.assignedAltar;
        // A different level is forgiven while the hero is studied, but a different altar isn't.
        return isElsewhere || (!isStudied && mine->Level != hero.level);
    });
}
// All that the player owns, also what waits beside the grid of the layout editor. What isn't bought yet doesn't count.
static List<Ref<Velmo::Building>> OwnBuildings() {
    List<Ref<Velmo::Building>> own;
    for (auto& environment : Player::PrimaryWorld()->environments())
        if (auto building = As<Velmo::Building>(environment);
            building && !building->IsObstacle() && building->isSynchronized())
            own.Add(building);
    return own;
}
// Whether the server has another base than the one that stands: an answer may have been lost with the connection.
static bool HasChanged(const HomeDataJson& home) {
    // The cheap comparisons come first, and the first difference found settles the answer.
    if (HasOtherWork(home) || HasOtherHeroes(home)) return true;
    if (GameUI::GetWindow<UIWindowWorldLayout>()->setActiveSlot >= 0) return true;  // another layout may be in use
    int known = 0;
    for (auto& piece : home.attachments)
        if (auto mine = Managers::Attachments()->GetAttachmentServerDataByID(piece->id)) {
            known++;
            if (mine->assignedCapo != piece->assignedCapo || mine->level != piece->level) return true;
        }
    if (known < Managers::Attachments()->SortedData().Count()) return true;  // one was taken apart
    auto standing = OwnBuildings();
    // The same count, with a standing building found for each record, means that neither side has
    // one the other lacks.
    return standing.Count() != home.buildings.Count() || home.buildings.Any([&](auto& record) {
        auto found = standing.Find([&](auto& each) { return each->hashId() == record.uniqueId; });
        if (!found) return true;
        auto work = (*found)->builderProcessActive() ? (*found)->builderProcess() : nullptr;
        // While a building is worked on, the process is what has to agree. The level isn't looked
        // at then, since it may be about to change.
        if (work) return !home.processes.Any([&](auto& process) { return process->process_id == work->processID(); });
        // Without work the levels must match, unless the server's process on this building is
        // running or ended within the last 3 seconds.
        return (*found)->level() != record.level && !IsWorkedOn(home, record.uniqueId);
    });
}
// The family has helped meanwhile, or the answer to a speed-up got lost.
static void TakeTimes(const HomeDataJson& home) {
    for (auto& process : home.processes) {
        auto research = Managers::GetManagerByActiveUpgradeProcessId(process->process_id);
        auto building = As<Velmo::Building>(Player::PrimaryWorld()->GetEnvironment(process->target));
        auto countdown = building ? BuilderWork::Countdown(building) : nullptr;
        // A process belongs either to a research or to the building it targets. The building's
        // countdown must carry the same ID, or the time of other work would be shortened.
        if (!research && (!countdown || countdown->processID() != process->process_id)) continue;
        int shown = research ? ToInt(research->currentUpgradeData->time) : countdown->secondsLeft();
        // Milliseconds to whole seconds, and 0 for an end that has passed.
        int left = int(std::max<int64_t>(0, process->endDate - TimeHelper::GameTimestamp()) / 1000);
        // Times are shortened here and not lengthened. With 120 seconds shown and 60 left, 120 is
        // over 63 and the process is sped up by 60. With 62 shown nothing happens, because 2
        // seconds is within the margin.
        if (shown > left + Apart) Managers::Processes()->SpeedUpProcessById(process->process_id, shown - left);
    }
}
// A repair or turn whose answer got lost.
static void TakeState(Velmo::Building& building, const BuildingDataJson& record) {
    if (building.State() != record.state) building.ActivateState(record.state, false);
    auto hideout = As<FamilyHideout>(&building);
    if (!hideout) return;
    if (Velmo::Game::Instance->isHomeWorld) hideout->TakeTroops(record.units);  // sent by the family meanwhile
    // Goes one way: a hideout that the server calls repaired is repaired here, but one repaired
    // here isn't broken again by the document.
    if (!record.isRepaired || hideout->IsRepaired()) return;
    hideout->ToggleBrokenState(true);
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnRefreshButtons(true);
}
// Moves are told without waiting for an answer: what was moved while the line was cut is told now.
static void MatchBuildings(const HomeDataJson& home) {
    // While the layout is being edited, buildings may stand where they won't stay, so those places
    // mustn't be sent as moves.
    if (BuilderManager::IsWorldEditActive()) return;
    auto standing = OwnBuildings();
    Json moved = Json::List();
    for (auto& record : home.buildings) {
        auto found = standing.Find([&](auto& each) { return each->hashId() == record.uniqueId; });
        if (!found) continue;
        TakeState(**found, record);
        // The place in the game wins over the one in the document, and the server is told of it. A
        // building without a root chunk has no place to tell and is left out.
        auto root = (*found)->rootChunk();
        if (root && root->id() != record.position)
            moved.Add(Json::Object("object_id", record.uniqueId, "position", root->id()));
    }
    // The moves go out together in one packet, and nothing is sent when there are none.
    if (moved.Count() > 0) Network::Connector()->Send("MoveBuildings", New<DataPacket>(Json::Object("objects", moved)));
}

// The server doesn't name what is used up. Gear, avatars and flags come in other ways.
static void ForgetUsedUp(const HomeDataJson& home) {
    // The items are gathered first and reduced afterwards, because changing amounts inside the
    // search could alter the list being searched.
    auto gone = Player::Inventory()->inventory.Where([&](auto& held) {
        bool isOther = !held->uniqID.empty() || held->itemType == CollectionItemType::avatars ||
                       held->itemType == CollectionItemType::flags;
        return !isOther && !home.inventory.Any([&](auto& item) { return item->itemId == held->itemId; });
    });
    for (auto& item : gone)
        if (item->amount() > 0) Player::Inventory()->UpdateItemAmountByID(item->itemId, -item->amount());
}

// Whoever left the game open overnight has a new day's reward.
static void TakeDay(const HomeDataJson& home) {
    auto& day = Player::Current()->dailyReward;
    // The exchange puts the new reward into the player record and returns the old one, whose
    // canClaim is read. Comparing before and after keeps the badge from being added twice or
    // removed when it wasn't there.
    bool couldClaim = std::exchange(day, home.player->dailyReward)->canClaim;
    if (day->canClaim == couldClaim) return;
    auto& badges = *NotificationRegistry::Instance;
    couldClaim ? badges.RemoveDailyLoginRewardNotif() : badges.CheckDailyLoginReward();
}

// Others have attacked meanwhile, or a season has ended. Who is in a battle hears of the rank with its result.
static void TakeRank(const HomeDataJson& home) {
    // Taken before the check for the home world, so a player in a battle gets the season's rewards
    // now and just the rank waits.
    Player::Current()->seasonRewards = home.player->seasonRewards;
    if (!Velmo::Game::Instance->isHomeWorld) return;
    Player::Current()->rank = home.player->rank;
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->RefreshRank();
}

// A name, a picture or a setting of the player's, though the answer got lost.
static void TakeFace(const PlayerInfo& now) {
    // Copied field by field into the record in use, not swapped for the new one: the rest of the
    // player is merged by the other Take functions, with badges and panels that must follow.
    auto& player = *Player::Current();
    player.name = now.name;
    player.usernameChanges = now.usernameChanges;
    player.creatorCode = now.creatorCode;
    player.referral = now.referral;
    player.settings = now.settings;
    player.auto_invites = now.auto_invites;
    player.mutedPlayers = now.mutedPlayers;
    // Emptied along with the new list, so that it can't go on holding players from the old one.
    player._mutedSet.Clear();
    ShowFace(now);
}

// What was bought or asked for, though the answer got lost.
static void TakePurchases(const HomeDataJson& home) {
    auto hub = Velmo::Game::Instance;
    auto player = Player::Current();
    hub->purchaseRewards = home.purchaseRewards;
    hub->UnitRequestExpire = home.unitRequestExpire;
    player->familyContributionTimeout = home.player->familyContributionTimeout;
    player->squadDonations = home.player->squadDonations;
    player->unitDonations = home.player->unitDonations;
    player->familyRewardClaimed = home.player->familyRewardClaimed;
    player->familyDailyReward = home.player->familyDailyReward;
    if (player->familyDailyReward) player->familyDailyReward->UpdateNotifications();
    // Chests are matched by ID and changed in place, which keeps their hasNotif. One that the game
    // doesn't know yet isn't added here.
    for (auto& chest : home.player->freeChests)
        for (auto& known : player->freeChests)
            if (known->id == chest->id) {
                known->nextPremiumBox = chest->nextPremiumBox;
                if (known->hasNotif) known->UpdateNotif();
            }
    TakeRechargeDeal(home.player->rechargeDeal);
    player->growthFund = home.player->growthFund;
    Managers::Deals()->TakeAgain(home.offerPacks);
    player->boughtShopPacks = home.boughtShopPacks;
    player->SetTotalWorkerBoughByShopPack(home.boughtShopPacks);
    // Raised after the packs are in, because the worker total set just above comes from them.
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
}

// The answer that told of it may have been lost, while what was used for it is gone.
static void TakeVip(const HomeDataJson& home) {
    auto& now = home.vipSystem;
    auto vip = Player::Vip();
    // Without the wheel the times below can't be read, so such a record changes nothing at all.
    if (!now || !now->wheel || !vip) return;
    auto& badges = *NotificationRegistry::Instance;
    vip->vipStreak = now->streakDays;
    vip->nextCheckInTime = now->nextCheckIn;
    vip->nextFreeChest = now->wheel->free;
    vip->nextPaidChest = now->wheel->paid;
    // The exchange clears the flag and tells whether it was set, so the badge is taken off once
    // and not again at the next reconnect.
    if (!now->checkInAvailable && std::exchange(vip->checkInReady, false))
        badges.RemoveFromSequence("free_vip_points", 1);
    if (now->wheel->free > 0 && std::exchange(vip->freeChestReady, false))
        badges.RemoveFromSequence("free_vip_chest", 1);
    if (now->premium && now->premium->active && !vip->hasPremium)
        VipPremium::Take(Json::Object("active", true, "expiresAt", now->premium->expiresAt));
    // Just the difference is added: 100 points here and 120 there adds 20. A lower total on the
    // server is left alone.
    if (now->points > vip->vipPoints) vip->AddVipPoints(now->points - vip->vipPoints);
}

static void TakeNews(const HomeDataJson& home) {
    auto& badges = *NotificationRegistry::Instance;
    auto inbox = GameUI::GetWindow<UIWindowMessages>();
    // One call for each message beyond those already counted: 2 counted and 5 unread makes 3
    // calls. The loop has its own copy of the count, so it stays right even if a call raises the
    // counter. Fewer unread messages than counted change nothing.
    for (int i = badges.SystemMessageNotifications; i < home.messages->unreadSystemMessages; i++)
        inbox->OnNewMessage(true);
    for (int i = badges.DirectMessageNotifications; i < home.messages->unreadMessages; i++) inbox->OnNewMessage(false);

    auto& attacks = home.player->attacksSinceLastLogin;
    // What follows is about attacks alone. Work that must happen without one belongs above this
    // line.
    if (attacks.Empty()) return;
    Player::Current()->attacksSinceLastLogin = attacks;
    inbox->UpdateReports = true;
    // An open window asks for the reports now; otherwise UpdateReports is left set for later.
    if (inbox->isOpen()) inbox->RequestReports();  // behind another window, too
    Player::ResetOfflineVisitsWatched();
    badges.AddToSequence("unseen_reports", attacks.Count());
    badges.addedDefenseReports = badges.addedDefenseReports + attacks.Count();
    if (Velmo::Game::Instance->PossibleToShowAnythingOnMainSceen()) PendingPopups::CheckForPendingPopups();
}

// Others may have let the player in meanwhile, or sent him away, and asked for units.
static void TakeFamily(const Json& squad) {
    auto hub = Velmo::Game::Instance;
    // The old family is left before SetFamily puts the new one in place, because afterwards
    // Family() would give the new one.
    if (Player::hasFamily() && squad["id"].Text() != Player::Family()->id) Player::Family()->LeaveSquad(true);
    Player::SetFamily(squad);
    if (Player::hasFamily()) hub->SetFamilyName(Player::GetFamilyName());
    hub->Features->AllianceUnitDonations->LoadData();
    hub->Features->AllianceJoinAccept->LoadData();
}

// The connection came back: the base stands already. What happened meanwhile comes from the server.
void MainSceneHandler::TakeAgain(const Shared<HomeDataJson>& home, const Json& document) {
    Step("the notice", [] {
        auto notice = GameUI::GetWindow<UIWindowSystem>();
        if (!notice || !notice->isOpen()) return;
        // The callback is emptied before closing, so that taking the notice away doesn't set off
        // what its button was meant to do.
        notice->_systemCallback = {};
        notice->Close();
    });
    Step("jobs", [&] { Managers::Jobs()->LoadServerData(home->jobs); });
    Step("the dock", [&] { TakeDelivery(*home); });
    // Jobs and the dock above are brought up to date even when the document is the same. The rest
    // would merge the same data twice, so it waits for a newer timestamp.
    if (takenAt == home->timestamp) return;  // the start's own data once more
    takenAt = home->timestamp;
    Step("claimed jobs", [&] { Managers::Jobs()->jobContainer->KeepOnly(*home->jobs); });
    Step("achievements", [] { Managers::Achievements()->CatchUp(); });
    Step("the army", [&] {
        Managers::Recruitment()->OnSyncArmy(home->units, true);
        // The camps are filled in the home world alone, but the army itself is taken wherever the
        // player is.
        if (Velmo::Game::Instance->isHomeWorld) FillCamps();
        Managers::Recruitment()->OnUnitsChanged.Raise();
    });
    Step("heroes", [&] { Managers::Heroes()->TakeRecovery(HeroesOf(*home)); });
    Step("the inventory", [&] {
        for (auto& item : home->inventory)
            if (int more = item->amount - Player::Inventory()->GetItemCount(item->itemId))
                Player::Inventory()->AddItem(item->itemId, more,
                                             GameUtility::ToEnum<CollectionItemType>(item->itemType, {}), false);
        // Comes after the loop, which can't see what the document has stopped listing.
        ForgetUsedUp(*home);
    });
    Step("gear", [&] { Managers::Attachments()->OnHomeDataReceived(home->attachments); });
    Step("boosters", [&] {
        for (auto& booster : home->boosters)
            Velmo::Game::Instance->Features->UserBoosters->UpdateBooster(booster->id, booster->expire);
    });
    Step("consumables", [&] {
        auto& known = Managers::Consumables()->UserConsumableDatas;
        for (auto& used : home->player->consumables)
            if (!known.Any([&](auto& one) {
                    return one->configId == used->configId && one->cooldownEndAt == used->cooldownEndAt;
                }))
                Managers::Consumables()->AddUserConsumableData(used);
    });
    Step("VIP", [&] { TakeVip(*home); });
    Step("the player", [&] { TakeFace(*home->player); });
    Step("the rank", [&] { TakeRank(*home); });
    Step("purchases", [&] { TakePurchases(*home); });
    Step("the family", [&] { TakeFamily(document["squad"]); });
    Step("the shield", [&] { TakeShield(*home, document); });
    Step("the land", [&] { LandPlotManager::Instance->CatchUp(home->landPlots); });
    // Marks the layouts as not loaded, since those in the window date from before the connection
    // was lost.
    Step("layouts", [] { GameUI::GetWindow<UIWindowWorldLayout>()->ServerDataLoaded = false; });
    Step("the market", [] {
        auto market = GameUI::GetWindow<UIWindowMarketPlace>();
        if (market && market->isOpen()) market->ViewInstance<UIMarketPlaceView>()->AskAgain();
        GameLogic::Instance()->UserMarketPlaceManager->CatchUp();
    });
    Step("the day", [&] { TakeDay(*home); });
    Step("news", [&] { TakeNews(*home); });
    Step("live events", [&] {
        GameEvents::InitEvents(document["events"]);
        NotificationRegistry::Instance->OnTimeToInitializeNotifs();
    });
    Step("the tournament", [&] {  // its own countdown ends it
        auto solo = home->tournaments ? home->tournaments->solo : nullptr;
        // Unlike at the start, null isn't handed on here, so a missing tournament doesn't wipe the
        // one that is shown.
        if (solo && solo->matchmakingStartedAt) SoloTournament::TournamentController::SetData(solo);
    });
    Step("daily challenges", [] { Managers::DailyChallengeManager()->GetAllData(); });
    if (Player::DailyQuestsUnlocked()) Step("daily jobs", [] { Managers::Jobs()->LoadNextDay(); });
    Network::Connector()->Send("GetResourceState");
    if (Managers::AllianceWars()->Data) Network::Connector()->Send("AllianceWar/State");  // others have fought on
    GameUI::RefreshForChanges();
    // Input comes back before the comparison below, so it is free whether the game goes on or
    // begins anew.
    if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    // A restart builds the base from the server's data, so matching the buildings and times would
    // be wasted. Past this line both sides have the same buildings, and just places, states and
    // times may still differ.
    if (HasChanged(*home)) return (void)StartRoutine(BeginAnewOnceAnswered());
    Step("buildings", [&] { MatchBuildings(*home); });
    Step("work", [&] { TakeTimes(*home); });
    Network::UnhandledRequest()->OnHomeDataInitDone();
}

// Whoever wanted the connection back hears from the server first.
Routine MainSceneHandler::BeginAnewOnceAnswered() {
    Log::Info("The base has changed meanwhile: the game begins anew");
    co_await Seconds(1);
    while (Network::Handler() && Network::Handler()->isRequesting) co_await NextFrame();
    RestartGameStatic();
}

Routine MainSceneHandler::FetchMissingFiles() {
    auto missing = DataStorageInterface::CheckLocalDataFiles();
    if (missing.Empty()) co_return;
    // The download runs on NetworkFiles, not inside this routine. If the wait below runs out after
    // 60 seconds, the start goes on and the download isn't stopped by that.
    NetworkFiles::Instance()->StartRoutine(NetworkFiles::Instance()->DownloadFiles(missing));
    auto isDone = [] {
        float progress = NetworkFiles::Instance()->DlProgress();
        // With a loading screen its own progress call decides when the wait is over; without one
        // the bare progress has to reach 1.
        if (!Loading::instance) return progress >= 1;
        return Loading::instance->SetDownloadExtraFilesProgress(progress, Words("fetching"));
    };
    co_await Loading::WaitUntilOrTimeout(isDone, 60, "missing files");
}

void MainSceneHandler::OnTutorialCheckCompleted(const std::string& tutorialId) {
    // The ID is copied into the callback, since the caller's string may be gone 2 seconds later.
    Tweens::After(2, this, [tutorialId] {
        auto tutorial = Tutorial::Instance();
        if (!tutorial) return engine::CrashReports::Report("[Handled Exception] Tutorial.Instance is null");
        EventsManager::TellGame("WorldLoadedAndReadyForAction");
        auto step = tutorial->GetTutorialStepById(tutorialId);
        // An ID without a step, such as the empty one, shows nothing, and neither does a step with
        // a negative number.
        if (step && step->initTutorialStep >= 0) tutorial->Events->OnShowTutorialProgress(step->initTutorialStep);
    });
}

Routine MainSceneHandler::StartChat() {
    co_await Seconds(1);
    co_await Until([] {
        auto chat = ChatManager::Instance;
        // A player without a family has no histories to wait for. With a family both must be there
        // before the socket opens. This wait has no time limit, which is why the start doesn't
        // await it.
        return !Player::hasFamily() || (chat && chat->GotDonationHistory && chat->GotJoinHistory);
    });
    if (ChatConnector::instance) ChatConnector::instance->InitSocket();
}

// ---- The restart ---------------------------------------------------------------------------------------------------

template <class T>
static void End(Ref<T>& instance) {
    // Takes the static itself by reference, so it is null afterwards and later checks see that it
    // is gone. The whole scene object goes, not just the component, and a null instance is fine.
    if (instance) instance->Object()->Destroy();
    instance = nullptr;
}

void MainSceneHandler::RestartGameStatic() {
    auto system = SystemController::Instance;
    // The refusal is checked before anything is touched, so a failed restart leaves the running
    // game as it was.
    if (system && !system->TryOnReload()) return Log::Warning("SystemController.Instance.TryOnReload() failed");
    OnRestart.Raise();
    Player::ResetOfflineVisitsWatched();
    GameLogic::Instance()->SkinLogic->ClearSkinEquipChangeCallback();
    Time::SetScale(1);
    // Routines and downloads are stopped before their owners are destroyed, here and for the files
    // below.
    if (Loading::instance) Loading::instance->loadingRoutine.Stop();
    End(Loading::instance);
    if (AddressableFiles::instance) AddressableFiles::instance->StopDownloadBundles();
    End(AddressableFiles::instance);
    // Before the connection closes: its end is no news to the player then.
    End(HelloServer::Instance);
    // The disconnect needs the connector, so it is closed first and then destroyed.
    if (NetworkConnector::current) NetworkConnector::current->Disconnect(false, false);
    End(NetworkConnector::current);
    if (SimpleCamera::Instance) SimpleCamera::Instance->Destroy();
    SimpleCamera::Instance = nullptr;
    End(ChatConnector::instance);
    End(CameraAudioListener::Instance);
    End(Fader::instance);
    if (NetworkFiles::s_Instance) NetworkFiles::s_Instance->StopDLFingerPrintFileRoutine();
    End(NetworkFiles::s_Instance);
    End(PromoVideo::Instance);
    // What is still seen has nothing left to stand on.
    auto cover = SceneObject::MakeWith<Canvas>("Restart");
    // The highest sorting order puts the cover over other canvases, and the touch panel takes the
    // taps that would reach buttons whose managers are gone. The first scene loads half a second
    // later.
    cover->SetSortingOrder(INT16_MAX);
    cover->Object()->Add<TouchPanel>();
    Tweens::After(
        0.5f, [] { Scenes::Load(0); }, true);
    if (system) system->DisableMaintenanceWarning();
}
