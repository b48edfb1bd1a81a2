/*
 * Plays out short scenes in a TestHome, a world with a server behind it, and checks how buildings,
 * obstacles and the building generator come out of them. A test starts a process or places
 * something, lets time pass with Wait, then looks at the objects, at the words gathered by
 * TestGround::Tell, and at the requests sent. Told hands over what has gathered and starts empty
 * again, while Asked gives the latest request of that name. A map position is a single number,
 * horizontal times 46 plus vertical.
 */
#include "game/world/objects/Building.h"

#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/RaidContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/Producer.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

// Three upgrades in a row on one building: the first runs out by itself, the second is pushed past
// its end and waits for a touch, the third is cancelled.
TEST(Building, GrowsWhenItsTimeIsUp) {
    TestHome home;
    auto mill = home.Find(5201);
    mill->onEvent.AddListener([](const std::string& event, const Shared<DataObject>& data) {
        if (event == "PROGRESS_SECONDS_CHANGED") TestGround::Tell(ToText(data->Get<int>("seconds")));
        if (event == "BUILDING_UPGRADE_FINISHED") TestGround::Tell("finished");
    });
    As<Velmo::Producer>(mill)->SetProduce(true);
    // Drops whatever was told before the process started, so the comparison below sees the
    // countdown alone.
    home.Told();
    mill->StartProcess(3, 3, mill, "w77", "UPGRADE");
    EXPECT_TRUE(mill->builderProcessActive());
    EXPECT_FALSE(As<Velmo::Producer>(mill)->produce());
    EXPECT_FALSE(mill->Upgrade(true)) << "one thing at a time";
    home.Wait(4);
    // The first frame already takes a little off the 3 seconds, so 3 itself is not reported: 2.9
    // is cut to 2, and the step just below zero still counts as 0.
    EXPECT_EQ(home.Told(), "2, 1, 0, finished");
    EXPECT_EQ(mill->level(), 2);
    EXPECT_TRUE(As<Velmo::Producer>(mill)->produce());
    EXPECT_EQ(home.Asked("MarkProcessAsSeen")["process_id"].Text(), "w77");

    mill->StartProcess(100, 100, mill, "w78", "UPGRADE");
    // Starting a process turns instant claiming on, so it can be switched off only after
    // StartProcess.
    mill->upgradeProcess->ToggleInstantClaim(false);
    // 100 - 500 leaves -400. The next frame takes off a fraction more, which is cut back to -400,
    // reported once, and the upgrade ends in that same frame.
    mill->upgradeProcess->SetTimeManual(500);
    home.Wait(0.1f);
    EXPECT_EQ(mill->level(), 3);
    EXPECT_EQ(home.Told(), "-400, finished");
    EXPECT_TRUE(mill->ClaimableUpgradePending);
    // The level has risen already; what the touch takes is the finished construction, and only
    // then is the server told about w78.
    mill->Select(true);
    EXPECT_FALSE(mill->isSelected()) << "the touch took what was ready";
    EXPECT_FALSE(mill->ClaimableUpgradePending);
    home.Wait();
    EXPECT_EQ(home.Asked("MarkProcessAsSeen")["process_id"].Text(), "w78");

    mill->StartProcess(100, 100, mill, "w79", "UPGRADE");
    // Starting the upgrade stopped production, so cancelling has to bring it back as finishing
    // does.
    mill->CancelUpgrade();
    EXPECT_TRUE(As<Velmo::Producer>(mill)->produce());
}

TEST(Building, IsUpgradedByTheServer) {
    TestHome home;
    // The gold is granted on the server's side, and the wait lets it reach the game before the
    // upgrades are tried.
    home.Server().Run([&] { Purse::Grant(home.Server().FindPlayer(Player::Current()->id), ResourceType::Gold, 1000); });
    home.Wait();
    auto mill = home.Find(5201), headquarters = home.Find(5000);
    EXPECT_FALSE(mill->Upgrade(true)) << "it wants a better headquarters first";
    EXPECT_TRUE(headquarters->Upgrade(true));
    EXPECT_FALSE(headquarters->Upgrade(true)) << "the first request isn't answered yet";
    home.Wait(1);
    EXPECT_EQ(headquarters->level(), 2);
    EXPECT_TRUE(mill->Upgrade(true));
    home.Wait(1);
    EXPECT_EQ(mill->level(), 2);
}

