#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

namespace engine {
// A sound in memory: 44100 frames a second, of one sample each or of two, left and right.
struct Recording {
    static constexpr int Rate = 44100;

    std::vector<int16_t> samples;
    int channels = 1;

    size_t Frames() const { return samples.size() / size_t(channels); }
    float Seconds() const { return float(Frames()) / Rate; }
};
}  // namespace engine
