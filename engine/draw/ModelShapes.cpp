/*
 * Builds the triangles of simple solids such as boxes, balls, roofs and beams. A shape method lays
 * out points in the shape's own units and hands them to Face, directly or by way of Loft, which
 * joins rings into bands. Face turns them outward, moves them by `place`, colours them from
 * `paint` and appends them to `corners`, so `place`, `paint` and `detail` have to be set before a
 * shape is called. With a `detail` above 0, circles get fewer sides, and narrow bands, thin box
 * faces and rows of tiles may be left out.
 */
#include "engine/draw/ModelShapes.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr float Pi = 3.14159265f;

// Mixes the bits of a number into a value from 0 to 1, both included. The same seed gives the same
// value, so a model that is built again looks the same.
float Noise(uint32_t seed) {
    seed = (seed ^ 61) ^ (seed >> 16);
    seed *= 9;
    seed ^= seed >> 4;
    seed *= 0x27d4eb2d;
    seed ^= seed >> 15;
    return float(seed & 0xFFFF) / 65535;
}

// Rounds to steps of 1/64 first, so that tiny float differences seldom change the hash. Negative
// steps wrap around in the unsigned cast.
uint32_t HashOf(const Vector3& p) {
    return uint32_t(int(std::floor(p.x * 64 + 0.5f))) * 73856093u ^
           uint32_t(int(std::floor(p.y * 64 + 0.5f))) * 19349663u ^
           uint32_t(int(std::floor(p.z * 64 + 0.5f))) * 83492791u;
}

// A rectangle with its corners cut off, at a height.
std::vector<Vector3> CutRectangle(float x, float z, float cut, float y) {
    // x and z are half sizes. With a cut of 0 the eight points fall together in pairs but stay
    // eight: rings for Loft need equal counts, and Face drops the doubles.
    cut = std::min(cut, std::min(x, z));
    return {{x, y, -z + cut}, {x, y, z - cut},   {x - cut, y, z},   {-x + cut, y, z},
            {-x, y, z - cut}, {-x, y, -z + cut}, {-x + cut, y, -z}, {x - cut, y, -z}};
}

// With fewer sides than `full` it covers as much all the same.
std::vector<Vector3> Circle(float x, float z, int sides, float y, int full) {
    // Twice the area of a regular polygon whose n corners lie at distance 1. From 12 sides to 4
    // that is 6 against 4, so the corners move out by the root of 1.5, about 1.22.
    auto area = [](int n) { return std::sin(2 * Pi / float(n)) * float(n); };
    float grow = std::sqrt(area(full) / area(sides));
    x *= grow, z *= grow;
    std::vector<Vector3> ring;
    for (int i = 0; i < sides; i++) {
        // The half step turns flat sides toward the axes: with 4 sides the corners lie at 45, 135,
        // 225 and 315 degrees.
        float a = (float(i) + 0.5f) * 2 * Pi / float(sides);
        ring.push_back({std::cos(a) * x, y, std::sin(a) * z});
    }
    return ring;
}

}  // namespace

// ---- What the distance leaves over ----

float ShapeBuilder::Detail() const {
    // `detail` is measured after `place` has been applied, a shape's numbers before it, so it is
    // divided by the largest stretch of the three axes: 0.1 under a scale of 2 becomes 0.05.
    float scale = 0;
    for (const Vector3& axis : {Vector3::Right, Vector3::Up, Vector3::Forward})
        scale = std::max(scale, place.Direction(axis).Length());
    return detail / std::max(scale, 1e-6f);
}

// As many sides as keep a circle round enough.
int ShapeBuilder::SidesFor(int wanted, float radius, int least) const {
    float error = Detail();
    // Returning `wanted` here also keeps the limits of the clamp below in order, which it
    // requires.
    if (error <= 0 || wanted <= least) return wanted;
    if (error >= radius) return least;
    // The middle of a side lies radius * (1 - cos(Pi / n)) inside the circle; solved for n, this
    // keeps that gap within the error. Radius 1 and error 0.05 give 9.9, so 10 sides, unless fewer
    // were wanted.
    return std::clamp(int(std::ceil(Pi / std::acos(1 - error / radius))), least, wanted);
}

bool ShapeBuilder::IsTiny(const Vector3& size) const { return std::max({size.x, size.y, size.z}) < Detail(); }

// A flat side that is nearly an edge. Narrow faces of a round thing are no such: together they are its surface.
bool ShapeBuilder::IsThin(const std::vector<Vector3>& points, float doubleArea) const {
    if (detail <= 0 || !isFlat_) return false;
    float longest = 0;
    for (const Vector3& a : points)
        for (const Vector3& b : points) longest = std::max(longest, Distance(a, b));
    // Area over length is about the mean width. The points are already moved by `place`, hence
    // `detail` and not Detail(). A strip of 1 by 0.05 has an area of 0.05, less than the 0.08
    // asked for at a detail of 0.1, and is dropped.
    return doubleArea / 2 < longest * detail * 0.8f;
}

