/*
 * Checks the record of a battle from registration to lines and back, the packed gear of heroes,
 * and the scenario's delayed actions. The fixture offers a test home with its scenario, an empty
 * record and units made on the spot. The first test fills the record before and after one fixed
 * tick, as the step decides what is kept.
 */
#include "game/combat/flow/replay/ReplayDataStruct.h"

#include <gtest/gtest.h>

#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/world/TestHome.h"

namespace {
// A record that is written while objects of the scene fight.
struct SceneRecord : ::testing::Test {
    // Has to stand before scenario, whose initializer already reaches through it.
    TestHome home;
    CombatScenario& scenario = *home.hub->Combat()->Scenario;
    ReplayDataStruct record;

    // The unit is placed on no cell, so its hits are expected with cell -1.
    Ptr<Character> Unit(int id, bool isClone = false) {
        auto unit = SceneObject::MakeWith<Infantry>("Unit");
        unit->charData = Database::Characters()->GetCharacterData(id);
        unit->isClone = isClone;
        return unit;
    }
};
}  // namespace

TEST_F(SceneRecord, KeepsABattleAsLines) {
    scenario.Initialize(CombatScenario::State::Combat);
    auto marine = Unit(9000), clone = Unit(9000, true), brute = Unit(9002);
    record.AddDeploy(marine, 77, 3);
    record.AddDeploy(clone, 78, 3);
    record.AddDeploy(brute, 79, 2);
    // The deploys took ids 1 to 3 and these twelve calls take 4 to F, so the turret gets 16,
    // written "10".
    for (int i = 3; i < 15; i++) record.GetNextId();
    auto turret = home.Find(5300);
    record.AddBuilding(turret, 900);
    EXPECT_EQ(turret->replayID, "10");
    record.AddDeath(marine);  // before the first step nobody dies

    scenario.OnFixedTick();
    record.AddDamage(turret, marine, true, 12.9f, true);
    // Comes before the marine's hit, which decides the tie of one hit each in the brute's favour.
    record.AddDamage(brute, turret, false, 5, false);
    record.AddDamage(marine, turret, false, 5, false);
    record.AddDeath(turret);
    // If this hit counted, the marine would have two and replace the brute in the last damage
    // line.
    record.AddDamage(marine, Unit(9000), false, 5, false);  // a stranger's

    ReplaySaveable saved(record);
    EXPECT_EQ(saved.units, (List<std::string>{"1:0:9000:3:77", "3:0:9002:2:79"}));
    EXPECT_EQ(saved.clonedUnits, (List<std::string>{"2:0:9000_c:3:78"}));
    EXPECT_EQ(saved.buildings, (List<std::string>{"10:0:5300:1:900:0"}));
    EXPECT_EQ(saved.deaths, (List<std::string>{"10:1"}));
    EXPECT_EQ(saved.damage, (List<std::string>{"10:%.1:1:-1", "3:10:1:-1"}));  // of two alike the first
    auto read = saved.ToReplayStruct();
    EXPECT_EQ(read->clonedUnits[0]->GetID(), 9000);
    EXPECT_FALSE(read->units[0]->IsCapo());
    // Two units, one clone and one death; the death is the only entry at step 1 and so comes last.
    EXPECT_EQ(read->GetActionQueue().Count(), 4);
    EXPECT_EQ(read->GetActionQueue().Last()->replayID, "10");
}

TEST_F(SceneRecord, ReadsTheGearOfHeroes) {
    ReplayDataDeploy hero;
    // The "x" stands where the armour's id belongs and comes back as 0.
    hero.FromLine("A:40:8000:-12:5:50001:3107:x:0:0:0:2");
    EXPECT_EQ(hero.ToLine(), "A:40:8000:-12:5:50001:3107:0:0:0:0:2");
    EXPECT_EQ(hero.GetAttachmentLevel(CapoAttachmentType::WEAPON), 7);
    EXPECT_EQ(hero.GetAttachmentTiers(CapoAttachmentType::WEAPON), (List<int>{0, 2}));
    EXPECT_TRUE(hero.GetAttachmentTiers(CapoAttachmentType::LEGS).Empty());
}

TEST_F(SceneRecord, LaterStepsComeInTheirTime) {
    // Empties what was told before, so that the checks below see only this test's words.
    TestGround::Told();
    scenario.AddAction(TestGround::Teller("now"), scenario.CurrentStep());
    scenario.AddAction(TestGround::Teller("later"), scenario.CurrentStep() + 10);
    home.Wait(0.1f);
    EXPECT_EQ(TestGround::Told(), "now");
    home.Wait(0.2f);
    EXPECT_EQ(TestGround::Told(), "later");
}
