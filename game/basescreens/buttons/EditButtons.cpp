/*
 * Serves the buttons that select, turn, remove and change objects while a base is laid out. The
 * wall buttons walk over the cells of the active world from the selected wall and hand the line to
 * WorldMoveHolder, whose move list later presses work on. Removing and deleting read that list, or
 * a single object, before they drop the selection. The size button sorts the wall pieces of the
 * database once in OnCreated and then steps through them with each press.
 */
#include "game/basescreens/buttons/EditButtons.h"

#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/layout/BuildUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

FIELDS(UIButtonEnvironmentWallSelect, BASE(UIButtonEnvironment), isVerticalSelect)
OPERATIONS(UIButtonEnvironmentWallSelect, OnSelectWalls)
FIELDS(UIButtonEnvironmentWallRotate, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonEnvironmentWallRotate, OnRotateWalls)
FIELDS(UIButtonBuildingtRemove, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonBuildingtRemove, OnRemoveBuilding)
FIELDS(UIButtonEdit, BASE(UIButtonEnvironment), extra)
OPERATIONS(UIButtonEdit, OnCopy, OnDelete, OnUpgrade, OnDowngrade, OnLinkBuilding, OnSpawnLevels)
FIELDS(UIButtonSizeEnvironment, BASE(UIButtonEnvironment), textSize)

using Velmo::Building, Velmo::Environment;

// ---- Lines of walls

static Ptr<World> ActiveWorld() { return Velmo::Game::Instance->ActiveWorld(); }
// Long pieces of old maps stand for themselves.
static bool IsLink(const Environment& environment) {
    return environment.isWall() && environment.data()->GetSize() == 1;
}
// Gives the wall on a cell, or null for a missing chunk, an empty cell or anything that isn't a
// wall of size 1. Callers can thus test cells beyond the end of a line.
static Ptr<Environment> WallOn(int cell) {
    auto chunk = ActiveWorld()->GetChunk(cell);
    auto environment = chunk ? chunk->environment() : nullptr;
    return environment && IsLink(*environment) ? environment : nullptr;
}
static int StepOf(const UIButtonEnvironmentWallSelect& button) {
    // Cell ids run on along the height, so a vertical neighbour is 1 away and a horizontal one a
    // full height. With a height of 46, cell 141 has 140 and 142 vertically, 95 and 187
    // horizontally.
    return button.isVerticalSelect ? 1 : ActiveWorld()->settings().sizeHeight;
}
void UIButtonEnvironmentWallSelect::OnSelectWalls() {
    auto selected = Environment::selected();
    // GetWallsToMove takes the selected object into its list and sorts by root chunk, so both must
    // exist.
    if (!selected || !selected->rootChunk()) return;
    auto walls = GetWallsToMove(selected->rootChunk()->id());
    WorldMoveHolder::Instance->OnUpdateSelection(isVerticalSelect, walls);
}
List<Ref<Environment>> UIButtonEnvironmentWallSelect::GetWallsToMove(int startID) {
    int most = isVerticalSelect ? ActiveWorld()->maxSizeWidth() : ActiveWorld()->maxSizeHeight();
    List<Ref<Environment>> walls{Environment::selected()};
    // Walks forward and then backward from the start and stops at the first gap on each side.
    // Counting begins at 1 because the start wall is already in the list.
    for (int step : {StepOf(*this), -StepOf(*this)})
        for (int i = 1; i < most; i++) {
            auto wall = WallOn(startID + i * step);
            if (!wall) break;
            walls.Add(wall);
        }
    // The backward part was added after the forward part. From 141 with neighbours 140, 142 and
    // 143 the list is 141, 142, 143, 140 and becomes 140 to 143.
    walls.SortBy([](auto& wall) { return wall->rootChunk()->id(); });
    return walls;
}
bool UIButtonEnvironmentWallSelect::ShouldShow(Ptr<Environment> environment) {
    bool isHeld =
        WorldMoveHolder::IsMultipleSelection() || WorldMoveHolder::IsBuilding() || WorldMoveHolder::IsDragFromUI();
    // While several objects are selected or one is being placed or dragged, no new line may be
    // chosen. The chunk is checked here because the next line reads its id.
    if (isHeld || !IsLink(*environment) || !environment->rootChunk()) return false;
    int cell = environment->rootChunk()->id();
    // One neighbour in the button's direction is enough; a wall standing alone gets no button.
    return WallOn(cell + StepOf(*this)) || WallOn(cell - StepOf(*this));
}

void UIButtonEnvironmentWallRotate::OnRotateWalls() { WorldMoveHolder::Instance->OnRotateMultiple(); }
bool UIButtonEnvironmentWallRotate::ShouldShow(Ptr<Environment> environment) {
    return WorldMoveHolder::IsMultipleSelection();
}

// ---- The layout editor

