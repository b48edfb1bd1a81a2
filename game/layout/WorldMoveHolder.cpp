/*
 * Carries a building or a group across the grid under the player's finger, and sees a new one
 * through its purchase. A selection sets moveTarget, OnFrame turns the pointer into press, drag
 * and release, and lastChunk follows the cell being held. Meanwhile only the holder and the models
 * move: the building keeps its rootChunk until TryToSaveEnvironment or OnCompletedCheck places it,
 * so comparing the two cells tells whether it was moved. Deselecting leads to OnCancel, and
 * endings pass through OnHide, which empties the shared state.
 */
#include "game/layout/WorldMoveHolder.h"

#include "engine/physics/Physics.h"
#include "game/account/Audio.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/boot/GameLogic.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomeUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/MoveEffects.h"
#include "game/layout/WorldBuilder.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/input/Controls.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/World.h"
#include "game/world/objects/BuildingGenerator.h"

FIELDS(WorldMoveHolder, BackgroundBlack, ButtonAccept, ButtonDecline, ButtonDrag, Arrows, _selectionPlace, HolderMat,
       touchZone, holderBuilder, wallDrawMat, colorValid, colorInvalid)
FIELDS(WorldMoveButton, buttonAccept, dragHolder, specialID)

using Velmo::Building, Velmo::Environment;
using namespace MoveEffects;

// In build mode the world on show is edited; otherwise moves apply to the player's own world, even
// while another one is active.
Ptr<::World> WorldMoveHolder::World() const {
    auto hub = Velmo::Game::Instance;
    return hub->activeWorldSettings().isBuildMode ? hub->ActiveWorld() : hub->PrimaryWorld();
}
int WorldMoveHolder::GetLastChunkID() const { return lastChunk ? lastChunk->id() : -1; }

static bool IsVisit() {
    auto settings = WorldSettingsData::Current();
    return settings.isVisit || settings.isAllianceVisit;
}
void MoveEffects::PlaySound(Ptr<AudioData> sound) {
    if (sound) sound->Play(-1);
}
void MoveEffects::PlayMoved(Environment& environment) {
    auto building = environment.GetBuilding();
    if (building && MiddlewareAudio::Instance)
        MiddlewareAudio::Instance->PlayBuildingMove(building->buildingData->switchGroup);
}
void MoveEffects::RefreshZone(World& world) {
    if (auto zone = world.Object()->GetBelow<ChunkZoning>()) zone->Refresh(true);
}
void MoveEffects::HideOptions() {
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllSlowly(true);
}
void MoveEffects::RefreshOptions() {
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->Refresh();
}
void MoveEffects::ResetRenderer(Environment& environment) {
    auto building = environment.GetBuilding();
    // A zero offset puts the model back onto its building after it was dragged away from it.
    if (building && building->renderer()) building->MoveRenderer({});
}
void MoveEffects::Bounce(Ptr<SceneObject> object) {
    // A bounce still running would leave the object partly shrunk, so it is stopped and the scale
    // reset before the next one starts.
    Tweens::CancelTarget(object);
    object->SetLocalScale(1);
    Tweens::Scale(object, 0.9f, 0.1f).Easing(engine::Ease::SineInOut).ThereAndBack();
}

// ---- Taking a building ---------------------------------------------------------------------------------------------

void WorldMoveHolder::OnSelected(Ptr<Environment> environment) {
    if (!environment || !environment->isBuilding() || !environment->IsMovable() || environment->isDock()) return;
    // Obstacles and broken buildings stay where they are at home and can be moved in build mode
    // only.
    bool isFixed = environment->IsObstacle() || environment->EnvironmentIsBroken();
    if (isFixed && !WorldSettingsData::Current().isBuildMode) return;
    if (environment->world() == World()) OnShow(environment, false, false);
}
// Deselecting is how a move ends: OnCancel drops a building of the player's own where it is held,
// and removes one that isn't paid for.
void WorldMoveHolder::OnDeselected(Ptr<Environment> environment) { OnCancel(); }

