#include "game/army/upgrades/UIWindowCombatUpgrade.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowCombatUpgrade_visibleType, Capo, Follower, Artillery, none)
FIELDS(UIWindowCombatUpgrade, BASE(UIWindow), upgradeEffect, textNameHeader, textLevelHeader, boxBackground,
       sideScrollView, listOfTopButtons, statsCapo, textSpeedCapo, textTargetCapo, statsFollower, textSpeedFollower,
       textTargetFollower, textFireRateFollower, textUnitSizeFollower, statsArtillery, textRangeArtillery,
       textUseTimesArtillery, textRecoveringTimeArtillery, textUnitSizeMachinery, textErroButton, parrentScrollItem,
       _upgradeButton, holderUpgradeInfo, textCostA, textCostF, textCostB, iconCostB_Capo, iconCostB_Follower,
       iconCostB_Artillery, holderCostSkull, textCostSkull, textUpgradeHeader, textUpgradeTimeValue, textUpgradeTime,
       spriteUpgradeBackground, holderUpgradeFinishInfo, textUpgradeFinishCost, textUpgradeFinishTime,
       textUpgradeFinishHeader, transformUpgradeProgressBar, containerUpgrade, viewInfoGlobalUpgrade, weaponAssignError,
       weaponAssignButton, weaponAssignIcon, viewInfoWeaponStats, textButtonWeapon, iconButtonWeapon,
       iconButtonWeaponLevel, iconButtonWeaponType, iconButtonWeaponMod, iconButtonWeaponcontainerBig,
       iconButtonWeaponcontainerSmall, capoRender, capoButtons, parrentCapoButton, parrentWeaponButton,
       viewInfoCapoUpgrade, viewInfoWeapon, viewInfoWeaponIcon, viewInfoWeaponCatIcon, viewInfoWeaponModIcon,
       viewInfoModParent, viewInfoWeaponModName, viewInfoWeaponTypeName, viewInfoWeaponRarityName, followerRender,
       parrentFollowerButton, viewInfoFollowerUpgrade, artilleryRender, parrentArtilleryButton,
       viewInfoArtilleryUpgrade, canvasCapoButtons, canvasSideScroll, canvasSideInfo, rectScrollHolder, rectInfoHolder,
       ButtonsHolder, ButtonBack, WeaponSelectHeader, capoButtonTemplate, weaponButtonTemplate, scrollItemTemplate,
       backgroundForZoom, maxZoom, zoomVec)
OPERATIONS(UIWindowCombatUpgrade, OnShowCapo, OnShowFollower, OnShowArtillery, OnManageBackground, OnShowAbilityInfo,
           OnUpgradeButton, OnInstantUpgrade, OnChangeWeapon, OnAcceptCapoWeapon, OnShowModInfo, OnAcceptedWeapon,
           OnForceSetToZoom, OnSelectWeapon)
FIELDS(UIElementCharButton, imageCapo, imageFollower, imageArtilery, textLevel, imageWeaponType, textName,
       UpgradeParent, UpgradingText, holderLocked, textLocked, OutlineLeft, OutlineRight, OutlineTop, OutlineBottom)
OPERATIONS(UIElementCharButton, OnClickChar)

