#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/draw/Material.h"

namespace engine {

class TextLayout;
class Camera;
class Mesh;

// A rounded panel. Lengths are in canvas units.
struct PanelStyle {
    Color fill = Color::White;
    Color fillBelow = Color::Clear;  // the fill's lower end; clear: the same as above
    float radius = 0;
    Color border = Color::Clear;
    float borderWidth = 0;
    Color shadow = Color::Clear;
    float shadowSize = 0;  // how far it fades out
    Vector2 shadowOffset{0, -2};
    float lipHeight = 0;         // above 0: it stands out, and its side is seen below its face
    Color shine = Color::Clear;  // light on the upper half of the face
};

// Outline and shadow of letters, in parts of the type size.
struct TextEffect {
    Color outline = Color::Clear;
    float outlineWidth = 0;  // up to 0.1
    Color shadow = Color::Clear;
    Vector2 shadowOffset{0.03f, -0.05f};
    float shadowSoftness = 0.05f;

    // From a material of the shader "Text" (`_OutlineColor _OutlineWidth _ShadowColor _ShadowOffset _ShadowSoftness`).
    static TextEffect From(const Material& material);
};

enum class FillMethod { None, Horizontal, Vertical, Radial };

struct PictureStyle {
    Color color = Color::White;
    bool sliced = false;  // keeps the sprite's border unstretched
    float borderScale = 1;
    FillMethod fillMethod = FillMethod::None;
    float fill = 1;             // 0 to 1; not-a-number counts as 0
    bool fillReversed = false;  // from the right or the top; radial: against the clock
    float radius = 0;           // rounds the picture's corners
    float gray = 0;             // 1: without colour
    float blur = 0;             // in parts of the picture's size
};

// What a canvas draws, built once and kept until the canvas changes: call Clear, then the
// drawing operations from back to front. All of a canvas usually draws in a few calls to the
// graphics card. Rectangles have their origin at the lower left, y up.
class UIBatch {
public:
    void Clear();
    bool IsEmpty() const { return vertices_.empty(); }

    // Where the following rectangles stand on the canvas.
    void SetTransform(const Matrix4& toCanvas) { transform_ = toCanvas; }
    const Matrix4& Transform() const { return transform_; }

    // Group alpha, multiplied with what is already pushed.
    void PushAlpha(float alpha);
    void PopAlpha();

    void Panel(const Rect& rect, const PanelStyle& style);
    void Picture(const Rect& rect, Ptr<const Sprite> sprite, const PictureStyle& style = {});
    void Picture(const Rect& rect, Ptr<Texture> texture, const Rect& uv, const PictureStyle& style = {});
    // `origin` is the lower left corner of the layout's box. `tint` multiplies the text's own colours.
    void Text(const TextLayout& text, Vector2 origin, const Color& tint = Color::White, const TextEffect& effect = {});
    void Line(const List<Vector2>& points, float width, const Color& from, const Color& to);

    // A custom graphic.
    struct Corner {
        Vector2 position;
        Vector2 uv;
        Color color = Color::White;
    };
    void Triangles(const std::vector<Corner>& corners, const std::vector<uint32_t>& indices,
                   Ptr<Texture> texture = nullptr);

    // Only what lies inside the shape is drawn until PopMask; inverse: only what lies outside.
    // Masks nest. With a sprite, its opaque pixels are the shape.
    void PushMask(const Rect& rect, float radius = 0, Ptr<const Sprite> sprite = nullptr, bool inverse = false);
    void PopMask();
    // The cheaper rectangular mask, for lists. Turned rectangles clip by their outer bounds.
    void PushScissor(const Rect& rect);
    void PopScissor();

    // Everything of another batch, moved there. False, and nothing, when it has masks: they need calls of their own.
    bool Append(const UIBatch& other, const Matrix4& placement);
    // A picture in space. `uv`: scale and offset. What shines adds its light to what is behind it.
    void Append(const Mesh& mesh, const Matrix4& placement, Texture& texture, const Vector4& uv, const Color& tint,
                bool shines);

    bool IsOutside(const Matrix4& toClip) const;  // nothing of it would be seen
    int Vertices() const { return int(vertices_.size()); }

    UIBatch();
    ~UIBatch();
    UIBatch(const UIBatch&) = delete;
    UIBatch& operator=(const UIBatch&) = delete;

private:
    friend class Gpu;
    enum Kind { Picture_, Panel_, Shadow_, Letter_, Plain_ };
    struct Vertex {
        Vector3 position;
        Vector2 uv;
        Vector2 local, half;  // from the centre of a rounded shape, and half its size
        float radius = 0;     // a letter: its layer in the glyph atlas
        float border = 0;     // a letter: how much fatter it is drawn
        float soft = 0;       // a picture: 1 when it shines
        float kind = 0;       // Kind + 8 × texture slot
        Color32 color{255, 255, 255, 255},
            second{0, 0, 0, 0};  // second: the border's colour, or a picture's gray and blur
    };
    enum class Stencil : uint8_t { Keep, Add, Cut, Restore };
    struct Step {  // one call to the graphics card
        uint32_t first = 0, count = 0;
        std::vector<Ref<Texture>> textures;
        Stencil stencil = Stencil::Keep;
        int masks = 0;              // how many masks hold
        Rect scissor{0, 0, -1, 0};  // on the canvas; no width: none
    };
    static constexpr size_t Slots = 7;

    float SlotFor(Ptr<Texture> texture);  // opens a new step when the texture doesn't fit into the last one
    void NewStep(Stencil stencil);
    void EndStep() { steps_.back().count = uint32_t(indices_.size()) - steps_.back().first; }
    void Quad(const Rect& rect, const Rect& uv, const Vertex& style, const Color& above, const Color& below,
              float slant = 0);
    // A piece of a rounded shape: `whole` is the shape, `rect` what is drawn of it.
    void Shape(const Rect& rect, const Rect& whole, const Rect& uv, Vertex style, const Color& above,
               const Color& below);
    void Everything(Stencil stencil);
    Color32 Faded(const Color& color) const { return Color32(color.WithAlpha(color.a * alpha_)); }

    Matrix4 transform_;
    float alpha_ = 1;
    std::vector<float> alphas_;
    std::vector<Rect> scissors_;
    int masks_ = 0;
    std::vector<Vertex> vertices_;
    std::vector<uint32_t> indices_;
    std::vector<Step> steps_;
    mutable Bounds bounds_;
    mutable uint32_t boundsVersion_ = 0;
    uint32_t version_ = 1, gpuVersion_ = 0, gpu_ = 0, vertexBuffer_ = 0, indexBuffer_ = 0;
};

// A canvas as drawing sees it. It enters the list of what is drawn when it is made and leaves it
// with its destruction.
class CanvasDrawing {
public:
    enum class Space {
        Screen,  // over everything; `placement` leads from canvas units to pixels, from the lower left
        World,   // stands in space; `placement` leads into the world. Drawn by each camera that sees the layer
    };

    UIBatch batch;
    Space space = Space::Screen;
    Matrix4 placement;
    int order = 0;  // higher is nearer to the player
    int layer = 5;
    bool visible = true;
    // A canvas on the screen that belongs to a camera is drawn with it, into the camera's target.
    Ref<Camera> camera;

    CanvasDrawing();
    ~CanvasDrawing();
    static const std::vector<CanvasDrawing*>& All();
};

}  // namespace engine
