/*
 * Plays real battles through CombatHost with an automatic player and compares the outcome with
 * what a replay, a server request or a second run makes of the same input. Results are compared by
 * their combat hash, so a difference anywhere between live play and repetition shows up as a
 * failed check. Other tests change a good request to see that it is refused with a readable
 * answer, or look at the flag limit and the city map. Tables and time limit are static and shared
 * by the tests, so whoever changes them has to put them back.
 */
#include "game/combat/sim/headless/CombatHost.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <random>

#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/RandomBattle.h"
#include "game/combat/sim/headless/RecordedBattles.h"
#include "game/combat/sim/objects/CombatTableManager.h"

// The tables are loaded once for the suite, while each test gets a fresh host and report count.
class HeadlessBattles : public testing::Test {
protected:
    // The path is relative, so the tests must start in the folder that holds `content`.
    static void SetUpTestSuite() { CombatConfiguration::Load("content/config"); }

    // Fights one battle and returns its replay.
    std::string Fight(uint64_t seed) {
        host.combat =
            std::make_unique<CombatInstance>(RecordedBattles("content/battles").Scenario("outpost", "raiders"));
        host.combat->Logic->ResetField();
        AutoPlayer player(*host.combat->Logic, seed);
        CombatHost::Tick tick;
        // The player acts before each step, as a person would between two ticks. The loop relies
        // on RunTick to report the end: without an active battle it would return an empty tick for
        // ever.
        while (!tick.hasEnded) {
            player.Play();
            tick = host.RunTick();
            reports += tick.hasReport;
        }
        return host.combat->Scenario->GetReplayJSON(host.combat->Logic->Step());
    }

    // Parses the packet in both cases, so a refusal must be a JSON document as well. The start of
    // the packet is printed on failure, since it holds the reason.
    static Json Check(const Json& request, bool isHonest) {
        std::string packet;
        EXPECT_EQ(CombatHost::ServerProcessFullBattle(request.Write(), packet), isHonest) << packet.substr(0, 200);
        return Json::Parse(packet);
    }

    CombatHost host;
    int reports = 0;
};

TEST_F(HeadlessBattles, ReplayAndServerEndAsTheBattleDid) {
    std::string replay = Fight(1);
    const CSimulationResults& results = *host.combat->Results;
    EXPECT_GT(results.totalDamage, 0);
    // Counts the ticks with a report: an end at step 120 gives 119 / 50 + 1 = 3, and an end at
    // step 100 gives 99 / 50 + 1 = 2, because the last tick is also the 100th step and reports
    // once.
    EXPECT_EQ(reports, (host.combat->Logic->Step() - 1) / 50 + 1);
    EXPECT_TRUE(CombatHost::TestReplay(replay));

    Json request = Json::Parse(CombatHost::CreateServerTestRequest("{\"reply\":" + replay + "}"));
    Json packet = Check(request, true);
    EXPECT_EQ(packet["percent"].Int(), results.totalDamage);
    EXPECT_EQ(packet["user"].Text(), "outpost");
    EXPECT_EQ(packet["reply"]["other"]["expectedHash"].Text(), results.GetCombatHash());
    // Units are summed over both groups, so the check doesn't depend on how they are split.
    int used = 0;
    for (const char* group : {"followers", "artillery"})
        for (const Json& unit : packet[group].Items()) used += unit["amount"].Int();
    EXPECT_EQ(used, 35);
    EXPECT_EQ(packet["heroes"].Count(), 1);

    // One unit more than the army had.
    Json forged = request.Copy();
    forged["actions"].Add(forged["actions"][0]);
    Check(forged, false);
    // A unit of another level.
    forged = request.Copy();
    // `unit` refers into `forged`, so setting its level changes the document. That is also why
    // each forgery starts from a copy: the good request must stay as it is.
    Json unit = forged["state"]["units"][0];
    unit.Set("level", unit["level"].Int() + 1);
    Check(forged, false);
}

