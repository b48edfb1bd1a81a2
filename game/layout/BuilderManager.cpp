/*
 * Lets the player rearrange the base in place. The layout list mirrors the grid with one entry per
 * building, holding id, cell and state, and a building that waits in a slot has the cell
 * NotPlaced. Changes are written to that list first and then reach Remember, which puts a full
 * copy into the history; undo and redo render such a copy again. OnInit has to come first and
 * OnExitEditor last. In between, three flags keep the editor's own rearranging from being recorded
 * as the player's: ignoreBuildingMove, isDoingUndoRedo and isOneStep.
 */
#include "game/layout/BuilderManager.h"

#include "game/army/RecruitmentManager.h"
#include "game/basescreens/layouts/UIWindowLayoutInfoPopup.h"
#include "game/basescreens/layouts/UIWindowLayoutWelcomeEdit.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/data/player/Player.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/BuilderBuildingSlot.h"
#include "game/layout/LayoutHome.h"
#include "game/layout/MoveEffects.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/UndoRedoHandler.h"
#include "game/layout/WorldBuilder.h"
#include "game/layout/WorldPreviewPack.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/UIDragButton.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/people/Citizen.h"
#include "game/world/people/EngineerHut.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(BuilderManager, buttonSave, buttonViewWall, buttonScoutView, buttonUndo, buttonRedo, buttonErase, buildingSlot,
       parentBuildingSlot, listOfMoveButtons, anotherHolder, moveAllHolder, txtTutorialDesc, bgrRightTab, groupTabRight,
       buttonClose, buttonShow)
OPERATIONS(BuilderManager, OnAcceptEdit, OnCancelEdit, Undo, Redo, OnRemoveAllBuildings, OnManageWallsView,
           OnScoutViewClick, OnEraseClick, Hide, Show, OnManageMoveAll, OnAcceptMoveAll, ShowTabClick, HideTabClick)

using Velmo::Building, Velmo::Environment;
using Entries = List<Shared<WorldBuilderData>>;

// Stands in an entry's position for a building that waits in the list; such entries are part of
// what is saved.
static constexpr int NotPlaced = -1;

Ptr<::World> BuilderManager::World() const { return Player::PrimaryWorld(); }
// The entries are shared, so copying only the list would leave both lists with the same ones. A
// later move would then change the history and beforeLayout as well.
Entries BuilderManager::CloneData(const Entries& data) {
    Entries copies;
    for (auto& entry : data) copies.Add(New<WorldBuilderData>(*entry));
    return copies;
}
// Gives the entry itself and no copy, so writing to it changes the layout. It is null for an
// unknown id.
static Shared<WorldBuilderData> EntryOf(const Entries& layout, const std::string& uniqueId) {
    auto entry = layout.Find([&](auto& each) { return each->uniqueId == uniqueId; });
    return entry ? *entry : nullptr;
}
static void RefreshTileMap() {
    if (TilemapTexture::Instance) TilemapTexture::Instance->StartTileMapAnimate(0);
}
static void RefreshWalls(Ptr<::World> world) { Managers::WorldBuilder()->CheckBarriersSoon(world); }
// Workers, marks on what can be upgraded, and what leads to news and wars.
static void ShowWork(World& world, bool shown) {
    // The home identity and the hut may both be absent; each is skipped on its own.
    if (auto home = WorldManager::PrimaryWorld()) GameUtility::SafeActive(home->misc, shown);
    world.OnUpdateBuildingUpgradeArrows(BuildingType::None);
    if (auto hut = world.GetBuilding<EngineerHut>()) hut->OnManageWorkerVisibility(shown);
}
// ---- Coming in -----------------------------------------------------------------------------------------------------

