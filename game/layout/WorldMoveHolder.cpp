#include "game/layout/WorldMoveHolder.h"

#include "engine/physics/Collider.h"
#include "game/world/objects/Environment.h"

FIELDS(MoveMultipleData, object_id, position)
FIELDS(MoveMultipleBase, objects)
FIELDS(WorldMoveHolder, BASE(Component), BackgroundBlack, ButtonAccept, ButtonDecline, ButtonDrag, Arrows,
       _selectionPlace, HolderMat, touchZone, holderBuilder, wallDrawMat, wallDrawMatSecond, wallPreviewMat,
       wallPreviewMatSecond, colorValid, colorInvalid)
FIELDS(WorldMoveHolder::MoveEnvData, env, offset, nodeID, sideIdx)
FIELDS(WorldMoveButton, BASE(Component), buttonAccept, dragHolder, specialID)

Ptr<::World> WorldMoveHolder::World() const { return UNBUILT; }
int WorldMoveHolder::GetLastChunkID() const { return UNBUILT; }
void WorldMoveHolder::OnSelected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void WorldMoveHolder::OnDeselected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void WorldMoveHolder::OnShow(Ptr<Velmo::Environment> target, bool fromShop, bool notFinalPosition) { UNBUILT; }
void WorldMoveHolder::OnShowByDrag(Ptr<Velmo::Environment> target) { UNBUILT; }
void WorldMoveHolder::OnHide() { UNBUILT; }
void WorldMoveHolder::OnAccept() { UNBUILT; }
void WorldMoveHolder::OnCompletedCheck() { UNBUILT; }
void WorldMoveHolder::OnCancel() { UNBUILT; }
void WorldMoveHolder::BuildingDataUpdated(Ptr<EnvironmentData> newData, bool rotate) { UNBUILT; }
void WorldMoveHolder::SoftSelect(Ptr<Velmo::Environment> environment) { UNBUILT; }
void WorldMoveHolder::OnServerAcceptedPurchase(const std::string& processID, const std::string& workerID,
                                               int workTime) {
    UNBUILT;
}
void WorldMoveHolder::OnCheckPlacement(Ptr<Velmo::Environment> env) { UNBUILT; }
bool WorldMoveHolder::TryToSaveEnvironment(Ptr<Velmo::Environment> building, Ptr<Chunk> chunk, bool forceSave) {
    return UNBUILT;
}
void WorldMoveHolder::TryToSaveEnviromentMultiple(bool success, Ptr<Velmo::Building> building) { UNBUILT; }
void WorldMoveHolder::RevertBuilding() { UNBUILT; }
Vector3 WorldMoveHolder::TargetSizeOffset2() const { return UNBUILT; }
bool WorldMoveHolder::UpdateBottomHolder(Ptr<Velmo::Environment> target) { return UNBUILT; }
bool WorldMoveHolder::ValidPlaceCheck() { return UNBUILT; }
void WorldMoveHolder::ShowArrows(Vector2 _size, const Vector3& _offset) { UNBUILT; }
void WorldMoveHolder::HideArrows() { UNBUILT; }
void WorldMoveHolder::NewMouseDown() { UNBUILT; }
void WorldMoveHolder::NewMouseDrag() { UNBUILT; }
void WorldMoveHolder::NewMouseUp() { UNBUILT; }
void WorldMoveHolder::NewMove(const Vector3& delta) { UNBUILT; }
bool WorldMoveHolder::MultipleSelectionContains(Ptr<Velmo::Environment> test) { return UNBUILT; }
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
void WorldMoveHolder::OnCreated() {
    if (Instance) Instance->Destroy();
    Instance = this;
    UNBUILT;
}
void WorldMoveHolder::OnFrame() { UNBUILT; }
void WorldMoveHolder::OnDestroyed() { UNBUILT; }

Vector3 WorldMoveButton::GetScreenSpacePosition() const { return UNBUILT; }
void WorldMoveButton::Interact(Vector2 screenPos, bool touchDown) { UNBUILT; }
