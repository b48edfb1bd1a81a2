#include "game/account/Audio.h"

ENUM(AudioType, Music, SoundEffect)
FIELDS(AudioSettings, audioType, maxVolume, maxVoices, loop, playDelay, priority, minDistance3D, maxDistance3D,
       spread3D, doppler3D, useCustomRolloff, customAudioRolloff, mixerGroup)
FIELDS(AudioEvent, _id, _settings, _audioSource, _delayed)
OPERATIONS(AudioEvent, SetVolume, FadeIn, FadeOut, ApplySettings)
FIELDS(MiddlewareAudioEvent, BASE(AudioEvent), soundEvent, _playingId)
FIELDS(AudioData, BASE(DataAsset), audioClips, addressableAudioClips)
FIELDS(Audio, _audioEventDict)
FIELDS(AudioFades)
FIELDS(MusicManager)
FIELDS(BattleSoundManager, attackClips, audioSource)
FIELDS(CameraAudioListener)
FIELDS(IntroMusic)

Ref<Audio> Audio::Instance;
Ref<AudioEvent> MusicManager::currentMusic;
Session<MusicType> MusicManager::lastMusic = MusicType::None;
Session<int> MusicManager::_heroType = 0;
Ref<CameraAudioListener> CameraAudioListener::Instance;

void AudioEvent::SetSettings(const Shared<AudioSettings>& settings) { UNBUILT; }
float AudioEvent::Volume() { return UNBUILT; }
void AudioEvent::SetVolume(float volume) { UNBUILT; }
Ptr<engine::AudioSource> AudioEvent::Source() { return UNBUILT; }
Ptr<AudioEvent> AudioEvent::Play() { return UNBUILT; }
Ptr<AudioEvent> AudioEvent::Stop() { return UNBUILT; }
void AudioEvent::FadeIn() { UNBUILT; }
void AudioEvent::FadeOut() { UNBUILT; }
void AudioEvent::ApplySettings() { UNBUILT; }
bool AudioEvent::IsBusy() { return UNBUILT; }
Ptr<AudioEvent> AudioEvent::DoPlay() { return UNBUILT; }
Ptr<AudioEvent> AudioEvent::DoStop() { return UNBUILT; }
Ptr<AudioEvent> MiddlewareAudioEvent::DoPlay() { return UNBUILT; }
Ptr<AudioEvent> MiddlewareAudioEvent::DoStop() { return UNBUILT; }
Ptr<AudioEvent> AudioData::Play(int forceIndex) { return UNBUILT; }
engine::AnyAssetHandle AudioData::PlayAdressable(std::function<void(Ptr<AudioEvent>)> callback, MusicType type) {
    return UNBUILT;
}
Ptr<AudioEvent> Audio::GetEvent(int id, int maxVoices) { return UNBUILT; }
float Audio::GetDecibel(float volume) { return UNBUILT; }
float Audio::GetVolume(float decibel) { return UNBUILT; }
void Audio::OnCreated() { UNBUILT; }
void AudioFades::FadeIn(Ptr<engine::AudioSource> source, float fadeTime) { UNBUILT; }
void AudioFades::FadeOut(Ptr<engine::AudioSource> source, float fadeTime) { UNBUILT; }
Routine AudioFades::FadeInCoroutine(Ref<engine::AudioSource> source, float fadeTime) { return UNBUILT; }
Routine AudioFades::FadeOutCoroutine(Ref<engine::AudioSource> source, float fadeTime) { return UNBUILT; }
void MusicManager::PlayHomeMusic() { UNBUILT; }
void MusicManager::PlayCombatMusic() { UNBUILT; }
void MusicManager::PlayNewBackground(MusicType musicType) { UNBUILT; }
void MusicManager::PlayHeroTheme(int heroType) { UNBUILT; }
void MusicManager::StopCurrentBackgroundMusic(bool fade) { UNBUILT; }
void MusicManager::Load(Ptr<AudioData> asset) { UNBUILT; }
void MusicManager::Crossfade(Ptr<AudioEvent> next) { UNBUILT; }
void CameraAudioListener::OnSetPath(Ptr<SceneObject> parent, bool worldPositionStays) { UNBUILT; }
void CameraAudioListener::OnCreated() { UNBUILT; }
