#pragma once
#include "base/Base.h"
#include "engine/content/Asset.h"
#include "engine/sound/Recording.h"

namespace engine {
// A sound that can be played. It is made from a text in content/sounds/ when it is first heard: an effect by Synth.h,
// music by Score.h.
class AudioClip : public Asset {
public:
    static constexpr int SampleRate = Recording::Rate;

    static Ref<AudioClip> Make(const std::string& name, const std::vector<float>& samples);
    // From a description. Fails for a broken one.
    static Ref<AudioClip> Make(const std::string& name, const Json& description);

    float Length() const { return length_; }   // seconds
    bool Repeats() const { return repeats_; }  // goes round without a seam
    // The samples when they are ready; else null, and they are being made beside the game. Of music, which is large,
    // only what was heard last is kept.
    std::shared_ptr<const Recording> Ready() const;

    AudioClip() = default;

private:
    struct Making;
    float length_ = 0;
    bool repeats_ = false;
    mutable std::shared_ptr<Making> making_;
};
}  // namespace engine
