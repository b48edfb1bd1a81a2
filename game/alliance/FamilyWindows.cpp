/*
 * Connects the family's windows to their widgets and handlers: the family page, the basic info
 * page, the social panel, the member list and the member tree. Several windows list only their
 * base, with the widgets belonging to a matching view. The basic info record and the selected tree
 * row are static, so they are shared across all instances and outlast any single window. Overrides
 * that pass a call on to the base do so before their own steps.
 */
#include "game/alliance/FamilyWindows.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/social/ChatMessage.h"
#include "game/ui/widgets/UIGameButton.h"

// Keep these lists in step with the classes: the names are matched as written, so a renamed widget
// or handler must change here as well.
FIELDS(UIWindowFamilyInfo, BASE(UIWindow))
OPERATIONS(UIWindowFamilyInfo, CloseSquad, DisbandFamily)
FIELDS(UIFamilyView, BASE(UIView), details, _buttonInviteMembers, _buttonApproveMembers, buttonTakeOver,
       buttonTakeOverPrice, buttonTakeOverTime, titleText, memberListItem)
OPERATIONS(UIFamilyView, OnButtonMembers, OnShowMemberInvite, OnShowMemberAccept)
FIELDS(UIWindowFamilyBasicInfo, BASE(UIWindow))
FIELDS(UIFamilyInfoView, BASE(UIView), details, _templateMemberListItem, owner)
FIELDS(UIWindowSocialPanel, BASE(UIWindow), createFamilyButton)
OPERATIONS(UIWindowSocialPanel, OnOpenBattleReports, OnOpenClan, OnOpenTopFamilies, OnOpenTopPlayers, OnCreateClan)
FIELDS(UIWindowSocialSubscriptions, BASE(UIWindow))
FIELDS(MembersFamilyScrollviewHandler, loopListView)
FIELDS(UIWindowFamilyMembers, BASE(UIWindow), MemberListParent, FamilyMemberListItem, Items)
FIELDS(UIFamilyMembersView, BASE(UIView), membersFamilyScrollviewHandler, member, membersCount)
FIELDS(UIFamilyTree, godfatherMember, consigliereMember, godfatherMemberNone, capoListParent, officersListParent,
       soldierListParent, associateListParent, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime, godFather,
       consigliere, mainMemberTemplate, secondaryMemberTemplate)
OPERATIONS(UIFamilyTree, OnButtonTakeOver)
FIELDS(UIWindowFamilyMemberTree, BASE(UIWindow))
OPERATIONS(UIWindowFamilyMemberTree, OnButtonPromote, OnButtonDemote, OnButtonGiveBossRole, OnButtonKick,
           OnKickAccepted, OnButtonVisit, OnButtonSendMessage)
FIELDS(UIFamilyMemberTreeView, BASE(UIView), familyTree, memberAmount, coatOfArms)

Shared<FamilyInfo> UIWindowFamilyBasicInfo::assignedData;
// One selection for the whole class, not one for each window. It refers to the row, not to the
// member, so if that row is filled again for someone else, the selection's assignedData is the new
// member.
Ref<FamilyTreeMember> UIWindowFamilyMemberTree::currentSelection;

void UIWindowFamilyInfo::OpenFamily() { UNBUILT; }
void UIWindowFamilyInfo::OpenWithData(const Shared<FamilyInfo>& family, bool canGoBack) { UNBUILT; }
void UIWindowFamilyInfo::Open() {
    // Opening goes through the base before any family data is dealt with.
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
    // The view's base opens before its own widgets are filled.
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyView::OnFrame() { UNBUILT; }
void UIFamilyView::SetSquadData(const Shared<FamilyInfo>& family) { UNBUILT; }
void UIFamilyView::OnButtonMembers() { UNBUILT; }
void UIFamilyView::OnShowMemberInvite() { UNBUILT; }
void UIFamilyView::OnShowMemberAccept() { UNBUILT; }

void UIWindowFamilyBasicInfo::OpenWithData(const Shared<FamilyInfo>& family) { UNBUILT; }

void UIFamilyInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIWindowSocialPanel::OnOpenClan() { UNBUILT; }
void UIWindowSocialPanel::OnOpenTopFamilies() { UNBUILT; }
void UIWindowSocialPanel::OnOpenTopPlayers() { UNBUILT; }
void UIWindowSocialPanel::OnCreateClan() { UNBUILT; }

// The list holds shared pointers and is passed by reference. Cells drawn after this call can rely
// on the list only if it has been copied or is kept alive elsewhere.
void MembersFamilyScrollviewHandler::ShowScrollView(const List<Shared<FamilyMember>>& list) { UNBUILT; }
void MembersFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
ListCell* MembersFamilyScrollviewHandler::OnUpdate(RecyclingList* view, int index) { return UNBUILT; }

void UIWindowFamilyMembers::RefreshForChanges() {
    // The base handles the change first, then this window's own part.
    UIWindow::RefreshForChanges();
    UNBUILT;
}

void UIFamilyMembersView::OnEnabled() {
    // Pairs with OnDisabled below. Whatever is started or registered after this line needs its
    // counterpart there, or it would go on while the view is off.
    UIView::OnEnabled();
    UNBUILT;
}
void UIFamilyMembersView::OnDisabled() {
    // The base is disabled first, so own steps after this line run on a view whose base has
    // already been switched off.
    UIView::OnDisabled();
    UNBUILT;
}
void UIFamilyMembersView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyMembersView::Refresh() { UNBUILT; }

void UIFamilyTree::Initialize(const Shared<FamilyInfo>& family) { UNBUILT; }
void UIFamilyTree::SetTakeOverButton() { UNBUILT; }
void UIFamilyTree::CleanMemory() { UNBUILT; }
void UIFamilyTree::OnButtonTakeOver() { UNBUILT; }
void UIFamilyTree::OnResponse(HandledNetworkResponse& answer) { UNBUILT; }
FamilyTreeMember* UIFamilyTree::GetHighestRankedMebmer() { return UNBUILT; }

void UIWindowFamilyMemberTree::Open() {
    // The static selection is not reset by the language when a window opens again, so it may still
    // hold the row from the last time.
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyMemberTree::Refresh() { UNBUILT; }
void UIWindowFamilyMemberTree::ShowInfo(FamilyTreeMember* row, Vector3 position) { UNBUILT; }
// Promoting, demoting and handing over the boss role name the member by id, so these calls do not
// depend on the current selection.
void UIWindowFamilyMemberTree::OnButtonPromote(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonDemote(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonGiveBossRole(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnStatusChangeResponse(HandledNetworkResponse& answer) { UNBUILT; }
// Takes no id, and neither does OnKickAccepted, so the member concerned has to come from state
// that stays the same between the two calls.
void UIWindowFamilyMemberTree::OnButtonKick() { UNBUILT; }
void UIWindowFamilyMemberTree::OnKickAccepted(bool accepted) { UNBUILT; }
void UIWindowFamilyMemberTree::OnKickServerResponse(HandledNetworkResponse& answer) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonVisit() { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonSendMessage() { UNBUILT; }

void UIFamilyMemberTreeView::OnClose() {
    // Base first on closing as well, the same order as in the other views.
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyMemberTreeView::Init() { UNBUILT; }
void UIFamilyMemberTreeView::ShowInfo(FamilyTreeMember* row, Vector3 position) { UNBUILT; }
