// Feeds a fuzz target with random changes of its samples for some seconds:
//     build/fuzz/Json_fuzz [--seconds 5] [--seed 1] [sample files or folders …]
// The input of a crash or hang is kept in out/fuzz/; look at it again with `build/fuzz/Json_fuzz FILE --once`.
#include <fcntl.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <random>
#include <sstream>
#include <string>
#include <vector>

#include "base/Log.h"

// Runs one process that first gives the target each sample as it is, then randomly changed copies
// until the time is up. Samples come from the command line, from the target itself or from a
// built-in fallback. The current input sits in a global, so that the signal handler can write it
// out when the target crashes or the alarm goes off. Only a signal counts as a failure; the
// target's return value is ignored.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size);
// A target may offer texts to start from; the list ends with a null.
extern "C" __attribute__((weak)) const char* const* FuzzSamples();

namespace fs = std::filesystem;

static std::string input;
// Filled before the handlers are installed, so the handler needs no formatting or allocation to
// find its file.
static char lastPath[4096];

// Restores the default action and raises the signal again, so the process still ends by the
// original signal and its caller sees the failure.
static void KeepInput(int signal) {
    int file = open(lastPath, O_WRONLY | O_CREAT | O_TRUNC, 0644);
    if (file >= 0 && write(file, input.data(), input.size()) >= 0) close(file);
    const char text[] = "the failing input is kept below out/fuzz/\n";
    if (write(2, text, sizeof text - 1) < 0) _exit(3);
    std::signal(signal, SIG_DFL);
    std::raise(signal);
}

static void Change(std::string& text, const std::vector<std::string>& samples, std::mt19937& random) {
    // Gives 0 to end - 1, and 0 for an empty range, which avoids a division by zero.
    auto below = [&](size_t end) { return end ? random() % end : 0; };
    static const char* const words[] = {
        "{",     "}",    "[",   "]",    "\"", ":", ",",   "-1", "0",   "99999999999999999999",
        "1e999", "null", "\\u", "\xff", "\n", " ", "../", "%s", "NaN", "true"};
    for (size_t changes = 1 + below(6); changes > 0; changes--) {
        // May equal the size, which insert and erase accept; the cases that index a byte check for
        // it.
        size_t at = below(text.size() + 1);
        switch (below(6)) {
            case 0:
                if (at < text.size()) text[at] = char(random());
                break;
            case 1:
                text.erase(at, 1 + below(16));
                break;
            case 2:
                text.insert(at, words[below(std::size(words))]);
                break;
            case 3: {
                std::string part = text.substr(below(text.size() + 1), below(64));
                text.insert(at, part);
                break;
            }
            case 4: {
                // Needs at least one sample, which main ensures.
                const std::string& other = samples[below(samples.size())];
                text.insert(at, other.substr(below(other.size() + 1), below(200)));
                break;
            }
            default:
                // Flips a single bit: with bit 5, 'A' (0x41) becomes 'a' (0x61).
                if (at < text.size()) text[at] = char(text[at] ^ (1 << below(8)));
        }
        // Repeated insertions could otherwise grow the text and slow down each run.
        if (text.size() > 100000) text.resize(100000);
    }
}

int main(int count, char** words) {
    double seconds = 5;
    unsigned seed = std::random_device()();
    bool once = false;
    std::vector<std::string> samples;
    auto read = [&](const fs::path& path) {
        std::ifstream file(path, std::ios::binary);
        std::ostringstream text;
        text << file.rdbuf();
        samples.push_back(text.str());
    };
    for (int i = 1; i < count; i++) {
        std::string word = words[i];
        if (word == "--seconds" && i + 1 < count)
            seconds = std::atof(words[++i]);
        else if (word == "--seed" && i + 1 < count)
            seed = unsigned(std::atoll(words[++i]));
        else if (word == "--once")
            once = true;
        else if (fs::is_directory(word)) {
            for (auto& entry : fs::recursive_directory_iterator(word))
                if (entry.is_regular_file()) read(entry.path());
        } else
            read(word);
    }
    // The weak symbol's address is null when the target doesn't define it.
    if (FuzzSamples)
        for (auto* sample = FuzzSamples(); *sample; sample++) samples.push_back(*sample);
    if (samples.empty()) samples.push_back("{\"a\":[1,2.5,\"x\",null,true]}");

    std::string name = fs::path(words[0]).filename().string();
    fs::create_directories("out/fuzz");
    std::snprintf(lastPath, sizeof lastPath, "out/fuzz/%s.last", name.c_str());
    for (int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGILL, SIGBUS, SIGALRM}) std::signal(signal, KeepInput);
    Log::SetPrinted(Log::Level(9));

    std::mt19937 random(seed);
    std::printf("%s: seed %u, %zu samples\n", name.c_str(), seed, samples.size());
    // A crash by signal would lose buffered output, and with it the seed needed to repeat the run.
    std::fflush(stdout);
    long runs = 0;
    auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    // The first pass ignores the clock: with 3 samples, runs 0 to 2 take them unchanged and run 3
    // is the first changed one. With --once it ends there.
    for (; runs < long(samples.size()) || (!once && std::chrono::steady_clock::now() < end); runs++) {
        bool fresh = runs < long(samples.size());
        input = samples[fresh ? size_t(runs) : random() % samples.size()];
        if (!fresh) Change(input, samples, random);
        alarm(10);  // an input that takes longer hangs
        LLVMFuzzerTestOneInput(reinterpret_cast<const uint8_t*>(input.data()), input.size());
        alarm(0);
    }
    std::printf("%s: %ld inputs, no failure\n", name.c_str(), runs);
}
