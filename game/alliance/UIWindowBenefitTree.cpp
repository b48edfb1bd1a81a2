/*
 * Shows the family's benefits as a tree and lets members with the right to do so buy them with
 * tech points. The view pairs each widget with a record from FamilyBenefits and makes a node that
 * tracks which requirements are still open. Clicking a node shows it in the info panel, whose
 * button sends the purchase through the window. A successful answer updates the family's points
 * and the benefit store first, then the nodes, the lines and the panel. Refresh rebuilds all
 * nodes, so a node object must not be expected to outlive it.
 */
#include "game/alliance/UIWindowBenefitTree.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBenefitTree_NodeData, id, requirements, category, level, maxLevel)
FIELDS(UIWindowBenefitTree_Node, id, level)
FIELDS(UIWindowBenefitTree, BASE(UIWindow))
FIELDS(UIBubbleBenefitInfo, _Highlight, _txtTitle, _txtStats, _txtDescription, _txtLevel, _txtPrice, _btnBuy)
OPERATIONS(UIBubbleBenefitInfo, OnBuy)
FIELDS(UIFamilyBenefitTreeView, BASE(UIView), buttonInfo, connectionsParent, infoPanel, familyFlag, familyName,
       techPoints, colorSocial, colorEconomy, colorLeadership)
OPERATIONS(UIFamilyBenefitTreeView, ShowWindowInfo)

static FamilyBenefits& Benefits() { return *Managers::Benefits(); }

// ---- A benefit in the tree -----------------------------------------------------------------------------------------

