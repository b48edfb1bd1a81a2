#include "game/combat/presentation/BasePercentage.h"

#include "game/world/objects/FloatData.h"

ENUM(BasePercentage_FillType, Speed, Time, IncreaseByDistance)
ENUM(BasePercentage_FinishType, NoEffect, Disable, Destroy, DisableContent)
FIELDS(BasePercentage, BASE(BaseBehaviour), _fillType, _percentage, _speed, _onZero)

void BasePercentage::SetPercentage(float percentage, bool forced) { UNBUILT; }
void BasePercentage::FadePercentage(float target) { UNBUILT; }
void BasePercentage::FadePercentage(float current, float target) {
    SetPercentage(current);
    FadePercentage(target);
}
void BasePercentage::SubscribeUpdate() { UNBUILT; }
void BasePercentage::UnsubscribeUpdate() { UNBUILT; }
float BasePercentage::GetLerpDistanceValueBySpeed() const { return UNBUILT; }
void BasePercentage::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UnsubscribeUpdate();
}
