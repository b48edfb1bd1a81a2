#include "game/market/MarketStatistics.h"

#include "game/market/RemoteImages.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

ENUM(ChartType, Week, Month, Year, All)
FIELDS(UIMarketChart, BASE(Component), unitsPerDivisionWeek, unitsPerDivisionMonth, unitsPerDivisionYear, chart,
       noDataChart, txtQuantity, txtPercent, iconPercent, sprtUp, sprtDown, type, chartData)
OPERATIONS(UIMarketChart, Refresh)
FIELDS(DataPointChart, time, point, x, y)
FIELDS(DataChart, times, points, prices)
FIELDS(UIViewChart, BASE(Component), segmentTemplate, rectChart, txtTimes, txtPricesBound, txtRuby, txtPrice, iconPrice,
       sprPriceUp, sprPriceDown, haveDataObj, noDataObj, chartType, pricePriceFirst, dataChart)
OPERATIONS(UIViewChart, ResetView)
FIELDS(UIPanelOwnerDistribution, BASE(Component), txtPercentList, sliderList)
FIELDS(UIPanelTopStatistics, BASE(Component), scrollView)
FIELDS(UIMarketStatistics, BASE(Component), txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction, dropOverall,
       chartSkinSold, chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold, panelOwnerDistribution,
       panelTopStatistics, routines)
OPERATIONS(UIMarketStatistics, Init, OnBtnChoseDropOverall, OnBtnViewMoreTopOwner)
FIELDS(UIWindowTopOwner, BASE(UIWindow))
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
       cooldownConsumable, txtlevel, txtHqLevelRequire, maybeYouLikeData, _routines)
OPERATIONS(UIViewItemDetail, OnClickBuyNow, OnClickForSale, OnCancelListForSale, OnBtnEquip, OnBtnUnEquip,
           OnBtnUseConsumable, OnBtnDetailConsumable, OnBtnEquipDecor, OnBtnUnequipDecor, OnBtnDetailDecor, SortListing,
           OnValueChangeScrollListing, OnValueChangeScrollActivity, OnValueChangeScrollTopHolder, OnCLickView3D,
           OnCopyContractAddress, OnClickBtnName, OnClickBtnLevelConsumable, OnClickBtnHQLevelRequire, RefreshTopHolder,
           RefreshTActivity)

void UIMarketChart::InitChart(const Shared<ChartResponse>& data, int chartType) { UNBUILT; }
void UIMarketChart::Refresh() { UNBUILT; }
void UIMarketChart::OnCreated() { UNBUILT; }
void UIMarketChart::OnFirstFrame() { UNBUILT; }
void UIViewChart::ShowData(const List<float>& points) { UNBUILT; }
void UIViewChart::ResetView() { UNBUILT; }
void UIPanelOwnerDistribution::Init(const List<Shared<StatisticsItemDistributionResponse>>& results) { UNBUILT; }
void UIPanelTopStatistics::Init(const List<Shared<StatisticsTopOwnerItem>>& results) { UNBUILT; }
void UIMarketStatistics::Init() { UNBUILT; }
void UIMarketStatistics::OnBtnChoseDropOverall() { UNBUILT; }
void UIMarketStatistics::OnBtnViewMoreTopOwner() { UNBUILT; }
UIWindowTopOwner* UIWindowTopOwner::TryOpenWithData() { return UNBUILT; }
UIWindowViewItemDetail* UIWindowViewItemDetail::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                                bool needGetBestPrice) {
    return UNBUILT;
}
void UIViewItemDetail::OnOpen() { UNBUILT; }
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
void UIViewItemDetail::OnBtnWeek(Toggle* toggle) { UNBUILT; }
void UIViewItemDetail::OnBtnMonth(Toggle* toggle) { UNBUILT; }
void UIViewItemDetail::OnBtnYear(Toggle* toggle) { UNBUILT; }
void UIViewItemDetail::OnCLickView3D() { UNBUILT; }
void UIViewItemDetail::OnCopyContractAddress() { UNBUILT; }
void UIViewItemDetail::OnClickBtnName() { UNBUILT; }
void UIViewItemDetail::OnClickBtnLevelConsumable() { UNBUILT; }
void UIViewItemDetail::OnClickBtnHQLevelRequire() { UNBUILT; }
void UIViewItemDetail::RefreshTopHolder() { UNBUILT; }
void UIViewItemDetail::RefreshTActivity() { UNBUILT; }
