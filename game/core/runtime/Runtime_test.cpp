/*
 * Checks the runner, the job queue, the routine hosts and the frame counter by stepping a
 * simulated app. Actions tell words to the test ground, and `Told` returns the words since it was
 * last asked, so each expectation covers only the steps just before it. The order of steps and
 * expectations therefore matters.
 */
#include <gtest/gtest.h>

#include <thread>

#include "base/Dates.h"
#include "engine/TestGround.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/FpsCounter.h"
#include "game/core/runtime/JobSystem.h"
#include "game/core/runtime/RoutineHosts.h"
#include "game/core/runtime/Runner.h"

namespace {
constexpr auto Told = &TestGround::Told;
constexpr auto Tell = &TestGround::Teller;

class RuntimeTest : public ::testing::Test {
protected:
    TestGround ground;
};

// Tells its word before it fails, so the word shows that the routine ran to its end in either
// case.
Routine Wait(float seconds, std::string word, bool fails = false) {
    co_await Seconds(seconds);
    TestGround::Tell(word);
    if (fails) throw Error("a routine that fails");
}
}  // namespace

TEST_F(RuntimeTest, ActionsRunLater) {
    Runner::RunInterval(0.5f, 3, [](int index) { TestGround::Tell(ToText(index)); });
    Runner::RunAfterSeconds(-1, Tell("now"));
    bool ready = false;
    Runner::RunAfterCheck([&] { return ready; }, Tell("ready"));
    // Index 0 and the negative delay ran inside their calls; the check was asked too, but said no.
    EXPECT_EQ(Told(), "0, now");
    App::StepFor(0.6f);
    EXPECT_EQ(Told(), "1");
    ready = true;
    App::Step();
    EXPECT_EQ(Told(), "ready");
    // About 1.1 seconds have passed after this, which is beyond the second mark of the interval at
    // 1.0.
    App::StepFor(0.5f);
    EXPECT_EQ(Told(), "2");
}

TEST_F(RuntimeTest, QueuedFunctionsSurviveAFailingOne) {
    EXPECT_THROW(Runner::CallOnMainThread({}), Error);
    // The functions come from another thread, as in real use; joining it makes sure that both are
    // queued before the step.
    std::thread([] {
        Runner::CallOnMainThread([] { throw Error("a failing function"); });
        Runner::CallOnMainThread([] {
            TestGround::Tell("first");
            Runner::CallOnMainThread(Tell("second"));
        });
    }).join();
    App::Step();
    EXPECT_EQ(Told(), "");  // nobody needed the runner yet
    Runner::runner();
    // Creating the runner runs the waiting batch at once. The first function failed without
    // stopping the next, and "second" was queued during the batch, so it needs another frame.
    EXPECT_EQ(Told(), "first");
    App::Step();
    EXPECT_EQ(Told(), "second");
    App::Step();
    EXPECT_EQ(Told(), "");
}

TEST_F(RuntimeTest, AddressesGetATimeThatDefeatsCaches) {
    Clock::SetUtcNow(DateTime::FromUnixSeconds(0));
    // The Unix epoch, counted in 100 ns steps from the start of 1601.
    EXPECT_EQ(Runner::NoCache("https://a.example/x"), "https://a.example/x?z=116444736000000000");
    EXPECT_EQ(Runner::NoCache("https://a.example/x?y=1"), "https://a.example/x?y=1&z=116444736000000000");
}

TEST_F(RuntimeTest, JobsRunOneByOneByPriority) {
    VelmoExternals::JobSystem jobs;
    jobs.AddJob(Tell("refresh"), 2);
    jobs.AddJob(Tell("block"), 999);
    jobs.AddJob(Tell("unblock"), -999);
    jobs.AddJob(Wait(0.5f, "load", true), 5);
    jobs.Start();
    // The queue has already gone on to "load", the next highest at 5, which now waits and holds up
    // the rest.
    EXPECT_EQ(Told(), "block");
    jobs.AddJob(Tell("urgent"), 100);
    App::StepFor(0.6f);
    // "urgent" came too late to overtake the running job but still passes "refresh", and the
    // failure of "load" doesn't end the queue.
    EXPECT_EQ(Told(), "load, urgent, refresh, unblock");

    jobs.AddJob(Wait(1, "too late"), 1);
    // Lets the idle queue pick up the job, so that `Stop` meets a running one.
    App::Step();
    jobs.Stop();
    // This job stays in the list, as nothing processes it after the stop.
    jobs.AddJob(Tell("too late"), 2);
    App::StepFor(2);
    EXPECT_EQ(Told(), "");
}

