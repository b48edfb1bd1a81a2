/*
 * Checks the visiting display twice: alone with handmade village data, and as part of a whole trip
 * through a test home. The first test calls Initialize directly and reads the labels and the
 * request for the like. The second taps its way from the leaderboard to a base and back, with
 * waits in between for windows and loading.
 */
#include "game/hud/VisitUI.h"

#include "game/characters/scene/Hero.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/hud/HomeMenu.h"
#include "game/hud/HomeUI.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/TestHome.h"
#include "server/core/Realm.h"
#include "server/subjects/Neighbours.h"

TEST(VisitUI, TellsWhoseBaseItIsAndWhatItHolds) {
    InterfaceScene scene;
    HudManager::Instance->SetVisitTemplate();
    auto display = HudManager::Instance->Visit;
    // The owner has neither a name nor a family, so the guest's name stands in and the family
    // label is hidden. Cash is the sum of honey and overflow: 10000 + 2500 gives "12,500". A win
    // of 0 hides the row of the power.
    auto base = New<MultiplayerVillageDataJson>(FromJson<MultiplayerVillageDataJson>(Json::Parse(R"({
        "user": {"id": "u7", "power": {"current": 12450}},
        "power": {"win": 0}, "resources": {"honey": 10000, "overflowCash": 2500, "flowers": 9}})")));
    display->Initialize(base, "rare");
    scene.Wait();
    EXPECT_EQ(display->_textPlayerName->Text(), "Guest");
    EXPECT_FALSE(display->textFamilyName->IsActive());
    EXPECT_EQ(display->_txtLootCash->Text(), "12,500");
    EXPECT_FALSE(display->_txtLootPower->Object()->Parent()->IsActive());

    scene.Tap(display->likeButton);
    scene.Wait();
    EXPECT_EQ(scene.Asked("LikeBase")["userId"].Text(), "u7");
    EXPECT_FALSE(display->likeButton->IsInteractable());

    // The same data again, now with the player as the owner, which takes the like away, and as an
    // alliance visit in a war, which hides the loot.
    base->user->id = Player::Current()->id;
    base->settings.isAllianceWarAttack = base->settings.isAllianceVisit = true;
    display->Initialize(base, "rare");
    EXPECT_FALSE(display->likeButton->IsInteractable());
    EXPECT_FALSE(display->_lootContainer->IsActive());
}

TEST(VisitUI, LeadsFromTheListOfTheBestToABaseAndHome) {
    TestHome home;
    home.Server().Run([&] { Neighbours::Settle(home.Server()); });
    // Counted before the trip, to compare with the number after the return.
    int heroes = SceneObject::FindAll<Hero>(true).Count();
    OpenHomeMenuFor("leaders");
    home.Wait(0.6f);
    home.Tap(home.Find<UIGameButton>("leaders"));
    home.Wait(1);
    home.Window<UIWindowLeaderboard>()->ViewInstance<UILeaderboardView>()->tabs->SetActiveTabByIndex(1);
    home.Wait(2);
    auto best = home.Find<BestPlayersListItem>("rank1");
    ASSERT_TRUE(best);
    // Copied before the tap, so that the comparison doesn't depend on the list's row still being
    // there after the world has changed.
    std::string name = best->assignedPlayerData->name;
    home.Tap(best->Object()->GetBelow<UIGameButton>());
    home.Wait(1);
    home.Tap(home.Find<UIGameButton>("_buttonVisit"));
    home.Wait(6);
    auto display = HudManager::Instance->Visit;
    ASSERT_TRUE(display->IsActive());
    EXPECT_EQ(display->_textPlayerName->Text(), name);
    EXPECT_FALSE(GameUI::GetCurrentOpenWindow()) << "nothing lies over the base";
    home.Tap(display->likeButton);
    home.Wait(1);
    home.Tap(home.Find<UIGameButton>("home"));
    home.Wait(6);
    EXPECT_TRUE(home.hub->isHomeWorld);
    EXPECT_TRUE(HudManager::Instance->Home->IsActive());
    EXPECT_EQ(SceneObject::FindAll<Hero>(true).Count(), heroes) << "they went home, too";
}
