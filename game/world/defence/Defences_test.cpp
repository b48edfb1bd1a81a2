/*
 * Checks how defences pick targets, how traps fire, how walls join and what happens when the
 * player switches a state. AttackedBase places defences and troops by cell and moves the troops by
 * hand, so the distances are exact, and the tests step the combat through OnUpdateCombatExternal.
 * Tests that need the database, models or timers use TestHome and let time pass with Wait. Told
 * gives the events reported since it was last read.
 */
#include "game/characters/scene/Character.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/CharacterData.h"
#include "game/layout/WorldBuilder.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/world/TestBase.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/defence/Traps.h"

// A base with attackers, who stand where a test puts them.
class AttackedBase : public TestBase {
public:
    Ptr<Character> Enemy(int h, int v, MovementType movement = MovementType::Ground, int capacity = 1) {
        auto data = engine::Asset::Create<CharacterData>();
        data->_movementType = movement;
        data->unitCapacity = capacity;
        kinds.Add(data);
        auto enemy = SceneObject::MakeWith<Character>("Enemy");
        enemy->charData = data;
        enemy->Stats.Hitpoints = enemy->Stats.MaxHitpoints = 10;
        enemy->_teamType = TeamType::Enemy;
        world->AddObject(enemy, world->GetChunk(h, v)->localPosition());
        Move(enemy, h, v);
        return enemy;
    }
    void Move(Ptr<Character> enemy, int h, int v) {
        // The new cell is set before either list is touched, so both calls find the enemy already
        // at its goal. A fresh enemy has no old cell to leave.
        Ref<Chunk> left = enemy->locationChunk;
        enemy->locationChunk = world->GetChunk(h, v);
        enemy->Object()->SetLocalPosition(enemy->locationChunk->localPosition());
        if (left) left->RemoveCharacter(enemy);
        enemy->locationChunk->AddCharacter(enemy);
    }
    template <class T, class Data = BuildingData>
    Ptr<T> Defence(int h, int v, float rangeMin, float rangeMax) {
        auto defence = Place<T, Data>(h, v);
        defence->Stats.Hitpoints = defence->Stats.MaxHitpoints = 100;
        defence->Stats.RangeMin = rangeMin;
        defence->Stats.RangeMax = rangeMax;
        // The range was set after placing, so the cells to watch have to be worked out again.
        defence->OnUpdateTargetChunks();
        return defence;
    }
    List<Ref<CharacterData>> kinds;
};

TEST(Defences, TakeTheClosestEnemyInRange) {
    AttackedBase base;
    auto tower = base.Defence<DefenseBuilding>(20, 20, 1, 5);
    tower->buildingData->_defenseType = AttackType::Ground;
    tower->onEvent.AddListener([](const std::string& event, const Shared<DataObject>&) {
        if (StartsWith(event, "DEFENSE_BUILDING_")) TestGround::Tell(event.substr(17));
    });
    // The flier is nearest, one cell away, yet the tower aims at the ground only. The far troop
    // stands at exactly 5, the end of the range, and arrives before the near one, so the order of
    // arrival can't explain the choice.
    base.Enemy(20, 21, MovementType::Air);
    auto far = base.Enemy(20, 25), near = base.Enemy(20, 22);
    // Read only to empty the record before the next step.
    base.Told();
    tower->OnUpdateCombatExternal();
    EXPECT_EQ(tower->targetCount(), 2) << "the end of the range counts, fliers don't";
    EXPECT_EQ(tower->attackTarget(), near);
    base.Told();

    base.Move(near, 21, 22);
    EXPECT_EQ(base.Told(), "") << "a step inside its surroundings";
    base.Enemy(20, 21);
    tower->OnUpdateCombatExternal();
    EXPECT_EQ(tower->attackTarget(), near) << "a closer one doesn't distract it";
    base.Told();
    base.Move(near, 40, 40);
    EXPECT_EQ(base.Told(), "ATTACK_TARGET_EXIT, WATCH_TARGET_EXIT");
    EXPECT_NE(tower->attackTarget(), near);
    tower->Remove(far);
    EXPECT_FALSE(tower->watchlist().Contains(far));
}

