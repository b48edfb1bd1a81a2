/*
 * Plays through the armory and the windows that sell missing resources by tapping buttons in a
 * running interface, with a server realm behind it. Each test opens a tab, buys or looks at
 * something, waits for the answer, and then compares the player's purse, the panels and the shared
 * shield state. Tests that need a special start change the player on the server and, where the
 * armory must show it from the beginning, restart the scene before opening it. Throughout,
 * ResourceType::Cash is what the player sees as gold, and ResourceType::Gold is the sapphires.
 */
#include "engine/platform/Store.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIShield.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/shop/ShopSections.h"
#include "game/shop/UIArmoryBuildings.h"
#include "game/shop/UIArmoryFeatured.h"
#include "game/shop/UIArmoryResources.h"
#include "game/shop/UIArmoryShields.h"
#include "game/shop/UIWindowArmory.h"
#include "game/shop/UIWindowBuyResources.h"
#include "game/shop/UIWindowBuyRubies.h"
#include "game/shop/UIWindowConfirmPurchaseArmoryGoldOil.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

namespace {
// The armory and the windows that sell what is missing, with a finger and the game's own server.
class Armory : public ::testing::Test {
protected:
    // The grant is made on the server, inside Run, and the wait afterwards lets the game hear of
    // it. Without the wait a test could go on with the old purse.
    void Give(int64_t sapphires) {
        Realm& server = scene.Server();
        server.Run([&] { Purse::Grant(server.FindPlayer(scene.PlayerId()), ResourceType::Gold, sapphires); });
        scene.Wait();
    }
    // The window gets half a second to appear before the tab is tapped, and the tab a moment to
    // fill before anyone reads its packs.
    Ptr<UIViewArmory> Open(int tab) {
        auto view = GameUI::OpenWindow<UIWindowArmory>()->ViewInstance<UIViewArmory>();
        scene.Wait(0.5f);
        scene.Tap(view->tabs->GetTabByIndex(tab));
        scene.Wait();
        return view;
    }
    // Covers the whole way of a purchase: the pack, the question, the accept button, the answer.
    // It expects the question to appear, so a test about a refused purchase taps the pack itself
    // instead.
    void Buy(Ptr<UIArmoryResourcePack> pack) {
        scene.Tap(pack);
        scene.Wait(0.5f);
        scene.Tap(scene.Find<UIGameButton>("accept"));
        scene.Wait(0.5f);
    }
    static int64_t Has(ResourceType resource) { return CashManager::ResorceAmount(resource); }

    // GoogleTest builds a new fixture for each test, so purses, purchases and open windows do not
    // carry over from one to the next.
    InterfaceScene scene;
};
}  // namespace

TEST_F(Armory, SellsGoldUntilTheHeadquartersMustGrow) {
    auto panel = Open(4)->resources;
    int64_t gold = Has(ResourceType::Cash), sapphires = Has(ResourceType::Gold);
    // References to list slots, not copies, so the checks after a purchase read the packs as they
    // then are.
    auto &tenth = panel->resourceItems[0], &rest = panel->resourceItems[2];
    ASSERT_EQ(tenth->Amount(), 300);
    EXPECT_EQ(rest->Amount(), 500);
    Buy(tenth);
    EXPECT_EQ(Has(ResourceType::Cash), gold + 300);
    EXPECT_EQ(Has(ResourceType::Gold), sapphires - tenth->Price());
    // The third pack sells whatever still fits: 500 at first, and after the 300 just bought 500 -
    // 300 = 200.
    EXPECT_EQ(rest->Amount(), 200) << "what is left to fill";

    // Four more make five purchases in all, the number this headquarters level allows.
    for (int i = 0; i < 4; i++) Buy(tenth);
    EXPECT_TRUE(scene.Window<UIWindowConfirmPurchaseArmoryGoldOil>()->isOpen()) << "the last one brings a gift";
    // Five packs of 300 give 1500 and the gift adds 600, so 2100 in total. The gift arrives
    // although only 500 would fit by purchase at the start.
    EXPECT_EQ(Has(ResourceType::Cash), gold + 5 * 300 + 600);
    EXPECT_TRUE(tenth->IsLocked());
    EXPECT_TRUE(panel->goldRewards->infoFinished->IsSelfActive());
}

TEST_F(Armory, TakesItsTipsFromTheTabsWithAnyPress) {
    auto view = Open(4);
    scene.Tap(scene.Find<UIGameButton>("reward"));
    scene.Wait(0.2f);
    ASSERT_TRUE(view->resources->goldRewards->infoReward->IsActive());
    // This tab is open already, so the tap changes no page; the tip has to vanish because of the
    // press itself.
    scene.Tap(view->tabs->GetTabByIndex(4));
    scene.Wait(0.2f);
    // Asks for the tip's own state, which shows that it was closed and not just hidden along with
    // a parent.
    EXPECT_FALSE(view->resources->goldRewards->infoReward->IsSelfActive());
}

