#include "game/hud/UIWindowOverview.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/hud/OverviewInventory.h"
#include "game/market/MarketSkins.h"
#include "game/social/UserWidgets.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/selection/UILeague.h"

ENUM(UIProfileOverview_SocialType, Discord, Facebook, Youtube, Twitter)
FIELDS(UIWindowOverview, BASE(UIWindow))
FIELDS(UIViewOverview, BASE(UIView), profileOverview, baseOverview, overviewTabs)
OPERATIONS(UIViewOverview, OnCloseClicked)
FIELDS(UITabScrollElement, BASE(Component), parent, _triggered, loadContentOnStart)
OPERATIONS(UITabScrollElement, OnTriggerLoadContent, TriggerLoadContent)
FIELDS(UITabScroll, BASE(BaseBehaviour), tabs, panelRects, contentRect, scrollRect, _lazyLoad, _lazyLoadThreshold,
       _panelRectAnchoredPositions, _tabScrollElements)
OPERATIONS(UITabScroll, SelectTab, LogPos)
FIELDS(UIInventoryOverview, BASE(UITabScroll), uiBaseConsumables)
FIELDS(UIBaseBuildings, BASE(UITabScrollElement), title, level, imageLoader, stats, upgradableStats, unitButton, empty,
       _buildingData)
OPERATIONS(UIBaseBuildings, Details, Customize)
FIELDS(UIBaseTroops, BASE(UITabScrollElement), title, level, imageLoader, stats, upgradableStats, unitButton, empty,
       includeUnits, includeMachinery, includeHeroes, _characterData)
OPERATIONS(UIBaseTroops, Details, Customize)
FIELDS(UIBuildingItem, BASE(Component), _imageLoader, _level)
FIELDS(UIBaseOverview, BASE(UITabScroll), imageLoader, hqLevel, hqLevelAlt, shieldEnabled, shieldDisabled, shieldTime,
       shieldProgress, availableEngineers, troopCapacityProgress, availableTroops, troopsList, heroesList, troopsBase,
       heroesBase, buildingBase, colorSchemeUITemplate, activeColorSheme)
OPERATIONS(UIBaseOverview, ShowHqInfo, ShowComingSoon)
FIELDS(UIBaseOverview::UnitList, item, empty)
FIELDS(UIBaseEngineerOverview, BASE(Component), _contentEngineers, _template, _engineerOverviews)
FIELDS(UIProfileOverview, BASE(Component), avatar, avatarFrame, username, currentRank, bestRank, totalWarStars,
       troopsDonated, troopsReceived, attacksWon, defensesWon, rankPoints, HQLevel, btnFace, btcDiscord, btnTwitter,
       btnYoutube, allianceName, allianceTag, allianceRole, allianceRoleIcon, allianceActive, alliancePassive,
       allianceObj, invitesObj, linkToSocialObj, profileDisableObj, profileEnableObj, loginType, loginTypeBg,
       loggedInColor, loggedInColorBg, guestColor, guestColorBg, rectProfilesOriginalPos, linkSocial, landOwner,
       rectTooltipLandOwner, rectProfiles, fadeGroup)
OPERATIONS(UIProfileOverview, SetName, JoinAlliance, AllianceInfo, Edit, ChangeAvatar, OpenLinkToSocial,
           OnBtnLandOwnerClicked)
FIELDS(UIEngineerOverview, BASE(Component), _txtBuildingCooldown, _imageLoader, _buildingHolder,
       _enginnerAvailableHolder, _buildingTarget, _buildingRenderer)

void UIWindowOverview::OpenTabAtStart(int mainTab, int subTab) {
    UIViewOverview::SetTabAtStart(mainTab, subTab);
    Open();
}
void UIViewOverview::SetTabAtStart(int mainTab, int subTab) {
    mainTabAtStart = mainTab;
    subTabAtStart = subTab;
}
void UIViewOverview::OnCloseClicked() { controller->Close(); }
void UIViewOverview::OnOpen() { UNBUILT; }
void UITabScrollElement::OnTriggerLoadContent() { Log::Info("OnTriggerLoadContent"); }
void UITabScrollElement::TriggerLoadContent() {
    if (_triggered) return;
    _triggered = true;
    OnTriggerLoadContent();
}
void UITabScroll::SelectTab(int index) { UNBUILT; }
void UITabScroll::LogPos() { UNBUILT; }
void UITabScroll::OnEnabled() { UNBUILT; }
void UITabScroll::OnFirstFrame() { UNBUILT; }
void UITabScroll::OnFrame() { UNBUILT; }
void UIInventoryOverview::OnFirstFrame() { UNBUILT; }
void UIBaseBuildings::Details() { UNBUILT; }
void UIBaseBuildings::Customize() { UNBUILT; }
void UIBaseBuildings::OnTriggerLoadContent() { UNBUILT; }
void UIBaseTroops::Details() { UNBUILT; }
void UIBaseTroops::Customize() { UNBUILT; }
void UIBaseTroops::OnTriggerLoadContent() { UNBUILT; }
void UIBuildingItem::Init(Velmo::Building* building) { UNBUILT; }
void UIBaseOverview::ShowHqInfo() { UNBUILT; }
void UIBaseOverview::ShowComingSoon() { UNBUILT; }
void UIBaseOverview::OpenColorScheme(int type, SceneObject* elementBase, Ref<Referable> data) { UNBUILT; }
void UIBaseOverview::OnEnabled() { UNBUILT; }
void UIBaseOverview::OnFirstFrame() { UNBUILT; }
void UIBaseOverview::OnFrame() { UNBUILT; }
void UIBaseEngineerOverview::OnEnabled() { UNBUILT; }
void UIProfileOverview::SetName(const std::string& newName) { UNBUILT; }
void UIProfileOverview::JoinAlliance() { UNBUILT; }
void UIProfileOverview::AllianceInfo() { UNBUILT; }
void UIProfileOverview::Edit() { UNBUILT; }
void UIProfileOverview::ChangeAvatar() { UNBUILT; }
void UIProfileOverview::OpenLinkToSocial() { UNBUILT; }
void UIProfileOverview::OnBtnLandOwnerClicked() { UNBUILT; }
void UIProfileOverview::OpenLink(UIProfileOverview_SocialType type) { UNBUILT; }
void UIProfileOverview::OnEnabled() { UNBUILT; }
void UIProfileOverview::OnDisabled() { UNBUILT; }
void UIEngineerOverview::Initialize(const Shared<EnvironmentProcessJson>& processData) { UNBUILT; }
Routine UIEngineerOverview::YieldCooldown(Shared<EnvironmentProcessJson> processData) { return UNBUILT; }