// Near enough to see what is bought, far enough to see where it could stand.
static void FocusCamera(Ptr<SceneObject> renderer) {
    auto camera = SimpleCamera::Instance;
    if (!camera || !renderer) return;
    auto flight = CameraMovementSettings::To(renderer);
    flight.controlZoom = true;
    // The zoom grows with the upright part up to a limit: 1.2 gives 72, and from 1.6 on it stays
    // at 96.
    flight.finishZoom = 60 * std::min(camera->UprightPart(), 1.6f);
    camera->advanced->Play(flight);
}
void WorldMoveHolder::ShowAnswers(bool shown) {
    // Nothing else asks for the player meanwhile.
    if (auto home = GameUI::Home(); home && shown != ButtonAccept->IsSelfActive()) {
        if (shown) home->FadeOutHome(false);
        if (!shown && !GameUI::IsAnyWindowOpened()) home->FadeInHomeNoDelay(false);
    }
    for (auto& object : {BackgroundBlack, ButtonAccept, ButtonDecline}) object->SetActive(shown);
}
void WorldMoveHolder::OnShow(Ptr<Environment> target, bool fromShop, bool notFinalPosition) {
    moveTarget = target;
    isBuildingFromShop = fromShop;
    // Without new data this just takes up the target's cell and lays out the plate, for which
    // moveTarget has to be set already.
    BuildingDataUpdated(nullptr, true);
    AcceptOnlyDrag = fromShop;
    // Rises with the building: a size of 3 puts the buttons at a height of 2.5.
    ButtonAccept->Parent()->SetLocalPosition({0, 1 + 0.5f * target->data()->size(), 0});  // just above it
    ShowAnswers(fromShop);
    if (fromShop && !notFinalPosition) FocusCamera(target->GetRenderer());
    // What RevertBuilding returns to when a change of the building turns out not to fit.
    _backupData = target->data();
    ButtonDrag->SetActive(!IsVisit());
}
void WorldMoveHolder::SoftSelect(Ptr<Environment> environment) {
    if (BuilderManager::IsWorldEditActive()) return;
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayGrassGrow();
    RefreshOptions();
    RefreshZone(*World());
}

// Starts a drag for a building from the editor's list without a press on the grid, so it sets by
// itself what NewMouseDown would. If there is no cell under the building yet, searchingForChunk
// makes the drag look for one first.
void WorldMoveHolder::OnShowByDrag(Ptr<Environment> target) {
    wallDraw = false;
    moveTarget = target;
    isBuildingFromShop = false;
    dragFromDropActive = true;
    Vector3 touch = TouchPoint();
    Object()->SetLocalPosition(touch);
    PlaceRenderer(touch);
    auto building = target->GetBuilding();
    lastChunk = World()->GetChunk(World()->Object()->ToLocal(building->VirtualRootChunkPosition()));
    searchingForChunk = !lastChunk;
    rootChunkOffset = touch - (lastChunk ? lastChunk->localPosition() : Vector3());
    if (lastChunk) StandOn(lastChunk);
    UpdateBottomHolder(target);
    target->SetIsMoving(true);
    _actuallyDragging = _initialLocationChanged = true;
}

// ---- Where it is held ----------------------------------------------------------------------------------------------

Vector3 WorldMoveHolder::TargetSizeOffset2() const {
    // The way from the middle of the building to its root cell, which is a corner: 3 by 3 gives
    // (-1, 0, 1), 2 by 2 gives (-0.5, 0, 0.5), and a single cell gives zero.
    auto data = moveTarget->data();
    return {-(data->length() / 2.0f - 0.5f), 0, data->size() / 2.0f - 0.5f};
}
void WorldMoveHolder::StandOn(Ptr<Chunk> chunk) {
    // Subtracting leads from the root cell to the middle: a 3 by 3 building with its root at (10,
    // 0, 10) has the holder at (11, 0, 9).
    Object()->SetLocalPosition(chunk->localPosition() - TargetSizeOffset2());
}
void WorldMoveHolder::PlaceRenderer(const Vector3& point) {
    auto building = moveTarget ? moveTarget->GetBuilding() : nullptr;
    if (building && building->renderer()) building->MoveRendererGlobal(World()->Object()->ToWorld(point));
}

