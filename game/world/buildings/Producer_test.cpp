/*
 * Checks the arithmetic of storages and producers on a small home world: paying, filling, server
 * updates, room during construction and production over time. The tests set their own capacities
 * and rates, so the expected numbers follow from the test itself. Time passes through the home's
 * Wait, and server messages come in through its Push.
 */
#include "game/world/buildings/Producer.h"

#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/util/ValueContainer.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/buildings/Headquarters.h"

// Further storages for gold, with so much room and so much in them.
static Ptr<Velmo::Storage> Storage(TestHome& home, int id, int capacity, int amount) {
    BuildingDataJson record;
    record.id = 5200;
    record.uniqueId = ToText(id);
    // Each id moves the place by 5, so the three storages stand at 146, 151 and 156.
    record.position = 3 * 46 + 3 + 5 * id;
    if (!home.Build(record).isSuccesfull) throw Error("no storage");
    auto storage = As<Velmo::Storage>(home.world->GetEnvironment(record.uniqueId));
    // The capacity must be set before the amount, since SetCapacity cuts the amount to what the
    // building can hold.
    storage->levelData()->capacity = capacity;
    storage->SetCapacity(amount);
    return storage;
}

TEST(Storages, PayAndFillInTheirOrder) {
    TestHome home;
    // The home's own gold storage would join the totals, so it goes first. Then 3 times 400 is all
    // the room there is.
    home.Find(5200)->RemoveInstantly();
    auto first = Storage(home, 1, 400, 100), second = Storage(home, 2, 400, 100), third = Storage(home, 3, 400, 10);
    auto headquarters = As<Velmo::Headquarters>(home.Find(5000));
    headquarters->overflowCash = 150;
    auto amounts = [&] { return List<int64_t>{first->capacity(), second->capacity(), third->capacity()}; };

    EXPECT_TRUE(Storages::Remove(ResourceType::Cash, 100));
    EXPECT_EQ(headquarters->overflowCash, 50);
    EXPECT_EQ(amounts(), (List<int64_t>{100, 100, 10}));
    // The overflow pays first: 50 of the 110 come from headquarters and 60 from the storages,
    // which go from 210 to 150.
    EXPECT_TRUE(Storages::Remove(ResourceType::Cash, 110));
    EXPECT_EQ(headquarters->overflowCash, 0);
    EXPECT_EQ(Storages::TotalCapacity(ResourceType::Cash), 150) << "all of the price is paid";
    EXPECT_FALSE(Storages::Remove(ResourceType::Cash, 151));
    // With 150 stored, 700 more make 850: two full storages and 50 in the third. That leaves room
    // for 350, so of the next 1000 there remain 650.
    int64_t amount = 700;
    EXPECT_TRUE(Storages::Add(ResourceType::Cash, amount));
    EXPECT_EQ(first->capacity(), 400);
    EXPECT_EQ(second->capacity(), 400);
    amount = 1000;
    EXPECT_FALSE(Storages::Add(ResourceType::Cash, amount));
    EXPECT_EQ(amount, 650);

    first->SetCapacity(-5);
    EXPECT_EQ(first->capacity(), 0);
    home.world->GetResourceContainer(ResourceType::Gold)->SetCurrent(5);
    // An unknown id is skipped and the next building still gets its 77. The message has no gold,
    // so the 5 set above must survive.
    home.Push("ResourcesUpdate", Json::Parse(R"({"totalHoney": 640, "headquarters": {"honey": 30, "flowers": 2},
        "buildings": [{"uniqueId": "nobody", "capacity": 1}, {"uniqueId": "1", "capacity": 77}]})"));
    home.Wait();
    EXPECT_EQ(first->capacity(), 77);
    EXPECT_EQ(headquarters->overflowCash, 30);
    auto cash = home.world->GetResourceContainer(ResourceType::Cash);
    // The total is taken as sent, although the storages now hold 77, 400 and 400.
    EXPECT_EQ(cash->current(), 640);
    EXPECT_EQ(cash->maximum(), 1200);
    EXPECT_EQ(home.world->rubyContainer.current(), 5);
    EXPECT_THROW(home.world->GetResourceContainer(ResourceType::Star), Error);
}

TEST(Storages, HaveRoomOnceTheyStand) {
    TestHome home;
    auto cash = home.world->GetResourceContainer(ResourceType::Cash);
    int64_t before = cash->maximum();
    auto storage = home.Build(5200);
    auto roomNow = [&] {
        // Any new total makes the maximum be counted again, which is what this test reads.
        home.Push("ResourcesUpdate", Json::Object("totalHoney", 5));
        home.Wait(1);
        return cash->maximum();
    };
    storage->IsBuilt = false;
    EXPECT_EQ(roomNow(), before) << "the player still looks for its place";
    storage->IsBuilt = true;
    storage->StartProcess(3, 3, storage, "w1", "CREATE");
    EXPECT_EQ(roomNow(), before);
    home.Wait(3);
    EXPECT_EQ(cash->maximum(), before + storage->levelData()->capacity);
}

TEST(Producer, FillsWithTime) {
    TestHome home;
    auto mill = As<Velmo::Producer>(home.Find(5201));
    // 36000 an hour is 10 a second: about 20 after two seconds, with 30 still to go and so about 3
    // seconds left. Nine seconds more would pass 50, and the building must stop there.
    mill->levelData()->productionRate = 36000;
    mill->levelData()->capacity = 50;
    mill->SetProduce(false);
    mill->SetCapacity(0);
    home.Wait(1);
    EXPECT_EQ(mill->capacity(), 0) << "it is switched off";
    mill->SetProduce(true);
    home.Wait(2);
    EXPECT_NEAR(mill->capacity(), 20, 2);
    EXPECT_NEAR(mill->OnGetTimeTillFull(), 3, 1);
    home.Wait(9);
    EXPECT_TRUE(mill->isFull());
    EXPECT_EQ(mill->capacity(), 50);
    int64_t amount = 0;
    Json list = Producers::GetProducersJson(ResourceType::Cash, amount);
    EXPECT_EQ(list[0]["objectId"].Text(), mill->hashId());
    EXPECT_EQ(amount, 50);
}
