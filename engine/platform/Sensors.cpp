/*
 * Keeps the screen's orientation and safe area for the whole program, and raises
 * App::OnScreenChanged after storing a change, so that listeners already read the new value.
 */
#include "engine/platform/Sensors.h"

#include "engine/draw/Graphics.h"
#include "engine/scene/App.h"

namespace engine {

static ScreenOrientation orientation = ScreenOrientation::LandscapeLeft;
static ::Rect safeArea;

ScreenOrientation Sensors::Orientation() { return orientation; }
void Sensors::SetOrientation(ScreenOrientation turned) {
    if (turned == orientation) return;
    orientation = turned;
    App::OnScreenChanged.Raise();
}

::Rect Sensors::SafeArea() {
    Vector2 size = Graphics::Size();
    // Without a positive width the area counts as unset, and the whole screen is given at its
    // present size.
    return safeArea.width > 0 ? safeArea : ::Rect{0, 0, size.x, size.y};
}
void Sensors::SetSafeArea(const ::Rect& area) {
    safeArea = area;
    App::OnScreenChanged.Raise();
}

}  // namespace engine
