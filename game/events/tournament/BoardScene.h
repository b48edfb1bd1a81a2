#pragma once
#include "game/Game.h"

class SimpleUITimer;
class UIWindow;
namespace SoloTournament {
class Board;
class BoardPlayerNode;
struct TournamentModel_User;
}  // namespace SoloTournament

namespace SoloTournament {
// The scene that shows the tournament. It is loaded beside the main one.
class BoardScene : public Component {
public:
    static constexpr const char* currentScene = "Solo tournament";
    static Ref<BoardScene> Instance;

    Ref<SoloTournament::Board> board;

    static void Load(bool withoutBlackout, Ptr<UIWindow> from = nullptr);
    static void Unload();
    static void SetThingsThatNeedToBeSet();
    void Initialize(Ptr<UIWindow> fallback);

    void OnCreated() override;
};

// A spiral of hexagonal tiles with a node for every player.
class Board : public Component {
public:
    Ref<SceneObject> backgroundVinjet, tileHolder, decorTopLeft, decorBottomRight, tile;
    Ref<BoardPlayerNode> playerNode, enemyNode;  // templates
    Ref<Camera> _camera;
    Ref<SceneObject> _cameraHolder, _cameraPivot;
    float _moveSpeed = 0;
    Vector2 _dragLimits;
    List<Ref<SceneObject>> _emptyTiles;
    Map<int, List<Ref<SceneObject>>> _emptyTileSets;
    List<Ref<BoardPlayerNode>> _nodes;
    int _radius = 0;
    Vector3 _initialInput, _currentInput;
    Vector2 _moveVelocity;
    int _savedPosition = 0;
    bool _dampen = false;
    bool IsDragging = false;
    Ref<BoardPlayerNode> SelectedNode;

    void Init(int players);
    void RefreshNodes();
    void SetNodeSelection(Ptr<BoardPlayerNode> node);
    void SetNodeSelection(const std::string& id);
    void NextNode();
    void PreviousNode();
    void ClearNodeSelection();
    void FocusOnNode(Ptr<BoardPlayerNode> node);
    void TournamentStartAnimation();
    void SetCameraZoom(float to, float speed, float delay);  // `speed`: seconds
    void ReadInput();

    void OnFrame() override;
};

class BoardPlayerNode : public Component {
public:
    Ref<Label> _nr, _percent, _attacksMade, _name, _attacksLeft;
    List<Ref<SceneObject>> _stars, _cores, _destructionLevels;
    Ref<SceneObject> _attackButton, _selection, _attackIndicator, _attackResults;
    Ref<engine::Renderer> _state;
    Ref<ParticleSystem> _revealEffect;
    Shared<TournamentModel_User> Data;

    void Init(const Shared<TournamentModel_User>& data);
    void Refresh();
    void ToggleSelection(bool state);
    void ToggleAttackIndicator(bool state);
    void ShowInfo();
    void Attack();
    void ShowRevealEffect();
    bool IsThisPlayer() const;

    void OnEnabled() override;
    void OnDisabled() override;
};

class CountdownBanner : public Component {
public:
    Ref<Label> timerLabel;
    Ref<SimpleUITimer> timer;

    void Initialize();
    void SetTimer();

    void OnEnabled() override;
    void OnDisabled() override;
};
}  // namespace SoloTournament
