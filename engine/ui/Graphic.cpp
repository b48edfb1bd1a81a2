/*
 * Turns the state of visible interface parts into calls on a UIBatch. Setters store a value and
 * ask for a redraw, several of them only when the value differs; Draw later reads the fields, the
 * rectangle's area and the material. Pictures, raw textures and plates share one translation of
 * colour and material into a PictureStyle. Graphics made of triangles fill a list first, which one
 * common Draw tints and passes on.
 */
#include "engine/ui/Graphic.h"

#include <cmath>

#include "engine/draw/Drift.h"

namespace engine {
FIELDS(PanelStyle, fill, fillBelow, radius, border, borderWidth, shadow, shadowSize, shadowOffset, lipHeight, shine)
FIELDS(Graphic, BASE(UIPart), KEY(color_, "color"), KEY(material_, "material"), KEY(touchTarget_, "touchTarget"),
       KEY(reach_, "reach"))
FIELDS(TouchPanel, BASE(Graphic))
FIELDS(Image, BASE(Graphic), KEY(sprite_, "sprite"), KEY(sliced_, "sliced"), KEY(borderScale_, "borderScale"),
       KEY(keepAspect_, "keepAspect"), KEY(fillMethod_, "fillMethod"), KEY(filled_, "filled"),
       KEY(fillReversed_, "fillReversed"), KEY(radius_, "radius"), KEY(outsideMask_, "outsideMask"),
       KEY(clearWhenEmpty_, "clearWhenEmpty"))
FIELDS(RawImage, BASE(Graphic), KEY(texture_, "texture"), KEY(radius_, "radius"))
FIELDS(Panel, BASE(Image), KEY(fill_, "fill"), KEY(fillBelow_, "fillBelow"), KEY(edge_, "edge"),
       KEY(edgeWidth_, "edgeWidth"), KEY(shadow_, "shadow"), KEY(shadowSize_, "shadowSize"),
       KEY(shadowOffset_, "shadowOffset"), KEY(lipHeight_, "lipHeight"), KEY(shine_, "shine"))
FIELDS(LineGraphic, BASE(Graphic), KEY(points_, "points"), KEY(width_, "width"), KEY(from_, "from"), KEY(to_, "to"))
FIELDS(CustomGraphic, BASE(Graphic))
FIELDS(Rays, BASE(CustomGraphic), KEY(count_, "count"))
FIELDS(Weave, BASE(Graphic), KEY(sprite_, "sprite"), KEY(cell_, "cell"), KEY(size_, "size"), KEY(turn_, "turn"))
ENUM(FillMethod, None, Horizontal, Vertical, Radial)

void Graphic::SetColor(const Color& color) {
    if (color.r == color_.r && color.g == color_.g && color.b == color_.b && color.a == color_.a) return;
    color_ = color;
    Redraw();
}

void Graphic::SetMaterial(Ptr<Material> material) {
    // Compares which material it is, not what it holds: new values inside the same material ask
    // for no redraw here.
    if (material == material_.Get()) return;
    material_ = material;
    Redraw();
}

bool Graphic::IsInReach(Vector2 local) const {
    ::Rect area = Rect()->Area();
    // Grows the area on all four sides: 100 by 40 with a reach of 10 catches touches over 120 by
    // 60.
    return ::Rect{area.x - reach_, area.y - reach_, area.width + reach_ * 2, area.height + reach_ * 2}.Contains(local);
}

// What an interface material means for a picture.
static PictureStyle StyleOf(const Graphic& graphic) {
    PictureStyle style;
    style.color = graphic.color_.WithAlpha(Clamp01(graphic.color_.a));
    Ptr<Material> material = graphic.material_;
    if (!material || !material->shader) return style;
    static const Ref<Shader> grayscale = Shader::Find("Grayscale"), blur = Shader::Find("Blur");
    if (material->shader == grayscale) style.gray = 1;
    if (material->shader == blur) style.blur = material->GetFloat("_BlurDistance");
    if (material->Contains("_Color")) style.color = style.color * material->GetColor("_Color");
    return style;
}

// ---- Pictures -----------------------------------------------------------------------------------------------------

void Image::SetSprite(Ptr<Sprite> sprite) {
    if (sprite == sprite_.Get()) return;
    sprite_ = sprite;
    Redraw();
    // PreferredSize answers with the sprite's size, so another sprite can change the layout as
    // well as the picture.
    Relayout();
}
void Image::SetFill(float fill) {
    // Comparisons with not-a-number are false, so it lands at 0 like a negative fill; 1.7 becomes
    // 1.
    fill = fill >= 0 ? Clamp01(fill) : 0;
    if (fill == filled_) return;
    filled_ = fill;
    // An amount needs a direction to show, so the first real change picks one. Setting the amount
    // it already has returns before this.
    if (fillMethod_ == FillMethod::None) fillMethod_ = FillMethod::Horizontal;
    Redraw();
}
void Image::SetKeepAspect(bool keep) {
    keepAspect_ = keep;
    Redraw();
}
void Image::SetBorderScale(float scale) {
    borderScale_ = scale;
    Redraw();
}
void Image::SetNaturalSize() {
    if (sprite_) Rect()->SetSize(sprite_->Size());
}

float Image::PreferredSize(Axis axis) const { return sprite_ ? Along(sprite_->Size(), axis) : -1; }

void Image::Draw(UIBatch& batch) {
    if (clearWhenEmpty_ && !sprite_) return;
    ::Rect area = Rect()->Area();
    PictureStyle style = StyleOf(*this);
    style.sliced = sliced_;
    style.borderScale = borderScale_;
    style.fillMethod = fillMethod_;
    style.fill = filled_;
    style.fillReversed = fillReversed_;
    style.radius = radius_;
    if (keepAspect_ && sprite_ && sprite_->Size().x > 0 && sprite_->Size().y > 0) {
        Vector2 natural = sprite_->Size();
        // The smaller ratio keeps the whole picture inside: 100 by 50 in an area of 200 by 200
        // gives min(2, 4) = 2, so 200 by 100. That leaves 100 free in height, and a pivot of 0.5
        // moves the picture up by 50.
        float scale = std::min(area.width / natural.x, area.height / natural.y);
        Vector2 size = natural * scale, free = area.Size() - size;
        // Where there is room left, the pivot says to which side the picture keeps.
        area = {area.x + free.x * Rect()->Pivot().x, area.y + free.y * Rect()->Pivot().y, size.x, size.y};
    }
    batch.Picture(area, sprite_.Get(), style);
}

void RawImage::SetTexture(Ptr<Texture> texture) {
    if (texture == texture_.Get()) return;
    texture_ = texture;
    Redraw();
}
void RawImage::SetUv(const ::Rect& uv) {
    if (uv == uv_) return;
    uv_ = uv;
    Redraw();
}
void RawImage::SetNaturalSize() {
    // Counts just the part that is shown: a texture of 512 by 256 with a uv size of 0.5 by 1 gives
    // 256 by 256.
    if (texture_) Rect()->SetSize(texture_->Size() * uv_.Size());
}
void RawImage::Draw(UIBatch& batch) {
    PictureStyle style = StyleOf(*this);
    style.radius = radius_;
    batch.Picture(Rect()->Area(), texture_ ? texture_.Get() : Texture::White().Get(), uv_, style);
}

// ---- Plates, lines, triangles -------------------------------------------------------------------------------------

PanelStyle Panel::GetLook() const {
    // The values go in by position, so this order must stay in step with PanelStyle.
    return {fill_, fillBelow_, radius_, edge_, edgeWidth_, shadow_, shadowSize_, shadowOffset_, lipHeight_, shine_};
}

void Panel::SetFillColors(const Color& fill, const Color& below) {
    fill_ = fill;
    fillBelow_ = below;
    Redraw();
}

void Panel::Draw(UIBatch& batch) {
    if (sprite_) return Image::Draw(batch);
    PanelStyle look = GetLook();
    PictureStyle style = StyleOf(*this);
    Color tint = style.color;
    for (auto* color : {&look.fill, &look.fillBelow, &look.border}) {
        *color = *color * tint;
        // Taken after the tint, so the tint loses its hue too: pure red becomes a gray of 0.3. The
        // colours belong to a copy, and the fields stay as they are.
        float tone = color->r * 0.3f + color->g * 0.59f + color->b * 0.11f;
        if (style.gray > 0) *color = {tone, tone, tone, color->a};
    }
    // Shadow and shine fade with the plate but keep their own hue.
    look.shadow.a *= tint.a;
    look.shine.a *= tint.a;
    ::Rect area = Rect()->Area();
    float hidden = fillMethod_ == FillMethod::None ? 0 : 1 - filled_;  // bars: a shorter plate
    if (fillMethod_ == FillMethod::Vertical) {
        // Has to come before the height shrinks, as it needs the full one: 100 high and filled to
        // 0.25 starts at 75 and is 25 high.
        if (fillReversed_) area.y += area.height * hidden;
        area.height *= 1 - hidden;
    } else {
        if (fillReversed_) area.x += area.width * hidden;
        area.width *= 1 - hidden;
    }
    // An empty bar draws nothing, not even its edge or shadow.
    if (hidden < 1) batch.Panel(area, look);
}

void LineGraphic::Draw(UIBatch& batch) { batch.Line(points_, width_, from_ * color_, to_ * color_); }

void CustomGraphic::Draw(UIBatch& batch) {
    Triangles triangles;
    Fill(triangles);
    std::vector<UIBatch::Corner> corners;
    corners.reserve(triangles.corners.Count());
    for (auto& corner : triangles.corners) corners.push_back({corner.position, corner.uv, corner.color * color_});
    std::vector<uint32_t> indices(triangles.indices.begin(), triangles.indices.end());
    batch.Triangles(corners, indices, GetTexture());
}

void Weave::Draw(UIBatch& batch) {
    if (!sprite_) return;
    ::Rect area = Rect()->Area();
    PictureStyle style;
    style.color = color_;
    Drift drift(cell_);
    // Each picture sets a transform on top of this one; it is put back at the end so that later
    // drawing isn't shifted or turned.
    Matrix4 before = batch.Transform();
    Quaternion turn = Quaternion::Euler(0, 0, turn_);
    // Rows run from the top down, with spare ones past the edge: a height of 600 and cells of 210
    // give five rows.
    for (int row = 0; float(row) * cell_ < area.height + 2 * cell_; row++)
        for (int column = -1; float(column) * cell_ < area.width + cell_; column++) {
            // Odd rows stand half a cell further right, which makes the slant; column -1 fills the
            // gap this leaves at the left.
            Vector3 place{area.x + (float(column) + float(row % 2) / 2) * cell_,
                          area.y + area.height - (float(row) + 0.4f) * cell_, 0};
            batch.SetTransform(before * Matrix4::Placement(place, turn));
            batch.Picture({-size_ / 2, -size_ / 2, size_, size_}, sprite_.Get(), style);
        }
    batch.SetTransform(before);
}

void Rays::Fill(Triangles& triangles) {
    ::Rect area = Rect()->Area();
    Vector2 middle = area.Center();
    // The larger side sets the length, so rays pass the shorter sides. The max avoids a division
    // by zero when there are no rays.
    float reach = std::max(area.width, area.height) / 2, step = float(M_PI) * 2 / float(std::max(count_, 1));
    for (int i = 0; i < count_; i++) {
        auto corner = [&](float turn) {
            // Sine for x and cosine for y: angle 0 points straight up.
            float angle = (float(i) + turn) * step;
            return triangles.Add(middle + Vector2{std::sin(angle), std::cos(angle)} * reach, Color(1, 1, 1, 0));
        };
        // Each ray covers half its step: 16 rays stand 22.5 degrees apart and are 11.25 wide. C++
        // leaves open in which order the corners are added, which does no harm because every index
        // comes from its own Add.
        triangles.AddTriangle(triangles.Add(middle), corner(-0.25f), corner(0.25f));
    }
}
}  // namespace engine
