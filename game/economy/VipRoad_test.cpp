// What a finger does with VIP, from the crown of the home screen against the game's own server: everything is paid and
// granted once, and is there after a restart.
#include <future>

#include "engine/platform/Store.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/DailyRewards.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/economy/vip/UIPopupUseVipUp.h"
#include "game/economy/vip/UIWindowAddVIP.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/economy/vip/VipContracts.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/items/NewItemManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/UIFloatingResources.h"
#include "game/shop/UIWindowSuperBingo.h"
#include "game/shop/UIWindowVIP.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

namespace {
// Plays VIP scenes by tapping named buttons while a game server runs beside the game. The
// constructor stocks the player on the server, the tests tap, wait and read the client's state,
// and ExpectTheSame holds it against the server's.
class VipRoad : public testing::Test {
protected:
    InterfaceScene scene;

    VipRoad() {
        // The tests count on these amounts: an item 201 is worth 50 points, so the four of them
        // make 200.
        OnServer([](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings)
                if (building.id == HeadquartersId) building.level = 2;
            Purse::Grant(player, ResourceType::Gold, 1000);
            Purse::GrantItem(player, "201", 4);
        });
        // The grants were made on the server, so the game starts again to load them.
        scene.Restart();
    }
    // The player is looked up inside Run at each call, so no reference to it is kept from one step
    // to the next.
    void OnServer(const std::function<void(ServerPlayer&)>& act) {
        scene.Server().Run([&] { act(scene.Server().FindPlayer(scene.PlayerId())); });
    }
    void Press(const char* button, float wait = 0.6f) {
        auto found = scene.Find<UIGameButton>(button);
        // A failed ASSERT returns from this helper alone; the lines of the test after the call
        // still run.
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    // The button of the row that sells, or uses, that item.
    void PressRow(const char* item, bool isBought) {
        // One item can have a row to buy it and a row to use it, so the id is not enough and
        // BuyUseOnly has to match as well. Rows without data are passed over.
        for (auto* row : scene.root->GetAllBelow<UIListItemUseVipUp>())
            if (row->_data && row->_data->itemId == item && row->BuyUseOnly == isBought) {
                scene.Tap(isBought ? row->_buyUse : row->_use);
                // Leaving after the first match keeps it to one tap, and the failure below is
                // reached only if no row fitted.
                return scene.Wait();
            }
        ADD_FAILURE() << "there is no row for " << item;
    }
    void CloseNewLevel() {
        // Checked first, because other windows have a button called "close" too, and that one
        // would be pressed instead.
        ASSERT_TRUE(scene.Window<UIPopupNewVipLevel>()->isOpen());
        Press("close");
    }
    void FulfilContracts() {
        OnServer([](ServerPlayer& player) {
            // Sixty rounds add up to 3,000 recruits, 60 upgrades and 600,000 cash, enough to
            // finish several contracts.
            for (int i = 0; i < 60; i++) {
                player.Did("RECRUIT", 50, Json::Object("id", 9000, "kind", "soldier"));
                player.Did("UPGRADE_BUILDING", 1, Json::Object("id", 5201, "level", 2));
                player.Did("COLLECT_PRODUCER", 10000, Json::Object("type", "cash"));
            }
        });
    }
    // Gives nullptr once no visible row has a visible button, which is what ends the collecting
    // loop of the contracts test.
    Ptr<UIGameButton> FirstDone() {
        for (auto* contract : scene.root->GetAllBelow<ItemContractVip>())
            if (contract->buttonCollect->Object()->IsActive() && contract->Object()->IsActive())
                return contract->buttonCollect;
        return nullptr;
    }
    // Compares points, level, premium, gold and builders, then goes through the items in the
    // server's purse and asks the inventory for the same counts.
    void ExpectTheSame() {
        OnServer([&](ServerPlayer& player) {
            auto vip = Player::Vip();
            EXPECT_EQ(vip->vipPoints, player.Get<PerkState>().vipPoints);
            EXPECT_EQ(vip->vipLevel, Perks::VipLevel(player));
            EXPECT_EQ(vip->hasPremium, Perks::Premium(player));
            EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), Purse::Amount(player, ResourceType::Gold));
            EXPECT_EQ(Player::Current()->TotalWorkers(), Perks::Builders(player));
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << "item " << id;
        });
    }
    void ExpectTheSameAfterARestart() {
        ExpectTheSame();
        // The pause is in minutes, as 24 * 60 stands for a day below. Comparing on both sides of
        // the restart tells a wrong running state from one that was stored or loaded wrongly.
        scene.Restart(1);
        ExpectTheSame();
    }
};
}  // namespace

