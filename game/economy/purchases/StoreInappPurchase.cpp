/*
 * Sells the game's products through the platform store and passes each paid receipt on to
 * GameNetworkPurchasing, which has the server confirm it. Screens come in through LIB, which
 * checks whether the player may buy, and StoreInappPurchase then runs one purchase at a time. The
 * store answers through events: a purchase that is still in pendingProducts belongs to a waiting
 * screen, any other is continued as an interrupted one. The type and id of the last purchase begun
 * are also kept in Settings, so that they outlive a restart. Price labels refresh themselves once
 * the store is ready.
 */
#include "game/economy/purchases/StoreInappPurchase.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"

ENUM(PurchaseType, GOLD, STARTER_PACK, VIP_PACK, SUBSCRIPTION, PROMO, NEW_PLAYER_PREMIUM, NEW_PLAYER_PREMIUM_B,
     SAPPHIRE)
FIELDS(PayloadAndroid, json, signature)
FIELDS(InappProduct, data, Type)
FIELDS(StoreCatalogue, BASE(DataAsset), products)
FIELDS(StoreInappPurchase, BASE(BaseBehaviour), catalogue)
OPERATIONS(StoreInappPurchase, UserInteraction, OnClearPurchaseTrack, OnInitialized)
FIELDS(IAPRefresher, _mixedKey, _key, _IAPPriceText)
OPERATIONS(IAPRefresher, Initialize, Refresh)

using engine::Settings;
using engine::Store;
using engine::StoreProduct;

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }
static void Track(const std::string& event) {
    if (auto analytics = AnalyticsManager::Instance()) analytics->LogEvent(event);
}
static void AllowInput() {
    if (auto wait = GameUI::ServerWait()) wait->Hide()->EnableInput();
}
// Cuts off what stands before the first digit, and nothing behind the number: "$4.99" gives
// "4.99", "4.99 USD" stays as it is, and a text without digits gives "".
static std::string Number(const std::string& price) {
    size_t first = price.find_first_of("0123456789");
    return first == price.npos ? "" : price.substr(first);
}

// ---- The products

void StoreInappPurchase::OnCreated() {
    BaseBehaviour::OnCreated();
    if (catalogue) AllInapps = catalogue->products;
    for (auto& product : AllInapps)
        Store::SetPrice(product->data->IdGoogle(), product->data->IdGoogle(), Number(product->data->Price()));
    // The handlers are attached here, before OnFirstFrame starts the store, so that no answer to
    // that start is missed.
    Store::ready.Add(this, &StoreInappPurchase::OnInitialized);
    Store::unavailable.Add(this, &StoreInappPurchase::OnInitializeFailed);
    Store::purchased.Add(this, &StoreInappPurchase::ProcessPurchase);
    Store::failed.Add(this, &StoreInappPurchase::OnPurchaseFailed);
    Store::deferred.Add(this, &StoreInappPurchase::OnDeferredPurchase);
    Store::fetched.Add(this, &StoreInappPurchase::OnProductsFetched);
}
void StoreInappPurchase::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // Forced, so that the products are registered and the store is started even if it reports
    // ready already; the unforced calls return in that case.
    InitializePurchasing(true);
}

void StoreInappPurchase::InitializePurchasing(bool force) {
    if (IsInitialized() && !force) return;
    // Registration comes first, so that the store knows the whole list when it starts.
    for (auto& product : AllInapps) Store::Register(product->data->IdGoogle(), product->Type);
    Store::Start();
}
void StoreInappPurchase::OnInitialized() {
    for (auto& product : AllInapps) {
        auto known = Store::Find(product->data->IdGoogle());
        // A product that the store doesn't know keeps the price from its definition. Currency ends
        // up as that of the last known product in the list.
        if (!known) continue;
        product->data->SetPrice(known->priceText);
        Currency = known->currency;
    }
    // Raised after the loop, once for all products; enabled labels then replace their "log_in_iap"
    // text with the store's price.
    PurchasingInitialized.Raise();
}
void StoreInappPurchase::OnInitializeFailed(engine::StoreFailure reason, const std::string& message) {
    Warn("error_iap_2");
    Log::Warning("OnInitializeFailed InitializationFailureReason:" + ToText(reason) + " " + message);
}
// Products named at run time are registered as consumables and fetched together; OnProductsFetched
// hears the outcome. They don't enter AllInapps, so GetProductData doesn't find them by this
// alone.
void StoreInappPurchase::IntializeNewProducts(const List<std::string>& listProducts) {
    for (auto& id : listProducts) Store::Register(id, engine::ProductKind::Consumable);
    Store::FetchMore();
}
void StoreInappPurchase::OnProductsFetched(bool success) {
    if (!success) Warn("error_iap_3");
}

