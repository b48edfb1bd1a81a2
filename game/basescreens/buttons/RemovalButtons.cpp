#include "game/basescreens/buttons/RemovalButtons.h"

#include "game/world/buildings/FamilyHideout.h"

FIELDS(ReturnReward, itemType, itemsAmount, items)
FIELDS(ResponseDecor, cashback)
FIELDS(UIButtonEnvironmentRemove, BASE(UIButtonEnvironment), textPrice, textPriceShadow, iconResource, iconTween)
FIELDS(UIButtonStoreLandDecoration, BASE(UIButtonEnvironment))
FIELDS(UIButtonFamilyHideout, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonFamilyHideout, OnAction)
FIELDS(UIButtonFlag, BASE(UIButtonEnvironment), holderRepair, holderChange, textPrice)
OPERATIONS(UIButtonFlag, OnAction)
FIELDS(UIButtonEnviromentGlobalRepair, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonEnviromentGlobalRepair, OnAction)
FIELDS(UIButtonUnlockLandPlot, BASE(UIButtonEnvironment), PriceTextColorDefault, PriceTextColorError, priceText,
       priceTextShadow, priceResourceIcon)
FIELDS(UIButtonPlaceLandDecoration, BASE(UIButtonEnvironment))
FIELDS(UIButtonLandInfo, BASE(UIButtonEnvironment))

void UIButtonEnvironmentRemove::SetObstacle(Obstacle* obstacle) { UNBUILT; }
void UIButtonEnvironmentRemove::SetDecor(Velmo::Building* building) { UNBUILT; }
void UIButtonEnvironmentRemove::OnDecorRemoved(HandledNetworkResponse& response) { UNBUILT; }
void UIButtonEnvironmentRemove::OnEvent() { UNBUILT; }

void UIButtonStoreLandDecoration::SetLandPlot(LandPlot* plot) { UNBUILT; }
void UIButtonStoreLandDecoration::SetDecor(Decor* decor) { UNBUILT; }
void UIButtonStoreLandDecoration::RemoveDecoration() { UNBUILT; }
void UIButtonStoreLandDecoration::OnDecorRemoved(HandledNetworkResponse& response) { UNBUILT; }
void UIButtonStoreLandDecoration::OnEvent() { UNBUILT; }
bool UIButtonStoreLandDecoration::ShouldShow(Velmo::Environment* environment) { return UNBUILT; }

void UIButtonFamilyHideout::OnAction() { UNBUILT; }
void UIButtonFamilyHideout::OnRepaired(HandledNetworkResponse& response) { UNBUILT; }
bool UIButtonFamilyHideout::ShouldShow(Velmo::Environment* environment) { return UNBUILT; }

void UIButtonFlag::OnSetButtonState(bool repaired, int cost) { UNBUILT; }
void UIButtonFlag::OnAction() { UNBUILT; }
void UIButtonFlag::OnFlagRepaired(HandledNetworkResponse& response) { UNBUILT; }

void UIButtonEnviromentGlobalRepair::OnAction() { UNBUILT; }
void UIButtonEnviromentGlobalRepair::OnRepaired(HandledNetworkResponse& response) { UNBUILT; }

void UIButtonUnlockLandPlot::SetLandPlot(LandPlot* plot) { UNBUILT; }
void UIButtonUnlockLandPlot::OnEvent() { UNBUILT; }
bool UIButtonUnlockLandPlot::ShouldShow(Velmo::Environment* environment) { return UNBUILT; }

void UIButtonPlaceLandDecoration::SetLandPlot(LandPlot* plot) { UNBUILT; }
void UIButtonPlaceLandDecoration::OnEvent() { UNBUILT; }
bool UIButtonPlaceLandDecoration::ShouldShow(Velmo::Environment* environment) { return UNBUILT; }

void UIButtonLandInfo::SetLandPlot(LandPlot* plot) { UNBUILT; }
void UIButtonLandInfo::OnEvent() { UNBUILT; }
bool UIButtonLandInfo::ShouldShow(Velmo::Environment* environment) { return UNBUILT; }

void UIButtonFamilyHideout::Initialize(FamilyHideout* e) { environment_ = e; }
void UIButtonEnviromentGlobalRepair::Initialize(Velmo::Environment* e) { environment_ = e; }
