/*
 * Checks how walls change what a unit attacks: when it walks around, which wall it breaks, where a
 * wrecker stands and how walls in a row are counted. The first tests put idle units on a staged
 * map and ask the field directly. The PathSearchStep tests run the battle instead and read the
 * targets and waypoints the units have afterwards. Walls are objects of id 5305, one cell each.
 */
#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

using Buildings = std::vector<std::pair<int, int2>>;

// Both corners belong to the range, so equal corners give one wall. The list is taken by value and
// the caller's own stays unchanged.
static Buildings WithWalls(Buildings buildings, int2 from, int2 to) {
    for (int2 cell : CellRange{from, to}) buildings.push_back({5305, cell});
    return buildings;
}

static CsTargetAndPath Answer(StagedBattle& battle, CsUnit& unit) {
    return battle.Field().FindTargetAndPathForRequest(unit.GetPathRequest(nullptr));
}

TEST(WallsInTheWay, AShortWayAroundIsTakenAndALongOneBroken) {
    // From (21, 30) the line to the storage's far target cell is about ten cells long; up to ten more are accepted.
    for (auto [half, breaks] : {std::pair(3, false), std::pair(14, true)}) {
        // With `half` 3 the first free column is 25, four cells to the side of the unit; with 14
        // it is 36, fifteen cells to the side.
        StagedBattle battle(WithWalls({{5200, {20, 20}}}, {21 - half, 25}, {21 + half, 25}));
        CsUnit& unit = battle.AddIdle(9002, {2150, 3050});
        CsTargetAndPath answer = Answer(battle, unit);
        ASSERT_TRUE(answer.Found());
        EXPECT_EQ(answer.endTarget, &battle[0]);
        if (breaks)
            EXPECT_EQ(answer.target->GridPosition(), int2(21, 25));
        else
            EXPECT_EQ(answer.target, &battle[0]);
    }
}

TEST(WallsInTheWay, AClosedRingIsEnteredThroughTheWallInFront) {
    Buildings ring{{5200, {20, 20}}};
    for (int2 cell : CellRange{{17, 17}, {25, 25}})
        if (cell.x == 17 || cell.x == 25 || cell.y == 17 || cell.y == 25) ring.push_back({5305, cell});
    StagedBattle battle(ring);
    CsUnit& unit = battle.AddIdle(9002, {2150, 3050});
    CsTargetAndPath answer = Answer(battle, unit);
    ASSERT_TRUE(answer.Found());
    EXPECT_EQ(answer.target->GridPosition(), int2(21, 25));
    EXPECT_EQ(answer.endTarget, &battle[0]);
    // The path ends on the free cell in front of the wall, not on the wall's own cell.
    EXPECT_EQ(answer.path.Last(), int2(21, 26));

    // The same ring no longer stops a unit that ignores or jumps walls, while a wall smasher picks
    // the wall in front because the ring is a long one.
    unit.baseStats.pathSearchType = CsPathSearchType::NoWallGround;
    EXPECT_EQ(Answer(battle, unit).target, &battle[0]);
    unit.baseStats.pathSearchType = CsPathSearchType::JumpOverWall;
    EXPECT_EQ(Answer(battle, unit).target, &battle[0]);
    unit.baseStats.pathSearchType = CsPathSearchType::WallSmasher;
    EXPECT_EQ(Answer(battle, unit).target->GridPosition(), int2(21, 25));
}

TEST(WallsInTheWay, CountsWallsThatFollowOneAnother) {
    StagedBattle battle({{5200, {20, 20}}, {5305, {21, 25}}, {5305, {21, 26}}, {5305, {21, 28}}});
    auto isBehind = [&](int2 origin, int depth) { return battle.Field().HasContinuousWalls(origin, battle[0], depth); };
    EXPECT_TRUE(isBehind({21, 30}, 1));
    EXPECT_FALSE(isBehind({21, 30}, 2));
    // From here the line meets just the wall it starts on, which is one and not more than one.
    EXPECT_FALSE(isBehind({21, 25}, 1));
    // Depth 0 asks for any wall at all, and row 21 has none.
    EXPECT_FALSE(isBehind({30, 21}, 0));
}

TEST(WallsInTheWay, AWreckerGoesWhereItsBlowTouchesMost) {
    StagedBattle battle({{5200, {20, 20}}, {5200, {17, 23}}, {5305, {23, 23}}});
    // Of the row that faces (22, 26) the cell (20, 22) touches another storage, (22, 22) only a wall.
    EXPECT_EQ(battle.Field().GetWreckerAttackPosition(battle[0], {22, 26}), int2(20, 22));
    // With the other storage gone, the wall beside (22, 22) tips the balance: it adds 1, where the
    // storage had added 10 to (20, 22).
    battle[1].hp = 0;
    battle.Field().ChangeBuilding(battle[1], false);
    EXPECT_EQ(battle.Field().GetWreckerAttackPosition(battle[0], {22, 26}), int2(22, 22));
}

TEST(PathSearchStep, UnitsGatherAtTheWallThatIsNearlyBroken) {
    // The row spans columns 0 to 45, so the units have to break through. The middles of the
    // storages are in columns 8 and 18.
    StagedBattle battle(WithWalls({{5200, {7, 20}}, {5200, {17, 20}}}, {0, 25}, {45, 25}));
    CsUnit& first = battle.Add(9002, {850, 3050});
    battle.Run(1);
    ASSERT_TRUE(first.target);
    EXPECT_EQ(first.target->GridPosition(), int2(8, 25));
    first.target->hp = 10;
    CsUnit& second = battle.Add(9002, {1150, 3050});
    CsUnit& distant = battle.Add(9002, {1850, 3050});
    battle.Run(1);
    // The second unit starts three cells beside the first and joins it at the weak wall; the
    // distant one, ten cells away, keeps to the wall in front of it.
    EXPECT_EQ(second.target, first.target);
    EXPECT_EQ(distant.target->GridPosition(), int2(18, 25));
}

TEST(PathSearchStep, NobodyStrikesWhatNoPathLeadsTo) {
    Buildings pocket{{5200, {20, 20}}};
    for (int2 cell : CellRange{{15, 15}, {28, 28}}) {  // Two walls thick, so that there is nothing to jump over.
        // Distance to the nearest outer edge: 0 and 1 are walls, so (16, 20) is one and (17, 20)
        // is free.
        int side = std::min({cell.x - 15, cell.y - 15, 28 - cell.x, 28 - cell.y});
        if (side < 2) pocket.push_back({5305, cell});
    }
    StagedBattle battle(pocket);
    CsUnit& jumper = battle.Add(7012, {2150, 3250});
    CsUnit& taunted = battle.Add(9002, {2450, 3250});
    CsUnit& guard = battle.AddIdle(9002, {2450, 2350}, TeamType::Enemy);
    battle.Run(1);
    // The guard stands inside the pocket, so this order cannot be carried out; the unit must end
    // up with another target and a way to go.
    battle.Field().FieldSetTarget(&taunted, &guard);
    battle.Run(1);
    EXPECT_EQ(jumper.target->PriorityType(), CsObjectType::Wall);
    EXPECT_NE(taunted.target, &guard);
    for (CsUnit* unit : {&jumper, &taunted}) EXPECT_FALSE(unit->waypoints.Empty());
}
