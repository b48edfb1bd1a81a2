/*
 * Declares the base for displays of a share, such as bars, with a value that can be set at once or
 * moved over time. Subclasses override the two hooks, for each change and for arrival.
 */
#pragma once
#include "game/Game.h"

enum class BasePercentage_FillType { Speed = 0, Time = 1, IncreaseByDistance = 2 };
enum class BasePercentage_FinishType { NoEffect = 0, Disable = 1, Destroy = 2, DisableContent = 3 };
namespace Velmo::DatabaseAssets {
class FloatData;
}

// A share between 0 and 1 that is shown in some way and moves to its target over time. Subclasses only say how it
// shows.
class BasePercentage : public BaseBehaviour {
public:
    using FillType = BasePercentage_FillType;
    using FinishType = BasePercentage_FinishType;

    FillType _fillType = FillType::Speed;
    float _percentage = 0;
    // With FillType::Speed this is the share covered per second, otherwise the seconds for the
    // whole way.
    Ref<Velmo::DatabaseAssets::FloatData> _speed;
    FinishType _onZero = FinishType::NoEffect;
    Constant::Events::EventDispatcherFloat onPercentageChanged;
    // The part of the way done, 0 to 1, is _lerp; FillType::Speed goes by the current share and
    // target alone.
    float _startPercentage = 0, _targetPercentage = 0, _lerp = 0;

    float percentage() const { return _percentage; }
    void SetPercentage(float percentage, bool forced = false);
    void FadePercentage(float target);
    void FadePercentage(float current, float target);
    void SubscribeUpdate();
    void UnsubscribeUpdate();
    float GetLerpDistanceValueBySpeed() const;

    virtual void OnPercentageChanged(float percentage) {}
    virtual void OnPercentageReached(float percentage) {}

    void OnDestroyed() override;

private:
    void Advance();
};