Shared<StoreProduct> StoreInappPurchase::GetMetadata(const std::string& productDevId) {
    if (IsInitialized()) {
        auto known = Store::Find(IAPConverter::ToPlatformId(productDevId));
        return known ? known : New<StoreProduct>();
    }
    InitializePurchasing();
    auto later = New<StoreProduct>();
    later->priceText = later->title = later->description = Words("log_in_iap");
    return later;
}
// True means that the object had no IAPRefresher before and got one now, not that a price is
// shown.
bool StoreInappPurchase::SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj) {
    if (!obj) return false;
    bool isNew = !obj->Get<IAPRefresher>();
    obj->Need<IAPRefresher>()->Initialize(productDevId);
    return isNew;
}
Shared<InappProduct> StoreInappPurchase::GetProductData(const std::string& developerId) const {
    // Either store's id is accepted, because it is turned into the Google id that the search
    // compares. An unknown id stays as it is and finds nothing, which gives null.
    std::string id = IAPConverter::ToUniversalId(developerId);
    auto found = AllInapps.Find([&](auto& product) { return product->data->IdGoogle() == id; });
    return found ? *found : nullptr;
}
Shared<InappProduct> StoreInappPurchase::GetInstantOfferByPackageId(const std::string& developerId) const {
    auto product = GetProductData(developerId);
    // Null also for a product that exists but whose data isn't an offer.
    return product && As<InAppPurchaseOfferData>(product->data) ? product : nullptr;
}

// ---- Buying

void StoreInappPurchase::PurchaseProduct(const std::string& productDevId, PurchaseType _type,
                                         StoreInappCallback neededCallback) {
    // Tells the player and then the caller, before PurchaseProduct returns. It refers to
    // neededCallback itself, so it may be used only before the callback is moved away below.
    auto refuse = [&](const std::string& why) {
        SystemMessages::AddWarningMessage(why);
        if (neededCallback) neededCallback(false, nullptr);
    };
    // One purchase at a time; EndPurchase or UserInteraction lifts this lock.
    if (isPurchasingItem) return refuse(Words("slow_purchasing"));
    // The start may take longer than this call. That is why readiness is checked again below: this
    // attempt is then refused, and a later one can succeed.
    if (!IsInitialized()) InitializePurchasing();
    std::string id = IAPConverter::ToPlatformId(productDevId);
    auto product = Store::Find(id);
    if (!IsInitialized() || !product || !product->available) {
        Log::Warning(IsInitialized() ? "BuyProductID: FAIL. Not purchasing product or not available: " + id
                                     : "BuyProductID FAIL. Not initialized.");
        return refuse(Words("store_out_of_reach"));
    }

    isPurchasingItem = true;
    pendingProducts.Clear();  // an earlier one that nobody waits for any more counts as interrupted
    callback = std::move(neededCallback);
    type = _type;
    // The platform id is kept, not the one passed in, because ProcessPurchase compares with the id
    // that the store reports.
    currentPurchaseProductID = id;
    pendingProducts.Add(id);
    // Saved before the store is asked, so that the type is still known if the game ends during the
    // purchase.
    OnStartPurchaseTrack(type, id);
    std::string player = Player::Current()->id;
    bool subscription = product->kind == engine::ProductKind::Subscription;
    // Only a subscription carries the player's id, under both names; other purchases pass an empty
    // text.
    Store::Purchase(id, subscription ? Json::Object("accountId", player, "developerPayload", player).Write() : "");
}

void StoreInappPurchase::OnStartPurchaseTrack(PurchaseType pType, const std::string& specID) {
    // Stored as a number: 3 is read back as SUBSCRIPTION in ContinueInterrupted. The values of
    // PurchaseType must therefore keep their numbers, or a purchase begun before an update is
    // followed as the wrong type.
    Settings::SetInt("PURCHASE_START_TYPE", int(pType));
    Settings::SetText("PURCHASE_START_SPECID", specID);
    Settings::Save();
}
void StoreInappPurchase::OnClearPurchaseTrack() {
    Settings::Delete("PURCHASE_START_TYPE");
    Settings::Delete("PURCHASE_START_SPECID");
    Settings::Save();
}

// The store's part is over; whoever waits hears it last and may buy again at once.
StoreInappCallback StoreInappPurchase::EndPurchase(const std::string& productId) {
    pendingProducts.Remove(productId);
    currentPurchaseProductID = "";
    isPurchasingItem = false;
    // Taking the callback out means that it runs once at most, and that a purchase begun inside it
    // can set its own without losing it afterwards.
    return std::exchange(callback, {});
}

