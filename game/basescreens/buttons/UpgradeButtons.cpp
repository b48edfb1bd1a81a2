/*
 * Prices the next level of a building and leads a press to the window where it can be upgraded.
 * ShouldShow comes first: once its tests pass, it calls SetBuilding, which stores the building and
 * paints the price that later presses and resource changes rely on. Where UnitOf finds a unit,
 * price and window are the unit's instead of the building's.
 */
#include "game/basescreens/buttons/UpgradeButtons.h"

#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/economy/resources/CashManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(UIButtonUpgradeBuilding, BASE(UIButtonEnvironment), isSwitchResource, textPrice, textPriceShadow, iconResource,
       iconTween)
FIELDS(UIButtonUpgradeDecoration, BASE(UIButtonEnvironment), textPrice, textPriceShadow, iconResource, iconTween)
FIELDS(MultipleWallUpgradeData, id, level)
FIELDS(MultipleWallUpgradeResponse, objects)
FIELDS(UIButtonUpgradeWalls, BASE(UIButtonEnvironment), isSwitchResource, icon, textPrice)
OPERATIONS(UIButtonUpgradeWalls, OnAction)
FIELDS(UIButtonUpgradeSwitch, BASE(UIButtonEnvironment), icon)
OPERATIONS(UIButtonUpgradeSwitch, OnSwitchCurrency)

static ResourceType OtherResource(ResourceType resource) {
    return resource == ResourceType::Cash      ? ResourceType::Flowers
           : resource == ResourceType::Flowers ? ResourceType::Cash
                                               : resource;
}
void UIButtonUpgradeBuilding::SetBuilding(Ptr<Velmo::Building> building, bool isSwitchResource) {
    this->building = building;
    auto unit = UnitOf(building);
    // Without a unit, the next level must exist; ShouldShow makes sure of that through
    // IsUpgradable before it calls this.
    int price =
        unit ? unit->RequiredResourceForUpgrade(ResourceType::Flowers) : building->nextLevelData()->constructionCost;
    auto resource = unit ? ResourceType::Flowers : building->buildingData->constructionResource();
    // Only the resource changes, not the amount: a wall at 500 Cash is offered at 500 Flowers.
    if (isSwitchResource) resource = OtherResource(resource);
    bool isKnown = resource == ResourceType::Flowers || resource == ResourceType::Gold;
    bool isPayable = CashManager::EnoughResources(price, isKnown ? resource : ResourceType::Cash);
    ShowPrice({textPrice, textPriceShadow, iconResource, iconTween}, price, resource, isPayable);
}
void UIButtonUpgradeBuilding::OnEvent() {
    if (!building) return;
    auto unit = UnitOf(building);
    if (!unit)
        return GameUI::GetWindow<UIWindowBuilding>()->Open(building->buildingData, building->level(), building,
                                                           isSwitchResource);
    auto research = GameUI::GetWindow<UIWindowUnitResearch>();
    // Both branches go through the research window before opening their target. A unit that cannot
    // be upgraded gets its info window instead.
    if (unit->CanUpgrade()) {
        auto upgrade = GameUI::GetWindow<UIWindowCharacterUpgrade>();
        research->GoTo(upgrade, research);
        upgrade->Open(unit, building);
    } else {
        auto info = GameUI::GetWindow<UIWindowCharacterInfo>();
        research->GoTo(info, research);
        info->Open(unit);
    }
}
void UIButtonUpgradeBuilding::OnResourcesChanged(int resourceType) {
    // Called for its side effect of repainting the price through SetBuilding. The answer is
    // dropped, so visibility does not change here.
    if (building) ShouldShow(building);
}
bool UIButtonUpgradeBuilding::IsUpgradable(Ptr<Velmo::Building> building) {
    if (!building || building->isDock() || IsLayoutEdited() || WorldMoveHolder::IsMultipleSelection() ||
        !building->IsBuilt)
        return false;
    // An empty reason means that there is a next level.
    return HomeFacts::WhyNoNextLevel(*building).empty();
}
bool UIButtonUpgradeBuilding::ShouldShow(Ptr<Velmo::Environment> environment) {
    auto building = environment->GetBuilding();
    if (!IsUpgradable(building) || building->isDecor()) return false;  // decorations have a button of their own
    auto data = building->buildingData;
    if (auto unit = UnitOf(building); unit && unit->HasMaximumLevel()) return false;
    // The next level can be read here because IsUpgradable has already passed. Only walls whose
    // next level has switchResource set qualify.
    bool canSwitch = data->buildingType == BuildingType::VelmoWall && building->nextLevelData()->switchResource;
    // The ordinary button still shows for such walls; this holds back only the one for the other
    // resource.
    if (isSwitchResource && !canSwitch) return false;
    SetBuilding(building, isSwitchResource);
    return true;
}
