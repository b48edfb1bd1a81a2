#pragma once
#include "base/Base.h"
#include "engine/draw/Material.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/UIBatch.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/TextLayout.h"

namespace engine {

struct DrawItem;

// Whatever draws itself in space.
class Renderer : public Component {
public:
    List<Ref<Material>> materials;  // shared, one for each part of the mesh; an empty slot takes the standard one
    int sortingLayer = 0, sortingOrder = 0;
    bool castsShadow = true, receivesShadow = true;

    // What is drawn now: the own material of a slot where there is one, else the shared one.
    Ptr<Material> Current(int slot = 0) const;
    // The renderer's own copy, made when it is first asked for. Writing to it touches nobody else.
    Ptr<Material> Own(int slot = 0);
    List<Ref<Material>> OwnAll();
    // From now on the slot draws with this material; what was written to its own one shows no more.
    void SetMaterial(Ref<Material> material, int slot = 0);
    void SetMaterials(const List<Ref<Material>>& materials);
    int MaterialCount() const { return std::max(materials.Count(), 1); }

    // Values for this renderer alone that go before its materials' values.
    PropertySet properties;

    virtual Bounds WorldBounds() const;
    bool IsVisible() const;  // some camera drew it in the last frame

    static const std::vector<Renderer*>& AllActive();
    void OnEnabled() override;
    void OnDisabled() override;
    ~Renderer() override;

    // Adds what it draws for a camera that stands there.
    virtual void Collect(std::vector<DrawItem>& items, const Vector3& eye) = 0;

private:
    friend class SceneDrawing;
    std::vector<Ref<Material>> own_;
    std::vector<Ref<Material>> spare_;
    int place_ = -1, seen_ = -10;
    mutable Bounds bounds_;
    mutable uint32_t boundsVersion_ = ~0u, meshVersion_ = 0;

protected:
    const Bounds& Placed(Ptr<const Mesh> mesh) const;  // the mesh's bounds in the world, kept until either changes
    void DestroyMaterials();
};

class MeshRenderer : public Renderer {
public:
    Ref<Mesh> mesh;
    Color tint = Color::White;

    Bounds WorldBounds() const override { return Placed(mesh); }
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;
};

// A mesh whose parts move with bones. The skeleton may be exchanged.
class SkinnedRenderer : public Renderer {
public:
    Ref<Mesh> mesh;
    List<Ref<SceneObject>> bones;
    Ref<SceneObject> rootBone;

    float BlendShape(int index) const { return weights_.Get(index); }  // 0 to 100
    void SetBlendShape(int index, float weight);

    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;
    ~SkinnedRenderer() override;

private:
    List<float> weights_;
    std::vector<Matrix4> places_;  // of the mesh's parts, in this frame
    Ref<Mesh> blended_;
    bool blendChanged_ = false;
};

class SpriteRenderer : public Renderer {
public:
    Ref<Sprite> sprite;
    Color color = Color::White;
    bool flipX = false, flipY = false;

    SpriteRenderer() { castsShadow = receivesShadow = false; }
    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;
};

// A band that always shows its broad side.
class LineRenderer : public Renderer {
public:
    List<Vector3> points;
    bool inWorld = true;  // the points are world positions
    bool loop = false;
    float startWidth = 0.1f, endWidth = 0.1f;
    Color startColor = Color::White, endColor = Color::White;

    LineRenderer() { castsShadow = receivesShadow = false; }
    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;
    ~LineRenderer() override;

protected:
    void Band(const std::vector<Vector3>& points, const std::vector<Color>* colors, std::vector<DrawItem>& items,
              const Vector3& eye);

private:
    Ref<Mesh> band_;
};

// The way an object came, fading.
class TrailRenderer : public LineRenderer {
public:
    float time = 0.5f;  // seconds that a point stays
    float step = 0.08f;
    bool emitting = true;
    List<Vector2> alphas;  // stops: place from the object (0) to the end (1), and alpha there

    void Clear() { trail_.clear(); }
    void OnLateFrame() override;
    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;

private:
    struct Point {
        Vector3 position;
        float born;
    };
    std::vector<Point> trail_;
};

// Text in space, centred on its object. The size is in world units.
class TextRenderer : public Component {
public:
    std::string text;
    TextStyle style;
    Color color = Color::White;
    float size = 0.5f;
    float width = 0;  // where lines break; 0: nowhere
    TextEffect effect;
    bool facesCamera = false;
    int sortingOrder = 0;

    void SetText(const std::string& value) { text = value; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnLateFrame() override;

private:
    std::unique_ptr<CanvasDrawing> canvas_;
    std::string shown_;
};

// Makes the objects of a model: one for each named part, below an object named like the model.
Ptr<SceneObject> MakeModel(const std::string& model, Ptr<SceneObject> parent = nullptr);
// The same as one skinned renderer whose bones are the parts: for figures of which there are many.
Ptr<SceneObject> MakeFigure(const std::string& model, Ptr<SceneObject> parent = nullptr);

// Spheres whose coming into view and leaving it is told.
class CullingGroup {
public:
    struct Sphere {
        Vector3 center;
        float radius = 1;
    };
    std::vector<Sphere> spheres;
    Ref<Camera> camera;                    // none: the main camera
    Event<int, bool> OnVisibilityChanged;  // index, visible

    bool IsVisible(int index) const { return size_t(index) < visible_.size() && visible_[size_t(index)] == 1; }

    CullingGroup();
    ~CullingGroup();
    CullingGroup(const CullingGroup&) = delete;
    void Update();  // once a frame, by the drawing step

private:
    std::vector<int8_t> visible_;  // -1: not told yet
};

}  // namespace engine
