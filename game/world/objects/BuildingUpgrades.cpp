/*
 * Leads a building from the wish to grow up to the claimed new level. Upgrade checks price,
 * pending answers and rules and then asks the server; an approved request starts a
 * ConstructionProcess through StartProcess. OnUpgradeFinished either raises the level or lets a
 * new building appear, and afterwards tells managers, tutorial and analytics. If the finish was
 * not instant, the notice waits for OnClaimConstruction, which also sends the claim. Walls go
 * another way: they grow first and are corrected when the server refuses. The steps share
 * upgradeProcess, upgraded, isWaitingServerAnswer and finishBuildingProcessID.
 */
#include "game/account/Analytics.h"
#include "game/account/MiddlewareAudio.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/processes/UIWindowFinishWorker.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HomePanels.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/WorldObjectScafolding.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/HomeFacts.h"
#include "game/world/objects/ReadyBanner.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/districts/DistrictsWorld.h"
#include "game/worldentry/districts/MissionNode.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

// How a building grows: the request, the timer, and what each finished level gives to the rest of the game.

FIELDS(UpgradeRequestResponse, process_id, worker_id, endDate, goldRemoved)

namespace Velmo {

static void RefreshBuilders() {
    Game::Instance->RefreshWorkerCount();
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
}
static void RefreshUpgradeArrows() { Player::PrimaryWorld()->OnUpdateBuildingUpgradeArrows(BuildingType::None); }
static void PlaceHeroes(Building& building) {
    // Does nothing for other buildings, so callers need not test the kind.
    if (building.isHeroAltar()) Managers::Heroes()->PlaceHeroesOnAltars(false);
}
static void HideHelpRequest(Building& building) {
    if (building.AmountIndicator()) building.AmountIndicator()->OnHideRequestHelp();
}
static void PlayUpgradeSound() {
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayUpgradeConstruction();
}

// ---- Asking for an upgrade

static void OnApproved(Building& building, const std::string& processId, int64_t seconds) {
    // An empty id means that no timer is to be started. Walls come here that way, since
    // UpgradeAtOnce has already dealt with them.
    if (!processId.empty()) {
        PlayUpgradeSound();
        building.StartProcess(seconds, seconds, &building, processId, "UPGRADE");
    }
    // While the timer runs the level is still the old one, so 2 means a headquarters on its way to
    // 3.
    if (building.isHQ() && building.level() == 2)
        EventsManager::TellGame("Upgrade/" + ToText(building.buildingData->buildingType));
    PlaceHeroes(building);
}
static void UpgradeAtOnce(Building& building) {
    // A process of zero seconds without an id. It serves walls and instant upgrades, where no work
    // has to be tracked on the server.
    building.StartProcess(0, 0, &building, "", "");
    building.onEvent.FireEvent("BUILDING_UPGRADE_STARTED", New<DataObject>());
    PlaceHeroes(building);
}
static void OnUpgradeAnswer(Building& building, HandledNetworkResponse& answer) {
    // Cleared before anything else, so that the player can try again after a refusal as well.
    building.isWaitingServerAnswer = false;
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    auto upgrade = answer.GetData<UpgradeRequestResponse>();
    // A successful answer without a process id cannot be tracked or claimed later, so it is
    // treated as an error and no timer starts.
    if (upgrade.process_id.empty()) return SystemMessages::AddWarningMessage(Words("SERVER_ERROR"));
    // Set before OnApproved, because that call starts the process.
    building.shouldPlayConstructAnim = true;
    // From milliseconds to whole seconds: an end 3600500 ahead gives 3600.
    OnApproved(building, upgrade.process_id, (upgrade.endDate - TimeHelper::GameTimestamp()) / 1000);
    if (As<RallyPoint>(&building)) Managers::Recruitment()->OnRefreshArmyCamps();
}
static void OnInstantAnswer(Building& building, HandledNetworkResponse& answer) {
    building.isWaitingServerAnswer = false;
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The amount is the one the server reports, and it is taken only after success. A refused
    // instant upgrade therefore costs no gold here.
    CashManager::PayWithCash(answer.GetData<UpgradeRequestResponse>().goldRemoved, ResourceType::Gold);
    PlayUpgradeSound();
    UpgradeAtOnce(building);
}
// Also in the window that offers its next level.
static void CorrectWall(Building& wall, int level) {
    wall.SetLevel(level, true);
    auto window = GameUI::GetWindow<UIWindowBuilding>();
    // The window is refreshed only if it is open and shows this very wall. For any other building
    // its view stays as it is.
    auto view = window->isOpen() && window->building == &wall ? window->ViewInstance<UIBuildingUpgradeView>() : nullptr;
    if (view) view->UpdateAfterFinished();
}
// The wall has grown already; a refusal takes that back, and an answer that comes after all gives it again.
static void OnWallAnswer(Building& building, HandledNetworkResponse& answer) {
    building.isWaitingServerAnswer = false;
    if (answer.IsSuccessfull) {
        int level = answer.responseObject["objects"][0]["level"].Int();
        // Only ever raises the level. After two quick touches from 5 the wall is at 7, and the
        // answer for 6 must not pull it down. If a refusal had put it back to 5, an answer of 6
        // lifts it again.
        if (level > building.level() && !building.builderProcessActive()) CorrectWall(building, level);
        return OnApproved(building, "", 0);
    }
    SystemMessages::AddWarningMessage(answer.errorMessage());
    // Each refusal takes back one level, just as each touch added one: at 7 after two touches, one
    // refusal leaves 6.
    CorrectWall(building, building.level() - 1);
}
// Returns true once a request is on its way, not when the upgrade is done. False means that
// nothing was sent, though a window or message may have been opened.
bool Building::Upgrade(bool instantUpgrade, ResourceType _overrideResource) {
    auto resource = _overrideResource == ResourceType::None ? buildingData->constructionResource() : _overrideResource;
    // The retry after a price question is always a normal upgrade with the building's own
    // resource, even if this call had an override.
    std::function<void(bool)> retry = Bound(this, [this](bool) { Upgrade(false, ResourceType::None); });
    if (!instantUpgrade &&
        !CashManager::Agrees({.price = nextLevelData()->constructionCost, .resource = resource}, retry))
        return false;
    // Walls are excepted, because each touch on a wall is a level of its own with its own request.
    if (isWaitingServerAnswer && !isWall()) return false;  // a second touch must not pay again
    std::string why = HomeFacts::WhyNotUpgrade(*this);
    // A missing builder is the one obstacle the player can remove on the spot, so a window opens
    // instead of a warning. Its response comes back through OnRecheck.
    if (why == Rules::NoBuilder) {
        GameUI::GetWindow<UIWindowFinishWorker>()->SetResponseEvent(Bound(this, &Building::OnRecheck))->Open();
        return false;
    }
    if (!why.empty()) {
        SystemMessages::AddWarningMessage(HomeFacts::Explain(why, *this));
        return false;
    }
    EventsManager::TellGame("BuildingUpgradeStarted");
    auto server = Network::HandledRequest();
    // Set before the request goes out. Each of the three answer handlers clears it as its first
    // step.
    isWaitingServerAnswer = true;
    if (isWall()) {
        // The wall grows before the server has been asked, so fast touches need not wait.
        // OnWallAnswer corrects it if necessary.
        UpgradeAtOnce(*this);
        server->RequestMultipleWallUpgrade({_hashId},
                                           Bound(this, [this](auto& answer) { OnWallAnswer(*this, answer); }),
                                           UIWindowBuilding::UpgradeWithCash);
        return true;
    }
    // The handlers differ in what follows: the normal one starts a timer, the instant one pays
    // gold and finishes at once.
    auto answered = instantUpgrade ? OnInstantAnswer : OnUpgradeAnswer;
    server->RequestEnvironmentUpgrade(this, Bound(this, [=, this](auto& answer) { answered(*this, answer); }),
                                      instantUpgrade);
    return true;
}
void Building::OnRecheck(bool value) {
    // A yes starts all checks again from the beginning, as things may have changed while the
    // window was open.
    if (value) Upgrade(false, ResourceType::None);
}
bool Building::UpgradeInstantly(bool makeCostZero, bool doInstantClaim) {
    // Without running work there is no process to finish, and the caller learns this from the
    // false.
    if (!builderProcessActive()) return false;
    upgradeProcess->Finish(makeCostZero, this, doInstantClaim);
    return true;
}
bool Building::CancelUpgrade() {
    if (!builderProcessActive()) return false;
    // Must be read now, because the process is destroyed further down.
    bool wasCreate = upgradeProcess->IsCreate();
    upgradeProcess->Cancel();
    PlaceHeroes(*this);
    RefreshBuilders();
    upgradeProcess->Object()->Destroy();
    upgradeProcess = nullptr;
    // Cancelling a first construction leaves no earlier level to return to, so the building itself
    // goes. The process is detached before that, and the lines after it use no members of this
    // building.
    if (wasCreate) RemoveInstantly();
    RefreshUpgradeArrows();
    NotificationRegistry::Instance->RecalculateBuildNotifications();
    return true;
}

// ---- While it runs

void Building::StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Environment> environment,
                            const std::string& processID, const std::string& type) {
    // The process object is made once and then initialized anew for later work. CancelUpgrade sets
    // the pointer to null, so the next start makes a fresh one.
    if (!upgradeProcess) upgradeProcess = SceneObject::MakeWith<ConstructionProcess>("Process", Object());
    upgradeProcess->Initialize(workTime, maxSeconds, environment, processID, type);
    // Only for work that takes time. The zero seconds of UpgradeAtOnce do not set off this
    // tutorial step.
    if (isHQ() && Player::HeadquarterLevel() == 2 && workTime > 0 && maxSeconds > 0)
        Tweens::After(0.5f, this, [] { Tutorial::Instance()->Events->RunJobUpgradeSpeedup("5000"); });
}
void Building::OnUpgradeStarted() {
    // A producer stands still while it is being worked on. Both OnUpgradeCancelled and
    // OnUpgradeFinished switch it on again, so a new way to end the work has to do the same.
    if (auto producer = As<Producer>(this)) producer->SetProduce(false);
    SetProcessingFlag(true);
    onEvent.FireEvent("BUILDING_UPGRADE_STARTED", New<DataObject>());
    InitAmountIndicator();
    RefreshUpgradeArrows();
    RefreshBuilders();
}
// The counterpart of OnUpgradeStarted. The builder count and the upgrade arrows are not refreshed
// here; CancelUpgrade does that itself.
void Building::OnUpgradeCancelled() {
    if (auto producer = As<Producer>(this)) producer->SetProduce(true);
    onEvent.FireEvent("BUILDING_UPGRADE_CANCELED", New<DataObject>());
    SetProcessingFlag(false);
    InitAmountIndicator();
}

