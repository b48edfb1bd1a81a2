/*
 * Takes a message to the family and passes it, with its price in gold, to the callback given on
 * opening. The price follows the cooldown: at 0 the free button shows, above 0 the paid button and
 * the countdown. Sending first needs agreement to a price above 0, then runs the callback and goes
 * back.
 */
#include "game/alliance/UIWindowRequestTroopMessage.h"

#include "game/core/hub/Game.h"
#include "game/core/time/TimeUtility.h"
#include "game/economy/resources/CashManager.h"
#include "game/rules/Prices.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowRequestTroopMessage, BASE(UIWindow))
FIELDS(UIFamilySendUnitRequestView, BASE(UIView), _sendButton, _pricyButton, _input, price, cooldownParent,
       cooldownTimer)
OPERATIONS(UIFamilySendUnitRequestView, OnButtonSendMessage)

int UIWindowRequestTroopMessage::Price() {
    return TimeUtility::SecondsToGold(int(Velmo::Game::Instance->OnGetTroopRequestCooldown()),
                                      GoldConversionType::donationCoolDown);
}
// The parameter hides the member of the same name, hence this->.
void UIWindowRequestTroopMessage::Open(std::function<void(std::string, int)> callback) {
    this->callback = std::move(callback);
    Open();
}
void UIWindowRequestTroopMessage::SendRequest(const std::string& text) {
    if (callback) callback(text, Price());
    GoBack();
}

void UIFamilySendUnitRequestView::OnOpen() {
    UIView::OnOpen();
    _input->SetText("");
    cooldownTimer->Initialize(Velmo::Game::Instance->UnitRequestExpire);
    ShowPrice();
}
void UIFamilySendUnitRequestView::OnFrame() {
    // The price falls as the cooldown runs, so the buttons are switched only when it changes.
    if (UIWindowRequestTroopMessage::Price() != _shownPrice) ShowPrice();
}
void UIFamilySendUnitRequestView::ShowPrice() {
    _shownPrice = UIWindowRequestTroopMessage::Price();
    bool costs = _shownPrice > 0;
    _sendButton->Object()->SetActive(!costs);
    _pricyButton->Object()->SetActive(costs);
    cooldownParent->SetActive(costs);
    price->SetText(_shownPrice);
}
void UIFamilySendUnitRequestView::OnButtonSendMessage() {
    int cost = UIWindowRequestTroopMessage::Price();
    std::function<void(bool)> again = Bound(this, [this](bool yes) { yes ? OnButtonSendMessage() : void(); });
    // A yes comes back in through the same method with a new price; if the cooldown has ended by
    // then, the message goes out without asking.
    if (cost > 0 && !CashManager::Agrees({.price = cost}, again)) return;
    As<UIWindowRequestTroopMessage>(controller)->SendRequest(_input->Text());
}