TEST_F(VipRoad, UsesAndBuysPointsUpToANewLevelAndSubscribes) {
    Press("vip");
    Press("addPoints");
    PressRow("201", false);
    EXPECT_EQ(Player::Vip()->vipPoints, 50);
    Press("useMax");  // the three that are left
    // 50 from the first item and 3 * 50 from the rest make 200, which reaches level 2 and opens
    // the popup closed next.
    EXPECT_EQ(Player::Vip()->vipPoints, 200);
    EXPECT_EQ(Player::Vip()->vipLevel, 2);
    CloseNewLevel();
    PressRow("202", true);
    // The bought item 202 is used at once and adds 100.
    EXPECT_EQ(Player::Vip()->vipPoints, 300);
    ExpectTheSame();
    Press("close");
    Press("premiumButton");
    engine::Store::Answer(engine::StoreAnswer::Pay);
    // Kept short so that the badge is still flying when it is looked for below; the longer wait
    // after that lets it land.
    scene.Wait(0.5f);
    EXPECT_TRUE(Player::Vip()->hasPremium);
    EXPECT_EQ(scene.Find<Label>("freeBuilders")->Text(), "3/3") << "one more";
    EXPECT_TRUE(scene.root->GetBelow<UIFloatingResourceItem>());  // the badge, on its way
    scene.Wait(2);
    ExpectTheSameAfterARestart();

    // Shortened on the client alone, so this has to come after the last comparison with the
    // server.
    Player::Vip()->premiumTimeLeft = 1;  // over while the game runs
    scene.Wait();
    EXPECT_FALSE(Player::Vip()->hasPremium);
}

// The pack of the new level comes with it, and is there once.
TEST_F(VipRoad, BuysThePackOfANewLevelFromItsPopup) {
    // One of these is worth 100 points, just what the first level takes when starting from
    // nothing.
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "202", 3); });
    scene.Restart();
    Press("vip");
    Press("addPoints");
    PressRow("202", false);
    EXPECT_EQ(Player::Vip()->vipLevel, 1);
    EXPECT_FALSE(HoveringPopups::UseAmount()->IsOpen) << "nothing lies over it";
    // Read before the cancelled purchase, so the later check for exactly 250 more also proves that
    // cancelling granted nothing.
    int64_t before = CashManager::ResorceAmount(ResourceType::Gold);
    Press("buttonPack");
    engine::Store::Answer(engine::StoreAnswer::Cancel);
    scene.Wait(0.5f);
    // The button has to work again after a cancelled purchase.
    Press("buttonPack");
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(1);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), before + 250);
    EXPECT_FALSE(scene.Window<UIPopupNewVipLevel>()->isOpen());
    EXPECT_FALSE(Player::ShopPacksData->GetVipPack());
    EXPECT_EQ(NotificationRegistry::Instance->NotificationLibrary.Get("Shop/VipPack", 0), 0)
        << "nothing is left to see";
    EXPECT_TRUE(Managers::NewItems()->HasNewItems()) << "the inventory marks what was bought";
    // Looks for a row that uses item 203, not one that sells it, since only the former shows that
    // the player owns it.
    EXPECT_TRUE(scene.root->GetAllBelow<UIListItemUseVipUp>().Any([](auto* row) {
        return row->_data && row->_data->itemId == "203" && !row->BuyUseOnly;
    })) << "the list below has it, too";
    ExpectTheSameAfterARestart();
    EXPECT_FALSE(Player::ShopPacksData->GetVipPack());
}

