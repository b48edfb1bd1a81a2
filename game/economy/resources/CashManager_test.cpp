/*
 * Pins down how amounts are written, when a purchase may go ahead, and how cash is split between
 * storages and headquarters. The purchase and cash cases drive CashManager through real windows
 * and buildings. They set balances by hand first, so each expected number follows from those
 * settings.
 */
#include "game/economy/resources/CashManager.h"

#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/ResourceBuilding.h"

TEST(CashManager, WritesAmountsShort) {
    InterfaceScene scene;
    // 12300 shortens to 12.3k without losing a digit, while 12345 would lose some and is written
    // in full unless `doBeauty` is set.
    for (auto [amount, text] : {std::pair{-12345.0, "-12,345"},
                                {9999.0, "9,999"},
                                {10000.0, "10k"},
                                {12300.0, "12.3k"},
                                {12345.0, "12,345"},
                                {100000.0, "100k"},
                                {1500000.0, "1.5M"},
                                {2e9, "2B"}})
        EXPECT_EQ(CashManager::GetCashString(amount), text);
    EXPECT_EQ(CashManager::GetCashString(12345, true), "12.3k");
}

TEST(CashManager, AsksOnceBeforeSapphiresAreSpent) {
    InterfaceScene scene;
    CashManager::GoldContainer()->SetCurrent(100);
    int bought = 0;
    // `buy` hands itself over as `again`, so accepting runs the whole function a second time, and
    // that time Agrees returns true.
    std::function<void()> buy = [&] {
        if (CashManager::Agrees({.price = 30}, buy)) bought++;
    };
    buy();
    scene.Wait();
    EXPECT_EQ(bought, 0);
    scene.Window<UIWindowValidate>()->OnButtonAccept();
    EXPECT_EQ(bought, 1) << "the whole action goes on";
    scene.Wait();
    buy();
    EXPECT_EQ(bought, 1) << "the next purchase asks again";
    scene.Wait();
    scene.Window<UIWindowValidate>()->OnButtonDecline();
    EXPECT_EQ(bought, 1);

    EXPECT_TRUE(CashManager::Agrees({.price = 0}, buy)) << "what is free needs no question";
    EXPECT_FALSE(CashManager::Agrees({.price = 101}, buy));
    // The chips are counted after the keys are added, so a price of `chips` is just affordable;
    // after paying 5 it is 5 too high.
    Player::Inventory()->AddItem("4", 7, CollectionItemType::keys);
    int chips = Player::FamilyChips();
    EXPECT_TRUE(CashManager::Agrees({.price = chips, .resource = ResourceType::MarketCredits}, buy));
    CashManager::PayWithCash(5, ResourceType::MarketCredits);
    EXPECT_EQ(Player::FamilyChips(), chips - 5);
    EXPECT_FALSE(CashManager::Agrees({.price = chips, .resource = ResourceType::MarketCredits}, buy));
}

TEST(CashManager, TheHeadquartersKeepWhatTheStoragesCannotHold) {
    TestHome home;
    auto storage = As<Velmo::Storage>(home.Find(5200));
    auto headquarters = As<Velmo::Headquarters>(home.Find(5000));
    headquarters->overflowCash = 300;
    storage->SetCapacity(200);
    // The fields were set directly, so the totals are refreshed before they are read: 300 + 200 =
    // 500.
    CashManager::UpdateResources();
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Cash), 500);
    EXPECT_TRUE(CashManager::EnoughResources(500, ResourceType::Cash));
    EXPECT_FALSE(CashManager::EnoughResources(501, ResourceType::Cash));
    EXPECT_FALSE(CashManager::EnoughCash(500, ResourceType::Cash)) << "the storages alone don't hold it";

    // The overflow goes first: 300 from the headquarters, then the other 100 from the storage's
    // 200.
    CashManager::PayWithCash(400, ResourceType::Cash);
    EXPECT_EQ(headquarters->overflowCash, 0);
    EXPECT_EQ(storage->capacity(), 100);

    // With the storage full, all 70 must go to the overflow: 50 + 70 = 120, where counting twice
    // would give 190.
    storage->SetCapacity(storage->maxCapacity());
    headquarters->overflowCash = 50;
    CashManager::UpdateResources();
    CashManager::OnAddResourcesToStorages(70, ResourceType::Cash, true);
    EXPECT_EQ(headquarters->overflowCash, 120) << "each reward once";
}
