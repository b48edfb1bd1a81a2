#include "engine/text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <filesystem>

#include "engine/content/Content.h"
#include "engine/text/FontFace.h"

namespace engine {
namespace {

const std::string Noto = "/usr/share/fonts/truetype/noto/";
const std::string Plain = "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf";

// Once per missing file: a game without its type is still a game.
std::string Existing(const std::string& path) {
    if (std::filesystem::exists(path)) return path;
    static Set<std::string> missing;
    if (!missing.Contains(path)) {
        missing.Add(path);
        Log::Warning("font " + path + " is missing, a plain one stands in");
    }
    return Plain;
}

}  // namespace

Font::Font(std::vector<File> files) : files_(std::move(files)), faces_(files_.size()) {}
Font::~Font() = default;

Ref<Font> Font::Make(const std::string& name, std::vector<File> files) {
    if (files.empty()) files.push_back({400, Plain});
    Ref<Font> font = Create<Font>(std::move(files));
    font->name = name;
    return font;
}

Ref<Font> Font::Default() {
    static Ref<Font> font;
    if (font) return font;
    const std::string own = Content::Folder() + "/../node_modules/@expo-google-fonts/rajdhani/";
    font = Make("Rajdhani", {{400, own + "400Regular/Rajdhani_400Regular.ttf"},
                             {500, own + "500Medium/Rajdhani_500Medium.ttf"},
                             {600, own + "600SemiBold/Rajdhani_600SemiBold.ttf"},
                             {700, own + "700Bold/Rajdhani_700Bold.ttf"}});
    auto add = [](const std::string& name, const std::string& regular, const std::string& bold, int face = 0) {
        if (!std::filesystem::exists(regular)) return;
        font->fallbacks.Add(Make(name, {{400, regular, face}, {700, bold, face}}));
    };
    for (const char* script :
         {"Sans", "SansArabic", "SansHebrew", "SansDevanagari", "SansThai", "SansBengali", "SansTamil"})
        add(script, Noto + "Noto" + script + "-Regular.ttf", Noto + "Noto" + script + "-Bold.ttf");
    const std::string chinese = "/usr/share/fonts/opentype/noto/NotoSansCJK-";
    add("SansCJK", chinese + "Regular.ttc", chinese + "Bold.ttc", 2);
    add("Symbols", Plain, "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf");
    return font;
}

Ref<Font> Font::Find(const std::string& name) {
    static const List<Ref<Font>> own = [] {
        List<Ref<Font>> fonts = Default()->fallbacks;
        fonts.Insert(0, Default());
        return fonts;
    }();
    for (auto& font : own)
        if (font->name == name) return font;
    return {};
}

FontFace& Font::Face(int weight) {
    size_t best = 0;
    for (size_t i = 1; i < files_.size(); i++)
        if (std::abs(files_[i].weight - weight) < std::abs(files_[best].weight - weight)) best = i;
    if (!faces_[best]) {
        try {
            faces_[best] = std::make_unique<FontFace>(Existing(files_[best].path), files_[best].face);
        } catch (const Error& error) {
            Log::Warning(std::string(error.what()) + ", a plain one stands in");
            faces_[best] = std::make_unique<FontFace>(Plain, 0);
        }
    }
    return *faces_[best];
}

List<FontCharacter>& Font::Characters() {
    if (indexed_) return characters_;
    indexed_ = true;
    FT_Face face = Face(400).face;
    FT_UInt glyph = 0;
    for (FT_ULong code = FT_Get_First_Char(face, &glyph); glyph; code = FT_Get_Next_Char(face, code, &glyph)) {
        index_[uint32_t(code)] = characters_.Count();
        characters_.Add({uint32_t(code), glyph});
    }
    return characters_;
}

int Font::FindIndex(uint32_t key) {
    Characters();
    auto found = index_.find(key);
    return found == index_.end() ? -1 : found->second;
}

void Font::SetIndex(uint32_t key, int character) {
    Characters();
    index_[key] = character;
    found_.clear();
}

void Font::RemoveIndex(uint32_t key) {
    Characters();
    index_.erase(key);
    found_.clear();
}

uint32_t Font::Glyph(uint32_t unicode) {
    if (!indexed_) return FT_Get_Char_Index(Face(400).face, unicode);
    auto found = index_.find(unicode);
    if (found == index_.end() || found->second < 0 || found->second >= characters_.Count()) return 0;
    return characters_[found->second].glyph;
}

Ptr<Font> Font::Search(uint32_t unicode, int depth) {
    if (Glyph(unicode)) return this;
    if (depth > 4) return nullptr;  // fonts may name each other
    for (Ref<Font>& fallback : fallbacks)
        if (fallback)
            if (Ptr<Font> found = fallback->Search(unicode, depth + 1)) return found;
    return nullptr;
}

Ptr<Font> Font::FontFor(uint32_t unicode) {
    if (Glyph(unicode)) return this;
    if (foundFallbacks_ != fallbacks.Count()) found_.clear(), foundFallbacks_ = fallbacks.Count();
    auto found = found_.find(unicode);
    if (found != found_.end()) return found->second;
    Ptr<Font> font = Search(unicode, 0);
    if (!font) font = this;
    return found_[unicode] = font;
}

float Font::Ascent() { return float(Face(400).face->ascender) / Face(400).unitsPerEm; }
float Font::Descent() { return float(Face(400).face->descender) / Face(400).unitsPerEm; }
float Font::LineHeight() { return float(Face(400).face->height) / Face(400).unitsPerEm; }

}  // namespace engine
