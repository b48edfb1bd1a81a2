/*
 * Plays attacks through the deploy bar as a finger would and checks who leaves the cards, who
 * arrives on the field and what is recorded. Each test starts with a fresh PlayedBattle; those
 * about donated troops enter a second battle with an army of their own. Taps go to a card first
 * and then to a place on the ground, and short waits let the simulation catch up before its units
 * are counted.
 */
#include <gtest/gtest.h>

#include "game/combat/flow/deploy/PlayedBattle.h"
#include "game/combat/flow/deploy/UIAutoDeploy.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/field/RecordableActions.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"

namespace {
// A finger plays an attack with 14 brutes, 16 marines, two more kinds and the Big Axe King.
struct Deploying : ::testing::Test {
    static constexpr int Brute = 9002, Marine = 9000, King = 8002;

    PlayedBattle battle{"outpost", "raiders"};
    // The first place allows landing, while a tap on the second one is refused.
    Vector3 field{0, 0, 21}, redZone{0, 0, 0};

    void Choose(int id) { battle.Tap(battle.Card(id)->Object()->GetBelow<UIGameButton>()); }
    int Left(int id) { return As<CombatInventorySquad>(battle.Card(id))->availableUnits; }
    Ptr<CombatInventoryHero> Hero() { return As<CombatInventoryHero>(battle.Card(King)); }
    int Fighting() { return battle.Field().Units().Count(); }
    // The wait gives the hero time to arrive, so that the tests can use his commander right
    // afterwards.
    void SendHero() {
        Choose(King);
        battle.TapField(field);
        battle.Wait(0.3f);
    }
};
}  // namespace

TEST_F(Deploying, ATapSendsOneAndAHeldFingerMany) {
    // Without a chosen card the tap sends nobody, and so the warmup goes on.
    battle.TapField(field);
    EXPECT_EQ(battle.bar->SelectedItem(), nullptr);
    EXPECT_TRUE(battle.Field().IsWarmup());

    Choose(Brute);
    EXPECT_EQ(battle.bar->SelectedItem(), battle.Card(Brute));
    EXPECT_FALSE(engine::Pointers::HitsAt({200, 60}).Empty());
    EXPECT_TRUE(engine::Pointers::HitsAt({1500, 60}).Empty()) << "beside the cards lies the field";
    // A refused place costs no unit and doesn't start the battle either.
    battle.TapField(redZone);
    EXPECT_EQ(Left(Brute), 14);
    battle.TapField(field);
    EXPECT_EQ(Left(Brute), 13);
    EXPECT_FALSE(battle.Field().IsWarmup());

    // A held finger sends nobody for the first 0.6 s. During the next second at least five follow,
    // from 13 down to 8 or fewer.
    engine::Finger finger;
    finger.Press(battle.PixelOf(field));
    battle.Wait(0.6f);
    EXPECT_EQ(Left(Brute), 13);
    battle.Wait(1);
    EXPECT_LE(Left(Brute), 8);
    finger.Lift();
    // A unit leaves its card before it stands on the field, so the two counts are compared only
    // after a moment.
    battle.Wait(0.2f);
    EXPECT_EQ(Fighting(), 14 - Left(Brute));

    SimpleCamera::Instance->ApplyZoom(360);  // as far away as on the narrowest phones
    const int before = Left(Brute);
    battle.TapField(field);
    EXPECT_EQ(Left(Brute), before - 1);

    Choose(Marine);
    EXPECT_FALSE(battle.Card(Brute)->isSelected);
    // This tap follows the last one at once and must not undo the choice. The same tap half a
    // second later does undo it.
    Choose(Marine);
    EXPECT_TRUE(battle.bar->IsSelected()) << "after a double tap";
    battle.Wait(0.5f);
    Choose(Marine);
    EXPECT_FALSE(battle.bar->IsSelected());
}

TEST_F(Deploying, AnEmptyCardSendsNobody) {
    Choose(Brute);
    // Two taps more than there are brutes: 14 land, and the last two find an empty card.
    for (int i = 0; i < 16; i++) battle.TapField(field);
    battle.Wait(0.2f);
    EXPECT_EQ(Left(Brute), 0);
    EXPECT_EQ(Fighting(), 14);
    EXPECT_TRUE(battle.Card(Brute)->IsDead());
    Choose(Brute);
    EXPECT_FALSE(battle.Card(Brute)->isSelected);
}

