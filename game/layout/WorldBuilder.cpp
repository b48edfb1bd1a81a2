/*
 * Fills a world from its document and takes up what was going on in it. CreateEnvironment places
 * the buildings, and for worlds other than the home also the obstacles, then adds decorations,
 * zone, defending heroes, citizens and visiting units, and colours the buildings last. Running
 * processes, scaffoldings and the home's obstacles come through separate calls. Those for
 * processes and scaffoldings look buildings up by their unique id, so the buildings have to stand
 * before them. Placing goes through BuildingGenerator, whose static UnbuiltStuff list is emptied
 * before each pass.
 */
#include "game/layout/WorldBuilder.h"

#include "game/army/ProcessesManager.h"
#include "game/army/SubStatsManager.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/boot/GameLogic.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/VillageDocuments.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"
#include "game/world/objects/BuildingGenerator.h"
#include "game/world/objects/Obstacle.h"
#include "game/world/people/Citizen.h"

FIELDS(WorldBuilder)

Shared<HomeDataJson> WorldJsonData::GetHomeData(const Json& obj) {
    Json document = obj.IsText() ? Json::TryParse(obj.Text()) : obj;
    // Whatever isn't an object after parsing, such as a bare number or a list, gives null, so the
    // caller has to check.
    return document.IsObject() ? New<HomeDataJson>(FromJson<HomeDataJson>(document)) : nullptr;
}

// ---- Buildings and obstacles ---------------------------------------------------------------------------------------

// The ground's texture stands still while much is built, and follows once afterwards.
static void HoldGround(bool hold, float additionalTime = 0) {
    if (!TilemapTexture::Instance) return;
    TilemapTexture::Instance->ForceIgnoreUpdate(hold);
    if (!hold) TilemapTexture::Instance->StartTileMapAnimate(additionalTime);
}
static void PlaceRecord(Ptr<World> world, BuildingDataJson& record) {
    constexpr int Deposit = 5201;
    // Ids 5204 to 5208 and 5213 are placed as 5201, while 5100 to 5102 are not placed at all. The
    // record is changed in place, so a 5205 in the caller's list reads 5201 afterwards.
    bool isOldDeposit = (record.id >= 5204 && record.id <= 5208) || record.id == 5213;
    bool isWithdrawn = record.id >= 5100 && record.id <= 5102;
    if (isOldDeposit) record.id = Deposit;
    if (!isWithdrawn) Guard("a building's record", [&] { BuildingGenerator::PlaceIn(world, record); });
}

// Runs to its end before it returns, whatever the name suggests. The count begins at 0 with each
// call, so when CreateEnvironment makes buildings and then obstacles, the obstacles' count is what
// remains.
void WorldBuilder::CreateBuildingsAsync(Ptr<World> world, List<BuildingDataJson>& jsonBuildings) {
    _initializedBuildings = 0;
    BuildingGenerator::UnbuiltStuff.Clear();
    HoldGround(true);
    if (world) {
        for (auto& record : jsonBuildings) {
            PlaceRecord(world, record);
            // Counted even if the record was passed over or couldn't be placed. The count
            // therefore reaches the length of the list, and whoever waits for that number isn't
            // kept waiting by one bad record.
            _initializedBuildings++;
        }
        // Comes after the whole list, once every record has had its turn. ReSpawnHomeObstacles
        // destroys such leftovers instead.
        BuildingGenerator::BuildWhatCouldOfNotBeenBuilt();
    }
    // The hold above is taken for a null world too, so it has to be released before the early
    // return.
    HoldGround(false, 1);
    if (!world) return;
    // Goes over a copy, so that the list may change while a building takes up its state. It covers
    // everything in the world and not just the records of this call.
    for (auto& environment : List(world->environments()))
        Guard("a building's state", [&] { environment->InitializeImportData(); });
    // What was placed here came from the document and is no edit of the player's, so nothing needs
    // saving.
    world->hasLocalChangesUnsaved = false;
}