TEST_F(HeadlessBattles, BadRequestsGetAnAnswer) {
    Json good = Json::Parse(CombatHost::CreateServerTestRequest("{\"reply\":" + Fight(2) + "}"));
    // A good request with one value replaced, so that a refusal can come only from that value.
    auto with = [&](const char* key, Json value) {
        Json request = good.Copy();
        request.Set(key, std::move(value));
        return request.Write();
    };
    Json many = Json::List();
    // The `<=` makes 5001 actions, one more than the limit allows.
    for (int i = 0; i <= CombatHost::MostActions; ++i) many.Add("1 UseAbility 0 0 0");
    struct {
        std::string request;
        const char* comment;
    } cases[] = {{"", ""},
                 {"{\"state\":{", ""},
                 {"[1, 2]", "Player state is null"},
                 {with("state", Json::Object()), "Player state is null"},
                 {with("state", 5), ""},
                 {with("battle", Json::List()), "\"battle\" is no village"},
                 {with("actions", many), "too many actions"}};
    for (const auto& [request, comment] : cases) {
        std::string packet;
        EXPECT_FALSE(CombatHost::ServerProcessFullBattle(request, packet));
        Json answer = Json::Parse(packet);
        // A missing "success" is read as true and fails the test, so the answer has to say false
        // itself.
        EXPECT_FALSE(answer["success"].Bool(true)) << request.substr(0, 100);
        EXPECT_THAT(answer["comment"].Text(), testing::HasSubstr(comment));
    }
    EXPECT_FALSE(CombatHost::TestReplay("{"));

    // Nobody attacks, and the battle is said to last for years.
    Json idle = good.Copy();
    idle.Set("actions", Json::List());
    idle.Set("lastStep", INT32_MAX);
    // The battle is cut to 180 seconds of 50 steps each, 9000 in all. It is refused because its
    // hash differs, not because of an Error, so the packet is a full report that can be read here.
    EXPECT_EQ(Check(idle, false)["reply"]["other"]["lastStep"].Int(), 180 * 50);
}

TEST_F(HeadlessBattles, ACheckThatCantBeTrustedIsNone) {
    std::string request = CombatHost::CreateServerTestRequest("{\"reply\":" + Fight(3) + "}"), packet;
    // With no time at all, the first look at the clock, at a step divisible by 25, ends the
    // battle.
    CombatHost::mostSeconds = 0;
    EXPECT_FALSE(CombatHost::ServerProcessFullBattle(request, packet));
    EXPECT_EQ(Json::Parse(packet)["comment"].Text(), "too much to compute");
    CombatHost::mostSeconds = 2;
    CombatTableManager::Clear();
    EXPECT_FALSE(CombatHost::ServerProcessFullBattle(request, packet));
    EXPECT_FALSE(Json::Parse(packet)["success"].Bool());
    // Loads the tables again for the tests that follow. The same request then passes, which proves
    // that both refusals came from the surroundings and not from the request.
    SetUpTestSuite();
    EXPECT_TRUE(CombatHost::ServerProcessFullBattle(request, packet));
}

// Runs a mission and then a defense, each first by hand and then through Repeat. The report is
// carried from one pass to the next, so the defense keeps the village, the attacker and the
// mission type of the first.
TEST_F(HeadlessBattles, AServerRepeatsMissionsAndDefences) {
    auto scenario = RecordedBattles("content/battles").Scenario("outpost", "raiders");
    CombatHost::Report report{.village = Json::Parse(scenario->GetReplayJSON(0))["village"],
                              .attacker = scenario->other.state};
    report.settings.combatType = CombatType::Mission;
    for (bool isDefense : {false, true}) {
        if (isDefense) {
            report.settings.isDefense = true;
            report.settings.winCondition = CombatWinCondition::HeadquartersRush;
            report.defense = New<DefenseDeployStructure>(FromJson<DefenseDeployStructure>(
                Json::Parse(R"({"waves":[{"delay":5,"units":[{"id":"9002","level":3,"amount":20,"position":47}]}]})")));
        }
        host.combat = std::make_unique<CombatInstance>(
            New<CSimulationScenario>(report.village.Write(), report.settings, report.attacker));
        if (isDefense) host.combat->Scenario->SetDefense(report.defense);
        host.combat->Logic->ResetField();
        AutoPlayer player(*host.combat->Logic, 1);
        // In a defense the waves attack on their own, so the player stays idle.
        while (!host.RunTick().hasEnded)
            if (!isDefense) player.Play();
        Json replay = Json::Parse(host.combat->Scenario->GetReplayJSON(host.combat->Logic->Step()));
        report.actions = FromJson<List<std::string>>(replay["actions"]);
        // Repeat needs the step at which the battle ended, or it could run on to the time limit
        // and end with another hash.
        report.lastStep = host.combat->Logic->Step();
        auto again = CombatHost::Repeat(report);
        // Without damage two battles in which nothing happened would agree as well and prove
        // little.
        EXPECT_GT(again->Results->totalDamage, 0);
        EXPECT_EQ(again->Results->GetCombatHash(), host.combat->Results->GetCombatHash());
    }
}

