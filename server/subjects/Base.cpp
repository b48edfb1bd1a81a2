/*
 * Answers a player's requests about the base: building, upgrading, repairing, moving, collecting
 * and clearing. A request is checked first, by Allow or by throwing a Refusal, and is paid through
 * Purse. Work that takes time then becomes a process started by Work, which carries the target's
 * id and the price paid. When the process ends, the Finished handlers registered at the bottom
 * pass that id to FinishBuilding or TakeObstacle, while CancelWork uses the stored price for the
 * refund. Producers share one convention: a nonzero since means that they are producing.
 */
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"
#include "server/subjects/Heroes.h"

// Building, upgrading, collecting and clearing the base.

static constexpr int64_t obstacleGrows = 8 * 3600 * 1000;  // a new one each eight hours
// At this count a growth step is passed over, but its time still counts as used, so no backlog
// waits for a cleared place.
static constexpr int mostObstacles = 8;

// Holds the moment, in milliseconds, at which the next growth step is due. GrowObstacles moves it
// on in whole steps of eight hours.
struct ObstacleState {
    int64_t nextAt = 0;
};
FIELDS(ObstacleState, nextAt)

static Shared<CombatTables::Building> DataOf(int id) {
    // Refusing a record without levels here lets the callers read levels[0] unchecked. They keep
    // the result in a local while they use references into its levels.
    auto data = CombatTableManager::GetBuildingData(id);
    if (!data || data->levels.Empty()) throw Refusal("NOT_FOUND");
    return data;
}
static BuildingType TypeOf(int id) { return ExtraBuildingData::Of(id).type; }

static Rules::BuildingFacts FactsOf(ServerPlayer& player, const HomeBuilding& building) {
    Rules::BuildingFacts facts;
    facts.level = building.level;
    facts.isBusy = Processes::On(player, building.uniqueId) != nullptr;
    facts.isBroken = !building.isRepaired;
    // Only a hero assigned to this building sets heroRecovers, so a building that is no hero's
    // altar keeps the default.
    for (auto& hero : player.Get<HeroState>().list)
        if (hero.assignedAltar == building.uniqueId) facts.heroRecovers = hero.healEndsAt > player.Now();
    return facts;
}
// What the next level takes.
static const CombatTables::BuildingLevelInfo& NextLevel(ServerPlayer& player, const HomeBuilding& building,
                                                        const CombatTables::Building& data) {
    Allow(Rules::WhyNotUpgrade(data, FactsOf(player, building), Home::Facts(player)));
    // Levels count from 1 and the array from 0, so the current level is the index of the next one:
    // a building at level 1 reads levels[1], which is level 2. The index has no bounds check of
    // its own and relies on the rules above it. The reference points into data, which the caller
    // has to keep.
    return data.levels[building.level];
}

// Shortens the table's time by the player's VIP perk and the family's perk together. Clearing an
// obstacle does not go through here and takes its full removeTime.
static int TimeOf(ServerPlayer& player, const CombatTables::BuildingLevelInfo& level) {
    return Rules::ReducedTime(level.buildTime, Perks::Of(player, VipPerkEnum::BuildSpeed),
                              Perks::Family(player, "BUILD_TIME"));
}

static HomeProcess& Work(ServerPlayer& player, const std::string& type, const std::string& target, int seconds,
                         ResourceType resource, int64_t price) {
    auto& process = Processes::Start(player, type, target, seconds);
    (resource == ResourceType::Flowers ? process.oil : process.gold) = resource == ResourceType::Gold ? 0 : price;
    return process;
}

// ---- What is done when its time is up -----------------------------------------------------------------------------

static void StartProducing(HomeBuilding& building, int64_t at, bool full) {
    // Buildings that produce neither resource leave with since untouched. Collect and Upgrade take
    // a since of zero to mean that nothing is being produced.
    if (!Home::Holds(building.id, ResourceType::Cash, true) && !Home::Holds(building.id, ResourceType::Flowers, true))
        return;
    building.since = at;
    auto data = CombatTableManager::GetBuildingData(building.id);
    // On a building, capacity is the amount it already held at since, not its limit. Only a new
    // building starts filled to its level's limit; after an upgrade or a cancelled one the amount
    // that Upgrade put aside stays.
    if (auto level = data ? data->GetLevel(building.level) : nullptr; level && full)
        building.capacity = level->capacity;
}

