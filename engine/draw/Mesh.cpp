/*
 * Builds and combines triangle meshes, picks a coarser version by allowed error, and tests rays
 * against the triangles. AddFace, Add and Clear only edit the vectors; Changed must follow them,
 * since it raises the version and computes the bounds that Hit checks first. The basic shapes are
 * made at the first call and then shared, so a change to one reaches all its users.
 */
#include "engine/draw/Mesh.h"

#include <cmath>

#include "engine/draw/Gpu.h"

namespace engine {

Ref<Mesh> Mesh::Make(const std::string& name) {
    Ref<Mesh> mesh = Create<Mesh>();
    mesh->name = name;
    return mesh;
}

Mesh::~Mesh() {
    // The mesh owns its coarser versions, and they go with it.
    Gpu::Forget(*this);
    for (Coarser& each : coarser)
        if (each.mesh) Asset::Destroy(each.mesh);
}

Mesh::Part Mesh::Range(int part) const {
    // A number out of range, -1 included, means the whole mesh. A real part is cut to the indices
    // that exist: first 24 and count 12 in a mesh of 30 indices become 24 and 6.
    if (part < 0 || size_t(part) >= parts.size()) return {0, uint32_t(indices.size())};
    Part range = parts[size_t(part)];
    range.first = std::min(range.first, uint32_t(indices.size()));
    range.count = std::min(range.count, uint32_t(indices.size()) - range.first);
    return range;
}

const Mesh& Mesh::For(float error) const {
    // The last one that fits wins, which relies on `coarser` being sorted by rising error. With
    // 0.03, 0.06 and 0.12, an error of 0.1 gives the second; below 0.03 it is this mesh itself.
    Ptr<const Mesh> best = this;
    for (const Coarser& each : coarser)
        if (each.error <= error && each.mesh) best = each.mesh;
    return *best;
}

void Mesh::AddFace(std::initializer_list<Vector3> corners, const Color& color, const Color32& mask) {
    if (corners.size() < 3) return;
    Ptr<const Vector3> c = corners.begin();
    // The first three corners alone decide the normal, so they mustn't lie on one line.
    Vector3 normal = Cross(c[1] - c[0], c[2] - c[0]).Normalized();
    uint32_t first = uint32_t(vertices.size());
    for (const Vector3& corner : corners) vertices.push_back({corner, normal, {}, Color32(color), mask});
    // A fan around the first corner: four corners give 0 1 2 and 0 2 3. It covers the outline
    // properly only if that is convex. ModelBaker looks for this same pattern to recognise
    // squares.
    for (uint32_t i = 2; i < corners.size(); i++) indices.insert(indices.end(), {first, first + i - 1, first + i});
}

void Mesh::Add(const Mesh& other, const Matrix4& placement) {
    uint32_t first = uint32_t(vertices.size());
    // Normals need the inverse transpose to stay upright on their faces when the placement scales
    // unevenly.
    Matrix4 turn = placement.Inverse().Transposed();
    // The turned axes span a negative volume when the placement mirrors. Two corners of each
    // triangle are then swapped below, or the front faces would run the wrong way round.
    bool mirrored =
        Dot(Cross(placement.Direction({1, 0, 0}), placement.Direction({0, 1, 0})), placement.Direction({0, 0, 1})) < 0;
    for (Vertex vertex : other.vertices) {
        vertex.position = placement.Point(vertex.position);
        vertex.normal = turn.Direction(vertex.normal).Normalized();
        vertices.push_back(vertex);
    }
    for (size_t i = 0; i + 2 < other.indices.size(); i += 3) {
        uint32_t a = other.indices[i], b = other.indices[i + 1], c = other.indices[i + 2];
        if (mirrored) std::swap(b, c);
        indices.insert(indices.end(), {first + a, first + b, first + c});
    }
}

void Mesh::Clear() {
    vertices.clear();
    indices.clear();
    parts.clear();
}

void Mesh::Changed() {
    version_++;
    if (vertices.empty()) {
        bounds_ = {};
        return;
    }
    Vector3 low = vertices[0].position, high = low;
    for (const Vertex& vertex : vertices) {  // of all that is loaded: Min and Max mind more than numbers
        const Vector3& p = vertex.position;
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    bounds_ = Bounds::MinMax(low, high);
}

bool Mesh::Hit(const Ray& ray, float& distance) const {
    float box = 0;
    if (!bounds_.Hit(ray, box)) return false;
    bool hit = false;
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {
        const Vector3 &a = vertices[indices[i]].position, &b = vertices[indices[i + 1]].position,
                      &c = vertices[indices[i + 2]].position;
        Vector3 ab = b - a, ac = c - a, p = Cross(ray.direction, ac);
        float det = Dot(ab, p);
        // The ray runs along the triangle's plane, and dividing by `det` would blow up. Its sign
        // isn't tested, so triangles are hit from behind as well.
        if (std::fabs(det) < 1e-9f) continue;
        Vector3 t = ray.origin - a, q = Cross(t, ab);
        float u = Dot(t, p) / det, v = Dot(ray.direction, q) / det, along = Dot(ac, q) / det;
        // `u` and `v` are the shares of the second and third corner; the hit is inside when
        // neither is negative and they sum to at most 1. `distance` counts in lengths of
        // `ray.direction` and is left untouched on a miss.
        if (u < 0 || v < 0 || u + v > 1 || along < 0 || (hit && along >= distance)) continue;
        distance = along;
        hit = true;
    }
    return hit;
}

Ref<Mesh> Mesh::Cube() {
    static Ref<Mesh> cube;
    if (cube) return cube;
    cube = Make("cube");
    const float h = 0.5f;
    Vector3 v[8];
    // The bits of the index choose the side on x, y and z: corner 5 is 1 + 4, so it lies at +x,
    // -y, +z.
    for (int i = 0; i < 8; i++) v[i] = {i & 1 ? h : -h, i & 2 ? h : -h, i & 4 ? h : -h};
    for (auto [a, b, c, d] :
         {std::array{0, 2, 3, 1}, {5, 7, 6, 4}, {4, 6, 2, 0}, {1, 3, 7, 5}, {2, 6, 7, 3}, {4, 0, 1, 5}})
        cube->AddFace({v[a], v[b], v[c], v[d]}, Color::White);
    cube->Changed();
    return cube;
}

Ref<Mesh> Mesh::Quad() {
    static Ref<Mesh> quad;
    if (quad) return quad;
    quad = Make("quad");
    quad->AddFace({{-0.5f, -0.5f, 0}, {-0.5f, 0.5f, 0}, {0.5f, 0.5f, 0}, {0.5f, -0.5f, 0}}, Color::White);
    for (Vertex& vertex : quad->vertices) vertex.uv = {vertex.position.x + 0.5f, vertex.position.y + 0.5f};
    quad->Changed();
    return quad;
}

Ref<Mesh> Mesh::Plane() {
    static Ref<Mesh> plane;
    if (plane) return plane;
    plane = Make("plane");
    plane->AddFace({{-0.5f, 0, -0.5f}, {-0.5f, 0, 0.5f}, {0.5f, 0, 0.5f}, {0.5f, 0, -0.5f}}, Color::White);
    for (Vertex& vertex : plane->vertices) vertex.uv = {vertex.position.x + 0.5f, vertex.position.z + 0.5f};
    plane->Changed();
    return plane;
}

Ref<Mesh> Mesh::Sphere() {
    static Ref<Mesh> sphere;
    if (sphere) return sphere;
    sphere = Make("sphere");
    constexpr int Rings = 12, Sides = 20;
    for (int r = 0; r <= Rings; r++)
        for (int s = 0; s <= Sides; s++) {
            // Both loops include their end, so the first and last side share a place but have
            // `uv.x` 0 and 1; with one vertex for both, the texture would run backwards across the
            // seam.
            float a = float(r) / Rings * float(M_PI), b = float(s) / Sides * 2 * float(M_PI);
            Vector3 n{std::sin(a) * std::cos(b), std::cos(a), std::sin(a) * std::sin(b)};
            sphere->vertices.push_back({n * 0.5f, n, {float(s) / Sides, 1 - float(r) / Rings}});
        }
    for (uint32_t r = 0; r < Rings; r++)
        for (uint32_t s = 0; s < Sides; s++) {
            // A row has Sides + 1 vertices, which puts `b` right below `a`.
            uint32_t a = r * (Sides + 1) + s, b = a + Sides + 1;
            sphere->indices.insert(sphere->indices.end(), {a, a + 1, b, a + 1, b + 1, b});
        }
    sphere->Changed();
    return sphere;
}

}  // namespace engine
