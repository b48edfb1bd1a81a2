#include "game/events/tournament/UISoloTournamentWindow.h"

namespace SoloTournament {
FIELDS(UISoloTournamentWindow, BASE(UIWindow), alwaysShowAnimation)
OPERATIONS(UISoloTournamentWindow, OnTournamentEnded)
FIELDS(UISoloTournamentView, BASE(UIView), _title, _cashLoot, _energyLoot, _timerLabel, _nodeInfo, _lootContainer,
       _noResults, _timerBackground, _timer, _watchReplay, _leaderboardParent, _leaderboardItem, _timerBattle,
       _timerResults)
OPERATIONS(UISoloTournamentView, SetTimer, SetData, ToggleNodeInfo, OpenResults, OpenReplays, NextNode, PreviousNode,
           OpenChat)
FIELDS(UIPlayerNode, _username, _progress, _lootLabel, _cashLoot, _energyLoot, _attacksSpent, _avatar, _avatarFrame,
       _baseImage, _base2Image, _accentImage, _arrows, _stars, _building, _lootContainer, _attacksContainer,
       _progressHolder, _allybase, _allyAccent, _opponentBase, _opponentAccent, _allyArrow, _opponentArrow, leftButton,
       rightButton)
OPERATIONS(UIPlayerNode, Init, Scout)

void UISoloTournamentWindow::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UISoloTournamentWindow::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UISoloTournamentWindow::Back() {
    UIWindow::Back();
    UNBUILT;
}
void UISoloTournamentWindow::OnTournamentEnded() { UNBUILT; }

void UISoloTournamentView::SetTimer() { UNBUILT; }
void UISoloTournamentView::SetData() { UNBUILT; }
void UISoloTournamentView::ToggleNodeInfo(bool visible) { UNBUILT; }
void UISoloTournamentView::OpenResults() { UNBUILT; }
void UISoloTournamentView::OpenReplays() { UNBUILT; }
void UISoloTournamentView::NextNode() { UNBUILT; }
void UISoloTournamentView::PreviousNode() { UNBUILT; }
void UISoloTournamentView::OpenChat() { UNBUILT; }
void UISoloTournamentView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UISoloTournamentView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIPlayerNode::Init() { UNBUILT; }
void UIPlayerNode::Scout() { UNBUILT; }
}  // namespace SoloTournament
