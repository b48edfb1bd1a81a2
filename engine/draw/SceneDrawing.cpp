/*
 * Turns the scene into calls on Gpu, frame by frame. DrawAll runs the cameras in order, and Draw
 * fills a DrawView for each, culls the renderers against its Frustum and splits what they collect
 * into solid items and clear ones. DrawClear then joins as many clear items as it can in one
 * shared stream, which has to be flushed before anything with a call of its own. Culling groups
 * are asked after the cameras, and canvases on the screen come last. Without a working Gpu the
 * culling and its events still run.
 */
#include "engine/draw/SceneDrawing.h"

#include <optional>

#include "engine/draw/Camera.h"
#include "engine/draw/DrawValues.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/ModelPictures.h"
#include "engine/draw/Renderers.h"
#include "engine/scene/App.h"
#include "engine/scene/Time.h"
#include "engine/text/FontFace.h"

namespace engine {

// A point lies inside when its clip x, y and z are each between -w and w, so w + x >= 0 gives one
// side and w - x >= 0 the opposite one. The matrix is stored column by column, hence the steps of
// 4 in a row.
Frustum::Frustum(const Matrix4& m) {
    auto row = [&](int i) { return Vector4{m.m[i], m.m[4 + i], m.m[8 + i], m.m[12 + i]}; };
    for (int i = 0; i < 3; i++) {
        planes_[i * 2] = row(3) + row(i);
        planes_[i * 2 + 1] = row(3) - row(i);
    }
    // With normals of length 1 the sums in Sees are distances in world units, which radius and
    // margin rely on. The lower limit keeps a plane without a direction from dividing by zero.
    for (Vector4& plane : planes_) plane = plane * (1 / std::max(plane.XYZ().Length(), 1e-9f));
}

// Compares the centre's distance from each plane with how far the box reaches towards it. With
// normal (1, 0, 0) and w = 10, a box at x = -12 with extent 1 gives -2 < -1 and is out; a margin
// of 6 makes the reach 7 and lets it in. A box near a corner can pass although it lies outside,
// but one that touches the view isn't dropped.
bool Frustum::Sees(const Bounds& b, float margin) const {
    for (const Vector4& p : planes_) {
        float reach =
            std::fabs(p.x) * b.extents.x + std::fabs(p.y) * b.extents.y + std::fabs(p.z) * b.extents.z + margin;
        if (p.x * b.center.x + p.y * b.center.y + p.z * b.center.z + p.w < -reach) return false;
    }
    return true;
}

// Holds plain pointers and owns nothing: each group enters itself when built and leaves when
// destroyed.
static std::vector<CullingGroup*> groups;
CullingGroup::CullingGroup() {
    SceneDrawing::Attach();
    groups.push_back(this);
}
CullingGroup::~CullingGroup() { std::erase(groups, this); }

// What the main camera sees, while all groups are asked: each figure has one.
static std::optional<Frustum> mainView;

void CullingGroup::Update() {
    Ptr<Camera> from = camera ? camera.Get() : Camera::Main();
    if (!from) return;
    Frustum frustum = mainView && !camera ? *mainView : Frustum(from->Projection() * from->View());
    // New entries start at -1, which is neither 0 nor 1, so a sphere's first check raises the
    // event even when it is out of view.
    visible_.resize(spheres.size(), -1);
    // Handlers of the event run inside this loop and may change the spheres, so both sizes are
    // read anew each round.
    for (size_t i = 0; i < spheres.size() && i < visible_.size(); i++) {
        float r = spheres[i].radius;
        int8_t now = frustum.Sees({spheres[i].center, {r, r, r}});
        if (visible_[i] == now) continue;
        visible_[i] = now;
        OnVisibilityChanged.Raise(int(i), now == 1);
    }
}

void SceneDrawing::Attach() {
    static bool attached = false;
    if (std::exchange(attached, true)) return;
    App::AddStep(FrameStep::Drawing, [] { Graphics::FrameIsReady(); });
}

void SceneDrawing::Draw(Camera& camera) {
    DrawView view;
    view.view = camera.View();
    view.projection = camera.Projection();
    view.position = camera.Object()->Position();
    view.forward = camera.Object()->Forward();
    view.target = camera.target;
    Vector2 size = camera.PixelSize(), low = camera.ViewportToScreen({0, 0});
    view.viewport = {low.x, low.y, size.x, size.y};
    view.clearsColor = camera.clear == Camera::Clear::Color;
    view.clearsDepth = camera.clear != Camera::Clear::Nothing;
    view.clear = camera.clearColor;
    // Wrapped each hour because a float loses fine steps as it grows: just below 3600 they are
    // still about 0.00024 seconds.
    view.time = float(std::fmod(Time::PreciseNow(), 3600.0));
    view.shadowDistance = std::max(Quality::Current().shadowDistance, 1.f);
    static Ptr<const Light> plain = new Light;  // never on an object: only its values are read
    Ptr<const Light> light = Light::Active() ? Light::Active() : plain;
    if (light->Object()) view.sunDirection = light->Object()->Forward();
    view.sun = light->color.WithAlpha(light->intensity);
    view.sky = light->sky.WithAlpha(light->ambient);
    view.ground = light->ground.WithAlpha(light->ambient);
    view.shadows = light->shadows;
    view.shadowStrength = light->shadowStrength;
    view.fog = light->fog;
    view.fogStart = light->fogStart;
    view.fogEnd = light->fogEnd;
    // Unlit quality keeps a quarter of the sun and replaces sky and ground, whose alpha is their
    // strength. Turning shadows off here also keeps the loop below from collecting what stands
    // outside the view.
    if (!Quality::Current().lit) {
        view.plain = true;
        view.shadows = false;
        view.sun.a *= 0.25f;
        view.sky = Color(1, 0.98f, 0.93f, 1.35f);
        view.ground = Color(1, 0.96f, 0.9f, 1.05f);
    }

    Matrix4 toClip = view.projection * view.view;
    Frustum frustum(toClip);
    // Static to keep their memory from one camera to the next, so Draw must not be entered again
    // while it runs.
    static std::vector<DrawItem> found, solid, clear;
    solid.clear();
    clear.clear();
    int frame = Time::FrameCount(), culled = 0;
    const auto& all = Renderer::AllActive();
    for (size_t i = 0; i < all.size(); i++) {
        Renderer& renderer = *all[i];
        if (!(camera.layerMask >> renderer.Object()->Layer() & 1) || !renderer.Object()->IsAlive()) continue;
        Bounds bounds = renderer.WorldBounds();
        bool seen = frustum.Sees(bounds);
        if (seen)
            renderer.seen_ = frame;
        else
            culled++;
        // What stands just outside may still throw its shadow into the picture.
        bool throws = view.shadows && renderer.castsShadow && Gpu::On() && (seen || frustum.Sees(bounds, 6));
        if (!seen && !throws) continue;
        // Comes after the marking and counting above, which have to happen without a graphics card
        // too.
        if (!Gpu::On()) continue;
        found.clear();
        renderer.Collect(found, view.position);
        for (DrawItem& item : found) {
            if (!item.material || !item.material->shader) continue;
            const Shader& shader = *item.material->shader;
            // All items of a renderer share the depth of its centre, so the stable sort in
            // DrawClear leaves them in the order they were collected.
            item.depth = Dot(bounds.center - view.position, view.forward);
            item.isSeen = seen;
            item.castsShadow = throws && shader.castsShadow;
            // A negative queue on the material means that the shader's own counts.
            int queue = item.material->renderQueue >= 0 ? item.material->renderQueue : shader.queue;
            if (queue < 3000 && shader.blend == Blend::Opaque) {
                if (seen || item.castsShadow) solid.push_back(item);
            } else if (seen) {
                // The layer outweighs the order while orders span less than 65536: layer 1 with
                // order -5 gives 65531, layer 0 with order 10 gives 10.
                item.sorting = renderer.sortingLayer * 65536 + renderer.sortingOrder;
                clear.push_back(item);
            }
        }
    }
    CountCulled(culled);
    if (!Gpu::On()) return;
    Gpu::Draw(view, solid);
    DrawClear(camera, view, clear);
    for (Ptr<CanvasDrawing> canvas : CanvasDrawing::All())
        if (canvas->visible && canvas->space == CanvasDrawing::Space::Screen && canvas->camera == &camera &&
            camera.target)
            Gpu::Draw(canvas->batch, Matrix4::Orthographic(0, size.x, 0, size.y, -1000, 1000) * canvas->placement,
                      view.target, false);
}

UIBatch& SceneDrawing::Stream() {
    static UIBatch stream;
    return stream;
}

// One colour over itself is the same in any order.
static bool IsAlike(const DrawItem& a, const DrawItem& b) {
    auto isPlain = [](const DrawItem& item) {
        return !item.texture && (!item.properties || item.properties->IsEmpty());
    };
    // Mesh and place may differ. A texture or properties of its own rule an item out, as its
    // colour could then vary.
    return a.material == b.material && a.tint == b.tint && a.sorting == b.sorting && isPlain(a) && isPlain(b);
}

// Effects, lines and pictures from back to front, then bars, bubbles and texts over them: all in one stream. Only what
// has masks or a way of its own to be drawn interrupts it.
void SceneDrawing::DrawClear(const Camera& camera, const DrawView& view, std::vector<DrawItem>& items) {
    std::stable_sort(items.begin(), items.end(), [](const DrawItem& a, const DrawItem& b) {
        return a.sorting != b.sorting ? a.sorting < b.sorting : a.depth > b.depth;
    });
    Matrix4 toClip = view.projection * view.view;
    UIBatch& stream = Stream();
    auto flush = [&] {
        Gpu::Draw(stream, toClip, view.target, true);
        stream.Clear();
    };
    std::vector<const DrawItem*> alike;
    for (size_t i = 0; i < items.size(); i++) {
        const DrawItem& item = items[i];
        auto values = DrawValues::Of(*item.material, item.properties);
        const Shader& shader = *item.material->shader;
        // The stream is handed a tint but no blink, so a blinking picture takes the longer way
        // below.
        if (shader.IsPicture() && values->blink.w == 0) {
            Color tint = item.tint * values->tint;
            tint.a *= Clamp01(values->shown.x) * (1 - Clamp01(values->shown.y));
            Ptr<Texture> texture = item.texture;
            if (!texture) texture = values->texture;
            if (!texture) texture = Texture::White();
            // Scale first, then offset. The item's own cut-out only fits its own texture;
            // otherwise the material's values apply.
            Vector4 uv = item.texture ? Vector4{item.uv.width, item.uv.height, item.uv.x, item.uv.y} : values->uv;
            stream.Append(*item.mesh, item.world, *texture, uv, tint, shader.blend == Blend::Additive);
            continue;
        }
        flush();
        // Moves i past the items it takes along, so that none is drawn twice.
        alike = {&item};
        while (i + 1 < items.size() && IsAlike(items[i + 1], item)) alike.push_back(&items[++i]);
        Gpu::DrawClear(view, alike);
    }

    std::vector<std::pair<float, CanvasDrawing*>> canvases;
    for (Ptr<CanvasDrawing> canvas : CanvasDrawing::All()) {
        if (!canvas->visible || canvas->batch.IsEmpty() || canvas->space != CanvasDrawing::Space::World) continue;
        if (!(camera.layerMask >> canvas->layer & 1)) continue;
        if (canvas->batch.IsOutside(toClip * canvas->placement)) continue;
        canvases.emplace_back(Dot(canvas->placement.Position() - view.position, view.forward), canvas);
    }
    // A canvas with a higher order covers nearer ones; distance decides only between equals.
    std::stable_sort(canvases.begin(), canvases.end(), [](const auto& a, const auto& b) {
        return a.second->order != b.second->order ? a.second->order < b.second->order : a.first > b.first;
    });
    for (auto& [distance, canvas] : canvases) {
        // A batch that the stream turns down is drawn alone, after a flush, so that it still
        // covers what came before it.
        if (stream.Append(canvas->batch, canvas->placement)) continue;
        flush();
        Gpu::Draw(canvas->batch, toClip * canvas->placement, view.target, true);
    }
    flush();
}

double SceneDrawing::patience = 60;

void SceneDrawing::DrawAll() {
    if (Gpu::On()) {
        ModelPictures::TakeShown(patience);
        GlyphAtlas::Get().DrawWaiting(patience);
    }
    std::vector<Camera*> cameras = Camera::AllActive();
    std::stable_sort(cameras.begin(), cameras.end(), [](Ptr<Camera> a, Ptr<Camera> b) {
        return bool(a->target) != bool(b->target) ? bool(a->target)
                                                  : a->depth < b->depth;  // pictures first: the screen may show them
    });
    bool onScreen = false;
    for (Ptr<Camera> camera : cameras) {
        // Runs once, between the last camera with a target and the first without one; later screen
        // cameras find onScreen set.
        if (!camera->target && !std::exchange(onScreen, true)) Gpu::FinishPictures();
        if (camera->Object()->IsAlive()) Guard("a camera", [&] { Draw(*camera); });
    }
    if (Ptr<Camera> main = Camera::Main()) mainView.emplace(main->Projection() * main->View());
    // Counted by index because a handler may create or destroy a group, which changes this vector
    // during the loop.
    for (size_t i = 0; i < groups.size(); i++) groups[i]->Update();
    // Cleared so that an Update called at another time reckons with where the camera is by then.
    mainView.reset();
    if (!Gpu::On()) return;
    std::vector<CanvasDrawing*> canvases;
    for (Ptr<CanvasDrawing> canvas : CanvasDrawing::All())
        if (canvas->visible && canvas->space == CanvasDrawing::Space::Screen &&
            !(canvas->camera && canvas->camera->target))
            canvases.push_back(canvas);
    std::stable_sort(canvases.begin(), canvases.end(), [](auto* a, auto* b) { return a->order < b->order; });
    Matrix4 toClip = Matrix4::Orthographic(0, float(Graphics::Width()), 0, float(Graphics::Height()), -1000, 1000);
    for (Ptr<CanvasDrawing> canvas : canvases) Gpu::Draw(canvas->batch, toClip * canvas->placement, nullptr, false);
    Gpu::FinishFrame();
}

}  // namespace engine
