/*
 * Plays the game as a beginner would and records how far he gets and where he has to wait.
 * FirstHours::Play hands its record to a Newcomer, who has a Realm of his own with a stopped
 * clock. His loop takes the first thing that DoSomething finds, or waits, and either moves the
 * clock by the time that a person needs. Requests go through Ask, which leaves the reply in
 * answer_ until the next one. Print, PrintSessions and Mistakes read the finished record, and
 * MeasureArmies lets many newcomers play in processes of their own to find the armies for the
 * missions.
 */
#include "apps/velmo-check/FirstHours.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/MissionTrial.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Army.h"
#include "game/rules/Battles.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/Heroes.h"

using CombatTables::BuildingLevelInfo;

// How long a person needs, in seconds.
constexpr int Tap = 2, Choose = 6, LookAtBase = 20, LookAtResult = 10, FindRival = 10, Glance = 5;
constexpr int SessionLength = 30 * 60;
constexpr int BetweenRounds = 180;  // who empties the collectors more often only passes the time

// What an army is made of, by the room that it takes.
struct Share {
    int unit, parts;
};
// The parts are relative: FullArmy divides by the sum of those unlocked so far, which is 17 once
// all six are.
constexpr Share Mix[] = {{9006, 3}, {9002, 4}, {9000, 4}, {9001, 3}, {7007, 1}, {7010, 2}};

// What an army can take and deal, in one number.
static double Strength(const Json& army) {
    // With the root, a fighter with twice the health and twice the damage counts double: 100
    // health and 9 damage at a rate of 1 give 30, ten of them 300. The abs lets negative damage
    // count as well, and heroes, which carry no amount, count once.
    double strength = 0;
    for (const char* list : {"units", "heroes"})
        for (auto& each : army[list].Items()) {
            auto stats = *CombatTableManager::GetUnitStats(each["id"].Int(), each["level"].Int(), *list == 'h');
            double force = double(stats.maximumHealth) * std::abs(stats.damagePerHit) / stats.attackRate;
            strength += each["amount"].Int(1) * std::sqrt(force);
        }
    return strength;
}

namespace {

// One simulated person. now_ is his time in seconds since the start and moves with the realm's
// clock, in Pass and nowhere else, so everything that takes time has to go through it. He stays
// where he was made, as realm_.send holds his address.
class Newcomer {
public:
    Newcomer(FirstHours& told, int seed) : told_(told), battles_(1000 * seed) {
        // The fixed start and the stopped clock take the real time out of a run, and the dice
        // follow the seed. battles_ gives each seed its own numbers: seed 2 fights battles 2001,
        // 2002 and so on.
        realm_.clock.Stop(1'700'006'400'000);
        realm_.dice.Seed(uint64_t(seed));
        // A rival comes as a message and not in the reply to Matchmaking, so it is caught here for
        // Fight.
        realm_.send = [this](auto&, auto& name, auto& json) {
            if (name == "MatchmakingResponse") rival_ = Json::Parse(json);
        };
        realm_.Run([&] { id_ = realm_.CreatePlayer().id; });
        realm_.Join(id_);
        // atoi stops at the dot: "config/buildings/5200.json" gives 5200. Kinds without levels,
        // without available counts or with a first level paid in gold are left out.
        for (auto& file : engine::Content::Files("config/buildings", ".json")) {
            int id = std::atoi(file.c_str() + file.rfind('/') + 1);
            auto data = CombatTableManager::GetBuildingData(id);
            if (!data->levels.Empty() && !data->available.Empty() &&
                Rules::ResourceOf(data->levels[0].buildResource) != ResourceType::Gold)
                kinds_.Add(id);
        }
        for (auto& district : realm_.content.Read("districts/game.json").Items())
            for (auto& node : district["attackData"].Items()) missions_.Add(node["id"].Text());
        told_.levels.Add({});
        told_.sessions.Add({});
    }

