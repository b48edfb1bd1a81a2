#pragma once
#include "game/Game.h"

struct ShopPacks_Pack;

// A store's receipt, as its envelope, and the record inside it.
struct Receipt {
    std::string Store, TransactionID, Payload;
};
struct myspecial {
    std::string orderId, packageName, productId, purchaseTime, purchaseState, purchaseToken, subscriptionId;
};

struct ValidatedInApp {
    bool success = false;
    std::string productId;
    int gold = 0, totalGold = 0;
};
struct ShopTriggerPack {
    List<Shared<ShopPacks_Pack>> triggeredPacks;
};
struct VipResponseClaimSpin {
    int64_t nextSpinAvailable = 0;
    std::string chestId;
};

// A purchase that was paid and that the server hasn't granted yet.
struct UnconfirmedPurchase {
    std::string receipt, id, type;
};

// Has the server check each receipt, again and again until it answers, and applies what the purchase gave.
class GameNetworkPurchasing : public BaseBehaviour {
public:
    std::string LAST_BUY_TYPE, LAST_BUY_R, LAST_BUY_SSID;  // the one that is being confirmed
    List<UnconfirmedPurchase> others;                      // wait until it is done
    std::function<void(Json)> customIAPCallback;
    float timeToRequestAgainPurchase = 0;
    int retryTimesForPurchase = 0;
    int maxRetryTimesForPurchase = 5;
    bool isWaitingGameLoadPurchaseCheck = false;
    float waitedForAnswer = -1;  // seconds; below 0: nothing was asked

    void SendPurchaseDataToServer(const std::string& receipt, const std::string& id, const std::string& purchaseType,
                                  std::function<void(Json)> callback = {});
    void SendDeferredPurchaseDataToServer(const std::string& receipt, const std::string& id,
                                          const std::string& transactionId, const std::string& purchaseType);
    void OnStartFollowPurchase(const std::string& receipt, const std::string& id, const std::string& type,
                               bool instant);
    // Paid already, and the server hasn't answered yet: then the player needn't pay again, and is told so.
    static bool IsConfirming(const std::string& productId);  // it is paid, and the server hasn't answered yet
    static bool WarnIfConfirming(const std::string& productId);
    static void KeepForLater(const UnconfirmedPurchase& purchase);
    void OnCheckPurchaseFollow();
    void OnCheckPurchaseFollowWithValidate();
    void RecheckIAP();
    void OnClearSafePurchaseCheck();
    void OnRecievedAnswerFromValidation();
    static Json PlayStoreReceipt(const std::string& data);
    void OnBuyPackResponse(const Json& response);
    void OnBuyWheelSpinResponse(const Json& response);
    void BuyVipPremiumResponse(const Json& response);
    void OnNewPlayerPremiumResponse(const Json& response);
    void BuyGemPackResponse(const Json& response);

    void OnFrame() override;

private:
    void Send(const std::string& receipt, const std::string& id, const std::string& type, bool playerWaits);
    void Keep() const;
    void FollowNext();
    bool TellScreen(const std::string& receipt, const Json& response);
    std::string Finish(const Json& response, const List<std::string>& settledCodes);
    void GivePack(const Json& response);

    Map<int64_t, std::string> asked;  // receipts, by the time that the server's answer repeats
    std::string receiptOfScreen;      // the purchase that the callback waits for
    int putBack = 0;                  // how many were put behind the others without success
};
