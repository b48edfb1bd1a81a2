/*
 * Checks cell outlines, hit points, stuns and selection on buildings placed in a test world.
 * Listeners write down what they hear through TestGround::Tell, and base.Told() hands back what
 * was told since it was last asked, so a comparison covers one stretch of actions and their order
 * too. Selection is held in static members of Environment, which outlive a single test.
 */
#include "game/world/objects/WorldObject.h"

#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/world/TestBase.h"
#include "game/world/defence/SpecialDefences.h"

TEST(WorldObject, WalksAroundItsFootprint) {
    TestBase base;
    // The numbers are indexes into Chunks(). For size 3 the outline goes 0, 1, 2, 5, 8 and back
    // over 7, 6, 3; the front ends at the far corner 8, and the blocked cells are those off the
    // front: 3, 4, 6, 7.
    struct {
        int size;
        List<int> outline, front, blocked;
    } cases[] = {
        {1, {0, 0}, {0, 0}, {}},
        {2, {0, 1, 3, 2}, {0, 1, 3}, {2}},
        {3, {0, 1, 2, 5, 8, 7, 6, 3}, {0, 1, 2, 5, 8}, {3, 4, 6, 7}},
        {4, {0, 1, 2, 3, 7, 11, 15, 14, 13, 12, 8, 4}, {0, 1, 2, 3, 7, 11, 15}, {4, 5, 6, 8, 9, 10, 12, 13, 14}}};
    for (auto& one : cases) {
        auto building = base.Place<Velmo::Building>(5 * one.size, 5, one.size);
        auto places = [&](const List<Ref<Chunk>>& chunks) {
            List<int> found;
            for (auto& chunk : chunks) found.Add(building->Chunks().IndexOf(chunk));
            return found;
        };
        EXPECT_EQ(places(building->OutlineChunks()), one.outline);
        EXPECT_EQ(places(building->FrontOutlineChunks()), one.front);
        EXPECT_EQ(places(building->PathfindingChunks()), one.blocked);
        EXPECT_TRUE(building->midChunk());
    }
    // A building that was made but not placed has no cells to walk around, so asking throws.
    EXPECT_THROW(base.Make<Velmo::Building>()->OutlineChunks(), Error);
}

TEST(WorldObject, TakesHitsAndHeals) {
    TestBase base;
    auto tower = base.Place<Velmo::Turret>(10, 10, 3);
    tower->Stats.Initialize(8, 40, 2, 10, 0, 1, "", 0);
    tower->Stats.DamageResistance = 25;
    tower->onEvent.AddListener([](const std::string& event, const Shared<DataObject>& data) {
        if (event == "HITPOINTS_CHANGED") TestGround::Tell("now " + ToText(data->Get<float>("hitpoints")));
        if (event == "HITPOINTS_REMOVED") TestGround::Tell("left " + ToText(data->Get<float>("damageTotal")));
        if (event == "HITPOINTS_EMPTY") TestGround::Tell("dead");
    });
    // A resistance of 25 percent turns 50 into 37.5, which leaves 2.5 of 40. The event's
    // damageTotal carries the percentage left, 2.5 / 40 = 6.25, and the result is false while the
    // object lives.
    EXPECT_FALSE(tower->RemoveHitpoints(50, false, nullptr, false, false, false));
    EXPECT_EQ(tower->Stats.Hitpoints, 2.5f);
    tower->AddHitpoints(100, nullptr, false);
    EXPECT_EQ(tower->Stats.Hitpoints, 40);
    tower->AddHitpoints(1, nullptr, false);
    // Healing announces the sum before the cap, 102.5, though 40 is stored; healing at full hit
    // points announces nothing.
    EXPECT_EQ(base.Told(), "left 6.25, now 2.5, now 102.5");
    tower->Die();
    tower->Die();
    EXPECT_EQ(base.Told(), "now 0, dead, now 0, dead");
    EXPECT_TRUE(tower->RemoveHitpoints(5, false, nullptr, false, false, false));

    auto power = base.Place<ElectricityTower>(20, 10, 1);
    power->Stats.MaxHitpoints = power->Stats.Hitpoints = 10;
    tower->linkedParent.Add(power);
    // The linked tower adds to range and damage (8 becomes 12) and lends its own 10 hit points to
    // the maximum of 40. Once it has none left, the damage bonus is gone.
    EXPECT_EQ(tower->GetRangeMin(), 4);
    EXPECT_EQ(tower->GetRangeMax(), 15);
    EXPECT_EQ(tower->GetDamage(), 12);
    EXPECT_EQ(tower->ActualMaxHitpoints(), 50);
    power->Stats.Hitpoints = 0;
    EXPECT_EQ(tower->GetDamage(), 8);
}

TEST(WorldObject, IsStunnedForAWhile) {
    TestBase base;
    auto tower = base.Place<Velmo::Turret>(10, 10, 3);
    tower->Debuffs.Add({.Type = DebuffEnum::Stun, .Expire = Time::Now() + 1});
    App::StepFor(0.5f);
    EXPECT_FALSE(tower->localActive);
    App::StepFor(1);
    EXPECT_TRUE(tower->localActive);
    EXPECT_TRUE(tower->Debuffs.Empty());
}

TEST(Environment, TellsItsSelection) {
    TestBase base;
    using Velmo::Environment;
    auto house = base.Place<Velmo::Building>(10, 10, 3), mill = base.Place<Velmo::Building>(20, 10, 3);
    house->Object()->name = "house";
    mill->Object()->name = "mill";
    int heard = Environment::onSelected.AddListener([](auto one) { TestGround::Tell("+" + one->Object()->name); });
    int left = Environment::onDeselecting.AddListener(
        [](auto one) { TestGround::Tell(one ? "-" + one->Object()->name : "-nothing"); });
    house->Select(true);
    mill->Select(true);
    EXPECT_EQ(Environment::selected(), mill);
    Environment::Deselect(house, false);
    EXPECT_EQ(base.Told(), "+house, -house, +mill, -mill") << "whoever is named: the selected one goes";
    Environment::Deselect(false);
    // With nothing selected, false stays silent while true still calls the listeners, with null.
    Environment::Deselect(house, true);
    EXPECT_EQ(base.Told(), "-nothing");

    Environment::waitForSelect = true;
    Environment::waitForSelectBuilding = mill;
    mill->importData = New<EnvironmentImportData>();
    house->SetUniqueIdentifier("h1");
    house->Select(true);
    EXPECT_EQ(mill->importData->linkedBuildingId, "h1");
    EXPECT_FALSE(Environment::IsSelected());
    house->Select(true);
    EXPECT_TRUE(house->isSelected()) << "linking takes one touch";
    // The listeners hang on static events and would go on hearing later tests.
    Environment::onSelected.RemoveListener(heard);
    Environment::onDeselecting.RemoveListener(left);
}
