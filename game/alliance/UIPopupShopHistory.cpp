#include "game/alliance/UIPopupShopHistory.h"

FIELDS(UIPopupShopHistory_FamilyHistoryData, itemId, quantity, purchasedBy, purchasedAt, stockedBy, stockedAt)
FIELDS(UIPopupShopHistory_FamilyHistoryList, items)
FIELDS(UIPopupShopHistory, BASE(UIWindow))
FIELDS(FamilyShopHistoryItem, userInfo, textUserName, timeStamp_land, indexField, item_land, message)
FIELDS(UIBMStockHistoryItem, _user, _time, _info, _name)
FIELDS(UIFamilyShopHistoryView, BASE(UIView), itemTemplate, exchangeItemTemplate, itemParent, header)

Session<bool> UIPopupShopHistory::isShopView;

void UIPopupShopHistory::OnInitData(bool shopView) { UNBUILT; }

void FamilyShopHistoryItem::Initialize(const Shared<UIPopupShopHistory_FamilyHistoryData>& data, int indexValue,
                                       bool shopView) {
    UNBUILT;
}

void UIBMStockHistoryItem::Init(const Shared<FamilyInfo_ExchangeHistoryData>& data) { UNBUILT; }

void UIFamilyShopHistoryView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyShopHistoryView::InitExchangeHistory(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyShopHistoryView::InitShopHistroy(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyShopHistoryView::ClearItems() { UNBUILT; }
bool UIFamilyShopHistoryView::SortByTime(const Shared<FamilyInfo_ExchangeHistoryData>& a,
                                         const Shared<FamilyInfo_ExchangeHistoryData>& b) {
    return UNBUILT;
}
