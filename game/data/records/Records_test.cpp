/*
 * Checks the offer packs, the badge of the daily jobs and the small data helpers by their results.
 * Tests that touch the interface build an InterfaceScene before anything else. The first also
 * installs a SystemController whose catalogue holds one product, because the conversion of store
 * ids is expected to use it.
 */
#include "game/boot/SystemController.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/records/DataHelpers.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/events/live/ProgressRewards.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"

static Shared<ShopPacks::Pack> PackOf(const std::string& id) {
    auto pack = New<ShopPacks::Pack>();
    pack->packageId = id;
    return pack;
}

TEST(OfferPacks, AreTheSameInEveryStore) {
    InterfaceScene scene;
    auto system = SceneObject::MakeWith<SystemController>("System");
    SystemController::Instance = system;
    system->Purchasing = system->Object()->Add<StoreInappPurchase>();
    auto product = engine::Asset::Create<InAppPurchaseData>();
    product->_googleId = "com.d_hq_3";
    product->_appleId = "apple.hq3";
    system->Purchasing->AllInapps = {New<InappProduct>(InappProduct{product})};

    ShopPacks shop;
    // The first pack carries the Apple id, yet is found, removed and blocked by the Google one.
    // The second is in no catalogue, and its id must still contain "d_hq_" after conversion.
    auto first = PackOf("apple.hq3"), second = PackOf("x.d_hq_4");
    shop.AddOfferPack(first);
    shop.AddOfferPack(first);
    shop.AddOfferPack(second);
    EXPECT_EQ(shop.offerPacks.Count(), 2);
    EXPECT_EQ(shop.GetOfferPackByID("com.d_hq_3"), first);
    EXPECT_EQ(shop.GetHQPack(), second);
    shop.OnRemovePack("com.d_hq_3");
    shop.OnAddBlockedPack("com.d_hq_3");
    // Blocked by now, so this add must change nothing.
    shop.AddOfferPack(first);
    EXPECT_EQ(shop.offerPacks, (List<Shared<ShopPacks::Pack>>{second}));
}

TEST(OfferPacks, BelongToTheMiddleOfTheirDivision) {
    InterfaceScene scene;
    auto divisions = New<Divisions>();
    for (int i = 0; i < 10; i++)
        divisions->items.Add(New<Division>(Division{.key = Format("d{0}", i), .min = 1000 * i, .max = 1000 * i + 500}));
    Database::LeagueDatabase()->CreateLeagues(divisions);
    auto pack = PackOf("league");
    pack->category = "d1";
    // The expected 1100 is (1000 + 1200) / 2, so RealMax() of "d1" has to be 1200, not the 1500
    // given as max.
    EXPECT_EQ(pack->Rank(), 1100);
    pack->category = "d2";
    EXPECT_EQ(pack->Rank(), 1100);  // known by now
}

TEST(DailyJobs, AnnounceStepsThatCanBeClaimed) {
    InterfaceScene scene;
    auto badge = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Jobs/DailyRewards", 0); };
    DailyJobReward reward;
    for (int points : {10, 20, 40}) reward.rewards.Add(New<ProgressRewardItem>(ProgressRewardItem{points}));
    // 25 points reach the steps at 10 and 20 but not the one at 40, hence two badges.
    reward.SetProgress(25);
    EXPECT_EQ(badge(), 2);
    reward.rewards[0]->claimed = true;
    reward.Refresh();
    EXPECT_EQ(badge(), 1);
    EXPECT_EQ(reward.maxPoints(), 40);
}

TEST(DataHelpers, CountDivideAndLookUp) {
    CountdownTimer timer;
    timer.StartTimer(0.1f);
    for (int frames = 0; timer.IsCounting(); frames++) {
        // Ends the test if the timer never stops, instead of looping forever.
        ASSERT_LT(frames, 100);
        App::Step();
        timer.OnUpdate();
    }
    EXPECT_EQ(timer.RemainingTime(), 0);
    timer.Reload();
    EXPECT_EQ(timer.RemainingTime(), 0.1f);

    // The remainder is taken per component and keeps the sign of the dividend: -7 % 3 is -1. A
    // divisor of 0 leaves its component as it was.
    EXPECT_EQ(Dimension(7, -7) % Dimension(3, 3), Dimension(1, -1));
    EXPECT_EQ(Dimension(5, 4) % Dimension(0, 3), Dimension(5, 1));

    SorvikDataCollection<std::string, int> table;
    table.defaultValue = 9;
    EXPECT_EQ(table.GetValue("a"), 9);
    table.values = {{"a", 1}, {"a", 2}};
    EXPECT_THROW(table.Init(), Error);

    auto drawn = DataMock::GetRandomNumbers(5, 5);
    drawn.Sort(std::less<int>());
    // Five draws out of five must give each number once, so they are distinct.
    EXPECT_EQ(drawn, (List<int>{0, 1, 2, 3, 4}));
}
