/*
 * Lets scene time pass and checks what becomes of pooled flat effects and of a delayed one. The
 * pool hands a returned effect out again, so the tests compare pointers to see reuse and then
 * check that nothing is left of the earlier use. A shot's flight may outlast its picture, which is
 * the case the second test builds.
 */
#include "game/combat/presentation/effects/Spriticle.h"

#include <gtest/gtest.h>

#include "game/combat/flow/hud/SpriticlePool.h"
#include "game/combat/presentation/effects/PlayableVFX.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/ui/InterfaceScene.h"

namespace {
struct Particles : ::testing::Test {
    InterfaceScene scene;
    SpriticlePool& pool = *scene.hub->SpriticlePool;
    Ref<SpriticleData> look = engine::Asset::Create<SpriticleData>();

    // One run therefore lasts 16 * 0.05 = 0.8 seconds, and the waits below are chosen around that.
    Particles() { look->spriteSheet = Texture::Make(64, 64); }  // 4 x 4 frames of 0.05 seconds
    float Frame(Spriticle& particle) { return particle.mainRenderer->properties.GetFloat("_CurrentFrame"); }
};
struct CountedVFX : PlayableVFX {
    int played = 0;
    void OnPlay() override { played++; }
};
}  // namespace
FIELDS(CountedVFX, BASE(PlayableVFX))

TEST_F(Particles, RunThroughTheirSheetAndGoBack) {
    auto once = SpriticleBulletData::GetInstance(look);
    // 0.42 / 0.05 = 8.4, so frame 8 is showing.
    scene.Wait(0.42f);
    EXPECT_EQ(Frame(*once), 8);
    // Turned here so that the next taking can show that the rotation is set back.
    once->holder->SetLocalEuler({0, 0, 40});
    // 0.87 seconds in all, just past the end of the run.
    scene.Wait(0.45f);
    EXPECT_FALSE(once->Object()->IsActive());
    pool.Return(once);  // twice does no harm
    EXPECT_EQ(pool.stack.Count(), 1);

    look->loop = true;
    auto again = SpriticleBulletData::GetInstance(look);
    EXPECT_EQ(again, once);
    EXPECT_NEAR(again->holder->LocalEuler().z, 0, 0.01f);
    scene.Wait(0.9f);
    EXPECT_TRUE(again->Object()->IsActive());
    CSimulationEvents::OnClear.Raise();
    EXPECT_FALSE(again->IsAlive());
}

TEST_F(Particles, AShotGivesBackOnlyItsOwnBullet) {
    auto shot = engine::Asset::Create<SpriticleBulletData>();
    shot->bullet = look;
    shot->trajectory = SpriticleBulletData::BulletTrajectory::Curve;
    shot->Spawn(nullptr, nullptr, {}, {4, 0, 0}, 2).Start();
    auto bullet = SceneObject::FindAny<Spriticle>();
    scene.Wait(0.7f);
    EXPECT_GT(bullet->Object()->Position().y, 2);
    scene.Wait(0.3f);
    look->loop = true;
    auto other = SpriticleBulletData::GetInstance(look);  // the bullet's run ended before its flight
    EXPECT_EQ(other, bullet);
    // 2.5 seconds after the shot, so its flight of 2 seconds is over, but the effect belongs to a
    // newer use by then.
    scene.Wait(1.5f);
    EXPECT_TRUE(other->Object()->IsActive());
}

TEST_F(Particles, AnEffectPlayedTwiceInItsDelayPlaysOnce) {
    auto effect = SceneObject::MakeWith<CountedVFX>();
    effect->delay = 0.5f;
    effect->Play();
    scene.Wait(0.3f);
    effect->Play();
    // 0.6 seconds after the first call, but the second one began the delay anew, so it is due at
    // 0.8.
    scene.Wait(0.3f);
    EXPECT_EQ(effect->played, 0);
    scene.Wait(0.3f);
    EXPECT_EQ(effect->played, 1);
}
