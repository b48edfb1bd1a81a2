#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/content/Asset.h"
#include "engine/draw/Bitmap.h"

namespace engine {

enum class TextureFilter { Nearest, Linear, Smooth };  // Smooth: with smaller copies for the distance

// A picture that can be drawn. Its pixels stay readable here; the graphics card gets its own copy
// when the texture is first drawn or was changed.
class Texture : public Asset {
public:
    static Ref<Texture> Make(Bitmap image, const std::string& name = "");
    static Ref<Texture> Make(int width, int height, const std::string& name = "");
    static Ref<Texture> Load(const std::string& path);  // throws Error on a missing or broken picture
    static Ref<Texture> White();

    virtual int Width() const { return image_.width; }
    virtual int Height() const { return image_.height; }
    Vector2 Size() const { return {float(Width()), float(Height())}; }

    TextureFilter filter = TextureFilter::Smooth;
    float mipBias = 0;  // below 0: sharper from afar; only stored
    bool repeat = false;

    // Row 0 is the lowest.
    Color Pixel(int x, int y) const;  // the nearest pixel when outside
    virtual Bitmap Read() const { return Pixels(); }
    Bitmap Read(int x, int y, int width, int height) const { return Read().Part(x, y, width, height); }
    void Write(Bitmap image);
    void Write(int x, int y, const Bitmap& part);
    // A part of another texture, copied as it is; what doesn't fit is left out.
    void Copy(const Texture& from, int fromX, int fromY, int width, int height, int x, int y) {
        Write(x, y, from.Read(fromX, fromY, width, height));
    }

    const Bitmap& Pixels() const;
    uint32_t Version() const { return version_; }  // rises with each change

    explicit Texture(Bitmap image) : image_(std::move(image)) {}
    ~Texture() override;

protected:
    friend class Gpu;
    void Changed(int left, int low, int right, int high);

    mutable Bitmap image_;
    uint32_t version_ = 1;
    // What the graphics card has, and which part of it is older than the picture here.
    uint32_t gpu_ = 0, gpuVersion_ = 0;
    int left_ = 0, low_ = 0, right_ = 0, high_ = 0;
    // The card may draw into its copy: then that one holds, until somebody asks for the pixels.
    bool isDrawnInto_ = false;
    mutable bool isDrawn_ = false;
};

// What a camera draws into in place of the screen.
class RenderTexture : public Texture {
public:
    enum class Depth { None, Depth24Stencil8 };

    static Ref<RenderTexture> Make(int width, int height, Depth depth = Depth::Depth24Stencil8,
                                   const std::string& name = "");

    int Width() const override { return width_; }
    int Height() const override { return height_; }
    Depth DepthKind() const { return depth_; }
    void Resize(int width, int height);

    // Gives the memory back and keeps the object: the next drawing makes it anew.
    void Release();
    bool IsCreated() const { return created_; }

    Bitmap Read() const override;
    using Texture::Read;

    RenderTexture(int width, int height, Depth depth);
    ~RenderTexture() override;

private:
    friend class Gpu;
    int width_, height_;
    Depth depth_;
    bool created_ = false;
};

// A rectangle of a texture. `border` is what slicing leaves unstretched: left, bottom, right, top,
// in pixels. The pivot is a part of the size, from the lower left.
class Sprite : public Asset {
public:
    static Ref<Sprite> Make(Ref<Texture> texture, const Rect& rect, Vector2 pivot = {0.5f, 0.5f},
                            float pixelsPerUnit = 100, const Vector4& border = {});
    static Ref<Sprite> Make(Ref<Texture> texture);  // all of it

    Ref<Texture> texture;
    Rect rect;
    Vector2 pivot{0.5f, 0.5f};
    Vector4 border;
    float pixelsPerUnit = 100;
    std::string atlas;  // the atlas that holds it, or empty

    Vector2 Size() const { return rect.Size(); }
    Rect TextureRect() const;  // 0 to 1
};

// Sprites by name and in their order. Those of content/atlases/<name>.json, {"cash": "models/coin", …}, are made when
// first asked for.
class SpriteAtlas : public Asset {
public:
    static Ref<SpriteAtlas> Make(const std::string& name);
    static Ref<SpriteAtlas> Find(const std::string& name);  // none when there is no such atlas

    void Add(Ref<Sprite> sprite);
    void Add(const std::string& name, Ref<Sprite> picture);  // a sprite that others use too, under a name of its own
    Ref<Sprite> Get(const std::string& name) const;          // none when unknown
    const List<Ref<Sprite>>& Sprites() const { return sprites_; }

private:
    List<Ref<Sprite>> sprites_;
};

// White pictures for buildings, units, goods and buttons ("castle", "wood-pile"), drawn from
// outlines when first asked for. An unknown name gives a plain disc and one log line.
class Icons {
public:
    static Ref<Sprite> Get(const std::string& name);
    static bool Has(const std::string& name);

    static constexpr const char* Collection = "node_modules/@iconify-json/game-icons/icons.json";
    static constexpr const char* File = "ready/icons";
    static std::string Packed(const std::string& collection);  // the text of that file
};

}  // namespace engine
