#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Battles.h"

TEST(Campaign, OpensOneMissionAfterTheOtherAndGivesItsTreasureOnce) {
    TestRealm realm;
    TestPlayer anna(realm);
    auto attack = [&](const char* id) {
        anna.Ask("StartAttackMission", Json::Object("attackId", id, "districtId", "District 0"));
        auto open = anna.Get<BattleState>().open;
        if (open.opponent != id) return Json();
        Json mission = realm.content.Read(std::string("missions/attack/") + id + ".json");
        auto army = New<CSimulationScenario::AttackerState>(
            FromJson<CSimulationScenario::AttackerState>(Json::Parse(open.state)));
        CombatInstance combat(
            New<CSimulationScenario>(mission.Write(), FromJson<WorldSettingsData>(open.settings), army));
        combat.Logic->ResetField();
        AutoPlayer player(*combat.Logic, 1);
        do player.Play();
        while (combat.Logic->RunNextStep());
        Json reply = Json::Parse(combat.Scenario->GetReplayJSON(combat.Logic->Step()));
        return anna.Ask("AttackMissionProgress", Json::Object("attackId", id, "stars", 3, "reply", reply));
    };
    EXPECT_TRUE(attack("56").IsNone());  // 55 comes first
    anna.Change([](ServerPlayer& player) { Purse::Take(player, ResourceType::Cash, 2500); });

    Log::Capture log;
    Json answer = attack("55");
    EXPECT_FALSE(log.Has("otherwise"));
    ASSERT_GT(answer["stars"].Int(), 0);
    int64_t treasure = realm.content.Read("missions/attack/55.json")["honey"].Long();
    EXPECT_EQ(answer["stolenResources"]["money"].Long(), treasure * answer["percent"].Int() / 100);
    EXPECT_EQ(answer["rewards"].Count(), 1);
    realm.Join(anna.id);
    EXPECT_EQ(anna.Pushed("GetHomeData")["districts"]["District 0"]["attackData"]["55"]["stars"].Int(),
              answer["stars"].Int());
    EXPECT_EQ(anna.Refused("Delivery/FixHarbor"), "REQUIREMENT_MISSING");
}

TEST(Campaign, BelievesOnlyWavesThatHadTime) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json start = Json::Object("district", "District 0", "id", 1), all = Json::Object("wavesCleared", 99);
    EXPECT_GT(anna.Ask("StartDefenseMission", start)["buildings"].Count(), 10);
    realm.clock.Advance(25);  // the first wave comes after 20 s, as the next
    EXPECT_EQ(anna.Ask("DefenseMissionProgress", all)["rewards"].Count(), 0);
    anna.Ask("StartDefenseMission", start);
    realm.clock.Advance(100);
    EXPECT_EQ(anna.Ask("DefenseMissionProgress", all)["rewards"].Count(), 1);
}
