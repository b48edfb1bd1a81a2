/*
 * Plays animation clips on a scene object and the objects below it. A frame step calls Advance on
 * the enabled timelines; it moves the time on, lets the clip write its values with Apply and then
 * sends the events passed on the way with Fire. The clip turns its moves into sorted tracks at the
 * first use and keeps them. Transform values are set directly, while other fields are looked up by
 * name through the type information of the components.
 */
#include "engine/motion/Timeline.h"

#include <set>

#include "base/Log.h"
#include "engine/content/AssetStore.h"
#include "engine/scene/App.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Time.h"
#include "engine/ui/UIRect.h"

namespace engine {
// One move, made ready for quick reading.
struct AnimationClip::Track {
    enum Kind { Position, Rotation, Scale, Active, Member } kind = Member;
    struct Key {
        float time = 0;
        float values[4] = {};
        int count = 0;  // 0: only the whole value below can be written
        Json value;
    };
    std::string target, component, member;
    std::vector<Key> keys;
    bool smooth = true;
};

// A key is a pair of time and value. Numbers, bools, lists and colors written with # also become
// up to four floats that can be blended; anything else keeps count 0 and is written as it stands.
static void ReadKey(const Json& json, AnimationClip::Track::Key& key) {
    key.time = json[0].Float();
    key.value = json[1];
    Color color;
    if (key.value.IsNumber() || key.value.IsBool()) {
        key.values[0] = key.value.IsBool() ? key.value.Bool() : key.value.Float();
        key.count = 1;
    } else if (key.value.IsList()) {
        key.count = std::min(key.value.Count(), 4);
        for (int i = 0; i < key.count; i++) key.values[i] = key.value[i].Float();
    } else if (StartsWith(key.value.RawText(), "#") && Color::TryParse(key.value.RawText(), color)) {
        // Relies on the four parts of a color lying one behind the other, starting with r.
        std::copy(&color.r, &color.r + 4, key.values);
        key.count = 4;
    }
}

const std::vector<AnimationClip::Track>& AnimationClip::Tracks() const {
    // Built once: changes to moves have no effect as long as tracks_ is set.
    if (tracks_) return *tracks_;
    tracks_ = std::make_shared<std::vector<Track>>();
    for (auto& move : moves) {
        Track track;
        track.target = move.target;
        track.smooth = move.smooth;
        for (auto& key : move.keys.Items()) ReadKey(key, track.keys.emplace_back());
        // Apply reads the first key without asking, so a track without keys must not get in.
        if (track.keys.empty()) continue;
        // Apply searches forward and needs the keys in order of time. Keys with the same time keep
        // their order, so two at 1.0 make a jump to the second value.
        std::stable_sort(track.keys.begin(), track.keys.end(), [](auto& a, auto& b) { return a.time < b.time; });
        static const std::pair<const char*, Track::Kind> own[] = {{"position", Track::Position},
                                                                  {"rotation", Track::Rotation},
                                                                  {"scale", Track::Scale},
                                                                  {"active", Track::Active}};
        for (auto& [name, kind] : own)
            if (move.field == name) track.kind = kind;
        size_t dot = move.field.find('.');
        if (track.kind == Track::Member) {
            if (dot == std::string::npos) {
                Log::Error("the clip " + name + " moves an unknown field " + move.field);
                continue;
            }
            // Split at the first dot: "Light.color" becomes the component Light and the member
            // color.
            track.component = move.field.substr(0, dot);
            track.member = move.field.substr(dot + 1);
        }
        tracks_->push_back(std::move(track));
    }
    return *tracks_;
}

// The field's own place in the component, and its type.
static void* FindMember(Ptr<Component> component, const std::string& member, const ValueType*& type) {
    const TypeInfo* info = FindType(typeid(*component));
    void* record = info ? CastTo(*info->type, component) : nullptr;
    // Climbs from the actual type to its bases. The record has to be converted before info moves
    // up, because toBase belongs to the lower type, and the offsets of a base count from its own
    // part of the object.
    for (; record; record = info->base ? info->toBase(record) : nullptr, info = info->base)
        for (auto field = info->fields; field && field->name; field++)
            if (!field->base && (member == field->name || member == field->key)) {
                type = field->type;
                return static_cast<char*>(record) + field->offset;
            }
    return nullptr;
}

static void WriteMember(Ptr<SceneObject> object, const std::string& component, const std::string& member,
                        const float* values, int count, const Json& whole, float weight) {
    const TypeInfo* wanted = FindType(component);
    for (auto* part : object->Components()) {
        const TypeInfo* own = FindType(typeid(*part));
        // Components derived from the wanted type fit too. The first that fits is the one written
        // to; the search ends there, whether it has the member or not.
        if (!wanted || !own || !own->IsBelow(*wanted->type)) continue;
        const ValueType* type = nullptr;
        void* place = FindMember(part, member, type);
        if (!place) return;
        // A single float is blended in place, and this is where weight counts. Other values go
        // through JSON and are written in full.
        if (type->kind == FieldKind::Real && count == 1 && type->Type() == typeid(float)) {
            auto& value = *static_cast<float*>(place);
            value = LerpFree(value, values[0], weight);
        } else {
            Json json = whole;
            // Several numbers are written as a list of the blended values. Bools and values
            // without numbers stay as the key holds them, so they change at the key and not in
            // between.
            if (count > 1) {
                json = Json::List();
                for (int i = 0; i < count; i++) json.Add(Json(values[i]));
            } else if (count == 1 && !whole.IsBool()) {
                json = Json(values[0]);
            }
            Reading reading;
            type->Read(place, json, reading);
        }
        if (type->Type() != typeid(Color)) part->OnFieldsWritten();
        if (Ptr<UIRect> rect = object->Rect()) rect->Redraw();
        return;
    }
}

void AnimationClip::Apply(Ptr<SceneObject> object, float time, float weight) const {
    if (!object || weight <= 0) return;
    // The timeline hands over its running time, which goes on growing in a loop: 5 seconds in a
    // clip of length 2 are read at 1.
    if (loop && length > 0) time = Repeat(time, length);
    for (auto& track : Tracks()) {
        // Without a target the object itself moves; a name with a slash is taken as a path,
        // another is looked for below. A track whose target isn't found is skipped, and the others
        // still apply.
        Ptr<SceneObject> target = track.target.empty()          ? object
                                  : Contains(track.target, "/") ? object->FindChild(track.target)
                                                                : object->FindBelow(track.target);
        if (!target) continue;
        // Counts the keys that are already reached. With keys at 0, 1 and 2 and a time of 1.5 this
        // gives 2, so the value lies halfway between the second and the third key. Before the
        // first key and from the last one on, both ends are the same key.
        size_t next = 0;
        while (next < track.keys.size() && track.keys[next].time <= time) next++;
        auto& from = track.keys[next ? next - 1 : 0];
        auto& to = track.keys[std::min(next, track.keys.size() - 1)];
        // Tracks that aren't smooth, and values without numbers, hold the earlier key until the
        // next is reached.
        float part = track.smooth && from.count ? InverseLerp(from.time, to.time, time) : 0;
        float values[4];
        for (int i = 0; i < 4; i++) values[i] = LerpFree(from.values[i], to.values[i], part);
        Vector3 vector{values[0], values[1], values[2]};
        switch (track.kind) {
            case Track::Position:
                // With a weight below 1 the blend starts from what the object has now, so applying
                // it again brings the object closer to the clip.
                target->SetLocalPosition(weight < 1 ? Lerp(target->LocalPosition(), vector, weight) : vector);
                break;
            case Track::Rotation: {
                Quaternion turn = Quaternion::Euler(vector);
                target->SetLocalRotation(weight < 1 ? Slerp(target->LocalRotation(), turn, weight) : turn);
                break;
            }
            case Track::Scale:
                // One number scales all three axes alike.
                if (from.count == 1) vector = {values[0], values[0], values[0]};
                target->SetLocalScale(weight < 1 ? Lerp(target->LocalScale(), vector, weight) : vector);
                break;
            case Track::Active:
                // Taken from the earlier key, as there is nothing between on and off.
                target->SetActive(from.values[0] != 0);
                break;
            case Track::Member:
                WriteMember(target, track.component, track.member, values, from.count, from.value, weight);
                break;
        }
    }
}

// Sends the events after from and up to to, so that neighbouring steps share none. When time runs
// backwards, no event falls into that span.
void AnimationClip::Fire(Ptr<SceneObject> object, float from, float to) const {
    if (events.Empty()) return;
    struct Due {
        float at;
        std::string call;
        Json with;
    };
    std::vector<Due> due;  // what it calls may end this clip
    int first = 0, last = 0;
    if (loop && length > 0) {
        // In a loop the times count on over the rounds. With length 2 and a step from 1.9 to 2.1,
        // the rounds 0 and 1 are searched, and an event at 0 is due at 2. The limit keeps a huge
        // step or a tiny length from searching without end.
        first = int(std::max(from, 0.0f) / length);
        last = std::min(int(to / length), first + 1000);
    }
    for (int round = first; round <= last; round++)
        for (auto& event : events) {
            float at = float(round) * length + event.at;
            if (at > from && at <= to) due.push_back({at, event.call, event.with});
        }
    // Events may stand in the clip in any order, but are sent by time; those due at the same time
    // keep the order of the clip.
    std::stable_sort(due.begin(), due.end(), [](const Due& a, const Due& b) { return a.at < b.at; });
    Ref<SceneObject> target = object;
    std::string clip = name;
    for (auto& event : due) {
        // Asked before each event, since the one before may have destroyed the object.
        if (!target || !target->IsAlive()) return;
        if (target->Send(event.call, {event.with, nullptr})) continue;
        static std::set<std::string> missed;
        // Each pair of clip and call is reported once, or a looping clip would fill the log.
        if (missed.insert(clip + "/" + event.call).second)
            Log::Debug("the clip " + clip + " calls " + event.call + ", which nothing on " + target->name + " knows");
    }
}

// ---- Timeline -----------------------------------------------------------------------------------------------------

static std::vector<Timeline*> timelines;
AT_START {
    AssetStore::AddFolder(typeid(AnimationClip), "animations");
    App::AddStep(FrameStep::Animators, [] {
        // Events and ended handlers can switch timelines on and off during this walk. New ones are
        // added at the end, and those switched off become null until the walk is over.
        for (size_t i = 0; i < timelines.size(); i++)
            if (Ptr<Timeline> timeline = timelines[i])
                Guard("a timeline",
                      [=] { timeline->Advance(timeline->unscaled ? Time::UnscaledDelta() : Time::Delta()); });
        std::erase(timelines, nullptr);
    });
};

void Timeline::OnEnabled() {
    timelines.push_back(this);
    if (playOnStart) Play();
}

void Timeline::OnDisabled() {
    std::replace(timelines.begin(), timelines.end(), this, static_cast<Timeline*>(nullptr));
    playing_ = false;
}

void Timeline::Play() {
    if (!clips.Empty()) Play(clips[0]);
}

void Timeline::PlayClip(std::string name) {
    // The timeline's own clips come first; an asset of that name is looked up when none of them
    // fits.
    for (auto& clip : clips)
        if (clip && clip->name == name) return Play(clip);
    if (auto clip = As<AnimationClip>(Ref<Referable>(Templates::FindAsset(name, typeid(AnimationClip)))))
        return Play(clip);
    Log::Warning(Object()->name + " has no clip " + name);
}

void Timeline::Play(Ptr<AnimationClip> clip) {
    clip_ = clip;
    time_ = 0;
    // fresh_ marks that no step was taken yet. A null clip ends the playing.
    fresh_ = playing_ = clip != nullptr;
    paused_ = false;
}

void Timeline::Stop() { playing_ = false; }

void Timeline::SetTime(float time) {
    time_ = time;
    // Jumping shows the clip at that time without sending events; those up to that time, even one
    // at 0, are passed over.
    fresh_ = false;
    if (clip_) clip_->Apply(Object(), time_);
}

void Timeline::Advance(float seconds) {
    if (!IsPlaying() || !clip_) return;
    Ptr<AnimationClip> clip = clip_;
    // Events must lie after this time to be sent, so a fresh clip starts from -1 to include those
    // at 0.
    float before = fresh_ ? -1 : time_;
    fresh_ = false;
    time_ += seconds * speed;
    bool over = !clip->loop && time_ >= clip->length;
    if (over) {
        // Held at the length, so that the last pose is exact and events at the very end are still
        // sent.
        time_ = clip->length;
        // Cleared before the events go out, so that one of them can start a clip again without
        // being overruled here.
        playing_ = false;
    }
    clip->Apply(Object(), time_);
    // An event may destroy this timeline, so self is asked before ended is touched. The clip is
    // applied first, so what the events call finds the new pose.
    Ref<Timeline> self = this;
    clip->Fire(Object(), before, time_);
    if (over && self) ended.Run();
}
}  // namespace engine

using namespace engine;
FIELDS(ClipMove, target, field, keys, smooth)
FIELDS(ClipEvent, at, call, with)
FIELDS(AnimationClip, BASE(DataAsset), length, loop, moves, events)
FIELDS(Timeline, BASE(Component), clips, playOnStart, unscaled, speed, ended)
OPERATIONS(Timeline, PlayClip, Stop, Pause, Resume)
