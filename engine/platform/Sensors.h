#pragma once
#include "base/Base.h"

namespace engine {

enum class ScreenOrientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };
enum class PowerState { Unknown, Charging, Full, Discharging, Saving };

// How the device is held and fed. A computer lies still; tests and developer tools move it.
class Sensors {
public:
    inline static bool available = false;  // a motion sensor that really measures
    inline static Vector3 acceleration;    // in units of gravity
    inline static Vector3 rotation;        // radians a second
    inline static ScreenOrientation orientation = ScreenOrientation::LandscapeLeft;
    inline static float notchLeft = 0, notchRight = 0;  // pixels that the camera's cut-out takes from the screen
    inline static PowerState power = PowerState::Unknown;
    inline static float batteryLevel = 1;
};

}  // namespace engine
