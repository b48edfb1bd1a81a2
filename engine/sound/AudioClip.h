#pragma once
#include "base/Base.h"
#include "engine/content/Asset.h"

namespace engine {
// A sound in memory, one channel, 44100 samples a second. It is synthesised from a text in content/sounds/ when it is
// first heard.
class AudioClip : public Asset {
public:
    static constexpr int SampleRate = 44100;

    static Ref<AudioClip> Make(const std::string& name, std::vector<float> samples);
    // From a description, see Synth.h. Fails for a broken one.
    static Ref<AudioClip> Make(const std::string& name, const Json& description);

    float Length() const { return length_; }  // seconds
    // The samples when they are ready; else null, and they are being made beside the game.
    std::shared_ptr<const std::vector<float>> Ready() const;

    AudioClip() = default;

private:
    struct Making;
    float length_ = 0;
    mutable std::shared_ptr<Making> making_;
};
}  // namespace engine
