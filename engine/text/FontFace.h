#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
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
    std::shared_ptr<const std::string_view> file;
    FT_FaceRec_* face = nullptr;
    hb_font_t* shaper = nullptr;
    float unitsPerEm = 1000, scale = 1;
    std::unordered_map<uint32_t, GlyphPicture> pictures;

    explicit FontFace(const std::string& path, int index);
    ~FontFace();
    const GlyphPicture& Picture(uint32_t glyph);
};

// All glyphs of all fonts share layers of one array texture, so that any text draws in one batch. A glyph gets its
// place when a text is laid out and its picture when the next frame is drawn.
class GlyphAtlas {
public:
    static constexpr int Size = 1024;  // pixels of a layer's side
    static constexpr int Em = 48;      // type size of the stored pictures
    static constexpr int Spread = 6;

    static GlyphAtlas& Get();
    GlyphPicture Place(int width, int height);
    void Wait(FontFace& face, uint32_t glyph, const GlyphPicture& place);
    void Forget(FontFace& face);
    // Draws what waits, but not for longer than that: many new letters appear over a few frames.
    void DrawWaiting(double seconds);

    int Layers() const { return int(layers_.size()); }
    const uint8_t* Layer(int layer) const { return layers_[size_t(layer)].pixels.data(); }
    // The rows that were drawn into since the last call.
    bool TakeChanges(int layer, int& low, int& high);

private:
    struct LayerPixels {
        std::vector<uint8_t> pixels;
        int low = 0, high = 0;
    };
    struct Waiting {
        FontFace* face;
        uint32_t glyph;
        GlyphPicture place;
        std::vector<uint8_t> cover;  // how much of each pixel the letter fills
    };
    void Draw(const Waiting& letter);
    std::vector<LayerPixels> layers_;
    std::vector<Waiting> waiting_;
    int x_ = 0, y_ = 0, row_ = 0;
};

}  // namespace engine
