/*
 * Checks the grid of a world: how ids, axes and positions relate, where buildings may stand, how a
 * free place is searched, and which lists a world keeps of its objects. Each test builds its own
 * base, so nothing carries over from one to the next. The expected numbers rest on a grid of 46 by
 * 46 cells, with ids from 0 to 2115.
 */
#include "game/world/grid/World.h"

#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/world/TestBase.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/objects/Obstacle.h"

static List<int> Ids(const List<Ref<Chunk>>& chunks) {
    List<int> ids;
    for (auto& chunk : chunks) ids.Add(chunk ? chunk->id() : -1);
    return ids;
}

TEST(World, KnowsItsCells) {
    TestBase base;
    auto& world = *base.world;
    // 23 * 46 + 23 = 1081. The vertical index runs along x and the horizontal one against z: x =
    // vertical - 22.5 and z = 22.5 - horizontal.
    auto middle = world.GetChunk(1081);
    EXPECT_EQ(middle->Index(), (PositionIndex{23, 23}));
    EXPECT_EQ(middle->localPosition(), (Vector3{0.5f, 0, -0.5f}));
    EXPECT_EQ(world.GetChunk(Vector3{}), middle);
    EXPECT_EQ(world.GetChunk(0)->localPosition(), (Vector3{-22.5f, 0, 22.5f}));
    EXPECT_EQ(world.GetChunk(45, 45)->localPosition(), (Vector3{22.5f, 0, -22.5f}));
    // Nine slots with the cell itself in the fifth and -1 for those off the grid. The horizontal
    // index changes fastest here, whereas in GetChunks the vertical one does.
    EXPECT_EQ(world.GetChunk(0)->_neighbours, (std::array{-1, -1, -1, -1, 0, 46, -1, 1, 47}));
    EXPECT_EQ(Ids(world.GetChunk(0)->neighbours()), (List<int>{0, 46, 1, 47}));

    // Vertical 45 is the last cell along x, so one step further leaves the grid. With true, the
    // lookup falls back to the nearest cell.
    Vector3 beyond = world.GetChunk(7, 45)->localPosition() + Vector3{1, 0, 0};
    EXPECT_FALSE(world.GetChunk(beyond));
    EXPECT_EQ(world.GetChunk(beyond, true), world.GetChunk(7, 45));
    EXPECT_EQ(Ids(world.GetChunks(0, 1)), (List<int>{-1, -1, -1, -1, 0, 1, -1, 46, 47}));
    EXPECT_EQ(Ids(world.GetChunks(44, 45, 2, 3)), (List<int>{2069, 2115})) << "without the cells off the grid";
    EXPECT_EQ(world.GetChunksInRadius(middle->localPosition(), 0).Count(), 1);
    EXPECT_EQ(world.GetChunksInRadius({}, 0).Count(), 0) << "where four cells meet";
    // Three cells straight, then two for the diagonal, which steps along both axes at once.
    EXPECT_EQ(WorldUtility::GetChunkAmount({{0, 0, 0}, {3, 0, 0}, {5, 0, 2}}), 5);
}

TEST(World, LetsBuildingsStandOnlyInsideItsBorder) {
    TestBase base;
    auto house = base.Make<Velmo::Building>(3);
    auto wall = base.Make<Barrier>(1);
    // Cells 3 to 42 may be built on. A house of three fits at 40, covering 40 to 42, but not at
    // 41, while a wall of one cell still fits at 42.
    struct {
        Ptr<Velmo::Building> building;
        int h, v;
        bool fits;
    } cases[] = {{house, 3, 3, true},   {house, 40, 40, true}, {house, 2, 3, false},  {house, 41, 3, false},
                 {house, 3, 41, false}, {wall, 42, 42, true},  {wall, 43, 42, false}, {house, 45, 45, false}};
    for (auto& one : cases)
        EXPECT_EQ(base.world->CanPlace(one.building, base.Cell(one.h, one.v)), one.fits) << one.h << "," << one.v;

    auto other = base.Place<Velmo::Building>(10, 10, 3);
    // The other house covers 10 to 12 on both axes, so cell 12,12 is taken, and a refused building
    // gets no world.
    EXPECT_FALSE(base.world->Place(house, base.Cell(12, 12), true));
    EXPECT_FALSE(house->world());
    EXPECT_TRUE(base.world->Place(other, base.Cell(11, 10), true)) << "over its own old cells";
    EXPECT_FALSE(base.world->GetChunk(10, 10)->containsEnvironment());
    EXPECT_EQ(base.world->GetChunk(13, 12)->environment(), other);
    // The object stands on the middle cell of its three by three, one further than its root on
    // both axes.
    EXPECT_EQ(other->Object()->LocalPosition(), base.world->GetChunk(12, 11)->localPosition());
}

