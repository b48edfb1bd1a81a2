/*
 * Plays through the shop from the outside: taps buttons, answers for the platform's store, and
 * compares what the game shows with what its own server has recorded. The fixture holds the scene
 * and the steps that tests repeat, such as reaching a headquarters level, paying or opening a
 * section. Most tests prepare the player on the server, act in the interface and then wait,
 * because purchases and changes need time to travel both ways. Restarts check that the result was
 * really kept, and also move the clock to the end of an offer.
 */
#include "engine/platform/Store.h"

#include "engine/draw/Graphics.h"
#include "engine/files/Settings.h"
#include "engine/scene/Templates.h"
#include "engine/ui/ScreenPicture.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIShield.h"
#include "game/shop/Briefcases.h"
#include "game/shop/GrowthFund.h"
#include "game/shop/MarketItem.h"
#include "game/shop/MarketLists.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/ShopItemButtons.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIPackIcon.h"
#include "game/shop/UIRechargePack.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/shop/UIWindowPackPopup.h"
#include "game/shop/UIWindowShop.h"
#include "game/shop/UIWindowVIP.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/shop/ValueBundles.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Offers.h"

using engine::Store;
using engine::StoreAnswer;

namespace {
// The shop with a finger, the platform's store, and the game's own server.
class StoreRoad : public ::testing::Test {
protected:
    // Changes the player on the server's side, as if it happened without the client. The wait
    // afterwards lets the news arrive before the test goes on.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        Realm& server = scene.Server();
        server.Run([&] { change(server.FindPlayer(scene.PlayerId())); });
        scene.Wait();
    }
    void Reach(int headquarters) {
        Change([&](ServerPlayer& player) {
            // The level is set directly, without an upgrade that takes time, so the event has to
            // be reported by hand for whatever waits for it. The first building is taken to be the
            // headquarters.
            player.Edit<HomeState>().buildings[0].level = headquarters;
            player.Did("UPGRADE_BUILDING", 1, Json::Object("id", 5000, "level", headquarters));
        });
        // The client starts again and so loads the changed home as a whole.
        scene.Restart();
        scene.Wait(1);
    }
    void Tap(const std::string& button, float wait = 0.6f) {
        auto found = scene.Find<UIGameButton>(button);
        // Names the missing button and leaves only this method, so the test goes on with its next
        // step.
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    void Pay(Ptr<Component> button) {
        scene.Tap(button);
        // The store must have been asked before it can answer. The longer wait after the answer
        // leaves time for the server to give the goods.
        scene.Wait(0.6f);
        Store::Answer(StoreAnswer::Pay);
        scene.Wait(1);
    }
    void Pay(const std::string& button) { Pay(scene.Find<UIGameButton>(button)); }
    Ptr<UIShopView> Shop() { return scene.Window<UIWindowShop>()->ViewInstance<UIShopView>(); }
    void OpenTab(int index) {
        for (auto& tab : Shop()->IntantiatedTabs)
            if (tab->Index() == index) {
                scene.Tap(tab);
                return scene.Wait(1);
            }
        FAIL() << "no section " << index;
    }
    // Gives null if no such icon is there, which tests use to see that an offer has gone.
    Ptr<UIPackIcon> Icon(const std::string& id) {
        for (auto* one : scene.root->GetAllBelow<UIPackIcon>())
            if (one->packID() == id) return one;
        return nullptr;
    }
    // Sapphires are kept as the resource Gold, here as well as on the server.
    int64_t Sapphires() { return CashManager::ResorceAmount(ResourceType::Gold); }
    void AgreesWithTheServer() {
        // An answer may still be on its way, so the comparison waits for it first.
        scene.Wait(1);
        Change([&](ServerPlayer& player) {
            EXPECT_EQ(Sapphires(), Purse::Amount(player, ResourceType::Gold));
            // Goes through the server's items, so something missing or miscounted in the client is
            // found. An item that only the client has isn't looked at.
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << id;
        });
    }

    // VELMO_PICTURES=1 takes one of each step.
    void Picture(const char* name) {
        // Waits even when no pictures are taken, so a test runs through the same steps in both
        // cases.
        scene.Wait();
        if (pictures) engine::Graphics::SavePicture(Format("out/store-{0}.png", name));
    }

    // In the season of the packs that the tests buy.
    struct Season {
        // Members are built in the order of their declaration. The clock is therefore set before
        // the scene below starts and decides which packs are in season.
        Season() { Clock::SetUtcNow({2026, 12, 20}); }
    } season;
    // Without the variable the right side isn't evaluated and graphics aren't started here. With
    // it, they start before the scene does, and pictures are taken only if there is something to
    // draw with.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1920,
                                                                             1080) != engine::GraphicsMode::Headless;
    InterfaceScene scene;
};
}  // namespace

