/*
 * Finds short ways over a grid kept as one flat array, row by row. Find runs a best-first search
 * whose nodes are only the cells where Search::Jump stops, so open ground costs few queue entries.
 * It weighs them by the way so far plus the straight distance to the end, then follows the from
 * links back to build the path. Search treats a blocked end as open, and Find checks that both
 * ends lie inside before any index is made.
 */
#include "engine/physics/GridPath.h"

#include <algorithm>
#include <cmath>
#include <queue>

namespace engine {
GridPath::GridPath(int width, int height, bool walkable)
    : width_(std::max(width, 0)), height_(std::max(height, 0)), open_(size_t(width_) * size_t(height_), walkable) {}

// The cell (3, 2) of a grid 10 wide lies at 2 * 10 + 3 = 23.
void GridPath::SetWalkable(int x, int y, bool walkable) {
    if (IsInside(x, y)) open_[size_t(y) * size_t(width_) + size_t(x)] = walkable;
}

void GridPath::SetWalkable(Vector2Int min, Vector2Int max, bool walkable) {
    // The corners are clipped before the loops, so a huge rectangle costs no more than the grid
    // has cells; a min beyond max changes nothing.
    for (int y = std::max(min.y, 0); y <= std::min(max.y, height_ - 1); y++)
        for (int x = std::max(min.x, 0); x <= std::min(max.x, width_ - 1); x++) SetWalkable(x, y, walkable);
}

// Jump-point search: from each node the search runs straight on until a blocked neighbour opens a new way beside it.
// Only such places are weighed against each other.
struct GridPath::Search {
    const GridPath& grid;
    Vector2Int end;

    bool Open(int x, int y) const { return grid.IsWalkable(x, y) || (x == end.x && y == end.y); }
    // A way beside the straight one that only opens here.
    bool Opens(int x, int y, int dx, int dy) const { return !Open(x, y) && Open(x + dx, y + dy); }

    // Running right along y = 2 with (4, 3) blocked and (5, 3) open, the run must stop at (4, 2),
    // as the short way to (5, 3) leaves from there. A diagonal run looks at the two cells beside
    // its last step instead.
    bool IsTurn(int x, int y, int dx, int dy) const {
        if (x == end.x && y == end.y) return true;
        if (dx && dy) return Opens(x - dx, y, 0, dy) || Opens(x, y - dy, dx, 0);
        if (dx) return Opens(x, y + 1, dx, 0) || Opens(x, y - 1, dx, 0);
        return Opens(x + 1, y, 0, dy) || Opens(x - 1, y, 0, dy);
    }
    // Moves x and y to the next turn and returns true; after false they stand on a cell that isn't
    // open and mean nothing. The step must not be (0, 0), or the loop would stay on one cell. A
    // diagonal run probes both straight directions from each cell using copies, so the turn it
    // reports is its own cell, where the path has to bend. Those probes are straight and go no
    // deeper.
    bool Jump(int& x, int& y, int dx, int dy) const {
        for (x += dx, y += dy; Open(x, y); x += dx, y += dy) {
            if (IsTurn(x, y, dx, dy)) return true;
            if (!dx || !dy) continue;
            int sideX = x, sideY = y;
            if (Jump(sideX, sideY, dx, 0)) return true;
            sideX = x, sideY = y;
            if (Jump(sideX, sideY, 0, dy)) return true;
        }
        return false;
    }
};

// The start itself is never tested for being walkable, so a way can lead out of a blocked cell.
List<Vector2Int> GridPath::Find(Vector2Int start, Vector2Int end) const {
    if (!IsInside(start.x, start.y) || !IsInside(end.x, end.y)) return {};
    if (start == end) return {start};

    struct Node {
        float way = INFINITY;
        int from = -1;
        bool done = false;
    };
    struct Waiting {
        float estimate;
        int order, place;  // of equal ones the first comes first
        // Turned round because priority_queue hands out the largest: of the estimates 5 and 7, 5
        // comes out first.
        bool operator<(const Waiting& other) const {
            return estimate != other.estimate ? estimate > other.estimate : order > other.order;
        }
    };
    // Exact for one jump, which is straight or diagonal: (3, 3) apart gives 4.24. As an estimate
    // to the end it never exceeds the real way, so the first arrival there is a shortest one.
    auto distance = [](int ax, int ay, int bx, int by) { return std::hypot(float(ax - bx), float(ay - by)); };
    Search search{*this, end};
    std::vector<Node> nodes(open_.size());
    std::priority_queue<Waiting> waiting;
    int order = 0, first = start.y * width_ + start.x, last = end.y * width_ + end.x;
    nodes[size_t(first)].way = 0;
    waiting.push({0, order, first});

    while (!waiting.empty()) {
        int place = waiting.top().place;
        waiting.pop();
        Node& node = nodes[size_t(place)];
        // A cell is queued again whenever a shorter way to it turns up; its older entries are
        // dropped here. The mark must be set before the break below, since the test after the loop
        // reads it for the end.
        if (std::exchange(node.done, true)) continue;
        if (place == last) break;
        int x = place % width_, y = place / width_;

        auto go = [&](int dx, int dy) {
            int toX = x, toY = y;
            if (!search.Jump(toX, toY, dx, dy)) return;
            int to = toY * width_ + toX;
            float way = node.way + distance(x, y, toX, toY);
            if (nodes[size_t(to)].done || way >= nodes[size_t(to)].way) return;
            nodes[size_t(to)].way = way;
            nodes[size_t(to)].from = place;
            waiting.push({way + distance(toX, toY, end.x, end.y), ++order, to});
        };
        // Only the start has no from, and it has no direction of arrival either, so it looks all
        // eight ways.
        if (node.from < 0) {
            for (int dy = -1; dy <= 1; dy++)
                for (int dx = -1; dx <= 1; dx++)
                    if (dx || dy) go(dx, dy);
            continue;
        }
        auto sign = [](int value) { return (value > 0) - (value < 0); };
        // Jumps run straight or diagonally, so the signs give the direction of arrival: from (2,
        // 2) to (5, 5) it is (1, 1). Only ways on from there are followed, plus those that a
        // blocked neighbour opens; the remaining cells are reached as shortly without this one.
        int dx = sign(x - node.from % width_), dy = sign(y - node.from / width_);
        go(dx, dy);
        if (dx && dy) {
            go(dx, 0);
            go(0, dy);
            if (!search.Open(x - dx, y)) go(-dx, dy);
            if (!search.Open(x, y - dy)) go(dx, -dy);
        } else if (dx) {
            if (!search.Open(x, y + 1)) go(dx, 1);
            if (!search.Open(x, y - 1)) go(dx, -1);
        } else {
            if (!search.Open(x + 1, y)) go(1, dy);
            if (!search.Open(x - 1, y)) go(-1, dy);
        }
    }

    List<Vector2Int> path;
    if (!nodes[size_t(last)].done) return path;
    // The start's from of -1 ends the walk, which runs from end to start and is therefore
    // reversed.
    for (int place = last; place >= 0; place = nodes[size_t(place)].from) path.Add({place % width_, place / width_});
    path.Reverse();
    return path;
}

bool FindGroundPath(const Vector3& from, const Vector3& to, List<Vector3>& corners) {
    // Cleared first, so a false result leaves no corners of an earlier call behind.
    corners.Clear();
    for (float part : {from.x, from.y, from.z, to.x, to.y, to.z})
        if (!std::isfinite(part)) return false;
    corners = {from, to};
    return true;
}
}  // namespace engine
