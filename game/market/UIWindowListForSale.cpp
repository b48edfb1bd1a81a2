/*
 * Lets the player put an item up for sale or take a listing back. TryOpenWithData stores the item
 * and callback before the view opens, and OnPrice then rechecks the price as the text changes. A
 * press on the button validates again, asks for confirmation, and only a yes reaches Offer and the
 * server. OnListed reports the success, closes the window and tells the caller. AskToCancel stands
 * apart and needs only a listing, not an open window.
 */
#include "game/market/UIWindowListForSale.h"

#include "base/Amounts.h"
#include "base/Dates.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/DateText.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/Network.h"
#include "game/rules/Prices.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowListForSale, BASE(UIWindow))
FIELDS(PopupListForSale, BASE(UIView), txtPrice, txtWalletBalance, txtTotalPrice, txtFee, inputPrice, btnListForSale,
       durations, marketItem)
OPERATIONS(PopupListForSale, OnPrice, OnClickListForSale)

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

Ptr<UIWindowListForSale> UIWindowListForSale::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                              std::function<void()> onListForSaleSuccess) {
    ItemData = itemData;
    OnListForSaleSuccess = std::move(onListForSaleSuccess);
    Open();
    return this;
}
void UIWindowListForSale::AskToCancel(const Shared<MarketPlaceItemData>& listing, std::function<void()> onCancelled) {
    // Only the id is kept, so the request does not depend on the listing object still being there
    // when the player answers. onCancelled must hold a function, since it is called without a
    // check.
    auto answer = [id = listing->id, onCancelled](bool yes) {
        if (yes)
            GameLogic::Instance()->UserMarketPlaceManager->CancelListingMarketItem(
                id, Free([onCancelled](HandledNetworkResponse&) { onCancelled(); }));
    };
    std::string question =
        GameUtility::FormatLocalize("description_confirm_cancel_listing_item", {"{price}", "{name}"},
                                    {GameUtility::FormatNumber(listing->price), listing->FullName()});
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "btn_yes_cancel_it", "btn_no_keep_it", Words("header_confirm_cancel_listing_item"), question, answer,
        ValidationType::ValidationRedButton, 0, false, ValidationFontStyle::RajdhaniMedium, true);
}

// ---- The price -----------------------------------------------------------------------------------------------------

void PopupListForSale::OnOpen() {
    UIView::OnOpen();
    marketItem->Show(*Item());
    txtPrice->SetText(GameUtility::NumberToString(Item()->floorPrice));
    auto showRubies = [this](int64_t held) { txtWalletBalance->SetText(GameUtility::NumberToString(held)); };
    // The listener below hears only of changes, so the present balance is shown by hand first.
    showRubies(CashManager::RubiesContainer()->current());
    CashManager::RubiesContainer()->onValueChanged.AddListener(this, showRubies);  // somebody may buy right now
    txtFee->SetText(MarketFee::Words(Item()->fee));
    // Lets through digits only, and gives 0 for anything else. PriceLimit has nine digits, so
    // after eight digits a ninth is accepted and a tenth is not. Group signs are taken out before
    // counting, as they are put in by OnPrice and not by the player.
    inputPrice->check = [](const std::string& text, int, char32_t typed) {
        bool hasRoom = Replace(text, Amounts.group, "").size() < ToText(PriceLimit).size();
        return hasRoom && typed >= '0' && typed <= '9' ? typed : 0;
    };
    // Brings the total and the button into the state for an empty input before anything is typed.
    OnPrice("");
}
// Undoes the grouping that OnPrice writes into the input. The result is empty when the text is not
// a number, so callers must test it before use.
static std::optional<int64_t> PriceOf(const std::string& text) { return ParseLong(Replace(text, Amounts.group, "")); }
int64_t PopupListForSale::Total(int64_t price) const {
    // An item without fee data counts as having a fee of 0.
    return Rules::WithFee(price, Item()->fee ? Item()->fee->GetRuby() : 0);
}
void PopupListForSale::OnPrice(const std::string& text) {
    auto price = PriceOf(text);
    // The price is tested before the total, so Total is only worked out for a price already under
    // the limit. A price just below the limit can still fail once the fee is counted.
    bool fits = price && *price < PriceLimit && Total(*price) < PriceLimit;
    if (price) {
        // Rewrites the input with group signs. It is set silently so that this does not count as
        // typing and call OnPrice again, and the cursor moves to the end because added signs shift
        // the digits.
        inputPrice->SetTextSilently(GameUtility::NumberToString(*price));
        inputPrice->MoveToEnd();
        if (!fits) Warn("message_price_too_big");
    }
    txtTotalPrice->SetText(fits ? GameUtility::NumberToString(Total(*price)) : "----");
    btnListForSale->SetAlpha(fits ? 1 : 0.5f);  // a press says what is wrong
}

