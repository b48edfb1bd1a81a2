#include "game/shop/UIArmoryBuildings.h"

FIELDS(UIArmoryBuildings_BuildingDetails, smallDetailsObjects, fullDetailsObjects, imageLoader, title, type,
       description, builtAmount, buildTime, price, price1, currency, currency1, orText, buildButton, buildButton1,
       limitation, checkMark, limitationInfo, upgradableStats, stats, detailsRect, Data, imageSky, imageClouds,
       imageEnvironment, imageStand, imageBGGrayScale, colorCloudsGrayScale, colorCloudsNormalize, buildingUIGrayScale)
FIELDS(UIArmoryBuildings, tabs, shopSections, buildingDetails, buildingDetailsRect, offSetBuildingDetails,
       maxWidthBuildingZoomInConstain, maxWidthBuildingZoomOutConstain)
OPERATIONS(UIArmoryBuildings, OpenResources, OpenArmy, OpenDefenses, OpenDecorations, OpenTraps, Build, Build1,
           OpenBuildingDetails, CloseBuildingDetails)

int UIArmoryBuildings_BuildingDetails::Built() const { return UNBUILT; }
int UIArmoryBuildings_BuildingDetails::LevelBuildLimit() const { return UNBUILT; }
int UIArmoryBuildings_BuildingDetails::TotalBuildLimit() const { return UNBUILT; }
void UIArmoryBuildings_BuildingDetails::ToggleBuildButton() { UNBUILT; }
void UIArmoryBuildings_BuildingDetails::SetGrayScaleBuildingDetail(bool isGrayScale) { UNBUILT; }
void UIArmoryBuildings_BuildingDetails::Build(bool isSwitchResource) { UNBUILT; }

void UIArmoryBuildings::OnCreated() { UNBUILT; }
void UIArmoryBuildings::OnEnabled() { UNBUILT; }
Ptr<ShopSection> UIArmoryBuildings::Open(ShopSectionType shopSection) { return UNBUILT; }
void UIArmoryBuildings::InitBuildingDetails(Ptr<BuildingData> data) { UNBUILT; }
void UIArmoryBuildings::Build() { UNBUILT; }
void UIArmoryBuildings::Build1() { UNBUILT; }
void UIArmoryBuildings::OpenBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::CloseBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::FitBuildingByScreenSize(bool isBuildingDetail, bool isLerp, float value) { UNBUILT; }
