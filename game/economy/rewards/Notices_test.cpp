/*
 * Puts the notice queue, the naming of rewards and the collecting of chest contents to work inside
 * a whole interface scene. Each test builds its own InterfaceScene. The tests of the queue feed it
 * through the public calls, let time pass with Wait and count what is on screen. Their waits are
 * tuned to the pause of one second between two notices, so a change of that time in the manager
 * moves the expected counts.
 */
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/rewards/RewardAnimationTemplate.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/InterfaceScene.h"

// Counts cards only: goods that fly to a counter never enter this list.
static int Shown() { return GameUI::rewardNotificationManager()->listOfNotifItems.Count(); }

TEST(Notices, FollowEachOtherAndGo) {
    InterfaceScene scene;
    scene.Wait(5);
    // The second argument is force, which gets the text past a running tutorial.
    SystemMessages::AddWarningMessage("No room", true);
    SystemMessages::AddWarningMessage("No room", true);
    for (auto* text : {"two", "three", "four"}) SystemMessages::AddWarningMessage(text, true);
    scene.Wait(0.1f);
    EXPECT_EQ(Shown(), 1) << "the first at once, the same one only once";
    // 1.2 seconds after the first notice the pause of one second has passed once: "two" is up,
    // "three" still waits.
    scene.Wait(1.1f);
    EXPECT_EQ(Shown(), 2);
    scene.Wait(8);
    EXPECT_EQ(Shown(), 0);
    SystemMessages::AddWarningMessage("No room", true);
    scene.Wait(3.2f);
    SystemMessages::AddWarningMessage("No room", true);
    scene.Wait(0.5f);
    EXPECT_EQ(Shown(), 1) << "it may be said again, also while it fades away";
    // The third argument changes nothing here: without a place of its own a text goes through
    // SaysAgain. Only "other" joins the "No room" that is there, which makes 2.
    for (auto* text : {"other", "No room", "No room"}) SystemMessages::AddWarningMessage(text, true, true);
    scene.Wait(1.5f);
    EXPECT_EQ(Shown(), 2) << "none stands there twice";
    scene.Wait(5);
    SystemMessages::AddWarningMessage("No room", true);
    scene.Wait(0.1f);
    auto place = SceneObject::Make("place");
    place->SetParent(scene.root);
    // This notice hangs below the given object instead of the shared holder, yet it is counted in
    // the same list.
    SystemMessages::AddWarningMessage("here", true, true, place);
    scene.Wait(1.2f);
    EXPECT_EQ(Shown(), 2);
    place->Destroy();
    scene.Wait(0.1f);
    EXPECT_EQ(Shown(), 1) << "it goes with its place";
    scene.Wait(3);

    SystemMessages::AddWarningMessage("read", true);
    scene.Wait(0.3f);
    engine::Finger().Tap({5, 5});
    scene.Wait(1.5f);
    EXPECT_EQ(Shown(), 0) << "it goes sooner once the player goes on";
}

TEST(Notices, GoodsFlyToTheirCounter) {
    InterfaceScene scene;
    scene.Wait(5);
    // Honey is counted as cash, so the manager lets it fly and makes no card for it.
    GameUI::rewardNotificationManager()->RegisterImmidiateNotification("honey", "", 1500, "");
    scene.Wait(0.1f);
    EXPECT_EQ(Shown(), 0);
    auto flying = [&] { return scene.root->GetAllBelow<UIFloatingResourceItem>().Count(); };
    int once = flying();
    EXPECT_GT(once, 3);
    scene.Wait(3);
    EXPECT_EQ(flying(), 0);

    RewardItemUtility::AddToInventory("honey", 1500, "", true, true, scene.root);
    scene.Wait(0.1f);
    EXPECT_EQ(flying(), once) << "they fly from their place, and not a second time from the notice";
}

TEST(Notices, RewardsWaitForTheHomeWorld) {
    InterfaceScene scene;
    scene.Wait(5);
    auto notices = GameUI::rewardNotificationManager();
    // Away from the home world the reward stays in homeNotifications. OnFrame moves it to the
    // queue once the flag is set again.
    scene.hub->isHomeWorld = false;
    notices->RegisterImmidiateNotification("power", "", 1500, "");
    scene.Wait();
    EXPECT_EQ(Shown(), 0);
    scene.hub->isHomeWorld = true;
    scene.Wait();
    ASSERT_EQ(Shown(), 1);
    auto item = notices->listOfNotifItems[0]->sceneObject()->Get<NotificationItem>();
    EXPECT_EQ(item->textRewardAmount->Text(), "x 1,500");
    EXPECT_TRUE(item->imageReward->GetSprite());
}

TEST(Notices, AnAchievementTakesTheirPlace) {
    InterfaceScene scene;
    scene.Wait(5);
    auto notices = GameUI::rewardNotificationManager();
    SystemMessages::AddWarningMessage("No room", true);
    scene.Wait(0.1f);
    // The achievement has to wait out the pause that "No room" left, about a second. When it comes
    // it removes the text, hence a count of 1 and not 2.
    notices->ShowAchievementCompleeted(Database::Achievements()->achievements.begin()->key);
    scene.Wait(1.5f);
    ASSERT_EQ(Shown(), 1);
    EXPECT_TRUE(notices->listOfNotifItems[0]->sceneObject()->Get<UIAchiementItem>());
    scene.Wait(2.5f);
    EXPECT_EQ(Shown(), 0);
}

TEST(Notices, NameRewardsThatAreNoItems) {
    InterfaceScene scene;
    // Gold keeps all its digits while cash is shortened, so 12345 gives x12,345 and x12.3k. An
    // unknown chest falls back to a general word, an unknown key or type to an empty name.
    for (auto [type, id, name] : {std::tuple{"gold", "", "<color=#D560EA>x12,345</color>"},
                                  {"cash", "", "<color=#93AB66>x12.3k</color>"},
                                  {"chest", "unknown", "Chest"},
                                  {"keys", "unknown", ""},
                                  {"nothing", "", ""}}) {
        auto reward =
            New<RewardConstruction>(type, id, 12345, RewardAnimationType::RewardAmount, MessageTime::Short, "");
        EXPECT_EQ(RewardAnimationTemplate::GetAttributes(reward).name, name) << type;
    }
}

TEST(ChestContent, GoesWhereItBelongs) {
    InterfaceScene scene;
    auto count = [](const char* id) { return Player::Inventory()->GetItemCount(id); };
    int heroTags = count("2"), boosters = count("1000");
    // The list has three names and the amount is 3: the count of item 2 must rise by 3 in all, not
    // by 3 for each name.
    auto tokens = FromJson<ChestItem>(Json::Parse(
        R"({"item": "tokens", "assignedType": "token_packs", "tokens": ["capo", "soldier", "what"], "amount": 3})"));
    tokens.Collect();
    EXPECT_EQ(count("2"), heroTags + 3);
    auto booster = FromJson<ChestItem>(Json::Parse(R"({"item": "1000", "amount": 2})"));
    booster.Collect();
    EXPECT_EQ(count("1000"), boosters + 2);
    // The JSON gives no assignedType for this one, so it has to be filled in on the way.
    EXPECT_EQ(booster.assignedType, "boosters");
    EXPECT_EQ(booster.ToCollectionItem()->seconds, 60);
}
