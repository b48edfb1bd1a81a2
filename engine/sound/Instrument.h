#pragma once
#include <string>
#include <vector>

#include "base/Base.h"

namespace engine {
// How a note sounds: partials that come and go, noise, and how many play it. content/sounds/instruments.json holds the
// orchestra by name. Whatever has a `decay` is struck or plucked, the rest is blown or bowed.
struct Instrument {
    List<float> parts{1};                   // how loud each partial is
    List<float> ratios;                     // their frequencies over the note's; without: 1, 2, 3 …
    float pitch = 440;                      // of a drum's stroke, in Hz
    float drop = 0;                         // a drum begins so much higher
    float attack = 0.004f, release = 0.1f;  // seconds
    float decay = 0;                        // until middle C has died away; 0: it sounds as long as it is held
    float dull = 0;                         // how much sooner each higher partial dies away
    float bloom = 0;                        // how much later it comes
    int players = 1;
    float apart = 0;                                           // cents between the players
    float vibrato = 0;                                         // cents
    float noise = 0, over = 0, under = 16000, noiseDecay = 0;  // breath, stroke or rattle, between these frequencies
    float volume = 1, pan = 0, room = 0.2f;                    // room: how much of it the hall answers

    static const Instrument& Find(const std::string& name);  // fails when there is none
    std::vector<float> Play(float frequency, float length, int rate) const;
};
}  // namespace engine
