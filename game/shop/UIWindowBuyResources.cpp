#include "game/shop/UIWindowBuyResources.h"

#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(UIWindowBuyResources_BuyResourceResponse, success, rubies)
FIELDS(UIWindowBuyResources, BASE(UIWindow), _textTitle, _textDescription, _textPrice, buttonOpenInv, CloseAfterSuccess)
OPERATIONS(UIWindowBuyResources, OnButtonOk, OnButtonInv)

void UIWindowBuyResources_PurchaseData::PayRubies() { UNBUILT; }
void UIWindowBuyResources_PurchaseData::AddResources() { UNBUILT; }
Ptr<BuildingData> UIWindowBuyResources_PurchaseData::storageData() const {
    return Database::Buildings()->GetStorageData(resourceType);
}

Ptr<UIWindowBuyResources> UIWindowBuyResources::OpenSetData(ResourceType resType, int resAmount) { return UNBUILT; }
void UIWindowBuyResources::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBuyResources::Open(ResourceType resType, int resAmount) { UNBUILT; }
void UIWindowBuyResources::Open(Ptr<Velmo::Environment> environment, bool fromShop) { UNBUILT; }
void UIWindowBuyResources::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowBuyResources::OnButtonOk() { UNBUILT; }
void UIWindowBuyResources::OnButtonInv() { UNBUILT; }
void UIWindowBuyResources::OnResponseGetResources(HandledNetworkResponse& response) { UNBUILT; }