TEST_F(StoreRoad, SellsOffersFromTheHomeScreen) {
    Reach(2);
    Picture("home");
    scene.Tap(Icon("d_starter_spec_offer"));
    scene.Wait(1);
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::StarterOffer);
    Picture("starter");
    // Read just before paying, so that the difference is the content of this pack alone.
    int64_t before = Sapphires();
    Pay("buttonBuy");
    Picture("starter-bought");
    EXPECT_EQ(Sapphires(), before + 300);
    AgreesWithTheServer();
    scene.Window<UIWindowShop>()->Close();
    EXPECT_FALSE(Icon("d_starter_spec_offer")) << "it is gone from the home screen";
    // The state now comes from the server anew, which would show a purchase that only the client
    // had noted.
    scene.Restart();
    AgreesWithTheServer();

    // A season's pack is sold three times, then the next one comes.
    scene.Tap(Icon("d_xmas_1"));
    scene.Wait(1);
    for (int i = 0; i < 3; i++) Pay("buttonBuy");
    AgreesWithTheServer();
    EXPECT_TRUE(Icon("d_xmas_2"));
    EXPECT_EQ(Shop()->Object()->GetBelow<ShopPackItem>()->packID(), "d_xmas_2");
    // The argument is in minutes: 60 * 24 * 30 is 30 days, so the clock goes from 20 December to
    // 19 January.
    scene.Restart(60 * 24 * 30);
    scene.Wait(1);
    EXPECT_FALSE(Icon("d_xmas_2")) << "the season is over";

    // Who was away for long is offered a pack, in a window of its own.
    scene.Tap(Icon("d_welcome_back"));
    scene.Wait(1);
    Picture("welcome-back");
    // Read again, since the packs bought in between changed the amount.
    before = Sapphires();
    Pay("buttonBuy");
    EXPECT_EQ(Sapphires(), before + 400);
    EXPECT_FALSE(Icon("d_welcome_back"));
    AgreesWithTheServer();
}

TEST_F(StoreRoad, ShowsTheHeadquartersThatAPackIsFor) {
    auto headquarters = Database::Buildings()->mainBaseData();
    for (int level = 3; level <= headquarters->levelCount(); level++) {
        // The file is named after the visual level, which needn't be the same number as the level.
        // The loop follows levelCount, so levels added later are checked as well.
        auto look = Format("models/headquarters_{0}", headquarters->GetLevelData(level)->VisualLevel());
        EXPECT_EQ(UIPackIcon::PictureOf(Format("d_hq_{0}", level)),
                  As<Sprite>(engine::Templates::FindAsset(look, typeid(Sprite))))
            << level;
    }
}