void BuilderManager::OnInit(const Shared<ServerMapLayout>& map) {
    // Raised before anything is rendered, so that the moves RenderMap causes are not taken for the
    // player's.
    worldEditActive = ignoreBuildingMove = true;
    isSaving = hasMove = false;
    isActiveLayout = map->active;
    layoutID = map->id;
    slotId = map->slot;
    layout = CloneData(map->positions);
    ShowWork(*World(), false);
    RenderMap(CloneData(layout), CloneData(map->pendingPositions));
    RefreshWalls(World());
    ignoreBuildingMove = false;
    // Copied after RenderMap, which adds entries for waiting buildings the saved map did not have.
    // Copied earlier, beforeLayout and the first state of the history would lack them.
    beforeLayout = CloneData(layout);
    undoRedoHandler = New<UndoRedoHandler>(New<UndoRedoData>(CloneData(layout)));
    ShowHistory();
    // The welcome comes once: the record is written before the window opens, and the list slides
    // in when the window calls back.
    if (FileSaveManager::LoadSettings<LayoutEdited>("LayoutEdited").isEdited) return ShowTabClick();
    FileSaveManager::SaveRecord(LayoutEdited{true}, "LayoutEdited");
    GameUI::GetWindow<UIWindowLayoutWelcomeEdit>()->Init(Bound(this, [this] { ShowTabClick(); }));
}

// Rebuilds the grid and the slots from nothing. The pending entries only give waiting buildings
// their state; who waits is decided at the end by who has no root cell. A building whose saved
// cell is taken thus ends up in the list too. The parameters hide the members of the same names,
// hence the this-> below.
void BuilderManager::RenderMap(Entries layout, Entries pendingPositions) {
    World()->ClearOnlyChunks();
    OnClearBuildingSlots();
    UIWorldLayoutView::ReloadMap(layout);
    for (auto& entry : pendingPositions) {
        auto building = UIWorldLayoutView::GetBuilding(entry->uniqueId);
        if (building)
            building->ActivateState(entry->state, false);
        else if (Log::IsDevelopment())
            Log::Error("Can't find building for placement!");
    }
    // With those whose place is taken by now, nobody is left out.
    this->pendingPositions.Clear();
    for (auto& building : LayoutHome::Buildings()) {
        if (building->rootChunk()) continue;
        // Adds no step to the history, because opening a map or going back in it is no change by
        // the player.
        OnAddBuilding(building, false);
        this->pendingPositions.Add(New<WorldBuilderData>(NotPlaced, building->hashId(), building->State()));
    }
    RefreshTileMap();
}

// ---- Going out -----------------------------------------------------------------------------------------------------

