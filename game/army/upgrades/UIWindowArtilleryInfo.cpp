#include "game/army/upgrades/UIWindowArtilleryInfo.h"

#include "game/basescreens/buttons/ListItemButtons.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowArtilleryInfo, BASE(UIWindow), textCard, ErrorLabel, textCost, textFlowerCost, textDesc,
       GrayscaleButtonElements, upgradeButton, UpgradeContainerFull, stats, DescriptionContainer, imageLoader)
OPERATIONS(UIWindowArtilleryInfo, OnUpgradeItem)
FIELDS(UIWindowArtilleryResearch, BASE(UIWindow), holderForItems, itemTemplate)

UIWindowArtilleryInfo* UIWindowArtilleryInfo::Initialize(CharacterData* item, OpenType type) { return UNBUILT; }
void UIWindowArtilleryInfo::Refresh() { UNBUILT; }
void UIWindowArtilleryInfo::SetButtonStateValues() { UNBUILT; }
void UIWindowArtilleryInfo::OnUpgradeItem() { UNBUILT; }
void UIWindowArtilleryInfo::OnUpgradeResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowArtilleryInfo::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}

UIWindowArtilleryResearch* UIWindowArtilleryResearch::Initialize(Velmo::Building* building) { return UNBUILT; }
void UIWindowArtilleryResearch::Refresh() { UNBUILT; }
void UIWindowArtilleryResearch::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIWindowArtilleryResearch::Subscribe() { UNBUILT; }
void UIWindowArtilleryResearch::Unsubcribe() { UNBUILT; }
void UIWindowArtilleryResearch::OnInit() { UNBUILT; }
void UIWindowArtilleryResearch::FadeInList() { UNBUILT; }
void UIWindowArtilleryResearch::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowArtilleryResearch::OnDestroyed() {
    UIWindow::OnDestroyed();
    UNBUILT;
}
void UIWindowArtilleryResearch::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowArtilleryResearch::Close() {
    UIWindow::Close();
    UNBUILT;
}