TEST_F(StoreRoad, SellsEachKindOfPackThatTheShopHas) {
    Change([](ServerPlayer& player) {
        player.Edit<PerkState>().vipPoints = 400;  // level 3
        // Pays for the two cases bought with sapphires further down, at 80 each.
        Purse::Grant(player, ResourceType::Gold, 1000);
    });
    // Both levels are reached one after the other, so that the pack for level 3 is still open when
    // the one for level 4 begins.
    Reach(3);
    Reach(4);
    scene.Tap(Icon("d_hq_3"));  // the shop has the next one by now
    scene.Wait(1);
    EXPECT_EQ(scene.Window<UIWindowPackPopup>()->data->PackageId(), "d_hq_3");
    Picture("level-before");
    scene.Window<UIWindowPackPopup>()->Close();
    scene.Wait(1);
    Tap("shop");
    Picture("armory");
    Tap("offers");
    Picture("first");
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::Vip);
    Pay("buttonBuy");
    OpenTab(ShopPages::Headquarters);
    Picture("headquarters");
    Pay("buttonBuy");
    AgreesWithTheServer();
    OpenTab(ShopPages::Headquarters);
    // Buying the pack for level 4 leaves the one for level 3, and the section now shows that.
    EXPECT_EQ(Shop()->CurrentOffer, "d_hq_3") << "the earlier one is still for sale";

    OpenTab(ShopPages::ValueBundles);
    Picture("bundles");
    auto& bundle = Shop()->_valueBundlesContent->listOfItems[0];
    Pay(bundle->buttonBuy);
    // The same card is looked at before and after: once its bundle is bought, it holds the next
    // one.
    EXPECT_EQ(bundle->assignedData->packageId, "d_combat_pack_2") << "a better one follows";
    AgreesWithTheServer();

    OpenTab(ShopPages::Sapphires);
    Picture("sapphires");
    int64_t before = Sapphires();
    Pay("pack1");
    EXPECT_EQ(Sapphires(), before + 100);

    OpenTab(ShopPages::GrowthFund);
    Picture("growth");
    Pay("buttonBuy");
    // Taken after the fund was paid, so that only the claim can raise it.
    before = Sapphires();
    Tap("claimButton");
    EXPECT_GT(Sapphires(), before);
    Picture("growth-claimed");
    AgreesWithTheServer();

    OpenTab(ShopPages::Recharge);
    Picture("recharge");
    // The server counts the purchase while the section is open. The next check sees that the shown
    // pack has the player's new data without being opened again.
    Change([](ServerPlayer& player) { Offers::CountBoughtSapphires(player, 7); });  // a late purchase
    scene.Wait(1);
    EXPECT_EQ(Shop()->Object()->GetBelow<UIRechargePack>()->UserData, Player::RechargePackData());
    Tap("collectButton");
    Picture("recharge-claimed");
    AgreesWithTheServer();

    OpenTab(ShopPages::Briefcases);
    Picture("briefcases");
    Pay("packBuyButton");
    EXPECT_FALSE(Shop()->_briefcasesContent->_packBuyButton->IsActive()) << "again next week";
    // The first card gives its case for free, and the 4 seconds let it open.
    scene.Tap(Shop()->_briefcasesContent->cards[0]->_btnGetFree->Rect());
    scene.Wait(4);
    Picture("case");
    Tap("buttonCollect");
    // Stays the same for both cases: after the first 80 are gone, after the second 2 * 80 = 160.
    before = Sapphires();
    scene.Tap(Shop()->_briefcasesContent->cards[1]->_btnBuy->Rect());
    scene.Wait(0.6f);
    // Buying with sapphires asks first, and this button agrees.
    Tap("buttonYellow", 4);
    EXPECT_EQ(Sapphires(), before - 80);
    Picture("case-bought");
    Tap("buttonOpenAnother");
    Tap("buttonYellow", 4);
    EXPECT_EQ(Sapphires(), before - 160);
    Tap("buttonCollect");
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::Briefcases) << "the shop waits behind the case";
    AgreesWithTheServer();
    scene.Restart();
    AgreesWithTheServer();
}

