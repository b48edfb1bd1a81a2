/*
 * Turns a note into mono samples. Play adds up one sine for each partial, has Ensemble make
 * several players or a vibrato of the sum where that is asked for, and only then lays noise over
 * it and fades the end. Find keeps the instruments of the current content folder and hands out
 * references into that map, so whoever needs one beyond a change of folder must copy it. Volume,
 * pan and room are left to the caller.
 */
#include "engine/sound/Instrument.h"

#include <array>
#include <cmath>

#include "engine/content/Content.h"

using engine::Instrument;
FIELDS(Instrument, parts, ratios, pitch, drop, attack, release, decay, dull, bloom, players, apart, vibrato, noise,
       over, under, noiseDecay, volume, pan, room)

namespace engine {
const Instrument& Instrument::Find(const std::string& name) {
    static Map<std::string, Instrument> orchestra;
    static std::string readFrom;
    if (readFrom != Content::Folder()) {
        readFrom = Content::Folder();
        orchestra.Clear();
        ReadInto(orchestra, Content::ReadJson("sounds/instruments.json"));
    }
    const Instrument* found = orchestra.Find(name);
    if (!found) throw Error("there is no instrument " + name);
    return *found;
}

namespace {
constexpr float Silence = 6.9f;  // e to this is a thousandth: what nobody hears any more
constexpr int Block = 32;        // so many samples share one step of an envelope

// A whole turn is 2^32, so that a phase goes round by itself.
float Sine(uint32_t phase) {
    static const auto table = [] {
        std::array<float, 4096> values;
        for (size_t i = 0; i < values.size(); i++) values[i] = float(std::sin(double(i) / 4096 * 2 * Pi));
        return values;
    }();
    // The upper 12 bits of the phase choose among the 4096 values: a quarter turn is 2^30, which
    // gives entry 1024, the top of the wave.
    return table[phase >> 20];
}
// By way of int64_t, as one turn or more doesn't fit into 32 bits: 1.25 turns lose the whole one
// and leave 2^30, a quarter.
uint32_t Turn(double part) { return uint32_t(int64_t(part * 4294967296.0)); }

struct Partial {
    float frequency, loudness, attack, decay, drop;
};

void AddPartial(std::vector<float>& samples, const Partial& partial, int rate) {
    uint32_t phase = 0;
    // What is left after each block, so that the partial is down to a thousandth after `decay`
    // seconds. At 44100 frames and a decay of 1 it is about 0.995.
    float seconds = float(Block) / float(rate),
          left = partial.decay > 0 ? std::exp(-Silence * seconds / partial.decay) : 1;
    float loud = 0, fading = partial.loudness;
    for (size_t first = 0; first < samples.size() && fading > 0.0002f; first += Block) {
        float t = float(first) / float(rate);
        // Loudness is worked out only for the end of each block and approached in a straight line;
        // jumping there at once would crackle.
        float next = fading * std::min((t + seconds) / partial.attack, 1.0f);
        float frequency = partial.frequency * (partial.drop > 0 ? 1 + partial.drop * std::exp(-t / 0.025f) : 1);
        uint32_t step = Turn(frequency / float(rate));
        float rise = (next - loud) / Block;
        size_t end = std::min(first + Block, samples.size());
        for (size_t i = first; i < end; i++) {
            samples[i] += Sine(phase) * loud;
            phase += step;
            loud += rise;
        }
        loud = next;
        fading *= left;
    }
}

void AddNoise(std::vector<float>& samples, const Instrument& instrument, int rate) {
    uint32_t noise = 22695477;
    // Two low-passes at `under`, then two subtracted ones at `over`, leave the band between. With
    // `over` at 0, `deep` is 0 and nothing is taken away below.
    float high = 1 - std::exp(-2 * Pi * instrument.under / float(rate));
    float deep = 1 - std::exp(-2 * Pi * instrument.over / float(rate));
    float left = instrument.noiseDecay > 0 ? std::exp(-Silence / instrument.noiseDecay / float(rate)) : 1;
    float loud = instrument.noise, rise = 1 / (instrument.attack * float(rate)), risen = 0;
    float once = 0, twice = 0, below = 0, below2 = 0;
    for (float& sample : samples) {
        if (loud < 0.0002f) return;
        noise = noise * 1664525 + 1013904223;
        once += (float(noise >> 8) / 8388608 - 1 - once) * high;
        twice += (once - twice) * high;
        below += (twice - below) * deep;
        below2 += (twice - below - below2) * deep;
        risen = std::min(risen + rise, 1.0f);
        sample += (twice - below - below2) * loud * risen;
        loud *= left;
    }
}

// The same note by several players, none of whom holds it quite still.
std::vector<float> Ensemble(const std::vector<float>& one, size_t count, const Instrument& instrument, int rate) {
    constexpr float Shakes = 5.3f;  // a second
    std::vector<float> all(count);
    float loud = 1 / std::sqrt(float(instrument.players));
    // A cent is a factor of about 1.000578. A delay that swings by this many samples, Shakes times
    // a second, bends the first player's pitch by up to `vibrato` cents.
    float depth = instrument.vibrato * 0.000578f / (2 * Pi * Shakes) * float(rate);
    for (int player = 0; player < instrument.players; player++) {
        double speed = 1 + (player - (instrument.players - 1) / 2.0) * double(instrument.apart) * 0.000578;
        uint32_t phase = Turn(player * 0.37), step = Turn((Shakes + float(player) * 0.4f) / float(rate));
        float deeper = 0, grows = depth / (0.35f * float(rate));
        for (size_t i = 0; i < count; i++, phase += step) {
            deeper = std::min(deeper + grows, depth);
            double at = double(i) * speed + double(deeper * (1 + Sine(phase)));
            size_t whole = size_t(at);
            if (whole + 1 >= one.size()) break;
            float part = float(at - double(whole));
            all[i] += (one[whole] + (one[whole + 1] - one[whole]) * part) * loud;
        }
    }
    return all;
}
}  // namespace

std::vector<float> Instrument::Play(float frequency, float length, int rate) const {
    // High strings and bars die away sooner than low ones.
    float height = Clamp(std::sqrt(261.6f / frequency), 0.3f, 1.6f), ring = length + release;
    if (decay > 0) ring = std::min(ring, decay * height + noiseDecay);
    size_t count = std::max<size_t>(size_t(ring * float(rate)), 1);
    bool isEnsemble = players > 1 || vibrato > 0;
    // Players who are tuned higher read faster than the note runs, and the vibrato reads ahead, so
    // Ensemble needs some samples beyond `count`.
    std::vector<float> samples(isEnsemble ? count + count / 100 + 200 : count);

    float all = 0;
    for (float part : parts) all += part * part;
    for (int i = 0; i < parts.Count(); i++) {
        float partial = frequency * (i < ratios.Count() ? ratios[i] : float(i + 1));
        // Above half the rate a partial would fold back as a wrong, lower tone.
        if (partial > 0.42f * float(rate)) continue;
        AddPartial(samples,
                   {partial, parts[i] / std::sqrt(all), attack * (1 + bloom * float(i)),
                    decay * height / (1 + dull * float(i)), drop},
                   rate);
    }
    if (isEnsemble) samples = Ensemble(samples, count, *this, rate);
    if (noise > 0) AddNoise(samples, *this, rate);

    // What is let go of ends softly.
    size_t held = std::min(size_t(length * float(rate)), count);
    float left = std::exp(-Silence / std::max(release, 0.005f) / float(rate)), loud = 1;
    for (size_t i = held; i < count; i++) samples[i] *= loud *= left;
    // The last 64 samples go down to exactly 0, for the note may still be faintly heard where
    // `count` cuts it off, and a jump there would click.
    for (size_t i = 0, end = std::min<size_t>(count, 64); i < end; i++) samples[count - 1 - i] *= float(i) / 64;
    return samples;
}
}  // namespace engine
