/*
 * Computes samples from a description of tones. Read parses it, works out the length and refuses
 * values out of range; Make adds all tones into one buffer, then the echo, then rounds off the
 * peaks. Make divides by a tone's length and frequency without checking, so a Synth filled by hand
 * has to keep the limits that Read enforces.
 */
#include "engine/sound/Synth.h"

#include <cmath>

#include "base/Fields.h"
#include "base/Numbers.h"

using engine::Synth;
ENUM(Synth::Wave, Sine, Triangle, Square, Saw, Bell, Pluck, Pad, Noise)
FIELDS(Synth::Tone, wave, from, to, at, length, volume, attack, fade, cut)

namespace engine {
constexpr float MaximumLength = 300;

Synth Synth::Read(const Json& json) {
    Synth synth;
    for (auto& entry : json["tones"].Items()) {
        synth.tones.push_back(FromJson<Tone>(entry));
        // The end of the latest tone: one at 0.1 that lasts 0.3 makes it 0.4.
        synth.length = std::max(synth.length, synth.tones.back().at + synth.tones.back().length);
    }
    if (json.Has("repeats")) {
        synth.repeats = true;
        synth.length = json["repeats"].Float();
    }
    // Each echo feeds the next, so the factor has to stay below 1 for them to die away.
    synth.echo = Clamp(json["echo"].Float(), 0, 0.9f);
    synth.echoTime = Clamp(json["echoTime"].Float(synth.echoTime), 0.01f, 2);
    // Room for the echoes to fade: 4 * 0.18 adds 0.72 seconds. A repeating sound keeps its exact
    // length.
    if (!synth.repeats && synth.echo > 0) synth.length += synth.echoTime * 4;
    // Written as "not greater than 0" so that NaN is refused as well; the same holds for the tones
    // below.
    if (!(synth.length > 0) || synth.length > MaximumLength) throw Error("a sound lasts up to 300 seconds");
    for (auto& tone : synth.tones)
        if (!(tone.at >= 0) || !(tone.length > 0) || !(tone.from > 0) || tone.from > 20000 || tone.to > 20000)
            throw Error("a tone needs a time, a length and a frequency up to 20000");
    return synth;
}

// The phase counts whole turns, not radians; t is in seconds since the tone began. Noise is made
// in Make and gives 0 here.
static float WaveAt(Synth::Wave wave, float phase, float t) {
    float turn = phase * 2 * Pi;
    switch (wave) {
        case Synth::Wave::Sine:
            return std::sin(turn);
        case Synth::Wave::Triangle:
            return 1 - 4 * std::fabs(phase - std::floor(phase) - 0.5f);
        case Synth::Wave::Square:
            return std::tanh(3 * std::sin(turn));
        case Synth::Wave::Saw:
            return std::sin(turn) + std::sin(turn * 2) / 2 + std::sin(turn * 3) / 3;
        // The higher parts of a struck bell or a plucked string die away first.
        case Synth::Wave::Bell:
            return std::sin(turn) + 0.5f * std::sin(turn * 2.76f) * std::exp(-6 * t) +
                   0.25f * std::sin(turn * 5.4f) * std::exp(-14 * t);
        case Synth::Wave::Pluck:
            return std::sin(turn) + 0.5f * std::sin(turn * 2) * std::exp(-4 * t) +
                   0.3f * std::sin(turn * 3) * std::exp(-8 * t);
        case Synth::Wave::Pad:
            // Two tones slightly apart beat slowly: at 440 Hz the second is at 441.76, which
            // swells 1.76 times a second.
            return std::sin(turn) + std::sin(turn * 1.004f) + 0.3f * std::sin(turn * 2.002f);
        case Synth::Wave::Noise:
            break;
    }
    return 0;
}

std::vector<float> Synth::Make(int rate) const {
    size_t count = size_t(length * float(rate));
    std::vector<float> samples(std::max<size_t>(count, 1));
    // A fixed start, so the same description gives the same samples each time.
    uint32_t noise = 22695477;
    for (auto& tone : tones) {
        // A note rings on a little after its time; in music that goes round to the beginning.
        float ring = repeats ? 0.25f : 0.01f;
        float phase = 0, low = 0, smooth = tone.cut > 0 ? 1 - std::exp(-2 * Pi * tone.cut / float(rate)) : 1;
        size_t first = size_t(tone.at * float(rate)), steps = size_t((tone.length + ring) * float(rate));
        for (size_t i = 0; i < steps; i++) {
            float t = float(i) / float(rate), part = t / tone.length;
            // Glides by ratio, as the ear hears pitch: from 880 to 440 it is at about 622 halfway.
            // While the tone rings on it stays at its last pitch.
            float frequency = tone.to > 0 ? tone.from * std::pow(tone.to / tone.from, std::min(part, 1.0f)) : tone.from;
            float value;
            if (tone.wave == Wave::Noise) {
                // The upper 24 bits, divided by 2^23 and less 1, lie from -1 to just below 1.
                noise = noise * 1664525 + 1013904223;
                low += (float(noise >> 8) / 8388608 - 1 - low) * smooth;
                value = low;
            } else {
                // Adding up the phase keeps the wave unbroken while the frequency changes.
                phase += frequency / float(rate);
                value = WaveAt(tone.wave, phase, t);
            }
            float loud = std::min(t / std::max(tone.attack, 1e-4f), 1.0f) * std::exp(-tone.fade * part);
            // Falls to zero over the ring, so the tone doesn't end in a click.
            if (part > 1) loud *= std::max(1 - (t - tone.length) / ring, 0.0f);
            size_t at = first + i;
            if (at >= samples.size()) {
                if (!repeats) break;
                at %= samples.size();
            }
            samples[at] += value * loud * tone.volume;
        }
    }
    if (echo > 0) {
        size_t gap = size_t(echoTime * float(rate));
        // Going forward, the earlier sample already holds its own echo: 0.3 gives 0.3, 0.09, 0.027
        // and so on.
        for (size_t i = 0; i < samples.size(); i++)
            if (i >= gap) samples[i] += samples[i - gap] * echo;
    }
    for (float& sample : samples) sample = std::tanh(sample);
    return samples;
}
}  // namespace engine