TEST_F(HeadlessBattles, OneFlagForABattle) {
    host.combat = std::make_unique<CombatInstance>(RecordedBattles("content/battles").Scenario("outpost", "raiders"));
    host.combat->Logic->ResetField();
    EXPECT_TRUE(host.AddFlag({100, 200}, "red"));
    EXPECT_FALSE(host.AddFlag({300, 400}, "red"));
    // One action in the replay shows that the refused flag wasn't queued. It starts with 5 because
    // the battle stood at step 0 and FlagDelay is 5.
    Json actions = Json::Parse(host.combat->Scenario->GetReplayJSON(0))["actions"];
    ASSERT_EQ(actions.Count(), 1);
    EXPECT_EQ(actions[0].Text(), "5 DeployGroup red 100 200");
}

TEST_F(HeadlessBattles, CityCoversItsCells) {
    VillageBaseJson village;
    village.settings = WorldSettingsData::DefaultMultiplayer();
    auto add = [&](List<BuildingDataJson>& list, int id, int x, int y) {
        BuildingDataJson json;
        json.id = id;
        // Must use the map's height, as GenerateChunks does, or the objects land in other cells.
        json.position = x * 46 + y;
        list.Add(json);
    };
    // Covers widths 44 to 46 and lengths 10 to 12. Width 46 lies beyond the edge and is dropped,
    // while (45, 12) is taken.
    add(village.buildings, 3, 44, 10);
    add(village.buildings, 1, 5, 5);  // A trap of one cell.
    add(village.buildings, 99, 0, 0);
    add(village.obstacles, 3, 20, 20);
    // The id doubles as the side of a square: 3 covers three by three cells, 1 is the trap, and 99
    // has no footprint, which leaves cell 0 free.
    host.GenerateChunks(village, [](int id) -> std::optional<CombatHost::Footprint> {
        if (id == 99) return {};
        return CombatHost::Footprint{id, id, id == 1};
    });
    EXPECT_TRUE(host.IsChunkOccupied(45, 12));
    EXPECT_FALSE(host.IsChunkOccupied(46, 12));
    EXPECT_FALSE(host.IsChunkOccupied(5, 5));
    EXPECT_FALSE(host.IsChunkOccupied(0));
    // The far corner of the obstacle that starts at (20, 20).
    EXPECT_TRUE(host.cityChunks[static_cast<size_t>(22 * 46 + 22)].obstacle);
}

TEST_F(HeadlessBattles, RecordedBattlesEndAsRecorded) {
    // Each line describes one failure, so all of them are listed in a single run.
    for (const std::string& line : RecordedBattles("content/battles").Check()) ADD_FAILURE() << line;
}

// Other battles with every run; a failing one comes back with `velmo-battle random --count 1 --seed N`.
TEST_F(HeadlessBattles, RandomBattlesEndTheSameWayTwice) {
    uint64_t first = std::random_device()();
    // Printed and flushed before the first battle, so that the seed is known even if a battle
    // brings the program down.
    std::cout << "first battle " << first << std::endl;
    // Run throws when the two results differ, so not throwing is the whole check.
    for (uint64_t seed = first; seed < first + 30; ++seed)
        EXPECT_NO_THROW(RandomBattle(seed).Run()) << "battle " << seed;
}
