/*
 * Serves a drawn picture from the content folder, or else a PNG plate computed from the name. A
 * path with other signs or "..", a missing file and an empty one all end at the plate, so a caller
 * gets a picture unless encoding fails, which throws.
 */
#include "server/core/Pictures.h"

#include <png.h>

#include <fstream>

#include "base/Base.h"
#include "base/Digest.h"

std::string Pictures::Find(const std::string& content, const std::string& path) {
    static constexpr std::string_view signs = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_./";
    if (path.find_first_not_of(signs) == path.npos && path.find("..") == path.npos) {
        std::ifstream file(content + "/renders/" + path, std::ios::binary);
        if (std::string picture(std::istreambuf_iterator<char>(file), {}); !picture.empty()) return picture;
    }
    return Plate(path);
}

std::string Pictures::Plate(const std::string& name) {
    static constexpr int size = 128, frame = 8, corner = 20;
    uint32_t mix = Crc32(name);
    // Three digits of the checksum in base 120 (14400 = 120 * 120) give channels from 90 to 209.
    // The gradient adds at most 32, so 241 is the highest and no byte overflows.
    uint8_t color[3] = {uint8_t(90 + mix % 120), uint8_t(90 + mix / 120 % 120), uint8_t(90 + mix / 14400 % 120)};
    std::vector<uint8_t> pixels(size * size * 4);
    for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++) {
            // How far from the edge, with round corners.
            float dx = float(std::max({corner - x, x - (size - 1 - corner), 0}));
            float dy = float(std::max({corner - y, y - (size - 1 - corner), 0}));
            // At the pixel (0, 0) this is 20 - 28.3, below zero and thus transparent.
            float inside = corner - std::sqrt(dx * dx + dy * dy);
            int edge = std::min({x, y, size - 1 - x, size - 1 - y});
            bool isFrame = std::min(inside, float(edge)) < frame;
            uint8_t* pixel = &pixels[size_t(y * size + x) * 4];
            for (int i = 0; i < 3; i++) pixel[i] = isFrame ? color[i] / 2 : uint8_t(color[i] + (size - y) / 4);
            pixel[3] = uint8_t(Clamp(inside, 0, 1) * 255);
        }
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = image.height = size;
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;  // anybody may ask for any name
    png_alloc_size_t length = pixels.size() + 4096;
    std::string file(length, '\0');
    // `length` goes in as the buffer's size and comes back as the bytes written, hence the resize.
    if (!png_image_write_to_memory(&image, file.data(), &length, 0, pixels.data(), 0, nullptr))
        throw Error(image.message);
    file.resize(length);
    return file;
}
