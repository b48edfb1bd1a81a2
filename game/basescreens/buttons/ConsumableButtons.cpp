#include "game/basescreens/buttons/ConsumableButtons.h"

#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIButtonBoostBuilding, BASE(UIButtonEnvironment), boostLeft, countdownLeft, buttonObj, txtQuantity, btnUseBoost)
OPERATIONS(UIButtonBoostBuilding, OnClickBtnUseBoost)
FIELDS(UIButtonUseConsumable, BASE(UIButtonEnvironment), boostLeft, countdownLeft, buttonObj, txtQuantity, btnUseBoost,
       iconConsumable, txtTitle)
OPERATIONS(UIButtonUseConsumable, OnClickBtnUseBoost)

void UIButtonBoostBuilding::Init(Ptr<Velmo::Building> building) { UNBUILT; }
void UIButtonBoostBuilding::OnClickBtnUseBoost() { UNBUILT; }
void UIButtonBoostBuilding::OnCreated() {
    UIButtonEnvironment::OnCreated();
    UNBUILT;
}
void UIButtonBoostBuilding::OnEnabled() {
    UIButtonEnvironment::OnEnabled();
    UNBUILT;
}

void UIButtonUseConsumable::Init(Ptr<Velmo::Building> building) { UNBUILT; }
void UIButtonUseConsumable::OnClickBtnUseBoost() { UNBUILT; }
void UIButtonUseConsumable::OnCreated() {
    UIButtonEnvironment::OnCreated();
    UNBUILT;
}
void UIButtonUseConsumable::OnEnabled() {
    UIButtonEnvironment::OnEnabled();
    UNBUILT;
}