// The other window for points: several at once, and one that is bought.
TEST_F(VipRoad, UsesSeveralItemsAtOnceAndBuysOne) {
    // Opened directly and not through the crown, so the taps below start in this window.
    scene.Window<UIWindowAddVIP>()->Initialize();
    scene.Wait();
    auto next = scene.root->GetBelow<UIAddVipView>()->nextPerks.First();
    scene.Tap(next);
    scene.Wait();
    EXPECT_EQ(HoveringPopups::BasicInfo()->_title->Text(), VipPerkListItem::GetPerkName(next->perkType));
    HoveringPopups::BasicInfo()->Close();
    scene.Wait();
    Press("right");
    Press("ButtonUse");
    // One press of "right" raises the amount from one to two, and 2 * 50 makes 100.
    EXPECT_EQ(Player::Vip()->vipPoints, 100);
    EXPECT_FALSE(scene.Window<UIPopupNewVipLevel>()->isOpen());  // the badge changes first
    scene.Wait(1);
    CloseNewLevel();
    for (auto* row : scene.root->GetAllBelow<UIAddVipListItem>())
        if (row->_data && row->_data->itemId == "202") scene.Tap(row->ButtonGold);
    scene.Wait();
    Press("buttonYellow", 1);
    // 100 from before and 100 from the bought item 202.
    EXPECT_EQ(Player::Vip()->vipPoints, 200);
    ExpectTheSameAfterARestart();
}

TEST_F(VipRoad, CollectsContractsAndTheChestsThatTheyOpen) {
    FulfilContracts();
    scene.Restart();
    Press("vip");
    Press("rewards");
    int contracts = 0;
    // The button is searched anew in each round, as collecting changes which rows are done.
    while (auto done = FirstDone()) {
        scene.Tap(done);
        scene.Wait(1.5f);
        // The points may bring a new level, whose popup would lie over the next contract.
        if (scene.Window<UIPopupNewVipLevel>()->isOpen()) CloseNewLevel();
        // Lets eight rounds pass and fails on the ninth, so a button that never goes away can't
        // keep the loop running.
        ASSERT_LT(++contracts, 9);
    }
    auto track = Managers::Jobs()->dailyJobsReward;
    EXPECT_GT(contracts, 1);
    // The player began with no points, so the VIP points must equal those gathered on the track of
    // the chests.
    EXPECT_EQ(Player::Vip()->vipPoints, track->points);
    ExpectTheSame();

    for (auto* chest : scene.root->GetAllBelow<DailyPrizeItem>()) {
        if (!chest->CanCollect) continue;
        scene.Tap(chest->Object()->GetBelow<UIGameButton>());
        scene.Wait(1);
        // While the bingo window is open the comparison is put off; the one after the collecting
        // below makes up for it.
        if (!scene.Window<UIWindowSuperBingo>()->isOpen()) ExpectTheSame();
    }
    scene.Wait(10);  // the last one holds a case, which is shown
    ASSERT_TRUE(scene.Window<UIWindowWheelOfFortune>()->isOpen());
    Press("buttonCollect");
    EXPECT_TRUE(scene.Find<UIGameButton>("loginRewards")) << "back at the contracts";
    EXPECT_TRUE(track->rewards.First()->claimed);
    ExpectTheSameAfterARestart();
    // Asked for again, because track still points to the object from before the restart.
    EXPECT_TRUE(Managers::Jobs()->dailyJobsReward->rewards.First()->claimed);
}

// The server did it, but its answer got lost with the connection.
TEST_F(VipRoad, HasWhatWasUsedWhenTheLineComesBack) {
    // From here the server changes the player without the game hearing of it, until Join.
    scene.Server().Leave(scene.PlayerId());
    OnServer([](ServerPlayer& player) {
        // This and the next line do what using one item 201 does: one less in the purse, 50 points
        // more.
        Purse::TakeItems(player, "201", 1);
        Perks::AddVipPoints(player, 50);
        // Times are in milliseconds, so the premium, the booster and the cooldown each have an
        // hour to run and are still on when checked.
        player.Edit<PerkState>().premiumUntil = player.Now() + 3'600'000;
        player.Edit<PerkState>().boosters.Add({"1141", player.Now() + 3'600'000});
        player.Edit<PerkState>().consumables.Add({.configId = 1, .cooldownEndAt = player.Now() + 3'600'000});
    });
    scene.Wait(1);
    // Join runs on a thread of its own, and get() holds the test until it is through.
    std::async(std::launch::async, [&] { scene.Server().Join(scene.PlayerId()); }).get();
    scene.Wait(3);
    EXPECT_TRUE(scene.root->GetBelow<UIBoosterItem>());
    EXPECT_TRUE(Managers::Consumables()->GetCooldownItem(1));
    ExpectTheSame();
}

