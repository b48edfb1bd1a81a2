/*
 * Lets the player edit a map: drag buildings out of a palette, change levels, put heroes on
 * altars, save and leave. Initialize prepares each session, while the palette is made just once. A
 * drag runs through OnBeginDrag, OnDrag and OnEndDrag, which share lastCoolChunk, the last free
 * cell. Selecting a building hides the palette and ties the slider to that building; deselecting
 * reverses this and stores the altar's hero in capos. Saving and leaving therefore deselect first,
 * so that the unsaved flag and capos are up to date.
 */
#include "game/layout/BuildUI.h"

#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/records/VillageDocuments.h"
#include "game/devtools/MapBuilderWindow.h"
#include "game/devtools/Sandbox.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/EnvironmentRenderer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(BuildItemElement, img, nameText, idText)
FIELDS(BuildItemElementSection, title, sectionId)
OPERATIONS(BuildItemElementSection, OnBtnClick)
FIELDS(BuildToolbar)
FIELDS(BuildUI, BASE(WorldBaseUI), buildToolbar, sectionTemplate, itemTemplate, heroInfo, heroSelection,
       buildItemsParent, tabsParent, toolsParent, scroll, searchInput, bigPivot, slider, textMeshForSlider,
       gridPlaceBtn, gridPlaceBtnText)
OPERATIONS(BuildUI, OnSearchByName, OnSliderValueChanged, OnPressToggle, OnToggleTowerRange, OnToggleTrapRange,
           ToggleWorld, ShowHideListBuilding, OnSaveWorld, OnExit, PlaceGridBuilding, RemoveBuldings, CountBuildings)
FIELDS(MapBuilderListElement, title, selectionbtn)

using Velmo::Building, Velmo::Environment;

static Ptr<World> ActiveWorld() { return Velmo::Game::Instance->ActiveWorld(); }
static Ptr<BuildUI> Display() { return HudManager::Instance->Build; }

// ---- The palette ----------------------------------------------------------------------------------------------------

void BuildItemElement::Initialize(Ptr<BuildingData> data) {
    // Name and group are kept in lower case because the search compares them with lowered input.
    // The picture is that of level 1: id 6200 loads "6200-1-thumbnail".
    _data = data;
    id = data->id();
    buildingName = ToLower(data->Name());
    buildingType = ToLower(ToText(data->buildingGroup()));
    nameText->SetText(data->Name());
    idText->SetText(ToText(id));
    img->SetType("buildings");
    img->Load(Format("{0}-1-thumbnail", id));
}
void BuildItemElement::OnDragBegin(PointerEvent& event) { Display()->OnBeginDrag(event, this); }
void BuildItemElement::OnDrag(PointerEvent& event) { Display()->OnDrag(event, this); }
void BuildItemElement::OnDragEnd(PointerEvent& event) { Display()->OnEndDrag(event, this); }

void BuildItemElementSection::OnBtnClick() { Display()->SelectSection(sectionId); }

void BuildUI::Initialize() {
    toolsParent->SetActive(true);
    slider->Object()->SetActive(!WorldSettingsData::Current().isBuildModeForLayout);
    // A loaded map brings its name, under which it is saved again, and its heroes. If the world
    // has no such data, the map gets a new name and starts without heroes; a map with an empty
    // name gets a new one, too, but keeps its heroes.
    auto map = As<RaidVillageDataJson>(Velmo::Game::Instance->SecondaryWorld()->commonJson);
    worldToEdit = map ? map->mapName : "";
    if (worldToEdit.empty()) worldToEdit = "new_map_" + MapBuilderWindow::GetUniqueName();
    capos = map ? map->capos : List<Shared<HeroInstanceInfo>>();
    // Forgets the buildings of an earlier session without removing them, so RemoveBuldings touches
    // just those placed in this one.
    gridBuildings.Clear();
    currentGridPos = startGridPos;
    activeWorldIndex = 0;  // the home land, which the loader shows
    TowerRangeOn = TrapRangeOn = false;
    // The exchange returns the old value, so tabs, elements and listeners are added on the first
    // call alone; doing it again would double them.
    if (!std::exchange(isInit, true)) MakePalette();
}
void BuildUI::MakePalette() {
    for (auto group : EnumValues<BuildingGroup>()) {
        if (group == BuildingGroup::Manager) continue;
        auto tab = SceneObject::CopyOf(sectionTemplate, tabsParent);
        tab->sectionId = group;
        tab->title->SetText(ToText(group));
        tab->Object()->SetActive(true);
    }
    for (auto& building : Database::Buildings()->AllBuildings) {
        if (!building->IncludeInBuilder) continue;
        Ref<BuildItemElement> element = SceneObject::CopyOf(itemTemplate, buildItemsParent);
        element->Object()->SetActive(true);
        element->Initialize(building);
        elements.Add(element);
    }
    searchInput->focusGained.Add(this, &BuildUI::OnStartType);
    searchInput->focusLost.Add(this, &BuildUI::OnEndType);
    heroSelection->Object()->SetActive(true);  // which makes it, and then it hides
    heroSelection->Object()->SetActive(false);
    heroSelection->OnSelect.Add(heroInfo, &SandboxCapoItem::OnSelectedHero);
    SelectSection(BuildingGroup::Resource);
}

