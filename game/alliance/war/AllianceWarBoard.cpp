/*
 * Runs the war map: two rows of bases along which the camera slides, and the scene that holds
 * them. LoadScene brings the scene in; its callback then switches the game over and calls
 * Initialize, which fills the board before the war's window opens. From then on OnFrame moves the
 * camera by the drag velocity, and RefreshElements carries objects that fall out of view to the
 * other end of their row, so a limited set of objects can stand for a longer team. Selecting a
 * base changes SelectedNode, the camera, the wall colour and the window together.
 */
#include "game/alliance/war/AllianceWarBoard.h"

#include "game/account/Audio.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/PopupAllianceWarReplays.h"
#include "game/alliance/war/UIWindowAllianceWar.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/runtime/Fader.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/hud/UIGameTopBar.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/windows/UISingletonManager.h"

FIELDS(AllianceWarBoard_InfinityObject, amount, size, refreshSize, refreshOffset)
FIELDS(AllianceWarBoard, BASE(DraggedBoard), _nodeParent, _nodeParentOpponent, _nodeL, _nodeR, _nodeOpponentL,
       _nodeOpponentR, _infiniteNodes, _nodes, _nodesOpponent, _endTiles, _prop, _infiniteProps, _props, _wallMaterialA,
       _wallMaterialB, _allyColor, _opponentColor)
OPERATIONS(AllianceWarBoard, ShowAlliedSide, ShowOpponentSide, PreviousNode, NextNode)
FIELDS(AllianceWarScene, board)

Ref<AllianceWarScene> AllianceWarScene::Instance;
Session<bool> AllianceWarScene::worldIsLoading;

// Shared by the slide in FocusOnNode and the turn in SetCameraAngle. SetNodeSelection starts both
// at once, so they also end together.
static constexpr float TurnSeconds = 0.25f;

// ---- The rows ------------------------------------------------------------------------------------------------------

static Vector3 PlaceInRow(const AllianceWarBoard_InfinityObject& row, int place) {
    return {0, 0, row.size * float(place)};
}
static Ptr<AllianceWarNode> NodeOf(const Ref<SceneObject>& object) { return object->Get<AllianceWarNode>(); }

// Adds only what the row lacks: the loop starts at the current count, so a repeated call with the
// same team does nothing. The row never grows past _infiniteNodes.amount; members beyond that are
// reached by scrolling. With 30 members and an amount of 12, objects 0 to 11 are made.
static void FillRow(AllianceWarBoard& board, bool ally, int members) {
    Ptr<SceneObject> parent = ally ? board._nodeParent : board._nodeParentOpponent;
    Ptr<AllianceWarNode> odd = ally ? board._nodeL : board._nodeOpponentL,
                         even = ally ? board._nodeR : board._nodeOpponentR;
    auto& nodes = ally ? board._nodes : board._nodesOpponent;
    for (int i = nodes.Count(); i < std::min(members, board._infiniteNodes.amount); i++) {
        // The two templates alternate by place: even places copy _nodeR or _nodeOpponentR, odd
        // ones _nodeL or _nodeOpponentL.
        auto object = (i % 2 ? odd : even)->Object()->Copy(parent);
        object->SetActive(true);
        object->SetLocalPosition(PlaceInRow(board._infiniteNodes, i));
        for (auto canvas : object->GetAllBelow<Canvas>()) canvas->SetCamera(board._camera);
        nodes.Add(object);
        // Comes after the copy is placed and listed; it gives the base its side first and its
        // member second, since the side decides which team the index is looked up in.
        object->Get<AllianceWarNode>()->Init(i, ally);
    }
}

// The opponent may be chosen while the board is looked at.
static void FillRows(AllianceWarBoard& board) {
    auto war = AllianceWar::WarData();
    int own = war ? war->team.Count() : 0, others = war ? war->opponent->team.Count() : 0;
    // The longer team sets the limit, so both rows can be scrolled to their end. With a size of 4
    // and teams of 10 and 8 the camera may go from 0 to 40, one place past the last base at 36.
    board._dragLimits = {0, board._infiniteNodes.size * float(std::max(own, others))};
    FillRow(board, true, own);
    FillRow(board, false, others);
}