// ---- What a finished one brings

struct LoggedBuilding {
    BuildingType type;
    // Beginnings of event names. A null count means that the number of such buildings is not
    // logged, as for the headquarters.
    const char *level, *count;  // the number follows
};
// The number is appended directly, so level 3 gives "hq_level_3" but "gold_mine_level3". Changing
// a text here starts a new event in the analytics.
static constexpr LoggedBuilding loggedBuildings[] = {
    {BuildingType::VelmoHeadquarters, "hq_level_", nullptr},
    {BuildingType::VelmoGoldStorage, "oil_storage_level", "gold_storage_quantity_"},
    {BuildingType::VelmoGoldCollector, "gold_mine_level", "gold_mine_quantity_"},
    {BuildingType::VelmoRallyPoint, "rally_point_level_", "rally_point_quantity_"},
    {BuildingType::VelmoOilRig, "oil_rig_level_", "oil_rig_quantity_"}};
static void LogToAnalytics(BuildingType type, int level, bool isNew) {
    auto analytics = AnalyticsManager::Instance();
    for (auto& logged : loggedBuildings) {
        if (!analytics || logged.type != type) continue;
        analytics->LogEvent(logged.level + ToText(level));
        // The quantity changes only when a building is added, so it is logged for new ones and not
        // for upgrades.
        if (isNew && logged.count)
            analytics->LogEvent(logged.count + ToText(Player::PrimaryWorld()->GetBuildingCount(type)));
    }
}
static void TellFinished(Building& building) {
    building.onEvent.FireEvent("BUILDING_UPGRADE_FINISHED", New<DataObject>("building", &building));
}
static void Grow(Building& building) {
    // The level is raised before anything is told, so that the events, the analytics and the
    // triggers below all carry the new one.
    building.SetLevel(building.nextLevel(), true);
    TellFinished(building);
    auto type = building.buildingData->buildingType;
    EventManager::TriggerEvent(GameEvent::Upgrade, Json::Object("Type", ToText(type), "Level", building.level()));
    building.OnUpgrade();
    LogToAnalytics(type, building.level(), false);
    TriggerManager::OnTriggerEvent(TriggerEnum::UpgradedBuilding, type, building.level());
}
static void Appear(Building& building) {
    // The level stays the same; setting it again applies it to the finished building.
    building.SetLevel(building.level(), true);
    TellFinished(building);
    auto type = building.buildingData->buildingType;
    // The process may be missing, and then the trigger gets an empty id.
    TriggerManager::OnTriggerEvent(TriggerEnum::BuildBuilding, type, building.level(),
                                   building.upgradeProcess ? building.upgradeProcess->processID() : "");
    LogToAnalytics(type, 1, true);
}
static void TellManagers(Building& building) {
    if (auto laboratory = As<Laboratory>(&building)) {
        Managers::Heroes()->OnClubUpgraded(laboratory);
        Managers::Followers()->OnClubUpgraded(laboratory);
    }
    if (building.isHQ()) Managers::Heroes()->OnCoreUpgraded(&building);
    // Vehicle and aircraft factories share one manager, so both report to it.
    if (building.isVehicleFactory() || building.isAircraftFactory()) Managers::Artillery()->OnClubUpgraded(&building);
}
static void OnHeadquartersFinished(Building& building) {
    if (building.upgraded) NotificationRegistry::Instance->RecalculateBuildNotifications();
    auto panel = Game::Instance->PlayerUI();
    // Compared for equality, so the panel is refreshed once, on the very level that unlocks VIP,
    // and not on later ones. The daily jobs below follow the same pattern.
    if (panel && building.level() == Player::Unlocks()->vip_unlock_level) panel->Refresh();
    if (building.level() == Player::Unlocks()->daily_quest_unlock_level) Managers::Jobs()->LoadNextDay();
    GameUI::RefreshForChanges();  // much is open from now on, maybe in the window where the player waits for it
    // If a mission is selected on the district map its data are set up again, now with the new
    // headquarters level.
    if (auto map = DistrictsWorld::Instance; map && map->lastSelectedNode)
        Game::Instance->districtCanvas->InitializeMissionData(map->lastSelectedNode);
    AnalyticsTracking::TrackHeadquartersReached();
}
static void OnKindFinished(Building& building) {
    // The branches exclude each other and the first match counts. The hidden laser is only reached
    // as a DefenseBuilding.
    if (building.isResourceBuilding()) {
        EventsManager::TellGame("Building/Resource/Upgrade/Finished");
    } else if (As<DefenseBuilding>(&building)) {
        EventsManager::TellGame("Building/Defense/Upgrade/Finished");
        // Logged for a new defence, not for one that has merely gained a level.
        if (!building.upgraded) GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_DEFENSE_BUILT_COMPLETE");
        if (auto laser = As<HiddenLaser>(&building)) laser->OnShowAtHome();
    } else if (building.isHQ()) {
        OnHeadquartersFinished(building);
    } else if (As<RallyPoint>(&building)) {
        Managers::Recruitment()->CheckBackpackTransfer();
    }
}
static void OnTypeFinished(Building& building, int level) {
    // Works on the exact type, where OnKindFinished works on broader kinds. A building can pass
    // through both, as the rally point does.
    switch (building.buildingData->buildingType) {
        case BuildingType::VelmoTurret:
            return EventsManager::TellGame("Building/Turret/Upgrade/Finished");
        case BuildingType::VelmoRallyPoint:
            return EventsManager::TellGame("Building/ArmyBase/Upgrade/Finished");
        case BuildingType::VelmoInfantryFactory:
            return Database::Characters()->ValidateUnlockUnits(&building);
        case BuildingType::Flag:
            return Managers::WorldLoader()->OnSetHomeFlag();  // with the player's pattern
        case BuildingType::VelmoHeadquarters:
            // The level is the one reached in this step, so the tutorial hears of the headquarters
            // only on the way to 2, while the purchase rewards are reset for every level.
            if (level == 2) EventsManager::TellGame("Building/Headquarters/Upgrade/Finished");
            Game::Instance->ResetPurchaseRewardsWhenUpgradeHQ(level);
            if (level == 2 && Tutorial::Instance()) Tutorial::Instance()->ToggleHeadquartersNoLight(false, false);
            if (auto home = WorldManager::PrimaryWorld()) home->ToggleDeliveryArea(true);
            return;
        default:
            return;
    }
}
static void TellNotice(Building& building) {
    // When the banner takes over the celebration it returns true and the message is left out.
    // Walls get neither.
    if (building.isWall() || ReadyBanner::Celebrate(building)) return;
    std::string name = building.buildingData->Name();
    SystemMessages::AddMessage(building.upgraded ? Words("info_buildingUpgrade", name, building.level())
                                                 : Words("info_buildingConstruction", name));
}
// The first collector of each resource moves the tutorial on.
static void TellFirstCollectors() {
    if (Tutorial::IsDone() || !Game::Instance->isHomeWorld || Game::Instance->IsDistrictsOpen) return;
    for (auto& [type, step] : {std::pair(BuildingType::VelmoOilRig, "Building/EnergyManager/Finished"),
                               std::pair(BuildingType::VelmoGoldCollector, "Building/CashManager/Finished")}) {
        auto collectors = Player::PrimaryWorld()->GetBuildingsOfType(type);
        // Exactly one collector, still on level 1. This runs after any building is finished, so
        // the step may be told again as long as that stays true.
        if (collectors.Count() == 1 && collectors.First()->level() == 1) EventsManager::TellGame(step);
    }
}
void Building::OnUpgradeFinished(bool isInstant) {
    EventsManager::TellGame("Environment/Finalize");
    HideHelpRequest(*this);
    // Read before the level changes, and used later by the notices and by the claim. Without a
    // process the building counts as new.
    upgraded = upgradeProcess && !upgradeProcess->IsCreate();
    if (upgraded)
        Grow(*this);
    else
        Appear(*this);
    // After Grow the level is already the new one. A building that has just appeared counts as
    // level 1.
    int reached = upgraded ? _level : 1;
    RecheckForBooster();
    // Managers, kind and type follow after Grow or Appear, because they read the building's level.
    TellManagers(*this);
    OnKindFinished(*this);
    OnTypeFinished(*this, reached);
    EventsManager::TellGame("Building/ConstructionFinished");
    EventsManager::TellGame(Format("Building {0} process finished", id()));
    if (auto producer = As<Producer>(this)) producer->SetProduce(true);
    // Comes after the level change, so the hitpoints are reset for the level now reached.
    ResetHitpoints(false);
    PlaceHeroes(*this);
    Player::Power()->AddPlayerPower(buildingData, reached, Object());
    // An instant finish has no claim to wait for, so notice and completion follow right here.
    // Otherwise OnClaimConstruction gives the notice later.
    if (isInstant) {
        TellNotice(*this);
        OnConstructionFinish();
    }
    JobManager::JobProgressEvent.Raise();
    InitAmountIndicator();
    RefreshBuilders();
    TellFirstCollectors();
    RefreshUpgradeArrows();
}