    void Play(int seconds) {
        while (now_ < seconds) {
            realm_.Run([&] { Me().Get<ProcessState>(); });  // what is ready by now stands there
            if (int reached = Headquarters(); reached > Level().level) told_.levels.Add({reached, int(now_)});
            // Whatever DoSomething returns true for has passed some time, and so does Wait, so
            // now_ grows with each turn and the loop ends.
            if (!DoSomething()) Wait();
            if (told_.eachDay && now_ >= leaves_) Leave();
        }
        for (int id : kinds_)
            if (!Home::Count(Me(), id) && Allowed(id)) told_.neverBuilt.Add(std::to_string(id));
    }

private:
    // Until the next time that he plays: the day has times for it, the night hasn't.
    void Leave() {
        // The session is closed before the pause, as buildings would be finished during it and
        // left would count too few.
        auto& session = told_.sessions.Last();
        session.headquarters = Headquarters();
        session.left = Me().Get<ProcessState>().list.CountOf([](auto& each) { return !each.done; });
        // Three sessions a day: (86400 - 32400) / 3 = 18000 s from one start to the next, less
        // 1800 s of play makes a pause of 16200 s. After every third the night of 32400 s comes on
        // top.
        int night = 9 * 3600, day = (24 * 3600 - night) / told_.eachDay;
        Pass(day - SessionLength + (told_.sessions.Count() % told_.eachDay ? 0 : night));
        leaves_ = now_ + SessionLength;
        told_.sessions.Add({int(now_)});
    }

    struct Plan {
        int id;
        std::string place;  // empty: a new one
        Ptr<const BuildingLevelInfo> next;
        int rank;  // the lowest first
    };

    // ---- What he sees. A request may change it: who goes on afterwards takes a copy.
    ServerPlayer& Me() { return realm_.FindPlayer(id_); }
    FirstHours::Level& Level() { return told_.levels.Last(); }
    int Headquarters() { return Home::HeadquartersLevel(Me()); }
    // What is left after the savings of BuildSomething. It falls below zero when more is saved
    // than he has: 300 with 500 set aside is -200, and no further step is begun with this
    // resource.
    int64_t Free(ResourceType resource) { return Purse::Amount(Me(), resource) - saved_.Get(resource, 0); }
    int Allowed(int id) {
        return Rules::AllowedCount(CombatTableManager::GetBuildingData(id)->available, Headquarters());
    }

    // ---- What he does
    bool Ask(const std::string& name, const Json& body = Json::Object()) {
        // Replaces the former reply, so whoever asks again while reading one keeps a copy first,
        // as ClaimJob does.
        answer_ = realm_.Handle(id_, name, body);
        return answer_["success"].Bool();
    }
    void Pass(double seconds) {
        auto& main = Me().Get<HomeState>().buildings.First();
        // As long as the first building still holds honey or flowers the time counts as blocked.
        // It is looked at before the clock moves, so its state at the start holds for the whole
        // stretch.
        if (main.honey > 0 || main.flowers > 0) told_.blocked += int(seconds);
        realm_.clock.Advance(seconds);
        now_ += seconds;
    }
    bool Did(const char* what, double seconds) {
        Level().doing[what] += int(seconds);
        waited_ = 0;
        Pass(seconds);
        return true;
    }
    void Wait() {
        Level().waits[lacksFighters_ + (lacks_.empty() ? "" : " and " + lacks_)] += Glance;
        // waited_ grows inside the comparison and is set to 0 by Did alone; hence Pass below and
        // not Did.
        told_.longestWait = std::max(told_.longestWait, waited_ += Glance);
        told_.sessions.Last().waited += Glance;
        Pass(Glance);
    }

    bool DoSomething() {
        // The first that succeeds ends the turn, and the order carries data: ClaimJob notes what
        // the jobs ask for, which Plans and Study use, and BuildSomething sets money aside, which
        // Study respects through Free. Wait names the reasons that BuildSomething and Fight leave
        // behind.
        return ClaimJob() || BuildSomething() || HireBuilder() || Train() || Research() || Fight() || MakeRound() ||
               ClearLand();
    }

