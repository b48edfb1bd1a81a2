/*
 * Keeps the grid of the battlefield and answers from it which buildings are near, what ground is
 * enclosed and how to walk somewhere. OnChangeBuilding feeds the cell types, from which SetType
 * derives one walkability map where walls block and one where they don't. Ground searches run
 * through FindPath: MarkGoal stamps the cells where the way may end and gives up early if no
 * connected area links them to the start, then Search looks for the way. Stamps hold the number of
 * the search, so cell records need no clearing, but searches share them and can't overlap.
 */
#include "game/combat/sim/path/PathFinding.h"

#include "game/combat/sim/math/CombatSimulationExtensions.h"

const std::array<int2, 8> PathFinding::Directions = {int2(-1, -1), int2(-1, 0), int2(-1, 1), int2(0, -1),
                                                     int2(0, 1),   int2(1, -1), int2(1, 0),  int2(1, 1)};

static bool IsFree(CsObjectType type) { return type == CsObjectType::Empty || type == CsObjectType::Untargetable; }

// Both axes get Margin extra cells at either end. Cells of equal x lie side by side, so a step in
// y moves an index by 1 and a step in x by stride.
PathFinding::PathFinding(int2 size) : size(size), stride(size.y + 2 * Margin) {
    size_t count = static_cast<size_t>(size.x + 2 * Margin) * static_cast<size_t>(stride);
    buildings.resize(count);
    types.resize(count);
    reachable.resize(count);
    search.resize(count);
    for (auto& cells : walkable) cells.resize(count);
    for (auto& cells : areas) cells.resize(count);
    Clear();
}

void PathFinding::Clear() {
    std::fill(buildings.begin(), buildings.end(), Buildings{});
    std::fill(types.begin(), types.end(), CsObjectType::Empty);
    std::fill(reachable.begin(), reachable.end(), 0);
    // Only the field itself becomes walkable. The margin stays 0, so loops that look one cell past
    // the edge find it blocked and need no bounds check.
    for (int x = 0; x < size.x; ++x)
        for (auto& cells : walkable) std::fill_n(cells.begin() + IndexOf({x, 0}), size.y, 1);
    areAreasKnown[Solid] = areAreasKnown[Ignored] = false;
    redChunks.Clear();
}

// ---- What stands where

void PathFinding::OnChangeBuilding(CsBuilding& building, bool added) {
    // A footprint can be wider than what blocks: a 3 × 3 turret whose middle alone blocks takes
    // nine occupied cells but makes one unwalkable. When adding, a building already recorded on a
    // cell keeps it.
    for (int2 cell : building.BlockingChunks()) {
        CsBuilding*& blocking = buildings[IndexOf(cell)].blocking;
        blocking = !added ? nullptr : blocking ? blocking : &building;
        SetWalkable(cell, !added, building);
    }
    for (int2 cell : building.Chunks()) {
        CsBuilding*& occupied = buildings[IndexOf(cell)].occupied;
        occupied = !added ? nullptr : occupied ? occupied : &building;
    }
    // Drops whatever the loops wrote to slot 0, since index 0 has to go on meaning no cell.
    buildings[0] = {};
    // A hidden building adds no red cells. Removing a building leaves its red cells in place;
    // Clear empties them.
    if (added && !building.stats.isHidden)
        for (int2 cell : building.OutlineChunks()) redChunks.Add(cell);
}

void PathFinding::OnChangeUntargetable(CsBuilding& building, bool added) {
    for (int2 cell : building.Chunks()) {
        CsBuilding*& covering = buildings[IndexOf(cell)].untargetable;
        covering = !added ? nullptr : covering ? covering : &building;
    }
    buildings[0] = {};
}

void PathFinding::SetWalkable(int2 cell, bool value, const CsBuilding& building) {
    if (IsInside(cell)) SetType(cell, value ? CsObjectType::Empty : building.baseStats.objectType);
}

