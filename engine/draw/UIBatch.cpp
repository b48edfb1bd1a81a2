/*
 * Collects the triangles of a flat interface into one list of vertices and indices, divided into
 * steps that share a stencil mode, mask depth, scissor and a limited set of textures. A drawing
 * call makes sure of a step through SlotFor or NewStep, adds vertices and then indices, and ends
 * with EndStep and a higher version_. Alpha, masks and scissors nest: each push needs its pop, and
 * later steps take over the masks and scissor in force. IsOutside relies on version_ to know when
 * its cached bounds are stale. A list of living CanvasDrawing objects is kept here as well.
 */
#include "engine/draw/UIBatch.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Drift.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/ModelPictures.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/text/FontFace.h"
#include "engine/text/TextLayout.h"

namespace engine {
namespace {

constexpr Rect FullUv{0, 0, 1, 1};

Rect Grown(const Rect& r, float by) { return {r.x - by, r.y - by, r.width + 2 * by, r.height + 2 * by}; }

Rect Common(const Rect& a, const Rect& b) {
    // Rectangles that don't touch give a size of 0, never a negative one: 0 to 10 and 20 to 30
    // have low 20, and high is lifted from 10 to 20.
    Vector2 low = Max(a.Min(), b.Min()), high = Max(Min(a.Max(), b.Max()), low);
    return Rect::MinMax(low, high);
}

}  // namespace

UIBatch::UIBatch() = default;
UIBatch::~UIBatch() { Gpu::Forget(*this); }

void UIBatch::Clear() {
    transform_ = Matrix4();
    alpha_ = 1;
    alphas_.clear();
    scissors_.clear();
    masks_ = 0;
    vertices_.clear();
    indices_.clear();
    steps_.clear();
    // Goes on rising and isn't reset, so whoever remembers an older number sees that the content
    // changed.
    version_++;
}

void UIBatch::PushAlpha(float alpha) {
    // The product so far is saved, since dividing it back out would fail after an alpha of 0.
    // Pushing 0.5 twice gives 0.25; one pop gives 0.5 again.
    alphas_.push_back(alpha_);
    alpha_ *= Clamp01(alpha);
}

void UIBatch::PopAlpha() {
    if (alphas_.empty()) return;
    alpha_ = alphas_.back();
    alphas_.pop_back();
}

void UIBatch::NewStep(Stencil stencil) {
    Step step;
    // A step begins where the indices end now, so it has to be opened before the indices meant for
    // it are added.
    step.first = uint32_t(indices_.size());
    step.stencil = stencil;
    step.masks = masks_;
    if (!scissors_.empty()) step.scissor = scissors_.back();
    steps_.push_back(std::move(step));
    version_++;
}

float UIBatch::SlotFor(Ptr<Texture> texture) {
    if (steps_.empty()) NewStep(Stencil::Keep);
    if (!texture) return 0;
    auto& textures = steps_.back().textures;
    // Slots are returned times 8 and added to a vertex's kind, so one number carries both: slot 3
    // adds 24, kind / 8 gives the slot back and kind % 8 the kind.
    for (size_t i = 0; i < textures.size(); i++)
        if (textures[i] == texture) return float(i) * 8;
    // The new step has no textures yet, so the second call finds room. `textures` may dangle once
    // NewStep has grown steps_ and must not be used after it.
    if (textures.size() == Slots) {
        NewStep(steps_.back().stencil);
        return SlotFor(texture);
    }
    textures.push_back(texture);
    return float(textures.size() - 1) * 8;
}

void UIBatch::Quad(const Rect& r, const Rect& uv, const Vertex& style, const Color& above, const Color& below,
                   float slant) {
    if (steps_.empty()) NewStep(Stencil::Keep);
    uint32_t first = uint32_t(vertices_.size());
    // Corners run from the lower left: right, up, left. The slant is part of `up`, so it moves the
    // upper two corners and leaves the foot in place.
    Vector3 low = transform_.Point({r.x, r.y, 0}), right = transform_.Direction({r.width, 0, 0}),
            up = transform_.Direction({slant, r.height, 0});
    vertices_.resize(first + 4, style);
    Vertex* v = &vertices_[first];
    v[0].position = low, v[1].position = low + right, v[2].position = low + right + up, v[3].position = low + up;
    v[0].uv = {uv.x, uv.y}, v[1].uv = {uv.x + uv.width, uv.y};
    v[2].uv = {uv.x + uv.width, uv.y + uv.height}, v[3].uv = {uv.x, uv.y + uv.height};
    v[2].color = v[3].color = Faded(above);
    // `above` belongs to the upper corners 2 and 3, `below` to 0 and 1; in between the card blends
    // them.
    v[0].color = v[1].color = above == below ? v[2].color : Faded(below);
    indices_.insert(indices_.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    EndStep();
    version_++;
}

void UIBatch::Shape(const Rect& rect, const Rect& whole, const Rect& uv, Vertex style, const Color& above,
                    const Color& below) {
    // `whole` is the form itself, `rect` the area drawn, which may be larger, to leave room around
    // the edge, or smaller, for a partly filled picture. Size and radius therefore come from
    // `whole`: 100 by 40 gives a half of 50 by 20, and a radius of 30 is cut to 20.
    style.half = whole.Size() / 2;
    style.radius = std::clamp(style.radius, 0.f, std::max(0.f, std::min(style.half.x, style.half.y)));
    uint32_t first = uint32_t(vertices_.size());
    Quad(rect, uv, style, above, below);
    Vector2 center = whole.Center();
    for (uint32_t i = 0; i < 4; i++) {
        bool right = i == 1 || i == 2, top = i >= 2;
        // The corner as seen from the form's middle. With `rect` one unit larger on each side than
        // a 100 by 40 form, the lower left is (-51, -21).
        vertices_[first + i].local =
            Vector2{rect.x + (right ? rect.width : 0), rect.y + (top ? rect.height : 0)} - center;
    }
}

void UIBatch::Panel(const Rect& rect, const PanelStyle& style) {
    // Written as a negation so that NaN sizes are turned away too.
    if (!(rect.width > 0 && rect.height > 0)) return;
    SlotFor(nullptr);
    if (style.shadow.a > 0 && (style.shadowSize > 0 || !(style.shadowOffset == Vector2::Zero))) {
        Vertex shadow;
        shadow.kind = Shadow_;
        shadow.radius = style.radius;
        shadow.soft = std::max(style.shadowSize, 0.5f);
        Rect moved{rect.x + style.shadowOffset.x, rect.y + style.shadowOffset.y, rect.width, rect.height};
        // Painted first, to lie beneath the panel; the area grows by the shadow's size so that its
        // soft rim has room.
        Shape(Grown(moved, style.shadowSize + 1), moved, FullUv, shadow, style.shadow, style.shadow);
    }
    bool plain = style.fill.a <= 0 && style.fillBelow.a <= 0 && style.shine.a <= 0;
    // With neither fill, shine nor border, the shadow alone remains.
    if (plain && (style.border.a <= 0 || style.borderWidth <= 0)) return;
    Vertex panel;
    panel.kind = Panel_;
    panel.radius = style.radius;
    panel.border = style.border.a > 0 ? std::max(style.borderWidth, 0.f) : 0;
    panel.second = Faded(style.border);
    Rect face = rect;
    Color below = style.fillBelow.a > 0 ? style.fillBelow : style.fill;
    // The lip is the full panel in a darker colour, with the face laid over it higher up. At
    // height 40, border 2 and lip 4 the face starts at 6 and is 32 high, which leaves 6 below it
    // and 2 above.
    if (style.lipHeight > 0) {
        Color side = (below * 0.58f).WithAlpha(below.a);
        Shape(Grown(rect, 1), rect, FullUv, panel, side, side);
        face = Grown(rect, -panel.border);
        face.y += style.lipHeight;
        face.height -= style.lipHeight;
        panel.radius = std::max(panel.radius - panel.border, 0.f);
        // The darker panel has already drawn the border, so the face goes without one.
        panel.border = 0;
    }
    Shape(Grown(face, 1), face, FullUv, panel, style.fill, below);
    if (style.shine.a <= 0) return;
    // The shine stays 3 units inside the border, and its radius shrinks by the same amount so that
    // the curves run parallel. It covers the upper half and fades to 35% of its alpha at the
    // middle.
    face = Grown(face, -panel.border - 3);
    panel.radius = std::max(panel.radius - panel.border - 3, 0.f);
    panel.border = 0;
    Rect upper{face.x, face.y + face.height * 0.5f, face.width, face.height * 0.5f};
    Shape(upper, upper, FullUv, panel, style.shine, style.shine.WithAlpha(style.shine.a * 0.35f));
}

void UIBatch::Picture(const Rect& rect, Ptr<const Sprite> sprite, const PictureStyle& style) {
    if (!sprite || !sprite->texture) {
        PictureStyle plain = style;
        Picture(rect, Texture::White(), FullUv, plain);
        return;
    }
    ModelPictures::Show(*sprite);
    Ptr<Texture> texture = sprite->texture;
    Rect uv = sprite->TextureRect();
    Vector4 border = sprite->border * style.borderScale;
    if (!style.sliced || (sprite->border == Vector4())) {
        Picture(rect, texture, uv, style);
        return;
    }
    // Borders shrink together when the rectangle is too small for them.
    float shrink = std::min(
        {1.f, rect.width / std::max(border.x + border.z, 0.001f), rect.height / std::max(border.y + border.w, 0.001f)});
    // One factor for all four borders, so corners keep their proportions: 20 and 20 in a width of
    // 30 give 0.75, so 15 and 15 with an empty middle.
    border = border * shrink;
    float w = std::max(float(texture->Width()), 1.f), h = std::max(float(texture->Height()), 1.f);
    float x[4] = {rect.x, rect.x + border.x, rect.x + rect.width - border.z, rect.x + rect.width};
    float y[4] = {rect.y, rect.y + border.y, rect.y + rect.height - border.w, rect.y + rect.height};
    // Cut lines in the texture use the sprite's own border, neither scaled nor shrunk: the same
    // corner is taken from the picture however large it is shown.
    float u[4] = {uv.x, uv.x + sprite->border.x / w, uv.x + uv.width - sprite->border.z / w, uv.x + uv.width};
    float v[4] = {uv.y, uv.y + sprite->border.y / h, uv.y + uv.height - sprite->border.w / h, uv.y + uv.height};
    PictureStyle part = style;
    part.sliced = false;
    Rect shown = rect;  // a filled sliced picture is cut off at its fill
    float fill = style.fill >= 0 ? Clamp01(style.fill) : 0;
    if (style.fillMethod == FillMethod::Horizontal) {
        shown.width *= fill;
        if (style.fillReversed) shown.x = rect.x + rect.width - shown.width;
    } else if (style.fillMethod == FillMethod::Vertical) {
        shown.height *= fill;
        if (style.fillReversed) shown.y = rect.y + rect.height - shown.height;
    }
    // The fill is already in `shown`; left in the style it would be applied again to each of the
    // nine pieces.
    part.fillMethod = FillMethod::None;
    for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++) {
            Rect piece = Rect::MinMax({x[column], y[row]}, {x[column + 1], y[row + 1]}), seen = Common(piece, shown);
            // Also keeps the divisions below from a piece of width or height 0, as when the
            // borders fill the rectangle.
            if (seen.width <= 0 || seen.height <= 0) continue;
            // Texture distance per unit of the piece, so a piece cut by the fill shows a part of
            // its picture and isn't squeezed.
            float du = (u[column + 1] - u[column]) / piece.width, dv = (v[row + 1] - v[row]) / piece.height;
            Picture(seen, texture,
                    {u[column] + (seen.x - piece.x) * du, v[row] + (seen.y - piece.y) * dv, seen.width * du,
                     seen.height * dv},
                    part);
        }
}

void UIBatch::Picture(const Rect& rect, Ptr<Texture> texture, const Rect& uv, const PictureStyle& style) {
    if (!(rect.width > 0 && rect.height > 0) || style.color.a <= 0) return;
    Vertex picture;
    picture.kind = float(Picture_) + SlotFor(texture ? texture : Texture::White().Get());
    picture.radius = style.radius;
    // Two settings travel as colour channels, which hold 0 to 1. Blur is stretched tenfold: 0.05
    // becomes 0.5, and from 0.1 on it is at its limit.
    picture.second = Color32(Color{Clamp01(style.gray), Clamp01(style.blur * 10), 0, 0});
    // Measured through the transform, so the distance grows with the scale of what is drawn.
    if (Drift::Way() > 0) picture.border = Drift::Way() * (transform_.Point({0, 1, 0}) - transform_.Point({})).Length();
    float fill = style.fill >= 0 ? Clamp01(style.fill) : 0;
    if (style.fillMethod == FillMethod::None || fill >= 1)
        return Shape(rect, rect, uv, picture, style.color, style.color);
    if (fill <= 0) return;
    if (style.fillMethod == FillMethod::Horizontal) {
        // The same fractions cut rectangle and texture. A reversed fill of 0.25 starts at 0.75 of
        // the width, while `rect` as the whole keeps the rounding that of the full picture.
        float from = style.fillReversed ? 1 - fill : 0;
        return Shape({rect.x + rect.width * from, rect.y, rect.width * fill, rect.height}, rect,
                     {uv.x + uv.width * from, uv.y, uv.width * fill, uv.height}, picture, style.color, style.color);
    }
    if (style.fillMethod == FillMethod::Vertical) {
        float from = style.fillReversed ? 1 - fill : 0;
        return Shape({rect.x, rect.y + rect.height * from, rect.width, rect.height * fill}, rect,
                     {uv.x, uv.y + uv.height * from, uv.width, uv.height * fill}, picture, style.color, style.color);
    }
    // Radial, from the top: a fan whose corners lie on the rectangle's edge.
    std::vector<Vector2> fan{{0.5f, 0.5f}};
    // Turns a part of the full circle into a point on the edge of a unit square, clockwise from
    // the top unless reversed. For 0.125 the direction is (0.71, 0.71) and the reach 0.71, which
    // gives the corner (1, 1).
    auto edge = [&](float part) {
        float angle = part * 2 * float(M_PI);
        Vector2 d{std::sin(angle) * (style.fillReversed ? -1.f : 1.f), std::cos(angle)};
        float reach = 0.5f / std::max(std::fabs(d.x), std::fabs(d.y));
        return Vector2{0.5f + d.x * reach, 0.5f + d.y * reach};
    };
    fan.push_back(edge(0));
    // Corners already passed become points of the fan, or its outline would cut across them. A
    // fill of 0.5 gives the centre, (0.5, 1), (1, 1), (1, 0) and (0.5, 0): three triangles.
    for (float corner : {0.125f, 0.375f, 0.625f, 0.875f})
        if (corner < fill) fan.push_back(edge(corner));
    fan.push_back(edge(fill));
    uint32_t first = uint32_t(vertices_.size());
    // The fan bypasses Shape and Quad, so half, local, colour and the closing EndStep are set
    // here.
    picture.half = rect.Size() / 2;
    picture.color = Faded(style.color);
    for (Vector2 p : fan) {
        Vertex v = picture;
        v.position = transform_.Point({rect.x + p.x * rect.width, rect.y + p.y * rect.height, 0});
        v.local = {(p.x - 0.5f) * rect.width, (p.y - 0.5f) * rect.height};
        v.uv = {uv.x + p.x * uv.width, uv.y + p.y * uv.height};
        vertices_.push_back(v);
    }
    for (uint32_t i = 2; i < fan.size(); i++) indices_.insert(indices_.end(), {first, first + i - 1, first + i});
    EndStep();
    version_++;
}

void UIBatch::Text(const TextLayout& text, Vector2 origin, const Color& tint, const TextEffect& effect) {
    SlotFor(nullptr);
    // Shadows first, then outlines, then letters, so that no letter stands under its neighbour's shadow.
    auto letters = [&](Ptr<const Color> color, Vector2 shift, float fatter, float soft) {
        for (const TextLayout::Glyph& glyph : text.Glyphs()) {
            if (glyph.sprite) {
                // Sprites within the text appear in the last pass alone, without shadow or
                // outline, and take just the alpha of the tint.
                if (color || !glyph.sprite->texture) continue;
                PictureStyle style;
                style.color = glyph.above.WithAlpha(glyph.above.a * tint.a);
                Picture({glyph.rect.x + origin.x, glyph.rect.y + origin.y, glyph.rect.width, glyph.rect.height},
                        glyph.sprite, style);
                continue;
            }
            Color above = color ? color->WithAlpha(color->a * glyph.above.a * tint.a) : glyph.above * tint;
            Color below = color ? color->WithAlpha(color->a * glyph.below.a * tint.a) : glyph.below * tint;
            // The shift is a fraction of the letter size, so a shadow keeps its look at any size.
            Rect rect{glyph.rect.x + origin.x + shift.x * glyph.size, glyph.rect.y + origin.y + shift.y * glyph.size,
                      glyph.rect.width, glyph.rect.height};
            Vertex letter;
            letter.kind = glyph.bar ? Plain_ : Letter_;
            // For letters this field carries the glyph's layer. That is why Quad is called
            // directly: Shape would clamp it like a corner radius.
            letter.radius = float(glyph.layer);
            letter.border = fatter * GlyphAtlas::Em;
            letter.soft = soft * GlyphAtlas::Em;
            Quad(rect, glyph.uv, letter, above, below, glyph.slant * glyph.rect.height);
        }
    };
    // The shadow is fattened by the outline's width, to match the outlined letter.
    if (effect.shadow.a > 0) letters(&effect.shadow, effect.shadowOffset, effect.outlineWidth, effect.shadowSoftness);
    if (effect.outline.a > 0 && effect.outlineWidth > 0) letters(&effect.outline, {}, effect.outlineWidth, 0);
    letters(nullptr, {}, 0, 0);
}

void UIBatch::Line(const List<Vector2>& points, float width, const Color& from, const Color& to) {
    if (points.Count() < 2) return;
    SlotFor(nullptr);
    std::vector<Corner> corners;
    std::vector<uint32_t> indices;
    for (int i = 0; i < points.Count(); i++) {
        Vector2 before = (points[i] - points[std::max(i - 1, 0)]).Normalized();
        Vector2 after = (points[std::min(i + 1, points.Count() - 1)] - points[i]).Normalized();
        Vector2 along = (before + after).Normalized(), side{-along.y, along.x};
        // The cosine of half the bend; dividing by it pushes the corners outward. At a right angle
        // it is 0.71, so a width of 10 puts them 7.1 from the point. The floor of 0.5 limits
        // spikes to one full width. The first point has no `before` and uses `after`.
        float miter = std::max(0.5f, Dot(along, i ? before : after));  // keeps the width in the bends
        // Blended by the point's number, not by length, so unevenly spaced points give an uneven
        // run of colour.
        Color color = Lerp(from, to, float(i) / float(points.Count() - 1));
        corners.push_back({points[i] + side * (width / 2 / miter), {}, color});
        corners.push_back({points[i] - side * (width / 2 / miter), {}, color});
        if (i) {
            uint32_t k = uint32_t(i) * 2;
            indices.insert(indices.end(), {k - 2, k - 1, k, k - 1, k + 1, k});
        }
    }
    Triangles(corners, indices);
}

void UIBatch::Triangles(const std::vector<Corner>& corners, const std::vector<uint32_t>& indices,
                        Ptr<Texture> texture) {
    Vertex vertex;
    vertex.kind = texture ? float(Picture_) + SlotFor(texture) : float(Plain_);
    if (!texture) SlotFor(nullptr);
    uint32_t first = uint32_t(vertices_.size());
    for (const Corner& corner : corners) {
        vertex.position = transform_.Point({corner.position.x, corner.position.y, 0});
        vertex.uv = corner.uv;
        vertex.color = Faded(corner.color);
        vertices_.push_back(vertex);
    }
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {
        // `indices` count within `corners`. A triangle pointing past them is dropped whole, and
        // one or two indices left over at the end are ignored.
        if (indices[i] >= corners.size() || indices[i + 1] >= corners.size() || indices[i + 2] >= corners.size())
            continue;
        for (size_t k = 0; k < 3; k++) indices_.push_back(first + indices[i + k]);
    }
    EndStep();
    version_++;
}

void UIBatch::Everything(Stencil stencil) {
    NewStep(stencil);
    Matrix4 transform = transform_;
    // The area must cover everything wherever the current transform points, so it is laid down
    // without one. Its corners also count in the bounds of IsOutside.
    transform_ = Matrix4();
    Vertex plain;
    plain.kind = Plain_;
    Quad({-50000, -50000, 100000, 100000}, FullUv, plain, Color::White, Color::White);
    transform_ = transform;
}

void UIBatch::PushMask(const Rect& rect, float radius, Ptr<const Sprite> sprite, bool inverse) {
    // An inverse mask adds everything one level up and then cuts the form out of that level, so
    // masks_ rises before the cut. A normal mask draws its form at the old level and rises
    // afterwards.
    if (inverse) Everything(Stencil::Add);
    if (inverse) masks_++;
    NewStep(inverse ? Stencil::Cut : Stencil::Add);
    float alpha = alpha_;
    // A mask's form must not depend on how faded its surroundings are.
    alpha_ = 1;
    // An empty rectangle draws no form: a normal mask then adds nothing, and an inverse one cuts
    // nothing.
    if (rect.width > 0 && rect.height > 0) {
        if (sprite) {
            Picture(rect, sprite, {.sliced = true});
        } else {
            Vertex panel;
            panel.kind = Panel_;
            panel.radius = radius;
            Shape(rect, rect, FullUv, panel, Color::White, Color::White);
        }
    }
    alpha_ = alpha;
    if (!inverse) masks_++;
    NewStep(Stencil::Keep);
}

void UIBatch::PopMask() {
    if (masks_ == 0) return;
    // Lowered first, so that the restoring step carries the level to return to.
    masks_--;
    Everything(Stencil::Restore);
    NewStep(Stencil::Keep);
}

void UIBatch::PushScissor(const Rect& rect) {
    Vector3 corners[4] = {transform_.Point({rect.x, rect.y, 0}), transform_.Point({rect.x + rect.width, rect.y, 0}),
                          transform_.Point({rect.x, rect.y + rect.height, 0}),
                          transform_.Point({rect.x + rect.width, rect.y + rect.height, 0})};
    // A scissor is upright, so a turned rectangle is widened to the box around its four corners.
    Vector3 low = corners[0], high = corners[0];
    for (const Vector3& corner : corners) low = Min(low, corner), high = Max(high, corner);
    Rect outer = Rect::MinMax(low.XY(), high.XY());
    // The top of the stack already contains the limits beneath it, so one intersection is enough:
    // {0, 0, 100, 100} and then {50, 50, 100, 100} leave {50, 50, 50, 50}.
    scissors_.push_back(scissors_.empty() ? outer : Common(outer, scissors_.back()));
    NewStep(Stencil::Keep);
}

void UIBatch::PopScissor() {
    if (scissors_.empty()) return;
    scissors_.pop_back();
    NewStep(Stencil::Keep);
}

bool UIBatch::Append(const UIBatch& other, const Matrix4& placement) {
    // Batches with masks or scissors are refused before anything is added, so after false this
    // batch is unchanged. A scissor of negative width stands for none.
    for (const Step& step : other.steps_)
        if (step.stencil != Stencil::Keep || step.masks > 0 || step.scissor.width >= 0) return false;
    for (const Step& step : other.steps_) {
        if (step.count == 0) continue;
        size_t missing = 0;
        if (!steps_.empty())
            for (auto& known = steps_.back().textures; const Ref<Texture>& texture : step.textures)
                missing += std::count(known.begin(), known.end(), texture) == 0;
        // All textures of the step must fit together. If SlotFor opened a new step halfway, the
        // slots handed out before would belong to the old one.
        if (steps_.empty() || steps_.back().textures.size() + missing > Slots) NewStep(Stencil::Keep);
        float slots[Slots] = {};
        for (size_t i = 0; i < step.textures.size(); i++) slots[i] = SlotFor(step.textures[i]);

        const uint32_t* indices = &other.indices_[step.first];
        auto [low, high] = std::minmax_element(indices, indices + step.count);
        uint32_t first = uint32_t(vertices_.size());
        // Copies just the range of vertices the step uses, and the indices move along: with a
        // lowest of 40 and `first` at 100, index 43 becomes 103. `placement` alone positions them;
        // transform_ and alpha_ play no part.
        vertices_.insert(vertices_.end(), &other.vertices_[*low], &other.vertices_[*high] + 1);
        for (size_t i = first; i < vertices_.size(); i++) {
            Vertex& vertex = vertices_[i];
            vertex.position = placement.Point(vertex.position);
            int kind = int(vertex.kind);
            if (kind % 8 == Picture_) vertex.kind = slots[kind / 8];
        }
        for (uint32_t i = 0; i < step.count; i++) indices_.push_back(indices[i] - *low + first);
        EndStep();
    }
    version_++;
    return true;
}

void UIBatch::Append(const Mesh& mesh, const Matrix4& placement, Texture& texture, const Vector4& uv, const Color& tint,
                     bool shines) {
    Vertex vertex;
    vertex.kind = float(Picture_) + SlotFor(&texture);
    vertex.soft = shines ? 1 : 0;
    uint32_t first = uint32_t(vertices_.size());
    for (const engine::Vertex& from : mesh.vertices) {
        vertex.position = placement.Point(from.position);
        // `uv` holds the scale in x and y and the offset in z and w.
        vertex.uv = {from.uv.x * uv.x + uv.z, from.uv.y * uv.y + uv.w};
        vertex.color = Color32(Color(from.color) * tint);
        vertices_.push_back(vertex);
    }
    for (uint32_t index : mesh.indices) indices_.push_back(first + index);
    EndStep();
    version_++;
}

bool UIBatch::IsOutside(const Matrix4& toClip) const {
    if (vertices_.empty()) return true;
    // Bounds are measured again after a change, so whatever alters vertices has to raise version_.
    if (boundsVersion_ != version_) {
        Vector3 low = vertices_[0].position, high = low;
        for (const Vertex& v : vertices_) low = Min(low, v.position), high = Max(high, v.position);
        bounds_ = Bounds::MinMax(low, high);
        boundsVersion_ = version_;
    }
    // Counts how many corners lie beyond each side of the view, with behind the eye as the fifth.
    // All four must be beyond the same side; corners beyond different sides may still have the
    // view between them.
    int beyond[5] = {};
    for (int i = 0; i < 4; i++) {
        Vector3 p = bounds_.center + bounds_.extents * Vector3{i & 1 ? 1.f : -1.f, i & 2 ? 1.f : -1.f, 0};
        Vector4 c = toClip * Vector4{p.x, p.y, p.z, 1};
        beyond[0] += c.x<-c.w, beyond[1] += c.x> c.w, beyond[2] += c.y<-c.w, beyond[3] += c.y> c.w,
            beyond[4] += c.w <= 0;
    }
    return std::any_of(beyond, beyond + 5, [](int count) { return count == 4; });
}

TextEffect TextEffect::From(const Material& material) {
    TextEffect effect;
    effect.outline = material.GetColor("_OutlineColor");
    effect.outlineWidth = material.GetFloat("_OutlineWidth");
    effect.shadow = material.GetColor("_ShadowColor");
    // Offset and softness keep the defaults of TextEffect when the material doesn't set them.
    if (material.Contains("_ShadowOffset")) effect.shadowOffset = material.GetVector("_ShadowOffset").XYZ().XY();
    if (material.Contains("_ShadowSoftness")) effect.shadowSoftness = material.GetFloat("_ShadowSoftness");
    return effect;
}

namespace {
std::vector<CanvasDrawing*>& Canvases() {
    // Made at the first call, so a CanvasDrawing built during static initialisation finds the list
    // ready.
    static std::vector<CanvasDrawing*> all;
    return all;
}
}  // namespace

CanvasDrawing::CanvasDrawing() { Canvases().push_back(this); }
// The list holds bare pointers and owns nothing; one left behind would dangle.
CanvasDrawing::~CanvasDrawing() { std::erase(Canvases(), this); }
const std::vector<CanvasDrawing*>& CanvasDrawing::All() { return Canvases(); }

}  // namespace engine
