#include "game/market/UIWindowViewItemDetail.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/market/MarketRecords.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindowViewItemDetail, BASE(UIWindow), ItemData, NeedGetBestPrice)
FIELDS(UIViewItemDetail, BASE(UIView), txtTitle, txtQuantity, txtLabelQuantity, txtTotalVolume, txtAmountListed,
       txtTotalOwners, txtTotalItems, txtItemName, avatarItem, iconItem, txtTitleBestOffer, txtBestOffer, txtRarityItem,
       iconRarity, borderRarity, efficeRarity, btnBuyNow, ownerObj, btnListForSale, btnCancelListForSale,
       txtTradingFeeSaphire, txtTradingFeeRuby, txtCraftPrice, txtItemReleaseDate, txtContractAddress, txtColorName,
       txtThemeName, txtType, skinCategory, btnEquip, btnUnEquip, decorCategory, btnEquipDecor, btnUnequipDecor,
       btnDetailDecor, priceHistoryChart, maybeYouLike, noItemMaybeYouLike, isInitMaybeYouLike, btnSortPriceListing,
       iconSortPriceListing, scollRect, uiTabs, scrollListing, noListing, scrollTopHolder, noTopholder, scrollActivity,
       noAcitivty, selectedUnitData, needGetBestPrice, isInitScrollListing, isInitScrollActivity, isInitScrollTopHolder,
       currentFilter, consumableCategory, btnUseConsumable, btnDetailConsumable, durationConsumable, txtBtnUse,
       cooldownConsumable, txtlevel, txtHqLevelRequire, maybeYouLikeData)
FIELDS(UIItemOffers)
OPERATIONS(UIViewItemDetail, OnClickBuyNow, OnClickForSale, OnCancelListForSale, OnBtnEquip, OnBtnUnEquip,
           OnBtnUseConsumable, OnBtnDetailConsumable, OnBtnEquipDecor, OnBtnUnequipDecor, OnBtnDetailDecor, SortListing,
           OnValueChangeScrollListing, OnValueChangeScrollActivity, OnValueChangeScrollTopHolder, OnCLickView3D,
           OnCopyContractAddress, OnClickBtnName, OnClickBtnLevelConsumable, OnClickBtnHQLevelRequire, RefreshTopHolder,
           RefreshTActivity)
Ptr<UIWindowViewItemDetail> UIWindowViewItemDetail::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                                    bool needGetBestPrice) {
    return UNBUILT;
}
void UIViewItemDetail::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIViewItemDetail::OnClickBuyNow() { UNBUILT; }
void UIViewItemDetail::OnClickForSale() { UNBUILT; }
void UIViewItemDetail::OnCancelListForSale() { UNBUILT; }
void UIViewItemDetail::OnBtnEquip() { UNBUILT; }
void UIViewItemDetail::OnBtnUnEquip() { UNBUILT; }
void UIViewItemDetail::OnBtnUseConsumable() { UNBUILT; }
void UIViewItemDetail::OnBtnDetailConsumable() { UNBUILT; }
void UIViewItemDetail::OnBtnEquipDecor() { UNBUILT; }
void UIViewItemDetail::OnBtnUnequipDecor() { UNBUILT; }
void UIViewItemDetail::OnBtnDetailDecor() { UNBUILT; }
void UIViewItemDetail::SortListing() { UNBUILT; }
void UIViewItemDetail::OnValueChangeScrollListing() { UNBUILT; }
void UIViewItemDetail::OnValueChangeScrollActivity() { UNBUILT; }
void UIViewItemDetail::OnValueChangeScrollTopHolder() { UNBUILT; }
void UIViewItemDetail::OnBtnWeek(Ptr<Toggle> toggle) { UNBUILT; }
void UIViewItemDetail::OnBtnMonth(Ptr<Toggle> toggle) { UNBUILT; }
void UIViewItemDetail::OnBtnYear(Ptr<Toggle> toggle) { UNBUILT; }
void UIViewItemDetail::OnCLickView3D() { UNBUILT; }
void UIViewItemDetail::OnCopyContractAddress() { UNBUILT; }
void UIViewItemDetail::OnClickBtnName() { UNBUILT; }
void UIViewItemDetail::OnClickBtnLevelConsumable() { UNBUILT; }
void UIViewItemDetail::OnClickBtnHQLevelRequire() { UNBUILT; }
void UIViewItemDetail::RefreshTopHolder() { UNBUILT; }
void UIViewItemDetail::RefreshTActivity() { UNBUILT; }
