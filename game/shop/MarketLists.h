/*
 * Pairs each of four market place lists with the data and the component for one of its rows:
 * holders of an item, owners within a collection, offers and past activity. The ItemData struct
 * carries the values of a row, and UpdateContent on the Cell component takes such a struct. A
 * small struct named after the list joins both under the names ItemData and Cell, so that generic
 * code can work with a list through that one type. Clicks leave the rows through std::function
 * members, which the code that builds the rows supplies.
 */
#pragma once
#include "base/Dates.h"
#include "game/market/UIWindowMarketPlace.h"

// Both classes appear below only inside Ref, so a declaration is enough and the header needs no
// further includes.
class UIGameButton;
class UISpriteLoader;

// The rows of the market place's long lists, which MarketRowList shows.

void ShowAge(Ptr<Label> label, const DateTime& when);  // "3d ago"

// Who holds most of an item.
struct ScrollRectTopHolder_ItemData {
    std::string UserName;
    int Quantity = 0, LegendaryCount = 0;
    DateTime HoldTime;
    std::string UrlAvatar;
    bool isMySelf = false;

    static ScrollRectTopHolder_ItemData From(const TopHolderItemData& holder);
};
class ScrollRectTopHolder_Cell : public Component {
public:
    Ref<Label> textDay, textHolder, textItemCount, textLegendaryCount;
    Ref<Image> imageAvatar;
    Ref<UISpriteLoader> imageItem;  // what is held
    Ref<SceneObject> highlightMySelf;

    void UpdateContent(const ScrollRectTopHolder_ItemData& row);
};
// Has no data of its own. It is passed as a type, from which a template reads which row data
// belongs to which cell.
struct ScrollRectTopHolder {
    using ItemData = ScrollRectTopHolder_ItemData;
    using Cell = ScrollRectTopHolder_Cell;
};

// What the holders of a collection own.
struct ScrollRectStatistics_ItemData {
    std::string Username;
    int Rank = 0;
    int64_t QualityOwned = 0;
    float PercentOwned = 0;
    std::string UrlAvatar, Wallet;
    std::function<void()> OnClick;

    // The rank is handed in beside the owner, so the caller decides how the rows are numbered.
    static ScrollRectStatistics_ItemData From(const StatisticsTopOwnerItem& owner, int rank);
};
class ScrollRectStatistics_Cell : public Component {
public:
    Ref<Image> imageAvatar, imageRank;
    Ref<Label> textName, textRank, textOwned, textPercent, textWallet;
    // Needs a target before the row can be clicked. OnClick calls it without a test, and an empty
    // std::function throws std::bad_function_call.
    std::function<void()> onClick;

    void UpdateContent(const ScrollRectStatistics_ItemData& row);
    void OnClick() { onClick(); }
};
struct ScrollRectStatistics {
    using ItemData = ScrollRectStatistics_ItemData;
    using Cell = ScrollRectStatistics_Cell;
};

// What is on sale.
struct ScrollRectOffers_ItemData {
    std::string UserName;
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

    // The two button handlers call OnBuy and OnCancel through this member, so it has to hold the
    // row on display, with the callback of each button that can be pressed.
    ScrollRectOffers_ItemData data;
    // Starts at -1, which keeps a new cell distinct from one with zero seconds left.
    int64_t secondsLeft = -1;

    void UpdateContent(const ScrollRectOffers_ItemData& row);
    void OnFrame() override;
    void OnBtnBuyClick() { data.OnBuy(); }
    void OnBtnCancelListing() { data.OnCancel(); }
    void OnBtnExpiration();
};
struct ScrollRectOffers {
    using ItemData = ScrollRectOffers_ItemData;
    using Cell = ScrollRectOffers_Cell;
};

// What happened.
struct ScrollRectActivity_ItemData {
    int64_t Price = 0;
    std::string FromName, ToName;
    UIMarketPlaceView::ActivityEventType EventType = UIMarketPlaceView::ActivityEventType::DISTRIBUTE;
    DateTime UpdatedAt;
    std::string StatusEvent;

    // Has to be declared, because the constructor below suppresses the implicit one. It gives a
    // row with price 0, empty names and the type DISTRIBUTE.
    ScrollRectActivity_ItemData() = default;
    // Explicit, so that an ItemActivityGame does not turn into a row unnoticed in a call.
    explicit ScrollRectActivity_ItemData(const ItemActivityGame& event);
};
class ScrollRectActivity_Cell : public Component {
public:
    Ref<Label> textFrom, textTo, textDay, textPrice, textAction, textStatus;
    Ref<Image> imageEvent;

    void UpdateContent(const ScrollRectActivity_ItemData& row);
    void OnBtnViewProfileClick();
};
struct ScrollRectActivity {
    using ItemData = ScrollRectActivity_ItemData;
    using Cell = ScrollRectActivity_Cell;
};
