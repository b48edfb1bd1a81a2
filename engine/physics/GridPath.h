#pragma once
#include <vector>

#include "base/List.h"
#include "base/Vector.h"

namespace engine {
// Short ways over a grid of walkable nodes, by jump-point search. Diagonal steps are always allowed, also between two
// blocked corners; a blocked end is reached all the same.
class GridPath {
public:
    GridPath() = default;
    GridPath(int width, int height, bool walkable = true);

    int Width() const { return width_; }
    int Height() const { return height_; }
    bool IsInside(int x, int y) const { return x >= 0 && y >= 0 && x < width_ && y < height_; }
    bool IsWalkable(int x, int y) const { return IsInside(x, y) && open_[size_t(y) * width_ + x]; }
    void SetWalkable(int x, int y, bool walkable);  // outside: nothing
    // Both corners included; what lies outside is left out.
    void SetWalkable(Vector2Int min, Vector2Int max, bool walkable);

    // The turning points from start to end, both included; just one when they are equal; empty when there is no way.
    List<Vector2Int> Find(Vector2Int start, Vector2Int end) const;

private:
    struct Search;
    int width_ = 0, height_ = 0;
    std::vector<uint8_t> open_;
};

// The way over open ground: a straight line. False without a real start or end. Corners include both ends.
bool FindGroundPath(const Vector3& from, const Vector3& to, List<Vector3>& corners);
}  // namespace engine
