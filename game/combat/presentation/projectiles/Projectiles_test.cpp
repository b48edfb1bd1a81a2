/*
 * Checks the life of pooled projectiles: built by a chain of setters that ends in Release, they
 * fly, land with an effect and go back to their pool. The tests let the time of a TestHome pass
 * and compare states just before and just after the expected landing. They also cover cleared
 * battles, dead targets, area damage and healing.
 */
#include "game/combat/presentation/projectiles/ProjectileKinds.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/core/pools/PooledObject.h"
#include "game/data/definitions/GamePoolingData.h"
#include "game/world/TestHome.h"

namespace {
struct Shots : ::testing::Test {
    // The test framework builds a new fixture for each test, so no test sees the damage done in
    // another.
    TestHome home;

    static bool IsBack(Ptr<ProjectileBase> shot) { return shot->Object()->Get<PrefabId>()->isWaiting; }
};
}  // namespace

TEST_F(Shots, LandWhenTheBattleSaysAndServeOthersAfterwards) {
    auto target = SceneObject::MakeWith<CsBaseVisuals>("Target");
    target->Object()->SetPosition({5, 0, 0});
    HeldShot held;
    held =
        Projectile::New("TURRET_SHOOT")->Initialize(Vector3())->SetCombatTarget(target)->SetTravelTime(0.5f)->Release();
    Ref<ProjectileBase> shot = held.Get();
    // 0.4 seconds is short of the travel time of 0.5, and the next wait brings the total to 0.55,
    // just past it.
    home.Wait(0.4f);
    EXPECT_TRUE(shot->IsShooting());
    home.Wait(0.15f);
    EXPECT_FALSE(shot->IsShooting());
    EXPECT_EQ(shot->impactEffect->Object()->Position(), Vector3(5, 0, 0));
    // Landing does not free the shot at once; the wait leaves time for its impact effect to end.
    home.Wait(2);
    EXPECT_TRUE(IsBack(shot));

    // The first shot is back, so its object may serve again here while held still stands for the
    // earlier flight. Stopping that one must not end the new flight.
    auto next = Projectile::New("TURRET_SHOOT")->Initialize(Vector3())->SetTargetPosition({0, 0, 9})->Release();
    held.Stop();
    EXPECT_TRUE(next->IsShooting()) << "its former shooter has no say any more";
    // Clearing the battle takes back even a shot in mid-flight, with no time passing.
    CSimulationEvents::OnClear.Raise();
    EXPECT_TRUE(IsBack(next));
}

TEST_F(Shots, EndWithTheirTargetAndHurtOnlyTheScene) {
    Ref<Velmo::Building> target = home.Find(5500);
    float whole = target->Stats.Hitpoints;
    // Makes a new shot on each call, because the first one goes back to the pool before the second
    // is needed.
    auto shoot = [&] {
        return Projectile::New("TURRET_SHOOT")->Initialize(Vector3())->SetTarget(target)->SetEffectAmount(10);
    };
    // With a target that is already dead, Release has to end the shot at once, so nothing is
    // waited for.
    target->Stats.Hitpoints = 0;
    EXPECT_TRUE(IsBack(shoot()->Release()));
    target->Stats.Hitpoints = whole;
    auto shot = shoot();
    // This shot is never released; the damage is dealt directly, without a flight.
    shot->DealDamage(10, target, false, false);
    EXPECT_LT(target->Stats.Hitpoints, whole);
}

// Whatever flies in the battles of our content lands in time, shows it and goes back.
TEST_F(Shots, OfAllKindsLandInTimeAndGoBack) {
    auto target = SceneObject::MakeWith<CsBaseVisuals>("Target");
    target->Object()->SetPosition({5, 0, 5});
    Map<std::string, Ref<ProjectileBase>> shots;
    for (auto& entry : Database::GamePoolingData()->Objects) {
        if (entry.isProjectile() || !entry.Prefab || !entry.Prefab->Get<ProjectileBase>()) continue;
        auto shot = Projectile::New(entry.Id())->Initialize(Vector3{0, 1, 0})->SetCombatTarget(target);
        shots.Add(entry.Id(), shot->SetTravelTime(0.2f)->Release());
    }
    // Without this the loops below would pass even if no entry had been picked.
    ASSERT_GT(shots.Count(), 20);
    home.Wait(0.25f);
    for (auto& [id, shot] : shots) {
        EXPECT_FALSE(shot->IsShooting()) << id;
        EXPECT_GT(shot->impactEffect->Count(), 0) << id;
    }
    // The longer wait is for the impact effects, which differ from kind to kind.
    home.Wait(3);
    for (auto& [id, shot] : shots) EXPECT_TRUE(IsBack(shot)) << id;
}

TEST_F(Shots, ThatBurstHurtAllAroundButTheirTargetMost) {
    Ref<Velmo::Building> target = home.Find(5500);
    Vector3 place = target->Object()->Position();
    Map<Velmo::Building*, float> whole;
    for (auto* building : home.world->GetBuildingsInRadius(TeamType::Friendly, place, 6))
        whole.Add(building, building->Stats.Hitpoints);
    // At least one building besides the target has to be in range, or the half damage would go
    // unchecked.
    ASSERT_GT(whole.Count(), 1);
    auto shell = Projectile::New(ProjectileType::ExplosiveGranade)->Initialize(place)->SetTarget(target);
    shell->SetTargetPosition(place)->SetTargetGroup(ProjectileTargetGroupType::FriendlyBuildings);
    shell->SetRange(6)->SetEffectAmount(10)->SetHalfAreaDamage(true)->SetTravelTime(0.1f)->Release();
    home.Wait(0.2f);
    // With amount 10 and half area damage the target loses 10 and each other building 5.
    for (auto& [building, before] : whole) EXPECT_EQ(before - building->Stats.Hitpoints, building == target ? 10 : 5);

    auto pack = Projectile::New(ProjectileType::MiscMedpackThrow)->Initialize(place)->SetTarget(target);
    pack->SetEffectAmount(4)->SetTravelTime(0.1f)->Release();
    home.Wait(0.2f);
    // whole still holds the hitpoints from before the shell: 10 lost and 4 healed leaves 6
    // missing.
    EXPECT_EQ(whole[target] - target->Stats.Hitpoints, 6);
}
