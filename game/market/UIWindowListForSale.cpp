#include "game/market/UIWindowListForSale.h"

FIELDS(UIWindowListForSale, BASE(UIWindow))
FIELDS(PopupListForSale, BASE(UIView), txtPrice, txtWalletBalance, txtItemName, txtTotalPrice, txtFeeRuby,
       txtFeeSapphire, inputPrice, btnListForSale, toggles, iconItem, color, theme, consumableTypeComp,
       decorationsTypeComp, layoutGroupFix, itemData, isListingSuccess)
OPERATIONS(PopupListForSale, OnClickListForSale)
Ptr<UIWindowListForSale> UIWindowListForSale::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                              std::function<void()> onListForSaleSuccess) {
    return UNBUILT;
}
void PopupListForSale::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void PopupListForSale::OnClickListForSale() { UNBUILT; }