template <class Fits>
static bool ShowThose(BuildUI& display, Fits fits) {
    // Elements are hidden rather than destroyed, so each filter starts from the full list and not
    // from the result of the one before. The answer tells whether anything fitted, which the
    // search uses to try a looser match.
    for (auto& element : display.elements) element->Object()->SetActive(fits(*element));
    display.scroll->SetHorizontalPosition(0);
    return display.elements.Any([&](auto& element) { return fits(*element); });
}
void BuildUI::SelectSection(BuildingGroup id) {
    ShowThose(*this, [&](auto& element) { return id == BuildingGroup::All || element._data->buildingGroup() == id; });
}
void BuildUI::OnSearchByName() {
    std::string text = ToLower(searchInput->Text());
    // Below two characters the palette stays as it was, including after the text is cleared;
    // choosing a tab brings a section back.
    if (text.size() < 2) return;
    bool isNumber = ParseInt(text).has_value();
    auto any = [&](const BuildItemElement& element, auto matches) {
        return isNumber ? matches(ToText(element.id)) : matches(element.buildingName) || matches(element.buildingType);
    };
    auto isIt = [&](const std::string& word) { return word == text; };
    auto hasIt = [&](const std::string& word) { return Contains(word, text); };
    // Exact matches win, and parts of words count only if there are none. A number is compared
    // with ids alone: "62" shows the building 62 if there is one, otherwise those with 62 in their
    // id, such as 6200.
    if (!ShowThose(*this, [&](auto& element) { return any(element, isIt); }))
        ShowThose(*this, [&](auto& element) { return any(element, hasIt); });
}
// Above the keyboard while somebody types.
static void Anchor(UIRect& palette, float edge) {
    // Edge 1 ties the palette to the upper edge and shifts it down by its own height; edge 0 puts
    // it back at the lower edge with no shift.
    palette.SetAnchors({0, edge}, {1, edge});
    palette.SetAnchoredY(-edge * palette.Size().y);
}
void BuildUI::OnStartType() { Anchor(*bigPivot, 1); }
void BuildUI::OnEndType() { Anchor(*bigPivot, 0); }

void BuildUI::ShowPalette() { bigPivot->Object()->SetActive(isShow && !lastSelectedEnvironment); }
void BuildUI::ShowHideListBuilding() {
    isShow = !isShow;
    ShowPalette();
}

// ---- A new building out of the palette ------------------------------------------------------------------------------

// From its root cell to the middle of its footprint.
static Vector3 Middle(const BuildingData& data) { return {(data.length() - 1) * 0.5f, 0, (1 - data.size()) * 0.5f}; }
// A building floats above the finger, so that it is seen; a piece of wall is right under it.
static Ptr<Chunk> CellFor(const BuildingData& data, Vector2 finger) {
    // The finger's point becomes that of the root cell: the lift of 5.5 is added and the way to
    // the middle taken off. For a footprint of 3 by 3 the middle is (1, 0, -1), so the point moves
    // by (4.5, 0, 6.5). Cells that are taken or outside the building area give null.
    Vector3 point = SimpleCamera::Instance->GetWorldPositionFromScreen(finger);
    if (data.buildingType != BuildingType::VelmoWall) point += Vector3{5.5f, 0, 5.5f} - Middle(data);
    auto cell = ActiveWorld()->GetChunk(ActiveWorld()->Object()->ToLocal(point));
    return cell && !cell->containsEnvironment() && !cell->IsOutSideBuildingArea() ? cell : nullptr;
}