TEST(Traps, GoOffOnce) {
    AttackedBase base;
    auto trap = base.Defence<MiniNuke, TrapData>(20, 20, 0, 4);
    // The range of 4 takes in the troop from the start, but the trap fires at 2: a distance of 3
    // leaves it armed, 2 sets it off.
    trap->data()->_triggerRadius = 2;
    trap->_teamType = TeamType::Enemy;
    auto enemy = base.Enemy(20, 23);
    enemy->_teamType = TeamType::Friendly;
    trap->OnUpdateCombatExternal();
    EXPECT_TRUE(trap->isArmed()) << "near, but not near enough";
    base.Move(enemy, 20, 22);
    trap->OnUpdateCombatExternal();
    EXPECT_TRUE(trap->isTriggered());
    // Arming works once after it has fired; a trap that is armed already answers false.
    EXPECT_TRUE(trap->Arm());
    EXPECT_FALSE(trap->Arm());
}

TEST(Traps, LiftWhatTheyCanCarry) {
    AttackedBase base;
    auto trap = base.Defence<TrapSpring, TrapData>(20, 20, 0, 4);
    // Damage is the weight it can lift here. The lightest go first: 3 + 4 = 7 fits into 10, and 5
    // more would make 12. The troop of 12 is too heavy on its own.
    trap->levelData()->damage = 10;
    for (int capacity : {5, 12, 4, 3})
        base.Enemy(20, 21, MovementType::Ground, capacity)->_teamType = TeamType::Friendly;
    std::string lifted;
    for (auto& troop : trap->Liftable()) lifted += ToText(troop->charData->unitCapacity) + " ";
    EXPECT_EQ(lifted, "3 4 ");
}

TEST(Traps, LetDefendersOut) {
    TestHome home;
    auto data = Database::Buildings()->GetBuildingDataById(5403);
    auto trap = As<BarracksTrap>(home.world->AddBuildingLocallyNear(data, 1, home.Find(5000)));
    trap->OnTrapFire(nullptr);
    home.Wait(0.1f);
    EXPECT_FALSE(trap->isArmed() || trap->isTriggered());
    int defenders = 0;
    for (auto& object : home.world->objects())
        if (auto unit = As<Character>(object)) defenders += unit->teamType() == TeamType::Enemy;
    // Without this, a trap that lets nobody out would pass if spawnUnits were 0.
    EXPECT_GT(defenders, 0);
    EXPECT_EQ(defenders, trap->levelData()->spawnUnits);
}

TEST(Walls, JoinTheirNeighbours) {
    TestHome home;
    auto data = Database::Buildings()->GetBuildingDataById(5310);
    auto build = [&](int h, int v) {
        auto wall = As<Barrier>(home.world->AddBuildingLocally(data, 1, home.world->GetChunk(h, v)));
        // Joins the walls at once, so the test can look at them without waiting.
        Managers::WorldBuilder()->CheckBarriers(home.world);
        return wall;
    };
    // One letter for an arm that shows, a dash for one that is hidden, nothing where the piece has
    // no such arm.
    auto arms = [](Ptr<Barrier> wall) {
        auto look = As<WallRenderer>(wall->renderer());
        std::string shown;
        for (auto& [name, arm] : {std::pair{'t', look->_topConnections},
                                  {'r', look->_rightConnections},
                                  {'b', look->_bottomConnections},
                                  {'l', look->_leftConnections}})
            if (!arm.Empty()) shown += arm[0]->IsSelfActive() ? name : '-';
        return shown;
    };
    auto middle = build(8, 8);
    EXPECT_EQ(arms(middle), "----");
    // Neighbours at h + 1 and h - 1 give 2 + 8 = 10. The later wall at v + 1 adds 1, which calls
    // for a piece with three arms.
    build(9, 8), build(7, 8);
    EXPECT_EQ(middle->CurrentSideIndex(), 10);
    EXPECT_EQ(arms(middle), "") << "a straight piece";
    Ref<BuildingRenderer> straight = middle->renderer();
    auto third = build(8, 9);
    EXPECT_EQ(arms(middle), "tr-l");
    home.Wait(0.1f);
    // The reference empties once the replaced model is gone.
    EXPECT_FALSE(straight);
    third->Die();
    home.Wait();
    EXPECT_EQ(middle->CurrentSideIndex(), 10) << "the fallen one leaves its cell";
}

