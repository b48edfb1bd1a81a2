/*
 * Ties the family's request, help, donation and revenge screens to their widgets through the
 * FIELDS and OPERATIONS lists, and opens their windows and views. The lists cover widgets and
 * handlers, while values held at run time, such as a callback, a price or a stored chat response,
 * stay in the class alone. Where an Open or OnOpen override has a base version to run, that call
 * is its first statement.
 */
#include "game/alliance/FamilyRequests.h"

#include "game/alliance/FamilyRows.h"
#include "game/alliance/UnitDonations.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

// Names here are spelled exactly as in the class, odd capitals included, as with
// UiWindowDonationRequest. A member renamed in the header has to be renamed in its list too.
FIELDS(UIWindowRequestTroopMessage, BASE(UIWindow))
FIELDS(UIFamilySendUnitRequestView, BASE(UIView), _sendButton, _pricyButton, _input, price, cooldownParent,
       cooldownTimer)
OPERATIONS(UIFamilySendUnitRequestView, ToggleButton, OnTimerEnded, OnButtonSendMessage)
FIELDS(UIChatRequest, _txtDescription, _txtButton, _progress, _button)
OPERATIONS(UIChatRequest, OnClick)
FIELDS(UIPopupFamilyHelp, BASE(UIWindow))
FIELDS(UIFamilyHelpView, BASE(UIView), itemTemplate, itemHolder, holderNothing, holderSomething, helpButton)
OPERATIONS(UIFamilyHelpView, OnHelp)
FIELDS(UIWindowRequestHelp, BASE(UIWindow), textBuildingDesc, textBuildingTime, inputField)
OPERATIONS(UIWindowRequestHelp, OnSendRequest)
FIELDS(UiWindowDonationRequest, BASE(UIWindow), itemParent, requestDonationItemTemplate)
FIELDS(UIWindowFamilyRevenge, BASE(UIWindow), targetName, revengePrice, revengeButton)
OPERATIONS(UIWindowFamilyRevenge, OnButtonRevenge)

void UIWindowRequestTroopMessage::Open() {
    // The base part of opening runs before any step of this class, so later steps work on a window
    // that has already been through UIWindow::Open.
    UIWindow::Open();
    UNBUILT;
}
void UIWindowRequestTroopMessage::Open(std::function<void(std::string, int)> callback) { UNBUILT; }
void UIWindowRequestTroopMessage::SendRequest(const std::string& text) { UNBUILT; }

void UIFamilySendUnitRequestView::OnOpen() {
    // The view follows the same order as the windows: base first, own steps after.
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilySendUnitRequestView::OnFrame() { UNBUILT; }
void UIFamilySendUnitRequestView::ToggleButton() { UNBUILT; }
void UIFamilySendUnitRequestView::HandleCooldown() { UNBUILT; }
void UIFamilySendUnitRequestView::OnTimerEnded() { UNBUILT; }
void UIFamilySendUnitRequestView::OnButtonSendMessage() { UNBUILT; }

void UIChatRequest::Init(const Shared<ServerChatResponse>& data) { UNBUILT; }

void UIPopupFamilyHelp::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIFamilyHelpView::Init() { UNBUILT; }
void UIFamilyHelpView::OnHelp() { UNBUILT; }

void UIWindowRequestHelp::Open(const std::string& hashID, Velmo::Building* building) { UNBUILT; }
bool UIWindowRequestHelp::ValidateMessage() { return UNBUILT; }
void UIWindowRequestHelp::OnSendRequest() { UNBUILT; }

void UiWindowDonationRequest::Open() {
    // Keep this call first when adding steps, since they may count on what the base sets up.
    UIWindow::Open();
    UNBUILT;
}

UIWindowFamilyRevenge* UIWindowFamilyRevenge::Initialize(const Shared<ServerChatResponse>& data) { return UNBUILT; }
void UIWindowFamilyRevenge::OnButtonRevenge() { UNBUILT; }