// ---- Faces ----

void ShapeBuilder::Face(const std::vector<Vector3>& given, const Vector3& inside, float tone) {
    // The points must go round a convex outline, in either direction, because they are cut into a
    // fan from the first one. A face left with fewer than three adds nothing, which lets cones and
    // balls pass rings that have shrunk to a point.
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
    // Taken again from the moved points, because an uneven scale tilts a normal differently from
    // the face it belongs to.
    normal = {};
    for (size_t i = 1; i + 1 < points.size(); i++) normal += Cross(points[i] - points[0], points[i + 1] - points[0]);
    if (IsThin(points, normal.Length())) return;
    normal = normal.Normalized();
    if (normal == Vector3::Zero) return;
    // No two faces have quite the same tone: that is what makes flat colours look made by hand.
    float shade = tone * (1 + (Noise(HashOf(place.Point(center)) + HashOf(normal)) - 0.5f) * 0.07f);
    // The noise moves the tone by at most 3.5 percent up or down. It hangs on where the face lies
    // and looks, so a rebuilt model keeps its tones.
    Color color{paint.color.r * shade, paint.color.g * shade, paint.color.b * shade, paint.color.a};
    for (size_t i = 1; i + 1 < points.size(); i++)
        for (size_t k : {size_t(0), i, i + 1}) corners.push_back({points[k], normal, color, paint.mask});
}

// Darkens what was added since, from `low` toward `high`: rows of tiles lie in the shadow of the next ones.
void ShapeBuilder::Shade(size_t since, const Vector3& low, const Vector3& high, float tone) {
    // `corners` hold moved points, so both ends go through `place` too. Corners beyond an end take
    // the tone of that end; with a tone of 0.74 one halfway is multiplied by 0.87.
    Vector3 from = place.Point(low), way = place.Point(high) - from;
    for (size_t i = since; i < corners.size(); i++) {
        float t = Clamp01(Dot(corners[i].position - from, way) / std::max(way.SquaredLength(), 1e-9f));
        corners[i].color = (corners[i].color * Lerp(1, tone, t)).WithAlpha(corners[i].color.a);
    }
}

void ShapeBuilder::Loft(const std::vector<std::vector<Vector3>>& rings, bool closed) {
    for (size_t r = 0; r + 1 < rings.size(); r++) {
        const auto &a = rings[r], &b = rings[r + 1];
        Vector3 inside;
        float height = 0;
        for (size_t i = 0; i < a.size(); i++) {
            inside += (a[i] + b[i]) / float(a.size() * 2);
            height = std::max(height, Distance(a[i], b[i]));
        }
        // Measured by the longest distance between matching points, so a band goes only if it is
        // narrow all the way round. Bevels are the usual case.
        if (height < Detail() * 0.8f) continue;
        for (size_t i = 0; i < a.size(); i++) {
            size_t n = (i + 1) % a.size();
            Face({a[i], a[n], b[n], b[i]}, inside);
        }
    }
    if (!closed || rings.size() < 2) return;
    // The inner point is the middle of the neighbouring ring, from two points roughly opposite
    // each other. Moving it by 0.01 still tells the end which way is out when both rings lie at
    // one height.
    Face(rings.back(), rings[rings.size() - 2][0] * 0.5f + rings[rings.size() - 2][rings[0].size() / 2] * 0.5f -
                           Vector3{0, 0.01f, 0});
    Face(rings.front(), rings[1][0] * 0.5f + rings[1][rings[0].size() / 2] * 0.5f + Vector3{0, 0.01f, 0});
}

void ShapeBuilder::Box(Vector3 size, float bevel, float taper) {
    isFlat_ = true;
    // At most 0.9 of the smallest half size, so that the lower and upper bevels cannot meet: a
    // wide box 0.2 high gets no more than 0.09.
    float x = size.x / 2, z = size.z / 2, b = std::clamp(bevel, 0.f, std::min({x, z, size.y / 2}) * 0.9f);
    float tx = x * taper, tz = z * taper;
    if (b < std::max(0.002f, Detail())) {
        Loft({CutRectangle(x, z, 0, 0), CutRectangle(tx, tz, 0, size.y)});
        // Has to be reset on both ways out, or IsThin would also drop narrow faces of the round
        // shapes that follow.
        isFlat_ = false;
        return;
    }
    Loft({CutRectangle(x - b, z - b, 0, 0), CutRectangle(x, z, b, b), CutRectangle(tx, tz, b, size.y - b),
          CutRectangle(std::max(tx - b, 0.f), std::max(tz - b, 0.f), 0, size.y)});
    isFlat_ = false;
}

