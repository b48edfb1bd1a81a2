#include "game/basescreens/buttons/CancelButtons.h"

FIELDS(UIEnvButtonCancel, BASE(UIButtonEnvironment))
FIELDS(UIButtonPayForTimer, BASE(UIButtonEnvironment), timerText, priceText, currencyImage, backgroundImage,
       capoHealContainer, ShimmerEffect)
OPERATIONS(UIButtonPayForTimer, OnAction)
FIELDS(UIButtonEnvironmentAssignCapo, BASE(UIButtonEnvironment), isHeal, _icon, _assignSprite, _changeSprite,
       holderHealing, holderElse)

void UIEnvButtonCancel::OnEvent() { UNBUILT; }
bool UIEnvButtonCancel::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonPayForTimer::Initialize(const Shared<HeroServerDataItem>& hero) { UNBUILT; }
void UIButtonPayForTimer::OnAction() { UNBUILT; }

void UIButtonEnvironmentAssignCapo::OnShow() { UNBUILT; }
void UIButtonEnvironmentAssignCapo::OnEvent() { UNBUILT; }
