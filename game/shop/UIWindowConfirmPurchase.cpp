#include "game/shop/UIWindowConfirmPurchase.h"

FIELDS(UIWindowConfirmPurchase, BASE(UIWindow))
OPERATIONS(UIWindowConfirmPurchase, OnButtonAccept, OnButtonDecline)
FIELDS(UIWindowConfirmPurchaseArmoryGoldOil, BASE(UIWindow))

UIWindowConfirmPurchase::UIWindowConfirmPurchase() {
    viewAssetPath = "ui/windows/UIConfirmPurchaseView";
    _hierarchyPriority = 1;
}

UIWindowConfirmPurchase* UIWindowConfirmPurchase::Ask(const std::string& title, const std::string& description,
                                                      std::function<void(bool)> responseCallback, bool fromStore,
                                                      bool goToArmory) {
    _headerText = title;
    _descriptionText = description;
    _responseCallback = std::move(responseCallback);
    _isInAppPurchase = fromStore;
    _isGoToArmory = goToArmory;
    if (isOpen()) {  // asked from within an answer
        ignoreNextCloseEvent = true;
        Close();
    }
    Open();
    return this;
}

UIWindowConfirmPurchase* UIWindowConfirmPurchase::TryOpenNoneIAP(const std::string& title,
                                                                 const std::string& description,
                                                                 const ResourceAmount& received,
                                                                 const ResourceAmount& cost,
                                                                 std::function<void(bool)> responseCallback) {
    _received = received;
    _cost = cost;
    return Ask(title, description, std::move(responseCallback), false, false);
}
UIWindowConfirmPurchase* UIWindowConfirmPurchase::TryOpenNoneIAP(const std::string& title,
                                                                 const std::string& description,
                                                                 const ResourceText& received,
                                                                 const ResourceAmount& cost,
                                                                 std::function<void(bool)> responseCallback) {
    _receivedStr = received;
    _received = {};
    _cost = cost;
    return Ask(title, description, std::move(responseCallback), false, false);
}
UIWindowConfirmPurchase* UIWindowConfirmPurchase::TryOpen(const std::string& title, const std::string& description,
                                                          const ResourceAmount& received,
                                                          const StorePrice& inAppPurchasePriceCost,
                                                          std::function<void(bool)> responseCallback) {
    _received = received;
    _inAppPurchasePriceCost = inAppPurchasePriceCost;
    return Ask(title, description, std::move(responseCallback), true, false);
}
UIWindowConfirmPurchase* UIWindowConfirmPurchase::TryOpenGoToArmory(const std::string& title,
                                                                    const std::string& description,
                                                                    const ResourceAmount& received,
                                                                    std::function<void(bool)> responseCallback) {
    _received = received;
    return Ask(title, description, std::move(responseCallback), false, true);
}

void UIWindowConfirmPurchase::Answer(bool yes) {
    if (auto answer = std::exchange(_responseCallback, {})) answer(yes);
}

UIWindowConfirmPurchaseArmoryGoldOil::UIWindowConfirmPurchaseArmoryGoldOil() {
    viewAssetPath = "ui/windows/UIConfirmPurchaseArmoryGoldOilPopupView";
    _hierarchyPriority = 1;
}
UIWindowConfirmPurchaseArmoryGoldOil* UIWindowConfirmPurchaseArmoryGoldOil::TryOpen(::ResourceType resourceType,
                                                                                    int reward) {
    this->resourceType = resourceType;
    this->reward = reward;
    Open();
    return this;
}
