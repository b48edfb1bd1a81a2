/*
 * Fills the purchase dialog from its window controller: what is received, and against it a store
 * price, a cost, a free mark or the way to the armory. The controller's fields must be set before
 * OnOpen reads them; the buttons hand the answer back to it and then leave the view. A second,
 * smaller popup shows just a reward.
 */
#include "game/hud/UIConfirmPurchaseView.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/shop/UIWindowConfirmPurchase.h"

FIELDS(UIResourceView, BASE(Component), _imgIcon, _txtValue, _txtTitle)
FIELDS(UIConfirmPurchaseView, BASE(UIView), _headerText, _descriptionText, _receiveResource, _costResource,
       _noCostResource, _goToArmory)
OPERATIONS(UIConfirmPurchaseView, OnButtonAccept, OnButtonDecline)

void UIResourceView::SetResource(ResourceType type, const std::string& value) {
    // Switched on again because SetTextInAppPurchase hides the icon.
    GameUtility::SafeActive(_imgIcon, true);
    GameUtility::SafeSprite(_imgIcon, Database::Sprites()->GetResourceSprite(type));
    _txtValue->SetText(value);
    GameUtility::SafeTextColor(_txtValue, GameUtility::GetColorByResourceType(type));
}

void UIResourceView::SetTextInAppPurchase(const std::string& value) {
    GameUtility::SafeActive(_imgIcon, false);
    GameUtility::SafeActive(_txtTitle, false);
    GameUtility::SafeActive(_txtValue, true);
    GameUtility::SafeText(_txtValue, value);
}

static std::string Grouped(int amount) { return GameUtility::InsertSpaces(3, ToText(amount)); }

void UIConfirmPurchaseView::OnOpen() {
    UIView::OnOpen();
    auto& purchase = *controller->As<UIWindowConfirmPurchase>();
    bool fromStore = purchase._isInAppPurchase, toArmory = purchase._isGoToArmory;
    bool amount = !purchase._received.IsNothing(), text = !purchase._receivedStr.IsNothing(),
         cost = !purchase._cost.IsNothing();
    // With nothing to receive and no special route, texts and rows stay as they were.
    if (!fromStore && !toArmory && !amount && !text) return;
    _headerText->SetText(purchase._headerText);
    _descriptionText->SetText(purchase._descriptionText);
    // A numeric amount goes before the ready-made text, which serves only when it is the one thing
    // given.
    if (fromStore || toArmory || amount)
        _receiveResource->SetResource(purchase._received.type, Grouped(purchase._received.amount));
    else
        _receiveResource->SetResource(purchase._receivedStr.type, purchase._receivedStr.text);
    if (fromStore) {
        _costResource->SetTextInAppPurchase(purchase._inAppPurchasePriceCost.price);
        return ShowRows(true, true, false, false);
    }
    // A store purchase has already returned, so it wins when both flags are set. The armory row
    // replaces both cost rows, and the received row shows only if there is an amount.
    if (toArmory) return ShowRows(amount, false, false, true);
    _costResource->SetResource(purchase._cost.type, Grouped(purchase._cost.amount));
    ShowRows(true, cost, !cost, false);
}

void UIConfirmPurchaseView::ShowRows(bool received, bool cost, bool free, bool toArmory) {
    GameUtility::SafeActive(_receiveResource, received);
    GameUtility::SafeActive(_costResource, cost);
    GameUtility::SafeActive(_noCostResource, free);
    GameUtility::SafeActive(_goToArmory, toArmory);
}

void UIConfirmPurchaseView::OnButtonAccept() {
    controller->As<UIWindowConfirmPurchase>()->OnButtonAccept();
    // The controller's handler runs first and may already have moved to another view; Back is
    // called only if this one is still current.
    if (IsCurrent()) controller->Back();
    engine::SoundEvent("uiGemUsage").Post();
}
void UIConfirmPurchaseView::OnButtonDecline() {
    controller->As<UIWindowConfirmPurchase>()->OnButtonDecline();
    if (IsCurrent()) controller->Back();
}

namespace Velmo {
FIELDS(UIConfirmPurchaseArmoryGoldOilPopupView, BASE(UIView), txtReward, iconReward)

void UIConfirmPurchaseArmoryGoldOilPopupView::OnOpen() {
    UIView::OnOpen();
    auto& bonus = *controller->As<UIWindowConfirmPurchaseArmoryGoldOil>();
    GameUtility::SafeSprite(iconReward, Database::Sprites()->GetResourceLarge(bonus.resourceType));
    txtReward->SetText(GameUtility::EvenShorterNumber(bonus.reward));
}
}  // namespace Velmo