TEST_F(Armory, SellsABuilderOnceAndShieldsWithAPause) {
    auto view = Open(0);
    auto builder = view->Object()->GetBelow<UIArmoryFeatured>()->resourceItems[0];
    scene.Tap(builder);
    scene.Wait();
    EXPECT_FALSE(scene.Find<UIGameButton>("accept")) << "there are too few sapphires";
    Give(1000);
    // Read after the failed attempt and just before the purchase, so the difference of one can
    // come only from this pack.
    int before = Player::Current()->TotalWorkers();
    Buy(builder);
    EXPECT_EQ(Player::Current()->TotalWorkers(), before + 1);
    EXPECT_TRUE(builder->IsLocked());
    EXPECT_FALSE(view->tabs->GetTabByIndex(0)->_noticeTab->IsActive());

    scene.Tap(view->tabs->GetTabByIndex(5));
    scene.Wait();
    auto& shields = view->Shields->resourceItems;
    Buy(shields[0]);
    // 24 hours are 86,400 seconds; the tolerance of 5 covers the time that passes in the waits of
    // the purchase.
    EXPECT_NEAR(UIShield::Instance->ShieldTimeLeft, 86400, 5);
    EXPECT_EQ(Velmo::Game::HomeData->shield_type, "bundle-shield-24h") << "the overview's bar begins full";
    EXPECT_TRUE(shields[0]->contentCooldown->IsActive());
    EXPECT_TRUE(UIShield::Instance->ShieldHasCoolDown(shields[0]->Id())) << "the other shops know it, too";
    Buy(shields[1]);
    EXPECT_TRUE(shields[2]->IsLocked()) << "no shield lasts longer";
    // Moves the end of the pause to one second from now in the kept record. The wait of 2.5
    // seconds leaves room for that second and for a later refresh to take the countdown away.
    ArmoryPacks::Keep("shields", shields[0]->Id())->packageCooldown = TimeHelper::GameTimestamp() + 1000;
    scene.Wait(2.5f);
    EXPECT_FALSE(shields[0]->contentCooldown->IsActive());

    double left = UIShield::Instance->ShieldTimeLeft;
    App::Step(3600);  // the phone slept
    // An hour's step must take the whole 3600 seconds off the shield, even though it comes as one
    // jump and not frame by frame.
    EXPECT_NEAR(UIShield::Instance->ShieldTimeLeft, left - 3600, 1) << "it protects no longer than on the server";
}

TEST_F(Armory, TellsAboutABuildingAndLetsThePlayerPlaceIt) {
    auto shelf = Open(1)->buildings;
    scene.Tap(scene.Find<UIGameButton>("trapsButton"));
    scene.Wait();
    EXPECT_EQ(shelf->tabs->CurrTabIndex(), 4);
    scene.Tap(scene.Find<UIGameButton>("defensesButton"));
    scene.Wait();
    auto badges = NotificationRegistry::Instance;
    // A made-up badge for item 9001 that opening the decorations and then leaving the shop has to
    // clear.
    badges->AddDecorationNotification("9001");
    shelf->OpenDecorations();
    GameUI::CloseAllWindows();
    // The fallback is 0 as well, so the check holds whether the entry was set to zero or removed.
    EXPECT_EQ(badges->NotificationLibrary.Get("BuildItem/9001", 0), 0) << "it was seen last";
    // Closing all windows ended the earlier visit, so the panel is fetched anew.
    shelf = Open(1)->buildings;
    auto wall = As<ShopBuildingItem>(shelf->shopSections[2]->SectionItems()[0]);
    // No card has been tapped in this visit: the details already show the first defence by
    // themselves.
    EXPECT_EQ(shelf->buildingDetails.Data, wall->_buildingData);
    auto turret = As<ShopBuildingItem>(shelf->shopSections[2]->SectionItems()[1]);
    scene.Tap(turret);
    scene.Wait();
    EXPECT_TRUE(shelf->buildingDetails.limitation->IsActive()) << "one stands already";
    scene.Tap(wall);
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("buildButton"));
    scene.Wait();
    // Placing happens on the map, so building has to close every window and leave the accept
    // button of the placement waiting.
    EXPECT_FALSE(GameUI::IsAnyWindowOpen());
    EXPECT_TRUE(WorldMoveHolder::Instance->ButtonAccept->IsActive());
}

