#include "game/worldentry/selection/UIBattleMission.h"

ENUM(UIBattleLevelOfMission_EMissionState, Available, Locked, Complete)
FIELDS(UIBattleLevelOfMission, node, chainLine, dashLine, stars, txtLevel, imageBGLevel, rectAnchorATKButton)
OPERATIONS(UIBattleLevelOfMission, OnBtnMissionClicked)
FIELDS(UIBattleMission, contentPanel, scrollRect, nodeLevelOfMissions, objBtnAttack, objNodeSelection,
       rectAvailableLootGroups, txtGoldLoot, txtOilLoot, txtSapphireLoot, txtTotalStars, rectNotif, txtNotif,
       rectDescriptionGroups, txtDescription, objDescription, contentDescriptionPanel, scrollRectDescription, objCancel,
       rectTitleGroups, objType, txtType, objTitle, txtTitle)
OPERATIONS(UIBattleMission, OnBtnStartMissionClicked, OnBtnCancelMissionClicked, OnScrollRectBeginDragTrigger,
           OnScrollRectEndDragTrigger)
FIELDS(UIBattleMissionFadeTrigger, fadeGroup, fadeInValue, fadeOutValue, fadeDuration, tagCompareStr)

void UIBattleLevelOfMission::Initialize(const Shared<DistrictAttackData>& data,
                                        const Shared<MissionDatabase_Mission>& missionDatabase) {
    UNBUILT;
}
void UIBattleLevelOfMission::SetStar(int starActive) { UNBUILT; }
void UIBattleLevelOfMission::SetState(EMissionState missionState) { UNBUILT; }
void UIBattleLevelOfMission::SetDashLine(bool isActive) { UNBUILT; }
void UIBattleLevelOfMission::SetTexLevel(const std::string& str) { UNBUILT; }
void UIBattleLevelOfMission::OnBtnMissionClicked() { UNBUILT; }
void UIBattleLevelOfMission::OnEnabled() { UNBUILT; }

void UIBattleMission::FillMissionData() { UNBUILT; }
void UIBattleMission::OnMissionClicked(Ptr<UIBattleLevelOfMission> mission, bool isDefaultSelected) { UNBUILT; }
void UIBattleMission::OnBtnStartMissionClicked() { UNBUILT; }
void UIBattleMission::OnBtnCancelMissionClicked() { UNBUILT; }
void UIBattleMission::OnScrollRectBeginDragTrigger() { UNBUILT; }
void UIBattleMission::OnScrollRectEndDragTrigger() { UNBUILT; }
void UIBattleMission::SetNotification(bool show, const std::string& text) { UNBUILT; }
void UIBattleMission::AutoScrollMissionName(float duration, bool again) { UNBUILT; }
void UIBattleMission::OnFirstFrame() { UNBUILT; }
void UIBattleMission::OnEnabled() { UNBUILT; }
void UIBattleMission::OnDisabled() { UNBUILT; }

void UIBattleMissionFadeTrigger::OnCreated() { UNBUILT; }
