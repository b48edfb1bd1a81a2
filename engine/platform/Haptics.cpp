/*
 * Records each requested vibration while enabled, and on a handheld also plays it. The motor is
 * opened at the first vibration and the outcome is kept, so a failure isn't tried again.
 */
#include "engine/platform/Haptics.h"

#include <SDL.h>

#include "engine/platform/Device.h"

namespace engine {

static void Vibrate(Haptic kind) {
    static SDL_Haptic* const motor = [] {
        SDL_Haptic* found = SDL_InitSubSystem(SDL_INIT_HAPTIC) == 0 ? SDL_HapticOpen(0) : nullptr;
        return found && SDL_HapticRumbleInit(found) == 0 ? found : nullptr;
    }();
    // In the order of Haptic, which is the index: Success is 4 and plays at 0.6 for 30 ms. A new
    // kind needs its entry here.
    constexpr struct {
        float strength;
        int milliseconds;
    } feels[] = {{0.3f, 10}, {0.6f, 20}, {1, 30}, {0.2f, 5}, {0.6f, 30}, {1, 60}};
    auto feel = feels[int(kind)];
    if (motor) SDL_HapticRumblePlay(motor, feel.strength, Uint32(feel.milliseconds));
}

void Haptics::Play(Haptic kind) {
    if (!enabled) return;
    if (Device::isHandheld) Vibrate(kind);
    if (played.Count() == 100) played.RemoveAt(0);
    played.Add(kind);
}

}  // namespace engine
