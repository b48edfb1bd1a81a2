#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/content/Asset.h"

namespace engine {

// One corner. `mask` says how far the three colours of a colour scheme replace its own colour
// (r, g, b) and how much it glows by itself (a).
struct Vertex {
    Vector3 position;
    Vector3 normal = Vector3::Up;
    Vector2 uv;
    Color32 color{255, 255, 255, 255};
    Color32 mask{0, 0, 0, 0};
};

// Triangles, made by code or from a model. Several submeshes take one material each.
// After changing vertices or indices in place, call Changed().
class Mesh : public Asset {
public:
    static Ref<Mesh> Make(const std::string& name = "");
    static Ref<Mesh> Cube();
    static Ref<Mesh> Quad();    // 1 x 1, facing -z
    static Ref<Mesh> Plane();   // 1 x 1, facing up
    static Ref<Mesh> Sphere();  // diameter 1

    std::vector<Vertex> vertices;
    std::vector<uint32_t> indices;  // front faces run clockwise
    struct Part {
        uint32_t first = 0, count = 0;
        int bone = -1;  // what the part moves with, in a skinned mesh
    };
    std::vector<Part> parts;     // empty: all in one
    Part Range(int part) const;  // -1: everything

    // Offsets that a skinned renderer's blend shapes add, one for each vertex.
    struct BlendShape {
        std::string name;
        std::vector<Vector3> offsets;
    };
    std::vector<BlendShape> blendShapes;
    std::vector<Matrix4> bindPoses;  // one for each bone

    // Adds a flat polygon, corners clockwise as seen from its front.
    void AddFace(std::initializer_list<Vector3> corners, const Color& color, const Color32& mask = {0, 0, 0, 0});
    void Add(const Mesh& other, const Matrix4& placement);
    void Clear();

    // The same with fewer triangles, finest first: for the distance, and for shadows.
    struct Coarser {
        float error = 0;  // how far it may be off, in the mesh's units
        Ref<Mesh> mesh;
    };
    std::vector<Coarser> coarser;
    const Mesh& For(float error) const;  // the coarsest that is no further off

    void Changed();  // also computes the bounds
    const Bounds& GetBounds() const { return bounds_; }
    void SetBounds(const Bounds& bounds) { bounds_ = bounds; }
    bool Hit(const Ray& ray, float& distance) const;  // in the mesh's own space

    uint32_t Version() const { return version_; }
    ~Mesh() override;

private:
    friend class Gpu;
    friend class GpuModels;
    Bounds bounds_;
    uint32_t version_ = 1;
    struct Stored {  // among the corners of all models
        uint32_t version = 0;
        int page = -1, row = 0, rows = 0, exponent = 0;
    };
    mutable Stored stored_;
    uint32_t gpu_ = 0, gpuVersion_ = 0, vertexBuffer_ = 0, indexBuffer_ = 0;
};

}  // namespace engine
