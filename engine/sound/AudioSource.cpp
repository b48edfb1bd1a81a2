/*
 * Plays clips for a component and works out how loud they are heard. A source keeps the number of
 * its latest voice and looks it up in Voices for each call, so pausing or asking after a voice
 * that is gone has no effect. HeardVolume joins the source's volume with that of the listener, the
 * mixer group and the distance to the listener enabled last. The one mixer is made on first
 * request, and an asset source offers it and its groups to references.
 */
#include "engine/sound/AudioSource.h"

#include "engine/scene/Templates.h"
#include "engine/sound/Voices.h"

namespace engine {
// ---- Source -------------------------------------------------------------------------------------------------------

void AudioSource::Play() { PlayDelayed(0); }

void AudioSource::PlayDelayed(float seconds) {
    // Comes before the checks, so the old sound ends even if no new one can start.
    Stop();
    if (!clip || !IsActive()) return;
    Voice voice;
    voice.clip = clip;
    voice.delay = seconds;
    voice.source = this;
    voice_ = Voices::Start(voice);
}

void AudioSource::Stop() {
    // Goes by source and not by voice_, so it removes every voice that names this source.
    Voices::All().RemoveAll([this](Voice& voice) { return voice.source == this; });
    voice_ = 0;
}

void AudioSource::Pause() {
    if (Ptr<Voice> voice = Voices::Find(voice_)) voice->paused = true;
}
void AudioSource::Resume() {
    if (Ptr<Voice> voice = Voices::Find(voice_)) voice->paused = false;
}
bool AudioSource::IsPlaying() const {
    Ptr<Voice> voice = Voices::Find(voice_);
    return voice && !voice->paused;
}
float AudioSource::Time() const {
    Ptr<Voice> voice = Voices::Find(voice_);
    // Wraps a looping voice's time: 5 seconds into a clip of 2 gives 1. The lower bound keeps an
    // empty clip from a length of zero.
    return voice && voice->clip ? ::Repeat(float(voice->time), std::max(voice->clip->Length(), 0.001f)) : 0;
}

float AudioSource::HeardVolume() const {
    if (mute) return 0;
    float heard = Clamp01(volume) * AudioListener::Volume() * (group ? group->Volume() : 1);
    if (spatialBlend <= 0) return heard;
    float away = Distance(Object()->Position(), AudioListener::Place()), near = std::max(minDistance, 0.01f);
    float left = 1;
    switch (rollOff) {
        case RollOff::Linear:
            // With near 1 and maxDistance 11, a distance of 6 leaves half.
            left = 1 - InverseLerp(near, maxDistance, away);
            break;
        case RollOff::Logarithmic:
            // With near 1, a distance of 4 leaves a quarter. Beyond maxDistance it falls no
            // further, so it doesn't reach silence.
            left = near / Clamp(away, near, std::max(maxDistance, near));
            break;
        case RollOff::Custom:
            left = Clamp01(customRollOff.At(away / std::max(maxDistance, 0.01f)));
            break;
    }
    // Blends between no fall-off and the full one: a quarter left at a blend of 0.5 gives 0.625.
    return heard * Lerp(1, left, spatialBlend);
}

void AudioSource::OnEnabled() {
    // Holds for each time the source is enabled, not just the first.
    if (playOnStart) Play();
}
void AudioSource::OnDisabled() { Stop(); }

// ---- Listener -----------------------------------------------------------------------------------------------------

static List<AudioListener*> listeners;
static float listenerVolume = 1;

float AudioListener::Volume() { return listenerVolume; }
void AudioListener::SetVolume(float volume) { listenerVolume = Clamp01(volume); }
// The listener enabled last counts; when it goes, the one before takes over. Without any it is the
// origin.
Vector3 AudioListener::Place() { return listeners.Empty() ? Vector3() : listeners.Last()->Object()->Position(); }
void AudioListener::OnEnabled() { listeners.Add(this); }
void AudioListener::OnDisabled() { listeners.Remove(this); }

// ---- Mixer --------------------------------------------------------------------------------------------------------

Ref<AudioMixer> AudioMixer::Main() {
    static Ref<AudioMixer> mixer;
    if (mixer) return mixer;
    mixer = Asset::Create<AudioMixer>();
    mixer->name = "Main";
    static constexpr const char* groups[][2] = {
        {"Master", "masterVolume"}, {"Music", "musicVolume"}, {"Sfx", "sfxVolume"}};
    for (auto& [name, parameter] : groups) {
        auto group = Asset::Create<AudioMixerGroup>();
        group->name = name;
        group->mixer = mixer;
        group->parameter = parameter;
        mixer->groups_.Set(name, group);
        // 0 decibels is a factor of 1, so groups start at full volume.
        mixer->values_.Set(parameter, 0);
    }
    return mixer;
}

bool AudioMixer::SetFloat(const std::string& name, float decibels) {
    float* value = values_.Find(name);
    if (value) *value = decibels;
    return value != nullptr;
}
bool AudioMixer::GetFloat(const std::string& name, float& decibels) const {
    const float* value = values_.Find(name);
    // An unknown name leaves the caller's value alone; Volume relies on that with its preset 0.
    if (value) decibels = *value;
    return value != nullptr;
}
Ref<AudioMixerGroup> AudioMixer::FindGroup(const std::string& name) { return groups_.Get(name); }

float AudioMixerGroup::Volume() const {
    auto factor = [&](const std::string& name) {
        float decibels = 0;
        if (mixer) mixer->GetFloat(name, decibels);
        // -20 decibels give 0.1; from -80 down it is full silence.
        return decibels <= -80 ? 0 : std::pow(10.0f, decibels / 20);
    };
    // Master is a factor of the other groups, but isn't counted twice for itself.
    return parameter == "masterVolume" ? factor(parameter) : factor("masterVolume") * factor(parameter);
}

static const bool hooked =
    (Templates::AddAssetSource([](const std::string& key, const std::type_info& wanted) -> Referable* {
         // Any key gives the one mixer, while a group is found by its name, such as "Sfx".
         if (wanted == typeid(AudioMixer)) return AudioMixer::Main();
         if (wanted == typeid(AudioMixerGroup)) return AudioMixer::Main()->FindGroup(key);
         return nullptr;
     }),
     true);
}  // namespace engine

using namespace engine;
ENUM(AudioSource::RollOff, Logarithmic, Linear, Custom)
FIELDS(AudioSource, BASE(Component), clip, volume, pitch, loop, mute, playOnStart, priority, spatialBlend, minDistance,
       maxDistance, spread, doppler, rollOff, customRollOff, group)
OPERATIONS(AudioSource, Play, Stop, Pause, Resume)
FIELDS(AudioListener, BASE(Component))
FIELDS(AudioClip, name)
FIELDS(AudioMixer, name)
FIELDS(AudioMixerGroup, name)
