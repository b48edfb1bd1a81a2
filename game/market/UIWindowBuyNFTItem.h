/*
 * Declares the purchase dialog in two parts: a window that carries the item and a callback from
 * the caller, and a view that holds the labels, the item card and the handlers for the click and
 * the server's answer.
 */
#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;

// Buying a listed item.
class UIWindowBuyNFTItem : public UIWindow {
public:
    UIWindowBuyNFTItem() {
        viewAssetPath = "ui/market/PopupBuyNFTItem";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    // Starts as an empty item, not null, so that it can be read before TryOpenWithData has
    // supplied one.
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    std::function<void()> OnBuySuccess;  // also after a refusal: what is shown is old then

    Ptr<UIWindowBuyNFTItem> TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                            std::function<void()> onBuySuccess);
};

class PopupBuyNFTItem : public UIView {
public:
    Ref<Label> titlePopup, txtWalletBalance, txtFee, txtUsername, txtBtnPrice;
    Ref<MarketItemInfo> marketItem;
    Ref<Image> iconAvatar;

    void OnOpen() override;
    void OnClickBuy();
    void ShowFeeTooltip();

private:
    void OnAnswer(HandledNetworkResponse& answer);
    void Finish();
};
