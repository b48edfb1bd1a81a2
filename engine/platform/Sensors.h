#pragma once
#include "base/Base.h"

namespace engine {

enum class ScreenOrientation { Portrait = 1, PortraitUpsideDown, LandscapeLeft, LandscapeRight };
enum class PowerState { Unknown, Charging, Full, Discharging, Saving };

// How the device is held and fed, and what its screen leaves free. A computer lies still; tests and developer tools
// move it.
class Sensors {
public:
    static ScreenOrientation Orientation();
    static void SetOrientation(ScreenOrientation orientation);  // raises App::OnScreenChanged
    static ::Rect SafeArea();                                   // pixels, without notch and rounded corners
    static void SetSafeArea(const ::Rect& area);                // without a width: the whole screen

    inline static bool available = false;  // a motion sensor that really measures
    inline static Vector3 acceleration;    // in units of gravity
    inline static Vector3 rotation;        // radians a second
    inline static PowerState power = PowerState::Unknown;
    inline static float batteryLevel = 1;
};

}  // namespace engine
