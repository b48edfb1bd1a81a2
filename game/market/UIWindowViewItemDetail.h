#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class CountdownText;
class UIGameButton;
class UIMarketChart;
class UISpriteLoader;
class UITabs;
struct ItemActivityGameResponse;
struct MarketPlaceItemData;
struct MarketPlaceViewData;
struct TopHolderResponse;

class UIItemOffers : public Component {};

// Everything about one item: prices, offers, holders, activity, and what its owner can do with it.
class UIWindowViewItemDetail : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    bool NeedGetBestPrice = false;

    UIWindowViewItemDetail() { viewAssetPath = "ui/market/UIViewItemDetail"; }
    Ptr<UIWindowViewItemDetail> TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, bool needGetBestPrice);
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
    void OnBtnWeek(Ptr<Toggle> toggle);
    void OnBtnMonth(Ptr<Toggle> toggle);
    void OnBtnYear(Ptr<Toggle> toggle);
    void OnCLickView3D();
    void OnCopyContractAddress();
    void OnClickBtnName();
    void OnClickBtnLevelConsumable();
    void OnClickBtnHQLevelRequire();
    void RefreshTopHolder();
    void RefreshTActivity();
};
