#pragma once
#include "base/Dates.h"
#include "game/market/UIWindowMarketPlace.h"

class UIGameButton;
class UIImageLoader;

// ---- The long lists of the market place

enum class MarketListAlignment { Upper = 0, Middle = 1, Lower = 2 };

// What the lists have in common.
class MarketListView : public Component {
public:
    Ref<RecyclingList> list;
    float cellSize = 100;

    int selectedIndex = -1;
    std::function<void(int)> onCellClicked;

    void OnCellClicked(std::function<void(int)> action) { onCellClicked = std::move(action); }
    void ScrollTo(int index, float duration, MarketListAlignment alignment = MarketListAlignment::Middle);
    void JumpTo(int index, MarketListAlignment alignment = MarketListAlignment::Middle);
    virtual int DataCount() const { return 0; }
    float PaddingTop() const;
    void SetPaddingTop(float padding);
    float PaddingBottom() const;
    void SetPaddingBottom(float padding);
    float Spacing() const;
    void SetSpacing(float spacing);
};

// Who holds most of an item.
struct ScrollRectTopHolder_ItemData {
    std::string UserName, ItemName;
    int ItemType = 0, Quantity = 0, LegendaryCount = 0;
    DateTime HoldTime;
    std::string UrlAvatar;
    bool isMySelf = false;
};
class ScrollRectTopHolder_Cell : public Component {
public:
    Ref<Label> textDay, textHolder, textItemCount, textLegendaryCount;
    Ref<Image> imageAvatar;
    Ref<UIImageLoader> imageItem;
    Ref<SceneObject> highlightMySelf;

    Ref<Texture> avatarTexture;

    void UpdateContent(const Shared<ScrollRectTopHolder_ItemData>& row);
    void OnDisabled() override;
    void OnDestroyed() override;
};
class ScrollRectTopHolder_ScrollView : public MarketListView {
public:
    Ref<ScrollRectTopHolder_Cell> cellPrefab;

    List<Shared<ScrollRectTopHolder_ItemData>> items;

    int DataCount() const override { return items.Count(); }
    void UpdateData(const List<Shared<ScrollRectTopHolder_ItemData>>& items);
};
struct ScrollRectTopHolder {
    using ItemData = ScrollRectTopHolder_ItemData;
    using Cell = ScrollRectTopHolder_Cell;
    using ScrollView = ScrollRectTopHolder_ScrollView;
};

// What the holders of a collection own.
struct ScrollRectStatistics_ItemData {
    std::string Username;
    int Rank = 0;
    int64_t QualityOwned = 0;
    float PercentOwned = 0;
    std::string UrlAvatar, Wallet;
};
class ScrollRectStatistics_Cell : public Component {
public:
    Ref<Image> imageAvatar;
    Ref<Label> textName, textRank, textOwned, textPercent, textWallet;
    Ref<Image> imageRank;

    void UpdateContent(const Shared<ScrollRectStatistics_ItemData>& row);
    void OnClick();

private:
    int index_ = 0;
};
class ScrollRectStatistics_ScrollView : public MarketListView {
public:
    List<Shared<ScrollRectStatistics_ItemData>> items;

    int DataCount() const override { return items.Count(); }
    void UpdateData(const List<Shared<ScrollRectStatistics_ItemData>>& items);
};
struct ScrollRectStatistics {
    using ItemData = ScrollRectStatistics_ItemData;
    using Cell = ScrollRectStatistics_Cell;
    using ScrollView = ScrollRectStatistics_ScrollView;
};

// What is on sale.
struct ScrollRectOffers_ItemData {
    std::string UrlAvatar, UserName;
    int64_t Quantity = 0, Price = 0;
    bool IsSelfBuy = false;
    int64_t ExpireTime = 0;  // Unix milliseconds; negative: never
    std::function<void()> OnBuy, OnCancel, OnItemExpire;
};
class ScrollRectOffers_Cell : public Component {
public:
    Ref<Label> textName, textQuantity, textPrice, textExpire;
    Ref<UIGameButton> buttonBuy, buttonCancel;
    Ref<SceneObject> highlightMySelf;

    std::function<void()> onBuy, onCancel, onItemExpire;
    Shared<ScrollRectOffers_ItemData> data;

    void UpdateContent(const Shared<ScrollRectOffers_ItemData>& row);
    void OnBtnBuyClick() {
        if (onBuy) onBuy();
    }
    void OnBtnCancelListing() {
        if (onCancel) onCancel();
    }
    void OnBtnExpiration();
};
class ScrollRectOffers_ScrollView : public MarketListView {
public:
    Ref<ScrollRectOffers_Cell> cellPrefab;

    List<Shared<ScrollRectOffers_ItemData>> items;

    int DataCount() const override { return items.Count(); }
    void UpdateData(const List<Shared<ScrollRectOffers_ItemData>>& items);
};
struct ScrollRectOffers {
    using ItemData = ScrollRectOffers_ItemData;
    using Cell = ScrollRectOffers_Cell;
    using ScrollView = ScrollRectOffers_ScrollView;
};

// What happened.
struct ScrollRectActivity_ItemData {
    int64_t Price = 0;
    std::string FromName, ToName;
    UIMarketPlaceView::ActivityEventType EventType = UIMarketPlaceView::ActivityEventType::DISTRIBUTE;
    DateTime UpdatedAt;
    std::string StatusEvent;
};
class ScrollRectActivity_Cell : public Component {
public:
    Ref<Label> textFrom, textTo, textDay, textPrice, textAction, textStatus;
    List<Ref<Sprite>> spriteEvents;
    Ref<Image> imageEvent;

    void UpdateContent(const Shared<ScrollRectActivity_ItemData>& row);
    void OnBtnViewProfileClick();
};
class ScrollRectActivity_ScrollView : public MarketListView {
public:
    Ref<ScrollRectActivity_Cell> cellPrefab;

    List<Shared<ScrollRectActivity_ItemData>> items;

    int DataCount() const override { return items.Count(); }
    void UpdateData(const List<Shared<ScrollRectActivity_ItemData>>& items);
};
struct ScrollRectActivity {
    using ItemData = ScrollRectActivity_ItemData;
    using Cell = ScrollRectActivity_Cell;
    using ScrollView = ScrollRectActivity_ScrollView;
};
