/*
 * Plays sounds and music through reusable voices. AudioData picks a clip, Audio finds or makes a
 * voice for it, and AudioEvent applies the settings, waits out a delay and fades. Background music
 * takes a longer way: MusicManager remembers the wanted type, chooses a piece, loads its clip and
 * crossfades once the clip is there. That remembered type also decides whether a clip that
 * finishes loading late is still wanted.
 */
#include "game/account/Audio.h"

#include <map>

#include "engine/content/Content.h"
#include "engine/motion/Tween.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/tutorial/Tutorial.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

using engine::AudioClip;
using engine::AudioSource;

ENUM(AudioType, Music, SoundEffect)
FIELDS(AudioSettings, audioType, maxVolume, maxVoices, loop, playDelay, priority, minDistance3D, maxDistance3D,
       spread3D, doppler3D, useCustomRolloff, customAudioRolloff, mixerGroup)
FIELDS(AudioEvent, _id, _settings, _audioSource, _delayed)
OPERATIONS(AudioEvent, SetVolume, FadeIn, FadeOut, ApplySettings)
FIELDS(MiddlewareAudioEvent, BASE(AudioEvent), soundEvent, _playingId)
FIELDS(AudioData, BASE(DataAsset), settings, audioClips, addressableAudioClips)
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

// ---- One voice -----------------------------------------------------------------------------------------------------

Ptr<AudioSource> AudioEvent::Source() {
    // Fetched on first use, so a voice made at run time needs no prepared source.
    if (!_audioSource) _audioSource = Object()->Need<AudioSource>();
    return _audioSource;
}
float AudioEvent::Volume() { return Source()->volume; }
void AudioEvent::SetVolume(float volume) { Source()->volume = volume; }
// A voice waiting for its delay counts as busy; otherwise the pool would give it away before it
// was heard.
bool AudioEvent::IsBusy() { return _delayed || Source()->IsPlaying(); }
Ptr<AudioEvent> AudioEvent::Play() { return DoPlay(); }
Ptr<AudioEvent> AudioEvent::Stop() { return DoStop(); }

void AudioEvent::SetSettings(const Shared<AudioSettings>& settings) {
    _settings = settings;
    ApplySettings();
}

// Copies the settings onto the source, and needs _settings to be set. It also puts the volume back
// to the maximum, which undoes what a fade left behind on a reused voice.
void AudioEvent::ApplySettings() {
    auto source = Source();
    source->volume = _settings->maxVolume;
    source->minDistance = _settings->minDistance3D;
    source->maxDistance = _settings->maxDistance3D;
    source->loop = _settings->loop;
    source->spread = _settings->spread3D;
    source->doppler = _settings->doppler3D;
    source->playOnStart = false;
    // The settings count priority the other way round from the source: 200 there becomes 55 here.
    source->priority = 255 - _settings->priority;
    source->group =
        _settings->mixerGroup.empty() ? nullptr : engine::AudioMixer::Main()->FindGroup(_settings->mixerGroup);
    // A custom curve without any keys is ignored, and the linear roll-off is used.
    bool custom = _settings->useCustomRolloff && !_settings->customAudioRolloff.keys.Empty();
    source->rollOff = custom ? AudioSource::RollOff::Custom : AudioSource::RollOff::Linear;
    if (custom) source->customRollOff = _settings->customAudioRolloff;
}

// Now, or after the delay that its settings ask for.
static void Start(AudioEvent& voice, void (*start)(AudioEvent&)) {
    // A voice without settings starts at once.
    float delay = voice._settings ? voice._settings->playDelay : 0;
    if (delay <= 0) return start(voice);
    voice._delayed = true;
    // Drops a start that is still waiting, so that two calls in a row don't both fire.
    Tweens::Cancel(voice.Object());
    Tweens::After(delay, &voice, [&voice, start] {
        voice._delayed = false;
        start(voice);
    });
}

Ptr<AudioEvent> AudioEvent::DoPlay() {
    Start(*this, [](AudioEvent& voice) { voice.Source()->Play(); });
    return this;
}

