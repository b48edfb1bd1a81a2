/*
 * Tests the market from the player's side against a server that runs inside the test scene. The
 * fixture gives the player rubies, and most tests buy from the workshop, act through the market or
 * skin logic and call scene.Wait() so that answers arrive before they check. A rival created on
 * the server stands in for other players. The last test needs no server: it runs the filter bar
 * over items made by hand.
 */
#include "game/army/ProcessesManager.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/boot/GameLogic.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/MarketFilters.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/SkinLogic.h"
#include "game/market/UIWindowViewItemDetail.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

namespace {
// The test framework builds a new fixture for each test, so purchases and listings do not carry
// over through these members.
class MarketTest : public testing::Test {
protected:
    // The grant is made on the server, and the wait lets the client hear of it. Reading Told at
    // the end discards what was noted during the start, so a later check sees only the test's own
    // entries.
    void SetUp() override {
        scene.Server().Run([&] {
            auto& player = scene.Server().FindPlayer(Player::Current()->id);
            Purse::Grant(player, ResourceType::MarketRuby, 1000);
        });
        scene.Wait();
        TestGround::Told();
    }
    // Buys one of that kind from the workshop.
    Shared<MarketPlaceItemData> Buy(const std::string& collection) {
        auto offer = New<MarketPlaceItemData>();
        // Only the id is filled in; it alone names what is bought.
        offer->id = "workshop:" + collection;
        market->BuyingMarketItem(offer, 40, {});
        scene.Wait();
        // Relies on the new purchase standing at the end of the player's items.
        return market->MyItems()->results.Last();
    }

    // Must be declared before the two members below: members are built in order of declaration,
    // and those read GameLogic::Instance(), which the scene has to have set up.
    InterfaceScene scene;
    Shared<UserMarketPlaceManager> market = GameLogic::Instance()->UserMarketPlaceManager;
    Shared<SkinLogic> skins = GameLogic::Instance()->SkinLogic;
};
// Listens for skin changes and notes each as "on" or "off" with the color number, such as "on 2",
// so a test can compare the whole sequence as one text.
struct Wearer : Referable {
    void OnSkin(Shared<EquippedItemData> skin, bool on) {
        TestGround::Tell(Format("{0} {1}", on ? "on" : "off", skin->color));
    }
};
}  // namespace

TEST_F(MarketTest, TradesWithTheServer) {
    auto item = Buy("s5300-candy");
    EXPECT_EQ(item->availableQuantity, 1);
    EXPECT_EQ(item->FullName(), "<color=#F9A8D0>Turret in Candy</color> - <color=#FFFFFF>Classic</color>");
    EXPECT_EQ(item->GetIconItem(), std::pair(std::string("market/mintIcon/skin-building"), std::string("5300-candy")));

    market->ListingMarketItem(item, 100, 7, {});
    scene.Wait();
    // A listed item no longer counts as available, though the same object stays in hand: 1 becomes
    // 0 here and 1 again once the listing is cancelled.
    EXPECT_EQ(item->availableQuantity, 0);
    // This request has to be started explicitly, unlike the calls around it.
    market->RequestMyListingItems(0, 100, {}).Start();
    scene.Wait();
    auto listing = market->MyListingItems()->results[0];
    // The listing carries a higher price than the 100 that was asked.
    EXPECT_EQ(listing->price, 105);
    EXPECT_GT(listing->ExpireTime(), 0);
    // Cancelling goes by the id of the listing, not by that of the item.
    market->CancelListingMarketItem(listing->id, {});
    scene.Wait();
    EXPECT_EQ(item->availableQuantity, 1);
    EXPECT_TRUE(market->MyListingItems()->results.Empty());
}

