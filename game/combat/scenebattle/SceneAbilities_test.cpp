/*
 * Tests the two abilities with the most state, Emp and Shield, on objects from the pool. Both
 * tests follow an area to its end and check that its object waits in the pool again, which takes
 * time because the removal is slow.
 */
#include "game/combat/scenebattle/SceneAbilities.h"

#include "game/characters/scene/Hero.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/pools/Pooling.h"
#include "game/world/TestHome.h"

TEST(SceneAbilities, BuildingsAreOffUntilTheFieldGoes) {
    TestHome home;
    auto hero = Pooling::GetHero(8001);
    ASSERT_TRUE(hero);
    // Emp looks for buildings of the opposite team, so the hero must not be on the building's
    // side.
    hero->_teamType = TeamType::Enemy;
    hero->AbilityLogic()->abilityIsActive = true;
    // The level's damage stays 0, so each pulse takes the least amount, 1. Pulses at 0 and 1
    // second make the 2 expected below.
    hero->AbilityLogic()->abilityLevelData = {.pulseInterval = 1};
    Ref<Velmo::Building> hit = home.Find(5500);
    float whole = hit->Stats.Hitpoints;
    auto field = Projectile::New(ProjectileType::AbilityEMP)->Initialize(hit->Object()->Position());
    field->SetInitiatorObj(hero)->SetRange(2)->Release();
    home.Wait(1.1f);
    EXPECT_EQ(whole - hit->Stats.Hitpoints, 2) << "at least one for each pulse";
    EXPECT_TRUE(As<Emp>(field)->buildings.Contains(hit));
    field->DisableAndRemoveSlowly();
    home.Wait(1.6f);
    EXPECT_TRUE(field->Object()->Get<PrefabId>()->isWaiting);
    EXPECT_EQ(whole - hit->Stats.Hitpoints, 2);
}

TEST(SceneAbilities, AShieldTurnsRedAndBreaksOnce) {
    TestHome home;
    auto shield = As<Shield>(Projectile::New(ProjectileType::AbilityShield)->Initialize(Vector3()));
    shield->SetHitpoints(100);
    shield->RemoveHitpoints(50);
    EXPECT_TRUE(shield->changedColor && shield->IsActiveAndProtectsUnits);
    // Takes 60 from the 50 left, which stops at 0; the next hit finds a broken shield and returns.
    shield->RemoveHitpoints(60);
    shield->RemoveHitpoints(60);
    EXPECT_EQ(shield->hitpoints, 0);
    EXPECT_FALSE(shield->IsActiveAndProtectsUnits);
    home.Wait(1.6f);
    EXPECT_TRUE(shield->Object()->Get<PrefabId>()->isWaiting);
}
