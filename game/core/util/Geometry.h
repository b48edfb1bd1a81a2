#pragma once
#include "game/Game.h"

class Chunk;
class WorldObject;

// The ground is the plane of x and z. Random points are only for what is seen.
struct VectorUtility {
    static Vector3 RandomSpherePlanePosition(const Vector3& centre, float maxRadius);  // on the disc
    static Vector3 RandomCircumferencePosition(const Vector3& centre, float radius);
    static Vector3 RandomSquarePosition(const Vector3& centre, float size);
    static Vector3 GetRandom(const Vector3& centre, float maxRadius);  // in the cube
    static Vector3 GetRandomOutlineChunkPosition(Ptr<WorldObject> building);
    static Vector3 PointInDistance(const Vector3& from, const Vector3& to, float distance);
};

struct Vector3Utility {
    static Vector3 RotatePointAroundPivot(const Vector3& point, const Vector3& pivot, const Vector3& angles);
    static List<Vector3>& RotatePointAroundPivot(List<Vector3>& points, const Vector3& pivot, const Vector3& angles);
    static List<Vector3>& RotatePointAroundPivot(List<Vector3>& points, const Vector3& angles);  // each about itself

    // A square on the ground: its corners, and its edges as four pairs of points.
    static List<Vector3> GetQuadPoints(float size, const Vector3& position = {}, const Vector3& rotation = {});
    static List<Vector3> GetQuadLines(float size) { return GetQuadLines({}, {}, size); }
    static List<Vector3> GetQuadLines(const Vector3& pivot, float size) { return GetQuadLines(pivot, {}, size); }
    static List<Vector3> GetQuadLines(const Vector3& pivot, const Vector3& rotation, float size);

    static float Angle360(const Vector3& from, const Vector3& to, const Vector3& up);  // 0 to 360
    static Vector3 Abs(const Vector3& v) { return {std::fabs(v.x), std::fabs(v.y), std::fabs(v.z)}; }
    static Vector3 MultipleAxis(const Vector3& v, const Vector3& m) { return v * m; }
};

struct ChunkUtility {
    static Ptr<Chunk> GetClosestChunk(const List<Ref<Chunk>>& cells, const Vector3& localPosition);
    static Vector3 AvarageLocalPosition(const List<Ref<Chunk>>& cells);
};
