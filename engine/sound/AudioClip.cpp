/*
 * Makes clips from samples or from a JSON description and hands out their recording once it is
 * ready. For a description, Make works out the length and keeps a recipe; Ready starts it on
 * another thread and gives null until a later call finds it done. Music loses its recording once
 * three other pieces were heard after it, while effects keep theirs. FindClip, added at start,
 * lets references name a clip by its key.
 */
#include "engine/sound/AudioClip.h"

#include <future>
#include <map>

#include "engine/content/Content.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Score.h"
#include "engine/sound/Synth.h"

namespace engine {
struct AudioClip::Making {
    // Kept after use, because music whose recording was dropped is made again from it.
    std::function<Recording()> make;
    bool isMusic = false;
    std::shared_ptr<const Recording> recording;
    std::future<std::shared_ptr<const Recording>> later;
};

static Recording Record(const std::vector<float>& samples) {
    Recording recording;
    recording.samples.reserve(samples.size());
    // Without the clamp, 1.2 would pass the range of int16_t. 1 gives 32767 and 0.5 gives 16383.
    for (float sample : samples) recording.samples.push_back(int16_t(Clamp(sample, -1, 1) * 32767));
    return recording;
}

Ref<AudioClip> AudioClip::Make(const std::string& name, const std::vector<float>& samples) {
    auto clip = Asset::Create<AudioClip>();
    clip->name = name;
    clip->length_ = float(samples.size()) / SampleRate;
    clip->making_ = std::make_shared<Making>();
    clip->making_->recording = std::make_shared<const Recording>(Record(samples));
    return clip;
}

Ref<AudioClip> AudioClip::Make(const std::string& name, const Json& description) {
    auto making = std::make_shared<Making>();
    float length;
    bool repeats;
    making->isMusic = description.Has("lines");
    if (making->isMusic) {
        Score score = Score::Read(description);
        length = score.Length();
        repeats = score.Repeats();
        // Moves the score away, so its length and repeats must be read before.
        making->make = [score = std::move(score)] { return score.Make(); };
    } else {
        Synth synth = Synth::Read(description);
        length = synth.length;
        repeats = synth.repeats;
        making->make = [synth = std::move(synth)] { return Record(synth.Make(SampleRate)); };
    }
    auto clip = Asset::Create<AudioClip>();
    clip->name = name;
    clip->length_ = length;
    clip->repeats_ = repeats;
    clip->making_ = std::move(making);
    return clip;
}

std::shared_ptr<const Recording> AudioClip::Ready() const {
    if (!making_) return nullptr;
    if (making_->isMusic) {
        constexpr int Kept = 3;
        static List<std::shared_ptr<Making>> heard;  // the last one was heard last
        if (heard.Empty() || heard.Last() != making_) {
            heard.Remove(making_);
            heard.Add(making_);
            if (heard.Count() > Kept) {
                heard[0]->recording = nullptr;  // who still plays it holds it
                heard.RemoveAt(0);
            }
        }
    }
    if (making_->recording) return making_->recording;
    // Not valid means not started yet or already fetched, since get() empties the future.
    if (!making_->later.valid())
        making_->later = std::async(std::launch::async,
                                    [make = making_->make] { return std::make_shared<const Recording>(make()); });
    // A wait of zero just asks, so the game doesn't stall. If the recipe threw, get() throws it
    // here.
    if (making_->later.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
        making_->recording = making_->later.get();
    return making_->recording;
}

// content/sounds/<key>.json
static Ptr<Referable> FindClip(const std::string& key, const std::type_info& wanted) {
    if (wanted != typeid(AudioClip)) return nullptr;
    static std::map<std::string, Ref<AudioClip>> known;
    auto place = known.find(key);
    if (place != known.end()) return place->second;
    std::string path = "sounds/" + key + ".json";
    if (!Content::Has(path)) return nullptr;
    // The entry is made before the clip, so a broken description leaves null and isn't read again.
    Ref<AudioClip>& clip = known[key];
    Guard(path, [&] { clip = AudioClip::Make(key, Content::ReadJson(path)); });
    return clip;
}
AT_START { Templates::AddAssetSource(FindClip); };
}  // namespace engine
