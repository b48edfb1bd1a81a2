#include "game/worldentry/loader/WorldLoader.h"

#include <gtest/gtest.h>

#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/VisitUI.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Neighbours.h"

// From the player's base into another world, against the game's own server, and home again.
namespace {
struct WorldRoad : ::testing::Test {
    TestHome home;
    WorldLoader& loader = *home.hub->WorldLoader;

    void ChangeMe(const std::function<void(ServerPlayer&)>& change) {
        home.Server().Run([&] { change(home.Server().FindPlayer(home.hub->playerInfo->id)); });
    }
    bool IsThere(float seconds = 12) {
        for (int i = 0; i < seconds * 5 && loader.loadingSequence; i++) home.Wait(0.2f);
        return loader.LoadingFinishedForReal;
    }
};
}  // namespace

TEST_F(WorldRoad, LeadsIntoAMissionAndHome) {
    ASSERT_TRUE(loader.OnDoDistrictAttack("District 0", 0, "55"));
    ASSERT_TRUE(IsThere());
    EXPECT_EQ(WorldSettingsData::Current().missionId, "55");
    auto battle = CSimulationWorld::CurrentCombat();
    ASSERT_TRUE(battle);
    AutoPlayer hand(*battle->Logic, 3);
    while (battle->Logic->IsActive()) {
        hand.Play();
        CSimulationWorld::Instance->OnFixedTick();
    }
    home.Wait(3);
    EXPECT_TRUE(Player::DistrictData()->isAttackNodeFinished("District 0", "55"));
    EXPECT_TRUE(Player::DistrictData()->isAttackNodeUnlocked("District 0", "56"));
    loader.ReturnToHomeNow();
    ASSERT_TRUE(IsThere());
    EXPECT_TRUE(home.hub->isHomeWorld);
    EXPECT_FALSE(Scenes::IsLoaded("CombatView"));
    EXPECT_EQ(home.hub->PrimaryWorld()->Object()->Position(), Vector3());
}

TEST_F(WorldRoad, FindsAnOpponentWhenSomebodyIsThere) {
    ChangeMe([](ServerPlayer& me) {
        Home::EditBuilding(me, "s1").level = 3;
        me.EditFace().hqLevel = 3;
        Purse::Grant(me, ResourceType::Cash, 1000);
    });
    home.Answers("Matchmaking", Json::Object());
    loader.OnMultiplayerAccept(true, false);
    home.Wait(1);
    home.Push("MatchmakingResponse", Json::Object("success", false, "error_code", "B_TRY_AGAIN_LATER"));
    home.Wait(2);
    EXPECT_TRUE(loader.shouldLoop);
    EXPECT_TRUE(home.Find<UIGameButton>("exitButton")->Object()->IsActive());

    home.Answers("Matchmaking", {});  // from now on the server's own
    ASSERT_TRUE(IsThere(20));
    EXPECT_EQ(WorldSettingsData::Current().combatType, CombatType::Multiplayer);
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
}

TEST_F(WorldRoad, RepeatsABattleToTheSameEnd) {
    std::string report;
    int stars = 0, percent = 0;
    ChangeMe([&](ServerPlayer& me) {
        Battles::Raid(*Neighbours::Raider(me), me);
        auto row = home.Server().database.One("SELECT id, summary FROM battle WHERE defender = ?", me.id);
        report = row.Text(0);
        Json summary = Json::Parse(row.Text(1));
        stars = summary["stars"].Int();
        percent = summary["percent"].Int();
    });
    loader.RequestRepeat(report, true, false, false);
    ASSERT_TRUE(IsThere());
    ASSERT_TRUE(WorldSettingsData::Current().isReplay);
    auto battle = CSimulationWorld::CurrentCombat();
    ASSERT_TRUE(battle);
    while (battle->Logic->IsActive()) CSimulationWorld::Instance->OnFixedTick();
    EXPECT_EQ(battle->Results->Stars(), stars);
    EXPECT_EQ(battle->Results->totalDamage, percent);
    EXPECT_GT(percent, 0);
}

TEST_F(WorldRoad, ShowsANeighboursBaseAndComesHome) {
    std::string neighbour;
    ChangeMe([&](ServerPlayer& me) {
        Neighbours::Settle(me.realm);
        neighbour = me.realm.database.One("SELECT id FROM player WHERE id != ?", me.id).Text(0);
    });
    loader.OnVisit(neighbour, false, false);
    ASSERT_TRUE(IsThere());
    EXPECT_TRUE(WorldSettingsData::Current().isVisit);
    ASSERT_TRUE(home.hub->SecondaryWorld());
    EXPECT_GT(home.hub->SecondaryWorld()->GetBuildings().Count(), 5);
    HudManager::Instance->Visit->OnManualReturnHome();
    ASSERT_TRUE(IsThere());
    EXPECT_TRUE(home.hub->isHomeWorld);
    EXPECT_FALSE(home.hub->SecondaryWorld());
    EXPECT_EQ(home.hub->PrimaryWorld()->Object()->Position(), Vector3());
}
