/*
 * Plays battles the way a client does against a test realm, then checks what the server answers,
 * what it stores and what it tells others. A battle is first opened, by a search, a revenge, a
 * tournament, a war or a mission, then told line by line with CombatActions, and finally closed by
 * a report, by leaving or by the passing of time. Most tests leave out, delay or falsify one of
 * these steps and compare the outcome with the client's own simulation. The realm's clock ties it
 * all together: Advance takes seconds, while Stop, Now and the stored times are in milliseconds.
 */
#include "server/subjects/Battles.h"

#include "base/Dates.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/combat/sim/headless/CombatHost.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Families.h"
#include "server/subjects/Heroes.h"
#include "server/subjects/Neighbours.h"

namespace {
// The order of the two fields matters: anna is constructed from the realm, so the realm must exist
// before her and outlive her. GoogleTest makes a new fixture for each test, so no battle or purse
// carries over from one to the next.
struct BattlesTest : ::testing::Test {
    TestRealm realm;
    TestPlayer anna{realm};

    void SetUp() override {
        anna.Change([](ServerPlayer& player) {
            // The level is kept in two places, in the building and in the player's face, and both
            // are set so that they agree. Tournament tests raise the building to 4 later, because
            // 3 is too low to enter one.
            Home::EditBuilding(player, "s1").level = 3;
            player.EditFace().hqLevel = 3;
            Purse::Grant(player, ResourceType::Cash, 1000);
        });
    }
    // Looks the player up by id inside realm.Run, so it also works for opponents who have no
    // TestPlayer of their own.
    int64_t Has(const std::string& id, ResourceType resource) {
        int64_t amount = 0;
        realm.Run([&] { amount = Purse::Amount(realm.FindPlayer(id), resource); });
        return amount;
    }
    // Counts only the first entry of anna's army, which is enough as long as she owns a single
    // kind of soldier. An army without entries has to be caught first, as there is no units[0]
    // then.
    int Ready() {
        auto units = anna.Get<ArmyState>().army.units;
        return units.Empty() ? 0 : units[0].amount;
    }

    // Fights as a client does, with the army it believes to have, tells of it meanwhile and makes its report.
    Json Fight(const Json& village, const Json& state, Ptr<TestPlayer> player = nullptr) {
        // The whole fight is computed before the first line is sent, so the server hears of a
        // battle whose end the client already knows. The state passed in is what the client
        // claims, which needn't be what the server has stored.
        Json report = Simulate(village, state), lines = report["reply"]["actions"];
        double passed = 0;
        for (auto& line : lines.Items()) {
            // A line starts with its step number, and atof stops reading at the space after it, so
            // the quotient is the time in seconds since the battle began.
            double at = atof(line.Text().c_str()) / CSConverter::StepsInSecond;
            // The clock moves by the difference to the line before, since exchange hands back the
            // old time while it stores the new one. Lines at 1 and 3 seconds advance it by 1 and
            // then by 2.
            realm.clock.Advance(at - std::exchange(passed, at));
            Json list = Json::List();
            list.Add(line);
            (player ? *player : anna).Ask("CombatActions", Json::Object("list", list));
        }
        // Fills up the rest of the three minutes, so that a call takes 180 seconds of the realm's
        // time however many lines there were. After a last line at 3 seconds this adds 177. Tests
        // that add up times rely on it.
        realm.clock.Advance(180 - passed);
        return report;
    }
    // Computes a fight without sending anything or moving the clock, so a test can hold a complete
    // report of which the server has heard nothing. Fight builds on it.
    Json Simulate(const Json& village, const Json& state) {
        auto army = New<CSimulationScenario::AttackerState>(FromJson<CSimulationScenario::AttackerState>(state));
        CombatInstance combat(New<CSimulationScenario>(village.Write(), WorldSettingsData::DefaultMultiplayer(), army));
        combat.Logic->ResetField();
        AutoPlayer player(*combat.Logic, 3);
        // The player acts before each step, the first one included, and the loop ends when
        // RunNextStep reports that there is no further step.
        do player.Play();
        while (combat.Logic->RunNextStep());
        return CSimulationPacket(combat).GeneratePlayerAttack(village["user"]["id"], "1");
    }
};
}  // namespace

TEST_F(BattlesTest, CountsWhatTheServerComputes) {
    int64_t gold = Has(anna.id, ResourceType::Cash);
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    std::string opponent = village["user"]["id"].Text();
    // The search itself costs 200, which is taken at once and not only when the battle begins.
    EXPECT_EQ(Has(anna.id, ResourceType::Cash), gold - 200);
    EXPECT_GT(village["buildings"].Count(), 20);
    int64_t theirs = Has(opponent, ResourceType::Cash);

    Json own = Json::Parse(anna.Get<BattleState>().open.state);
    Json report = Fight(village, own);
    ASSERT_GT(report["percent"].Int(), 0);
    // The client also reports used soldiers on its own. 15 of the 20 are gone by this message, and
    // the battle's settlement may then take only the 5 that are left, not all 20 again.
    anna.Ask("UsedUnit", Json::Parse(R"({"units":[{"id":9002,"level":1,"type":"recruited","amount":15}]})"));
    EXPECT_EQ(Ready(), 5);
    Json lied = report.Copy();  // the numbers of the report are nobody's business
    lied.Set("stars", 3);
    lied.Set("percent", 100);
    Log::Capture log;
    Json answer = anna.Ask("BattleReply", lied);
    EXPECT_EQ(log.Text().find("otherwise"), std::string::npos);  // both computed the same battle
    EXPECT_EQ(answer["percent"].Int(), report["percent"].Int());
    EXPECT_EQ(answer["stars"].Int(), report["stars"].Int());
    EXPECT_EQ(Ready(), 0);  // all 20 were deployed, each paid once
    // At most, not exactly, because the check only asks that the opponent lost no less than the
    // attacker was credited with.
    EXPECT_LE(Has(opponent, ResourceType::Cash), theirs - answer["stolenResources"]["money"].Long());
    // A report that is sent twice is answered with the battle already settled. A new id here would
    // mean that the same fight was counted and paid a second time.
    EXPECT_EQ(anna.Ask("BattleReply", lied)["id"].Text(), answer["id"].Text());

    Json mine = anna.Ask("BattleReports", Json::Object("time", "1"))["attack"];
    ASSERT_EQ(mine.Count(), 1);
    EXPECT_NE(mine[0]["replayVersion"].Text(), "");
    Json replay = anna.Ask("GetCombatReplayByReportId", Json::Object("battleReportId", mine[0]["id"]));
    // The stored replay must be playable by itself, so it is fetched the way a client would fetch
    // it and run once more.
    EXPECT_TRUE(CombatHost::TestReplay(replay["reply"].Write()));
}

