/*
 * Picks random points around a centre, turns points and squares about a pivot, and evaluates lists
 * of chunks. The ground methods keep the centre's height by adding an offset whose y is 0, while
 * GetRandom varies y too. The simpler methods feed the others: a disc point is a circle point with
 * a drawn radius, and quad lines are quad corners joined in pairs.
 */
#include "game/core/util/Geometry.h"

#include "game/world/grid/Chunk.h"
#include "game/world/objects/WorldObject.h"

static float RandomAngle() { return Random::Shared().Value() * 2 * Pi; }

Vector3 VectorUtility::RandomSpherePlanePosition(const Vector3& centre, float maxRadius) {
    // The radius is drawn evenly, so points gather toward the centre: about half fall within half
    // of maxRadius, a quarter of the area.
    float radius = Random::Shared().Range(0.0f, maxRadius);
    return RandomCircumferencePosition(centre, radius);
}

Vector3 VectorUtility::RandomCircumferencePosition(const Vector3& centre, float radius) {
    float angle = RandomAngle();
    return centre + Vector3{radius * std::sin(angle), 0, radius * std::cos(angle)};
}

Vector3 VectorUtility::RandomSquarePosition(const Vector3& centre, float size) {
    // The size reaches to each side, so 0.5 gives a square of 1 by 1; in GetQuadPoints it is the
    // whole edge.
    float x = Random::Shared().Range(-size, size), z = Random::Shared().Range(-size, size);
    return centre + Vector3{x, 0, z};
}

Vector3 VectorUtility::GetRandom(const Vector3& centre, float maxRadius) {
    float x = Random::Shared().Range(-maxRadius, maxRadius), y = Random::Shared().Range(-maxRadius, maxRadius),
          z = Random::Shared().Range(-maxRadius, maxRadius);
    return centre + Vector3{x, y, z};
}

Vector3 VectorUtility::GetRandomOutlineChunkPosition(Ptr<WorldObject> building) {
    return RandomSquarePosition(building->randomOutlineChunk()->worldPosition(), 0.5f);
}

Vector3 VectorUtility::PointInDistance(const Vector3& from, const Vector3& to, float distance) {
    // The distance is not capped at the target: from (0,0,0) toward (10,0,0), 15 gives (15,0,0).
    return from + (to - from).Normalized() * distance;
}

Vector3 Vector3Utility::RotatePointAroundPivot(const Vector3& point, const Vector3& pivot, const Vector3& angles) {
    return pivot + Quaternion::Euler(angles) * (point - pivot);
}

List<Vector3>& Vector3Utility::RotatePointAroundPivot(List<Vector3>& points, const Vector3& pivot,
                                                      const Vector3& angles) {
    for (auto& point : points) point = RotatePointAroundPivot(point, pivot, angles);
    return points;
}

List<Vector3>& Vector3Utility::RotatePointAroundPivot(List<Vector3>& points, const Vector3& angles) { return points; }

List<Vector3> Vector3Utility::GetQuadPoints(float size, const Vector3& position, const Vector3& rotation) {
    float h = size / 2;
    // The corners must go round in order, because GetQuadLines joins each to the next and the last
    // to the first.
    List<Vector3> corners{{-h, 0, h}, {h, 0, h}, {h, 0, -h}, {-h, 0, -h}};
    for (auto& corner : corners) corner += position;
    return RotatePointAroundPivot(corners, position, rotation);
}

List<Vector3> Vector3Utility::GetQuadLines(const Vector3& pivot, const Vector3& rotation, float size) {
    auto corners = GetQuadPoints(size, pivot, rotation);
    List<Vector3> lines;
    for (int i = 0; i < 4; i++) lines.AddRange(List<Vector3>{corners[i], corners[(i + 1) % 4]});
    return lines;
}

float Vector3Utility::Angle360(const Vector3& from, const Vector3& to, const Vector3& up) {
    float angle = Angle(from, to);
    // The cross product tells the side. With up (0,1,0), from (0,0,1) to (1,0,0) gives -1 and so
    // 270; the other way round gives 90.
    return Dot(up, Cross(to, from)) >= 0 ? angle : 360 - angle;
}

Ptr<Chunk> ChunkUtility::GetClosestChunk(const List<Ref<Chunk>>& cells, const Vector3& localPosition) {
    Ptr<Chunk> closest = nullptr;
    float best = INFINITY;
    for (auto& cell : cells) {
        // An empty entry counts as infinitely far and is never chosen, so a list without chunks
        // gives null. On a tie the earlier chunk stays.
        float distance = cell ? Distance(cell->localPosition(), localPosition) : INFINITY;
        if (distance >= best) continue;
        closest = cell;
        best = distance;
    }
    return closest;
}

Vector3 ChunkUtility::AvarageLocalPosition(const List<Ref<Chunk>>& cells) {
    Vector3 sum;
    int count = 0;
    for (auto& cell : cells)
        if (cell) {
            sum += cell->localPosition();
            count++;
        }
    // Empty entries are not counted, and a count of 0 must not reach the division.
    return count == 0 ? sum : sum / float(count);
}
