#include "game/basescreens/buildings/UIWindowInfoMini.h"

FIELDS(UIWindowInfoMini, BASE(UIWindow))
FIELDS(UIBuildingInfoMiniView, BASE(UIView), titleText, DescriptionText, _buildingRender)

void UIWindowInfoMini::Open(Ptr<Velmo::Building> building) { UNBUILT; }
void UIWindowInfoMini::SetTitleText(const std::string& text) { UNBUILT; }
void UIWindowInfoMini::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowInfoMini::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBuildingInfoMiniView::Open(Ptr<Velmo::Building> building) { UNBUILT; }
void UIBuildingInfoMiniView::Refresh() { UNBUILT; }
