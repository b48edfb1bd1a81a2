#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"

FIELDS(UILandDecorationInfoWindow, BASE(UIWindow))
FIELDS(UILandDecorationInfoView, BASE(UIView), titleText, _textDescription, maxLevelBanner, maxLevelGradient,
       maxLevelLight, maxLevelText, upgradeButton, requirementsContainer, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual)
OPERATIONS(UILandDecorationInfoView, Upgrade, ActiveInGameRender, ActivePreRender)

void UILandDecorationInfoWindow::Open(const Shared<DecorationItem>& item) { UNBUILT; }
void UILandDecorationInfoWindow::Open(const Shared<MarketPlaceItemData>& marketItem) { UNBUILT; }

void UILandDecorationInfoView::Open(const Shared<DecorationItem>& item) { UNBUILT; }
void UILandDecorationInfoView::Open(const Shared<MarketPlaceItemData>& marketItem) { UNBUILT; }
void UILandDecorationInfoView::Refresh() { UNBUILT; }
void UILandDecorationInfoView::Upgrade() { UNBUILT; }
void UILandDecorationInfoView::ActiveInGameRender() { UNBUILT; }
void UILandDecorationInfoView::ActivePreRender() { UNBUILT; }
void UILandDecorationInfoView::OnCreated() {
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
