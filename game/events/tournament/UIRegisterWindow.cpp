#include "game/events/tournament/UIRegisterWindow.h"

namespace SoloTournament {
FIELDS(UICard, timerLabel, timer, label, button, buttonNotLoggedIn, mainContent, lockedContent, lockedReason,
       statusInfo, useEntryCost)
OPERATIONS(UICard, Init, Open, ShowInfo, ValidateAvailability)
FIELDS(UIRegisterWindow, BASE(UIWindow))
FIELDS(UIRegisterView, BASE(UIView), description, lookingTime, opponentsJoined, entryCost, registerContent,
       cancelContent, registerButton, registerPaidButton, icon, solo, soloCryptoPaid, soloCryptoFree)
OPERATIONS(UIRegisterView, SetActiveContent, Register, Cancel)

void UICard::Init() { UNBUILT; }
void UICard::Open() { UNBUILT; }
void UICard::ShowInfo() { UNBUILT; }
void UICard::FetchTournamentState(std::function<void()> callback) { UNBUILT; }
void UICard::ValidateAvailability() { UNBUILT; }
void UICard::OnEnabled() { UNBUILT; }
void UICard::OnDisabled() { UNBUILT; }
void UICard::OnFrame() { UNBUILT; }

void UIRegisterWindow::Open(std::function<void()> callback, bool hasEntryCost) { UNBUILT; }
void UIRegisterWindow::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIRegisterView::SetActiveContent() { UNBUILT; }
void UIRegisterView::Cancel() { UNBUILT; }
void UIRegisterView::RequestConsume(bool hasEntryCost, const std::string& requestId) { UNBUILT; }
void UIRegisterView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIRegisterView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIRegisterView::OnFrame() { UNBUILT; }
}  // namespace SoloTournament
