/*
 * Checks the path search over cells, mostly on small maps drawn as text, where expected lengths
 * and cells can be counted by eye. A map turns each `#` into a real wall building, hands it to the
 * grid and computes the enclosed areas once all walls stand; the tests then ask for paths,
 * reachability and red zones, partly while taking walls away again. A random test compares the
 * search with a simple flood, and the last test goes through a whole battle to query buildings
 * near a point.
 */
#include "game/combat/sim/path/PathFinding.h"

#include <gtest/gtest.h>

#include "game/combat/sim/TestBattle.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/path/ContinueWallCounter.h"

// A map drawn in text: `#` is a wall, everything else is free. Rows are x, columns y.
struct TextMap {
    std::vector<std::unique_ptr<CsBuilding>> walls;
    PathFinding grid;

    // The rows must be equally long and not empty, because the first one gives the width for all.
    explicit TextMap(std::vector<std::string> rows)
        : grid({static_cast<int>(rows.size()), static_cast<int>(rows[0].size())}) {
        for (int x = 0; x < static_cast<int>(rows.size()); ++x)
            for (int y = 0; y < static_cast<int>(rows[0].size()); ++y)
                if (rows[x][y] == '#') Add({x, y});
        // Has to follow the walls: the flood starts at the corner and stops at what is registered
        // by then. A test that adds or removes walls later has to have the areas computed again.
        grid.CalculateEnclosed({0, 0});
    }
    void Add(int2 cell) {
        CsBaseStats base;
        base.size = int2::one;
        base.objectType = CsObjectType::Wall;
        CsStats stats;
        // One point of health makes the wall count as standing.
        stats.maximumHealth = 1;
        auto& wall = walls.emplace_back(std::make_unique<CsBuilding>(base, stats));
        wall->combatIdx = 100000 + static_cast<int>(walls.size()) - 1;
        wall->SetPosition(cell * 100);
        grid.OnChangeBuilding(*wall, true);
    }
};

// Every step of a path goes along one line over free cells.
static void ExpectWalkable(const TextMap& map, const List<int2>& path) {
    for (int i = 1; i < path.Count(); ++i) {
        int2 way = path[i] - path[i - 1];
        // Also guards the loop below, which moves by one cell per axis and ends only on the exact
        // turning point. A way of (2, 1) would step past it and never stop.
        ASSERT_TRUE(way.x == 0 || way.y == 0 || std::abs(way.x) == std::abs(way.y));
        for (int2 cell = path[i - 1]; cell != path[i];) {
            cell += way.Side();
            EXPECT_FALSE(map.grid.GetBlockingBuildingAt(cell)) << cell.ToString();
        }
    }
}

TEST(PathFinding, GoesAroundWalls) {
    TextMap map({"......", ".####.", "......", ".####.", "......"});
    List<int2> path = map.grid.Find({0, 2}, {4, 2});
    ASSERT_FALSE(path.Empty());
    EXPECT_EQ(path.First(), int2(0, 2));
    EXPECT_EQ(path.Last(), int2(4, 2));
    ExpectWalkable(map, path);
    EXPECT_EQ(Magnitude(path), 8);  // Left past the ends: two diagonals of 2 up, down, up, down.
    // A start that is also the finish gives a path of that one cell, not an empty one, so empty
    // can only mean that there is no way.
    EXPECT_EQ(map.grid.Find({3, 0}, {3, 0}).Count(), 1);
    EXPECT_TRUE(map.grid.Find({0, 0}, {3, 2}).Empty());  // A blocked finish.
    EXPECT_TRUE(map.grid.CanReach({0, 0}, {3, 2}));      // But one can stand beside it.
}

TEST(PathFinding, AClosedRingIsEnteredOnlyOverItsWalls) {
    TextMap map({".......", ".#####.", ".#...#.", ".#...#.", ".#####.", "......."});
    CsUnit target;
    target.SetPosition({250, 350});
    CsPathRequest request{.gridPosition = {0, 3}, .range = 0};
    EXPECT_TRUE(map.grid.Find(request, target).Empty());
    // The cells around (2, 3) are either walls or inside the ring, so standing beside it is
    // impossible from outside too.
    EXPECT_FALSE(map.grid.CanReach({0, 3}, {2, 3}));
    EXPECT_FALSE(map.grid.GetReachIdx({2, 3}).isReachable);
    EXPECT_TRUE(map.grid.GetReachIdx({1, 3}).isWall);
    for (auto type : {CsPathSearchType::NoWallGround, CsPathSearchType::JumpOverWall}) {
        request.searchType = type;
        EXPECT_EQ(Magnitude(map.grid.Find(request, target)), 2);
    }
    // The loop left a type that crosses walls. From here on the ring has to stop the search again,
    // or the checks below would prove nothing.
    request.searchType = CsPathSearchType::Ground;
    // The whole ring is 5 + 2 + 2 + 5 = 14 walls, so 0 sets no limit, while 3 stops the count
    // early.
    EXPECT_EQ(ContinueWallCounter(*map.walls[0], map.grid).Count(0), 14);
    EXPECT_EQ(ContinueWallCounter(*map.walls[0], map.grid).Count(3), 3);

    CsBuilding& wall = *map.walls[2];  // (1, 3)
    // Only opens the cell for the search; the building stays registered, so the same call with
    // true closes the ring again.
    map.grid.SetUnWalkable(wall, false);
    EXPECT_EQ(Magnitude(map.grid.Find(request, target)), 2);
    map.grid.SetUnWalkable(wall, true);
    EXPECT_TRUE(map.grid.Find(request, target).Empty());
    map.grid.OnChangeBuilding(wall, false);
    map.grid.RemoveAndRecalculateEnclosed(wall);
    EXPECT_EQ(Magnitude(map.grid.Find(request, target)), 2);
    EXPECT_TRUE(map.grid.GetReachIdx({3, 2}).isReachable);
    // The cell stays red after its wall is gone: removal frees the way, not the ground for
    // deploying.
    EXPECT_TRUE(map.grid.IsRedZone({1, 3}));
}

