#pragma once
#include "game/alliance/war/AllianceWar.h"

class AllianceWarBoard;
class UIBuildingRender;
class UIGameButton;
class UIWindow;
class UIWindowAllianceWar;

// A base on the board: a member of either team.
class AllianceWarNode : public Component {
public:
    Ref<Label> _nr, _percent;
    List<Ref<SceneObject>> _stars;
    Ref<Image> _avatar;
    Ref<engine::MeshRenderer> _state;
    Ref<Label> _name;
    Ref<SceneObject> _attackButton;
    Ref<Label> _attacksLeft;
    Ref<SceneObject> _donateButton, _selection;
    List<Ref<Texture>> _donateAssets, _attackAssets;
    List<Ref<SceneObject>> _cores;
    Ref<SceneObject> _attackIndicator;
    int index = 0;
    Ref<SceneObject> DestructionLevel1, DestructionLevel2, DestructionLevel3;

    bool Ally = false;
    Shared<AllianceWarManager_TournamentTeamData> UserData;

    int Index() const { return index; }
    void SetIndex(int index);
    int VisualIndex() const;  // the last one is 1
    void Init(int index, bool ally);
    void RefreshData();
    void ToggleSelection(bool state);
    void ToggleAttackIndicator(bool state);
    void ShowInfo();
    void Attack();
    void Donate();
    AllianceWarBoard* Board() const { return AllianceWar::Board(); }
};

struct AllianceWarBoard_InfinityObject {  // a row that uses its objects again as it scrolls
    int amount = 0;
    float size = 0;
    int refreshSize = 0, refreshOffset = 0;
};

// The two teams as rows of bases that run away from the camera.
class AllianceWarBoard : public Component {
public:
    using InfinityObject = AllianceWarBoard_InfinityObject;

    Ref<SceneObject> _nodeParent, _nodeParentOpponent;
    Ref<AllianceWarNode> _nodeL, _nodeR, _nodeOpponentL, _nodeOpponentR;
    AllianceWarBoard_InfinityObject _infiniteNodes;
    List<Ref<SceneObject>> _nodes, _nodesOpponent;
    Ref<SceneObject> _endTiles, _prop;
    AllianceWarBoard_InfinityObject _infiniteProps;
    List<Ref<SceneObject>> _props;
    Ref<Material> _wallMaterialA, _wallMaterialB;
    Color _allyColor = Color::White, _opponentColor = Color::White;
    Ref<Camera> _camera;
    Ref<SceneObject> _cameraHolder, _cameraPivot;
    float _moveSpeed = 0;

    Vector2 _dragLimits;
    Vector3 _initialInput, _currentInput;
    Vector2 _moveVelocity;
    int _savedPosition = 0;
    bool _dampen = false, IsDragging = false;
    Ref<AllianceWarNode> SelectedNode;

    void Init();
    void OnFrame() override;
    void ReadInput();
    void RefreshContent(bool force);
    void RefreshElements(const AllianceWarBoard_InfinityObject& row, const List<Ref<SceneObject>>& objects,
                         bool refreshData, int dataCount);
    void RefreshNodes(bool forceUIRefresh = false);
    void SetNodeSelection(AllianceWarNode* node);
    void ClearNodeSelection();
    void FocusOnNode(int index, const Shared<AllianceWarManager_SavedSelectionData>& data);
    void ShowAlliedSide();
    void ShowOpponentSide();
    void SetCameraAngle(float x, float y, float z);
    bool HasPreviousNode() const;
    bool HasNextNode() const;
    void PreviousNode();
    void NextNode();
    bool IsInputOverUI() const;
    Vector3 ActualInputPosition() const;
    UIWindowAllianceWar* WarUI() const;
};

// The scene "Family war", shown over the home base.
class AllianceWarScene : public Component {
public:
    static constexpr const char* SceneName = "Family war";
    Ref<AllianceWarBoard> board;
    static Ref<AllianceWarScene> Instance;
    static bool worldIsLoading;

    void OnCreated() override;
    static void LoadScene(const std::string& warId, bool withoutBlackout, UIWindow* from = nullptr);
    static void SetThingsThatNeedToBeSet();
    void Initialize(UIWindow* fallback);
    static void UnloadScene();
};

// What the war's window says about the selected base.
class UIAllianceWarNodeInfo : public Component {
public:
    Ref<Label> _username;
    Ref<Image> _avatar, _avatarFrame;
    Ref<Label> _progress;
    List<Ref<SceneObject>> _stars;
    List<Ref<Image>> _arrows;
    Ref<Image> _baseImage, _base2Image, _accentImage;
    Ref<UIBuildingRender> _building;
    Ref<SceneObject> _lootContainer;
    Ref<Label> _cashLoot, _energyLoot;
    Ref<SceneObject> _attacksContainer;
    Ref<Label> _attacksSpent;
    Color _allybase = Color::White, _allyAccent = Color::White;
    Ref<Sprite> _allyArrow;
    Color _opponentBase = Color::White, _opponentAccent = Color::White;
    Ref<Sprite> _opponentArrow;
    Ref<UIGameButton> leftButton, rightButton;

    void Init();
};
