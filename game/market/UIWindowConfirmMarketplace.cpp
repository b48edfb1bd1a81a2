#include "game/market/UIWindowConfirmMarketplace.h"

ENUM(ConfirmMarketplaceType, Normal, ProcessingBuy, CautionConsumable)
FIELDS(UIWindowConfirmMarketplace, BASE(UIWindow), Type, Title, Description, Yes, No, MarketItem, ForcHideCheckbox)
FIELDS(PopupConfirmMarketPlace, BASE(UIView), txtTitle, listTxtContent, txtYes, txtNo, btnYes, btnNo, checkBox, icon,
       processing, marketItem, layoutGroupFix, txtName, colorObj, themeObj, consumableTypeComp, decorationsTypeComp,
       avatarItem, type, itemData)
OPERATIONS(PopupConfirmMarketPlace, OnYes, OnNo)
Ptr<UIWindowConfirmMarketplace> UIWindowConfirmMarketplace::OpenWithData(
    ConfirmMarketplaceType type, const std::string& title, const List<std::string>& description, const std::string& yes,
    const std::string& no, const Shared<MarketPlaceItemData>& data, std::function<void(bool)> responseCallback,
    bool forceHideCheckbox) {
    return UNBUILT;
}
void PopupConfirmMarketPlace::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void PopupConfirmMarketPlace::OnYes() { UNBUILT; }
void PopupConfirmMarketPlace::OnNo() { UNBUILT; }
