/*
 * Opens font files and turns their glyphs into distance fields in an atlas that all fonts share.
 * Picture measures a glyph on first request, reserves its place and puts it in the queue, so a
 * layout knows every position before anything is drawn. DrawWaiting later works through the queue
 * in batches: FreeType renders the letters in turn, then Draw makes their fields in parallel. The
 * rows touched add up in each layer until TakeChanges hands them out and resets them.
 */
#include "engine/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <hb-ft.h>
#include <hb-ot.h>

#include <algorithm>
#include <chrono>
#include <cstring>

#include "base/Base.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

FT_Library Library() {
    // If this throws, the static stays unset and the next font tries again.
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw Error("fonts can't be drawn");
        return made;
    }();
    return library;
}

}  // namespace

// FreeType and HarfBuzz both read the file's bytes in place, so `file` has to live as long as
// `face` and `shaper`.
FontFace::FontFace(const std::string& path, int index) : file(Files::Open(path)) {
    if (!file || FT_New_Memory_Face(Library(), reinterpret_cast<const FT_Byte*>(file->data()), FT_Long(file->size()),
                                    index, &face))
        throw Error("font: no font in " + path);
    unitsPerEm = face->units_per_EM ? float(face->units_per_EM) : 1000.f;
    FT_Set_Pixel_Sizes(face, 0, GlyphAtlas::Em);
    hb_blob_t* blob = hb_blob_create(file->data(), unsigned(file->size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
    hb_face_t* shapes = hb_face_create(blob, unsigned(index));
    shaper = hb_font_create(shapes);
    // With HarfBuzz's own functions advances come in font units, whatever pixel size FreeType has;
    // users divide by unitsPerEm.
    hb_ot_font_set_funcs(shaper);
    // The shaper holds the face and the face holds the blob, so only the references of this
    // constructor end here.
    hb_face_destroy(shapes);
    hb_blob_destroy(blob);
}

FontFace::~FontFace() {
    // First of all, because waiting letters point to this face and DrawWaiting would follow them.
    GlyphAtlas::Get().Forget(*this);
    hb_font_destroy(shaper);
    FT_Done_Face(face);
}

namespace {

// The squared distance of each cell to the nearest cell that counts as zero, along one row or column.
void Nearest(float* line, int step, int count, std::vector<float>& f, std::vector<int>& v, std::vector<float>& z) {
    // Every cell is the foot of a parabola f[q] + (x - q)², and the result is the lowest curve at
    // each x. `v` keeps the cells whose parabola is lowest somewhere, `z` the borders between
    // them. The line is copied first, as the last loop overwrites it.
    for (int i = 0; i < count; i++) f[size_t(i)] = line[i * step];
    int k = 0;
    v[0] = 0;
    z[0] = -1e20f;
    z[1] = 1e20f;
    for (int q = 1; q < count; q++) {
        float s;
        do {
            int r = v[size_t(k)];
            // Where the two parabolas cross. Zeros in cells 0 and 3 cross at 9 / 6 = 1.5, so cells
            // 0 and 1 belong to the first and 2 and 3 to the second. A crossing at or before the
            // last border means that r is never lowest, and it goes.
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

// Squared distances add up over the axes, so columns and then rows give the exact distance in the
// plane. The two spare cells are for `z`, which needs one border more than there are cells.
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
    // Entered before it is measured: a glyph without an outline stays there with width 0 and isn't
    // loaded again.
    GlyphPicture& picture = pictures[glyph];
    constexpr int Spread = GlyphAtlas::Spread, Em = GlyphAtlas::Em;
    FT_BBox box;
    if (face->num_glyphs > 20000 && hb_font_get_glyph_h_advance(shaper, glyph) == int(unitsPerEm)) {
        // Chinese letters come by the hundred and fill a square, so that nobody needs to look at each.
        box = {0, FT_Pos(-0.16f * Em * 64), Em * 64, FT_Pos(0.92f * Em * 64)};
    } else {
        if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) ||
            face->glyph->format != FT_GLYPH_FORMAT_OUTLINE)
            return picture;
        FT_Outline_Get_CBox(&face->glyph->outline, &box);
    }
    // FreeType counts in 64ths of a pixel; low edges are rounded down and high ones up. The fixed
    // box above runs from -8 to 45, which is 53 high, or 65 with the spread on both sides.
    int left = int(box.xMin >> 6), right = int((box.xMax + 63) >> 6), low = int(box.yMin >> 6),
        high = int((box.yMax + 63) >> 6), width = right - left + 2 * Spread, height = high - low + 2 * Spread;
    if (right <= left || high <= low || width >= GlyphAtlas::Size || height >= GlyphAtlas::Size) return picture;
    picture = GlyphAtlas::Get().Place(width, height);
    picture.left = float(left - Spread);
    picture.top = float(high + Spread);
    GlyphAtlas::Get().Wait(*this, glyph, picture);
    return picture;
}

void GlyphAtlas::Wait(FontFace& face, uint32_t glyph, const GlyphPicture& place) {
    waiting_.push_back({&face, glyph, place, {}});
}

void GlyphAtlas::Forget(FontFace& face) {
    std::erase_if(waiting_, [&](const Waiting& letter) { return letter.face == &face; });
}

void GlyphAtlas::DrawWaiting(double seconds) {
    using Clock = std::chrono::steady_clock;
    auto start = Clock::now();
    size_t done = 0;
    // The time is looked at between batches only, so a call may overrun by up to eight letters.
    while (done < waiting_.size() && std::chrono::duration<double>(Clock::now() - start).count() < seconds) {
        // A font draws one letter after the other; the rest is done side by side.
        size_t count = std::min<size_t>(waiting_.size() - done, 8);
        for (size_t i = done; i < done + count; i++) {
            Waiting& letter = waiting_[i];
            FT_Face face = letter.face->face;
            if (FT_Load_Glyph(face, letter.glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) ||
                FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL))
                continue;
            const FT_Bitmap& bitmap = face->glyph->bitmap;
            int width = letter.place.width - 2 * Spread, height = letter.place.height - 2 * Spread;
            letter.cover.resize(size_t(width) * size_t(height));
            // Where the bitmap begins inside the place without its spread. The loops clip it,
            // since a letter may reach beyond the fixed box that Picture assumed for it.
            int right = face->glyph->bitmap_left - int(letter.place.left) - Spread,
                down = int(letter.place.top) - Spread - face->glyph->bitmap_top;
            for (int y = std::max(down, 0); y < std::min(height, down + int(bitmap.rows)); y++)
                for (int x = std::max(right, 0); x < std::min(width, right + int(bitmap.width)); x++)
                    letter.cover[size_t(y) * size_t(width) + size_t(x)] =
                        bitmap.buffer[(y - down) * bitmap.pitch + x - right];
        }
        // Each letter writes only to its own rectangle, so they don't disturb each other.
        ParallelFor(int(count), [&](int i) { Draw(waiting_[done + size_t(i)]); });
        for (size_t i = done; i < done + count; i++) {
            const GlyphPicture& place = waiting_[i].place;
            LayerPixels& layer = layers_[place.layer];
            // Equal bounds mean an untouched layer; its row 0 mustn't widen the range.
            bool isFirst = layer.low == layer.high;
            layer.low = isFirst ? place.y : std::min<int>(layer.low, place.y);
            layer.high = std::max<int>(layer.high, place.y + place.height);
        }
        done += count;
    }
    waiting_.erase(waiting_.begin(), waiting_.begin() + long(done));
}

void GlyphAtlas::Draw(const Waiting& letter) {
    if (letter.cover.empty()) return;
    int width = letter.place.width, height = letter.place.height, inner = width - 2 * Spread;
    // Half-covered pixels tell where between two pixels the outline runs.
    constexpr float Far = 1e10f;
    std::vector<float> outside(size_t(width) * size_t(height), Far), inside(size_t(width) * size_t(height), 0);
    for (size_t k = 0; k < letter.cover.size(); k++) {
        uint8_t cover = letter.cover[k];
        size_t i = (k / size_t(inner) + Spread) * size_t(width) + k % size_t(inner) + Spread;
        if (cover == 0) continue;
        // Coverage becomes the distance to the outline: 64 of 255 lies about 0.25 pixels outside,
        // 191 as far inside. An empty pixel keeps its first values, far from the letter and 0 from
        // the outside.
        float d = 0.5f - float(cover) / 255;
        outside[i] = cover == 255 || d <= 0 ? 0 : d * d;
        inside[i] = cover == 255 ? Far : d < 0 ? d * d : 0;
    }
    Distances(outside, width, height);
    Distances(inside, width, height);
    for (int y = 0; y < height; y++) {
        uint8_t* to = &layers_[letter.place.layer].pixels[size_t(letter.place.y + y) * Size + letter.place.x];
        for (int x = 0; x < width; x++) {
            size_t i = size_t(y) * size_t(width) + size_t(x);
            float d = std::sqrt(inside[i]) - std::sqrt(outside[i]);
            // The outline gives 127.5, three pixels inside give 191, and six or more outside give
            // 0.
            to[x] = uint8_t(std::clamp(127.5f + d * 127.5f / Spread, 0.f, 255.f));
        }
    }
}

// Reading also resets the range, so the caller has to use the rows now; they aren't reported
// again.
bool GlyphAtlas::TakeChanges(int layer, int& low, int& high) {
    LayerPixels& own = layers_[size_t(layer)];
    low = std::exchange(own.low, 0);
    high = std::exchange(own.high, 0);
    return high > low;
}

GlyphAtlas& GlyphAtlas::Get() {
    static GlyphAtlas& atlas = *new GlyphAtlas;  // fonts still ask for it while the program ends
    return atlas;
}

// Pictures stand in rows as high as their highest member, with an empty pixel between them.
GlyphPicture GlyphAtlas::Place(int width, int height) {
    // The row is ended before the layer is tested, since that moves y_. Picture lets only sizes
    // below Size through, so an empty layer has room for any of them.
    if (x_ + width + 1 > Size) x_ = 0, y_ += row_, row_ = 0;
    if (layers_.empty() || y_ + height + 1 > Size) {
        layers_.push_back({std::vector<uint8_t>(size_t(Size) * Size)});
        x_ = y_ = row_ = 0;
    }
    GlyphPicture place;
    place.x = uint16_t(x_);
    place.y = uint16_t(y_);
    place.width = uint16_t(width);
    place.height = uint16_t(height);
    place.layer = uint16_t(layers_.size() - 1);
    x_ += width + 1;
    row_ = std::max(row_, height + 1);
    return place;
}

}  // namespace engine
