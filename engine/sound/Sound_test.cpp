/*
 * Checks events, sources, described sounds and films by starting them, stepping the app's time and
 * asking what still plays or was recorded. The events, clips and the film used here come from the
 * game's content, so a change there can make these tests fail without a change in code.
 */
#include "engine/sound/Sound.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Synth.h"
#include "engine/sound/VideoPlayer.h"
#include "engine/sound/Voices.h"

using namespace engine;

// Posts and voices are global and outlive a test: posts are cleared before each one, voices and
// the app after it.
struct SoundTest : testing::Test {
    SoundTest() { Sound::ForgetPosts(); }
    ~SoundTest() override {
        Sound::StopAll();
        App::Reset();
    }
};

TEST_F(SoundTest, EventsChooseBySwitchAndStateAndAreRecorded) {
    auto building = SceneObject::Make("building");
    auto part = SceneObject::Make("part", building);
    SoundEvent select("buildingSelectEvent");
    EXPECT_TRUE(select.IsValid());
    uint32_t first = select.Post(part);
    SoundSwitch("Material", "Metal").Set(building);
    uint32_t second = select.Post(part);  // what stands above counts for its parts
    // Both are posted at the same moment, yet the second gets its own voice because its clip
    // differs.
    EXPECT_NE(first, second);
    EXPECT_EQ(Sound::Posts()[0].clip, "select_stone");
    EXPECT_EQ(Sound::Posts()[1].clip, "select_metal");
    EXPECT_EQ(Sound::Posts()[1].object, part);
    Sound::Stop(first);
    EXPECT_FALSE(Sound::IsPlaying(first));
    EXPECT_TRUE(Sound::IsPlaying(second));
    App::StepFor(1);
    EXPECT_FALSE(Sound::IsPlaying(second));

    uint32_t coin = Sound::Post("uiCollectAdd");
    // No time has passed, so the first voice is still within its 0.05 seconds; after the 0.1 below
    // it no longer is.
    EXPECT_EQ(Sound::Post("uiCollectAdd"), coin);  // many at once are heard as one
    App::StepFor(0.1f);
    EXPECT_NE(Sound::Post("uiCollectAdd"), coin);

    uint32_t music = Sound::Post("battleMusicEvent");
    EXPECT_EQ(Sound::Post("battleMusicEvent"), music);  // goes on
    SoundState("Battle", "End").Set();
    App::StepFor(60);
    // The state changed the clip inside the running voice: it loops, and its id is still the one
    // from the first post.
    EXPECT_TRUE(Sound::IsPlaying(music));
    Sound::Post("battleMusicEvent");
    // Posting again joins that voice, so the record shows the clip it was changed to.
    EXPECT_EQ(Sound::Posts().Last().clip, "music_end");
    Sound::Post("homeMusicEvent");
    EXPECT_FALSE(Sound::IsPlaying(music));
}

TEST_F(SoundTest, UnsetReferencesAreAccepted) {
    EXPECT_EQ(SoundEvent().Post(nullptr), 0u);
    SoundSwitch().Set(nullptr);
    SoundState().Set();
    SoundParameter().Set(5);
    EXPECT_FALSE(SoundEvent("nonsense").IsValid() || SoundSwitch("Material", "Air").IsValid() ||
                 SoundEvent().IsValid());
    // An unset event returns before Sound::Post and so leaves no record.
    EXPECT_EQ(Sound::Posts().Count(), 0);
    SoundParameter("MusicVolume").Set(140);
    EXPECT_EQ(SoundParameter("MusicVolume").Get(), 100);
}

