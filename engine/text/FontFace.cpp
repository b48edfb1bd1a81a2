#include "engine/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ft.h>
#include <hb-ot.h>

#include <algorithm>

#include "base/Base.h"

namespace engine {
namespace {

FT_Library Library() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw Error("fonts can't be drawn");
        return made;
    }();
    return library;
}

}  // namespace

FontFace::FontFace(const std::string& path, int index) {
    if (FT_New_Face(Library(), path.c_str(), index, &face)) throw Error("font: no font in " + path);
    unitsPerEm = face->units_per_EM ? float(face->units_per_EM) : 1000.f;
    FT_Set_Pixel_Sizes(face, 0, GlyphAtlas::Em);
    hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
    hb_face_t* shapes = hb_face_create(blob, unsigned(index));
    shaper = hb_font_create(shapes);
    hb_ot_font_set_funcs(shaper);
    hb_face_destroy(shapes);
    hb_blob_destroy(blob);
}

FontFace::~FontFace() {
    hb_font_destroy(shaper);
    FT_Done_Face(face);
}

namespace {

// The squared distance of each cell to the nearest cell that counts as zero, along one row or column.
void Nearest(float* line, int step, int count, std::vector<float>& f, std::vector<int>& v, std::vector<float>& z) {
    for (int i = 0; i < count; i++) f[size_t(i)] = line[i * step];
    int k = 0;
    v[0] = 0;
    z[0] = -1e20f;
    z[1] = 1e20f;
    for (int q = 1; q < count; q++) {
        float s;
        do {
            int r = v[size_t(k)];
            s = (f[size_t(q)] - f[size_t(r)] + float(q * q - r * r)) / float(2 * (q - r));
        } while (s <= z[size_t(k)] && --k >= 0);
        k++;
        v[size_t(k)] = q;
        z[size_t(k)] = s;
        z[size_t(k) + 1] = 1e20f;
    }
    for (int q = 0, i = 0; q < count; q++) {
        while (z[size_t(i) + 1] < float(q)) i++;
        int r = v[size_t(i)];
        line[q * step] = f[size_t(r)] + float((q - r) * (q - r));
    }
}

void Distances(std::vector<float>& grid, int width, int height) {
    size_t longest = size_t(std::max(width, height)) + 2;
    std::vector<float> f(longest), z(longest);
    std::vector<int> v(longest);
    for (int x = 0; x < width; x++) Nearest(&grid[size_t(x)], width, height, f, v, z);
    for (int y = 0; y < height; y++) Nearest(&grid[size_t(y) * size_t(width)], 1, width, f, v, z);
}

}  // namespace

const GlyphPicture& FontFace::Picture(uint32_t glyph) {
    auto found = pictures.find(glyph);
    if (found != pictures.end()) return found->second;
    GlyphPicture& picture = pictures[glyph];
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return picture;
    if (face->glyph->format != FT_GLYPH_FORMAT_OUTLINE || FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL))
        return picture;
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    constexpr int Spread = GlyphAtlas::Spread;
    int inner = int(bitmap.width), rows = int(bitmap.rows), width = inner + 2 * Spread, height = rows + 2 * Spread;
    if (inner == 0 || rows == 0 || width >= GlyphAtlas::Size || height >= GlyphAtlas::Size) return picture;

    // Half-covered pixels tell where between two pixels the outline runs.
    constexpr float Far = 1e10f;
    std::vector<float> outside(size_t(width) * size_t(height), Far), inside(size_t(width) * size_t(height), 0);
    for (int y = 0; y < rows; y++)
        for (int x = 0; x < inner; x++) {
            uint8_t cover = bitmap.buffer[y * bitmap.pitch + x];
            size_t i = size_t(y + Spread) * size_t(width) + size_t(x + Spread);
            if (cover == 0) continue;
            float d = 0.5f - float(cover) / 255;
            outside[i] = cover == 255 || d <= 0 ? 0 : d * d;
            inside[i] = cover == 255 ? Far : d < 0 ? d * d : 0;
        }
    Distances(outside, width, height);
    Distances(inside, width, height);
    picture = GlyphAtlas::Get().Place(width, height);
    picture.left = float(face->glyph->bitmap_left - Spread);
    picture.top = float(face->glyph->bitmap_top + Spread);
    for (int y = 0; y < height; y++) {
        uint8_t* to = GlyphAtlas::Get().At(picture.layer, picture.x, picture.y + y);
        for (int x = 0; x < width; x++) {
            size_t i = size_t(y) * size_t(width) + size_t(x);
            float d = std::sqrt(inside[i]) - std::sqrt(outside[i]);
            to[x] = uint8_t(std::clamp(127.5f + d * 127.5f / Spread, 0.f, 255.f));
        }
    }
    return picture;
}

GlyphAtlas& GlyphAtlas::Get() {
    static GlyphAtlas atlas;
    return atlas;
}

// Pictures stand in rows as high as their highest member, with an empty pixel between them.
GlyphPicture GlyphAtlas::Place(int width, int height) {
    if (x_ + width + 1 > Size) x_ = 0, y_ += row_, row_ = 0;
    if (layers_.empty() || y_ + height + 1 > Size) {
        layers_.emplace_back(size_t(Size) * Size);
        versions_.push_back(0);
        x_ = y_ = row_ = 0;
    }
    GlyphPicture place;
    place.x = uint16_t(x_);
    place.y = uint16_t(y_);
    place.width = uint16_t(width);
    place.height = uint16_t(height);
    place.layer = uint16_t(layers_.size() - 1);
    versions_.back()++;
    x_ += width + 1;
    row_ = std::max(row_, height + 1);
    return place;
}

}  // namespace engine
