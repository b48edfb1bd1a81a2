#include "game/basescreens/selection/EnvironmentSelectionInfo.h"

#include "game/ui/hud/UIImageLoader.h"

FIELDS(EnvironmentSelectionInfo::Style, shield, background)
FIELDS(EnvironmentSelectionInfo, buttonParent, _parentRect, _buttonRect, _appearScaler, _appearMsgScaler, builderAmount,
       requiretParent, requiredText, requiredIcon, _textName, _textLevel, _lineObj, _imageLoaderBuilding,
       rectRebuildLayouts, lerpFromScale1, lerpFromScale2, lerpFrompositionOffset1, lerpFrompositionOffset2, minOffset,
       maxOffset)
FIELDS(EnvironmentOutSelectionInfo, buttonParent, _parentRect, _buttonRect, _appearScaler, _appearMsgScaler,
       builderAmount, requiretParent, requiredText, requiredIcon, _textName, _textLevel, _imageLoaderBuilding,
       _imageLoaderBuildingList, rectRebuildLayouts, lerpFromScale1, lerpFromScale2, lerpFrompositionOffset1,
       lerpFrompositionOffset2)

void EnvironmentSelectionInfo::OnEnvironmentSelected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void EnvironmentSelectionInfo::OnEnvironmentDeselecting(Ptr<Velmo::Environment> environment) { UNBUILT; }
void EnvironmentSelectionInfo::OnWindowClose() { UNBUILT; }
void EnvironmentSelectionInfo::OnRefreshForce() { UNBUILT; }
void EnvironmentSelectionInfo::Deselect(bool isInstant) { UNBUILT; }
void EnvironmentSelectionInfo::RefreshNameText() { UNBUILT; }
bool EnvironmentSelectionInfo::RefreshLevelText() { return UNBUILT; }
void EnvironmentSelectionInfo::DeactiveAnyMsg() { UNBUILT; }
void EnvironmentSelectionInfo::SetPosition(const Vector3& position) { UNBUILT; }
Ptr<Label> EnvironmentSelectionInfo::TextObj() { return UNBUILT; }
Vector3 EnvironmentSelectionInfo::desiredOffsetPosition() const { return UNBUILT; }
int EnvironmentSelectionInfo::GetStyleIndex(Ptr<Velmo::Environment> env) { return UNBUILT; }
void EnvironmentSelectionInfo::OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void EnvironmentSelectionInfo::OnCreated() { UNBUILT; }
void EnvironmentSelectionInfo::OnEnabled() { UNBUILT; }
void EnvironmentSelectionInfo::OnFrame() { UNBUILT; }
void EnvironmentSelectionInfo::OnDestroyed() { UNBUILT; }

void EnvironmentOutSelectionInfo::OnEnvironmentSelected(const Shared<EnvironmentOutImportData>& environment) {
    UNBUILT;
}
void EnvironmentOutSelectionInfo::OnEnvironmentDeselecting(const Shared<EnvironmentOutImportData>& environment) {
    UNBUILT;
}
void EnvironmentOutSelectionInfo::OnWindowClose() { UNBUILT; }
void EnvironmentOutSelectionInfo::OnRefreshForce() { UNBUILT; }
void EnvironmentOutSelectionInfo::Deselect(bool isInstant) { UNBUILT; }
bool EnvironmentOutSelectionInfo::RefreshLevelText() { return UNBUILT; }
void EnvironmentOutSelectionInfo::DeactiveAnyMsg() { UNBUILT; }
void EnvironmentOutSelectionInfo::SetPosition(const Vector3& position) { UNBUILT; }
Ptr<Label> EnvironmentOutSelectionInfo::TextObj() { return UNBUILT; }
void EnvironmentOutSelectionInfo::OnCreated() { UNBUILT; }
void EnvironmentOutSelectionInfo::OnEnabled() { UNBUILT; }
void EnvironmentOutSelectionInfo::OnFrame() { UNBUILT; }
void EnvironmentOutSelectionInfo::OnDestroyed() { UNBUILT; }
