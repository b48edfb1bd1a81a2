#include "game/economy/purchases/StoreInappPurchase.h"

#include "game/boot/SystemController.h"
#include "game/data/definitions/InAppPurchaseData.h"

ENUM(PurchaseType, GOLD, STARTER_PACK, VIP_PACK, SUBSCRIPTION, PROMO, NEW_PLAYER_PREMIUM, NEW_PLAYER_PREMIUM_B,
     SAPPHIRE)
FIELDS(PayloadAndroid, json, signature)
FIELDS(InappProduct, data, Type)
FIELDS(StoreInappPurchase, BASE(BaseBehaviour), AllInapps)
OPERATIONS(StoreInappPurchase, UserInteraction, OnClearPurchaseTrack, OnInitialized)
FIELDS(IAPRefresher, BASE(Component), _mixedKey, _key, _IAPPriceText)
OPERATIONS(IAPRefresher, Initialize, Refresh)

void StoreInappPurchase::InitializePurchasing(bool force) { UNBUILT; }
void StoreInappPurchase::PurchaseProduct(const std::string& productDevId, PurchaseType _type,
                                         StoreInappCallback neededCallback) {
    UNBUILT;
}
Shared<engine::StoreProduct> StoreInappPurchase::GetMetadata(const std::string& productDevId) { return UNBUILT; }
bool StoreInappPurchase::SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj) { return UNBUILT; }
Shared<InappProduct> StoreInappPurchase::GetProductData(const std::string& developerId) const { return UNBUILT; }
Shared<InappProduct> StoreInappPurchase::GetInstantOfferByPackageId(const std::string& developerId) const {
    return UNBUILT;
}
void StoreInappPurchase::IntializeNewProducts(const List<std::string>& listProducts) { UNBUILT; }
void StoreInappPurchase::UserInteraction() { UNBUILT; }
void StoreInappPurchase::TellInteraction() {
    auto system = SystemController::Instance.Get();
    if (system && system->Purchasing) system->Purchasing->UserInteraction();
}
void StoreInappPurchase::OnStartPurchaseTrack(PurchaseType pType, const std::string& specID) { UNBUILT; }
void StoreInappPurchase::OnClearPurchaseTrack() { UNBUILT; }
void StoreInappPurchase::OnInitialized() { UNBUILT; }
void StoreInappPurchase::OnInitializeFailed(engine::StoreFailure reason, const std::string& message) { UNBUILT; }
void StoreInappPurchase::ProcessPurchase(engine::StorePurchase& purchase) { UNBUILT; }
void StoreInappPurchase::OnPurchaseFailed(const Shared<engine::StoreProduct>& product, engine::StoreFailure reason) {
    UNBUILT;
}
void StoreInappPurchase::OnDeferredPurchase(const Shared<engine::StoreProduct>& product) { UNBUILT; }
Ptr<SystemController> LIB::System() { return UNBUILT; }
bool LIB::IsProductionBuild() { return UNBUILT; }
void LIB::PurchaseProduct(const std::string& productDevId, PurchaseType type, StoreInappCallback callback) { UNBUILT; }
void LIB::ShowInfo(const std::string& header, const std::string& desc) { UNBUILT; }
Shared<engine::StoreProduct> LIB::GetPurchaseMetadata(const std::string& productDevId) { return UNBUILT; }
bool LIB::SetIAPPrice(const std::string& productDevId, Ptr<SceneObject> obj) { return UNBUILT; }
bool LIB::SetIAPPrice(const std::string& productDevId, Ptr<Label> textObj) { return UNBUILT; }
void LIB::RegisterPurchaseDeferred(StoreInappCallback callback) { UNBUILT; }

// ---- Products by the id of either store

const List<Shared<InappProduct>>& IAPConverter::ProductCatalog() {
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
    return product ? product->data->IdGoogle() : currentId;
}

void IAPRefresher::Initialize(const std::string& key) { UNBUILT; }
void IAPRefresher::SetMixedKey(const std::string& mixedKey, bool refresh) { UNBUILT; }
void IAPRefresher::Refresh() { UNBUILT; }
void IAPRefresher::OnEnabled() { UNBUILT; }
void IAPRefresher::OnDisabled() { UNBUILT; }