TEST(World, FindsTheNearestPlace) {
    TestBase base;
    List<int> cells;
    for (int i = 0; i < 5; i++) {
        auto hut = base.Make<Velmo::Building>(1);
        EXPECT_TRUE(base.world->PlaceNearMiddle(hut));
        cells.Add(hut->rootChunk()->id());
    }
    // The middle cell comes first, then its four direct neighbours.
    EXPECT_EQ(cells, (List<int>{1081, 1080, 1035, 1127, 1082}));
    auto late = base.Make<Velmo::Building>(1);
    EXPECT_TRUE(base.world->PlaceRandomly(late, 2115)) << "the search goes on at the first cell";
    EXPECT_EQ(late->rootChunk()->id(), base.Cell(3, 3));
}

TEST(World, KeepsListsOfWhatStandsThere) {
    TestBase base;
    auto& world = *base.world;
    // Placed before the early one but on a higher cell: the lists follow the cells, not the order
    // of placing.
    auto late = base.Place<Velmo::Building>(20, 3, 3);
    auto early = base.Place<Velmo::Building>(5, 3, 3, BuildingType::InventoryHouse);
    auto rock = base.Place<Obstacle>(10, 10);
    auto fence = base.Place<Barrier>(10, 12);
    auto statue = base.Place<Decor>(10, 14);
    // This obstacle appears in none of the lists below.
    base.Place<Obstacle>(10, 16, 1, BuildingType::RedBlock);
    using Buildings = List<Velmo::Building*>;
    EXPECT_EQ(world.GetBuildings(false, false, false), (Buildings{early, fence, late}));
    EXPECT_EQ(world.GetBuildings(true, true, false), (Buildings{early, statue, late}));
    EXPECT_EQ(world.GetBuildingsWithObstacle(false, false, false), (Buildings{early, rock, fence, late}));
    EXPECT_EQ(world.GetBuildings(true, false, false, true), (Buildings{early, rock, statue, late}));
    EXPECT_EQ(world.GetBuilding(BuildingType::InventoryHouse), early);
    EXPECT_EQ(world.GetBuildingCount(late->buildingData), 1);

    // No camp gives no list, whereas a camp without room for five gives an empty one.
    EXPECT_FALSE(world.GetListFreeArmyCamp(5)) << "there is no camp at all";
    base.Place<RallyPoint>(30, 30, 3);
    EXPECT_EQ(world.GetListFreeArmyCamp(5)->Count(), 0);

    auto cell = world.GetChunk(21, 4);
    EXPECT_EQ(cell->environment(), late);
    late->Destroy();
    EXPECT_FALSE(cell->containsEnvironment());
    EXPECT_FALSE(world.objects().Contains(late));
    // The early house, the fence and the camp are left.
    EXPECT_EQ(world.GetBuildings(false, false, false).Count(), 3);

    auto visited = SceneObject::MakeWith<World>("Visited");
    visited->Initialize(world.settings());
    // Cell 500 is 10,40, the last vertical index where three cells fit. Placing it in a second
    // world also takes it out of the first.
    EXPECT_TRUE(visited->Place(early, 500, true));
    EXPECT_FALSE(world.GetBuilding(BuildingType::InventoryHouse));
    EXPECT_EQ(visited->Buildings().Count(), 1);
    visited->ClearBuildings();
    EXPECT_EQ(visited->objects().Count(), 0);
}
