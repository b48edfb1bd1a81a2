#include "game/market/UIWindowMarketPlace.h"

ENUM(UIMarketPlaceView_TabType, Explore, MyItems, Skins, Decor, Consumable, Statistics)
ENUM(UIMarketPlaceView_RarityFilter, All, Common, Rare, Epic, Legendary)
ENUM(UIMarketPlaceView_MarketFilter, NONE, LASTEST, LOWEST_PRICE, HIGHEST_PRICE)
ENUM(UIMarketPlaceView_ListedFilter, NONE, LASTEST, OLDEST, NAME)
ENUM(UIMarketPlaceView::ConsumableTypeFilter, All, GoldStorage, RallyPoint, Shield, OilStorage, Building, GoldCollector,
     OilRig, RecruitUnits, Airdrop)
ENUM(UIMarketPlaceView::ActivityEventType, DISTRIBUTE, TRANSFER, RECEIVE, BURN, BUY, LISTING, CANCEL_LISTING,
     EXPIRED_LISTING, SPEND)
ENUM(UIMarketPlaceView::StatusActivityEvent, INIT, CONFIRMED, FAILED, CANCELED)
ENUM(UIMarketEplore::TabType, New, Trending, Performing)
FIELDS(UIWindowMarketPlace, BASE(UIWindow), requestTabType, ChildTabType)
FIELDS(UIMarketPlaceView, BASE(UIView), uiTabs, marketExplore, marketMyItems, marketSkins, marketDecor,
       marketConsumables, marketStatistics, childTabType)
FIELDS(UIMarketEplore, tabs, contentNews, contentTrendings, contentTopPerformings, listNewData, listTrendingData,
       listTopData, prevTimeRequest)
OPERATIONS(UIMarketEplore, Init)
FIELDS(UIMarketListItemView, isFilterInClient, loopGridView, txtTotalItems, filterMarketPlace, noItem,
       isChangeContentNoItem, listKeyLocalizeNoItems, defaultKey, listData, listFilterData, isInitListGridView,
       isNeedResetPos, _scrollRect, totalItem)
OPERATIONS(UIMarketListItemView, ClearAll, OnFilterItemInServer)
FIELDS(UIMarketItem, colorThemeTypeComp, consumableTypeComp, decorationsTypeComp, background, price, txtName,
       txtAvailableQuantity, button, _cacheTextureLoader, itemData)
OPERATIONS(UIMarketItem, OnClick)
FIELDS(TransitionMarket, BASE(TransitionUI), rectTabs, rectContent, canvasGroup, duration, rectTabsOriginalPos,
       rectProfilesOriginalPos)
FIELDS(SetDefaultScrollRect, _scrollRect, _defaultValue)
FIELDS(XToggle, title, normalColorTitle, highlighColorTitle)

Session<UIMarketPlaceView::TabType> UIMarketPlaceView::currentTab = UIMarketPlaceView::TabType::Explore;
Session<UIMarketEplore::TabType> UIMarketEplore::currentTab = UIMarketEplore::TabType::New;

Ptr<UIWindowMarketPlace> UIWindowMarketPlace::TryOpenWithData(UIMarketPlaceView_TabType tabType, int childTabType) {
    return UNBUILT;
}
void UIMarketPlaceView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIMarketPlaceView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIMarketEplore::Init(int defaultTab) { UNBUILT; }
void UIMarketListItemView::Init(const Shared<MarketPlaceViewData>& datas) { UNBUILT; }
void UIMarketListItemView::Init(const List<Shared<MarketPlaceItemData>>& datas) { UNBUILT; }
void UIMarketListItemView::ClearAll() { UNBUILT; }
void UIMarketListItemView::OnFilterItemInServer() { UNBUILT; }
void UIMarketItem::SetItemData(const Shared<MarketPlaceItemData>& item) { UNBUILT; }
void UIMarketItem::OnClick() { UNBUILT; }
void TransitionMarket::Show(std::function<void()> onComplete) { UNBUILT; }
void TransitionMarket::Hide(std::function<void()> onComplete) { UNBUILT; }
void SetDefaultScrollRect::OnEnabled() { UNBUILT; }
void XToggle::OnEnabled() { UNBUILT; }
