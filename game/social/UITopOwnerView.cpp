/*
 * Ties two market screens, the top owners and a profile, to the opening of their views. Each runs
 * the base opening first and then asks for its own content: the list of owners or the chart. A
 * press on a top button goes through OnBtnTop to LoadTab.
 */
#include "game/social/UITopOwnerView.h"

#include "game/market/MarketMyItems.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/MarketPlaceWindow.h"
#include "game/market/MarketRecords.h"
#include "game/market/MarketStatistics.h"
#include "game/ui/widgets/UITabs.h"

// The names stand in the order of the enum's values, 0 to 2.
ENUM(UIViewProfile::Tab, MyItems, ListedItems, Activity)
FIELDS(UITopOwnerView, BASE(UIView), scrollView, listTop100)
OPERATIONS(UITopOwnerView, LoadTop100, LoadTab, OnBtnTop)
FIELDS(UIViewProfile, BASE(UIView), imgIcon, txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue,
       chart, tabMyItems, tabListedItem, tabActivity, contentMyItem, contentListedItem, activityItemTemplate,
       noItemActivity, myItemDatas, listedItemDatas, activityItemDatas, lisCacheActivityItem, currentTab)
OPERATIONS(UIViewProfile, ShowChart, OpenActivity)

void UITopOwnerView::LoadTop100() { UNBUILT; }
void UITopOwnerView::LoadTab(int top) { UNBUILT; }
// The button's number is handed on unchanged as the tab's top.
void UITopOwnerView::OnBtnTop(int number) { LoadTab(number); }
void UITopOwnerView::Back() { UIView::Back(); }
void UITopOwnerView::OnOpen() {
    UIView::OnOpen();
    LoadTop100();
}
void UIViewProfile::ShowChart() { UNBUILT; }
void UIViewProfile::OpenActivity() { UNBUILT; }
void UIViewProfile::OnOpen() {
    UIView::OnOpen();
    ShowChart();
}