// For timed work, at is the moment the work ended and not the moment it is handled, so production
// counts from the true end. The level has to rise before StartProducing and the deed, which both
// read it.
static void FinishBuilding(ServerPlayer& player, const std::string& uniqueId, int64_t at, bool isNew) {
    HomeBuilding& building = Home::EditBuilding(player, uniqueId);
    if (!isNew) building.level++;
    StartProducing(building, at, isNew);
    player.PowerChanged();
    player.Refresh("ResourcesUpdate");
    // The face keeps its own copy of the headquarters level, which has to follow each rise.
    if (building.id == Rules::Headquarters) player.EditFace().hqLevel = building.level;
    Json about = Json::Object("id", building.id, "level", building.level);
    player.Did(isNew ? "BUILD_BUILDING" : "UPGRADE_BUILDING", 1, about);
}

// Runs when the clearing work is over. If the obstacle is no longer in the list, nothing is
// granted or pushed.
static void TakeObstacle(ServerPlayer& player, const std::string& uniqueId) {
    auto& obstacles = player.Edit<HomeState>().obstacles;
    auto obstacle = obstacles.Find([&](auto& each) { return each.uniqueId == uniqueId; });
    if (!obstacle) return;
    // Read before the removal, because obstacle points into the list that RemoveAt changes.
    bool big = obstacle->id == 6200;
    obstacles.RemoveAt(obstacle - obstacles.Data());
    // What lay under it.
    struct Find {
        ResourceType resource;
        const char* name;
        int amount;
    };
    static constexpr Find finds[] = {{ResourceType::Cash, "Honey", 100},
                                     {ResourceType::Flowers, "Flowers", 100},
                                     {ResourceType::Gold, "Rubies", 1},
                                     {ResourceType::Gold, "Rubies", 2}};
    // The second in which this runs picks the find: at second 1003 the remainder by 4 is 3, which
    // gives 2 Rubies, or 10 from a big obstacle.
    auto& found = finds[size_t(player.Now() / 1000 % std::ssize(finds))];
    int amount = found.amount * (big ? 5 : 1);
    Purse::Grant(player, found.resource, amount);
    player.Push("RemoveObstacle", Json::Object("reward", amount, "rewardType", found.name));
    player.Did("REMOVE_BUILDING");
}

// New obstacles grow where nothing stands.
static void GrowObstacles(ServerPlayer& player) {
    // Looks through Get first, so the state is opened for editing only when a step is due.
    if (player.Get<ObstacleState>().nextAt > player.Now()) return;
    auto& state = player.Edit<ObstacleState>();
    // Makes up for all the steps missed since the last visit. If nextAt lies 20 hours back, steps
    // run for 20, 12 and 4 hours ago, and nextAt ends 4 hours ahead. The advance sits in the loop
    // header so that a continue cannot skip it.
    for (; state.nextAt <= player.Now(); state.nextAt += obstacleGrows) {
        if (player.Get<HomeState>().obstacles.Count() >= mostObstacles) continue;
        static constexpr int kinds[] = {6100, 6101, 6102, 6103, 6104};
        // The seed comes from the step's due time and the player's id, so the draws do not depend
        // on when the player comes home, and several steps made up in one visit get different
        // seeds.
        Random random(uint64_t(state.nextAt) ^ std::hash<std::string>()(player.id));
        HomeBuilding obstacle;
        obstacle.id = kinds[random.Range(0, int(std::ssize(kinds)))];
        obstacle.level = 1;
        obstacle.uniqueId = player.realm.NewId("o");
        // The grid is asked for anew at each step, after the previous obstacle has been added.
        obstacle.position = Home::Cells(player).Nearest(random.Range(0, Rules::Grid::Width * Rules::Grid::Width),
                                                        Home::Size(obstacle.id));
        // A negative position means that no place was found; the step then lapses without an
        // obstacle.
        if (obstacle.position < 0) continue;
        player.Edit<HomeState>().obstacles.Add(obstacle);
    }
}
static Json Obstacles(ServerPlayer& player) {
    Json list = Json::List();
    for (auto& obstacle : player.Get<HomeState>().obstacles) list.Add(ToJson(Home::ForClient(player, obstacle)));
    return Json::Object("obstacles", list);
}