void PathFinding::SetUnWalkable(const CsBuilding& building, bool state) {
    for (int2 cell : building.BlockingChunks()) SetWalkable(cell, !state, building);
}

void PathFinding::SetType(int2 cell, CsObjectType type) {
    int index = IndexOf(cell);
    types[index] = type;
    for (Walls walls : {Solid, Ignored}) {
        bool isWalkable = IsFree(type) || (walls == Ignored && type == CsObjectType::Wall);
        // A wall put on a free cell changes the Solid map only. The Ignored map and its areas stay
        // valid, so nothing is rebuilt for them.
        if (isWalkable == static_cast<bool>(walkable[walls][index])) continue;
        walkable[walls][index] = isWalkable;
        // Blocking a cell may split an area, which joined sets can't undo, so the areas are marked
        // for a rebuild at the next search. Freeing a cell can only connect areas, which is done
        // at once.
        if (!isWalkable)
            areAreasKnown[walls] = false;
        else if (areAreasKnown[walls])
            JoinAreas(index, walls);
    }
}

ReachabilityIdx PathFinding::GetReachIdx(int2 cell) const {
    // Bit 1 is ground or a wall that the flood touched, bit 2 a wall, bit 4 a cell of another
    // building. A wall gets 1 and 2 together; outside the field no bit is set.
    int bits = IsInside(cell) ? reachable[IndexOf(cell)] : 0;
    return {(bits & 1) != 0, (bits & 2) != 0, (bits & 4) != 0};
}

Map<int2, CsBuilding*> PathFinding::OccupiedChunks() const {
    Map<int2, CsBuilding*> occupied;
    for (int i = 0; i < static_cast<int>(buildings.size()); ++i)
        if (buildings[i].occupied) occupied.Add(CellOf(i), buildings[i].occupied);
    return occupied;
}

// ---- Enclosed areas

void PathFinding::CalculateEnclosed(int2 origin) { Flood(origin); }

// Call it after the building has been taken off the grid, or the flood still meets its cells as
// occupied. Cells reached earlier keep their bits and are not walked again, so only newly opened
// ground costs time.
void PathFinding::RemoveAndRecalculateEnclosed(const CsBuilding& building) {
    for (int2 cell : building.Chunks()) reachable[IndexOf(cell)] = 0;
    Flood(building.GridPosition());
}

// Goes diagonally between two blocked cells, as the search does.
void PathFinding::Flood(int2 origin) {
    if (!IsInside(origin)) return;
    std::vector<int2> stack{origin};
    reachable[IndexOf(origin)] |= 1;
    while (!stack.empty()) {
        int2 cell = stack.back();
        stack.pop_back();
        for (int2 direction : Directions) {
            int2 next = cell + direction;
            int index = IndexOf(next);
            // Bits 1 and 2 mark a cell as done, which ends the flood. Bit 4 alone doesn't, as such
            // a cell is never put on the stack.
            if (!IsInside(next) || (reachable[index] & 3)) continue;
            if (const CsBuilding* building = buildings[index].occupied) {
                // A wall is marked but not passed, so ground behind a closed ring of walls keeps
                // 0.
                if (building->baseStats.objectType == CsObjectType::Wall) {
                    reachable[index] |= 3;
                    continue;
                }
                reachable[index] |= 4;
            }
            // Passable cells at the rim of a building are walked like open ground and end with
            // bits 1 and 4; a blocking middle keeps 4 alone.
            if (buildings[index].blocking) continue;
            reachable[index] |= 1;
            stack.push_back(next);
        }
    }
}

// ---- Area queries

