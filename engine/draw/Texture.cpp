#include "engine/draw/Texture.h"

#include <algorithm>
#include <cstring>
#include <fstream>

#include "engine/content/Content.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/VectorPath.h"

namespace engine {

Ref<Texture> Texture::Make(Bitmap image, const std::string& name) {
    Ref<Texture> texture = Create<Texture>(std::move(image));
    texture->name = name;
    return texture;
}

Ref<Texture> Texture::Make(int width, int height, const std::string& name) { return Make(Bitmap(width, height), name); }
Ref<Texture> Texture::Load(const std::string& path) { return Make(Bitmap::Load(path), path); }

Ref<Texture> Texture::White() {
    static Ref<Texture> white;
    if (!white) white = Make(Bitmap(4, 4, 0xFFFFFFFF), "white");
    return white;
}

Texture::~Texture() { Gpu::Forget(*this); }

Color Texture::Pixel(int x, int y) const {
    if (image_.pixels.empty()) return Color::Clear;
    const uint8_t* p = image_.At(std::clamp(x, 0, image_.width - 1), std::clamp(y, 0, image_.height - 1));
    return Color32(p[0], p[1], p[2], p[3]);
}

void Texture::SetPixel(int x, int y, const Color& color) {
    if (x < 0 || y < 0 || x >= image_.width || y >= image_.height) return;
    Color32 c(color);
    uint8_t* p = image_.At(x, y);
    p[0] = c.r, p[1] = c.g, p[2] = c.b, p[3] = c.a;
    version_++;
}

void Texture::Write(Bitmap image) {
    image_ = std::move(image);
    version_++;
}

void Texture::Write(int x, int y, const Bitmap& part) {
    int left = std::max(0, -x), right = std::min(part.width, image_.width - x);
    for (int row = std::max(0, -y); row < std::min(part.height, image_.height - y) && right > left; row++)
        std::memcpy(image_.At(x + left, y + row), part.At(left, row), size_t(right - left) * 4);
    version_++;
}

Ref<RenderTexture> RenderTexture::Make(int width, int height, Depth depth, const std::string& name) {
    Ref<RenderTexture> texture = Create<RenderTexture>(width, height, depth);
    texture->name = name;
    return texture;
}

RenderTexture::RenderTexture(int width, int height, Depth depth)
    : Texture(Bitmap()), width_(std::clamp(width, 1, 8192)), height_(std::clamp(height, 1, 8192)), depth_(depth) {
    filter = TextureFilter::Linear;
}

RenderTexture::~RenderTexture() { Release(); }

void RenderTexture::Resize(int width, int height) {
    if (width == width_ && height == height_) return;
    Release();
    width_ = std::clamp(width, 1, 8192);
    height_ = std::clamp(height, 1, 8192);
}

void RenderTexture::Release() {
    Gpu::ForgetTarget(*this);
    created_ = false;
}

Bitmap RenderTexture::Read() const {
    Bitmap image(width_, height_);
    if (std::vector<uint8_t> pixels = Gpu::Read(*this); pixels.size() == image.pixels.size())
        image.pixels = std::move(pixels);
    return image;
}

Ref<Sprite> Sprite::Make(Ref<Texture> texture, const Rect& rect, Vector2 pivot, float pixelsPerUnit,
                         const Vector4& border) {
    Ref<Sprite> sprite = Create<Sprite>();
    sprite->texture = texture;
    sprite->rect = rect;
    sprite->pivot = pivot;
    sprite->pixelsPerUnit = pixelsPerUnit;
    sprite->border = border;
    if (texture) sprite->name = texture->name;
    return sprite;
}

Ref<Sprite> Sprite::Make(Ref<Texture> texture) {
    Vector2 size = texture ? texture->Size() : Vector2();
    return Make(texture, {0, 0, size.x, size.y});
}

Rect Sprite::TextureRect() const {
    if (!texture) return {0, 0, 1, 1};
    float w = float(std::max(texture->Width(), 1)), h = float(std::max(texture->Height(), 1));
    return {rect.x / w, rect.y / h, rect.width / w, rect.height / h};
}

Ref<SpriteAtlas> SpriteAtlas::Make(const std::string& name) {
    Ref<SpriteAtlas> atlas = Create<SpriteAtlas>();
    atlas->name = name;
    return atlas;
}

Ref<SpriteAtlas> SpriteAtlas::Find(const std::string& name) {
    for (Ptr<Asset> asset : All())
        if (asset->name == name)
            if (auto atlas = As<SpriteAtlas>(asset)) return atlas;
    return {};
}

void SpriteAtlas::Add(Ref<Sprite> sprite) {
    sprite->atlas = name;
    sprites_.Add(sprite);
}

Ref<Sprite> SpriteAtlas::Get(const std::string& sprite) const {
    for (const Ref<Sprite>& each : sprites_)
        if (each && each->name == sprite) return each;
    return {};
}

// ---- Icons ----

namespace {

// The collection is one large JSON text with a line for each picture; only what is asked for is read.
class IconFile {
public:
    IconFile() {
        std::ifstream file(Content::Folder() + "/../node_modules/@iconify-json/game-icons/icons.json",
                           std::ios::binary | std::ios::ate);
        if (file) text_.resize(size_t(file.tellg()));
        file.seekg(0).read(text_.data(), long(text_.size()));
        if (text_.empty()) Log::Warning("the icons are missing, plain discs stand in; ./test installs them");
    }

