/*
 * Checks ray casts, contact events, rectangle triggers and grid paths against results worked out
 * by hand or by a second search. The scene tests place components through the fixture, move their
 * objects and advance the app with App::Step, expecting at most one kind of event per step.
 * Handlers append to a string, so one comparison covers which events came, in what order and how
 * often. The path tests need no scene, and they compare lengths rather than nodes because several
 * ways can be equally short.
 */
#include "engine/physics/Physics.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/draw/Mesh.h"
#include "engine/physics/GridPath.h"
#include "engine/physics/RectTrigger.h"

using namespace engine;

struct PhysicsTest : testing::Test {
    // Objects live in the shared App, so it is reset after each test that uses this fixture, or
    // the next one would meet leftovers.
    ~PhysicsTest() override { App::Reset(); }
    template <class T>
    Ptr<T> Place(std::string name, Vector3 position, Vector3 euler = {}) {
        auto object = SceneObject::Make(name);
        object->SetPosition(position);
        object->SetEuler(euler);
        return object->Add<T>();
    }
};

TEST_F(PhysicsTest, RaysHitShapesFromFarToNear) {
    Place<BoxCollider>("ground", {0, 0, 0})->size = {100, 0, 100};
    Place<BoxCollider>("turned", {0, 2, 0}, {0, 45, 0});
    Place<SphereCollider>("ball", {0, 4, 0})->Object()->SetLocalScale(2);
    Place<MeshCollider>("mesh", {0, 7, 0})->mesh = Mesh::Cube();
    Place<MeshCollider>("empty", {0, 8, 0});
    auto water = Place<BoxCollider>("water", {0, 9, 0});
    water->Object()->SetLayer(Layers::Water);
    auto off = Place<BoxCollider>("off", {0, 10, 0});
    off->Object()->SetActive(false);

    // The direction has length 3, yet the expected distances are in world units. At x = 0.6 the
    // ray passes beside the unit-wide mesh and water, which reach only to 0.5.
    Ray down{{0.6f, 20, 0}, {0, -3, 0}};
    List<std::string> names;
    for (auto& hit : Physics::RaycastAll(down))
        names.Add(hit.object->name + ToText(RoundHalfEven(hit.distance * 10) / 10));
    // Farthest first: the flat ground at y = 0 is 20 away and the turned box's top at 2.5 is 17.5
    // away. The ball has radius 1 after scaling, so at x = 0.6 its surface is sqrt(1 - 0.36) = 0.8
    // above its centre, at 4.8, which gives 15.2.
    EXPECT_EQ(Join(" ", names), "ground20 turned17.5 ball15.2");  // the corner of the turned box reaches out this far

    // Now the ray goes through every centre. Without the water layer the mesh is nearest, since
    // the collider without a mesh and the inactive box must not be hit.
    down.origin.x = 0;
    RayHit hit = Physics::Raycast(down, INFINITY, ~Layers::Mask(Layers::Water));
    EXPECT_EQ(hit.object->name, "mesh");
    EXPECT_NEAR(hit.point.y, 7.5f, 1e-4f);
    EXPECT_EQ(Physics::Raycast(down).object->name, "water");
    // Five units down from 20 ends at y = 15, above everything that is active.
    EXPECT_FALSE(Physics::Raycast(down, 5));
    EXPECT_FALSE(Physics::Raycast({{0, 20, 0}, Vector3::Up}));
    // From x = -5 the ball's surface at x = -1 is 4 away, and the normal points back towards the
    // ray's origin.
    hit = Physics::Raycast({{-5, 4, 0}, Vector3::Right});
    EXPECT_NEAR(hit.distance, 4, 1e-4f);
    EXPECT_EQ(hit.normal, Vector3::Left);
    EXPECT_EQ(hit.bounds, (Bounds{{0, 4, 0}, {1, 1, 1}}));
    // At y = 30 the water is behind the origin of the downward ray, so a stale position would
    // still be hit here.
    water->Object()->SetPosition({0, 30, 0});  // bounds follow
    EXPECT_EQ(Physics::Raycast(down).object->name, "mesh");
}

TEST_F(PhysicsTest, ContactsBeginStayAndEnd) {
    auto moving = Place<BoxCollider>("moving", {5, 0, 0});
    auto strip = Place<BoxCollider>("strip", {0, 0, 0});
    strip->isTrigger = true;
    auto listener = strip->Object()->Add<ContactListener>();
    std::string told;
    listener->OnTriggerEnter.Add([&](Ptr<Collider> other) { told += "+" + other->Object()->name; });
    listener->OnTriggerStay.Add([&](Ptr<Collider>) { told += "."; });
    listener->OnTriggerExit.Add([&](Ptr<Collider>) { told += "-"; });
    listener->OnContactEnter.Add([&](Ptr<Collider>) { told += "solid"; });
    // Unit boxes overlap while their centres are less than 1 apart: 5 is outside, 0.5 enters, 0.2
    // stays and 5 leaves. The strip is a trigger, so "solid" must never appear.
    for (float x : {5.0f, 0.5f, 0.2f, 5.0f}) {
        moving->Object()->SetPosition({x, 0, 0});
        App::Step(0.02f);
    }
    EXPECT_EQ(told, "+moving.-");
}

