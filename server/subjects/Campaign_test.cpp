/*
 * Plays the campaign as a client would, against a realm whose clock the tests move by hand. The
 * first test fights a whole attack in a simulation of its own and sends the replay, so the server
 * has to come to a matching result. The second sends the same claim at different times, and the
 * third calls Conclude directly to reach the dock without fighting.
 */
#include "server/subjects/Campaign.h"

#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Heroes.h"

TEST(Campaign, OpensOneMissionAfterTheOtherAndGivesItsTreasureOnce) {
    TestRealm realm;
    TestPlayer anna(realm);
    // Starts a mission, fights it and returns the server's answer, or an empty Json when the
    // mission didn't open.
    auto attack = [&](const char* id) {
        // The hero has three seconds left to heal when the attack starts. The clock moves on by
        // five below, so he is fit only once the battle is under way.
        anna.Change([](ServerPlayer& player) { player.Edit<HeroState>().list[0].healEndsAt = player.Now() + 3000; });
        anna.Ask("StartAttackMission", Json::Object("attackId", id, "districtId", "District 0"));
        auto open = anna.Get<BattleState>().open;
        if (open.opponent != id) return Json();
        realm.clock.Advance(5);  // While the field is loaded, the hero recovers and three more are trained.
        anna.Change([](ServerPlayer& player) { Rules::AddUnits(player.Edit<ArmyState>().army.units, 9002, 3); });
        Json mission = realm.content.Read(std::string("missions/attack/") + id + ".json");
        // The state kept at the start knows neither the three new units nor the recovered hero.
        // Both are added by hand, so that this simulation fights with what the player has by then.
        auto army = New<CSimulationScenario::AttackerState>(
            FromJson<CSimulationScenario::AttackerState>(Json::Parse(open.state)));
        army->units[0].amount += 3;
        anna.Change([&](ServerPlayer& player) {
            army->heroes.Add(Heroes::ForBattle(player, player.Get<HeroState>().list[0]));
        });
        CombatInstance combat(
            New<CSimulationScenario>(mission.Write(), FromJson<WorldSettingsData>(open.settings), army));
        combat.Logic->ResetField();
        AutoPlayer player(*combat.Logic, 1);
        do player.Play();
        while (combat.Logic->RunNextStep());
        Json reply = Json::Parse(combat.Scenario->GetReplayJSON(combat.Logic->Step()));
        // The level rises after the fight but before the report, so a server that computed with
        // the hero's present level would see another battle.
        anna.Change([](ServerPlayer& player) { player.Edit<HeroState>().list[0].level++; });  // studied at home
        anna.Ask("CombatActions", Json::Object("list", reply["actions"]));
        realm.clock.Advance(combat.Logic->Step() / 50 - 15);  // its beginning was told ten seconds late
        return anna.Ask("AttackMissionProgress", Json::Object("attackId", id, "stars", 3, "reply", reply));
    };
    EXPECT_TRUE(attack("56").IsNone());  // 55 comes first
    anna.Change([](ServerPlayer& player) { Purse::Take(player, ResourceType::Cash, 2500); });

    Log::Capture log;
    Json answer = attack("55");
    EXPECT_FALSE(log.Has("otherwise"));
    ASSERT_GT(answer["stars"].Int(), 0);
    int64_t treasure = realm.content.Read("missions/attack/55.json")["honey"].Long();
    // The same rounding down as in Find, with nothing stolen before.
    EXPECT_EQ(answer["stolenResources"]["money"].Long(), treasure * answer["percent"].Int() / 100);
    EXPECT_EQ(answer["rewards"].Count(), 1);
    Json fights = anna.Ask("GetAllDailyData")["dailyJobs"]["dailyJobs"][1];
    EXPECT_EQ(fights["progress"].Int(), 1) << fights["key"].Text() << ": rivals come later";
    realm.Join(anna.id);
    EXPECT_EQ(anna.Pushed("GetHomeData")["districts"]["District 0"]["attackData"]["55"]["stars"].Int(),
              answer["stars"].Int());
    // The dock needs mission 57, and only 55 is won here.
    EXPECT_EQ(anna.Refused("Delivery/FixHarbor"), "REQUIREMENT_MISSING");
}

// Nobody has to tell the server how a defence ends, only whether the player stayed.
TEST(Campaign, ADefenceIsWonByWhoHoldsOut) {
    TestRealm realm;
    TestPlayer anna(realm);
    // The claim asks for far more waves than the mission has. It is sent both too early and in
    // time, so only the clock decides between the two.
    Json start = Json::Object("district", "District 0", "id", 1), claim = Json::Object("wavesCleared", 99, "stars", 3);
    // Returns the number of rewards, which is above zero only for a first victory.
    auto defend = [&](int seconds, const Json& report) {
        realm.clock.Advance(3600);  // the heroes are well again
        EXPECT_GT(anna.Ask("StartDefenseMission", start)["buildings"].Count(), 10);
        realm.clock.Advance(seconds);
        Json answer = anna.Ask("DefenseMissionProgress", report);
        EXPECT_EQ(answer["heroes"][0]["healEndsAt"].Long(), anna.Get<HeroState>().list[0].healEndsAt);
        int prizes = answer["rewards"].Count();
        EXPECT_EQ(answer["stolenResources"]["money"].Int(), prizes ? 900 : 0) << "the treasure waits for the victory";
        return prizes;
    };
    EXPECT_EQ(defend(5, claim), 0);
    // Enough time has passed to win, but the client reports no stars, as one who gave up would.
    EXPECT_EQ(defend(50, Json::Object("wavesCleared", 1, "stars", 0)), 0);
    EXPECT_EQ(defend(50, claim), 1);  // the attackers are beaten before the time is up
    realm.Join(anna.id);
    Json node = anna.Pushed("GetHomeData")["districts"]["District 0"]["defenseData"]["1"];
    EXPECT_EQ(node["stars"].Int(), 3);
    // The mission has two waves, so the 99 that were claimed leave no trace.
    EXPECT_EQ(node["wavesCleared"].Int(), 2) << "the last one, too, however fast it was beaten";
}

TEST(Campaign, TheRepairedDockBringsACrateEachDay) {
    TestRealm realm;
    TestPlayer anna(realm);
    BattleResult victory;
    victory.stars = 3;
    victory.percent = 100;
    // Conclude doesn't ask which missions are open, so victories alone complete the district; the
    // last of them grants the avatar checked below.
    anna.Change([&](ServerPlayer& player) {
        for (auto& mission : realm.content.Read("districts/game.json")[0]["attackData"].Items())
            Campaign::Conclude(player, mission["id"].Text(), victory);
    });
    EXPECT_EQ(anna.Get<PurseState>().items.Get("21007", 0), 1) << "the district's picture";
    // The dock isn't repaired yet, which is refused in the same way as a crate fetched too soon.
    EXPECT_EQ(anna.Refused("Delivery/Pickup"), "ALREADY_DONE");
    anna.Ask("Delivery/FixHarbor", {});
    Json crate = anna.Ask("Delivery/Pickup", {});
    EXPECT_FALSE(crate["delivery"]["item"].Text().empty());
    EXPECT_GT(crate["delivery"]["amount"].Int(), 0);
    EXPECT_EQ(anna.Refused("Delivery/Pickup"), "ALREADY_DONE");
    // The clock counts in seconds, the delivery in milliseconds. This is exactly one day, so a
    // crate is due at the very moment its time is reached.
    realm.clock.Advance(86'400);
    EXPECT_GT(anna.Ask("Delivery/Pickup", {})["delivery"]["amount"].Int(), 0);
}