static void StopWaiting(AudioEvent& voice) {
    voice._delayed = false;
    Tweens::Cancel(voice.Object());
}

Ptr<AudioEvent> AudioEvent::DoStop() {
    // A pending start has to go first, or the voice would begin to play after it was stopped.
    StopWaiting(*this);
    Source()->Stop();
    AsyncOperationHandle = {};
    return this;
}

// Runs half a second. Cancelling the earlier tween also drops its completion, so a voice that is
// faded in again while fading out is not stopped halfway.
static void Fade(AudioEvent& voice, float from, float to, std::function<void()> done) {
    Tweens::Cancel(voice.Object());
    Tweens::Value(from, to, 0.5f, [&voice](float volume) { voice.SetVolume(volume); })
        .Owner(voice.Object())
        .OnComplete(std::move(done));
}
void AudioEvent::FadeIn() { Fade(*this, 0, _settings->maxVolume, {}); }
void AudioEvent::FadeOut() {
    // The voice is stopped at the end and not merely silent, which makes it free for the pool
    // again.
    Fade(*this, Volume(), 0, [this] { DoStop(); });
}

Ptr<AudioEvent> MiddlewareAudioEvent::DoPlay() {
    Start(*this, [](AudioEvent& voice) {
        auto& event = static_cast<MiddlewareAudioEvent&>(voice);
        // The id of this posting is kept because DoStop stops by it and not by the source.
        event._playingId = event.soundEvent.Post(event.Object());
    });
    return this;
}
Ptr<AudioEvent> MiddlewareAudioEvent::DoStop() {
    StopWaiting(*this);
    engine::Sound::Stop(_playingId);
    return this;
}

// ---- The pool ------------------------------------------------------------------------------------------------------

void Audio::OnCreated() {
    Component::OnCreated();
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    // The voices are made below this object, so they outlive a change of scene together with it.
    Scenes::Keep(Object());
}

static Ptr<AudioEvent> NewVoice(Audio& audio, List<Ref<AudioEvent>>& voices) {
    auto voice = SceneObject::MakeWith<AudioEvent>("[Audio Event]", audio.Object());
    voices.Add(voice);
    return voice;
}

// Music takes its own voice over; of effects nobody is cut off.
Ptr<AudioEvent> Audio::GetEvent(int id, int maxVoices) {
    if (!_audioEventDict.Contains(id)) _audioEventDict.Add(id, {});
    auto& voices = _audioEventDict[id];
    for (auto& voice : voices)
        if (!voice->IsBusy() || voice->IsMusic()) return voice;
    // The first voice is made even if maxVoices is 0. With a limit of 3 and three busy effects the
    // answer is null and the new sound is left out.
    if (!voices.Empty() && voices.Count() >= maxVoices) return nullptr;
    return NewVoice(*this, voices);
}

// Returns null when there is no pool, no clip or no free voice, so callers must check before they
// use the voice.
Ptr<AudioEvent> Audio::Play(int id, Ptr<AudioClip> clip, const Shared<AudioSettings>& settings,
                            std::optional<Vector3> position) {
    if (!Instance) return nullptr;
    if (!clip) {
        ::Log::Warning("Can't play audio file, clip is null.");
        return nullptr;
    }
    auto voice = Instance->GetEvent(id, settings->maxVoices);
    if (!voice) return nullptr;
    // The handle belongs to the clip played before. PlayLoaded puts in the new one after this call
    // returns.
    voice->AsyncOperationHandle = {};
    voice->Object()->SetActive(true);
    voice->Source()->clip = clip;
    voice->SetId(id);
    voice->SetSettings(settings);
    // With a position the sound is placed in the world; without one it is heard the same
    // everywhere.
    voice->Source()->spatialBlend = position ? 1 : 0;
    if (position) voice->Object()->SetPosition(*position);
    return voice->DoPlay();
}

