/*
 * These tests run small staged battles and scenarios to check how a battle's input is kept and
 * carried out. They cover the text lines of actions, the refusal of orders the field can't accept,
 * hero abilities, the building list, the waves of a defence and the order of queued actions. Most
 * expectations are exact step numbers or lines, because a replay has to repeat the battle step by
 * step.
 */
#include "game/combat/sim/field/CSimulationScenario.h"

#include <gtest/gtest.h>

#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/behaviour/Events.h"

using namespace CSAction;

TEST(RecordableAction, LinesAreReadBack) {
    struct Case {
        const char* line;
        const char* written;  // None when the line says nothing.
    };
    // After a known name, a missing or unreadable number reads as 0 and a missing text as empty,
    // so "7 DeployHero 8000 x 5" loses only its x. The step and the name are stricter: without a
    // number in front, or with two spaces before the name, there is no action.
    for (auto [line, written] : {Case{"125 Deploy 9002 3 1250 -2300 1", "125 Deploy 9002 3 1250 -2300 1"},
                                 {"125 Deploy 9002", "125 Deploy 9002 0 0 0 0"},
                                 {"7 DeployHero 8000 x 5", "7 DeployHero 8000 0 5"},
                                 {"-1 UseAbility 2 10 20", "-1 UseAbility 2 10 20"},
                                 {"5 DeployGroup", "5 DeployGroup  0 0"},
                                 {"125  Deploy 9002 3 1250 2300 0", nullptr},
                                 {"x Deploy 9002", nullptr},
                                 {"12", nullptr},
                                 {"", nullptr},
                                 {"12 NextWave ", nullptr},
                                 {"12 UnUsed 1 2 3", nullptr}}) {
        auto [step, action] = RecordableAction::GetStepAndAction(line);
        EXPECT_EQ(static_cast<bool>(action), written != nullptr) << line;
        if (!action || !written) continue;
        EXPECT_EQ(RecordableAction::GetLine(action, step), written);
    }
    // A wave's end can be written but isn't read back: "12 NextWave " gives no action above.
    EXPECT_EQ(RecordableAction::GetLine(New<EventWaveCleared>(), 250), "250 NextWave ");
}

TEST(RecordableAction, AHiddenHeroShowsItselfWithItsAbility) {
    StagedBattle battle;
    CsHero& hero = battle.AddIdleHero({1500, 1100});
    hero.SetInvisible(true);
    battle.Field().AddAbility({1500, 1500}, hero);
    // The request waits three steps, so the hero is still hidden after the third and shows itself
    // in the fourth.
    battle.Run(3);
    EXPECT_TRUE(hero.IsInvisible());
    battle.Run(1);
    EXPECT_FALSE(hero.IsInvisible());
}

// Whatever the lines say: once in its time, and only while the hero lives.
TEST(RecordableAction, AnAbilityCoolsDown) {
    struct Counted : CSEvent::AbilityBase {
        int times = 0;
        void Execute(ICombatField&, CsObject&, int2) override { ++times; }
    };
    StagedBattle battle;
    CsHero& hero = battle.AddIdleHero({1500, 1100});
    hero.abilityData = New<AbilityServerData>();
    hero.abilityData->newCharacterAbilityData.coolDown = 3;
    auto ability = New<Counted>();
    hero.ability = ability;
    // Asks anew in each step, so the count shows how many requests were granted, not how many were
    // made.
    auto timesAfterAsking = [&](int steps) {
        for (int i = 0; i < steps; ++i) {
            battle.Field().AddAbility({1500, 1500}, hero);
            battle.Run(1);
        }
        return ability->times;
    };
    EXPECT_EQ(timesAfterAsking(3 + 100), 1);  // A second less than three, and three steps until it begins.
    EXPECT_EQ(timesAfterAsking(1), 2);
    // Clears the cooldown, so that only the hero's life decides from here on. The request made
    // just before the death still runs and brings the count to 3; the ten made after it add
    // nothing.
    hero.abilityReady = 0;
    battle.Field().AddAbility({1500, 1500}, hero);
    battle.Field().FieldDamageSingle(nullptr, &hero, hero.hp);
    battle.Run(4);
    EXPECT_EQ(ability->times, 3);
    hero.abilityReady = 0;
    EXPECT_EQ(timesAfterAsking(10), 3);
}

