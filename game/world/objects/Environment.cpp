/*
 * Carries what objects on the grid have in common: the single selection, the cells they cover,
 * moving, setup and removal. Select sends a touch through a chain of checks, any of which may use
 * it up, before the object's own event and the global listeners hear of a selection; Deselect
 * undoes this in a similar order. SetChunks ties an object to its cells and decides whether that
 * was an insertion or a move. The selection is static and shared by all worlds, so code for one
 * object can end the selection of another.
 */
#include "game/world/objects/Environment.h"

#include "base/Profile.h"
#include "engine/draw/Camera.h"
#include "game/account/MiddlewareAudio.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/VisitUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/Producer.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/defence/Traps.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"

ENUM(EnvironmentType, Building, Resource, Obstacle, Decoration)
FIELDS(Velmo::Environment, BASE(WorldObject), _buildIndex, IsBuilt)
FIELDS(Velmo::EnvironmentOut, BASE(WorldObject))

namespace Velmo {
Ref<Environment> Environment::_selected;
Events::EventDispatcherEnvironment Environment::onSelected;
Events::EventDispatcherEnvironment Environment::onDeselecting;
Session<bool> Environment::IsMoving = false;
Ref<Building> Environment::waitForSelectBuilding;
Session<bool> Environment::waitForSelect = false;
Ref<EnvironmentOut> EnvironmentOut::_selected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onSelected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onDeselecting;

// A raid world opened for building doesn't count, and neither does an object without a world.
static bool IsRaid(const Environment& environment) {
    auto world = environment.world();
    return world && world->settings().combatType == CombatType::Raid && !world->settings().isBuildMode;
}
static void RefreshActionBar() {
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->Refresh();
}

// ---- The selection

// What the layout editor does with a touched object, and whether it may be selected then.
static bool MaySelectInEditor(Environment& environment, bool fromInput) {
    // The modes are asked in order of precedence, and the first that applies decides. Moving
    // everything blocks selection outright, and photo mode spends the touch on bringing the editor
    // back.
    auto editor = BuilderManager::Instance();
    if (editor->isMoveAllMode) return false;
    if (editor->isPhotoMode) {
        editor->Show();
        return false;
    }
    if (environment.EnvironmentIsBroken()) {
        Environment::Deselect(false);
        return false;
    }
    // Only a real touch hands the building to the editor; a selection made by code is refused here
    // without any effect. A drag from the interface is let past, so the object being dragged can
    // still be selected.
    if (editor->isEarseMode && !WorldMoveHolder::IsDragFromUI() &&
        BuilderManager::LegitBuilding(environment.hashId())) {
        if (fromInput) BuilderManager::AddBuilding(&environment, false);
        return false;
    }
    // While the wall view is on, walls alone can be selected, and touching anything else drops the
    // current selection.
    if (!editor->isViewWallClicked || environment.isWall()) return true;
    Environment::Deselect(false);
    return false;
}
static void LinkWaitingBuilding(Environment& target) {
    // Cleared before anything can return, so one touch uses up the waiting whether or not a link
    // comes of it.
    Environment::waitForSelect = false;
    auto building = Environment::waitForSelectBuilding;
    if (!building) return;
    // A tower can't be linked to another tower; the player gets a warning and no link is stored.
    if (As<ElectricityTower>(&target)) {
        SystemMessages::AddWarningMessage(Words("generators_stay_apart"));
        return;
    }
    // Stored in the import data, from which InitializeImportData takes a tower's target; a tower
    // that already stands is also linked and redrawn at once.
    building->importData->linkedBuildingId = target.hashId();
    if (auto tower = As<ElectricityTower>(building)) {
        tower->SetLinkTarget(target.hashId());
        tower->RefreshConnection();
    }
}
static bool IsDestroyedLocally(Environment& environment) {
    // Judged by what is shown: the rubble is switched on and the intact content switched off.
    // Objects that aren't local, or have no building or renderer, never count as destroyed here.
    auto building = environment.GetBuilding();
    auto renderer = environment.IsLocalObject && building ? building->renderer() : nullptr;
    return renderer && renderer->rubble() && renderer->rubble()->IsSelfActive() && renderer->content() &&
           !renderer->content()->IsSelfActive();
}
static bool IsHiddenFromVisitor(Environment& environment) {
    // Traps stay secret while the visit interface is showing, except on a visit within the
    // alliance.
    auto hud = HudManager::Instance;
    return environment.isTrap() && hud && hud->Visit && hud->Visit->Object()->IsActive() &&
           !WorldSettingsData::Current().isAllianceVisit;
}
static bool AnswerHelpRequests() {
    auto family = Player::Family();
    // One request the user can help with is enough to answer them all; without one the touch goes
    // on to an ordinary selection.
    if (!family || !family->helpRequests.Any([](auto& request) { return request->UserCanHelp(); })) return false;
    family->RespondToAllHelpRequests();
    return true;
}
static bool CollectResources(Environment& environment) {
    if (!environment.isProducer() || WorldSettingsData::Current().isBuildMode) return false;
    auto producer = environment.GetProducer();
    // A producer with a builder at work is selected instead, even if it has something to collect.
    if (producer->builderProcessActive() || !producer->CanCollectResource()) return false;
    producer->resourceCollector()->MultiCollect();
    return true;
}
// Whether the touch did something else than selecting.
static bool DidSomethingElse(Environment& environment, bool fromInput) {
    // In the editor a touch is for arranging, so none of the shortcuts below apply.
    if (BuilderManager::IsWorldEditActive()) return false;
    if (auto building = environment.GetBuilding()) {
        // Runs for each building that gets this far, also when the touch ends as a plain
        // selection.
        building->InitAmountIndicator();
        // Asking for help comes before claiming a finished upgrade, and both before collecting, so
        // one touch does one thing.
        if (building->IsHelpRequestPossible()) {
            EventsManager::TellClick("Environment/AskHelp");
            building->OnAskForHelpRequest();
            return true;
        }
        if (building->ClaimableUpgradePending) {
            building->OnClaimConstruction();
            return true;
        }
    }
    if (As<FamilyHideout>(&environment) && AnswerHelpRequests()) return true;
    if (fromInput && CollectResources(environment)) return true;  // who is led there wants to see it
    // A visitor's touch on an obstacle is swallowed, which keeps the selection empty.
    return environment.IsObstacle() && environment.world() && environment.world()->settings().isVisit;
}
void Environment::Select(bool fromInput) {
    ProfileScope scope("Environment.Select");
    std::string tutorialId = "Environment/Select/" + ToText(data()->id());
    // The tutorial can hold back the player's touches but not selections made by code, such as the
    // one after a drag.
    if (fromInput && !Tutorial::CanInvoke(tutorialId)) return;
    // In a raid a touch merely shows the health bar of what still stands; the selection isn't
    // changed.
    if (IsRaid(*this)) {
        if (isAlive() && _healthBar) _healthBar->ShowBar();
        return;
    }
    if (BuilderManager::IsWorldEditActive() && !MaySelectInEditor(*this, fromInput)) return;
    // Must come before Deselect, so that choosing a link target leaves the present selection as it
    // is.
    if (waitForSelect) return LinkWaitingBuilding(*this);
    Deselect(false);
    if (IsDestroyedLocally(*this) || IsHiddenFromVisitor(*this)) return;
    // Set before the shortcuts run, so they see this object as selected and Deselect has something
    // to end. Listeners may then hear of a deselection that no selection event preceded.
    _selected = this;
    if (DidSomethingElse(*this, fromInput)) return Deselect(false);
    {
        ProfileScope telling("Environment.Select.FireEvent.ENVIRONMENT_SELECTED");
        // The object's own listeners are told first, the global ones after them.
        onEvent.FireEvent("ENVIRONMENT_SELECTED", New<DataObject>("environment", this));
    }
    {
        ProfileScope telling("Environment.Select.onSelected.FireEvent");
        onSelected.FireEvent(this);
    }
    EventsManager::TellGame(tutorialId);
    EventsManager::TellSystem("Environment/SelectById/" + _hashId);
    if (auto building = GetBuilding()) {
        PlaySelectAudio(building);
        // The marker is hidden while the building is selected; Deselect brings it back.
        DisableMarker();
    }
}
void Environment::Deselect(Ptr<Environment> environment, bool forced) {
    ProfileScope scope("Environment.Deselect");
    // The object passed in is only tested for null: what ends is the current selection, whichever
    // object that is. Unless forced, the tutorial may refuse, and then the selection stays.
    if (!environment || !(forced || Tutorial::CanInvoke("Environment/Deselect"))) return;
    // Kept aside and cleared before the events, so listeners already find nothing selected but
    // still learn which object it was.
    Ref<Environment> before = _selected;
    _selected = nullptr;
    if (before) {
        ProfileScope telling("Environment.Deselect.FireEvent.ENVIRONMENT_DESELECTED");
        before->onEvent.FireEvent("ENVIRONMENT_DESELECTED");
    }
    {
        ProfileScope telling("Environment.Deselect.onDeselecting.FireEvent");
        // Fires with none if an object was passed while nothing was selected. Deselect(bool)
        // passes the selection itself, so with nothing selected it returns earlier.
        onDeselecting.FireEvent(before);
    }
    if (!before) return;
    before->OnDeselected();
    before->EnableMarker();
    if (auto building = before->GetBuilding()) building->InitAmountIndicator();
}
void Environment::PlaySelectAudio(Ptr<Building> building) {
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBuildingSelect(building->buildingData->switchGroup);
}
Vector3 Environment::GetScreenSpacePosition() const {
    return Game::Instance->MainCamera()->WorldToScreen(Object()->Position());
}
void Environment::LogHashId() const {
    if (Log::IsDevelopment()) Log::Error(_hashId);
}

// ---- Its cells

bool Environment::isPlaced() const { return _world && rootChunk(); }
void Environment::SetChunks(const List<Ref<Chunk>>& chunks, bool regenerateChunkZoning) {
    // Has to be read before ClearChunks empties the list. Cells already held mean a move, none
    // mean a first insertion, and forcedMove turns the latter into a move.
    bool hasMoved = !_chunks.Empty() || forcedMove;
    // Old cells are released before new ones are claimed. In a move by one cell the two sets
    // overlap, and clearing afterwards would empty the shared cells again. The list passed in must
    // not be _chunks itself, as it would be empty before the copy.
    ClearChunks();
    _chunks = chunks;
    // Only the first cell holds the object; the others point to the first. A footprint of 2 by 2
    // gives one holder and three that refer to it.
    for (auto& chunk : _chunks)
        if (chunk == _chunks.First())
            chunk->SetEnvironment(this);
        else
            chunk->SetParent(_chunks.First());
    // Comes before OnInserted and OnMoved, so both find the object at its new place.
    OnRefreshPosition();
    if (!hasMoved) {
        OnInserted();
        onEvent.FireEvent("ENVIRONMENT_INSERTED",
                          New<DataObject>("environment", this, "regenerateChunks", regenerateChunkZoning));
        return;
    }
    // Valid for one placement; the next one is judged by the cells again.
    forcedMove = false;
    OnMoved();
    // When several objects move together, each still updates its links in OnMoved, but none
    // announces its own success.
    if (WorldMoveHolder::IsMultipleSelection()) return;
    onEvent.FireEvent("BUILDING_MOVE_SUCCESSFUL", New<DataObject>());
    if (isSelected()) RefreshActionBar();
}
void Environment::ClearChunks() {
    for (auto& chunk : _chunks)
        if (chunk) chunk->ClearEnvironment();
    _chunks.Clear();
}
// Compares the cells themselves, while ContainsWorldChunk compares ids and so also recognises the
// matching cell of another copy of the grid.
bool Environment::ContainsChunk(Ptr<const Chunk> chunk) const { return isPlaced() && _chunks.Contains(chunk); }
bool Environment::ContainsWorldChunk(Ptr<const Chunk> chunk) const {
    return _chunks.Any([&](auto& own) { return own->id() == chunk->id(); });
}
Vector3 Environment::OffsetLocalPosition() const {
    // The root is a corner cell, from which the footprint runs towards positive x and negative z.
    // A length of 3 and a size of 2 shift the centre by (3 - 1) * 0.5 = 1 and (1 - 2) * 0.5 =
    // -0.5; a single cell needs no shift. Needs a root cell.
    return rootChunk()->localPosition() + Vector3{(data()->length() - 1) * 0.5f, 0, (1 - data()->size()) * 0.5f};
}
Zone Environment::zone() const {
    Vector3 middle = Object()->LocalPosition();
    // Half the footprint to each side of the centre: a length of 3 around x = 5 covers 3.5 to 6.5.
    float x = data()->length() / 2.0f, z = data()->size() / 2.0f;
    return {middle.x - x, middle.x + x, middle.z - z, middle.z + z};
}

// ---- Moving

void Environment::OnMoved() {
    // Connections are drawn between two places, so towers linked to this object must redraw when
    // it moves.
    for (auto& tower : linkedParent)
        if (tower) tower->RefreshConnection();
}
void Environment::SetIsMoving(bool moving) {
    // Sets the object's own flag and the shared one together; the shared one therefore reflects
    // the latest call, not whether any object is moving.
    _isMoving = IsMoving = moving;
    if (!moving || WorldMoveHolder::IsMultipleSelection()) return;
    onEvent.FireEvent("BUILDING_MOVE_STARTED", New<DataObject>());
    if (isSelected() && EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllSlowly(true);
}
void Environment::RevertBuilding() {
    // An object under construction or with a builder at work isn't told to go back.
    if (!isBuildingConstructionProcessActive() && !builderProcessActive())
        onEvent.FireEvent("MOVE_BACK_TO_ORIGINAL_POSITION", New<DataObject>());
}
void Environment::OnShowMoveButtons(bool fromShop, bool notFinalPosition) {
    if (WorldMoveHolder::Instance) WorldMoveHolder::Instance->OnShow(this, fromShop, notFinalPosition);
    // Sets the selection directly, without the checks and events of Select. The variant for drags
    // does go through Select, as a call from code, so the tutorial isn't asked and nothing is
    // collected.
    _selected = this;
    RefreshActionBar();
}
void Environment::OnShowMoveButtonsFromDrag() {
    if (WorldMoveHolder::Instance) WorldMoveHolder::Instance->OnShowByDrag(this);
    Select(false);
    RefreshActionBar();
}

// ---- Coming and going

void Environment::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    importData = data;
    _hashId = uniqueId;
    // One hit point serves as the base value for kinds that don't set their own.
    Stats.MaxHitpoints = Stats.Hitpoints = 1;
    ResetHitpoints(false);
}
void Environment::InitializeImportData() {
    OnFirstTimeAppear();
    bool isBuildMode = _world && _world->settings().isBuildMode;
    // Earlier damage counts everywhere but in build mode: 500 hit points with 120 lost start at
    // 380, or at the full 500 while building.
    SetHitpoints(Stats.Hitpoints - (isBuildMode ? 0 : importData->healthLost), false,
                 ObjectDeathReason::DuringInitialization, false);
    // Asked after the damage is applied, so what starts out destroyed gets no permanent bar. Traps
    // are left out, as a bar would give them away.
    if (IsRaid(*this) && isAlive() && _healthBar && !isTrap()) _healthBar->SetAlwaysOn(true);
    OnInitEnvironment(importData->replayID);
    if (auto tower = As<ElectricityTower>(this)) {
        tower->SetLinkTarget(importData->linkedBuildingId);
        // A tower has a quarter of its target's maximum, 200 for a target with 800. The target
        // must exist by now, which is why this runs once the whole world is made.
        if (tower->linkTarget) Stats.MaxHitpoints = Stats.Hitpoints = tower->linkTarget->Stats.MaxHitpoints * 0.25f;
    }
}
void Environment::OnInitEnvironment(const std::string& replayId) {
    // An empty id means the object has no part in a replay.
    if (replayId.empty()) return;
    auto document = Player::Combat()->Helper->repeatJson();
    if (document && document->replay) document->replay->LoadActor(replayId, this);
}
void Environment::RemoveInstantly() {
    if (isSelected()) Deselect(this, false);  // a tree that goes leaves alone what the player is placing
    if (isPlaced()) {
        // Pathfinding is told while the object still holds its cells; the world and the cells let
        // go of it afterwards.
        if (PathfindingJPS::instance) PathfindingJPS::instance->SetHomeBuildingState(this, true);
        _world->RemoveObject(this);
        ClearChunks();
    }
    // Zones and ground are refreshed even for an object that was never placed.
    if (auto zone = Player::PrimaryWorld()->Object()->GetBelow<ChunkZoning>()) zone->Refresh(true);
    if (TilemapTexture::Instance) TilemapTexture::Instance->StartTileMapAnimate(0);
    Object()->Destroy();
}
void Environment::Destroy() {
    // Releases the cells first, so none goes on referring to an object that is gone.
    ClearChunks();
    WorldObject::Destroy();
}
void Environment::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    WorldObject::OnEvent(eventType, eventData);
    // The base class has handled the event by now; only lost hit points during a combat are passed
    // on, under the object's battle id.
    if (eventType != "HITPOINTS_REMOVED" || !Player::Combat()) return;
    Player::Combat()->OnAttackBuilding(_battleID, eventData->Get<float>("hitpoints"),
                                       eventData->Get<float>("damageTotal"), Object());
}

