#include "game/alliance/UIWindowFamilyMemberTree.h"

#include "game/alliance/FamilyRows.h"

FIELDS(UIFamilyTree, godfatherMember, consigliereMember, godfatherMemberNone, capoListParent, officersListParent,
       soldierListParent, associateListParent, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime, godFather,
       consigliere, mainMemberTemplate, secondaryMemberTemplate)
OPERATIONS(UIFamilyTree, OnButtonTakeOver)
FIELDS(UIWindowFamilyMemberTree, BASE(UIWindow))
OPERATIONS(UIWindowFamilyMemberTree, OnButtonPromote, OnButtonDemote, OnButtonGiveBossRole, OnButtonKick,
           OnKickAccepted, OnButtonVisit, OnButtonSendMessage)
FIELDS(UIFamilyMemberTreeView, BASE(UIView), familyTree, memberAmount, coatOfArms)
Ref<FamilyTreeMember> UIWindowFamilyMemberTree::currentSelection;

void UIFamilyTree::Initialize(const Shared<FamilyInfo>& family) { UNBUILT; }
void UIFamilyTree::SetTakeOverButton() { UNBUILT; }
void UIFamilyTree::CleanMemory() { UNBUILT; }
void UIFamilyTree::OnButtonTakeOver() { UNBUILT; }
void UIFamilyTree::OnResponse(HandledNetworkResponse& answer) { UNBUILT; }
Ptr<FamilyTreeMember> UIFamilyTree::GetHighestRankedMebmer() { return UNBUILT; }

void UIWindowFamilyMemberTree::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyMemberTree::Refresh() { UNBUILT; }
void UIWindowFamilyMemberTree::ShowInfo(Ptr<FamilyTreeMember> row, Vector3 position) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonPromote(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonDemote(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonGiveBossRole(const std::string& userID) { UNBUILT; }
void UIWindowFamilyMemberTree::OnStatusChangeResponse(HandledNetworkResponse& answer) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonKick() { UNBUILT; }
void UIWindowFamilyMemberTree::OnKickAccepted(bool accepted) { UNBUILT; }
void UIWindowFamilyMemberTree::OnKickServerResponse(HandledNetworkResponse& answer) { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonVisit() { UNBUILT; }
void UIWindowFamilyMemberTree::OnButtonSendMessage() { UNBUILT; }

void UIFamilyMemberTreeView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyMemberTreeView::Init() { UNBUILT; }
void UIFamilyMemberTreeView::ShowInfo(Ptr<FamilyTreeMember> row, Vector3 position) { UNBUILT; }