void BuildUI::OnBeginDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) {
    isDragging = true;
    // Forgets the cell of the previous drag, which a drop without any free cell would otherwise
    // use.
    lastCoolChunk = nullptr;
    initialDragPosition = pointer.position;
    scroll->OnDragBegin(pointer);
    if (dragParent) dragParent->Destroy();
    dragParent = SceneObject::Make("New building");
    dragParent->SetActive(false);  // until it is over the grid
    auto preview = item->_data->GetPrefabInstance();
    if (!preview) return;
    if (auto building = As<Building>(preview)) building->SetLevel(int(slider->Value()), true);
    preview->Object()->SetParent(dragParent);
    // Shifted to the middle of its footprint, so that moving dragParent to a cell puts the root of
    // the building there.
    preview->Object()->SetLocalPosition(Middle(*item->_data));
}
void BuildUI::OnDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) {
    if (!isDragging) return;
    // Without a free cell under the finger the preview stays at the last good one, and a drop
    // lands there as well.
    if (auto cell = CellFor(*item->_data, pointer.position)) {
        lastCoolChunk = cell;
        dragParent->SetPosition(cell->worldPosition());
    }
    dragParent->SetActive(lastCoolChunk && !pointer.hit);
    Vector2 way = pointer.position - initialDragPosition;
    // The same finger also scrolls the palette, if it moves mostly sideways. A way of (30, 15)
    // scrolls; (30, 25) is too steep, and (8, 3) is still too short, at about 8.5.
    bool isSideways = std::abs(way.y) < 20 && std::abs(way.y) < std::abs(way.x);
    if (way.Length() > 10 && isSideways) scroll->OnDrag(pointer);
}
void BuildUI::OnEndDrag(PointerEvent& pointer, Ptr<BuildItemElement> item) {
    isDragging = false;
    scroll->OnDragEnd(pointer);
    if (dragParent) dragParent->Destroy();
    // A pointer that hit something, the condition under which OnDrag hides the preview, drops
    // nothing. The level comes from the slider, cut down to a whole number.
    if (!pointer.hit && lastCoolChunk)
        ActiveWorld()->AddBuildingLocally(item->_data, int(slider->Value()), lastCoolChunk);
    lastCoolChunk = nullptr;
}

// ---- The selected building ------------------------------------------------------------------------------------------

constexpr int HighestLevel = 50;  // of any building

void BuildUI::OnEnabled() {
    // The events are static and outlive this display, so OnDisabled has to take off exactly the
    // listeners that are added here.
    Environment::onSelected.AddListener(this, &BuildUI::OnSelected);
    Environment::onDeselecting.AddListener(this, &BuildUI::OnDeselected);
    ShowLevels(HighestLevel, 1);
}
void BuildUI::OnDisabled() {
    Environment::onSelected.RemoveListener(this, &BuildUI::OnSelected);
    Environment::onDeselecting.RemoveListener(this, &BuildUI::OnDeselected);
}
void BuildUI::ShowLevels(int highest, int level) {
    // The value goes to 1 first because 1 lies in every range set here. Going from level 40 to a
    // building with at most 10 levels, the old value would be outside the new range. The silent
    // setters keep this from counting as a change by the player, which would set levels again.
    slider->SetValueSilently(1);
    slider->SetRange(1, highest);
    slider->SetValueSilently(level);
    textMeshForSlider->SetText(ToText(level));
}
void BuildUI::ShowLevel(const Building& building) {
    ShowLevels(building.buildingData->MaximumLevel(), building.level());
    if (auto plate = SceneObject::FindAny<EnvironmentSelectionInfo>()) plate->OnRefreshForce();
}
void BuildUI::OnSliderValueChanged(float value) {
    int level = int(value);
    textMeshForSlider->SetText(ToText(level));
    // A multiple selection gets the same level throughout, and members that aren't buildings are
    // skipped. With nothing selected only the text changes, and the value serves as the level of
    // the next building from the palette.
    if (WorldMoveHolder::IsMultipleSelection()) {
        for (auto& member : WorldMoveHolder::Instance->moveTargetList)
            if (auto building = member->env->GetBuilding()) building->SetLevel(level, true);
    } else if (auto building = As<Building>(lastSelectedEnvironment)) {
        building->SetLevel(level, true);
        ShowLevel(*building);
    }
}
void BuildUI::OnSelected(Ptr<Environment> e) {
    // Set before ShowPalette, which reads it to decide whether the palette may be seen.
    lastSelectedEnvironment = e;
    ShowPalette();
    auto building = As<Building>(e);
    if (!building) return;
    ShowLevel(*building);
    SetBuildingData(building->buildingData);
    if (e->isHeroAltar()) ShowHero(*e);
}
void BuildUI::OnDeselected(Ptr<Environment> e) {
    lastSelectedEnvironment = nullptr;
    ShowPalette();
    // The range widens again but the level stays: after a building at 12 of 20 the slider stands
    // at 12 of 50, and the next one dragged out gets level 12.
    ShowLevels(HighestLevel, int(slider->Value()));
    // Has to come before heroInfo is hidden below, because KeepHero takes a hidden heroInfo to
    // mean that the altar is empty.
    if (e && e->isHeroAltar()) KeepHero(*e);
    heroSelection->Object()->SetActive(false);
    heroInfo->Object()->SetActive(false);
}

