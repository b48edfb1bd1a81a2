/*
 * Plays the research of a unit through the real interface, with a server in the same process, and
 * checks that both sides end up with the same state. Each test starts from a player whose
 * building, resources and items were prepared on the server. The helpers open the warrior's page
 * and press buttons by name, and waiting on the scene lets answers arrive and upgrades run.
 * `AgreesWithTheServer` then compares level, resources, power and items.
 */
#include "game/army/CharacterManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/upgrades/UIElementPlatformGeneric.h"
#include "game/army/upgrades/UIUnitUpgradePanel.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"

static constexpr int Warrior = 9002;

namespace {
// A player who can research the warrior's next levels.
class ResearchTest : public ::testing::Test {
protected:
    // The server's player is changed first and the scene restarted after, so that the client
    // begins with the new state.
    void SetUp() override {
        scene.Server().Run([&] {
            auto& player = scene.Server().FindPlayer(scene.PlayerId());
            for (auto& building : player.Edit<HomeState>().buildings)
                if (building.id == 5500) building.level = 4;
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold})
                Purse::Grant(player, resource, 50'000);
            Purse::GrantItem(player, "5", 100);
        });
        scene.Restart();
    }
    // A failed `ASSERT_TRUE` leaves only this helper, not the test that called it; the message
    // names the button that wasn't found.
    void Press(const char* button) {
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(0.5f);
    }
    // Closing the upgrade window first lets a test come back here while that window is still open.
    // The warrior is taken to be the first item of the list, so a change in its order breaks these
    // tests.
    void OpenWarrior() {
        scene.Window<UIWindowCharacterUpgrade>()->Close();
        scene.Window<UIWindowUnitResearch>()->Open();
        scene.Wait(0.5f);
        scene.Tap(scene.root->GetBelow<UIUnitResearchView>()->_instantiatedItems[0]->_button);
        scene.Wait(0.5f);
    }
    int Level() { return Database::Characters()->GetCharacterData(Warrior)->Level(); }
    // What the player sees is what the server has.
    void AgreesWithTheServer() {
        // Gives requests on their way a second to be answered before the two sides are compared.
        scene.Wait(1);
        scene.Server().Run([&] {
            auto& player = scene.Server().FindPlayer(scene.PlayerId());
            EXPECT_EQ(Level(), Army::LevelOf(player, Warrior));
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold})
                EXPECT_EQ(CashManager::ResorceAmount(resource), Purse::Amount(player, resource)) << int(resource);
            EXPECT_EQ(Player::Power()->TotalPower, Purse::Amount(player, ResourceType::Power));
            EXPECT_EQ(Player::Inventory()->GetItemCount("5", CollectionItemType::keys), Purse::Items(player, "5"));
        });
    }

    InterfaceScene scene;
};
}  // namespace