TEST_F(Deploying, AHerosCardUsesItsAbilityWheneverItIsReady) {
    SendHero();
    ASSERT_TRUE(Hero()->IsAlive());
    battle.TapField(field);
    EXPECT_EQ(Fighting(), 1);  // there is only one of him
    Choose(King);
    EXPECT_FALSE(Hero()->pendingAbilityActivation);  // still counting

    // Counts the uses in the battle's recorded actions, not on the card, so a tap that only
    // changes the display wouldn't pass.
    auto used = [&] {
        int count = 0;
        for (auto& [step, action] : battle.Field().combat->Scenario->actionList)
            count += std::string(action->Name()) == "UseAbility";
        return count;
    };
    for (int time = 1; time <= 3; time++) {
        // Waits for at most 60 s, so that an ability that never gets ready fails the test instead
        // of hanging it.
        for (int i = 0; i < 60 && !Hero()->IsReady(); i++) battle.Wait(1);
        Choose(King);
        EXPECT_EQ(used(), time);
        EXPECT_FALSE(Hero()->IsReady());
    }
}

// The display only shows him at once: whom the defences see changes with the recorded step, as in a replay.
TEST_F(Deploying, AHiddenHeroStaysHiddenUntilTheAbilityBegins) {
    SendHero();
    // Stopping the timer makes the ability ready now, without waiting for the count to end.
    Hero()->cdUIActiveSkill.icdTimer.StopTimer();
    // The wide radius makes sure that somebody is in reach, otherwise the tap would only leave the
    // ability pending.
    Hero()->actability->radius = 40;
    Hero()->commander->SetInvisible(true);
    Choose(King);
    // Right after the tap the two differ: the visual is already shown, while the commander of the
    // simulation changes with a step that the wait below lets pass.
    EXPECT_FALSE(Hero()->commanderVisual->IsInvisible());
    EXPECT_TRUE(Hero()->commander->IsInvisible());
    battle.Wait(0.1f);
    EXPECT_FALSE(Hero()->commander->IsInvisible());
}

TEST_F(Deploying, AnAbilityWaitsForATarget) {
    SendHero();
    Hero()->cdUIActiveSkill.icdTimer.StopTimer();
    // With a negative radius nobody is in reach. The old value is kept and put back at the end of
    // the test.
    const float reach = std::exchange(Hero()->actability->radius, -4.9f);
    Choose(King);
    // A tap without a target is remembered but doesn't use the ability up, so it is still ready.
    EXPECT_TRUE(Hero()->pendingAbilityActivation);
    EXPECT_TRUE(Hero()->IsReady());
    Hero()->actability->radius = 40;
    // Now there is a target: the ability is used, and both the pending mark and the readiness are
    // gone.
    Choose(King);
    EXPECT_FALSE(Hero()->pendingAbilityActivation);
    EXPECT_FALSE(Hero()->IsReady());
    Hero()->actability->radius = reach;
}

TEST_F(Deploying, TheSwitchSendsEverybodyWithOneTap) {
    auto automatic = battle.Find<UIAutoDeploy>("AutoDeploy");
    battle.Tap(battle.Find<UIGameButton>("auto"));
    Choose(Marine);
    EXPECT_EQ(battle.display->_txtTutorial->Text(), "Tap where everybody lands");
    // A refused place leaves the switch waiting, so the next tap can still send everybody.
    battle.TapField(redZone);
    EXPECT_EQ(automatic->State(), AutoDeployState::Waiting);
    battle.TapField(field);
    EXPECT_EQ(automatic->State(), AutoDeployState::Deploying);
    battle.Tap(battle.Find<UIGameButton>("auto"));  // it stops them, too
    battle.Wait(1);
    EXPECT_TRUE(battle.bar->HasOtherUnitsToDeploy());
    battle.Tap(battle.Find<UIGameButton>("auto"));
    battle.TapField(field);
    // Long enough for the whole bar: the switch takes 0.05 s for each unit and another 0.4 s after
    // each card.
    battle.Wait(6);
    EXPECT_EQ(automatic->State(), AutoDeployState::Controling);
    EXPECT_FALSE(battle.bar->HasOtherUnitsToDeploy());
}

