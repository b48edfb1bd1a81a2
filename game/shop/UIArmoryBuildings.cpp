#include "game/shop/UIArmoryBuildings.h"

#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/ui/localization/LocalizationManager.h"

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
void UIArmoryBuildings_BuildingDetails::Build(bool isSwitchResource) {
    if (!Player::Current()->HasWorkersAvailable()) {
        GameUI::CloseAllWindows();
        auto builders = GameUI::GetWindow<UIWindowActiveProcesses>();
        builders->SetResponseEvent({});
        builders->Open();
    } else if (Data->Build(false, -1, "", "", 1, isSwitchResource)) {
        GameUI::CloseAllWindows();  // the player looks for its place
    }
}
void UIArmoryBuildings_BuildingDetails::BuildWith(ResourceType resource) {
    if (CashManager::EnoughResources(Data->ShopPrice(), resource))
        return Build(resource != Data->constructionResource());
    SystemMessages::AddWarningMessage(
        LocalizationManager::GetLocalizedValue("warning_resourcesNotEnough", CashManager::GetResourceName(resource)));
}

void UIArmoryBuildings::OnCreated() { UNBUILT; }
void UIArmoryBuildings::OnEnabled() { UNBUILT; }
Ptr<ShopSection> UIArmoryBuildings::Open(ShopSectionType shopSection) { return UNBUILT; }
void UIArmoryBuildings::InitBuildingDetails(Ptr<BuildingData> data) { UNBUILT; }
void UIArmoryBuildings::Build() { buildingDetails.BuildWith(buildingDetails.Data->constructionResource()); }
void UIArmoryBuildings::Build1() {
    bool gold = buildingDetails.Data->constructionResource() == ResourceType::Cash;
    buildingDetails.BuildWith(gold ? ResourceType::Flowers : ResourceType::Cash);
}
void UIArmoryBuildings::OpenBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::CloseBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::FitBuildingByScreenSize(bool isBuildingDetail, bool isLerp, float value) { UNBUILT; }