static bool Resume(World& world, const EnvironmentProcessJson& process, int64_t secondsLeft);

// Its removal may have begun before the game did.
static void ResumeRemoval(World& world, const std::string& obstacle) {
    // Dates are in milliseconds and Resume wants seconds. The event is raised only if Resume found
    // the obstacle, so listeners don't hear of a process without a target.
    auto process = Managers::Processes()->GetProcessByTargetType(obstacle, "REMOVE_OBSTACLE");
    if (process && Resume(world, *process, (process->endDate - TimeHelper::GameTimestamp()) / 1000))
        Managers::Events()->BuildingProcessAddedEvent->Raise(process->process_id);
}
// Adds the home's obstacles, which CreateEnvironment leaves out. The list comes by value, so ids
// that PlaceRecord rewrites stay in this copy.
void WorldBuilder::ReSpawnHomeObstacles(Ptr<World> world, List<BuildingDataJson> jsonBuildings) {
    if (!world || jsonBuildings.Empty()) return;
    if (world->totalChunks == 0) return;  // still loading: they come again once the base stands
    BuildingGenerator::UnbuiltStuff.Clear();
    HoldGround(true);
    for (auto& record : jsonBuildings) {
        // The unique id alone decides, even if the kind differs. Repeated calls with the same list
        // thus add nothing twice.
        if (world->GetEnvironment(record.uniqueId)) continue;
        PlaceRecord(world, record);
        ResumeRemoval(*world, record.uniqueId);
        // Goes on from the count of the last creation instead of starting over, and leaves out the
        // records skipped above.
        _initializedBuildings++;
    }
    // Obstacles that found no place are given up. Each leaves the world before its object is
    // destroyed, so the world doesn't go on listing something that is gone.
    for (auto& homeless : BuildingGenerator::UnbuiltStuff) {
        world->RemoveObject(homeless);
        homeless->Destroy();
    }
    HoldGround(false);
    world->hasLocalChangesUnsaved = false;
}

void WorldBuilder::CheckBarriers(Ptr<World> world) {
    if (!world) return;
    for (auto* wall : world->GetBuildingsOfType(BuildingType::VelmoWall))
        if (auto barrier = As<Barrier>(wall)) barrier->RefreshSections();
}
// A world already waiting means that a routine is under way, and the call then just replaces the
// world. Calls with A and then B in one frame start one routine, which checks B.
void WorldBuilder::CheckBarriersSoon(Ptr<World> world) {
    bool isDue = _worldToCheck;
    _worldToCheck = world;
    if (!isDue && world) StartRoutine(CheckAtEndOfFrame());
}
Routine WorldBuilder::CheckAtEndOfFrame() {
    co_await EndOfFrame();
    // Emptied while it is read, so that a wall changed during or after this check starts a routine
    // of its own.
    CheckBarriers(std::exchange(_worldToCheck, nullptr));
}

// ---- A whole world -------------------------------------------------------------------------------------------------

static void ShowZone(World& world) {
    // All three must hold: no first tutorial attack, a finished tutorial, and a world that isn't
    // being visited.
    bool isShown = !CSimulationHacks::IsTutorialAttack1() && Tutorial::IsDone() && !world.settings().isVisit;
    if (auto zone = world.Object()->GetBelow<ChunkZoning>()) zone->Refresh(isShown);
}
static void WearSkins(World& world, bool isVisit) {
    auto skins = GameLogic::Instance()->SkinLogic;
    for (auto& environment : world.environments()) {
        auto building = As<Velmo::Building>(environment);
        if (!building) continue;
        int id = building->id();
        // A visited base wears its owner's skins and is coloured once. The player's own buildings
        // are also registered, so that a later change reaches them through OnSkinChanged. Without
        // an equipped item the schema is 0.
        auto worn = isVisit ? skins->GetOtherEquippedItemByType(id) : skins->GetMyEquippedItemByType(id);
        if (!isVisit) skins->RegisterSkinEquippedChanged(id, building, &Velmo::Building::OnSkinChanged);
        building->SetColorSchema(worn ? worn->color : 0);
    }
}

