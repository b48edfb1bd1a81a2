#include "engine/ui/FillingGrid.h"

namespace engine {
FIELDS(FillingGrid, BASE(GridLayout))

// How much larger a cell becomes: a row that isn't full grows a little, too.
static float Growth(const GridLayout& grid, int count) {
    Vector2 cell = grid.CellSize();
    float space = grid.Spacing().x, inner = grid.Rect()->Width() - grid.Padding().Along(Axis::X) + space;
    if (cell.x <= 0 || inner < cell.x + space) return 1;
    int columns = grid.Columns() > 0 ? grid.Columns() : ToInt((inner + 0.001f) / (cell.x + space));
    float filled = (inner / float(columns) - space) / cell.x;
    if (count >= columns || count == 0) return std::max(filled, 1.0f);
    return std::max(filled, std::min((inner / float(count) - space) / cell.x, 1.25f));
}

// The width is known once the row across has been placed, so only the height is measured with grown cells.
void FillingGrid::Measure(Axis axis) {
    Vector2 cell = cellSize_;
    if (axis == Axis::Y) cellSize_ = cell * Growth(*this, int(Members().size()));
    GridLayout::Measure(axis);
    cellSize_ = cell;
}
void FillingGrid::Arrange(Axis axis) {
    Vector2 cell = cellSize_;
    cellSize_ = cell * Growth(*this, int(Members().size()));
    GridLayout::Arrange(axis);
    cellSize_ = cell;
}
}  // namespace engine
