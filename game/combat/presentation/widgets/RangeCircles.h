#pragma once
#include "game/Game.h"

class TransformScaler;
namespace Velmo {
class Building;
}

// How far something reaches: circles on the ground, or a sector for a defence that turns. Ranges are cells.
class GameRangeRenderer : public Component {
public:
    Ref<SceneObject> _content;
    Ref<TransformScaler> _scaler;
    Ref<SceneObject> _min, _max;
    Ref<SceneObject> rotatable120Angle;

    void Show() { Toggle(true); }
    void Hide() { Toggle(false); }
    void Toggle(bool flag);
    void SetRange(float minRange = 2, float maxRange = 7, Ptr<Velmo::Building> building = nullptr);
    void ChangeRange(float minRange, float maxRange, Ptr<Velmo::Building> building = nullptr);
    void SetCustomRangeForAirSweeper(float range, int state);
    void SetColor(const std::string& colorName);
};

struct RangeUtility {
    static bool containsMin(float min) { return min > 0; }
    static bool containsMax(float max) { return max > 0; }
    static bool Contains(float distance, float min, float max) { return min <= distance && distance <= max; }
};

// The pulsing circle of a hero's ability.
class TargettingRadius : public Component {
public:
    Ref<SceneObject> fieldScaler, rotater;

    void Initialize(float radius, float time, const Vector3& position);  // hundredths of a cell, steps
    void Clear();
};