void ShapeBuilder::Round(Vector3 size, int sides, float bevel, float taper) {
    float x = size.x / 2, z = size.z / 2, b = std::clamp(bevel, 0.f, std::min({x, z, size.y / 2}) * 0.9f);
    float top = std::max(taper, 0.f);
    int full = sides;
    // Judged by the wider end, since a taper above 1 makes the top the larger circle. `full` keeps
    // the wanted count, from which Circle makes up the lost area.
    sides = SidesFor(sides, std::max(x, z) * std::max(top, 1.f), 4);
    if (b < std::max(0.002f, Detail())) {
        Loft({Circle(x, z, sides, 0, full), Circle(x * top, z * top, sides, size.y, full)});
        return;
    }
    Loft({Circle(x - b, z - b, sides, 0, full), Circle(x, z, sides, b, full),
          Circle(x * top, z * top, sides, size.y - b, full),
          Circle(std::max(x * top - b, 0.f), std::max(z * top - b, 0.f), sides, size.y, full)});
}

void ShapeBuilder::Ball(Vector3 size, int sides, float cut) {
    int full = sides;
    sides = SidesFor(sides, std::max(size.x, size.z) / 2, 4);
    int rows = std::max(detail > 0 ? 2 : 3, sides / 2);
    std::vector<std::vector<Vector3>> rings;
    float low = -std::cos(cut * Pi);  // height where it is cut, -1 lowest
    for (int i = 0; i <= rows; i++) {
        // Runs from the cut to the top and stretches the height back to size.y: a cut of 0.5
        // starts at the widest ring, where low is 0, and gives a dome of full height. The cut must
        // stay below 1, where 1 - low becomes 0.
        float a = Lerp(cut * Pi, Pi, float(i) / float(rows)), y = -std::cos(a), r = std::sin(a);
        rings.push_back(Circle(size.x / 2 * r, size.z / 2 * r, sides, (y - low) / (1 - low) * size.y, full));
    }
    Loft(rings);
}

