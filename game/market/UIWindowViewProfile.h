#pragma once
#include "game/market/UIWindowMarketPlace.h"
#include "game/ui/windows/UIWindow.h"

class UIActivityItem;
class UITabButton;
class UIViewChart;
struct ItemActivityGame;
struct MarketPlaceViewData;

class UIWindowViewProfile : public UIWindow {
public:
    UIWindowViewProfile() { viewAssetPath = "ui/market/UIViewProfile"; }
};

// What one wallet owns, offers and trades.
class UIViewProfile : public UIView {
public:
    enum class Tab { MyItems = 0, ListedItems = 1, Activity = 2 };

    Ref<Image> imgIcon;
    Ref<Label> txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue;
    Ref<UIViewChart> chart;
    Ref<UITabButton> tabMyItems, tabListedItem, tabActivity;
    Ref<UIMarketListItemView> contentMyItem, contentListedItem;
    Ref<UIActivityItem> activityItemTemplate;
    Ref<SceneObject> noItemActivity;
    Shared<MarketPlaceViewData> myItemDatas, listedItemDatas;
    List<Shared<ItemActivityGame>> activityItemDatas;
    List<Ref<UIActivityItem>> lisCacheActivityItem;
    Tab currentTab = Tab::MyItems;

    void ShowChart();
    void Refresh(Tab tabIndex) { currentTab = tabIndex; }
    void OnRequestData(Tab tab, int offset, int limit) {}
    void OpenActivity();
    void OnOpen() override;
};
