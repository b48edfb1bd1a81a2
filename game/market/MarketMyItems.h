#pragma once
#include "game/market/UIWindowMarketPlace.h"

class UISpriteLoader;

// One event of the player's items.
class UIActivityItem : public Component {
public:
    struct Data {
        int64_t Price = 0;
        std::string FromName, ToName;
        UIMarketPlaceView::ActivityEventType EventType = UIMarketPlaceView::ActivityEventType::DISTRIBUTE;
        std::string UpdatedAt, StatusEvent;
        Shared<MarketPlaceItemData> ItemData;
    };

    Ref<Image> iconEvent;
    Ref<Label> txtEvent, txtStatusEvent;
    List<Ref<Sprite>> listIconEvent;
    Ref<UISpriteLoader> iconItem;
    Ref<Label> txtItemName, txtPrice, txtFrom, txtTo, txtTime;
    Ref<UIColorTheme> colorTheme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Shared<Data> viewData;

    void SetViewData(const Shared<Data>& data);
};

// One listing of the player.
class UIMyListedItem : public Component {
public:
    Ref<UISpriteLoader> iconItem;
    Ref<Label> txtItemName;
    Ref<UIColorTheme> colorTheme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<Label> txtTime, txtPrice, txtQuantity, txtExpireTime;
    Shared<MarketPlaceItemData> itemData;
    std::function<void(const std::string&)> onCancelListed, onListedExpired;

    void Init(const Shared<MarketPlaceItemData>& data, std::function<void(const std::string&)> onCancel,
              std::function<void(const std::string&)> onExpired);
    void OnCancel();
};

class UIMarketListedItem : public Component {
public:
    Ref<RecyclingList> loopListView;
    Ref<SceneObject> noItem;
    Ref<Label> txtTotalItems;
    Ref<FilterMarketPlace> filterMarketPlace;
    List<Shared<MarketPlaceItemData>> listData, listFilterData;
    bool isInitLoopListView = false;
    std::function<void()> OnRequestRefresh;

    void Init(const Shared<MarketPlaceViewData>& datas);
    void ClearALl();
};

// The player's items, listings and activity.
class UIMarketMyItems : public Component {
public:
    enum class TabType { MyItems = 0, ListedItems = 1, Activity = 2 };

    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> contentMyItem;
    Ref<UIMarketListedItem> contentListedItem;
    Ref<RecyclingList> loopListViewActivity;
    Ref<ScrollView> scrolRectActivity;
    Ref<SceneObject> noItemActivity;
    Shared<MarketPlaceViewData> myItemDatas, myListedDatas;
    List<Shared<UIActivityItem::Data>> activityItemDatas;
    int totalActivityData = 0;
    int64_t prevTimeRequestActivity = 0, prevTimeRequestListed = 0;
    bool isNeedResetPos = true, isInitLoopListView = false;
    int currentTab = 0;

    void Init();
};
