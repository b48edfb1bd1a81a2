#include "game/shop/MarketLists.h"

#include "game/core/util/GameUtility.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/social/AvatarManager.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(MarketListAlignment, Upper, Middle, Lower)
FIELDS(MarketListView, list, cellSize)
FIELDS(ScrollRectTopHolder_ItemData, UserName, ItemName, ItemType, Quantity, LegendaryCount, UrlAvatar, isMySelf)
FIELDS(ScrollRectTopHolder_Cell, textDay, textHolder, textItemCount, textLegendaryCount, imageAvatar, imageItem,
       highlightMySelf)
FIELDS(ScrollRectTopHolder_ScrollView, BASE(MarketListView), cellPrefab)
FIELDS(ScrollRectStatistics_ItemData, Username, Rank, QualityOwned, PercentOwned, UrlAvatar, Wallet)
FIELDS(ScrollRectStatistics_Cell, imageAvatar, textName, textRank, textOwned, textPercent, textWallet, imageRank)
OPERATIONS(ScrollRectStatistics_Cell, OnClick)
FIELDS(ScrollRectStatistics_ScrollView, BASE(MarketListView))
FIELDS(ScrollRectOffers_ItemData, UrlAvatar, UserName, Quantity, Price, IsSelfBuy, ExpireTime)
FIELDS(ScrollRectOffers_Cell, textName, textQuantity, textPrice, textExpire, buttonBuy, buttonCancel, highlightMySelf)
OPERATIONS(ScrollRectOffers_Cell, OnBtnBuyClick, OnBtnCancelListing, OnBtnExpiration)
FIELDS(ScrollRectOffers_ScrollView, BASE(MarketListView), cellPrefab)
FIELDS(ScrollRectActivity_ItemData, Price, FromName, ToName, EventType, StatusEvent)
FIELDS(ScrollRectActivity_Cell, textFrom, textTo, textDay, textPrice, textAction, textStatus, spriteEvents, imageEvent)
OPERATIONS(ScrollRectActivity_Cell, OnBtnViewProfileClick)
FIELDS(ScrollRectActivity_ScrollView, BASE(MarketListView), cellPrefab)

void MarketListView::ScrollTo(int index, float duration, MarketListAlignment alignment) { UNBUILT; }
void MarketListView::JumpTo(int index, MarketListAlignment alignment) { UNBUILT; }
float MarketListView::PaddingTop() const { return UNBUILT; }
void MarketListView::SetPaddingTop(float padding) { UNBUILT; }
float MarketListView::PaddingBottom() const { return UNBUILT; }
void MarketListView::SetPaddingBottom(float padding) { UNBUILT; }
float MarketListView::Spacing() const { return UNBUILT; }
void MarketListView::SetSpacing(float spacing) { UNBUILT; }

void ScrollRectTopHolder_Cell::UpdateContent(const Shared<ScrollRectTopHolder_ItemData>& row) { UNBUILT; }
void ScrollRectTopHolder_Cell::OnDisabled() { UNBUILT; }
void ScrollRectTopHolder_Cell::OnDestroyed() { UNBUILT; }

void ScrollRectTopHolder_ScrollView::UpdateData(const List<Shared<ScrollRectTopHolder_ItemData>>& items) { UNBUILT; }

void ScrollRectStatistics_Cell::UpdateContent(const Shared<ScrollRectStatistics_ItemData>& row) {
    index_ = row->Rank - 1;
    AvatarManager::OnSetAvatar(imageAvatar, row->UrlAvatar);
    textName->SetText(row->Username.empty() ? "N/A" : row->Username);
    textRank->SetText(row->Rank);
    ShowRankBadge(imageRank, row->Rank);
    textOwned->SetText(GameUtility::NumberToString(row->QualityOwned));
    textPercent->SetText(Format("{0:0.##} %", row->PercentOwned));
    const std::string& wallet = row->Wallet;
    textWallet->SetText(wallet.size() > 10 ? wallet.substr(0, 6) + "...." + wallet.substr(wallet.size() - 4) : wallet);
}
void ScrollRectStatistics_Cell::OnClick() {
    auto list = Object()->GetAbove<ScrollRectStatistics_ScrollView>();
    if (list->onCellClicked) list->onCellClicked(index_);
}

void ScrollRectStatistics_ScrollView::UpdateData(const List<Shared<ScrollRectStatistics_ItemData>>& rows) {
    items = rows;
    list->SetUp(items.Count(), [this](RecyclingList& shown, int index) {
        auto row = shown.NewRow<ScrollRectStatistics_Cell>("Owner");
        row->UpdateContent(items[index]);
        return row->Object();
    });
}

void ScrollRectOffers_Cell::UpdateContent(const Shared<ScrollRectOffers_ItemData>& row) { UNBUILT; }
void ScrollRectOffers_Cell::OnBtnExpiration() { UNBUILT; }

void ScrollRectOffers_ScrollView::UpdateData(const List<Shared<ScrollRectOffers_ItemData>>& items) { UNBUILT; }

void ScrollRectActivity_Cell::UpdateContent(const Shared<ScrollRectActivity_ItemData>& row) { UNBUILT; }
void ScrollRectActivity_Cell::OnBtnViewProfileClick() { UNBUILT; }

void ScrollRectActivity_ScrollView::UpdateData(const List<Shared<ScrollRectActivity_ItemData>>& items) { UNBUILT; }
