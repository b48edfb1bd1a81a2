#include "game/layout/BuilderManager.h"

void BuilderManager::AddBuilding(Ptr<Velmo::Environment> _env, bool backpack) { UNBUILT; }
void BuilderManager::OnAddBuilding(Ptr<Velmo::Environment> environment, bool addUndoRedo) { UNBUILT; }
void BuilderManager::OnChangedBuilding(const std::string& hashID, int nodeID, int state, bool addUndoRedo) { UNBUILT; }
void BuilderManager::OnAddBuilding(const std::string& hashID) { UNBUILT; }
void BuilderManager::OnClearBuildingSlots() { UNBUILT; }
void BuilderManager::OnRemoveSlot(Ptr<BuilderBuildingSlot> slot) { UNBUILT; }
void BuilderManager::DeSelectSlot() { UNBUILT; }
void BuilderManager::UpdateBuilderSlot() { UNBUILT; }
int BuilderManager::GetPlaceBuildingAmount(int buildID, int lvl) { return UNBUILT; }
Ptr<BuilderBuildingSlot> BuilderManager::OnGetSlotWithParams(int _buildID, int _lvl) { return UNBUILT; }
bool BuilderManager::CanPlaceMoreBuildings(int buildID, int lvl, int usedAmount) const { return UNBUILT; }
