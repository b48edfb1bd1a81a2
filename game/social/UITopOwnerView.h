/*
 * Declares two market views, one for a ranking of owners and one for a profile with three tabs.
 * Both override OnOpen to start their content, and each keeps its records beside the widgets meant
 * to show them.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Names are enough here because the views hold these types only through Ref, Shared and List.
class UIActivityItem;
class UIMarketListItemView;
class UIPanelTopStatistics;
class UITabButton;
class UIViewChart;
struct ItemActivityGame;
struct MarketPlaceViewData;
struct StatisticsTopOwnerItem;

// Who owns the most items of the market.
class UITopOwnerView : public UIView {
public:
    Ref<UIPanelTopStatistics> scrollView;
    List<Shared<StatisticsTopOwnerItem>> listTop100;

    void LoadTop100();
    void LoadTab(int top);
    void OnBtnTop(int number);
    void Back() override;
    void OnOpen() override;
};

// What one wallet owns, offers and trades.
class UIViewProfile : public UIView {
public:
    // The numbers are written out, so reordering the names leaves their values alone.
    enum class Tab { MyItems = 0, ListedItems = 1, Activity = 2 };

    Ref<Image> imgIcon;
    Ref<Label> txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue;
    Ref<UIViewChart> chart;
    Ref<UITabButton> tabMyItems, tabListedItem, tabActivity;
    Ref<UIMarketListItemView> contentMyItem, contentListedItem;
    Ref<UIActivityItem> activityItemTemplate;
    Ref<SceneObject> noItemActivity;
    // Owned and listed items are kept apart, so one can change without the other.
    Shared<MarketPlaceViewData> myItemDatas, listedItemDatas;
    List<Shared<ItemActivityGame>> activityItemDatas;
    List<Ref<UIActivityItem>> lisCacheActivityItem;
    // A new view starts on the owned items.
    Tab currentTab = Tab::MyItems;

    void ShowChart();
    void Refresh(Tab tabIndex) { currentTab = tabIndex; }
    void OnRequestData(Tab tab, int offset, int limit) {}
    void OpenActivity();
    void OnOpen() override;
};