    // ---- Prizes
    bool ClaimJob() {
        Ask("HomeDataPartJobs");
        Json jobs = answer_["jobs"]["mainJobs"];
        askedBuildings_.Clear();
        asksResearch_ = false;
        for (auto& job : jobs.Items()) {
            std::string id = job["id"].Text();
            if (job["progress"].Int() >= job["goal"].Int()) {
                if (!Ask("ClaimMainJobReward", Json::Object("jobId", id))) continue;
                Level().jobs++;
                return Did("prizes", Choose);
            }
            Json about = realm_.content.Row("achievements/jobs.json", "mainJobs/list", id.substr(0, id.find('#')));
            std::string hook = about["hook"].Text();
            asksResearch_ |= hook == "RESEARCH";
            if (hook == "BUILD_BUILDING" || hook == "UPGRADE_BUILDING")
                askedBuildings_.Add(ParseInt(about["filterValue"].Text()).value_or(0));
        }
        return false;
    }

    // Now and then he looks after everything.
    bool MakeRound() {
        if (now_ < nextRound_) return false;
        nextRound_ = now_ + BetweenRounds;
        // Stored first, as || between the calls would stop at the first success and leave out the
        // rest.
        bool collected = EmptyCollectors(), claimed = ClaimGifts(), opened = OpenChests();  // each of them
        return collected || claimed || opened;
    }
    bool EmptyCollectors() {
        Json producers = Json::List();
        for (auto& building : Me().Get<HomeState>().buildings)
            if (building.since) producers.Add(Json::Object("objectId", building.uniqueId, "amount", 0));
        Ask("CollectResources", Json::Object("producers", producers));
        int emptied = answer_["producers"].Count();
        return emptied > 0 && Did("collecting", emptied * Tap);
    }
    bool ClaimGifts() {
        int claimed = Ask("ClaimDailyReward") + Ask("GetAllGiftsRewards");
        auto claim = [&](const char* list, const char* request, const char* key) {
            Ask(list);
            // Replies come in three shapes: dailyJobs within dailyJobs, dailyJobs as a list, or
            // achievements. The copy is needed because every claim replaces answer_.
            Json items = answer_.Has("dailyJobs") && answer_["dailyJobs"].IsObject() ? answer_["dailyJobs"]["dailyJobs"]
                         : answer_.Has("dailyJobs")                                  ? answer_["dailyJobs"]
                                                                                     : answer_["achievements"];
            for (auto& item : items.Items())
                if (item["status"].Text("completed") == "completed" && !item["claimed"].Bool() &&
                    item["progress"].Int() >= item["goal"].Int(0))
                    claimed += Ask(request, Json::Object(key, item["id"]));
        };
        claim("GetAllDailyData", "GetCompletedJobReward", "jobId");
        claim("GetAchievements", "ClaimAchievementReward", "id");
        if (Headquarters() >= 2) claim("GetDailyJobs", "ClaimDailyJobReward", "jobId");
        return claimed > 0 && Did("prizes", claimed * Choose);
    }
    bool OpenChests() {
        int opened = 0;
        auto items = Me().Get<PurseState>().items;
        for (auto& [id, amount] : items)
            if (amount > 0 && Purse::Item(realm_, id)["type"].Text() == "chest")
                opened += Ask("UseInventoryItem", Json::Object("itemId", id, "amount", amount));
        return opened > 0 && Did("prizes", opened * Choose);
    }

