/*
 * Registers the fields of the artillery window and its single button handler, and passes the
 * creation of the window on to UIWindow.
 */
#include "game/army/upgrades/UIWindowArtilleryInfo.h"

FIELDS(UIWindowArtilleryInfo, BASE(UIWindow), textCard, ErrorLabel, textCost, textFlowerCost, textDesc,
       GrayscaleButtonElements, upgradeButton, UpgradeContainerFull, stats, DescriptionContainer, imageLoader)
OPERATIONS(UIWindowArtilleryInfo, OnUpgradeItem)

Ptr<UIWindowArtilleryInfo> UIWindowArtilleryInfo::Initialize(Ptr<CharacterData> item, OpenType type) { return UNBUILT; }
void UIWindowArtilleryInfo::Refresh() { UNBUILT; }
void UIWindowArtilleryInfo::SetButtonStateValues() { UNBUILT; }
void UIWindowArtilleryInfo::OnUpgradeItem() { UNBUILT; }
void UIWindowArtilleryInfo::OnUpgradeResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowArtilleryInfo::OnCreated() {
    // The base comes first, so that anything the window adds on creation finds UIWindow already
    // set up.
    UIWindow::OnCreated();
    UNBUILT;
}