// ---- The claim that waits for the player

void Building::StartScafolding(const std::string& _processID) {
    // Kept for the claim, which needs this id to tell the server what is being collected.
    finishBuildingProcessID = _processID;
    CreateConstructionProgressEffect();
    // The effect may not have been created. The claim is made pending either way.
    if (_constructionProgressEffect) _constructionProgressEffect->Get<WorldObjectScafolding>()->DoInstantIdle();
    KeepConstruction();
}
void Building::KeepConstruction() {
    // Set before the indicator is initialized, so that it can already take the pending claim into
    // account.
    ClaimableUpgradePending = true;
    InitAmountIndicator();
}
void Building::OnClaimConstruction() {
    SetProcessingFlag(false);
    HideHelpRequest(*this);
    // A newly constructed producer starts full, so its collector can be used at once. One that was
    // only upgraded keeps what it holds.
    if (auto producer = As<Producer>(this); producer && !upgraded) {
        producer->SetCapacity(producer->maxCapacity());
        if (producer->resourceCollector()) producer->resourceCollector()->Activate();
    }
    if (isHQ()) UIGamePlayer::RefreshVipAvailability();
    ClaimableUpgradePending = false;
    std::string process = finishBuildingProcessID;
    // The id may be unknown here, for example if StartScafolding was not called. Then it is looked
    // up by the building's own id, and if that finds nothing no claim is sent.
    if (process.empty()) process = Managers::Processes()->GetProcessByEnviromentID(_hashId);
    if (!process.empty()) Network::HandledRequest()->RequestClaimBuilding(process);
    // The id is used up. The local copy above has already gone out with the request.
    finishBuildingProcessID.clear();
    // The notice that OnUpgradeFinished left out when the finish was not instant.
    TellNotice(*this);
}
}  // namespace Velmo
