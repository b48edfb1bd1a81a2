/*
 * Finds icon outlines by name and turns them into sprites on shared sheets. Packed condenses the
 * collection to sorted lines; Lines gets them once, from the ready file or by packing on the spot;
 * Outline searches them, and Get draws the outline, places it on the current sheet and keeps the
 * sprite for later calls.
 */
#include <algorithm>
#include <unordered_map>

#include "engine/content/Content.h"
#include "engine/draw/Texture.h"
#include "engine/draw/VectorPath.h"
#include "engine/files/Files.h"

namespace engine {

std::string Icons::Packed(const std::string& collection) {
    // In the collection each icon has a line with its name and one with its picture, one outline or more.
    List<std::string> lines;
    std::string name;
    // Quotes are escaped in the collection's text, so the backslash before the closing quote ends
    // the outline.
    const std::string start = " d=\\\"";
    for (size_t at = 0; at < collection.size();) {
        size_t end = std::min(collection.find('\n', at), collection.size());
        std::string_view line = std::string_view(collection).substr(at, end - at);
        at = end + 1;
        if (line.starts_with("\t\t\"") && line.ends_with("\": {")) {
            name = line.substr(3, line.size() - 7);
        } else if (size_t from = line.find(start); !name.empty() && from != line.npos) {
            line.remove_prefix(from + start.size());
            // Emptying the name keeps later outlines from adding a second line for the same icon.
            lines.Add(std::exchange(name, "") + " " + std::string(line.substr(0, line.find('\\'))));
        }
    }
    // The binary search in Outline needs this order.
    lines.Sort();
    std::string packed;
    for (const std::string& line : lines) packed += line + "\n";
    return packed;
}

namespace {

// A line for each icon, sorted by name: "castle M256 32a224 …".
std::string_view Lines() {
    static const std::shared_ptr<const std::string_view> ready = Content::Open(Icons::File);
    if (ready) return *ready;
    static const std::string packed = [] {  // not made ready yet
        std::string text = Icons::Packed(Files::Read(Content::Folder() + "/../" + Icons::Collection));
        if (text.empty()) Log::Warning("the icons are missing, plain discs stand in; ./test installs them");
        return text;
    }();
    return packed;
}

std::string_view Outline(const std::string& name) {
    std::string_view lines = Lines();
    size_t low = 0, high = lines.size();  // the line begins between them, where lines begin
    // Halves by bytes, then goes back to the start of the line around the middle. In "ab X" and
    // "cd Y", ten bytes with their line ends, the middle 5 already begins the second line, so cd
    // is found at once.
    while (low < high) {
        size_t middle = (low + high) / 2, before = middle > low ? lines.rfind('\n', middle - 1) : lines.npos;
        size_t start = before == lines.npos || before < low ? low : before + 1;
        size_t end = std::min(lines.find('\n', start), lines.size());
        std::string_view line = lines.substr(start, end - start), own = line.substr(0, line.find(' '));
        // A line without a space gives an empty outline; the limit keeps substr from throwing.
        if (own == name) return line.substr(std::min(own.size() + 1, line.size()));
        if (own < name)
            low = end + 1;
        else
            high = start;
    }
    return {};
}

constexpr int IconSize = 128, IconSheet = 512, IconMargin = 5;
// Two half circles of radius 224 around (256, 256), in the same 512 units as the icons.
const char* const Disc = "M256 32a224 224 0 0 1 0 448a224 224 0 0 1 0 -448z";

}  // namespace

bool Icons::Has(const std::string& name) { return !Outline(name).empty(); }

Ref<Sprite> Icons::Get(const std::string& name) {
    static std::unordered_map<std::string, Ref<Sprite>> known;
    static Ref<Texture> sheet;
    static int used = 0;
    Ref<Sprite>& sprite = known[name];
    if (sprite) return sprite;
    std::string_view outline = Outline(name);
    // The disc is kept under the unknown name like a real icon, so the warning comes once for each
    // name.
    if (outline.empty()) Log::Warning("no icon named \"" + name + "\"");
    std::vector<uint8_t> cover = VectorPath(outline.empty() ? Disc : outline).Cover(512, IconSize, IconMargin);

    constexpr int Columns = IconSheet / IconSize;
    if (!sheet || used == Columns * Columns) {
        // White even where transparent, so that blending between neighbouring texels brings in no
        // dark edge.
        sheet = Texture::Make(Bitmap(IconSheet, IconSheet, 0xFFFFFF00), "icons");
        used = 0;
    }
    Bitmap picture(IconSize, IconSize, 0xFFFFFFFF);
    for (size_t i = 0; i < cover.size(); i++) picture.pixels[i * 4 + 3] = cover[i];
    // Sixteen icons fill a sheet, row by row; with 5 used, the next goes to (128, 128).
    int x = used % Columns * IconSize, y = used / Columns * IconSize;
    used++;
    sheet->Write(x, y, picture);
    sprite = Sprite::Make(sheet, {float(x), float(y), float(IconSize), float(IconSize)});
    sprite->name = name;
    sprite->atlas = "icons";
    return sprite;
}

}  // namespace engine
