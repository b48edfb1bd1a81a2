#include <gtest/gtest.h>

#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/InterfaceScene.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

// Battles as the player fights them, against the real server.
namespace {
struct BattleRoad : ::testing::Test {
    InterfaceScene scene;
    std::string me = scene.hub->playerInfo->id;
    CombatHelper& helper = *scene.hub->Combat()->Helper;

    void Change(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(me)); });
    }
    int64_t Cash() {
        int64_t amount = 0;
        Change([&](ServerPlayer& player) { amount = Purse::Amount(player, ResourceType::Cash); });
        return amount;
    }
    // To its end, in no time, and until the result is there.
    void Fight() {
        CSimulationWorld& battle = *CSimulationWorld::Instance;
        AutoPlayer hand(*battle.combat()->Logic, 3);
        while (battle.combat()->Logic->IsActive()) {
            hand.Play();
            battle.OnFixedTick();
        }
        scene.Wait(3);
    }
};
}  // namespace

TEST_F(BattleRoad, ARankedAttackIsCheckedAndPaysOnce) {
    Change([](ServerPlayer& player) {
        Home::EditBuilding(player, "s1").level = 3;
        player.EditFace().hqLevel = 3;
        Purse::Grant(player, ResourceType::Cash, 1000);
    });
    Json village;
    auto send = scene.Server().send;
    scene.Server().send = [&](auto& player, auto& name, auto& json) {
        if (name == "MatchmakingResponse")
            village = Json::Parse(json);
        else
            send(player, name, json);
    };
    Network::Connector()->Send("Matchmaking");
    ASSERT_TRUE(village["user"].Present()) << village.Write();
    helper.SetCommonJson<MultiplayerVillageDataJson>(village);
    helper.commonJson->settings = WorldSettingsData::DefaultMultiplayer();
    helper.CreateCombatSimulationWorld();
    scene.Wait(0.5f);
    ASSERT_TRUE(CSimulationWorld::CurrentCombat());
    Change([](ServerPlayer& player) { Purse::Take(player, ResourceType::Cash, 3000); });  // room for loot
    int64_t before = Cash();
    Log::Capture log;
    Fight();
    EXPECT_EQ(log.Text().find("otherwise"), std::string::npos);  // the server computed the same battle
    EXPECT_EQ(scene.Asked("StartBattle")["id"].Text(), village["user"]["id"].Text());
    EXPECT_GT(Cash(), before);
    EXPECT_EQ(scene.hub->GetResource(ResourceType::Cash), Cash());
}
