/*
 * Bakes a model's text into meshes whose vertex colours already hold the soft shadows. Bake reads
 * a draft, places its parts, and takes each part through the same steps: drop triangles that no
 * viewing direction reaches, split the finest shape where light changes, then join equal corners
 * and darken their colours. Occluders answers all ray questions, for visibility as well as for
 * light, in the space of the part at hand. Coarser shapes come from reading the text again with a
 * larger error, and only at full effort. For a mere outline, both visibility and light are
 * skipped.
 */
#include "engine/draw/ModelBaker.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <unordered_map>
#include <unordered_set>

#include "engine/draw/ModelText.h"

namespace engine {
namespace {

using Corner = ShapeBuilder::Corner;

// Triangles sorted into the cells of a box, so that a ray asks few of them.
class Occluders {
public:
    struct Triangle {
        Vector3 a, ab, ac;
        Color32 color;
    };

    // Smaller triangles than `least` don't count.
    Occluders(const std::vector<Corner>& own, const std::vector<Corner>& others, float least) {
        // Two passes over the triangles: the first counts how many each cell gets, the second puts
        // them in place. A triangle is copied into each cell that its box touches.
        std::vector<Triangle> triangles;
        for (const auto* corners : {&own, &others})
            for (size_t i = 0; i + 2 < corners->size(); i += 3) {
                const Corner* c = &(*corners)[i];
                Triangle t{c->position, c[1].position - c->position, c[2].position - c->position, Color32(c->color)};
                // The cross product's length is twice the area, hence `least * 2`.
                if (Cross(t.ab, t.ac).Length() >= least * 2) triangles.push_back(t);
            }
        Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
        for (const Triangle& t : triangles)
            for (const Vector3& p : {t.a, t.a + t.ab, t.a + t.ac}) low = Min(low, p), high = Max(high, p);
        // Without triangles the limits are still inside out; this leaves one empty cell at the
        // origin.
        if (triangles.empty()) low = high = {};
        low_ = low - Vector3{0.01f, 0.01f, 0.01f};
        Vector3 size = high - low_;
        // At most 200 cells a side, which is 50 units. What lies further out goes into the
        // outermost cells.
        for (int i = 0; i < 3; i++) counts_[i] = std::clamp(int((&size.x)[i] / Size) + 1, 1, 200);
        starts_.resize(size_t(counts_[0]) * size_t(counts_[1]) * size_t(counts_[2]) + 1);
        // Counted one place further on, so that the sums below turn counts into beginnings: cells
        // with 2, 0 and 3 triangles give 0, 2, 2, 5. The extra last entry ends the last cell.
        for (const Triangle& t : triangles) ForCells(t, [&](size_t cell) { starts_[cell + 1]++; });
        for (size_t i = 1; i < starts_.size(); i++) starts_[i] += starts_[i - 1];
        members_.resize(starts_.back());
        std::vector<uint32_t> next = starts_;
        for (uint32_t t = 0; t < triangles.size(); t++)
            ForCells(triangles[t], [&](size_t cell) { members_[next[cell]++] = triangles[t]; });
    }

    // How far a ray gets, at most `reach`, and what it meets.
    float Free(const Vector3& from, const Vector3& along, float reach, const Triangle** met = nullptr) const {
        // Cell by cell along the ray.
        int cell[3], step[3];
        // `next` is how far along the ray the next cell border lies on each axis, `apart` the way
        // from one border to the following. At place 2.25 with a slope of 0.5, they are 0.375 and
        // 0.5. `along` must have length 1 for these and the result to be distances.
        float next[3], apart[3];
        for (int i = 0; i < 3; i++) {
            float d = (&along.x)[i], place = ((&from.x)[i] - (&low_.x)[i]) / Size;
            cell[i] = int(std::floor(place));
            step[i] = d < 0 ? -1 : 1;
            apart[i] = std::fabs(d) < 1e-9f ? 1e9f : Size / std::fabs(d);
            float left = d < 0 ? place - float(cell[i]) : float(cell[i]) + 1 - place;
            next[i] = std::fabs(d) < 1e-9f ? 1e9f : left * apart[i];
        }
        float nearest = reach;
        // A hit may lie beyond the current cell, as triangles reach over several. The walk
        // therefore goes on until the next cell begins behind the nearest hit.
        for (float at = 0; at < nearest;) {
            bool inside = true;
            for (int i = 0; i < 3; i++) {
                // Outside and moving away: nothing more can come. A ray that starts outside but
                // heads inward keeps walking.
                if ((cell[i] < 0 && step[i] < 0) || (cell[i] >= counts_[i] && step[i] > 0)) return nearest;
                inside &= cell[i] >= 0 && cell[i] < counts_[i];
            }
            if (inside) {
                size_t index = Index(cell[0], cell[1], cell[2]);
                for (uint32_t m = starts_[index]; m < starts_[index + 1]; m++) {
                    const Triangle& triangle = members_[m];
                    float hit = Hit(triangle, from, along, nearest);
                    // Hit returns the limit it was given for a miss, so a miss never counts as
                    // nearer.
                    if (hit >= nearest) continue;
                    nearest = hit;
                    if (met) *met = &triangle;
                }
            }
            // Steps over whichever border comes first. An axis that the ray doesn't move along has
            // 1e9 and is not chosen before the others.
            int axis = next[0] < next[1] ? (next[0] < next[2] ? 0 : 2) : (next[1] < next[2] ? 1 : 2);
            at = next[axis];
            next[axis] += apart[axis];
            cell[axis] += step[axis];
        }
        return nearest;
    }

private:
    static constexpr float Size = 0.25f;

