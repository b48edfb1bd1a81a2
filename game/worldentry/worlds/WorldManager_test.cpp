/*
 * Loads land through a WorldManager built by hand and checks what is left in the scene. It goes
 * through the load that starts by itself, two loads that overlap, and one that finds no land. Time
 * is stepped by the test, so a check right after a call sees the state before the load has ended.
 */
#include "game/worldentry/worlds/WorldManager.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/combat/sim/records/WorldSettingsData.h"

TEST(WorldManager, LoadsTheLandThatWasWantedLast) {
    TestGround ground;
    auto manager = SceneObject::MakeWith<WorldManager>("Worlds");
    manager->worldHolder = SceneObject::Make("Land", manager->Object());
    App::StepFor(0.5f);
    ASSERT_TRUE(manager->IsLoaded);
    EXPECT_EQ(manager->CurrWorldBiome, ELandBiome::TROPICAL);
    EXPECT_EQ(manager->worldHolder->ChildCount(), 2);
    EXPECT_TRUE(manager->Object()->FindChild("Prefab_LandPlots"));

    auto load = [&](ELandBiome biome, ELandRarity rarity) {
        manager->StartRoutine(
            manager->LoadLandByRarity(biome, rarity, false, TestGround::Teller("done"), TestGround::Teller("none")));
    };
    // The second load starts while the first is under way. A single "done" and a child count of 2
    // show that the snow land neither reported nor stayed beside the desert.
    load(ELandBiome::SNOW, ELandRarity::COMMON);
    EXPECT_FALSE(manager->IsLoaded);
    load(ELandBiome::DESERT, ELandRarity::RARE);
    App::StepFor(0.5f);
    EXPECT_EQ(TestGround::Told(), "done");
    EXPECT_EQ(manager->CurrWorldBiome, ELandBiome::DESERT);
    EXPECT_EQ(manager->worldHolder->ChildCount(), 2);

    // A land that isn't there leaves the old one, and nobody waits for ever.
    load(ELandBiome::Unknow, ELandRarity::RARE);
    App::StepFor(0.5f);
    EXPECT_EQ(TestGround::Told(), "none");
    EXPECT_TRUE(manager->IsLoaded);
    EXPECT_EQ(manager->CurrWorldBiome, ELandBiome::DESERT);
    EXPECT_EQ(manager->worldHolder->ChildCount(), 2);
}