CsObjectList PathFinding::GetBuildingsInRadius(int2 position, int radius, bool includeUntargetable, int limit) const {
    CsObjectList found;
    int2 centre = position / 100;
    // The radius is rounded to whole cells: below 50 only the centre cell counts, 50 to 149 gives
    // the full 3 × 3 square, and 150 gives the 13 cells within two cells of the centre.
    int reach = (radius + 50) / 100;
    bool isSquare = radius >= 50 && radius < 150;
    int cells = 0;
    ++query;
    // Beyond the margin stands nothing.
    int2 low = math::clamp(centre - reach, int2(-Margin), size + Margin);
    // The bounds are clamped one apart on purpose: for a centre far outside, low ends up above
    // high and the loop doesn't run.
    int2 high = math::clamp(centre + reach, int2(-Margin - 1), size + (Margin - 1));
    for (int x = low.x; x <= high.x; ++x)
        for (int y = low.y; y <= high.y; ++y) {
            if (!isSquare && Sqr(reach) < MagnitudeSqr(centre - int2(x, y))) continue;
            const Buildings& here = buildings[IndexOf({x, y})];
            CsBuilding* building = here.occupied ? here.occupied : includeUntargetable ? here.untargetable : nullptr;
            if (!building) continue;
            auto number = static_cast<size_t>(building->combatIdx % 100000);
            if (number >= seen.size()) seen.resize(number + 64);
            // A building covers several cells but is listed once. Comparing with the number of
            // this query saves clearing the marks between calls.
            if (seen[number] != query) {
                seen[number] = query;
                found.Add(building);
            }
            // The limit counts cells with a building on them, not buildings: with a limit of 2,
            // two cells of one turret already end the query. A limit of 0 is never met.
            if (++cells == limit) return found;
        }
    return found;
}

CsObjectList PathFinding::GetBuildingsOnOutline(const CsBuilding& building, int radius) const {
    CsObjectList found;
    for (int2 cell : building.GetOulineInRadius(radius)) {
        CsBuilding* other = GetBuildingAt(cell);
        auto& known = found.Items();
        // A neighbour may touch the outline with several cells, so one already listed is left out.
        if (other && other != &building && std::find(known.begin(), known.end(), other) == known.end())
            found.Add(other);
    }
    return found;
}

List<int2> PathFinding::GetFreeChunksInRadius(int2 position, int radius) const {
    List<int2> cells;
    int2 centre = position / 100;
    // Rounds up, unlike GetBuildingsInRadius: a radius of 101 reaches two cells.
    int reach = ToInt(std::ceil(static_cast<float>(radius) / 100));
    for (int2 cell : CellRange{centre - reach, centre + reach})
        if (!IsRedZone(cell)) cells.Add(cell);
    return cells;
}

// ---- Connected areas: most searches that can't succeed end here

int PathFinding::AreaOf(int cell, Walls walls) {
    // Follows the parents to the root cell that stands for the whole area. On the way cells are
    // linked to their grandparents, which shortens later walks. Two cells are connected exactly
    // when their roots are equal, as long as areAreasKnown holds.
    auto& parents = areas[walls];
    while (parents[cell] != cell) cell = parents[cell] = parents[parents[cell]];
    return cell;
}

void PathFinding::JoinAreas(int cell, Walls walls) {
    // The cell starts as an area of its own. No other cell can hang on it, because blocking a cell
    // calls for a rebuild and a rebuild leaves blocked cells alone.
    areas[walls][cell] = cell;
    for (int2 direction : Directions) {
        int next = cell + direction.x * stride + direction.y;
        if (walkable[walls][next]) areas[walls][AreaOf(next, walls)] = AreaOf(cell, walls);
    }
}

void PathFinding::RebuildAreas(Walls walls) {
    auto& parents = areas[walls];
    for (int i = 0; i < static_cast<int>(parents.size()); ++i) parents[i] = i;
    for (int x = 0; x < size.x; ++x)
        for (int cell = IndexOf({x, 0}), end = cell + size.y; cell < end; ++cell) {
            if (!walkable[walls][cell]) continue;
            // Only the four neighbours already passed in this order are looked at; the other four
            // pairs are joined when the loop gets to those cells.
            for (int before : {cell - 1, cell - stride - 1, cell - stride, cell - stride + 1})
                if (walkable[walls][before]) parents[AreaOf(before, walls)] = AreaOf(cell, walls);
        }
    areAreasKnown[walls] = true;
}

