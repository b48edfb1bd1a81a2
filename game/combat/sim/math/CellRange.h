#pragma once
#include "game/combat/sim/math/int2.h"

// The cells of a rectangle, both corners included: x outer, y inner. Every walk over a footprint has this order.
struct CellRange {
    int2 min;
    int2 max;

    struct Iterator {
        int2 cell;
        int minY, maxY;

        int2 operator*() const { return cell; }
        Iterator& operator++() {
            if (++cell.y > maxY) cell = {cell.x + 1, minY};
            return *this;
        }
        bool operator!=(const Iterator& other) const { return cell.x != other.cell.x; }
    };
    Iterator begin() const { return {{IsEmpty() ? max.x + 1 : min.x, min.y}, min.y, max.y}; }
    Iterator end() const { return {{max.x + 1, min.y}, min.y, max.y}; }

    bool IsEmpty() const { return min.x > max.x || min.y > max.y; }
    bool Contains(int2 cell) const { return cell.x >= min.x && cell.x <= max.x && cell.y >= min.y && cell.y <= max.y; }
    CellRange Grown(int cells) const { return {min - cells, max + cells}; }
};
