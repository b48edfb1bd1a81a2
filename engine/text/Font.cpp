/*
 * Finds the font and the file that draw a character in a given weight. FontFor asks the typeface
 * set in Writing, then this font, then its fallbacks depth first, and remembers what that search
 * gave. Face opens a file when its weight is first wanted and puts a plain font in place of one
 * that is missing or broken. Characters builds the index on its first call, and from then on Glyph
 * believes the index and not the file, so SetIndex and RemoveIndex decide which font draws a
 * character.
 */
#include "engine/text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb.h>

#include <algorithm>

#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "engine/text/FontFace.h"
#include "engine/text/Writing.h"

namespace engine {
namespace {

const std::string Plain = "DejaVuSans.ttf";
const char* const Scripts[] = {"Sans",     "SansArabic",  "SansHebrew", "SansDevanagari",
                               "SansThai", "SansBengali", "SansTamil"};

// Where a file of the content is: made ready for the game, or else where the system has it.
std::string PlaceOf(const std::string& file) {
    if (file.starts_with('/')) return file;
    if (Content::Has("ready/fonts/" + file)) return Content::Folder() + "/ready/fonts/" + file;
    for (const std::string& source : Font::Sources()) {
        // The slash makes the whole file name match, so that "Sans.ttf" doesn't find
        // "DejaVuSans.ttf".
        if (!source.ends_with("/" + file)) continue;
        std::string path = source.starts_with('/') ? source : Content::Folder() + "/../" + source;
        if (Files::Exists(path)) return path;
    }
    // Found nowhere: the bare name goes back, and callers test it with Files::Exists.
    return file;
}

// Once per missing file: a game without its type is still a game.
std::string Existing(const std::string& file) {
    std::string path = PlaceOf(file);
    if (Files::Exists(path)) return path;
    static Set<std::string> missing;
    if (!missing.Contains(path)) {
        missing.Add(path);
        Log::Warning("font " + path + " is missing, a plain one stands in");
    }
    return PlaceOf(Plain);
}

}  // namespace

void Font::OpenAll() {
    // A copy, since the font itself joins the list below and mustn't become its own fallback.
    List<Ref<Font>> all = Default()->fallbacks;
    all.Add(Default());
    for (Ref<Font>& font : all)
        for (const File& file : font->files_) {
            // The first letter is the one that takes long.
            hb_buffer_t* buffer = hb_buffer_create();
            // Shaping even one character makes the shaper read the font's tables, which would
            // otherwise happen in the middle of a frame.
            hb_buffer_add_utf8(buffer, "一", -1, 0, -1);
            hb_buffer_guess_segment_properties(buffer);
            hb_shape(font->Face(file.weight).shaper, buffer, nullptr, 0);
            hb_buffer_destroy(buffer);
        }
}

const List<std::string>& Font::Sources() {
    static const List<std::string> sources = [] {
        List<std::string> all{"/usr/share/fonts/truetype/dejavu/" + Plain,
                              "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf",
                              "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
                              "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc",
                              "/system/fonts/NotoSansCJK-Regular.ttc"};  // a phone's own
        for (const char* own : {"400Regular", "500Medium", "600SemiBold", "700Bold"})
            all.Add("node_modules/@expo-google-fonts/rajdhani/" + std::string(own) + "/Rajdhani_" + own + ".ttf");
        for (const char* weight : {"400Regular", "700Bold"})
            all.Add("node_modules/@expo-google-fonts/noto-emoji/" + std::string(weight) + "/NotoEmoji_" + weight +
                    ".ttf");
        for (const std::string script : Scripts)
            for (const char* weight : {"-Regular", "-Bold"})
                all.Add("/usr/share/fonts/truetype/noto/Noto" + script + weight + ".ttf");
        return all;
    }();
    return sources;
}

// Both lists have the same length, so one position serves a file and its opened face.
Font::Font(std::vector<File> files) : files_(std::move(files)), faces_(files_.size()) {}
// Stands here because the header only declares FontFace, and unique_ptr needs the whole type to
// destroy it.
Font::~Font() = default;

Ref<Font> Font::Make(const std::string& name, std::vector<File> files) {
    // At least one file is needed: Face starts from files_[0] without asking.
    if (files.empty()) files.push_back({400, Plain});
    Ref<Font> font = Create<Font>(std::move(files));
    font->name = name;
    return font;
}

Ref<Font> Font::Default() {
    static Ref<Font> font;
    if (font) return font;
    font = Make("Rajdhani", {{400, "Rajdhani_400Regular.ttf"},
                             {500, "Rajdhani_500Medium.ttf"},
                             {600, "Rajdhani_600SemiBold.ttf"},
                             {700, "Rajdhani_700Bold.ttf"}});
    // A family without its regular file is left out. Without a bold one it has a single file,
    // which Face then gives for every weight. The order of the calls below is the order in which
    // Search asks.
    auto add = [](const std::string& name, const std::string& regular, const std::string& bold, int face = 0) {
        if (!Files::Exists(PlaceOf(regular))) return;
        std::vector<File> files{{400, regular, face}};
        if (Files::Exists(PlaceOf(bold))) files.push_back({700, bold, face});
        font->fallbacks.Add(Make(name, files));
    };
    for (const std::string script : Scripts)
        add(script, "Noto" + script + "-Regular.ttf", "Noto" + script + "-Bold.ttf");
    add("SansCJK", "NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc", 2);
    add("Emoji", "NotoEmoji_400Regular.ttf", "NotoEmoji_700Bold.ttf");
    add("Symbols", Plain, "DejaVuSans-Bold.ttf");
    return font;
}

Ref<Font> Font::Find(const std::string& name) {
    // Taken once, on the first call: fallbacks added to the default font later aren't found by
    // name.
    static const List<Ref<Font>> own = [] {
        List<Ref<Font>> fonts = Default()->fallbacks;
        fonts.Insert(0, Default());
        return fonts;
    }();
    for (auto& font : own)
        if (font->name == name) return font;
    return {};
}

// The nearest weight wins, and the earlier file on a tie: with 400 and 700, asking for 500 or 550
// gives 400 and asking for 600 gives 700.
FontFace& Font::Face(int weight) {
    size_t best = 0;
    for (size_t i = 1; i < files_.size(); i++)
        if (std::abs(files_[i].weight - weight) < std::abs(files_[best].weight - weight)) best = i;
    if (!faces_[best]) {
        // Existing has already replaced a file that isn't there; this catches one that is there
        // but can't be opened as a font. If the plain font fails as well, its error goes to the
        // caller.
        try {
            faces_[best] = std::make_unique<FontFace>(Existing(files_[best].path), files_[best].face);
        } catch (const Error& error) {
            Log::Warning(std::string(error.what()) + ", a plain one stands in");
            faces_[best] = std::make_unique<FontFace>(PlaceOf(Plain), 0);
        }
        if (name == "Sans") faces_[best]->scale = 0.9f;  // its capitals are that much higher than those beside them
    }
    return *faces_[best];
}

// Lists what the file nearest to 400 maps, whatever weight is drawn later. FreeType reports the
// end with glyph 0. The reference stays open to changes by the caller, which is why Glyph checks
// positions.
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
    // The remembered answers of FontFor may name the wrong font after a change to the index.
    found_.clear();
}

