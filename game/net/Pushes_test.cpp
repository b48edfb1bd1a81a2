/*
 * Plays answers and pushes of the server into an InterfaceScene and looks at what becomes of them:
 * the player's data, the last notification and the events that listeners get. Each test builds its
 * own scene, and what its callbacks Tell is read back through Told.
 */
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/InterfaceScene.h"

// The callback runs between two steps: the reward already counts as claimed, but the squad isn't
// set yet. After Wait both are done.
TEST(Pushes, WhoJoinsAFamilyIsToldBeforeItIsThere) {
    InterfaceScene scene;
    scene.Answers("JoinSquad", Json::Parse(R"({"success":true,"goldReward":100,"squadData":{"id":"f1"}})"));
    Network::HandledRequest()->RequestSquadJoin("f1", Free([](HandledNetworkResponse&) {
                                                    EXPECT_TRUE(Player::Current()->familyRewardClaimed);
                                                    EXPECT_FALSE(Player::hasFamily());
                                                    TestGround::Tell("joined");
                                                }));
    scene.Wait();
    EXPECT_EQ(scene.Told(), "joined");
    EXPECT_TRUE(Player::hasFamily());
}

// The words come from error when it is text, then from its message, and at last from error_code,
// so an empty error object with the code "cancel" still shows "Cancel".
TEST(Answers, AFailureAlwaysHasWords) {
    InterfaceScene scene;
    for (auto& [answer, words] : std::initializer_list<std::pair<const char*, const char*>>{
             {R"({"success":false,"error":"Sold out","error_code":"ok"})", "Sold out"},
             {R"({"success":false,"error":{"message":"Gone"},"error_code":"ok"})", "Gone"},
             {R"({"success":false,"error_code":"ok"})", "OK"},
             {R"({"success":false,"error":{},"error_code":"cancel"})", "Cancel"}}) {
        HandledNetworkResponse(Json::Parse(answer)).ShowRawErrorMessage();
        EXPECT_EQ(GameUI::rewardNotificationManager()->lastMessage, words) << answer;
    }
}

TEST(Pushes, ABrokenOneStopsNoOther) {
    InterfaceScene scene;
    EventManager::StartListening(GameEvent::MainJobProgress, [](const Json& job) { TestGround::Tell(job.Write()); });
    // These pushes carry nothing but a reason, so the fields that their handlers look for are
    // absent.
    for (const char* broken : {"FORCE_CLOSE", "HeroUnlocked", "SeasonEnd", "error_message", "UnlockedFlags",
                               "AllianceWar/Update", "RemoveObstacle", "NewMessage"})
        scene.Push(broken, Json::Object("reason", "BANNED"));
    scene.Push("UPDATE_VIP", Json::Object("active", true, "expiresAt", 5'000'000'000'000));
    scene.Push("MainJobUpdated", Json::Object("id", "build#1", "progress", 2, "goal", 3));
    scene.Wait(0.1f);
    // The number doesn't fit in 32 bits, so a narrower type on its way would show here.
    EXPECT_EQ(Player::Vip()->premiumTimeLeft, 5'000'000'000'000);
    EXPECT_TRUE(scene.Told().ends_with(R"({"Id":"build#1","Progress":2,"Goal":3})"));
}
