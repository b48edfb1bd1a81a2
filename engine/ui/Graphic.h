#pragma once
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UIBatch.h"
#include "engine/ui/UIPart.h"

namespace engine {
// Something drawn, or at least touched.
class Graphic : public UIPart {
public:
    const Color& GetColor() const { return color_; }
    void SetColor(const Color& color);
    float Alpha() const { return color_.a; }
    void SetAlpha(float alpha) { SetColor(color_.WithAlpha(alpha)); }
    // None: the usual one. "Grayscale" takes the colour out, "Blur" blurs.
    Ptr<Material> GetMaterial() const { return material_; }
    void SetMaterial(Ptr<Material> material);

    // Whether it catches touches.
    bool IsTouchTarget() const { return touchTarget_; }
    void SetTouchTarget(bool touchTarget) { touchTarget_ = touchTarget; }
    bool IsInReach(Vector2 local) const;
    virtual bool IsHit(Vector2 local) const { return true; }  // of the points inside its rectangle
    void OnFieldsWritten() override { Redraw(); }

    Color color_ = Color::White;
    Ref<Material> material_;
    bool touchTarget_ = true;
    float reach_ = 0;  // how far around its rectangle it catches touches, too
};

// Draws nothing; catches touches, or lets them through.
class TouchPanel : public Graphic {};

class Image : public Graphic {
public:
    Ptr<Sprite> GetSprite() const { return sprite_; }
    void SetSprite(Ptr<Sprite> sprite);  // none: a plain rectangle
    float Fill() const { return filled_; }
    void SetFill(float fill);  // 0 to 1; not-a-number counts as 0
    void SetKeepAspect(bool keep);
    void SetBorderScale(float scale);
    void SetNaturalSize();
    bool DrawsOutsideMask() const override { return outsideMask_; }

    float PreferredSize(Axis axis) const override;
    void Draw(UIBatch& batch) override;

    Ref<Sprite> sprite_;
    bool sliced_ = true;  // when the sprite has a border
    float borderScale_ = 1;
    bool keepAspect_ = false;
    FillMethod fillMethod_ = FillMethod::None;
    float filled_ = 1;
    bool fillReversed_ = false;
    float radius_ = 0;
    bool outsideMask_ = false;
    bool clearWhenEmpty_ = false;  // without a sprite it draws nothing
};

// A whole texture, or a part of it: what a camera drew, what was downloaded.
class RawImage : public Graphic {
public:
    Ptr<Texture> GetTexture() const { return texture_; }
    void SetTexture(Ptr<Texture> texture);
    const ::Rect& GetUv() const { return uv_; }
    void SetUv(const ::Rect& uv);
    void SetNaturalSize();
    void Draw(UIBatch& batch) override;

    Ref<Texture> texture_;
    ::Rect uv_{0, 0, 1, 1};
    float radius_ = 0;
};

// A rounded plate with an edge and a shadow. The theme names the looks of the game's own plates. Where code wants an
// image it is one: its colour tints the plate, and a sprite takes the plate's place.
class Panel : public Image {
public:
    PanelStyle GetLook() const;
    void SetFillColors(const Color& fill, const Color& below = Color::Clear);  // without `below` it has one colour
    float PreferredSize(Axis) const override { return -1; }
    void Draw(UIBatch& batch) override;

    Color fill_ = Color::White, fillBelow_ = Color::Clear;
    Color edge_ = Color::Clear;
    float edgeWidth_ = 0;
    Color shadow_ = Color::Clear;
    float shadowSize_ = 0;
    Vector2 shadowOffset_{0, -2};
    float lipHeight_ = 0;
    Color shine_ = Color::Clear;
};

// A drawn line through points of its rectangle's own space.
class LineGraphic : public Graphic {
public:
    LineGraphic() { touchTarget_ = false; }
    const List<Vector2>& Points() const { return points_; }
    void Draw(UIBatch& batch) override;

    List<Vector2> points_;
    float width_ = 2;
    Color from_ = Color::White, to_ = Color::White;
};

// A graphic whose triangles a subclass makes.
class CustomGraphic : public Graphic {
public:
    struct Corner {
        Vector2 position;
        Color color = Color::White;
        Vector2 uv, uv2;
    };
    struct Triangles {
        List<Corner> corners;
        List<int> indices;
        int Add(Vector2 position, const Color& color = Color::White, Vector2 uv = {}, Vector2 uv2 = {}) {
            corners.Add({position, color, uv, uv2});
            return corners.Count() - 1;
        }
        void AddTriangle(int a, int b, int c) { indices.AddRange(List<int>{a, b, c}); }
    };

    virtual void Fill(Triangles& triangles) = 0;
    virtual Ptr<Texture> GetTexture() const { return nullptr; }
    void Draw(UIBatch& batch) override;
};

// A picture again and again in slanting rows, like wrapping paper.
class Weave : public Graphic {
public:
    Weave() { touchTarget_ = false; }
    void Draw(UIBatch& batch) override;

    Ref<Sprite> sprite_;
    float cell_ = 210, size_ = 104, turn_ = 14;  // degrees
};

// Light that streams from the middle and fades: behind what was won.
class Rays : public CustomGraphic {
public:
    Rays() { touchTarget_ = false; }
    void Fill(Triangles& triangles) override;

    int count_ = 16;
};
}  // namespace engine