TEST_F(VipRoad, GetsThePointsOfContractsThatNobodyCollected) {
    FulfilContracts();
    // This clock counts in seconds: 86,400 make one day.
    scene.Server().clock.Advance(86'400);  // the game stays open overnight
    Managers::Jobs()->LoadNextDay();
    scene.Wait();
    // No collect button was pressed, so points above zero can only have come with the change of
    // day.
    EXPECT_GT(Player::Vip()->vipPoints, 0);
    ExpectTheSame();
}

TEST_F(VipRoad, TellsWhatGearTheDaysCaseMayHold) {
    Press("vip");
    Press("rewards");
    // No contract was fulfilled in this test, so the tap opens the chest's contents instead of
    // collecting it.
    scene.Tap(scene.root->GetAllBelow<DailyPrizeItem>().Last()->Object()->GetBelow<UIGameButton>());
    scene.Wait(0.5f);
    Press("_case");
    EXPECT_EQ(HoveringPopups::PossibleRewards()->_instantiatedObjects.Count(), 2 * 3);
}

TEST_F(VipRoad, ClaimsTheLoginRewardOnceADay) {
    Press("vip");
    Press("rewards");
    Press("loginRewards");
    Press("claim", 1);
    EXPECT_FALSE(Player::Current()->dailyReward->canClaim);
    EXPECT_FALSE(scene.Find<UIGameButton>("claim"));
    // The restart of one minute stays within the day, so the reward must still count as claimed
    // afterwards.
    ExpectTheSameAfterARestart();
    EXPECT_FALSE(Player::Current()->dailyReward->canClaim);
    scene.Restart(24 * 60);
    EXPECT_TRUE(Player::Current()->dailyReward->canClaim);
    // The claim of the first day was kept, so a day later the second one is due.
    EXPECT_EQ(Player::Current()->dailyReward->ClaimableDay(), 2);
}

TEST_F(VipRoad, TakesTheFreePointsAndTurnsTheWheelOnceADay) {
    Press("vip");
    Press("gifts");
    Press("buttonFreePoints");
    Press("thanks");
    EXPECT_EQ(Player::Vip()->vipPoints, 10);
    // The long wait lets the wheel come to rest before the prize can be opened.
    Press("buttonSpin", 7);
    Press("buttonOpenPrize", 4);
    Press("buttonCollect");
    EXPECT_TRUE(scene.Window<UIWindowVIP>()->isOpen()) << "back at the wheel";
    ExpectTheSame();
    scene.Restart();
    Press("vip");
    Press("gifts");
    // The free turn is used up, so the same day offers one that is paid for.
    Press("buttonPaidSpin");
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(7);
    EXPECT_TRUE(scene.Find<UIGameButton>("buttonOpenPrize"));
    ExpectTheSameAfterARestart();
    Press("vip");
    Press("gifts");
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonFreePoints"));
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonSpin"));
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonPaidSpin"));

    auto badge = [](const char* id) { return NotificationRegistry::Instance->NotificationLibrary.Get(id, 0); };
    EXPECT_EQ(badge("Vip/Points") + badge("Vip/Chest"), 0);
    // Only the client's times are changed, which makes both gifts due without a restart; the
    // restarts below load the server's again.
    Player::Vip()->nextCheckInTime = Player::Vip()->nextFreeChest = 1;  // the game stays open overnight
    scene.Wait();
    EXPECT_EQ(badge("Vip/Points"), 1);
    EXPECT_EQ(badge("Vip/Chest"), 1);
    EXPECT_TRUE(scene.Find<UIGameButton>("buttonFreePoints"));

    int day = 24 * 60, points = 10;
    // Pairs of a pause in minutes and the points expected after it. The total goes from 10 to 25,
    // 45 and, after the two-day pause, 55.
    for (auto [pause, amount] : {std::pair(day, 15), {day, 20}, {2 * day, 10}}) {  // a missed day begins anew
        scene.Restart(pause);
        Press("vip");
        Press("gifts");
        Press("buttonFreePoints");
        Press("thanks");
        EXPECT_EQ(Player::Vip()->vipPoints, points += amount);
        ExpectTheSame();
    }
}
