#pragma once
#include "game/Game.h"

namespace engine {
class AudioClip;
class AudioMixerGroup;
}  // namespace engine

namespace Constant::Scene {
// How a sound is to be played.
struct AudioSettings {
    Ref<engine::AudioClip> audioClip;
    Ref<engine::AudioMixerGroup> audioMixerGroup;
    bool loop = false;
    uint8_t prioraty = 128;
    float volume = 1;
    float pitch = 1;
};
}  // namespace Constant::Scene