TEST_F(BattlesTest, CountsTroopsOfTheSameKindWithSeveralLevels) {
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse"), state = Json::Parse(anna.Get<BattleState>().open.state);
    // Two entries share the id 9002 and differ only in level, so whoever looks soldiers up by id
    // alone would mix up the two groups of three.
    state.Set("units", Json::Parse(R"([{"id":9002,"level":7,"amount":3,"type":"donated"},
                                       {"id":9002,"level":5,"amount":3,"type":"donated"}])"));
    // The server fights with the state it stored when the battle was opened. Without writing the
    // changed units there as well, it would compute another battle than the client and the
    // percentages would differ.
    anna.Change([&](ServerPlayer& player) { player.Edit<BattleState>().open.state = state.Write(); });
    Json report = Fight(village, state);
    Log::Capture log;
    EXPECT_EQ(anna.Ask("BattleReply", report)["percent"].Int(), report["percent"].Int());
    EXPECT_EQ(log.Text().find("otherwise"), std::string::npos);
}

TEST_F(BattlesTest, NobodyFightsAndStaysAtHome) {
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    Json report = Fight(village, Json::Parse(anna.Get<BattleState>().open.state));
    // The soldiers are dismissed after they fought but before the report arrives. The server must
    // not count those who are no longer in the army, so its percentage falls below the reported
    // one.
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", Ready()));
    EXPECT_LT(anna.Ask("BattleReply", report)["percent"].Int(), report["percent"].Int());
}

TEST_F(BattlesTest, WhoseBaseIsBeingAttackedWaitsAtTheLogin) {
    anna.Ask("Matchmaking");
    std::string owner = anna.Pushed("MatchmakingResponse")["user"]["id"].Text();
    // Asks anew with each call, since the answer depends on the clock and on who has a battle open
    // at that moment.
    auto told = [&] {
        Json answer;
        realm.Run([&] { answer = Battles::AttackOn(realm.FindPlayer(owner)); });
        return answer;
    };
    EXPECT_EQ(told()["login_delay_reason"].Text(), "scouting");
    // Scouting holds the owner up for a limited time only: 31 seconds after the search, without a
    // battle begun, the login is free again.
    realm.clock.Advance(31);
    EXPECT_TRUE(told().IsNone()) << "nobody looks for ever";
    anna.Ask("StartBattle");
    EXPECT_EQ(told()["login_delay"].Int(), 180) << "the first soldier may land at any time now";
    // An empty list is enough to turn the announced battle into a running one. From here the delay
    // counts down: 60 seconds later 120 of the 180 are left.
    anna.Ask("CombatActions", Json::Object("list", Json::List()));
    realm.clock.Advance(60);
    EXPECT_EQ(told()["login_delay_reason"].Text(), "under_attack");
    EXPECT_EQ(told()["login_delay"].Int(), 120);
    EXPECT_EQ(told()["attacker"]["id"].Text(), anna.id);

    TestPlayer ben(realm);  // who takes revenge meanwhile
    // Opens a second battle against the same owner without a search. Anna is still the one who is
    // named, and only when she leaves does ben's battle take her place.
    ben.Change([&](ServerPlayer& player) {
        Battles::Open(player, "revenge", owner, Battles::VillageOf(realm.FindPlayer(owner), 0));
    });
    realm.Leave(anna.id);
    EXPECT_EQ(told()["attacker"]["id"].Text(), ben.id);
    ben.Ask("LeaveMatchmaking");
    EXPECT_TRUE(told().IsNone());
}

TEST_F(BattlesTest, AnOpponentWhoWasFoundTooLateComesAgainForNothing) {
    // Returns the opponent's id, so that the loop can tell a repeated opponent from a new one.
    auto search = [this] {
        anna.Ask("Matchmaking");
        return anna.Pushed("MatchmakingResponse")["user"]["id"].Text();
    };
    std::string found = search();
    // Read after the first search was paid for, so the searches in the loop must leave exactly
    // this amount.
    int64_t gold = Has(anna.id, ResourceType::Cash);
    for (int i = 0; i < 3; i++) {
        anna.Ask("LeaveMatchmaking", Json::Object("openedAt", 1));  // the one before
        // openedAt says which battle the message is about. The line before names another time and
        // must not close the present battle, while this one fits and declares that the opponent
        // was never shown.
        anna.Ask("LeaveMatchmaking", Json::Object("openedAt", anna.Get<BattleState>().open.openedAt, "unseen", true));
        EXPECT_EQ(search(), found);
        // A lost connection counts like an opponent who wasn't seen: after coming back the player
        // meets the same one and pays nothing.
        realm.Leave(anna.id);  // the line breaks
        realm.Join(anna.id);
        EXPECT_EQ(search(), found);
        EXPECT_EQ(Has(anna.id, ResourceType::Cash), gold);
    }
    anna.Ask("CombatActions", Json::Object("list", Json::List()));  // he has seen that one
    // The claim of not having seen the opponent is no longer believed once CombatActions arrived,
    // even with an empty list. The next search therefore costs gold again.
    anna.Ask("LeaveMatchmaking", Json::Object("unseen", true));
    search();
    EXPECT_LT(Has(anna.id, ResourceType::Cash), gold);
}

// Whoever could fight unseen would tell of victories only.
TEST_F(BattlesTest, NobodyTellsOfABattleAfterwards) {
    // The first three cases never tell of the fight before the report, which comes at once, after
    // the usual three minutes or much later. In the last one all lines arrive together after 180
    // seconds, which is no better, as they tell of moments long past.
    for (auto [seconds, tellsFirst] : {std::pair(0, false), {180, false}, {1000, false}, {180, true}}) {
        anna.Ask("Matchmaking");
        Json village = anna.Pushed("MatchmakingResponse");
        // Simulate is used instead of Fight because Fight would tell each line at its proper time,
        // which is just what must not happen here.
        Json report = Simulate(village, Json::Parse(anna.Get<BattleState>().open.state));
        // Makes sure that there is something to gain by the late report. If the simulated fight
        // were this weak itself, the check on the answer would prove nothing.
        EXPECT_GT(report["percent"].Int(), 5);
        realm.clock.Advance(seconds);
        if (tellsFirst) anna.Ask("CombatActions", Json::Object("list", report["reply"]["actions"]));
        EXPECT_LT(anna.Ask("BattleReply", report)["percent"].Int(), 5) << seconds << tellsFirst;
    }
}