    // ---- The base
    // Everything that may be built now: what the jobs ask for, the next headquarters and its needs, storages, beds and
    // new kinds of soldiers, all else by price, walls.
    List<Plan> Plans() {
        auto& buildings = Me().Get<HomeState>().buildings;
        auto lacks = [&](const Rules::BuildingRequirement& wanted) {
            return Home::Count(Me(), wanted.id, wanted.level) < wanted.amount;
        };
        auto main = CombatTableManager::GetBuildingData(Rules::Headquarters);
        List<Rules::BuildingRequirement> missing;
        // The list starts with level 1, so index 3 is the step from level 3 to 4; at the highest
        // level nothing is missing.
        if (Headquarters() < main->levels.Count())
            missing = Rules::Requirements(main->levels[Headquarters()].upgradeReq, 0).Where(lacks);
        bool isRich = buildings.First().honey + buildings.First().flowers >
                      0;  // walls are done at once, but only while a builder is free
        // The first match decides. A wall that a job asks for is 0 and not 4, and walls come
        // before everything while the first building still holds honey or flowers.
        auto rankOf = [&](int id) {
            if (id == Rules::Wall && isRich) return -1;
            if (askedBuildings_.Contains(id)) return 0;
            if (id == Rules::Headquarters || missing.Any([&](auto& each) { return each.id == id; })) return 1;
            if (id == 5200 || id == 5211 || id == Rules::RallyPoint || id == 5106) return 2;
            return id == Rules::Wall ? 4 : 3;
        };
        List<Plan> plans;
        auto add = [&](int id, const std::string& place, int level) {
            auto data = CombatTableManager::GetBuildingData(id);
            if (level > data->levels.Count()) return;
            auto& next = data->levels[level - 1];
            if (!Rules::Requirements(next.upgradeReq, next.baseLevelReq).Any(lacks))
                plans.Add({id, place, &next, rankOf(id)});
        };
        for (auto& building : buildings)
            if (building.isRepaired && !Processes::On(Me(), building.uniqueId))
                add(building.id, building.uniqueId, building.level + 1);
        for (int id : kinds_)
            if (buildings.CountOf([&](auto& each) { return each.id == id; }) < Allowed(id)) add(id, "", 1);
        plans.Sort([](auto& a, auto& b) {
            return std::pair(a.rank, a.next->buildCost) < std::pair(b.rank, b.next->buildCost);
        });
        return plans;
    }

    bool Begin(const Plan& plan) {
        if (plan.place.empty()) {
            int position = Home::Cells(Me()).Nearest(Rules::Grid::Cell(22, 22), Home::Size(plan.id));
            return Ask("EnvironmentPurchase", Json::Object("hash", "x", "building_id", plan.id, "position", position));
        }
        if (plan.id != Rules::Wall) return Ask("UpgradeBuilding", Json::Object("object_id", plan.place));
        Json row = Json::List();  // walls go up by the row
        int level = Home::Building(Me(), plan.place).level;
        // As many as he can pay, ten at most: 4500 free at 1000 each make a row of 4. The max
        // keeps a price of 0 from dividing by zero.
        int64_t most = std::min<int64_t>(10, Free(ResourceType::Cash) / std::max(1, plan.next->buildCost));
        for (auto& wall : Me().Get<HomeState>().buildings)
            if (wall.id == Rules::Wall && wall.level == level && row.Count() < most) row.Add(wall.uniqueId);
        bool withOil = plan.next->switchResource && Me().Get<HomeState>().buildings.First().flowers > 0;
        return Ask("UpgradeWalls", Json::Object("objects", row, "resource", withOil ? "Flowers" : "Cash"));
    }

    bool BuildSomething() {
        // Written over in each turn, so for a level that is past it keeps the last army before the
        // rise. Fight tries the early missions with it.
        armyAt_.Set(Headquarters(), WholeArmy());
        lacks_.clear();
        saved_.Clear();  // for what comes first
        bool builder = Home::FreeBuilders(Me()) > 0;
        for (auto& plan : Plans()) {
            ResourceType resource = Rules::ResourceOf(plan.next->buildResource);
            int64_t price = plan.next->buildCost, free = Free(resource);
            bool works = plan.next->buildTime > 0;
            if (free >= price && (builder || !works)) {
                // A step that the server refuses is passed over, without saving for it.
                if (!Begin(plan)) continue;
                Level().steps++;
                told_.sessions.Last().begun += works;
                return Did("building", works || !plan.place.empty() ? Choose : Tap);
            }
            if (lacks_.empty())
                lacks_ = !builder && works ? "builders" : resource == ResourceType::Flowers ? "oil" : "gold";
            // For the jobs and the headquarters the full price is set aside. If he has 1000 and
            // only a builder is missing for a step of 700, 300 stay free for what needs no
            // builder; with a price of 1500 nothing does.
            if (plan.rank == 0 || plan.rank == 1) saved_.Set(resource, saved_.Get(resource, 0) + price);
            if (plan.rank == 3 && free < price) saved_.Set(resource, saved_.Get(resource, 0) + free);  // no walls
        }
        return false;
    }
    bool HireBuilder() {
        // thirdBuilder is the time of the hiring and also the mark that it is done; until then
        // each turn that gets here asks again.
        if (told_.thirdBuilder || !Ask("BuyResource", Json::Object("itemId", 80001, "amount", 1))) return false;
        told_.thirdBuilder = int(now_);
        return Did("building", Choose);
    }
    bool ClearLand() {
        auto obstacles = Me().Get<HomeState>().obstacles;
        for (auto& obstacle : obstacles)
            if (Ask("RemoveBuilding", Json::Object("object_id", obstacle.uniqueId))) return Did("building", Choose);
        return false;
    }

