#pragma once
#include <string>
#include <vector>

#include "base/Json.h"

namespace engine {
// Makes a sound from its description:
//
//     { "tones": [ { "wave": "bell", "from": 880, "to": 440, "at": 0.1, "length": 0.3, "volume": 0.5 },
//                  { "wave": "noise", "length": 0.2, "cut": 900 } ],
//       "echo": 0.3 }
//
// With a "repeats" of so many seconds it goes round without a seam. Music is written in another way, see Score.h.
struct Synth {
    enum class Wave : uint8_t { Sine, Triangle, Square, Saw, Bell, Pluck, Pad, Noise };
    struct Tone {
        Wave wave = Wave::Sine;
        float from = 440, to = 0;  // Hz; 0: stays
        float at = 0, length = 0.2f;
        float volume = 0.5f;
        float attack = 0.004f;
        float fade = 4;  // how fast it dies away over its length; 0: it doesn't
        float cut = 0;   // noise: what lies above this frequency is taken out
    };
    std::vector<Tone> tones;
    float length = 0;
    float echo = 0, echoTime = 0.18f;
    bool repeats = false;

    static Synth Read(const Json& description);  // fails with what is wrong
    std::vector<float> Make(int sampleRate) const;
};
}  // namespace engine