void WorldMoveHolder::BuildingDataUpdated(Ptr<EnvironmentData> newData, bool rotate) {
    if (!moveTarget) return;
    auto building = moveTarget->GetBuilding();
    auto renderer = building ? building->renderer() : nullptr;
    // Remembered because changing the building may move its model. It is put back at the end, so a
    // model that is being held doesn't jump.
    Vector3 offset = renderer ? renderer->Object()->LocalPosition() : Vector3();
    auto wall = As<Barrier>(moveTarget);
    if (newData && newData != moveTarget->data() && wall) {
        // A wall turned or changed by new data is placed again at once. RotateBuilding may give no
        // cell, and then nothing more is done here.
        Ref<Chunk> root = wall->rootChunk();
        if (rotate)
            root = wall->RotateBuilding(As<BuildingData>(newData), lastChunk);
        else
            wall->ChangeBuilding(As<BuildingData>(newData));
        if (!root) return;
        StandOn(root);
        // Forced, because the cell may be the one the wall already has, and an unforced call would
        // return without placing it.
        TryToSaveEnvironment(wall, root, true);
    } else if (moveTarget->rootChunk()) {
        lastChunk = moveTarget->rootChunk();
        StandOn(lastChunk);
    }
    if (!UpdateBottomHolder(moveTarget) && !IsVisit()) moveTarget->SetIsMoving(true);
    // The renderer is asked for again, as the one from before may have been replaced by the
    // change.
    if (building && building->renderer()) building->MoveRenderer(offset);
    RefreshOptions();
}

// More walls like it wait beside the grid.
static bool CanDrawFrom(Environment& wall) {
    auto building = wall.GetBuilding();
    return BuilderManager::IsWorldEditActive() && wall.isWall() && wall.rootChunk() &&
           BuilderManager::GetPlaceBuildingAmount(building->id(), building->level()) > 0;
}
// Fits plate, touch zone and arrows to the target and tells whether it may stand there. Targets
// without a plate, and none at all, count as fine.
bool WorldMoveHolder::UpdateBottomHolder(Ptr<Environment> target) {
    if (!target || target->isDock() || target->isAllianceWar()) return true;
    if (IsMultipleSelection()) return OnUpdateSelectionLayout();
    float length = float(target->data()->length()), size = float(target->data()->size());
    _selectionPlace->SetLocalPosition({0, 0.04f, 0});
    _selectionPlace->SetLocalScale({length, size, 1});
    _selectionPlace->SetActive(true);
    touchZone->center = {};
    // Larger than the building by 0.875 on each side, so that a finger just beside it still takes
    // hold: a length of 3 gives 4.75.
    touchZone->size = {length + 1.75f, 0, size + 1.75f};
    if (holderBuilder) holderBuilder->SetActive(CanDrawFrom(*target));
    bool isFree = ValidPlaceCheck();
    // Measured from the middle, so the arrows end a little outside: a length of 3 reaches 1.8,
    // where the edge is at 1.5.
    float reach = target->isWall() ? 1 : 0.6f * length;
    ShowArrows({reach, reach}, {});
    return isFree;
}
// Colours the plate and answers, but places nothing. Without a target or a cell the place counts
// as taken.
bool WorldMoveHolder::ValidPlaceCheck() {
    if (!moveTarget || !lastChunk) {
        moveMaterial->SetColor("_BaseColor", colorInvalid);
        return false;
    }
    bool isFree =
        IsMultipleSelection() ? CanPlaceMultipleHere(lastChunk->id()) : World()->CanPlace(moveTarget, lastChunk->id());
    moveMaterial->SetColor("_BaseColor", isFree ? colorValid : colorInvalid);
    return isFree;
}

// Along the ground's four directions; `part` is how far they are on their way out.
static void SpreadArrows(const List<Ref<SceneObject>>& arrows, Vector2 size, float part) {
    // The arrows have to be in this order, and there may be no more than four of them.
    Vector3 ends[] = {{0, 0, size.y}, {0, 0, -size.y}, {size.x, 0, 0}, {-size.x, 0, 0}};
    for (int i = 0; i < arrows.Count(); i++) arrows[i]->SetLocalPosition(ends[i] * part);
}
void WorldMoveHolder::ShowArrows(Vector2 _size, const Vector3& _offset) {
    if (IsVisit()) return;
    // Showing and hiding share one owner, so this also stops a hiding under way. Its completion
    // would otherwise switch the arrows off again after they were shown.
    Tweens::Cancel(Object());
    lastSize = _size;
    auto parent = Arrows.First()->Parent();
    parent->SetActive(true);
    parent->SetLocalPosition(_offset);
    Tweens::Value(0.0f, 1.0f, 0.25f, [this](float part) { SpreadArrows(Arrows, lastSize, part); })
        .Easing(engine::Ease::BackOut)
        .Owner(Object());
}
void WorldMoveHolder::HideArrows() {
    Tweens::Cancel(Object());
    Tweens::Value(1.0f, 0.0f, 0.15f, [this](float part) { SpreadArrows(Arrows, lastSize, part); })
        .Easing(engine::Ease::BackIn)
        .Owner(Object())
        .OnComplete([this] { Arrows.First()->Parent()->SetActive(false); });
}

