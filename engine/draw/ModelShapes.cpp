#include "engine/draw/ModelShapes.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/draw/Graphics.h"

namespace engine {
namespace {

constexpr float Pi = 3.14159265f;

float Noise(uint32_t seed) {
    seed = (seed ^ 61) ^ (seed >> 16);
    seed *= 9;
    seed ^= seed >> 4;
    seed *= 0x27d4eb2d;
    seed ^= seed >> 15;
    return float(seed & 0xFFFF) / 65535;
}

uint32_t HashOf(const Vector3& p) {
    return uint32_t(int(std::floor(p.x * 64 + 0.5f))) * 73856093u ^
           uint32_t(int(std::floor(p.y * 64 + 0.5f))) * 19349663u ^
           uint32_t(int(std::floor(p.z * 64 + 0.5f))) * 83492791u;
}

// A rectangle with its corners cut off, at a height.
std::vector<Vector3> CutRectangle(float x, float z, float cut, float y) {
    cut = std::min(cut, std::min(x, z));
    return {{x, y, -z + cut}, {x, y, z - cut},   {x - cut, y, z},   {-x + cut, y, z},
            {-x, y, z - cut}, {-x, y, -z + cut}, {-x + cut, y, -z}, {x - cut, y, -z}};
}

std::vector<Vector3> Circle(float x, float z, int sides, float y) {
    std::vector<Vector3> ring;
    for (int i = 0; i < sides; i++) {
        float a = (float(i) + 0.5f) * 2 * Pi / float(sides);
        ring.push_back({std::cos(a) * x, y, std::sin(a) * z});
    }
    return ring;
}

}  // namespace

void ShapeBuilder::Face(const std::vector<Vector3>& given, const Vector3& inside, float tone) {
    std::vector<Vector3> points;  // without what lies on one spot
    for (const Vector3& p : given)
        if (points.empty() || (p - points.back()).SquaredLength() > 1e-8f) points.push_back(p);
    while (points.size() > 1 && (points.back() - points[0]).SquaredLength() <= 1e-8f) points.pop_back();
    if (points.size() < 3) return;
    Vector3 normal, center;
    for (size_t i = 0; i < points.size(); i++) {
        normal += Cross(points[i] - points[0], points[(i + 1) % points.size()] - points[0]);
        center += points[i] / float(points.size());
    }
    if (Dot(normal, center - inside) < 0) {
        std::reverse(points.begin(), points.end());
        normal = -normal;
    }
    // Mirrored shapes turn their faces around.
    Vector3 x = place.Direction({1, 0, 0}), y = place.Direction({0, 1, 0}), z = place.Direction({0, 0, 1});
    if (Dot(Cross(x, y), z) < 0) std::reverse(points.begin(), points.end());
    for (Vector3& p : points) p = place.Point(p);
    normal = {};
    for (size_t i = 1; i + 1 < points.size(); i++) normal += Cross(points[i] - points[0], points[i + 1] - points[0]);
    normal = normal.Normalized();
    if (normal == Vector3::Zero) return;
    // No two faces have quite the same tone: that is what makes flat colours look made by hand.
    float shade = tone * (1 + (Noise(HashOf(place.Point(center)) + HashOf(normal)) - 0.5f) * 0.07f);
    Color color{paint.color.r * shade, paint.color.g * shade, paint.color.b * shade, paint.color.a};
    for (size_t i = 1; i + 1 < points.size(); i++)
        for (size_t k : {size_t(0), i, i + 1}) corners.push_back({points[k], normal, color, paint.mask});
}

void ShapeBuilder::Loft(const std::vector<std::vector<Vector3>>& rings, bool closed) {
    for (size_t r = 0; r + 1 < rings.size(); r++) {
        const auto &a = rings[r], &b = rings[r + 1];
        Vector3 inside;
        for (size_t i = 0; i < a.size(); i++) inside += (a[i] + b[i]) / float(a.size() * 2);
        for (size_t i = 0; i < a.size(); i++) {
            size_t n = (i + 1) % a.size();
            Face({a[i], a[n], b[n], b[i]}, inside);
        }
    }
    if (!closed || rings.size() < 2) return;
    Face(rings.back(), rings[rings.size() - 2][0] * 0.5f + rings[rings.size() - 2][rings[0].size() / 2] * 0.5f -
                           Vector3{0, 0.01f, 0});
    Face(rings.front(), rings[1][0] * 0.5f + rings[1][rings[0].size() / 2] * 0.5f + Vector3{0, 0.01f, 0});
}

void ShapeBuilder::Box(Vector3 size, float bevel, float taper) {
    float x = size.x / 2, z = size.z / 2, b = std::clamp(bevel, 0.f, std::min({x, z, size.y / 2}) * 0.9f);
    float tx = x * taper, tz = z * taper;
    if (b < 0.002f) {
        Loft({CutRectangle(x, z, 0, 0), CutRectangle(tx, tz, 0, size.y)});
        return;
    }
    Loft({CutRectangle(x - b, z - b, 0, 0), CutRectangle(x, z, b, b), CutRectangle(tx, tz, b, size.y - b),
          CutRectangle(std::max(tx - b, 0.f), std::max(tz - b, 0.f), 0, size.y)});
}

void ShapeBuilder::Round(Vector3 size, int sides, float bevel, float taper) {
    float x = size.x / 2, z = size.z / 2, b = std::clamp(bevel, 0.f, std::min({x, z, size.y / 2}) * 0.9f);
    float top = std::max(taper, 0.f);
    if (b < 0.002f) {
        Loft({Circle(x, z, sides, 0), Circle(x * top, z * top, sides, size.y)});
        return;
    }
    Loft({Circle(x - b, z - b, sides, 0), Circle(x, z, sides, b), Circle(x * top, z * top, sides, size.y - b),
          Circle(std::max(x * top - b, 0.f), std::max(z * top - b, 0.f), sides, size.y)});
}

void ShapeBuilder::Ball(Vector3 size, int sides, float cut) {
    int rows = std::max(3, sides / 2);
    std::vector<std::vector<Vector3>> rings;
    float low = -std::cos(cut * Pi);  // height where it is cut, -1 lowest
    for (int i = 0; i <= rows; i++) {
        float a = Lerp(cut * Pi, Pi, float(i) / float(rows)), y = -std::cos(a), r = std::sin(a);
        rings.push_back(Circle(size.x / 2 * r, size.z / 2 * r, sides, (y - low) / (1 - low) * size.y));
    }
    Loft(rings);
}

void ShapeBuilder::Rock(Vector3 size, int seed) {
    constexpr int Sides = 7, Rows = 4;
    std::vector<std::vector<Vector3>> rings;
    uint32_t number = uint32_t(seed) * 977 + 5;
    for (int r = 0; r <= Rows; r++) {
        float t = float(r) / Rows, width = std::sin(Pi * (0.28f + 0.72f * t));
        std::vector<Vector3> ring;
        for (int i = 0; i < Sides; i++) {
            float a = (float(i) + Noise(number++) * 0.7f + float(r & 1) * 0.5f) * 2 * Pi / Sides,
                  k = width * (0.8f + 0.35f * Noise(number++));
            float y = t + (r > 0 && r < Rows ? (Noise(number++) - 0.5f) * 0.16f : 0);
            ring.push_back({std::cos(a) * k * size.x / 2, y * size.y, std::sin(a) * k * size.z / 2});
        }
        rings.push_back(ring);
    }
    // Triangles in place of bent squares: each catches the light differently.
    Vector3 middle{0, size.y * 0.45f, 0};
    for (int r = 0; r < Rows; r++)
        for (int i = 0; i < Sides; i++) {
            int n = (i + 1) % Sides;
            Face({rings[size_t(r)][size_t(i)], rings[size_t(r)][size_t(n)], rings[size_t(r) + 1][size_t(i)]}, middle);
            Face({rings[size_t(r)][size_t(n)], rings[size_t(r) + 1][size_t(n)], rings[size_t(r) + 1][size_t(i)]},
                 middle);
        }
    Face(rings.front(), middle);
}

// Two slopes of overlapping rows of tiles, the ridge along x, and the walls under them.
void ShapeBuilder::Roof(Vector3 size, float rowLength, const Paint& gable, bool hasGable) {
    float x = size.x / 2, z = size.z / 2, h = size.y, thick = 0.07f;
    float slope = std::hypot(z, h);
    int rows = rowLength > 0 ? std::clamp(int(std::lround(slope / rowLength)), 1, 24) : 1;
    Vector3 inside{0, -h, 0};
    for (float side : {-1.f, 1.f}) {
        Vector3 up = Vector3{0, z, side * h}.Normalized();  // out of the slope
        for (int i = 0; i < rows; i++) {
            float t0 = float(i) / float(rows), t1 = float(i + 1) / float(rows);
            Vector3 low = Vector3{0, h * t0, side * z * (1 - t0)} + up * (thick + (rows > 1 ? 0.045f : 0));
            Vector3 high = Vector3{0, h * t1, side * z * (1 - t1)} + up * thick;
            float out = x + (i % 2 ? 0.012f : 0);
            Vector3 dx{out, 0, 0};
            float tone = rows > 1 ? 0.97f + 0.06f * Noise(uint32_t(i * 7 + 3)) : 1;
            Face({low - dx, low + dx, high + dx, high - dx}, inside, tone);
            Vector3 under = low - up * (i ? 0.045f : thick + 0.045f);
            Face({low - dx, low + dx, under + dx, under - dx}, low - Vector3{0, 0, side}, tone * 0.9f);
            for (float end : {-1.f, 1.f}) {  // the cut sides
                Vector3 e{out * end, 0, 0}, l = Vector3{0, h * t0, side * z * (1 - t0)},
                                            u = Vector3{0, h * t1, side * z * (1 - t1)};
                Face({l + e, low + e, high + e, u + e}, Vector3{0, h / 2, 0}, tone * 0.92f);
            }
        }
        Face({{-x, 0, side * z}, {x, 0, side * z}, {x, h, 0}, {-x, h, 0}}, Vector3{0, h * 2, 0},
             0.8f);  // seen from below
    }
    Paint own = paint;
    Loft({CutRectangle(x + 0.02f, 0.07f, 0.02f, h + 0.02f),
          CutRectangle(x + 0.02f, 0.05f, 0.02f, h + 0.11f)});  // the ridge
    if (hasGable) {
        paint = gable;
        float in = std::min(0.14f, x * 0.3f), depth = z - std::min(0.14f, z * 0.3f), top = h * depth / z;
        for (float end : {-1.f, 1.f}) {
            float e = (x - in) * end;
            Face({{e, 0, -depth}, {e, 0, depth}, {e, top, 0}}, Vector3::Zero);
        }
    }
    paint = own;
}

// Four slopes that meet in a ridge or a point.
void ShapeBuilder::Hip(Vector3 size, float rowLength) {
    float x = size.x / 2, z = size.z / 2, h = size.y, shorter = std::min(x, z);
    int rows = rowLength > 0 ? std::clamp(int(std::lround(std::hypot(shorter, h) / rowLength)), 1, 24) : 1;
    for (int i = 0; i < rows; i++) {
        float t0 = float(i) / float(rows), t1 = float(i + 1) / float(rows), out = rows > 1 ? 0.035f : 0.02f;
        auto ring = [&](float t, float wider, float y) {
            return CutRectangle(x - shorter * t + wider, z - shorter * t + wider, 0, y);
        };
        Loft({ring(t0, out, h * t0 - (i ? 0.01f : 0)), ring(t0, out, h * t0 + 0.045f),
              ring(t1, i + 1 < rows ? 0.f : 0.004f, h * t1 + 0.02f)},
             i == 0);
    }
}

void ShapeBuilder::Wedge(Vector3 size) {
    float x = size.x / 2, z = size.z / 2, h = size.y;
    Vector3 a{-x, 0, -z}, b{x, 0, -z}, c{x, 0, z}, d{-x, 0, z}, e{-x, h, z}, f{x, h, z}, inside{0, h * 0.3f, z * 0.3f};
    Face({a, b, f, e}, inside);
    Face({c, d, e, f}, inside);
    Face({a, d, e}, inside);
    Face({b, c, f}, inside);
    Face({a, b, c, d}, inside);
}

void ShapeBuilder::Hoop(float width, float thickness, int sides) {
    float r = width / 2 - thickness / 2, t = thickness / 2;
    constexpr int Around = 6;
    for (int i = 0; i < sides; i++) {
        auto ring = [&](int k) {
            float a = float(k) * 2 * Pi / float(sides);
            std::vector<Vector3> points;
            for (int j = 0; j < Around; j++) {
                float b = (float(j) + 0.5f) * 2 * Pi / Around, out = r + std::cos(b) * t;
                points.push_back({std::cos(a) * out, t + std::sin(b) * t, std::sin(a) * out});
            }
            return points;
        };
        Loft({ring(i), ring(i + 1)}, false);
    }
}

void ShapeBuilder::Beam(const std::vector<Vector3>& points, float thickness, int sides) {
    for (size_t i = 0; i + 1 < points.size(); i++) {
        Vector3 along = (points[i + 1] - points[i]).Normalized();
        if (along == Vector3::Zero) continue;
        Quaternion turn = Quaternion::Look(along, std::fabs(along.y) > 0.99f ? Vector3::Forward : Vector3::Up);
        std::vector<Vector3> start, end;
        for (int k = 0; k < sides; k++) {
            float a = (float(k) + 0.5f) * 2 * Pi / float(sides), r = thickness / 2 * (sides == 4 ? 1.41421f : 1);
            Vector3 out = turn * Vector3{std::cos(a) * r, std::sin(a) * r, 0};
            start.push_back(points[i] + out - along * (i ? thickness * 0.2f : 0));
            end.push_back(points[i + 1] + out + along * (i + 2 < points.size() ? thickness * 0.2f : 0));
        }
        Loft({start, end}, false);
        Face(start, points[i + 1]);
        Face(end, points[i]);
    }
}

void ShapeBuilder::Slab(const std::vector<Vector2>& outline, float height) {
    Vector3 inside;
    std::vector<Vector3> low, high;
    for (Vector2 p : outline) {
        low.push_back({p.x, 0, p.y});
        high.push_back({p.x, height, p.y});
        inside += Vector3{p.x, height / 2, p.y} / float(outline.size());
    }
    for (size_t i = 0; i < low.size(); i++) {
        size_t n = (i + 1) % low.size();
        Face({low[i], low[n], high[n], high[i]}, inside);
    }
    Face(high, inside);
    Face(low, inside);
}

// ---- Light that reaches the corners ----

namespace {

// Triangles sorted into cells: rays are short, so few cells are asked.
class Occluders {
public:
    explicit Occluders(const std::vector<const std::vector<ShapeBuilder::Corner>*>& all) {
        for (const auto* corners : all)
            for (size_t i = 0; i + 2 < corners->size(); i += 3) {
                Triangle t{(*corners)[i].position, (*corners)[i + 1].position - (*corners)[i].position,
                           (*corners)[i + 2].position - (*corners)[i].position};
                if (Cross(t.ab, t.ac).SquaredLength() < 0.00008f) continue;  // too small to keep light away
                Vector3 b = t.a + t.ab, c = t.a + t.ac, low = Min(Min(t.a, b), c), high = Max(Max(t.a, b), c);
                for (int x = Cell(low.x); x <= Cell(high.x); x++)
                    for (int y = Cell(low.y); y <= Cell(high.y); y++)
                        for (int z = Cell(low.z); z <= Cell(high.z); z++)
                            cells_[Key(x, y, z)].push_back(uint32_t(triangles_.size()));
                triangles_.push_back(t);
            }
    }

