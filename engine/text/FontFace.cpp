#include "engine/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MODULE_H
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
        FT_Int spread = GlyphAtlas::Spread;
        FT_Property_Set(made, "sdf", "spread", &spread);
        FT_Property_Set(made, "bsdf", "spread", &spread);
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

const GlyphPicture& FontFace::Picture(uint32_t glyph) {
    auto found = pictures.find(glyph);
    if (found != pictures.end()) return found->second;
    GlyphPicture& picture = pictures[glyph];
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return picture;
    if (face->glyph->format != FT_GLYPH_FORMAT_OUTLINE || face->glyph->outline.n_points == 0) return picture;
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_SDF)) return picture;
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    int width = std::min(int(bitmap.width), GlyphAtlas::Size - 2),
        height = std::min(int(bitmap.rows), GlyphAtlas::Size - 2);
    picture = GlyphAtlas::Get().Place(width, height);
    picture.left = float(face->glyph->bitmap_left);
    picture.top = float(face->glyph->bitmap_top);
    for (int y = 0; y < height; y++)
        std::copy_n(bitmap.buffer + ptrdiff_t(y) * bitmap.pitch, width,
                    GlyphAtlas::Get().At(picture.layer, picture.x, picture.y + y));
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
