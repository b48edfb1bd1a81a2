#include "game/devtools/MapBuilderWindow.h"

#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/data/records/VillageDocuments.h"
#include "game/layout/BuildUI.h"

FIELDS(MapBuilderWindow, map_name, map_name_editable, map_width, map_width_editable, map_height, map_height_editable,
       map_combat_time, map_combat_time_editable, dropDown, dropDown_editable, MapSettingsInfoParent,
       MapSettingsEditParent, jsontex, uploadSafetyButton, AllMapsParent, AllMapsPrefab, ContainerStandard,
       ContainerJSON, ContainerMissionUpload, UploadInputField, selectedMap, selectedJson, selectedItem, raid, field)
OPERATIONS(MapBuilderWindow, OnBack, OnSelectFirstAvailable, OnSelectMap, OnDropDownValueChanged, OnDelete,
           OnOpenMissionUploadView, OnCopyJSON, OnCopyFromMission, OnEdit, OnPlay, OnCopy, OnCopySelectedMap, OnNew,
           OnCopyBase, AddToClipBoard, OnEditMetadata, OnSaveMetadata, OnCancelMetadata)
FIELDS(CityTest, testSettings)
OPERATIONS(CityTest, Create)

void MapBuilderWindow::OnBack() { UNBUILT; }
void MapBuilderWindow::OnSelectFirstAvailable() { UNBUILT; }
void MapBuilderWindow::OnSelectMap(const std::string& id) { UNBUILT; }
void MapBuilderWindow::OnDropDownValueChanged(int value) { UNBUILT; }
void MapBuilderWindow::OnDelete() { UNBUILT; }
void MapBuilderWindow::OnDeleteAccepted(int state, bool pressedYes) { UNBUILT; }
void MapBuilderWindow::OnOpenMissionUploadView() { UNBUILT; }
void MapBuilderWindow::OnCopyJSON() { UNBUILT; }
void MapBuilderWindow::OnCopyFromMission() { UNBUILT; }
void MapBuilderWindow::OnEdit() { UNBUILT; }
void MapBuilderWindow::OnPlay() { UNBUILT; }
void MapBuilderWindow::OnCopy() { UNBUILT; }
void MapBuilderWindow::OnCopySelectedMap() { UNBUILT; }
void MapBuilderWindow::OnNew() { UNBUILT; }
void MapBuilderWindow::OnCopyBase() { UNBUILT; }
void MapBuilderWindow::AddToClipBoard(bool full) { UNBUILT; }
void MapBuilderWindow::OnEditMetadata() { UNBUILT; }
void MapBuilderWindow::OnSaveMetadata() { UNBUILT; }
void MapBuilderWindow::OnCancelMetadata() { UNBUILT; }
std::string MapBuilderWindow::GetUniqueName() { return UNBUILT; }
void CityTest::Create() { UNBUILT; }