TEST_F(MarketTest, CatchesUpWithWhatHappenedWithoutALine) {
    // Bought first so that it is not the item sold below; it is the one that has to survive.
    auto shield = Buy("c3001");
    market->ListingMarketItem(Buy("s5300-candy"), 100, 7, {});
    scene.Wait();
    // Cuts the line: the player leaves, and the server's send is replaced by one that does
    // nothing. The real one is kept in line to be put back later.
    scene.Server().Leave(scene.PlayerId());
    auto line = std::exchange(scene.Server().send, [](auto&...) {});
    std::string rival;
    scene.Server().Run([&] {
        auto& player = scene.Server().CreatePlayer();
        Purse::Grant(player, ResourceType::MarketRuby, 1000);
        rival = player.id;
    });
    // The purchase goes straight to the server in the rival's name, so the player's client hears
    // nothing of it.
    scene.Server().Handle(rival, "BuyMarketItem",
                          Json::Object("listingId", market->MyListingItems()->results[0]->id, "quantity", 1));
    // Opened while the line is cut, so its requests get no answer until the player joins again.
    auto window = scene.Window<UIWindowMarketPlace>()->TryOpenWithData(UIMarketPlaceView_TabType::Explore);
    scene.Wait();
    // Still two items: the client does not know of the sale yet. Without this check the later
    // count of one would prove little.
    ASSERT_EQ(market->MyItems()->results.Count(), 2);
    // Put back before Join, or what the server sends on joining would be lost as well.
    scene.Server().send = line;
    scene.Server().Join(scene.PlayerId());
    scene.Wait(3);
    auto sold = window->ViewInstance<UIMarketPlaceView>()->marketExplore->contentNews;
    EXPECT_GT(sold->listData.Count(), 10) << "what was asked for in vain comes, too";
    auto list = sold->Object()->GetBelow<ScrollView>();
    // Halfway down the list. Joining again refreshes it, and a jump back to the start would push
    // the position past 0.9.
    list->SetVerticalPosition(0.5f);
    scene.Server().Join(scene.PlayerId());
    scene.Wait(3);
    EXPECT_LT(list->VerticalPosition(), 0.9f) << "whoever has read on stays there";
    ASSERT_EQ(market->MyItems()->results.Count(), 1);
    // Compares the pointers, so catching up has to update the existing object and may not replace
    // it with an equal one.
    EXPECT_EQ(market->MyItems()->results[0], shield) << "screens go on with the same one";
    EXPECT_TRUE(market->MyListingItems()->results.Empty());

    // Cuts the line a second time, now to open the detail window of an item while no price can
    // arrive.
    scene.Server().Leave(scene.PlayerId());
    scene.Server().send = [](auto&...) {};
    scene.Window<UIWindowViewItemDetail>()->TryOpenWithData(sold->listData[0], true);
    scene.Wait();
    scene.Server().send = line;
    scene.Server().Join(scene.PlayerId());
    scene.Wait(3);
    EXPECT_TRUE(scene.Find<UIGameButton>("btnBuyNow")) << "the price is asked for again";
}

TEST_F(MarketTest, OpenScreensFollowWhatOthersDo) {
    std::string rival;
    scene.Server().Run([&] {
        auto& player = scene.Server().CreatePlayer();
        Purse::Grant(player, ResourceType::MarketRuby, 1000);
        rival = player.id;
    });
    // Lets the rival send a request and waits afterwards, so the player's open screens have taken
    // in the news before the next check.
    auto ask = [&](const char* request, const Json& fields) {
        Json answer = scene.Server().Handle(rival, request, fields);
        scene.Wait();
        return answer;
    };
    auto skin = Buy("s5300-candy");
    market->ListingMarketItem(skin, 100, 7, {});
    scene.Wait();
    scene.Window<UIWindowMarketPlace>()->TryOpenWithData(UIMarketPlaceView_TabType::MyItems);
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("listedTab"));
    scene.Wait();
    // The button has to be there first, otherwise its absence after the sale would mean nothing.
    ASSERT_TRUE(scene.Find<UIGameButton>("buttonCancel"));
    ask("BuyMarketItem", Json::Object("listingId", market->MyListingItems()->results[0]->id, "quantity", 1));
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonCancel")) << "nobody takes back what is sold";

    auto other = Buy("s5300-candy");
    // The rival owns the skin bought above, so one result is enough to get an item to list.
    std::string theirs = ask("GetMarketMyItems", Json::Object("limit", 1))["results"][0]["id"].Text();
    ask("ListingMarketItem", Json::Object("gameCollectionItemId", theirs, "quantity", 1, "price", 10));
    scene.Wait(200);
    // The old floor price stands even after the long wait; it changes only once the collection is
    // asked for.
    EXPECT_EQ(other->floorPrice, 40);
    market->RequestUpdateCollection(other->collectionId, {});
    scene.Wait();
    // The rival asked 10 and the floor reads 11, since a listing costs more than was asked, as
    // with 100 and 105 in the first test. The value appears in the object already held.
    EXPECT_EQ(other->floorPrice, 11) << "a seller knows what others ask now";
}

