/*
 * Turns PNG and JPEG bytes into RGBA pixels with the lowest row first and back, and cuts, scales
 * and turns such pictures. Read picks the decoder by the first bytes; each decoder learns the size
 * from the head and has it checked before pixels are allocated. What libpng and libjpeg report
 * while reading leaves as an Error. LoadPhoto chains the steps: load, shrink, then turn as the
 * camera noted.
 */
#include "engine/draw/Bitmap.h"

#include <jpeglib.h>
#include <png.h>

#include <algorithm>
#include <cmath>
#include <csetjmp>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "base/Base.h"
#include "engine/draw/Jpeg.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int MaxSide = 8192;

void CheckSize(uint64_t width, uint64_t height) {
    if (width == 0 || height == 0) throw Error("picture: it is empty");
    if (width > MaxSide || height > MaxSide)
        throw Error("picture: " + std::to_string(width) + " x " + std::to_string(height) + " is too large");
}

// The simplified reader stops at the first damage and says what it met.
Bitmap ReadPng(std::span<const uint8_t> bytes) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    struct Free {
        png_image* png;
        ~Free() { png_image_free(png); }
    } free{&png};
    if (!png_image_begin_read_from_memory(&png, bytes.data(), bytes.size()))
        throw Error(std::string("picture: broken PNG: ") + png.message);
    CheckSize(png.width, png.height);
    // Set between the two calls: the first fills in the file's own format, the second converts to
    // the one found here.
    png.format = PNG_FORMAT_RGBA;
    Bitmap image(int(png.width), int(png.height));
    // The negative stride has libpng fill the buffer from its end: at 13 x 9 the file's top row
    // goes to byte 8 * 52 = 416.
    if (!png_image_finish_read(&png, nullptr, image.pixels.data(), -image.width * 4, nullptr))
        throw Error(std::string("picture: broken PNG: ") + png.message);
    return image;
}

// manager has to stay the first member: libjpeg passes back only its address, and Exit casts that
// to the whole struct. Exit must not return to libjpeg, so it jumps to the setjmp in DecodeJpeg.
struct JpegFailure {
    jpeg_error_mgr manager;
    std::jmp_buf back;
    char message[JMSG_LENGTH_MAX];

    static void Exit(j_common_ptr info) {
        auto* self = reinterpret_cast<JpegFailure*>(info->err);
        info->err->format_message(info, self->message);
        std::longjmp(self->back, 1);
    }
    static void Silent(j_common_ptr, int) {}
};

