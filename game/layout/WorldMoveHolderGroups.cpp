/*
 * Moves a group of buildings as one piece and lays lines of walls that are drawn with a finger. A
 * group hangs on its anchor: each member keeps a cell index difference and an offset from the
 * holder, so one cell id under the holder yields the target of the whole group. Dropping and
 * turning both end in the same placing step, which empties the old cells, places the members and
 * sends the collected moves to the server. Wall drawing first records a start cell and a builder
 * slot, then rebuilds its ghost walls whenever the finger enters another cell, and on finishing
 * hands the remembered cells to the slot.
 */
#include "engine/physics/Physics.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/layout/BuilderBuildingSlot.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/MoveEffects.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

// Several buildings at once, and walls that are drawn with a finger.

FIELDS(MoveMultipleData, object_id, position)
FIELDS(MoveMultipleBase, objects)
FIELDS(WorldMoveHolder::MoveEnvData, env, offset, nodeID, sideIdx)

using Velmo::Building, Velmo::Environment;
using namespace MoveEffects;

// ---- What others ask

bool WorldMoveHolder::MultipleSelectionContains(Ptr<Environment> test) {
    return Instance && Instance->moveTargetList.Any([&](auto& member) { return member->env == test; });
}
Vector3 WorldMoveHolder::MultipleSelectionVec() { return Instance->_selectionPlace->Position(); }
int WorldMoveHolder::OnGetSideIdx(const std::string& hashID) {
    if (!Instance) return -1;
    auto member = Instance->moveTargetList.Find([&](auto& each) { return each->env && each->env->hashId() == hashID; });
    return member ? (*member)->sideIdx : -1;
}
// One member that cannot switch vetoes the whole group. Members without a building or at their top
// level are passed over, so a group made up of nothing else yields false, while two finished walls
// and one that can switch yield true.
bool WorldMoveHolder::CanSwitchCurrency() {
    bool canSwitch = false;
    if (!IsMultipleSelection()) return false;
    for (auto& member : Instance->moveTargetList) {
        auto building = member->env ? member->env->GetBuilding() : nullptr;
        if (!building || building->maxLevelReached()) continue;
        if (!building->levelData()->switchResource) return false;
        canSwitch = true;
    }
    return canSwitch;
}
// Entries pile up in one body until PlaceGroup starts a fresh one.
void WorldMoveHolder::OnAddMultipleMoveData(const std::string& hashID, int pos) {
    if (!Instance) return;
    auto& body = Instance->multipleMoveDataForServer;
    if (!body) body = New<MoveMultipleBase>();
    body->objects.Add({hashID, pos});
}

// ---- Taking a group

void WorldMoveHolder::OnUpdateSelection(bool _vertical, List<Ref<Environment>>& _list) {
    if (_list.Empty()) return;
    // The caller's list is left empty.
    auto members = std::exchange(_list, {});
    // The middle by list order: index 2 of five, and also index 2 of four, which leaves two
    // members before the anchor and one after it.
    auto anchor = members[members.Count() / 2];
    anchor->Select(true);
    // The group is built on the holder having taken the anchor as its target; if the selection did
    // not lead to that, no group is formed.
    if (moveTarget != anchor) return;
    for (auto& env : members) {
        auto member = New<MoveEnvData>();
        member->env = env;
        member->nodeID = env->rootChunk()->id() - anchor->rootChunk()->id();
        member->offset = env->Object()->LocalPosition() - Object()->LocalPosition();
        moveTargetList.Add(member);
    }
    OnUpdateSelectionLayout();
}