TEST_F(MarketTest, NamesFollowTheLanguageAndAreFoundAsTheyAreWritten) {
    auto item = Buy("s5300-candy");
    FilterMarketPlace bar;
    // The item is bought before the language changes, so its name has to follow the dictionary.
    // "tur" finds "Turret", which shows that case is ignored and a part is enough. English comes
    // last and stays loaded.
    for (auto& [language, typed] : {std::pair("AR", "البرج"), std::pair("EN", "tur")}) {
        LocalizationManager::instance->LoadLocalizedDictionary(language);
        bar.currentFilter.search = typed;
        EXPECT_EQ(item->name, Words("building_5300name"));
        EXPECT_EQ(bar.FilterMarketplace(market->MyItems()->results).Count(), 1) << language;
    }
}

TEST_F(MarketTest, WearsOneSkinOfAKind) {
    auto wearer = New<Wearer>();
    skins->RegisterSkinEquippedChanged(5300, wearer, &Wearer::OnSkin);
    std::string candy = Buy("s5300-candy")->id, bronze = Buy("s5300-bronze")->id;
    // Bronze is put on twice on purpose. Candy gives "on 2", bronze gives "off 2, on 5", and the
    // repeat must add nothing.
    for (auto& id : {candy, bronze, bronze}) {
        skins->EquipSkin(id, 5300, {});
        scene.Wait();
    }
    EXPECT_EQ(scene.Told(), "on 2, off 2, on 5");
    EXPECT_EQ(skins->GetMyEquippedItemByType(5300)->color, 5);
    // Loads the player's own skins as if they were another's, so the expected result is known:
    // bronze was put on last.
    skins->LoadOtherEquippedItems(Player::Current()->id, TestGround::Teller("loaded"));
    scene.Wait();
    // Only "loaded" is left, because reading Told above emptied it and loading another's skins
    // must not call the wearer.
    EXPECT_EQ(scene.Told(), "loaded");
    EXPECT_EQ(skins->GetOtherEquippedItemByType(5300)->itemId, bronze);
}

TEST_F(MarketTest, AsksBeforeAConsumableIsUsed) {
    auto shield = Buy("c3001");
    Database::MarketPlaceDatabase()->GetConsumableConfig(3001)->MinHqLevel = 0;  // before there is a headquarters
    market->UsingConsumable(shield, "", TestGround::Teller("used"));
    scene.Wait();
    EXPECT_EQ(scene.Window<UIWindowValidate>()->_descriptionText, "Open Dome in a Can? Nobody attacks you for 2h.");
    // The request is sent only after this answer, and the item is used up: 1 becomes 0.
    scene.Window<UIWindowValidate>()->OnButtonAccept();
    scene.Wait();
    EXPECT_EQ(scene.Asked("UsingConsumable")["itemId"].Text(), shield->id);
    EXPECT_EQ(shield->availableQuantity, 0);

    // Has to be a reference: the assignment yields the window's own text, so a new question would
    // show up in it. A copy would stay empty and the check below could not fail.
    auto& question = scene.Window<UIWindowValidate>()->_descriptionText = "";
    market->UsingConsumable(Buy("c3001"), "", {});
    EXPECT_EQ(question, "") << "the first one has to cool down";
    auto& used = Managers::Consumables()->UserConsumableDatas;
    // Ends both the effect and the cooldown at once; the wait then lets the entry be dropped,
    // which the reference used sees.
    used[0]->cooldownEndAt = used[0]->durationEndAt = 0;
    scene.Wait();
    EXPECT_TRUE(used.Empty());

    auto whistle = Database::MarketPlaceDatabase()->GetConsumableConfig(2001);
    whistle->MinHqLevel = 0;
    // With nobody in training the item has nothing to act on, and the reason is given as text.
    EXPECT_EQ(market->Obstruction(*whistle), "Nobody is training");

    Database::MarketPlaceDatabase()->GetConsumableConfig(5001)->MinHqLevel = 0;
    // Two processes are added but only one may be offered below: the obstacle removal has to be
    // left out.
    for (auto* type : {"REMOVE_OBSTACLE", "UPGRADE"}) {
        auto work = New<EnvironmentProcessJson>();
        work->type = type;
        Managers::Processes()->allProcesses.Add(work);
    }
    market->UsingConsumable(Buy("c5001"), "", {});
    auto choice = scene.Window<UIWindowActiveProcesses>();
    EXPECT_TRUE(choice->isOpen());
    EXPECT_FALSE(choice->ShowResourceBar()) << "it would lie over the market's rubies";
    EXPECT_EQ(choice->ViewInstance<UIActiveProcessesView>()->items.Count(), 1) << "nobody builds an obstacle";
}

