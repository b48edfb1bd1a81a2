/*
 * Plays through the market on the real screens by tapping named buttons, while a server in the
 * same test answers. Each test begins with Arrive, which gives the player rubies and opens the
 * market. Other players have no screen: Neighbour creates them, and Ask and Buy send their
 * requests straight to the server. Taps build on the screen that the step before has opened, so
 * their order can't be changed, and Await bridges the time until answers and pushes have reached
 * the client.
 */
#include "engine/draw/Camera.h"
#include "engine/ui/DropDown.h"
#include "game/boot/GameLogic.h"
#include "game/boot/StartRoad.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomeControls.h"
#include "game/layout/LandPlotManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/market/MarketCharts.h"
#include "game/market/MarketConsumables.h"
#include "game/market/MarketFilters.h"
#include "game/market/MarketMyItems.h"
#include "game/market/RemoteImages.h"
#include "game/market/SkinLogic.h"
#include "game/market/UIWindowListForSale.h"
#include "game/market/UIWindowSelectDecoration.h"
#include "game/market/UIWindowTopOwner.h"
#include "game/market/UIWindowViewItemDetail.h"
#include "game/market/UIWindowViewProfile.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Purse.h"

// From the base to the market and back, with a finger, beside the real server.
namespace {
class MarketRoad : public StartRoad {
protected:
    MarketRoad() : StartRoad("market") {}

    static Ptr<UserMarketPlaceManager> Market() { return GameLogic::Instance()->UserMarketPlaceManager; }
    // May be null while the window is still building its view, which is why waits test Detail()
    // before they look into it.
    static Ptr<UIViewItemDetail> Detail() {
        return GameUI::GetWindow<UIWindowViewItemDetail>()->ViewInstance<UIViewItemDetail>();
    }
    // Reads the client's own count and not the server's purse, so a test on it also proves that
    // the change has reached the player.
    static int64_t Rubies() { return CashManager::RubiesContainer()->current(); }
    // Somebody with rubies, who asks for one thing after the other.
    std::string Neighbour() {
        // Only the id leaves the lambda; later requests name the player by it and never hold on to
        // the server's object.
        std::string id;
        server->With([&](Realm& realm) {
            realm.Run([&] {
                auto& player = realm.CreatePlayer();
                Purse::Grant(player, ResourceType::MarketRuby, 1000);
                Purse::Grant(player, ResourceType::Gold, 100);
                id = player.id;
            });
        });
        return id;
    }
    Json Ask(const std::string& player, const char* request, const Json& body) {
        Json answer;
        // Copied while With still lends the realm, so the answer stays usable after the call.
        server->With([&](Realm& realm) { answer = realm.Handle(player, request, body).Copy(); });
        return answer;
    }
    // Takes one piece. The offer is either the workshop's, such as workshop:c3001, or the id of a
    // player's listing. The answer carries any refusal, and callers that drop it notice only by
    // what happens next.
    Json Buy(const std::string& player, const std::string& offer) {
        return Ask(player, "BuyMarketItem", Json::Object("listingId", offer, "quantity", 1));
    }
    // Its details are open then.
    bool BuyDecoration(const char* id) {
        // Stops with false at the first step that fails, so a caller needs just one assertion.
        if (!Press("market") || !Tap("decorTab")) return false;
        auto shelf = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>()->marketDecor;
        if (!Await([&] { return !shelf->datas.Empty(); })) return false;
        // The id has to be on the shelf, because the found item is used right away.
        auto wanted = shelf->datas.Find([&](auto& item) { return item->id == id; });
        GameUI::GetWindow<UIWindowViewItemDetail>()->TryOpenWithData(*wanted, true);
        // Waits for exactly one entry, so the player must own nothing from the market beforehand.
        // The steps after it go to the player's own items and open the new one there.
        return Tap("btnBuyNow") && Tap("btnBuy") && Tap("btnYes") &&
               Await([] { return Market()->MyItems()->results.Count() == 1; }) && Tap("close") && Tap("myItemsTab") &&
               Tap("MarketItem");
    }
    void Arrive() {
        // Comes first, since the lines below need a player who is already in the game.
        StartRoad::Arrive();
        // The unlock level is lowered in the client, while the rubies are granted on the server,
        // which is the one that checks the price.
        Player::Unlocks()->ruby_market_unlock_level = 1;
        Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::MarketRuby, 1000); });
    }
};
}  // namespace

