#include "game/market/UIWindowViewProfile.h"

ENUM(UIViewProfile::Tab, MyItems, ListedItems, Activity)
FIELDS(UIViewProfile, BASE(UIView), imgIcon, txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue,
       chart, tabMyItems, tabListedItem, tabActivity, contentMyItem, contentListedItem, activityItemTemplate,
       noItemActivity, myItemDatas, listedItemDatas, activityItemDatas, lisCacheActivityItem, currentTab)
FIELDS(UIWindowViewProfile, BASE(UIWindow))
OPERATIONS(UIViewProfile, ShowChart, OpenActivity)
void UIViewProfile::ShowChart() { UNBUILT; }
void UIViewProfile::OpenActivity() { UNBUILT; }
void UIViewProfile::OnOpen() {
    UIView::OnOpen();
    ShowChart();
}
