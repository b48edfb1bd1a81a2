/*
 * Turns the name of an event into a playing voice. The table read from events.json gives a rule;
 * the rule, with the switches of the object or a global state, gives a list of sounds, of which
 * one is drawn at random. Posting then ends what the rule stops, joins a voice that already runs
 * or starts a new one, and records the outcome. A change of state also reaches back into looping
 * voices. The voices live in Voices; the table, the current states, switches and parameters and
 * the list of posts are kept here and shared by all callers.
 */
#include "engine/sound/Sound.h"

#include <unordered_map>

#include "base/Log.h"
#include "engine/content/Content.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Voices.h"

namespace engine {
// One line of content/sounds/events.json:
//     "building_select": { "sounds": ["select"], "per": "Material", "Wood": ["select_wood"], "volume": 0.8 }
//     "music_battle": { "sounds": ["battle"], "group": "Music", "loop": true, "single": true, "stops": ["music_home"] }
struct SoundRule {
    // Used when `per` is empty, when its group has no value now, or when that value has no list in
    // `by`.
    List<std::string> sounds;
    std::string per;                         // a group of switches or states that chooses among …
    Map<std::string, List<std::string>> by;  // … these
    List<std::string> stops;                 // events that end with this one; "*": all
    std::string group = "Sfx";
    float volume = 1;
    // Lowest and highest; each new voice draws its own between them.
    Vector2 pitch{1, 1};
    bool loop = false;
    bool single = false;  // goes on when it is posted again
    int priority = 128;
};

namespace {
struct Table {
    Map<std::string, SoundRule> events;
    Map<std::string, List<std::string>> switches, states;
    Map<std::string, std::string> parameters;  // and the mixer group that each is the volume of
};
Map<std::string, std::string> states;
Map<std::string, float> parameters;
// The address alone could belong to a later object, so the Ref beside it is compared before the
// values are used.
std::unordered_map<const void*, std::pair<Ref<SceneObject>, Map<std::string, std::string>>> switches;  // per object
List<Sound::PostRecord> posts;

// Reads the file at the first call and again when the content folder changes. The folder is noted
// before the reading, so a file that fails isn't tried again at every call. A change of folder
// replaces the contents, so don't keep pointers to rules across it.
Table& TheTable() {
    static Table table;
    static std::string readFrom;
    if (readFrom == Content::Folder()) return table;
    readFrom = Content::Folder();
    table = {};
    Guard("the sound events", [] {
        if (!Content::Has("sounds/events.json")) return;
        Json json = Content::ReadJson("sounds/events.json");
        for (auto& [name, value] : json["events"].Members()) {
            SoundRule rule = FromJson<SoundRule>(value);
            // Every other list is taken as the sounds of one value of the group, like "Wood". A
            // new field of SoundRule that is written as a list has to be excluded here too.
            for (auto& [key, sounds] : value.Members())
                if (sounds.IsList() && key != "sounds" && key != "stops" && key != "pitch")
                    rule.by.Set(key, FromJson<List<std::string>>(sounds));
            table.events.Set(name, rule);
        }
        ReadInto(table.switches, json["switches"]);
        ReadInto(table.states, json["states"]);
        ReadInto(table.parameters, json["parameters"]);
    });
    return table;
}

// FNV-1a over the name in lower case, so "Music" and "music" share an id. The cast to uint8_t
// keeps letters above 127 from being extended with their sign. An empty name gives 0.
uint32_t IdOf(std::string_view name) {
    uint32_t hash = 2166136261u;
    for (char letter : ToLower(name)) hash = (hash ^ uint8_t(letter)) * 16777619u;
    return name.empty() ? 0 : hash;
}

// The nearest object that has a value wins; the global state counts only when none has, or without
// an object. The pointer leads into the maps, so use it before anything is set again.
const std::string* Chosen(const std::string& group, Ptr<const SceneObject> object) {
    // A switch of the object, or of what it stands below.
    for (; object; object = object->Parent()) {
        auto own = switches.find(object);
        if (own == switches.end() || own->second.first != object) continue;
        if (auto value = own->second.second.Find(group)) return value;
    }
    return states.Find(group);
}

// With the rule above and Material at Wood this draws from "select_wood"; at Metal, which has no
// list there, from "select". An empty list gives null, and Post starts a voice without a clip
// then.
Ptr<AudioClip> Choose(const SoundRule& rule, Ptr<const SceneObject> object) {
    Ptr<const List<std::string>> sounds = &rule.sounds;
    if (const std::string* value = rule.per.empty() ? nullptr : Chosen(rule.per, object))
        if (auto own = rule.by.Find(*value)) sounds = own;
    if (sounds->Empty()) return nullptr;
    const std::string& key = (*sounds)[Random::Shared().Range(0, sounds->Count())];
    return As<AudioClip>(Templates::FindAsset(key, typeid(AudioClip)));
}

// "Material/Wood" is split at the first bar. Without a bar the whole text is the group and the
// value stays empty, which counts as unset. Anything but text leaves both as they were.
bool ReadPair(const Json& json, std::string& group, std::string& value) {
    if (!json.IsText()) return false;
    const std::string& text = json.RawText();
    size_t bar = text.find('/');
    group = text.substr(0, bar);
    value = bar == text.npos ? "" : text.substr(bar + 1);
    return true;
}
bool Knows(const Map<std::string, List<std::string>>& groups, const std::string& group, const std::string& value) {
    auto values = groups.Find(group);
    return values && values->Contains(value);
}
}  // namespace

// ---- References ---------------------------------------------------------------------------------------------------

bool SoundEvent::IsValid() const { return IsSet() && TheTable().events.Contains(name); }
uint32_t SoundEvent::Id() const { return IdOf(name); }
uint32_t SoundEvent::Post(Ptr<const SceneObject> object) const { return IsSet() ? Sound::Post(name, object) : 0; }

bool SoundSwitch::IsValid() const { return IsSet() && Knows(TheTable().switches, group, value); }
uint32_t SoundSwitch::GroupId() const { return IdOf(group); }
uint32_t SoundSwitch::Id() const { return IdOf(value); }
void SoundSwitch::Set(Ptr<const SceneObject> object) const {
    if (!IsSet() || !object) return;
    // Drops entries whose object is gone, but only above 200, so that most calls needn't walk the
    // whole map.
    if (switches.size() > 200) std::erase_if(switches, [](auto& entry) { return !entry.second.first; });
    auto& own = switches[object];
    // True for a new entry and for an address that another object had before; both begin without
    // old values.
    if (own.first != object) own = {const_cast<SceneObject*>(object.Get()), {}};
    own.second.Set(group, value);
}

bool SoundState::IsValid() const { return IsSet() && Knows(TheTable().states, group, value); }
uint32_t SoundState::GroupId() const { return IdOf(group); }
uint32_t SoundState::Id() const { return IdOf(value); }
void SoundState::Set() const {
    if (!IsSet()) return;
    // Setting the same value again mustn't go on: Choose draws at random and could restart a loop
    // with another clip.
    if (auto now = states.Find(group); now && *now == value) return;
    states.Set(group, value);
    // What plays on by this state changes with it.
    for (auto& voice : Voices::All()) {
        auto rule = TheTable().events.Find(voice.event);
        // Voices that don't loop end with the clip they began with.
        if (!rule || rule->per != group || !rule->loop) continue;
        Ptr<AudioClip> clip = Choose(*rule, voice.place);
        if (clip == voice.clip) continue;
        // Changed in place, so the playing id that the poster holds stays good for Stop and
        // IsPlaying.
        voice.clip = clip;
        voice.time = 0;
    }
}

bool SoundParameter::IsValid() const { return IsSet() && TheTable().parameters.Contains(name); }
void SoundParameter::Set(float value) const {
    if (IsSet()) parameters.Set(name, Clamp(value, 0, 100));
}
// A parameter that was never set counts as full volume.
float SoundParameter::Get() const { return parameters.Get(name, 100); }

// ---- Events -------------------------------------------------------------------------------------------------------

uint32_t Sound::Post(std::string_view name, Ptr<const SceneObject> object) {
    std::string event(name);
    Ptr<const SoundRule> rule = TheTable().events.Find(event);
    PostRecord record{event, const_cast<SceneObject*>(object.Get()), 0, ""};
    if (rule) {
        // Stopping comes before the search for a running voice, so an event that stops itself or
        // "*" starts anew even when it is single. A Music rule ends voices everywhere, another one
        // only those of its object if it has one. Voices without an event, like the music of a
        // film, are left alone.
        for (auto& stopped : rule->stops)
            Voices::All().RemoveAll([&](Voice& voice) {
                return !voice.event.empty() && (stopped == "*" || voice.event == stopped) &&
                       (rule->group == "Music" || !object || voice.place == object);
            });
        Ptr<AudioClip> clip = Choose(*rule, object);
        // What happens many times at once is heard once: sixty coins that arrive would add up to noise.
        Ptr<Voice> running = Voices::All().Find([&](auto& voice) {
            // A single event joins its voice whatever clip was drawn; others join only the same
            // clip within its first 0.05 seconds.
            return voice.event == event && (rule->single || (clip && voice.clip == clip && voice.time < 0.05));
        });
        // The record tells what is heard, not what was just drawn.
        if (running) clip = running->clip;
        record.clip = clip ? clip->name : "";
        if (running) {
            record.playingId = running->id;
        } else {
            Voice voice;
            voice.clip = clip;
            voice.event = event;
            voice.loop = rule->loop;
            voice.volume = rule->volume;
            voice.pitch = Random::Shared().Range(rule->pitch.x, rule->pitch.y);
            voice.priority = rule->priority;
            voice.group = rule->group;
            // Music gets no place, so StopAll for an object doesn't end it and switches don't
            // reach it when a state changes.
            if (rule->group != "Music") voice.place = const_cast<SceneObject*>(object.Get());
            record.playingId = Voices::Start(voice);
        }
    } else if (static Set<std::string> missed; missed.Add(event)) {
        // The static set keeps a missing event from filling the log at each post. It is still
        // recorded, with id 0 and no clip.
        Log::Debug("there is no sound event " + event);
    }
    // Drops the older half at once rather than moving the list at every post. Indices into Posts()
    // shift when this happens.
    if (posts.Count() >= 1000) posts.RemoveRange(0, 500);
    posts.Add(record);
    return record.playingId;
}

void Sound::Stop(uint32_t playingId) { Voices::Stop(playingId); }
// Without an object this ends every voice that came from an event.
void Sound::StopAll(Ptr<const SceneObject> object) {
    Voices::All().RemoveAll([&](Voice& voice) { return !voice.event.empty() && (!object || voice.place == object); });
}
bool Sound::IsPlaying(uint32_t playingId) { return Voices::Find(playingId) != nullptr; }

const List<Sound::PostRecord>& Sound::Posts() { return posts; }
void Sound::ForgetPosts() { posts.Clear(); }

void Sound::Start() { Voices::OpenDevice(); }
void Sound::Quit() { Voices::CloseDevice(); }
bool Sound::HasDevice() { return Voices::HasDevice(); }

// Multiplies all parameters tied to this group or to "Master": with one at 50 and the other at 80
// it gives 0.5 * 0.8 = 0.4.
float EventVolume(const std::string& group) {
    float volume = 1;
    for (auto& [name, of] : TheTable().parameters)
        if (of == group || of == "Master") volume *= parameters.Get(name, 100) / 100;
    return volume;
}
}  // namespace engine

using namespace engine;
// `by` isn't listed, since its keys are values of a group; TheTable gathers them itself.
FIELDS(SoundRule, sounds, per, stops, group, volume, pitch, loop, single, priority)

bool Codec<SoundEvent>::Read(SoundEvent& value, const Json& json, Reading&) {
    if (json.IsText()) value.name = json.RawText();
    return json.IsText();
}
bool Codec<SoundParameter>::Read(SoundParameter& value, const Json& json, Reading&) {
    if (json.IsText()) value.name = json.RawText();
    return json.IsText();
}
bool Codec<SoundSwitch>::Read(SoundSwitch& value, const Json& json, Reading&) {
    return ReadPair(json, value.group, value.value);
}
bool Codec<SoundState>::Read(SoundState& value, const Json& json, Reading&) {
    return ReadPair(json, value.group, value.value);
}