// A refused spawn does nothing but leave an error record.
TEST(RecordableAction, ForgedLinesAreRefused) {
    for (const char* line : {"1 Deploy 9002 2 500 500 0",         // No unit of that level,
                             "1 Deploy 9002 1 2000 2000 0",       // the red zone,
                             "1 Deploy 9002 1 2000 -99999999 0",  // off the map, where the edge is red,
                             "1 DeployHero 8005 500 500",         // no such hero,
                             "1 UseAbility 200000 500 500"}) {    // the defender's.
        TestBattle battle;
        battle.Place(5000, {20, 20}).Place(5300, {20, 0}).Place(5110, {30, 30}, Json::Object("uniqueId", "altar"));
        battle.Army(9002, 1).Hero(8000);
        battle.village["capos"].Add(Json::Object("id", 8000, "level", 1, "altar", "altar"));
        battle.Start();
        // The lines go straight into the scenario, past whatever would check a player's own
        // deployment, so the refusal has to come from the field when it executes them.
        battle.combat->Scenario->SetActions({line});
        battle.Field().RunUntilStep(2);
        EXPECT_EQ(battle.Field().Hash().Records(CHashType::Errors).size(), 1u) << line;
        EXPECT_EQ(battle.Field().Units().Count(), 0);
        // The defending hero stands on the field, so the last line names an object that exists and
        // is refused because of its side.
        ASSERT_EQ(battle.Field().Defenders().size(), 1u);
    }
}

TEST(CSimulationScenario, SkipsBuildingsThatCantStand) {
    TestBattle battle;
    // Two of the five entries remain. The first 5300 wants the cell that the 5000 already holds,
    // 1234 yields no building, and {-1, 0} is off the map. The last one, at cell {2, 3}, gets
    // position 200, 300: a cell measures 100.
    battle.Place(5000, {20, 20}).Place(5300, {20, 20}).Place(1234, {1, 1}).Place(5300, {-1, 0}).Place(5300, {2, 3});
    auto buildings = battle.Scenario()->GetBuildings();
    ASSERT_EQ(buildings.Count(), 2);
    EXPECT_EQ(buildings[1]->Position(), int2(200, 300));
}

TEST(CSimulationScenario, WavesOfADefence) {
    TestBattle battle;
    auto scenario = battle.Scenario();
    auto defence = New<DefenseDeployStructure>(FromJson<DefenseDeployStructure>(Json::Parse(
        R"({"waves":[{"delay":5,"units":[{"id":"9002","level":1,"amount":2,"position":47}]},
                     {"delay":10,"units":[{"id":"9000","level":1,"amount":1,"position":0}]}]})")));
    scenario->SetDefense(defence);
    List<std::string> lines;
    for (auto& [step, action] : scenario->actionList) lines.Add(RecordableAction::GetLine(action, step));
    // A wave's delay counts from its own start and sets when the next one comes, at 50 steps a
    // second: 5 seconds end the first wave at step 250, and 10 more end the second at 250 + 500 =
    // 750. An amount of 2 becomes two lines.
    EXPECT_EQ(lines, (List<std::string>{"0 Deploy 9002 1 100 100 0", "0 Deploy 9002 1 100 100 0", "250 NextWave ",
                                        "250 Deploy 9000 1 0 0 0", "750 NextWave "}));
    // Not the total, which would be 2 + 1 = 3.
    EXPECT_EQ(scenario->other.maxUnits, 2);
}

TEST(CSimulationScenario, HealersDontCountAsAnArmy) {
    TestBattle battle;
    battle.Army(7006, 10);
    EXPECT_EQ(battle.attacker->GetMaxUnits(), 0);
    battle.Army(9002, 3).Hero(8000);
    // Three units and the hero, who counts as one.
    EXPECT_EQ(battle.attacker->GetMaxUnits(), 4);
}

TEST(ActionQueue, KeepsTheOrderOfAStepNearAndFar) {
    struct Note : BaseAction {
        std::string* text;
        char sign;
        Note(std::string& text, char sign) : text(&text), sign(sign) {}
        void Execute(ICombatField&) override { *text += sign; }
    };
    TestBattle battle;
    battle.Place(5000, {20, 20}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    field.EnsureCombatStarted();
    std::string text;
    field.AddToQueue(3000, Note(text, 'a'));
    field.AddToQueue(3000, Note(text, 'b'));
    // Step 1976 lies exactly 1024 before 3000. A queue that told steps apart only by their
    // remainder of 1024 would run these notes together.
    field.AddToQueue(3000 - 1024, Note(text, '-'));
    battle.Run(2500);
    // Added when step 3000 has come near, yet it must run after a and b, which were queued for the
    // same step from far away.
    field.AddToQueue(3000, Note(text, 'c'));
    field.AddToQueue(3001, Note(text, 'd'));
    // 2500 + 501 steps cover 0 to 3000, so the note for 3001 is still waiting.
    battle.Run(501);
    EXPECT_EQ(text, "-abc");
    field.FieldAddAction(0, Note(text, '!'));  // Now, inside the caller.
    EXPECT_EQ(text, "-abc!");
}
