#include "game/hud/UIBaseOverview.h"

#include "game/hud/UIWindowOverview.h"

FIELDS(UIBaseBuildings, BASE(UITabScrollElement), title, level, imageLoader, stats, upgradableStats, unitButton, empty,
       _buildingData)
OPERATIONS(UIBaseBuildings, Details, Customize)
FIELDS(UIBaseTroops, BASE(UITabScrollElement), title, level, imageLoader, stats, upgradableStats, unitButton, empty,
       includeUnits, includeMachinery, includeHeroes, _characterData)
OPERATIONS(UIBaseTroops, Details, Customize)
FIELDS(UIBuildingItem, _imageLoader, _level)
FIELDS(UIBaseOverview, BASE(UITabScroll), imageLoader, hqLevel, hqLevelAlt, shieldEnabled, shieldDisabled, shieldTime,
       shieldProgress, availableEngineers, troopCapacityProgress, availableTroops, troopsList, heroesList, troopsBase,
       heroesBase, buildingBase, colorSchemeUITemplate, activeColorSheme)
OPERATIONS(UIBaseOverview, ShowHqInfo, ShowComingSoon)
FIELDS(UIBaseOverview::UnitList, item, empty)
FIELDS(UIBaseEngineerOverview, _contentEngineers, _template, _engineerOverviews)
FIELDS(UIEngineerOverview, _txtBuildingCooldown, _imageLoader, _buildingHolder, _enginnerAvailableHolder,
       _buildingTarget, _buildingRenderer)
void UIBaseBuildings::Details() { UNBUILT; }
void UIBaseBuildings::Customize() { UNBUILT; }
void UIBaseBuildings::OnTriggerLoadContent() { UNBUILT; }
void UIBaseTroops::Details() { UNBUILT; }
void UIBaseTroops::Customize() { UNBUILT; }
void UIBaseTroops::OnTriggerLoadContent() { UNBUILT; }
void UIBuildingItem::Init(Ptr<Velmo::Building> building) { UNBUILT; }
void UIBaseOverview::ShowHqInfo() { UNBUILT; }
void UIBaseOverview::ShowComingSoon() { UNBUILT; }
void UIBaseOverview::OpenColorScheme(int type, Ptr<SceneObject> elementBase, Ref<Referable> data) { UNBUILT; }
void UIBaseOverview::OnEnabled() {
    UITabScroll::OnEnabled();
    UNBUILT;
}
void UIBaseOverview::OnFirstFrame() {
    UITabScroll::OnFirstFrame();
    UNBUILT;
}
void UIBaseOverview::OnFrame() {
    UITabScroll::OnFrame();
    UNBUILT;
}
void UIBaseEngineerOverview::OnEnabled() { UNBUILT; }
void UIEngineerOverview::Initialize(const Shared<EnvironmentProcessJson>& processData) { UNBUILT; }
Routine UIEngineerOverview::YieldCooldown(Shared<EnvironmentProcessJson> processData) { return UNBUILT; }