// The store forgets a completed purchase; from here on it is kept until the server has granted it.
void StoreInappPurchase::ProcessPurchase(engine::StorePurchase& purchase) {
    auto product = purchase.product;
    purchase.complete = true;
    Track("purchase_complete");
    lastPurchaseDevId = lastPurchaseItemId = product->id;
    // Not pending means that no screen of this session waits: it was paid before a restart, was
    // deferred, or a newer purchase cleared the set.
    if (!IsPendingPurchasing(product->id)) return ContinueInterrupted(*product);

    auto screen = EndPurchase(product->id);
    if (auto record = AnalyticsTracking::PrepareAnalyticsData(*product, product->id))
        FileSaveManager::SaveRecord(*record, "PurchaseData");
    // Handed over before the screen is told, so that the receipt is already being followed
    // whatever the screen's callback does.
    Follow(*product, type, false);
    if (screen) screen(true, product);
    // Who closed the screen meanwhile gets it at once, too.
    auto connector = Network::Connector();
    // Below 0 means that the server hasn't been asked, so the screen's callback sent nothing. If
    // the product is still unconfirmed, it is followed again, this time at once.
    if (connector && connector->NetworkPurchasing->waitedForAnswer < 0 &&
        GameNetworkPurchasing::IsConfirming(product->id))
        Follow(*product, type, true);
}
void StoreInappPurchase::Follow(const StoreProduct& product, PurchaseType kind, bool atOnce) {
    // Without a connector the receipt is kept for later, so a paid purchase isn't lost when the
    // network part is missing.
    if (auto connector = Network::Connector())
        connector->NetworkPurchasing->OnStartFollowPurchase(product.receipt, product.id, ToText(kind), atOnce);
    else
        GameNetworkPurchasing::KeepForLater({product.receipt, product.id, ToText(kind)});
}

// For what it was begun, when several are late. Packs are asked for like sapphires.
static PurchaseType TypeOf(const std::string& product) {
    static const Map<std::string, PurchaseType> others = {{"vip_premium", PurchaseType::SUBSCRIPTION},
                                                          {"vip_wheel", PurchaseType::VIP_PACK},
                                                          {"rise_premium", PurchaseType::NEW_PLAYER_PREMIUM},
                                                          {"new_player_premium", PurchaseType::NEW_PLAYER_PREMIUM_B}};
    // An id that is missing above counts as a pack. A new product of another kind needs its own
    // entry, or it is followed as STARTER_PACK when its saved type is gone.
    return others.Get(product, PurchaseType::STARTER_PACK);
}
// Paid before the last start, or given away by the store: nobody waits for it.
void StoreInappPurchase::ContinueInterrupted(const StoreProduct& product) {
    // A receipt without an order id counts as a promotion, whatever type was saved.
    bool promotion = GameNetworkPurchasing::PlayStoreReceipt(product.receipt)["orderId"].Text().empty();
    // The track holds only the purchase begun last. If A was begun, then B, and A arrives late,
    // the saved id is B's, so A gets its type from TypeOf.
    bool known = Settings::Text("PURCHASE_START_SPECID") == product.id;
    auto began = known ? PurchaseType(Settings::Int("PURCHASE_START_TYPE")) : TypeOf(product.id);
    Follow(product, promotion ? PurchaseType::PROMO : began, !promotion);
    // Cleared only by the purchase it belongs to; in the example above, A leaves B's track in
    // place.
    if (known) OnClearPurchaseTrack();
}

void StoreInappPurchase::OnPurchaseFailed(const Shared<StoreProduct>& product, engine::StoreFailure reason) {
    Track("purchase_fail");
    // The store may fail without naming a product, so null is allowed here.
    auto screen = EndPurchase(product ? product->id : "");
    AllowInput();
    Warn("purchase_failed");
    // A lasting product that fails but has a receipt is owned already. The restore callback, if
    // set, then takes over from the screen's.
    bool owned = product && product->kind == engine::ProductKind::NonConsumable && !product->receipt.empty();
    if (owned && restorePurchasesCallback) return restorePurchasesCallback(product->id);
    if (screen) screen(false, nullptr);
}
void StoreInappPurchase::OnDeferredPurchase(const Shared<StoreProduct>& product) {
    Log::Info("deferred purchase: " + product->id);
    // This also takes the id out of pendingProducts, which is what sends the later payment to
    // ContinueInterrupted. The saved track stays, so the type is still known then.
    auto screen = EndPurchase(product->id);
    if (deferredCallback) deferredCallback(true, product);
    if (screen) screen(false, nullptr);  // it comes as an interrupted one
    Warn("purchase_deferred");
}