void ShapeBuilder::Rock(Vector3 size, int seed) {
    constexpr int Sides = 7, Rows = 4;
    std::vector<std::vector<Vector3>> rings;
    uint32_t number = uint32_t(seed) * 977 + 5;
    for (int r = 0; r <= Rows; r++) {
        // The width starts at 0.77 on the ground, is greatest at about 0.31 of the height and ends
        // at 0, so the top needs no flat end. Each use of `number` moves it on, so the order of
        // the draws decides the rock's form.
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
    // Rings are taken out only after all have been drawn, so those that remain keep the corners of
    // the finer rock.
    if (float small = Detail() / std::max({size.x, size.y, size.z}); small > 0.03f) {
        rings.erase(rings.begin() + 2);
        if (small > 0.08f) rings.erase(rings.begin());
    }
    // Triangles in place of bent squares: each catches the light differently.
    Vector3 middle{0, size.y * 0.45f, 0};
    for (size_t r = 0; r + 1 < rings.size(); r++)
        for (size_t i = 0; i < Sides; i++) {
            size_t n = (i + 1) % Sides;
            Face({rings[r][i], rings[r][n], rings[r + 1][i]}, middle);
            Face({rings[r][n], rings[r + 1][n], rings[r + 1][i]}, middle);
        }
    Face(rings.front(), middle);
}

// Two slopes of overlapping rows of tiles, the ridge along x, and the walls under them.
void ShapeBuilder::Roof(Vector3 size, float rowLength, const Paint& gable, bool hasGable) {
    float x = size.x / 2, z = size.z / 2, h = size.y, thick = 0.07f;
    float slope = std::hypot(z, h);
    // Rows step up by 0.045, so they go once things of that size may be missing. Half a depth of 2
    // and a height of 1.5 make a slope of 2.5, and rows of 0.3 then give 8.
    int rows = rowLength > 0 && Detail() < 0.045f ? std::clamp(int(std::lround(slope / rowLength)), 1, 24) : 1;
    Vector3 inside{0, -h, 0};
    for (float side : {-1.f, 1.f}) {
        Vector3 up = Vector3{0, z, side * h}.Normalized();  // out of the slope
        for (int i = 0; i < rows; i++) {
            float t0 = float(i) / float(rows), t1 = float(i + 1) / float(rows);
            // With several rows the lower edge is lifted more than the upper one, so that a row
            // overlaps the one beneath it.
            Vector3 low = Vector3{0, h * t0, side * z * (1 - t0)} + up * (thick + (rows > 1 ? 0.045f : 0));
            Vector3 high = Vector3{0, h * t1, side * z * (1 - t1)} + up * thick;
            float out = x + (i % 2 ? 0.012f : 0);
            Vector3 dx{out, 0, 0};
            // A tiled roof that came down to one row gets 0.89, near the 0.87 that Shade leaves on
            // average in a row, so the two differ little in brightness.
            float tone = rows > 1 ? 0.97f + 0.06f * Noise(uint32_t(i * 7 + 3)) : rowLength > 0 ? 0.89f : 1;
            size_t since = corners.size();
            Face({low - dx, low + dx, high + dx, high - dx}, inside, tone);
            if (i + 1 < rows) Shade(since, low, high, 0.74f);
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
    // The gable borrows `paint`, so the roof's own is kept and put back at the end.
    Paint own = paint;
    Loft({CutRectangle(x + 0.02f, 0.07f, 0.02f, h + 0.02f),
          CutRectangle(x + 0.02f, 0.05f, 0.02f, h + 0.11f)});  // the ridge
    if (hasGable) {
        paint = gable;
        // The walls stand back by up to 0.14, and their top sinks in proportion to stay under the
        // slopes: z = 2 and h = 1.5 give a depth of 1.86 and a top of 1.395.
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
    int rows = rowLength > 0 && Detail() < 0.035f
                   ? std::clamp(int(std::lround(std::hypot(shorter, h) / rowLength)), 1, 24)
                   : 1;
    for (int i = 0; i < rows; i++) {
        float t0 = float(i) / float(rows), t1 = float(i + 1) / float(rows), out = rows > 1 ? 0.035f : 0.02f;
        // All sides close in equally until the shorter one is used up: a roof of 6 by 4 ends in a
        // ridge about 2 long, a square one nearly in a point.
        auto ring = [&](float t, float wider, float y) {
            return CutRectangle(x - shorter * t + wider, z - shorter * t + wider, 0, y);
        };
        size_t since = corners.size();
        Loft({ring(t0, out, h * t0 - (i ? 0.01f : 0)), ring(t0, out, h * t0 + 0.045f),
              ring(t1, i + 1 < rows ? 0.f : 0.004f, h * t1 + 0.02f)},
             i == 0);
        if (i + 1 < rows) Shade(since, {0, h * t0 + 0.045f, 0}, {0, h * t1 + 0.02f, 0}, 0.74f);
    }
}

void ShapeBuilder::Wedge(Vector3 size) {
    float x = size.x / 2, z = size.z / 2, h = size.y;
    // `inside` is off centre on purpose: the middle of the box, at half the height, would lie on
    // the slope itself and could not tell its two sides apart.
    Vector3 a{-x, 0, -z}, b{x, 0, -z}, c{x, 0, z}, d{-x, 0, z}, e{-x, h, z}, f{x, h, z}, inside{0, h * 0.3f, z * 0.3f};
    Face({a, b, f, e}, inside);
    Face({c, d, e, f}, inside);
    Face({a, d, e}, inside);
    Face({b, c, f}, inside);
    Face({a, b, c, d}, inside);
}

void ShapeBuilder::Hoop(float width, float thickness, int sides) {
    float r = width / 2 - thickness / 2, t = thickness / 2;
    sides = SidesFor(sides, width / 2, 5);
    const int Around = SidesFor(6, t, 3);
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
        // Open at both ends, because the next piece starts where this one stops; ring(sides) comes
        // back to ring(0).
        Loft({ring(i), ring(i + 1)}, false);
    }
}

void ShapeBuilder::Beam(const std::vector<Vector3>& points, float thickness, int sides) {
    sides = SidesFor(sides, thickness / 2, 3);
    for (size_t i = 0; i + 1 < points.size(); i++) {
        Vector3 along = (points[i + 1] - points[i]).Normalized();
        if (along == Vector3::Zero) continue;
        // Straight up or down, Up would be parallel to the beam and give no direction to turn by.
        Quaternion turn = Quaternion::Look(along, std::fabs(along.y) > 0.99f ? Vector3::Forward : Vector3::Up);
        std::vector<Vector3> start, end;
        for (int k = 0; k < sides; k++) {
            // Four corners lie on the diagonals, so the root of 2 makes the beam as thick from
            // side to side as asked: 0.1 puts a corner at 0.05, 0.05.
            float a = (float(k) + 0.5f) * 2 * Pi / float(sides), r = thickness / 2 * (sides == 4 ? 1.41421f : 1);
            Vector3 out = turn * Vector3{std::cos(a) * r, std::sin(a) * r, 0};
            // Pieces run on by a fifth of the thickness at inner joints, which covers the gap at a
            // bend; the two outer ends stay exact.
            start.push_back(points[i] + out - along * (i ? thickness * 0.2f : 0));
            end.push_back(points[i + 1] + out + along * (i + 2 < points.size() ? thickness * 0.2f : 0));
        }
        Loft({start, end}, false);
        Face(start, points[i + 1]);
        Face(end, points[i]);
    }
}

void ShapeBuilder::Slab(const std::vector<Vector2>& outline, float height) {
    // The mean of the corners has to lie within the outline, since it decides which way the sides
    // look.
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

}  // namespace engine