// ---- Heroes on their altars

void BuildUI::ShowHero(const Environment& altar) {
    heroSelection->Object()->SetActive(true);
    heroSelection->SelectUsingId(0);
    // Heroes are tied to altars by the altar's hashId, which KeepHero writes.
    auto hero = capos.Find([&](auto& each) { return each->altar == altar.hashId(); });
    if (!hero) return;
    heroSelection->SelectUsingId((*hero)->id);
    heroInfo->Object()->SetActive(true);
    heroInfo->SetHeroInfo(*hero);
}
void BuildUI::KeepHero(const Environment& altar) {
    // The list is compared as text before and after, so that merely looking at an altar need not
    // mark the map as changed. The altar's old entry is removed in any case, and a new one follows
    // only if a hero is shown.
    std::string before = ToJson(capos).Write();
    capos.RemoveAll([&](auto& each) { return each->altar == altar.hashId(); });
    if (heroInfo->Object()->IsActive()) {
        auto hero = heroInfo->GetHeroInfo();
        hero->altar = altar.hashId();
        capos.Add(hero);
    }
    if (ToJson(capos).Write() != before) ActiveWorld()->hasLocalChangesUnsaved = true;
}

// ---- What is shown --------------------------------------------------------------------------------------------------

void BuildUI::ShowOptions(bool shown) {
    OptionsVisible = shown;
    buildToolbar->Object()->SetActive(shown);
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->RefreshIfShown();
}
static void ShowRanges(bool ofTraps, bool shown) {
    // Only one of the two kinds is touched, so towers and traps can show their ranges
    // independently.
    for (auto* defence : Velmo::Game::Instance->SecondaryWorld()->GetBuildings<DefenseBuilding>())
        if (defence->isTrap() == ofTraps) defence->ToggleRangeRenderer(shown);
}
void BuildUI::OnToggleTowerRange() { ShowRanges(false, TowerRangeOn = !TowerRangeOn); }
void BuildUI::OnToggleTrapRange() { ShowRanges(true, TrapRangeOn = !TrapRangeOn); }

void BuildUI::ToggleWorld() {
    // Wraps around: with three worlds the index goes 0, 1, 2 and back to 0.
    activeWorldIndex = (activeWorldIndex + 1) % WorldManager::Instance->allWorlds.Count();
    SetActiveWorld();
}
void BuildUI::SetActiveWorld() {
    auto& worlds = WorldManager::Instance->allWorlds;
    for (int i = 0; i < worlds.Count(); i++) worlds[i]->Object()->SetActive(i == activeWorldIndex);
    auto look = WorldId(worlds[activeWorldIndex]->id);
    for (auto* building : ActiveWorld()->GetBuildings(true, true, true, true))
        if (auto renderer = building->GetEnvironmentRenderer())
            renderer->RefreshBaseMesh(look, building->data()->size());
}

// ---- Saving and leaving ---------------------------------------------------------------------------------------------