    size_t Index(int x, int y, int z) const {
        return (size_t(z) * size_t(counts_[1]) + size_t(y)) * size_t(counts_[0]) + size_t(x);
    }
    template <class Visit>
    void ForCells(const Triangle& t, Visit visit) const {
        // Visits all cells of the triangle's box, also ones it doesn't cross. Both passes of the
        // constructor must see the same cells, or `starts_` and `members_` would disagree.
        Vector3 b = t.a + t.ab, c = t.a + t.ac, low = Min(Min(t.a, b), c) - low_, high = Max(Max(t.a, b), c) - low_;
        int from[3], to[3];
        for (int i = 0; i < 3; i++) {
            from[i] = std::clamp(int(std::floor((&low.x)[i] / Size)), 0, counts_[i] - 1);
            to[i] = std::clamp(int(std::floor((&high.x)[i] / Size)), 0, counts_[i] - 1);
        }
        for (int z = from[2]; z <= to[2]; z++)
            for (int y = from[1]; y <= to[1]; y++)
                for (int x = from[0]; x <= to[0]; x++) visit(Index(x, y, z));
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
        // Hits nearer than 0.002 are ignored, so that a ray isn't stopped by the face it starts
        // from.
        return v < 0 || u + v > 1 || d < 0.002f || d > limit ? limit : d;
    }

    Vector3 low_;
    int counts_[3];
    std::vector<uint32_t> starts_;  // where each cell's triangles begin
    std::vector<Triangle> members_;
};

// Directions spread evenly over the upper half of a ball.
template <int Count>
const std::array<Vector3, Count>& Dome() {
    static const std::array<Vector3, Count> rays = [] {
        std::array<Vector3, Count> all;
        for (int i = 0; i < Count; i++) {
            // `u` is the squared distance from the axis, so the squares of all three components
            // sum to 1. Equal steps of `u` spread the rays evenly over the disc below, which sets
            // them closer around the normal; a plain average then counts light by its angle. With
            // 12 rays the height falls from 0.98 to 0.20, so none lies flat.
            float u = (float(i) + 0.5f) / Count, a = float(i) * 2.39996f, r = std::sqrt(u);
            all[size_t(i)] = {r * std::cos(a), r * std::sin(a), std::sqrt(1 - u)};
        }
        return all;
    }();
    return rays;
}

// ---- What nobody sees ----

// The player looks from above, at figures also from the front.
bool IsSeen(const Corner* t, const Occluders& occluders, float lowest) {
    static const std::vector<Vector3> eyes = [] {
        std::vector<Vector3> all;
        for (int ring = 0; ring < 4; ring++)
            for (int i = 0; i < 8; i++) {
                // Rings at -20, 4, 28 and 52 degrees, each turned a little against the one before,
                // and straight up: 33 directions. `lowest` cuts rings off by their height: -0.4
                // keeps all of them, 0.03 drops the first.
                float up = float(ring) * 24 - 20, turn = (float(i) + float(ring) * 0.37f) * 45;
                all.push_back(Quaternion::Euler(-up, turn, 0) * Vector3::Forward);
            }
        all.push_back(Vector3::Up);
        return all;
    }();
    // Most that is half covered can be seen at its rim.
    Vector3 center = (t[0].position + t[1].position + t[2].position) / 3;
    auto free = [&](const Vector3& point) {
        // Pulled 4 % toward the middle and lifted off the face, so that a neighbour touching the
        // edge doesn't block the ray at once.
        Vector3 from = point + (center - point) * 0.04f + t[0].normal * 0.004f;
        for (const Vector3& eye : eyes)
            if (eye.y >= lowest && Dot(eye, t[0].normal) > 0.02f && occluders.Free(from, eye, 40) >= 40) return true;
        return false;
    };
    // One free point keeps the whole triangle. The middle goes first because it often settles the
    // matter with the fewest rays.
    if (free(center)) return true;
    for (int i = 0; i < 3; i++) {
        const Vector3 &a = t[i].position, &b = t[(i + 1) % 3].position;
        // An edge of 1.2 is tried at 3 points: its start, a third and two thirds. Its end is the
        // start of the next edge.
        int steps = std::clamp(int(Distance(a, b) / 0.35f), 1, 8);
        if (steps > 1 && free(Lerp(a, center, 0.5f))) return true;
        for (int k = 0; k < steps; k++)
            if (free(Lerp(a, b, float(k) / float(steps)))) return true;
    }
    return false;
}

// ---- Light ----

class Light {
public:
    // Keeps only a reference, so the occluders must outlive the light.
    Light(const Occluders& occluders, float ground) : occluders_(occluders), ground_(ground) {}

