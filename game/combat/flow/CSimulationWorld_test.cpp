/*
 * Plays a small attack in a real scene, from touches on the map until the world is cleared. The
 * fixture fills the static village data before it makes the world, because the component reads
 * them on its first frame, for which App::Step is called. The test then drives the fixed ticks by
 * hand.
 */
#include "game/combat/flow/CSimulationWorld.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/data/records/VillageDocuments.h"
#include "game/ui/InterfaceScene.h"

namespace {
class BattleSceneTest : public ::testing::Test {
protected:
    static void SetUpTestSuite() { CombatConfiguration::Load("content/config"); }

    void SetUp() override {
        CSimulationWorld::villageJSON = Json::Parse(engine::Files::Read("content/battles/bases/outpost.json"));
        auto base =
            New<MultiplayerVillageDataJson>(FromJson<MultiplayerVillageDataJson>(CSimulationWorld::villageJSON));
        base->settings = WorldSettingsData::DefaultMultiplayer();
        base->state = New<CSimulationScenario::AttackerState>();
        // Two units of kind 9000 at level 3; `squad` below names the same kind and level, so its
        // deployments draw on this entry.
        base->state->units.Add({9000, 3, 2, false});
        CSimulationWorld::villageData = base;
        world = Templates::Make<CSimulationWorld>("World/Battle");
        App::Step();
    }
    InterfaceScene ground;
    Ref<CSimulationWorld> world;
    Shared<UnitRecruitmentCombatContainer> squad = New<UnitRecruitmentCombatContainer>(9000, 3, 2, false);
};
}  // namespace

TEST_F(BattleSceneTest, TheArmyFightsWhereThePlayerTouches) {
    ASSERT_TRUE(world->combat());
    EXPECT_TRUE(world->network);
    EXPECT_EQ(world->combat()->Scenario->other.state->units[0].amount, 2);

    const Vector3 corner = world->GetSorvikVector3({0, 0});
    EXPECT_EQ(corner, Vector3(-23, 0, 23));
    // Going 1.25 cells against z gives x = 125, and half a cell along x gives y = 50.
    EXPECT_EQ(world->GetSorvikPos(corner + Vector3(0.5f, 0, -1.25f)), int2(125, 50));

    const CSimulationLogic& field = *world->combat()->Logic;
    // Field y would be -150 here, so IsOnMap turns the deployment down and no unit appears.
    world->AddDeploy(corner + Vector3(-1.5f, 0, 0), squad, TeamType::Friendly);  // beside the map
    for (int i = 0; i < 5; i++) world->OnFixedTick();
    EXPECT_EQ(field.Units().Count(), 0);
    for (int i = 0; i < 3; i++)
        world->AddDeploy(corner + Vector3(0.5f, 0, -0.5f), squad, TeamType::Friendly);  // one more than there are
    for (int i = 0; i < 5; i++) world->OnFixedTick();
    EXPECT_EQ(field.Units().Count(), 2);

    world->OnStartBattle(Json::Object("BattleTime", 7));
    EXPECT_EQ(world->combat()->Scenario->other.lastStep, 350);
    while (world->host.combat->Logic->IsActive()) world->OnFixedTick();
    // The bound leaves room for one step beyond the last step of 350.
    EXPECT_LE(field.Step(), 351);
    EXPECT_FALSE(world->combatDraw->Enabled());

    // OnEnabled has tied this event to Clear, which drops both the combat and the reporter.
    CSimulationEvents::OnClear.Raise();
    EXPECT_FALSE(world->combat() || world->network);
}
