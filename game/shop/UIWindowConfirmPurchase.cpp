/*
 * Asks the player to confirm a purchase and passes the answer to whoever asked. Each TryOpen
 * variant stores its amounts and calls Ask, which stores the texts, the callback and the form,
 * then opens the window. The view reads those fields in OnOpen and picks one of three forms: store
 * price, way to the armory, or plain cost. A button answers through the window first, and only
 * then does the view go back. The same window serves every question, so fields of an earlier one
 * can still be there and the form decides which are read.
 */
#include "game/shop/UIWindowConfirmPurchase.h"

#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/ui/UIWindowUseResourcePack.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIResourceView, _imgIcon, _txtValue, _txtTitle)
FIELDS(UIConfirmPurchaseView, BASE(UIView), _headerText, _descriptionText, _receiveResource, _costResource,
       _noCostResource, _goToArmory, _usePacks)
OPERATIONS(UIConfirmPurchaseView, OnButtonAccept, OnButtonDecline, OnButtonPacks)

void UIResourceView::SetResource(ResourceType type, const std::string& value) {
    // Shown again because a store price may have hidden the picture on this same row.
    GameUtility::SafeActive(_imgIcon, true);
    GameUtility::SafeSprite(_imgIcon, Database::Sprites()->GetResourceSprite(type));
    _txtValue->SetText(value);
    GameUtility::SafeTextColor(_txtValue, GameUtility::GetColorByResourceType(type));
}

// A store price is ready-made text with its own currency sign, so the picture and the title give
// way to the plain value.
void UIResourceView::SetTextInAppPurchase(const std::string& value) {
    GameUtility::SafeActive(_imgIcon, false);
    GameUtility::SafeActive(_txtTitle, false);
    GameUtility::SafeActive(_txtValue, true);
    GameUtility::SafeText(_txtValue, value);
}

static std::string Grouped(int amount) { return GameUtility::NumberToString(amount); }

void UIConfirmPurchaseView::OnOpen() {
    UIView::OnOpen();
    auto& purchase = *controller->As<UIWindowConfirmPurchase>();
    bool fromStore = purchase._isInAppPurchase, toArmory = purchase._isGoToArmory;
    // Only zero cash counts as nothing. Zero gold would still count as an amount and be shown.
    bool amount = !purchase._received.IsNothing(), text = !purchase._receivedStr.IsNothing(),
         cost = !purchase._cost.IsNothing();
    if (!fromStore && !toArmory && !amount && !text) return;
    _headerText->SetText(purchase._headerText);
    _descriptionText->SetText(purchase._descriptionText);
    // The amount wins over the text. The store and armory forms use the amount even when it is
    // nothing, since they never carry a text.
    if (fromStore || toArmory || amount)
        _receiveResource->SetResource(purchase._received.type, Grouped(purchase._received.amount));
    else
        _receiveResource->SetResource(purchase._receivedStr.type, purchase._receivedStr.text);
    if (fromStore) {
        _costResource->SetTextInAppPurchase(purchase._inAppPurchasePriceCost.price);
        return ShowRows(true, true, false, false);
    }
    if (toArmory) {
        // In this form the received amount is really the price that the player can't pay, hence
        // the title.
        _receiveResource->_txtTitle->SetKey("cost");
        // An armory question with zero cash hides the amount and shows only the way to the armory.
        return ShowRows(amount, false, false, true);
    }
    // A cost of nothing is still written to its row, but that row stays hidden and the free row
    // takes its place.
    _costResource->SetResource(purchase._cost.type, Grouped(purchase._cost.amount));
    ShowRows(true, cost, !cost, false);
}

// Sets every row each time, so none stays visible from the question before. The packs button needs
// both the armory form and a pack of the lacking resource in the inventory.
void UIConfirmPurchaseView::ShowRows(bool received, bool cost, bool free, bool toArmory) {
    GameUtility::SafeActive(_receiveResource, received);
    GameUtility::SafeActive(_costResource, cost);
    GameUtility::SafeActive(_noCostResource, free);
    GameUtility::SafeActive(_goToArmory, toArmory);
    auto lacking = controller->As<UIWindowConfirmPurchase>()->_received.type;
    GameUtility::SafeActive(_usePacks, toArmory && UIWindowUseResourcePack::HasPacksOf(lacking));
}

