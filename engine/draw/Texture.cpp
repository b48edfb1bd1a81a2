/*
 * Keeps pictures in memory alongside the graphics card's copy, cuts them into sprites and gathers
 * sprites into named atlases. A write to a texture ends in Changed, which widens the stale
 * rectangle and raises the version; reading pixels goes through Pixels, which first brings in what
 * still lies in a file or on the card. Atlases are looked up in a table by name and filled from
 * JSON on the first request. Both tables, `unread` and `atlases`, are globals without a lock.
 */
#include "engine/draw/Texture.h"

#include <algorithm>
#include <cstring>
#include <unordered_map>

#include "engine/content/Content.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/Jpeg.h"
#include "engine/files/Files.h"
#include "engine/scene/Templates.h"

namespace engine {

Ref<Texture> Texture::Make(Bitmap image, const std::string& name) {
    Ref<Texture> texture = Create<Texture>(std::move(image));
    texture->name = name;
    return texture;
}

Ref<Texture> Texture::Make(int width, int height, const std::string& name) { return Make(Bitmap(width, height), name); }

// Photos are large, and most are only seen when something goes on behind them: their pixels are read then.
static auto& unread = *new std::unordered_map<const Texture*, std::string>;

Ref<Texture> Texture::Load(const std::string& path) {
    Bitmap image;
    // A width above 0 after this marks a photo, whose pixels wait; anything else, a missing file
    // too, goes to Bitmap::Load at once.
    if (auto bytes = Files::Open(path))
        ReadJpegSize({reinterpret_cast<const uint8_t*>(bytes->data()), bytes->size()}, image);
    bool isPhoto = image.width > 0;
    Ref<Texture> texture = Make(isPhoto ? std::move(image) : Bitmap::Load(path), path);
    if (isPhoto) unread[texture.Get()] = path;
    return texture;
}

Ref<Texture> Texture::White() {
    static Ref<Texture> white;
    if (!white) white = Make(Bitmap(4, 4, 0xFFFFFFFF), "white");
    return white;
}

Texture::~Texture() {
    // Otherwise a later texture at the same address would inherit this path. The map itself is
    // never destroyed, so textures held by statics can still reach it at exit.
    unread.erase(this);
    Gpu::Forget(*this);
}

const Bitmap& Texture::Pixels() const {
    // The entry is taken out before loading, so the file is tried once, even when that fails.
    if (auto photo = unread.extract(this)) Guard("a photo", [&] { image_ = Bitmap::Load(photo.mapped()); });
    // Whatever the loading gave, the buffer now matches width and height.
    image_.pixels.resize(size_t(image_.width) * size_t(image_.height) * 4);
    if (isDrawn_) Gpu::Fetch(*this);
    return image_;
}

void Texture::Changed(int left, int low, int right, int high) {
    // Equal versions mean the card is up to date, so a new stale rectangle begins; otherwise the
    // old one grows. Columns 0 to 4 and then 10 to 12, with no upload between, become 0 to 12.
    bool isFirst = gpuVersion_ == version_;
    left_ = isFirst ? left : std::min(left_, left);
    low_ = isFirst ? low : std::min(low_, low);
    right_ = isFirst ? right : std::max(right_, right);
    high_ = isFirst ? high : std::max(high_, high);
    version_++;
}

Color Texture::Pixel(int x, int y) const {
    const Bitmap& image = Pixels();
    // An empty picture has to leave here: its clamp range would run from 0 to -1.
    if (image.pixels.empty()) return Color::Clear;
    const uint8_t* p = image.At(std::clamp(x, 0, image.width - 1), std::clamp(y, 0, image.height - 1));
    return Color32(p[0], p[1], p[2], p[3]);
}

void Texture::Write(Bitmap image) {
    // Must compare before the move below replaces image_. A copy of another size can't be updated
    // in place.
    if (image.width != image_.width || image.height != image_.height) Gpu::Forget(*this);
    isDrawn_ = false;
    // A photo still waiting would otherwise be loaded over the new picture at the next Pixels
    // call.
    unread.erase(this);
    image_ = std::move(image);
    Changed(0, 0, image_.width, image_.height);
}

void Texture::Write(int x, int y, const Bitmap& part) {
    // The range of `part` that lands inside. Ten columns written at x = -3 into a picture 8 wide
    // give left 3 and right 10, which fill columns 0 to 6.
    int left = std::max(0, -x), right = std::min(part.width, image_.width - x), low = std::max(0, -y),
        high = std::min(part.height, image_.height - y);
    if (right <= left || high <= low) return;
    // Brings in a waiting photo or the card's drawing first; coming later, either would replace
    // what is written here.
    Pixels();
    for (int row = low; row < high; row++)
        std::memcpy(image_.At(x + left, y + row), part.At(left, row), size_t(right - left) * 4);
    Changed(x + left, y + low, x + right, y + high);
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
    // The object keeps its size and settings; only the card's side goes.
    Gpu::ForgetTarget(*this);
    created_ = false;
}

Bitmap RenderTexture::Read() const {
    Bitmap image(width_, height_);
    // When the card returns another number of bytes, the fresh bitmap goes out as it was made.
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
    // At least 1, against division by zero. A rect of {64, 0, 32, 32} in a 128 by 64 texture gives
    // {0.5, 0, 0.25, 0.5}.
    float w = float(std::max(texture->Width(), 1)), h = float(std::max(texture->Height(), 1));
    return {rect.x / w, rect.y / h, rect.width / w, rect.height / h};
}

static std::unordered_map<std::string, Ref<SpriteAtlas>> atlases;

Ref<SpriteAtlas> SpriteAtlas::Make(const std::string& name) {
    Ref<SpriteAtlas> atlas = Create<SpriteAtlas>();
    atlas->name = name;
    // An atlas already known by this name is replaced in the table.
    return atlases[name] = atlas;
}

// A sheet holds its sprites in rows, from the upper left: {"sheet": picture, "size": [96, 72], "sprites": names}.
static void Cut(SpriteAtlas& atlas, Ptr<Texture> sheet, const Json& entry) {
    Vector2 size{entry["size"][0].Float(), entry["size"][1].Float()};
    int columns = std::max(1, int(sheet->Size().x / size.x)), place = 0;
    for (const Json& name : entry["sprites"].Items()) {
        // Row 0 of a texture is the lowest, so places are counted down from the top. In a 288 by
        // 144 sheet with cells of 96 by 72, place 4 is column 1 of the second row: x = 96, y = 0.
        float x = size.x * float(place % columns), y = sheet->Size().y - size.y * float(place / columns + 1);
        Ref<Sprite> sprite = Sprite::Make(sheet, {x, y, size.x, size.y});
        sprite->name = name.Text();
        atlas.Add(sprite);
        place++;
    }
}

Ref<SpriteAtlas> SpriteAtlas::Find(const std::string& name) {
    auto known = atlases.find(name);
    if (known != atlases.end()) return known->second;
    std::string path = "atlases/" + name + ".json";
    // The empty entry is remembered too, so an unknown name is looked up in the content once.
    if (!Content::Has(path)) return atlases[name] = nullptr;
    // Entered in the table before it is filled, so a request for the same name in the meantime
    // finds this atlas and doesn't start over.
    Ref<SpriteAtlas> atlas = Make(name);
    Guard(path, [&] {
        Json pictures = Content::ReadJson(path);
        if (pictures.Has("sheet")) {
            Ptr<Texture> sheet = As<Texture>(Templates::FindAsset(pictures["sheet"].Text(), typeid(Texture)));
            if (!sheet) throw Error("there is no picture " + pictures["sheet"].Text());
            return Cut(*atlas, sheet, pictures);
        }
        for (auto& [sprite, picture] : pictures.Members())
            if (auto found = As<Sprite>(Templates::FindAsset(picture.Text(), typeid(Sprite))))
                atlas->Add(sprite, found);
            else
                Log::Error(path + ": there is no picture " + picture.Text());
    });
    return atlas;
}

void SpriteAtlas::Add(const std::string& own, Ref<Sprite> picture) {
    // A copy, because the name and atlas are written into the sprite and the shared one must keep
    // its own. `picture` must not be empty.
    Ref<Sprite> sprite =
        Sprite::Make(picture->texture, picture->rect, picture->pivot, picture->pixelsPerUnit, picture->border);
    sprite->name = own;
    Add(sprite);
}

void SpriteAtlas::Add(Ref<Sprite> sprite) {
    sprite->atlas = name;
    sprites_.Add(sprite);
}

Ref<Sprite> SpriteAtlas::Get(const std::string& sprite) const {
    // Searched in order, so the first of two sprites with the same name wins.
    for (const Ref<Sprite>& each : sprites_)
        if (each && each->name == sprite) return each;
    return {};
}

}  // namespace engine