// Follows one skin through its whole life: search, purchase, equipping, taking off, offering and
// cancelling. Later numbers rest on earlier steps, such as the three activities near the end.
TEST_F(MarketRoad, ASkinIsFoundBoughtWornSoldAndTakenBack) {
    Arrive();
    Picture("home");
    ASSERT_TRUE(Press("market"));
    ASSERT_TRUE(Await([] { return Shown("MarketItem"); }));
    Picture("explore");
    auto market = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>();
    auto grid = market->marketExplore->contentNews;
    // The leading space and the capitals must not matter to the search.
    grid->filterMarketPlace->inputSearch->SetText(" TURRET");
    // Setting the text doesn't count as finished typing, so the end of the input is raised by
    // hand.
    grid->filterMarketPlace->inputSearch->ended.Raise(" TURRET");
    ASSERT_TRUE(Await([&] { return grid->listData.Count() == 5; }));
    grid->filterMarketPlace->dropdowns[2]->filter->SetIndex(int(UIMarketPlaceView::MarketFilter::LOWEST_PRICE));
    // Waits for the order and not for the count, which is five before and after sorting.
    ASSERT_TRUE(Await([&] { return grid->listData[0]->floorPrice == 40; }));
    Picture("search");

    ASSERT_TRUE(Tap("MarketItem"));
    ASSERT_TRUE(Await([] { return Detail() && Shown("btnBuyNow"); }));
    Picture("detail");
    EXPECT_TRUE(Detail()->Object()->GetBelow<UISpriteLoader>()->Get<Image>()->keepAspect_) << "a coin stays round";
    ASSERT_TRUE(Tap("btnBuyNow"));
    Picture("buy");
    ASSERT_TRUE(Tap("btnBuy"));
    Picture("bought");
    ASSERT_TRUE(Tap("btnYes"));
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Count() == 1; }));
    // 1000 at the start less the cheapest skin's 40.
    EXPECT_EQ(Rubies(), 960);
    ASSERT_TRUE(Tap("close"));
    EXPECT_TRUE(Await([] {
        // Fetched afresh on each try, because the view may be missing for a moment while the
        // market comes back.
        auto market = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>();
        return market && market->marketExplore->contentNews->listData.Count() == 5;
    })) << "still what was looked for";

    ASSERT_TRUE(Tap("myItemsTab"));
    Picture("mine");
    ASSERT_TRUE(Tap("MarketItem"));
    ASSERT_TRUE(Tap("btnEquip"));
    Picture("wear");
    ASSERT_TRUE(Tap("btnYes"));
    // The same shared item is watched to the end of the test, so the waits on availableQuantity
    // also prove that the manager updates it in place and doesn't swap it for a new one.
    auto mine = Market()->MyItems()->results[0];
    ASSERT_TRUE(Await([&] { return GameLogic::Instance()->SkinLogic->IsSkinEquipped(mine->id); }));
    Picture("worn");
    ASSERT_TRUE(Tap("btnUnEquip"));
    ASSERT_TRUE(Await([] { return Shown("btnEquip"); }));
    ASSERT_TRUE(Tap("btnAllMine"));
    ASSERT_TRUE(Tap("MarketItem")) << "from there the way back still leads to the market";

    ASSERT_TRUE(Tap("btnListForSale"));
    // The view has to be there before the next line reaches into it.
    ASSERT_TRUE(Await([] { return GameUI::GetWindow<UIWindowListForSale>()->view; }));
    auto sale = GameUI::GetWindow<UIWindowListForSale>()->ViewInstance<PopupListForSale>();
    // Eleven digits are typed and the first nine remain, grouped in threes.
    sale->inputPrice->Type("15678901234");
    EXPECT_EQ(sale->inputPrice->Text(), "156,789,012") << "as many digits as a price may have";
    // A text with a letter comes in between to show that it leaves nothing behind in the price
    // that follows.
    sale->inputPrice->SetText("1x");
    sale->inputPrice->SetText("1000");
    EXPECT_EQ(sale->inputPrice->Text(), "1,000");
    // The buyer pays the fee of five percent on top: 1000 + 50.
    EXPECT_EQ(sale->txtTotalPrice->Text(), "1,050");
    ASSERT_TRUE(Tap("week"));
    Picture("sell");
    ASSERT_TRUE(Tap("btnListForSale"));
    Picture("sure");
    ASSERT_TRUE(Tap("btnYes"));
    // The only piece is on offer now, so none is left free.
    ASSERT_TRUE(Await([&] { return mine->availableQuantity == 0; }));
    Picture("offered");
    ASSERT_TRUE(Tap("btnYes"));
    ASSERT_TRUE(Tap("close"));

    ASSERT_TRUE(Tap("myItemsTab"));
    ASSERT_TRUE(Tap("listedTab"));
    ASSERT_TRUE(Await([] { return Shown("buttonCancel"); }));
    Picture("listed");
    ASSERT_TRUE(Tap("buttonCancel"));
    Picture("cancel");
    ASSERT_TRUE(Tap("buttonGreen"));
    ASSERT_TRUE(Await([&] { return mine->availableQuantity == 1; }));
    EXPECT_TRUE(Market()->MyListingItems()->results.Empty());
    ASSERT_TRUE(Tap("activityTab"));
    auto tab = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>()->marketMyItems;
    // Three entries: the purchase, the offer and its cancellation. Equipping the skin adds none.
    ASSERT_TRUE(Await([&] { return tab->activityItemDatas.Count() == 3; }));
    Picture("activity");
    // The newest activity stands first.
    EXPECT_EQ(tab->activityItemDatas[0]->transType, "CANCEL_LISTING");
    // The order matters, as the later buttons only exist on the views that the earlier ones open.
    for (auto name : {"decorTab", "statisticsTab", "skinsTab", "btnViewCollection", "btnViewItem", "btnView3D"}) {
        ASSERT_TRUE(Tap(name));
        Picture(name);
    }
    // Three closes undo the views opened on the way, and the market must then show the tab from
    // which they were entered.
    for (int i = 0; i < 3; i++) ASSERT_TRUE(Tap("close"));
    ASSERT_TRUE(Await([] { return Shown("skinsTab"); })) << "the way back";
    EXPECT_EQ(GameUI::GetWindow<UIWindowMarketPlace>()->requestTabType, UIMarketPlaceView_TabType::Skins);
}