// No object with a destructor is made between setjmp and the calls that may jump back.
bool DecodeJpeg(std::span<const uint8_t> bytes, Bitmap& image, std::vector<uint8_t>& row, JpegFailure& failure,
                int& width, int& height) {
    jpeg_decompress_struct jpeg{};
    jpeg.err = jpeg_std_error(&failure.manager);
    failure.manager.error_exit = JpegFailure::Exit;
    failure.manager.emit_message = JpegFailure::Silent;
    // Gives 0 at first; an error in a call below comes back here with 1. It stands before
    // jpeg_create_decompress because that may fail too.
    if (setjmp(failure.back)) {
        jpeg_destroy_decompress(&jpeg);
        return false;
    }
    jpeg_create_decompress(&jpeg);
    jpeg_mem_src(&jpeg, bytes.data(), bytes.size());
    jpeg_read_header(&jpeg, TRUE);
    // Photos may be larger than any texture: they are read at a half, a quarter or an eighth.
    while (std::max(jpeg.image_width, jpeg.image_height) > MaxSide * jpeg.scale_denom && jpeg.scale_denom < 8)
        jpeg.scale_denom *= 2;
    // Applies the scale chosen above: 12000 x 9000 exceeds 8192 but not 16384, so it comes out as
    // 6000 x 4500.
    jpeg_calc_output_dimensions(&jpeg);
    width = int(jpeg.output_width);
    height = int(jpeg.output_height);
    if (image.pixels.empty()) {  // first pass: the size only
        jpeg_destroy_decompress(&jpeg);
        return true;
    }
    jpeg.out_color_space = jpeg.num_components == 1 ? JCS_GRAYSCALE : JCS_RGB;
    if (jpeg.jpeg_color_space == JCS_CMYK || jpeg.jpeg_color_space == JCS_YCCK) jpeg.out_color_space = JCS_CMYK;
    jpeg_start_decompress(&jpeg);
    int channels = jpeg.output_components;
    uint8_t* line = row.data();
    while (jpeg.output_scanline < jpeg.output_height) {
        // Taken before the read, which advances output_scanline. Of 17 rows the first goes to y =
        // 16.
        int y = height - 1 - int(jpeg.output_scanline);
        jpeg_read_scanlines(&jpeg, &line, 1);
        uint8_t* to = &image.pixels[size_t(y) * width * 4];
        for (int x = 0; x < width; x++, to += 4) {
            const uint8_t* from = line + size_t(x) * channels;
            // Four channels count as inverted ink, 255 being none: colour 200 with black 128 gives
            // 200 * 128 / 255 = 100.
            for (int c = 0; c < 3; c++)
                to[c] = channels == 1 ? from[0] : channels == 4 ? uint8_t(from[c] * from[3] / 255) : from[c];
            to[3] = 255;
        }
    }
    jpeg_finish_decompress(&jpeg);
    jpeg_destroy_decompress(&jpeg);
    return true;
}

// The first pass only measures. Image and row are then allocated here, outside the function with
// setjmp, so a jump skips no destructor.
Bitmap ReadJpeg(std::span<const uint8_t> bytes) {
    JpegFailure failure;
    Bitmap image;
    std::vector<uint8_t> row;
    int width = 0, height = 0;
    bool ok = DecodeJpeg(bytes, image, row, failure, width, height);
    if (ok) {
        CheckSize(width, height);
        image = Bitmap(width, height);
        row.resize(size_t(width) * 4);
        ok = DecodeJpeg(bytes, image, row, failure, width, height);
    }
    if (!ok) throw Error(std::string("picture: broken JPEG: ") + failure.message);
    return image;
}

bool IsJpeg(std::span<const uint8_t> bytes) {
    return bytes.size() > 3 && bytes[0] == 0xFF && bytes[1] == 0xD8 && bytes[2] == 0xFF;
}

}  // namespace

// Sets width and height as ReadJpeg would deliver them, after any shrinking, and leaves the pixels
// alone. Bytes that can't be read as JPEG change nothing.
void ReadJpegSize(std::span<const uint8_t> bytes, Bitmap& image) {
    JpegFailure failure;
    Bitmap none;
    std::vector<uint8_t> row;
    int width = 0, height = 0;
    if (!IsJpeg(bytes) || !DecodeJpeg(bytes, none, row, failure, width, height)) return;
    CheckSize(width, height);
    image.width = width;
    image.height = height;
}

Bitmap::Bitmap(int width, int height, uint32_t rgba)
    : width(width), height(height), pixels(size_t(width) * height * 4) {
    if (rgba == 0) return;
    // Shifts keep the order R, G, B, A whatever the machine's byte order: 0x3366AAFF becomes 33 66
    // AA FF.
    const uint8_t pixel[4] = {uint8_t(rgba >> 24), uint8_t(rgba >> 16), uint8_t(rgba >> 8), uint8_t(rgba)};
    for (size_t i = 0; i < pixels.size(); i += 4) std::memcpy(&pixels[i], pixel, 4);
}

