#include "game/layout/BuildUI.h"

#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/devtools/Sandbox.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(BuildItemElement, img, usePreRenderThumbnail)
FIELDS(BuildItemElementSection, title, sectionId)
OPERATIONS(BuildItemElementSection, OnBtnClick)
FIELDS(BuildToolbar)
FIELDS(BuildUI, BASE(WorldBaseUI), buildToolbar, sectionTemplate, itemTemplate, heroInfo, heroSelection,
       buildItemsParent, tabsParent, toolsParent, scroll, searchInput, bigPivot, slider, textMeshForSlider,
       gridPlaceBtn, gridPlaceBtnText)
OPERATIONS(BuildUI, OnSearchByName, OnStartType, OnEndType, OnSliderValueChanged, OnToggleTowerRange, OnToggleTrapRange,
           ToggleWorld, ShowHideListBuilding, OnSaveWorld, OnExit, OnCancelMap, PlaceGridBuilding, RemoveBuldings,
           CountBuildings)
FIELDS(MapBuilderListElement, title, selectionbtn)
OPERATIONS(MapBuilderListElement, OnSelectThis)

void BuildItemElement::Initialize(Ptr<BuildingData> data) { UNBUILT; }
void BuildItemElement::OnDragBegin(PointerEvent& event) { UNBUILT; }
void BuildItemElement::OnDrag(PointerEvent& event) { UNBUILT; }
void BuildItemElement::OnDragEnd(PointerEvent& event) { UNBUILT; }

void BuildItemElementSection::OnBtnClick() { UNBUILT; }

void BuildUI::Initialize() { UNBUILT; }
void BuildUI::SelectSection(BuildingGroup id) { UNBUILT; }
void BuildUI::OnSearchByName() { UNBUILT; }
void BuildUI::OnStartType() { UNBUILT; }
void BuildUI::OnEndType() { UNBUILT; }
void BuildUI::OnSliderValueChanged(float value) { UNBUILT; }
void BuildUI::OnPressToggle() { UNBUILT; }
void BuildUI::OnPressToggle(bool state) { UNBUILT; }
void BuildUI::OnToggleTowerRange() { UNBUILT; }
void BuildUI::OnToggleTrapRange() { UNBUILT; }
void BuildUI::ToggleWorld() { UNBUILT; }
void BuildUI::SetActiveWorld() { UNBUILT; }
void BuildUI::ShowHideListBuilding() { UNBUILT; }
void BuildUI::SaveWorld(bool leaveAfter) { UNBUILT; }
void BuildUI::OnSaveWorld() { UNBUILT; }
void BuildUI::OnExit() { UNBUILT; }
void BuildUI::OnCancelMap() { UNBUILT; }
void BuildUI::OnLeaveAccepted(bool accepted) { UNBUILT; }
void BuildUI::ReturnHomeNow() { UNBUILT; }
void BuildUI::ImmidiateEnd() { UNBUILT; }
void BuildUI::OnButtonHome() { UNBUILT; }
void BuildUI::SetBuildingData(Ptr<BuildingData> data) { UNBUILT; }
void BuildUI::PlaceGridBuilding() { UNBUILT; }
void BuildUI::RemoveBuldings() { UNBUILT; }
Routine BuildUI::RemoveAllGridBuildings() { return UNBUILT; }
void BuildUI::CountBuildings() { UNBUILT; }
void BuildUI::OnBeginDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) { UNBUILT; }
void BuildUI::OnDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) { UNBUILT; }
void BuildUI::OnEndDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) { UNBUILT; }
void BuildUI::OnSelected(Ptr<Velmo::Environment> e) { UNBUILT; }
void BuildUI::OnDeselected(Ptr<Velmo::Environment> e) { UNBUILT; }
void BuildUI::OnPointerClick(PointerEvent& event) { UNBUILT; }
void BuildUI::OnEnabled() { UNBUILT; }
void BuildUI::OnDisabled() { UNBUILT; }

void MapBuilderListElement::InjectContainer(Ptr<MapBuilderWindow> builder) { UNBUILT; }
void MapBuilderListElement::OnSelectThis() { UNBUILT; }
void MapBuilderListElement::ToggleActivated(bool state) { UNBUILT; }
