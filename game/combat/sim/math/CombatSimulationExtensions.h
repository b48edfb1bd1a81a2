#pragma once
#include "base/Base.h"
#include "game/combat/sim/math/int2.h"

class CsObject;
class CsBuilding;

// The distances and steps that targeting, path search and movement share.
constexpr int Sqr(int n) { return n * n; }
constexpr int MagnitudeSqr(int2 v) { return v.x * v.x + v.y * v.y; }
inline int MagnitudeInt(int2 v) { return v.Magnitude(); }
int Magnitude(const List<int2>& path);

// One step of `speed` thousandths of a cell toward the target, never past it.
int2 Move(int2 current, int2 targetPos, int speed);
inline int2 MoveTowards(int2 pos, int2 target, int maxDistance) { return Move(pos, target, maxDistance * 10); }

// Squared, in cells. A cell in the last column or row of a building measures 0 from the far edge.
float DistanceSqrToObjectBox(int2 cell, const CsObject& target);
float DistanceSqrToObjectBox(const CsObject& source, const CsObject& target);

struct BuildingBox {
    const CsBuilding* building;
    int2 cornerMin;
    int2 cornerMax;

    explicit BuildingBox(const CsBuilding& building);
};

struct PathUtils {
    // The cells of the straight line between two cells, both included: `for (int2 cell : PathUtils::GetLine(a, b))`.
    class GetLine {
    public:
        GetLine(int2 from, int2 to) : from(from), to(to) {}

        class Iterator {
        public:
            Iterator(int2 from, int2 to);
            int2 operator*() const { return cell; }
            Iterator& operator++();
            bool operator!=(std::nullptr_t) const { return !isDone; }

        private:
            int2 cell, to, length, side;
            int error;
            bool isDone = false;
        };
        Iterator begin() const { return {from, to}; }
        std::nullptr_t end() const { return nullptr; }

    private:
        int2 from, to;
    };

    static int GetTotalDistanceOfPath(const List<int2>& path) { return Magnitude(path); }
    static int GetTotalDistanceOfLine(int2 from, int2 to);
};