void UIConfirmPurchaseView::OnButtonAccept() {
    controller->As<UIWindowConfirmPurchase>()->OnButtonAccept();
    // The answer may have closed this view already or asked the next question, so going back is
    // right only while the view is still the current one.
    if (IsCurrent()) controller->Back();
    engine::SoundEvent("uiGemUsage").Post();
}
void UIConfirmPurchaseView::OnButtonDecline() {
    controller->As<UIWindowConfirmPurchase>()->OnButtonDecline();
    if (IsCurrent()) controller->Back();
}
void UIConfirmPurchaseView::OnButtonPacks() { controller->As<UIWindowConfirmPurchase>()->OnButtonPacks(); }

FIELDS(UIWindowConfirmPurchase, BASE(UIWindow))
OPERATIONS(UIWindowConfirmPurchase, OnButtonAccept, OnButtonDecline)

UIWindowConfirmPurchase::UIWindowConfirmPurchase() {
    viewAssetPath = "ui/shop/UIConfirmPurchaseView";
    _hierarchyPriority = 1;
}

// Takes the new question in full before the window opens, because the view reads the fields in
// OnOpen. Callers must have set the amounts by then.
Ptr<UIWindowConfirmPurchase> UIWindowConfirmPurchase::Ask(const std::string& title, const std::string& description,
                                                          std::function<void(bool)> responseCallback, bool fromStore,
                                                          bool goToArmory) {
    _headerText = title;
    _descriptionText = description;
    _responseCallback = std::move(responseCallback);
    _isInAppPurchase = fromStore;
    _isGoToArmory = goToArmory;
    if (isOpen()) {  // asked from within an answer
        // The window has to close and open again for the view to show the new question. The flag
        // comes first so that this Close isn't taken for the end of the window.
        ignoreNextCloseEvent = true;
        Close();
    }
    Open();
    return this;
}

Ptr<UIWindowConfirmPurchase> UIWindowConfirmPurchase::TryOpenNoneIAP(const std::string& title,
                                                                     const std::string& description,
                                                                     const ResourceAmount& received,
                                                                     const ResourceAmount& cost,
                                                                     std::function<void(bool)> responseCallback) {
    _received = received;
    _cost = cost;
    return Ask(title, description, std::move(responseCallback), false, false);
}
Ptr<UIWindowConfirmPurchase> UIWindowConfirmPurchase::TryOpenNoneIAP(const std::string& title,
                                                                     const std::string& description,
                                                                     const ResourceText& received,
                                                                     const ResourceAmount& cost,
                                                                     std::function<void(bool)> responseCallback) {
    _receivedStr = received;
    // Must be cleared: the view prefers an amount to a text, so 500 gold from an earlier question
    // would hide "8 HOURS" in this one.
    _received = {};
    _cost = cost;
    return Ask(title, description, std::move(responseCallback), false, false);
}
Ptr<UIWindowConfirmPurchase> UIWindowConfirmPurchase::TryOpen(const std::string& title, const std::string& description,
                                                              const ResourceAmount& received,
                                                              const StorePrice& inAppPurchasePriceCost,
                                                              std::function<void(bool)> responseCallback) {
    // An old _cost may stay, since the store form returns before the view reads it.
    _received = received;
    _inAppPurchasePriceCost = inAppPurchasePriceCost;
    return Ask(title, description, std::move(responseCallback), true, false);
}
Ptr<UIWindowConfirmPurchase> UIWindowConfirmPurchase::TryOpenGoToArmory(const std::string& title,
                                                                        const std::string& description,
                                                                        const ResourceAmount& received,
                                                                        std::function<void(bool)> responseCallback) {
    // No cost is set, as the armory form shows only the received amount.
    _received = received;
    return Ask(title, description, std::move(responseCallback), false, true);
}

// Empties the field before the call. That way each question is answered at most once, and a
// callback that asks the next question can store a new callback without losing it. With no
// callback, nothing happens.
void UIWindowConfirmPurchase::Answer(bool yes) {
    if (auto answer = std::exchange(_responseCallback, {})) answer(yes);
}
void UIWindowConfirmPurchase::OnButtonPacks() {
    // Using packs isn't a yes to this purchase, so the asker hears no before the player is led on.
    Answer(false);
    // The price is copied because the callback may run after this window has taken another
    // question.
    GoTo(GameUI::GetWindow<UIWindowUseResourcePack>(), nullptr, [price = _received] {
        auto packs = GameUI::GetWindow<UIWindowUseResourcePack>();
        packs->SetData(price.amount, price.type);
        if (packs->ResourcesRequired() > 0) packs->Open();  // it may have come meanwhile
    });
}
