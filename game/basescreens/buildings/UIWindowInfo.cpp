#include "game/basescreens/buildings/UIWindowInfo.h"

#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(UIWindowInfo, BASE(UIWindow))
FIELDS(UIBuildingInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, reinforcements,
       maxLevelBanner, maxLevelGradient, maxLevelLight, maxLevelText, ErrorText, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual, bonusInfoGroup, consumableBonusInfo, decorationBonusInfo,
       durationBoost)
OPERATIONS(UIBuildingInfoView, ActiveInGameRender, ActivePreRender)
FIELDS(UIWindowInfoMini, BASE(UIWindow))
FIELDS(UIBuildingInfoMiniView, BASE(UIView), titleText, DescriptionText, _buildingRender)

void UIWindowInfo::Open(BuildingData* buildingData, int level, Velmo::Building* building) { UNBUILT; }
void UIWindowInfo::SetTitleText(const std::string& text) { UNBUILT; }
std::string UIWindowInfo::ReplaceTags(BuildingData* buildingData, const std::string& description) { return UNBUILT; }
std::string UIWindowInfo::ReplaceTags(Velmo::Building* building, const std::string& description) { return UNBUILT; }
void UIWindowInfo::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowInfo::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBuildingInfoView::Open(BuildingData* buildingData, int level) { UNBUILT; }
void UIBuildingInfoView::Refresh() { UNBUILT; }
void UIBuildingInfoView::RefreshStats(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIBuildingInfoView::RefreshBonusInfo(Velmo::Building* building) { UNBUILT; }
void UIBuildingInfoView::SetTitleText(const std::string& text) { UNBUILT; }
void UIBuildingInfoView::SetDescriptionText(const std::string& text) { UNBUILT; }
std::string UIBuildingInfoView::ReplaceTags(BuildingData* buildingData, const std::string& description, int level) {
    return UNBUILT;
}
void UIBuildingInfoView::ActiveInGameRender() { UNBUILT; }
void UIBuildingInfoView::ActivePreRender() { UNBUILT; }

void UIWindowInfoMini::Open(Velmo::Building* building) { UNBUILT; }
void UIWindowInfoMini::SetTitleText(const std::string& text) { UNBUILT; }
void UIWindowInfoMini::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowInfoMini::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBuildingInfoMiniView::Open(Velmo::Building* building) { UNBUILT; }
void UIBuildingInfoMiniView::Refresh() { UNBUILT; }
