#pragma once
#include "game/Game.h"

class MapBuilderListElement;
struct RaidVillageDataJson;
struct WorldSettingsData;

// The designers' list of maps: make, copy, edit, play and delete them.
class MapBuilderWindow : public Component {
public:
    Ref<Label> map_name;
    Ref<TextInput> map_name_editable;
    Ref<Label> map_width;
    Ref<TextInput> map_width_editable;
    Ref<Label> map_height;
    Ref<TextInput> map_height_editable;
    Ref<Label> map_combat_time;
    Ref<TextInput> map_combat_time_editable;
    Ref<Label> dropDown;
    Ref<DropDown> dropDown_editable;
    Ref<SceneObject> MapSettingsInfoParent, MapSettingsEditParent;
    Ref<TextInput> jsontex;
    Ref<Button> uploadSafetyButton;
    Ref<SceneObject> AllMapsParent, AllMapsPrefab, ContainerStandard, ContainerJSON, ContainerMissionUpload;
    Ref<TextInput> UploadInputField;
    std::string selectedMap, selectedJson;
    Ref<MapBuilderListElement> selectedItem;
    Shared<RaidVillageDataJson> raid;
    Ref<TextInput> field;

    void OnBack();
    void OnSelectFirstAvailable();
    void OnSelectMap(const std::string& id);
    void OnDropDownValueChanged(int value);
    void OnDelete();
    void OnDeleteAccepted(int state, bool pressedYes);
    void OnOpenMissionUploadView();
    void OnCopyJSON();
    void OnCopyFromMission();
    void OnEdit();
    void OnPlay();
    void OnCopy();
    void OnCopySelectedMap();
    void OnNew();
    void OnCopyBase();
    void AddToClipBoard(bool full);
    void OnEditMetadata();
    void OnSaveMetadata();
    void OnCancelMetadata();
    std::string GetUniqueName();
};

class CityTest : public Component {
public:
    Shared<WorldSettingsData> testSettings;

    void Create();
};
