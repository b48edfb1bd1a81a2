#include "game/alliance/war/PopupAllianceWarReplays.h"

FIELDS(PopupAllianceWarReplays_AllianceWarBattleReportDataList, id, date, stars, percent, attacker, defender)
FIELDS(PopupAllianceWarReplays_AllianceWarBattleReportData, data)
FIELDS(PopupAllianceWarReplays, BASE(UIWindow))
OPERATIONS(PopupAllianceWarReplays, GetReports)
FIELDS(AllianceWarReplaysAllianceInfo, allianceName, totalStars, destruction, flag)
FIELDS(AllianceWarReplaysListItemUser, PlayerName, WonText, icoAvatar, icoAvatarFrame, AttackIcon, DefenseIcon,
       _vipMinIcon, _vipValue, _background, _victoryColor, _defeatColor)
FIELDS(AllianceWarReplaysListItem, timeAgo, Percentage, Stars, You, Opponent)
OPERATIONS(AllianceWarReplaysListItem, OnReplay)
FIELDS(UIFamilyWarReplaysView, BASE(UIView), titleText, ListTemplate, leftSideAlliance, rightSideAlliance)

void PopupAllianceWarReplays::Open() {
    UIWindow::Open();
    UNBUILT;
}
void PopupAllianceWarReplays::GetReports(const std::string& matchId) { UNBUILT; }
void PopupAllianceWarReplays::GetReportsReponse(HandledNetworkResponse& answer) { UNBUILT; }

void AllianceWarReplaysAllianceInfo::Initialize(const std::string& name, int stars, float destruction,
                                                const std::string& flagId) {
    UNBUILT;
}

void AllianceWarReplaysListItemUser::Initialize(
    const std::string& playerId, bool isUs, bool thisIsAttacker,
    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle) {
    UNBUILT;
}

void AllianceWarReplaysListItem::Initialize(
    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle) {
    UNBUILT;
}
void AllianceWarReplaysListItem::OnReplay() { UNBUILT; }

void UIFamilyWarReplaysView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyWarReplaysView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyWarReplaysView::RefreshData(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportData>& data) {
    UNBUILT;
}