// Needs both a world and a document, as both are dereferenced. Buildings go first because the
// heroes look for their altars, the visiting units for a rally point, and the skins for the
// buildings themselves.
bool WorldBuilder::CreateEnvironment(Ptr<World> world, const Shared<VillageBaseJson>& villageData,
                                     const WorldSettingsData& settings) {
    if (!villageData->buildings.Empty()) CreateBuildingsAsync(world, villageData->buildings);
    if (!villageData->obstacles.Empty() && !settings.isHomeWorld) CreateBuildingsAsync(world, villageData->obstacles);
    if (auto land = LandPlotManager::Instance) StartRoutine(land->LoadLandDecorations(world, villageData));
    Guard("the zone", [&] { ShowZone(*world); });
    Guard("defending heroes", [&] { PutDefenderCapos(world, villageData->capos); });
    if (auto citizens = Velmo::Game::Instance->citizensManager; citizens && settings.hasCitizens)
        Guard("citizens", [&] { citizens->SpawnCitizens(); });
    // Only this kind of document carries visiting units; for others the cast gives null and the
    // step is left out. The limit is the setting of the player who looks on.
    auto visited = As<MultiplayerVillageDataJson>(villageData);
    if (settings.isVisit && visited)
        Guard("visiting units", [&] { OnInitVisitUnits(world, visited->unitsVisit, Player::SaveData().unitsLimit); });
    WearSkins(*world, settings.isVisit);
    return true;
}

// ---- What is being worked on ---------------------------------------------------------------------------------------

// Gives the process back to its building; false when there is none.
static bool Resume(World& world, const EnvironmentProcessJson& process, int64_t secondsLeft) {
    auto building = As<Velmo::Building>(world.GetEnvironment(process.target));
    if (process.target.empty() || process.process_id.empty() || !building) return false;
    auto obstacle = As<Obstacle>(building);
    if (obstacle && process.IsRemoveObstacle()) {
        obstacle->StartProcess(obstacle->data()->removeTime(), secondsLeft, obstacle, process.process_id, process.type);
    } else {
        // A new building works towards its present level, an upgrade towards the next one. If that
        // level has no data, the total stored with the process stands in.
        auto level = process.isBuildingBuild() ? building->levelData() : building->nextLevelData();
        int64_t workTime = level ? level->ConstructionTime() : int64_t(process.totalTime);
        // The total may not be shorter than what is left, or progress would begin below zero: with
        // 9000 seconds left and a construction time of 3600 now, the total becomes 9000.
        workTime = std::max(workTime, secondsLeft);  // begun before today's discount
        building->StartProcess(workTime, secondsLeft, building, process.process_id, process.type);
    }
    building->OnRefeshAmountIndicator();
    if (auto producer = As<Velmo::Producer>(building)) producer->RefreshResourceCollector();
    return true;
}
static bool Continue(World& world, const Shared<EnvironmentProcessJson>& process, int64_t secondsLeft) {
    // A process that is known already counts as continued, so calling CreateProcesses again
    // doesn't start it twice.
    if (Managers::Processes()->HasThisProcess(process->target, process->type)) return true;
    // Registered before its building is looked for, so the manager knows it even when Resume
    // answers false.
    Managers::Processes()->AddProcess(process);
    if (process->IsUnitUpgrade()) {
        Velmo::Game::Instance->OnProcessUnitUpgradeFromServer(process);
        return true;
    }
    // Crafting isn't resumed on a target building. The aircraft factory of the player's own world
    // just refreshes its sign, and without a factory the process still counts as continued.
    if (!process->IsCrafting()) return Resume(world, *process, secondsLeft);
    if (auto factory = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoAircraftFactory))
        factory->OnRefeshAmountIndicator();
    return true;
}
// It ended while the player was away.
static void Complete(World& world, const EnvironmentProcessJson& process) {
    // A finished unit upgrade has no building to show it, so it is claimed from the server
    // straight away.
    if (process.IsUnitUpgrade()) return Network::HandledRequest()->RequestClaimBuilding(process.process_id);
    auto building = process.target.empty() ? nullptr : As<Velmo::Building>(world.GetEnvironment(process.target));
    if (!building) return;
    building->upgraded = process.isBuildingUpgrade();
    // Work that took time leaves a scaffolding under its process id; work without any duration
    // goes straight to the normal look.
    if (process.totalTime > 0)
        building->StartScafolding(process.process_id);
    else
        building->VisualStateSetNormal();
}

