#include "engine/sound/AudioClip.h"

#include <future>
#include <map>

#include "engine/content/Content.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Synth.h"

namespace engine {
struct AudioClip::Making {
    Synth synth;
    std::shared_ptr<const std::vector<float>> samples;
    std::future<std::shared_ptr<const std::vector<float>>> later;
};

Ref<AudioClip> AudioClip::Make(const std::string& name, std::vector<float> samples) {
    auto clip = Asset::Create<AudioClip>();
    clip->name = name;
    clip->length_ = float(samples.size()) / SampleRate;
    clip->making_ = std::make_shared<Making>();
    clip->making_->samples = std::make_shared<const std::vector<float>>(std::move(samples));
    return clip;
}

Ref<AudioClip> AudioClip::Make(const std::string& name, const Json& description) {
    Synth synth = Synth::Read(description);
    auto clip = Asset::Create<AudioClip>();
    clip->name = name;
    clip->length_ = synth.length;
    clip->making_ = std::make_shared<Making>();
    clip->making_->synth = std::move(synth);
    return clip;
}

std::shared_ptr<const std::vector<float>> AudioClip::Ready() const {
    if (!making_ || making_->samples) return making_ ? making_->samples : nullptr;
    if (!making_->later.valid())
        making_->later = std::async(std::launch::async, [synth = making_->synth] {
            return std::make_shared<const std::vector<float>>(synth.Make(SampleRate));
        });
    if (making_->later.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
        making_->samples = making_->later.get();
    return making_->samples;
}

// content/sounds/<key>.json
static Ptr<Referable> FindClip(const std::string& key, const std::type_info& wanted) {
    if (wanted != typeid(AudioClip)) return nullptr;
    static std::map<std::string, Ref<AudioClip>> known;
    auto place = known.find(key);
    if (place != known.end()) return place->second;
    std::string path = "sounds/" + key + ".json";
    if (!Content::Has(path)) return nullptr;
    Ref<AudioClip>& clip = known[key];
    Guard(path, [&] { clip = AudioClip::Make(key, Content::ReadJson(path)); });
    return clip;
}
AT_START { Templates::AddAssetSource(FindClip); };
}  // namespace engine
