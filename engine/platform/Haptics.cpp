#include "engine/platform/Haptics.h"

namespace engine {

void Haptics::Play(Haptic kind) {
    if (!enabled) return;
    if (played.Count() == 100) played.RemoveAt(0);
    played.Add(kind);
}

}  // namespace engine
