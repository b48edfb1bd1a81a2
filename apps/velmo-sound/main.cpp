/*
 * Makes sounds from their descriptions in the content and writes each as a WAV file, with a line
 * about its length and the time it took. Without names on the command line, it looks for all
 * descriptions that can be played. The exit code is the number of sounds that failed.
 */
#include <cstdio>
#include <thread>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "engine/sound/AudioClip.h"

using namespace engine;

static const char* const help = R"(Writes sounds and music into out/sounds/, as files that any player opens.

velmo-sound                   all of content/sounds/
velmo-sound music_home coin   these
)";

// Puts a header of 44 bytes before the samples, which take two bytes each. The first size counts
// everything after itself, hence the 36: 2000 samples in two channels make 4000 bytes of data, a
// first size of 4036 and a frame of 4 bytes.
static std::string WaveFile(const Recording& sound) {
    // Copies the lowest bytes as they lie in memory, which suits WAV's order on little-endian
    // machines.
    auto number = [](uint32_t value, int bytes) { return std::string(reinterpret_cast<char*>(&value), size_t(bytes)); };
    uint32_t size = uint32_t(sound.samples.size() * 2), frame = uint32_t(sound.channels * 2);
    return "RIFF" + number(size + 36, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) +
           number(uint32_t(sound.channels), 2) + number(Recording::Rate, 4) + number(Recording::Rate * frame, 4) +
           number(frame, 2) + number(16, 2) + "data" + number(size, 4) +
           std::string(reinterpret_cast<const char*>(sound.samples.data()), size);
}

int main(int count, char** words) {
    List<std::string> names;
    for (int i = 1; i < count; i++) names.Add(words[i]);
    if (names.Contains("--help")) {
        std::printf("%s", help);
        return 0;
    }
    // Only descriptions with lines or tones are taken. The name is cut out of the path:
    // sounds/coin.json has 16 characters, so 4 are kept after the first 7, which leaves coin.
    if (names.Empty())
        for (auto& file : Content::Files("sounds", ".json"))
            if (Json json = Content::ReadJson(file); json.Has("lines") || json.Has("tones"))
                names.Add(file.substr(7, file.size() - 12));
    int failed = 0;
    for (auto& name : names) {
        // Each sound is guarded by itself, so that a failure is counted and the next name still
        // gets its turn.
        bool isMade = Guard(name, [&] {
            auto clip = AudioClip::Make(name, Content::ReadJson("sounds/" + name + ".json"));
            // The clip may not be ready when Make returns, so this asks again every millisecond
            // until there is a recording.
            double from = Time::RealNow();
            while (!clip->Ready()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
            double took = Time::RealNow() - from;
            Files::Write("out/sounds/" + name + ".wav", WaveFile(*clip->Ready()));
            std::printf("%-28s %6.1f s, made in %4.0f ms\n", name.c_str(), double(clip->Length()), took * 1000);
        });
        if (!isMade) failed++;
    }
    return failed;
}
