#pragma once
#include "game/market/MarketPlaceWindow.h"

class CountdownText;
class JobSystem;
class UISpriteLoader;

enum class ChartType { Week = 0, Month = 1, Year = 2, All = 3 };

// A graph of values over time.
class UIMarketChart : public Component {
public:
    int unitsPerDivisionWeek = 1, unitsPerDivisionMonth = 5, unitsPerDivisionYear = 60;
    Ref<Chart> chart;
    Ref<SceneObject> noDataChart;
    Ref<Label> txtQuantity, txtPercent;
    Ref<Image> iconPercent;
    Ref<Sprite> sprtUp, sprtDown;
    int type = 0;
    Shared<ChartResponse> chartData;

    void InitChart(const Shared<ChartResponse>& data, int chartType);
    void Refresh();
    void OnCreated() override;
    void OnFirstFrame() override;
};

struct DataPointChart {
    double time = 0;  // seconds since the start of year 1
    float point = 0;
    float x = 0, y = 0;
};
struct DataChart {
    List<double> times;
    List<DataPointChart> points;
    List<float> prices;
};

class UIViewChart : public Component {
public:
    static constexpr int TOTAL_TIME = 7;
    static constexpr int DISTANCE_WEEK_TIME = 1, DISTANCE_MONTH_TIME = 5, DISTANCE_YEAR_TIME = 57;
    static constexpr int DISTANCE_WEEK_POINT = 30, DISTANCE_MONTH_POINT = 120, DISTANCE_YEAR_POINT = 1440;

    Ref<SceneObject> segmentTemplate;
    Ref<UIRect> rectChart;
    List<Ref<Label>> txtTimes, txtPricesBound;
    Ref<Label> txtRuby, txtPrice;
    Ref<Image> iconPrice;
    Ref<Sprite> sprPriceUp, sprPriceDown;
    Ref<SceneObject> haveDataObj, noDataObj;
    int chartType = 0;
    float pricePriceFirst = 0;
    Shared<DataChart> dataChart;

    void ShowData(const List<float>& points);
    void ResetView();
};

class UIPanelOwnerDistribution : public Component {
public:
    List<Ref<Label>> txtPercentList;
    List<Ref<Slider>> sliderList;

    void Init(const List<Shared<StatisticsItemDistributionResponse>>& results);
};

class UIPanelTopStatistics : public Component {
public:
    Ref<Component> scrollView;

    void Init(const List<Shared<StatisticsTopOwnerItem>>& results);
};

class UIItemOwnerDistribution : public Component {};

class UIMarketStatistics : public Component {
public:
    static constexpr int Day7 = 7, Day30 = 30, Day365 = 365;

    Ref<Label> txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction;
    Ref<DropDown> dropOverall;
    Ref<UIMarketChart> chartSkinSold, chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold;
    Ref<UIPanelOwnerDistribution> panelOwnerDistribution;
    Ref<UIPanelTopStatistics> panelTopStatistics;
    List<Routine> routines;

    void Init();
    void OnBtnChoseDropOverall();
    void OnBtnViewMoreTopOwner();
};

class UIWindowTopOwner : public UIWindow {
public:
    UIWindowTopOwner() { viewAssetPath = "ui/social/UITopOwnerView"; }
    UIWindowTopOwner* TryOpenWithData();
};

class UIWindowViewProfile : public UIWindow {
public:
    UIWindowViewProfile() { viewAssetPath = "ui/social/UIViewProfile"; }
};

class UIItemOffers : public Component {};

// Everything about one item: prices, offers, holders, activity, and what its owner can do with it.
class UIWindowViewItemDetail : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    bool NeedGetBestPrice = false;

    UIWindowViewItemDetail* TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, bool needGetBestPrice);
};

class UIViewItemDetail : public UIView {
public:
    Ref<Label> txtTitle, txtQuantity, txtLabelQuantity, txtTotalVolume, txtAmountListed, txtTotalOwners, txtTotalItems;
    Ref<Label> txtItemName;
    Ref<UISpriteLoader> avatarItem, iconItem;
    Ref<Label> txtTitleBestOffer, txtBestOffer, txtRarityItem;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<UIGameButton> btnBuyNow;
    Ref<SceneObject> ownerObj;
    Ref<UIGameButton> btnListForSale, btnCancelListForSale;
    Ref<Label> txtTradingFeeSaphire, txtTradingFeeRuby, txtCraftPrice, txtItemReleaseDate, txtContractAddress;
    Ref<Label> txtColorName, txtThemeName, txtType;
    Ref<SceneObject> skinCategory;
    Ref<UIGameButton> btnEquip, btnUnEquip;
    Ref<SceneObject> decorCategory;
    Ref<UIGameButton> btnEquipDecor, btnUnequipDecor, btnDetailDecor;
    Ref<UIMarketChart> priceHistoryChart;
    Ref<RecyclingList> maybeYouLike;
    Ref<SceneObject> noItemMaybeYouLike;
    bool isInitMaybeYouLike = false;
    Ref<Button> btnSortPriceListing;
    Ref<SceneObject> iconSortPriceListing;
    Ref<ScrollView> scollRect;
    Ref<UITabs> uiTabs;
    Ref<RecyclingList> scrollListing;
    Ref<SceneObject> noListing;
    Ref<RecyclingList> scrollTopHolder;
    Ref<SceneObject> noTopholder;
    Ref<RecyclingList> scrollActivity;
    Ref<SceneObject> noAcitivty;
    Shared<MarketPlaceItemData> selectedUnitData;
    bool needGetBestPrice = false;
    bool isInitScrollListing = false;
    Shared<MarketPlaceViewData> listingDatas = New<MarketPlaceViewData>();
    bool isInitScrollActivity = false;
    Shared<ItemActivityGameResponse> activityDatas = New<ItemActivityGameResponse>();
    bool isInitScrollTopHolder = false;
    Shared<TopHolderResponse> topHolderDatas = New<TopHolderResponse>();
    int currentFilter = 2;
    Ref<SceneObject> consumableCategory;
    Ref<UIGameButton> btnUseConsumable, btnDetailConsumable;
    Ref<CountdownText> durationConsumable;
    Ref<SceneObject> txtBtnUse;
    Ref<CountdownText> cooldownConsumable;
    Ref<Label> txtlevel, txtHqLevelRequire;
    Shared<MarketPlaceViewData> maybeYouLikeData;
    List<Routine> _routines;

    void OnOpen() override;
    void OnClickBuyNow();
    void OnClickForSale();
    void OnCancelListForSale();
    void OnBtnEquip();
    void OnBtnUnEquip();
    void OnBtnUseConsumable();
    void OnBtnDetailConsumable();
    void OnBtnEquipDecor();
    void OnBtnUnequipDecor();
    void OnBtnDetailDecor();
    void SortListing();
    void OnValueChangeScrollListing();
    void OnValueChangeScrollActivity();
    void OnValueChangeScrollTopHolder();
    void OnBtnWeek(Toggle* toggle);
    void OnBtnMonth(Toggle* toggle);
    void OnBtnYear(Toggle* toggle);
    void OnCLickView3D();
    void OnCopyContractAddress();
    void OnClickBtnName();
    void OnClickBtnLevelConsumable();
    void OnClickBtnHQLevelRequire();
    void RefreshTopHolder();
    void RefreshTActivity();
};