// ---- Building -----------------------------------------------------------------------------------------------------

static Json Build(Request& request) {
    // The rules, the place and the resource are all checked before anything is paid, and the
    // building joins the list only after payment.
    ServerPlayer& player = request.player;
    int id = request["building_id"].Int(), position = request["position"].Int(-1);
    auto data = DataOf(id);
    bool given = Home::HasStoredDecoration(player, id);  // paid already
    int standing = player.Get<HomeState>().buildings.CountOf([&](auto& each) { return each.id == id; });
    Allow(Rules::WhyNotBuild(*data, standing, given ? standing + 1 : 0, Home::Facts(player)));
    auto& level = data->levels[0];
    if (!Home::Cells(player).Fits(position, Home::Size(id))) throw Refusal("PLACE_TAKEN");

    HomeBuilding building;
    building.id = id;
    building.level = 1;
    building.position = position;
    building.isRepaired = true;
    building.uniqueId = player.realm.NewId("b");
    // A stored decoration takes no time and costs nothing, so it is finished further down within
    // this same request.
    int seconds = given ? 0 : TimeOf(player, level);
    ResourceType resource = Rules::ResourceOf(level.buildResource);
    // Flowers may replace the usual resource only where the level allows a switch. The amount
    // stays buildCost either way.
    if (request["resource"].Text() == "Flowers") {
        if (!level.switchResource) throw Refusal("INVALID_REQUEST");
        resource = ResourceType::Flowers;
    }
    if (given)
        Home::PlaceDecoration(player, id, building.uniqueId, request.Text("decorationId"));
    else
        Purse::Take(player, resource, level.buildCost);
    // Has to come before the finish below, because FinishBuilding looks the building up by its
    // uniqueId.
    player.Edit<HomeState>().buildings.Add(building);

    // The client wants a number also for what is done at once, such as a wall.
    std::string process = player.realm.NewId("w");
    int64_t end = player.Now();
    if (seconds > 0) {
        auto& work = Work(player, "CREATE", building.uniqueId, seconds, resource, level.buildCost);
        process = work.process_id;
        end = work.endDate;
    } else {
        FinishBuilding(player, building.uniqueId, end, true);
    }
    // The count was made before the building was added, so the first of its kind gets build_index
    // 0.
    return Json::Object("hash", request.Text("hash"), "position", position, "uniqueId", building.uniqueId,
                        "build_index", standing, "process_id", process, "worker_id", "1", "endDate", end);
}

// Takes the price of the next level and then either starts the work or, with instantFinish,
// completes it at once. The level itself rises only in FinishBuilding. Walls are refused, as they
// go through UpgradeWalls.
static Json Upgrade(Request& request) {
    ServerPlayer& player = request.player;
    std::string uniqueId = request.Text("object_id");
    HomeBuilding& building = Home::EditBuilding(player, uniqueId);
    auto data = DataOf(building.id);
    if (TypeOf(building.id) == BuildingType::VelmoWall) throw Refusal("NOT_ALLOWED");
    auto& level = NextLevel(player, building, *data);
    // The kind of resource comes from the first level's record, while the amount comes from the
    // level being bought.
    ResourceType resource = Rules::ResourceOf(data->levels[0].buildResource);
    Purse::Take(player, resource, level.buildCost);
    int seconds = TimeOf(player, level);
    // Production rests during the work. The amount held is put aside before since is cleared, and
    // StartProducing later counts on from it, whether the work is finished or cancelled.
    if (building.since) {
        building.capacity = Home::Held(player, building);
        building.since = 0;
    }
    if (request["instantFinish"].Bool()) {
        // The whole building time is paid for here, on top of the building cost. The free seconds
        // that FinishNow knows do not apply.
        int price = Rules::SecondsToGold(seconds, GoldConversionType::building);
        Purse::Take(player, ResourceType::Gold, price);
        FinishBuilding(player, uniqueId, player.Now(), false);
        return Json::Object("process_id", "", "worker_id", "", "endDate", player.Now(), "goldRemoved", price);
    }
    auto& work = Work(player, "UPGRADE", uniqueId, seconds, resource, level.buildCost);
    return Json::Object("process_id", work.process_id, "worker_id", "1", "endDate", work.endDate, "goldRemoved", 0);
}