    // What reaches a point, by colour: 1 where nothing is near. Near things give back some of their own.
    template <int Rays>
    Vector3 At(const Vector3& point, const Vector3& normal) const {
        // Crossing with Up would give nearly nothing for a normal that points up or down, so Right
        // takes over there.
        Vector3 side = Cross(normal, std::fabs(normal.y) > 0.9f ? Vector3::Right : Vector3::Up).Normalized();
        Vector3 other = Cross(normal, side), from = point + normal * 0.02f, sum;
        for (const Vector3& ray : Dome<Rays>()) {
            Vector3 along = side * ray.x + other * ray.y + normal * ray.z;
            const Occluders::Triangle* met = nullptr;
            // The share of the way that is open: 1 without a hit, 0.25 for something at a quarter
            // of the reach.
            float free = occluders_.Free(from, along, Reach, &met) / Reach;
            Vector3 light{free, free, free};
            if (met)
                light +=
                    Vector3{float(met->color.r), float(met->color.g), float(met->color.b)} * ((1 - free) * 0.10f / 255);
            // The ground isn't among the triangles and is reckoned from the height: looking
            // straight down from 0.5 gives 0.35 + 0.65 * 0.5 = 0.675. Min means that it can only
            // darken. Points at or below the ground are left out.
            if (float height = from.y - ground_; along.y < -0.01f && height > 0) {
                float ground = 0.35f + 0.65f * Clamp01(height / -along.y / Reach);
                light = Min(light, {ground, ground, ground});
            }
            sum += light;
        }
        return sum / float(Rays);
    }

private:
    static constexpr float Reach = 1;
    const Occluders& occluders_;
    float ground_;  // its height
};

uint64_t KeyOf(const Vector3& p) {
    // Rounds to 1/1024 and packs 21 bits for each axis, so a point that two faces compute with
    // tiny differences mostly gets one key. Negative numbers wrap: -0.5 becomes 2096640. Places
    // 2048 units apart would share a key.
    return (uint64_t(std::lround(p.x * 1024) & 0x1FFFFF) << 42) | (uint64_t(std::lround(p.y * 1024) & 0x1FFFFF) << 21) |
           uint64_t(std::lround(p.z * 1024) & 0x1FFFFF);
}

// Splits faces where light changes along their edges or toward their middle. Squares stay squares: split into triangles
// at random they would look torn. Both neighbours of an edge split it alike, so no gap opens.
void SplitByLight(std::vector<Corner>& corners, const Light& light) {
    constexpr float Shortest = 0.45f, Change = 0.11f;
    struct Side {  // a triangle or a square
        Corner c[4];
        size_t count;
    };
    std::vector<Side> sides;
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
        const Corner* c = &corners[i];
        auto same = [](const Corner& a, const Corner& b) {
            return a.position == b.position && a.normal == b.normal && a.color == b.color;
        };
        // A square comes as 0 1 2 and 0 2 3, so the second triangle repeats corners 0 and 2, and
        // its last one is the fourth. The extra step skips that triangle.
        if (i + 5 < corners.size() && same(c[0], c[3]) && same(c[2], c[4])) {
            sides.push_back({{c[0], c[1], c[2], c[5]}, 4});
            i += 3;
        } else {
            sides.push_back({{c[0], c[1], c[2], {}}, 3});
        }
    }

