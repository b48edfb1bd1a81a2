#pragma once
#include "game/Game.h"

// A value in a range that moves to its target, at one speed or in one time. Subclasses say what it does.
class Percentage : public BaseBehaviour {
public:
    enum class UpdateType { Speed = 0, Time = 1 };

    float _percentage = 0;
    float _min = 0, _max = 1;
    UpdateType _updateType = UpdateType::Speed;
    float _multiplier = 1;  // units a second, or seconds
    float _from = 0, _target = 0;
    float _timeLerp = 0;
    Constant::Events::EventDispatcherFloat onPercentageChanged;

    float percentage();  // both keep their value in the range
    float target();
    void SetPercentage(float value);
    void FadeRelative(float percentage);
    void FadeMax() { FadeRelative(_max); }
    void FadeMin() { FadeRelative(_min); }
    void Fade(bool flag) { FadeRelative(flag ? _max : _min); }
    void FadeFresh(bool flag);
    void SetMin();
    void SetMax();
    void Stop();

    virtual void OnPercentageChanged(float percentage) {}

    void OnDestroyed() override;

private:
    void Advance();
};
