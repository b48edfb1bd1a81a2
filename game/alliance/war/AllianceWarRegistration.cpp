#include "game/alliance/war/AllianceWarRegistration.h"

#include "game/alliance/FamilyFlag.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(AllianceWarRegistration_GetInaptUsersResponseWrapper, list)
FIELDS(AllianceWarRegistration, BASE(UIWindow))
OPERATIONS(AllianceWarRegistration, GetInaptUsers, OnUserAdded, OnUserRemoved)
FIELDS(AllianceWarRegistrationListItem, You, Checked, playerName, playerCoreLvl, powerText, icoAvatar, icoAvatarFrame,
       _vipMinIcon, _vipValue)
OPERATIONS(AllianceWarRegistrationListItem, OnInfo, OnToggle)
FIELDS(UIFamilyWarRegisterationView_AllianceTeamParameters, team, warId)
FIELDS(UIFamilyWarRegisterationView, BASE(UIView), titleText, ListTemplate, description, RegisterBtn)
OPERATIONS(UIFamilyWarRegisterationView, OnAcceptTournament)
FIELDS(PopupAllianceWarRegistrationView, BASE(UIWindow))
FIELDS(AllianceWarRegistrationViewListItem, You, Registed, NotRegisted, playerName, playerCoreLvl, powerText, icoAvatar,
       icoAvatarFrame, _vipMinIcon, _vipValue)
OPERATIONS(AllianceWarRegistrationViewListItem, OnInfo, OnRegister)
FIELDS(UIFamilyWarRegisteredView, BASE(UIView), titleText, ListTemplate, description)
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

void AllianceWarRegistration::Initialize(const std::string& warId) { UNBUILT; }
void AllianceWarRegistration::Open() {
    UIWindow::Open();
    UNBUILT;
}
void AllianceWarRegistration::Close() {
    UIWindow::Close();
    UNBUILT;
}
void AllianceWarRegistration::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    UNBUILT;
}
void AllianceWarRegistration::GetInaptUsers() { UNBUILT; }
void AllianceWarRegistration::OnGetInaptUsers(HandledNetworkResponse& answer) { UNBUILT; }
void AllianceWarRegistration::RealInit() { UNBUILT; }
void AllianceWarRegistration::Recalculate() { UNBUILT; }
void AllianceWarRegistration::OnUserAdded(const std::string& userId) { UNBUILT; }
void AllianceWarRegistration::OnUserRemoved(const std::string& userId) { UNBUILT; }
int AllianceWarRegistration::GetSelectedUsersAmount() { return UNBUILT; }
int AllianceWarRegistration::MinUsersAmount() const { return UNBUILT; }

void AllianceWarRegistrationListItem::Initialize(AllianceWarRegistration* container, const Shared<FamilyMember>& member,
                                                 bool isSelected) {
    UNBUILT;
}
void AllianceWarRegistrationListItem::Refresh() { UNBUILT; }
void AllianceWarRegistrationListItem::OnInfo() { UNBUILT; }
void AllianceWarRegistrationListItem::OnToggle() { UNBUILT; }

std::string UIFamilyWarRegisterationView::_warId() const { return UNBUILT; }
std::optional<List<std::string>> UIFamilyWarRegisterationView::inaptUsers() const { return UNBUILT; }
Map<std::string, List<std::string>> UIFamilyWarRegisterationView::selectedUsersStorage() const { return UNBUILT; }
void UIFamilyWarRegisterationView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyWarRegisterationView::Initialize() { UNBUILT; }
void UIFamilyWarRegisterationView::RealInit() { UNBUILT; }
void UIFamilyWarRegisterationView::Recalculate() { UNBUILT; }
int UIFamilyWarRegisterationView::MinUsersAmount() const { return UNBUILT; }
int UIFamilyWarRegisterationView::GetSelectedUsersAmount() const { return UNBUILT; }
bool UIFamilyWarRegisterationView::BlockedFromAllianceWar(const std::string& memberId) const { return UNBUILT; }
void UIFamilyWarRegisterationView::OnAcceptTournament() { UNBUILT; }
void UIFamilyWarRegisterationView::OnResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIFamilyWarRegisterationView::ClearData() { UNBUILT; }

void PopupAllianceWarRegistrationView::Initialize(const std::string& id) { UNBUILT; }
void PopupAllianceWarRegistrationView::Open() {
    UIWindow::Open();
    UNBUILT;
}
void PopupAllianceWarRegistrationView::Close() {
    UIWindow::Close();
    UNBUILT;
}
void PopupAllianceWarRegistrationView::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    UNBUILT;
}
void PopupAllianceWarRegistrationView::Refresh() { UNBUILT; }

void AllianceWarRegistrationViewListItem::Initialize(
    PopupAllianceWarRegistrationView* container, const Shared<FamilyMember>& member,
    const Shared<AllianceWarManager_TournamentTeamData>& tournamentData) {
    UNBUILT;
}
void AllianceWarRegistrationViewListItem::Refresh() { UNBUILT; }
void AllianceWarRegistrationViewListItem::OnInfo() { UNBUILT; }
void AllianceWarRegistrationViewListItem::OnRegister() { UNBUILT; }

std::string UIFamilyWarRegisteredView::_id() const { return UNBUILT; }
void UIFamilyWarRegisteredView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyWarRegisteredView::Refresh() { UNBUILT; }
void UIFamilyWarRegisteredView::ClearData() { UNBUILT; }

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
