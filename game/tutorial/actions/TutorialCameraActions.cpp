#include "game/tutorial/actions/TutorialEvents.h"

void TutorialEvents::TutorialStartStepOne() {
    UNBUILT;
}
void TutorialEvents::FocusCameraCenterMaxZoomHome() {
    UNBUILT;
}
void TutorialEvents::FocusCameraCenterMediumZoomHome() {
    UNBUILT;
}
void TutorialEvents::FocusOnCenter() {
    UNBUILT;
}
void TutorialEvents::FocusCameraOnCenter() {
    UNBUILT;
}
void TutorialEvents::FollowCapoAndKeepIt() {
    UNBUILT;
}
void TutorialEvents::FocusOnCapoBase() {
    UNBUILT;
}
void TutorialEvents::FocusOnSpecialEventSpot() {
    UNBUILT;
}
void TutorialEvents::FocusOnTVScreen() {
    UNBUILT;
}
void TutorialEvents::FocusOnDailyDelivery() {
    UNBUILT;
}
void TutorialEvents::FocusOnCommandCenter() {
    UNBUILT;
}
void TutorialEvents::FocusOnDock_NoSelect() {
    UNBUILT;
}
void TutorialEvents::FocusOnDock() {
    UNBUILT;
}
void TutorialEvents::FocusOnDynamicBuilding() {
    UNBUILT;
}
void TutorialEvents::FocusOnDynamicBuildingOnly() {
    UNBUILT;
}
void TutorialEvents::FocusOnObstacle() {
    UNBUILT;
}
void TutorialEvents::AfterFirstDistrictCompleted() {
    UNBUILT;
}
void TutorialEvents::FocusCameraOnEpicCapoDeploy() {
    UNBUILT;
}
void TutorialEvents::FocusCameraOnEpicCenter() {
    UNBUILT;
}
void TutorialEvents::FocusCameraOnEpicCenterSlow() {
    UNBUILT;
}
void TutorialEvents::FocusCameraToDestroyCore() {
    UNBUILT;
}
void TutorialEvents::SetupCameraForCombat() {
    UNBUILT;
}
void TutorialEvents::SetupCameraForCoolAnimations() {
    UNBUILT;
}
void TutorialEvents::CancelCameraEffects() {
    UNBUILT;
}
void TutorialEvents::AddArrowToCore() {
    UNBUILT;
}
void TutorialEvents::SelectDynamicBuilding() {
    UNBUILT;
}
void TutorialEvents::SetDynamicIdTo5500() {
    UNBUILT;
}
void TutorialEvents::FocusOnDynamicResearchUnit() {
    UNBUILT;
}
void TutorialEvents::DeselectEnvironment() {
    UNBUILT;
}
void TutorialEvents::DeselectBuildingsIfTutorial() {
    UNBUILT;
}
void TutorialEvents::ShowRecruitPointerArrow() {
    UNBUILT;
}
void TutorialEvents::ShowHqPointerArrow() {
    UNBUILT;
}
void TutorialEvents::ShowDeployPointerArrow() {
    UNBUILT;
}
void TutorialEvents::TargetFingerToRecruitButtonShow() {
    UNBUILT;
}
void TutorialEvents::HidePointerArrow() {
    UNBUILT;
}
void TutorialEvents::TargetFingerToRecruitButtonHide() {
    UNBUILT;
}
