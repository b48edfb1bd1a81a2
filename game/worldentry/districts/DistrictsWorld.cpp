#include "game/worldentry/districts/DistrictsWorld.h"

#include "engine/physics/Collider.h"
#include "game/worldentry/districts/MissionNode.h"
#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(DistrictsWorld, mainFocus, mainCam, backgroundCollider, BoundsScaler, selectorObj, nodesHelper,
       _districtAnimator, _districtHiddenOverlays, _districtClouds, cloudCtrl, DistrictCenterPoints, _environment,
       _testdid, testMission, MaxMapScrollShrink, minFollowOffsetHorizontal, maxFollowOffsetHorizontal,
       androidZoomConstant, portraitW, portraitH, landscapeW, landscapeH, GlobalModifierForDrag, globalZoomRatio,
       maxZoomOut)
OPERATIONS(DistrictsWorld, OnAttackSelectedMission, CloudsRebind, CloudsTrigger, GoToMinZoom, GoTo075Zoom, GoToMaxZoom)

bool DistrictsWorld::IsTutorialArrival() { return UNBUILT; }
void DistrictsWorld::InitializeMapVisibility() { UNBUILT; }
void DistrictsWorld::ToggleDistrictLevel(int toLevel, int cloudsLevel, bool refreshParticles) { UNBUILT; }
void DistrictsWorld::GetUserLastNodeProgress(std::string& lastD, int& missionId) const { UNBUILT; }
void DistrictsWorld::CheckForHacks(const std::string& d, int m, int& newM) const { UNBUILT; }
void DistrictsWorld::SelectActiveNode(bool ignoreCameraSet, bool forcedShow) { UNBUILT; }
void DistrictsWorld::OnClickedNode(Ptr<MissionNode> node) { UNBUILT; }
void DistrictsWorld::TrySetTargetPositionAndSelectNode(Ptr<MissionNode> node, const Vector3& position,
                                                       bool ignoreCameraSet, bool forcedShow) {
    UNBUILT;
}
void DistrictsWorld::ShouldShowMissionInfo() { UNBUILT; }
void DistrictsWorld::OnAttackSelectedMission() { UNBUILT; }
void DistrictsWorld::GoToLastNodePosition() { UNBUILT; }
std::string DistrictsWorld::GetLastUnlockedDistrict() const { return UNBUILT; }
bool DistrictsWorld::CheckForAnimations() { return UNBUILT; }
void DistrictsWorld::DoDistrictAnimation(const std::string& districtId, bool firstMissionDone) { UNBUILT; }
void DistrictsWorld::PrepareMissionsAndLinks(const std::string& district) { UNBUILT; }
void DistrictsWorld::DoMapEffect(const std::string& districtId) { UNBUILT; }
void DistrictsWorld::DistrictRevealPart(const std::string& districtId) { UNBUILT; }
Routine DistrictsWorld::FadeInMissionsAndLinks(std::string district, bool instant) { return UNBUILT; }
void DistrictsWorld::CustomInitializeNodeAndSelect() { UNBUILT; }
void DistrictsWorld::CloudsRebind() { UNBUILT; }
void DistrictsWorld::CloudsTrigger() { UNBUILT; }
void DistrictsWorld::GetAspect() { UNBUILT; }
void DistrictsWorld::DebugPosition() { UNBUILT; }
void DistrictsWorld::RefreshZoomLevel() { UNBUILT; }
void DistrictsWorld::CheckBounds() { UNBUILT; }
void DistrictsWorld::GoToMinZoom() { UNBUILT; }
void DistrictsWorld::GoTo075Zoom() { UNBUILT; }
void DistrictsWorld::GoToMaxZoom() { UNBUILT; }
void DistrictsWorld::GoToZoomSlowly(float target, float time) { UNBUILT; }
float DistrictsWorld::HorizontalDragMultiplier() const { return UNBUILT; }
float DistrictsWorld::VerticalDragMultiplier() const { return UNBUILT; }
Vector3 DistrictsWorld::ActualInputPosition() const { return UNBUILT; }
bool DistrictsWorld::isLandScape() const { return UNBUILT; }
void DistrictsWorld::OnOrientationChanged() { UNBUILT; }
void DistrictsWorld::OnCreated() { Instance = this; }
void DistrictsWorld::OnEnabled() { UNBUILT; }
void DistrictsWorld::OnFirstFrame() { UNBUILT; }
void DistrictsWorld::OnFrame() { UNBUILT; }
void DistrictsWorld::OnDisabled() { UNBUILT; }