TEST_F(SoundTest, SourcesPlayByThemselvesAndFadeWithDistance) {
    auto source = SceneObject::MakeWith<AudioSource>("source");
    // Half a second of silence; only its length matters here.
    source->clip = AudioClip::Make("tone", std::vector<float>(AudioClip::SampleRate / 2));
    source->PlayDelayed(0.2f);
    App::StepFor(0.5f);
    EXPECT_TRUE(source->IsPlaying());
    // 0.5 seconds less the delay of 0.2; the tolerance allows for whole frames.
    EXPECT_NEAR(source->Time(), 0.3f, 0.02f);
    App::StepFor(0.3f);
    // 0.6 seconds after its start the clip of 0.5 is over.
    EXPECT_FALSE(source->IsPlaying());
    source->loop = true;
    source->Play();
    App::StepFor(2);
    EXPECT_TRUE(source->IsPlaying());
    source->Object()->SetActive(false);
    EXPECT_FALSE(source->IsPlaying());

    source->Object()->SetPosition({0, 0, 30});
    source->rollOff = AudioSource::RollOff::Linear;
    source->minDistance = 10;
    source->maxDistance = 50;
    // The distance doesn't count until spatialBlend is raised.
    EXPECT_EQ(source->HeardVolume(), 1);
    source->spatialBlend = 1;
    // At 30, between 10 and 50, a linear fall leaves (50 - 30) / (50 - 10) = 0.5.
    EXPECT_FLOAT_EQ(source->HeardVolume(), 0.5f);
    source->group = AudioMixer::Main()->FindGroup("Music");
    EXPECT_TRUE(AudioMixer::Main()->SetFloat("musicVolume", -144));
    EXPECT_EQ(source->HeardVolume(), 0);
    AudioMixer::Main()->SetFloat("musicVolume", 0);
    EXPECT_FALSE(AudioMixer::Main()->SetFloat("nonsense", 0));
}

// Every sound that ships is readable, audible, not too loud, and every event finds its sounds.
TEST_F(SoundTest, TheGamesOwnSoundsAreGood) {
    for (auto& path : Content::Files("sounds", ".json")) {
        Json json = Content::ReadJson(path);
        if (!json.Has("tones")) continue;
        float peak = 0;
        // A low rate keeps this quick.
        for (float sample : Synth::Read(json).Make(8000)) peak = std::max(peak, std::fabs(sample));
        EXPECT_GT(peak, 0.05f) << path;
        // Make ends with tanh, so a peak can't tell by itself how far the sum went over. 0.98 is
        // reached when the tones add up to about 2.3.
        EXPECT_LT(peak, 0.98f) << path;
    }
    Json table = Content::ReadJson("sounds/events.json");
    for (auto& [name, rule] : table["events"].Members())
        for (auto& [key, sounds] : rule.Members())
            for (auto& sound : sounds.Items())
                EXPECT_TRUE(key == "stops" || !sound.IsText() || Content::Has("sounds/" + sound.Text() + ".json"))
                    << name << " " << sound.Text();
}

// In turn: no tones and so no length, a negative length, one above 300 seconds, a frequency above
// 20000, and a repeat above 300 seconds.
TEST(Synth, RefusesNonsense) {
    for (const char* text : {"{}", R"({"tones": [{"length": -1}]})", R"({"tones": [{"length": 1e9}]})",
                             R"({"tones": [{"from": 1e30}]})", R"({"repeats": 9999, "tones": [{}]})"})
        EXPECT_THROW(Synth::Read(Json::Parse(text)), Error) << text;
}

TEST(VideoPlayer, PreparesPlaysAndEndsOnce) {
    auto player = SceneObject::MakeWith<VideoPlayer>("film");
    std::string told;
    player->OnPrepared.Add([&] { told += "prepared "; });
    player->OnStarted.Add([&] { told += "started "; });
    player->OnEnd.Add([&] { told += "end "; });
    player->OnError.Add([&](Ptr<VideoPlayer>, std::string error) { told += error; });
    player->clip = "startup video";
    player->Play();
    // Play only asks for the film; events are raised on later frames.
    EXPECT_EQ(told, "");
    App::StepFor(3);
    EXPECT_TRUE(player->IsPlaying());
    // 3 seconds are 90 frames at 30 a second, less the little that preparing takes.
    EXPECT_NEAR(double(player->Frame()), 89, 2);
    // The film's voice has no event, so StopAll passes it by, as the count below shows.
    Sound::StopAll();
    App::StepFor(4);
    EXPECT_EQ(told, "prepared started end ");
    EXPECT_EQ(Voices::All().Count(), 1) << "its music plays on while the picture fades";
    told.clear();
    player->Stop();
    EXPECT_TRUE(Voices::All().Empty());
    player->clip = "nothing";
    player->Play();
    App::StepFor(0.1f);
    // Only the error is told: a film that fails to prepare never starts.
    EXPECT_EQ(told, "there is no film nothing");
    App::Reset();
}
