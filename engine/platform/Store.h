#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

enum class ProductKind { Consumable, NonConsumable, Subscription };

enum class StoreFailure {
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
};

struct StoreProduct {
    std::string id;
    ProductKind kind = ProductKind::Consumable;
    std::string title, description;
    std::string priceText;  // as shown: "$4.99"
    std::string price;      // the exact number: "4.99"
    std::string currency;   // "USD"
    bool available = true;  // may be bought
    // Of its latest purchase; empty without one. The receipt is JSON: "Store", "TransactionID" and "Payload".
    std::string receipt, transaction;
};

// A purchase that was paid. Who grants it sets `complete`; otherwise it comes again after the next start.
struct StorePurchase {
    Shared<StoreProduct> product;
    bool complete = false;
};

// What the player does in the store's box.
enum class StoreAnswer {
    Pay,
    Cancel,
    Fail,   // the card is declined
    Defer,  // paid later: arrives after the next start
    Lose,   // paid, but the answer never reaches the game: arrives after the next start
};

// In-app purchases. Here the store is a local one: made-up prices and a box that asks the player what should happen.
// Its receipts are signed with a key of this installation and worth something to the local server only.
// Every event comes on a later frame than the call that caused it.
class Store {
public:
    inline static bool available = true;

    static void Register(const std::string& id, ProductKind kind);  // before Start, or before FetchMore
    static void Start();      // ends in `ready` or `unavailable`, then brings undelivered purchases
    static void FetchMore();  // the same for products registered since; ends in `fetched`
    static bool IsReady();
    inline static Event<> ready;
    inline static Event<StoreFailure, std::string> unavailable;
    inline static Event<bool> fetched;

    static Shared<StoreProduct> Find(const std::string& id);  // none when unknown or before the store is ready

    static void Purchase(const std::string& id, const std::string& payload = "");
    inline static Event<StorePurchase&> purchased;
    inline static Event<Shared<StoreProduct>, StoreFailure> failed;
    inline static Event<Shared<StoreProduct>> deferred;

    // The box: the product that waits for the player's answer, or none.
    static Shared<StoreProduct> Asked();
    static void Answer(StoreAnswer answer);

    static void SetPrice(const std::string& id, const std::string& title, const std::string& price);
    // Signs receipts. Given to the program, or else made once and kept in the secure store.
    static std::string Key();
    inline static std::string givenKey;

    static void Forget();  // as after a fresh start of the program: everything but the files
};

}  // namespace engine
