#include "game/basescreens/buildings/UIWindowInfo.h"

FIELDS(UIWindowInfo, BASE(UIWindow))
FIELDS(UIBuildingInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, reinforcements,
       maxLevelBanner, maxLevelGradient, maxLevelLight, maxLevelText, ErrorText, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual, bonusInfoGroup, consumableBonusInfo, decorationBonusInfo,
       durationBoost)
OPERATIONS(UIBuildingInfoView, ActiveInGameRender, ActivePreRender)

void UIWindowInfo::Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building) { UNBUILT; }
void UIWindowInfo::SetTitleText(const std::string& text) { UNBUILT; }
std::string UIWindowInfo::ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description) {
    return UNBUILT;
}
std::string UIWindowInfo::ReplaceTags(Ptr<Velmo::Building> building, const std::string& description) { return UNBUILT; }
void UIWindowInfo::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowInfo::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBuildingInfoView::Open(Ptr<BuildingData> buildingData, int level) { UNBUILT; }
void UIBuildingInfoView::Refresh() { UNBUILT; }
void UIBuildingInfoView::RefreshStats(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIBuildingInfoView::RefreshBonusInfo(Ptr<Velmo::Building> building) { UNBUILT; }
void UIBuildingInfoView::SetTitleText(const std::string& text) { UNBUILT; }
void UIBuildingInfoView::SetDescriptionText(const std::string& text) { UNBUILT; }
std::string UIBuildingInfoView::ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description, int level) {
    return UNBUILT;
}
void UIBuildingInfoView::ActiveInGameRender() { UNBUILT; }
void UIBuildingInfoView::ActivePreRender() { UNBUILT; }