// ---- Path search

// From the last cell of a footprint on, the distance is measured to that cell.
static int OutsideBy(int value, int min, int max) { return value < min ? min - value : value >= max ? value - max : 0; }

// Marks the cells where the search may end. False when none of them can be reached.
bool PathFinding::MarkGoal(int2 start, const Goal& goal, Walls walls) {
    if (goal.limit < 0) return false;
    // The limit is a squared distance, so reach is the largest whole number whose square fits: 17
    // gives 4. It bounds the box of cells to test.
    int reach = 0;
    while (reach < size.x + size.y && Sqr(reach + 1) <= goal.limit) ++reach;
    // For a goal wholly off the field the box is empty: at x = -5 with a reach of 2, low is 0 and
    // high is -1.
    int2 low = math::clamp(goal.min - reach, int2::zero, size),
         high = math::clamp(goal.max + reach, -1 * int2::one, size - 1);

    int nearby[9] = {}, count = 0;  // The areas that the start touches.
    if (walls != Jumped) {
        if (!areAreasKnown[walls]) RebuildAreas(walls);
        int cell = IndexOf(start);
        // A start on a blocked cell, such as a unit inside a building, belongs to no area, so the
        // areas of its walkable neighbours count instead.
        if (walkable[walls][cell])
            nearby[count++] = AreaOf(cell, walls);
        else
            for (int2 direction : Directions)
                if (int next = IndexOf(start + direction); walkable[walls][next]) nearby[count++] = AreaOf(next, walls);
    }

    // The areas know nothing of stepping over walls, so a jumping search is let through and has to
    // find out by itself.
    bool canEnd = walls == Jumped;
    for (int x = low.x; x <= high.x; ++x)
        for (int y = low.y; y <= high.y; ++y) {
            int distance = MagnitudeSqr({OutsideBy(x, goal.min.x, goal.max.x), OutsideBy(y, goal.min.y, goal.max.y)});
            int cell = IndexOf({x, y});
            bool isWall = walls != Solid && types[cell] == CsObjectType::Wall;
            if (distance > goal.limit || (isWall && !goal.canBeWall)) continue;
            // Marking goes on after canEnd is true, because Search needs every cell where it may
            // stop.
            search[cell].goal = searchCount;
            if (int2(x, y) == start) canEnd = true;
            // A goal cell that is itself blocked proves nothing; a walkable one counts if it
            // shares an area with the start.
            if (!canEnd && walkable[walls][cell]) {
                int area = AreaOf(cell, walls);
                canEnd = std::find(nearby, nearby + count, area) != nearby + count;
            }
        }
    return canEnd;
}