void BuilderManager::ShowHint(const std::string& key, const Color& above, const Color& below) {
    txtTutorialDesc->SetText(Words(key));
    txtTutorialDesc->SetColor(above);
    txtTutorialDesc->SetColorBelow(below);
}
void BuilderManager::ShowUsualHint() { ShowHint("layout_drag_to_location", Color::White, Color::Parse("#B2E3F4")); }
// The active layout is the base itself, so it needs a place for every building: one entry at -1
// keeps the editor open with a hint. Other layouts may be saved with gaps.
void BuilderManager::OnAcceptEdit() {
    if (isSaving) return;
    DeSelectSlot();
    Environment::Deselect(false);
    if (isActiveLayout && layout.Any([](auto& entry) { return entry->position == NotPlaced; }))
        return ShowHint("builder_place_all", Color::Parse("#EDB9B9"), Color::Parse("#E95555"));
    SaveChanges();
}
// Without a change nothing is sent and the editor simply closes. Otherwise isSaving stays up until
// the answer, and accepting, cancelling, undo, redo and removing all do nothing meanwhile.
void BuilderManager::SaveChanges() {
    if (!HasEdit()) return OnExitEditor(true);
    isSaving = true;
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
    auto saved = Bound(this, [this](bool isSaved) { CallbackSavedLayout(isSaved); });
    // A layout without an id is created in its slot; one with an id is overwritten.
    if (layoutID.empty())
        UIWorldLayoutView::OnCreateWorldLayout(slotId, layout, saved);
    else
        UIWorldLayoutView::OnSaveWorldLayout(layoutID, layout, saved);
}
// After a refusal the player's work is still there.
void BuilderManager::CallbackSavedLayout(bool isSaved) {
    isSaving = false;
    if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    if (isSaved) OnExitEditor(true);
}
// Compares with the state at the opening and not with the history, so a building moved from cell
// 100 to 101 and back counts as unchanged. An entry that joined the layout later is no edit
// either.
bool BuilderManager::HasEdit() const {
    return beforeLayout.Any([&](auto& before) {
        auto now = EntryOf(layout, before->uniqueId);
        return now && (now->position != before->position || now->state != before->state);
    });
}
void BuilderManager::OnCancelEdit() {
    if (isSaving) return;
    DeSelectSlot();
    Environment::Deselect(false);
    ignoreBuildingMove = true;
    // HasEdit is worked out before the call, while the layout is still filled; OnExitEditor clears
    // it.
    OnExitEditor(HasEdit());
}
// Undoes the innermost thing first: the photo mode, then moving the whole base, then the editor,
// with a question only if changes would be lost. The result is true whenever the editor is active,
// even if the player then stays; false means the press was not used here.
bool BuilderManager::GoBack() {
    if (!IsWorldEditActive()) return false;
    auto& editor = *_instance;
    if (editor.isPhotoMode) {
        editor.Show();
    } else if (editor.isMoveAllMode) {
        editor.OnAcceptMoveAll();
    } else if (!editor.HasEdit()) {
        editor.OnCancelEdit();
    } else {
        auto answered = [](bool yes) { yes ? _instance->OnCancelEdit() : void(); };
        GameUI::GetWindow<UIWindowValidate>()->TryOpen(
            "leave", "cancel", Words("leave"), Words("layout_leave_question"), Bound(&editor, answered),
            ValidationType::Default, 0, false, ValidationFontStyle::RajdhaniBold, true);
    }
    return true;
}
// The modes are ended first, so that hidden buildings are visible again before the base is shown.
// Clearing the layout before LayOut also matters: BuildingMoved finds no entry any more, so
// putting the buildings back records nothing.
void BuilderManager::OnExitEditor(bool hasEdit) {
    CancelAllMode();
    Environment::Deselect(true);
    selectedDragButton = nullptr;
    isDoingUndoRedo = false;
    OnAcceptMoveAll();
    layout.Clear();
    undoRedoHandler = nullptr;
    OnClearBuildingSlots();
    HideTabClick();
    auto world = World();
    // An unchanged layout that is not the active one still stands on the grid, so the base has to
    // be laid out again then too. The same goes for a building that came from the backpack
    // meanwhile.
    if (hasEdit || !isActiveLayout || hasMove) LayoutHome::LayOut();
    ignoreBuildingMove = hasMove = worldEditActive = false;
    HudManager::Instance->SetTempalte(world->settings());
    world->EnableObjectUI(true, true, true);
    ShowWork(*world, true);
    // What came or was counted meanwhile found no storages, headquarters or camps.
    Network::Connector()->Send("GetResourceState");
    NotificationRegistry::Instance->RecalculateBuildNotifications();
    Managers::Recruitment()->CheckBackpackTransfer();
    GameUI::GetWindow<UIWindowWorldLayout>()->View();
    if (auto view = GameUI::GetWindow<UIWindowWorldLayout>()->ViewInstance<UIWorldLayoutView>()) view->OpenFromEditor();
}

// ---- The history ---------------------------------------------------------------------------------------------------

