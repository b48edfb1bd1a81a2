/*
 * Declares the dialog for offering an item, split into a window that outlives its view and holds
 * the item and callback, and a view that checks the price and sends the offer. The view keeps no
 * copy of the item but reads it from its window through Item().
 */
#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UITabs;

// Offering an item for sale.
class UIWindowListForSale : public UIWindow {
public:
    UIWindowListForSale() {
        viewAssetPath = "ui/market/PopupListForSale";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    std::function<void()> OnListForSaleSuccess;

    Ptr<UIWindowListForSale> TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                             std::function<void()> onListForSaleSuccess);
    // Takes a listing back, once the player has said yes.
    static void AskToCancel(const Shared<MarketPlaceItemData>& listing, std::function<void()> onCancelled);
};

class PopupListForSale : public UIView {
public:
    // An exclusive bound for both the price and the total with fee, so the highest total accepted
    // is 999,999,998. Its number of digits also limits how much can be typed.
    static constexpr int64_t PriceLimit = 999'999'999;

    Ref<Label> txtPrice, txtWalletBalance, txtTotalPrice, txtFee;
    Ref<TextInput> inputPrice;
    Ref<UIGameButton> btnListForSale;
    Ref<UITabs> durations;  // without end, 7 days, 30 days
    Ref<MarketItemInfo> marketItem;

    void OnOpen() override;
    void OnPrice(const std::string& text);
    void OnClickListForSale();

private:
    // Works only while the view belongs to a UIWindowListForSale.
    Shared<MarketPlaceItemData> Item() const { return controller->As<UIWindowListForSale>()->ItemData; }
    int64_t Total(int64_t price) const;  // what a buyer pays
    void Offer(int64_t price, int days);
    void OnListed(int days);
};
