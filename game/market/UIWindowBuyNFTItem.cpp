#include "game/market/UIWindowBuyNFTItem.h"

ENUM(UIWindowBuyNFTItem::Type, Buy, MakeOffer)
FIELDS(UIWindowBuyNFTItem, BASE(UIWindow), PopupType)
FIELDS(PopupBuyNFTItem, BASE(UIView), titlePopup, txtListingPrice, txtWalletBalance, txtItemName, txtFeeRuby,
       txtFeeSapphire, txtUsername, txtBtnPrice, iconItem, iconAvatar, color, theme, consumableTypeComp,
       decorationsTypeComp, layoutGroupFix, tooltipTradingFee, buyPanel, btnBuy, makeOfferPanel, inputPrice,
       btnMakeOffer, toggles, itemData, finalPrice)
OPERATIONS(PopupBuyNFTItem, OnClickBuy, ShowFeeTooltip)

Ptr<UIWindowBuyNFTItem> UIWindowBuyNFTItem::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, Type popupType,
                                                            std::function<void()> onBuySuccess) {
    return UNBUILT;
}
void PopupBuyNFTItem::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void PopupBuyNFTItem::OnClickBuy() { UNBUILT; }
void PopupBuyNFTItem::ShowFeeTooltip() { UNBUILT; }