// Cells beside each other in a row differ by 1 in their index, and cells in neighbouring rows by
// this step.
static int RowStep(World& world) { return world.settings().sizeHeight; }
// Looks for a member exactly one row away from the anchor, so it relies on the anchor's direct
// neighbour being in the group.
static bool RunsAcrossRows(const List<Shared<WorldMoveHolder::MoveEnvData>>& group, int rowStep) {
    return group.Any([=](auto& member) { return std::abs(member->nodeID) == rowStep; });
}
bool WorldMoveHolder::OnUpdateSelectionLayout() {
    int count = moveTargetList.Count();
    bool isAcross = RunsAcrossRows(moveTargetList, RowStep(*World())), isEven = count % 2 == 0;
    Vector2 base = isAcross ? Vector2{1, float(count)} : Vector2{float(count), 1};
    // With an even count the anchor is half a cell off the middle. Four members in a row stand at
    // x -2, -1, 0 and 1, whose middle is -0.5; across rows a growing index runs towards negative
    // z, so there the middle is +0.5.
    Vector3 middle{isEven && !isAcross ? -0.5f : 0, 0, isEven && isAcross ? 0.5f : 0};
    if (holderBuilder) holderBuilder->SetActive(false);
    _selectionPlace->SetLocalPosition(middle + Vector3{0, moveTarget->isWall() ? -0.001f : -0.01f, 0});
    _selectionPlace->SetLocalScale({base.x + 0.25f, base.y + 0.25f, 1});
    _selectionPlace->SetActive(true);
    touchZone->center = middle;
    // One cell of margin on each side: a row of four gets a zone of 6 by 3.
    touchZone->size = {base.x + 2, 0, base.y + 2};
    ShowArrows(base / 2, middle);
    RefreshOptions();
    return ValidPlaceCheck();
}
bool WorldMoveHolder::CanPlaceMultipleHere(int selectedID) const {
    auto world = World();
    // A cell held by a member counts as free, because PlaceGroup clears the whole group before it
    // places anyone. This lets a line shift by a single cell onto its own old ground.
    return !moveTargetList.Any([&](auto& member) {
        int cell = selectedID + member->nodeID;
        auto chunk = world->GetChunk(cell);
        auto occupant = chunk ? chunk->environment() : nullptr;
        return !chunk || (occupant && !MultipleSelectionContains(occupant)) || !world->DidPlaceInsideMap(cell, 1);
    });
}

// ---- Letting it go

// Its model stays where the holder is.
void WorldMoveHolder::HoldMember(MoveEnvData& member) {
    // The holder's position and the offset are both local to the world object, so their sum is
    // converted before the renderer gets it.
    auto building = member.env ? member.env->GetBuilding() : nullptr;
    if (building && building->renderer())
        building->MoveRendererGlobal(World()->Object()->ToWorld(Object()->LocalPosition() + member.offset));
}
void WorldMoveHolder::DropGroup() {
    if (lastChunk && CanPlaceMultipleHere(lastChunk->id())) {
        PlaceGroup();
        EventsManager::TellSystem("WorldPlace/Move");
        return;
    }
    // With no valid cell the group returns to the anchor's own root cell. The holder has to stand
    // there before the loop, since HoldMember works out each model's position from it.
    lastChunk = moveTarget->rootChunk();
    StandOn(lastChunk);
    PlaySound(Database::Audio()->buildingDroppedInvalid());
    for (auto& member : moveTargetList) {
        if (!member->env) continue;
        member->env->SetIsMoving(false);
        HoldMember(*member);
        Bounce(member->env->Object());
    }
    ValidPlaceCheck();
}
// All leave their cells before the first one takes its new one.
void WorldMoveHolder::PlaceGroup() {
    // The anchor and the members are held locally, so dropping entries without a building leaves
    // moveTargetList as it is.
    Ref<Environment> anchor = moveTarget;
    auto members = moveTargetList;
    members.RemoveAll([](auto& member) { return !member->env; });
    // If walls on cells 10 to 13 move to 11 to 14, three of the targets are still held by other
    // members until this loop is through. Pathfinding is told while the building still has its old
    // cells.
    for (auto& member : members) {
        if (PathfindingJPS::instance) PathfindingJPS::instance->SetHomeBuildingState(member->env, true);
        member->env->ClearChunks();
    }
    // A new body keeps entries of an earlier move out of this message. OnAddMultipleMoveData has
    // to fill it before the send below.
    multipleMoveDataForServer = New<MoveMultipleBase>();
    BuilderManager::AsOneStep([&] {
        for (auto& member : members) {
            member->env->SetIsMoving(false);
            ResetRenderer(*member->env);
            member->env->forcedMove = true;
            // lastChunk is the anchor's target, so it must be set and checked with
            // CanPlaceMultipleHere beforehand; nothing here tests it again.
            World()->Place(member->env, lastChunk->id() + member->nodeID, true);
            Bounce(member->env->Object());
        }
    });
    RefreshZone(*World());
    anchor->onEvent.FireEvent("BUILDING_MOVE_SUCCESSFUL", New<DataObject>());
    RefreshOptions();
    PlayMoved(*anchor);
    _backupData = anchor->data();
    OnSendMultipleMoveToServer();
    ValidPlaceCheck();
}
// Moves are reported for the player's primary world alone, and an empty body is not sent.
void WorldMoveHolder::OnSendMultipleMoveToServer() {
    auto connection = Network::Connector();
    bool isHome = Velmo::Game::Instance->ActiveWorld() == Player::PrimaryWorld();
    if (!connection || !isHome || !multipleMoveDataForServer || multipleMoveDataForServer->objects.Empty()) return;
    connection->Send("MoveBuildings", New<DataPacket>(ToJson(*multipleMoveDataForServer)));
}