// Lifts the lock but leaves the id pending and the callback set. If the store answers before
// another purchase is begun, the screen still gets its result; otherwise the purchase is treated
// as interrupted.
void StoreInappPurchase::UserInteraction() {
    if (!IsInitialized() || currentPurchaseProductID.empty() || !IsPendingPurchasing(currentPurchaseProductID)) return;
    currentPurchaseProductID = "";
    isPurchasingItem = false;
    Warn("slow_purchasing");
}
void StoreInappPurchase::TellInteraction() {
    auto system = SystemController::Instance.Get();
    if (system && system->Purchasing) system->Purchasing->UserInteraction();
}

// ---- For the screens

Ptr<SystemController> LIB::System() { return SystemController::Instance; }
bool LIB::IsProductionBuild() { return System()->configuration->ProductionBuild(); }
// False after telling the player why not.
static bool MayBuy(PurchaseType type) {
    auto allowed = Player::Current()->extraConfig;
    // Without a config nothing can be bought; with one, both the general and the Android switch
    // must be on.
    if (!allowed || !allowed->allow_payments || !allowed->allow_android_payments) {
        Warn("not_allow_payment");
        return false;
    }
    // Subscriptions need a third switch and explain a refusal in a popup, while the other types
    // pass here.
    if (type != PurchaseType::SUBSCRIPTION || allowed->allow_subscriptions) return true;
    LIB::ShowInfo(Words("error_sub_h"), Words("error_sub_d"));
    return false;
}
void LIB::PurchaseProduct(const std::string& productDevId, PurchaseType type, StoreInappCallback callback) {
    // Whatever is paid and not yet there isn't paid twice.
    if (!MayBuy(type) || GameNetworkPurchasing::WarnIfConfirming(productDevId))
        return callback ? callback(false, nullptr) : void();
    System()->Purchasing->PurchaseProduct(productDevId, type, std::move(callback));
    Track("purchase_initiated");
}
void LIB::ShowInfo(const std::string& header, const std::string& desc) {
    GameUI::GetWindow<UIWindowInfoPopup>()->Initialize(header, desc);
}
Shared<StoreProduct> LIB::GetPurchaseMetadata(const std::string& productDevId) {
    return System()->Purchasing->GetMetadata(productDevId);
}
bool LIB::SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj) {
    return System()->Purchasing->SetIAPPrice(productDevId, obj);
}
bool LIB::SetIAPPrice(const std::string& productDevId, Ptr<Label> textObj) {
    return textObj && SetIAPPrice(productDevId, textObj->Object());
}
void LIB::RegisterPurchaseDeferred(StoreInappCallback callback) {
    // There is one place for this callback: a new registration replaces the earlier one.
    System()->Purchasing->deferredCallback = std::move(callback);
}

// ---- Products by the id of either store

const List<Shared<InappProduct>>& IAPConverter::ProductCatalog() {
    // Gives the reference something lasting to point to while the system doesn't exist yet.
    static const List<Shared<InappProduct>> none;
    auto system = SystemController::Instance;
    return system && system->Purchasing ? system->Purchasing->AllInapps : none;
}
Shared<InappProduct> IAPConverter::GetProductByAnyId(const std::string& id) {
    for (auto& product : ProductCatalog())
        if (product->data->IdGoogle() == id || product->data->IdApple() == id) return product;
    return nullptr;
}
std::string IAPConverter::ToUniversalId(const std::string& id) {
    if (id.empty()) return id;
    if (auto product = GetProductByAnyId(id)) return product->data->IdGoogle();
    Log::Debug("id does not exist: " + id);
    return id;
}
std::string IAPConverter::ToPlatformId(const std::string& currentId) {
    auto product = GetProductByAnyId(currentId);
    // An unknown id passes unchanged, so products registered at run time can still be found in the
    // store.
    return product ? product->data->IdGoogle() : currentId;
}

// ---- Prices on labels

void IAPRefresher::Initialize(const std::string& key) {
    _key = key;
    Refresh();
}
void IAPRefresher::SetMixedKey(const std::string& mixedKey, bool refresh) {
    _mixedKey = mixedKey;
    // Without a refresh the new wording appears at the next one, for instance when the label is
    // enabled again.
    if (refresh) Refresh();
}
void IAPRefresher::Refresh() {
    if (!_IAPPriceText) _IAPPriceText = Object()->Get<Label>();
    if (!_IAPPriceText || _key.empty()) return;
    std::string price = LIB::GetPurchaseMetadata(_key)->priceText;
    _IAPPriceText->SetText(_mixedKey.empty() ? price : Words(_mixedKey, price));
}
void IAPRefresher::OnEnabled() {
    // Disabled labels don't listen, so the refresh that follows picks up prices that came in the
    // meantime.
    StoreInappPurchase::PurchasingInitialized.Add(this, &IAPRefresher::Refresh);
    Refresh();
}
void IAPRefresher::OnDisabled() { StoreInappPurchase::PurchasingInitialized.Remove(this, &IAPRefresher::Refresh); }