void Font::RemoveIndex(uint32_t key) {
    Characters();
    index_.erase(key);
    found_.clear();
}

// Until the index is built the file answers. Afterwards a removed key gives 0 even if the file has
// the character, and so does a position outside the list.
uint32_t Font::Glyph(uint32_t unicode) {
    if (!indexed_) return FT_Get_Char_Index(Face(400).face, unicode);
    auto found = index_.find(unicode);
    if (found == index_.end() || found->second < 0 || found->second >= characters_.Count()) return 0;
    return characters_[found->second].glyph;
}

Ptr<Font> Font::Search(uint32_t unicode, int depth) {
    if (Glyph(unicode)) return this;
    // Checked after this font's own glyphs, so fonts up to five steps away are still asked before
    // a circle of fallbacks ends.
    if (depth > 4) return nullptr;  // fonts may name each other
    for (Ref<Font>& fallback : fallbacks)
        if (fallback)
            if (Ptr<Font> found = fallback->Search(unicode, depth + 1)) return found;
    return nullptr;
}

Ptr<Font> Font::FontFor(uint32_t unicode) {
    if (Writing::Typeface && Writing::Typeface->Glyph(unicode)) return Writing::Typeface;
    if (Glyph(unicode)) return this;
    // Another number of fallbacks makes the remembered answers void, above all those that say
    // nobody has the character.
    if (foundFallbacks_ != fallbacks.Count()) found_.clear(), foundFallbacks_ = fallbacks.Count();
    auto found = found_.find(unicode);
    if (found != found_.end()) return found->second;
    Ptr<Font> font = Search(unicode, 0);
    // Never null: a character that nobody has comes back to this font, which draws its glyph 0.
    if (!font) font = this;
    return found_[unicode] = font;
}

float Font::Ascent() { return float(Face(400).face->ascender) / Face(400).unitsPerEm; }
float Font::Descent() { return float(Face(400).face->descender) / Face(400).unitsPerEm; }

}  // namespace engine
