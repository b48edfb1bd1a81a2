/*
 * Runs the family shop, with the exchange as section 0 and the stall as section 1 under common
 * tabs, resource counts and a weekly countdown. The window remembers the section and the view
 * switches between the two. The stall asks the server for its goods and gives each a slot;
 * pressing one opens a popup with amount and price, whose button sends a purchase or an order. The
 * answer then updates the slot and the counts.
 */
#include "game/alliance/UIWindowFamilyShop.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyExchange.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupShopHistory.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowFamilyShop, BASE(UIWindow))
FIELDS(UIFamilyShopView, BASE(UIView), tabButtons, exchangeContent, stall, userCredits, allianceCash,
       allianceTechPoints, allianceCredits, refreshTime)
OPERATIONS(UIFamilyShopView, ShowHistory, OnShowInfoHint)
FIELDS(UIFamilyStall, goodsParent, goodsTemplate)
FIELDS(FamilyShopItem, requestedHolder, lockedHolder, textItemDesc, containerFree, containerAssigned, containerLocked,
       lockedInfo, info, holderExtraPrice, textPriceValue, itemVisual)
OPERATIONS(FamilyShopItem, OnSelect)
FIELDS(UIFamilyShopItem, title, price, icon, available)
OPERATIONS(UIFamilyShopItem, Buy)
ENUM(UIFamilyShopInfo_FamilyButtonAction, None, Request, Purchase, Stock, Reserve, UnReserve, MarketPurchase)
FIELDS(UIFamilyShopInfo, icon, typeIcon, textName, category, rarity, description, button, buttonText, valueText,
       valueIcon, buttonSecond, buttonSecondText, amountPicker, buttonMaxAmount)
OPERATIONS(UIFamilyShopInfo, OnClick, OnClickSecond, OnAmountChanged, OnMaxAmount)

using Goods = UIWindowNewShop_NewFamilyShopItem;
using Action = UIFamilyShopInfo_FamilyButtonAction;

