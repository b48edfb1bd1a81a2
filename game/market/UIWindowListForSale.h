#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class LayoutGroupFix;
class UIGameButton;
class UISpriteLoader;

// Offering an item for sale.
class UIWindowListForSale : public UIWindow {
public:
    UIWindowListForSale() { viewAssetPath = "ui/market/PopupListForSale"; }
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    std::function<void()> OnListForSaleSuccess;

    Ptr<UIWindowListForSale> TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                             std::function<void()> onListForSaleSuccess);
};

class PopupListForSale : public UIView {
public:
    Ref<Label> txtPrice, txtWalletBalance, txtItemName, txtTotalPrice, txtFeeRuby, txtFeeSapphire;
    Ref<TextInput> inputPrice;
    Ref<UIGameButton> btnListForSale;
    List<Ref<Toggle>> toggles;  // without end, 7 days, 30 days
    Ref<UISpriteLoader> iconItem;
    Ref<ColorThemeItem> color, theme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<LayoutGroupFix> layoutGroupFix;
    Shared<MarketPlaceItemData> itemData;
    bool isListingSuccess = false;

    void OnOpen() override;
    void OnClickListForSale();
};