// ---- Looks and links

void Environment::SetProcessingFlag(bool processing) {
    _isProcessing = processing;
    // The object is inactive for as long as the process lasts. What follows concerns looks, which
    // only buildings have here.
    SetActiveState(!processing, true);
    auto building = GetBuilding();
    if (!building) return;
    if (!processing) {
        building->VisualStateSetNormal();
        return;
    }
    // An obstacle is being removed rather than built, so it doesn't get the construction look.
    if (!IsObstacle()) building->VisualStateSetConstruct();
    if (auto trap = As<Trap>(this)) trap->RefreshState();
}
Ptr<SceneObject> Environment::EffectsContainer() {
    if (!effectsContainer) effectsContainer = SceneObject::Make("Effects", Object());
    return effectsContainer;
}
Ptr<EnvironmentRenderer> Environment::GetEnvironmentRenderer() const {
    // A building knows its renderer; for other kinds the objects below are searched, and there may
    // be none.
    if (auto building = As<const Building>(this)) return building->renderer();
    return Object()->GetBelow<EnvironmentRenderer>();
}
Ptr<SceneObject> Environment::GetRenderer() const {
    auto renderer = Object()->GetBelow<EnvironmentRenderer>();
    return renderer ? renderer->Object() : nullptr;
}
static void RedrawRange(Environment& environment) {
    // Has an effect on defensive buildings only. Both callers change the list of towers first, so
    // the redraw finds the links as they now are.
    if (auto defence = As<DefenseBuilding>(&environment)) defence->UpdateRangeRenderer(false);
}
void Environment::AddLinkedParent(Ptr<ElectricityTower> tower) {
    linkedParent.Add(tower);
    RedrawRange(*this);
}
void Environment::RemoveLinkedParent(Ptr<ElectricityTower> tower) {
    linkedParent.Remove(tower);
    RedrawRange(*this);
}
}  // namespace Velmo