TEST_F(StoreRoad, TurnsTheWheelAndFindsDeals) {
    Reach(4);
    Change([](ServerPlayer& player) {
        player.Edit<HomeState>().buildings.Add({5502, "market", 900});
        // This is the case that the own cases show and open later.
        Purse::GrantItem(player, "4g2gjvs6pmpw", 1);
        Purse::Grant(player, ResourceType::Gold, 2000);
    });
    scene.Restart();
    scene.Window<UIWindowShop>()->Open(ShopPages::Briefcases);
    scene.Wait(1);
    Tap("wheel", 1);
    Picture("wheel");
    Tap("buttonFreePoints");
    Tap("thanks");
    EXPECT_EQ(scene.Find<Label>("textStreak")->Text(), "Day 1 in a row");
    // The points were added by a tap in the client, so the server must have reached the same
    // number.
    Change([](ServerPlayer& player) { EXPECT_EQ(player.Get<PerkState>().vipPoints, Player::Vip()->vipPoints); });
    // Moves on to the wheel of another level, where the spin must change nothing. The free turn is
    // still there afterwards and is used on the player's own wheel.
    Tap("after", 1);
    Tap("buttonSpin", 1);
    EXPECT_TRUE(Player::Vip()->freeChestReady) << "only the own level's wheel turns";
    Tap("before", 1);
    // The wheel takes some seconds to stop. The prize is compared with the server here, before it
    // is opened, and again after.
    Tap("buttonSpin", 7);
    Picture("wheel-stopped");
    AgreesWithTheServer();
    Tap("buttonOpenPrize", 3);
    Picture("wheel-prize");
    AgreesWithTheServer();
    Tap("buttonCollect", 1);
    GameUI::GetWindow<UIWindowVIP>()->Back();
    scene.Wait(1);
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::Briefcases) << "where the way to the wheel began";

    Tap("ownCases", 1);
    Picture("own-cases");
    Tap("open", 1);
    Tap("next", 3);  // on "Tap for the next one"
    Picture("own-case");
    Tap("buttonCollect", 1);
    AgreesWithTheServer();
    Tap("shop", 1);
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::Briefcases);
    Tap("itemStore", 1);
    Picture("deals");
    for (auto* deal : scene.root->GetAllBelow<NewShopItem>()) {
        // One deal is enough, and it must be one for sapphires, since those were granted above.
        if (deal->_assignedData->Resource() != ResourceType::Gold) continue;
        scene.Tap(deal->buttonBuy);
        scene.Wait(0.6f);
        // Some purchases ask first and others go through at once, so the button is pressed only if
        // it is there.
        if (scene.Find<UIGameButton>("buttonYellow")) Tap("buttonYellow", 1);
        EXPECT_TRUE(deal->_assignedData->isBought);
        break;
    }
    AgreesWithTheServer();
    auto sections = scene.root->GetBelow<UINewShopView>()->Object()->GetBelow<ScrollView>();
    // A tap goes to a place on the screen, so the template has to be scrolled into view first.
    sections->Reveal(scene.Find<UIButtonShopShield>("shieldTemplate")->Object()->Rect());
    scene.Wait();
    Picture("supplies");
    int64_t oil = CashManager::ResorceAmount(ResourceType::Flowers);
    scene.Tap(scene.Find<UIButtonShopResource>("refillTemplate"));
    scene.Wait(1);
    Tap("buy", 1);
    EXPECT_GT(CashManager::ResorceAmount(ResourceType::Flowers), oil);
    AgreesWithTheServer();
    scene.Tap(scene.Find<UIButtonShopShield>("shieldTemplate"));
    scene.Wait(1);
    Tap("buttonYellow", 1);
    // The time left is in seconds: 2 * 86400 is two days, and the shield must last longer than
    // that.
    EXPECT_GT(UIShield::Instance->ShieldTimeLeft, 2 * 86400);
    AgreesWithTheServer();
    scene.Window<UIWindowNewShop>()->Open();
    scene.Wait(1);
    sections = scene.root->GetBelow<UINewShopView>()->Object()->GetBelow<ScrollView>();
    sections->SetVerticalPosition(0);
    scene.Wait();
    Picture("market");
    Tap("holderButton");
    Tap("buttonYellow", 1);
    AgreesWithTheServer();
    scene.Restart();
    AgreesWithTheServer();
}

