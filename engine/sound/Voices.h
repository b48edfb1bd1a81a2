#pragma once
// What sounds right now: for sources and sound events. Time runs on with the frames, with and without a sound card.
#include <cstdint>

#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioClip.h"

namespace engine {
class AudioSource;

struct Voice {
    uint32_t id = 0;
    Ref<AudioClip> clip;
    bool loop = false, paused = false;
    float delay = 0;
    double time = 0;
    float volume = 1, pitch = 1;
    int priority = 128;
    Ref<AudioSource> source;  // whose settings count while it plays
    Ref<SceneObject> place;   // of an event; none: everywhere alike
    std::string event;
    std::string group;  // of the mixer, for events
};

class Voices {
public:
    static uint32_t Start(Voice voice);   // gives its id, from 1 on
    static Ptr<Voice> Find(uint32_t id);  // null when it has ended; valid until the next Start
    static void Stop(uint32_t id);
    static List<Voice>& All();

    static bool OpenDevice();
    static void CloseDevice();
    static bool HasDevice();

private:
    static void Step();
    static void FeedDevice();
    friend struct VoicesHook;
};

// What the volume parameters of the sound events leave for a mixer group.
float EventVolume(const std::string& group);
}  // namespace engine
