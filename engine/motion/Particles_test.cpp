/*
 * Checks how particle systems end, loop, pause, fall and draw, by stepping the whole app. The
 * fixture builds an effect with a child, sparks, whose particles live twice as long, and counts in
 * ends how often the effect told its end.
 */
#include "engine/motion/Particles.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/draw/Gpu.h"

using namespace engine;

struct ParticlesTest : testing::Test {
    // Must stand before sparks, which is made below its object.
    Ptr<ParticleSystem> effect = SceneObject::MakeWith<ParticleSystem>("effect");
    Ptr<ParticleSystem> sparks = SceneObject::MakeWith<ParticleSystem>("sparks", effect->Object());
    int ends = 0;
    ParticlesTest() {
        for (auto system : {effect, sparks}) {
            system->loop = false;
            system->duration = 0.5f;
            system->SetLifetime(0.5f);
            system->rate = 20;
        }
        sparks->SetLifetime(1);
        effect->stopped.Add([this] { ends++; });
    }
    ~ParticlesTest() override { App::Reset(); }
};

TEST_F(ParticlesTest, TellItsEndOnceAfterTheLastParticleBelow) {
    App::StepFor(0.52f);
    // 20 per second over a duration of 0.5 make 10.
    EXPECT_EQ(effect->Count(), 10);
    App::StepFor(0.6f);
    EXPECT_EQ(effect->Count(), 0);
    // The last sparks are born near 0.5 and live 1 second, so they hold back the end until about
    // 1.5.
    EXPECT_GT(sparks->Count(), 0);
    EXPECT_EQ(ends, 0);
    App::StepFor(0.6f);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(effect->IsPlaying());
    effect->Play();
    App::StepFor(3);
    EXPECT_EQ(ends, 2);
}

TEST_F(ParticlesTest, LoopsNeverEndUntilStopped) {
    effect->loop = true;
    effect->bursts.Add({0.25f, 100});
    effect->maximum = 150;
    App::StepFor(0.3f);
    // 0.3 seconds at 20 per second give 6, and the burst adds 100.
    EXPECT_EQ(effect->Count(), 106);
    App::StepFor(4);
    EXPECT_EQ(ends, 0);
    EXPECT_LE(effect->Count(), 150);
    effect->SetEmitting(false);
    App::StepFor(2);
    EXPECT_EQ(effect->Count(), 0);
    EXPECT_EQ(ends, 0);
    effect->SetEmitting(true);
    effect->Emit(5);
    effect->Stop();
    App::Step();
    EXPECT_EQ(effect->Count(), 5);
    App::StepFor(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(ParticlesTest, FallPauseAndShowThemselves) {
    effect->shape = ParticleShape::Point;
    effect->SetStartSpeed(0);
    effect->gravity = 1;
    effect->Emit(1);
    App::StepFor(0.2f);
    // Speed is raised before the place is moved, so the fall exceeds the exact 0.196: twelve steps
    // of 1/60 give about 0.213.
    EXPECT_NEAR(effect->Particles()[0].position.y, -0.21f, 0.02f);
    effect->Pause();
    int count = effect->Count();
    App::StepFor(1);
    EXPECT_EQ(effect->Count(), count);
    std::vector<DrawItem> items;
    effect->Collect(items, {0, 0, -10});
    ASSERT_EQ(items.size(), 1u);
    EXPECT_EQ(items[0].mesh->vertices.size(), size_t(count) * 4);
    EXPECT_TRUE(effect->WorldBounds().Contains({0, 0, 0}));
}