// Needs the war's data for a filled board; without it both rows stay empty and the camera goes to
// place 0. The props, unlike the bases, are copied without a check for existing ones, so this is
// meant to run once for each board.
void AllianceWarBoard::Init() {
    constexpr int longRow = 50;
    constexpr float longRowOffset = 2.75f;
    int own = AllianceWar::WarData() ? AllianceWar::WarData()->team.Count() : 0;
    FillRows(*this);
    for (int i = 0; i < _infiniteProps.amount; i++) {
        auto prop = _prop->Copy(_prop->Parent());
        prop->SetLocalPosition(PlaceInRow(_infiniteProps, i));
        _props.Add(prop);
    }
    // Hidden only after the copying, because the copies are not switched on one by one as the
    // bases are.
    _prop->SetActive(false);
    // The end tiles stand one place behind the last allied base: 10 members at a size of 4 put
    // them at 40. Only their x is kept from the scene. From 50 members on they are pulled 2.75
    // closer.
    auto end = PlaceInRow(_infiniteNodes, own);
    if (own >= longRow) end.z -= longRowOffset;
    end.x = _endTiles->Position().x;
    _endTiles->SetPosition(end);
    ShowAlliedSide();
    // Taking the saved selection also clears it, so a base chosen before a fight is selected again
    // once and not at each later visit.
    auto selection =
        std::exchange<Shared<AllianceWarManager_SavedSelectionData>>(AllianceWarManager::SavedNodeSelection, nullptr);
    // With nothing saved, the camera goes to the last allied base without selecting it. For 10
    // members that is index 9, the one numbered 1.
    if (!selection)
        selection = New<AllianceWarManager_SavedSelectionData>(
            AllianceWarManager_SavedSelectionData{std::max(0, own - 1), true, true});
    FocusOnNode(selection->index, selection);
}

// Moves the camera by one frame of velocity and keeps it within the drag limits. A negative
// velocity moves it forward, to a higher z. The rows are checked only when the rounded position
// changes, or when force is set because the rows themselves or the place of the camera changed at
// once.
void AllianceWarBoard::RefreshContent(bool force) {
    auto place = _cameraHolder->LocalPosition();
    place.z = Clamp(place.z - _moveVelocity.y, _dragLimits.x, _dragLimits.y);
    _cameraHolder->SetLocalPosition(place);
    int position = ToInt(RoundHalfEven(place.z));
    if (position == _savedPosition && !force) return;
    _savedPosition = position;
    auto war = AllianceWar::WarData();
    RefreshElements(_infiniteProps, _props, false, 0);
    RefreshElements(_infiniteNodes, _nodes, true, war ? war->team.Count() : 0);
    RefreshElements(_infiniteNodes, _nodesOpponent, true, war ? war->opponent->team.Count() : 0);
}

// Whatever has left the view on one side comes back on the other, as somebody else.
void AllianceWarBoard::RefreshElements(const AllianceWarBoard_InfinityObject& row,
                                       const List<Ref<SceneObject>>& objects, bool refreshData, int dataCount) {
    // An object may lie up to refreshSize on either side of this edge before it is moved.
    float edge = float(_savedPosition - row.refreshOffset), reach = float(row.refreshSize);
    auto isBehind = [&](const Ref<SceneObject>& object) { return object->Position().z + reach < edge; };
    auto isAhead = [&](const Ref<SceneObject>& object) { return object->Position().z - reach > edge; };
    // Shifts an object by whole places and, for a base, by as many members. It refuses when that
    // index would fall outside the team, so at both ends of a row the objects stay where they are.
    // The props have no such limit.
    auto move = [&](const Ref<SceneObject>& object, int by) {
        if (refreshData) {
            int index = NodeOf(object)->index + by;
            if (index < 0 || index >= dataCount) return false;
            NodeOf(object)->SetIndex(index);
        }
        object->SetPosition(object->Position() + PlaceInRow(row, by));
        return true;
    };
    // One pass is not enough when the camera has jumped by more than a row's length, so passes
    // repeat while a moved object is still out of view. A refused move does not ask for another
    // pass, which lets the loop end at the edge of a team.
    bool again = true;
    while (std::exchange(again, false))
        for (auto& object : objects) {
            // Goes by the direction of travel; at rest both directions are allowed, as after a
            // slide by FocusOnNode. With amount 8, size 4, refreshSize 16 and the edge at 30, the
            // base at z 12 is behind, as 12 + 16 is below 30. It goes to 44 and from index 3 to
            // 11, provided the team has 12 members.
            if (isBehind(object) && _moveVelocity.y <= 0) {
                if (!move(object, row.amount)) continue;
                again |= isBehind(object);
            }
            if (isAhead(object) && _moveVelocity.y >= 0 && move(object, -row.amount)) again |= isAhead(object);
        }
}

