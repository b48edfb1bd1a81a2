#include "game/events/tournament/UISoloTournamentWindow.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

namespace SoloTournament {
FIELDS(UISoloTournamentWindow, BASE(UIWindow), alwaysShowAnimation)
OPERATIONS(UISoloTournamentWindow, OnTournamentEnded)
FIELDS(UISoloTournamentView, BASE(UIView), _title, _cashLoot, _energyLoot, _timerLabel, _nodeInfo, _lootContainer,
       _noResults, _timerBackground, _timer, _watchReplay, _leaderboardParent, _leaderboardItem, _timerBattle,
       _timerResults)
OPERATIONS(UISoloTournamentView, SetTimer, SetData, ToggleNodeInfo, OpenResults, OpenReplays, NextNode, PreviousNode,
           OpenChat)
FIELDS(UIPlayerNode, BASE(Component), _username, _progress, _lootLabel, _cashLoot, _energyLoot, _attacksSpent, _avatar,
       _avatarFrame, _baseImage, _base2Image, _accentImage, _arrows, _stars, _building, _lootContainer,
       _attacksContainer, _progressHolder, _allybase, _allyAccent, _opponentBase, _opponentAccent, _allyArrow,
       _opponentArrow, leftButton, rightButton)
OPERATIONS(UIPlayerNode, Init, Scout)
FIELDS(UIResultsWindow, BASE(UIWindow))
FIELDS(UIResultsView, BASE(UIView), _noContent, _lootHeader, _item)
FIELDS(UIResultsPlayer, BASE(UITopItem), _avatar, _avatarFrame, _avgDestruction, _rewardCash, _rewardEnergy,
       _lootContainer)
OPERATIONS(UIResultsPlayer, Info)
FIELDS(UIReplaysWindow, BASE(UIWindow))
FIELDS(UIReplaysView, BASE(UIView), _noContent, _item)
FIELDS(UIReplay, BASE(Component), timeAgo, Percentage, Stars, left, right)
OPERATIONS(UIReplay, OnReplay)
FIELDS(UIReplayPlayer, BASE(Component), PlayerName, WonText, icoAvatar, icoAvatarFrame, AttackIcon, DefenseIcon,
       _vipMinIcon, _vipValue, _background, _victoryColor, _defeatColor)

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

void UIResultsWindow::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIResultsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIResultsPlayer::Init(int place, const Shared<Results_Item>& data) { UNBUILT; }

void UIReplaysWindow::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIReplaysView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIReplay::Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data) { UNBUILT; }
void UIReplay::OnReplay() { UNBUILT; }

void UIReplayPlayer::Initialize(const std::string& playerId, bool thisIsAttacker,
                                const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data) {
    UNBUILT;
}

}  // namespace SoloTournament