TEST_F(StoreRoad, GivesWhatWasPaidForOnceWhateverHappens) {
    Reach(2);
    scene.Window<UIWindowShop>()->Open("d_starter_spec_offer");
    scene.Wait(1);
    int64_t before = Sapphires();
    Tap("buttonBuy");
    Store::Answer(StoreAnswer::Cancel);
    scene.Wait(1);
    // Cancelling at the store must neither give anything nor block the next attempt.
    EXPECT_EQ(Sapphires(), before);

    // From here on the server refuses while the store has already taken the payment.
    scene.Refuses("BuyPack", "SERVER_ERROR");
    Pay("buttonBuy");
    // Paid a second time before the first was delivered. Even so, 300 must arrive once in the end
    // and not 600.
    Pay("buttonBuy");  // in a hurry
    EXPECT_EQ(Sapphires(), before);
    scene.Answers("BuyPack", {});  // the server answers again
    // Nothing is tapped in these 20 seconds: the game has to try the delivery again by itself.
    scene.Wait(20);
    EXPECT_EQ(Sapphires(), before + 300);
    AgreesWithTheServer();

    scene.Window<UIWindowShop>()->Open("d_xmas_1");
    scene.Wait(1);
    Tap("buttonBuy");
    Store::Answer(StoreAnswer::Lose);  // it was paid all the same
    scene.Wait(1);
    // The client never heard of the payment, so the amount is unchanged until the next start.
    EXPECT_EQ(Sapphires(), before + 300);
    // The first start brings the 250 of the lost purchase, and the second must not bring them
    // again.
    for (int start = 0; start < 2; start++) {
        scene.Restart();
        scene.Wait(5);
        EXPECT_EQ(Sapphires(), before + 300 + 250);
        AgreesWithTheServer();
    }
}

TEST_F(StoreRoad, RenewsTheMarketAndLeadsToEachOffer) {
    Change([](ServerPlayer& player) {
        // The rank is set before Reach, which restarts the client, so the offer for the league is
        // there when the window opens.
        player.EditFace().rank = 1500;
        player.Edit<HomeState>().buildings.Add({5502, "market", 900});
    });
    Reach(3);
    auto open = [&] {
        scene.Window<UIWindowNewShop>()->Open();
        scene.Wait(1);
        return scene.Window<UIWindowNewShop>()->ViewInstance<UINewShopView>();
    };
    auto store = open();
    int league = store->offerIds.IndexOf("d_league_3");
    store->offers->scrollView->simulatingScroll = true;
    store->offers->scrollView->scrollPositionController->ScrollTo(league, 0.1f);
    scene.Wait();
    // The position is taken once and both taps go there. The second one lands on the same spot
    // whatever has opened over the button by then.
    Vector2 button = scene.Find<UIGameButton>("offer")->Object()->Rect()->ScreenPosition();
    for (int hurry = 0; hurry < 2; hurry++) engine::Finger().Tap(button);
    scene.Wait(1);
    ASSERT_TRUE(scene.Window<UIWindowPackPopup>()->isOpen()) << "the second tap closed what the first one opened";
    EXPECT_EQ(scene.Window<UIWindowPackPopup>()->data->PackageId(), "d_league_3") << "the shop doesn't list it";

    std::string goods = store->marketItems[0]->itemData->id;
    int64_t end = store->marketTimer->timestamp_saved;
    // Restarts 12 seconds before the goods change: the difference in milliseconds over 60000 is in
    // minutes, and 0.2 minutes are 12 seconds. With 10 minutes left it skips 9.8.
    scene.Restart(float(end - TimeHelper::GameTimestamp()) / 60000 - 0.2f);
    scene.Wait(1);
    store = open();
    EXPECT_EQ(store->marketItems[0]->itemData->id, goods);
    // Opens the question whether to buy the present goods and leaves it unanswered while they are
    // replaced.
    store->marketItems[0]->OnPurchaseVip();
    scene.Wait(12);
    // Others may ask the server at the same moment.
    for (int i = 0; i < 20 && store->marketTimer->timestamp_saved <= end; i++) scene.Wait(1);
    EXPECT_GT(store->marketTimer->timestamp_saved, end);
    int64_t sapphires = CashManager::ResorceAmount(ResourceType::Gold);
    // Agrees to the old question. The price belongs to goods that are gone, so nothing may be
    // taken.
    Tap("buttonYellow", 1);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), sapphires) << "nobody agreed to what is there now";
}