TEST(PathFinding, WhoCrossesWallsReachesAUnitThatStandsOnThem) {
    TextMap map({".....", "..#..", ".###.", "..#..", "....."});
    CsUnit target;
    target.SetPosition({250, 250});
    CsPathRequest request{.gridPosition = {0, 2}, .range = 1, .searchType = CsPathSearchType::NoWallGround};
    EXPECT_EQ(map.grid.Find(request, target).Last(), int2(1, 2));
    request.range = 0;
    EXPECT_TRUE(map.grid.Find(request, *map.walls[2]).Empty());  // Toward the wall itself it climbs none.
}

// Corners that only touch don't close a ring.
TEST(PathFinding, SlipsDiagonallyBetweenWalls) {
    TextMap map({"..#..", ".#.#.", "..#.."});
    // The single step goes between the walls at (0, 2) and (1, 1), which touch only at a corner.
    EXPECT_EQ(map.grid.Find({0, 1}, {1, 2}), (List<int2>{{0, 1}, {1, 2}}));
    EXPECT_TRUE(map.grid.GetReachIdx({1, 2}).isReachable);
}

// A plain flood over free cells is the judge of what can be reached, on random maps.
TEST(PathFinding, FindsAWayExactlyWhenThereIsOne) {
    // The fixed seed keeps the maps the same in each run, so a failing round can be repeated.
    CombatRandom random(5);
    for (int round = 0; round < 200; ++round) {
        std::vector<std::string> rows(9, std::string(9, '.'));
        for (auto& row : rows)
            for (char& cell : row)
                if (random.Next(100) < 45) cell = '#';
        // Both the flood and the search start here, so the corner must be free.
        rows[0][0] = '.';
        TextMap map(rows);
        std::vector<int2> reached{{0, 0}};
        // The list grows while it is walked, hence the index: `push_back` may move the elements
        // and would break an iterator.
        for (size_t i = 0; i < reached.size(); ++i)
            for (int2 direction : PathFinding::Directions) {
                int2 cell = reached[i] + direction;
                if (cell.x < 0 || cell.y < 0 || cell.x > 8 || cell.y > 8 || rows[cell.x][cell.y] == '#') continue;
                if (std::find(reached.begin(), reached.end(), cell) == reached.end()) reached.push_back(cell);
            }
        for (int x = 0; x < 9; ++x)
            for (int y = 0; y < 9; ++y) {
                List<int2> path = map.grid.Find({0, 0}, {x, y});
                bool isReached = std::find(reached.begin(), reached.end(), int2(x, y)) != reached.end();
                // Walls never get into `reached`, so for a finish on a wall an empty path is
                // expected.
                ASSERT_EQ(!path.Empty(), isReached) << round << ": " << x << " " << y;
                ExpectWalkable(map, path);
            }
    }
}

TEST(PathFinding, BuildingsNearAPoint) {
    TestBattle battle;
    battle.Place(5300, {10, 10}).Place(5300, {13, 10}).Place(5400, {12, 14}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    auto count = [&](int2 pos, int range, bool withTraps) {
        return field.GetAliveObjectsInRange(pos, range, CsGroupType::EnemyBuilding, withTraps, 0).Count();
    };
    EXPECT_EQ(count({1250, 1150}, 20, false), 1);
    EXPECT_EQ(count({1250, 1150}, 100, false), 2);
    EXPECT_EQ(count({1250, 1350}, 100, false), 2);
    // Same point and range as the line above; the third building appears only when untargetable
    // ones are asked for.
    EXPECT_EQ(count({1250, 1350}, 100, true), 3);
    EXPECT_EQ(count({500, 500}, 100, true), 0);
    EXPECT_EQ(field.GetObjectsInSquare(*field.Buildings()[0], 1).Count(), 1);
}