// Looks at another player from outside, through the list of top owners, and buys from that
// profile.
TEST_F(MarketRoad, AnOwnersItemsOffersAndTradesAreOpenToAll) {
    Arrive();
    std::string owner = Neighbour();
    // Two pieces of the same kind and one of another make three purchases but only two entries in
    // the profile.
    for (auto kind : {"c3001", "c3001", "s5300-candy"}) Buy(owner, Format("workshop:{0}", kind));
    Json theirs = Ask(owner, "GetMarketMyItems", Json::Object("limit", 10))["results"][0]["id"];
    // Offered at 10, which costs a buyer 11: the fee of five percent makes 10.5, and the price is
    // rounded up.
    Ask(owner, "ListingMarketItem", Json::Object("gameCollectionItemId", theirs, "quantity", 1, "price", 10));

    GameUI::GetWindow<UIWindowTopOwner>()->TryOpenWithData();
    ASSERT_TRUE(Tap("Owner"));
    auto profile = [] { return GameUI::GetWindow<UIWindowViewProfile>()->ViewInstance<UIViewProfile>(); };
    ASSERT_TRUE(Await([&] { return profile() && profile()->contentMyItem->listData.Count() == 2; }));
    // 2 x 11 + 40 = 62. The offer lowers the value of both pieces of its kind, also of the one
    // that isn't for sale.
    EXPECT_EQ(profile()->txtTotalCombinedIemsValue->Text(), "62") << "two at the own offer's 11, one at 40";
    Picture("owner");
    ASSERT_TRUE(Tap("listedTab"));
    ASSERT_TRUE(Await([&] { return profile()->contentListedItem->listData.Count() == 1; }));
    Picture("owner-sells");
    ASSERT_TRUE(Tap("activityTab"));
    // Three purchases and one offer.
    ASSERT_TRUE(Await([&] { return profile()->activity->Count() == 4; }));
    Picture("owner-did");
    for (auto name : {"listedTab", "MarketItem", "btnBuyNow", "btnBuy", "btnYes"}) ASSERT_TRUE(Tap(name));
    // The neighbour's only offer has just been bought, so the details move on to the workshop's
    // offer for the same kind instead of keeping a dead one.
    EXPECT_TRUE(Await([] { return Detail()->selectedUnitData->id == "workshop:c3001"; }))
        << "still offers what is sold";
    // Two windows lie over the list of owners at the end, the details and the profile, and closing
    // them must lead back to it.
    for (auto name : {"close", "heldTab", "MarketItem", "close", "close"}) ASSERT_TRUE(Tap(name));
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), GameUI::GetWindow<UIWindowTopOwner>());
}

