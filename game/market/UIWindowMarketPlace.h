#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class FilterMarketPlace;
class UIMarketConsumables;
class UIMarketDecorations;
class UIMarketEplore;
class UIMarketListItemView;
class UIMarketMyItems;
class UIMarketSkins;
class UIMarketStatistics;
class UITabs;
struct HandledNetworkResponse;

enum class UIMarketPlaceView_TabType { Explore = 0, MyItems = 1, Skins = 2, Decor = 3, Consumable = 4, Statistics = 5 };
enum class UIMarketPlaceView_RarityFilter { All = 0, Common = 1, Rare = 2, Epic = 3, Legendary = 4 };
enum class UIMarketPlaceView_MarketFilter { NONE = 0, LASTEST = 1, LOWEST_PRICE = 2, HIGHEST_PRICE = 3 };
enum class UIMarketPlaceView_ListedFilter { NONE = -1, LASTEST = 0, OLDEST = 1, NAME = 2 };

// It remembers its tabs and what was looked for, so that whoever comes back to it finds the same list.
class UIWindowMarketPlace : public UIWindow {
public:
    struct Wish {
        std::string search;
        List<int> choices;
    };
    Wish wish;  // on the first tab
    UIMarketPlaceView_TabType requestTabType = UIMarketPlaceView_TabType::Explore;
    int ChildTabType = 0;  // of the first tab

    UIWindowMarketPlace() {
        viewAssetPath = "ui/market/UIMarketPlaceView";
        _showResouceBar = false;  // everything costs rubies here, which it shows itself
    }
    Ptr<UIWindowMarketPlace> TryOpenWithData(UIMarketPlaceView_TabType tabType, int childTabType = 0);
};

// The market place with its six tabs.
class UIMarketPlaceView : public UIView {
public:
    using TabType = UIMarketPlaceView_TabType;
    using RarityFilter = UIMarketPlaceView_RarityFilter;
    using MarketFilter = UIMarketPlaceView_MarketFilter;
    using ListedFilter = UIMarketPlaceView_ListedFilter;
    enum class ConsumableTypeFilter {
        All = 0,
        GoldStorage = 1,
        RallyPoint = 2,
        Shield = 3,
        OilStorage = 4,
        Building = 5,
        GoldCollector = 6,
        OilRig = 7,
        RecruitUnits = 8,
        Airdrop = 9
    };
    enum class ActivityEventType {
        DISTRIBUTE = 0,
        TRANSFER = 1,
        RECEIVE = 2,
        BURN = 3,
        BUY = 4,
        LISTING = 5,
        CANCEL_LISTING = 6,
        EXPIRED_LISTING = 7,
        SPEND = 8
    };

    Ref<UITabs> uiTabs;
    Ref<UIMarketEplore> marketExplore;
    Ref<UIMarketMyItems> marketMyItems;
    Ref<UIMarketSkins> marketSkins;
    Ref<UIMarketDecorations> marketDecor;
    Ref<UIMarketConsumables> marketConsumables;
    Ref<UIMarketStatistics> marketStatistics;

    void AskAgain();  // an answer may have got lost with the line
    void OnOpen() override;
    void OnClose() override;

private:
    void ShowTab(TabType tab);
};

// What is sold: new, trending, best.
class UIMarketEplore : public Component {
public:
    enum class TabType { New = 0, Trending = 1, Performing = 2 };

    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> contentNews, contentTrendings, contentTopPerformings;
    std::function<void(int)> onTab;

    void Init(int defaultTab);
    FilterMarketPlace& Filter() const;  // of the open shelf

    void OnCreated() override;
    void OnDisabled() override;

private:
    struct Shelf {
        const char* type;
        Ref<UIMarketListItemView> grid;
        Shared<MarketPlaceViewData> data;
        int64_t askedAt = 0;
    };
    void ShowTab(int tab);
    void Request(int tab, int offset);
    void OnPage(int tab, int offset, HandledNetworkResponse& answer);
    List<Shelf> shelves;
};

// The grid of cards that all tabs use, with its filter bar.
class UIMarketListItemView : public Component {
public:
    bool isFilterInClient = true;  // otherwise the server filters
    Ref<RecyclingList> loopGridView;
    Ref<Label> txtTotalItems;
    Ref<FilterMarketPlace> filterMarketPlace;  // may be missing
    Ref<SceneObject> noItem, waiting;
    Ref<Label> emptyTitle;
    std::string defaultKey = "no_items";
    List<std::string> listKeyLocalizeNoItems;  // for each category
    std::function<void(int offset)> OnRequestLoadMoreItem;
    std::function<void()> OnRequestFilter;
    List<Shared<MarketPlaceItemData>> listData, listFilterData;
    int totalItem = 0;

    void Init(const Shared<MarketPlaceViewData>& datas);
    void Follow(const Shared<MarketPlaceViewData>& datas);  // the same list, which has changed: it keeps its place
    void ClearAll();                                        // until what is asked for is there

    void OnCreated() override;

protected:
    virtual void ShowRows(bool toStart);
    void Refresh(bool toStart);
};

// One card.
class UIMarketItem : public Component {
public:
    Ref<MarketItemInfo> info;
    Ref<UIMarketPrice> price;
    Ref<Label> txtAvailableQuantity;
    std::function<void(Shared<MarketPlaceItemData>)> OnReplaceEventClick;
    Shared<MarketPlaceItemData> itemData;

    void SetItemData(const Shared<MarketPlaceItemData>& item);
    void OnClick();
};

// What the market sells of one category, with a tab for each rarity.
class MarketRarities : public Component {
public:
    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> items;
    List<Shared<MarketPlaceItemData>> datas;

    void Init();

    void OnDisabled() override;

protected:
    virtual void Request() = 0;
    void OnItems(HandledNetworkResponse& answer);

private:
    void ShowTab(int tab);
    int currentTab = 0;
};
