/*
 * Casts ability effects in a TestHome and checks at chosen moments whether they show, fade or are
 * back in their pool. All tests share one ability, whose delay and durations set the moments to
 * look at. Waits add up within a test, so changing one shifts the checks after it.
 */
#include "game/combat/presentation/abilities/AbilityFields.h"

#include "engine/platform/Haptics.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/objects/CsObjShield.h"
#include "game/core/pools/PooledObject.h"
#include "game/world/TestHome.h"

namespace {
struct AbilityFields : ::testing::Test {
    TestHome home;
    Shared<AbilityServerData> ability = New<AbilityServerData>();

    AbilityFields() {
        ability->radius = 3;
        ability->delay = 0.5f;
        // Differs from the level's 2, so that a test can tell which of the two an effect has used.
        ability->duration = 1;
        ability->levels = {AbilityServerData::Level{.duration = 2}};
    }
    template <class Effect = ProjectileBase>
    Ptr<Effect> Cast(ProjectileType type, int index = 0) {
        auto effect = Projectile::New(type)->Initialize(Vector3{4, 0, 4});
        effect->RunAbilityRoutine({4, 0, 4}, {ability, 1}, index);
        return As<Effect>(effect);
    }
    // An effect that has been removed waits in its pool for the next use.
    static bool IsBack(Ptr<ProjectileBase> effect) { return effect->Object()->Get<PrefabId>()->isWaiting; }
};
}  // namespace

TEST_F(AbilityFields, StayAsLongAsTheAbilityAndFadeAway) {
    List<Ref<ProjectileBase>> fields;
    for (auto type : {ProjectileType::HealField, ProjectileType::AbilityRage, ProjectileType::JumpField})
        fields.Add(Cast(type));
    // Just before the end at 1.5 seconds, which is the delay of 0.5 and the duration of 1; the
    // next wait leads just past it.
    home.Wait(1.4f);
    for (auto& field : fields) {
        auto area = As<AbilityArea>(field);
        EXPECT_EQ(area->rangeScaler->LocalScale().x, 6);
        EXPECT_NE(area->animator->State().name, "Hidden");
    }
    home.Wait(0.2f);
    for (auto& field : fields) EXPECT_EQ(As<AbilityArea>(field)->animator->State().name, "Hidden");
    home.Wait(1.6f);
    for (auto& field : fields) EXPECT_TRUE(IsBack(field));

    ability->duration = 0;  // then the level says it
    auto heal = Cast(ProjectileType::HealField), rage = Cast(ProjectileType::AbilityRage);
    // The heal field now takes 2 seconds from the level and would last until 2.5, while the rage
    // has no duration left and faded after its delay of 0.5.
    home.Wait(2.3f);
    EXPECT_FALSE(IsBack(heal));
    EXPECT_TRUE(IsBack(rage));
    CSimulationEvents::OnClearEffectsOnly.Raise();
    EXPECT_TRUE(IsBack(heal));
}

TEST_F(AbilityFields, StrikesExplodeWhenTheyHurt) {
    auto big = Cast<Nuke>(ProjectileType::Nuke), small = Cast<Nuke>(ProjectileType::Nuke, 1);
    // Between the two explosions, at 0.1 and 0.35 seconds.
    home.Wait(0.15f);
    EXPECT_TRUE(big->bigEffect->IsActive());
    EXPECT_TRUE(small->flyingParticle->IsActive());
    home.Wait(0.25f);
    EXPECT_TRUE(small->smallEffect->IsActive());
    // The strike's own object stands at the origin, so the place is read from the parent of the
    // effect.
    EXPECT_EQ(small->smallEffect->Parent()->Position(), Vector3(4, 0, 4));
    // The buzz follows an explosion by 0.1 seconds. At 0.4 the big strike's has played, at 0.2,
    // and the small one's is due at 0.45.
    EXPECT_EQ(engine::Haptics::played.Count(), 1);
    home.Wait(5);
    EXPECT_TRUE(IsBack(big) && IsBack(small));

    auto cleared = Cast<Nuke>(ProjectileType::Nuke);
    // Raised before the 0.1 seconds to the explosion are over, so the pending one has to be
    // dropped.
    CSimulationEvents::OnClear.Raise();
    home.Wait(0.3f);
    EXPECT_FALSE(cleared->bigEffect->IsSelfActive()) << "nothing explodes after the battle";
}

TEST_F(AbilityFields, DomesAndCopiesEndWithWhatTheyShow) {
    auto dome = Cast<ShieldField>(ProjectileType::ShieldField);
    auto copies = Cast<CloneField>(ProjectileType::CloneField);
    CsHero hero;
    hero.abilityData = ability;
    dome->obj = New<CsObjShield>(hero, int2());
    copies->obj = New<CsObjCloneField>(hero, int2());
    dome->obj->currentHp = dome->obj->maximumHp = 120;
    copies->obj->currentCapacity = copies->obj->iterationsLeft = 5;
    // Longer than the dome's delay of 0.5, so its hit points are already being watched.
    home.Wait(1);
    EXPECT_FALSE(IsBack(dome) || IsBack(copies));
    dome->obj->currentHp = copies->obj->iterationsLeft = 0;
    home.Wait(0.1f);
    EXPECT_TRUE(IsBack(dome));
    EXPECT_EQ(copies->animator->State().name, "Hidden");
    // The dome was back at once, but the copies fade first and need this time.
    home.Wait(1.7f);
    EXPECT_TRUE(IsBack(copies));
}
