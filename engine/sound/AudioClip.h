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

    float Length() const;  // seconds; known without synthesising
    const std::vector<float>& Samples() const;

    AudioClip() = default;

private:
    Json description_;
    float length_ = 0;
    mutable std::vector<float> samples_;
    mutable bool ready_ = false;
};
}  // namespace engine
