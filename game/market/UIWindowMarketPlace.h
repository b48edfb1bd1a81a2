#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class CacheTextureLoader;
class FilterMarketPlace;
class UIMarketConsumables;
class UIMarketDecorations;
class UIMarketEplore;
class UIMarketListItemView;
class UIMarketMyItems;
class UIMarketSkins;
class UIMarketStatistics;
class UITabs;

enum class UIMarketPlaceView_TabType { Explore = 0, MyItems = 1, Skins = 2, Decor = 3, Consumable = 4, Statistics = 5 };
enum class UIMarketPlaceView_RarityFilter { All = 0, Common = 1, Rare = 2, Epic = 3, Legendary = 4 };
enum class UIMarketPlaceView_MarketFilter { NONE = 0, LASTEST = 1, LOWEST_PRICE = 2, HIGHEST_PRICE = 3 };
enum class UIMarketPlaceView_ListedFilter { NONE = -1, LASTEST = 0, OLDEST = 1, NAME = 2 };

class UIWindowMarketPlace : public UIWindow {
public:
    UIMarketPlaceView_TabType requestTabType = UIMarketPlaceView_TabType::Explore;
    int ChildTabType = 0;

    UIWindowMarketPlace() { viewAssetPath = "ui/market/UIMarketPlaceView"; }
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
    enum class StatusActivityEvent { INIT = 0, CONFIRMED = 1, FAILED = 2, CANCELED = 3 };

    static Session<TabType> currentTab;

    Ref<UITabs> uiTabs;
    Ref<UIMarketEplore> marketExplore;
    Ref<UIMarketMyItems> marketMyItems;
    Ref<UIMarketSkins> marketSkins;
    Ref<UIMarketDecorations> marketDecor;
    Ref<UIMarketConsumables> marketConsumables;
    Ref<UIMarketStatistics> marketStatistics;
    int childTabType = 0;

    void OnOpen() override;
    void OnClose() override;
};

// What others sell: new, trending, best.
class UIMarketEplore : public Component {
public:
    enum class TabType { New = 0, Trending = 1, Performing = 2 };
    static constexpr const char* TAB_NEW = "NEW";
    static constexpr const char* TAB_TRENDING = "TRENDING";
    static constexpr const char* TAB_TOP_PERFORMING = "TOP_PERFORMING";
    static Session<TabType> currentTab;

    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> contentNews, contentTrendings, contentTopPerformings;
    Shared<MarketPlaceViewData> listNewData, listTrendingData, listTopData;
    Map<TabType, int64_t> prevTimeRequest;

    void Init(int defaultTab);
};

// The grid of cards that all tabs use.
class UIMarketListItemView : public Component {
public:
    bool isFilterInClient = true;
    Ref<RecyclingList> loopGridView;
    Ref<Label> txtTotalItems;
    Ref<FilterMarketPlace> filterMarketPlace;
    Ref<SceneObject> noItem;
    bool isChangeContentNoItem = false;
    List<std::string> listKeyLocalizeNoItems;
    std::string defaultKey;
    std::function<void()> OnRequestLoadMoreItem, OnRequestFilter;
    List<Shared<MarketPlaceItemData>> listData, listFilterData;
    bool isInitListGridView = false, isNeedResetPos = false;
    Ref<ScrollView> _scrollRect;
    int totalItem = 0;

    void Init(const Shared<MarketPlaceViewData>& datas);
    void Init(const List<Shared<MarketPlaceItemData>>& datas);
    void ClearAll();
    void OnFilterItemInServer();
};

// One card.
class UIMarketItem : public Component {
public:
    Ref<UIColorTheme> colorThemeTypeComp;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<Image> background;
    Ref<UIMarketPrice> price;
    Ref<Label> txtName, txtAvailableQuantity;
    Ref<Button> button;
    Ref<CacheTextureLoader> _cacheTextureLoader;
    std::function<void(Shared<MarketPlaceItemData>)> OnReplaceEventClick;
    Shared<MarketPlaceItemData> itemData;

    void SetItemData(const Shared<MarketPlaceItemData>& item);
    void OnClick();
};

class TransitionMarket : public TransitionUI {
public:
    Ref<UIRect> rectTabs, rectContent;
    Ref<CanvasGroup> canvasGroup;
    float duration = 0.35f;
    Vector2 rectTabsOriginalPos, rectProfilesOriginalPos;

    void Show(std::function<void()> onComplete) override;
    void Hide(std::function<void()> onComplete) override;
};

class SetDefaultScrollRect : public Component {
public:
    Ref<ScrollView> _scrollRect;
    Vector2 _defaultValue;

    void OnEnabled() override;
};

class XToggle : public Component {
public:
    Ref<Label> title;
    Color normalColorTitle, highlighColorTitle;

    void OnEnabled() override;
};