    // ---- The army
    bool Research() {
        if (Processes::AnyOf(Me(), "RESEARCH")) return false;
        List<std::pair<int, int>> fighters;  // by level
        for (auto& share : Mix)
            if (Army::Unlocked(Me(), share.unit)) fighters.Add({Army::LevelOf(Me(), share.unit), share.unit});
        for (auto& hero : Me().Get<HeroState>().list)
            if (!hero.assignedAltar.empty()) fighters.Add({hero.level, hero.id});
        fighters.Sort([](auto& a, auto& b) { return a < b; });
        for (auto& [level, unit] : fighters)
            if (Study(unit, level)) return true;
        return false;
    }
    // Unless a job asks for it, not with what the next headquarters needs.
    bool Study(int unit, int level) {
        auto data = CombatTableManager::GetUnitData(unit);
        if (level >= data->levels.Count()) return false;
        CharacterGroup group = GroupOf(unit);
        // Index level is the step from level to level + 1. Heroes share one price list, the others
        // have their own in the table.
        Json shared = realm_.content.Read("upgrades/data.json")["capos"][level];
        bool isHero = group == CharacterGroup::Hero, isSoldier = group == CharacterGroup::Infantry;
        int gold = isHero ? shared["cash"].Int() : data->levels[level].cash;
        int oil = isHero ? shared["elixir"].Int() : data->levels[level].elixir;
        bool isAsked = isSoldier && asksResearch_;
        // For a soldier that a job asks for, the savings don't count and the request itself
        // decides whether there is enough.
        if (!isAsked && (gold > Free(ResourceType::Cash) || oil > Free(ResourceType::Flowers))) return false;
        const char* request = isHero ? "UpgradeHero" : isSoldier ? "FollowerUpgrade" : "UpgradeArtillery";
        return Ask(request, Json::Object(isSoldier ? "followerId" : "id", unit)) && Did("army", Choose);
    }

    void GuardAltars() {
        // The buildings are a copy, as an assignment may change the list, while the heroes are
        // read anew for each altar, so one just assigned isn't free any more.
        auto buildings = Me().Get<HomeState>().buildings;
        for (auto& altar : buildings) {
            if (altar.id != Rules::HeroAltar || Home::IsNew(Me(), altar)) continue;
            auto heroes = Me().Get<HeroState>().list;
            if (heroes.Any([&](auto& hero) { return hero.assignedAltar == altar.uniqueId; })) continue;
            if (auto free = heroes.Find([](auto& hero) { return hero.assignedAltar.empty(); }))
                Ask("AssignHeroToAltar", Json::Object("altarId", altar.uniqueId, "heroId", free->id));
        }
    }

