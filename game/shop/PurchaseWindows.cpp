/*
 * Names the fields and button operations of the purchase windows and adds to how the base window
 * opens and closes.
 */
#include "game/shop/PurchaseWindows.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/core/util/ValueContainer.h"

// What a window gets while running, namely _purchaseData, responseEvent, _resType and _resAmount,
// is left out of its list. The labels, buttonOpenInv and CloseAfterSuccess are in it.
FIELDS(UIWindowBuyResources_BuyResourceResponse, success, rubies)
// TODO fields: UIWindowBuyResources_PurchaseData environment (Velmo::Environment)
FIELDS(UIWindowBuyResources_PurchaseData, resourceType, resourceNeed, resources, rubies, resourceContainer,
       rubyContainer)
FIELDS(UIWindowBuyResources, BASE(UIWindow), _textTitle, _textDescription, _textPrice, buttonOpenInv, CloseAfterSuccess)
OPERATIONS(UIWindowBuyResources, OnButtonOk, OnButtonInv)
FIELDS(UIWindowBuyRubies, BASE(UIWindow))

void UIWindowBuyResources_PurchaseData::PayRubies() { UNBUILT; }
void UIWindowBuyResources_PurchaseData::AddResources() { UNBUILT; }
BuildingData* UIWindowBuyResources_PurchaseData::storageData() const { return UNBUILT; }

UIWindowBuyResources* UIWindowBuyResources::OpenSetData(ResourceType resType, int resAmount) { return UNBUILT; }
// Overrides the base version and therefore calls it explicitly, so that the common opening work of
// UIWindow still happens, and happens first.
void UIWindowBuyResources::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBuyResources::Open(ResourceType resType, int resAmount) { UNBUILT; }
void UIWindowBuyResources::Open(Velmo::Environment* environment, bool fromShop) { UNBUILT; }
// The base window closes before anything that belongs to this window alone.
void UIWindowBuyResources::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowBuyResources::OnButtonOk() { UNBUILT; }
void UIWindowBuyResources::OnButtonInv() { UNBUILT; }
void UIWindowBuyResources::OnResponseGetResources(HandledNetworkResponse& response) { UNBUILT; }

void UIWindowBuyRubies::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBuyRubies::Close() {
    UIWindow::Close();
    UNBUILT;
}
