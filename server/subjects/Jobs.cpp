#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/subjects/Army.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/Goals.h"

// The main jobs: three at a time, in the order of achievements/jobs.json, and the next one with every claim.
struct MainJob {
    std::string id;  // with its goal: "recruit_soldier_1#15"
    int progress = 0;
    int goal = 1;
};
struct JobState {
    List<MainJob> active;
    Set<std::string> given;  // those and all before them, without their goals
};
FIELDS(MainJob, id, progress, goal)
FIELDS(JobState, active, given)

static constexpr int atOnce = 3;

static Json Told(const MainJob& job) {
    return Json::Object("id", job.id, "progress", std::min(job.progress, job.goal), "goal", job.goal);
}

// Who has upgraded and studied first all that his headquarters allows has done it already.
static bool AllHighest(ServerPlayer& player, int id) {
    auto data = CombatTableManager::GetBuildingData(id);
    int headquarters = Home::HeadquartersLevel(player);
    return data && Home::Count(player, id) && !player.Get<HomeState>().buildings.Any([&](auto& building) {
        return building.id == id && !Rules::IsHighest(*data, building.level, headquarters);
    });
}
static bool AllStudied(ServerPlayer& player) {
    return AllHighest(player, Rules::Laboratory) && !CombatTableManager::UnitIds().Any([&](int unit) {
        auto& levels = CombatTableManager::GetUnitData(unit)->levels;
        int level = Army::LevelOf(player, unit);
        return GroupOf(unit) == CharacterGroup::Infantry && Army::Unlocked(player, unit) && level < levels.Count() &&
               levels[level].requiredManagerLevel <= Home::LevelOf(player, Rules::Laboratory);
    });
}
// What stands or was won already counts: a mission is won for the first time only once.
static int DoneBefore(ServerPlayer& player, const Json& job) {
    std::string hook = job["hook"].Text();
    int id = ParseInt(job["filterValue"].Text()).value_or(0);
    if (hook == "BUILD_BUILDING") return Home::Count(player, id);
    if (hook == "UPGRADE_BUILDING") return AllHighest(player, id);
    if (hook == "RESEARCH") return AllStudied(player);
    if (hook == "REMOVE_BUILDING") return player.Get<HomeState>().obstacles.Empty();  // the next grows in hours
    return hook == "CAMPAIGN_MISSION" && Campaign::Won(player, job["filter2Value"].Text());
}
static bool Allows(ServerPlayer& player, const Json& requirements, const std::string& job) {
    for (auto& each : requirements.Items())
        if (each["id"].Text() == job) return each["hq"].Int() <= Home::HeadquartersLevel(player);
    return true;
}
static std::string Name(const MainJob& job) { return job.id.substr(0, job.id.find('#')); }
// A job's whole id, which tells its goal, stands with its reward.
static std::string WholeId(const Json& rewards, const std::string& job) {
    for (auto& each : rewards.Items())
        if (each["id"].Text().starts_with(job + "#")) return each["id"].Text();
    return "";
}

// What the player reads of it: "research_soldier_8#1" asks the same as "research_soldier_9#1".
static std::string Asked(const std::string& id) { return id.substr(0, id.rfind('_')) + id.substr(id.find('#')); }

// Takes further jobs that the headquarters allows, and tells the client of the new ones only. What a newer list doesn't
// ask any more makes room.
static void Refill(ServerPlayer& player, JobState& state, bool tell) {
    Json jobs = player.realm.content.Read("achievements/jobs.json")["mainJobs"], added = Json::List();
    state.active.RemoveAll([&](auto& job) { return WholeId(jobs["rewards"], Name(job)) != job.id; });
    for (auto& job : state.active) {  // nobody is left with an upgrade or research that doesn't exist
        Json definition = player.realm.content.Row("achievements/jobs.json", "mainJobs/list", Name(job));
        std::string hook = definition["hook"].Text();
        if ((hook == "UPGRADE_BUILDING" || hook == "RESEARCH") && DoneBefore(player, definition))
            job.progress = job.goal;
    }
    for (auto& job : jobs["list"].Items()) {
        if (state.active.Count() >= atOnce || !Allows(player, jobs["requirements"], job["id"].Text())) break;
        std::string id = WholeId(jobs["rewards"], job["id"].Text());
        if (id.empty() || state.active.Any([&](auto& other) { return Asked(other.id) == Asked(id); })) continue;
        if (!state.given.Add(job["id"].Text())) continue;
        MainJob next{id, DoneBefore(player, job), ParseInt(id.substr(id.find('#') + 1)).value_or(1)};
        state.active.Add(next);
        added.Add(Told(next));
    }
    if (tell && !added.Empty()) player.Push("MainJobsChanged", Json::Object("mainJobs", added));
}

static void Count(ServerPlayer& player, const Deed& deed) {
    for (int i = 0; i < player.Get<JobState>().active.Count(); i++) {
        MainJob job = player.Get<JobState>().active[i];
        Json definition = player.realm.content.Row("achievements/jobs.json", "mainJobs/list", Name(job));
        int after = Goals::After(deed, definition, job.progress, job.goal);
        if (after == job.progress) continue;
        job.progress = after;
        player.Edit<JobState>().active[i] = job;
        player.Push("MainJobUpdated", Told(job));
    }
    if (deed.name == "UPGRADE_BUILDING" && deed.about["id"].Int() == Rules::Headquarters)
        Refill(player, player.Edit<JobState>(), true);
}

static Json Claim(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("jobId");
    auto& state = player.Edit<JobState>();
    auto job = state.active.Find([&](auto& each) { return each.id == id; });
    if (!job) throw Refusal("ALREADY_DONE");
    if (job->progress < job->goal) throw Refusal("REQUIREMENT_MISSING");
    state.active.RemoveAt(job - state.active.Data());
    Json rewards = Json::List();
    Json items = player.realm.content.Row("achievements/jobs.json", "mainJobs/rewards", id)["items"];
    for (auto& item : items.Items()) {
        Purse::GrantItem(player, item["id"].Text(), item["amount"].Int());
        rewards.Add(Json::Object("id", item["id"], "amount", item["amount"]));
    }
    Refill(player, state, true);
    return Json::Object("rewards", rewards);
}

static Subject jobs("jobs", [](Subject& on) {
    on.First<JobState>([](ServerPlayer& player, JobState& state) { Refill(player, state, false); });
    on.Settle<JobState>(Army::SettleTraining);  // who is ready by now counts
    on.OnDeed(Count);
    on.Request("HomeDataPartJobs", [](Request& request) {
        Json list = Json::List();
        Refill(request.player, request.player.Edit<JobState>(), false);
        // The client asks when it has counted a unit as trained. If that was too soon, it hears so.
        if (!request.player.Get<ArmyState>().army.queue.slots.Empty()) request.player.Refresh("SyncArmy");
        for (auto& job : request.player.Get<JobState>().active) list.Add(Told(job));
        return Json::Object("jobs", Json::Object("mainJobs", list));
    });
    on.Request("ClaimMainJobReward", Claim);
    on.Request("ClaimSideJobReward", Claim);
});
