/*
 * Declares the tournament's scene, its hexagonal board and the nodes of the players on it. The
 * scene's static calls load and unload it, and its instance owns the way into the board. The board
 * creates the nodes from two templates, keeps the selection and moves the camera, while a node
 * shows one user and passes presses back to the board. Init has to run before nodes are refreshed
 * or selected.
 */
#pragma once
#include "game/alliance/war/Boards.h"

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
    // Set when the scene's object is created and emptied by Unload; null means there is nothing to
    // unload.
    static Ref<BoardScene> Instance;

    Ref<SoloTournament::Board> board;

    // `from` is the window that leads on to the tournament's own; without it that one is simply
    // opened.
    static void Load(bool withoutBlackout, Ptr<UIWindow> from = nullptr);
    static void Unload();
    static void SetThingsThatNeedToBeSet();
    void Initialize(Ptr<UIWindow> fallback);

    void OnCreated() override;
};

// A spiral of hexagonal tiles with a node for every player.
class Board : public DraggedBoard {
public:
    Ref<SceneObject> backgroundVinjet, tileHolder, decorTopLeft, decorBottomRight, tile;
    Ref<BoardPlayerNode> playerNode, enemyNode;  // templates
    // Every tile from the middle outwards, including those under nodes. The opening animation
    // relies on this order.
    List<Ref<SceneObject>> _emptyTiles;
    Map<int, List<Ref<SceneObject>>> _emptyTileSets;  // by ring
    List<Ref<BoardPlayerNode>> _nodes;                // the player's first
    // The number of the last ring. It limits how far the view can be dragged and sets the scale of
    // the background.
    int _radius = 0;
    float _zoom = 37;  // the focal length on a wide screen
    // Stays set when the selection is cleared, so look at the node's own mark to learn whether it
    // is shown as selected.
    Ref<BoardPlayerNode> SelectedNode;

    void Init(int players);
    // Call it when the tournament data has changed; it also updates the selected node's button and
    // the cached opponent id.
    void RefreshNodes();
    void SetNodeSelection(Ptr<BoardPlayerNode> node);
    void SetNodeSelection(const std::string& id);
    // Goes round from the last node to the first, as PreviousNode does the other way.
    void NextNode() { SelectBeside(1); }
    void PreviousNode() { SelectBeside(-1); }
    void ClearNodeSelection() override;
    void FocusOnNode(Ptr<BoardPlayerNode> node);
    void TournamentStartAnimation();
    // Changes _zoom over time; the camera takes it up in OnFrame. A new call replaces one that is
    // waiting or running.
    void SetCameraZoom(float to, float speed, float delay);  // `speed`: seconds

    void OnFrame() override;

private:
    void Clear();
    void AddNode(Ptr<BoardPlayerNode> sample, const Vector3& place);
    void SelectBeside(int direction);
    void RaiseTiles();
    void RevealNode(int index, float seconds);
};

// One player's place on the board. Which user it shows can change with a refresh, so keep the
// user's id rather than the node.
class BoardPlayerNode : public BoardBase {
public:
    Ref<Label> _attacksMade;
    List<Ref<SceneObject>> _destructionLevels;
    Ref<SceneObject> _attackResults;
    Ref<ParticleSystem> _revealEffect;
    Shared<TournamentModel_User> Data;

    void Init(const Shared<TournamentModel_User>& data);
    // Draws the same user again, for changes made inside the shared data.
    void Refresh() { Init(Data); }
    void ToggleSelection(bool state);
    void ToggleAttackIndicator(bool state) { _attackIndicator->SetActive(state); }
    void ShowInfo();
    void Attack();
    void ShowRevealEffect();
    bool IsThisPlayer() const;
    Ptr<DraggedBoard> OwnBoard() const override;
};
}  // namespace SoloTournament
