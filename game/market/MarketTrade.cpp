/*
 * Lists the enum values, fields and operations of the three trading dialogs and defines their
 * entry points: buying or making an offer, listing for sale, and confirming. Each dialog is a
 * pair, a window that takes the caller's data when it is opened and a view that holds the widgets
 * and handles the buttons. The bodies consist of the UNBUILT marker.
 */
#include "game/market/MarketTrade.h"

#include "game/market/RemoteImages.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/UIGameButton.h"

// The enum values stand in the same order as in the header, so a new value belongs in both places.
// The window lists leave out the callbacks OnBuySuccess, OnListForSaleSuccess and
// ResponseCallback, and the operation lists name the click handlers but not OnOpen.
ENUM(UIWindowBuyNFTItem::Type, Buy, MakeOffer)
ENUM(ConfirmMarketplaceType, Normal, ProcessingBuy, CautionConsumable)
FIELDS(UIWindowBuyNFTItem, BASE(UIWindow), PopupType)
FIELDS(PopupBuyNFTItem, BASE(UIView), titlePopup, txtListingPrice, txtWalletBalance, txtItemName, txtFeeRuby,
       txtFeeSapphire, txtUsername, txtBtnPrice, iconItem, iconAvatar, color, theme, consumableTypeComp,
       decorationsTypeComp, layoutGroupFix, tooltipTradingFee, buyPanel, btnBuy, makeOfferPanel, inputPrice,
       btnMakeOffer, toggles, itemData, finalPrice)
OPERATIONS(PopupBuyNFTItem, OnClickBuy, ShowFeeTooltip)
FIELDS(UIWindowListForSale, BASE(UIWindow))
FIELDS(PopupListForSale, BASE(UIView), txtPrice, txtWalletBalance, txtItemName, txtTotalPrice, txtFeeRuby,
       txtFeeSapphire, inputPrice, btnListForSale, toggles, iconItem, color, theme, consumableTypeComp,
       decorationsTypeComp, layoutGroupFix, itemData, isListingSuccess)
OPERATIONS(PopupListForSale, OnClickListForSale)
FIELDS(UIWindowConfirmMarketplace, BASE(UIWindow), Type, Title, Description, Yes, No, MarketItem, ForcHideCheckbox)
FIELDS(PopupConfirmMarketPlace, BASE(UIView), txtTitle, listTxtContent, txtYes, txtNo, btnYes, btnNo, checkBox, icon,
       processing, marketItem, layoutGroupFix, txtName, colorObj, themeObj, consumableTypeComp, decorationsTypeComp,
       avatarItem, type, itemData)
OPERATIONS(PopupConfirmMarketPlace, OnYes, OnNo)

UIWindowBuyNFTItem* UIWindowBuyNFTItem::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, Type popupType,
                                                        std::function<void()> onBuySuccess) {
    // The marker stands as the returned expression here, so it has to convert to a window pointer,
    // while in the void methods it is a statement.
    return UNBUILT;
}
void PopupBuyNFTItem::OnOpen() { UNBUILT; }
void PopupBuyNFTItem::OnClickBuy() { UNBUILT; }
void PopupBuyNFTItem::ShowFeeTooltip() { UNBUILT; }
UIWindowListForSale* UIWindowListForSale::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                          std::function<void()> onListForSaleSuccess) {
    return UNBUILT;
}
void PopupListForSale::OnOpen() { UNBUILT; }
void PopupListForSale::OnClickListForSale() { UNBUILT; }
// Unlike the other two openers, this one takes its texts from the caller, and its callback
// receives a bool.
UIWindowConfirmMarketplace* UIWindowConfirmMarketplace::OpenWithData(
    ConfirmMarketplaceType type, const std::string& title, const List<std::string>& description, const std::string& yes,
    const std::string& no, const Shared<MarketPlaceItemData>& data, std::function<void(bool)> responseCallback,
    bool forceHideCheckbox) {
    return UNBUILT;
}
void PopupConfirmMarketPlace::OnOpen() { UNBUILT; }
void PopupConfirmMarketPlace::OnYes() { UNBUILT; }
void PopupConfirmMarketPlace::OnNo() { UNBUILT; }