// Covers two races between players: an offer that disappears while the player is about to buy it,
// and an offer of the player's own that somebody takes.
TEST_F(MarketRoad, WhatIsGoneIsRefusedAndWhatIsSoldBringsRubies) {
    Arrive();
    std::string seller = Neighbour(), rival = Neighbour();
    Buy(seller, "workshop:c3001");
    Json theirs = Ask(seller, "GetMarketMyItems", Json::Object("limit", 10))["results"][0]["id"];
    Ask(seller, "ListingMarketItem", Json::Object("gameCollectionItemId", theirs, "quantity", 1, "price", 10));

    ASSERT_TRUE(Press("market"));
    ASSERT_TRUE(Await([] { return Shown("MarketItem"); }));
    ASSERT_TRUE(Tap("consumablesTab"));
    auto shelf = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>()->marketConsumables;
    ASSERT_TRUE(Await([&] { return !shelf->items->listFilterData.Empty(); }));
    auto shield = shelf->datas.Find([](auto& item) { return item->id == "c3001"; });
    GameUI::GetWindow<UIWindowViewItemDetail>()->TryOpenWithData(*shield, true);
    // Of the two offers the details pick the cheaper one, 11 against the workshop's 40.
    ASSERT_TRUE(Await([] { return Detail() && Detail()->selectedUnitData->price == 11; })) << "the neighbour's";
    ASSERT_TRUE(Tap("btnBuyNow"));
    // The rival buys between the player's two taps, so the player's request names an offer that no
    // longer exists.
    Buy(rival, Detail()->selectedUnitData->id);
    ASSERT_TRUE(Tap("btnBuy"));
    ASSERT_TRUE(Await([] { return Detail() && Detail()->selectedUnitData->price == 40; })) << "the next best one";
    Picture("gone");
    // The refused purchase must neither deliver an item nor cost rubies, and it must not quietly
    // buy at the higher price.
    EXPECT_TRUE(Market()->MyItems()->results.Empty());
    EXPECT_EQ(Rubies(), 1000);

    for (int i = 0; i < 2; i++) {
        ASSERT_TRUE(Tap("btnBuyNow"));
        ASSERT_TRUE(Tap("btnBuy"));
        ASSERT_TRUE(Tap("btnYes"));
        ASSERT_TRUE(Await([&] {
            auto& mine = Market()->MyItems()->results;
            // Pieces of one kind gather in a single entry, so the quantity grows to 1 and then to
            // 2 while the list keeps its length. The test for an empty list protects the access to
            // the first entry.
            return !mine.Empty() && mine[0]->availableQuantity == i + 1;
        }));
    }
    auto mine = Market()->MyItems()->results[0];
    Market()->ListingMarketItem(mine, 100, 7, {});
    // One of the two pieces is offered and the other stays free for use later in the test.
    ASSERT_TRUE(Await([&] { return mine->availableQuantity == 1; }));
    Json offers = Ask(rival, "GetAllListingByCollection", Json::Object("gameCollectionId", "c3001"))["results"];
    // The second offer in the answer has to be the player's own; buying the workshop's would bring
    // no rubies and the next wait would fail.
    Buy(rival, offers[1]["id"].Text());
    // 1000 - 2 x 40 + 100 = 1020. The seller gets the full price, as the fee was paid by the buyer
    // on top of it.
    ASSERT_TRUE(Await([] { return Rubies() == 1020; })) << "two bought, one sold";

    ASSERT_TRUE(Tap("close"));
    ASSERT_TRUE(Tap("myItemsTab"));
    ASSERT_TRUE(Tap("MarketItem"));
    Picture("consumable");
    for (auto tab : {"offersTab", "holdersTab", "historyTab", "similarTab"}) {
        ASSERT_TRUE(Tap(tab));
        Picture(tab);
    }
    // Counts the whole history of the kind, whoever acted: five purchases and two offers.
    EXPECT_TRUE(Await([&] { return Detail()->activityDatas.Count() == 7; }));
    ASSERT_TRUE(Tap("btnDetailConsumable"));
    Picture("does");
    ASSERT_TRUE(Tap("close"));
    ASSERT_TRUE(Tap("btnUseConsumable"));
    ASSERT_TRUE(Tap("buttonYellow"));
    // Using the last piece removes the entry itself and doesn't leave one with a quantity of 0.
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Empty(); }));
    // The neighbour has sold and the player has used up what they had, so only the rival still
    // owns pieces.
    EXPECT_EQ(Detail()->txtTotalOwners->Text(), "1") << "the rival";
    Picture("used");
}

