/*
 * Declares the scrolling war board and the scene component that owns access to it. The board keeps
 * two lists of reused base objects, one for each team, and a third of scenery; their position in a
 * list says nothing about the member they show. The scene is reached through a static Instance,
 * set when it is created and cleared by UnloadScene.
 */
#pragma once
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/Boards.h"

class AllianceWarNode;
class UIWindow;
class UIWindowAllianceWar;

struct AllianceWarBoard_InfinityObject {  // a row that uses its objects again as it scrolls
    // How many objects the row has at most. A reused object moves by amount places, which is
    // amount * size in distance.
    int amount = 0;
    float size = 0;
    // An object is moved once it is more than refreshSize away from the camera's rounded z less
    // refreshOffset.
    int refreshSize = 0, refreshOffset = 0;
};

// The two teams as rows of bases that run away from the camera.
class AllianceWarBoard : public DraggedBoard {
public:
    using InfinityObject = AllianceWarBoard_InfinityObject;

    Ref<SceneObject> _nodeParent, _nodeParentOpponent;
    // Templates for odd (L) and even (R) places; FillRow copies them.
    Ref<AllianceWarNode> _nodeL, _nodeR, _nodeOpponentL, _nodeOpponentR;
    AllianceWarBoard_InfinityObject _infiniteNodes;
    List<Ref<SceneObject>> _nodes, _nodesOpponent;
    Ref<SceneObject> _endTiles, _prop;
    AllianceWarBoard_InfinityObject _infiniteProps;
    List<Ref<SceneObject>> _props;
    Ref<Material> _wallMaterialA, _wallMaterialB;
    Color _allyColor = Color::White, _opponentColor = Color::White;
    // The lowest z of the camera holder in x and the highest in y.
    Vector2 _dragLimits;
    // The camera's z as last rounded; while it stays the same, the rows are not checked.
    int _savedPosition = 0;
    // Refers to a reusable object, so scrolling can change the member behind it.
    Ref<AllianceWarNode> SelectedNode;

    void Init();
    void OnFrame() override;
    void RefreshContent(bool force);
    void RefreshElements(const AllianceWarBoard_InfinityObject& row, const List<Ref<SceneObject>>& objects,
                         bool refreshData, int dataCount);
    void RefreshNodes(bool forceUIRefresh = false);
    void SetNodeSelection(Ptr<AllianceWarNode> node);
    void ClearNodeSelection() override;
    void FocusOnNode(int index, const Shared<AllianceWarManager_SavedSelectionData>& data);
    void ShowAlliedSide();
    void ShowOpponentSide();
    void SetCameraAngle(float x, float y, float z);
    bool HasPreviousNode() const;
    bool HasNextNode() const;
    void PreviousNode();
    void NextNode();
    Ptr<UIWindowAllianceWar> WarUI() const;
};

// The scene "Family war", shown over the home base.
class AllianceWarScene : public Component {
public:
    static constexpr const char* SceneName = "Family war";
    Ref<AllianceWarBoard> board;
    static Ref<AllianceWarScene> Instance;
    static Session<bool> worldIsLoading;

    void OnCreated() override;
    static void LoadScene(const std::string& warId, bool withoutBlackout, Ptr<UIWindow> from = nullptr);
    static void SetThingsThatNeedToBeSet();
    void Initialize(Ptr<UIWindow> fallback);
    static void UnloadScene();
};
