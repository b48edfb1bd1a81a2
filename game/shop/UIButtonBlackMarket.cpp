/*
 * Shows a button on the player's finished black market and opens the new shop when it is pressed.
 */
#include "game/shop/UIButtonBlackMarket.h"

#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/BuildingData.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/world/objects/Building.h"

FIELDS(UIButtonBlackMarket, BASE(UIButtonEnvironment))

void UIButtonBlackMarket::OnEvent() { GameUI::OpenWindow<UIWindowNewShop>(); }
// Not every environment is a building, so that test must stay first: the others use the pointer.
bool UIButtonBlackMarket::ShouldShow(Ptr<Velmo::Environment> environment) {
    auto building = environment->GetBuilding();
    return building && building->IsBuilt && building->buildingData->buildingType == BuildingType::BlackMarket &&
           !building->isCreate() && !IsLayoutEdited();
}