// What a press works on: the whole line, or the selected one.
static List<Ref<Environment>> Held() {
    // A list of its own, so callers may end the selection and still work on the objects. It is
    // empty when nothing is selected.
    List<Ref<Environment>> held;
    if (WorldMoveHolder::IsMultipleSelection())
        for (auto& member : WorldMoveHolder::Instance->moveTargetList) held.Add(member->env);
    else if (Environment::IsSelected())
        held.Add(Environment::selected());
    return held;
}
void UIButtonBuildingtRemove::OnRemoveBuilding() {
    // Has to come before Deselect, which ends the selection that Held reads.
    auto buildings = Held();
    Environment::Deselect(false);
    // Grouped so that a whole line of walls counts as one step of the editor and not as one for
    // each wall.
    BuilderManager::AsOneStep([&] {
        for (auto& building : buildings) BuilderManager::AddBuilding(building, false);
    });
}
bool UIButtonBuildingtRemove::ShouldShow(Ptr<Environment> environment) {
    // Needs the layout editor and not the build mode, which IsLayoutEdited in ButtonPrices.cpp
    // treats alike. BuilderManager has the last word on the single object.
    return !WorldSettingsData::Current().isBuildMode && BuilderManager::IsWorldEditActive() &&
           environment->isBuilding() && !environment->IsObstacle() && !environment->EnvironmentIsBroken() &&
           !WorldMoveHolder::IsDragFromUI() && BuilderManager::IsAllowBuildingRemove(environment);
}

// ---- Designers' tools

void UIButtonEdit::Initialize(Ptr<Building> build) { b = build; }
void UIButtonEdit::OnCopy() {
    if (b) ActiveWorld()->AddBuildingLocallyNear(b->data(), b->level(), b);
}
void UIButtonEdit::OnDelete() {
    // Outside a multiple selection this takes the button's own building, not the selected object
    // as Held would. It may be null, which the loop below skips.
    auto removed = WorldMoveHolder::IsMultipleSelection() ? Held() : List<Ref<Environment>>{b};
    Environment::Deselect(false);
    for (auto& environment : removed)
        if (environment) environment->RemoveInstantly();
}
static void ChangeLevel(Ptr<Building> building, int by) {
    if (!building) return;
    // The level doesn't fall below 1: going down from 1 gives 0, which is raised to 1 again.
    building->SetLevel(std::max(building->level() + by, 1), true);
    HudManager::Instance->Build->ShowLevel(*building);
}
void UIButtonEdit::OnUpgrade() { ChangeLevel(b, 1); }
void UIButtonEdit::OnDowngrade() { ChangeLevel(b, -1); }
void UIButtonEdit::OnLinkBuilding() {
    // Nothing is linked yet. The building and the flag are left in Environment for the selection
    // that follows.
    Environment::waitForSelectBuilding = b;
    Environment::waitForSelect = true;
}
void UIButtonEdit::OnSpawnLevels() {
    if (!b) return;
    // Places a copy for each level from the building's own up to, but not including,
    // MaximumLevel(). Level 3 with a maximum of 6 gives copies at 3, 4 and 5.
    for (int level = b->level(); level < b->buildingData->MaximumLevel(); level++)
        ActiveWorld()->AddBuildingLocallyNear(b->data(), level, b);
}

void UIButtonSizeEnvironment::OnCreated() {
    UIButtonEnvironment::OnCreated();
    // Sorts the wall pieces by shape: longer than their size are horizontal, shorter are vertical.
    // Of those with equal sides only the first is kept. The lists keep the order of the database,
    // which is also the order of the presses.
    for (auto& building : Database::Buildings()->AllBuildings) {
        Ref<WallData> wall = As<WallData>(building);
        if (!wall) continue;
        if (wall->length() > wall->size())
            listOfHorizontal.Add(wall);
        else if (wall->length() < wall->size())
            listOfVertical.Add(wall);
        else if (!squareWall)
            squareWall = wall;
    }
}
static Ptr<Building> SelectedPiece() {
    auto selected = Environment::selected();
    // Compares the exact type, so a class derived from Barrier isn't taken for a piece whose size
    // can change.
    return selected && typeid(*selected) == typeid(Barrier) ? selected->GetBuilding() : nullptr;
}
void UIButtonSizeEnvironment::OnInitSize() {
    if (auto piece = SelectedPiece()) OnSetWallSize(piece->buildingData->GetSize());
}
void UIButtonSizeEnvironment::OnSetWallSize(int size) { textSize->SetText("x" + ToText(size)); }
void UIButtonSizeEnvironment::OnEvent() {
    auto piece = SelectedPiece();
    if (!piece) return;
    bool wasSquare = piece->buildingData == squareWall;
    // The square is the default, so a piece that is last in its list, or in neither list, returns
    // to it.
    Ref<WallData> next = squareWall;
    for (auto* sizes : {&listOfHorizontal, &listOfVertical}) {
        int index = sizes->FindIndex([&](auto& wall) { return wall == piece->buildingData; });
        // With pieces A and B in a list, A leads to B and B back to the square.
        if (index >= 0 && index + 1 < sizes->Count()) next = (*sizes)[index + 1];
    }
    if (wasSquare) {
        // From the square the direction is drawn by chance: 0 takes the vertical list, otherwise
        // the horizontal one. If the drawn list is empty, the press changes nothing.
        auto& sizes = Random::Shared().Range(0, 2) == 0 ? listOfVertical : listOfHorizontal;
        if (sizes.Empty()) return;
        next = sizes.First();
    }
    WorldMoveHolder::Instance->BuildingDataUpdated(next, false);
    bool isSquare = next == squareWall;
    // Changing between square and long can change which buttons apply, as the wall selection is
    // offered only for size 1. A step within one list needs no refresh.
    if (wasSquare != isSquare && EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->Refresh();
    // Reads the size from the selected piece again, so it has to follow BuildingDataUpdated.
    OnInitSize();
}
void UIButtonSizeEnvironment::OnEnabled() {
    UIButtonEnvironment::OnEnabled();
    // The button can be shown again for another piece, so the text is renewed each time. If the
    // selection is no such piece, the old text stays.
    OnInitSize();
}