    // The outline, or empty.
    std::string_view Find(const std::string& name) const {
        if (name.empty() || name.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789-") != std::string::npos)
            return {};
        const std::string entry = "\t\"" + name + "\": {";
        const void* place =
            memmem(text_.data(), text_.size(), entry.data(), entry.size());  // find() is slow on large texts
        if (!place) return {};
        size_t at = size_t(static_cast<const char*>(place) - text_.data());
        const std::string start = " d=\\\"";
        at = text_.find(start, at);
        if (at == std::string::npos) return {};
        at += start.size();
        size_t end = text_.find('\\', at);
        return std::string_view(text_).substr(at, end - at);
    }

private:
    std::string text_;
};

const IconFile& File() {
    static IconFile file;
    return file;
}

constexpr int IconSize = 128, IconSheet = 1024, IconMargin = 5;
const char* const Disc = "M256 32a224 224 0 0 1 0 448a224 224 0 0 1 0 -448z";

}  // namespace

bool Icons::Has(const std::string& name) { return !File().Find(name).empty(); }

Ref<Sprite> Icons::Get(const std::string& name) {
    static std::unordered_map<std::string, Ref<Sprite>> known;
    static Ref<Texture> sheet;
    static int used = 0;
    Ref<Sprite>& sprite = known[name];
    if (sprite) return sprite;
    std::string_view outline = File().Find(name);
    if (outline.empty()) Log::Warning("no icon named \"" + name + "\"");
    std::vector<uint8_t> cover = VectorPath(outline.empty() ? Disc : outline).Cover(512, IconSize, IconMargin);

    constexpr int Columns = IconSheet / IconSize;
    if (!sheet || used == Columns * Columns) {
        sheet = Texture::Make(Bitmap(IconSheet, IconSheet, 0xFFFFFF00), "icons");
        used = 0;
    }
    Bitmap picture(IconSize, IconSize, 0xFFFFFFFF);
    for (size_t i = 0; i < cover.size(); i++) picture.pixels[i * 4 + 3] = cover[i];
    int x = used % Columns * IconSize, y = used / Columns * IconSize;
    used++;
    sheet->Write(x, y, picture);
    sprite = Sprite::Make(sheet, {float(x), float(y), float(IconSize), float(IconSize)});
    sprite->name = name;
    sprite->atlas = "icons";
    return sprite;
}

}  // namespace engine
