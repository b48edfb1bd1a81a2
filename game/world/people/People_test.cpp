/*
 * Runs the villagers and the hut's builders in a whole test home and checks them by where they
 * stand after some time. Walking is partly random, so the villagers are polled second by second
 * instead of being expected at an exact place.
 */
#include "game/army/ProcessesManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/world/TestHome.h"
#include "game/world/people/Citizen.h"
#include "game/world/people/EngineerHut.h"

TEST(Citizens, LiveOnTheBase) {
    TestHome home;
    auto citizens = home.hub->citizensManager;
    auto count = [&] { return citizens->Object()->GetAllBelow<Citizen>().Count(); };
    EXPECT_EQ(count(), 7) << "a man, a woman, and five more";
    // A second call must not add anyone, as the world is already filled.
    citizens->SpawnCitizens();
    EXPECT_EQ(count(), 7);
    List<Vector3> starts;
    auto people = citizens->Object()->GetAllBelow<Citizen>();
    for (auto* citizen : people) starts.Add(citizen->Object()->Position());
    auto someoneWalked = [&] {  // some rest for a while
        for (int i = 0; i < people.Count(); i++)
            if (Distance(people[i]->Object()->Position(), starts[i]) > 0.1f) return true;
        return false;
    };
    // Ends with the first villager who has moved by more than 0.1, and gives up after 20 seconds.
    for (int i = 0; i < 20 && !someoneWalked(); i++) home.Wait(1);
    EXPECT_TRUE(someoneWalked());
    Vector3 place = people[0]->Object()->Position();
    // Start and target are the same, so there is no way to walk.
    people[0]->Spawn(place, place);
    for (int i = 0; i < 10 && Distance(people[0]->Object()->Position(), place) < 0.1f; i++) home.Wait(1);
    EXPECT_GT(Distance(people[0]->Object()->Position(), place), 0.1f) << "who found no way looks for another one";
    citizens->RemoveCitizens();
    EXPECT_EQ(count(), 0);
}

TEST(EngineerHut, SendsItsBuilders) {
    TestHome home;
    auto hut = home.world->GetBuilding<EngineerHut>();
    hut->CheckAndCreateEnoughWorkers(true);
    ASSERT_EQ(hut->workers.Count(), Player::Current()->TotalWorkers());
    auto builder = hut->workers[0];
    auto mill = home.Find(5201);
    mill->StartProcess(100, 100, mill, "w1", "UPGRADE");
    // The first idle builder in the list is taken, which is why workers[0] is the one to look at.
    EXPECT_EQ(builder->CurrentProcess(), "w1");
    home.Wait(20);
    EXPECT_LT(Distance(builder->Object()->Position(), mill->Object()->Position()), 5);
    Managers::Processes()->RemoveProcessByID("w1");
    EXPECT_TRUE(builder->IsFreeAgent());
    // It is free at once, though it still has to walk back.
    EXPECT_TRUE(builder->WalkingToBase());
}
