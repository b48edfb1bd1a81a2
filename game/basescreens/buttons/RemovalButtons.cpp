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

void UIButtonEnvironmentRemove::SetObstacle(Ptr<Obstacle> obstacle) { UNBUILT; }
void UIButtonEnvironmentRemove::SetDecor(Ptr<Velmo::Building> building) { UNBUILT; }
void UIButtonEnvironmentRemove::OnDecorRemoved(HandledNetworkResponse& response) { UNBUILT; }
void UIButtonEnvironmentRemove::OnEvent() { UNBUILT; }

void UIButtonStoreLandDecoration::SetLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void UIButtonStoreLandDecoration::SetDecor(Ptr<Decor> decor) { UNBUILT; }
void UIButtonStoreLandDecoration::RemoveDecoration() { UNBUILT; }
void UIButtonStoreLandDecoration::OnDecorRemoved(HandledNetworkResponse& response) { UNBUILT; }
void UIButtonStoreLandDecoration::OnEvent() { UNBUILT; }
bool UIButtonStoreLandDecoration::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonFamilyHideout::OnAction() { UNBUILT; }
void UIButtonFamilyHideout::OnRepaired(HandledNetworkResponse& response) { UNBUILT; }
bool UIButtonFamilyHideout::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonFlag::OnSetButtonState(bool repaired, int cost) { UNBUILT; }
void UIButtonFlag::OnAction() { UNBUILT; }
void UIButtonFlag::OnFlagRepaired(HandledNetworkResponse& response) { UNBUILT; }

void UIButtonEnviromentGlobalRepair::OnAction() { UNBUILT; }
void UIButtonEnviromentGlobalRepair::OnRepaired(HandledNetworkResponse& response) { UNBUILT; }

void UIButtonUnlockLandPlot::SetLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void UIButtonUnlockLandPlot::OnEvent() { UNBUILT; }
bool UIButtonUnlockLandPlot::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonPlaceLandDecoration::SetLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void UIButtonPlaceLandDecoration::OnEvent() { UNBUILT; }
bool UIButtonPlaceLandDecoration::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonLandInfo::SetLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void UIButtonLandInfo::OnEvent() { UNBUILT; }
bool UIButtonLandInfo::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonFamilyHideout::Initialize(Ptr<FamilyHideout> e) { environment_ = e; }
void UIButtonEnviromentGlobalRepair::Initialize(Ptr<Velmo::Environment> e) { environment_ = e; }