TEST_F(PhysicsTest, RectanglesEnterAndLeaveStrips) {
    auto strip = Place<RectTrigger>("strip", {0, 0, 0});
    auto item = Place<RectTrigger>("item", {100, 0, 0});
    strip->size = item->size = {20, 20};
    strip->listens = true;
    std::string told;
    strip->OnEnter.Add([&](Ptr<RectTrigger>) { told += "in "; });
    strip->OnExit.Add([&](Ptr<RectTrigger>) { told += "out "; });
    // Both are 20 wide, so they overlap while the centres are less than 20 apart. 15 enters, 5 is
    // still inside and raises nothing, 30 leaves.
    for (float x : {100.0f, 15.0f, 5.0f, 30.0f}) {
        item->Object()->SetPosition({x, 0, 0});
        App::Step();
    }
    EXPECT_EQ(told, "in out ");
}

// Sums the steps, 1 for a straight one and about 1.414 for a diagonal. An empty path and a path of
// one node both give 0.
static float WayOf(const List<Vector2Int>& path) {
    float way = 0;
    for (int i = 1; i < path.Count(); i++)
        way += std::hypot(float(path[i].x - path[i - 1].x), float(path[i].y - path[i - 1].y));
    return way;
}

TEST(GridPath, FindsTheShortestWays) {
    struct Case {
        std::vector<std::string> map;  // S start, E end, # blocked, X a blocked end
        float way;                     // 0: none
    };
    // In the third map the way is 1 + 1.414 + 1.414 + 1 = 4.828, so diagonals may brush past
    // blocked corners. The fifth shows that a blocked end can still be reached, by three diagonals
    // and one straight step. The last winds through both gaps with 17 straight steps and 4
    // diagonals.
    const Case cases[] = {
        {{"S...E"}, 4},
        {{"S....", "....E"}, 4.414f},
        {{"S#E", ".#.", "..."}, 4.828f},
        {{"S#", "#E"}, 1.414f},  // between two corners
        {{"S.#..", "..#.X", "....#"}, 5.243f},
        {{"S#E", "##.", "..."}, 0},
        {{"S.......", "#######.", "........", ".#######", ".......E"}, 22.657f},
    };
    for (auto& known : cases) {
        GridPath grid(int(known.map[0].size()), int(known.map.size()));
        Vector2Int start, end;
        for (int y = 0; y < grid.Height(); y++)
            for (int x = 0; x < grid.Width(); x++) {
                char c = known.map[size_t(y)][size_t(x)];
                if (c == 'S') start = {x, y};
                if (c == 'E' || c == 'X') end = {x, y};
                grid.SetWalkable(x, y, c != '#' && c != 'X');
            }
        auto path = grid.Find(start, end);
        EXPECT_NEAR(WayOf(path), known.way, 0.01f) << known.map[0];
        // A path that was found includes both its start and its end.
        EXPECT_TRUE(path.Empty() || (path.First() == start && path.Last() == end));
    }
    // Standing on the goal gives the one node, while an end outside the grid gives no path.
    EXPECT_EQ(GridPath(3, 3).Find({1, 1}, {1, 1}).Count(), 1);
    EXPECT_TRUE(GridPath(3, 3).Find({1, 1}, {3, 3}).Empty());
}

// Against a plain search that looks at every node.
TEST(GridPath, AgreesWithAPlainSearch) {
    // The fixed seed repeats the same 60 maps on each run, so a reported round can be looked at
    // again.
    Random random(5);
    for (int round = 0; round < 60; round++) {
        constexpr int size = 14;
        GridPath grid(size, size);
        for (int i = 0; i < 70; i++) {
            int x = random.Range(0, size);
            int y = random.Range(0, size);
            grid.SetWalkable(x, y, false);
        }
        // The start may have been blocked by the random draws.
        grid.SetWalkable(0, 0, true);
        // Shortest length known so far for each place, numbered y * 14 + x. Passes repeat until
        // none improves, and what stays infinite can't be reached.
        std::vector<float> ways(size * size, INFINITY);
        ways[0] = 0;
        for (bool changed = true; changed;) {
            changed = false;
            for (int place = 0; place < size * size; place++)
                for (int side = 0; side < 9; side++) {
                    // Sides 0 to 8 walk the surrounding 3 by 3 block, where 4 is the place itself
                    // and odd numbers are straight steps. Place 17 is (3, 1), and its side 5 is
                    // (4, 1).
                    int x = place % size + side % 3 - 1, y = place / size + side / 3 - 1;
                    if (side == 4 || !grid.IsWalkable(x, y)) continue;
                    float way = ways[size_t(place)] + (side % 2 ? 1 : std::sqrt(2.0f));
                    // The margin ignores gains that are only rounding. Unreached places carry
                    // infinity and so improve nothing.
                    if (way + 1e-3f >= ways[size_t(y * size + x)]) continue;
                    ways[size_t(y * size + x)] = way;
                    changed = true;
                }
        }
        for (Vector2Int end : {Vector2Int{13, 13}, Vector2Int{5, 9}, Vector2Int{12, 2}}) {
            // Find accepts a blocked end, but the plain search never enters one, so the two would
            // disagree.
            if (!grid.IsWalkable(end.x, end.y)) continue;
            float way = ways[size_t(end.y * size + end.x)];
            auto path = grid.Find({0, 0}, end);
            EXPECT_EQ(path.Empty(), std::isinf(way)) << round;
            if (!path.Empty()) {
                EXPECT_NEAR(WayOf(path), way, 0.01f) << round;
            }
        }
    }
}
