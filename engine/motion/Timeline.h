#pragma once
#include "base/Base.h"
#include "engine/content/DataAsset.h"
#include "engine/scene/EventList.h"
#include "engine/scene/SceneObject.h"

namespace engine {
// Moves one field along time. The target is below the animated object: a path ("Body/Arm") or just a name; empty:
// itself. The field is "position", "rotation" (Euler degrees), "scale", "active", or a component's: "UIImage.color".
struct ClipMove {
    std::string target, field;
    // Each key: [time, value]; a value is a number, a list of numbers, a colour, a bool or a text.
    Json keys;
    bool smooth = true;  // false: each value holds until the next key
};

// Calls an operation by name on whichever component of the animated object knows it, with none or one constant.
struct ClipEvent {
    float at = 0;
    std::string call;
    Json with;
};

// What moves and what happens over some seconds. A clip without moves still fires its events.
class AnimationClip : public DataAsset {
public:
    float length = 1;
    bool loop = false;
    List<ClipMove> moves;
    List<ClipEvent> events;

    // Writes all moves at that time, weight 0 to 1 over what is there. A looping clip goes on from its beginning.
    void Apply(Ptr<SceneObject> object, float time, float weight = 1) const;
    // Fires what lies after `from` up to `to`, with time 0 when from is below 0. Counts through loops.
    void Fire(Ptr<SceneObject> object, float from, float to) const;
    void Changed() { tracks_.reset(); }  // after changing the moves by code

    struct Track;

private:
    const std::vector<Track>& Tracks() const;
    mutable std::shared_ptr<std::vector<Track>> tracks_;  // the moves, made ready when first needed
};

// Plays one clip after the other, without a controller.
class Timeline : public Component {
public:
    List<Ref<AnimationClip>> clips;  // the first is the default
    bool playOnStart = true;
    bool unscaled = false;
    float speed = 1;
    EventList ended;  // a clip that doesn't loop reached its end

    void Play();                      // the default, from its beginning
    void PlayClip(std::string name);  // by the clip's name; an unknown one is a log line
    void Play(Ptr<AnimationClip> clip);
    void Stop();
    void Pause() { paused_ = true; }
    void Resume() { paused_ = false; }
    bool IsPlaying() const { return playing_ && !paused_; }
    Ptr<AnimationClip> Clip() const { return clip_; }
    float Time() const { return time_; }
    void SetTime(float time);  // shows that moment, fires nothing
    float Length() const { return clip_ ? clip_->length : 0; }

    void OnEnabled() override;
    void OnDisabled() override;
    void Advance(float seconds);  // by hand; the frame loop does it for the enabled ones

private:
    Ref<AnimationClip> clip_;
    float time_ = 0;
    bool playing_ = false, paused_ = false, fresh_ = false;
};
}  // namespace engine
