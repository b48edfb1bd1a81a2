/*
 * Decides whether the decoration upgrade button appears for the selected object, and what price it
 * shows. ShouldShow sorts the selection into a land plot or a Decor, and the setter for that kind
 * stores the target, clears the other one and writes the price. OnEvent later relies on that
 * stored target to pick the window to open. Nothing is paid or upgraded here; a press just opens
 * the info or building window.
 */
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/buttons/RemovalButtons.h"
#include "game/basescreens/buttons/UpgradeButtons.h"
#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/buildings/SmallBuildings.h"
#include "game/world/grid/World.h"

// A null or empty plot yields no decoration and so false. Level 3 of 5 can grow, level 5 of 5
// can't.
static bool CanGrow(Ptr<LandPlot> plot) {
    auto decoration = plot && plot->IsOccupied() ? plot->LandDecoration() : nullptr;
    return decoration && plot->LandDecorationLevel() < decoration->MaxLevel();
}
bool UIButtonUpgradeDecoration::ShouldShow(Ptr<Velmo::Environment> environment) {
    if (IsLayoutEdited() || !environment) return false;
    // A plot that can't grow isn't rejected here; it falls through to the Decor test below.
    if (auto plot = As<LandPlot>(environment); CanGrow(plot)) return SetLandPlot(plot), true;
    auto target = As<Decor>(environment);
    if (!target || !target->IsBuilt || target->builderProcessActive() || target->level() >= target->maxLevelValue())
        return false;
    return SetDecor(target), true;
}
void UIButtonUpgradeDecoration::SetLandPlot(Ptr<LandPlot> plot) {
    landPlot = plot;
    decor = nullptr;
    // The price belongs to the next level: a decoration at level 2 asks for the cost of level 3.
    int price = Database::Decorations()->GetUpgradeCostInRuby(plot->LandDecorationLevel() + 1,
                                                              plot->LandDecoration()->Rarity());
    auto rubies = Player::PrimaryWorld()->GetResourceContainer(ResourceType::MarketRuby);
    SetPriceText(price, ResourceType::MarketRuby, rubies->current() >= price);
}
void UIButtonUpgradeDecoration::SetDecor(Ptr<Decor> target) {
    decor = target;
    landPlot = nullptr;
    // nextLevelData is read without a test because ShouldShow has already turned away targets at
    // their highest level.
    int price = target->nextLevelData()->constructionCost;
    auto resource = target->buildingData->constructionResource();
    SetPriceText(price, resource, CashManager::EnoughResources(price, resource));
}
void UIButtonUpgradeDecoration::SetPriceText(int price, ResourceType resourceType, bool hasEnough) {
    ShowPrice({textPrice, textPriceShadow, iconResource, iconTween}, price, resourceType, hasEnough);
}
void UIButtonUpgradeDecoration::OnEvent() {
    // The setters keep at most one of the two targets set, so one press opens one window.
    if (landPlot) GameUI::GetWindow<UILandDecorationInfoWindow>()->Open(DecorationOn(*landPlot));
    if (decor) GameUI::GetWindow<UIWindowBuilding>()->Open(decor->buildingData, decor->level(), decor, false);
}
