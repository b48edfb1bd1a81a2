#pragma once
#include <vector>

#include "base/Vector.h"
#include "engine/draw/Mesh.h"

namespace engine {

struct Paint {
    Color color = Color::White;
    Color32 mask{0, 0, 0, 0};
};

// Collects the faces of a model's shapes. Each shape stands on the ground, centred above the origin,
// and is moved by `place`.
class ShapeBuilder {
public:
    struct Corner {
        Vector3 position;
        Vector3 normal;
        Color color;
        Color32 mask;
    };
    std::vector<Corner> corners;  // three for each triangle
    Matrix4 place;
    Paint paint;
    float detail = 0;  // smaller things may be missing

    void Shade(size_t since, const Vector3& low, const Vector3& high, float tone);
    bool IsTiny(const Vector3& size) const;

    // A flat face, turned so that it looks away from `inside`.
    void Face(const std::vector<Vector3>& points, const Vector3& inside, float tone = 1);
    // Rings of equally many points, lowest first, closed by flat ends.
    void Loft(const std::vector<std::vector<Vector3>>& rings, bool closed = true);

    void Box(Vector3 size, float bevel, float taper);
    void Round(Vector3 size, int sides, float bevel, float taper);
    void Ball(Vector3 size, int sides, float cut);
    void Rock(Vector3 size, int seed);
    void Roof(Vector3 size, float rows, const Paint& gable, bool hasGable);
    void Hip(Vector3 size, float rows);
    void Wedge(Vector3 size);
    void Hoop(float width, float thickness, int sides);
    void Beam(const std::vector<Vector3>& points, float thickness, int sides);
    void Slab(const std::vector<Vector2>& outline, float height);

private:
    float Detail() const;  // in the shape's own units
    int SidesFor(int wanted, float radius, int least) const;
    bool IsThin(const std::vector<Vector3>& points, float doubleArea) const;
    bool isFlat_ = false;
};

}  // namespace engine
