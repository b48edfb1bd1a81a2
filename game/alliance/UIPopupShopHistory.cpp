/*
 * Shows one of two histories in the same window: what was bought or stocked in the family shop, or
 * what was exchanged. OnInitData stores the choice in isShopView, and the view reads it on opening
 * to pick the header and the request. Each answer has its own handler, which clears the old rows,
 * skips deals of people no longer in the family and copies a row for every remaining one.
 */
#include "game/alliance/UIPopupShopHistory.h"

#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/ChatRecords.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(UIPopupShopHistory_FamilyHistoryData, itemId, quantity, purchasedBy, purchasedAt, stockedBy, stockedAt)
FIELDS(UIPopupShopHistory_FamilyHistoryList, items)
FIELDS(UIPopupShopHistory, BASE(UIWindow))
FIELDS(FamilyShopHistoryItem, userInfo, timeStamp_land, indexField, item_land, message)
FIELDS(UIBMStockHistoryItem, _user, _time, _info, _name)
FIELDS(UIFamilyShopHistoryView, BASE(UIView), itemTemplate, exchangeItemTemplate, itemParent, header, nothing)

Session<bool> UIPopupShopHistory::isShopView;

static Shared<CollectionItem> Item(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }

void UIPopupShopHistory::OnInitData(bool shopView) {
    // Set before Open(), because the view's OnOpen chooses its request by it.
    isShopView = shopView;
    Open();
}

// ---- Rows ----------------------------------------------------------------------------------------------------------

void FamilyShopHistoryItem::Initialize(const Shared<UIPopupShopHistory_FamilyHistoryData>& data, int indexValue,
                                       bool shopView) {
    // Member and item are used below without a check. InitShopHistroy makes rows only for deals
    // where both are found.
    auto member = Player::Family()->GetMemberById(data->WhoDidIt());
    auto item = Item(data->itemId);
    userInfo->SetUserDetails(member, RoomType::alliance);
    indexField->SetText(Format("{0}.", indexValue));
    AgeText::Show(timeStamp_land, data->WhenDidIt());
    item_land->Initialize(item, data->quantity);
    item_land->DisableButton();
    bool isPurchase = !data->purchasedBy.empty();
    // A quantity below 1 is worded as 1 in the message, though the item button above gets the
    // number as it is.
    message->SetText(Words(isPurchase ? "shop_history_desc" : "stock_history_desc", member->name, item->GetName(),
                           std::max(1, data->quantity)));
}

static std::string DealText(const FamilyInfo_ExchangeHistoryData& data) {
    // Kinds of deal whose text is complete by itself. For any other kind, data.key matters: it
    // names a pack for "bundle" and an item otherwise.
    static const Map<std::string, std::string> plain{{"tech_points", "w_exchangeHitoryTech"},
                                                     {"black_credits", "w_exchangeHitoryBCredits"},
                                                     {"family_donation", "w_exchangeHitoryDonation"},
                                                     {"claimed_by", "w_exchangeHitoryShield"}};
    if (auto key = plain.Find(data.type)) return Words(*key);
    if (data.type == "bundle")
        return Words("w_exchangeHitoryBundle", Words(Database::Family()->GetExchangePackName(data.key)));
    auto item = Item(data.key);
    // An item that isn't found leaves its name empty but still gives a line of text.
    return Words(data.claimed ? "w_exchange_activated" : "w_exchange_purchased", item ? item->GetName() : "");
}
void UIBMStockHistoryItem::Init(const Shared<FamilyInfo_ExchangeHistoryData>& data) {
    auto member = Player::Family()->GetMemberById(data->user);
    _user->SetUserDetails(member, RoomType::alliance);
    _name->SetText(member->name);
    AgeText::Show(_time, data->timestamp);
    _info->SetText(DealText(*data));
}

// ---- The list ------------------------------------------------------------------------------------------------------

void UIFamilyShopHistoryView::OnOpen() {
    UIView::OnOpen();
    header->SetKey(UIPopupShopHistory::isShopView ? "w_blackMarketStockHistroy" : "w_blackMarketExchange");
    // Hidden until an answer has been handled, so the list doesn't claim to be empty while it
    // loads. A failed answer leaves it hidden.
    GameUtility::SafeActive(nothing, false);
    auto requests = Network::HandledRequest();
    if (UIPopupShopHistory::isShopView)
        requests->RequestFamilyShopHistory_Stock(Bound(this, &UIFamilyShopHistoryView::InitShopHistroy));
    else
        requests->RequestFamilyExchangeHistory(Bound(this, &UIFamilyShopHistoryView::InitExchangeHistory));
}
template <class Row>
static Ptr<Row> Add(UIFamilyShopHistoryView& view, const Ref<Row>& sample) {
    Ptr<Row> row = SceneObject::CopyOf(sample, view.itemParent);
    row->Object()->SetActive(true);
    // Every copy is recorded here, which lets ClearItems destroy it and lets the handlers tell
    // whether anything was shown.
    view.instantiatedItems.Add(row->Object());
    return row;
}
static bool IsMember(const std::string& id) { return bool(Player::Family()->GetMemberById(id)); }

void UIFamilyShopHistoryView::InitExchangeHistory(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return;
    ClearItems();
    auto deals = answer.GetData<FamilyInfo>().exchanges;
    // Exchanges are sorted here, newest first; the shop history keeps the order of the answer.
    deals.Sort(SortByTime);
    // The member check is required, since Init uses the member without testing it.
    for (auto& deal : deals)
        if (IsMember(deal->user)) Add(*this, exchangeItemTemplate)->Init(deal);
    GameUtility::SafeActive(nothing, instantiatedItems.Empty());
}
void UIFamilyShopHistoryView::InitShopHistroy(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return;
    ClearItems();
    // Add has recorded the row before Count() is evaluated, so numbering starts at 1 and skipped
    // deals leave no gap. Of three deals whose second is by a former member, the rows are numbered
    // 1 and 2.
    for (auto& deal : answer.GetData<UIPopupShopHistory_FamilyHistoryList>().items)
        if (IsMember(deal->WhoDidIt()) && Item(deal->itemId))
            Add(*this, itemTemplate)->Initialize(deal, instantiatedItems.Count(), UIPopupShopHistory::isShopView);
    // Tests the rows and not the answer, so a history in which every deal was skipped also counts
    // as empty.
    GameUtility::SafeActive(nothing, instantiatedItems.Empty());
}
void UIFamilyShopHistoryView::ClearItems() {
    for (auto& row : instantiatedItems) row->Destroy();
    instantiatedItems.Clear();
}
bool UIFamilyShopHistoryView::SortByTime(const Shared<FamilyInfo_ExchangeHistoryData>& a,
                                         const Shared<FamilyInfo_ExchangeHistoryData>& b) {
    // The later time goes first: 200 stands before 100. Equal times must compare as false, as an
    // ordering for sorting requires.
    return a->timestamp > b->timestamp;
}
