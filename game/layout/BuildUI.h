#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class BuildingData;
class Chunk;
class MapBuilderWindow;
class SandboxCapoItem;
class UIButton;
class UIGameButton;
class UIHeroDropdown;
enum class BuildingGroup;
struct HeroInstanceInfo;
namespace Velmo {
class Environment;
}

// A building in the palette.
class BuildItemElement : public Component, public DragBegin, public Dragging, public DragEnd, public PointerClick {
public:
    Ref<SceneObject> img;
    Ref<BuildingData> _data;
    bool usePreRenderThumbnail = false;
    int id = 0;
    std::string buildingName, buildingType;  // in lower case

    void Initialize(Ptr<BuildingData> data);
    void OnClickFromUI() {}

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override {}
};

// A tab of the palette.
class BuildItemElementSection : public Component {
public:
    Ref<Label> title;
    BuildingGroup sectionId{};

    void OnBtnClick();
};

class BuildToolbar : public Component {};

// The display of the designers' map builder: a palette of buildings, levels, heroes and ranges.
class BuildUI : public WorldBaseUI, public PointerClick {
public:
    Ref<BuildToolbar> buildToolbar;
    Ref<BuildItemElementSection> sectionTemplate;
    Ref<BuildItemElement> itemTemplate;
    Ref<SandboxCapoItem> heroInfo;
    Ref<UIHeroDropdown> heroSelection;
    Ref<SceneObject> buildItemsParent, tabsParent, toolsParent;
    Ref<ScrollView> scroll;
    Ref<TextInput> searchInput;
    Ref<UIRect> bigPivot;
    Ref<Slider> slider;
    Ref<Label> textMeshForSlider;
    Ref<UIGameButton> gridPlaceBtn;
    Ref<Label> gridPlaceBtnText;
    List<Ref<BuildItemElement>> elements;
    bool isInit = false;
    std::string worldToEdit;
    List<Shared<HeroInstanceInfo>> capos;
    bool hasChanges = false;
    bool isDragging = false;
    Ref<SceneObject> dragParent;
    Ref<BuildItemElement> item;
    Ref<Chunk> lastCoolChunk;
    Vector3 lastGoodPosition;
    Vector2 initialDragPosition;
    Ref<Velmo::Environment> lastSelectedEnvironment;
    int activeWorldIndex = 0;
    bool OptionsVisible = false, TowerRangeOn = false, TrapRangeOn = false;
    bool isShow = true;
    Ref<BuildingData> sourceBuildingData;
    Vector2Int startGridPos{3, 3}, currentGridPos;
    int chunkOffSet = 6;
    List<Ref<Velmo::Environment>> gridBuildings;

    void Initialize();
    void SelectSection(BuildingGroup id);
    void OnSearchByName();
    void OnStartType();
    void OnEndType();
    void OnSliderValueChanged(float value);
    void OnPressToggle();
    void OnPressToggle(bool state);
    void OnToggleTowerRange();
    void OnToggleTrapRange();
    void ToggleWorld();
    void SetActiveWorld();
    void ShowHideListBuilding();
    void SaveWorld(bool leaveAfter);
    void OnSaveWorld();
    void OnExit();
    void OnCancelMap();
    void OnLeaveAccepted(bool accepted);
    void OnLeaveAccepted() {}
    void ReturnHomeNow();
    void ImmidiateEnd();
    void OnButtonHome();
    void OnMapSelected() {}
    void OnEaraseOff() {}
    void OnRemoveAll() {}
    void OnFinishMap() {}
    void SetBuildingData(Ptr<BuildingData> data);
    void PlaceGridBuilding();
    void RemoveBuldings();
    Routine RemoveAllGridBuildings();
    void CountBuildings();
    void OnBeginDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnEndDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnSelected(Ptr<Velmo::Environment> e);
    void OnDeselected(Ptr<Velmo::Environment> e);

    void OnPointerClick(PointerEvent& event) override;
    void OnEnabled() override;
    void OnDisabled() override;
};

// A map in the builder's list.
class MapBuilderListElement : public Component {
public:
    Ref<Label> title;
    Ref<UIButton> selectionbtn;
    std::string mapIndex;
    Ref<MapBuilderWindow> _mapBuilder;

    void InjectContainer(Ptr<MapBuilderWindow> builder);
    void OnSelectThis();
    void ToggleActivated(bool state);
};
