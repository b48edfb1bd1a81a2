/*
 * Manages the saved maps of the map builder: it lists and previews them, makes new ones, changes
 * their settings and opens them. FileSaveManager keeps each map as JSON under its name. The
 * methods share two fields, `selectedMap` with the chosen name and `raid` with its parsed content;
 * OnSelectMap sets both, and a null `raid` means that no map is chosen. New maps and copies go
 * through Prepare and Write, which save the map, rebuild the list and select the result. OnEdit
 * and OnPlay pass the chosen name to the world loader. CityTest, at the end, stands apart and only
 * sets up a world from its settings.
 */
#include "game/devtools/MapBuilderWindow.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "engine/platform/Clipboard.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/devtools/DeveloperPanel.h"
#include "game/layout/BuildUI.h"
#include "game/layout/WorldPreviewPack.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(MapBuilderWindow, map_name, map_size, map_combat_time, dropDown, map_name_editable, map_width_editable,
       map_height_editable, map_combat_time_editable, dropDown_editable, MapSettingsInfoParent, MapSettingsEditParent,
       jsontex, AllMapsPrefab, ContainerStandard, ContainerJSON, ContainerMissionUpload, UploadInputField, preview,
       field)
OPERATIONS(MapBuilderWindow, OnBack, OnDropDownValueChanged, OnDelete, OnCopyJSON, OnOpenMissionUploadView,
           OnCopyFromMission, OnEdit, OnPlay, OnCopy, OnNew, OnCopyBase, AddToClipBoard, OnEditMetadata, OnSaveMetadata,
           OnCancelMetadata)
FIELDS(CityTest, testSettings)
OPERATIONS(CityTest, Create)

// ---- The list -------------------------------------------------------------------------------------------------------

std::string MapBuilderWindow::GetUniqueName() {
    std::string guid = NewGuid();
    // The name also serves as a file name, so slashes in the date become dots. The last 12
    // characters of a GUID in its usual form are its final group, which has no hyphens.
    return Replace(Clock::Now().Format("d"), "/", ".") + "_" + guid.substr(guid.size() - 12);
}
void MapBuilderWindow::OnEnabled() {
    // The window may have been closed on the JSON or upload view, so it returns to the standard
    // one before the list is read again.
    OnBack();
    RefreshList();
    OnSelectFirstAvailable();
}
void MapBuilderWindow::OnDisabled() {
    if (auto stage = WorldPreviewRenderer::instance) stage->TurnOffWorldPreviewCamera();
}
void MapBuilderWindow::RefreshList() {
    // The template the rows are copied from isn't in `rows_`, so it survives this and can be
    // copied again.
    for (auto& row : rows_) row->Object()->Destroy();
    rows_.Clear();
    for (auto& name : FileSaveManager::LoadAllMaps()) {
        Ref<MapBuilderListElement> row = SceneObject::CopyOf(AllMapsPrefab, AllMapsPrefab->Object()->Parent());
        row->Object()->SetActive(true);
        row->mapIndex = name;
        row->title->SetText(name);
        // The name is captured by value, because the loop variable is gone by the time the row is
        // clicked.
        row->selectionbtn->OnClicked.Add(this, [this, name] { OnSelectMap(name); });
        rows_.Add(row);
    }
}
void MapBuilderWindow::OnSelectFirstAvailable() {
    if (!rows_.Empty()) return OnSelectMap(rows_.First()->mapIndex);
    // Reached only when there are no maps. Clearing `raid` makes handlers such as OnCopy and
    // OnDelete return at once, and the preview is switched off so that the last map's picture
    // doesn't remain.
    selectedMap.clear();
    raid = nullptr;
    ShowEditor(false);
    map_name->SetText("");
    map_size->SetText("-1 x -1");
    map_combat_time->SetText("180");
    dropDown->SetText("");
    preview->SetEnabled(false);
}
void MapBuilderWindow::OnSelectMap(const std::string& id) {
    selectedMap = id;
    // The file is read anew at each selection, so changes to the previous `raid` that weren't
    // saved are lost.
    raid = New<RaidVillageDataJson>(FromJson<RaidVillageDataJson>(Json::TryParse(FileSaveManager::LoadWorldJson(id))));
    ShowEditor(false);
    auto& settings = raid->settings;
    map_name->SetText(id);
    map_size->SetText(Format("{0} x {1}", settings.sizeWidth, settings.sizeHeight));
    map_combat_time->SetText(settings.combatTime);
    dropDown->SetText(ToText(settings.winCondition));
    // Index 0 is Standard and 1 stands for any other condition, in line with
    // OnDropDownValueChanged. It is set silently because that handler would write the map back to
    // its file.
    dropDown_editable->SetIndexSilently(settings.winCondition != CombatWinCondition::Standard);
    for (auto& row : rows_) engine::Theme::Dress(row->Object(), row->mapIndex == id ? "chosen" : "card");
    ShowPreview();
}
void MapBuilderWindow::ShowPreview() {
    auto stage = WorldPreviewRenderer::instance;
    if (!stage) return;
    // The texture is made at the first preview and reused for later ones; only what the camera
    // draws into it changes.
    if (!picture_) picture_ = engine::RenderTexture::Make(960, 600);
    stage->_camera->target = picture_;
    stage->ShowWorldById(selectedMap, 1);
    preview->SetTexture(picture_);
    preview->SetEnabled(true);
}