void UIWindowBenefitTree_Node::SetState(UnlockState state) {
    this->state = state;
    obj->SetUnlockState(state);
}
void UIWindowBenefitTree_Node::Init(Ptr<BenefitTreeNode> widget, std::function<void(std::string)> onClick) {
    obj = widget;
    widget->OnClick = std::move(onClick);
    widget->id = id;
    // An open requirement outweighs the level, so such a node is Hidden even with a level above 0.
    // The requirements therefore have to be filled in before Init.
    SetState(!RequirementsDone() ? UnlockState::Hidden : level < 1 ? UnlockState::Unlockable : UnlockState::Unlocked);
}
void UIWindowBenefitTree_Node::OnSomeNodeUnlocked(const std::string& otherId) {
    // Called on every node, the bought one included. That one becomes Unlocked, while the others
    // strike the id from their requirements. A node that needs A and B stays Hidden after A and
    // becomes Unlockable after B; one that never needed the id isn't touched.
    if (otherId == id) Unlock();
    if (state == UnlockState::Hidden && requirements.Remove(otherId) && RequirementsDone())
        SetState(UnlockState::Unlockable);
}
void UIWindowBenefitTree_Node::Unlock() {
    // A Hidden node stays as it is, so no node skips the Unlockable state.
    if (state == UnlockState::Unlockable) SetState(UnlockState::Unlocked);
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowBenefitTree::Open() {
    UIWindow::Open();
    Alliance::Teach("Window/TechTree");
}
void UIWindowBenefitTree::RefreshForChanges() {
    if (auto shown = ViewInstance<UIFamilyBenefitTreeView>(); shown && isOpen()) shown->Refresh();
}
void UIWindowBenefitTree::NodeBuy(const std::string& id) {
    auto bought = [this, id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Json data = answer.responseObject;
        // The new balance is stored before OnBuySuccess, because the view rereads it there to
        // update the label and the panel.
        if (data.Has("techPoints")) Player::Family()->techPoints = data["techPoints"].Int();
        if (data.Has("level")) OnBuySuccess(id, data["level"].Int());
    };
    Network::HandledRequest()->RequestBuyBenefit(id, Bound(this, bought));
}
void UIWindowBenefitTree::OnBuySuccess(const std::string& id, int level) {
    auto bought = New<BenefitUserItemDataNew>(id);
    bought->level = level;
    // The store is updated whether or not the window is showing; the view below is only brought
    // into line with it.
    Benefits().UpdateBenefit(bought);
    if (auto shown = ViewInstance<UIFamilyBenefitTreeView>(); shown && isOpen()) shown->OnBuySuccess(id, level);
}
void UIWindowBenefitTree::UpdateTechPoints() {
    if (auto shown = ViewInstance<UIFamilyBenefitTreeView>()) shown->UpdateTechPoints();
}

// ---- What the touched one does -------------------------------------------------------------------------------------

void UIBubbleBenefitInfo::Show(const Shared<UIWindowBenefitTree_Node>& node) {
    // Hiding first gives the previously selected node its own look back before the selection moves
    // on.
    if (_selectedNode != node) Hide();
    _selectedNode = node;
    InitInfo(node->id, node->level, node->state);
    // Changes only the look of the widget while it is selected. The node's state stays Hidden, so
    // the panel still objects to buying and Hide can restore the look.
    if (node->state == UnlockState::Hidden) node->obj->SetUnlockState(UnlockState::Unlockable);
    _Highlight->SetAnchoredPosition(node->obj->Object()->Rect()->AnchoredPosition());
    GameUtility::SafeActive(_Highlight, true);
    Object()->SetActive(true);
}
void UIBubbleBenefitInfo::Hide() {
    // Not a no-op: setting the same state again redraws the widget and undoes the look that Show
    // may have given it.
    if (_selectedNode) _selectedNode->SetState(_selectedNode->state);
    _selectedNode = nullptr;
    GameUtility::SafeActive(_Highlight, false);
    Object()->SetActive(false);
}

// Gives the first reason that forbids buying, or an empty text if there is none. The order decides
// which reason is shown: a member without the right is told so even if points are missing as well.
static std::string Objection(const BenefitItemData& benefit, int level, UnlockState state) {
    // GetBenefitTierInfo fills all four, but only tier is used here.
    int points, required, tier, next;
    Benefits().GetBenefitTierInfo(points, required, tier, next);
    return benefit.id == "CDA1"                ? Words("w_coming_soon")
           : !AllianceRoles::canEditBenefits() ? Words("error_rights1")
           : state == UnlockState::Hidden      ? Words("w_unlock_nodes")
           : level >= benefit.MaxLevel()       ? Words("w_max_level")
           : tier < benefit.tier               ? Words("benefit_level_required", benefit.tier)
           : Player::Family()->techPoints < benefit.GetLevel(level)->price ? Words("w_no_techpoints")
                                                                           : "";
}
void UIBubbleBenefitInfo::InitInfo(const std::string& id, int level, UnlockState state) {
    _currentId = id;
    auto benefit = Database::Benefits()->GetBenefit(id);
    bool isComing = id == "CDA1", isFull = level >= benefit->MaxLevel();
    Alliance::Allow(_btnBuy, Objection(*benefit, level, state));
    _txtTitle->SetKey(benefit->name);
    // At full level -1 stands for "no next level", which makes GenerateStatString leave out the
    // second value.
    _txtStats->SetText(GenerateStatString(id, level, isFull ? -1 : level + 1));
    _txtDescription->SetKey(isComing ? "w_tech_not_implemented" : benefit->description);
    _txtLevel->SetText(Format("{0}/{1}", level, benefit->MaxLevel()));
    // Levels are counted from 0 in GetLevel, so the entry at the current level holds the price of
    // the next one: at level 2 it is the third entry.
    _txtPrice->SetText(benefit->GetLevel(level)->price);
}

// Shields are ordered and kept without any benefit, too.
static float ValueAtFirst(const std::string& id) {
    static const Map<std::string, float> known{{"DBB1", 10}, {"DCB1", 10}, {"DBB2", 10},
                                               {"DCB2", 10}, {"DBB3", 5},  {"DCB3", 5}};
    return known.Get(id, 0);
}
static std::string ValueText(const BenefitItemData& benefit, int level) {
    // Each level adds to the starting value, and one that can't be parsed adds 0. DBB1 at level 2
    // with entries of 5 and 5 gives 10 + 5 + 5 = 20.
    float value = ValueAtFirst(benefit.id);
    for (int i = 0; i < level; i++) value += ParseFloat(benefit.GetLevel(i)->value).value_or(0);
    // The last level reached decides the format, so level 0 is always a plain number. Entries of
    // 0.05 and 0.025 marked as percentages give 0.075 at level 2, shown as "7.5%".
    bool isPercentage = level > 0 && benefit.GetLevel(level - 1)->isPercentage;
    return isPercentage ? Format("{0:0.###}%", value * 100) : Format("{0:0.###}", value);
}
std::string UIBubbleBenefitInfo::GenerateStatString(const std::string& id, int levelA, int levelB) {
    auto benefit = Database::Benefits()->GetBenefit(id);
    // These benefits are either there or not, so they get a word and no value.
    if (benefit->actionKey == "UNLOCK" || benefit->actionKey == "BOUNTY_PACK")
        return Words(levelA > 0 ? "unlocked" : "locked");
    std::string now = ValueText(*benefit, levelA);
    // With the percentages 0.05 and 0.025, levels 1 and 2 read "5% > 7.5%", the second part in
    // colour.
    return levelA < levelB ? now + "<color=#00D269> > " + ValueText(*benefit, levelB) + "</color>" : now;
}
void UIBubbleBenefitInfo::OnBuy() { GameUI::GetWindow<UIWindowBenefitTree>()->NodeBuy(_currentId); }

// ---- The tree ------------------------------------------------------------------------------------------------------

void UIFamilyBenefitTreeView::OnOpen() {
    UIView::OnOpen();
    Refresh();
}
void UIFamilyBenefitTreeView::Refresh() {
    // Remembered before Hide clears it. Only its id is used afterwards, because
    // LoadBenefitDatabase replaces the node objects.
    auto chosen = infoPanel->_selectedNode;
    infoPanel->Hide();
    LoadBenefitDatabase();
    if (chosen) NodeClick(chosen->id);
    familyFlag->Show(Player::Family()->flag);
    familyName->SetText(Player::Family()->name);
    UpdateTechPoints();
}
void UIFamilyBenefitTreeView::LoadBenefitDatabase() {
    auto records = Benefits().GetTreeNodeData();
    auto isBought = [&](const std::string& id) { return Benefits().BenefitIsUnlocked(id); };
    nodes.Clear();
    connections.Clear();
    for (auto* widget : Object()->GetAllBelow<BenefitTreeNode>(true)) {
        auto record = records.Get(widget->id, nullptr);
        // A widget without a record is hidden and gets no node, which also hides the lines that
        // lead to it.
        widget->Object()->SetActive(bool(record));
        if (!record) continue;
        auto node = New<UIWindowBenefitTree_Node>();
        node->id = record->id;
        node->level = record->level;
        // Only requirements not yet bought are kept, and a repeated id is kept once, so a single
        // removal in OnSomeNodeUnlocked settles it.
        for (auto& id : record->requirements)
            if (!isBought(id) && !node->requirements.Contains(id)) node->requirements.Add(id);
        widget->color = CategoryColor(record->category);
        widget->SetLevel(record->level, record->maxLevel);
        node->Init(widget, [this](const std::string& id) { NodeClick(id); });
        widget->SetImage();
        nodes.Set(node->id, node);
    }
    // Runs after all nodes exist, since a line is shown only if both of its ends have one. Lines
    // start out pale and are strengthened below for nodes that have a level.
    for (auto* line : connectionsParent->GetAllBelow<BenefitTreeConnection>(true)) {
        auto from = GetNode(line->inNode), to = GetNode(line->outNode);
        line->Object()->SetActive(from && to);
        if (!from || !to) continue;
        line->Join(from->Object()->Rect(), to->Object()->Rect());
        line->line->SetColor({1, 1, 1, 0.4f});
        connections.Add(line);
    }
    for (auto& [id, node] : nodes)
        if (node->level > 0) UpdateConnections(node);
}
void UIFamilyBenefitTreeView::UpdateTechPoints() {
    techPoints->SetText(Player::Family()->techPoints);
    if (auto shown = infoPanel->_selectedNode) infoPanel->Show(shown);  // which may be paid for now
}
void UIFamilyBenefitTreeView::UpdateConnections(const Shared<UIWindowBenefitTree_Node>& node) {
    for (auto& each : connections) {
        // A bought node makes the lines that start from it opaque and gives the lines that lead to
        // it its own colour. A line from A to B thus turns opaque with A and takes B's colour with
        // B.
        if (each->inNode == node->id) each->line->SetAlpha(1);
        if (each->outNode == node->id) each->line->SetColor(node->obj->color);
    }
}
Color UIFamilyBenefitTreeView::CategoryColor(const std::string& category) const {
    return category == "social"       ? colorSocial
           : category == "economy"    ? colorEconomy
           : category == "leadership" ? colorLeadership
                                      : Color::Black;
}

void UIFamilyBenefitTreeView::OnBuySuccess(const std::string& id, int level) {
    auto node = nodes.Get(id, nullptr);
    if (!node) return;
    // Has to be worked out before the level is overwritten. Going from 0 to 1 opens other nodes
    // and updates lines, while going from 1 to 2 only changes the number.
    bool isFirst = node->level == 0 && level > 0;
    node->level = level;
    node->obj->SetLevel(level, 0);
    if (isFirst) {
        // The loop includes the bought node itself, which is how its own state becomes Unlocked.
        for (auto& [other, each] : nodes) each->OnSomeNodeUnlocked(id);
        UpdateConnections(node);
    }
    // Comes last, so the panel is shown again with the new level, state and balance.
    UpdateTechPoints();
}
void UIFamilyBenefitTreeView::NodeClick(const std::string& id) { infoPanel->Show(nodes[id]); }
void UIFamilyBenefitTreeView::NodeBuy(const std::string& id) { controller->As<UIWindowBenefitTree>()->NodeBuy(id); }
Ptr<BenefitTreeNode> UIFamilyBenefitTreeView::GetNode(const std::string& id) const {
    // An id without a node gives null, which LoadBenefitDatabase relies on to hide lines with a
    // missing end.
    if (auto node = nodes.Get(id, nullptr)) return node->obj;
    return nullptr;
}
void UIFamilyBenefitTreeView::ShowWindowInfo() {
    HoveringPopups::BasicInfo()
        ->Init(Words("skill_tree"), Words("tech_tree_info"), 20)
        ->Open(buttonInfo->Object()->Position(), PivotPosition::bottom);
}