// ---- The offer -----------------------------------------------------------------------------------------------------

void PopupListForSale::OnClickListForSale() {
    // Indexed by the duration tab, so the order must match the tabs: tab 1 gives 7 days. The 0
    // stands for a listing without end and also picks the other texts here and in OnListed.
    constexpr int Days[] = {0, 7, 30};
    std::string text = inputPrice->Text();
    auto price = PriceOf(text);
    // The order of the checks decides the message: an empty input is not a number either, and
    // would otherwise be reported as too big.
    if (text.empty()) return Warn("message_please_input_price");
    if (price && *price <= 0) return Warn("message_price_for_sale_must_than_0");
    if (!price || Total(*price) >= PriceLimit) return Warn("message_price_too_big");
    int days = Days[durations->CurrTabIndex()];
    std::string question = GameUtility::FormatLocalize(
        days ? "description_confirm_list_for_sale_limited" : "description_confirm_list_for_sale_unlimited",
        {"{ruby}", "{day}"}, {GameUtility::NumberToString(Total(*price)), ToText(days)});
    // The question names the total with the fee, but what goes to the server is the price without
    // it.
    auto answer = Bound(this, [this, amount = *price, days](bool yes) {
        if (yes) Offer(amount, days);
    });
    // The last argument keeps the checkbox hidden, so answering here cannot silence later
    // questions of this type.
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(
        ConfirmMarketplaceType::Normal, Words("title_popup_confirm_list_for_sale"), {question}, Words("btn_approve"),
        Words("btn_cancel"), Item(), answer, false);
}
void PopupListForSale::Offer(int64_t price, int days) {
    GameLogic::Instance()->UserMarketPlaceManager->ListingMarketItem(
        Item(), price, days, Bound(this, [this, days](HandledNetworkResponse&) { OnListed(days); }));
}

// "January 31, 2025 23:30 GMT+1"
static std::string EndOf(int days) {
    auto now = DateTime::FromUnixMilliseconds(TimeHelper::GameTimestamp());
    auto end = now.ToLocal().AddDays(days);
    // The difference between local time and UTC in whole hours: one hour ahead is 3600 seconds and
    // gives 1, written GMT+1. A negative number brings its own sign, so only a positive one gets a
    // plus.
    int offset = int((now.ToLocal().ticks - now.ticks) / DateTime::TicksPerSecond / 3600);
    return Beside(DateText(end, true), Format("GMT{0}{1}", offset > 0 ? "+" : "", offset));
}
void PopupListForSale::OnListed(int days) {
    std::string news =
        days ? GameUtility::FormatLocalize("description_list_for_sale_success_limit", "{time}", EndOf(days))
             : Words("description_list_for_sale_success_unlimit");
    auto window = controller->As<UIWindowListForSale>();
    // The answer is ignored: whether the player presses continue or goes back, the item is listed,
    // so the window closes and the caller is told.
    auto finish = [window = Ref<UIWindowListForSale>(window)](bool) {
        window->Close();
        if (window->OnListForSaleSuccess) window->OnListForSaleSuccess();
    };
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(ConfirmMarketplaceType::Normal,
                                                                  Words("title_popup_list_for_sale_success"), {news},
                                                                  Words("btn_continue"), "", Item(), finish, false);
}
