/*
 * Moves a value kept within bounds to a target while the scene updates. A fade notes its start and
 * target and registers Advance on the update event; Advance goes through SetPercentage, which
 * calls the virtual hook before the listeners, and unregisters itself on arrival.
 */
#include "game/ui/widgets/Percentage.h"

#include "game/core/events/SceneEvents.h"

using Constant::Scene::Events::SceneEvents;

ENUM(Percentage::UpdateType, Speed, Time)
FIELDS(Percentage, BASE(BaseBehaviour), _percentage, _min, _max, _updateType, _multiplier)

float Percentage::percentage() { return _percentage = Clamp(_percentage, _min, _max); }
float Percentage::target() { return _target = Clamp(_target, _min, _max); }
void Percentage::SetPercentage(float value) {
    _percentage = Clamp(value, _min, _max);
    OnPercentageChanged(_percentage);
    onPercentageChanged.FireEvent(_percentage);
}
void Percentage::FadeRelative(float percentage) {
    _timeLerp = 0;
    _from = this->percentage();
    // The argument is a part of the range, not a value in it: 0.25 between 10 and 20 aims at 12.5.
    _target = _min + Clamp01(percentage) * (_max - _min);
    SceneEvents::onUpdate.AddListener(this, &Percentage::Advance);
}
void Percentage::FadeFresh(bool flag) {
    SetPercentage(flag ? 0 : 1);
    Fade(flag);
}
void Percentage::SetMin() {
    Stop();
    SetPercentage(_min);
}
void Percentage::SetMax() {
    Stop();
    SetPercentage(_max);
}
void Percentage::Stop() { SceneEvents::onUpdate.RemoveListener(this, &Percentage::Advance); }
void Percentage::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    Stop();
}
void Percentage::Advance() {
    if (_updateType == UpdateType::Speed) {
        float step = Time::Delta() * _multiplier, way = target() - percentage();
        // The last step lands exactly on the target, so the equality test below holds.
        SetPercentage(std::abs(way) <= step ? _target : _percentage + std::copysign(step, way));
        if (_percentage == _target) Stop();
        return;
    }
    _timeLerp = _multiplier > 0 ? std::min(_timeLerp + Time::Delta() / _multiplier, 1.0f) : 1;
    SetPercentage(Lerp(_from, target(), _timeLerp));
    if (_timeLerp == 1) Stop();
}