TEST_F(StoreRoad, FollowsWhatHappensWhileItIsOpen) {
    Change([](ServerPlayer& player) { player.Edit<PerkState>().vipPoints = 400; });
    Reach(3);
    // An offer begins while the line is cut.
    Realm& server = scene.Server();
    // The real sender is kept and one that drops everything takes its place, so the news of the
    // offer can't reach the client.
    auto send = std::exchange(server.send, [](auto&, auto&, auto&) {});
    server.Leave(scene.PlayerId());
    Change([](ServerPlayer& player) {
        player.EditFace().rank = 1500;
        player.Did("MULTIPLAYER_BATTLE", 1, Json::Object("stars", 1));
    });
    // Put back before joining, since what the server sends on joining has to get through.
    server.send = send;
    server.Join(scene.PlayerId());
    scene.Wait(3);
    ASSERT_TRUE(Icon("d_league_3"));

    // It ends while it is looked at.
    auto left = [](const char* offer) {
        // Converts the seconds that remain into the minutes that Restart takes.
        return float(Player::ShopPacksData->GetOfferPackByID(offer)->TimeRemaining()) / 60;
    };
    // Leaves 12 seconds. The window opens within 2 of them, and the wait of 15 goes past the end
    // while it is being looked at.
    scene.Restart(left("d_league_3") - 0.2f);
    scene.Wait(1);
    scene.Window<UIWindowPackPopup>()->OnOpenWithPackID("d_league_3");
    scene.Wait(1);
    ASSERT_TRUE(scene.Window<UIWindowPackPopup>()->isOpen());
    scene.Wait(15);
    EXPECT_FALSE(scene.Window<UIWindowPackPopup>()->isOpen());

    // The headquarters is ready.
    Change([](ServerPlayer& player) {
        // An upgrade of 15 seconds, which finishes while the shop is open.
        Processes::Start(player, "UPGRADE", player.Get<HomeState>().buildings[0].uniqueId, 15);
    });
    scene.Restart();
    GameUI::CloseAllWindows();
    scene.Window<UIWindowShop>()->Open(ShopPages::GrowthFund);
    scene.Wait(1);
    // The fund is bought first, so that the headquarters level is the only thing the claim still
    // waits for.
    Pay("buttonBuy");
    auto& level4 = Shop()->Object()->GetBelow<UIGrowthDeal>()->_columns[2];
    EXPECT_FALSE(level4->_claimButton->IsActive());
    scene.Wait(15);
    // The section wasn't opened again in between, so the column must have noticed the new level by
    // itself.
    EXPECT_TRUE(level4->_claimButton->IsActive());

    // Who comes back from elsewhere finds the same section.
    OpenTab(ShopPages::Briefcases);
    Tap("itemStore", 1);
    Tap("close", 1);
    EXPECT_EQ(Shop()->CurrentOpenSection, ShopPages::Briefcases);
}