    std::unordered_map<uint64_t, float> known;
    auto at = [&](const Vector3& point, const Vector3& normal) {
        // The key holds the normal too, since the light at one place differs between faces that
        // meet there. Green alone stands for brightness.
        uint64_t key = KeyOf(point) * 0x9E3779B97F4A7C15ull + KeyOf(normal);
        auto [entry, isNew] = known.try_emplace(key, 0.f);
        if (isNew) entry->second = light.At<12>(point, normal).y;
        return entry->second;
    };
    std::unordered_set<uint64_t> split;  // middles of edges
    // Normal and mask are taken from the first corner; only place and colour are mixed.
    auto middle = [](const Corner& a, const Corner& b) {
        Corner m = a;
        m.position = (a.position + b.position) / 2;
        m.color = Lerp(a.color, b.color, 0.5f);
        return m;
    };
    // Only the first three rounds measure. A side is split at one edge in each round, so the last
    // two are there to work off marks that are still waiting.
    for (int round = 0; round < 5; round++) {
        for (const Side& side : sides) {
            Vector3 center;
            float around = 0, longest = 0;
            for (size_t k = 0; k < side.count; k++) center += side.c[k].position / float(side.count);
            uint64_t longestMiddle = 0;
            for (size_t k = 0; k < side.count && round < 3; k++) {
                const Corner &a = side.c[k], &b = side.c[(k + 1) % side.count];
                float length = Distance(a.position, b.position);
                // Samples lie 0.08 inside the face, but at most 30 % of the way to its middle,
                // because a point right in a corner is darkened by whatever meets it there.
                auto inside = [&](const Vector3& point) {
                    return point + (center - point) * std::min(0.08f / std::max(Distance(center, point), 0.01f), 0.3f);
                };
                float own = at(inside(a.position), a.normal);
                around += own / float(side.count);
                // After the sum, so that corners of short edges still count in `around`.
                if (length < Shortest) continue;
                Vector3 m = (a.position + b.position) / 2;
                if (length > longest) longest = length, longestMiddle = KeyOf(m);
                // Compares the middle with what blending the two ends would show: ends of 0.9 and
                // 0.5 give 0.7, so a middle of 0.85 is off by 0.15 and gets a split.
                if (std::fabs(at(inside(m), a.normal) - (own + at(inside(b.position), a.normal)) / 2) > Change)
                    split.insert(KeyOf(m));
            }
            // Catches a spot of light or shadow within the face that no edge notices. The longest
            // edge must exceed 0.675. In the rounds without measuring `longest` is 0, so this is
            // passed over.
            if (longest > Shortest * 1.5f && std::fabs(at(center, side.c[0].normal) - around) > Change)
                split.insert(longestMiddle);
        }
        std::vector<Side> finer;
        bool changed = false;
        for (const Side& side : sides) {
            size_t best = side.count;
            float length = 0;
            for (size_t k = 0; k < side.count; k++) {
                const Corner &a = side.c[k], &b = side.c[(k + 1) % side.count];
                float own = Distance(a.position, b.position);
                // The longest marked edge goes first, which keeps the pieces from growing thin.
                // The mark is found by the edge's middle, which is the same from whichever side
                // and in whichever direction the edge is run through.
                if (own > length && split.contains(KeyOf((a.position + b.position) / 2))) best = k, length = own;
            }
            if (best == side.count) {
                finer.push_back(side);
                continue;
            }
            changed = true;
            const Corner &a = side.c[best], &b = side.c[(best + 1) % side.count], &c = side.c[(best + 2) % side.count];
            Corner m = middle(a, b);
            if (side.count == 3) {
                finer.push_back({{a, m, c, {}}, 3});
                finer.push_back({{m, b, c, {}}, 3});
            } else {
                const Corner& d = side.c[(best + 3) % 4];
                Corner opposite = middle(c, d);
                // Cutting a square needs the opposite edge as well. Marking it tells the neighbour
                // over there, later in this round or in the next one.
                split.insert(KeyOf(opposite.position));
                finer.push_back({{a, m, opposite, d}, 4});
                finer.push_back({{m, b, c, opposite}, 4});
            }
        }
        sides = std::move(finer);
        if (!changed) break;
    }
    corners.clear();
    for (const Side& side : sides) {
        corners.insert(corners.end(), {side.c[0], side.c[1], side.c[2]});
        // The same pattern as at the start, which TurnDiagonals relies on too.
        if (side.count == 4) corners.insert(corners.end(), {side.c[0], side.c[2], side.c[3]});
    }
}

// A square is two triangles; the edge between them joins its lighter corners, so that dark ones don't reach far.
template <class LightOf>
void TurnDiagonals(BakedModel::Shape& shape, LightOf light) {
    auto& all = shape.indices;
    for (size_t i = 0; i + 5 < all.size(); i += 3) {
        uint32_t a = all[i], b = all[i + 1], c = all[i + 2], d = all[i + 5];
        // Indices are compared, not places, so this finds only squares whose corners were joined
        // into shared vertices. With light 0.4 and 0.5 on a and c but 0.9 and 0.8 on b and d, the
        // edge is turned.
        if (all[i + 3] != a || all[i + 4] != c || light(a) + light(c) >= light(b) + light(d)) continue;
        auto at = [&](uint32_t v) { return shape.vertices[v].position; };
        const Vector3& normal = shape.vertices[a].normal;
        // Both new triangles must still face along the normal. In an outline with a dent, or with
        // three corners on a line, one would flip or vanish.
        if (Dot(Cross(at(b) - at(a), at(d) - at(a)), normal) <= 1e-5f ||
            Dot(Cross(at(c) - at(b), at(d) - at(b)), normal) <= 1e-5f)
            continue;  // not with this outline
        const uint32_t turned[] = {a, b, d, b, c, d};
        std::copy(turned, turned + 6, &all[i]);
        i += 3;
    }
}

BakedModel::Shape Lit(const std::vector<Corner>& corners, const Light* light, float error = 0) {
    BakedModel::Shape shape;
    std::vector<std::pair<Vector3, float>> lights;  // of each corner: what reaches the faces around it
    std::unordered_map<uint64_t, uint32_t> known;   // equal corners share a vertex
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
        Vector3 center = (corners[i].position + corners[i + 1].position + corners[i + 2].position) / 3;
        for (size_t k = i; k < i + 3; k++) {
            const Corner& corner = corners[k];
            Color32 color(corner.color);
            // Everything that a vertex stores goes into the key, so hard edges and colour borders
            // keep separate vertices.
            uint64_t key = KeyOf(corner.position) * 0x9E3779B97F4A7C15ull + KeyOf(corner.normal) * 31;
            for (uint8_t part : {color.r, color.g, color.b, corner.mask.r, corner.mask.g, corner.mask.b, corner.mask.a})
                key = (key ^ part) * 0x100000001b3ull;
            auto [entry, isNew] = known.try_emplace(key, uint32_t(shape.vertices.size()));
            shape.indices.push_back(entry->second);
            if (isNew) {
                shape.vertices.push_back({corner.position, corner.normal, {}, color, corner.mask});
                lights.push_back({});
            }
            // Two samples from the first two faces are enough for a corner; without a light only
            // the joining takes place.
            if (!light || lights[entry->second].second >= 2) continue;
            // A little inside the face: in the very corner everything would be dark. From afar more of the face counts.
            Vector3 in = center - corner.position;
            // With the middle 0.8 away, the finest shape moves 0.1 of the way in. At an error of
            // 0.12 it is (0.08 + 0.24) / 0.8 = 0.4, which is also the most allowed.
            float part = std::min(error > 0 ? 0.4f : 0.25f, (0.08f + error * 2) / std::max(in.Length(), 0.001f));
            auto& sum = lights[entry->second];
            Vector3 point = corner.position + in * part;
            sum.first += error > 0 ? light->At<12>(point, corner.normal) : light->At<24>(point, corner.normal);
            sum.second += 1;
        }
    }
    // Before the colours change, though only the indices are touched: `lights` runs parallel to
    // `vertices`, so neither may be reordered.
    if (light) TurnDiagonals(shape, [&](uint32_t v) { return lights[v].first.y / std::max(lights[v].second, 1.f); });
    for (size_t i = 0; light && i < shape.vertices.size(); i++) {
        // Light of about 0.89 and more counts as full, so slight shade on open faces disappears.
        // The next line keeps the rest between 0.52 and 1.
        Vector3 shade = lights[i].first / std::max(lights[i].second, 1.f) * 1.12f;
        shade = Min(shade, Vector3::One) * 0.48f + Vector3{0.52f, 0.52f, 0.52f};
        // Shadowed corners are warm, not gray.
        Color c = shape.vertices[i].color;
        // Full light leaves the colour as it is. At the darkest, 0.52, red keeps 0.549, green
        // 0.530 and blue 0.52.
        c = {c.r * (0.06f + 0.94f * shade.x), c.g * (0.02f + 0.98f * shade.y), c.b * shade.z, c.a};
        shape.vertices[i].color = Color32(c);
    }
    return shape;
}

