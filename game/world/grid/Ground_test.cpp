#include "game/world/TestBase.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/TilemapTexture.h"

using Shape = ChunkZoning::Shape;

static Ptr<ChunkZoning> ZoneOf(TestBase& base) {
    auto zone = base.world->Object()->Add<ChunkZoning>();
    zone->_world = base.world;
    return zone;
}
static std::string Outline(TestBase& base, Ptr<ChunkZoning> zone, int h, int v, int rows, int length) {
    std::string drawn;
    for (int i = 0; i < rows; i++, drawn += "\n")
        for (int j = 0; j < length; j++) {
            auto cell = base.world->GetChunk(h + i, v + j);
            auto piece = zone->PieceFor(cell);
            const char* signs[] = {" ", "-|_!", "7Jrl", "abcd", "xyxy"};
            drawn += zone->Contains(cell) ? signs[int(piece.shape)][piece.angle / 90] : '.';
        }
    return drawn;
}

TEST(ChunkZoning, SurroundsWhatStands) {
    TestBase base;
    auto zone = ZoneOf(base);
    base.Place<Velmo::Building>(10, 10, 3);
    zone->Refresh(false);
    EXPECT_EQ(Outline(base, zone, 9, 9, 5, 5),
              "7---J\n"
              "!   |\n"
              "!   |\n"
              "!   |\n"
              "l___r\n");
    base.Place<Velmo::Building>(13, 13, 3);
    zone->Refresh(false);
    EXPECT_EQ(Outline(base, zone, 9, 9, 8, 8),
              "7---J...\n"
              "!   |...\n"
              "!   |...\n"
              "!   d--J\n"
              "l__b   |\n"
              "...!   |\n"
              "...!   |\n"
              "...l___r\n");
    EXPECT_FALSE(zone->Contains(base.world->GetChunk(20, 20)));
}

// Shades, and where things stand, are told by the hub's world; without one all is free.
TEST(TilemapTexture, FollowsTheGrid) {
    TestBase base;
    auto ground = SceneObject::MakeWith<TilemapTexture>("Ground");
    App::Step();
    auto texel = [&](int x, int y) { return &ground->pixelBytes[4 * (x + 256 * y)]; };
    ground->useBlur = false;
    for (int i = 0; i < 300; i++) ground->ComputeTexels();
    EXPECT_GE(texel(5, 100)[3], 213) << "beyond the map";
    EXPECT_GE(texel(100, 100)[1], 213) << "free ground";
    EXPECT_EQ(texel(100, 100)[2], 0);
    double end = ground->targetTime;
    ground->StartTileMapAnimate(5);
    ground->StartTileMapAnimate(0);
    EXPECT_GT(ground->targetTime, end + 4) << "the later end holds";
    ground->ForceIgnoreUpdate(true);
    ground->StartTileMapAnimate(50);
    EXPECT_LT(ground->targetTime, end + 20);
}