// Brings the board up to date with new war data without moving the camera. New opponent bases
// start at the first places, so the forced refresh carries them to where the camera is.
void AllianceWarBoard::RefreshNodes(bool forceUIRefresh) {
    int known = _nodesOpponent.Count();
    FillRows(*this);
    if (_nodesOpponent.Count() > known) RefreshContent(true);
    // Setting the same index again makes each base fetch its member anew from the current team
    // list.
    for (auto* nodes : {&_nodes, &_nodesOpponent})
        for (auto& node : *nodes) NodeOf(node)->SetIndex(NodeOf(node)->index);
    // Keeps the highlight as it is, but works out again which buttons the selected base may show.
    if (SelectedNode) SelectedNode->ToggleSelection(SelectedNode->_selection->IsSelfActive());
    if (auto view = forceUIRefresh ? WarUI()->ViewInstance<UIAllianceWarView>() : nullptr) view->InitWarInfo();
}

// ---- The selection -------------------------------------------------------------------------------------------------

void AllianceWarBoard::SetNodeSelection(Ptr<AllianceWarNode> node) {
    SelectedNode = node;
    ClearNodeSelection();
    // Without saved data the end of the slide selects nothing; otherwise the selection would start
    // itself again each time.
    FocusOnNode(node->index, nullptr);
    if (auto sound = Database::Audio()->AllianceWarSelectNode) sound->Play(-1);
    node->Ally ? ShowAlliedSide() : ShowOpponentSide();
    node->ToggleSelection(true);
    if (auto view = WarUI()->ViewInstance<UIAllianceWarView>()) view->ToggleNodeInfo(true);
}
// Takes away the highlights and the info but leaves SelectedNode set, so a caller must not read it
// as a sign that something is highlighted.
void AllianceWarBoard::ClearNodeSelection() {
    for (auto* nodes : {&_nodes, &_nodesOpponent})
        for (auto& node : *nodes) NodeOf(node)->ToggleSelection(false);
    if (auto view = WarUI()->ViewInstance<UIAllianceWarView>()) view->ToggleNodeInfo(false);
}

void AllianceWarBoard::FocusOnNode(int index, const Shared<AllianceWarManager_SavedSelectionData>& data) {
    // Left-over drag velocity would push the camera off the slide in RefreshContent, and would
    // also restrict RefreshElements to one direction.
    _moveVelocity = {};
    Tweens::Cancel(_cameraHolder);
    Tweens::MoveLocalZ(_cameraHolder, _infiniteNodes.size * float(index), TurnSeconds)
        .Easing(engine::Ease::SineOut)
        .Owner(this)
        .OnComplete([this, data] {
            // The rows must catch up with the camera first: only then can an object carry the
            // index that is searched for below. If none does, nothing is selected.
            RefreshContent(true);
            if (!data || data->ignoreSelection) return;
            for (auto& object : data->ally ? _nodes : _nodesOpponent)
                if (auto node = NodeOf(object); node->index == data->index) return SetNodeSelection(node);
        });
}

bool AllianceWarBoard::HasPreviousNode() const { return SelectedNode && SelectedNode->index > 0; }
bool AllianceWarBoard::HasNextNode() const {
    auto war = AllianceWar::WarData();
    if (!SelectedNode || !war) return false;
    return SelectedNode->index + 1 < (SelectedNode->Ally ? war->team : war->opponent->team).Count();
}
// The nearest of the same side, in that direction.
static void SelectBeside(AllianceWarBoard& board, int direction) {
    Ptr<AllianceWarNode> selected = board.SelectedNode, nearest;
    if (!selected) return;
    for (auto& object : selected->Ally ? board._nodes : board._nodesOpponent) {
        auto node = NodeOf(object);
        int distance = (node->index - selected->index) * direction;
        if (distance > 0 && (!nearest || distance < (nearest->index - selected->index) * direction)) nearest = node;
    }
    if (nearest) board.SetNodeSelection(nearest);
}
void AllianceWarBoard::PreviousNode() { SelectBeside(*this, -1); }
void AllianceWarBoard::NextNode() { SelectBeside(*this, 1); }

// ---- The view ------------------------------------------------------------------------------------------------------

static void Tint(AllianceWarBoard& board, const Color& color) {
    if (board._wallMaterialA) board._wallMaterialA->SetColor("_BaseColor", color);
    if (board._wallMaterialB) board._wallMaterialB->SetColor("_Material_Color", color);
}
// Held upright there is only room for the other side, too, when the view hardly turns away from it.
static float TurnToSide(const Camera& eye) { return eye.Aspect() < 1 ? 5 : 15; }
void AllianceWarBoard::ShowAlliedSide() {
    Tint(*this, _allyColor);
    SetCameraAngle(0, TurnToSide(*_camera), 0);
}
void AllianceWarBoard::ShowOpponentSide() {
    Tint(*this, _opponentColor);
    SetCameraAngle(0, -TurnToSide(*_camera), 0);
}
void AllianceWarBoard::SetCameraAngle(float x, float y, float z) {
    Tweens::Cancel(_cameraPivot);
    Tweens::RotateLocal(_cameraPivot, {x, y, z}, TurnSeconds).Easing(engine::Ease::SineOut);
}

