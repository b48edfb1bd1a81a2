#include "game/basescreens/buildings/BuildingRequirements.h"

FIELDS(UIBuildingRequirementItem, _name, _renderer, _preRenderer)
OPERATIONS(UIBuildingRequirementItem, OnGoTo)
FIELDS(UIBuildingRequirements, prefabItem, itemParent)
FIELDS(UiGameUnlocksBuildingTempalte, _buildingName, _name, newContainer, _amount, imageLoader)
FIELDS(UIGamePopupBase, BASE(UIGameBase))

void UIBuildingRequirementItem::Initialize(Ptr<BuildingData> b, int level, int amount, bool enoughAmount,
                                           bool enoughLevel, bool finishBuild) {
    UNBUILT;
}
void UIBuildingRequirementItem::OnGoTo() { UNBUILT; }

void UIBuildingRequirements::Initialize(Ptr<Velmo::Building> building) { UNBUILT; }
void UIBuildingRequirements::Initialize(Ptr<CharacterData> data) { UNBUILT; }
bool UIBuildingRequirements::HasRequirementsNotMet(Ptr<Velmo::Building> building) { return UNBUILT; }
bool UIBuildingRequirements::HasBuildingRequirement(Ptr<Velmo::Building> building) { return UNBUILT; }
bool UIBuildingRequirements::HasEnoughBuildingsWithLevel(const List<Ref<Velmo::Building>>& existingBuildings,
                                                         int requiredBuildings, int requiredLevel) {
    return UNBUILT;
}

void UiGameUnlocksBuildingTempalte::Initialize(int id, const std::string& name, BuildingType type, int newItems,
                                               bool isNew, int level) {
    UNBUILT;
}
void UiGameUnlocksBuildingTempalte::InitializeDecor(const std::string& id, int type, int level) { UNBUILT; }
