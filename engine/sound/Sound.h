#pragma once
#include "base/Base.h"
#include "engine/scene/SceneObject.h"

namespace engine {
// Short effects and half of the music go by event: code says what happened, the table in content/sounds/events.json
// says what it sounds like, by event, switches of the object and global states.
//
// All four references may be unset: every call on them is accepted then and does nothing. In content they are texts:
// "building_select", "Material/Wood", "Music/Battle", "MusicVolume".
struct SoundEvent {
    std::string name;

    SoundEvent() = default;
    SoundEvent(std::string name) : name(std::move(name)) {}
    SoundEvent(const char* name) : name(name) {}
    bool IsSet() const { return !name.empty(); }
    bool IsValid() const;  // set, and the table knows it
    uint32_t Id() const;   // 0 when unset
    // The playing id, 0 when it isn't valid. Without an object it sounds everywhere alike.
    uint32_t Post(Ptr<const SceneObject> object = nullptr) const;
    bool operator==(const SoundEvent&) const = default;
};

struct SoundSwitch {
    std::string group, value;

    SoundSwitch() = default;
    SoundSwitch(std::string group, std::string value) : group(std::move(group)), value(std::move(value)) {}
    bool IsSet() const { return !value.empty(); }
    bool IsValid() const;
    uint32_t GroupId() const;
    uint32_t Id() const;
    void Set(Ptr<const SceneObject> object) const;
    bool operator==(const SoundSwitch&) const = default;
};

struct SoundState {
    std::string group, value;

    SoundState() = default;
    SoundState(std::string group, std::string value) : group(std::move(group)), value(std::move(value)) {}
    bool IsSet() const { return !value.empty(); }
    bool IsValid() const;
    uint32_t GroupId() const;
    uint32_t Id() const;
    void Set() const;  // for everything that sounds from now on
    bool operator==(const SoundState&) const = default;
};

struct SoundParameter {
    std::string name;

    SoundParameter() = default;
    SoundParameter(std::string name) : name(std::move(name)) {}
    SoundParameter(const char* name) : name(name) {}
    bool IsSet() const { return !name.empty(); }
    bool IsValid() const;
    void Set(float value) const;  // 0 to 100
    float Get() const;
    bool operator==(const SoundParameter&) const = default;
};

// The same by name and number, and what tests read.
class Sound {
public:
    static uint32_t Post(std::string_view event, Ptr<const SceneObject> object = nullptr);
    static void Stop(uint32_t playingId);
    static void StopAll(Ptr<const SceneObject> object = nullptr);
    static bool IsPlaying(uint32_t playingId);

    struct PostRecord {
        std::string event;
        Ref<SceneObject> object;
        uint32_t playingId;
        std::string clip;  // what the table chose; empty: silence
    };
    static const List<PostRecord>& Posts();  // the last 1000
    static void ForgetPosts();

    // The device. Without a sound card, or when a program doesn't start it, everything works in silence.
    static void Start();
    static void Quit();
    static bool HasDevice();
};
}  // namespace engine

template <>
struct Codec<engine::SoundEvent> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::SoundEvent& value, const Json& json, Reading& reading);
    static Json Write(const engine::SoundEvent& value) { return Json(value.name); }
    static void Visit(engine::SoundEvent&, const RefVisitor&) {}
};
template <>
struct Codec<engine::SoundParameter> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::SoundParameter& value, const Json& json, Reading& reading);
    static Json Write(const engine::SoundParameter& value) { return Json(value.name); }
    static void Visit(engine::SoundParameter&, const RefVisitor&) {}
};
template <>
struct Codec<engine::SoundSwitch> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::SoundSwitch& value, const Json& json, Reading& reading);
    static Json Write(const engine::SoundSwitch& value) { return Json(value.group + "/" + value.value); }
    static void Visit(engine::SoundSwitch&, const RefVisitor&) {}
};
template <>
struct Codec<engine::SoundState> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::SoundState& value, const Json& json, Reading& reading);
    static Json Write(const engine::SoundState& value) { return Json(value.group + "/" + value.value); }
    static void Visit(engine::SoundState&, const RefVisitor&) {}
};
