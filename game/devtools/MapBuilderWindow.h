#pragma once
#include "game/Game.h"

class MapBuilderListElement;
struct RaidVillageDataJson;
struct WorldSettingsData;

// The designers' list of maps: make, copy, edit, play and delete them. Each is a file, written with every change.
class MapBuilderWindow : public Component {
public:
    Ref<Label> map_name, map_size, map_combat_time, dropDown;
    Ref<TextInput> map_name_editable, map_width_editable, map_height_editable, map_combat_time_editable;
    Ref<DropDown> dropDown_editable;  // how a battle there is won
    Ref<SceneObject> MapSettingsInfoParent, MapSettingsEditParent;
    Ref<TextInput> jsontex;
    Ref<MapBuilderListElement> AllMapsPrefab;
    Ref<SceneObject> ContainerStandard, ContainerJSON, ContainerMissionUpload;
    Ref<TextInput> UploadInputField;
    Ref<RawImage> preview;
    Ref<TextInput> field;  // the number of a mission
    std::string selectedMap;
    Shared<RaidVillageDataJson> raid;  // the selected map

    void OnBack();
    void OnSelectFirstAvailable();
    void OnSelectMap(const std::string& id);
    void OnDropDownValueChanged(int value);
    void OnDelete();
    void OnCopyJSON();
    void OnOpenMissionUploadView();
    void OnCopyFromMission();
    void OnEdit();
    void OnPlay();
    void OnCopy();
    void OnNew();
    void OnCopyBase();
    void AddToClipBoard(bool full);
    void OnEditMetadata();
    void OnSaveMetadata();
    void OnCancelMetadata() { ShowEditor(false); }
    static std::string GetUniqueName();
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowEditor(bool shown);
    void RefreshList();
    void ShowPreview();
    void Write(const std::string& name, const Json& map);
    List<Ref<MapBuilderListElement>> rows_;
    Ref<engine::RenderTexture> picture_;
};

class CityTest : public Component {
public:
    Shared<WorldSettingsData> testSettings;

    void Create();
};