// ---- The finger ----------------------------------------------------------------------------------------------------

Vector3 WorldMoveHolder::TouchPoint() const {
    Vector3 point = SimpleCamera::Instance->GetWorldPositionFromScreen(Input::PointerPosition());
    return World()->Object()->ToLocal(point);
}
// What is being bought can be held through the signs of its neighbours, which do nothing meanwhile.
static Ptr<WorldMoveButton> ControlAt(Vector2 position) {
    if (Controls::IsOverUI(position)) return nullptr;
    auto hits = engine::Physics::RaycastAll(Velmo::Game::Instance->MainCamera()->RayAt(position), 1000,
                                            engine::Layers::Mask(engine::Layers::ColliderInterest));
    Ptr<WorldMoveButton> nearest = nullptr;
    for (auto& hit : hits) {
        auto interest = hit.Get<ColliderInterest>();
        auto control = interest && interest->target() ? interest->target()->Get<WorldMoveButton>() : nullptr;
        // The last hit that passes this test is the one returned. A collider that is no control
        // clears the result, except during a purchase, when it is ignored.
        if (control || !WorldMoveHolder::IsBuilding()) nearest = control;
    }
    return nearest;
}
void WorldMoveHolder::NewMouseDown() {
    ignoreControlClick = false;
    auto control = IsVisit() ? nullptr : ControlAt(Input::PointerPosition());
    // A control with a special id acts on the press itself. From here on only the drag holder
    // matters; the answer buttons do nothing on a press.
    if (control && control->specialID != -1) return control->Interact(Input::PointerPosition(), true);
    if (!control || !control->dragHolder) return;
    didSetMoveFlag = false;
    auto selected = Environment::selected();
    auto building = selected ? selected->GetBuilding() : nullptr;
    if (building && building->renderer()) {
        lastChunk = World()->GetChunk(World()->Object()->ToLocal(building->VirtualRootChunkPosition()), true);
        // Where the finger lies relative to the root cell. Keeping that distance stops the
        // building from jumping under the finger when the drag begins.
        rootChunkOffset = TouchPoint() - lastChunk->localPosition();
        _actuallyDragging = true;
        _initialLocationChanged = false;
    }
    if (!selected || !IsMultipleSelection()) return;
    selected->onEvent.FireEvent("BUILDING_MOVE_STARTED", New<DataObject>());
    HideOptions();
}

