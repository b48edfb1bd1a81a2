/*
 * Tests the defences on real templates in a small test world. The fixture builds one gun at a
 * time, starts its attack routine and lets just enough time pass for the shot to be out. The cases
 * cover aiming, the turn and return of rockets, how long a flame burns, and the cap on defenders.
 * Since they measure elapsed time, the lengths of the waits are part of what is tested.
 */
#include "game/combat/presentation/defences/DefenceRenderers.h"

#include "game/characters/scene/Character.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/pools/PooledObject.h"
#include "game/data/definitions/CharacterData.h"
#include "game/world/TestHome.h"

namespace {
struct ShootingDefences : ::testing::Test {
    TestHome home;
    CsBuilding building{{}, {}};
    Ref<ShootingRenderer> gun;

    ShootingDefences() { building.hp = 100; }
    Ptr<ShootingRenderer> Make(const std::string& look) {
        gun = Templates::Make<ShootingRenderer>("looks/" + look);
        home.Wait(0.1f);
        return gun;
    }
    static Ptr<CsBaseVisuals> Target(const Vector3& place) {
        auto target = SceneObject::MakeWith<CsBaseVisuals>("Target");
        target->Object()->SetPosition(place);
        return target;
    }
    void Shoot(Ptr<CsBaseVisuals> target) {
        gun->StartRoutine(gun->AttackTarget(&building, target, 0.25f, 0.5f));
        // Just past the attack delay of 0.25 s and well within the 0.5 s of flight, so a launched
        // shot is still held when the test looks.
        home.Wait(0.3f);
    }
    // An empty string stands for no shot held, which is also what the flame tower is expected to
    // give.
    std::string Shot() { return gun->lastProjectile ? gun->lastProjectile->Object()->Get<PrefabId>()->Id() : ""; }
};
}  // namespace

TEST_F(ShootingDefences, PointTheirBarrelsAtTheTargetAndShoot) {
    struct Case {
        const char *look, *shot;
        float height;  // of the target
    };
    for (auto& [look, shot, height] :
         {Case{"turret_3", "TURRET_SHOOT", 0}, Case{"sniper-tower_2", "SNIPER_TOWER_SHOOT", 2},
          Case{"missile-battery_1", "AIR_DEFENSE_SHOOT", 2}, Case{"flame-tower_1", "", 0},
          Case{"rocket-tower_5", "ROCKET_TOWER_SHOOT", 0}, Case{"mortar_1", "MORTAR_SHOOT", 0}}) {
        SCOPED_TRACE(look);
        // The two places lie on opposite sides, so a gun that never turned could not pass both.
        for (auto& place : {Vector3{4, height, -3}, Vector3{-5, height, 1}}) {
            Make(look);
            Shoot(Target(place));
            EXPECT_EQ(Shot(), shot);
            Vector3 muzzle = gun->_projectileSpawnPoint->Position(), barrel = gun->_projectileSpawnPoint->Forward();
            Vector3 way = place - muzzle;
            // A mortar does not point straight at its target, so only the heading on the ground is
            // compared.
            if (Shot() == "MORTAR_SHOOT") way.y = barrel.y = 0;
            // A dot product of 0.97 allows the barrel to be about 14 degrees off.
            EXPECT_GT(Dot(way.Normalized(), barrel.Normalized()), 0.97f);
            EXPECT_LT(Distance(gun->_rotatableBase->Position(), muzzle), 2) << "the muzzle is at the gun";
        }
    }
}

TEST_F(ShootingDefences, ShootTheirRocketsInTurn) {
    auto battery = As<AntiAirMissilesRenderer>(Make("missile-battery_3"));
    auto target = Target({3, 2, 0});
    ASSERT_EQ(battery->_rockets.Count(), 6);
    // Three attacks take 0.9 s together, too short for the first rocket to be back.
    for (int i = 0; i < 3; i++) Shoot(target);
    auto isLoaded = [&](int rocket) { return battery->_rockets[rocket]->IsSelfActive(); };
    EXPECT_FALSE(isLoaded(0) || isLoaded(1) || isLoaded(2));
    EXPECT_TRUE(isLoaded(3));
    home.Wait(6);
    EXPECT_TRUE(isLoaded(0) && isLoaded(2));
    building.baseStats.level = 3;
    Shoot(target);
    EXPECT_EQ(Shot(), "AIR_DEFENSE_SHOOT_1");
    battery->OnRemoveProjectile();
    EXPECT_EQ(Shot(), "");
}

TEST_F(ShootingDefences, BurnUntilTheirTargetFalls) {
    auto flame = As<ThrowerReferencesFlameTower>(Make("flame-tower_1")->_throwerReferences);
    auto target = Target({3, 0, 0}), other = Target({0, 0, 3});
    Shoot(target);
    CsBaseVisuals::OnDied.Raise(other);
    EXPECT_TRUE(flame->_started);
    CsBaseVisuals::OnDied.Raise(target);
    EXPECT_FALSE(flame->_started);
    // The second attack is needed for the result. When the flame is checked, about 2.85 s have
    // passed since the first attack's delay ended but only 1.55 s since the second's. Another 0.5
    // s makes 2.05 s, just over the two seconds.
    Shoot(other);
    home.Wait(1);
    Shoot(other);
    home.Wait(1.5f);
    EXPECT_TRUE(flame->_started) << "each attack feeds it for two more seconds";
    home.Wait(0.5f);
    EXPECT_FALSE(flame->_started);
}

TEST_F(ShootingDefences, SendGuardsUntilTheCapIsReached) {
    auto data = Database::Buildings()->GetBuildingDataById(5309);
    auto barracks = As<SomeDefenseBuilding>(home.world->AddBuildingLocallyNear(data, 1, home.Find(5000)));
    home.Wait(0.1f);
    auto level = barracks->levelData();
    // Three are asked for but two allowed, so a count of 2 proves that the cap decides and not the
    // size of the group.
    level->spawnUnits = 3;
    level->spawnUnitsCap = 2;
    barracks->OnSpawnDefender();
    EXPECT_EQ(barracks->AliveUnits(), 0) << "nobody has come yet";
    // The same call sent nobody before this flag was set and the bar was shown.
    barracks->hasTrigerred = true;
    barracks->ShowRecruitBar();
    barracks->OnSpawnDefender();
    ASSERT_EQ(barracks->AliveUnits(), 2);
    EXPECT_EQ(barracks->spawnedUnits[0]->charData->id(), 9002);
    EXPECT_FALSE(As<SomeDefenseBuildingRenderer>(barracks->_renderer)->_openDoors->IsSelfActive());
}