// Raises many walls by one level each, at once and without processes, and pays for them in one
// sum.
static Json UpgradeWalls(Request& request) {
    ServerPlayer& player = request.player;
    Json objects = request["objects"], changed = Json::List();
    bool oil = request["resource"].Text() == "Flowers";
    if (objects.Count() < 1 || objects.Count() > 300) throw Refusal("INVALID_REQUEST");
    Set<std::string> seen;
    int64_t price = 0;
    for (auto& object : objects.Items()) {
        // A wall named twice would rise two levels in one request, so a repeated id refuses the
        // whole request.
        if (!seen.Add(object.Text())) throw Refusal("INVALID_REQUEST");
        HomeBuilding& wall = Home::EditBuilding(player, object.Text());
        if (TypeOf(wall.id) != BuildingType::VelmoWall) throw Refusal("INVALID_REQUEST");
        auto data = DataOf(wall.id);
        auto& level = NextLevel(player, wall, *data);
        // One wall whose next level does not allow the switch is enough to refuse payment in
        // Flowers for all of them.
        if (oil && !level.switchResource) throw Refusal("INVALID_REQUEST");
        price += level.buildCost;
        wall.level++;
        changed.Add(Json::Object("id", wall.uniqueId, "level", wall.level));
        player.Did("UPGRADE_BUILDING", 1, Json::Object("id", wall.id, "level", wall.level));
    }
    // Three walls at 100 each make one payment of 300. The walls are already raised by now, so
    // this relies on a Refusal undoing the whole request.
    Purse::Take(player, oil ? ResourceType::Flowers : ResourceType::Cash, price);
    player.PowerChanged();
    return Json::Object("objects", changed);
}

static Json FinishNow(Request& request) {
    ServerPlayer& player = request.player;
    auto& process = Processes::Find(player, request.Text("process_id"));
    constexpr int ahead = 2;  // the client's countdown may be: nobody pays more than was asked, or for what was free
    // With 90 seconds left the player pays for 88, and with 1 second left the result is 0 rather
    // than negative.
    int left = std::max(0, Processes::SecondsLeft(player, process) - ahead), price = 0;
    bool research = process.type == "RESEARCH", isFirst = Home::HeadquartersLevel(player) < 2;
    // Research is priced whatever time is left. Other work is free below headquarters level 2 or
    // when the time left is within the perk: with a perk of 60, a left of 60 is free, but 61 is
    // paid for in full and not just for the one second beyond.
    if (research || (!isFirst && left > ToInt(Perks::Of(player, VipPerkEnum::FreeSpeedUp))))
        price = Rules::SecondsToGold(left, research ? GoldConversionType::research : GoldConversionType::building);
    Purse::Take(player, ResourceType::Gold, price);
    Processes::Finish(player, process.process_id);
    return Json::Object("rubies", price, "rubiesLeft", Purse::Amount(player, ResourceType::Gold));
}

static void CancelWork(Request& request) {
    ServerPlayer& player = request.player;
    // Held as a copy, since its fields are still needed after the process has been cancelled.
    HomeProcess process = Processes::Cancel(player, request.Text("process_id"));
    Purse::Grant(player, ResourceType::Cash, Rules::Refund(process.gold));
    Purse::Grant(player, ResourceType::Flowers, Rules::Refund(process.oil));
    // A building that was never finished disappears and gives up its place, whereas a cancelled
    // upgrade leaves the building at its old level.
    if (process.type == "CREATE")
        player.Edit<HomeState>().buildings.RemoveAll([&](auto& each) { return each.uniqueId == process.target; });
    // Production goes on from now with the amount that Upgrade put aside; the time spent under
    // work yields nothing.
    if (process.type == "UPGRADE") StartProducing(Home::EditBuilding(player, process.target), player.Now(), false);
    if (auto& family = player.Face().family; !family.empty()) FamilyHelp::Settle(request.realm, family);
}

// ---- Everything else that a finger does to the base ---------------------------------------------------------------

