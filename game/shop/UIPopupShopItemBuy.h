/*
 * Declares a popup for a shop item, opened with a callback that takes a bool. The using line keeps
 * the base window's Open callable beside the overload, which would otherwise hide it.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class InventoryItemVisual;
class NewShopItem;

class UIPopupShopItemBuy : public UIWindow {
public:
    Ref<Label> textPrice;
    Ref<SceneObject> holderType;
    Ref<Label> textHeader;
    Ref<Image> currency;
    Ref<InventoryItemVisual> inventoryVisual;

    std::function<void(bool)> onCallback;

    using UIWindow::Open;
    UIPopupShopItemBuy() { viewAssetPath = "ui/shop/UIPopupShopItemBuy"; }
    void Open(Ptr<NewShopItem> item, std::function<void(bool)> callback);
    void OnButtonBuy();
    void Close() override;
};