    static int Space(int unit) { return std::max(1, CombatTableManager::GetUnitData(unit)->unitCapacity); }
    // Who fills the beds of the rally points.
    Map<int, int> FullArmy() {
        Map<int, int> army;
        int parts = 0, housing = Army::Housing(Me());
        // Parts of the room, not heads: with 50 beds and shares of 4 and 3 unlocked, units of one
        // bed come to 50 * 4 / 7 = 28 and 21. At least one unit must be unlocked, for the sum
        // divides.
        for (auto& share : Mix) parts += Army::Unlocked(Me(), share.unit) ? share.parts : 0;
        for (auto& share : Mix)
            if (int amount = housing * share.parts / parts / Space(share.unit); Army::Unlocked(Me(), share.unit))
                army.Set(share.unit, amount);
        // What rounding leaves free, one bed of 50 above, goes to 9002, counted as one bed each.
        army.Set(9002, army[9002] + housing - Size(army));
        return army;
    }
    static int Size(const Map<int, int>& army) {
        int size = 0;
        for (auto& [unit, amount] : army) size += amount * Space(unit);
        return size;
    }
    // One army stands ready, the next is trained meanwhile.
    bool Train() {
        GuardAltars();
        auto army = Me().Get<ArmyState>().army;
        bool any = false;
        for (auto& [unit, amount] : FullArmy()) {
            // Twice the full army, less what stands, waits and is in training: an amount of 10
            // with 12 there leaves 8 to order. If 8 are refused he tries 4, 2 and 1.
            int wanted = 2 * amount;
            for (auto list : {&army.units, &army.waiting, &army.queue.slots})
                for (auto& each : *list) wanted -= each.id == unit ? each.amount : 0;
            for (; wanted > 0; wanted /= 2)  // as many as there is oil for
                if (Ask("RecruitUnits", Json::Object("unitId", unit, "amount", wanted))) break;
            any |= wanted > 0;
        }
        return any && Did("army", Choose);
    }

    // What a mission is tried with: complete and healthy, without gear.
    Json WholeArmy() {
        Json units = Json::List(), heroes = Json::List();
        for (auto& [unit, amount] : FullArmy())
            if (amount > 0)
                units.Add(Json::Object("id", unit, "level", Army::LevelOf(Me(), unit), "amount", amount, "type",
                                       CharacterInfo::recruited));
        for (auto& hero : Me().Get<HeroState>().list)
            if (!hero.assignedAltar.empty())
                heroes.Add(Json::Object("id", hero.id, "level", hero.level, "UnitsReadyToCombat", 1));
        return Json::Object("vipLevel", 0, "hasPremium", false, "version", "1", "abilityPoints",
                            Rules::StartingAbilityPoints, "units", units, "heroes", heroes);
    }

    // ---- Battles
    bool Fight() {
        int ready = Rules::ArmySize(Me().Get<ArmyState>().army.units, Space);
        bool anyHero = Me().Get<HeroState>().list.Any([&](auto& hero) { return Heroes::Ready(Me(), hero); });
        // Nine tenths of the beds are enough: 45 of 50. The text is also the reason that Wait
        // books.
        lacksFighters_ = ready * 10 < Army::Housing(Me()) * 9 ? "soldiers" : anyHero ? "a rival" : "heroes";
        if (lacksFighters_ != "a rival") return false;
        while (!missions_.Empty() && Campaign::Won(Me(), missions_.First())) missions_.RemoveAt(0);
        std::string id = missions_.Empty() ? "" : missions_.First();
        Json mission = id.empty() ? Json() : realm_.content.Read("missions/attack/" + id + ".json");
        told_.sessions.Last().battles++;
        int asked = mission["requireHQ"].Int(99);
        if (asked <= Headquarters() && !std::exchange(hasLost_, false)) {  // after a defeat a rival first
            // Beginners go as soon as they may, and not when all is built; later everybody is further.
            if (!told_.armies.Contains(id)) told_.armies.Set(id, asked <= 2 ? armyAt_[asked] : WholeArmy());
            Ask("StartAttackMission", Json::Object("attackId", id));
            int stars = Battle(mission, "AttackMissionProgress", Json::Object("attackId", id));
            (stars ? Level().missions : Level().lost)++;
            // A lucky one gets a star for a defeat, so the campaign goes on and later missions,
            // too, leave their armies behind for MeasureArmies. Conclude bypasses Ask, so answer_
            // still holds the percent of the report.
            if (!stars && told_.isLucky) realm_.Run([&] { Campaign::Conclude(Me(), id, {.stars = stars = 1}); });
            hasLost_ = !stars;
            told_.battles.Add(
                Format("{0} min: mission {1}, {2} stars, {3} %", int(now_ / 60), id, stars, answer_["percent"].Int()));
            return true;
        }
        // Cleared first, so no former rival is fought again when no new one comes.
        rival_ = {};
        Ask("Matchmaking");
        if (!rival_["buildings"].IsList()) return false;
        Did("battles", FindRival);
        (Battle(rival_, "BattleReply", Json::Object()) ? Level().rivals : Level().lost)++;
        return true;
    }

