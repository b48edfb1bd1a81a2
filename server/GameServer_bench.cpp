/*
 * Measures how the server bears a crowd of players. One attack is played beforehand without
 * graphics, then each bot runs as a coroutine that logs in, asks what a starting game asks, and
 * then taps, claims jobs and reports that attack until its time is up. All bots share one
 * io_context, run by the benchmark's thread, while the server works on its own. How long each
 * answer took is collected on the way and sorted at the end for the counters.
 */
#include <benchmark/benchmark.h>

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/steady_timer.hpp>
#include <filesystem>

#include "game/combat/sim/headless/AutoPlayer.h"
#include "server/GameServer.h"
#include "server/net/Bot.h"

namespace asio = boost::asio;

namespace {

constexpr int speed = 10;  // so many times as fast as people play

// One attack on a mission, as a client reports it.
Json Attack(const std::string& mission) {
    // The attack is simulated to its end with 20 units of one kind, and the actions and results of
    // its replay become the report. Every bot sends the same one.
    ContentFiles content("content");
    auto army = New<CSimulationScenario::AttackerState>();
    army->units.Add({9002, 1, 20, false});
    WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
    CombatInstance combat(
        New<CSimulationScenario>(content.Read("missions/attack/" + mission + ".json").Write(), settings, army));
    combat.Logic->ResetField();
    AutoPlayer player(*combat.Logic, 1);
    // The player gets its turn before each step, and the loop ends when the combat has no further
    // step.
    do player.Play();
    while (combat.Logic->RunNextStep());
    Json replay = Json::Parse(combat.Scenario->GetReplayJSON(combat.Logic->Step()));
    return Json::Object("actions", replay["actions"], "other", replay["other"]);
}

// What all bots share. It needs no locks, because only one thread runs the io_context and a
// coroutine gives way only where it awaits.
struct Crowd {
    asio::io_context io;
    int port = 0;
    // Counted in game time: 1800 seconds at speed 10 take 180 real ones.
    double gameSeconds = 1800;
    Json attack;
    std::vector<float> waits;  // milliseconds, for each answered request
    int refused = 0, lost = 0;
    std::chrono::steady_clock::time_point start;

