#pragma once
#include <cstdint>
#include <span>

namespace engine {
struct Bitmap;

// Of the right size and without pixels. Anything but a JPEG, and a broken one, leaves it as it is.
void ReadJpegSize(std::span<const uint8_t> bytes, Bitmap& image);
}  // namespace engine