    // From the look at the base to the result, told to the server while it happens. Returns the stars.
    int Battle(const Json& village, const std::string& report, Json body) {
        Did("battles", LookAtBase);
        // The army and the settings come from what the server noted for the open battle, so that
        // this fight has the same start.
        auto open = Me().Get<BattleState>().open;
        auto army = New<CSimulationScenario::AttackerState>(
            FromJson<CSimulationScenario::AttackerState>(Json::Parse(open.state)));
        CombatInstance combat(
            New<CSimulationScenario>(village.Write(), FromJson<WorldSettingsData>(open.settings), army));
        combat.Logic->ResetField();
        AutoPlayer player(*combat.Logic, uint64_t(++battles_), AutoPlayer::Manner::Careful,
                          MissionTrial::FindPlan(village.Write(), *army, 1));
        // The whole battle is fought here before the clock moves; what follows tells it to the
        // server action by action, letting the clock run to the step of each.
        do player.Play();
        while (combat.Logic->RunNextStep());

        int at = 0;
        auto passUntil = [&](int step) {
            if (step > at) Did("battles", double(step - at) / CSConverter::StepsInSecond);
            at = std::max(at, step);
        };
        Json reply = Json::Parse(combat.Scenario->GetReplayJSON(combat.Logic->Step()));
        for (auto& line : reply["actions"].Items()) {
            passUntil(ParseInt(line.Text().substr(0, line.Text().find(' '))).value_or(0));
            Json lines = Json::List();
            lines.Add(line);
            Ask("CombatActions", Json::Object("list", lines));
        }
        passUntil(combat.Logic->Step() + CSConverter::StepsInSecond);
        body.Set("reply", reply);
        Ask(report, body);
        Did("battles", LookAtResult);
        return answer_["stars"].Int();
    }

    FirstHours& told_;
    Realm realm_;
    std::string id_;
    double now_ = 0, nextRound_ = 0, leaves_ = SessionLength;
    int waited_ = 0, battles_;
    bool hasLost_ = false;  // the last mission
    Json answer_, rival_;
    Map<int, Json> armyAt_;  // the headquarters' level: what he had at its end
    List<int> kinds_;
    List<std::string> missions_;
    List<int> askedBuildings_;  // by jobs
    bool asksResearch_ = false;
    Map<ResourceType, int64_t> saved_;
    std::string lacksFighters_, lacks_;  // what keeps the next building from being begun
};

}  // namespace

FirstHours FirstHours::Play(int seconds, int seed, int eachDay, bool isLucky) {
    // The record must be set up before the Newcomer starts, as he reads eachDay and isLucky from
    // it; he and his realm are gone when it is returned.
    FirstHours told;
    told.isLucky = isLucky;
    told.eachDay = eachDay;
    told.seconds = seconds;
    Newcomer(told, seed).Play(seconds);
    return told;
}

int FirstHours::Waited() const {
    int waited = 0;
    for (auto& level : levels)
        for (auto& [what, time] : level.waits) waited += time;
    return waited;
}

