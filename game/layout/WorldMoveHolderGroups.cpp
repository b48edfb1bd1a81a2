#include "game/layout/WorldMoveHolder.h"
#include "game/world/objects/Environment.h"

// Several buildings at once, and walls that are drawn with a finger.

FIELDS(MoveMultipleData, object_id, position)
FIELDS(MoveMultipleBase, objects)
FIELDS(WorldMoveHolder::MoveEnvData, env, offset, nodeID, sideIdx)

bool WorldMoveHolder::MultipleSelectionContains(Ptr<Velmo::Environment> test) {
    return Instance && Instance->moveTargetList.Any([&](auto& member) { return member->env == test; });
}
Vector3 WorldMoveHolder::MultipleSelectionVec() { return UNBUILT; }
int WorldMoveHolder::OnGetSideIdx(const std::string& hashID) { return UNBUILT; }
bool WorldMoveHolder::CanSwitchCurrency() { return UNBUILT; }
void WorldMoveHolder::OnAddMultipleMoveData(const std::string& hashID, int pos) { UNBUILT; }
void WorldMoveHolder::OnUpdateSelection(bool _vertical, List<Velmo::Environment*>& _list) { UNBUILT; }
bool WorldMoveHolder::OnUpdateSelectionLayout() { return UNBUILT; }
bool WorldMoveHolder::CanPlaceMultipleHere(int selectedID) const { return UNBUILT; }
void WorldMoveHolder::OnRotateMultiple() { UNBUILT; }
void WorldMoveHolder::QuickRotateApprove() { UNBUILT; }
void WorldMoveHolder::OnSendMultipleMoveToServer() { UNBUILT; }
void WorldMoveHolder::OnEnableWallDraw() { UNBUILT; }
void WorldMoveHolder::OnUpdateWallDraw() { UNBUILT; }
int WorldMoveHolder::GetWallDrawVisual(Ptr<Chunk> chunk) const { return UNBUILT; }
void WorldMoveHolder::OnFinishWallDraw() { UNBUILT; }