// ---- Making maps ----------------------------------------------------------------------------------------------------

void MapBuilderWindow::Write(const std::string& name, const Json& map) {
    // Saving has to come first: RefreshList lists what is stored, and OnSelectMap reads the map
    // back from its file.
    FileSaveManager::SaveWorldJson(name, map.Write());
    RefreshList();
    OnSelectMap(name);
}
// Also of a mission, whose own fields stay.
template <class Map>
static Json Prepare(Map& map, const std::string& name) {
    // This changes the map it is given. The callers that copy something therefore pass their own
    // copy, while OnSaveMetadata passes `raid` itself. The stored name must match the name the map
    // is saved under.
    map.mapName = name;
    map.settings.isBuildMode = false;
    return ToJson(map);
}
static RaidVillageDataJson NewMap() {
    RaidVillageDataJson map;
    map.settings.sizeWidth = map.settings.sizeHeight = 46;
    map.settings.winCondition = CombatWinCondition::Standard;
    map.settings.combatTime = 180;
    return map;
}
// Adds " copy" until the name is unused. If "Alpha" is copied while "Alpha copy" exists, the
// result is "Alpha copy copy".
static std::string FreeName(std::string name) {
    while (FileSaveManager::MapExists(name)) name += " copy";
    return name;
}
void MapBuilderWindow::OnNew() {
    std::string name = "new_map_" + GetUniqueName();
    auto map = NewMap();
    Write(name, Prepare(map, name));
}
void MapBuilderWindow::OnCopyBase() {
    std::string name = "base_copy_" + GetUniqueName();
    auto map = NewMap();
    // Only the buildings come from the player's base; size, time and win condition stay those of
    // NewMap.
    map.buildings = Player::PrimaryWorld()->ConvertCurrentBuildingsToData();
    Write(name, Prepare(map, name));
}
void MapBuilderWindow::OnCopy() {
    if (!raid) return;
    std::string name = FreeName(selectedMap + " copy");
    // A copy, so that renaming it doesn't touch the selected map's own data.
    auto map = *raid;
    Write(name, Prepare(map, name));
}
void MapBuilderWindow::OnCopyFromMission() {
    auto number = ParseInt(field->Text());
    if (!number) return SystemMessages::AddMessage("Input not in correct format! Numbers only");
    auto found = DataStorageInterface::GetMissionFile(ToText(*number));
    // An empty list of buildings is the sign of a missing mission, so a mission without buildings
    // can't be copied either.
    if (found->buildings.Empty()) return SystemMessages::AddMessage("Mission not found");
    auto mission = *found;
    std::string name = FreeName(Format("mission_{0}_copy_{1}", *number, GetUniqueName()));
    // The copy keeps the mission's buildings, but takes the size of 46 by 46, the 180 for combat
    // time and the Standard condition from a new map.
    auto fresh = NewMap().settings;
    mission.settings.combatTime = fresh.combatTime;
    mission.settings.sizeWidth = mission.settings.sizeHeight = fresh.sizeWidth;
    mission.settings.winCondition = fresh.winCondition;
    // Kept in the copy so that OnOpenMissionUploadView can later suggest the mission's number.
    mission.settings.missionIndex = *number;
    mission.name = name;
    Write(name, Prepare(mission, name));
}
void MapBuilderWindow::OnDelete() {
    if (!raid) return;
    FileSaveManager::DeleteMap(selectedMap);
    // After the deletion `selectedMap` still holds the removed name, so the list is rebuilt and
    // another map chosen, or none if that was the last.
    RefreshList();
    OnSelectFirstAvailable();
}

// ---- Settings of a map ----------------------------------------------------------------------------------------------