// A squad's flag lands later than the first soldiers after it, so the report tells the lines in another order.
TEST_F(BattlesTest, AReportMakesUpForTheLastLineAfterASquad) {
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    Json report = Simulate(village, Json::Parse(anna.Get<BattleState>().open.state));
    // Keeps only the lines that deploy soldiers, so that the positions below are known: 0 is the
    // first soldier and 1 the second.
    auto lines = FromJson<List<std::string>>(report["reply"]["actions"]).Where([](auto& line) {
        return Contains(line, "Deploy 9002");  // all 20 within three seconds
    });
    // The flag gets the step number of the second soldier, cut off before the first space, but is
    // put before the first. If the soldiers land at steps 10 and 14, the list begins with 14, 10,
    // 14.
    lines.Insert(0, lines[1].substr(0, lines[1].find(' ')) + " DeployGroup #red 100 100");
    List<std::string> sent = lines;
    // The server hears of all but the last soldier, who can then be known from the report alone.
    sent.RemoveAt(sent.Count() - 1);
    anna.Ask("CombatActions", Json::Object("list", ToJson(sent)));
    realm.clock.Advance(4);

    // After the flag was inserted, 1 and 2 are the first two soldiers. With them swapped the
    // report no longer begins like the lines that were told, so comparing both lists place by
    // place would find a difference early on.
    std::swap(lines[1], lines[2]);
    report["reply"].Set("actions", ToJson(lines));
    report["reply"]["other"].Set("lastStep", 200);
    anna.Ask("BattleReply", report);
    // All 20 are gone, so the one missing line was accepted from the report in spite of the other
    // order.
    EXPECT_EQ(Ready(), 0);
}

// A battle takes a moment to compute. Who begins the next one meanwhile doesn't win that with the same fight.
TEST_F(BattlesTest, AReportCountsForItsOwnBattleOnly) {
    List<std::function<void()>> checks;
    // Holds back the work that the realm would do aside, together with what follows it, until the
    // test calls it. Both are captured by value because they are called after this function has
    // returned.
    realm.aside = [&](auto work, auto done) { checks.Add([=] { done(work()); }); };
    anna.Ask("Matchmaking");
    // Handle is used instead of Ask, since the answer can't come before the held back work is
    // done.
    realm.Handle(anna.id, "BattleReply", Json::Object());
    anna.Ask("Matchmaking");
    std::string second = anna.Get<BattleState>().open.id;
    // Only now is the first battle's result ready, while the second battle is open. It must
    // neither close nor change that one, and the late report is answered with an error.
    for (auto& check : checks) check();
    EXPECT_EQ(anna.Get<BattleState>().open.id, second);
    EXPECT_EQ(anna.Pushed("BattleReply")["error_code"].Text(), "NOT_FOUND");
}

TEST_F(BattlesTest, LootedCollectorsStartAnew) {
    // Settling twice, 100 hours apart, covers both the way to a full collector and the case in
    // which nothing more fits in.
    for (int i = 0; i < 2; i++) {  // full, and still full
        realm.clock.Advance(100 * 3600);
        anna.Change(Home::SettleProducers);
    }
    anna.Change([](ServerPlayer& player) {
        // Shrinks the collectors below what they held. One that was full with 500 and now has room
        // for 250 must hold 250, so the amount has to be limited by the present capacity when it
        // is read.
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.since) building.capacity /= 2;
        for (auto& building : player.Get<HomeState>().buildings)
            EXPECT_EQ(Home::Held(player, building), building.capacity);
    });
}

TEST_F(BattlesTest, FightsWithNoOtherArmyThanTheStoredOne) {
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    // An army the player never had, strong enough for three stars in the client's own simulation.
    // The server counts only soldiers from the state it stored, so nothing of this fight remains,
    // and her 20 real soldiers stay at home.
    Json invented = Json::Parse(R"({"vipLevel":15,"hasPremium":true,"abilityPoints":999,"heroes":[],
        "units":[{"id":9103,"level":10,"amount":50,"type":"recruited"}]})");
    Json report = Fight(village, invented);
    ASSERT_EQ(report["stars"].Int(), 3);
    Json answer = anna.Ask("BattleReply", report);
    EXPECT_EQ(answer["percent"].Int(), 0);
    EXPECT_EQ(answer["stolenResources"]["money"].Int(), 0);
    EXPECT_EQ(Ready(), 20);
}

TEST_F(BattlesTest, EndsWhatNobodyReported) {
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    Json report = Fight(village, Json::Parse(anna.Get<BattleState>().open.state));
    // There is no report at all. Leaving makes the server finish the battle from the lines it was
    // told in time, and it reaches the same percentage as the client.
    anna.Ask("LeaveMatchmaking");
    EXPECT_EQ(Ready(), 0);
    EXPECT_EQ(anna.Pushed("ReceiveItems")["data"].Count(), 1) << "the day's first victory";
    EXPECT_EQ(anna.Ask("BattleReports", Json::Object("time", "1"))["attack"][0]["percent"].Int(),
              report["percent"].Int());
    // With the battle closed, late lines have nowhere to go. They are ignored instead of being
    // answered with an error, which a client could hardly do anything about.
    EXPECT_EQ(anna.Refused("CombatActions", Json::Object("list", Json::List())), "");  // silent, and without effect
}