// Takes a decoration from the shop to a plot on the base and back into storage.
TEST_F(MarketRoad, ADecorationIsBoughtPlacedAndTakenAway) {
    Arrive();
    Ref<LandPlotManager> land = LandPlotManager::Instance;
    auto plot = land->commonLandPlots[0];
    // A plot must be unlocked before it can take a decoration, and the wait below makes sure that
    // this has arrived.
    land->UnlockLandPlot(plot);
    ASSERT_TRUE(Await([&] { return plot->IsAvailable(); }));

    ASSERT_TRUE(BuyDecoration("d20001"));
    Picture("decoration");
    ASSERT_TRUE(Tap("btnDetailDecor"));
    Picture("decoration-details");
    ASSERT_TRUE(Tap("close"));
    ASSERT_TRUE(Tap("btnEquipDecor"));
    Picture("decoration-choice");
    ASSERT_TRUE(Tap("button"));
    // The plot already counts as occupied while the piece is only being placed. DecorationItemId,
    // awaited after the confirmation, shows that it really stands there.
    ASSERT_TRUE(Await([&] { return plot->IsOccupied() && GameUI::TotalOpenWindows() == 0; }));
    Picture("decoration-place");
    ASSERT_TRUE(Press("confirm"));
    ASSERT_TRUE(Await([&] { return !plot->DecorationItemId.empty(); }));

    ASSERT_TRUE(Press("market"));
    ASSERT_TRUE(Tap("myItemsTab"));
    ASSERT_TRUE(Tap("MarketItem"));
    Picture("decoration-placed");
    ASSERT_TRUE(Tap("btnUnequipDecor"));
    ASSERT_TRUE(Await([&] { return plot->IsAvailable(); }));
    Picture("decoration-stored");

    // Changed only in the client to imitate a piece that is on offer, without making a real offer.
    Market()->MyItems()->results[0]->availableQuantity = 0;
    // The details are closed and opened again so that their buttons are worked out from the
    // changed quantity.
    ASSERT_TRUE(Tap("close"));
    ASSERT_TRUE(Tap("MarketItem"));
    EXPECT_FALSE(Shown("btnEquipDecor")) << "the only piece is for sale";
}

