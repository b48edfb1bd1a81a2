#include "game/market/MarketMyItems.h"

#include "game/market/MarketFilters.h"
#include "game/market/RemoteImages.h"
#include "game/ui/widgets/UITabs.h"

ENUM(UIMarketMyItems::TabType, MyItems, ListedItems, Activity)
FIELDS(UIActivityItem, iconEvent, txtEvent, txtStatusEvent, listIconEvent, iconItem, txtItemName, txtPrice, txtFrom,
       txtTo, txtTime, colorTheme, consumableTypeComp, decorationsTypeComp, viewData)
FIELDS(UIActivityItem::Data, Price, FromName, ToName, EventType, UpdatedAt, StatusEvent, ItemData)
FIELDS(UIMyListedItem, iconItem, txtItemName, colorTheme, consumableTypeComp, decorationsTypeComp, txtTime, txtPrice,
       txtQuantity, txtExpireTime, itemData)
OPERATIONS(UIMyListedItem, OnCancel)
FIELDS(UIMarketListedItem, loopListView, noItem, txtTotalItems, filterMarketPlace, listData, listFilterData,
       isInitLoopListView)
OPERATIONS(UIMarketListedItem, ClearALl)
FIELDS(UIMarketMyItems, tabs, contentMyItem, contentListedItem, loopListViewActivity, scrolRectActivity, noItemActivity,
       myItemDatas, myListedDatas, activityItemDatas, totalActivityData, prevTimeRequestActivity, prevTimeRequestListed,
       isNeedResetPos, isInitLoopListView, currentTab)
OPERATIONS(UIMarketMyItems, Init)

void UIActivityItem::SetViewData(const Shared<Data>& data) { UNBUILT; }
void UIMyListedItem::Init(const Shared<MarketPlaceItemData>& data, std::function<void(const std::string&)> onCancel,
                          std::function<void(const std::string&)> onExpired) {
    UNBUILT;
}
void UIMyListedItem::OnCancel() { UNBUILT; }
void UIMarketListedItem::Init(const Shared<MarketPlaceViewData>& datas) { UNBUILT; }
void UIMarketListedItem::ClearALl() { UNBUILT; }
void UIMarketMyItems::Init() { UNBUILT; }
