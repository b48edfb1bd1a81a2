/*
 * Checks the spawner on a small house built by the fixture, counting filled spots after spawning,
 * saving and rebuilding. One test runs without rules and follows an arrangement through being
 * kept, cleared and restored; the other gives a rule that the table can't satisfy.
 */
#include "game/world/objects/DecorationSpawner.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"

using namespace Velmo;

// Two spots for plants and one for rocks, and a plant for the first group only.
class DecoratedHouse : public TestGround {
public:
    DecoratedHouse() : spawner(SceneObject::MakeWith<DecorationSpawner>("House")) {
        spawner->biome = Biome::Tropical;
        spawner->decorationTable = engine::Asset::Create<DecorationTable>();
        auto plant = New<Decoration>();
        plant->prefab = SceneObject::Make("plant");
        plant->biome = Biome::Tropical;
        plant->category = Category::Plant;
        // Holds a space to be dropped and a weight that can't be read, so only "wall" with 2
        // remains.
        plant->groups = "wall: 2, broken:x";
        spawner->decorationTable->decorations.Add(plant);
        for (int i = 0; i < 3; i++) {
            auto spot = SceneObject::MakeWith<DecorationLocation>("Spot", spawner->Object());
            // Spots stand 3 apart, so a position near one of them doesn't rule out its neighbours.
            spot->Object()->SetLocalPosition({3.0f * i, 0, 0});
            spot->AllowedCategories = i < 2 ? Category::Plant : Category::Rocks;
            // Yields a plant spot in "wall", a plant spot in "broken" and a rock spot in "broken";
            // the plant suits the first alone.
            spot->Group = i == 0 ? "wall" : "broken";
        }
        // Has to come after the loop, since it collects the spots that exist at that moment.
        spawner->RebuildLocationList();
    }
    int Placed() const { return spawner->GetDecorationsPosition().Count(); }
    Ptr<DecorationSpawner> spawner;
};

TEST(DecorationSpawner, FillsFittingSpots) {
    DecoratedHouse house;
    auto spawner = house.spawner;
    spawner->SpawnDecorations({}, false);
    EXPECT_EQ(house.Placed(), 1);
    spawner->SpawnDecorations({{0, 0, 0.5f}}, true);
    EXPECT_EQ(house.Placed(), 1) << "it is filled already";
    // Saved before the next spawn, which replaces the record.
    spawner->BuildDecorationsState();
    spawner->SpawnDecorations({{0, 0, 0.5f}}, false);
    EXPECT_EQ(house.Placed(), 0) << "a neighbour's piece is too close";
    // Uses the first saved text, as loadStateIndex is still 0, and pays no heed to the neighbour's
    // position.
    spawner->RebuildDecorationsContext();
    EXPECT_EQ(house.Placed(), 1);
}

TEST(DecorationSpawner, GivesUpWhereNothingFits) {
    DecoratedHouse house;
    house.spawner->spawnRuleTable = engine::Asset::Create<DecorationSpawnRuleTable>();
    auto rule = New<DecorationSpawnRule>();
    // Equal limits make the wanted number certain, so the test doesn't depend on chance.
    rule->MinSpawn = rule->MaxSpawn = 2;
    rule->Category = Category::Rocks;
    house.spawner->spawnRuleTable->spawnRules.Add(rule);
    house.spawner->SpawnDecorations({}, false);
    EXPECT_EQ(house.Placed(), 0);
    // The rock spot is free and allowed, but the table has no rocks, so the attempts run out and
    // the rule is listed once, not once per missing piece.
    EXPECT_EQ(house.spawner->ImpossibleRules.Count(), 1);
}
