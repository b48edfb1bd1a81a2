#pragma once
#include "engine/sound/AudioClip.h"
#include "engine/sound/AudioSource.h"
#include "game/account/MiddlewareAudio.h"

enum class AudioType { Music = 0, SoundEffect = 1 };

// How a sound asset is played.
struct AudioSettings {
    AudioType audioType = AudioType::SoundEffect;
    float maxVolume = 1;
    int maxVoices = 5;
    bool loop = false;
    float playDelay = 0;
    int priority = 128;  // higher is more important
    float minDistance3D = 5, maxDistance3D = 15, spread3D = 0, doppler3D = 1;
    bool useCustomRolloff = false;
    Curve customAudioRolloff;
    std::string mixerGroup;
};

// One voice: a scene object that plays one sound at a time and is used again.
class AudioEvent : public Component {
public:
    int _id = 0;
    Shared<AudioSettings> _settings;
    Ref<engine::AudioSource> _audioSource;
    bool _delayed = false;
    engine::AnyAssetHandle AsyncOperationHandle;

    int Id() const { return _id; }
    void SetId(int id) { _id = id; }
    const Shared<AudioSettings>& Settings() const { return _settings; }
    void SetSettings(const Shared<AudioSettings>& settings);
    float Volume();
    void SetVolume(float volume);
    bool IsMusic() const { return _settings && _settings->audioType == AudioType::Music; }
    Ptr<engine::AudioSource> Source();
    Ptr<AudioEvent> Play();
    Ptr<AudioEvent> Stop();
    void FadeIn();
    void FadeOut();
    void ApplySettings();

    virtual bool IsBusy();
    virtual Ptr<AudioEvent> DoPlay();
    virtual Ptr<AudioEvent> DoStop();
};

// A voice that posts an event of the sound project instead of playing a clip.
class MiddlewareAudioEvent : public AudioEvent {
public:
    SoundEvent soundEvent;
    uint32_t _playingId = 0;

    bool IsBusy() override { return false; }
    Ptr<AudioEvent> DoPlay() override;
    Ptr<AudioEvent> DoStop() override;
};

// A sound of the game as content names it.
class AudioData : public DataAsset {
public:
    Shared<AudioSettings> settings = New<AudioSettings>();
    List<Ref<engine::AudioClip>> audioClips;
    List<std::string> addressableAudioClips;

    Ptr<AudioEvent> Play(Ptr<SceneObject> sourceOfOrigin) { return Play(0); }  // heard alike from everywhere
    Ptr<AudioEvent> Play(int forceIndex);
    engine::AnyAssetHandle PlayAdressable(std::function<void(Ptr<AudioEvent>)> callback, MusicType type);
};

// The pool of voices.
class Audio : public Component {
public:
    static Ref<Audio> Instance;

    Map<int, List<Ref<AudioEvent>>> _audioEventDict;  // by the sound's id

    static Ptr<AudioEvent> Play(int id, Ptr<engine::AudioClip> clip, const Shared<AudioSettings>& settings,
                                std::optional<Vector3> position = {});
    Ptr<AudioEvent> GetEvent(int id, int maxVoices);
    static float GetDecibel(float volume);
    static float GetVolume(float decibel);
    void OnCreated() override;
};

class AudioFades : public Component {
public:
    void FadeIn(Ptr<engine::AudioSource> source, float fadeTime);
    void FadeOut(Ptr<engine::AudioSource> source, float fadeTime);
    Routine FadeInCoroutine(Ref<engine::AudioSource> source, float fadeTime);
    Routine FadeOutCoroutine(Ref<engine::AudioSource> source, float fadeTime);
};

// The other half of the music: one piece at a time, crossfaded.
struct MusicManager {
    static Ref<AudioEvent> currentMusic;
    static Session<MusicType> lastMusic;
    static Session<int> _heroType;

    static void PlayHomeMusic();
    static void PlayCombatMusic();
    static void PlayNewBackground(MusicType musicType);
    static void PlayHeroTheme(int heroType);
    static void StopCurrentBackgroundMusic(bool fade);
    static void Load(Ptr<AudioData> asset);
    static void Crossfade(Ptr<AudioEvent> next);
};

class BattleSoundManager : public Component {
public:
    List<Ref<engine::AudioClip>> attackClips;
    Ref<engine::AudioSource> audioSource;
};

class IntroMusic : public Component {};

class CameraAudioListener : public Component {
public:
    static Ref<CameraAudioListener> Instance;

    void OnSetPath(Ptr<SceneObject> parent, bool worldPositionStays);
    void OnCreated() override;
};