Bitmap Bitmap::Part(int x, int y, int w, int h) const {
    // The ends are clamped, not moved: x = -3 with w = 5 keeps columns 0 and 1. The sums are 64
    // bits wide so that a huge w can't overflow, and a negative one gives an empty part.
    int x0 = std::clamp(x, 0, width), y0 = std::clamp(y, 0, height);
    int x1 = int(std::clamp<int64_t>(int64_t(x) + w, x0, width)),
        y1 = int(std::clamp<int64_t>(int64_t(y) + h, y0, height));
    Bitmap part(x1 - x0, y1 - y0);
    if (part.width > 0)
        for (int row = 0; row < part.height; row++)
            std::memcpy(part.At(0, row), At(x0, y0 + row), size_t(part.width) * 4);
    return part;
}

// Each new pixel is the mean of the area it covers, weighted by alpha; enlarging repeats pixels.
Bitmap Bitmap::Scaled(int w, int h) const {
    if (w <= 0 || h <= 0 || width == 0 || height == 0) return Bitmap();
    Bitmap scaled(w, h);
    for (int y = 0; y < h; y++) {
        // Covers source rows y0 to y1 - 1, at least one. Shrinking 5 rows to 2 takes 0-1 and 2-4;
        // enlarging 2 to 5 takes 0, 0, 0, 1, 1.
        int y0 = int(int64_t(y) * height / h), y1 = std::max(y0 + 1, int(int64_t(y + 1) * height / h));
        for (int x = 0; x < w; x++) {
            int x0 = int(int64_t(x) * width / w), x1 = std::max(x0 + 1, int(int64_t(x + 1) * width / w));
            uint64_t sum[4] = {};
            for (int v = y0; v < y1; v++)
                for (int u = x0; u < x1; u++) {
                    // Weighting keeps hidden colours out: opaque red beside a clear black pixel
                    // stays 255 red at alpha 127, where a plain mean would darken it.
                    const uint8_t* p = At(u, v);
                    for (int c = 0; c < 3; c++) sum[c] += uint64_t(p[c]) * p[3];
                    sum[3] += p[3];
                }
            uint8_t* to = scaled.At(x, y);
            for (int c = 0; c < 3; c++) to[c] = sum[3] ? uint8_t((sum[c] + sum[3] / 2) / sum[3]) : 0;
            to[3] = uint8_t(sum[3] / (uint64_t(y1 - y0) * (x1 - x0)));
        }
    }
    return scaled;
}

Bitmap Bitmap::Fitted(int longest) const {
    int side = std::max(width, height);
    if (side <= longest || longest <= 0) return *this;
    // 4000 x 3000 at 1000 gives 1000 x 750. For 5000 x 2 the short side would come to 0 and Scaled
    // would return an empty picture, hence the 1.
    return Scaled(std::max(1, int(int64_t(width) * longest / side)),
                  std::max(1, int(int64_t(height) * longest / side)));
}

Bitmap Bitmap::Read(std::span<const uint8_t> bytes) {
    static const uint8_t png[] = {0x89, 'P', 'N', 'G'};
    if (bytes.size() > 8 && std::equal(png, png + 4, bytes.begin())) return ReadPng(bytes);
    if (IsJpeg(bytes)) return ReadJpeg(bytes);
    throw Error("picture: neither PNG nor JPEG");
}

Bitmap Bitmap::Load(const std::string& path) {
    auto bytes = Files::Open(path);
    if (!bytes) throw Error("picture: no file " + path);
    try {
        return Read({reinterpret_cast<const uint8_t*>(bytes->data()), bytes->size()});
    } catch (const Error& error) {
        throw Error(path + ": " + error.what());
    }
}

