#pragma once
#include "game/Game.h"

namespace Velmo::DatabaseAssets {
// One number that several effects share, such as the speed of fill bars.
class FloatData : public DataAsset {
public:
    float _floatValue = 0;

    float floatValue() const { return _floatValue; }
    void SetFloatValue(float floatValue) { _floatValue = floatValue; }
};
}  // namespace Velmo::DatabaseAssets