// Zero has no logarithm, so silence is fixed at -144. Otherwise 1 gives 0 and 0.1 gives -20.
float Audio::GetDecibel(float volume) { return volume == 0 ? -144 : 20 * std::log10(volume); }
// The way back, except that -144 gives a tiny value and not exactly 0.
float Audio::GetVolume(float decibel) { return std::pow(10.0f, decibel / 20); }

// ---- Sounds --------------------------------------------------------------------------------------------------------

static int IdOf(const AudioData& sound) { return int(reinterpret_cast<uintptr_t>(&sound) >> 4); }

Ptr<AudioEvent> AudioData::Play(int forceIndex) {
    if (audioClips.Empty()) return nullptr;
    // An index out of range is pulled in: of three clips, 7 plays the last and -1 the first.
    return Audio::Play(IdOf(*this), audioClips[std::clamp(forceIndex, 0, audioClips.Count() - 1)], settings);
}

// One of the list, which then goes to its end: the last two never come again at once.
static std::string NextClip(List<std::string>& clips) {
    if (clips.Count() == 1) return clips[0];
    // The last two places are left out of the draw. Of five clips one of the first three is taken;
    // with three it is always the first, so they simply take turns. The list must not be empty.
    int index = clips.Count() > 2 ? Random::Shared().Range(0, clips.Count() - 2) : 0;
    std::string clip = clips[index];
    clips.RemoveAt(index);
    clips.Add(clip);
    return clip;
}

// The parameters are held by value, because the routine goes on after its caller has returned.
static Routine PlayLoaded(Ref<AudioData> sound, engine::AssetHandle<AudioClip> load, std::string key, MusicType type,
                          std::function<void(Ptr<AudioEvent>)> callback) {
    while (!load.IsDone()) co_await NextFrame();
    if (!load.Result()) {
        ::Log::Error("Failed to load audio clip: " + key);
        co_return;
    }
    // If home music was asked for and combat music followed before the clip arrived, the home clip
    // is dropped here.
    if (!sound || type != MusicManager::lastMusic) co_return;  // something else plays by now
    auto voice = Audio::Play(IdOf(*sound), load.Result(), sound->settings);
    if (!voice) co_return;
    // Set only after Audio::Play, which clears the handle of the voice it hands out.
    voice->AsyncOperationHandle = load;
    callback(voice);
}

engine::AnyAssetHandle AudioData::PlayAdressable(std::function<void(Ptr<AudioEvent>)> callback, MusicType type) {
    std::string key = NextClip(addressableAudioClips);
    auto load = engine::AssetStore::Load<AudioClip>(key);
    // The routine runs on the pool's object. Without a pool the clip is still loaded, but nothing
    // plays and the callback is not called.
    if (Audio::Instance) Audio::Instance->StartRoutine(PlayLoaded(this, load, key, type, std::move(callback)));
    return load;
}

// Content may name a sound itself where all that it needs is to be played: "coin", "music_map".
static Ptr<Referable> FindSound(const std::string& key, const std::type_info& wanted) {
    if (wanted != typeid(AudioData) || !engine::Content::Has("sounds/" + key + ".json")) return nullptr;
    static std::map<std::string, Ref<AudioData>> known;
    // Each key gets one asset, so repeated lookups share its voices and its limit. An entry stays
    // empty when the clip was not found, and the next lookup tries again.
    Ref<AudioData>& sound = known[key];
    if (sound) return sound;
    auto clip = engine::AssetStore::Get<AudioClip>(key);
    if (!clip) return nullptr;
    sound = engine::Asset::Create<AudioData>();
    sound->name = key;
    // A repeating clip is entered as music by its key, because MusicManager plays only the
    // addressable list; AudioData::Play would find nothing in it.
    if (clip->Repeats()) {
        sound->settings->audioType = AudioType::Music;
        sound->settings->loop = true;
        sound->addressableAudioClips.Add(key);
    } else {
        sound->audioClips.Add(clip);
    }
    sound->settings->mixerGroup = clip->Repeats() ? "Music" : "Sfx";
    return sound;
}
AT_START { engine::Templates::AddAssetSource(FindSound); };

