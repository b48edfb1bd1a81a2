/*
 * Plays small battles through TestBattle and checks the rules of their course: when a battle
 * starts and ends, which deployments are accepted, how a defence is won and whether a replay gives
 * the same result. Each test registers its buildings and army first and then calls Start, since
 * the field is built from them. Step() names the step that runs next, so after running step 9 it
 * is 10.
 */
#include "game/combat/sim/field/CSimulationLogic.h"

#include <gtest/gtest.h>

#include "game/combat/sim/TestBattle.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/headless/CombatHost.h"

TEST(CSimulationLogic, EndsByTimeWithoutADeployment) {
    TestBattle battle;
    // Ten seconds at 50 steps each give the 500 steps expected at the end. The warm-up comes on
    // top: from -1000 to 0 it lasts 20 seconds.
    battle.settings.combatTime = 10;
    battle.Place(5000, {20, 20}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    EXPECT_EQ(field.Step(), -1000);
    EXPECT_EQ(battle.combat->Results->totalBuildings, 1);
    battle.RunToEnd();
    EXPECT_EQ(field.Step(), 500);
    EXPECT_EQ(battle.combat->Results->Stars(), 0);
    EXPECT_FALSE(field.IsWarmup());
}

TEST(CSimulationLogic, TheFirstDeploymentEndsTheWarmup) {
    TestBattle battle;
    battle.Place(5000, {20, 20}).Army(9002, 2);
    CSimulationLogic& field = battle.Start();
    battle.Run(10);
    // The clock jumps from -990 to 0 here. The unit itself is due at step 3, so the three runs of
    // steps 0 to 2 leave the field empty and the fourth brings it in.
    ASSERT_TRUE(battle.Deploy(9002, {500, 500}));
    EXPECT_EQ(field.Step(), 0);
    battle.Run(3);
    EXPECT_EQ(field.Units().Count(), 0);
    battle.Run(1);  // Step 3.
    ASSERT_EQ(field.Units().Count(), 1);
    // Attacking units are numbered from 0, without a group offset.
    EXPECT_EQ(field.Units()[0]->combatIdx, 0);
    EXPECT_TRUE(battle.Deploy(9002, {500, 500}));
    EXPECT_FALSE(battle.Deploy(9002, {500, 500}));  // None is left.
}

TEST(CSimulationLogic, RefusesTheRedZone) {
    TestBattle battle;
    battle.Place(5000, {20, 20}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    int warnings = 0;
    // The event outlives this test and the listener refers to a local variable, so it has to be
    // removed before the test returns.
    int listener =
        CSimulationEvents::OnWarning.Add([&](CsWarningType type) { warnings += type == CsWarningType::RedZone; });
    EXPECT_FALSE(battle.Deploy(9002, {1999, 1999}));  // The ring around the building.
    CSimulationEvents::OnWarning.Remove(listener);
    EXPECT_EQ(warnings, 1);
    EXPECT_TRUE(field.IsWarmup());
    // Cell 18 lies one beyond the ring. The army has a single unit, so this also shows that the
    // refused deployment didn't use it up.
    EXPECT_TRUE(battle.Deploy(9002, {1899, 1899}));
}

TEST(CSimulationLogic, AWholeBattleReplaysToTheSameHash) {
    TestBattle battle;
    battle.Place(5000, {20, 20})
        .Place(5300, {26, 20})
        .Place(5200, {20, 26})
        .Place(5307, {28, 28})
        .Place(5400, {17, 20});
    for (int y = 15; y < 32; ++y) battle.Place(5305, {15, y});
    battle.Army(9002, 20).Army(9000, 10).Army(7004, 3).Army(7006, 2).Hero(8000);
    battle.Start();
    for (int i = 0; i < 20; ++i) battle.Deploy(9002, {500, 1500 + i * 50});
    // Two seconds of battle between the groups put the recorded actions on different steps, so the
    // replay has to keep their timing as well.
    battle.Run(100);
    for (int i = 0; i < 10; ++i) battle.Deploy(9000, {500, 1500 + i * 50});
    for (int i = 0; i < 3; ++i) battle.Deploy(7004, {4000, 1500});
    battle.Deploy(7006, {500, 2000});
    battle.DeployHero(8000, {500, 2200});
    battle.RunToEnd();
    EXPECT_GT(battle.combat->Results->Stars(), 0);
    std::string hash = battle.combat->Results->GetCombatHash();
    EXPECT_EQ(std::count(hash.begin(), hash.end(), '|'), 1);

    // The same instance again, from the recorded actions.
    int end = battle.Field().Step();
    // Starts over from the beginning even though the battle has ended. State that survives the
    // reset would show up as another hash.
    battle.Field().RunAllSteps();
    EXPECT_EQ(battle.Field().Step(), end);
    EXPECT_EQ(battle.combat->Results->GetCombatHash(), hash);

    // And from the saved replay.
    CombatInstance replay(CSimulationScenario::FromReplay(battle.combat->Scenario->GetReplayJSON(end),
                                                          WorldSettingsData::DefaultReplay()));
    replay.Logic->RunAllSteps();
    EXPECT_EQ(replay.Logic->Step(), end);
    EXPECT_EQ(replay.Results->GetCombatHash(), hash);
    EXPECT_TRUE(replay.replayFine);
}

TEST(CSimulationLogic, TheLastHiddenBuildingsAreRevealed) {
    TestBattle battle;
    // The only building is a hidden one, so nothing visible is left to attack and the first step
    // has to uncover it.
    battle.Place(5307, {20, 20}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    EXPECT_TRUE(field.Buildings()[0]->IsInvisible());
    EXPECT_TRUE(battle.Run(1));
    EXPECT_FALSE(field.Buildings()[0]->IsInvisible());
}

TEST(CSimulationLogic, ADefenceIsWonWhenItsAttackersAreGone) {
    for (bool isHeadquartersLost : {false, true}) {
        TestBattle battle;
        battle.settings.isDefense = true;
        battle.settings.combatType = CombatType::Mission;
        battle.settings.winCondition = CombatWinCondition::HeadquartersRush;
        battle.Place(5000, {20, 20}).Army(9002, 1);
        CSimulationLogic& field = battle.Start();
        EXPECT_EQ(field.Step(), -250);
        CsObject* headquarters = field.headquarters;
        // Damage without a source, far above any hit points used here, destroys the headquarters
        // before the first step.
        if (isHeadquartersLost) field.FieldDamageSingle(nullptr, headquarters, 99999999);
        while (field.Step() < 10 && field.RunNextStep()) {
        }
        EXPECT_EQ(field.IsActive(), !isHeadquartersLost);
        if (!isHeadquartersLost) {
            // The surviving headquarters leaves the battle running at step 10, so the last step is
            // moved close to reach the end quickly.
            battle.combat->Scenario->other.lastStep = 20;
            battle.RunToEnd();
        }
        EXPECT_EQ(battle.combat->Results->Stars(), isHeadquartersLost ? 0 : 3);
    }
}

TEST(CSimulationLogic, AMissionsLootIsCountedButNotVerified) {
    TestBattle battle;
    battle.settings.combatType = CombatType::Mission;
    battle.Place(5000, {20, 20}).Army(9002, 10);
    CSimulationScenario::GetAvailableLoot = [](const std::string&, ResourceType) { return int64_t(1000); };
    battle.Start();
    // The hook is static and would leak into later tests on this thread. It can go once the field
    // is built, because the headquarters already carries the amounts.
    CSimulationScenario::GetAvailableLoot = {};
    for (int i = 0; i < 10; ++i) battle.Deploy(9002, {1500, 1500 + i * 50});
    battle.RunToEnd();
    EXPECT_GT(battle.combat->Results->cashStolen, 0);
    // The replay runs without the hook and so can't steal the same loot. It still passes, because
    // the results hash writes zero for all loot.
    EXPECT_TRUE(CombatHost::TestReplay(battle.combat->Scenario->GetReplayJSON(battle.Field().Step())));
}

TEST(CSimulationLogic, AnAttackMissionWaitsOnlyForAPlayer) {
    TestBattle battle;
    battle.settings.combatType = CombatType::Mission;
    battle.settings.combatTime = 1;
    battle.Place(5000, {20, 20}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    // The lowest int stands for waiting without a time limit: a thousand single runs don't start
    // the battle, while RunAllSteps starts it and ends after 1 * 50 steps.
    EXPECT_EQ(field.Step(), INT32_MIN);
    EXPECT_TRUE(battle.Run(1000));
    field.RunAllSteps();
    EXPECT_EQ(field.Step(), 50);
    // Step 9 lies behind the current step 50, so the field goes back to the start and runs up to
    // and including step 9.
    EXPECT_TRUE(field.RunUntilStep(9));
    EXPECT_EQ(field.Step(), 10);
}

TEST(CSimulationLogic, TheTutorialsDefenceBeginsAtOnce) {
    TestBattle battle;
    battle.Place(5000, {20, 20}).Army(9002, 1);
    // The override holds beyond this battle. It is needed only while the field starts and is
    // removed right after, so that other tests don't see it.
    CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialDefense);
    CSimulationLogic& field = battle.Start();
    CSimulationHacks::RemoveTutorialOverrides();
    battle.Run(1);
    EXPECT_EQ(field.Step(), 1);
    EXPECT_FALSE(field.IsWarmup());
}
