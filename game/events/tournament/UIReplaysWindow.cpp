#include "game/events/tournament/UIReplaysWindow.h"

namespace SoloTournament {
FIELDS(UIReplaysWindow, BASE(UIWindow))
FIELDS(UIReplaysView, BASE(UIView), _noContent, _item)
FIELDS(UIReplay, timeAgo, Percentage, Stars, left, right)
OPERATIONS(UIReplay, OnReplay)
FIELDS(UIReplayPlayer, PlayerName, WonText, icoAvatar, icoAvatarFrame, AttackIcon, DefenseIcon, _vipMinIcon, _vipValue,
       _background, _victoryColor, _defeatColor)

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