// ---- Fades of any source -------------------------------------------------------------------------------------------

void AudioFades::FadeIn(Ptr<AudioSource> source, float fadeTime) { StartRoutine(FadeInCoroutine(source, fadeTime)); }
void AudioFades::FadeOut(Ptr<AudioSource> source, float fadeTime) { StartRoutine(FadeOutCoroutine(source, fadeTime)); }

Routine AudioFades::FadeInCoroutine(Ref<AudioSource> source, float fadeTime) {
    source->volume = 0;
    source->Play();
    while (source && source->volume < 1) {
        source->volume += 0.2f * Time::Delta() / fadeTime;
        co_await NextFrame();
    }
    // The last step can overshoot, so the volume is set to exactly 1.
    if (source) source->volume = 1;
}

// Needs a living source at the start and a fadeTime that is not 0. The loss is a share of the
// starting volume: from 0.8 over 2 seconds it drops 0.4 per second.
Routine AudioFades::FadeOutCoroutine(Ref<AudioSource> source, float fadeTime) {
    float start = source->volume;
    while (source && source->volume > 0) {
        source->volume -= start * Time::Delta() / fadeTime;
        co_await NextFrame();
    }
    if (!source) co_return;
    source->Stop();
    // Put back after stopping, so that the next Play is not silent.
    source->volume = start;
}

// ---- Music ---------------------------------------------------------------------------------------------------------

static void PlayEverywhere(MusicType type) {
    // The middleware player is optional; the manager's own music is asked for in either case.
    if (auto audio = MiddlewareAudio::Instance) audio->PlayMusic(type);
    MusicManager::PlayNewBackground(type);
}
void MusicManager::PlayHomeMusic() { PlayEverywhere(Tutorial::IsDone() ? MusicType::Home : MusicType::TutorialHome); }
void MusicManager::PlayCombatMusic() {
    PlayEverywhere(Tutorial::IsDone() ? MusicType::Combat : MusicType::TutorialCombat);
}

static Ptr<AudioData> AnyOf(const List<Ref<AudioData>>& pieces) {
    if (pieces.Empty()) return nullptr;
    return pieces[Random::Shared().Range(0, pieces.Count())];
}

// Heroes are numbered from 8000 in the order of this list: 8000 is voltaTheme, 8003 kasumiTheme
// and 8007 CopyCatTheme. Other numbers give null, and a new theme has to be added at its hero's
// place.
static Ptr<AudioData> ThemeOf(const AudioDatabase& sounds, int hero) {
    const Ref<AudioData>* themes[] = {&sounds.voltaTheme,  &sounds.doctorTheme,  &sounds.UnknownHeroTheme,
                                      &sounds.kasumiTheme, &sounds.spectreTheme, &sounds.prophetTheme,
                                      &sounds.bjornTheme,  &sounds.CopyCatTheme};
    int index = hero - 8000;
    return index >= 0 && index < int(std::size(themes)) ? Ptr<AudioData>(*themes[index]) : nullptr;
}

static bool IsMission() { return WorldSettingsData::Current().combatType == CombatType::Mission; }

