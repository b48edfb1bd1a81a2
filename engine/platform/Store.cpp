/*
 * Sells products from a local store and keeps each paid purchase in a file until the game has
 * confirmed it. Register collects products, Start or FetchMore gives them texts and prices, and
 * only then does Find know them. Purchase puts one product into the box, and Answer takes it out,
 * signs a receipt, writes it down and posts the event. Start reads the file again and delivers
 * what is still waiting, so a purchase may be delivered more than once until a listener sets
 * complete.
 */
#include "engine/platform/Store.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "base/MainThread.h"
#include "base/net/PurchaseToken.h"
#include "engine/files/Files.h"
#include "engine/files/SecureStore.h"
#include "engine/platform/Device.h"

namespace engine {
namespace {

struct Price {
    std::string title, price;
};

// Everything that Forget clears. Products stand in `registered` from Register on, and in
// `products` too once Fetch has filled them in. `asked` is the product in the box, and `payload`
// belongs to its purchase.
struct Inside {
    List<Shared<StoreProduct>> registered, products;
    Map<std::string, Price> prices;
    bool ready = false;
    Shared<StoreProduct> asked;
    std::string payload;
};
Inside inside;

std::string Path() { return Files::PersistentFolder() + "/purchases.json"; }

// Every purchase that was paid and not completed, and what the player owns for good:
// {"waiting": [{"id", "transaction", "receipt"}], "owned": […]}
Json Purchases() {
    Json all = Json::TryParse(Files::Read(Path()));
    // Content that isn't a JSON object counts as no purchases, so callers can always look up a
    // list by name.
    return all.IsObject() ? all : Json::Object();
}

Json Entry(const StoreProduct& product) {
    return Json::Object("id", product.id, "transaction", product.transaction, "receipt", product.receipt);
}

// Reads the whole file, extends one list and writes everything back, so the other list is kept.
void Keep(const char* list, const StoreProduct& product) {
    Json all = Purchases();
    Json entries = all[list];
    if (!entries.IsList()) entries = Json::List();
    entries.Add(Entry(product));
    all.Set(list, entries);
    Files::WritePrivate(Path(), all.Write());
}

void Complete(const StoreProduct& product) {
    Json all = Purchases(), left = Json::List();
    for (auto& entry : all["waiting"].Items()) {
        // Compared by transaction and not by product, as the same product may wait several times.
        // The "owned" list is left alone.
        if (entry["transaction"].Text() != product.transaction) left.Add(entry);
    }
    all.Set("waiting", left);
    Files::WritePrivate(Path(), all.Write());
}

// Makes the order, token and receipt of a purchase. The receipt is nested text: "Payload" is JSON
// written as a string, and its "json" is again one, so a reader parses three times. The token
// covers order, product and time, so exactly these values must stand in the purchase too.
void Sign(StoreProduct& product) {
    std::string order = "LOCAL." + NewGuid();
    int64_t time = Clock::UtcNow().UnixMilliseconds();
    std::string token = PurchaseToken(Store::Key(), order, product.id, std::to_string(time));
    Json purchase = Json::Object("orderId", order, "packageName", Device::bundleId, "productId", product.id,
                                 "purchaseTime", time, "purchaseState", 0, "purchaseToken", token);
    if (!inside.payload.empty()) purchase.Set("developerPayload", inside.payload);
    Json payload = Json::Object("json", purchase.Write(), "signature", token);
    product.transaction = order;
    product.receipt = Json::Object("Store", "GooglePlay", "TransactionID", order, "Payload", payload.Write()).Write();
}

void Deliver(const Shared<StoreProduct>& product) {
    // Listeners get this object by reference and may set `complete`. If none does, the entry stays
    // in the file for the next start.
    StorePurchase purchase{product};
    Store::purchased.Raise(purchase);
    if (purchase.complete) Complete(*product);
}

// The registered products get their texts, prices and old receipts.
void Fetch() {
    Json owned = Purchases()["owned"];
    for (auto& product : inside.registered) {
        // A product that was fetched before keeps its texts and price, so calling this again only
        // adds the new ones.
        if (inside.products.Contains(product)) continue;
        // Without a SetPrice the id serves as title and the price is 4.99, shown as "$4.99".
        Price price = inside.prices.Get(product->id, {product->id, "4.99"});
        product->title = product->description = price.title;
        product->price = price.price;
        product->priceText = "$" + price.price;
        product->currency = "USD";
        for (auto& entry : owned.Items()) {
            if (entry["id"].Text() != product->id) continue;
            // There is no break, so the last entry wins, which is the latest purchase. A receipt
            // found here also makes Purchase refuse a second sale of a NonConsumable.
            product->receipt = entry["receipt"].Text();
            product->transaction = entry["transaction"].Text();
        }
        inside.products.Add(product);
    }
}

}  // namespace

void Store::Register(const std::string& id, ProductKind kind) {
    // An id that is known already keeps its first kind.
    if (id.empty() || inside.registered.Any([&](auto& known) { return known->id == id; })) return;
    auto product = New<StoreProduct>();
    product->id = id;
    product->kind = kind;
    inside.registered.Add(product);
}

void Store::Start() {
    MainThread::Post([] {
        if (!available) {
            inside.ready = false;
            return unavailable.Raise(StoreFailure::PurchasingUnavailable, "not available");
        }
        Fetch();
        inside.ready = true;
        ready.Raise();
        // Read after `ready` was raised, so listeners hear of the store before old purchases
        // arrive. Complete rewrites the file from a fresh reading, which leaves this loop's
        // entries as they are.
        Json waiting = Purchases()["waiting"];
        for (auto& entry : waiting.Items()) {
            auto product = Find(entry["id"].Text());
            // The purchase of a product that isn't registered stays in the file and is tried again
            // at the next start.
            if (!product) continue;
            product->receipt = entry["receipt"].Text();
            product->transaction = entry["transaction"].Text();
            Deliver(product);
        }
    });
}

void Store::FetchMore() {
    MainThread::Post([] {
        if (available) Fetch();
        fetched.Raise(available);
    });
}

bool Store::IsReady() { return inside.ready && available; }

Shared<StoreProduct> Store::Find(const std::string& id) {
    auto found = inside.products.Find([&](auto& product) { return product->id == id; });
    return found ? *found : Shared<StoreProduct>();
}

void Store::Purchase(const std::string& id, const std::string& payload) {
    auto product = Find(id);
    // Failures are posted as well, so the caller hears of them only after Purchase has returned.
    // For an unknown id the product in the event is null.
    auto fail = [&](StoreFailure why) { MainThread::Post([product, why] { failed.Raise(product, why); }); };
    if (!IsReady()) return fail(StoreFailure::PurchasingUnavailable);
    if (!product || !product->available) return fail(StoreFailure::ProductUnavailable);
    // The box holds one product at a time, until Answer empties it.
    if (inside.asked) return fail(StoreFailure::ExistingPurchasePending);
    if (product->kind == ProductKind::NonConsumable && !product->receipt.empty()) {
        return fail(StoreFailure::DuplicateTransaction);
    }
    inside.asked = product;
    inside.payload = payload;
    Log::Info("Store: asks for " + product->priceText + " for " + id);
}

Shared<StoreProduct> Store::Asked() { return inside.asked; }

void Store::Answer(StoreAnswer answer) {
    // The box is emptied before anything else, so a second Answer finds no product and does
    // nothing.
    auto product = std::move(inside.asked);
    inside.asked.Reset();
    if (!product) return;
    if (answer == StoreAnswer::Cancel || answer == StoreAnswer::Fail) {
        auto why = answer == StoreAnswer::Cancel ? StoreFailure::UserCancelled : StoreFailure::PaymentDeclined;
        MainThread::Post([product, why] { failed.Raise(product, why); });
        return;
    }
    // Written before anybody hears of it: a crash from here on loses no purchase.
    Sign(*product);
    Keep("waiting", *product);
    // The waiting entry goes once the game has confirmed the purchase. This one stays, so that
    // Fetch can restore the receipt at later starts.
    if (product->kind != ProductKind::Consumable) Keep("owned", *product);
    // No event is raised: the purchase is in the file only, and the next Start delivers it.
    if (answer == StoreAnswer::Lose) return;
    MainThread::Post([product, answer] {
        if (answer == StoreAnswer::Pay) return Deliver(product);
        deferred.Raise(product);
    });
}

void Store::SetPrice(const std::string& id, const std::string& title, const std::string& price) {
    inside.prices.Set(id, {title, price});
}

std::string Store::Key() {
    if (!givenKey.empty()) return givenKey;
    std::string key = SecureStore::Get("STORE_KEY");
    if (!key.empty()) return key;
    // 32 random bytes become 64 hex digits. They are stored because receipts signed earlier match
    // only the same key after a restart.
    key = ToHex(RandomBytes(32));
    SecureStore::Set("STORE_KEY", key);
    return key;
}

void Store::Forget() { inside = {}; }

}  // namespace engine
