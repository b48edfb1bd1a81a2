#include "game/layout/BuilderManager.h"

#include "game/ui/widgets/UIDragButton.h"

FIELDS(BuilderManager, buttonSave, buttonViewWall, buttonScoutView, buttonUndo, buttonRedo, buttonErase, buildingSlot,
       parentBuildingSlot, listOfMoveButtons, anotherHolder, moveAllHolder, txtTutorialDesc, bgrRightTab, groupTabRight,
       buttonClose, buttonShow)
OPERATIONS(BuilderManager, OnAcceptEdit, OnCancelEdit, Undo, Redo, OnRemoveAllBuildings, OnManageWallsView,
           OnScoutViewClick, OnEraseClick, Hide, Show, OnManageMoveAll, OnMoveButtonClick, OnAcceptMoveAll,
           ShowTabClick, HideTabClick)

Ptr<::World> BuilderManager::World() const { return UNBUILT; }
void BuilderManager::OnInit(const Shared<ServerMapLayout>& map) { UNBUILT; }
void BuilderManager::RenderMap(const List<Shared<WorldBuilderData>>& layout,
                               const List<Shared<WorldBuilderData>>& pendingPositions) {
    UNBUILT;
}
void BuilderManager::OnAcceptEdit() { UNBUILT; }
void BuilderManager::SaveChanges() { UNBUILT; }
void BuilderManager::CallbackSavedLayout() { UNBUILT; }
bool BuilderManager::HasEdit() const { return UNBUILT; }
void BuilderManager::OnCancelEdit() { UNBUILT; }
void BuilderManager::OnExitEditor(bool hasEdit) { UNBUILT; }
void BuilderManager::Undo() { UNBUILT; }
void BuilderManager::Redo() { UNBUILT; }
void BuilderManager::UndoRedo(const Shared<UndoRedoData>& state) { UNBUILT; }
void BuilderManager::OnRemoveAllBuildings() { UNBUILT; }
void BuilderManager::OnKickAcceptedRemoveAll() { UNBUILT; }
void BuilderManager::OnManageWallsView() { UNBUILT; }
void BuilderManager::OnScoutViewClick() { UNBUILT; }
void BuilderManager::OnEraseClick() { UNBUILT; }
void BuilderManager::Hide() { UNBUILT; }
void BuilderManager::Show() { UNBUILT; }
void BuilderManager::OnManageMoveAll() { UNBUILT; }
bool BuilderManager::CheckMove(int direction) const { return UNBUILT; }
void BuilderManager::OnMoveButtonClick(int index) { UNBUILT; }
void BuilderManager::OnAcceptMoveAll() { UNBUILT; }
void BuilderManager::ShowTabClick() { UNBUILT; }
void BuilderManager::HideTabClick() { UNBUILT; }
void BuilderManager::OnManageInteractButton(Ptr<UIDragButton> button) { selectedDragButton = button; }
bool BuilderManager::CanInteract(Ptr<UIDragButton> button) { return UNBUILT; }
void BuilderManager::OnBuildingMoved(const std::string& _hashID, int _rootID, int _bID) { UNBUILT; }
void BuilderManager::BuildingMoved(const std::string& hashID, int rootID) { UNBUILT; }
bool BuilderManager::LegitBuilding(const std::string& _hashID) { return UNBUILT; }
bool BuilderManager::IsAllowBuildingRemove(Ptr<Velmo::Environment> environment) { return UNBUILT; }
void BuilderManager::CancelAllMode() { UNBUILT; }
List<Shared<WorldBuilderData>> BuilderManager::CloneData(const List<Shared<WorldBuilderData>>& data) { return UNBUILT; }
void BuilderManager::OnCreated() { UNBUILT; }
void BuilderManager::OnFirstFrame() { UNBUILT; }