TEST_F(Deploying, TheFamilysTroopsComeAllAtOnceAndOnlyOntoTheMap) {
    // The recruited marine and the nine donated ones share id and level, so only the type keeps
    // them on separate cards.
    Json army = Json::Parse(R"({"heroes": [], "units": [{"id": 9000, "level": 2, "amount": 1, "type": "recruited"},
        {"id": 9000, "level": 2, "amount": 9, "type": "donated"}, {"id": 9002, "level": 1, "amount": 3, "type": "donated"}]})");
    battle.Enter("outpost", army, WorldSettingsData::DefaultMultiplayer());
    auto family = As<CombatInventoryGroup>(battle.bar->Items.Last());
    battle.Tap(family->Object()->GetBelow<UIGameButton>());
    battle.TapField({0, 0, 22.5f});  // at the edge
    battle.Wait(2);
    // One tap sends the 9 marines and 3 brutes of the family, 12 in all. The recruited marine
    // stays on his own card.
    EXPECT_EQ(Fighting(), 12);
    EXPECT_EQ(Left(Marine), 1);
    EXPECT_FALSE(family->CanSelect());
}

TEST_F(Deploying, OnlyWhoGoesToARealBattleLeavesTheHideout) {
    auto hideout = As<FamilyHideout>(Player::PrimaryWorld()->GetBuildingById(5113));
    hideout->ToggleBrokenState(true);
    // The hideout holds the same nine marines as the army below, so each one sent can be missed
    // here.
    hideout->AddTroops({Marine, 2, 9, true});
    Json army = Json::Parse(R"({"heroes": [], "units": [{"id": 9000, "level": 2, "amount": 9, "type": "donated"}]})");
    auto send = [&](const WorldSettingsData& settings) {
        battle.Enter("outpost", army, settings);
        battle.Tap(battle.bar->Items.Last()->Object()->GetBelow<UIGameButton>());
        battle.TapField(field);
        battle.Wait(0.2f);
    };
    // A sandbox battle lets them fight but takes nobody from the hideout.
    send(WorldSettingsData::DefaultSandbox());
    EXPECT_GT(Fighting(), 0);
    EXPECT_EQ(hideout->troops[0].amount, 9);

    send(WorldSettingsData::DefaultMultiplayer());
    // Ending the battle early stops the sending halfway. Only those whose landing was recorded may
    // be missing: with 4 sent, 5 stay.
    battle.Field().combat->FinishCombat();  // while they are still on their way
    battle.Wait(1);
    const int sent = battle.Field().combat->Scenario->actionList.Count() - 1;  // the first one is the flag
    EXPECT_GT(sent, 0);
    EXPECT_EQ(hideout->troops[0].amount, 9 - sent);
    // The units standing in the hideout must agree with the amount in its troop list.
    EXPECT_EQ(hideout->listOfUnits.Count(), 9 - sent);
}

TEST_F(Deploying, TheSwitchLeavesTheFamilysTroopsToThePlayer) {
    Json army = Json::Parse(R"({"heroes": [], "units": [{"id": 9000, "level": 2, "amount": 2, "type": "recruited"},
        {"id": 9000, "level": 2, "amount": 9, "type": "donated"}]})");
    battle.Enter("outpost", army, WorldSettingsData::DefaultMultiplayer());
    battle.Tap(battle.Find<UIGameButton>("auto"));
    battle.TapField(field);
    battle.Wait(2);
    // The switch sends the two recruited marines and passes over the family's card.
    EXPECT_EQ(Fighting(), 2);
    battle.Tap(battle.bar->Items.Last()->Object()->GetBelow<UIGameButton>());
    battle.TapField(field);
    battle.Wait(2);
    // Tapped by hand, that card adds its nine: 2 + 9 = 11.
    EXPECT_EQ(Fighting(), 11);
}
