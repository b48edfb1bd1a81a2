#include "game/alliance/war/PopupAllianceWarRegistrationView.h"

FIELDS(PopupAllianceWarRegistrationView, BASE(UIWindow))
FIELDS(AllianceWarRegistrationViewListItem, You, Registed, NotRegisted, playerName, playerCoreLvl, powerText, icoAvatar,
       icoAvatarFrame, _vipMinIcon, _vipValue)
OPERATIONS(AllianceWarRegistrationViewListItem, OnInfo, OnRegister)
FIELDS(UIFamilyWarRegisteredView, BASE(UIView), titleText, ListTemplate, description)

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
    Ptr<PopupAllianceWarRegistrationView> container, const Shared<FamilyMember>& member,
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