// A building out of the editor's list follows the finger until that reaches the grid.
bool WorldMoveHolder::SearchChunk(const Vector3& touch) {
    auto cell = World()->GetChunk(touch);
    if (cell) {
        // The finger now holds the root cell itself, so what remains is its place within the cell:
        // a touch at (4.3, 0, 7.2) over the cell at (4, 0, 7) gives (0.3, 0, 0.2).
        rootChunkOffset = touch - cell->localPosition();
        lastChunk = cell;
        searchingForChunk = false;
        StandOn(cell);
        ValidPlaceCheck();
    } else {
        Object()->SetLocalPosition(touch);
    }
    PlaceRenderer(Object()->LocalPosition());
    return cell;
}
// Moves in whole cells: as long as the finger stays within the same cell, nothing changes. While a
// cell is still being searched for, the rest waits until SearchChunk has found one.
void WorldMoveHolder::NewMouseDrag() {
    if (!Tutorial::CanInvoke("environment_move")) return;
    Vector3 touch = TouchPoint();
    if (searchingForChunk && !SearchChunk(touch)) return;
    auto chunk = World()->GetChunk(touch - rootChunkOffset, true);
    if (!chunk || !lastChunk || chunk == lastChunk) return;
    // Marked on the first real step and once per drag, so a mere tap doesn't set the building or
    // its group moving.
    if (!std::exchange(didSetMoveFlag, true)) {
        if (auto selected = Environment::selected()) selected->SetIsMoving(true);
        for (auto& member : moveTargetList) member->env->SetIsMoving(true);
    }
    Vector3 delta = chunk->localPosition() - lastChunk->localPosition();
    // Has to be renewed before NewMove, which checks the place at lastChunk.
    lastChunk = chunk;
    NewMove(delta);
}
void WorldMoveHolder::NewMove(const Vector3& delta) {
    Object()->SetLocalPosition(Object()->LocalPosition() + delta);
    if (ValidPlaceCheck()) PlaySound(Database::Audio()->buildingMoved());
    // Group members keep their offset from the holder, so the whole group shifts as one. A single
    // building follows the holder directly below.
    for (auto& member : moveTargetList)
        if (auto building = member->env->GetBuilding())
            building->MoveRendererGlobal(World()->Object()->ToWorld(Object()->LocalPosition() + member->offset));
    if (!IsMultipleSelection()) PlaceRenderer(Object()->LocalPosition());
    if (!std::exchange(_initialLocationChanged, true)) _selectionPlace->SetActive(true);
}
void WorldMoveHolder::NewMouseUp() {
    _actuallyDragging = false;
    // Held as a reference because the drop may give the building back to the list; it is tested
    // again before the last line uses it.
    Ref<Environment> selected = Environment::selected();
    if (!selected) return;
    // Without a cell TryToSaveEnvironment treats the drop as failed and, for a building from the
    // list, calls GiveBack.
    if (dragFromDropActive && Controls::IsOverUI(Input::PointerPosition())) lastChunk = nullptr;  // back onto the list
    OnCheckPlacement(selected);
    UpdateBottomHolder(moveTarget);
    if (BuilderManager::IsWorldEditActive() && selected) selected->SetIsMoving(false);
}

// Two fingers zoom: what the first one began to move goes back.
void WorldMoveHolder::StopForZoom() {
    auto selected = Environment::selected();
    auto root = selected ? selected->rootChunk() : nullptr;
    if (root && lastChunk && root != lastChunk) {
        Vector3 back = root->localPosition() - lastChunk->localPosition();
        // Set before NewMove, so that the check there looks at the old cell. NewMouseUp then finds
        // the building where it began and saves nothing.
        lastChunk = root;
        NewMove(back);
    }
    NewMouseUp();
}

void WorldMoveHolder::OnFrame() {
    bool isPressed = Input::PointerHeld();
    if (Input::PointerDown()) NewMouseDown();
    // A building from the list is left out, as it has no earlier cell to go back to.
    if (_actuallyDragging && !dragFromDropActive && Input::TouchCount() > 1) return StopForZoom();
    if (_actuallyDragging)
        isPressed ? NewMouseDrag() : NewMouseUp();
    else if (wallDraw)
        isPressed ? OnUpdateWallDraw() : OnFinishWallDraw();
}

// ---- Letting it go -------------------------------------------------------------------------------------------------

void WorldMoveHolder::OnCheckPlacement(Ptr<Environment> env) {
    _selectionPlace->SetActive(false);
    if (!env || (!dragFromDropActive && !env->rootChunk())) return;
    env->SetIsMoving(false);
    // Still on its own cell: nothing is to be saved, and the building just returns to its resting
    // state.
    if (!dragFromDropActive && lastChunk == env->rootChunk()) {
        RefreshZone(*World());
        env->RevertBuilding();
        if (didSetMoveFlag) RefreshOptions();
        return;
    }
    if (IsMultipleSelection()) return DropGroup();
    // A failed drop can send the building back to the list, so the bounce asks whether it still
    // exists.
    Ref<Environment> dropped = env;
    bool isPlaced = TryToSaveEnvironment(env, lastChunk, false);
    if (dropped) Bounce(dropped->Object());
    RefreshZone(*World());
    if (isPlaced) EventsManager::TellSystem("WorldPlace/Move");
}

