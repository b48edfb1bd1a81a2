#pragma once
#include <cstdint>
#include <span>
#include <string>

namespace engine {
struct Bitmap;

// From a camera: fitted, and upright however it was held.
Bitmap LoadPhoto(const std::string& path, int longest);

// Of the right size and without pixels. Anything but a JPEG, and a broken one, leaves it as it is.
void ReadJpegSize(std::span<const uint8_t> bytes, Bitmap& image);
}  // namespace engine
