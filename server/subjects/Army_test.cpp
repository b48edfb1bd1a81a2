/*
 * Plays the army's requests through a test realm whose clock is moved by hand, and checks
 * training, boosters, consumables and research. A player starts with 20 soldiers of unit 9002,
 * which fill the housing, so the training tests first remove some to make room. Training is
 * settled when the state is read or a request comes in, so where these reads stand between the
 * steps of the clock is part of the test. Expected times and prices come from the game's tables
 * where they can.
 */
#include "server/subjects/Army.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Heroes.h"

namespace {
struct ArmyTest : ::testing::Test {
    TestRealm realm;
    TestPlayer anna{realm};

    int64_t Has(ResourceType resource) {
        int64_t amount = 0;
        anna.Change([&](ServerPlayer& player) { amount = Purse::Amount(player, resource); });
        return amount;
    }
    static int Amount(const List<UnitData>& units) {
        int amount = 0;
        for (auto& unit : units) amount += unit.amount;
        return amount;
    }
    // Recruiting names the unit as unitId, while the requests that remove units call it id.
    static Json Units(int amount) { return Json::Object("unitId", 9002, "amount", amount); }
};
}  // namespace

TEST_F(ArmyTest, TrainsWhileThereIsRoomAndKeepsTheRestWaiting) {
    auto warrior = CombatTableManager::GetUnitData(9002);
    int seconds = warrior->unitHiringTime[0], price = warrior->levels[0].unitPriceFlowers;
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 18));  // 2 of 20 are left
    int64_t oil = Has(ResourceType::Flowers);

    // 2 ready and 39 more make 41, one above twice the 20 places.
    EXPECT_EQ(anna.Refused("RecruitUnits", Units(39)), "LIMIT_REACHED");  // twice the housing, with what is there
    EXPECT_EQ(anna.Refused("RecruitUnits", Json::Object("unitId", 9000, "amount", 1)), "REQUIREMENT_MISSING");
    EXPECT_EQ(anna.Refused("RecruitUnits", Units(-3)), "INVALID_REQUEST");
    // Two requests for the same unit share one slot, which is why 30 are expected in the first.
    anna.Ask("RecruitUnits", Units(15));
    anna.Ask("RecruitUnits", Units(15));
    EXPECT_EQ(Has(ResourceType::Flowers), oil - 30 * price);
    EXPECT_EQ(anna.Pushed("SyncArmy")["queue"]["slots"][0]["amount"].Int(), 30);

    // The extra second covers rounding. Five are trained: 2 + 5 = 7 are ready and 30 - 5 = 25 stay
    // queued.
    realm.clock.Advance(seconds * 5 + 1);
    auto army = anna.Get<ArmyState>().army;
    EXPECT_EQ(Amount(army.units), 7);
    EXPECT_EQ(Amount(army.queue.slots), 25);
    // With slotIndex 1 the soldier in training keeps its progress. What is held goes from 30
    // prices to 25 by training and to 23 by this removal, and 2 prices come back.
    anna.Ask("RemoveFromQueue", Json::Object("index", 0, "amount", 2, "id", 9002, "slotIndex", 1));
    EXPECT_EQ(Has(ResourceType::Flowers), oil - 28 * price);
    EXPECT_EQ(anna.Get<ArmyState>().paid.Get(9002, 0), 23 * price);

    // Long enough for the other 23. Together with the 7 that makes 30, of which 20 find room and
    // 10 wait.
    realm.clock.Advance(seconds * 100);
    army = anna.Get<ArmyState>().army;
    EXPECT_EQ(Amount(army.units), 20);
    EXPECT_EQ(Amount(army.waiting), 10);
    // Four places become free and four of the waiting move in at once, so 20 are ready again and 6
    // wait.
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 4));
    EXPECT_EQ(anna.Pushed("SyncArmy")["waiting"][0]["amount"].Int(), 6);
    army = anna.Get<ArmyState>().army;
    EXPECT_EQ(Amount(army.units), 20);
    EXPECT_EQ(Amount(army.waiting), 6);
}

TEST_F(ArmyTest, FinishesAtOnceForSapphiresWhatFits) {
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 20));
    // With no soldiers left, 20 of the 25 fit and 5 stay in the queue.
    anna.Ask("RecruitUnits", Units(25));
    Json answer = anna.Ask("InstantFinishAllUnits", Json::Object("timeLeft", 0));
    EXPECT_GT(answer["rubies"].Int(), 0);
    auto army = anna.Get<ArmyState>().army;
    EXPECT_EQ(Amount(army.units), 20);
    EXPECT_EQ(Amount(army.queue.slots), 5);
    EXPECT_EQ(anna.Refused("InstantFinishAllUnits"), "NOT_ALLOWED");  // nothing more fits
}

TEST_F(ArmyTest, BoostersSpeedUpTrainingWithoutLosingProgress) {
    int seconds = CombatTableManager::GetUnitData(9002)->unitHiringTime[0];
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 20));
    anna.Ask("RecruitUnits", Units(20));
    realm.clock.Advance(seconds * 0.6);
    anna.Change([](ServerPlayer& player) {  // twice as fast, for an hour
        player.Edit<PerkState>().boosters.Add({"1170", player.Now() + 3'600'000});
    });
    // This read settles the booster at the moment it begins. Without it the change would be
    // noticed only after the next step, and the 0.3 would count at the old speed.
    anna.Get<ArmyState>();
    realm.clock.Advance(seconds * 0.3);  // 0.6 + 2 × 0.3 of the first, which takes a little longer for its rounding
    EXPECT_EQ(Amount(anna.Get<ArmyState>().army.units), 1);
}