TEST_F(BattlesTest, LetsTheDefenderTakeRevengeAndReportACheaterOnce) {
    TestPlayer ben(realm);
    realm.Leave(ben.id);
    // Puts a minute between ben's leaving and the attack, so that the attack clearly falls into
    // his absence.
    realm.clock.Advance(60);
    ben.Change([](ServerPlayer& player) {
        player.EditFace().hqLevel = 3;
        player.EditFace().family = "f99";
        player.realm.Family("f99").Edit<FamilyState>().members.Add({player.id, Boss});
        Purse::Grant(player, ResourceType::Cash, 300);
    });
    realm.Run([&] {
        ServerPlayer& player = realm.FindPlayer(anna.id);
        Purse::Take(player, ResourceType::Cash, 3000);  // so that there is room for more
        Battles::Open(player, "ranked", ben.id, Battles::VillageOf(realm.FindPlayer(ben.id), 0));
    });
    Json village = Json::Object();
    // Builds the village again for the client, from the same player and with the same argument as
    // the one the battle was opened with. Both fights must start from equal bases, since the
    // damaged buildings are compared as text further down.
    realm.Run([&] { village = Battles::VillageOf(realm.FindPlayer(ben.id), 0); });
    Json report = Fight(village, Json::Parse(anna.Get<BattleState>().open.state));
    Json answer = anna.Ask("BattleReply", report);
    ASSERT_GT(answer["stolenResources"]["money"].Int(), 0);
    realm.Leave(anna.id);
    realm.Join(ben.id);
    Json attacks = ben.Pushed("GetHomeData")["player"]["attacksSinceLastLogin"];
    ASSERT_EQ(attacks.Count(), 1);
    EXPECT_EQ(attacks[0]["damagedBuildings"].Write(), report["damaged_buildings"].Write()) << "with how much";
    Json revenge = Json::Object("battleReportId", answer["id"], "playerId", anna.id);
    // The player named must be the attacker of that report, so a foreign id is refused even though
    // the report itself is ben's.
    EXPECT_EQ(ben.Refused("RevengePlayer", Json::Object("battleReportId", answer["id"], "playerId", "p999")),
              "NOT_FOUND");
    EXPECT_EQ(ben.Ask("RevengePlayer", revenge)["user"]["id"].Text(), anna.id);
    // While a revenge is open a second one is refused. Leaving without a fight gives the right
    // back, so the same request works again afterwards.
    EXPECT_EQ(ben.Refused("RevengePlayer", revenge), "ALREADY_DONE");
    ben.Ask("LeaveMatchmaking");
    ben.Ask("RevengePlayer", revenge);  // a look was no revenge

    TestPlayer carl(realm);
    Json cheater = Json::Object("replayId", answer["id"], "userId", anna.id);
    EXPECT_EQ(carl.Refused("ReportBattleReplay", cheater), "NOT_FOUND") << "a stranger";
    ben.Ask("ReportBattleReplay", cheater);
    EXPECT_EQ(ben.Refused("ReportBattleReplay", cheater), "ALREADY_DONE");

    Json avenge = Json::Object("replyId", answer["id"]);
    EXPECT_EQ(carl.Refused("RevengeFamilyMember", avenge), "NOT_FOUND") << "a stranger";
    // Joining the family is all that changes for carl. The request that was refused to a stranger
    // now fails only for want of a coin.
    carl.Change([](ServerPlayer& player) { player.EditFace().family = "f99"; });
    // Fetches the message afresh each time, because the number of attacks remaining changes with
    // open battles, families and time.
    auto call = [&] {
        return carl.Ask("chat:GetChatMessages", Json::Object("room", "alliance", "time", "0"))["messages"][0];
    };
    EXPECT_EQ(call()["action"].Text(), "mark-for-revenge");
    Json defeat = Battles::DefeatsOf(realm, "f99")[0];
    // Joins both ids to compare victim and attacker in one go.
    EXPECT_EQ(defeat["memberId"].Text() + defeat["targetPlayer"]["id"].Text(), ben.id + anna.id);
    EXPECT_EQ(carl.Refused("RevengeFamilyMember", avenge), "NOT_ENOUGH_RESOURCES") << "a coin";
    carl.Change([](ServerPlayer& player) { Purse::GrantItem(player, Rules::RevengeCoin, 1); });
    EXPECT_EQ(carl.Ask("RevengeFamilyMember", avenge)["user"]["id"].Text(), anna.id);
    EXPECT_EQ(carl.Refused("RevengeFamilyMember", avenge), "ALREADY_DONE");
    carl.Ask("LeaveMatchmaking");
    // The look that was broken off has used up neither the coin nor one of the attempts, so the
    // full number is back.
    EXPECT_EQ(call()["metadata"]["attacksRemaining"].Int(), Rules::MostAvengers);
    carl.Ask("RevengeFamilyMember", avenge);  // the coin is still there
    EXPECT_EQ(call()["metadata"]["attacksRemaining"].Int(), Rules::MostAvengers - 1);
    // Ben's own open revenge appears among those made, but the number remaining went down by
    // carl's alone. The victim doesn't take a place from the avengers.
    EXPECT_EQ(Battles::DefeatsOf(realm, "f99")[0]["revengesMade"].Count(), 2) << "with Ben himself";
    auto annaIsIn = [&](const char* family) {
        anna.Change([&](ServerPlayer& player) { player.EditFace().family = family; });
    };
    annaIsIn("f99");
    EXPECT_TRUE(Battles::DefeatsOf(realm, "f99").Empty()) << "she belongs to them now";
    EXPECT_EQ(call()["metadata"]["attacksRemaining"].Int(), 0);
    EXPECT_FALSE(ben.Ask("BattleReports")["defense"][0]["canRevenge"].Bool());
    annaIsIn("");
    // Anna has left the family again, so that only the four days that passed can be the reason for
    // the 0.
    realm.clock.Advance(4 * 86'400);
    EXPECT_EQ(call()["metadata"]["attacksRemaining"].Int(), 0) << "it is too late";
}

TEST_F(BattlesTest, NeighboursComeWhileThePlayerIsAwayAndTheShieldHolds) {
    // Leaves, lets the hours pass and comes back, then counts the attacks told at the login. Each
    // call is an absence of its own: 7 hours bring nobody, and 9 bring one attack.
    auto missed = [&](int hours) {
        realm.Leave(anna.id);
        realm.clock.Advance(hours * 3600);
        realm.Join(anna.id);
        return anna.Pushed("GetHomeData")["player"]["attacksSinceLastLogin"].Count();
    };
    EXPECT_EQ(missed(7), 0);
    EXPECT_EQ(missed(9), 1);
    Json attack = anna.Pushed("GetHomeData")["player"]["attacksSinceLastLogin"][0];
    int64_t ago = realm.clock.Now() - DateTime::ParseIso(attack["created_at"].Text())->UnixMilliseconds();
    // The attack is computed at the login but dated back into the absence, more than ten minutes
    // ago and less than the nine hours she was gone.
    EXPECT_TRUE(600'000 < ago && ago < 9 * 3'600'000) << "it happened while the player was away";
    EXPECT_EQ(missed(0), 1) << "the game ended before it could show the attack";
    realm.database.Run("UPDATE battle SET kind = 'war'");
    EXPECT_EQ(missed(0), 0) << "nobody came to the base itself";
    realm.database.Run("UPDATE battle SET kind = 'ranked'");
    // Until the client confirms with this message that it has shown the home data, each login
    // tells of the same attack again. Afterwards it is no longer news.
    anna.Ask("HomeDataInitDone");
    EXPECT_EQ(missed(0), 0);
    // The shield lasts 100 hours, so the 20 hours that follow lie within it. Without it, 9 hours
    // were already enough for an attack.
    anna.Change([](ServerPlayer& player) { player.EditFace().shieldUntil = player.Now() + 100 * 3'600'000; });
    EXPECT_EQ(missed(20), 0);
}

TEST_F(BattlesTest, NobodyAttacksTheOwnFamily) {
    anna.Change([](ServerPlayer& player) { player.EditFace().family = "f1"; });
    for (int i = 0; i < 6; i++) {
        realm.Run([&] {
            auto found = Neighbours::Raider(realm.FindPlayer(anna.id));
            EXPECT_NE(found->Face().family, "f1");
            // Takes the raider just found into the family, so that the next round has to find
            // somebody else. This way the rule is tried on six different candidates instead of
            // one.
            found->EditFace().family = "f1";
        });
        realm.Flush();
    }
}

// The loot of a tournament is the tournament's own: nobody loses it, and the player gets a share at the end.
TEST_F(BattlesTest, TournamentsPayAShareOfTheirOwnLootAtTheEnd) {
    EXPECT_EQ(anna.Refused("SoloTournament/StartMatchmaking"), "REQUIREMENT_MISSING");
    anna.Change([](ServerPlayer& player) {
        Home::EditBuilding(player, "s1").level = 4;
        player.EditFace().shieldUntil = player.Now() + 1000;
    });
    Json group = anna.Ask("SoloTournament/StartMatchmaking", Json::Object("paid", false));
    EXPECT_EQ(group["userCount"].Int(), 10);
    // Entering again leads back to the running tournament, not into a second one.
    EXPECT_EQ(anna.Ask("SoloTournament/StartMatchmaking")["id"].Text(), group["id"].Text());

    std::string opponent = group["users"][1]["id"].Text();
    realm.Run([&] {  // so that twenty beginners win something there
        // The lower bound belongs to the range and the upper one doesn't, so ids from 5300 to 5399
        // are removed.
        auto isDefence = [](auto& building) { return 5300 <= building.id && building.id < 5400; };
        realm.FindPlayer(opponent).Edit<HomeState>().buildings.RemoveAll(isDefence);
    });
    Json against = Json::Object("userId", opponent);
    EXPECT_EQ(anna.Refused("SoloTournament/Battle", Json::Object("userId", anna.id)), "NOT_FOUND");
    int64_t theirs = Has(opponent, ResourceType::Cash), gold = Has(anna.id, ResourceType::Cash);
    Json village = anna.Ask("SoloTournament/Battle", against);
    Json answer =
        anna.Ask("SoloTournament/BattleReply", Fight(village, Json::Parse(anna.Get<BattleState>().open.state)));
    int taken = answer["stolenResources"]["money"].Int();
    EXPECT_GT(taken, 0);
    EXPECT_LE(taken, village["resources"]["honey"].Int());
    // Neither purse moves, though the answer speaks of stolen money. It is only noted in the
    // tournament, where GetState shows it beside the opponent.
    EXPECT_EQ(Has(opponent, ResourceType::Cash), theirs);
    EXPECT_EQ(Has(anna.id, ResourceType::Cash), gold);
    EXPECT_EQ(anna.Refused("SoloTournament/Battle", against), "ALREADY_DONE");
    EXPECT_EQ(anna.Ask("SoloTournament/GetReplays")["list"][0]["defender"].Text(), opponent);
    village = anna.Ask("SoloTournament/Battle", Json::Object("userId", group["users"][2]["id"]));
    // Lets the battle's three minutes pass with no soldier sent. The report then carries an empty
    // list of actions, which counts as a battle but leaves no replay.
    realm.clock.Advance(180);
    Json report = Json::Object("reply", Json::Object("actions", Json::List(), "other", Json::Object("lastStep", 3600)));
    anna.Ask("SoloTournament/BattleReply", report);
    Json replays = anna.Ask("SoloTournament/GetReplays")["list"];
    EXPECT_FALSE(replays[0]["hasReplay"].Bool()) << "nobody was sent";
    EXPECT_TRUE(replays[1]["hasReplay"].Bool());
    EXPECT_EQ(anna.Pushed("AchievementUpdated")["id"].Text(), "a_wins50") << "a victory over another player";
    EXPECT_EQ(anna.Ask("SoloTournament/GetState")["users"][1]["cash"].Int(), taken);

    // The two battles took 180 seconds each, so this reaches 83,160 seconds after the start. That
    // lies in the last hour of the day, when the results can be seen but no battle may begin. The
    // 3600 seconds added later lead to 86,760 and past the end.
    realm.clock.Advance(86'400 - 3600);
    EXPECT_TRUE(anna.Ask("SoloTournament/GetState")["inGrace"].Bool());
    EXPECT_EQ(anna.Refused("SoloTournament/Battle", against), "EVENT_HAS_ALREADY_ENDED");
    // The place counts from 1 while lists count from 0, hence the minus one here and for the
    // reward. The loop has no other end than finding anna, so she must be in the results.
    int place = 1;
    Json results = anna.Ask("SoloTournament/GetResults")["list"];
    while (results[place - 1]["id"].Text() != anna.id) place++;
    Json reward = realm.content.Read("tournaments/solo.json")["rewards"][place - 1];
    realm.clock.Advance(3600);
    realm.Leave(anna.id);
    realm.Join(anna.id);
    EXPECT_EQ(anna.Pushed("GetHomeData")["messages"]["unreadSystemMessages"].Int(), 2) << "the prize counts at once";
    EXPECT_EQ(anna.Refused("SoloTournament/GetState"), "EVENT_HAS_ALREADY_ENDED");
    EXPECT_EQ(anna.Ask("SoloTournament/GetResults")["list"].Count(), 0);
    Json messages = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"];
    EXPECT_EQ(messages.Count(), 2) << "the welcome, and one about the tournament";
    // The order of the integer arithmetic matters, as the share is rounded down before it is
    // multiplied. With 155 taken, 10 percent and a modifier of 3, it gives 15 and then 45, whereas
    // multiplying first would give 46.
    EXPECT_EQ(messages[0]["rewards"][0]["amount"].Int(),
              taken * reward["lootPercent"].Int() / 100 * reward["modifier"].Int());
}

// Whoever doesn't like how a battle goes can't begin it anew.
TEST_F(BattlesTest, ATournamentCountsTheFirstBattleWithEachOpponent) {
    anna.Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 4; });
    std::string opponent = anna.Ask("SoloTournament/StartMatchmaking")["users"][1]["id"].Text();
    Json against = Json::Object("userId", opponent);
    Json village = anna.Ask("SoloTournament/Battle", against);
    Fight(village, village["state"]);
    // Gives her new soldiers, so that an empty army can't be the reason why the second battle is
    // refused.
    anna.Change([](ServerPlayer& player) { Rules::AddUnits(player.Edit<ArmyState>().army.units, 9002, 20); });
    EXPECT_EQ(anna.Refused("SoloTournament/Battle", against), "ALREADY_DONE");
}
TEST_F(BattlesTest, WhatWasLeftInTheMiddleCountsWhenItHappened) {
    anna.Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 4; });
    std::string opponent = anna.Ask("SoloTournament/StartMatchmaking")["users"][1]["id"].Text();
    Json village = anna.Ask("SoloTournament/Battle", Json::Object("userId", opponent));
    Fight(village, village["state"]);
    // The moment at which the fight was over. The battle is closed only at the login two days
    // later, but must bear an end within ten minutes of this one, and the heroes' rest counts from
    // then, so it is long past.
    int64_t then = realm.clock.Now();
    realm.Leave(anna.id);
    realm.clock.Advance(2 * 86'400);
    realm.Join(anna.id);
    EXPECT_EQ(anna.Ask("GetMessages", Json::Object("isSystem", true))["data"][0]["title"].Text(), "solo_over");
    EXPECT_LT(realm.database.One("SELECT ended FROM battle WHERE attacker = ?", anna.id).Long(0), then + 600'000);
    for (auto& hero : anna.Get<HeroState>().list) EXPECT_LT(hero.healEndsAt, realm.clock.Now());
}
TEST_F(BattlesTest, WhatWasStolenInABattleLeftBeforeAnEventsEndIsPaidWithTheRest) {
    int64_t every = realm.content.Read("events/calendar.json")["items"][0]["every"].Int();
    int64_t day = 86'400'000, end = (4 + 703 * every + 4) * day;  // of the race for gold
    // One hour before the event's end: the battle of three minutes falls inside it, while the
    // return three days later lies well outside.
    realm.clock.Stop(end - 3'600'000);
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    anna.Change([](ServerPlayer& player) {
        // Gives her a score of 5000 before the battle. The final score must be higher, which shows
        // that the loot of the abandoned battle was still added to it.
        player.Did("STEAL", 5000, Json::Object("type", "cash"));
        Home::EditBuilding(player, "s1").honey = 0;
        Processes::Start(player, "UPGRADE", "s2", 2 * 86'400);  // which ends after the event
    });
    Fight(village, village["state"]);
    realm.Leave(anna.id);
    realm.clock.Advance(3 * 86'400);
    realm.Join(anna.id);
    int prizes = 0;
    Json letters = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"];
    // Counts the letters about this prize. There must be exactly one, so the event may not be paid
    // out before the battle left open has been settled, nor a second time after it.
    for (auto& letter : letters.Items())
        prizes += letter["title"].Text() == "steal_cash_event_name" && letter["message"].Text() == "event_prize_won";
    EXPECT_EQ(prizes, 1);
    EXPECT_GT(realm.database.One("SELECT max(value) FROM score WHERE owner = ?", anna.id).Int(0), 5000);
}
TEST_F(BattlesTest, WhoeverWasRobbedByAnAbsentPlayerReadsItAtTheLoginAndCanTakeRevenge) {
    TestPlayer ben(realm);
    ben.Change([](ServerPlayer& player) { player.EditFace().rank = 600; });
    realm.Leave(ben.id);
    Json village;
    anna.Change([&](ServerPlayer& player) {
        village = Battles::VillageOf(realm.FindPlayer(ben.id), 0);
        Battles::Open(player, "ranked", ben.id, village);
    });
    Fight(village, Json::Parse(anna.Get<BattleState>().open.state));
    realm.Leave(anna.id);
    realm.clock.Advance(4 * 86'400);
    // Anna never comes back, so it must be the victim's own login that settles the battle. That
    // has to happen before the home data is put together, or the defeat would be missing from it.
    realm.Join(ben.id);  // only now it is taken from him
    Json defeats = ben.Pushed("GetHomeData")["player"]["attacksSinceLastLogin"];
    ASSERT_EQ(defeats.Count(), 1);
    EXPECT_TRUE(defeats[0]["can_revenge"].Bool());
    EXPECT_EQ(realm.FindPlayer(ben.id).Face().rank, 587);  // she had none
}
TEST_F(BattlesTest, NobodyRestsBeforeAMissionThatWaitedForItsFirstSoldier) {
    anna.Ask("StartAttackMission", Json::Object("attackId", "55", "districtId", "District 0"));
    // The mission stays open for five hours before the first soldier is sent. If the heroes' rest
    // were counted from the opening, it could be over before the fight had even begun.
    realm.clock.Advance(5 * 3600);
    Fight(realm.content.Read("missions/attack/55.json"), Json::Parse(anna.Get<BattleState>().open.state));
    realm.Leave(anna.id);
    realm.Join(anna.id);
    EXPECT_GT(anna.Get<HeroState>().list[0].healEndsAt, realm.clock.Now());
}

// Whoever registers soon after another player meets him, and both know of it.
TEST_F(BattlesTest, PlayersShareTheirTournamentWhenOneFollowsTheOther) {
    Json paid = Json::Object("paid", true);
    TestPlayer ben(realm), carl(realm);
    for (auto* player : {&anna, &ben, &carl})
        player->Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 4; });
    EXPECT_EQ(anna.Refused("SoloTournament/StartMatchmaking", paid), "NOT_ENOUGH_RESOURCES");
    anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "25", 6); });
    anna.Ask("SoloTournament/StartMatchmaking", paid);
    // Entering with coins costs 5 of the 6 granted.
    EXPECT_EQ(anna.Get<PurseState>().items["25"], 1);
    Json other = ben.Ask("SoloTournament/StartMatchmaking", Json::Object("paid", false));
    // Anna's paid tournament and ben's free one are kept apart, though ben registers right after
    // her. Carl, who doesn't pay either, then joins ben.
    EXPECT_NE(other["id"].Text(), anna.Ask("SoloTournament/GetState")["id"].Text()) << "that one is for coins";

    Json group = carl.Ask("SoloTournament/StartMatchmaking");
    EXPECT_EQ(group["id"].Text(), other["id"].Text());
    Json news = ben.Pushed("SoloTournament/JoinMatchmaking");
    EXPECT_EQ(news["userCount"].Int(), 10);
    Json village = ben.Ask("SoloTournament/Battle", Json::Object("userId", carl.id));
    // The fight is told in ben's name. Without the last argument the lines would come from anna,
    // who has no part in this battle.
    Json result =
        ben.Ask("SoloTournament/BattleReply", Fight(village, Json::Parse(ben.Get<BattleState>().open.state), &ben));
    for (Json place :
         {carl.Ask("SoloTournament/GetResults")["list"][0], ben.Ask("SoloTournament/GetResults")["list"][0]})
        EXPECT_EQ(place["stars"].Int(), result["stars"].Int()) << "the first place is the same for both";
    for (auto* player : {&ben, &carl}) {
        Json first = player->Pushed("SoloTournament/JoinMatchmaking")["leaderboard"][0];
        EXPECT_EQ(first["percent"].Int(), result["percent"].Int()) << "whoever has the board before him sees it";
    }
    EXPECT_EQ(carl.Ask("SoloTournament/GetReplays")["list"][0]["attacker"].Text(), ben.id);

    village = carl.Ask("SoloTournament/Battle", Json::Object("userId", ben.id));
    // Reads the latest news pushed to ben, who is the first in his own list of users. He doesn't
    // ask for anything himself, so the change must have been sent to him.
    auto isUnderAttack = [&] {
        return ben.Pushed("SoloTournament/JoinMatchmaking")["users"][0]["isUnderAttack"].Bool();
    };
    EXPECT_TRUE(isUnderAttack());
    carl.Ask("LeaveMatchmaking");
    EXPECT_FALSE(isUnderAttack()) << "he only looked";
    village = carl.Ask("SoloTournament/Battle", Json::Object("userId", ben.id));
    Fight(village, village["state"], &carl);
    realm.Leave(carl.id);
    realm.clock.Advance(600);
    Json others = ben.Ask("SoloTournament/GetState")["users"];
    // The comparison on the right is a truth value that serves as a number: 1 for ben and carl, 0
    // for the rest. Carl looked at ben's base before he fought, and that look must not make it 2.
    for (auto& other : others.Items())
        EXPECT_EQ(other["attacksMade"].Int(), other["id"].Text() == carl.id || other["id"].Text() == ben.id)
            << "though he left the game";
    realm.Join(carl.id);
    realm.clock.Advance(86'400);
    ben.Ask("SoloTournament/GetResults");
    EXPECT_EQ(carl.Refused("SoloTournament/GetState"), "EVENT_HAS_ALREADY_ENDED");
}