// Back into the editor's list.
void WorldMoveHolder::GiveBack(Ptr<Environment> building) {
    BuilderManager::AddBuilding(building, true);
    // Cleared before deselecting, which comes back through OnCancel to OnCheckPlacement. With the
    // flag still set, the building would be dropped and given back once more.
    dragFromDropActive = false;
    Environment::Deselect(true);
}
// Places the building if the cell is free and answers whether it stands. On failure one from the
// list goes back there, while one from the grid returns to its old cell and its remembered data.
bool WorldMoveHolder::TryToSaveEnvironment(Ptr<Environment> building, Ptr<Chunk> chunk, bool forceSave) {
    if (!forceSave && chunk && chunk == building->rootChunk()) return true;
    if (!chunk || !World()->CanPlace(building, chunk->id())) {
        // Set when a building from the list was dropped on a cell it can't have, but not when it
        // was let go over the list, where there is no cell.
        ignoreControlClick = chunk && dragFromDropActive;
        if (dragFromDropActive) {
            GiveBack(building);
        } else {
            ResetRenderer(*building);
            building->RevertBuilding();
            RevertBuilding();
        }
        PlaySound(Database::Audio()->buildingDroppedInvalid());
        return false;
    }
    // The model is shifted away from its building while it is held. Without the reset the shift
    // would be added to the new position.
    ResetRenderer(*building);
    World()->Place(building, chunk->id(), true);
    PlayMoved(*building);
    _backupData = building->data();
    // Read and cleared in one step, before Select below leads into OnShow, so the building counts
    // as one on the grid from then on.
    if (std::exchange(dragFromDropActive, false)) {
        BuilderManager::Instance()->OnChangedBuilding(building->hashId(), chunk->id(), building->State(), true);
        ignoreControlClick = true;
        building->Select(false);
    }
    if (BuilderManager::IsWorldEditActive()) Environment::Deselect(true);
    return true;
}
void WorldMoveHolder::TryToSaveEnviromentMultiple(bool success, Ptr<Building> building) { ResetRenderer(*building); }
void WorldMoveHolder::RevertBuilding() {
    Guard("putting a building back", [&] { BuildingDataUpdated(_backupData, true); });
}

// ---- Buying it -----------------------------------------------------------------------------------------------------

static bool CanPay(WorldMoveHolder& holder, Building& building) {
    auto data = building.buildingData;
    // If the player can't pay yet, the answer arrives here later. A yes runs OnAccept from its
    // start, so the place is checked again before anything is bought.
    std::function<void(bool)> retry =
        Bound(&holder, [&holder](bool yes) { yes ? holder.OnAccept() : holder.OnCancel(); });
    auto resource = building.GetSwitchResource() ? ResourceType::Flowers : data->constructionResource();
    return CashManager::Agrees({.price = data->ShopPrice(true), .resource = resource}, retry);
}
void WorldMoveHolder::OnAccept() {
    if (!moveTarget || !lastChunk) return;
    if (!World()->CanPlace(moveTarget, lastChunk->id()))
        return SystemMessages::AddWarningMessage(Words("warning_placementNope"));
    // Build mode costs nothing, so the building is finished at once without asking the server.
    if (WorldSettingsData::Current().isBuildMode) {
        OnCompletedCheck();
        return OnHide();
    }
    HideOptions();
    if (!isBuildingFromShop) return OnHide();
    if (!CanPay(*this, *moveTarget->GetBuilding())) return;
    // The holder isn't hidden here. It stays with its target until the server's answer arrives,
    // and input is blocked for that time.
    Velmo::Game::Instance->CanvasTop->ServerWait->Show()->BlockInput();
    OnCompletedCheck();
}

