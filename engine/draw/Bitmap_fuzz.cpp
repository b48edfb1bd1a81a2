#include "base/Base.h"
#include "engine/draw/Bitmap.h"

extern "C" const char* const* FuzzSamples() {
    static const char* samples[] = {"@ab1", "Aab1cd2", "Bab1", "Cab1", nullptr};  // PNG and JPEG, whole and cut off
    return samples;
}

// Each three bytes of the input change one byte of a good picture: the readers get past its head that way.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    static const std::vector<uint8_t> good[2] = {engine::Bitmap(13, 9, 0x3366AAFF).Png(),
                                                 engine::Bitmap(21, 17, 0x88AA33FF).Jpeg(80)};
    if (size == 0) return 0;
    std::vector<uint8_t> bytes = good[data[0] & 1];
    for (size_t i = 1; i + 2 < size; i += 3) bytes[(data[i] * 256u + data[i + 1]) % bytes.size()] = data[i + 2];
    if (data[0] & 2) bytes.resize(bytes.size() * data[0] / 256);
    try {
        engine::Bitmap picture = engine::Bitmap::Read(bytes);
        if (picture.pixels.size() != size_t(picture.width) * size_t(picture.height) * 4) std::abort();
    } catch (const Error&) {
    }
    return 0;
}