// ---- Turning it

// The neighbours that a wall has along a line: see `Barrier`.
static int SectionInLine(int i, int count, bool isAcross) {
    // Uses the same bits as GetWallDrawVisual. Three walls in a row get 1, 5 and 4; across rows
    // they get 2, 10 and 8; a single wall gets 0.
    int next = isAcross ? 2 : 1, previous = isAcross ? 8 : 4;
    return (i < count - 1 ? next : 0) + (i > 0 ? previous : 0);
}
void WorldMoveHolder::OnRotateMultiple() {
    if (!IsMultipleSelection() || !lastChunk) return;
    int count = moveTargetList.Count(), middle = count / 2;
    auto centre = World()->GetChunk(lastChunk->id() + moveTargetList[middle]->nodeID);
    if (!centre) return;
    // The new direction is the opposite of the present one, and has to be read before the loop
    // overwrites the nodeIDs.
    bool isAcross = !RunsAcrossRows(moveTargetList, RowStep(*World()));
    for (int i = 0; i < count; i++) {
        auto& member = *moveTargetList[i];
        member.nodeID = (i - middle) * (isAcross ? RowStep(*World()) : 1);
        // Positions follow list order around the middle. If the row step were 40, three walls at
        // -1, 0 and 1 would go to -40, 0 and 40, with z offsets of 1, 0 and -1.
        Vector3 away = isAcross ? Vector3{0, 0, float(middle - i)} : Vector3{float(i - middle), 0, 0};
        member.offset = centre->localPosition() + away - Object()->LocalPosition();
        member.sideIdx = SectionInLine(i, count, isAcross);
        HoldMember(member);
        if (auto wall = As<Barrier>(member.env)) wall->ApplyBarrierRenderer(member.sideIdx);
    }
    // A turned group that fits is placed at once; otherwise it stays turned in the holder, with
    // its cells on the grid unchanged.
    if (OnUpdateSelectionLayout()) QuickRotateApprove();
}
void WorldMoveHolder::QuickRotateApprove() {
    moveTarget->SetIsMoving(false);
    PlaceGroup();
}

// ---- Drawing walls

