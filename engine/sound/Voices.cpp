/*
 * Keeps the list of voices that play and gives the sound card's thread a fresh picture of the
 * audible ones. At the end of each frame Step moves every running voice on and drops those that
 * ended; with a device open, FeedDevice then works out volume, side and pitch and replaces `mixed`
 * under `mixedLock`. Mix runs on the device's thread, copies that list under the same lock and
 * renders from its own table. Time is thus kept twice: Voice::time decides when a voice ends,
 * while Mix counts samples itself and takes `start` only for an id that is new to it.
 */
#include "engine/sound/Voices.h"

#include <SDL.h>

#include <mutex>
#include <unordered_map>

#include "base/Log.h"
#include "engine/scene/App.h"
#include "engine/scene/Time.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Sound.h"

namespace engine {
struct VoicesHook {
    VoicesHook() {
        App::AddStep(FrameStep::FrameEnd, [] { Voices::Step(); });
    }
};

namespace {
// Building this object registers Step while the program's statics are set up, so nothing else has
// to call it.
const VoicesHook hook;
uint32_t lastId;

// What the sound card's thread mixes, exchanged once a frame.
struct Mixed {
    uint32_t id;
    // Shared, because Mix still reads the samples while a voice dies away that the game has
    // already removed.
    std::shared_ptr<const Recording> sound;
    float left, right, pitch;
    double start;
    bool loop;
    float glide;  // how fast its volume follows: music comes and goes softly
};
std::mutex mixedLock;
std::vector<Mixed> mixed;
SDL_AudioDeviceID device;
constexpr size_t MostVoices = 32;

// SDL calls this with a length in bytes: a stereo frame takes 8, so 8192 bytes are 1024 frames.
void Mix(void*, uint8_t* bytes, int length) {
    struct Playing {
        Mixed voice;
        double time;
        float left = 0, right = 0;  // these glide toward the wanted volumes, so that nothing clicks
    };
    static std::unordered_map<uint32_t, Playing> playing;
    auto* out = reinterpret_cast<float*>(bytes);
    int frames = length / int(2 * sizeof(float));
    std::fill(out, out + frames * 2, 0.0f);
    for (auto& [id, now] : playing) now.voice.left = now.voice.right = 0;  // what isn't listed any more dies away
    {
        std::lock_guard lock(mixedLock);
        for (auto& voice : mixed) {
            // An id already in the table keeps its position and its gliding volumes. A new one
            // begins at `start`, turned from seconds into samples, with both volumes at 0, so that
            // it fades in.
            Playing& now =
                playing.try_emplace(voice.id, Playing{voice, voice.start * AudioClip::SampleRate}).first->second;
            if (now.voice.sound != voice.sound) now.time = 0;
            now.voice = voice;
        }
    }
    for (auto& [id, now] : playing) {
        auto& sound = *now.voice.sound;
        size_t length = sound.Frames(), right = sound.channels > 1 ? 1 : 0;
        const int16_t* samples = sound.samples.data();
        for (int i = 0; i < frames; i++) {
            // Taking the length off, and not setting 0, keeps the fraction, so a loop has no jump
            // at its seam.
            if (now.time >= double(length)) {
                if (!now.voice.loop) break;
                now.time -= double(length);
            }
            // Each frame closes the same share of the gap: with 0.005 about 63 percent is done
            // after 200 frames, with 0.00006 after some 16,700.
            now.left += (now.voice.left - now.left) * now.voice.glide;
            now.right += (now.voice.right - now.right) * now.voice.glide;
            // Position 10.25 mixes three quarters of sample 10 with one quarter of sample 11.
            // Behind the last sample comes the first in a loop, or else the last once more, so
            // nothing is read past the end.
            size_t at = size_t(now.time), next = at + 1 < length ? at + 1 : now.voice.loop ? 0 : at;
            float part = float(now.time - double(at));
            const int16_t *from = samples + at * size_t(sound.channels), *to = samples + next * size_t(sound.channels);
            out[i * 2] += (float(from[0]) + float(to[0] - from[0]) * part) * now.left / 32768;
            out[i * 2 + 1] += (float(from[right]) + float(to[right] - from[right]) * part) * now.right / 32768;
            now.time += now.voice.pitch;
        }
    }
    // A listed voice of volume 0 goes too; the next call enters it again at the list's `start`,
    // which FeedDevice keeps current.
    std::erase_if(playing, [](auto& entry) {
        auto& now = entry.second;
        return now.voice.left + now.voice.right == 0 &&
               (now.left + now.right < 0.001f || now.time >= double(now.voice.sound->Frames()));
    });
    // Many voices can add up to more than 1, and tanh bends the sum back into range: 2.0 becomes
    // about 0.96.
    for (int i = 0; i < frames * 2; i++) out[i] = std::tanh(out[i]);
}

float VolumeOf(const Voice& voice) {
    if (voice.source) return voice.source->HeardVolume() * voice.volume;
    Ref<AudioMixerGroup> group = AudioMixer::Main()->FindGroup(voice.group);
    float volume = voice.volume * EventVolume(voice.group) * (group ? group->Volume() : 1) * AudioListener::Volume();
    if (!voice.place) return volume;
    // Full volume at a distance of 25, half at 87.5, nothing at 150.
    return volume * (1 - InverseLerp(25, 150, Distance(voice.place->Position(), AudioListener::Place())));
}
}  // namespace

List<Voice>& Voices::All() {
    static List<Voice> all;
    return all;
}

uint32_t Voices::Start(Voice voice) {
    voice.id = ++lastId;
    All().Add(std::move(voice));
    return lastId;
}

Ptr<Voice> Voices::Find(uint32_t id) {
    return id ? All().Find([&](auto& voice) { return voice.id == id; }) : nullptr;
}

void Voices::Stop(uint32_t id) {
    All().RemoveAll([&](auto& voice) { return voice.id == id; });
}

void Voices::Step() {
    // With a device open an empty list must still be handed over, or Mix would go on with the last
    // voices it was given.
    if (All().Empty() && !device) return;
    float seconds = Time::UnscaledDelta();
    All().RemoveAll([&](Voice& voice) {
        if (voice.source.WasSet() && !voice.source) return true;
        if (!voice.clip) return !voice.loop;  // what plays on may be silent in one state
        if (voice.paused) return false;
        if (voice.delay > 0) {
            voice.delay -= seconds;
            if (voice.delay > 0) return false;
            // What the frame ran past the delay counts as played: 0.010 s of delay and a frame of
            // 0.016 s begin at 0.006 s.
            voice.time = -voice.delay;
        } else if (device && !voice.clip->Ready()) {
            return false;  // it begins when it has been made
        } else {
            voice.time += double(seconds) * (voice.source ? voice.source->pitch : voice.pitch);
        }
        // The source's loop setting counts only while it still holds this clip; otherwise the
        // voice's own does.
        bool loop = voice.source && voice.source->clip == voice.clip ? voice.source->loop : voice.loop;
        return !loop && voice.time >= voice.clip->Length();
    });
    if (device) FeedDevice();
}

void Voices::FeedDevice() {
    std::vector<std::pair<int, Mixed>> audible;
    for (auto& voice : All()) {
        if (voice.paused || voice.delay > 0 || !voice.clip) continue;
        auto sound = voice.clip->Ready();
        if (!sound || sound->samples.empty()) continue;
        float volume = VolumeOf(voice), side = 0;
        Ptr<SceneObject> place = voice.source ? voice.source->Object() : voice.place.Get();
        // 30 units to the right give a side of 0.5: the right stays full and the left is halved.
        // The limit of 0.7 leaves the far ear at least 30 percent.
        if (place && (!voice.source || voice.source->spatialBlend > 0))
            side = Clamp((place->Position() - AudioListener::Place()).x / 60, -0.7f, 0.7f);
        float pitch = voice.source ? voice.source->pitch : voice.pitch;
        bool loop = voice.source ? voice.source->loop : voice.loop;
        audible.push_back({voice.source ? voice.source->priority : voice.priority,
                           {voice.id, sound, volume * std::min(1 - side, 1.0f), volume * std::min(1 + side, 1.0f),
                            Clamp(pitch, 0.01f, 8.0f), std::fmod(voice.time, double(voice.clip->Length())), loop,
                            voice.group == "Music" ? 0.00006f : 0.005f}});
    }
    if (audible.size() > MostVoices) {
        // Low numbers win. The stable sort lets the earlier voice in the list win among equals.
        std::stable_sort(audible.begin(), audible.end(), [](auto& a, auto& b) { return a.first < b.first; });
        audible.resize(MostVoices);
    }
    // Locked only for the exchange, so that the sound thread never waits for the reckoning above.
    std::lock_guard lock(mixedLock);
    mixed.clear();
    for (auto& [priority, voice] : audible) mixed.push_back(std::move(voice));
}

bool Voices::OpenDevice() {
    if (device) return true;
    SDL_AudioSpec wanted{};
    wanted.freq = AudioClip::SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.callback = Mix;
    // No changes to the format are allowed, so SDL converts where needed and Mix can count on
    // stereo floats.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!device) {
        Log::Info(std::string("no sound card, the game is silent: ") + SDL_GetError());
        return false;
    }
    SDL_PauseAudioDevice(device, 0);
    // A static, so that closing and opening the device again doesn't add a second handler.
    [[maybe_unused]] static const bool hears = [] {
        App::OnPause.Add([](bool isPaused) {
            if (device) SDL_PauseAudioDevice(device, isPaused);
        });
        return true;
    }();
    return true;
}

void Voices::CloseDevice() {
    if (device) SDL_CloseAudioDevice(device);
    device = 0;
}

bool Voices::HasDevice() { return device != 0; }
}  // namespace engine