// The ids of the new family's five members.
static Json FoundFamily(TestPlayer& boss) {
    // Puts exactly the price of a family into the main building, so that the founding can be paid.
    boss.Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").honey = Rules::FamilyPrice; });
    boss.Ask("CreateSquad", Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "type", 1));
    // Anna's or another founder's family has its further members from the start, and their ids in
    // this order form the team that tests register for a war.
    Json team = Json::List(), members = boss.Ask("HomeDataPartSquad")["squad"]["members"];
    for (auto& member : members.Items()) team.Add(member["id"]);
    return team;
}

// A war from its registration to the prize: the server's own players are the rest of the team, and the other side.
TEST_F(BattlesTest, WarsPayWhoFoughtAndTheBetterFamily) {
    constexpr int64_t minute = 60;
    // The integer division cuts off the started hour: 472,222 whole hours give 1,699,999,200,000,
    // and one minute is added. The test therefore starts one minute into a war, and its times
    // below count from there.
    realm.clock.Stop(1'700'000'000'000 / 3'600'000 * 3'600'000 + 60'000);  // a war begins with each hour
    Json team = FoundFamily(anna);
    // Takes the last push with this key, as older ones still tell of the state before the
    // registration. At least one must have been sent already, which the first question for the
    // state brings about.
    auto event = [&] {
        auto told = realm.sent.Where([](auto& push) { return push.body["key"].Text() == "war_5_5"; });
        return told.Last().body["data"];
    };
    EXPECT_EQ(anna.Ask("AllianceWar/State")["list"].Count(), 0);
    std::string war = event()["warId"].Text();
    EXPECT_FALSE(event()["allianceIsReg"].Bool());

    ASSERT_EQ(team.Count(), 5);
    // Still five entries but only four different players, since the second now stands in the first
    // place, too.
    Json twice = team.Copy();
    twice.SetAt(0, team[1]);
    EXPECT_EQ(anna.Refused("AllianceWar/Register", Json::Object("warId", war, "team", twice)), "INVALID_REQUEST");
    anna.Ask("AllianceWar/Register", Json::Object("warId", war, "team", team));
    EXPECT_EQ(anna.Pushed("AllianceWar/State")["list"][0]["team"].Count(), 5);
    EXPECT_TRUE(event()["playerIsReg"].Bool());
    EXPECT_EQ(anna.Refused("AllianceWar/Register", Json::Object("warId", war, "team", team)), "ALREADY_DONE");

    // Minute 21 of the hour: the opponents are known and soldiers may be donated, but a battle is
    // refused. Five minutes later, in minute 26, fighting is allowed.
    realm.clock.Advance(20 * minute);
    Json state = anna.Ask("AllianceWar/State")["list"][0], enemies = state["opponent"]["team"];
    ASSERT_EQ(enemies.Count(), 5);
    // Picks a member other than anna, whether she stands first in the team or not.
    std::string friendly =
        state["team"][0]["id"].Text() == anna.id ? state["team"][1]["id"].Text() : state["team"][0]["id"].Text();
    auto about = [&](const std::string& user) {
        return Json::Object("userId", user, "squadWarId", state["squadWarId"], "matchId", state["matchId"], "warId",
                            war);
    };
    Json gift = about(friendly);
    gift.Set("units", Json::Parse(R"([{"id":9002,"amount":2}])"));
    anna.Ask("AllianceWar/DonateUnit", gift);
    EXPECT_EQ(anna.Ask("AllianceWar/DonateState", about(friendly))["donationsMade"].Int(), 2);
    EXPECT_EQ(Ready(), 18);
    Json first = about(enemies[0]["id"].Text());
    EXPECT_EQ(anna.Refused("AllianceWar/Battle", first), "EVENT_HAS_ALREADY_ENDED");

    realm.clock.Advance(5 * minute);
    EXPECT_EQ(anna.Refused("AllianceWar/Battle", about(friendly)), "NOT_FOUND");
    // The opponent fights for a side that isn't the family in his own face. The village must still
    // bear the name of the side from the war, not one looked up from the player.
    realm.Run([&] { realm.FindPlayer(enemies[0]["id"].Text()).EditFace().family.clear(); });  // as if lent
    Json village = anna.Ask("AllianceWar/Battle", first);
    EXPECT_EQ(village["user"]["squad"]["name"].Text(), state["opponent"]["name"].Text());
    EXPECT_EQ(anna.Pushed("AllianceWar/Update")["type"].Text(), "start_battle");
    Json answer = anna.Ask("AllianceWar/BattleReplay", Fight(village, village["state"]));
    int gold = answer["stolenResources"]["money"].Int();
    EXPECT_GT(gold, 0);
    Json update = anna.Pushed("AllianceWar/Update")["data"];
    EXPECT_EQ(update["opponent"]["percent"].Int(), answer["percent"].Int());
    EXPECT_EQ(update["user"]["bonusLoot"]["cash"].Int(), gold);
    auto isChips = [](auto& push) { return push.body["data"][0]["itemId"].Text() == "4"; };
    EXPECT_TRUE(realm.sent.Any(isChips)) << "nothing else tells of the chips";
    EXPECT_EQ(anna.Refused("AllianceWar/Battle", first), "ALREADY_DONE");
    EXPECT_EQ(anna.Ask("AllianceWar/BattleHistory", first)["data"][0]["id"].Text(), answer["id"].Text());
    anna.Ask("ReportBattleReplay", Json::Object("replayId", answer["id"], "userId", enemies[0]["id"]));

    // Fills up the army between the battles, so that the third attempt is refused for the limit of
    // two and not for a lack of soldiers.
    auto arm = [&] {
        anna.Change([](ServerPlayer& player) { Rules::AddUnits(player.Edit<ArmyState>().army.units, 9002, 20); });
    };
    arm();
    village = anna.Ask("AllianceWar/Battle", about(enemies[1]["id"].Text()));
    Fight(village, village["state"]);
    arm();
    EXPECT_EQ(anna.Refused("AllianceWar/Battle", about(enemies[2]["id"].Text())), "LIMIT_REACHED")
        << "the second battle counts, though nobody reported it";

    // The two fights took three minutes each, so this leads from minute 32 to minute 58, when the
    // war has been decided but is still listed. The ten minutes added below pass the full hour,
    // and the next war takes its place.
    realm.clock.Advance(26 * minute);
    // Asks more than once on purpose: the prize and its letter may not be sent again with each
    // question, and only one letter about the war is expected below.
    for (int i = 0; i < 2; i++) anna.Ask("AllianceWar/State");
    Json attacks = anna.Ask("AllianceWar/BattleHistory", first)["data"];
    EXPECT_GT(attacks.Count(), 4) << "others fight, too";
    // The numbers in the history and those of the stored replay must agree for each attack, also
    // for those between the server's own players.
    for (auto& attack : attacks.Items()) {
        Json replay = anna.Ask("GetCombatReplayByReportId",
                               Json::Object("battleReportId", attack["id"], "type", "alliance_wars"));
        EXPECT_EQ(replay["stars"].Int(), attack["stars"].Int());
        EXPECT_TRUE(attack["hasReplay"].Bool());
    }
    EXPECT_TRUE(anna.Ask("BattleReports")["defense"].Empty()) << "nobody came to the base itself";
    Json messages = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"];
    EXPECT_EQ(messages.Count(), 2) << "the welcome, and one about the war";
    EXPECT_GT(messages[0]["rewards"][0]["amount"].Int(), gold) << "the second battle brought some, too";

    realm.clock.Advance(10 * minute);
    EXPECT_EQ(anna.Ask("AllianceWar/State")["list"].Count(), 0);
    EXPECT_NE(event()["warId"].Text(), war);
}

TEST_F(BattlesTest, VictoriesBringCashForTheFamilyAndChipsAndAPrizeForTheWinner) {
    FoundFamily(anna);
    anna.Ask("Matchmaking");
    Json village = anna.Pushed("MatchmakingResponse");
    Json answer = anna.Ask("BattleReply", Fight(village, Json::Parse(anna.Get<BattleState>().open.state)));
    ASSERT_GT(answer["stars"].Int(), 0);
    EXPECT_EQ(answer["rewards"].Count(), 1);
    // One rewarded victory has been used up, so the limit stands one below its maximum.
    EXPECT_EQ(answer["rewardsLimit"].Int(), answer["rewardsLimitMax"].Int() - 1);
    EXPECT_GT(anna.Ask("HomeDataPartSquad")["squad"]["goldCoins"].Int(), 0);
    EXPECT_GT(Has(anna.id, ResourceType::FamilyToken), 0);
}

TEST_F(BattlesTest, WhoJoinsAFamilyFightsInItsNextWar) {
    realm.clock.Stop(1'700'000'000'000 / 3'600'000 * 3'600'000 + 60'000);
    Json families = anna.Ask("FindSquad")["data"];
    anna.Ask("JoinSquad", Json::Object("id", families[0]["id"]));
    Json wars = anna.Pushed("AllianceWar/State")["list"];
    ASSERT_GT(wars.Count(), 0);
    // Joining is enough to get into the team of a war to come, without any registration by the
    // player.
    EXPECT_EQ(wars[0]["team"][0]["id"].Text(), anna.id);
}

TEST_F(BattlesTest, AWarThatNobodyCameBackToIsFoughtAndToldOf) {
    realm.clock.Stop(1'700'000'000'000 / 3'600'000 * 3'600'000 + 60'000);
    Json team = FoundFamily(anna);
    anna.Ask("AllianceWar/State");
    // A war's id is its kind and its beginning in milliseconds. The clock stands one minute past
    // the hour, so subtracting 60,000 gives the full hour.
    std::string war = "war_5_5@" + ToText(realm.clock.Now() - 60'000);
    anna.Ask("AllianceWar/Register", Json::Object("warId", war, "team", team));
    // Nobody asks for five hours, so the war has to be started, fought and paid afterwards in one
    // go, with a single letter at the end.
    realm.clock.Advance(5 * 3'600);
    anna.Ask("AllianceWar/State");
    Json messages = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"];
    EXPECT_EQ(messages.Count(), 2) << "the welcome, and one about the war";
}

TEST_F(BattlesTest, WhoLeavesInTheMiddleOfAWarKeepsWhatWasWon) {
    realm.clock.Stop(1'700'000'000'000 / 3'600'000 * 3'600'000 + 60'000);
    Json team = FoundFamily(anna);
    anna.Ask("AllianceWar/Register",
             Json::Object("warId", "war_5_5@" + ToText(realm.clock.Now() - 60'000), "team", team));
    realm.clock.Advance(25 * 60);
    Json war = anna.Ask("AllianceWar/State")["list"][0];
    Json village = anna.Ask("AllianceWar/Battle", Json::Object("userId", war["opponent"]["team"][0]["id"], "squadWarId",
                                                               war["squadWarId"], "matchId", war["matchId"]));
    Fight(village, village["state"]);  // and never reports it
    // She leaves the family with a battle that was never reported. Its loot must still reach her
    // when the war is over, though she no longer belongs to the side she fought for.
    anna.Ask("LeaveSquad");
    realm.clock.Advance(3600);
    realm.Join(anna.id);
    EXPECT_GT(anna.Ask("GetMessages", Json::Object("isSystem", true))["data"][0]["rewards"][0]["amount"].Int(), 50);
}

// The server's own players complete both sides of a large war, and fight for families that aren't theirs.
TEST_F(BattlesTest, LargeWarsNeedNoLargeFamily) {
    constexpr int64_t minute = 60, period = 180 * 60'000;
    // These wars follow a period of 180 minutes instead of an hour, so the time is rounded down to
    // that. The clock again starts one minute after the beginning.
    realm.clock.Stop(1'700'000'000'000 / period * period + 60'000);
    Json team = FoundFamily(anna);
    std::string id = "war_25_25@" + ToText(realm.clock.Now() - 60'000);
    anna.Ask("AllianceWar/Register", Json::Object("warId", id, "team", team));
    // Several wars may be listed at once, so the right one is found by its id. If it is gone, the
    // result is an empty value instead of another war.
    auto war = [&] {
        Json wars = anna.Ask("AllianceWar/State")["list"];
        for (auto& each : wars.Items())
            if (each["warId"].Text() == id) return each;
        return Json();
    };
    realm.clock.Advance(60 * minute);
    Set<std::string> fighters;
    for (Json side : {war()["team"], war()["opponent"]["team"]}) {
        EXPECT_EQ(side.Count(), 25);
        for (auto& fighter : side.Items()) fighters.Add(fighter["id"].Text());
    }
    // A set keeps each id once, so a player on both sides, or twice on one, would bring the number
    // below 50.
    EXPECT_EQ(fighters.Count(), 50) << "nobody stands on both sides";
    Json own = war();
    for (auto& fighter : own["team"].Items())
        EXPECT_NE(realm.FindPlayer(fighter["id"].Text()).Face().family, own["opponent"]["id"].Text());

    realm.clock.Advance(110 * minute);
    Json match = Json::Object("matchId", war()["matchId"]);
    Json attacks = anna.Ask("AllianceWar/BattleHistory", match)["data"];
    ASSERT_GT(attacks.Count(), 20);
    // The list begins with the newest attack. More than 20 minutes must lie between the first and
    // the twenty-first, so the battles are spread over the war and don't all bear the moment of
    // the question.
    EXPECT_GT(attacks[0]["date"].Long() - attacks[20]["date"].Long(), 20 * 60'000) << "not all when somebody looks";
}