static Ptr<AudioData> PieceFor(MusicType type) {
    auto& sounds = *Database::Audio();
    // A piece registered for exactly this type goes before all the cases below.
    if (auto own = sounds.MusicOfItsOwn.Find(type)) return *own;
    switch (type) {
        case MusicType::Home:
        case MusicType::CombatEnd:
        case MusicType::GemEventXmas:
            return AnyOf(sounds.MusicBackgroundHome);
        case MusicType::Combat:
        case MusicType::TutorialHome:
        case MusicType::TutorialIntro:
        case MusicType::TutorialCombat:
        case MusicType::District:
            return AnyOf(sounds.MusicWar);
        case MusicType::Prebattle:
            // A mission has no piece of its own here, so the music already playing goes on.
            return IsMission() ? nullptr : Ptr<AudioData>(sounds.MusicPrebattle);
        case MusicType::Loading:
            return sounds.MusicLoading;
        case MusicType::EventCenter:
            return sounds.MusicEventCenter;
        case MusicType::AllianceWarBall:
            return sounds.MusicAllianceWarBall;
        case MusicType::AllianceWarMap:
            return sounds.MusicAllianceWarMap;
        case MusicType::AllianceWarBattle:
            return sounds.MusicAllianceWarBattle;
        case MusicType::AllianceWarPreBattle:
            return sounds.MusicAllianceWarPreBattle;
        case MusicType::DiceEvent:
            return sounds.MusicDiceEvent;
        case MusicType::LuckyArcade:
            return sounds.MusicLuckyArcade;
        case MusicType::SoloTournamentMapTheme:
            return sounds.SoloTournamentMapTheme;
        case MusicType::SoloTournamentpreBattleTheme:
            return sounds.SoloTournamentpreBattleTheme;
        case MusicType::Hero:
            return ThemeOf(sounds, MusicManager::_heroType);
        default:
            return nullptr;
    }
}

void MusicManager::PlayNewBackground(MusicType musicType) {
    // Loading leaves the ambience as it is; otherwise it is on for the two home types and off for
    // the rest.
    if (musicType != MusicType::Loading)
        if (auto home = WorldManager::PrimaryWorld())
            home->ToggleAmbience(musicType == MusicType::Home || musicType == MusicType::TutorialHome);
    // A hero theme is always loaded anew, since two heroes share the type and only _heroType tells
    // them apart.
    if (musicType == MusicType::Hero || musicType != lastMusic) {
        // Must come before Load, which passes it along as the type the clip is wanted for. Where
        // no piece is found the type still changes, and the old music plays on.
        lastMusic = musicType;
        if (auto piece = PieceFor(musicType)) Load(piece);
    } else if (currentMusic && currentMusic->Volume() != currentMusic->Settings()->maxVolume) {
        // The same type was asked for again while its voice is not at full volume, for instance in
        // the middle of a fade, so it is brought back without loading.
        currentMusic->Play();
        currentMusic->FadeIn();
    }
}

void MusicManager::PlayHeroTheme(int heroType) {
    // Set first, because PieceFor reads it to choose the theme.
    _heroType = heroType;
    PlayNewBackground(MusicType::Hero);
}

void MusicManager::StopCurrentBackgroundMusic(bool fade) {
    if (!currentMusic) return;
    if (fade)
        currentMusic->FadeOut();
    else
        currentMusic->Stop();
    // Has to look at lastMusic before it is reset below.
    if (auto home = WorldManager::PrimaryWorld(); home && lastMusic == MusicType::Home) home->ToggleAmbience(false);
    // Lets the same type start again on the next request, and makes a clip still loading for the
    // old type be dropped when it arrives.
    lastMusic = MusicType::None;
}

void MusicManager::Load(Ptr<AudioData> asset) {
    // Pieces that have only directly linked clips are not played as background music.
    if (!asset->addressableAudioClips.Empty()) asset->PlayAdressable(Crossfade, lastMusic);
}

void MusicManager::Crossfade(Ptr<AudioEvent> next) {
    // The pool can return the very voice that is playing. It must not be faded out then, only in
    // again.
    if (currentMusic && currentMusic != next) currentMusic->FadeOut();
    if (next) next->FadeIn();
    currentMusic = next;
}

// ---- The ear -------------------------------------------------------------------------------------------------------

void CameraAudioListener::OnCreated() {
    Component::OnCreated();
    // Keeps a single listener; a second one removes its own object.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
}
void CameraAudioListener::OnSetPath(Ptr<SceneObject> parent, bool worldPositionStays) {
    Object()->SetParent(parent, worldPositionStays);
    // If the world position is to stay, the listener keeps its place. Otherwise it snaps onto the
    // new parent, with no offset, no rotation and a scale of 1.
    if (worldPositionStays) return;
    Object()->SetLocalPosition({});
    Object()->SetLocalScale(1);
    Object()->SetLocalRotation({});
}
