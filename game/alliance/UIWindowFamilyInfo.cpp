#include "game/alliance/UIWindowFamilyInfo.h"

FIELDS(UIWindowFamilyInfo, BASE(UIWindow))
OPERATIONS(UIWindowFamilyInfo, CloseSquad, DisbandFamily)
FIELDS(UIFamilyView, BASE(UIView), details, _buttonInviteMembers, _buttonApproveMembers, buttonTakeOver,
       buttonTakeOverPrice, buttonTakeOverTime, titleText, memberListItem)
OPERATIONS(UIFamilyView, OnButtonMembers, OnShowMemberInvite, OnShowMemberAccept)

void UIWindowFamilyInfo::OpenFamily() { UNBUILT; }
void UIWindowFamilyInfo::OpenWithData(const Shared<FamilyInfo>& family, bool canGoBack) { UNBUILT; }
void UIWindowFamilyInfo::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyInfo::OnSquadDataUpdated(const Shared<FamilyInfo>& family, bool force) { UNBUILT; }
void UIWindowFamilyInfo::SetSquadData(const Shared<FamilyInfo>& family) { UNBUILT; }
bool UIWindowFamilyInfo::isMySquadOpen() const { return UNBUILT; }
void UIWindowFamilyInfo::CloseSquad() { UNBUILT; }
void UIWindowFamilyInfo::DisbandFamily() { UNBUILT; }
void UIWindowFamilyInfo::OnJoinedFamily(const Json& serverData) { UNBUILT; }

void UIFamilyView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyView::OnFrame() { UNBUILT; }
void UIFamilyView::SetSquadData(const Shared<FamilyInfo>& family) { UNBUILT; }
void UIFamilyView::OnButtonMembers() { UNBUILT; }
void UIFamilyView::OnShowMemberInvite() { UNBUILT; }
void UIFamilyView::OnShowMemberAccept() { UNBUILT; }
