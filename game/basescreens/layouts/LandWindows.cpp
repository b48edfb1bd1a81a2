/*
 * Registers the fields and operations of the land decoration, land info, flag, delivery and
 * connection classes by name, and defines their methods. Each FIELDS entry also names the base
 * class. Overrides of the UIView and UIWindow hooks call the base version before anything else.
 */
#include "game/basescreens/layouts/LandWindows.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

// Names are spelled as the header declares them, underscores included, so renaming a member means
// renaming it here. Run-time state such as decorationItem, level and rubyCost isn't listed.
FIELDS(UILandDecorationInfoWindow, BASE(UIWindow))
FIELDS(UILandDecorationInfoView, BASE(UIView), titleText, _textDescription, maxLevelBanner, maxLevelGradient,
       maxLevelLight, maxLevelText, upgradeButton, requirementsContainer, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual)
OPERATIONS(UILandDecorationInfoView, Upgrade, ActiveInGameRender, ActivePreRender)
FIELDS(UILandInfoWindow, BASE(UIWindow))
FIELDS(UILandInfoView, BASE(UIView))
FIELDS(UIWindowFlag, BASE(UIWindow))
FIELDS(UIWindowDeliveryInfo, BASE(UIWindow), _timerCaption, _tierCaption, _expireCaption)
OPERATIONS(UIWindowDeliveryInfo, OpenTier)
FIELDS(UITechTreeConnection, BASE(Component))
OPERATIONS(UITechTreeConnection, Flip)

void UILandDecorationInfoWindow::Open(const Shared<DecorationItem>& item) { UNBUILT; }
void UILandDecorationInfoWindow::Open(const Shared<MarketPlaceItemData>& marketItem) { UNBUILT; }

void UILandDecorationInfoView::Open(const Shared<DecorationItem>& item) { UNBUILT; }
void UILandDecorationInfoView::Open(const Shared<MarketPlaceItemData>& marketItem) { UNBUILT; }
void UILandDecorationInfoView::Refresh() { UNBUILT; }
void UILandDecorationInfoView::Upgrade() { UNBUILT; }
void UILandDecorationInfoView::ActiveInGameRender() { UNBUILT; }
void UILandDecorationInfoView::ActivePreRender() { UNBUILT; }
void UILandDecorationInfoView::OnCreated() {
    // The base hook comes first here, and likewise in OnEnabled and OnDisabled.
    UIView::OnCreated();
    UNBUILT;
}
void UILandDecorationInfoView::OnEnabled() {
    UIView::OnEnabled();
    UNBUILT;
}
void UILandDecorationInfoView::OnDisabled() {
    UIView::OnDisabled();
    UNBUILT;
}

void UIWindowFlag::OnOpenWithBuilding(Velmo::Building* openBuilding) { UNBUILT; }
void UIWindowFlag::OnSelectFlag(const std::string& id) { UNBUILT; }
void UIWindowFlag::Close() {
    // Closing goes through UIWindow first, as it does in UIWindowDeliveryInfo::Close.
    UIWindow::Close();
    UNBUILT;
}

void UIWindowDeliveryInfo::Open(int tier) { UNBUILT; }
void UIWindowDeliveryInfo::OnTimeLeftChanged(float seconds) { UNBUILT; }
void UIWindowDeliveryInfo::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UITechTreeConnection::Flip() { UNBUILT; }
