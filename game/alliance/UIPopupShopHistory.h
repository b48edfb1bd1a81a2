/*
 * Declares the history window, its view, the two kinds of row and the record behind a shop deal.
 * The view has a sample for each kind, but both kinds of copies go under the same parent and into
 * the same list.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ButtonItemBase;
class UIPlayerBanner;
struct FamilyInfo_ExchangeHistoryData;
struct HandledNetworkResponse;

struct UIPopupShopHistory_FamilyHistoryData {
    std::string itemId;
    int quantity = 0;
    std::string purchasedBy;
    int64_t purchasedAt = 0;
    std::string stockedBy;
    int64_t stockedAt = 0;

    /* A buyer takes precedence over whoever stocked the item. */
    std::string WhoDidIt() const { return purchasedBy.empty() ? stockedBy : purchasedBy; }
    /* Goes by the time alone, independently of WhoDidIt. With purchasedAt 0 and stockedAt 500 the
       result is 500, even if a buyer is named. */
    int64_t WhenDidIt() const { return purchasedAt < 1 ? stockedAt : purchasedAt; }
};
struct UIPopupShopHistory_FamilyHistoryList {
    List<Shared<UIPopupShopHistory_FamilyHistoryData>> items;
};

class UIPopupShopHistory : public UIWindow {
public:
    using FamilyHistoryData = UIPopupShopHistory_FamilyHistoryData;
    using FamilyHistoryList = UIPopupShopHistory_FamilyHistoryList;

    /* Static, so the view can read it without going through its window, both on opening and when
       the answer arrives. */
    static Session<bool> isShopView;

    UIPopupShopHistory() {
        viewAssetPath = "ui/alliance/UIFamilyShopHistoryView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void OnInitData(bool shopView);
};

class FamilyShopHistoryItem : public Component {
public:
    Ref<UIPlayerBanner> userInfo;
    Ref<Label> timeStamp_land, indexField;
    Ref<ButtonItemBase> item_land;
    Ref<Label> message;

    void Initialize(const Shared<UIPopupShopHistory_FamilyHistoryData>& data, int indexValue, bool shopView);
};

class UIBMStockHistoryItem : public Component {
public:
    Ref<UIPlayerBanner> _user;
    Ref<Label> _time, _info, _name;

    void Init(const Shared<FamilyInfo_ExchangeHistoryData>& data);
};

class UIFamilyShopHistoryView : public UIView {
public:
    Ref<FamilyShopHistoryItem> itemTemplate;
    Ref<UIBMStockHistoryItem> exchangeItemTemplate;
    Ref<SceneObject> itemParent;
    Ref<Label> header;
    Ref<SceneObject> nothing;

    /* Holds plain scene objects and not row components, so one list serves both kinds of row. */
    List<Ref<SceneObject>> instantiatedItems;

    void OnOpen() override;
    void InitExchangeHistory(HandledNetworkResponse& answer);
    void InitShopHistroy(HandledNetworkResponse& answer);
    void ClearItems();
    static bool SortByTime(const Shared<FamilyInfo_ExchangeHistoryData>& a,
                           const Shared<FamilyInfo_ExchangeHistoryData>& b);
};
