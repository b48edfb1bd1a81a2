#include "game/army/training/UIWindowTrainUnits.h"

#include "game/army/UIUnit.h"
#include "game/army/training/UIUnitBattle.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/social/UserWidgets.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowTrainUnits, BASE(UIWindow))
FIELDS(UIUnitRecruitView, BASE(UIView), boostColorFade, normalColorFade, iconBoost, imgFade, listBtnBoost,
       totalBoostTimeLeft, holderTabs, holderArmy_Train, holderArmy_Ready, RecruitmentListScrollRect, TotalHousingText,
       TotalRecruitTimeLefts, backBtn, finishNowBtn, finishNowText, textRecoverAll, holderHintWhileNoBoost, _boostBadge,
       noticeUnitsReady, textUnitsReady, noticeAirsReady, allianceUnitTemplate, parrentAllianceUnits, holderFamily,
       holderNoFamily, holderFamilyJoin, buttonFamilyJoin, eraseAllButton, editButton, gridDeleteMyUnitButton,
       gridDeleteTrainUnitButton, holderFamilyJoin_Extra, buttonFamilyJoin_Extra, readyUnitsList, _bonusDamage,
       _bonusHitpoints, _buildingRender, _gearBonus, removeAllButton, trainees, listOfHeroSlots, eraseHeroesReady,
       noticeHeroesReady, readyHeroes)
OPERATIONS(UIUnitRecruitView, OnShowArmy_Ready, OnShowArmy_Training, OnJoinFamily, OnRecoverAllRecruitmentItems,
           StopRecruiting)

void UIWindowTrainUnits::Refresh() { UNBUILT; }
void UIWindowTrainUnits::OnUnitsChanged() { UNBUILT; }
void UIWindowTrainUnits::OnEnabled() {
    UIWindow::OnEnabled();
    UNBUILT;
}
void UIWindowTrainUnits::OnDisabled() {
    UIWindow::OnDisabled();
    UNBUILT;
}

void UIUnitRecruitView::RefreshHousing() { UNBUILT; }
void UIUnitRecruitView::OnRefreshRecruit() { UNBUILT; }
void UIUnitRecruitView::RefreshBoost() { UNBUILT; }
void UIUnitRecruitView::OnShowArmy_Ready() { UNBUILT; }
void UIUnitRecruitView::OnShowArmy_Training() { UNBUILT; }
void UIUnitRecruitView::OnJoinFamily() { UNBUILT; }
void UIUnitRecruitView::OnRecoverAllRecruitmentItems() { UNBUILT; }
void UIUnitRecruitView::StopRecruiting() { UNBUILT; }
void UIUnitRecruitView::OnClickBtnUseBoost(Ptr<UIGameButton> button) { UNBUILT; }
void UIUnitRecruitView::OnInitHoes() { UNBUILT; }
void UIUnitRecruitView::OnInitFamily() { UNBUILT; }
Routine UIUnitRecruitView::InitHeroes() { return UNBUILT; }
Routine UIUnitRecruitView::InitAllianceUnits() { return UNBUILT; }
void UIUnitRecruitView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUnitRecruitView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIUnitRecruitView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIUnitRecruitView::OnEnabled() {
    UIView::OnEnabled();
    UNBUILT;
}
void UIUnitRecruitView::OnDisabled() {
    UIView::OnDisabled();
    UNBUILT;
}
