/*
 * Tests the store through a story: listeners add a word for each event, and the tests compare the
 * whole text, so a missing, additional or misplaced event shows up. Start forgets the store's
 * memory but not its files, which stands in for a restart of the program. Buy asks for a product,
 * answers the box and returns what was told.
 */
#include "engine/platform/Store.h"

#include <gtest/gtest.h>

#include "base/net/PurchaseToken.h"
#include "engine/Engine.h"
#include "engine/TestGround.h"

using namespace engine;

namespace {
struct StoreTest : ::testing::Test {
    TestGround ground;
    std::string story;
    // What the purchased listener reports back; false plays a game that never confirmed the
    // purchase.
    bool complete = true;

    void SetUp() override {
        Store::ready.Add([this] { story += "ready "; });
        Store::unavailable.Add([this] { story += "unavailable "; });
        Store::purchased.Add([this](StorePurchase& purchase) {
            story += "purchased:" + purchase.product->id + " ";
            purchase.complete = complete;
        });
        // The reason is told as its number: UserCancelled gives "failed:4 ".
        Store::failed.Add(
            [this](Shared<StoreProduct>, StoreFailure why) { story += "failed:" + std::to_string(int(why)) + " "; });
        Store::deferred.Add([this] { story += "deferred "; });
        // Its returned story is dropped, so each test begins with a ready store and an empty
        // story.
        Start();
    }
    void TearDown() override {
        // The events are static and the listeners hold this fixture, so they have to go before it
        // does.
        Store::ready.Clear();
        Store::unavailable.Clear();
        Store::purchased.Clear();
        Store::failed.Clear();
        Store::deferred.Clear();
        Store::Forget();
    }
    // As after a new start of the program.
    std::string Start() {
        Store::Forget();
        // Forget dropped prices and registrations too, so they are made anew before each start.
        Store::SetPrice("gold", "A pile of gold", "19.99");
        Store::Register("gold", ProductKind::Consumable);
        Store::Register("premium", ProductKind::NonConsumable);
        Store::Start();
        return Told();
    }
    std::string Buy(const std::string& id, StoreAnswer answer) {
        Store::Purchase(id);
        // When Purchase has refused, the box is empty and this does nothing, so only the failure
        // is told.
        Store::Answer(answer);
        return Told();
    }
    std::string Told() {
        MainThread::RunPosted();
        return std::exchange(story, "");
    }
};
}  // namespace

TEST_F(StoreTest, SellsWithAReceiptThatTheServerCanCheck) {
    auto gold = Store::Find("gold");
    EXPECT_EQ(gold->priceText, "$19.99");
    EXPECT_EQ(gold->currency, "USD");
    EXPECT_EQ(Buy("gold", StoreAnswer::Pay), "purchased:gold ");
    Json receipt = Json::Parse(gold->receipt);
    EXPECT_EQ(receipt["TransactionID"].Text(), gold->transaction);
    Json purchase = Json::Parse(Json::Parse(receipt["Payload"].Text())["json"].Text());
    // The token is worked out again from the receipt's own fields and the store's key, as a server
    // with that key could do.
    EXPECT_EQ(purchase["purchaseToken"].Text(),
              PurchaseToken(Store::Key(), purchase["orderId"].Text(), "gold", purchase["purchaseTime"].Text()));
    EXPECT_EQ(Start(), "ready ");  // a completed purchase doesn't come again
}

TEST_F(StoreTest, APaidPurchaseIsNeverLost) {
    EXPECT_EQ(Buy("gold", StoreAnswer::Lose), "");
    EXPECT_EQ(Start(), "ready purchased:gold ");
    EXPECT_EQ(Buy("gold", StoreAnswer::Defer), "deferred ");
    complete = false;  // the game crashes before it could say that it has the purchase
    // The purchase is delivered but not confirmed, so it stays in the file. The next start brings
    // it again and gets it confirmed, and the one after that has nothing left to bring.
    EXPECT_EQ(Start(), "ready purchased:gold ");
    complete = true;
    EXPECT_EQ(Start(), "ready purchased:gold ");
    EXPECT_EQ(Start(), "ready ");
}

TEST_F(StoreTest, TellsWhyNothingWasBought) {
    auto failed = [](StoreFailure why) { return "failed:" + std::to_string(int(why)) + " "; };
    EXPECT_EQ(Buy("gold", StoreAnswer::Cancel), failed(StoreFailure::UserCancelled));
    EXPECT_EQ(Buy("gold", StoreAnswer::Fail), failed(StoreFailure::PaymentDeclined));
    EXPECT_EQ(Buy("unknown", StoreAnswer::Pay), failed(StoreFailure::ProductUnavailable));
    EXPECT_EQ(Buy("premium", StoreAnswer::Pay), "purchased:premium ");
    // After the restart the receipt can only come from the "owned" list in the file, so the
    // refusal below rests on that.
    Start();
    EXPECT_EQ(Buy("premium", StoreAnswer::Pay), failed(StoreFailure::DuplicateTransaction));
    Store::available = false;
    EXPECT_EQ(Start(), "unavailable ");
    EXPECT_EQ(Buy("gold", StoreAnswer::Pay), failed(StoreFailure::PurchasingUnavailable));
    // Forget doesn't touch this static switch, so it has to be put back for later tests.
    Store::available = true;
}
