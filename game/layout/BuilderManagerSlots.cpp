/*
 * Keeps one list entry for each kind of building off the grid, a kind being an id together with a
 * level. Adding a building first looks for its kind and copies the template only when there is
 * none. Selection and visibility are then worked out from each slot's initBuilding.
 */
#include "game/layout/BuilderBuildingSlot.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/world/objects/Building.h"

// The list of buildings that wait beside the grid.

void BuilderManager::OnAddBuilding(const std::string& hashID) {
    // Slots destroyed elsewhere leave empty entries, and the sort below would call into them.
    listOfBuildings.RemoveAll([](auto& slot) { return !slot; });
    auto building = UIWorldLayoutView::GetBuilding(hashID);
    auto same = building ? OnGetSlotWithParams(building->id(), building->level()) : nullptr;
    if (same) return same->OnAddBuilding(hashID);
    auto slot = buildingSlot->Object()->Copy(parentBuildingSlot)->Get<BuilderBuildingSlot>();
    slot->Object()->SetActive(true);
    auto select = [this, hashID](bool isSelected) {
        // Choosing one slot deselects the rest; a deselection changes no other slot and only
        // refreshes the hint.
        if (isSelected)
            for (auto& each : listOfBuildings) {
                bool isIt = each->initBuilding && each->initBuilding->hashId() == hashID;
                isIt ? each->Select() : each->Deselect();
            }
        ShowUsualHint();
    };
    slot->OnInit(hashID, Bound(this, select));
    listOfBuildings.Add(slot);
    listOfBuildings.SortByDescending([](auto& each) { return each->BuildingLVL(); });
    // Moving each slot to the end in turn makes the display follow the sorted list, highest level
    // first.
    for (auto& each : listOfBuildings) each->Object()->SetLastSibling();
}
void BuilderManager::OnClearBuildingSlots() {
    for (auto& slot : listOfBuildings)
        if (slot) slot->Object()->Destroy();
    listOfBuildings.Clear();
}
void BuilderManager::OnRemoveSlot(Ptr<BuilderBuildingSlot> slot) {
    if (listOfBuildings.Remove(slot)) slot->Object()->Destroy();
}
void BuilderManager::DeSelectSlot() {
    for (auto& slot : listOfBuildings) slot->Deselect();
}
void BuilderManager::UpdateBuilderSlot() {
    for (auto& slot : listOfBuildings) {
        auto building = slot->initBuilding;
        // With both views on, only walls that aren't traps stay. A slot without a building is
        // never hidden.
        bool isHidden =
            building && ((isViewWallClicked && !building->isWall()) || (isScoutViewClicked && building->isTrap()));
        slot->Object()->SetActive(!isHidden);
    }
}
int BuilderManager::GetPlaceBuildingAmount(int buildID, int lvl) {
    auto slot = OnGetSlotWithParams(buildID, lvl);
    return slot ? slot->BuildingAmount() : 0;
}
Ptr<BuilderBuildingSlot> BuilderManager::OnGetSlotWithParams(int _buildID, int _lvl) {
    if (!_instance) return nullptr;
    for (auto& slot : _instance->listOfBuildings)
        if (slot && slot->initBuilding && slot->BuildingID() == _buildID && slot->BuildingLVL() == _lvl) return slot;
    return nullptr;
}
bool BuilderManager::CanPlaceMoreBuildings(int buildID, int lvl, int usedAmount) const {
    return GetPlaceBuildingAmount(buildID, lvl) > usedAmount;
}
