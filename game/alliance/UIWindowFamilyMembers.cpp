#include "game/alliance/UIWindowFamilyMembers.h"

FIELDS(MembersFamilyScrollviewHandler, loopListView)
FIELDS(UIWindowFamilyMembers, BASE(UIWindow), MemberListParent, FamilyMemberListItem, Items)
FIELDS(UIFamilyMembersView, BASE(UIView), membersFamilyScrollviewHandler, member, membersCount)

void MembersFamilyScrollviewHandler::ShowScrollView(const List<Shared<FamilyMember>>& list) { UNBUILT; }
void MembersFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
Ptr<ListCell> MembersFamilyScrollviewHandler::OnUpdate(Ptr<RecyclingList> view, int index) { return UNBUILT; }

void UIWindowFamilyMembers::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    UNBUILT;
}

void UIFamilyMembersView::OnEnabled() {
    UIView::OnEnabled();
    UNBUILT;
}
void UIFamilyMembersView::OnDisabled() {
    UIView::OnDisabled();
    UNBUILT;
}
void UIFamilyMembersView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyMembersView::Refresh() { UNBUILT; }