void BuildUI::SaveWorld(bool leaveAfter) {
    // Deselecting can store a hero in capos and set the unsaved flag through KeepHero. It
    // therefore comes before the flag is cleared and before capos is handed over.
    Environment::Deselect(true);  // what is being moved or edited belongs to the map
    ActiveWorld()->hasLocalChangesUnsaved = false;
    Velmo::Game::Instance->SecondaryWorld()->SaveWorld(worldToEdit, false, true, leaveAfter, capos);
}
void BuildUI::OnSaveWorld() {
    SaveWorld(false);
    ShowOptions(false);
}
void BuildUI::OnExit() {
    // Comes before the flag is read, since a hero just changed on an altar sets it only on
    // deselecting.
    Environment::Deselect(true);
    ShowOptions(false);
    if (!ActiveWorld()->hasLocalChangesUnsaved) return ReturnHomeNow();
    // The last argument hides the choice not to be asked again. Yes saves with leaveAfter set, and
    // no goes home without saving.
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", "Leaving without saving!", "Do you want to save before leave?",
        Bound(this, [this](bool saves) { OnLeaveAccepted(saves); }), ValidationType::Default, 0, false,
        ValidationFontStyle::RajdhaniBold, true);
}
void BuildUI::OnLeaveAccepted(bool accepted) { accepted ? SaveWorld(true) : ReturnHomeNow(); }
void BuildUI::ReturnHomeNow() {
    if (auto battle = Managers::Combat()) battle->EndBattleWithoutCombat();
    Managers::WorldLoader()->DoLoading({}, {}, Bound(this, [this] { ImmidiateEnd(); }), {}, false, false, true);
}
void BuildUI::ImmidiateEnd() {
    CombatUI::GoHome();
    Managers::WorldLoader()->SetLoadingFinished(true);
}

// ---- All levels of a building, side by side -------------------------------------------------------------------------

void BuildUI::SetBuildingData(Ptr<BuildingData> data) {
    // Stays set after deselecting, which is why PlaceGridBuilding can deselect and still know what
    // to place.
    sourceBuildingData = data;
    gridPlaceBtn->Object()->SetActive(true);
    gridPlaceBtnText->SetText("Place Levels of \n" + data->Name());
}
static bool HasRoom(World& world, int cell, const BuildingData& data) {
    // Cells missing from the result count as no room: a building of 3 by 3 needs all 9, each free
    // and inside the building area.
    auto cells = world.GetEnvironmentChunks(cell, &data);
    return cells.Count() == data.size() * data.length() &&
           !cells.Any([](auto& each) { return each->containsEnvironment() || each->IsOutSideBuildingArea(); });
}
void BuildUI::PlaceGridBuilding() {
    if (!sourceBuildingData) return SystemMessages::AddWarningMessage("There is no building selected");
    Environment::Deselect(true);
    auto world = ActiveWorld();
    // The position moves on in each round but the level only after a success, so blocked places
    // are skipped and no level is lost. If the third place is taken, level 3 goes to the fourth.
    // The loop also ends when the position leaves the world, and what was placed until then stays.
    for (int level = 1; level <= sourceBuildingData->MaximumLevel();) {
        auto cell = world->GetChunk(currentGridPos.x, currentGridPos.y);
        if (!cell) return Log::Warning("placement pos out of world");
        bool hasRoom = HasRoom(*world, cell->id(), *sourceBuildingData);
        auto building = hasRoom ? world->AddBuildingLocally(sourceBuildingData, level, cell) : nullptr;
        if (building) {
            gridBuildings.Add(building);
            level++;
        }
        // Kept between calls, so the levels of the next building continue behind these. Past the
        // width of the world a new row starts at startGridPos.x.
        currentGridPos.x += chunkOffSet;
        if (currentGridPos.x >= world->maxSizeWidth())
            currentGridPos = {startGridPos.x, currentGridPos.y + chunkOffSet};
    }
}
void BuildUI::RemoveBuldings() {
    // The list is emptied before the first removal, and the loop runs over the old content, so it
    // can't change underway.
    for (auto& building : std::exchange(gridBuildings, {}))
        if (building) building->RemoveInstantly();
    currentGridPos = startGridPos;
}

void BuildUI::CountBuildings() {
    const int bigObstacle = 6200;
    int classic = 0, big = 0, small = 0;
    Map<int, int> counts;
    for (auto* building : Velmo::Game::Instance->SecondaryWorld()->GetBuildings(true, true, true, true)) {
        int id = building->buildingData->id();
        (!building->IsObstacle() ? classic : id == bigObstacle ? big : small)++;
        // Counted by id for the lines at the end, next to the three sums. An obstacle with the id
        // 6200 is big and every other obstacle small; whatever is no obstacle counts as classic.
        counts[id]++;
    }
    Log::Info(Format("Total structures :{0}", classic + big + small));
    Log::Info(Format("Classic buildings :{0}", classic));
    Log::Info(Format("Big Obstacles :{0}", big));
    Log::Info(Format("Small Obstacles :{0}", small));
    for (auto& [id, count] : counts) Log::Info(Format("Total of {0} items with {1} id!", count, id));
}
