#include "game/events/tournament/UIRegisterWindow.h"

#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

namespace SoloTournament {
FIELDS(UICard, BASE(Component), timerLabel, timer, label, button, buttonNotLoggedIn, mainContent, lockedContent,
       lockedReason, statusInfo, useEntryCost)
OPERATIONS(UICard, Init, Open, ShowInfo, ValidateAvailability)
FIELDS(UIRegisterWindow, BASE(UIWindow))
FIELDS(UIRegisterView, BASE(UIView), description, lookingTime, opponentsJoined, entryCost, registerContent,
       cancelContent, registerButton, registerPaidButton, icon, solo, soloCryptoPaid, soloCryptoFree)
OPERATIONS(UIRegisterView, SetActiveContent, Register, Cancel)
FIELDS(UIInfoWindow, BASE(UIWindow))
FIELDS(SoloTournament::UIInfoView, BASE(UIView), tabs, rulesContent, rewardsContent, ruleImages, rewardPercentParent,
       cashLoot, energyLoot, rewardPercent, fromSize, toSize)
OPERATIONS(SoloTournament::UIInfoView, OnToggleSection)
FIELDS(UIRewardPercent, BASE(Component), place, percent, progressBar, progressBarFill, placeRibbon, placeColor)
OPERATIONS(UIRewardPercent, Animate)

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

void UIInfoView::OnToggleSection(int section) { UNBUILT; }
void UIInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIRewardPercent::Initialize(int place, int percent) { UNBUILT; }
void UIRewardPercent::Animate() { UNBUILT; }

}  // namespace SoloTournament
