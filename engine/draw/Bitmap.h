#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

namespace engine {

// A picture in memory: RGBA, 8 bits each, not multiplied by alpha. Row 0 is the lowest,
// as everywhere in drawing; files are turned over when they are read and written.
struct Bitmap {
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;

    Bitmap() = default;
    Bitmap(int width, int height, uint32_t rgba = 0);  // 0xRRGGBBAA

    uint8_t* At(int x, int y) { return &pixels[4 * (size_t(y) * width + x)]; }
    const uint8_t* At(int x, int y) const { return &pixels[4 * (size_t(y) * width + x)]; }

    // What lies outside the picture is left out.
    Bitmap Part(int x, int y, int width, int height) const;
    Bitmap Scaled(int width, int height) const;
    // Shrunk, proportions kept, until neither side exceeds `longest`. Never enlarged.
    Bitmap Fitted(int longest) const;

    // PNG or JPEG, told by content. Throws Error ("picture: …") on anything else, on broken data and on a PNG larger
    // than 8192 on a side; larger JPEGs come smaller.
    static Bitmap Read(std::span<const uint8_t> bytes);
    static Bitmap Load(const std::string& path);
    std::vector<uint8_t> Png() const;
    std::vector<uint8_t> Jpeg(int quality = 94) const;
    // ".jpg" and ".jpeg" write JPEG, every other ending PNG. Missing folders are made.
    void Save(const std::string& path) const;
};

}  // namespace engine
