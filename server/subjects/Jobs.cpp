#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

// The main jobs: three at a time, in the order of achievements/jobs.json, and the next one with every claim.
struct MainJob {
    std::string id;  // with its goal: "j1_4#15"
    int progress = 0;
    int goal = 1;
};
struct JobState {
    List<MainJob> active;
    int next = 0;  // the place in the list where it goes on
};
FIELDS(MainJob, id, progress, goal)
FIELDS(JobState, active, next)

static constexpr int atOnce = 3;

static Json Definition(ServerPlayer& player, const std::string& jobId) {
    std::string id = jobId.substr(0, jobId.find('#'));
    for (auto& job : player.realm.content.Read("achievements/jobs.json")["mainJobs"]["list"].Items())
        if (job["id"].Text() == id) return job;
    return {};
}

// A filter names a building, a unit or a kind that the deed tells in one of its fields.
static bool Fits(const std::string& filter, const Json& about) {
    if (filter.empty()) return true;
    std::string wanted = filter == "barrier"           ? ToText(Rules::Wall)
                         : filter == "cash_producer"   ? "5201"
                         : filter == "elixir_producer" ? "5210"
                                                       : filter;
    for (auto& [key, value] : about.Members())
        if (value.Text() == wanted) return true;
    return false;
}

static Json Told(const MainJob& job) {
    return Json::Object("id", job.id, "progress", std::min(job.progress, job.goal), "goal", job.goal);
}

// Takes further jobs that the headquarters allows, and tells the client of the new ones only.
static void Refill(ServerPlayer& player, JobState& state, bool tell) {
    Json jobs = player.realm.content.Read("achievements/jobs.json")["mainJobs"], added = Json::List();
    for (; state.active.Count() < atOnce && state.next < jobs["list"].Count(); state.next++) {
        Json job = jobs["list"][state.next];
        std::string id = job["id"].Text(), reward;
        for (auto& each : jobs["requirements"].Items())
            if (each["id"].Text() == id && each["hq"].Int() > Home::HeadquartersLevel(player)) return;
        for (auto& each : jobs["rewards"].Items())
            if (each["id"].Text().starts_with(id + "#")) reward = each["id"].Text();
        if (reward.empty()) continue;
        MainJob next{reward, 0, ParseInt(reward.substr(reward.find('#') + 1)).value_or(1)};
        // What stands already counts.
        if (job["hook"].Text() == "BUILD_BUILDING")
            next.progress = Home::Count(player, ParseInt(job["filterValue"].Text()).value_or(0));
        state.active.Add(next);
        added.Add(Told(next));
    }
    if (tell && !added.Empty()) player.Push("MainJobsChanged", Json::Object("mainJobs", added));
}

static void Count(ServerPlayer& player, const Deed& deed) {
    for (int i = 0; i < player.Get<JobState>().active.Count(); i++) {
        MainJob job = player.Get<JobState>().active[i];
        Json definition = Definition(player, job.id);
        if (job.progress >= job.goal || definition["hook"].Text() != deed.name ||
            !Fits(definition["filterValue"].Text(), deed.about) || !Fits(definition["filter2Value"].Text(), deed.about))
            continue;
        job.progress = int(std::min<int64_t>(job.goal, int64_t(job.progress) + deed.amount));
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
    on.OnDeed(Count);
    on.Request("HomeDataPartJobs", [](Request& request) {
        Json list = Json::List();
        for (auto& job : request.player.Get<JobState>().active) list.Add(Told(job));
        return Json::Object("jobs", Json::Object("mainJobs", list));
    });
    on.Request("ClaimMainJobReward", Claim);
    on.Request("ClaimSideJobReward", Claim);

    // No daily challenges and achievements yet.
    on.Request("ClaimAchievementReward", [](Request&) { throw Refusal("NOT_FOUND"); });
    on.Request("GetAchievements", [](Request&) { return Json::Object("achievements", Json::List()); });
    on.Request("GetAllDailyData", [](Request& request) {
        int64_t day = 86'400'000, tomorrow = (request.player.Now() / day + 1) * day;
        auto part = [&](const char* list) {
            return Json::Object("expiredDate", tomorrow, "nextUnlockedTime", tomorrow - request.player.Now(), list,
                                Json::List());
        };
        return Json::Object("dailyJobs", part("dailyJobs"), "dailyGifts", part("dailyGifts"), "unclaimedDailyJobs",
                            Json::List(), "unclaimedDailyGifts", Json::List(), "hasNewJob", false, "hasNewGift", false,
                            "hasCompletedItems", false);
    });
    on.Request("GetDailyJobs", [](Request& request) {
        int64_t day = 86'400'000;
        return Json::Object("dailyJobs", Json::List(), "expireDate", (request.player.Now() / day + 1) * day);
    });
});