// A jump point search. Diagonal steps are allowed past and between blocked cells. A cell that is found again on a
// shorter way keeps its place among the open ones.
template <class Walkable>
bool PathFinding::Search(int start, const Goal& goal, Walkable isWalkable) {
    int2 end = goal.end;
    // Measured to goal.end although the search may stop at another marked cell, so it leans toward
    // goal cells on the way to that end.
    auto estimate = [&](int cell) {
        int2 way = CellOf(cell) - end;
        return static_cast<float>(int2::Magnitude(way.x, way.y));
    };
    auto isGoal = [&](int cell) { return search[cell].goal == searchCount; };

    // Runs along one axis until a goal or a turning point and returns 0 when blocked. A cell is a
    // turning point when the cell beside it is blocked but the next one diagonally ahead is free,
    // since only from here does the way round that corner open.
    auto jumpStraight = [&](int cell, int step, int side) {
        for (;; cell += step) {
            if (!isWalkable(cell)) return 0;
            if (isGoal(cell)) return cell;
            if ((!isWalkable(cell + side) && isWalkable(cell + step + side)) ||
                (!isWalkable(cell - side) && isWalkable(cell + step - side)))
                return cell;
        }
    };
    // dx is a multiple of stride and dy a plain 1 or -1, so their sum is the index offset of the
    // step.
    auto jump = [&](int cell, int dx, int dy) {
        if (dy == 0) return jumpStraight(cell, dx, 1);
        if (dx == 0) return jumpStraight(cell, dy, stride);
        for (;; cell += dx + dy) {
            if (!isWalkable(cell)) return 0;
            if (isGoal(cell)) return cell;
            if ((!isWalkable(cell - dx) && isWalkable(cell - dx + dy)) ||
                (!isWalkable(cell - dy) && isWalkable(cell + dx - dy)))
                return cell;
            // A diagonal run also stops where a straight run from it would find something, or that
            // branch would be lost.
            if (jumpStraight(cell + dx, dx, 1) || jumpStraight(cell + dy, dy, stride)) return cell;
        }
    };

    open.clear();
    int order = 0;
    auto visit = [&](int cell, int from, float length) {
        SearchCell& record = search[cell];
        bool isNew = record.search != searchCount;
        if (!isNew && (record.isClosed || length >= record.length)) return;
        record.length = length;
        record.from = from;
        // For a known cell only the length and the predecessor are updated; pushing it again would
        // put it in the heap twice.
        if (!isNew) return;
        record.search = searchCount;
        record.isClosed = false;
        record.estimate = estimate(cell);
        open.push_back({length + record.estimate, order++, cell});
        std::push_heap(open.begin(), open.end());
    };
    visit(start, 0, 0);

    while (!open.empty()) {
        std::pop_heap(open.begin(), open.end());
        int cell = open.back().cell;
        open.pop_back();
        search[cell].isClosed = true;
        if (isGoal(cell)) {
            finish = cell;
            return true;
        }

        int2 here = CellOf(cell);
        // Must come before the expansion, because the jumping search judges a wall from the cell
        // being expanded.
        isWalkable.SetExpanded(here);
        auto expand = [&](int dx, int dy) {
            if (!isWalkable(cell + dx + dy)) return;
            int point = jump(cell + dx + dy, dx, dy);
            if (point == 0) return;
            int2 way = CellOf(point) - here;
            visit(point, cell, search[cell].length + static_cast<float>(int2::Magnitude(way.x, way.y)));
        };
        // Only the start has no predecessor, so it alone tries all eight directions. It is not
        // tested for being walkable, which lets a unit leave a blocked cell.
        if (search[cell].from == 0) {
            for (int2 direction : Directions) expand(direction.x * stride, direction.y);
            continue;
        }
        // From here on only directions are tried that a way through the predecessor could need:
        // three plus up to two round blocked cells on a diagonal, one plus up to two on a straight
        // line.
        int2 direction = (here - CellOf(search[cell].from)).Side();
        int dx = direction.x * stride, dy = direction.y;
        if (dx != 0 && dy != 0) {
            expand(0, dy);
            expand(dx, 0);
            expand(dx, dy);
            if (!isWalkable(cell - dx)) expand(-dx, dy);
            if (!isWalkable(cell - dy)) expand(dx, -dy);
        } else if (dx != 0) {
            expand(dx, 0);
            if (!isWalkable(cell + 1)) expand(dx, 1);
            if (!isWalkable(cell - 1)) expand(dx, -1);
        } else {
            expand(0, dy);
            if (!isWalkable(cell + stride)) expand(stride, dy);
            if (!isWalkable(cell - stride)) expand(-stride, dy);
        }
    }
    return false;
}