    // Somebody who plays the first half hour: a tap every few seconds, jobs, buildings, troops, a mission now and then.
    asio::awaitable<void> Play(int number) {
        // Each bot has its own seed, so it draws the same numbers in each run, though the timing
        // of answers may change what it does with them.
        Random random(uint64_t(number) + 1);
        Bot bot(io.get_executor());
        Map<std::string, bool> jobs;  // whether they can be claimed
        auto note = [&](const Json& job) { jobs.Set(job["id"].Text(), job["progress"].Int() >= job["goal"].Int()); };
        // Keeps the jobs up to date from what the server sends unasked. One message carries a
        // single job, the other a list of them.
        bot.pushed = [&](const std::string& name, const std::string& text) {
            if (name == "MainJobUpdated") note(Json::Parse(text));
            if (name != "MainJobsChanged") return;
            Json changed = Json::Parse(text);
            for (auto& job : changed["mainJobs"].Items()) note(job);
        };
        asio::steady_timer timer(io);
        // Takes game seconds: a pause of 5 becomes 500,000 microseconds, half a real second. Each
        // bot has one timer, so only one pause may be awaited at a time.
        auto pause = [&](double seconds) {
            timer.expires_after(std::chrono::microseconds(int64_t(seconds / speed * 1e6)));
            return timer.async_wait(asio::use_awaitable);
        };
        // Game seconds since the crowd's common start, not since this bot came, so late bots stop
        // at the same time as the others.
        auto passed = [&] {
            return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() * speed;
        };
        // Name and body are taken by value because they must outlive the waiting. The time is
        // measured in real milliseconds, and refused answers count among the waits too.
        auto ask = [&](std::string name, Json body) -> asio::awaitable<std::string> {
            auto asked = std::chrono::steady_clock::now();
            std::string answer = co_await bot.Ask(name, body);
            waits.push_back(std::chrono::duration<float, std::milli>(std::chrono::steady_clock::now() - asked).count());
            refused += answer.starts_with("{\"success\":false");
            co_return answer;
        };
        try {
            co_await pause(random.Range(0.0f, 60.0f));  // they don't all come at once
            co_await bot.Enter("127.0.0.1", port, "bot " + ToText(number));
            // The buildings of these two kinds are listed once from the first home, for all later
            // collecting; ones bought afterwards aren't added.
            Json home = Json::Parse(bot.home), producers = Json::List();
            for (auto& building : home["buildings"].Items())
                if (building["id"].Int() == 5201 || building["id"].Int() == 5210)
                    producers.Add(Json::Object("objectId", building["uniqueId"], "amount", 0));
            for (const char* name :
                 {"HomeDataPartSquad", "HomeDataPartJobs", "RequestGuestLogin", "GetMarketMyItems",
                  "GetMarketMyListedItems", "GetCostumeByUserId", "GetResourceState", "GetAllDailyData",
                  "GetAchievements", "HomeDataInitDone", "GetBattleRubyMeta", "GetSquadInvites"}) {
                std::string answer = co_await ask(name, Json::Object());
                // Compared as a string_view, since comparing the bare pointers wouldn't compare
                // the text.
                if (std::string_view(name) != "HomeDataPartJobs") continue;
                Json known = Json::Parse(answer);
                for (auto& job : known["jobs"]["mainJobs"].Items()) note(job);
            }
            int mission = 0;
            double nextMission = passed() + random.Range(60.0f, 200.0f);
            while (passed() < gameSeconds) {
                co_await pause(random.Range(1.0f, 5.0f));
                if (passed() > nextMission) {
                    // Counted from this mission's start, so the time spent fighting is part of the
                    // 180 seconds.
                    nextMission = passed() + 180;
                    // The remainder is taken first, so the missions go 55, 56, 57 and then 55
                    // again.
                    std::string id = ToText(55 + mission++ % 3);
                    co_await bot.Tell("StartAttackMission", Json::Object("attackId", id, "districtId", "District 0"));
                    // The actions go out in bunches of four, two game seconds apart: ten of them
                    // make bunches of 4, 4 and 2. The whole report follows after the fight.
                    Json lines = attack["actions"];
                    for (int i = 0; i < lines.Count(); i += 4) {
                        co_await pause(2);
                        Json some = Json::List();
                        for (int k = i; k < std::min(i + 4, lines.Count()); k++) some.Add(lines[k]);
                        co_await bot.Tell("CombatActions", Json::Object("list", some));
                    }
                    co_await pause(30);
                    co_await ask("AttackMissionProgress", Json::Object("attackId", id, "reply", attack));
                    continue;
                }
                std::string job;
                for (auto& [id, done] : jobs)
                    if (done) job = id;
                if (!job.empty()) {
                    // Forgotten before asking, so a refused claim isn't tried over and over. A
                    // later message from the server can bring the job back.
                    jobs.Remove(job);
                    co_await ask("ClaimMainJobReward", Json::Object("jobId", job));
                    continue;
                }
                Json buildings = home["buildings"];
                std::string any = buildings[random.Range(0, buildings.Count())]["uniqueId"].Text();
                // Two coordinates in one number: 10 and 20 give 10 * 46 + 20 = 480. The cell may
                // well be taken, in which case the refusal is counted.
                int cell = random.Range(3, 43) * 46 + random.Range(3, 43);
                switch (random.Range(0, 6)) {
                    case 0:
                        co_await ask("CollectResources", Json::Object("producers", producers));
                        break;
                    case 1:
                        co_await ask("UpgradeBuilding", Json::Object("object_id", any));
                        break;
                    case 2: {
                        // The kind that stands here twice is bought twice as often as each of the
                        // others.
                        static constexpr int kinds[] = {5310, 5310, 5201, 5210, 5301, 5400, 6001};
                        int kind = kinds[random.Range(0, int(std::ssize(kinds)))];
                        co_await ask("EnvironmentPurchase",
                                     Json::Object("hash", "x", "building_id", kind, "position", cell));
                        break;
                    }
                    case 3:
                        co_await ask("RecruitUnits", Json::Object("unitId", 9002, "amount", random.Range(1, 6)));
                        break;
                    case 4:
                        // Moving is only told and its answer not awaited, so the question after it
                        // gives the measured wait.
                        co_await bot.Tell("MoveBuilding", Json::Object("object_id", any, "position", cell));
                        co_await ask("GetServerTime", Json::Object());
                        break;
                    default:
                        co_await ask("GetResourceState", Json::Object());
                }
            }
        } catch (const std::exception& error) {
            // Ends this bot alone. Only the first loss is written to the log, but all are counted.
            if (lost++ == 0) Log::Warning(std::string("a bot lost its server: ") + error.what());
        }
    }
};

// Processor time of the thread that calls it, so it must run through With to tell what the
// server's thread has used.
double ThreadSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

// 500 players at once, each through the first half hour at ten times the speed. `p99` must stay below 50 ms; `busy` is
// the part of one processor that the server's thread needs, which is what ends first.
void FirstHalfHour(benchmark::State& state) {
    Log::SetPrinted(Log::Level::Warning);
    // The process's number in the name keeps two runs at the same time from sharing a database.
    std::string database = std::filesystem::temp_directory_path() / ("velmo-bench-" + std::to_string(getpid()) + ".db");
    for (auto _ : state) {
        GameServerOptions options;
        options.database = database;
        options.development = true;  // bots tap faster than fingers
        options.firstSteps = false;
        GameServer server(options);
        Crowd crowd;
        double before = 0, after = 0;
        server.With([&](Realm& realm) {
            // The realm's clock has to run as fast as the bots live, or jobs and buildings would
            // take ten times too long for them.
            realm.clock.SetSpeed(speed);
            before = ThreadSeconds();
        });
        crowd.attack = Attack("55");
        if (getenv("VELMO_BENCH_SHOW")) printf("%s\n", crowd.attack["other"].Write().substr(0, 300).c_str());
        crowd.port = atoi(server.Address().substr(server.Address().rfind(':') + 1).c_str());
        // Given in real seconds, so 20 makes 200 game seconds.
        if (const char* shorter = getenv("VELMO_BENCH_SECONDS")) crowd.gameSeconds = atof(shorter) * speed;
        crowd.start = std::chrono::steady_clock::now();
        // Nothing is played yet: the coroutines start when the io_context runs, and that returns
        // once the last bot is done.
        for (int i = 0; i < state.range(0); i++) asio::co_spawn(crowd.io, crowd.Play(i), asio::detached);
        crowd.io.run();
        double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - crowd.start).count();
        server.With([&](Realm&) { after = ThreadSeconds(); });

        auto& waits = crowd.waits;
        std::sort(waits.begin(), waits.end());
        // Picks from the sorted waits by position: of 201, a share of 0.5 gives number 100, the
        // middle one. Without any waits it gives 0.
        auto part = [&](double share) { return waits.empty() ? 0 : waits[size_t(double(waits.size() - 1) * share)]; };
        state.counters["requests/s"] = double(waits.size()) / seconds;
        state.counters["p50_ms"] = part(0.5);
        state.counters["p99_ms"] = part(0.99);
        state.counters["max_ms"] = part(1);
        // If the thread worked 90 seconds of 180, this is 0.5; near 1 the server can't take more.
        state.counters["busy"] = (after - before) / seconds;
        // The 1 keeps this from dividing by zero when nothing was answered.
        state.counters["refused"] = double(crowd.refused) / double(std::max<size_t>(waits.size(), 1));
        state.counters["lost"] = crowd.lost;
    }
    // SQLite may keep two more files beside the database. The server is gone by now, so none of
    // them is in use.
    for (const char* end : {"", "-wal", "-shm"}) std::filesystem::remove(database + end);
}

}  // namespace

// One round is enough, as its length is set by the game time and not by how fast the code is.
BENCHMARK(FirstHalfHour)->Arg(500)->Iterations(1)->Unit(benchmark::kSecond);