void MapBuilderWindow::ShowEditor(bool shown) {
    MapSettingsInfoParent->SetActive(!shown);
    MapSettingsEditParent->SetActive(shown);
}
void MapBuilderWindow::OnDropDownValueChanged(int value) {
    if (!raid || value < 0 || value > 1) return;
    raid->settings.winCondition = value ? CombatWinCondition::HeadquartersRush : CombatWinCondition::Standard;
    // The win condition is saved at once, unlike the name, size and time, which wait for
    // OnSaveMetadata.
    FileSaveManager::SaveWorldJson(selectedMap, ToJson(*raid).Write());
}
void MapBuilderWindow::OnEditMetadata() {
    if (!raid) return;
    ShowEditor(true);
    map_name_editable->SetText(selectedMap);
    map_width_editable->SetText(ToText(raid->settings.sizeWidth));
    map_height_editable->SetText(ToText(raid->settings.sizeHeight));
    map_combat_time_editable->SetText(ToText(raid->settings.combatTime));
}
static bool IsMapName(const std::string& name) {  // the file is called so, and the list must show it
    // Refuses an empty name, both kinds of slash and two dots in a row: "a.b" passes, "a..b"
    // doesn't.
    return !name.empty() && name.find_first_of("/\\") == std::string::npos && !Contains(name, "..");
}
void MapBuilderWindow::OnSaveMetadata() {
    std::string before = selectedMap, name = map_name_editable->Text();
    if (!IsMapName(name)) return SystemMessages::AddWarningMessage("A map can't have this name");
    // A map may keep its own name, but another map's name is refused, because saving under it
    // would overwrite that map.
    if (name != before && FileSaveManager::MapExists(name)) {
        Log::Error("Map name is already used");
        return SystemMessages::AddWarningMessage("Map name is already used");
    }
    auto& settings = raid->settings;
    // Text that isn't a number keeps the old value: "abc" as the width of a map 46 wide leaves it
    // at 46.
    settings.sizeWidth = ParseInt(map_width_editable->Text()).value_or(settings.sizeWidth);
    settings.sizeHeight = ParseInt(map_height_editable->Text()).value_or(settings.sizeHeight);
    settings.combatTime = ParseInt(map_combat_time_editable->Text()).value_or(settings.combatTime);
    // The map is saved under the new name before the old file goes, so a stored copy exists
    // throughout. If the name is unchanged, nothing may be deleted, as that would remove the file
    // just written.
    FileSaveManager::SaveWorldJson(name, Prepare(*raid, name).Write());
    if (name != before) FileSaveManager::DeleteMap(before);
    RefreshList();
    OnSelectMap(name);
}

// ---- Its text -------------------------------------------------------------------------------------------------------

void MapBuilderWindow::OnBack() {
    ContainerStandard->SetActive(true);
    ContainerJSON->SetActive(false);
    ContainerMissionUpload->SetActive(false);
}
void MapBuilderWindow::OnOpenMissionUploadView() {
    if (!raid) return;
    int mission = raid->settings.missionIndex;
    // A number of 0 or less means that no mission is set, and the field stays empty.
    UploadInputField->SetText(mission > 0 ? ToText(mission) : "");
    ContainerStandard->SetActive(false);
    ContainerMissionUpload->SetActive(true);
}
void MapBuilderWindow::OnCopyJSON() {
    if (!raid) return;
    jsontex->SetText(ToJson(*raid).Write());
    ContainerStandard->SetActive(false);
    ContainerJSON->SetActive(true);
}
void MapBuilderWindow::AddToClipBoard(bool full) {
    // The full text is taken from the field that OnCopyJSON fills, so that view has to be opened
    // first.
    if (full) return engine::Clipboard::SetText(jsontex->Text());
    List<std::string> buildings;
    // Doubled braces give single ones in the output: id 5, level 2 at position 30 becomes
    // {id:5,level:2,position:30}. Keys have no quotes, so this is not strict JSON. The
    // headquarters also gets isRepaired:true.
    for (auto& building : raid->buildings)
        buildings.Add(Format("{{id:{0},level:{1},position:{2}{3}}}", building.id, building.level, building.position,
                             building.id == HeadquartersId ? ",isRepaired:true" : ""));
    std::string text = "[" + Join(",", buildings) + "]";
    engine::Clipboard::SetText(text);
    Log::Info("Json copied to clipboard: " + text);
}

// ---- Into the map ---------------------------------------------------------------------------------------------------

// The developers' screen would lie over it.
static void OpenWorld(MapBuilderWindow& window, const std::function<void(WorldLoader&)>& open) {
    if (!window.raid) return;
    // The window may also stand outside a DeveloperPanel; then there is nothing to hide and the
    // world opens directly.
    if (auto tools = window.Object()->GetAbove<DeveloperPanel>()) tools->Toggle();
    open(*Managers::WorldLoader());
}
void MapBuilderWindow::OnEdit() {
    // The loader receives the map's name, not `raid`.
    OpenWorld(*this, [this](auto& loader) { loader.RequestBuild(selectedMap, false); });
}
void MapBuilderWindow::OnPlay() {
    OpenWorld(*this, [this](auto& loader) { loader.RequestSandbox(selectedMap, false, true); });
}
// Needs a World on the same object and `testSettings` assigned, since both are used without a
// check.
void CityTest::Create() { Object()->Get<World>()->Initialize(*testSettings, nullptr); }
