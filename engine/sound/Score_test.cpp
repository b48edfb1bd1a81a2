/*
 * Checks how scores are read and how they sound. Small scores given as text test frequencies,
 * length, silence and refusals; then each piece of music in the sounds folder is rendered and
 * measured. Everything is rendered at 8000 frames a second, and the measuring counts on left and
 * right samples taking turns.
 */
#include "engine/sound/Score.h"

#include <gtest/gtest.h>

#include "engine/content/Content.h"

using namespace engine;

constexpr int Rate = 8000;

static float LoudestOf(const Recording& sound, float from, float to) {
    int loudest = 0;
    for (size_t i = size_t(from * Rate) * 2; i < std::min(size_t(to * Rate) * 2, sound.samples.size()); i++)
        loudest = std::max(loudest, std::abs(int(sound.samples[i])));
    return float(loudest) / 32768;
}

TEST(Score, PlaysWhatIsWritten) {
    EXPECT_FLOAT_EQ(Score::Frequency("A4"), 440);
    EXPECT_NEAR(Score::Frequency("C4"), 261.63f, 0.01f);
    EXPECT_FLOAT_EQ(Score::Frequency("Bb3"), Score::Frequency("A#3"));
    // Four bars of two seconds: a bar of music, a silent one, the same again.
    Score score = Score::Read(Json::Parse(R"({"tempo": 120, "form": "A A", "hall": 0, "chords": {"A": "C F-G7"},
        "lines": [{"instrument": "Flute", "notes": "r 1+2+3 E5 - . . . ."}]})"));
    // Two parts of two bars are 16 beats of half a second. The first four words fill a bar, the
    // four dots the next.
    EXPECT_FLOAT_EQ(score.Length(), 8);
    Recording sound = score.Make(Rate);
    EXPECT_EQ(sound.Frames(), 8u * Rate);
    for (float bar : {0.f, 4.f}) {
        EXPECT_GT(LoudestOf(sound, bar + 0.1f, bar + 1.9f), 0.1f);
        // Begins 0.3 seconds late to let the last note die away; with a hall of 0 no echo follows.
        EXPECT_LT(LoudestOf(sound, bar + 2.3f, bar + 3.9f), 0.01f);
    }
}

TEST(Score, RefusesNonsense) {
    // In order: no chords, no notes, an unknown kind of chord, instrument and note, and a form
    // beyond 300 seconds, as a bar lasts 12 at tempo 20.
    for (const char* text :
         {R"({"lines": []})", R"({"chords": "C", "lines": []})", R"({"chords": "Cx", "lines": []})",
          R"({"chords": "C", "lines": [{"instrument": "Saxhorn", "notes": "r"}]})",
          R"({"chords": "C", "lines": [{"instrument": "Flute", "notes": "H9"}]})",
          R"({"chords": "C", "tempo": 20, "form": "A A A A A A A A A A A A A A A A A A A A A A A A A A A A A A",
              "lines": [{"instrument": "Flute", "notes": "r"}]})"})
        EXPECT_THROW(Score::Read(Json::Parse(text)), Error) << text;
}

// All pieces are equally loud, leave room for effects, and begin again without a click.
TEST(Score, TheGamesOwnMusicIsGood) {
    int pieces = 0;
    for (auto& path : Content::Files("sounds", ".json")) {
        Json json = Content::ReadJson(path);
        if (!json.Has("lines")) continue;
        pieces++;
        Score score = Score::Read(json);
        Recording sound = score.Make(Rate);
        double power = 0;
        int peak = 0, step = 0;
        for (size_t i = 2; i < sound.samples.size(); i++) {
            power += double(sound.samples[i]) * sound.samples[i];
            peak = std::max(peak, std::abs(int(sound.samples[i])));
            step = std::max(step, std::abs(sound.samples[i] - sound.samples[i - 2]));
        }
        float loud = float(std::sqrt(power / double(sound.samples.size()))) / 32768;
        EXPECT_GT(loud, 0.05f) << path;
        EXPECT_LT(loud, 0.2f) << path;
        EXPECT_LT(peak, 29500) << path;
        // From the last left sample back to the first it may be no further than the biggest step
        // inside the piece.
        EXPECT_LE(std::abs(sound.samples[0] - sound.samples[sound.samples.size() - 2]), step) << path;
        EXPECT_TRUE(!score.Repeats() || score.Length() >= 60) << path;
    }
    // Without this, an empty folder would pass.
    EXPECT_GT(pieces, 20);
}