void BuilderManager::Remember() {
    // Within one step a change is only noted, and AsOneStep stores the result at its end. While
    // undo or redo renders, or without a history, nothing is stored.
    if (isOneStep) {
        hasStepChanges = true;
    } else if (!isDoingUndoRedo && undoRedoHandler) {
        undoRedoHandler->Insert(New<UndoRedoData>(CloneData(layout)));
        ShowHistory();
    }
}
// Needs a history. After each step it also puts the usual hint back in place of the one about
// missing buildings.
void BuilderManager::ShowHistory() {
    auto allow = [](auto& button, bool allowed) { button->SetInteractionState(allowed, allowed ? 1 : 0.5f); };
    allow(buttonUndo, undoRedoHandler->CanGoBack());
    allow(buttonRedo, undoRedoHandler->CanGoOn());
    ShowUsualHint();  // what was missing may be there now
}
// Bundles changes so that one undo takes them all back: removing 80 buildings stores one state and
// not 80. A call inside another joins the outer step, and outside the editor the changes just run.
// If nothing was noted, no state is added.
void BuilderManager::AsOneStep(const std::function<void()>& changes) {
    auto editor = IsWorldEditActive() ? Instance() : nullptr;
    if (!editor || editor->isOneStep) return changes();
    editor->isOneStep = true;
    editor->hasStepChanges = false;
    Guard("rearranging the base", changes);
    editor->isOneStep = false;
    if (editor->hasStepChanges) editor->Remember();
}
// At the oldest state there is nothing before it, and the base stays as it is.
void BuilderManager::Undo() {
    if (isSaving) return;
    Environment::Deselect(false);
    if (auto state = undoRedoHandler ? undoRedoHandler->GetPre() : nullptr) UndoRedo(state);
}
void BuilderManager::Redo() {
    if (isSaving) return;
    Environment::Deselect(false);
    if (auto state = undoRedoHandler ? undoRedoHandler->GetNext() : nullptr) UndoRedo(state);
}
// Takes the cells from the stored state, and every building of the current layout without a cell
// there goes back to the list. If a cannon was placed at cell 500 and the state before has it at
// -1, it becomes pending. A building that joined after that state is kept in the same way.
// RenderMap then adds the pending ones to the layout again.
void BuilderManager::UndoRedo(const Shared<UndoRedoData>& state) {
    isDoingUndoRedo = true;
    Entries placed, pending;
    for (auto& entry : state->layout)
        if (entry->position != NotPlaced) placed.Add(entry);
    for (auto& entry : layout)
        if (!EntryOf(placed, entry->uniqueId))
            pending.Add(New<WorldBuilderData>(NotPlaced, entry->uniqueId, entry->state));
    layout = CloneData(placed);
    RenderMap(CloneData(placed), pending);
    RefreshWalls(World());
    // Rendering knows nothing of the views, so their hiding is applied once more.
    ApplyViews();
    isDoingUndoRedo = false;
    ShowHistory();
}

// An unknown id gets a new entry, in contrast to BuildingMoved. Without addUndoRedo the layout
// changes silently, as rendering needs it.
void BuilderManager::OnChangedBuilding(const std::string& hashID, int nodeID, int state, bool addUndoRedo) {
    if (auto entry = EntryOf(layout, hashID)) {
        entry->position = nodeID;
        entry->state = state;
    } else {
        layout.Add(New<WorldBuilderData>(nodeID, hashID, state));
    }
    if (addUndoRedo) Remember();
}
// Can be called without an editor and then does nothing.
void BuilderManager::OnBuildingMoved(const std::string& _hashID, int _rootID, int _bID) {
    if (_instance) _instance->BuildingMoved(_hashID, _rootID);
}
void BuilderManager::BuildingMoved(const std::string& hashID, int rootID) {
    // Moves by the editor itself and buildings outside the layout are ignored; a move never adds
    // an entry.
    auto entry = ignoreBuildingMove ? nullptr : EntryOf(layout, hashID);
    if (!entry) return;
    entry->position = rootID;
    Remember();
}
void BuilderManager::OnBuildingTurned(const std::string& _hashID, int state) {
    auto entry = _instance ? EntryOf(_instance->layout, _hashID) : nullptr;
    if (!entry) return;
    // Only the state changes; the cell stays, so a waiting building can be turned without being
    // placed.
    entry->state = state;
    _instance->Remember();
}
// True for waiting buildings as well as placed ones, since both have an entry.
bool BuilderManager::LegitBuilding(const std::string& _hashID) {
    return _instance && EntryOf(_instance->layout, _hashID);
}
bool BuilderManager::IsAllowBuildingRemove(Ptr<Environment> environment) {
    return environment && LegitBuilding(environment->hashId());
}

// ---- Taking buildings off the grid ---------------------------------------------------------------------------------