List<int2> PathFinding::FindPath(int2 start, const Goal& goal, Walls walls) {
    // The new number makes all goal marks, lengths and predecessors of earlier searches stale at
    // once.
    ++searchCount;
    start = math::clamp(start, int2::zero, size - 1);  // A unit in a building at the map's edge starts beyond it.
    if (!MarkGoal(start, goal, walls)) return {};

    struct Plain {
        const uint8_t* cells;
        bool operator()(int cell) const { return cells[cell]; }
        void SetExpanded(int2) {}
    };
    // A wall can be stepped over from a free cell when the cell beyond it is free too.
    struct Jumping {
        const PathFinding& grid;
        int2 expanded;
        bool IsFreeAt(int2 cell) const { return grid.IsInside(cell) && IsFree(grid.types[grid.IndexOf(cell)]); }
        bool operator()(int index) const {
            if (grid.walkable[Solid][index]) return true;
            // With the expanded cell at {3, 3} and a wall at {5, 3}, the cell {6, 3} must be free.
            // A wall two cells thick therefore stops the jump.
            if (grid.types[index] != CsObjectType::Wall || !IsFreeAt(expanded)) return false;
            int2 cell = grid.CellOf(index);
            return IsFreeAt(cell + (cell - expanded).Side());
        }
        void SetExpanded(int2 cell) { expanded = cell; }
    };
    bool isFound = walls == Jumped ? Search(IndexOf(start), goal, Jumping{*this, start})
                                   : Search(IndexOf(start), goal, Plain{walkable[walls].data()});
    if (!isFound) return {};
    List<int2> path;
    // Walks back from the goal to the start, whose predecessor is 0, and then turns the list
    // round. A start that is already a goal gives a path of one cell.
    for (int cell = finish; cell != 0; cell = search[cell].from) path.Add(CellOf(cell));
    path.Reverse();
    return path;
}

// Where a search toward a building heads: near its middle, on the side of the start.
static int HeadFor(int start, int position, int size) {
    // A footprint of 4 from 10 gives 11 for starts up to 12 and 12 for starts beyond. An odd one
    // gives the same cell from both sides: 3 cells from 10 give 10.
    if (size == 1) return position;
    int half = size / 2;
    return size % 2 != 0 || start <= position + half ? position + half - 1 : position + half;
}

List<int2> PathFinding::Find(const CsPathRequest& request, const CsObject& target) {
    Walls walls = request.searchType == CsPathSearchType::NoWallGround   ? Ignored
                  : request.searchType == CsPathSearchType::JumpOverWall ? Jumped
                                                                         : Solid;
    int2 start = request.gridPosition, cell = target.GridPosition();
    const CsBuilding* building = target.AsBuilding();
    // RangeSqr includes an extra 1, which is taken off for a target that isn't a building: a range
    // of 4 allows a squared distance of 16.
    if (!building) return FindPath(start, GoalAt(cell, request.RangeSqr() - 1), walls);
    int2 size = building->baseStats.size;
    int2 end = size == int2::one ? cell : int2(HeadFor(start.x, cell.x, size.x), HeadFor(start.y, cell.y, size.y));
    // Here the extra 1 stays and distance runs to the nearest cell of the footprint. With range 4
    // and a building from {10, 10}, {6, 9} fits with 16 + 1 = 17, while {6, 8} with 20 doesn't.
    return FindPath(start, {end, cell, cell + size - 1, request.RangeSqr()}, walls);
}

List<int2> PathFinding::Find(int2 start, int2 finish) { return FindPath(start, GoalAt(finish, 0), Solid); }

List<int2> PathFinding::Find(const CsPathRequest& request, int2 finish) {
    // Flying ignores the grid: the path is the straight line between both cells, with no check of
    // the finish.
    if (request.searchType == CsPathSearchType::Air) return {request.gridPosition, finish};
    return FindPath(request.gridPosition, GoalAt(finish, 0),
                    request.searchType == CsPathSearchType::NoWallGround ? Ignored : Solid);
}

bool PathFinding::CanReach(int2 start, int2 finish) {
    // MarkGoal stamps goal cells here too, so this needs a number of its own. No way is searched;
    // comparing areas is enough, and the four straight neighbours of the finish count as reaching
    // it.
    ++searchCount;
    return MarkGoal(math::clamp(start, int2::zero, size - 1), GoalAt(finish, 1), Solid);
}