// How far the smaller sizes may be off: about a pixel at the distances that the game looks from.
constexpr float Errors[] = {0.03f, 0.06f, 0.12f, 0.25f};

std::vector<Matrix4> PlacesOf(const ModelDraft& draft) {
    std::vector<Matrix4> places(draft.parts.size());
    // Part 0 keeps its initial matrix. Each other part needs a parent with a smaller number, whose
    // place is already known.
    for (size_t i = 1; i < places.size(); i++)
        places[i] = places[size_t(draft.parts[i].parent)] *
                    Matrix4::Placement(draft.parts[i].position, draft.parts[i].rotation);
    return places;
}

}  // namespace

BakedModel BakedModel::Bake(const std::string& text, const std::string& file, int level, Effort effort) {
    ModelDraft draft = ModelDraft::Read(text, file, level);
    std::vector<Matrix4> places = PlacesOf(draft);
    BakedModel model;
    model.levels = draft.levels;
    model.files = draft.files;
    model.files.push_back(file);
    bool first = true, figure = false;
    // A part named "body" marks the model as a figure, which is then also viewed from slightly
    // below.
    for (const ModelDraft::Part& part : draft.parts) figure |= part.name == "body";
    std::vector<ModelDraft> smaller;
    if (effort == Effort::All)
        for (float error : Errors) smaller.push_back(ModelDraft::Read(text, file, level, error));
    for (size_t i = 0; i < draft.parts.size(); i++) {
        ModelDraft::Part& from = draft.parts[i];
        Part& part = model.parts.emplace_back(Part{from.name, from.parent, from.position, from.rotation, {}, {}});
        if (from.corners.empty()) continue;
        // Starts at the first corner; empty bounds would draw the origin in.
        part.bounds = {from.corners[0].position, {}};
        for (const Corner& corner : from.corners) {
            part.bounds.Include(corner.position);
            Vector3 p = places[i].Point(corner.position);
            if (std::exchange(first, false))
                model.bounds = {p, {}};
            else
                model.bounds.Include(p);
        }
        if (effort == Effort::Outline) {
            part.shapes.push_back(Lit(from.corners, nullptr));
            continue;
        }
        // Parts are shaded by the body as they stand at rest; what moves leaves no stains on the body.
        std::vector<Corner> others;
        // Brings the other parts into this one's space. Only positions are converted, since
        // Occluders reads nothing else but the colour.
        Matrix4 back = places[i].Inverse();
        for (size_t k = 0; k < draft.parts.size() && i > 0; k++) {
            if (k == i) continue;
            Matrix4 to = back * places[k];
            for (Corner corner : draft.parts[k].corners) {
                corner.position = to.Point(corner.position);
                others.push_back(corner);
            }
        }
        auto finish = [&](const std::vector<Corner>& corners, float error) {
            // Visibility asks the part alone: another part that covers it now may move away later.
            Occluders alone(corners, {}, 0.002f);
            std::vector<Corner> seen;
            for (size_t k = 0; k + 2 < corners.size(); k += 3)
                if (IsSeen(&corners[k], alone, figure || i > 0 ? -0.4f : 0.03f))
                    seen.insert(seen.end(), &corners[k], &corners[k] + 3);
            // Built from all corners and not just the seen ones, so that dropped triangles still
            // cast their shade.
            Occluders all(corners, others, 0.006f);
            // The model's height 0, seen from the part: for an unturned part at height 1.5 the
            // ground is at -1.5.
            Light light(all, -places[i].Position().y);
            // Coarser shapes aren't split, as that would add back the triangles they are meant to
            // save.
            if (error == 0) SplitByLight(seen, light);
            part.shapes.push_back(Lit(seen, &light, error));
            part.shapes.back().error = error;
        };
        finish(from.corners, 0);
        for (size_t s = 0; s < smaller.size(); s++) finish(smaller[s].parts[i].corners, Errors[s]);
        // One that is hardly smaller isn't worth its place.
        for (size_t s = 1; s < part.shapes.size();)
            if (part.shapes[s].indices.size() * 10 > part.shapes[s - 1].indices.size() * 9)
                part.shapes.erase(part.shapes.begin() + long(s));
            else
                s++;
    }
    return model;
}

}  // namespace engine