TEST(MarketFilters, SortAndPassItems) {
    // Price and floor price are set apart because sorting by price depends on which of them
    // counts.
    auto item = [](const char* name, int64_t price, int64_t floor, const char* updated, int type) {
        auto made = New<MarketPlaceItemData>();
        made->name = name;
        made->price = price;
        made->floorPrice = floor;
        made->updatedAt = updated;
        made->type = type;
        made->category = MarketItemCategory::CONSUMABLE;
        return made;
    };
    // An item without a price is sorted by its floor price: Axe counts as 3, apple as 9 and Banana
    // as 50. Banana's floor of 1 would put it first if it were used, so the order "Axe apple
    // Banana" shows that a set price wins.
    List<Shared<MarketPlaceItemData>> items{item("Banana", 50, 1, "2025-01-02", 3002),
                                            item("apple", 0, 9, "2025-01-01", 1000),
                                            item("Axe", 0, 3, "2025-01-03", 3001)};
    using Listed = UIMarketPlaceView_ListedFilter;
    using Sold = UIMarketPlaceView_MarketFilter;
    struct {
        Listed listed;
        Sold sold;
        const char* order;
    } cases[] = {
        {Listed::NONE, Sold::NONE, "Banana apple Axe"},          {Listed::NONE, Sold::LOWEST_PRICE, "Axe apple Banana"},
        {Listed::NONE, Sold::HIGHEST_PRICE, "Banana apple Axe"}, {Listed::NONE, Sold::LASTEST, "Axe Banana apple"},
        {Listed::OLDEST, Sold::NONE, "apple Banana Axe"},        {Listed::NAME, Sold::NONE, "apple Axe Banana"}};
    TestGround ground;
    auto bar = SceneObject::MakeWith<FilterMarketPlace>("Bar");
    // Runs the filter anew on each call with the bar's current settings and joins the names, so
    // order and selection are checked in one text.
    auto shown = [&] {
        List<std::string> names;
        auto passed = bar->FilterMarketplace(items);
        for (auto& each : passed) names.Add(each->name);
        return Join(" ", names);
    };
    for (auto& each : cases) {
        bar->currentFilter.listedFilter = each.listed;
        bar->currentFilter.marketFilter = each.sold;
        EXPECT_EQ(shown(), each.order);
    }
    // The last case left sorting by name switched on, hence Axe before Banana. Types 3001 and 3002
    // pass as shields and 1000 does not.
    bar->currentFilter.consumableFilter = UIMarketPlaceView::ConsumableTypeFilter::Shield;
    EXPECT_EQ(shown(), "Axe Banana");
    // The search adds to the shield filter still in force. Blanks around the text and its case do
    // not count, so "  BAN " finds Banana.
    bar->OnSearch("  BAN ");
    EXPECT_EQ(shown(), "Banana");
}