// About the vertical axis by an eighth, so that the axes tell the four sectors around a wall apart.
static Vector3 Turned(const Vector3& point) {
    // The sine and cosine of 45 degrees. A point at x 1 becomes (0.71, 0, -0.71), and one at z 1
    // becomes (0.71, 0, 0.71).
    constexpr float Part = 0.70710678f;
    return {(point.x + point.z) * Part, 0, (point.z - point.x) * Part};
}
void WorldMoveHolder::OnEnableWallDraw() {
    auto selected = Environment::selected();
    auto wall = selected ? selected->GetBuilding() : nullptr;
    if (!wall || !wall->rootChunk() || wallDraw) return;
    // Kept already turned, so that OnUpdateWallDraw can compare it directly with the turned touch
    // point.
    drawStartVec = Turned(World()->Object()->ToLocal(wall->VirtualRootChunkPosition()));
    drawStartChunkID = wall->rootChunk()->id();
    drawBuilderSlot = BuilderManager::OnGetSlotWithParams(wall->id(), wall->level());
    lastDrawChunk = nullptr;
    wallDraw = true;
}
void WorldMoveHolder::ForgetDrawnWalls() {
    drawPlaceWallsInChunks.Clear();
    for (auto& ghost : listOfFakeDrawBuildings)
        if (ghost) ghost->Object()->Destroy();
    listOfFakeDrawBuildings.Clear();
}
void WorldMoveHolder::OnUpdateWallDraw() {
    auto world = World();
    Vector3 touch = TouchPoint();
    auto cell = world->GetChunk(touch, true);
    // The line is rebuilt from nothing, but only when the finger has entered another cell.
    if (!drawBuilderSlot || cell == lastDrawChunk) return;
    lastDrawChunk = cell;
    ForgetDrawnWalls();

    Vector3 turned = Turned(touch), holder = Object()->LocalPosition();
    bool isAbove = turned.z > drawStartVec.z;
    // True when the finger is further from the start along x than along z. Three cells along +x
    // turn into (2.1, -2.1), which is below and to the right, hence a row; three along +z turn
    // into (2.1, 2.1), hence a column.
    bool isRow = isAbove ? turned.x < drawStartVec.x : turned.x > drawStartVec.x;
    auto end = world->GetChunk(isRow ? Vector3{touch.x, 0, holder.z} : Vector3{holder.x, 0, touch.z}, true);
    // From start 100 to end 95 in a row, way is -1 and reach is 5.
    int step = isRow ? 1 : RowStep(*world), way = end->id() < drawStartChunkID ? -step : step;
    int reach = std::abs(end->id() - drawStartChunkID) / step;
    int most = std::min(reach, drawBuilderSlot->BuildingAmount());
    for (int j = 1; j < reach && drawPlaceWallsInChunks.Count() < most; j++) {
        auto next = world->GetChunk(drawStartChunkID + way * j);
        // The edge of the building area ends the line, whereas an occupied cell is stepped over
        // and uses up none of the slot's amount.
        if (!next || next->IsOutSideBuildingArea()) break;
        if (!next->containsEnvironment()) LayGhostWall(next);
    }
    // Sections wait until the whole line is known, because each depends on the cells drawn on both
    // sides of it.
    for (auto& ghost : listOfFakeDrawBuildings) {
        As<Barrier>(ghost)->ApplyBarrierRenderer(GetWallDrawVisual(world->GetChunk(ghost->builderFakeChunkID)));
        for (auto* part : ghost->Object()->GetAllBelow<engine::MeshRenderer>())
            if (wallDrawMat) part->SetMaterial(wallDrawMat);
    }
    drawBuilderSlot->amountWantToPlace = drawPlaceWallsInChunks.Count();
    drawBuilderSlot->OnUpdateAmount();
}
void WorldMoveHolder::LayGhostWall(Ptr<Chunk> cell) {
    // The cell is noted before the ghost is made, so it counts for the amount and gets its wall
    // even if no ghost can be shown.
    drawPlaceWallsInChunks.Add(cell->id());
    auto start = drawBuilderSlot->initBuilding;
    auto ghost = start ? As<Barrier>(start->buildingData->GetPrefabInstance()) : nullptr;
    if (!ghost) return;
    ghost->_level = start->level();
    ghost->builderFakeChunkID = cell->id();
    ghost->Object()->SetParent(World()->Object());
    ghost->Object()->SetLocalPosition(cell->localPosition());
    listOfFakeDrawBuildings.Add(ghost);
}
int WorldMoveHolder::GetWallDrawVisual(Ptr<Chunk> chunk) const {
    auto isWall = [&](int h, int v) {
        auto beside = World()->GetChunk(chunk->index.horizotal + h, chunk->index.vertical + v);
        if (!beside) return false;
        return As<Barrier>(beside->environment()) || drawPlaceWallsInChunks.Contains(beside->id());
    };
    // One bit per neighbour, with standing and drawn walls counting alike. Walls at vertical +1
    // and -1 give 5, a straight piece; vertical +1 and horizontal +1 give 3, a corner.
    return isWall(0, 1) * 1 + isWall(1, 0) * 2 + isWall(0, -1) * 4 + isWall(-1, 0) * 8;
}
void WorldMoveHolder::OnFinishWallDraw() {
    if (!std::exchange(wallDraw, false)) return;
    SimpleCamera::Instance->ignoreMapDrag = false;
    // Copied first, because ForgetDrawnWalls clears the list along with the ghosts.
    auto cells = drawPlaceWallsInChunks;
    ForgetDrawnWalls();
    auto slot = drawBuilderSlot;
    drawBuilderSlot = nullptr;
    if (!slot) return;
    slot->amountWantToPlace = 0;
    BuilderManager::AsOneStep([&] {
        for (int cell : cells) slot->OnPlaceInMapWithChunkID(cell);
    });
    slot->OnUpdateAmountState();
    if (cells.Empty()) return;
    // The last cell may have stayed empty if the slot could not place there.
    if (auto last = World()->GetChunk(cells.Last())->environment()) last->Select(true);
    ignoreControlClick = true;
}