void UIWindowCombatUpgrade::OnShowCapo() { UNBUILT; }
void UIWindowCombatUpgrade::OnShowFollower() { UNBUILT; }
void UIWindowCombatUpgrade::OnShowArtillery() { UNBUILT; }
void UIWindowCombatUpgrade::OnManageBackground(bool boxVisible) { UNBUILT; }
void UIWindowCombatUpgrade::OnShowAbilityInfo() { UNBUILT; }
void UIWindowCombatUpgrade::OpenCapo(int id) { UNBUILT; }
void UIWindowCombatUpgrade::OpenFollower(int id) { UNBUILT; }
void UIWindowCombatUpgrade::OpenArtillery(int id) { UNBUILT; }
void UIWindowCombatUpgrade::OpenCapoWeaponChange(int id) { UNBUILT; }
void UIWindowCombatUpgrade::OnShowCapoUpgrade(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::OnShowFollowerUpgrade(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::OnShowArtilleryUpgrade(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::OnManageVisibility(visibleType kind) { UNBUILT; }
void UIWindowCombatUpgrade::OnManageButtonScroll(visibleType kind) { UNBUILT; }
void UIWindowCombatUpgrade::OnSelectTopButton(int index) { UNBUILT; }
void UIWindowCombatUpgrade::OnSelectItem(const std::string& id, visibleType kind) { UNBUILT; }
void UIWindowCombatUpgrade::OnRefreshCapos() { UNBUILT; }
void UIWindowCombatUpgrade::OnRefreshFollowers() { UNBUILT; }
void UIWindowCombatUpgrade::OnRefreshArtillery() { UNBUILT; }
void UIWindowCombatUpgrade::OnInitCapoButtons() { UNBUILT; }
void UIWindowCombatUpgrade::OnInitFollowerButtons() { UNBUILT; }
void UIWindowCombatUpgrade::OnInitArtilleryButtons() { UNBUILT; }
void UIWindowCombatUpgrade::OnSetWeaponChangeOpenState(bool weaponsOpen) { UNBUILT; }
void UIWindowCombatUpgrade::SetUpgradeInfo(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::OnSetUpgradeInfo(int level, Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::OnSetBoostInfo(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::SetUpgradeTime(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCombatUpgrade::CheckUpgradeButton() { UNBUILT; }
void UIWindowCombatUpgrade::OnUpgradeButton() { UNBUILT; }
void UIWindowCombatUpgrade::OnInstantUpgrade() { UNBUILT; }
void UIWindowCombatUpgrade::FinishUpgradeVisual(visibleType type, int unitID) { UNBUILT; }
void UIWindowCombatUpgrade::OnUpgradeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowCombatUpgrade::OnUpdateUpgrade() { UNBUILT; }
void UIWindowCombatUpgrade::OnUpdateUpgradeProgres(int secondsLeft) { UNBUILT; }
void UIWindowCombatUpgrade::OnSetUpgradeItems() { UNBUILT; }
Ptr<SimpleScrollItem> UIWindowCombatUpgrade::OnGetScrollItem(int index) { return UNBUILT; }
void UIWindowCombatUpgrade::FocusOnNextUpgradeItem(int level) { UNBUILT; }
void UIWindowCombatUpgrade::OnChangeWeapon() { UNBUILT; }
void UIWindowCombatUpgrade::OnAcceptCapoWeapon() { UNBUILT; }
void UIWindowCombatUpgrade::OnShowModInfo() { UNBUILT; }
void UIWindowCombatUpgrade::OnForceSetToZoom() { UNBUILT; }
void UIWindowCombatUpgrade::OnSelectWeapon(int index) { UNBUILT; }
void UIWindowCombatUpgrade::OnHardResetZoom() { UNBUILT; }
void UIWindowCombatUpgrade::OnManageCapoButtons(bool visible) { UNBUILT; }
void UIWindowCombatUpgrade::OnUpdateCapoWeaponSlot(const std::string& weaponID) { UNBUILT; }
void UIWindowCombatUpgrade::OnRefreshWeaponList() { UNBUILT; }
void UIWindowCombatUpgrade::OnUpdateWeaponInfo(const Shared<AttachmentServerData>& weapon) { UNBUILT; }
void UIWindowCombatUpgrade::OnAssignAccepted(HandledNetworkResponse& response) { UNBUILT; }
Routine UIWindowCombatUpgrade::OnManageVisibleScroll(std::string showScroll) { return UNBUILT; }
Routine UIWindowCombatUpgrade::OnManageViewInfo(std::string showInfo) { return UNBUILT; }
void UIWindowCombatUpgrade::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowCombatUpgrade::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowCombatUpgrade::OnFrame() {
    UIWindow::OnFrame();
    UNBUILT;
}

void UIElementCharButton::OnInit(Ptr<CharacterData> data, int _type) { UNBUILT; }
void UIElementCharButton::OnRefreshButton() { UNBUILT; }
void UIElementCharButton::OnClickChar() { UNBUILT; }
void UIElementCharButton::OnManageSelect(const std::string& activeID) { UNBUILT; }
void UIElementCharButton::OnShowFrame() { UNBUILT; }
void UIElementCharButton::OnHideFrame() { UNBUILT; }
void UIElementCharButton::OnFrame() { UNBUILT; }