static Json Collect(Request& request) {
    ServerPlayer& player = request.player;
    Json collected = Json::List();
    Set<std::string> seen;
    // Only the id is read from an entry. An amount sent along is ignored, and what moves is worked
    // out here. A repeated id is skipped, not refused as it is for walls.
    for (auto& asked : request["producers"].Items()) {
        std::string uniqueId = asked["objectId"].Text();
        if (!seen.Add(uniqueId)) continue;
        HomeBuilding& building = Home::EditBuilding(player, uniqueId);
        if (!building.since) continue;
        ResourceType resource =
            Home::Holds(building.id, ResourceType::Cash, true) ? ResourceType::Cash : ResourceType::Flowers;
        int held = Home::Held(player, building);
        // With 500 held and room for 120, 120 move and 380 stay in the building. The room is asked
        // for again at each producer, because the grant before it has used some up.
        int moved = int(std::min<int64_t>(held, Home::FreeRoom(player, resource)));
        // Leaving here keeps since as it was, so time already spent towards the next unit is not
        // lost.
        if (moved < 1) continue;
        building.capacity = held - moved;
        building.since = player.Now();
        Purse::Grant(player, resource, moved);
        collected.Add(Json::Object("objectId", uniqueId, "amount", moved));
        player.Did("COLLECT_PRODUCER", moved, Json::Object("type", resource == ResourceType::Cash ? "cash" : "elixir"));
    }
    return Json::Object("producers", collected);
}

// All leave their places first, so that two can change theirs.
static void Move(ServerPlayer& player, const Json& moves) {
    if (moves.Count() > 2000) throw Refusal("INVALID_REQUEST");
    // A working copy of the grid, on which the moves are tried out before each position is
    // written.
    Rules::Grid cells = Home::Cells(player);
    for (auto& move : moves.Items()) {
        auto& building = Home::Building(player, move["object_id"].Text());
        cells.Free(building.position, Home::Size(building.id));
    }
    for (auto& move : moves.Items()) {
        HomeBuilding& building = Home::EditBuilding(player, move["object_id"].Text());
        int position = move["position"].Int(-1), size = Home::Size(building.id);
        // If two buildings at 10 and 20 change places, both cells are free by now and both moves
        // fit. Taking each place at once keeps two buildings of one request from sharing it.
        // Earlier moves are already written when a later one is refused, so this too relies on the
        // refusal undoing them.
        if (!cells.Fits(position, size)) throw Refusal("PLACE_TAKEN");
        cells.Take(position, size);
        building.position = position;
    }
}

static Json ClearObstacle(Request& request) {
    ServerPlayer& player = request.player;
    std::string uniqueId = request.Text("object_id");
    auto obstacle = player.Get<HomeState>().obstacles.Find([&](auto& each) { return each.uniqueId == uniqueId; });
    if (!obstacle) throw Refusal("NOT_FOUND");
    // Asks the table directly and not through DataOf, because only the remove fields are needed
    // and a record without levels will do.
    auto data = CombatTableManager::GetBuildingData(obstacle->id);
    if (!data) throw Refusal("NOT_FOUND");
    Allow(Rules::WhyNotClear(Processes::On(player, uniqueId) != nullptr, Home::FreeBuilders(player)));
    ResourceType resource = Rules::ResourceOf(data->removeResource);
    Purse::Take(player, resource, data->removeCost);
    // The obstacle stays in the list, and keeps its place, until the work ends and TakeObstacle
    // removes it.
    auto& work = Work(player, "REMOVE_OBSTACLE", uniqueId, data->removeTime, resource, data->removeCost);
    return Json::Object("process_id", work.process_id, "endDate", work.endDate, "instantFinish", false, "requestUser",
                        player.id);
}

static Json StoreDecoration(Request& request) {
    ServerPlayer& player = request.player;
    std::string uniqueId = request.Text("object_id");
    auto& building = Home::Building(player, uniqueId);
    bool isFlag = TypeOf(building.id) == BuildingType::Flag && !Home::IsNew(player, building);  // bought, not given
    // The decoration is stored while it still stands in the list. A bought flag skips this and is
    // simply gone after the removal.
    if (!isFlag) Home::StoreDecoration(player, uniqueId);
    player.Edit<HomeState>().buildings.RemoveAll([&](auto& each) { return each.uniqueId == uniqueId; });
    return Json::Object("cashback", Json::List());
}