void FirstHours::Print() const {
    for (auto& battle : battles) std::printf("%s\n", battle.c_str());
    std::printf("headquarters  reached  buildings  missions  rivals  lost  jobs  minutes spent, and waited for\n");
    for (auto& level : levels) {
        std::printf("%12d  %3d min  %9d  %8d  %6d  %4d  %4d ", level.level, level.reached / 60, level.steps,
                    level.missions, level.rivals, level.lost, level.jobs);
        for (auto& [what, time] : level.doing) std::printf("  %s %d", what.c_str(), time / 60);
        for (auto& [what, time] : level.waits) std::printf("  | %s %d", what.c_str(), time / 60);
        std::printf("\n");
    }
    std::printf("nothing to do in %d of %d minutes, at most %d s in a row\n", Waited() / 60, seconds / 60, longestWait);
    std::printf("the third builder came after %d minutes; prizes blocked the collectors for %d\n", thirdBuilder / 60,
                blocked / 60);
    for (auto& id : neverBuilt) std::printf("never built: %s\n", id.c_str());
}

void FirstHours::PrintSessions() const {
    std::printf("day  headquarters  battles  begun to build  under way at the end  minutes without anything to do\n");
    // Leave fills in the headquarters, so a session that was cut off by the end of the run isn't
    // shown.
    for (auto& session : sessions)
        if (session.headquarters)
            std::printf("%3d  %12d  %7d  %14d  %20d  %30d\n", session.from / 86400 + 1, session.headquarters,
                        session.battles, session.begun, session.left, session.waited / 60);
}

void FirstHours::MeasureArmies(int players) {
    // The children hand their results over through these files, as a forked process has its own
    // copy of the memory.
    auto fileOf = [](int seed) { return Format("out/players/{0}.json", seed); };
    List<pid_t> processes;  // one for each: they share nothing, so all of them can play at once
    for (int seed = 1; seed <= players; ++seed) {
        // fork returns 0 in the child, which plays one newcomer; the parent goes on to the next
        // seed.
        processes.Add(fork());
        if (processes.Last()) continue;
        Json armies = Json::Object();
        for (auto& [mission, army] : Play(7 * 86400, seed, 3, true).armies) armies.Set(mission, army);
        engine::Files::Write(fileOf(seed), armies.Write());
        // _exit skips the exit handlers and the buffered output inherited from the parent, which
        // could otherwise come out twice.
        _exit(0);
    }
    for (pid_t process : processes)
        if (int end = 0; waitpid(process, &end, 0) < 0 || end) throw Error("a player gave up");

    CombatConfiguration::Load("content/config");
    List<Json> measured;
    for (int seed = 1; seed <= players; ++seed) measured.Add(Json::Parse(engine::Files::Read(fileOf(seed))));
    Json before;
    std::string lines;
    for (auto& mission : MissionTrial::All()) {
        List<Json> armies;
        for (auto& player : measured)
            if (player.Has(mission)) armies.Add(player[mission]);
        armies.SortBy(Strength);
        // A mission counts if more than half of the players have reached it, with 5 players at
        // least 3, and the army of middle strength stands for them. It replaces before only if
        // stronger, so the armies never shrink from one mission to the next; otherwise the former
        // one is written again.
        if (2 * armies.Count() > players)
            if (Json& middle = armies[armies.Count() / 2]; Strength(middle) > Strength(before)) before = middle;
        lines += Format("{0}\"{1}\": {2}", lines.empty() ? "" : ",\n", mission, before.Write());
    }
    engine::Files::Write("content/battles/armies/missions.json", "{\n" + lines + "\n}\n");
}

List<std::string> FirstHours::Mistakes() const {
    List<std::string> mistakes;
    // A level that was not reached counts as INT32_MAX seconds, so it breaks both limits below.
    auto reached = [&](int level) { return level <= levels.Count() ? levels[level - 1].reached : INT32_MAX; };
    if (reached(3) > 45 * 60) mistakes.Add("headquarters 3 takes more than 45 minutes");
    if (reached(4) > 2 * 3600) mistakes.Add("headquarters 4 takes more than 2 hours");
    if (3 * Waited() > seconds) mistakes.Add("there is nothing to do in more than a third of the time");
    if (longestWait > 5 * 60) mistakes.Add("there is nothing to do for more than five minutes");
    if (!thirdBuilder) mistakes.Add("the third builder is out of reach");
    return mistakes;
}