void BuilderManager::AddBuilding(Ptr<Environment> _env, bool backpack) {
    if (!_instance || !_env) return;
    // Stays up until the exit, which then lays the base out again even if the player changed
    // nothing.
    _instance->hasMove |= backpack;
    _instance->OnAddBuilding(_env, !backpack);  // one that comes back was never placed
    RefreshWalls(_instance->World());
    RefreshTileMap();
}
// Lists the building, marks it as not placed and then frees its cells. It is parked at the
// preview's height with x and z kept, and TakeNext in the slot brings it back to height 0. The
// state is kept, so it returns turned as it was.
void BuilderManager::OnAddBuilding(Ptr<Environment> environment, bool addUndoRedo) {
    OnAddBuilding(environment->hashId());
    OnChangedBuilding(environment->hashId(), NotPlaced, environment->State(), addUndoRedo);
    Vector3 place = environment->Object()->LocalPosition();
    environment->SetLocalPosition({place.x, float(WorldPreviewPack::OnGetRenderPosY()), place.z});
    MoveEffects::ResetRenderer(*environment);
    environment->ClearChunks();
    World()->SetBuildingDirty();
    UpdateBuilderSlot();
}
void BuilderManager::OnRemoveAllBuildings() {
    // With no buildings found there is nothing to ask about.
    if (isSaving || World()->GetBuildings(false, true, false).Empty()) return;
    auto say = [](const char* key) { return Words(key); };
    GameUI::GetWindow<UIWindowLayoutInfoPopup>()->Initialize(
        say("remove_all"), say("layout_remove_all_question"), UIWindowLayoutInfoPopup::Type::RemoveAll, {}, {},
        Bound(this, [this] { OnKickAcceptedRemoveAll(); }), say("cancle"), say("ok"));
}
void BuilderManager::OnKickAcceptedRemoveAll() {
    Environment::Deselect(false);
    // Each building would otherwise be a step of its own in the history.
    AsOneStep([this] {
        for (auto* building : World()->GetBuildings(false, true, false)) OnAddBuilding(building, true);
    });
    RefreshTileMap();
    ApplyViews();
}

// ---- Views and modes -----------------------------------------------------------------------------------------------

static void ShowAsChosen(const Ref<UIGameButton>& button, bool chosen) {
    if (button) button->SetAlpha(chosen ? 0.5f : 1);
}
// Works out both views together for each building, so leaving one does not reveal what the other
// hides. With only the scout view on just the traps vanish; with only the wall view on just the
// walls stay.
void BuilderManager::ApplyViews() {
    for (auto* building : World()->GetBuildings(false, true, false)) {
        bool isHidden = (isViewWallClicked && !building->isWall()) || (isScoutViewClicked && building->isTrap());
        building->Object()->SetActive(!isHidden);
    }
    UpdateBuilderSlot();
}
// A plain switch: a second call restores the former view, which CancelAllMode relies on.
void BuilderManager::OnManageWallsView() {
    isViewWallClicked = !isViewWallClicked;
    ShowAsChosen(buttonViewWall, isViewWallClicked);
    Environment::Deselect(false);
    ApplyViews();
}
void BuilderManager::OnScoutViewClick() {
    isScoutViewClicked = !isScoutViewClicked;
    ShowAsChosen(buttonScoutView, isScoutViewClicked);
    Environment::Deselect(false);
    ApplyViews();
}
void BuilderManager::OnEraseClick() {
    isEarseMode = !isEarseMode;
    ShowAsChosen(buttonErase, isEarseMode);
    Environment::Deselect(false);
}
// The canvas turns transparent and lets touches through but stays active, so GoBack can still lead
// to Show.
void BuilderManager::Hide() {
    isPhotoMode = true;
    Object()->Need<CanvasGroup>()->SetAlpha(0);
    Object()->Need<CanvasGroup>()->SetCatchesTouches(false);
    Environment::Deselect(false);
}
void BuilderManager::Show() {
    isPhotoMode = false;
    Object()->Need<CanvasGroup>()->SetAlpha(1);
    Object()->Need<CanvasGroup>()->SetCatchesTouches(true);
}
void BuilderManager::CancelAllMode() {
    Show();
    // These three are switches, so each is called only if its mode is on; otherwise leaving would
    // turn it on.
    if (isEarseMode) OnEraseClick();
    if (isViewWallClicked) OnManageWallsView();
    if (isScoutViewClicked) OnScoutViewClick();
}

// ---- Moving the whole base -----------------------------------------------------------------------------------------

// By direction: how far a cell index goes.
static constexpr int Steps[] = {-1, -46, 1, 46};

