#include "game/ui/widgets/Percentage.h"

ENUM(Percentage::UpdateType, Speed, Time)
FIELDS(Percentage, BASE(BaseBehaviour), _percentage, _min, _max, _updateType, _multiplier)

float Percentage::percentage() { return _percentage = Clamp(_percentage, _min, _max); }
float Percentage::target() { return _target = Clamp(_target, _min, _max); }
void Percentage::SetPercentage(float value) { UNBUILT; }
void Percentage::FadeRelative(float percentage) { UNBUILT; }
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
void Percentage::Stop() { UNBUILT; }
void Percentage::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    Stop();
}
void Percentage::Advance() { UNBUILT; }
