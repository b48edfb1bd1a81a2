/*
 * Switches defences between the states a player picks: ground or air, one target or many, one of
 * eight directions. SwitchState works out the next state, asks the server unless a layout is being
 * edited, and returns that number. The two towers change right away, while the sweeper turns only
 * once the server agrees. SetState brings the field, importData and the renderer together, and
 * loading from JSON ends there too.
 */
#include "game/combat/sim/records/VillageRecords.h"
#include "game/layout/BuilderManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/AirSweeperRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/render/renderers/ShiftTowerRenderer.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"

// The defences whose state the player chooses.

FIELDS(Velmo::ShiftTower, BASE(DefenseBuilding))
FIELDS(AirSweeper, BASE(DefenseBuilding))
FIELDS(InfernalTower, BASE(DefenseBuilding))

// While a layout is edited, the server learns of it with the layout.
static bool TellsServer(const DefenseBuilding& building) {
    // A building without a world counts as not in build mode.
    bool isBuildMode = building.world() && building.world()->settings().isBuildMode;
    return !isBuildMode && !BuilderManager::IsWorldEditActive();
}
static void KeepState(DefenseBuilding& building) {
    // Takes what State() says now, so each SetState changes its field before it calls this.
    if (building.importData) building.importData->state = building.State();
}
// The towers switch at once; the answer only confirms it.
static void AskForState(DefenseBuilding& building, int state) {
    if (!TellsServer(building)) return;
    auto onAnswer = [&building](HandledNetworkResponse& response) {
        if (response.IsSuccessfull) KeepState(building);
    };
    Network::HandledRequest()->RequestChangeBuildingState(building.hashId(), state, Bound(&building, onAnswer));
}

// ---- Ground or air

void Velmo::ShiftTower::SetState(bool value) {
    isGround = value;
    KeepState(*this);
    if (auto cannon = As<ShiftTowerRenderer>(_renderer)) cannon->SetState(isGround);
}
void Velmo::ShiftTower::RefreshLevelRenderer() {
    DefenseBuilding::RefreshLevelRenderer();
    // The refresh may have brought a new renderer that doesn't know the state yet, so it is put on
    // again.
    if (auto cannon = As<ShiftTowerRenderer>(_renderer)) cannon->SetStateInstant(isGround);
}
void Velmo::ShiftTower::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state == 0);
}
int Velmo::ShiftTower::SwitchState() {
    // The number is the reverse of the flag: 0 stands for ground, so a tower set to ground asks
    // for 1, and InitFromJson reads 0 back as true.
    int state = isGround ? 1 : 0;
    AskForState(*this, state);
    SetState(!isGround);
    return state;
}

// ---- One target or many

void InfernalTower::SetState(bool value) {
    isSingleTarget = value;
    KeepState(*this);
    if (auto tower = As<InfernalTowerRenderer>(_renderer)) tower->SetState(isSingleTarget, false);
}
void InfernalTower::UpdateRendererState() {
    if (auto tower = As<InfernalTowerRenderer>(_renderer)) tower->SetState(isSingleTarget, true);
}
void InfernalTower::ActivateState(int newState, bool useAnimation) {
    DefenseBuilding::ActivateState(newState, useAnimation);
    SetState(newState == 0);
}
void InfernalTower::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state == 0);
}
int InfernalTower::SwitchState() {
    int state = isSingleTarget ? 1 : 0;
    AskForState(*this, state);
    SetState(!isSingleTarget);
    return state;
}

// ---- One of eight directions

void AirSweeper::SetState(int value, bool updateRange, bool instant) {
    rotationIndex = value;
    KeepState(*this);
    if (auto launcher = As<AirSweeperRenderer>(_renderer)) launcher->SetRotation(rotationIndex, instant);
    if (updateRange) UpdateRangeRenderer(true);
}
void AirSweeper::UpdateRendererRotation() {
    if (auto launcher = As<AirSweeperRenderer>(_renderer)) launcher->SetRotation(rotationIndex, true);
}
void AirSweeper::ActivateState(int newState, bool useAnimation) {
    DefenseBuilding::ActivateState(newState, useAnimation);
    // The flag turns round here, since SetState wants to know whether to be instant.
    SetState(newState, false, !useAnimation);
}
void AirSweeper::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state, false, false);
}
int AirSweeper::SwitchState() {
    // Counts down and wraps: 3 gives 2, and 0 gives 7. While an answer is awaited rotationIndex
    // stays as it was, so a second call asks for the same direction again.
    int next = _nextIndex = rotationIndex > 0 ? rotationIndex - 1 : 7;
    auto turn = [this] { SetState(_nextIndex, true, false); };
    if (!TellsServer(*this)) {
        turn();
        // No request goes out during editing, so the layout editor has to hear of the turn from
        // here.
        if (BuilderManager::IsWorldEditActive()) BuilderManager::OnBuildingTurned(_hashId, next);
        return next;
    }
    auto onAnswer = [turn](HandledNetworkResponse& response) {
        response.IsSuccessfull ? turn() : response.ShowErrorMessage();
    };
    Network::HandledRequest()->RequestChangeBuildingState(_hashId, next, Bound(this, onAnswer));
    return next;
}