// Answers false if a process that should go on found no building; finished ones don't affect the
// answer. Times are in milliseconds: 60000 left goes on with 60 seconds, -60000 is completed, and
// 500 is passed over in this call unless it is crafting or has just ended.
bool WorldBuilder::CreateProcesses(Ptr<World> world, const List<Shared<EnvironmentProcessJson>>& processes) {
    if (!world) return true;
    bool isComplete = true;
    for (auto& process : processes) {
        int64_t left = process->endDate - TimeHelper::GameTimestamp();
        // The records don't know yet of what ended while the game was loading.
        bool hasJustEnded = left <= 999 && TimeHelper::Game && process->endDate > TimeHelper::Game->serverTimestamp;
        Guard("a process of the base", [&] {
            if (left > 999 || hasJustEnded || process->IsCrafting())
                isComplete &= Continue(*world, process, left / 1000);
            else if (left <= -1000)
                Complete(*world, *process);
        });
    }
    return isComplete;
}
void WorldBuilder::CreateScafoldings(Ptr<World> world, const List<Shared<EnvironmentFinishedStateJson>>& scafoldings) {
    if (!world) return;
    for (auto* building : world->GetBuildings())
        for (auto& finished : scafoldings)
            if (finished->target == building->hashId()) building->StartScafolding(finished->processID);
}

// ---- Damage from attacks while the player was away -----------------------------------------------------------------

Map<std::string, int> WorldBuilder::GetOfflineDamage() {
    Map<std::string, int> damage;
    // Takes the first attack in the list that damaged something; damage from the others isn't
    // added to it.
    auto attack = Player::Current()->attacksSinceLastLogin.Find(
        [](auto& suffered) { return !suffered->damagedBuildings.Empty(); });
    if (!attack) return damage;
    for (auto& entry : (*attack)->damagedBuildings) {
        auto words = Split(entry, ':');
        // An entry reads as id, colon, percentage. Those without a colon, without an id or without
        // a number are skipped, and of two entries for one building the first counts.
        auto amount = words.Count() < 2 ? std::nullopt : ParseInt(words[1]);
        if (amount && !words[0].empty() && !damage.Contains(words[0])) damage.Add(words[0], *amount);
    }
    return damage;
}
void WorldBuilder::AddOfflineDamage(const Shared<VillageBaseJson>& village) {
    auto damage = GetOfflineDamage();
    // The percentage becomes a flag: 100 or more gives 1, 99 gives 0. Buildings that aren't in the
    // map keep the value they have.
    for (auto& building : village->buildings)
        if (auto suffered = damage.Find(building.uniqueId)) building.offlineDamage = *suffered >= 100 ? 1 : 0;
}

// ---- Heroes and units ----------------------------------------------------------------------------------------------

