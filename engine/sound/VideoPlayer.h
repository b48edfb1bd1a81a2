#pragma once
#include "base/Base.h"
#include "engine/scene/SceneObject.h"

namespace engine {
class AudioClip;
class RenderTexture;
class Texture;

// Plays a film. Here a film is its length, some stills and music, or none (content/videos/<name>.json); the calls, the
// events and their times are those of a real one, so whatever waits for the end goes on.
//
//     { "length": 3.2, "stills": "videos/ability-8000.jpg", "columns": 4, "rows": 4, "sound": "music_film" }
//
// The sound may be longer than the film: it plays on until the player is stopped.
class VideoPlayer : public Component {
public:
    std::string clip;     // below content/videos/
    std::string address;  // of a remote film, when no clip is given
    bool playOnStart = false, loop = false;
    bool waitForFirstFrame = true;
    float speed = 1;
    Ref<RenderTexture> target;

    Event<Ptr<VideoPlayer>> OnPrepared, OnStarted, OnEnd;  // OnEnd also at the end of each loop
    Event<Ptr<VideoPlayer>, std::string> OnError;

    void Prepare();  // OnPrepared or OnError on a later frame
    void Play();     // prepares first when needed
    void Pause();
    void Stop();
    bool IsPlaying() const { return playing_; }
    double Time() const { return time_; }
    double Length() const { return length_; }  // 0 before it is prepared
    int64_t Frame() const;                     // -1 before it is prepared
    int64_t FrameCount() const;
    float FrameRate() const { return 30; }
    Ptr<Texture> Stills() const { return stills_; }  // all in one picture, the first one at the top left
    ::Rect Still() const;                            // the present one's part of it

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void Read(const std::string& path);
    void PlaySound();

    double time_ = 0, length_ = 0;
    int preparing_ = 0;
    Ref<Texture> stills_;
    Ref<AudioClip> sound_;
    uint32_t voice_ = 0;
    int columns_ = 1, rows_ = 1;
    bool prepared_ = false, playing_ = false, playWhenReady_ = false;
};
}  // namespace engine