static void ShowModel(Building& building, bool shown) {
    auto renderer = building.renderer();
    if (renderer && renderer->content()) renderer->content()->SetActive(shown);
}
static void StartConstruction(Building& building, const std::string& processId, int seconds) {
    // Walls take no building time and are finished at once. For others the total equals the time
    // left, so progress begins at zero.
    if (building.isWall()) {
        building.OnUpgradeFinished(true);
    } else {
        if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayStartConstruction();
        building.StartProcess(seconds, seconds, &building, processId, "CREATE");
    }
    if (auto badges = NotificationRegistry::Instance) badges->RecalculateBuildNotifications();
    if (auto defence = As<DefenseBuilding>(&building)) defence->OnUpdateTargetChunks();
}
// The player gave up waiting and put the building away, but it was bought.
static void PlaceBought(int id, const EnvironmentPurchaseJson& purchase) {
    BuildingDataJson record;
    record.id = id;
    record.uniqueId = purchase.uniqueId;
    record.position = purchase.position;
    record.level = 1;
    record.isRepaired = true;
    auto placed = BuildingGenerator::PlaceIn(Player::PrimaryWorld(), record);
    if (!placed.target) return Log::Error(placed.errorText);
    placed.target->InitializeImportData();
    GameLogic::Instance()->SkinLogic->Dress(*placed.target);
    // The end is text in milliseconds. With 45900 left the work lasts 45 seconds, and an end
    // already past counts as 0 instead of a negative time.
    int64_t seconds = (ToLong(purchase.endDate) - TimeHelper::GameTimestamp()) / 1000;
    StartConstruction(*placed.target, purchase.process_id, int(std::max<int64_t>(0, seconds)));
    Managers::WorldBuilder()->CheckBarriersSoon(Player::PrimaryWorld());
}
// Until the answer comes nothing stands there, and after a refusal the player may choose again.
static void Purchase(Building& building) {
    if (building.level() == 1) ShowModel(building, false);
    // The building may be gone when the answer comes, so its id is kept by value next to the
    // reference. Gone and bought, it is placed anew; gone and refused, nothing happens.
    auto answered = [held = Ref(&building), id = building.id()](HandledNetworkResponse& answer) {
        if (!held && answer.IsSuccessfull) return PlaceBought(id, answer.GetData<EnvironmentPurchaseJson>());
        if (!held) return;
        if (!answer.IsSuccessfull) {
            ShowModel(*held, true);
            // OnCompletedCheck marked it as built before asking, which a refusal has to undo.
            held->IsBuilt = false;
        }
        held->OnPurchaseResponse(answer);
    };
    Network::HandledRequest()->RequestEnvironmentPurchase(&building, Free(answered), building.specID,
                                                          building.decorationId);
}
// Places the building first and deals with the rest afterwards. At home the purchase is then sent
// and the holder stays open; in build mode everything is finished here.
void WorldMoveHolder::OnCompletedCheck() {
    Ref<Building> building = moveTarget->GetBuilding();
    ResetRenderer(*building);
    PlaySound(Database::Audio()->cashDrawer);
    World()->Place(building, lastChunk->id(), true);
    building->IsBuilt = true;
    if (!WorldSettingsData::Current().isBuildMode) return Purchase(*building);
    building->OnUpgradeFinished(true);
    if (auto defence = As<DefenseBuilding>(building)) {
        defence->OnUpdateTargetChunks();
        defence->ToggleRangeRenderer(false);
    }
    // Empties moveTarget before the deselection below, so that OnCancel finds nothing left to
    // drop.
    OnHide();
    Environment::Deselect(true);
}
void WorldMoveHolder::OnServerAcceptedPurchase(const std::string& processID, const std::string& workerID,
                                               int workTime) {
    // Taken before OnHide clears moveTarget, as the events at the end still need the building.
    Ref<Building> bought = moveTarget ? moveTarget->GetBuilding() : nullptr;
    if (bought && !processID.empty()) StartConstruction(*bought, processID, workTime);
    // Has to come before Deselect, which leads to OnCancel. The building still counts as one from
    // the shop, and OnCancel would remove it as unpaid if moveTarget were still set.
    OnHide();
    Environment::Deselect(true);
    if (!bought) return;
    if (bought->isResourceBuilding()) EventsManager::TellGame("Building/Resource/Upgrade/Started");
    if (bought->isDefensiveBuilding()) EventsManager::TellGame("Building/Defense/Upgrade/Started");
    EventsManager::TellSystem("WorldPlace/Accept");
}

// ---- The end -------------------------------------------------------------------------------------------------------

