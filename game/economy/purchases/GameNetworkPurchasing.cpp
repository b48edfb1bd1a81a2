#include "game/economy/purchases/GameNetworkPurchasing.h"

#include "game/data/records/ShopPacks.h"

FIELDS(Receipt, Store, TransactionID, Payload)
FIELDS(myspecial, orderId, packageName, productId, purchaseTime, purchaseState, purchaseToken, subscriptionId)
FIELDS(ValidatedInApp, success, productId, gold, totalGold)
FIELDS(ShopTriggerPack, triggeredPacks)
FIELDS(VipResponseClaimSpin, nextSpinAvailable, chestId)
FIELDS(GameNetworkPurchasing, BASE(BaseBehaviour), maxRetryTimesForPurchase)
OPERATIONS(GameNetworkPurchasing, OnCheckPurchaseFollow, OnCheckPurchaseFollowWithValidate, RecheckIAP,
           OnClearSafePurchaseCheck, OnRecievedAnswerFromValidation)

void GameNetworkPurchasing::SendPurchaseDataToServer(const std::string& receipt, const std::string& id,
                                                     const std::string& purchaseType,
                                                     std::function<void(Json)> callback) {
    UNBUILT;
}
void GameNetworkPurchasing::SendDeferredPurchaseDataToServer(const std::string& receipt, const std::string& id,
                                                             const std::string& transactionId,
                                                             const std::string& purchaseType) {
    UNBUILT;
}
void GameNetworkPurchasing::OnStartFollowPurchase(const std::string& receipt, const std::string& id,
                                                  const std::string& type, bool instant) {
    UNBUILT;
}
void GameNetworkPurchasing::OnCheckPurchaseFollow() { UNBUILT; }
void GameNetworkPurchasing::OnCheckPurchaseFollowWithValidate() { UNBUILT; }
void GameNetworkPurchasing::RecheckIAP() { UNBUILT; }
void GameNetworkPurchasing::OnClearSafePurchaseCheck() { UNBUILT; }
void GameNetworkPurchasing::OnRecievedAnswerFromValidation() { UNBUILT; }
Json GameNetworkPurchasing::PlayStoreReceipt(const std::string& data) const { return UNBUILT; }
void GameNetworkPurchasing::OnBuyPackResponse(const Json& response) { UNBUILT; }
void GameNetworkPurchasing::OnBuyWheelSpinResponse(const Json& response) { UNBUILT; }
void GameNetworkPurchasing::BuyVipPremiumResponse(const Json& response) { UNBUILT; }
void GameNetworkPurchasing::OnNewPlayerPremiumResponse(const Json& response) { UNBUILT; }
void GameNetworkPurchasing::BuyGemPackResponse(const Json& response) { UNBUILT; }
void GameNetworkPurchasing::OnFrame() { UNBUILT; }
