#include "game/alliance/war/AllianceWarRegistration.h"

FIELDS(AllianceWarRegistration_GetInaptUsersResponseWrapper, list)
FIELDS(AllianceWarRegistration, BASE(UIWindow))
OPERATIONS(AllianceWarRegistration, GetInaptUsers, OnUserAdded, OnUserRemoved)
FIELDS(AllianceWarRegistrationListItem, You, Checked, playerName, playerCoreLvl, powerText, icoAvatar, icoAvatarFrame,
       _vipMinIcon, _vipValue)
OPERATIONS(AllianceWarRegistrationListItem, OnInfo, OnToggle)
FIELDS(UIFamilyWarRegisterationView_AllianceTeamParameters, team, warId)
FIELDS(UIFamilyWarRegisterationView, BASE(UIView), titleText, ListTemplate, description, RegisterBtn)
OPERATIONS(UIFamilyWarRegisterationView, OnAcceptTournament)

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

void AllianceWarRegistrationListItem::Initialize(Ptr<AllianceWarRegistration> container,
                                                 const Shared<FamilyMember>& member, bool isSelected) {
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
