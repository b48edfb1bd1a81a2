/*
 * Registers the popup's fields and its buy operation; Close starts with the base window's own
 * Close.
 */
#include "game/shop/UIPopupShopItemBuy.h"

FIELDS(UIPopupShopItemBuy, BASE(UIWindow), textPrice, holderType, textHeader, currency, inventoryVisual)
OPERATIONS(UIPopupShopItemBuy, OnButtonBuy)

void UIPopupShopItemBuy::Open(Ptr<NewShopItem> item, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopItemBuy::OnButtonBuy() { UNBUILT; }
void UIPopupShopItemBuy::Close() {
    UIWindow::Close();
    UNBUILT;
}