// Cameras turn no pixels, they note how they were held: by how many quarters the picture has to be turned to the right.
static int QuartersToTurn(std::string_view photo) {
    // The length is given because the text contains zeros.
    constexpr std::string_view head("Exif\0\0", 6);
    size_t start = photo.substr(0, 65536).find(head);
    if (start == photo.npos) return 0;
    photo.remove_prefix(start + head.size());
    bool isBigEndian = photo.starts_with("MM");
    // Bytes beyond the end count as 0, so offsets from a damaged file read nothing outside it.
    auto number = [&](size_t at, size_t size) {
        size_t value = 0;
        for (size_t i = 0; i < size && at + i < photo.size(); i++)
            value |= size_t(uint8_t(photo[at + i])) << 8 * (isBigEndian ? size - 1 - i : i);
        return value;
    };
    constexpr size_t Orientation = 0x112;
    // Byte 4 holds the offset of the directory: a count of two bytes, then entries of 12. With
    // offset 8 the count is at 8 and the first entry at 10.
    size_t entry = number(4, 4) + 2;
    for (size_t left = number(entry - 2, 2); left > 0; left--, entry += 12)
        if (number(entry, 2) == Orientation) {
            size_t held = number(entry + 8, 2);
            // Mirrored and unknown positions stay unturned.
            return held == 6 ? 1 : held == 3 ? 2 : held == 8 ? 3 : 0;
        }
    return 0;
}
static Bitmap TurnedRight(const Bitmap& picture) {
    // The sides swap. As row 0 is the lowest, the lower left pixel goes to the upper left: in a
    // picture 3 wide, (0, 0) moves to (0, 2).
    Bitmap turned(picture.height, picture.width);
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) std::memcpy(turned.At(y, picture.width - 1 - x), picture.At(x, y), 4);
    return turned;
}
Bitmap LoadPhoto(const std::string& path, int longest) {
    Bitmap photo = Bitmap::Load(path).Fitted(longest);
    // Bitmap doesn't keep the camera's note, so the file is read again.
    for (int left = QuartersToTurn(Files::Read(path)); left > 0; left--) photo = TurnedRight(photo);
    return photo;
}

std::vector<uint8_t> Bitmap::Png() const {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = uint32_t(width);
    png.height = uint32_t(height);
    png.format = PNG_FORMAT_RGBA;
    // This is an upper bound, so one write is enough; it then sets size to the real length.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::vector<uint8_t> bytes(size);
    if (!png_image_write_to_memory(&png, bytes.data(), &size, 0, pixels.data(), -width * 4, nullptr))
        throw Error(std::string("picture: not written: ") + png.message);
    bytes.resize(size);
    return bytes;
}

std::vector<uint8_t> Bitmap::Jpeg(int quality) const {
    // libjpeg's standard error handler ends the process, so an empty picture has to be refused
    // before.
    if (width <= 0 || height <= 0) throw Error("picture: it is empty");
    std::vector<uint8_t> row(size_t(width) * 3), bytes;
    // libjpeg allocates this buffer and may replace it as it grows; it is final after
    // jpeg_finish_compress and has to be freed here.
    unsigned char* buffer = nullptr;
    unsigned long size = 0;
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    jpeg_mem_dest(&jpeg, &buffer, &size);
    jpeg.image_width = JDIMENSION(width);
    jpeg.image_height = JDIMENSION(height);
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    jpeg_set_defaults(&jpeg);
    jpeg_set_quality(&jpeg, std::clamp(quality, 1, 100), TRUE);
    jpeg_start_compress(&jpeg, TRUE);
    for (int y = height - 1; y >= 0; y--) {
        for (int x = 0; x < width; x++) std::memcpy(&row[size_t(x) * 3], At(x, y), 3);
        uint8_t* line = row.data();
        jpeg_write_scanlines(&jpeg, &line, 1);
    }
    jpeg_finish_compress(&jpeg);
    bytes.assign(buffer, buffer + size);
    jpeg_destroy_compress(&jpeg);
    free(buffer);
    return bytes;
}

void Bitmap::Save(const std::string& path) const {
    std::filesystem::path file(path);
    if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
    bool jpeg = file.extension() == ".jpg" || file.extension() == ".jpeg";
    // Encoded before the file is opened, so a failure here leaves an old file as it was.
    std::vector<uint8_t> bytes = jpeg ? Jpeg() : Png();
    std::ofstream out(path, std::ios::binary);
    out.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
    if (!out) throw Error("picture: not written: " + path);
}

}  // namespace engine
