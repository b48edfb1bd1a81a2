#include "game/alliance/UIWindowBenefitTree.h"

FIELDS(UIWindowBenefitTree_NodeData, id, requirements, category, level, maxLevel)
FIELDS(UIWindowBenefitTree_Node, id, level)
FIELDS(UIWindowBenefitTree, BASE(UIWindow))
FIELDS(UIBubbleBenefitInfo, _Highlight, _holder, _glowSizeSmall, _glowSizeBig, _scrollThingForScale, _txtTitle,
       _txtStats, _txtDescription, _txtLevel, _txtPrice, _btnBuy)
OPERATIONS(UIBubbleBenefitInfo, OnBuy)
FIELDS(UIFamilyBenefitTreeView, BASE(UIView), buttonInfo, connectionsParent, infoPanel, familyFlag, familyName,
       techPoints, colorSocial, colorEconomy, colorLeadership)
OPERATIONS(UIFamilyBenefitTreeView, ShowWindowInfo)

void UIWindowBenefitTree_Node::SetState(UnlockState state) { UNBUILT; }
void UIWindowBenefitTree_Node::Init(Ptr<BenefitTreeNode> widget, std::function<void(std::string)> onClick) { UNBUILT; }
void UIWindowBenefitTree_Node::OnSomeNodeUnlocked(const std::string& otherId) { UNBUILT; }
void UIWindowBenefitTree_Node::Unlock() { UNBUILT; }

void UIWindowBenefitTree::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBenefitTree::NodeBuy(const std::string& id) { UNBUILT; }
void UIWindowBenefitTree::OnBuySuccess(const std::string& id, int level) { UNBUILT; }
void UIWindowBenefitTree::UpdateTechPoints() { UNBUILT; }

void UIBubbleBenefitInfo::Show(const Shared<UIWindowBenefitTree_Node>& node) { UNBUILT; }
void UIBubbleBenefitInfo::Hide() { UNBUILT; }
void UIBubbleBenefitInfo::OnLateFrame() { UNBUILT; }
void UIBubbleBenefitInfo::InitInfo(const std::string& id, int level, UnlockState state) { UNBUILT; }
std::string UIBubbleBenefitInfo::GenerateStatString(const std::string& id, int levelA, int levelB) { return UNBUILT; }
void UIBubbleBenefitInfo::OnBuy() { UNBUILT; }

void UIFamilyBenefitTreeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyBenefitTreeView::LoadBenefitDatabase() { UNBUILT; }
void UIFamilyBenefitTreeView::UpdateTechPoints() { UNBUILT; }
void UIFamilyBenefitTreeView::OnBuySuccess(const std::string& id, int level) { UNBUILT; }
void UIFamilyBenefitTreeView::UpdateConnections(const Shared<UIWindowBenefitTree_Node>& node) { UNBUILT; }
Color UIFamilyBenefitTreeView::CategoryColor(const std::string& category) const { return UNBUILT; }
void UIFamilyBenefitTreeView::NodeClick(const std::string& id) { UNBUILT; }
void UIFamilyBenefitTreeView::NodeBuy(const std::string& id) { UNBUILT; }
Ptr<BenefitTreeNode> UIFamilyBenefitTreeView::GetNode(const std::string& id) const { return UNBUILT; }
void UIFamilyBenefitTreeView::GoBack() { UNBUILT; }
void UIFamilyBenefitTreeView::ShowWindowInfo() { UNBUILT; }
