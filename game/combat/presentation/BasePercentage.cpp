/*
 * Moves a share towards its target with the scene's updates and tells subclasses and listeners
 * about each change. FadePercentage notes start and target and subscribes Advance, which passes
 * every new value through SetPercentage and unsubscribes on arrival. At 0 the chosen finish may
 * switch off or destroy the object.
 */
#include "game/combat/presentation/BasePercentage.h"

#include "game/core/events/SceneEvents.h"
#include "game/world/objects/FloatData.h"

ENUM(BasePercentage_FillType, Speed, Time, IncreaseByDistance)
ENUM(BasePercentage_FinishType, NoEffect, Disable, Destroy, DisableContent)
FIELDS(BasePercentage, BASE(BaseBehaviour), _fillType, _percentage, _speed, _onZero)

using Constant::Scene::Events::SceneEvents;

static void SwitchOn(Ptr<SceneObject> object) {
    if (object && !object->IsSelfActive()) object->SetActive(true);
}

void BasePercentage::SetPercentage(float percentage, bool forced) {
    // Stops a running move, which would otherwise overwrite the value at the next update.
    if (forced) UnsubscribeUpdate();
    _percentage = Clamp01(percentage);
    OnPercentageChanged(_percentage);
    onPercentageChanged.FireEvent(percentage);
    if (percentage != 0) return SwitchOn(Object());
    if (_onZero == FinishType::Disable) Object()->SetActive(false);
    if (_onZero == FinishType::DisableContent && Object()->FirstChild()) Object()->FirstChild()->SetActive(false);
    if (_onZero != FinishType::Destroy) return;
    UnsubscribeUpdate();
    Object()->Destroy();
}
void BasePercentage::FadePercentage(float target) {
    _startPercentage = _percentage;
    _targetPercentage = Clamp01(target);
    _lerp = 0;
    SwitchOn(Object());
    if (_onZero == FinishType::DisableContent) SwitchOn(Object()->FirstChild());
    SubscribeUpdate();
}
void BasePercentage::FadePercentage(float current, float target) {
    // Must come first, as the move starts from the share set here.
    SetPercentage(current);
    FadePercentage(target);
}
void BasePercentage::SubscribeUpdate() { SceneEvents::onUpdate.AddListener(this, &BasePercentage::Advance); }
void BasePercentage::UnsubscribeUpdate() { SceneEvents::onUpdate.RemoveListener(this, &BasePercentage::Advance); }
float BasePercentage::GetLerpDistanceValueBySpeed() const {
    return _lerp == 0 || !_speed ? 0 : _lerp / (2 * _speed->floatValue());
}
void BasePercentage::Advance() {
    if (!_speed) return;
    float step = Time::Delta(), speed = _speed->floatValue();
    if (_fillType == FillType::Speed) {
        float way = _targetPercentage - _percentage;
        // The last step lands exactly on the target: from 0.9 to 1 with a step of 0.2 it stops at
        // 1. The comparison below relies on this.
        bool arrives = std::abs(way) <= step * speed;
        SetPercentage(arrives ? _targetPercentage : _percentage + std::copysign(step * speed, way));
    } else {
        float more = _fillType == FillType::IncreaseByDistance ? GetLerpDistanceValueBySpeed() : 0;
        // Here speed is a duration: 0.1 seconds at speed 2 add 0.05 of the way. A speed of 0 or
        // less arrives at once.
        _lerp = speed > 0 ? Clamp01(_lerp + step / speed + more) : 1;
        SetPercentage(_lerp == 1 ? _targetPercentage : Lerp(_startPercentage, _targetPercentage, _lerp));
    }
    if (_percentage != _targetPercentage) return;
    // Unsubscribed before the hook, so that a subclass may start a new move from there.
    UnsubscribeUpdate();
    OnPercentageReached(_percentage);
}
void BasePercentage::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UnsubscribeUpdate();
}
