#pragma once
#include "base/Base.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioClip.h"

namespace engine {
class AudioMixerGroup;

// One voice: plays a clip from its object's place.
class AudioSource : public Component {
public:
    enum class RollOff : uint8_t { Logarithmic, Linear, Custom };

    Ref<AudioClip> clip;
    float volume = 1;  // 0 to 1
    float pitch = 1;
    bool loop = false;
    bool mute = false;
    bool playOnStart = true;
    int priority = 128;      // 0 = most important; the least important fall silent when too many sound
    float spatialBlend = 0;  // 0: everywhere alike, 1: from its place
    float minDistance = 1, maxDistance = 500;
    float spread = 0;  // degrees
    float doppler = 1;
    RollOff rollOff = RollOff::Logarithmic;
    Curve customRollOff;  // over the part of maxDistance
    Ref<AudioMixerGroup> group;

    void Play();  // from the beginning
    void PlayDelayed(float seconds);
    void Stop();
    void Pause();
    void Resume();
    bool IsPlaying() const;  // also while a delayed start is pending
    float Time() const;      // seconds inside the clip

    // What reaches the listener, all volumes and distances counted.
    float HeardVolume() const;

    void OnEnabled() override;
    void OnDisabled() override;

private:
    uint32_t voice_ = 0;
};

// The ear. Without one it is at the origin. Its volume counts for everything.
class AudioListener : public Component {
public:
    static float Volume();
    static void SetVolume(float volume);  // 0 to 1
    static Vector3 Place();

    void OnEnabled() override;
    void OnDisabled() override;
};

// Volumes by name, in decibels: "musicVolume", "sfxVolume".
class AudioMixer : public Asset {
public:
    static Ref<AudioMixer> Main();
    bool SetFloat(const std::string& name, float decibels);
    bool GetFloat(const std::string& name, float& decibels) const;
    Ref<AudioMixerGroup> FindGroup(const std::string& name);  // "Music", "Sfx", "Master"

    AudioMixer() = default;

private:
    Map<std::string, float> values_;
    Map<std::string, Ref<AudioMixerGroup>> groups_;
};

class AudioMixerGroup : public Asset {
public:
    Ref<AudioMixer> mixer;
    std::string parameter;  // the value that is its volume
    float Volume() const;   // factor
};
}  // namespace engine