    // How far a ray gets, at most `reach`.
    float Free(const Vector3& from, const Vector3& along, float reach) const {
        float nearest = reach;
        int last[3] = {INT32_MIN, 0, 0};
        for (float t = 0; t < nearest + Size / 2; t += Size / 2) {
            Vector3 p = from + along * std::min(t, reach);
            int cell[3] = {Cell(p.x), Cell(p.y), Cell(p.z)};
            if (std::equal(cell, cell + 3, last)) continue;
            std::copy(cell, cell + 3, last);
            auto found = cells_.find(Key(cell[0], cell[1], cell[2]));
            if (found == cells_.end()) continue;
            for (uint32_t index : found->second)
                nearest = std::min(nearest, Hit(triangles_[index], from, along, nearest));
        }
        return nearest;
    }

private:
    struct Triangle {
        Vector3 a, ab, ac;
    };
    static constexpr float Size = 0.3f;
    static int Cell(float v) { return int(std::floor(v / Size)); }
    static uint64_t Key(int x, int y, int z) {
        return uint64_t(uint32_t(x) & 0x1FFFFF) << 42 | uint64_t(uint32_t(y) & 0x1FFFFF) << 21 |
               (uint32_t(z) & 0x1FFFFF);
    }
    static float Hit(const Triangle& t, const Vector3& from, const Vector3& along, float limit) {
        Vector3 p = Cross(along, t.ac);
        float det = Dot(t.ab, p);
        if (std::fabs(det) < 1e-9f) return limit;
        det = 1 / det;
        Vector3 s = from - t.a;
        float u = Dot(s, p) * det;
        if (u < 0 || u > 1) return limit;
        Vector3 q = Cross(s, t.ab);
        float v = Dot(along, q) * det, d = Dot(t.ac, q) * det;
        return v < 0 || u + v > 1 || d < 0.002f || d > limit ? limit : d;
    }
    std::vector<Triangle> triangles_;
    std::unordered_map<uint64_t, std::vector<uint32_t>> cells_;
};

void Split(const ShapeBuilder::Corner& a, const ShapeBuilder::Corner& b, const ShapeBuilder::Corner& c, float longest,
           int depth, std::vector<ShapeBuilder::Corner>& out) {
    float ab = Distance(a.position, b.position), bc = Distance(b.position, c.position),
          ca = Distance(c.position, a.position);
    auto middle = [](const ShapeBuilder::Corner& u, const ShapeBuilder::Corner& v) {
        ShapeBuilder::Corner m = u;
        m.position = (u.position + v.position) / 2;
        return m;
    };
    if (depth == 0 || std::max({ab, bc, ca}) <= longest) {
        out.insert(out.end(), {a, b, c});
    } else if (ab >= bc && ab >= ca) {  // always the longest edge, so that neighbours split alike
        auto m = middle(a, b);
        Split(a, m, c, longest, depth - 1, out);
        Split(m, b, c, longest, depth - 1, out);
    } else if (bc >= ca) {
        auto m = middle(b, c);
        Split(a, b, m, longest, depth - 1, out);
        Split(a, m, c, longest, depth - 1, out);
    } else {
        auto m = middle(c, a);
        Split(a, b, m, longest, depth - 1, out);
        Split(m, b, c, longest, depth - 1, out);
    }
}

}  // namespace

Ref<Mesh> ShapeBuilder::Bake(std::vector<Corner> corners, const std::vector<Corner>& others, const std::string& name) {
    if (!Graphics::Draws()) {  // nobody looks: the shape alone will do
        Ref<Mesh> plain = Mesh::Make(name);
        for (const Corner& c : corners) {
            plain->indices.push_back(uint32_t(plain->vertices.size()));
            plain->vertices.push_back({c.position, c.normal, {}, Color32(c.color), c.mask});
        }
        plain->Changed();
        return plain;
    }
    std::vector<Corner> fine;
    fine.reserve(corners.size() * 2);
    for (size_t i = 0; i + 2 < corners.size(); i += 3) Split(corners[i], corners[i + 1], corners[i + 2], 0.8f, 6, fine);

    Occluders occluders({&corners, &others});
    constexpr int Rays = 12;
    constexpr float Reach = 1;
    Vector3 rays[Rays];
    for (int i = 0; i < Rays; i++) {
        float u = (float(i) + 0.5f) / Rays, a = float(i) * 2.39996f, r = std::sqrt(u);
        rays[i] = {r * std::cos(a), r * std::sin(a), std::sqrt(1 - u)};
    }
    Ref<Mesh> mesh = Mesh::Make(name);
    std::unordered_map<uint64_t, uint32_t> known;  // equal corners share a vertex
    for (const Corner& corner : fine) {
        uint32_t color = 0;
        Color32 own(corner.color);
        std::memcpy(&color, &own, 4);
        uint32_t mask = 0;
        std::memcpy(&mask, &corner.mask, 4);
        Vector3 p = corner.position * 512, n = corner.normal * 100;
        uint64_t key = 0xcbf29ce484222325ull;
        for (uint32_t part :
             {uint32_t(std::lround(p.x)), uint32_t(std::lround(p.y)), uint32_t(std::lround(p.z)),
              uint32_t(std::lround(n.x)), uint32_t(std::lround(n.y)), uint32_t(std::lround(n.z)), color, mask}) {
            key = (key ^ part) * 0x100000001b3ull;
            key ^= key >> 31;
        }
        auto [entry, isNew] = known.try_emplace(key, uint32_t(mesh->vertices.size()));
        mesh->indices.push_back(entry->second);
        if (!isNew) continue;
        Vector3 normal = corner.normal,
                side = Cross(normal, std::fabs(normal.y) > 0.9f ? Vector3::Right : Vector3::Up).Normalized();
        Vector3 other = Cross(normal, side), from = corner.position + normal * 0.03f;
        float light = 0;
        for (const Vector3& ray : rays) {
            Vector3 along = side * ray.x + other * ray.y + normal * ray.z;
            float reach = Reach, free = occluders.Free(from, along, reach) / Reach;
            if (along.y < -0.01f && from.y > 0)
                free = std::min(free, 0.35f + 0.65f * Clamp01(from.y / -along.y / Reach));  // the ground
            light += free;
        }
        light /= Rays;
        float shade = 0.52f + 0.48f * std::min(1.f, light * 1.12f);
        // Shadowed corners are warm, not gray.
        Color c = corner.color;
        Color lit{c.r * (0.06f + 0.94f * shade), c.g * (0.02f + 0.98f * shade), c.b * shade, c.a};
        mesh->vertices.push_back({corner.position, normal, {}, Color32(lit), corner.mask});
    }
    mesh->Changed();
    return mesh;
}

}  // namespace engine