// May find nothing, so both callers check the result.
static Shared<CollectionItem> Item(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowFamilyShop::Open(int index) {
    // Stored first, because Open() passes it on to the view.
    section = index;
    Open();
}
void UIWindowFamilyShop::Open() {
    UIWindow::Open();
    // The base call has to come before this, as the view is used here without a check.
    ViewInstance<UIFamilyShopView>()->Open(section);
    Alliance::Teach("Window/Exchange");
}
void UIWindowFamilyShop::RefreshForChanges() {
    RefreshResources();
    if (auto exchange = ExchangeContent()) exchange->RefreshSlots();
}
void UIWindowFamilyShop::RefreshResources() {
    if (auto shown = ViewInstance<UIFamilyShopView>(); shown && isOpen()) shown->RefreshResources();
}
void UIWindowFamilyShop::OnOthersTraded() {
    auto shown = ViewInstance<UIFamilyShopView>();
    // Only the section on show is renewed; the stall asks for its goods anyway when it is switched
    // on.
    if (shown && isOpen()) section == 0 ? shown->exchangeContent->Renew() : shown->stall->Renew();
}
// Gives null while the shop is closed, so callers can use it as the test for that.
Ptr<UIExchange> UIWindowFamilyShop::ExchangeContent() {
    auto shown = ViewInstance<UIFamilyShopView>();
    return shown && isOpen() ? shown->ExchangeContent() : nullptr;
}

void UIFamilyShopView::Open(int index) {
    // No section has the index -1, so the OpenSection below does its work even for the section
    // that was shown last time.
    currentSection = -1;
    tabButtons->OnTabChange = [this](int tab) { OpenSection(tab); };
    refreshTime->EventToCall.Add(this, &UIFamilyShopView::OnWeekEnded);
    ShowWeek();
    OpenSection(index);
    RefreshResources();
}
void UIFamilyShopView::OpenSection(int index) {
    // Stores the new index and compares the old one, so choosing the open tab again does nothing.
    // Because the index is stored before the tab is set, a tab change reported back from
    // SetActiveTabByIndex would end here too.
    if (std::exchange(currentSection, index) == index) return;
    // Lets the window come back to this section when opened without an index, and tells
    // OnOthersTraded which one to renew.
    controller->As<UIWindowFamilyShop>()->section = index;
    tabButtons->SetActiveTabByIndex(index);
    exchangeContent->ToggleContent(index == 0);
    stall->ToggleContent(index == 1);
}
void UIFamilyShopView::RefreshResources() {
    auto& family = *Player::Family();
    // Item "4" is what members pay with at the stall; the three counts below belong to the family.
    userCredits->SetText(Player::Inventory()->GetItemCount("4"));
    allianceCash->SetText(GameUtility::NumberToString(family.goldCoins));
    allianceTechPoints->SetText(GameUtility::NumberToString(family.techPoints));
    allianceCredits->SetText(GameUtility::NumberToString(family.blackCredits));
}
void UIFamilyShopView::ShowHistory() { GameUI::GetWindow<UIPopupShopHistory>()->OnInitData(currentSection != 0); }
// The last one may have ended while the shop was closed.
void UIFamilyShopView::ShowWeek() {
    // A reference, so the family's own date is moved on. It advances in whole weeks of 604,800,000
    // ms until it lies ahead: a date passed ten days ago moves by two weeks and ends up four days
    // from now.
    int64_t& end = Player::Family()->weekDealResetDate;
    while (TimeUtility::TimestampReached(end)) end += 7 * 24 * 3600 * 1000LL;
    refreshTime->Initialize(end);
}
// The shop stays open, with what the new week brings once its last second is over.
void UIFamilyShopView::OnWeekEnded() {
    ShowWeek();
    Tweens::After(2, this, [this] {
        // Putting -1 in place makes OpenSection take the same index for a change and load the
        // section again.
        int shown = std::exchange(currentSection, -1);
        OpenSection(shown);
    });
}
void UIFamilyShopView::OnShowInfoHint() {
    HoveringPopups::BasicInfo()
        ->Init(Words("Exchange_Info_Header"), Words("Exchange_Info_Desc"), 20)
        ->Open(HoveringPopups::Touch(), PivotPosition::center);
}

// ---- The stall -----------------------------------------------------------------------------------------------------

struct StallGoods {
    List<Shared<Goods>> items;
};
FIELDS(StallGoods, items)

void UIFamilyStall::ToggleContent(bool on) {
    Object()->SetActive(on);
    if (on) Network::HandledRequest()->RequestGetShopItems(Bound(this, &UIFamilyStall::Build));
}
// Takes another route to the server than opening does, but ends in the same Build.
void UIFamilyStall::Renew() { Network::AskAside("GetShopItems", Bound(this, &UIFamilyStall::Build)); }
void UIFamilyStall::Build(HandledNetworkResponse& answer) {
    // On failure the slots stay as they were.
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    auto offered = answer.GetData<StallGoods>();
    GameUtility::ShowCachedViews(goodsTemplate, goodsParent, offered.items, goods,
                                 [this](Ptr<FamilyShopItem> row, auto& each) {
                                     row->OnAssignData(each, true);
                                     // Without this callback a pressed slot would merely show its
                                     // frame.
                                     row->OnSelected = [this](Ptr<FamilyShopItem> chosen) { Offer(chosen); };
                                 });
}
// What it costs members; who fills the stall can order more, too.
void UIFamilyStall::Offer(Ptr<FamilyShopItem> chosen) {
    auto data = chosen->Data();
    // The remaining quantity is the room left for orders, not the goods on offer. With a stock
    // quantity of 10, a remainder of 10 means an empty stall, and a remainder of 4 means that 6
    // are taken up.
    bool isEmpty = data->remainingStockQuantity >= data->stockQuantity;  // so much can be ordered
    // The first objection that applies is the one told, so an empty stall comes before the day's
    // limit and that before the price. An empty text means the purchase is allowed.
    std::string objection = isEmpty                                                ? "stall_is_empty"
                            : data->quantity < 1                                   ? "sold_out_today"
                            : Player::Inventory()->GetItemCount("4") < data->price ? "out_of_market_credits"
                                                                                   : "";
    Ref<FamilyShopItem> row = chosen;
    auto popup = HoveringPopups::FamilyShopInfo()->Init(
        data, Action::Purchase, [this, row] { Trade(row, false); }, objection.empty(), Words(objection), true);
    // Ordering needs both the right role and room left in the stall. It comes after Init, which
    // hides the second button.
    if (AllianceRoles::canSelectShopItems() && data->remainingStockQuantity > 0)
        popup->InitSecond(Action::Stock, [this, row] { OfferToOrder(row); });
    popup->Open(chosen->Object()->Position(), PivotPosition::center);
}
void UIFamilyStall::OfferToOrder(Ptr<FamilyShopItem> chosen) {
    // Orders are paid from the family's cash at cashPrice, not from the player's credits.
    bool canPay = Player::Family()->goldCoins >= chosen->Data()->cashPrice;
    Ref<FamilyShopItem> row = chosen;
    HoveringPopups::FamilyShopInfo()
        ->Init(
            chosen->Data(), Action::Stock, [this, row] { Trade(row, true); }, canPay, Words("error_resources4"), true)
        ->Open(chosen->Object()->Position(), PivotPosition::center);
}
void UIFamilyStall::Trade(Ptr<FamilyShopItem> chosen, bool order) {
    auto popup = HoveringPopups::FamilyShopInfo();
    // Read from the popup before Use(), and captured by value below, since the answer comes when
    // the popup may already show something else.
    int amount = popup->AmountValue();
    auto data = chosen->Data();
    popup->Use();
    auto traded = [row = Ref<FamilyShopItem>(chosen), amount, order](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        // The answer carries the new state of the goods, which replaces the slot's old data as a
        // whole.
        auto now = New<Goods>(answer.GetData<Goods>());
        auto held = Player::Inventory();
        if (!order) {
            // The player's count is lowered here by the price in the answer: with 20 held, 3
            // pieces at 5 leave 5. An order skips this, as the player doesn't pay for it.
            held->SetItemAmountByID("4", held->GetItemCount("4") - now->price * amount);
            RewardItemUtility::Tell(now->itemId, amount);
        }
        // The slot may be gone by the time the answer arrives. The counts below are refreshed only
        // if the shop is still open.
        if (row) row->OnAssignData(now, true);
        GameUI::GetWindow<UIWindowFamilyShop>()->RefreshResources();
    };
    // An order names the goods by their id, a purchase by the id of the item.
    order ? Network::HandledRequest()->RequestFamilyShopItemStock(data->id, amount, Free(traded))
          : Network::HandledRequest()->RequestFamilyShopItemBuy(data->itemId, amount, Free(traded));
}

// ---- One slot of it ------------------------------------------------------------------------------------------------

static void ShowOnly(const FamilyShopItem& slot, Ptr<SceneObject> shown) {
    // Exactly the container passed in is shown, so the three states of a slot exclude each other.
    for (auto& each : {slot.containerFree, slot.containerAssigned, slot.containerLocked})
        GameUtility::SafeActive(each, each == shown);
}
void FamilyShopItem::SetAsFree() {
    hasAssignedData = false;
    Get<UIGameButton>()->SetInteractionState(true, 1);
    ShowOnly(*this, containerFree);
}
void FamilyShopItem::SetAsAssigned() {
    hasAssignedData = true;
    Get<UIGameButton>()->SetInteractionState(true, 1);
    ShowOnly(*this, containerAssigned);
}
void FamilyShopItem::SetLocked(int unlockLevel) { SetLocked(Words("unlocks_at_family_level", unlockLevel)); }
void FamilyShopItem::SetLocked(const std::string& reason) {
    // A locked slot counts as having no data, though _assignedData itself is left alone. The
    // reason serves both the disabled button and the label.
    hasAssignedData = false;
    Get<UIGameButton>()->SetInteractionState(false, 0.5f, reason);
    ShowOnly(*this, containerLocked);
    lockedInfo->SetText(reason);
}
// Dims the slot and nothing more: unlike SetLocked, it leaves the button's interaction, the
// containers and hasAssignedData as they are.
void FamilyShopItem::SetLock() { Get<UIGameButton>()->SetAlpha(0.5f); }
void FamilyShopItem::OnManageRequested(bool visible) { GameUtility::SafeActive(requestedHolder, visible); }
void FamilyShopItem::OnManageLocked(bool visible) { GameUtility::SafeActive(lockedHolder, visible); }
void FamilyShopItem::OnShowFrame() { Get<UIGameButton>()->SetVisualState(UIGameButton::ButtonState::Selected); }
void FamilyShopItem::OnHideFrame() { Get<UIGameButton>()->SetVisualState(UIGameButton::ButtonState::Default); }
// Whoever sets OnSelected takes over the press entirely, including any marking of the slot.
void FamilyShopItem::OnSelect() { OnSelected ? OnSelected(this) : OnShowFrame(); }

// A word about what it's good for, by its kind.
static std::string Worth(const CollectionItem& item) {
    // Boosters tell their duration, cash and elixir packs their amount as cash text, VIP items the
    // bare amount; other kinds get an empty text.
    if (item.itemType == "boosters" || item.itemType == "time_boosters")
        return TimeUtility::SecondsToReadableTime(item.seconds);
    if (item.itemType == "cash_packs" || item.itemType == "elixir_packs")
        return CashManager::GetCashString(item.amount);
    return item.itemType == "vip_items" ? ToText(item.amount) : "";
}
// Null data frees the slot. Otherwise the slot is first reset to assigned, with its marks for
// requested and locked cleared, so that nothing is left over from earlier goods; then the item's
// details follow.
void FamilyShopItem::OnAssignData(const Shared<Goods>& data, bool inventoryItem, bool unlimitedAmount) {
    isInventory = inventoryItem;
    GameUtility::SafeText(textItemDesc, "");
    if (!data) return SetAsFree();
    _assignedData = data;
    SetAsAssigned();
    OnManageRequested(false);
    OnManageLocked(false);
    auto item = Item(data->itemId);
    // For an unknown item the slot stays assigned, but its picture, price and lock are not
    // touched.
    if (!item) return;
    itemVisual->OnParseCollectionItem(item, 0);
    itemVisual->OnSetBottomText(data->quantity > 0 ? Format("x{0}", data->quantity) : "");
    GameUtility::SafeActive(holderExtraPrice, inventoryItem);
    GameUtility::SafeText(textPriceValue, ToText(data->price));
    GameUtility::SafeText(textItemDesc, Worth(*item));
    // Goods reserved for a benefit are locked at the very end, because SetAsAssigned would enable
    // the button and swap the container again.
    auto benefit = data->isReserved ? Database::Benefits()->GetBenefit(data->benefitId) : nullptr;
    if (benefit) SetLocked(Words("benefit_required", benefit->Name()));
}

// ---- What can be done with it --------------------------------------------------------------------------------------

void UIFamilyShopInfo::Init(const Shared<Goods>& data, Action action, std::function<void()> callback, bool canInteract,
                            const std::string& noInteractMessage, bool showMaxButton) {
    // How many pieces the player's gold buys, rounded down: 100 gold at a price of 30 gives 3. A
    // price of 0 must not reach the division, so it counts as one piece.
    int affordable = data->price > 0 ? int(CashManager::GoldContainer()->current() / data->price) : 1;
    amountPicker->minValue = 1;
    // The limit depends on the action: room left for orders, pieces on offer for purchases, gold
    // for market purchases, one for the rest. It is at least 1, so it can't fall below the
    // minimum.
    amountPicker->maxValue = std::max(1, action == Action::Stock            ? data->remainingStockQuantity
                                         : action == Action::Purchase       ? data->quantity
                                         : action == Action::MarketPurchase ? affordable
                                                                            : 1);
    // Set before the picker changes, since OnAmountChanged works out the price from these two.
    currentData = data;
    currentAction = action;
    amountPicker->SetCurrentValue(1);
    amountPicker->onValueCanged.AddOnce(this, &UIFamilyShopInfo::OnAmountChanged);
    // A single piece leaves nothing to pick. The button for the maximum needs more than 2, because
    // from 1 to 2 is just one step.
    GameUtility::SafeActive(amountPicker, amountPicker->maxValue > 1);
    GameUtility::SafeActive(buttonMaxAmount, showMaxButton && amountPicker->maxValue > 2);
    if (auto item = Item(data->itemId)) {
        GameUtility::SafeText(textName, item->GetName());
        GameUtility::SafeText(category, item->GetCategory());
        GameUtility::SafeText(rarity, item->GetRarity());
        GameUtility::SafeSprite(icon, item->GetIcon());
        item->SetDescription(description);
    }
    OnSetButtonText(action, buttonText);
    // Called directly so that the price is right even if setting the picker to 1 changed nothing
    // and raised no event.
    OnAmountChanged();
    // An empty text allows the button, and any other one is the reason against it.
    Alliance::Allow(button, canInteract ? "" : noInteractMessage);
    callbackForAction = std::move(callback);
    // Hidden on each Init, so a second button from an earlier use doesn't linger; InitSecond has
    // to be called afterwards.
    GameUtility::SafeActive(buttonSecond, false);
}
void UIFamilyShopInfo::InitSecond(Action action, std::function<void()> callback) {
    // Without an action or a callback the second button stays hidden.
    if (action == Action::None || !callback) return;
    callbackForActionSecond = std::move(callback);
    OnSetButtonText(action, buttonSecondText);
    GameUtility::SafeActive(buttonSecond, true);
}
void UIFamilyShopInfo::OnAmountChanged() {
    // The picker may report a change before any goods were assigned.
    if (currentData) OnSetButtonValue(currentAction, valueText, valueIcon, amountPicker->CurrentValue());
}
void UIFamilyShopInfo::OnMaxAmount() { amountPicker->SetCurrentValue(amountPicker->maxValue); }
void UIFamilyShopInfo::OnSetButtonText(Action action, Ptr<Label> text) {
    static const Map<Action, std::string> keys{{Action::Request, "fam_request_item"},
                                               {Action::Purchase, "buy"},
                                               {Action::Stock, "fam_stock_item"},
                                               {Action::Reserve, "fam_reserve_item"},
                                               {Action::UnReserve, "fam_unreserve_item"}};
    // None and MarketPurchase have no key here, so for them the label keeps the text it has.
    if (auto key = keys.Find(action)) text->SetKey(*key);
}
void UIFamilyShopInfo::OnSetButtonValue(Action action, Ptr<Label> text, Ptr<Image> icon, int amount) {
    auto pictures = Database::Sprites();
    // Only these three actions have a price; for the others the text and icon are hidden and the
    // rest is skipped.
    bool costs = action == Action::Purchase || action == Action::Stock || action == Action::MarketPurchase;
    GameUtility::SafeActive(text, costs);
    GameUtility::SafeActive(icon, costs);
    if (!costs) return;
    // The total for the chosen amount, so 3 pieces at 40 show 120. Orders count in cashPrice, the
    // others in price, and the icon below has to name the matching currency.
    text->SetText(amount * (action == Action::Stock ? currentData->cashPrice : currentData->price));
    icon->SetSprite(action == Action::Purchase ? pictures->resourceFamilyTokens
                    : action == Action::Stock  ? pictures->resourceFamilyCash
                                               : pictures->resourceCredit);
}
