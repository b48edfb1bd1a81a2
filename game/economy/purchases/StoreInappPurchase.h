#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class InAppPurchaseData;
class SystemController;

// What a store purchase is for. Sent and stored by name.
enum class PurchaseType {
    GOLD = 0,
    STARTER_PACK = 1,
    VIP_PACK = 2,
    SUBSCRIPTION = 3,
    PROMO = 4,
    NEW_PLAYER_PREMIUM = 5,
    NEW_PLAYER_PREMIUM_B = 6,
    SAPPHIRE = 7
};

// Success, and the product with its receipt.
using StoreInappCallback = std::function<void(bool, Shared<engine::StoreProduct>)>;

struct PayloadAndroid {  // the payload of a receipt
    std::string json, signature;
};

struct InappProduct {
    Ref<InAppPurchaseData> data;
    engine::ProductKind Type{};
};

// What the game sells for money.
class StoreCatalogue : public DataAsset {
public:
    List<Shared<InappProduct>> products;
};

// The game's products in the platform store, and the purchase in progress.
class StoreInappPurchase : public BaseBehaviour {
public:
    Ref<StoreCatalogue> catalogue;
    List<Shared<InappProduct>> AllInapps;
    StoreInappCallback callback, deferredCallback;
    PurchaseType type{};
    std::function<void(std::string)> restorePurchasesCallback;
    bool isPurchasingItem = false;
    Set<std::string> pendingProducts;
    std::string currentPurchaseProductID, lastPurchaseDevId, lastPurchaseItemId;
    inline static Lasting<Event<>> PurchasingInitialized;
    inline static Lasting<std::string> Currency;

    bool IsInitialized() const { return engine::Store::IsReady(); }
    void InitializePurchasing(bool force = false);
    void PurchaseProduct(const std::string& productDevId, PurchaseType _type, StoreInappCallback neededCallback);
    Shared<engine::StoreProduct> GetMetadata(const std::string& productDevId);
    bool SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj);
    Shared<InappProduct> GetProductData(const std::string& developerId) const;
    Shared<InappProduct> GetInstantOfferByPackageId(const std::string& developerId) const;
    void IntializeNewProducts(const List<std::string>& listProducts);
    bool IsPendingPurchasing(const std::string& productId) const { return pendingProducts.Contains(productId); }
    void UserInteraction();
    static void TellInteraction();  // the player goes on to something else: a waiting purchase is given up
    void OnStartPurchaseTrack(PurchaseType pType, const std::string& specID);
    void OnClearPurchaseTrack();

    void OnInitialized();
    void OnInitializeFailed(engine::StoreFailure reason, const std::string& message);
    void ProcessPurchase(engine::StorePurchase& purchase);
    void OnPurchaseFailed(const Shared<engine::StoreProduct>& product, engine::StoreFailure reason);
    void OnDeferredPurchase(const Shared<engine::StoreProduct>& product);
    void OnProductsFetched(bool success);

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    StoreInappCallback EndPurchase(const std::string& productId);
    void ContinueInterrupted(const engine::StoreProduct& product);
    static void Follow(const engine::StoreProduct& product, PurchaseType kind, bool atOnce);
};

// Store purchases for every screen.
struct LIB {
    static Ptr<SystemController> System();
    static bool IsProductionBuild();
    static void PurchaseProduct(const std::string& productDevId, PurchaseType type, StoreInappCallback callback);
    static void ShowInfo(const std::string& header, const std::string& desc);
    static Shared<engine::StoreProduct> GetPurchaseMetadata(const std::string& productDevId);
    static bool SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj);
    static bool SetIAPPrice(const std::string& productDevId, Ptr<Label> textObj);
    static void RegisterPurchaseDeferred(StoreInappCallback callback);
};

// From the ids of the stores to the one that the game uses.
struct IAPConverter {
    static const List<Shared<InappProduct>>& ProductCatalog();
    static std::string ToUniversalId(const std::string& id);
    static Shared<InappProduct> GetProductByAnyId(const std::string& id);
    static std::string ToPlatformId(const std::string& currentId);
};

// A label that shows a product's price.
class IAPRefresher : public Component {
public:
    std::string _mixedKey, _key;
    Ref<Label> _IAPPriceText;

    void Initialize(const std::string& key);
    void SetMixedKey(const std::string& mixedKey, bool refresh);
    void Refresh();

    void OnEnabled() override;
    void OnDisabled() override;
};
