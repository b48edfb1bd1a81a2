/*
 * Loads the tournament's scene beside the main one, lays out a hexagonal board and runs its
 * selection, camera and opening animation. Load turns off the main HUD and camera; once the scene
 * is there, its instance builds the board and opens the window. The layout puts the player's node
 * in the middle at index 0 and opponents on rings around it, and RefreshNodes fills them from the
 * tournament data. Selecting a node also changes the controller's cached opponent id and the node
 * info in the window's view. Zoom and drag speed are stored values that OnFrame applies.
 */
#include "game/events/tournament/BoardScene.h"

#include "engine/platform/Haptics.h"
#include "game/account/Audio.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Fader.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UISoloTournamentWindow.h"
#include "game/hud/UIGameTopBar.h"
#include "game/hud/UIWindowValidate.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/WorldLoader.h"

namespace SoloTournament {
FIELDS(BoardScene, board)
FIELDS(Board, BASE(DraggedBoard), backgroundVinjet, tileHolder, decorTopLeft, decorBottomRight, tile, playerNode,
       enemyNode)
FIELDS(BoardPlayerNode, BASE(BoardBase), _attacksMade, _destructionLevels, _attackResults, _revealEffect)
OPERATIONS(BoardPlayerNode, ShowInfo, Attack)

using engine::Ease;
using engine::Haptic;

static Ptr<UISoloTournamentWindow> Window() { return GameUI::GetWindow<UISoloTournamentWindow>(); }
// The sound needs a board, so effects that are still running after the board is gone only vibrate.
static void Feel(Haptic haptic, Ptr<AudioData> sound = nullptr) {
    engine::Haptics::Play(haptic);
    if (auto board = TournamentController::Board(); board && sound) sound->Play(-1);
}

// ---- The scene -----------------------------------------------------------------------------------------------------

Ref<BoardScene> BoardScene::Instance;
void BoardScene::OnCreated() { Instance = this; }

void BoardScene::Load(bool withoutBlackout, Ptr<UIWindow> from) {
    if (!TournamentController::Data()) return;  // it ended during a replay
    HudManager::Instance->DisableAll();
    SimpleCamera::Instance->inputAllowed = false;
    // If the scene is still loaded, only the camera is switched over; the board isn't built again
    // and no window is opened.
    if (SceneLoader::SceneIsLoaded(currentScene)) return Velmo::Game::ToggleMainGameCamera(false, false);
    // Runs when loading is done. `from` is held as a Ref because that window may go away in the
    // meantime.
    auto show = [withoutBlackout, from = Ref<UIWindow>(from)] {
        if (!withoutBlackout && Fader::instance) Fader::instance->FadeIn(1);
        SetThingsThatNeedToBeSet();
        // OnCreated has set Instance by now, which is why this waits for the loaded scene.
        Instance->Initialize(from);
    };
    SceneLoader::LoadScene(currentScene, show, withoutBlackout);
}
void BoardScene::SetThingsThatNeedToBeSet() {
    Velmo::Game::ToggleMainGameCamera(false, false);
    HudManager::Instance->DisableAll();
    DraggedBoard::ShowHome(false);
    if (EffectRenderers::instance) EffectRenderers::instance->DisableAll();
    MusicManager::PlayNewBackground(MusicType::SoloTournamentMapTheme);
}
void BoardScene::Initialize(Ptr<UIWindow> fallback) {
    // The configured number of players includes the player.
    board->Init(TournamentController::ConfigData()->config->players);
    fallback ? fallback->GoTo(Window(), fallback) : Window()->Open();
}
void BoardScene::Unload() {
    // Instance is cleared right after this check, so a second call does nothing and the main
    // camera and input aren't switched again.
    if (!Instance) return;
    Instance = nullptr;
    Velmo::Game::ToggleMainGameCamera(true, false);
    Velmo::Game::Instance->UISingleton->SetDefaultCanvas(false);
    SceneLoader::UnloadScene(currentScene);
    SimpleCamera::Instance->inputAllowed = true;
    if (UIGameTopBar::instance) UIGameTopBar::instance->OnManageVisibility(false, false);
    UIWindow::DisableRenderersStatic();
    DraggedBoard::ShowHome(true);
}

// ---- Tiles and nodes -----------------------------------------------------------------------------------------------

void Board::Clear() {
    // This list holds the tiles of every ring as well as the middle one, so the sets by ring only
    // need clearing.
    for (auto& tile : _emptyTiles) tile->Destroy();
    for (auto& node : _nodes) node->Object()->Destroy();
    _emptyTiles.Clear();
    _emptyTileSets.Clear();
    _nodes.Clear();
    SelectedNode = nullptr;
}
// The copy goes beside its template and its canvases get the board's camera. The order of the
// calls fixes the index: the first node is the player's.
void Board::AddNode(Ptr<BoardPlayerNode> sample, const Vector3& place) {
    auto node = SceneObject::CopyOf(sample, sample->Object()->Parent());
    node->Object()->SetActive(true);
    node->Object()->SetLocalPosition(place);
    for (auto canvas : node->Object()->GetAllBelow<Canvas>()) canvas->SetCamera(_camera);
    _nodes.Add(node);
}

// Rings around the middle. Opponents stand on each third of them, with some tiles between.
void Board::Init(int players) {
    // In units of one ring, a side starts at its corner and its step leads to the next corner: (0,
    // -2) plus (-1.75, 1) is (-1.75, -1). Ring 2 therefore has 12 tiles, two on each side.
    constexpr Vector2 corners[]{{0, -2}, {-1.75f, -1}, {-1.75f, 1}, {0, 2}, {1.75f, 1}, {1.75f, -1}},
        steps[]{{-1.75f, 1}, {0, 2}, {1.75f, 1}, {1.75f, -1}, {0, -2}, {-1.75f, -1}};
    // Opponents stand on rings 3, 6, 9 and so on, and two rings without nodes close the board.
    // Sides 5 and 2 begin at opposite corners, bottom right and top left.
    constexpr int ringsBetween = 3, emptyRings = 2, lastSide = 5, decorSide = 2;
    Clear();
    auto addTile = [this](const Vector3& place) {
        auto object = tile->Copy(tileHolder);
        object->SetActive(true);
        object->SetLocalPosition(place);
        _emptyTiles.Add(object);
        return object;
    };
    // Uneven gaps keep the nodes from lining up. On ring 3 the opponents land on tiles 3, 8, 12
    // and 17 of its 18.
    auto tilesToNext = [this] { return _nodes.Count() == 1 ? 3 : _nodes.Count() == 3 ? 4 : 5; };
    addTile({});
    AddNode(playerNode, {});
    // With more than one player the last ring is known only once the last node is placed. A lone
    // player gets three rings, 1 plus the two empty ones.
    int wait = tilesToNext(), lastRing = players > 1 ? 0 : 1 + emptyRings;  // 0: not known yet
    for (int ring = 1; !lastRing || ring <= lastRing; ring++) {
        List<Ref<SceneObject>> tiles;
        for (int side = 0; side < 6; side++)
            for (int step = 0; step < ring; step++) {
                Vector2 at = corners[side] * float(ring) + steps[side] * float(step);
                Vector3 place{at.x, 0, at.y};
                tiles.Add(addTile(place));
                if (ring == lastRing && step == 0 && side == lastSide) {
                    decorBottomRight->SetLocalPosition(place);
                    // This corner's z is -1 per ring, so the radius equals the number of the last
                    // ring, such as 5 for five players.
                    _radius = int(std::abs(place.z));
                }
                if (ring == lastRing && step == 0 && side == decorSide) decorTopLeft->SetLocalPosition(place);
                // The order of the conditions matters: the countdown runs only on rings that can
                // hold opponents and only while some are still to be placed. What is left of it
                // carries over to the next such ring.
                if (ring % ringsBetween || _nodes.Count() >= players || --wait > 0) continue;
                AddNode(enemyNode, place);
                wait = tilesToNext();
                // This lies ahead of the current ring, so the corners of the last ring are still
                // to come and the decorations get their places.
                if (_nodes.Count() == players) lastRing = ring + emptyRings;
            }
        // The middle tile belongs to no ring and so takes no part in the wave of the opening
        // animation.
        _emptyTileSets.Set(ring, tiles);
    }
    float radius = float(_radius);
    backgroundVinjet->SetLocalScale({radius, radius, radius});
    RefreshNodes();
}

void Board::RefreshNodes() {
    auto data = TournamentController::Data();
    if (!data || _nodes.Empty()) return;
    // The player goes to node 0 wherever they stand in the list; the others fill the nodes from 1
    // on in list order. Users beyond the last node are left out.
    int next = 1;
    for (auto& user : data->users)
        if (Player::HasThisId(user->id))
            _nodes[0]->Init(user);
        else if (next < _nodes.Count())
            _nodes[next++]->Init(user);
    // SelectedNode outlives a cleared selection, so the visible mark decides whether there is
    // anything to update.
    if (!SelectedNode || !SelectedNode->_selection->IsSelfActive()) return;
    // Somebody else may stand there now.
    SelectedNode->ToggleSelection(true);
    TournamentController::CachedOpponentId = SelectedNode->Data->id;
    if (auto view = Window()->ViewInstance<UISoloTournamentView>()) view->ToggleNodeInfo(true);
}

// ---- The selection -------------------------------------------------------------------------------------------------

void Board::SetNodeSelection(Ptr<BoardPlayerNode> node) {
    // The clearing below hides the node info and empties the cached opponent id, so both are set
    // again after it. SelectedNode isn't touched by the clearing.
    SelectedNode = node;
    ClearNodeSelection();
    FocusOnNode(node);
    if (auto sound = ::Database::Audio()->AllianceWarSelectNode) sound->Play(-1);
    node->ToggleSelection(true);
    TournamentController::CachedOpponentId = node->Data->id;
    if (auto view = Window()->ViewInstance<UISoloTournamentView>()) view->ToggleNodeInfo(true);
}
// An id that is on no node leaves the selection as it is.
void Board::SetNodeSelection(const std::string& id) {
    for (auto& node : _nodes)
        if (node->Data && node->Data->id == id) return SetNodeSelection(node);
}
// SelectedNode is kept on purpose of stepping: the next or previous node is counted from the one
// selected last.
void Board::ClearNodeSelection() {
    for (auto& node : _nodes) node->ToggleSelection(false);
    if (auto view = Window()->ViewInstance<UISoloTournamentView>()) view->ToggleNodeInfo(false);
    TournamentController::CachedOpponentId = "";
}
void Board::SelectBeside(int direction) {
    // Without a selection, next starts at -1 and reaches node 0, while previous starts at 0 and
    // reaches the last. Adding the count keeps the remainder from going negative: with five nodes,
    // previous from 0 is (0 - 1 + 5) % 5 = 4.
    int count = _nodes.Count(), selected = SelectedNode ? _nodes.IndexOf(SelectedNode) : direction > 0 ? -1 : 0;
    SetNodeSelection(_nodes[(selected + direction + count) % count]);
}
void Board::FocusOnNode(Ptr<BoardPlayerNode> node) {
    // Leftover drag speed would keep shifting the camera holder in OnFrame against the tween.
    _moveVelocity = {};
    Tweens::Cancel(_cameraHolder);
    Tweens::MoveLocal(_cameraHolder, node->Object()->LocalPosition(), 0.25f).Easing(Ease::SineOut);
}

// ---- The view ------------------------------------------------------------------------------------------------------

void Board::OnFrame() {
    // A screen held upright shows as much of it from side to side.
    constexpr float wide = 1.4f;
    // Below an aspect of 1.4 the focal length shrinks in proportion: at 0.7 a zoom of 37 becomes
    // 18.5.
    _camera->SetFocalLength(_zoom * std::min(1.0f, _camera->Aspect() / wide));
    ReadInput();
    auto place = _cameraHolder->LocalPosition() - Vector3{_moveVelocity.x, 0, _moveVelocity.y};
    // Pulls the view back onto a circle around the middle while keeping its direction. With a
    // radius of 5, a place at (6, 0, 8) becomes (3, 0, 4).
    if (float distance = place.Length(); distance > float(_radius)) place = place * (float(_radius) / distance);
    _cameraHolder->SetLocalPosition(place);
    if (_dampen) _moveVelocity = _moveVelocity * 0.95f;
}
void Board::SetCameraZoom(float to, float speed, float delay) {
    // Both the wait and the zoom belong to the camera, so this drops whichever is pending and the
    // latest call wins. The zoom then starts from the value _zoom has when the wait is over.
    Tweens::Cancel(_camera);
    Tweens::After(delay, _camera, [this, to, speed] {
        Tweens::Value(_zoom, to, speed, [this](float zoom) { _zoom = zoom; }).Easing(Ease::SineOut).Owner(_camera);
    });
}

// The tiles come one after the other, from the middle outwards.
void Board::RaiseTiles() {
    for (int i = 0; i < _emptyTiles.Count(); i++) {
        // Scaled to nothing at once, as the tween of a later tile waits 0.01 seconds longer than
        // the one before it.
        _emptyTiles[i]->SetLocalScale({});
        auto appear = [] { Feel(Haptic::Selection, ::Database::Audio()->SoloTournamentTileSpiral); };
        Tweens::Scale(_emptyTiles[i], 1, 0.25f).Delay(float(i) * 0.01f).Easing(Ease::SineOut).OnStart(appear);
    }
}
// After the wait the node drops to height 0 in 0.25 seconds. The landing effects start at 0.2,
// just before it arrives, and move the zoom by 2 for the player or by 1 for an opponent.
void Board::RevealNode(int index, float seconds) {
    auto land = [this, index] {
        _nodes[index]->ShowRevealEffect();
        if (index == 0) {
            Feel(Haptic::Medium);
            SetCameraZoom(_zoom - 2, 0.25f, 0);
        } else {
            Feel(Haptic::Light, ::Database::Audio()->SoloTournamentTileOpponent);
            SetCameraZoom(_zoom - 1, 0.125f, 0);
        }
    };
    Tweens::After(seconds, this, [this, index, land] {
        _nodes[index]->Object()->SetActive(true);
        Tweens::MoveLocalY(_nodes[index]->Object(), 0, 0.25f);
        Tweens::After(0.2f, this, land);
    });
}
// Plays the opening: tiles, the player's node, a wave through the rings, then the opponents. Init
// must have laid the board, and the window's view must exist because its controls are hidden here.
void Board::TournamentStartAnimation() {
    // The time at which the player's node starts to drop. With 91 tiles it is 1.365 seconds, and
    // the last tile, starting at 0.9, is full size at 1.15.
    const float spiral = float(_emptyTiles.Count()) * 0.015f;
    auto view = Window()->ViewInstance<UISoloTournamentView>();
    ClearNodeSelection();
    _zoom = 47;
    view->controls->SetAlpha(0);
    view->controls->SetTouchable(false);
    for (auto& node : _nodes) {
        node->Object()->SetActive(false);
        // Lifted by 10 so that RevealNode can let them fall back to height 0.
        node->Object()->SetLocalPosition(node->Object()->LocalPosition() + Vector3{0, 10, 0});
    }
    backgroundVinjet->SetLocalScale({2, 2, 2});
    Tweens::Scale(backgroundVinjet, float(_radius), spiral);
    SetCameraZoom(37, spiral, 0);
    RaiseTiles();
    RevealNode(0, spiral);
    for (auto& [ring, tiles] : _emptyTileSets)
        for (auto& tile : tiles) {
            auto pulse = [] { Feel(Haptic::Selection, ::Database::Audio()->SoloTournamentTilePulse); };
            auto wave = Tweens::Scale(tile, 0.85f, 0.25f).Delay(spiral + 0.05f + float(ring) * 0.1f);
            wave.Easing(Ease::SineOut).ThereAndBack();
            // One pulse for a whole ring; otherwise each of its tiles would set one off.
            if (tile == tiles.First()) wave.OnStart(pulse);
        }
    // Opponents start 0.125 seconds apart, which is also how long the zoom step of each landing
    // takes.
    for (int i = 1; i < _nodes.Count(); i++) RevealNode(i, spiral + 0.75f + float(i) * 0.125f);
    // This comes 0.175 seconds after the last opponent's landing effects, so their zoom step is
    // over. The controls fade in, and the zoom goes back to 37 after the small steps that the
    // landings took from it.
    Tweens::After(spiral + 1 + float(_nodes.Count()) * 0.125f, this, [this, view] {
        if (view) Tweens::Fade(view->controls, true, 1);
        SetCameraZoom(37, 2, 0.5f);
    });
}

// ---- A player ------------------------------------------------------------------------------------------------------

void BoardPlayerNode::Init(const Shared<TournamentModel_User>& data) {
    Data = data;
    // Without data the node keeps the texts it had.
    if (!data) return;
    Show(*data);
    // Nobody attacks themselves, so five players make four possible attacks.
    int others = TournamentController::ConfigData()->config->players - 1;
    _attacksMade->SetText(Format("{0}/{1}", data->attacksMade, others));
    _percent->Object()->SetActive(data->attacked);
    ShowFirst(_destructionLevels, data->stars);
    GameUtility::SafeActive(_attackResults, data->attacked);
}
bool BoardPlayerNode::IsThisPlayer() const { return Data && Player::HasThisId(Data->id); }
Ptr<DraggedBoard> BoardPlayerNode::OwnBoard() const { return TournamentController::Board(); }

void BoardPlayerNode::ToggleSelection(bool state) {
    _selection->SetActive(state);
    bool isBattle = TournamentController::CurrentState() == State::Battle;
    // The button needs a selected opponent who hasn't been attacked yet, and the battle phase.
    _attackButton->SetActive(state && isBattle && Data && !IsThisPlayer() && !Data->attacked);
    int others = TournamentController::ConfigData()->config->players - 1;
    _attacksLeft->SetText(Format("{0}/{1}", TournamentController::AttacksMade(), others));
}
void BoardPlayerNode::ShowInfo() {
    // A press that ends a drag of the board must not select the node under it.
    if (auto board = TournamentController::Board(); board && !board->IsDragging && Data) board->SetNodeSelection(this);
}
void BoardPlayerNode::Attack() {
    // Checked again at the press, because the phase or the data may have changed since the button
    // was shown.
    if (Data->attacked) return SystemMessages::AddWarningMessage(Words("max_attacks_made"));
    if (TournamentController::CurrentState() != State::Battle)
        return SystemMessages::AddWarningMessage(Words("solo_battle_phase_ended"));
    // The id is copied now, since a refresh can put another player on this node before the attack
    // is requested.
    Fight(ValidationType::SoloTournamentRecruit,
          [id = Data->id] { Managers::WorldLoader()->RequestSoloTournamentAttack(id); });
}
void BoardPlayerNode::ShowRevealEffect() {
    if (_revealEffect) _revealEffect->Play();
}
}  // namespace SoloTournament
