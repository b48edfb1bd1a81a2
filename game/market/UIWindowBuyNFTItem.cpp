/*
 * Offers one market item for rubies and carries out the purchase. The window holds the item and
 * the callback, and the popup reads both through its controller, so they are set before Open. A
 * click on buy sends the request; OnAnswer then leads to Finish, at once on a refusal or after the
 * processing notice on success, and Finish closes the window and calls back.
 */
#include "game/market/UIWindowBuyNFTItem.h"

#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowBuyNFTItem, BASE(UIWindow))
FIELDS(PopupBuyNFTItem, BASE(UIView), titlePopup, txtWalletBalance, txtFee, txtUsername, txtBtnPrice, marketItem,
       iconAvatar)
OPERATIONS(PopupBuyNFTItem, OnClickBuy, ShowFeeTooltip)

Ptr<UIWindowBuyNFTItem> UIWindowBuyNFTItem::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                                            std::function<void()> onBuySuccess) {
    ItemData = itemData;
    OnBuySuccess = std::move(onBuySuccess);
    Open();
    return this;
}

void PopupBuyNFTItem::OnOpen() {
    UIView::OnOpen();
    auto& item = *controller->As<UIWindowBuyNFTItem>()->ItemData;
    marketItem->Show(item);
    // The category's text becomes part of a key: Skin would give market_skin, whose words are then
    // put into the title.
    titlePopup->SetText(Words("title_popup_buy_nft", Words("market_" + ToLower(ToText(item.category)))));
    auto showRubies = [this](int64_t held) { txtWalletBalance->SetText(GameUtility::NumberToString(held)); };
    // The listener only hears of changes, so the present amount is shown by hand first.
    showRubies(CashManager::RubiesContainer()->current());
    CashManager::RubiesContainer()->onValueChanged.AddListener(this, showRubies);  // somebody may buy right now
    txtFee->SetText(MarketFee::Words(item.fee));
    txtUsername->SetText(item.userName.empty() ? "N/A" : item.userName);
    txtBtnPrice->SetText(GameUtility::NumberToString(item.price));
    GameUtility::SafeActive(iconAvatar, !item.avatar.empty());
    if (!item.avatar.empty()) AvatarManager::OnSetAvatar(iconAvatar, item.avatar);
}
void PopupBuyNFTItem::OnClickBuy() {
    auto item = controller->As<UIWindowBuyNFTItem>()->ItemData;
    GameLogic::Instance()->UserMarketPlaceManager->BuyingMarketItem(item, item->price,
                                                                    Bound(this, &PopupBuyNFTItem::OnAnswer));
}
void PopupBuyNFTItem::OnAnswer(HandledNetworkResponse& answer) {
    // Despite its name, OnBuySuccess is called on this path too, so the opener can bring its price
    // up to date.
    if (!answer.IsSuccessfull || answer.responseObject["error"].Present()) return Finish();
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(
        ConfirmMarketplaceType::ProcessingBuy, Words("title_processing"),
        {Words("desc_processing_purchase_marketplace")}, Words("close"), "", nullptr,
        Bound(this, [this](bool) { Finish(); }), false);
}
void PopupBuyNFTItem::Finish() {
    // A copy, because the callback may open this window again, which overwrites OnBuySuccess while
    // it still runs.
    auto finished = controller->As<UIWindowBuyNFTItem>()->OnBuySuccess;
    controller->Close();
    if (finished) finished();
}
void PopupBuyNFTItem::ShowFeeTooltip() {
    auto& fee = controller->As<UIWindowBuyNFTItem>()->ItemData->fee;
    // Values match placeholders by position; an item without a fee shows 0 for both.
    std::string text = GameUtility::FormatLocalize(
        "tooltip_trading_fee", {"{feeRuby}", "{feeSapphire}"},
        {Format("{0}", fee ? fee->GetRuby() : 0), GameUtility::FormatNumber(fee ? fee->GetSapphire() : 0)});
    HoveringPopups::BasicInfo()->Init("", text)->Open(HoveringPopups::Touch());
}
