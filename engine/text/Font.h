#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

#include "base/Base.h"
#include "engine/content/Asset.h"

namespace engine {

struct FontFace;

// A character as the font lists it. `glyph` is the number of its picture in the font file.
struct FontCharacter {
    uint32_t unicode = 0;
    uint32_t glyph = 0;
};

// One family of type: a file for each weight, and other fonts that help out, glyph by glyph
// and in order, with what this one lacks. A glyph that nobody has draws a small box.
class Font : public Asset {
public:
    struct File {
        int weight = 400;
        std::string path;  // a name alone: one of the content's own
        int face = 0;      // which face of a collection
    };

    // Files are opened on first use. A missing one is logged once and replaced by a plain font.
    static Ref<Font> Make(const std::string& name, std::vector<File> files);
    // The interface's own type, with fallbacks for every script that the game speaks.
    static Ref<Font> Default();
    // The interface's type or one of its fallbacks by name: "Rajdhani", "SansArabic". None when it isn't here.
    static Ref<Font> Find(const std::string& name);

    // Opens every file of the interface's type, so that no frame has to wait for one.
    static void OpenAll();
    // Where a desktop has the files that the game's content is made of.
    static const List<std::string>& Sources();

    List<Ref<Font>> fallbacks;

    // The characters, by code point, and an index over them that the game may change: what is
    // entered under another key (bit 31 set, say) isn't found under its own code point, and the
    // fallback fonts draw it.
    List<FontCharacter>& Characters();
    int FindIndex(uint32_t key);  // position in Characters(), or -1
    void SetIndex(uint32_t key, int character);
    void RemoveIndex(uint32_t key);

    bool Has(uint32_t unicode) { return Glyph(unicode) != 0; }
    uint32_t Glyph(uint32_t unicode);  // 0 = none; fallbacks aren't asked
    // The font that draws a character: this one, a fallback (and its fallbacks), or this one again.
    Ptr<Font> FontFor(uint32_t unicode);

    // The file nearest to a weight.
    FontFace& Face(int weight);

    // In parts of the type size.
    float Ascent();
    float Descent();  // negative

    explicit Font(std::vector<File> files);
    ~Font() override;

private:
    Ptr<Font> Search(uint32_t unicode, int depth);
    std::vector<File> files_;
    std::vector<std::unique_ptr<FontFace>> faces_;
    List<FontCharacter> characters_;
    std::unordered_map<uint32_t, int> index_;
    bool indexed_ = false;
    std::unordered_map<uint32_t, Font*> found_;
    int foundFallbacks_ = 0;
};

}  // namespace engine
