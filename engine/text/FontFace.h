#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

// Where a glyph's picture lies in the atlas, and where it goes beside the pen. The picture is a
// distance field: 128 is the outline, and the field reaches GlyphAtlas::Spread pixels to each side.
struct GlyphPicture {
    uint16_t x = 0, y = 0, width = 0, height = 0, layer = 0;
    float left = 0, top = 0;  // in atlas pixels from the pen, y up
};

// One open font file.
struct FontFace {
    FT_FaceRec_* face = nullptr;
    hb_font_t* shaper = nullptr;
    float unitsPerEm = 1000;
    std::unordered_map<uint32_t, GlyphPicture> pictures;

    explicit FontFace(const std::string& path, int index);
    ~FontFace();
    const GlyphPicture& Picture(uint32_t glyph);
};

// All glyphs of all fonts share layers of one array texture, so that any text draws in one batch.
class GlyphAtlas {
public:
    static constexpr int Size = 1024;  // pixels of a layer's side
    static constexpr int Em = 48;      // type size of the stored pictures
    static constexpr int Spread = 6;

    static GlyphAtlas& Get();
    // Room for a picture; its pixels are written through At.
    GlyphPicture Place(int width, int height);
    uint8_t* At(int layer, int x, int y) { return &layers_[layer][size_t(y) * Size + x]; }
    int Layers() const { return int(layers_.size()); }
    const uint8_t* Layer(int layer) const { return layers_[layer].data(); }
    // Rises when something new was drawn into a layer.
    uint32_t Version(int layer) const { return versions_[layer]; }

private:
    std::vector<std::vector<uint8_t>> layers_;
    std::vector<uint32_t> versions_;
    int x_ = 0, y_ = 0, row_ = 0;
};

}  // namespace engine