TEST(Building, GoesWhenItsConstructionIsCancelled) {
    TestHome home;
    // Held as a Ref because it turns false once the building is gone, which is checked at the end.
    Ref<Velmo::Building> laboratory = home.Find(5500);
    laboratory->StartProcess(100, 100, laboratory, "w1", "UPGRADE");
    // Cancelling an upgrade leaves the building at its old level. The second call finds no process
    // and returns false.
    EXPECT_TRUE(laboratory->CancelUpgrade());
    EXPECT_FALSE(laboratory->CancelUpgrade());
    EXPECT_EQ(laboratory->level(), 1);
    // With "CREATE" there is no earlier level to fall back to, so cancelling this process removes
    // the building itself.
    laboratory->StartProcess(100, 100, laboratory, "w2", "CREATE");
    auto model = laboratory->renderer()->content();
    home.Wait(1.2f);
    EXPECT_TRUE(model->IsActive());
    EXPECT_LT(model->LocalScale().y, 0.5f) << "it rises between the poles";
    // Taken before the cancel, since the building can't be asked for its chunk afterwards.
    auto root = laboratory->rootChunk();
    laboratory->CancelUpgrade();
    home.Wait();
    EXPECT_FALSE(laboratory);
    EXPECT_FALSE(root->containsEnvironment());
    EXPECT_FALSE(home.Find(5500));
}

TEST(Building, KeepsItsShapeWhenItIsTappedWhileItJumps) {
    TestHome home;
    auto laboratory = home.Find(5500);
    // The process lasts 1 second and the wait 1.2, so the tap below falls into the jump that
    // follows the end. The ASSERT makes sure of that, as the test would prove nothing on a model
    // at rest.
    laboratory->StartProcess(1, 1, laboratory, "w1", "CREATE");
    home.Wait(1.2f);
    auto model = laboratory->renderer()->content();
    ASSERT_NE(model->LocalScale(), Vector3::One) << "it is glad to be ready";
    laboratory->Select(true);
    home.Wait(1);
    Velmo::Environment::Deselect(false);
    EXPECT_EQ(model->LocalScale(), Vector3::One);
}

TEST(Building, TellsTheServerWhereItGoes) {
    TestHome home;
    auto laboratory = home.Find(5500);
    // 3 * 46 + 3 is 141, the chunk at 3, 3.
    EXPECT_TRUE(home.world->Place(laboratory, 3 * 46 + 3, true));
    EXPECT_EQ(home.Asked("MoveBuilding")["object_id"].Text(), laboratory->hashId());
    EXPECT_EQ(home.Asked("MoveBuilding")["position"].Int(), 3 * 46 + 3);
    // Without isSynced the move sends nothing, so the latest request still names 141 and not 142.
    laboratory->importData->isSynced = false;
    home.world->Place(laboratory, 3 * 46 + 4, true);
    EXPECT_EQ(home.Asked("MoveBuilding")["position"].Int(), 3 * 46 + 3) << "the server doesn't know it";
}

TEST(Obstacle, IsClearedAway) {
    TestHome home;
    BuildingDataJson record;
    record.id = 6100;
    record.uniqueId = "rock";
    record.position = 3 * 46 + 3;
    EXPECT_TRUE(home.Build(record).isSuccesfull);
    Ref<Obstacle> rock = As<Obstacle>(home.world->GetEnvironment("rock"));
    // The end date is in milliseconds, 2.9 seconds ahead. A process takes whole seconds, so it
    // starts with 2, and the wait of 2.5 below is enough.
    auto answer =
        HandledNetworkResponse(Json::Object("process_id", "w5", "endDate", TimeHelper::GameTimestamp() + 2900));
    rock->OnRemoveResponse(answer);
    // The same answer a second time must not occupy another builder, which the "1/2" below
    // confirms.
    rock->OnRemoveResponse(answer);
    EXPECT_TRUE(rock->removeProcessActive());
    EXPECT_EQ(rock->removeProcess->secondsLeft(), 2);
    auto says = [&] {
        std::string all;
        for (auto* label : home.Find(5001)->AmountIndicator()->Object()->GetAllBelow<Label>()) all += label->Text();
        return all;
    };
    EXPECT_EQ(says(), "1/2") << "a builder is on his way";
    // Another building is selected while the rock goes. The end of a process clears the selection
    // only if it is its own.
    home.Find(5500)->Select(false);
    home.Wait(2.5f);
    EXPECT_TRUE(home.Find(5500)->isSelected()) << "the player is busy with something else";
    EXPECT_EQ(says(), "2/2");
    EXPECT_FALSE(rock);
    EXPECT_FALSE(home.world->GetChunk(3, 3)->containsEnvironment());
    // A removal ends without a claim request, unlike an upgrade.
    EXPECT_TRUE(home.Asked("MarkProcessAsSeen").IsNone());
}