void WorldMoveHolder::OnCancel() {
    HideOptions();
    Ref<Environment> held = moveTarget;
    // Read and cleared together, so that coming here again doesn't take the next building for an
    // unpaid one.
    bool isUnpaid = std::exchange(isBuildingFromShop, false);
    // A building that is already the player's is dropped where it is held, and returns to its old
    // cell if it can't stand there.
    if (held && !isUnpaid) OnCheckPlacement(held);
    moveTarget = nullptr;  // removing it deselects, and comes here again
    if (held && isUnpaid) {
        // The sections are taken away while the wall still exists, before its own removal.
        if (auto wall = As<Barrier>(held)) wall->RemoveSections();
        held->RemoveInstantly();
    }
    if (held) {
        SimpleCamera::Instance->advanced->AbortAll();
        auto hub = Velmo::Game::Instance;
        Managers::WorldBuilder()->CheckBarriersSoon(hub->ActiveWorld());
    }
    OnHide();
}
// One ending can come here more than once, through Deselect and OnCancel, so each step has to bear
// being repeated.
void WorldMoveHolder::OnHide() {
    _selectionPlace->SetActive(false);
    HideArrows();
    moveTarget = nullptr;
    for (auto& member : moveTargetList)
        if (member->env) ResetRenderer(*member->env);  // a line that was turned to where it doesn't fit
    moveTargetList.Clear();
    // If the dragging flag stayed set, the next OnFrame would go on with a drag that has no
    // target.
    AcceptOnlyDrag = dragFromDropActive = searchingForChunk = _actuallyDragging = false;
    ShowAnswers(false);
    ButtonDrag->SetActive(false);
    if (holderBuilder) holderBuilder->SetActive(false);
    RefreshZone(*World());
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void WorldMoveHolder::OnCreated() {
    // A newer holder takes the place of an older one, so that Instance refers to the latest.
    if (Instance) Instance->Object()->Destroy();
    Instance = this;
    auto plate = _selectionPlace->GetBelow<engine::MeshRenderer>(true);
    plate->SetMaterial(HolderMat);
    // The material that ValidPlaceCheck colours, taken after the plate was given HolderMat.
    moveMaterial = plate->Own();
    Environment::onSelected.AddListener(this, &WorldMoveHolder::OnSelected);
    Environment::onDeselecting.AddListener(this, &WorldMoveHolder::OnDeselected);
}
void WorldMoveHolder::OnDestroyed() {
    // The events are static and outlive this holder, so both listeners must go with it.
    Environment::onSelected.RemoveListener(this, &WorldMoveHolder::OnSelected);
    Environment::onDeselecting.RemoveListener(this, &WorldMoveHolder::OnDeselected);
}

// ---- Its controls in the world -------------------------------------------------------------------------------------

Vector3 WorldMoveButton::GetScreenSpacePosition() const {
    return Velmo::Game::Instance->MainCamera()->WorldToScreen(Object()->Position());
}

// Whether the tutorial lets the player answer now; else it points again at what it wants.
static bool MayAnswer(const std::string& answer) {
    if (Tutorial::CanInvoke(answer)) return true;
    if (auto pointers = GameUI::tutorialArrows()) pointers->ResetPositionInLerp();
    return false;
}
// The event tells that yes was pressed, not that the purchase went through: OnAccept may have
// stopped at a taken place or at the price.
static void Accept(WorldMoveHolder& holder) {
    if (!MayAnswer("Environment/Place/Yes")) return;
    holder.OnAccept();
    EventsManager::TellSystem("Environment/Place/Yes");
    SimpleCamera::Instance->OnSpecialCancel();
}
static void Decline() {
    if (!MayAnswer("Environment/Place/No")) return;
    // Deselecting reaches OnCancel, which removes the building that wasn't paid for.
    Environment::Deselect(false);
    EventsManager::TellClick("Environment/Place/No");
}
void WorldMoveButton::Interact(Vector2 screenPos, bool touchDown) {
    auto holder = WorldMoveHolder::Instance;
    if (specialID != -1) {
        if (!touchDown) return;
        // Keeps the finger that draws the wall from dragging the map along as well.
        SimpleCamera::Instance->ignoreMapDrag = true;
        return holder->OnEnableWallDraw();
    }
    // The drag holder is served by NewMouseDown, so a click on it is no answer to the purchase.
    if (dragHolder) return;
    buttonAccept ? Accept(*holder) : Decline();
    SimpleCamera::Instance->advanced->AbortAll();
}