TEST(Walls, GoOnAlongTheirLine) {
    TestBase base;
    int last = 0;
    // A row has 46 cells, so 501 to 547 is one step across rows and leads on to 593. From 547 to
    // 700 there is no line, so the next cell is simply 701.
    for (auto [cell, next] : {std::pair{500, 501}, {501, 502}, {547, 593}, {700, 701}}) {
        auto wall = base.Make<Barrier>();
        base.world->Place(wall, cell, true);
        EXPECT_EQ(wall->GetNextBarrierChunk()->id(), next) << "after " << last;
        last = cell;
    }
}

// The server knows none of these, so it refuses.
TEST(Defences, SwitchAsThePlayerWants) {
    TestHome home;
    auto build = [&](int id) {
        return home.world->AddBuildingLocallyNear(Database::Buildings()->GetBuildingDataById(id), 1, home.Find(5000));
    };
    auto cannon = As<Velmo::ShiftTower>(build(5315));
    auto sweeper = As<AirSweeper>(build(5317));
    EXPECT_EQ(cannon->SwitchState(), 1);
    EXPECT_EQ(sweeper->SwitchState(), 7);
    home.Wait(1);
    // The refusal doesn't turn the tower back.
    EXPECT_EQ(cannon->importData->state, 1) << "it switched at once";
    EXPECT_EQ(sweeper->CurrentState(), 0) << "it waits for the answer";
    // In build mode no request goes out, so each call turns the sweeper at once: 0 to 7, then 7 to
    // 6.
    home.world->_settings.isBuildMode = true;
    sweeper->SwitchState();
    EXPECT_EQ(sweeper->SwitchState(), 6);
    EXPECT_EQ(sweeper->Angle(), 90);
}

TEST(Turret, ShowsItsRangeWhileItIsSelected) {
    TestHome home;
    auto turret = As<Velmo::Turret>(home.Find(5300));
    auto ring = turret->RangeRenderer->Object();
    EXPECT_FALSE(ring->IsActive());
    turret->Select(false);
    home.Wait(1);
    EXPECT_TRUE(ring->IsActive());
    EXPECT_EQ(ring->LocalScale(), Vector3::One);
    Velmo::Environment::Deselect(true);
    home.Wait(1);
    EXPECT_FALSE(ring->IsActive());

    home.Find(5000)->SetLevel(5, false);
    // The rest works on the turret offered here, so the test stops if that fails.
    ASSERT_TRUE(turret->buildingData->Build(false, -1, "", "", 1, false));
    home.Wait(1);
    auto offered = As<Velmo::Turret>(Velmo::Environment::selected());
    EXPECT_TRUE(offered->RangeRenderer->Object()->IsActive());
    EXPECT_EQ(offered->RangeRenderer->_max->LocalScale().x, 2 * offered->buildingData->rangeMax());
}

TEST(Turret, WinsTheScriptedFight) {
    TestHome home;
    auto turret = As<Velmo::Turret>(home.Find(5300));
    Ref<Character> enemy = home.world->SpawnCharacter({9000, 1, 1, false}, {}, TeamType::Enemy);
    enemy->Object()->SetLocalPosition(turret->Object()->LocalPosition() + Vector3{3, 0, 0});
    turret->AddWatchList(enemy);
    TutorialEvents::KilledUnits = 4;
    turret->fakeCombatLoop = true;
    home.Wait(3);
    // The reference may be empty by now, if the fallen enemy has left the world.
    EXPECT_FALSE(enemy && enemy->isAlive());
    EXPECT_FALSE(turret->fakeCombatLoop) << "the last one has fallen";
    // The count outlives this test, so it is put back for those that follow.
    TutorialEvents::KilledUnits = 0;
}

TEST(LootBursts, ComeOnceAtEachThreshold) {
    // Six falling hits bring five bursts in all. A single blow down to a tenth brings just one, so
    // the thresholds it jumps over aren't made up for.
    for (auto [hits, expected] : {std::pair{List<float>{0.9f, 0.7f, 0.5f, 0.3f, 0.1f, 0.05f}, 5}, {{0.1f}, 1}}) {
        LootBursts bursts;
        int count = 0;
        for (float left : hits) count += bursts.BurstsAt(left);
        EXPECT_EQ(count, expected);
    }
}
