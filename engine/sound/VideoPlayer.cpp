/*
 * Runs a film as a clock that OnFrame moves on, with events at its start and end. Prepare only
 * leaves a mark; OnFrame reads the film's file on a later frame and then starts it if Play was
 * called meanwhile. The sound is a voice of its own, started at the film's time and not ended with
 * it.
 */
#include "engine/sound/VideoPlayer.h"

#include "engine/content/AssetStore.h"
#include "engine/content/Content.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Time.h"
#include "engine/sound/Voices.h"

namespace engine {
constexpr double RemoteLength = 5;

void VideoPlayer::Prepare() {
    if (!prepared_ && !preparing_) preparing_ = 1;
}

void VideoPlayer::Play() {
    if (!prepared_) {
        playWhenReady_ = true;
        return Prepare();
    }
    if (playing_) return;
    // A film that reached its end begins again; a paused one goes on where it was.
    if (time_ >= length_) time_ = 0;
    playing_ = true;
    PlaySound();
    OnStarted.Raise(this);
}

// From where the film is.
void VideoPlayer::PlaySound() {
    Voices::Stop(voice_);
    if (sound_) voice_ = Voices::Start({.clip = sound_, .time = time_, .group = "Music"});
}

void VideoPlayer::Pause() {
    playing_ = playWhenReady_ = false;
    Voices::Stop(voice_);
}

void VideoPlayer::Stop() {
    playing_ = playWhenReady_ = prepared_ = false;
    preparing_ = 0;
    time_ = 0;
    stills_ = nullptr;
    sound_ = nullptr;
    Voices::Stop(voice_);
}

int64_t VideoPlayer::Frame() const { return prepared_ ? int64_t(time_ * FrameRate()) : -1; }
int64_t VideoPlayer::FrameCount() const { return int64_t(length_ * FrameRate()); }
::Rect VideoPlayer::Still() const {
    // With 4 by 4 stills and 3.2 seconds, time 1.1 gives still 5: second column, second row, so x
    // 0.25 and y 0.5, counted from below. At the very end the division gives 16, hence the limit.
    int count = columns_ * rows_, still = length_ > 0 ? std::min(int(time_ / length_ * count), count - 1) : 0;
    float width = 1.0f / float(columns_), height = 1.0f / float(rows_);
    return {float(still % columns_) * width, 1 - float(still / columns_ + 1) * height, width, height};
}

// What the file of a film says.
void VideoPlayer::Read(const std::string& path) {
    Json film = Content::ReadJson(path);
    // Never 0, since Still divides by the length and a loop takes the remainder by it.
    length_ = std::max(film["length"].Double(RemoteLength), 0.1);
    columns_ = std::max(film["columns"].Int(), 1);
    rows_ = std::max(film["rows"].Int(), 1);
    if (film.Has("stills")) stills_ = AssetStore::Get<Texture>(film["stills"].Text());
    if (film.Has("sound")) sound_ = AssetStore::Get<AudioClip>(film["sound"].Text());
}

void VideoPlayer::OnEnabled() {
    if (playOnStart) Play();
}
void VideoPlayer::OnDisabled() { Stop(); }

void VideoPlayer::OnFrame() {
    // The first frame after Prepare only counts from 1 to 2; the second does the work. Callers
    // thus have time to add their handlers.
    if (preparing_ && preparing_++ > 1) {
        preparing_ = 0;
        std::string path = "videos/" + clip + ".json", problem;
        if (clip.empty() && address.empty()) problem = "there is no film to play";
        if (!clip.empty() && !Content::Has(path)) problem = "there is no film " + clip;
        // Stays for a film given only by its address, which has no file here.
        length_ = RemoteLength;
        if (!clip.empty() && problem.empty() && !Guard(path, [&] { Read(path); }))
            problem = "the film " + clip + " can't be read";
        if (!problem.empty()) {
            playWhenReady_ = false;
            return OnError.Raise(this, problem);
        }
        prepared_ = true;
        OnPrepared.Raise(this);
        // A handler of OnPrepared may have called Stop, so prepared_ is asked again; if it called
        // Play, this second call returns at once.
        if (std::exchange(playWhenReady_, false) && prepared_) Play();
        return;
    }
    if (!playing_) return;
    time_ += double(engine::Time::UnscaledDelta()) * speed;
    if (time_ < length_) return;
    // A loop keeps what ran over: 3.25 of 3.2 seconds goes on at 0.05. Otherwise the time rests at
    // the end, where Play recognizes it.
    time_ = loop ? std::fmod(time_, length_) : length_;
    playing_ = loop;
    if (loop) PlaySound();
    // Raised last, so that a handler can call Play or Stop without its effect being overwritten.
    OnEnd.Raise(this);
}
}  // namespace engine

using namespace engine;
FIELDS(VideoPlayer, BASE(Component), clip, address, playOnStart, loop, waitForFirstFrame, speed, target)
OPERATIONS(VideoPlayer, Play, Pause, Stop)