// It may be older than the server's content.
TEST_F(StoreRoad, ShowsDealsWhoseItemItDoesNotKnow) {
    // The first deal has a name but holds an item that the game doesn't know. The second has no
    // name and a known item. Neither may be dropped or stop the list from filling.
    Json day = Json::Parse(R"({ "items": [
        { "itemId": "a", "itemName": "Moon dust", "currency": "rubies", "price": 3, "items": ["no-such-item"] },
        { "itemId": "b", "currency": "rubies", "price": 3, "items": ["92"], "itemsAmount": 2 } ] })");
    // The end is in milliseconds, and 86,400,000 of them make one day, so the deals still run when
    // the window opens.
    day.Set("endDate", scene.Server().clock.Now() + 86'400'000);
    Json days = Json::List();
    days.Add(day);
    // The answer has to be in place before the window opens and asks for the deals.
    scene.Answers("GetShopDeals", Json::Object("dailyDeals", days));
    scene.Window<UIWindowNewShop>()->Open();
    scene.Wait();
    auto shown = scene.Window<UIWindowNewShop>()->ViewInstance<UINewShopView>()->dailySection->items;
    // Stops the test here if the number is wrong, because the next line reads the first element.
    ASSERT_EQ(shown.Count(), 2);
    EXPECT_EQ(shown[0]->textItemName->Text(), "Moon dust");
}

TEST_F(StoreRoad, TellsHowLongMarketOffersRun) {
    auto row = Templates::Make<ScrollRectOffers_Cell>("ui/market/Offer", scene.hub->PopupParent->Object());
    ScrollRectOffers_ItemData offer{"Anna", 1500, 20000};
    const std::pair<int64_t, const char*> times[] = {
        {-1, "No end"}, {3 * 86400, "Ends in 3 days"}, {5400, "Ends in 2 hours"}, {50, "Ends in 50 seconds"}};
    for (auto& [seconds, text] : times) {
        // Half a second is taken off to show that times are rounded up: 49.5 seconds read as 50,
        // and an hour and a half as 2 hours. An end of -1 means that there is none.
        offer.ExpireTime = seconds < 0 ? -1 : TimeHelper::GameTimestamp() + seconds * 1000 - 500;
        row->UpdateContent(offer);
        // The row writes its time when a frame passes, not when it gets its content.
        App::Step(0.01f);
        EXPECT_EQ(row->textExpire->Text(), text);
    }
    // Who asks the server before the end is told that it still runs.
    int ended = 0;
    offer.OnItemExpire = [&] { ended++; };
    for (int64_t left : {900, 0}) {
        offer.ExpireTime = TimeHelper::GameTimestamp() + left;
        row->UpdateContent(offer);
        App::Step(0.01f);
        // With 900 milliseconds left nothing may be called yet, although that is under a second.
        // At 0 the count must be exactly 1.
        EXPECT_EQ(ended, left == 0);
    }
}

TEST_F(StoreRoad, EachSectionFitsOnEveryScreenInEveryLanguage) {
    for (auto [width, height] : {std::pair(2340, 1080), std::pair(1080, 2340), std::pair(2048, 1536)})
        for (std::string language : {"EN", "AR"}) {
            engine::Graphics::Resize(width, height);
            engine::Settings::SetText("language", language);
            Change([](ServerPlayer& player) { player.Edit<PerkState>().vipPoints = 400; });
            // Restarts the client after the screen and the language were changed, so the whole
            // interface is built for them.
            Reach(4);
            scene.Window<UIWindowShop>()->Open(ShopPages::Top);
            scene.Wait(1);
            // The shop and its tabs are asked for anew in each round, so no pointer is kept across
            // the opening of a section.
            for (int tab = 0; tab < Shop()->IntantiatedTabs.Count(); tab++) {
                int index = Shop()->IntantiatedTabs[tab]->Index();
                scene.Window<UIWindowShop>()->OpenSectionByIndex(index);
                scene.Wait(1.5f);
                std::string where = Format("{0}-{1}-{2}", index, width, language);
                // Each fault is added without stopping, so one run lists them for all screens and
                // languages. The text in front tells where, such as "3-1080-AR" for section 3.
                for (auto& fault : engine::ScreenPicture::Faults(Shop()->Object()))
                    ADD_FAILURE() << where << ": " << fault;
                Picture(where.c_str());
            }
        }
}