// A screen held upright sees a base of each side, too.
static void FitView(Camera& eye) {
    constexpr float usual = 32, halfWidth = 0.34f;
    // Widens the vertical angle on narrow screens so that the horizontal view does not fall below
    // a fixed width. An aspect of 0.5 gives 2 * atan(0.68), about 68 degrees; at 16:9 the result
    // is about 22, so the usual 32 holds.
    eye.fieldOfView = std::max(usual, 2 * std::atan(halfWidth / eye.Aspect()) * RadiansToDegrees);
}
// The velocity is damped before RefreshContent uses it. The factor applies per frame, not per
// second: after 20 frames about 36 percent is left.
void AllianceWarBoard::OnFrame() {
    FitView(*_camera);
    ReadInput();
    if (_dampen) _moveVelocity = _moveVelocity * 0.95f;
    RefreshContent(false);
}
Ptr<UIWindowAllianceWar> AllianceWarBoard::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

// ---- The scene -----------------------------------------------------------------------------------------------------

void AllianceWarScene::OnCreated() { Instance = this; }

// Remembers the war id for Initialize, which reads it when the scene is there, and blocks home
// camera input meanwhile.
void AllianceWarScene::LoadScene(const std::string& warId, bool withoutBlackout, Ptr<UIWindow> from) {
    if (worldIsLoading) return;
    if (!AllianceWar::GetAllianceWarData(warId)) {  // it ended during a visit or replay
        AllianceWar::lastReplayClicked = "";
        return;
    }
    AllianceWar::lastOpenedWar = warId;
    worldIsLoading = true;
    HudManager::Instance->DisableAll();
    SimpleCamera::Instance->inputAllowed = false;
    if (SceneLoader::SceneIsLoaded(SceneName)) return Velmo::Game::ToggleMainGameCamera(false, false);
    auto show = [withoutBlackout, from = Ref<UIWindow>(from)] {
        if (!withoutBlackout && Fader::instance) Fader::instance->FadeIn(1);
        SetThingsThatNeedToBeSet();
        Instance->Initialize(from);
    };
    SceneLoader::LoadScene(SceneName, show, withoutBlackout);
}

// Runs when the scene has loaded, before Initialize; it ends the loading state that makes
// LoadScene turn down further requests.
void AllianceWarScene::SetThingsThatNeedToBeSet() {
    worldIsLoading = false;
    Velmo::Game::ToggleMainGameCamera(false, false);
    HudManager::Instance->DisableAll();
    DraggedBoard::ShowHome(false);
    if (EffectRenderers::instance) EffectRenderers::instance->DisableAll();
    MusicManager::PlayNewBackground(MusicType::AllianceWarMap);
}
// The board comes first, but a saved base is selected only when its slide ends, after the window
// has been fetched and set up here. A caller's window leads on to the war window through GoTo.
void AllianceWarScene::Initialize(Ptr<UIWindow> fallback) {
    board->Init();
    auto window = GameUI::GetWindow<UIWindowAllianceWar>();
    window->Init(AllianceWar::lastOpenedWar);
    fallback ? fallback->GoTo(window, fallback) : window->Open();
    // Reopens the list of replays after one was watched. Clearing the id afterwards keeps it from
    // opening at the next visit.
    if (!AllianceWar::lastReplayClicked.empty()) GameUI::OpenWindow<PopupAllianceWarReplays>();
    AllianceWar::lastReplayClicked = "";
    NotificationRegistry::Instance->OnOpenedAllianceWar(AllianceWar::lastOpenedWar);
}
// Gives the screen and the input back to the home base. A cleared Instance marks the board as
// gone, so a second call does nothing.
void AllianceWarScene::UnloadScene() {
    if (!Instance) return;
    Instance = nullptr;
    Velmo::Game::ToggleMainGameCamera(true, false);
    Velmo::Game::Instance->UISingleton->SetDefaultCanvas(false);
    SceneLoader::UnloadScene(SceneName);
    SimpleCamera::Instance->inputAllowed = true;
    if (UIGameTopBar::instance) UIGameTopBar::instance->OnManageVisibility(false, false);
    UIWindow::DisableRenderersStatic();
    DraggedBoard::ShowHome(true);
}
