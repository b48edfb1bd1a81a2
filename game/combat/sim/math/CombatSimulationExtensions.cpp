/*
 * Measures distances in integer coordinates and moves along them. Path lengths and Move share the
 * approximate int2 magnitude, so a step is a share of the same length that paths add up. Buildings
 * are measured to their footprint, other objects to their grid cell.
 */
#include "game/combat/sim/math/CombatSimulationExtensions.h"

#include "game/combat/sim/math/GameMath.h"
#include "game/combat/sim/objects/CsObject.h"

int Magnitude(const List<int2>& path) {
    int length = 0;
    for (int i = 1; i < path.Count(); ++i) length += MagnitudeInt(path[i] - path[i - 1]);
    return length;
}

int2 Move(int2 current, int2 targetPos, int speed) {
    constexpr int64_t Precision = 10'000'000;
    int2 way = targetPos - current;
    int length = MagnitudeInt(way);
    // Speed counts thousandths and length hundredths, hence the 10: speed 5000 covers length 500
    // and lands exactly on the target.
    if (speed >= length * 10) return targetPos;
    // The share of the way that one step goes. The short division gives the same and takes half the time.
    int64_t speedParts = speed * Precision;
    // The cast keeps its value for speeds 0 to 429; others take the long division.
    int64_t share = speedParts == static_cast<unsigned>(speedParts) && length > 0
                        ? static_cast<unsigned>(speedParts) / static_cast<unsigned>(length) / 10
                        : DivideLong(speedParts, length) / 10;
    auto part = [share](int64_t side) {
        // Half a unit with the side's sign rounds to nearest both ways: share 310679 and side 100
        // give 36067900 / 10000000 = 3.
        return static_cast<int>((share * side + math::sign(static_cast<int>(side)) * (Precision / 2)) / Precision);
    };
    return current + int2(part(way.x), part(way.y));
}

BuildingBox::BuildingBox(const CsBuilding& building)
    : building(&building), cornerMin(building.GridPosition()), cornerMax(cornerMin + building.baseStats.size - 1) {}

// How far a coordinate lies outside the footprint. From the last cell on it is measured to that cell.
static int DistanceToSide(int value, int min, int max) {
    return value < min ? min - value : value >= max ? value - max : 0;
}

float DistanceSqrToObjectBox(int2 cell, const CsObject& target) {
    const CsBuilding* building = target.AsBuilding();
    // The 1 keeps the distance above 0 even from the object's own cell.
    if (!building) return static_cast<float>(MagnitudeSqr(target.GridPosition() - cell) + 1);
    BuildingBox box(*building);
    return static_cast<float>(MagnitudeSqr({DistanceToSide(cell.x, box.cornerMin.x, box.cornerMax.x),
                                            DistanceToSide(cell.y, box.cornerMin.y, box.cornerMax.y)}));
}

float DistanceSqrToObjectBox(const CsObject& source, const CsObject& target) {
    return DistanceSqrToObjectBox(source.GridPosition(), target);
}

PathUtils::GetLine::Iterator::Iterator(int2 from, int2 to)
    : cell(from),
      to(to),
      length(std::abs(to.x - from.x), std::abs(to.y - from.y)),
      side(from.x < to.x ? 1 : -1, from.y < to.y ? 1 : -1),
      error((length.x > length.y ? length.x : -length.y) / 2) {}

PathUtils::GetLine::Iterator& PathUtils::GetLine::Iterator::operator++() {
    // The last cell is handed out before the end is flagged, so a line from a cell to itself
    // yields it once.
    if (cell == to) {
        isDone = true;
        return *this;
    }
    // Both tests need the old error. From (0, 0) to (3, 1) it runs 1, 0, 2, 1, and only the 0
    // moves both axes.
    int before = error;
    if (before > -length.x) {
        error -= length.y;
        cell.x += side.x;
    }
    if (before < length.y) {
        error += length.x;
        cell.y += side.y;
    }
    return *this;
}

int PathUtils::GetTotalDistanceOfLine(int2 from, int2 to) {
    int distance = 0;
    int2 last = from;
    // A diagonal step counts 2, since the magnitude of (1, 1) rounds up: (0, 0) to (3, 1) gives 1
    // + 2 + 1 = 4.
    for (int2 cell : GetLine(from, to)) {
        distance += MagnitudeInt(cell - last);
        last = cell;
    }
    return distance;
}