static void Repair(ServerPlayer& player, const std::string& uniqueId) {
    HomeBuilding& building = Home::EditBuilding(player, uniqueId);
    if (building.isRepaired) throw Refusal("ALREADY_DONE");
    auto data = DataOf(building.id);
    // A flag has a repair price of its own, in Cash. Anything else costs as much as building its
    // first level, and the repair is done at once.
    if (TypeOf(building.id) == BuildingType::Flag)
        Purse::Take(player, ResourceType::Cash, data->repairCost);
    else
        Purse::Take(player, Rules::ResourceOf(data->levels[0].buildResource), data->levels[0].buildCost);
    building.isRepaired = true;
    player.Did("REPAIR_BUILDING", 1, Json::Object("id", building.id));
}

static Subject base("base", [](Subject& on) {
    // Gives a new player a full interval before the first growth. With nextAt left at 0,
    // GrowObstacles would step through all the time since zero.
    on.First<ObstacleState>(
        [](ServerPlayer& player, ObstacleState& state) { state.nextAt = player.Now() + obstacleGrows; });
    // Growth is handled when the home is asked for and not by a timer, which is why GrowObstacles
    // makes up for missed steps.
    on.Home([](ServerPlayer& player, Json&) { GrowObstacles(player); });
    on.Refresh("UpdateObstacles", Obstacles);

    on.Finished("CREATE", [](ServerPlayer& player, const HomeProcess& process) {
        FinishBuilding(player, process.target, process.endDate, true);
    });
    on.Finished("UPGRADE", [](ServerPlayer& player, const HomeProcess& process) {
        FinishBuilding(player, process.target, process.endDate, false);
    });
    on.Finished("REMOVE_OBSTACLE", [](ServerPlayer& player, const HomeProcess& process) {
        TakeObstacle(player, process.target);
        Processes::MarkSeen(player, process.process_id);  // the client never does
    });

    on.Request("EnvironmentPurchase", Build);
    on.Request("UpgradeBuilding", Upgrade);
    on.Request("UpgradeWalls", UpgradeWalls);
    on.Request("FinishProcess", FinishNow);
    on.Request("CancelProcess", CancelWork);
    on.Request("CollectResources", Collect);
    on.Request("RemoveBuilding", ClearObstacle);
    on.Request("RemoveDecoration", StoreDecoration);
    // The body is itself one move, so it is wrapped in a list and passes the same checks as many
    // moves do.
    on.Silent("MoveBuilding", [](Request& request) {
        Json moves = Json::List();
        moves.Add(request.body);
        Move(request.player, moves);
    });
    on.Silent("MoveBuildings", [](Request& request) { Move(request.player, request["objects"]); });
    on.Request("ChangeBuildingState", [](Request& request) {
        HomeBuilding& building = Home::EditBuilding(request.player, request.Text("buildingId"));
        int state = request["state"].Int(-1);
        BuildingType type = TypeOf(building.id);
        bool turns =
            type == BuildingType::AirSweeper || type == BuildingType::ShiftCanon || type == BuildingType::InfernalTower;
        // Only these three types can be turned, to states 0 to 7. A missing state reads as -1 and
        // is refused.
        if (!turns || state < 0 || state > 7) throw Refusal("INVALID_REQUEST");
        building.state = state;
    });
    on.Request("RepairBuilding", [](Request& request) { Repair(request.player, request.Text("buildingId")); });
    on.Request("RepairFlag", [](Request& request) {
        auto& buildings = request.player.Get<HomeState>().buildings;
        // The request names no building, so the first flag in the list is the one repaired.
        auto flag = buildings.Find([](auto& each) { return TypeOf(each.id) == BuildingType::Flag; });
        if (!flag) throw Refusal("NOT_FOUND");
        Repair(request.player, flag->uniqueId);
    });
    on.Request("FillResourceStorages", [](Request& request) {
        ServerPlayer& player = request.player;
        ResourceType resource = request["type"].Text() == "Flowers" ? ResourceType::Flowers : ResourceType::Cash;
        int amount = request.Amount("amount", INT32_MAX);
        // An amount that does not fit is refused before payment and not cut down as in Collect, so
        // the player gets exactly what the rubies were paid for.
        if (amount > Home::FreeRoom(player, resource)) throw Refusal("LIMIT_REACHED");
        int price = Rules::ResourceToRubies(amount);
        Purse::Take(player, ResourceType::Gold, price);
        Purse::Grant(player, resource, amount);
        return Json::Object("rubies", price, "rubiesLeft", Purse::Amount(player, ResourceType::Gold));
    });
});
