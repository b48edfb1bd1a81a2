/*
 * Declares the tabs with the player's items, listings and activity, and the rows for the last two.
 * The tab component owns the loaded events and the request times, while the lists only show what
 * they are handed.
 */
#pragma once
#include "game/market/UIWindowMarketPlace.h"
#include "game/shop/MarketLists.h"

// One event of the player's items.
class UIActivityItem : public ScrollRectActivity_Cell {
public:
    Ref<MarketItemInfo> info;

    void SetViewData(const ItemActivityGame& event);
};

// One listing of the player.
class UIMyListedItem : public ScrollRectOffers_Cell {
public:
    Ref<MarketItemInfo> info;
    Ref<Label> txtTime;

    void Init(const Shared<MarketPlaceItemData>& item, std::function<void()> onChanged);
};
class UIMarketListedItem : public UIMarketListItemView {
public:
    // Set by UIMarketMyItems::Init and called by rows after a cancellation or an expiry; it must
    // be set by then.
    std::function<void()> OnRequestRefresh;

protected:
    void ShowRows(bool toStart) override;
};

// The player's items, listings and activity.
class UIMarketMyItems : public Component {
public:
    // Cast from the index of a tab, so the numbers must match the order in tabs.
    enum class TabType { MyItems = 0, ListedItems = 1, Activity = 2 };

    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> contentMyItem;
    Ref<UIMarketListedItem> contentListedItem;
    Ref<RecyclingList> loopListViewActivity;
    Ref<SceneObject> noItemActivity;
    List<Shared<ItemActivityGame>> activityItemDatas;
    // How many events the server has, not how many are loaded.
    int totalActivityData = 0;
    // When each tab last asked; 0 stands for not yet or out of date.
    int64_t prevTimeRequestActivity = 0, prevTimeRequestListed = 0;

    void Init();

    void OnDisabled() override;

private:
    void ShowTab(TabType tab);
    void FollowMine();
    void ShowListings();
    void RequestActivity(int offset);
    void ShowActivity(bool toStart);
};
