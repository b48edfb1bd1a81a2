/*
 * Declares the components of the map builder's screen. BuildItemElement receives a finger's drag
 * on a palette entry, and BuildUI has a matching begin, move and end handler that takes the entry
 * along with the pointer. Between those calls BuildUI holds the state of the drag: the flag, the
 * parent of the preview and the cell under it. Selecting an environment in the world is the other
 * way in, and it decides what the level slider and the hero controls refer to.
 */
#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class BuildingData;
class Chunk;
class SandboxCapoItem;
class UIButton;
class UIGameButton;
class UIHeroDropdown;
class UIImageLoader;
enum class BuildingGroup;
struct HeroInstanceInfo;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// A building in the palette.
class BuildItemElement : public Component, public DragBegin, public Dragging, public DragEnd {
public:
    Ref<UIImageLoader> img;
    Ref<Label> nameText, idText;
    Ref<BuildingData> _data;
    int id = 0;
    // A search text has to be lowered as well before it is compared with these.
    std::string buildingName, buildingType;  // in lower case

    void Initialize(Ptr<BuildingData> data);

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
};

// A tab of the palette.
class BuildItemElementSection : public Component {
public:
    Ref<Label> title;
    // The enum is only forward-declared above, so no enumerator can be named here; {} starts it at
    // the value 0.
    BuildingGroup sectionId{};

    void OnBtnClick();
};

// Adds nothing to Component; its own type lets a Ref tell this object from other components.
class BuildToolbar : public Component {};

// The display of the designers' map builder: a palette of buildings, levels, heroes and ranges. The palette makes room
// for the action bar while a building is selected.
class BuildUI : public WorldBaseUI {
public:
    Ref<BuildToolbar> buildToolbar;
    Ref<BuildItemElementSection> sectionTemplate;
    Ref<BuildItemElement> itemTemplate;
    Ref<SandboxCapoItem> heroInfo;
    Ref<UIHeroDropdown> heroSelection;
    Ref<SceneObject> buildItemsParent, tabsParent, toolsParent;
    Ref<ScrollView> scroll;
    Ref<TextInput> searchInput;
    Ref<UIRect> bigPivot;  // the palette
    Ref<Slider> slider;    // the level
    Ref<Label> textMeshForSlider;
    Ref<UIGameButton> gridPlaceBtn;
    Ref<Label> gridPlaceBtnText;
    List<Ref<BuildItemElement>> elements;
    bool isInit = false;
    std::string worldToEdit;
    List<Shared<HeroInstanceInfo>> capos;
    bool isDragging = false;
    Ref<SceneObject> dragParent;  // carries the preview
    Ref<Chunk> lastCoolChunk;     // where it would stand
    Vector2 initialDragPosition;
    Ref<Velmo::Environment> lastSelectedEnvironment;
    int activeWorldIndex = 0;
    bool OptionsVisible = false, TowerRangeOn = false, TrapRangeOn = false;
    bool isShow = true;
    Ref<BuildingData> sourceBuildingData;  // whose levels are laid out
    Vector2Int startGridPos{3, 3}, currentGridPos{3, 3};
    int chunkOffSet = 6;
    List<Ref<Velmo::Environment>> gridBuildings;

    void Initialize();
    void SelectSection(BuildingGroup id);
    // A text that is too short leaves the earlier result standing: after "walls", a single "5"
    // still shows only 5310.
    void OnSearchByName();
    void OnStartType();
    void OnEndType();
    void OnSliderValueChanged(float value);
    // Does not change OptionsVisible itself. ShowOptions has to do that, or a second press would
    // ask for the same state again.
    void OnPressToggle() { ShowOptions(!OptionsVisible); }
    void ShowOptions(bool shown);
    void OnToggleTowerRange();
    void OnToggleTrapRange();
    void ToggleWorld();
    void SetActiveWorld();
    void ShowHideListBuilding();
    void SaveWorld(bool leaveAfter);
    void OnSaveWorld();
    void OnExit();
    // Gets the answer to the question about unsaved changes; after a save without further changes,
    // leaving asks nothing.
    void OnLeaveAccepted(bool accepted);
    void ReturnHomeNow();
    void ImmidiateEnd();
    void SetBuildingData(Ptr<BuildingData> data);
    void PlaceGridBuilding();
    void RemoveBuldings();
    void CountBuildings();
    void OnBeginDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnEndDrag(PointerEvent& pointer, Ptr<BuildItemElement> item);
    void OnSelected(Ptr<Velmo::Environment> e);
    void OnDeselected(Ptr<Velmo::Environment> e);
    // Takes a reference, so there has to be a selected building when this is called.
    void ShowLevel(const Velmo::Building& building);  // the selected one's

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void MakePalette();
    void ShowPalette();
    void ShowLevels(int highest, int level);
    void ShowHero(const Velmo::Environment& altar);
    void KeepHero(const Velmo::Environment& altar);
};

// A map in the builder's list.
class MapBuilderListElement : public Component {
public:
    Ref<Label> title;
    Ref<UIButton> selectionbtn;
    std::string mapIndex;
};