TEST(Obstacle, GoesThoughTheGameBeganAnewMeanwhile) {
    TestHome home;
    home.Wait(3);
    auto found = home.world->environments().Find([](auto& one) { return As<Obstacle>(one) != nullptr; });
    ASSERT_TRUE(found);
    auto tree = As<Obstacle>(*found);
    // The id is copied because the tree belongs to the world that Restart replaces; the new world
    // is then searched by id.
    std::string id = tree->hashId();
    ASSERT_TRUE(tree->RemoveObstacle(tree->RemovePrice(), tree->RemoveResource()));
    home.Wait(0.5f);
    home.Restart();
    home.Wait(12);
    EXPECT_FALSE(home.hub->PrimaryWorld()->GetEnvironment(id));
    home.Server().Run([&] {
        auto& left = home.Server().FindPlayer(home.PlayerId()).Get<HomeState>().obstacles;
        EXPECT_FALSE(left.Any([&](auto& obstacle) { return obstacle.uniqueId == id; })) << "it has given its reward";
    });
}

TEST(BuildingGenerator, PutsRecordsWhereTheyWereSaved) {
    TestHome home;
    BuildingDataJson record;
    record.id = 5201;
    record.uniqueId = "test";
    record.useAxis = true;
    record.horizontal = 3;
    record.vertical = 12;
    // Build writes into the record: useAxis makes the position 3 * 46 + 12 = 150, the level
    // becomes 1, and the unique id is replaced.
    EXPECT_TRUE(home.Build(record).isSuccesfull);
    EXPECT_EQ(record.position, 150);
    EXPECT_EQ(record.level, 1);
    auto first = home.world->GetChunk(150)->environment();
    EXPECT_EQ(first->hashId(), record.uniqueId);
    EXPECT_NE(record.uniqueId, "test");

    // The same cells again: it waits, and then finds a place near the middle.
    record.uniqueId = "late";
    EXPECT_TRUE(home.Build(record).isSuccesfull);
    // Build reports success for the taken cells too, but the building waits in UnbuiltStuff until
    // BuildWhatCouldOfNotBeenBuilt places it and sends its new position.
    Ref<Velmo::Building> late = BuildingGenerator::UnbuiltStuff.Last();
    BuildingGenerator::BuildWhatCouldOfNotBeenBuilt();
    EXPECT_TRUE(late->isPlaced());
    EXPECT_EQ(home.Asked("MoveBuilding")["object_id"].Text(), "late");
    record.id = 39998;
    EXPECT_FALSE(home.Build(record).isSuccesfull);

    auto saved = home.world->ConvertBuildingsToData({As<Velmo::Building>(first)});
    EXPECT_EQ(saved[0].horizontal, 3);
    EXPECT_EQ(saved[0].position, 150);
    EXPECT_TRUE(saved[0].useAxis);
    home.world->SaveWorld("last", true, false, false);
    // Saving again under the same name must replace the entry, hence the count of 1.
    home.world->SaveWorld("last", true, false, false);
    EXPECT_EQ(Database::Raids()->SavedProgress.Count(), 1);
    auto village = FromJson<VillageBaseJson>(Json::Parse(Database::Raids()->LoadById("last", false)));
    EXPECT_EQ(village.buildings.Count(), home.world->Buildings().Count());
}