TEST_F(ArmyTest, BoostersHelpForAsLongAsTheyRun) {
    // In spite of its name, the milliseconds that one soldier takes.
    int64_t second = CombatTableManager::GetUnitData(9002)->unitHiringTime[0] * 1000;
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 20));
    anna.Ask("RecruitUnits", Units(20));
    for (int units : {2, 10}) {  // the second one makes it longer
        anna.Change([&](ServerPlayer& player) {
            player.Edit<PerkState>().boosters.Clear();
            // Ends after half as many training times as units: first after 1, then after 5. At
            // double speed that is enough for 2 and for 10 soldiers.
            player.Edit<PerkState>().boosters.Add({"1170", player.Now() + units * second / 2});
        });
        anna.Get<ArmyState>();
    }
    // Ten in the first five training times and three in the other three make the 13 expected
    // below.
    realm.clock.Advance(double(second) / 1000 * 8);  // ten in the first five
    anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "1170", 1); });
    anna.Ask("UseInventoryItem", Json::Object("itemId", "1170", "amount", 1));  // which isn't for the time before
    EXPECT_EQ(Amount(anna.Get<ArmyState>().army.units), 13);

    anna.Change([](ServerPlayer& player) {  // for a quarter of what a hero needs to recover
        // The table has seconds and the moments are in milliseconds, so the tolerance of 2 below
        // is 2 milliseconds.
        int64_t all = CombatTableManager::GetUnitData(8000)->levels[0].recoveringTime * 1000, now = player.Now();
        player.Edit<PerkState>().boosters.Add({"1160", now + all / 4});
        Heroes::Wound(player, 8000, 1);
        auto& hero = Heroes::Find(player, 8000);
        EXPECT_NEAR(double(hero.healEndsAt - now), double(all) * 0.75, 2);
        EXPECT_NEAR(double(Heroes::HealedAt(player, hero) - now), double(all), 2);
    });
}

TEST_F(ArmyTest, AConsumableCountsThoughItEndedWhileThePlayerWasAway) {
    int seconds = CombatTableManager::GetUnitData(9002)->unitHiringTime[0];
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 20));
    anna.Ask("RecruitUnits", Units(20));
    anna.Change([&](ServerPlayer& player) {  // twice as fast for the time of four
        ActiveConsumable used{.kind = 8, .value = 100};
        used.durationStartedAt = player.Now();
        used.durationEndAt = player.Now() + seconds * 4000;
        player.Edit<PerkState>().consumables.Add(used);
    });
    // The consumable ends halfway. Four training times at double speed give 8 soldiers and the
    // other four give 4, so 12 in all. One speed for the whole absence would give 16 or 8.
    realm.clock.Advance(seconds * 8);
    EXPECT_EQ(Amount(anna.Get<ArmyState>().army.units), 12);
    EXPECT_EQ(Rules::TrainingTime(6, {.booster = 2, .consumable = 200}), 4) << "a weaker booster doesn't slow it down";
}

TEST_F(ArmyTest, ResearchesHeroesAndUnitsOneAtATime) {
    Json hero = Json::Object("id", 8000, "instantFinish", false);
    EXPECT_EQ(anna.Refused("UpgradeHero", hero), "NOT_ENOUGH_RESOURCES");
    anna.Change([](ServerPlayer& player) {
        // Item 2 is the token that research on heroes takes, and item 5 the one for infantry.
        Purse::GrantItem(player, "2", 100);
        Purse::GrantItem(player, "5", 100);
        Purse::Grant(player, ResourceType::Gold, 1000);
    });
    int64_t power = Has(ResourceType::Power);
    Json answer = anna.Ask("UpgradeHero", hero);
    EXPECT_EQ(answer["capoId"].Int(), 8000);
    // The hero's research is still running, and only one can run at a time, whatever the kind of
    // unit.
    EXPECT_EQ(anna.Refused("FollowerUpgrade", Json::Object("followerId", 9002)), "warning_upgrade2");
    // Enough for the first research to end, which the next read then settles.
    realm.clock.Advance(3600);
    EXPECT_EQ(anna.Get<HeroState>().list[0].level, 2);
    EXPECT_GT(Has(ResourceType::Power), power);
    // Nothing else runs any more, so now the missing laboratory is what stands in the way.
    EXPECT_EQ(anna.Refused("FollowerUpgrade", Json::Object("followerId", 9002)), "REQUIREMENT_MISSING");  // laboratory
    EXPECT_EQ(anna.Refused("UpgradeHero", Json::Object("id", 8002)), "NOT_FOUND");

    // The home document carries the hero on the altar.
    realm.Join(anna.id);
    Json buildings = anna.Pushed("GetHomeData")["buildings"];
    int altars = 0;
    for (auto& building : buildings.Items())
        if (building["heroes"].Count() > 0) {
            altars++;
            EXPECT_EQ(building["heroes"][0]["assignedAltar"].Text(), building["uniqueId"].Text());
            EXPECT_FALSE(building["heroes"][0]["assignedWeapon"].Text().empty());
        }
    // Without this count the loop would also pass if no building carried a hero.
    EXPECT_EQ(altars, 1);
}