// The buttons are checked on entering, because the base may already touch a border.
void BuilderManager::OnManageMoveAll() {
    anotherHolder->SetActive(false);
    moveAllHolder->SetActive(true);
    Environment::Deselect(false);
    isMoveAllMode = true;
    CheckMoveButtons();
}
// A button's index is its direction and picks from Steps, so the list must hold at most four
// buttons in the same order.
void BuilderManager::CheckMoveButtons() {
    for (int i = 0; i < listOfMoveButtons.Count(); i++) {
        bool canMove = CheckMove(i);
        listOfMoveButtons[i]->SetInteractionState(canMove, canMove ? 1 : 0.5f);
    }
}
// A direction stays open as long as one building can go there, even if others are blocked. From
// cell 1000 the four directions lead to 999, 954, 1001 and 1046.
bool BuilderManager::CheckMove(int direction) const {
    return World()->GetBuildings(false, true, false).Any([&](auto* building) {
        return building->rootChunk() && World()->CanPlace(building, building->rootChunk()->id() + Steps[direction]);
    });
}
// 0 to 3 are directions, and 10 ends the mode. The buttons are checked again after the move, since
// the base may have reached a border by then.
void BuilderManager::OnMoveButtonClick(int index) {
    constexpr int Leave = 10;
    Environment::Deselect(false);
    if (index == Leave) return OnAcceptMoveAll();
    AsOneStep([&] { MoveAll(index); });
    MoveEffects::RefreshZone(*World());
    RefreshWalls(World());
    CheckMoveButtons();
}
// Who stands in front goes first and makes room.
void BuilderManager::MoveAll(int direction) {
    auto buildings = World()->GetBuildings(false, true, false);
    int step = Steps[direction];
    // Sorts by the edge that faces the way of the move. For +1, a building at 10 with length 3
    // gives 13 and one at 13 with length 2 gives 15; negated, the second comes first, goes to 14
    // and frees 13 for the other. For -1 the starting cell itself is the front edge, and the
    // lowest goes first.
    buildings.SortBy([&](auto* building) {
        auto place = building->rootChunk()->index;
        int along = std::abs(step) == 1 ? place.vertical + building->data()->length() * (step > 0)
                                        : place.horizotal + building->data()->size() * (step > 0);
        return step > 0 ? -along : along;
    });
    for (auto* building : buildings) {
        building->SetIsMoving(false);
        MoveEffects::ResetRenderer(*building);
        int cell = building->rootChunk()->id() + step;
        // A blocked building stays where it is while the others go on, so the base can close up
        // against an obstacle.
        if (!World()->CanPlace(building, cell)) continue;
        building->forcedMove = true;
        World()->Place(building, cell, false);
    }
}
// Also brings the two button groups into their usual state at the start and on leaving the editor.
void BuilderManager::OnAcceptMoveAll() {
    isMoveAllMode = false;
    anotherHolder->SetActive(true);
    moveAllHolder->SetActive(false);
}

// ---- The tab with the list -----------------------------------------------------------------------------------------

static void SlideTab(BuilderManager& editor, bool isOpen) {
    editor.buttonShow->Object()->SetActive(!isOpen);
    editor.buttonClose->Object()->SetActive(isOpen);
    // Closed, the tab is shifted by its own width: a tab 400 wide goes 400 to the side. It stops
    // catching touches at once and not after the 0.25 of the slide.
    float away = isOpen ? 0 : editor.bgrRightTab->Size().x;
    Tweens::MoveAnchoredX(editor.bgrRightTab, away, 0.25f);
    editor.groupTabRight->SetCatchesTouches(isOpen);
    Tweens::Alpha(editor.groupTabRight, isOpen ? 1 : 0, 0.25f);
}
void BuilderManager::ShowTabClick() { SlideTab(*this, true); }
void BuilderManager::HideTabClick() { SlideTab(*this, false); }

void BuilderManager::OnManageInteractButton(Ptr<UIDragButton> button) { selectedDragButton = button; }
// While one drag button is held, only that one may act. Without an editor, or with none held, all
// may.
bool BuilderManager::CanInteract(Ptr<UIDragButton> button) {
    return !_instance || !_instance->selectedDragButton || _instance->selectedDragButton == button;
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void BuilderManager::OnCreated() {
    // A second editor destroys itself before it wires up buttons, so the first one stays the
    // instance.
    if (_instance && _instance != this) return Object()->Destroy();
    _instance = this;
    // The index is captured by value, so each button keeps its own direction after the loop.
    for (int i = 0; i < listOfMoveButtons.Count(); i++)
        listOfMoveButtons[i]->customEvent.Add(Bound(this, [this, i] { OnMoveButtonClick(i); }));
    OnAcceptMoveAll();
    HideTabClick();
}
