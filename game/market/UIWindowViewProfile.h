/*
 * Declares the profile window of one market owner and the view shown in it. The window carries the
 * owner from whoever opens it, and the view reads that owner to fill its labels and to ask for the
 * list behind each tab.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIMarketListItemView;
class UITabs;
class UIViewChart;
struct HandledNetworkResponse;
struct StatisticsTopOwnerItem;

// One owner of the market, from the list of the largest.
class UIWindowViewProfile : public UIWindow {
public:
    // Must be set before the window opens: the view reads it in OnOpen, and the tabs need its
    // gameAccountId.
    Shared<StatisticsTopOwnerItem> owner;

    UIWindowViewProfile() {
        viewAssetPath = "ui/market/UIViewProfile";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};

class UIViewProfile : public UIView {
public:
    // The values are the tab indexes. The view casts between the two, so they must follow the
    // order of the tabs.
    enum class Tab { MyItems = 0, ListedItems = 1, Activity = 2 };

    Ref<Image> imgIcon;
    Ref<Label> txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue, txtPercent;
    Ref<UIViewChart> chart;  // what the market traded in the last week
    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> contentMyItem, contentListedItem;
    Ref<RecyclingList> activity;
    Ref<SceneObject> noItemActivity;

    void ShowChart();
    void Refresh(Tab tabIndex);
    void OnCopyAddress();
    void OnOpen() override;

private:
    void OnVolume(HandledNetworkResponse& answer);
    void OnItems(HandledNetworkResponse& answer);
    void OnListings(HandledNetworkResponse& answer);
    void OnActivity(HandledNetworkResponse& answer);
};
