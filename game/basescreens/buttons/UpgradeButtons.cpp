#include "game/basescreens/buttons/UpgradeButtons.h"

FIELDS(UIButtonUpgradeBuilding, BASE(UIButtonEnvironment), isSwitchResource, textPrice, textPriceShadow, iconResource,
       iconTween)
FIELDS(UIButtonUpgradeDecoration, BASE(UIButtonEnvironment), textPrice, textPriceShadow, iconResource, iconTween)
FIELDS(MultipleWallUpgradeData, id, level)
FIELDS(MultipleWallUpgradeResponse, objects)
FIELDS(UIButtonUpgradeWalls, BASE(UIButtonEnvironment), isSwitchResource, icon, textPrice)
OPERATIONS(UIButtonUpgradeWalls, OnAction)
FIELDS(UIButtonUpgradeSwitch, BASE(UIButtonEnvironment), icon)
OPERATIONS(UIButtonUpgradeSwitch, OnSwitchCurrency)

void UIButtonUpgradeBuilding::SetBuilding(Ptr<Velmo::Building> building, bool isSwitchResource) { UNBUILT; }
void UIButtonUpgradeBuilding::OnEvent() { UNBUILT; }
bool UIButtonUpgradeBuilding::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }
