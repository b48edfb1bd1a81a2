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

void UIButtonUpgradeDecoration::SetLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void UIButtonUpgradeDecoration::SetDecor(Ptr<Decor> decor) { UNBUILT; }
void UIButtonUpgradeDecoration::SetPriceText(int price, ResourceType resourceType, bool hasEnough) { UNBUILT; }
void UIButtonUpgradeDecoration::OnEvent() { UNBUILT; }
bool UIButtonUpgradeDecoration::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

bool UIButtonUpgradeWalls::CanUpgradeWalls() { return UNBUILT; }
void UIButtonUpgradeWalls::OnRefreshCost() { UNBUILT; }
void UIButtonUpgradeWalls::OnSwitchResource(bool useCash) { UNBUILT; }
void UIButtonUpgradeWalls::OnAction() { UNBUILT; }
void UIButtonUpgradeWalls::OnRecheck(bool value) { UNBUILT; }
void UIButtonUpgradeWalls::OnServerResponseForWallUpgrade(HandledNetworkResponse& response) { UNBUILT; }
void UIButtonUpgradeWalls::OnShow() { UNBUILT; }
bool UIButtonUpgradeWalls::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonUpgradeSwitch::OnSwitchCurrency() { UNBUILT; }
void UIButtonUpgradeSwitch::RefreshIcon() { UNBUILT; }
void UIButtonUpgradeSwitch::OnShow() { UNBUILT; }
bool UIButtonUpgradeSwitch::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }
