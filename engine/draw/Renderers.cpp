/*
 * Turns components into things to draw. Enabled renderers enter a shared list, and each one's
 * Collect adds draw items that pair a mesh with a material and a place; lines and trails first
 * build a band that faces the eye. Items point into their renderer (its properties, its part
 * places), so it has to outlive them. Text takes another way: it fills a canvas of its own late in
 * the frame. The functions at the end build object trees from models, either with one renderer for
 * each part that has a mesh or with one skinned renderer for the whole.
 */
#include "engine/draw/Renderers.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/Model.h"
#include "engine/draw/ModelPictures.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Time.h"

FIELDS(engine::Renderer, BASE(engine::Component), materials, sortingLayer, sortingOrder, castsShadow, receivesShadow)
FIELDS(engine::MeshRenderer, BASE(engine::Renderer), mesh, tint)
FIELDS(engine::SkinnedRenderer, BASE(engine::Renderer), mesh, bones, rootBone)
FIELDS(engine::SpriteRenderer, BASE(engine::Renderer), sprite, color, flipX, flipY)
FIELDS(engine::LineRenderer, BASE(engine::Renderer), points, inWorld, loop, startWidth, endWidth, startColor, endColor)
FIELDS(engine::TrailRenderer, BASE(engine::LineRenderer), time, step, emitting, alphas)
FIELDS(engine::TextStyle, font, size, weight, color, colorBelow, align, vertical, overflow, lineSpacing, letterSpacing,
       rightToLeft, tags)
FIELDS(engine::TextEffect, outline, outlineWidth, shadow, shadowOffset, shadowSoftness)
FIELDS(engine::TextRenderer, BASE(engine::Component), text, style, color, size, width, effect, facesCamera,
       sortingOrder)

namespace engine {
namespace {
// Holds plain pointers and owns nothing; a renderer takes itself out before it dies. The order
// changes whenever one leaves, so nothing may rely on it.
std::vector<Renderer*> renderers;

// Gives the upright box around a turned box. Absolute values make each axis add its full reach: a
// quarter turn about y makes half sizes 2, 1, 0.5 into 0.5, 1, 2. Only the centre takes the
// translation.
Bounds Moved(const Bounds& b, const Matrix4& m) {
    Vector3 e;
    e.x = std::fabs(m.m[0]) * b.extents.x + std::fabs(m.m[4]) * b.extents.y + std::fabs(m.m[8]) * b.extents.z;
    e.y = std::fabs(m.m[1]) * b.extents.x + std::fabs(m.m[5]) * b.extents.y + std::fabs(m.m[9]) * b.extents.z;
    e.z = std::fabs(m.m[2]) * b.extents.x + std::fabs(m.m[6]) * b.extents.y + std::fabs(m.m[10]) * b.extents.z;
    return {m.Point(b.center), e};
}

// Made on first use and then shared by sprites and lines that have no materials of their own, so
// changing it changes them all.
Ptr<Material> Pictures() {
    static Ref<Material> material;
    if (!material) material = Material::Make("Sprite", "Pictures in space");
    return material;
}
}  // namespace

// ---- Renderer ----

const std::vector<Renderer*>& Renderer::AllActive() { return renderers; }

// `place_` is the index in the list, or -1 outside it, which makes enabling twice harmless.
void Renderer::OnEnabled() {
    if (place_ >= 0) return;
    place_ = int(renderers.size());
    renderers.push_back(this);
}

// The last renderer moves into the gap, so leaving costs the same however long the list is: taking
// B out of A, B, C, D gives A, D, C. `place_` is reset at the end because this renderer may itself
// be the last one, whose index was just written.
void Renderer::OnDisabled() {
    if (place_ < 0) return;
    renderers.back()->place_ = place_;
    renderers[size_t(place_)] = renderers.back();
    renderers.pop_back();
    place_ = -1;
}

// Leaves the list even when nobody disabled it first, otherwise the list would keep a dangling
// pointer. Derived parts are already gone here, so the call names this class's own version.
Renderer::~Renderer() {
    Renderer::OnDisabled();
    DestroyMaterials();
}

// Entries can be empty, as slots are filled in any order.
void Renderer::DestroyMaterials() {
    for (auto list : {&own_, &spare_}) {
        for (Ref<Material>& material : *list)
            if (material) Asset::Destroy(material);
        list->clear();
    }
}

// The renderer's own copy wins over the shared material, and the standard one stands in when a
// slot has neither.
Ptr<Material> Renderer::Current(int slot) const {
    if (slot >= 0 && size_t(slot) < own_.size() && own_[size_t(slot)]) return own_[size_t(slot)];
    if (Ref<Material> shared = materials.Get(slot)) return shared;
    return Material::Standard();
}

// Copies what the slot shows now on the first call and returns the same copy later, so changes
// touch this renderer alone. The copy belongs to the renderer, which destroys it.
Ptr<Material> Renderer::Own(int slot) {
    slot = std::max(slot, 0);
    if (own_.size() <= size_t(slot)) own_.resize(size_t(slot) + 1);
    Ref<Material>& own = own_[size_t(slot)];
    if (!own) own = Material::Copy(*Current(slot));
    return own;
}

List<Ref<Material>> Renderer::OwnAll() {
    List<Ref<Material>> all;
    for (int i = 0; i < MaterialCount(); i++) all.Add(Own(i));
    return all;
}

// Callers may swap an own material for another and later give it back. With own copy A in slot 0,
// setting B moves A to the spares and shares B; setting A again finds it there and makes it an own
// one once more. Slots outside 0 to 100 are ignored.
void Renderer::SetMaterial(Ref<Material> material, int slot) {
    if (slot < 0 || slot > 100) return;
    while (materials.Count() <= slot) materials.Add({});
    bool wasOwn = size_t(slot) < own_.size() && own_[size_t(slot)];
    if (wasOwn && own_[size_t(slot)] == material) return;
    if (wasOwn) {  // may be given back later: it lives a while longer
        spare_.push_back(own_[size_t(slot)]);
        own_[size_t(slot)] = {};
        // At most 8 wait here; a ninth pushes out the oldest, which is destroyed.
        if (spare_.size() > 8) {
            if (spare_[0]) Asset::Destroy(spare_[0]);
            spare_.erase(spare_.begin());
        }
    }
    for (size_t i = 0; i < spare_.size(); i++)
        if (material && spare_[i] == material) {
            // Goes back among the own ones, not into `materials`: the renderer is still the one
            // that must destroy it, and a spare could be destroyed while in use.
            if (own_.size() <= size_t(slot)) own_.resize(size_t(slot) + 1);
            own_[size_t(slot)] = material;
            spare_.erase(spare_.begin() + long(i));
            return;
        }
    materials[slot] = material;
}

void Renderer::SetMaterials(const List<Ref<Material>>& all) {
    // `all` may be this renderer's own `materials`, which SetMaterial changes during the loop.
    List<Ref<Material>> copy = all;
    for (int i = 0; i < copy.Count(); i++) SetMaterial(copy[i], i);
    materials.Resize(copy.Count());
    if (own_.size() > size_t(copy.Count())) own_.resize(size_t(copy.Count()));
}

// The frame before still counts, as this frame may not be drawn yet: seen in frame 41, it is
// visible in 42 and no longer in 43.
bool Renderer::IsVisible() const { return seen_ >= Time::FrameCount() - 1; }
Bounds Renderer::WorldBounds() const { return {Object()->Position(), {0.5f, 0.5f, 0.5f}}; }

const Bounds& Renderer::Placed(Ptr<const Mesh> mesh) const {
    // The bounds are worked out again only when the object has moved or the mesh has changed. The
    // mesh's id is mixed into the key so that another mesh with the same version is noticed too.
    uint32_t version = Object()->PlaceVersion(),
             meshVersion = mesh ? mesh->Version() ^ uint32_t(mesh->InstanceId() * 7919) : 0;
    if (version != boundsVersion_ || meshVersion != meshVersion_) {
        bounds_ = mesh ? Moved(mesh->GetBounds(), Object()->World()) : Bounds{Object()->Position(), {}};
        boundsVersion_ = version;
        meshVersion_ = meshVersion;
    }
    // Refers to the cache, so the next call may change what the caller holds.
    return bounds_;
}

// ---- Meshes ----

void MeshRenderer::Collect(std::vector<DrawItem>& items, const Vector3&) {
    if (!mesh) return;
    DrawItem item;
    item.mesh = mesh;
    item.properties = &properties;
    item.world = Object()->World();
    item.tint = tint;
    item.receivesShadow = receivesShadow;
    // Two parts with three materials give parts 0, 1, 1. A mesh without parts gets part -1, and
    // one item even without materials.
    int parts = int(mesh->parts.size()), count = std::max(parts, materials.Count());
    for (int i = 0; i < std::max(count, 1); i++) {  // more materials than parts: the last part is drawn again
        item.part = parts ? std::min(i, parts - 1) : -1;
        item.material = Current(i);
        items.push_back(item);
    }
}

// The blended mesh was made here and goes with the renderer; `mesh` may be shared and stays.
SkinnedRenderer::~SkinnedRenderer() {
    if (blended_) Asset::Destroy(blended_);
}

// Weights are percentages from 0 to 100. This only notes the change, so setting many shapes costs
// one blend at the next Collect.
void SkinnedRenderer::SetBlendShape(int index, float weight) {
    if (index < 0 || index > 1000) return;
    while (weights_.Count() <= index) weights_.Add(0);
    weights_[index] = std::clamp(weight, 0.f, 100.f);
    blendChanged_ = true;
}

Bounds SkinnedRenderer::WorldBounds() const {
    if (!mesh) return Renderer::WorldBounds();
    // A copy, so that the growth below does not pile up in the cached bounds. A half size of 1
    // becomes 1.5.
    Bounds bounds = Placed(mesh);
    // Bones may carry parts away from the rest position.
    bounds.extents = bounds.extents * 1.3f + Vector3{0.2f, 0.2f, 0.2f};
    return bounds;
}

void SkinnedRenderer::Collect(std::vector<DrawItem>& items, const Vector3&) {
    if (!mesh) return;
    if (blendChanged_ && !mesh->blendShapes.empty()) {
        if (!blended_) blended_ = Mesh::Make(mesh->name);
        // Starts from the untouched vertices each time, or earlier weights would add up. Blending
        // happens in a separate mesh because others may show the original.
        blended_->vertices = mesh->vertices;
        blended_->indices = mesh->indices;
        blended_->parts = mesh->parts;
        for (size_t s = 0; s < mesh->blendShapes.size(); s++) {
            // A weight of 50 applies half the offset: 0.2 upwards moves the vertex by 0.1.
            float weight = weights_.Get(long(s)) / 100;
            const auto& offsets = mesh->blendShapes[s].offsets;
            for (size_t i = 0; weight > 0 && i < std::min(offsets.size(), blended_->vertices.size()); i++)
                blended_->vertices[i].position += offsets[i] * weight;
        }
        blended_->Changed();
        blendChanged_ = false;
    }
    DrawItem item;
    item.mesh = blended_ ? blended_.Get() : mesh.Get();
    item.properties = &properties;
    item.receivesShadow = receivesShadow;
    item.world = Object()->World();
    item.material = Current(0);
    // One matrix for each part, in the order of the parts. The bind pose works on the vertex
    // first, taking it from the mesh into the space of its bone, and the bone's place then carries
    // it into the world. Parts without a usable bone follow the renderer's object.
    places_.clear();
    for (const Mesh::Part& part : mesh->parts) {
        Ptr<SceneObject> carrier = part.bone >= 0 && part.bone < bones.Count() ? bones[part.bone].Get() : nullptr;
        places_.push_back(carrier ? carrier->World() : item.world);
        if (carrier && size_t(part.bone) < mesh->bindPoses.size())
            places_.back() = places_.back() * mesh->bindPoses[size_t(part.bone)];
    }
    // The item points at this list, which stays as it is until the next Collect.
    if (!places_.empty()) item.places = &places_;
    items.push_back(item);
}

// ---- Pictures, lines ----

Bounds SpriteRenderer::WorldBounds() const {
    if (!sprite) return Renderer::WorldBounds();
    // A picture of 200 x 100 at 100 pixels per unit is 2 x 1 in size; with its pivot at 0.5, 0 the
    // centre lies at 0, 0.5. The lower limit keeps a zero from dividing.
    Vector2 size = sprite->Size() / std::max(sprite->pixelsPerUnit, 0.001f);
    Vector3 center{(0.5f - sprite->pivot.x) * size.x, (0.5f - sprite->pivot.y) * size.y, 0};
    return Moved({center, {size.x / 2, size.y / 2, 0.01f}}, Object()->World());
}

void SpriteRenderer::Collect(std::vector<DrawItem>& items, const Vector3&) {
    if (!sprite || !sprite->texture) return;
    ModelPictures::Show(*sprite);
    // One square serves all pictures; its place in the texture travels with the item.
    Vector2 size = sprite->Size() / std::max(sprite->pixelsPerUnit, 0.001f);
    Vector3 center{(0.5f - sprite->pivot.x) * size.x, (0.5f - sprite->pivot.y) * size.y, 0};
    DrawItem item;
    item.mesh = Mesh::Quad();
    item.material = materials.Get(0) || !materials.Empty() ? Current(0) : Pictures();
    item.properties = &properties;
    // Flipping is a negative size about the centre of the picture, not its pivot, so a flipped
    // picture covers the same area.
    item.world =
        Object()->World() * Matrix4::Placement(center, {}, {flipX ? -size.x : size.x, flipY ? -size.y : size.y, 1});
    item.tint = color;
    item.texture = sprite->texture;
    item.uv = sprite->TextureRect();
    item.receivesShadow = false;
    items.push_back(item);
}

LineRenderer::~LineRenderer() {
    if (band_) Asset::Destroy(band_);
}

Bounds LineRenderer::WorldBounds() const {
    if (points.Empty()) return Renderer::WorldBounds();
    Vector3 low = points[0], high = low;
    for (const Vector3& p : points) low = Min(low, p), high = Max(high, p);
    // The band reaches only half its width to each side, but which way depends on the eye, so the
    // box grows by the full width in all directions.
    float w = std::max(startWidth, endWidth);
    Bounds bounds = Bounds::MinMax(low - Vector3{w, w, w}, high + Vector3{w, w, w});
    return inWorld ? bounds : Moved(bounds, Object()->World());
}

void LineRenderer::Band(const std::vector<Vector3>& way, const std::vector<Color>* colors, std::vector<DrawItem>& items,
                        const Vector3& eye) {
    if (way.size() < 2) return;
    if (!band_) band_ = Mesh::Make("line");
    band_->Clear();
    for (size_t i = 0; i < way.size(); i++) {
        // The direction at a point runs from the neighbour before to the one after, which softens
        // corners; the ends use their single neighbour. The side is at right angles to that and to
        // the view, so the band has to be built again for each eye.
        Vector3 along = (way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0]).Normalized();
        Vector3 side = Cross(along, (eye - way[i]).Normalized()).Normalized();
        float t = float(i) / float(way.size() - 1), width = Lerp(startWidth, endWidth, t) / 2;
        Color32 color(colors ? (*colors)[i] : Lerp(startColor, endColor, t));
        band_->vertices.push_back({way[i] + side * width, Vector3::Up, {t, 1}, color});
        band_->vertices.push_back({way[i] - side * width, Vector3::Up, {t, 0}, color});
        if (i == 0) continue;
        uint32_t k = uint32_t(i) * 2;
        // Joins this pair of vertices to the previous one by two triangles: for i = 1 they are 0,
        // 1, 2 and 1, 3, 2.
        band_->indices.insert(band_->indices.end(), {k - 2, k - 1, k, k - 1, k + 1, k});
    }
    band_->Changed();
    // The item gets no place of its own, because the points are already in the world.
    DrawItem item;
    item.mesh = band_;
    item.material = materials.Empty() ? Pictures() : Current(0);
    item.properties = &properties;
    item.receivesShadow = false;
    items.push_back(item);
}

void LineRenderer::Collect(std::vector<DrawItem>& items, const Vector3& eye) {
    std::vector<Vector3> way;
    for (const Vector3& p : points) way.push_back(inWorld ? p : Object()->ToWorld(p));
    // Two points are not closed, since the way back would cover the way there.
    if (loop && way.size() > 2) way.push_back(way[0]);
    Band(way, nullptr, items, eye);
}

void TrailRenderer::OnLateFrame() {
    float now = Time::Now();
    Vector3 place = Object()->Position();
    // Old points go first, so a trail standing still can empty and then start anew where the
    // object is.
    std::erase_if(trail_, [&](const Point& p) { return now - p.born > time; });
    if (emitting && (trail_.empty() || Distance(trail_.back().position, place) >= step)) trail_.push_back({place, now});
}

Bounds TrailRenderer::WorldBounds() const {
    Bounds bounds{Object()->Position(), {startWidth, startWidth, startWidth}};
    for (const Point& p : trail_) bounds.Include(p.position);
    return bounds;
}

void TrailRenderer::Collect(std::vector<DrawItem>& items, const Vector3& eye) {
    std::vector<Vector3> way;
    std::vector<Color> colors;
    // `alphas` holds pairs of age share and opacity, with shares rising. With (0, 0), (0.2, 1),
    // (1, 0) a share of 0.1 gives 0.5. Where no pair covers the share, opacity falls evenly from 1
    // to 0.
    auto add = [&](const Vector3& p, float age) {
        float t = time > 0 ? Clamp01(age / time) : 1, alpha = 1 - t;
        for (int i = 0; i + 1 < alphas.Count(); i++)
            if (t >= alphas[i].x && t <= alphas[i + 1].x)
                alpha = Lerp(alphas[i].y, alphas[i + 1].y,
                             (t - alphas[i].x) / std::max(alphas[i + 1].x - alphas[i].x, 0.0001f));
        Color color = Lerp(startColor, endColor, t);
        way.push_back(p);
        colors.push_back(color.WithAlpha(color.a * alpha));
    };
    // The object's present place comes first, otherwise the trail would lag behind by up to one
    // step. The stored points follow from new to old, so the start width and colour lie at the
    // object.
    if (emitting) add(Object()->Position(), 0);
    for (size_t i = trail_.size(); i-- > 0;) add(trail_[i].position, Time::Now() - trail_[i].born);
    Band(way, &colors, items, eye);
}

// ---- Text ----

void TextRenderer::OnEnabled() {
    if (!canvas_) canvas_ = std::make_unique<CanvasDrawing>();
    canvas_->space = CanvasDrawing::Space::World;
    canvas_->visible = true;
    // Forces a fresh layout in the next late frame, even for an empty text, as the compared string
    // always holds more than the text.
    shown_.clear();
}

// The canvas is hidden and kept, so enabling again need not make a new one.
void TextRenderer::OnDisabled() {
    if (canvas_) canvas_->visible = false;
}

void TextRenderer::OnLateFrame() {
    if (!canvas_) return;
    // Set anew only when something that shows has changed.
    std::string now = text + "\n" + color.Hex() + style.color.Hex() + effect.outline.Hex() + " " +
                      std::to_string(size) + " " + std::to_string(width) + " " + std::to_string(style.weight) + " " +
                      std::to_string(int(style.align)) + (style.rightToLeft ? "r" : "l") +
                      std::to_string(effect.outlineWidth);
    if (now != shown_) {
        shown_ = now;
        // Letters are laid out large and drawn small: their pictures know sizes of a few units and more.
        constexpr float Scale = 100;
        TextStyle s = style;
        // A size of 0.5 is laid out as 50 and drawn at a hundredth. It replaces the size in the
        // style, which is copied so that the caller's stays as it was.
        s.size = size * Scale;
        if (width <= 0) s.overflow = TextOverflow::Free;
        TextLayout layout(text, s, width > 0 ? width * Scale : TextLayout::Unlimited);
        canvas_->batch.Clear();
        canvas_->batch.SetTransform(Matrix4::Placement({}, {}, {1 / Scale, 1 / Scale, 1 / Scale}));
        // Centres the text on the object: a width of 2 starts at -100, which is -1 after scaling.
        canvas_->batch.Text(layout, {-(width > 0 ? width * Scale : layout.Width()) / 2, -layout.Height() / 2}, color,
                            effect);
    }
    // Set in each late frame, since moving the object does not change the compared string.
    canvas_->layer = Object()->Layer();
    canvas_->order = sortingOrder;
    canvas_->placement = Object()->World();
    // Takes the camera's rotation in place of the object's. Without a main camera the text keeps
    // the object's own.
    if (Ptr<Camera> camera = facesCamera ? Camera::Main() : nullptr)
        canvas_->placement =
            Matrix4::Placement(Object()->Position(), camera->Object()->Rotation(), Object()->WorldScale());
}