TEST_F(Armory, SaysOnACardWhyABuildingHasToWait) {
    Realm& server = scene.Server();
    // Takes the gold on the server and then restarts, so the game loads the smaller purse from the
    // start. What is left is too little for a wall.
    server.Run([&] { Purse::Take(server.FindPlayer(scene.PlayerId()), ResourceType::Cash, 2495); });
    scene.Restart();
    auto view = Open(1);
    scene.Tap(scene.Find<UIGameButton>("defensesButton"));
    scene.Wait();
    // Finds a card by its visible title, skipping cards without one. A missing card throws with
    // its name, which tells more than a null pointer further on.
    auto card = [&](const char* name) {
        for (auto* item : view->Object()->GetAllBelow<ShopBuildingItem>())
            if (item->TitleText && item->TitleText->Text() == name) return Ptr<ShopBuildingItem>(item);
        throw Error(std::string("nobody offers a ") + name);
    };
    EXPECT_EQ(card("Mortar")->BuildingErrorText->Text(), "Headquarters level 3");
    EXPECT_FALSE(card("Mortar")->AvailableBanner->IsActive());
    EXPECT_TRUE(card("Wall")->AvailableBanner->IsActive());
    // Too little gold only colours the price; the wall is still marked as available. A
    // headquarters level that is too low, as with the mortar, takes the banner away.
    EXPECT_EQ(card("Wall")->DescriptionText->GetColor(), Database::Colors()->insufficientFunds());
}

TEST_F(Armory, SellsByTheNewLevelWhenTheHeadquartersIsReady) {
    Realm& server = scene.Server();
    server.Run([&] {
        ServerPlayer& player = server.FindPlayer(scene.PlayerId());
        // The upgrade gets the same 10 that the test later waits for, so it runs out while the
        // armory is open.
        Processes::Start(player, "UPGRADE", player.Get<HomeState>().buildings[0].uniqueId, 10);
    });
    scene.Restart();
    auto view = Open(1);
    // Counts afresh at each call: a card is locked when its error text is not empty. The same
    // question can thus be asked before and after the upgrade.
    auto locked = [&] {
        return view->buildings->shopSections[2]->SectionItems().Where(
            [](auto& card) { return !card->BuildingErrorText->Text().empty(); });
    };
    int before = locked().Count();
    scene.Wait(10);
    // The window was not reopened in between, so the cards must have followed the new level on
    // their own.
    EXPECT_LT(locked().Count(), before);
    scene.Tap(view->tabs->GetTabByIndex(4));
    scene.Wait();
    int64_t gold = Has(ResourceType::Cash);
    Buy(view->resources->resourceItems[0]);
    // Only asks for more gold, not for a fixed sum, because the size of a pack may differ at the
    // new level.
    EXPECT_GT(Has(ResourceType::Cash), gold);
}

TEST_F(Armory, SellsWhatAPaymentLacks) {
    auto missing = scene.Window<UIWindowBuyResources>();
    // Asks for a payment that is larger than the purse by exactly the given amount, then presses
    // buy. The answer is set anew each time and before opening, so each payment reports its own
    // result as paid yes or paid no.
    auto ask = [&](int64_t more) {
        missing->SetResponse(InterfaceScene::Answer("paid"));
        missing->Open(ResourceType::Cash, Has(ResourceType::Cash) + more);
        scene.Wait(0.5f);
        scene.Tap(scene.Find<UIGameButton>("buy"));
        scene.Wait(0.5f);
    };
    int64_t gold = Has(ResourceType::Cash);
    ask(400);
    EXPECT_EQ(Has(ResourceType::Cash), gold + 400);
    EXPECT_TRUE(Contains(TestGround::Told(), "paid yes"));
    EXPECT_FALSE(missing->isOpen());

    // More than the storage can take, so nothing is bought and the payment stays undecided. Only
    // closing the window turns it into a no.
    ask(1000);
    EXPECT_TRUE(missing->isOpen()) << "there is no room for that much";
    missing->Close();
    EXPECT_TRUE(Contains(TestGround::Told(), "paid no"));

    ask(1'000'000);  // costs more sapphires than there are
    ASSERT_TRUE(scene.Window<UIWindowBuyRubies>()->isOpen());
    // The earlier no must not turn up here, so this relies on Told() giving only what was said
    // since the last call. While the sapphires are being bought the payment has no answer yet.
    EXPECT_FALSE(Contains(TestGround::Told(), "paid"));
    auto packs = scene.Window<UIWindowBuyRubies>()->view->Object()->GetAllBelow<UIArmoryResourcePack>();
    int64_t sapphires = Has(ResourceType::Gold);
    Buy(packs[0]);
    // Accepting only brings up the store; this plays the customer who pays.
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(1);
    EXPECT_EQ(Has(ResourceType::Gold), sapphires + 100);
    // The new sapphires finish the gold purchase that was waiting, and with it the payment,
    // without another tap.
    EXPECT_TRUE(Contains(TestGround::Told(), "paid yes"));
}
