#include "game/alliance/UIWindowRequestTroopMessage.h"

FIELDS(UIWindowRequestTroopMessage, BASE(UIWindow))
FIELDS(UIFamilySendUnitRequestView, BASE(UIView), _sendButton, _pricyButton, _input, price, cooldownParent,
       cooldownTimer)
OPERATIONS(UIFamilySendUnitRequestView, ToggleButton, OnTimerEnded, OnButtonSendMessage)

void UIWindowRequestTroopMessage::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowRequestTroopMessage::Open(std::function<void(std::string, int)> callback) { UNBUILT; }
void UIWindowRequestTroopMessage::SendRequest(const std::string& text) { UNBUILT; }

void UIFamilySendUnitRequestView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilySendUnitRequestView::OnFrame() { UNBUILT; }
void UIFamilySendUnitRequestView::ToggleButton() { UNBUILT; }
void UIFamilySendUnitRequestView::HandleCooldown() { UNBUILT; }
void UIFamilySendUnitRequestView::OnTimerEnded() { UNBUILT; }
void UIFamilySendUnitRequestView::OnButtonSendMessage() { UNBUILT; }