TEST_F(RuntimeTest, JobsAreDoneAfterTheirQueueWasLetGo) {
    {
        VelmoExternals::JobSystem jobs;
        jobs.AddJob(Wait(0.5f, "unequip"), 3);
        jobs.AddJob(Tell("equip"), 2);
        // "unequip" is waiting when the block ends and the queue object goes, so both words depend
        // on the routine's own share of the list.
        jobs.Start();
    }
    App::StepFor(1);
    EXPECT_EQ(Told(), "unequip, equip");
}

TEST_F(RuntimeTest, AWatchedRoutineTellsHowItEnded) {
    auto host = SceneObject::MakeWith<KeepAlive>();
    auto tell = [](std::exception_ptr failure) { TestGround::Tell(failure ? "failed" : "done"); };
    CoroutineUtils::StartThrowingCoroutine(host, Wait(0.1f, "a"), tell);
    CoroutineUtils::StartThrowingCoroutine(host, Wait(0.2f, "b", true), tell);
    App::StepFor(0.5f);
    EXPECT_EQ(Told(), "a, done, b, failed");
}

TEST_F(RuntimeTest, TheFirstRoutineHostStays) {
    auto first = SceneObject::MakeWith<GlobalCoroutineManager>();
    // Held as a `Ref`, which reads as empty once its object is destroyed.
    Ref<GlobalCoroutineManager> second = SceneObject::MakeWith<GlobalCoroutineManager>();
    App::Step();
    EXPECT_FALSE(second);
    EXPECT_EQ(GlobalCoroutineManager::Instance, first);
}

TEST_F(RuntimeTest, TheFrameRateIsSampledOnceASecond) {
    auto hub = SceneObject::Make("hub");
    hub->SetActive(false);
    // Without an instance `OnUpdateTime` returns before it counts anything.
    Velmo::Game::Instance = hub->Add<Velmo::Game>();
    FpsCounter counter;
    counter.Initialize();
    EXPECT_EQ(counter.GetSessionFrameRate(), 0);
    // This step moves the clock past the initial `_timer` of 0, so only the zero length of the
    // next frame can prevent a sample.
    App::Step(1 / 32.0f);
    App::Step(0);
    FpsCounter::TimeUpdate.Raise(0);  // a frame without a length is no sample
    EXPECT_EQ(counter.secondsPassed, 0);
    // 160 frames of 1/32 s make 5 seconds. The clock has to exceed `_timer`, not just reach it, so
    // samples fall on frames 1, 34, 67, 100 and 133.
    for (int frame = 0; frame < 5 * 32; frame++) {
        App::Step(1 / 32.0f);
        FpsCounter::TimeUpdate.Raise(Time::UnscaledDelta());
    }
    EXPECT_EQ(counter.secondsPassed, 5);
    EXPECT_EQ(counter.GetSessionFrameRate(), 32);
    // The counter started at 30 - 10 = 20 and gained 5.
    EXPECT_FLOAT_EQ(counter.timeCounter, 25);
    // Six more seconds: the first five reach 30 and reset the counter, the last one remains.
    for (int frame = 0; frame < 6 * 32; frame++) FpsCounter::TimeUpdate.Raise(1 / 32.0f);
    EXPECT_FLOAT_EQ(counter.timeCounter, 1);
    counter.DestroyThis();
    FpsCounter::TimeUpdate.Raise(1);
    EXPECT_FLOAT_EQ(counter.timeCounter, 1);
}