// This decoration is placed freely in the world like a building, so it is accepted with a button
// there and not on a plot.
TEST_F(MarketRoad, AFountainStandsOnTheBase) {
    Arrive();
    ASSERT_TRUE(BuyDecoration("d40011"));
    EXPECT_EQ(NotificationRegistry::Instance->NotificationLibrary.Get("Build/Decor", 0), 0)
        << "nothing new is built there";
    ASSERT_TRUE(Tap("btnEquipDecor"));
    ASSERT_TRUE(Tap("button"));
    ASSERT_TRUE(Await([] { return GameUI::TotalOpenWindows() == 0; }));
    Picture("fountain-place");
    auto stands = [] { return Player::Current()->IsSpecialBuildingBuilt("40011"); };
    // Tries up to three times and stops as soon as the fountain stands, so that a tap which worked
    // isn't followed by another one.
    for (int i = 0; i < 3 && !stands(); i++) {  // the camera may still move
        // Worked out anew on each try, because the button's place on the screen changes while the
        // camera moves.
        auto accept = WorldMoveHolder::Instance->ButtonAccept->Position();
        engine::Finger().Tap(Velmo::Game::Instance->MainCamera()->WorldToScreen(accept).XY());
        App::StepFor(2);
    }
    // Looked up by number in the world, whereas the check above asks the player's record with a
    // text. Both must know the fountain.
    auto fountain = Player::PrimaryWorld()->GetPlacedDecorationType(40011);
    ASSERT_TRUE(fountain);
    fountain->Select(true);
    Picture("fountain");
}

// Uses boosts from the building they act on and not from the market, then buys a shield that needs
// an extra confirmation.
TEST_F(MarketRoad, ABoostIsUsedFromItsBuilding) {
    Arrive();
    // Bought past the screens, so the client learns of the item only through the server; hence the
    // wait before the building is selected.
    Buy(Player::Current()->id, "workshop:c6001");
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Count() == 1; }));
    auto collector = Player::PrimaryWorld()->GetBuildingById(5201);
    collector->Select(true);
    Picture("collector");
    ASSERT_TRUE(Press("boost"));
    ASSERT_TRUE(Await([] { return Shown("button"); }));
    Picture("boosts");
    ASSERT_TRUE(Tap("button"));
    ASSERT_TRUE(Tap("buttonYellow"));
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Empty() && GameUI::TotalOpenWindows() == 0; }));
    // Selected again to bring its buttons back after the windows have closed.
    collector->Select(true);
    Picture("boosted");

    Buy(Player::Current()->id, "workshop:c5001");
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Count() == 1; }));
    auto headquarters = Player::PrimaryWorld()->GetBuildingById(5000);
    headquarters->Select(true);
    ASSERT_TRUE(Press("upgrade"));
    ASSERT_TRUE(Tap("UpgradeButton"));
    // The second boost acts on building work, so an upgrade has to be running before its button is
    // pressed.
    ASSERT_TRUE(Await([&] { return headquarters->builderProcessActive() && GameUI::TotalOpenWindows() == 0; }));
    headquarters->Select(true);
    ASSERT_TRUE(Press("boostBuilding"));
    ASSERT_TRUE(Tap("button"));
    Picture("hammer");
    ASSERT_TRUE(Tap("buttonYellow"));
    // Both must hold: the work is finished at once, and the boost is used up.
    ASSERT_TRUE(Await([&] { return !headquarters->builderProcessActive() && Market()->MyItems()->results.Empty(); }));
    Picture("hammered");

    ASSERT_TRUE(Press("market"));
    ASSERT_TRUE(Tap("consumablesTab"));
    auto shelf = GameUI::GetWindow<UIWindowMarketPlace>()->ViewInstance<UIMarketPlaceView>()->marketConsumables;
    ASSERT_TRUE(Await([&] { return !shelf->datas.Empty(); }));
    auto strong = shelf->datas.Find([](auto& item) { return item->id == "c3003"; });
    GameUI::GetWindow<UIWindowViewItemDetail>()->TryOpenWithData(*strong, true);
    ASSERT_TRUE(Tap("btnBuyNow"));
    Picture("caution");
    // This first yes answers the caution, which comes before the purchase window; the later one
    // belongs to the purchase itself.
    ASSERT_TRUE(Tap("btnYes"));
    ASSERT_TRUE(Tap("btnBuy"));
    ASSERT_TRUE(Tap("btnYes"));
    ASSERT_TRUE(Await([] { return Market()->MyItems()->results.Count() == 1; }));
}