// ---- Models ----

Ptr<SceneObject> MakeModel(const std::string& name, Ptr<SceneObject> parent) {
    Ref<Model> model = Model::Get(name);
    // Entry i belongs to part i, so a parent must come before its children, and the root must be
    // the first part, as it is what gets returned.
    List<SceneObject*> made;
    for (const Model::Part& part : model->parts) {
        Ptr<SceneObject> object =
            SceneObject::Make(part.parent < 0 ? name : part.name, part.parent < 0 ? parent.Get() : made[part.parent]);
        if (part.parent >= 0) {
            object->SetLocalPosition(part.position);
            object->SetLocalRotation(part.rotation);
        }
        if (part.mesh) object->Add<MeshRenderer>()->mesh = part.mesh;
        made.Add(object);
    }
    // Comes last, when all the children exist to receive the layer.
    if (parent) made[0]->SetLayer(parent->Layer(), true);
    return made[0];
}

Ptr<SceneObject> MakeFigure(const std::string& name, Ptr<SceneObject> parent) {
    Ref<Model> model = Model::Get(name);
    Ptr<SceneObject> figure = SceneObject::Make(name, parent);
    auto renderer = figure->Add<SkinnedRenderer>();
    renderer->mesh = model->Skinned();
    List<SceneObject*> made;
    for (const Model::Part& part : model->parts) {
        // The root part is the figure itself, so the first bone is the object that carries the
        // renderer.
        Ptr<SceneObject> bone = part.parent < 0 ? figure : SceneObject::Make(part.name, made[part.parent]);
        if (part.parent >= 0) {
            bone->SetLocalPosition(part.position);
            bone->SetLocalRotation(part.rotation);
        }
        made.Add(bone);
        // Added for each part, even one without faces, because mesh parts name their bone by its
        // index in this list.
        renderer->bones.Add(bone);
    }
    if (parent) figure->SetLayer(parent->Layer(), true);
    return figure;
}

}  // namespace engine
