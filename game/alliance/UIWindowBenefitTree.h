/*
 * Declares the window for a family's tree of benefits in three layers: the window is the entry for
 * other code, the view owns the nodes by id and the connections between them, and the bubble shows
 * one chosen node and offers to buy it. NodeBuy, OnBuySuccess and UpdateTechPoints stand with the
 * same arguments on window and view. Nodes are held by Shared in both the view's map and the
 * bubble, so both can point to one object and see the same level and state.
 */
#pragma once
#include "game/alliance/BenefitTree.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIButton;
class UIFamilyFlag;
class UIGameButton;

struct UIWindowBenefitTree_NodeData {
    std::string id;
    List<std::string> requirements;
    std::string category;
    int level = 0, maxLevel = 0;
};
struct UIWindowBenefitTree_Node {
    std::string id;
    int level = 0;

    Ref<BenefitTreeNode> obj;
    // Hidden until SetState gives it another state, so a node that was never set up counts as
    // hidden.
    UnlockState state = UnlockState::Hidden;
    List<std::string> requirements;  // not yet bought

    UnlockState State() const { return state; }
    void SetState(UnlockState state);
    // An empty list counts as done, so a node that asks for nothing passes at once.
    bool RequirementsDone() const { return requirements.Count() == 0; }
    void Init(Ptr<BenefitTreeNode> widget, std::function<void(std::string)> onClick);
    void OnSomeNodeUnlocked(const std::string& otherId);
    void Unlock();
};

// A family's tree of benefits.
class UIWindowBenefitTree : public UIWindow {
public:
    using NodeData = UIWindowBenefitTree_NodeData;
    using Node = UIWindowBenefitTree_Node;

    UIWindowBenefitTree() { viewAssetPath = "ui/alliance/UIFamilyBenefitTreeView"; }
    void Open() override;
    void RefreshForChanges() override;
    void NodeBuy(const std::string& id);
    void OnBuySuccess(const std::string& id, int level);
    void UpdateTechPoints();
};

// What the touched benefit does, now and after the next level.
class UIBubbleBenefitInfo : public Component {
public:
    Ref<UIRect> _Highlight;
    Ref<Label> _txtTitle, _txtStats, _txtDescription, _txtLevel, _txtPrice;
    Ref<UIButton> _btnBuy;

    std::string _currentId;
    // Shares ownership with the view's map, so the node stays alive here even if the map drops it.
    Shared<UIWindowBenefitTree_Node> _selectedNode;

    void Show(const Shared<UIWindowBenefitTree_Node>& node);
    void Hide();
    void InitInfo(const std::string& id, int level, UnlockState state);
    // Static, so it has no access to the selected node: the id and both levels have to be passed
    // in.
    static std::string GenerateStatString(const std::string& id, int levelA, int levelB);
    void OnBuy();
};

class UIFamilyBenefitTreeView : public UIView {
public:
    Ref<UIGameButton> buttonInfo;
    Ref<SceneObject> connectionsParent;
    Ref<UIBubbleBenefitInfo> infoPanel;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> familyName, techPoints;
    Color colorSocial = Color::White, colorEconomy = Color::White, colorLeadership = Color::White;

    Map<std::string, Shared<UIWindowBenefitTree_Node>> nodes;
    List<Ref<BenefitTreeConnection>> connections;

    void OnOpen() override;
    void Refresh();
    void LoadBenefitDatabase();
    void UpdateTechPoints();
    void OnBuySuccess(const std::string& id, int level);
    void UpdateConnections(const Shared<UIWindowBenefitTree_Node>& node);
    Color CategoryColor(const std::string& category) const;
    void NodeClick(const std::string& id);
    void NodeBuy(const std::string& id);
    Ptr<BenefitTreeNode> GetNode(const std::string& id) const;
    void ShowWindowInfo();
};
