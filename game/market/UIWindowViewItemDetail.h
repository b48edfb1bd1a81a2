/*
 * Declares the window that receives a market item and the view that presents it. The window's two
 * fields are the input, read by the view in OnOpen; from then on the view works with its own
 * copies of them, which trades and clicks on similar items can change. The lists hold what the
 * server has answered so far, and the row widgets draw from them by index.
 */
#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class CountdownText;
class UIGameButton;
class UIMarketChart;
class UITabs;
struct HandledNetworkResponse;

// Everything about one item: prices, offers, holders, activity, and what its owner can do with it.
class UIWindowViewItemDetail : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    // Set in TryOpenWithData, where it is forced to false for an item the player owns.
    bool NeedGetBestPrice = false;

    UIWindowViewItemDetail() {
        viewAssetPath = "ui/market/UIViewItemDetail";
        _showResouceBar = false;
        _forceCloseOnBack = true;  // an owner's profile opens over it
    }
    void TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, bool needGetBestPrice);
    void RefreshForChanges() override;
};

class UIViewItemDetail : public UIView {
public:
    Ref<Label> txtTitle, txtTitleBestOffer, txtBestOffer, txtQuantity;
    Ref<MarketItemInfo> info;
    Ref<DecorationsTypeComp> rarity;
    Ref<SceneObject> priceBlock;
    Ref<UIGameButton> btnBuyNow, btnListForSale, btnCancelListForSale, btnEquip, btnUnEquip, btnView3D;
    Ref<UIGameButton> btnUseConsumable, btnDetailConsumable, btnAllMine;
    Ref<UIGameButton> btnEquipDecor, btnUnequipDecor, btnDetailDecor;
    Ref<CountdownText> durationConsumable, cooldownConsumable;
    Ref<Label> txtTradingFee, txtCraftPrice, txtTotalVolume, txtAmountListed, txtTotalOwners, txtTotalItems,
        txtItemReleaseDate, txtContractAddress;
    Ref<UITabs> uiTabs, chartRange;
    Ref<UIMarketChart> priceHistoryChart;
    Ref<RecyclingList> scrollListing, scrollTopHolder, scrollActivity, maybeYouLike;
    Ref<SceneObject> noListing, noTopholder, noAcitivty, noItemMaybeYouLike;

    // The item on display, dereferenced without a check throughout the view, so it must not be
    // null once the view has opened.
    Shared<MarketPlaceItemData> selectedUnitData;
    // Asks Fill to replace the item with the best offer of its collection. Buying the displayed
    // offer turns it on as well.
    bool needGetBestPrice = false;
    List<Shared<MarketPlaceItemData>> listingDatas, maybeYouLikeData;
    List<Shared<TopHolderItemData>> topHolderDatas;
    List<Shared<ItemActivityGame>> activityDatas;
    // The server's count, which can exceed the size of listingDatas. Kept as a member because
    // sorting shows the list again without a new answer.
    int totalListings = 0;

    void OnOpen() override;
    void Fill();  // what others do changes it: after each trade everything is asked for again
    void OnClickBuyNow();
    void OnClickForSale();
    void OnCancelListForSale();
    void OnBtnEquip();
    void OnBtnUnEquip();
    void OnCLickView3D();
    void OnBtnUseConsumable();
    void OnBtnDetailConsumable();
    void OnBtnEquipDecor();
    void OnBtnUnequipDecor();
    void OnBtnDetailDecor();
    void OnBtnAllMine();
    void OnClickBtnName();
    void OnCopyContractAddress();
    void SortListing();

private:
    // The order is that of the tabs in uiTabs, since their indices are cast to these values and
    // back.
    enum class Tab { Prices, Offers, Holders, Activity, Similar };
    void Show(const Shared<MarketPlaceItemData>& item, bool getBestPrice);
    void Refresh();
    void RefreshFigures();
    void RefreshButtons();
    void ShowCooldown();
    void ShowTab(Tab tab);
    void OnBestPrice(HandledNetworkResponse& answer);
    void FollowMine();
    void AskToBuy(const Shared<MarketPlaceItemData>& offer);
    void RequestChart(int days);
    void RequestListings(int offset);
    void ShowListings(bool toStart);
    void RequestHolders(int offset);
    void RequestActivity(int offset);
    void OnRelated(HandledNetworkResponse& answer);
    // Flipped by SortListing; offers start with the lowest price first, and the choice is kept
    // when another item is shown.
    bool dearestFirst = false;
    // Compared with the current collection to decide whether the list scrolls back to its start.
    std::string relatedTo_;  // of what `maybeYouLikeData` tells
};