TEST_F(ResearchTest, TakesItsTimeAndItsPrice) {
    OpenWarrior();
    Press("upgradeButton");
    // Starting an upgrade must not close the research window behind it.
    EXPECT_TRUE(scene.Window<UIWindowUnitResearch>()->isOpen());
    ASSERT_TRUE(CharacterManager::AnyUpgradeActive());
    // The level stays at 1 while the upgrade runs, yet the price must already be the same on both
    // sides.
    EXPECT_EQ(Level(), 1);
    AgreesWithTheServer();
    scene.Wait(60);
    EXPECT_EQ(Level(), 2);
    EXPECT_FALSE(CharacterManager::AnyUpgradeActive());
    AgreesWithTheServer();
}
TEST_F(ResearchTest, StartsThoughTheWindowIsGoneBeforeTheAnswer) {
    OpenWarrior();
    auto view = scene.root->GetBelow<UIUnitUpgradeView>();
    // Called directly and not through `Press`, which would wait: the view has to be gone before
    // the answer can arrive.
    view->upgrade->Upgrade();
    view->Object()->Destroy();
    AgreesWithTheServer();
    EXPECT_TRUE(CharacterManager::AnyUpgradeActive());
}
TEST_F(ResearchTest, IsOfferedOnceGoldArrivesWhileItIsLookedAt) {
    auto serve = [&](auto change) {
        // The parameter called `gold` in the two changes below is `ResourceType::Cash`, which the
        // interface calls gold, and not `ResourceType::Gold`.
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId()), ResourceType::Cash); });
        scene.Wait(1);
    };
    // All of it is taken before the page opens, so the page starts with the reason on show.
    serve([](auto& player, auto gold) { Purse::Take(player, gold, Purse::Amount(player, gold)); });
    OpenWarrior();
    auto panel = scene.root->GetBelow<UIUnitUpgradeView>()->upgrade;
    EXPECT_EQ(panel->reason->Text(), "Not enough gold!");
    // The page isn't opened again, so the reason has to vanish by itself.
    serve([](auto& player, auto gold) { Purse::Grant(player, gold, 5000); });
    EXPECT_EQ(panel->reason->Text(), "");
}
TEST_F(ResearchTest, MayEndOnTheServerFirst) {
    OpenWarrior();
    Press("upgradeButton");
    scene.Server().Run([&] {
        auto& player = scene.Server().FindPlayer(scene.PlayerId());
        // The server ends the process while the client still counts down. When the client's own
        // time is up, the level must be exactly 2: the end may not be counted twice.
        Processes::Finish(player, Processes::On(player, ToText(Warrior))->process_id);
    });
    scene.Wait(60);
    EXPECT_EQ(Level(), 2);
    EXPECT_FALSE(CharacterManager::AnyUpgradeActive());
}

// Goes through three ways out of an upgrade in one run, so each part builds on the level before:
// finishing a running one leads from 1 to 2, skipping the wait from 2 to 3, and stopping leaves it
// at 3.
TEST_F(ResearchTest, CanBeFinishedSkippedAndStopped) {
    OpenWarrior();
    Press("upgradeButton");
    Press("finishNowButton");
    Press("buttonBlue");
    EXPECT_EQ(Level(), 2);
    AgreesWithTheServer();

    OpenWarrior();
    Press("instantButton");
    Press("buttonBlue");
    EXPECT_EQ(Level(), 3);
    EXPECT_FALSE(CharacterManager::AnyUpgradeActive());
    AgreesWithTheServer();

    // Pressed without opening the page again, so the page must have stayed usable after the skip.
    Press("upgradeButton");
    ASSERT_TRUE(CharacterManager::AnyUpgradeActive());
    OpenWarrior();
    Press("cancelButton");
    Press("accept");
    EXPECT_FALSE(CharacterManager::AnyUpgradeActive());
    EXPECT_EQ(Level(), 3);
    // After the stop the resources are compared too, so whatever is given back must be the same on
    // both sides.
    AgreesWithTheServer();
}

TEST_F(ResearchTest, StandsOnThePageOfEachKind) {
    scene.Window<UIWindowCombatUpgrade>()->Open();
    scene.Wait(0.5f);
    Press("soldiersTab");
    Press("upgradeButton");
    Press("speedUpButton");
    Press("close");
    auto view = scene.root->GetBelow<UICombatUpgradeView>();
    // Closing the speed-up must lead back to the soldiers' tab, and not to the first one.
    EXPECT_EQ(view->tabs->CurrTabIndex(), 1);
    EXPECT_TRUE(view->cards[0]->textCharacterState->Object()->IsActive());
    Press("heroesTab");
    // One upgrade holds up the others, across the kinds too, and the hero's page names the unit it
    // waits for.
    EXPECT_EQ(view->upgrade->reason->Text(), "Mira has to wait: Warrior is being upgraded.");
    // Back to the soldiers before the time runs out, so that the open page itself must show the
    // new level.
    Press("soldiersTab");
    scene.Wait(60);
    EXPECT_EQ(view->textLevelHeader->Text(), "Level 2");
    Press("heroesTab");
    Press("changeWeapon");  // among the heroes, and back
    scene.Wait(1);
    Press("close");
    // The last `close` may take away only what lies on top, not the upgrade window below.
    EXPECT_TRUE(scene.Window<UIWindowCombatUpgrade>()->isOpen());
    AgreesWithTheServer();
}