static void RestNoMore(Character& unit) {
    auto effects = unit.characterEffects();
    if (effects && effects->effectRest) effects->effectRest->Stop();
}
// Visitors see its level; battles show it by themselves.
static void ShowStrength(const Hero& hero, const HeroPedestal& altar) {
    auto bar = Templates::Make<HPBarMesh>("looks/HealthBar", altar.Object());
    bar->Object()->SetPosition(hero.Object()->Position() + Vector3{0, 1.9f, 0});
    bar->Init(HPBarMesh::Type::Hero, TeamType::Enemy);
    bar->_txtLevel->SetText(ToText(hero.Info()->level));
}
static void Defend(World& world, HeroPedestal& altar, const Shared<HeroInstanceInfo>& info) {
    // The team is set before the spawn, which gets the same record. The altar keeps the record
    // even if no hero comes of it.
    info->teamType = TeamType::Enemy;
    altar.defenderHero = info;
    auto hero = world.SpawnHero(info, altar.Object()->LocalPosition());
    if (!hero) return;
    SubStatsManager::InitCombatSubStatsEnemy(hero->charData);
    altar.placedHero = hero;
    hero->isPaused = true;
    // The hero is spawned at the altar's own position, so the offset from its data is added once,
    // afterwards.
    hero->Object()->SetLocalPosition(hero->Object()->LocalPosition() + hero->charData->altarPositionOffset);
    RestNoMore(*hero);
    if (world.settings().isVisit) ShowStrength(*hero, altar);
}
void WorldBuilder::PutDefenderCapos(Ptr<World> world, const List<Shared<HeroInstanceInfo>>& capos) {
    // Cleared once for the whole group. Inside the loop it would wipe what Defend has just set up
    // for the hero before.
    SubStatsManager::OnClearEnemySubStats();
    for (auto& info : capos)
        if (auto altar = As<HeroPedestal>(world->GetBuilding(info->altar, false, false))) Defend(*world, *altar, info);
}

void WorldBuilder::OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits) {
    OnInitVisitUnits(world, listOfUnits, -1);
}
// A setting of 0 shows nobody, any positive one shows up to 30 units in all, and a negative one
// shows everybody. The old list is emptied first, so it stays empty when the function returns
// early.
void WorldBuilder::OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits, int unitLimitSetting) {
    constexpr int MostUnits = 30;
    ArmyCampUnits.Clear();
    if (unitLimitSetting == 0 || !world->GetBuilding(BuildingType::VelmoRallyPoint)) return;
    // A copy, because the amounts are counted down while units are placed.
    List<CharacterInfo> waiting = listOfUnits;
    int room = unitLimitSetting > 0 ? MostUnits : INT32_MAX;
    // Each round takes one unit of every kind that still has some, so a large kind can't crowd out
    // a small one. The loop ends when the room is used up or a round places nothing.
    for (bool placed = true; placed && room > 0;) {
        placed = false;
        for (auto& kind : waiting) {
            if (kind.amount <= 0 || room == 0) continue;
            PlaceOnVisitCamp(kind.id, world);
            // Counted down even if the pool had no such unit, which is what brings the loop to an
            // end.
            kind.amount--;
            room--;
            placed = true;
        }
    }
}
void WorldBuilder::PlaceOnVisitCamp(int id, Ptr<World> world) {
    auto unit = Pooling::GetCharacter(id);
    if (!unit) return;
    RestNoMore(*unit);
    // The units belong to the visited player, so it is that player's skin they wear. The second
    // argument below tells whether there is one.
    auto worn = GameLogic::Instance()->SkinLogic->GetOtherEquippedItemByType(id);
    unit->OnSkinChanged(worn, worn != nullptr);
    PlaceOnVisitCamp(unit, world);
}
void WorldBuilder::PlaceOnVisitCamp(Ptr<Character> c, Ptr<World> world) {
    // Listed before a camp is sought, so ArmyCampUnits also holds units that found no room.
    ArmyCampUnits.Need(int(c->charData->_id)).Add(c->Object());
    auto camp = world->GetFreeArmyCamp(c->charData->unitCapacity);
    if (!camp) return Log::Error("We have problem in army camp VISIT!");
    c->placedArmyCamp = camp;
    camp->PlaceUnit(c, false, true);
}
