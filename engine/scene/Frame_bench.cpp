/*
 * Measures whole frames through App::Step(). One benchmark sets a frame of many components against
 * bare virtual calls, one runs many tweens, and ManyAtOnce() checks how the cost of a mass change
 * grows with the number of objects. Each ends with App::Reset(), so that the next begins without
 * the objects of the last.
 */
#include "base/Ratio_bench.h"
#include "engine/Engine.h"
#include "engine/motion/Tween.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
struct Counter : Component {
    int count = 0;
    void OnFrame() override { count++; }
};
// Two kinds, so that the compiler can't guess the call away.
struct Bare {
    int count = 0;
    virtual ~Bare() = default;
    virtual void OnFrame() { count++; }
};
struct OtherBare : Bare {
    void OnFrame() override { count += 2; }
};

// A whole frame of 10,000 objects with one update each against the loop over 10,000 virtual calls.
void FrameOf10000Objects(benchmark::State& state) {
    std::vector<std::unique_ptr<Bare>> bare;
    for (int i = 0; i < 10000; i++) {
        SceneObject::MakeWith<Counter>();
        bare.push_back(i < 5000 ? std::make_unique<Bare>() : std::make_unique<OtherBare>());
    }
    // Runs the first-frame hooks and moves the counters from the Waiting list to the Frame list,
    // so the timing sees just the steady state.
    App::Step();
    CompareTimes(
        state, 3, [] { App::Step(); },
        [&] {
            for (auto& object : bare) object->OnFrame();
        });
    App::Reset();
}
BENCHMARK(FrameOf10000Objects)->Unit(benchmark::kMicrosecond);

void FrameOf800Tweens(benchmark::State& state) {
    for (int i = 0; i < 800; i++) Tweens::MoveLocalX(SceneObject::Make(), 1, 1).Easing(Ease::BackOut).ThereAndBack(-1);
    for (auto _ : state) App::Step();
    App::Reset();
}
BENCHMARK(FrameOf800Tweens)->Unit(benchmark::kMicrosecond);

// Long enough to be still waiting when its object is switched off.
Routine Waits() { co_await Seconds(1000); }

// What happens to 4,000 things at once takes about four times as long as with 1,000 of them.
void ManyAtOnce(benchmark::State& state, Ptr<SceneObject> (*make)(), void (*act)(Ptr<SceneObject>)) {
    auto all = [&](int count) {
        std::vector<Ptr<SceneObject>> objects;
        for (int i = 0; i < count; i++) objects.push_back(make());
        // The clock starts behind the making of the objects and is read before Reset(), so neither
        // counts. The step does count, for work that the act merely puts off.
        auto start = std::chrono::steady_clock::now();
        for (auto object : objects) act(object);
        App::Step();
        double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
        App::Reset();
        return seconds;
    };
    double many = 0, few = 0;
    for (auto _ : state) {
        many += all(4000);
        few += all(1000);
    }
    // If 1,000 objects take 2 ms and 4,000 take 8, the ratio is 4. Quadratic work would give about
    // 16; the aim of 7 lies between.
    state.counters["ratio"] = many / few;
    state.counters["aim"] = 7;
}
Ptr<SceneObject> MakeRunner() {
    auto counter = SceneObject::MakeWith<Counter>();
    counter->StartRoutine(Waits());
    return counter->Object();
}
Ptr<SceneObject> MakeMoving() {
    auto object = SceneObject::Make();
    Tweens::MoveX(object, 1, 1000);
    return object;
}
// Switched off again here, so that switching it on and the layout in the following step fall into
// the measured part.
Ptr<SceneObject> MakeColumn() {
    auto column = SceneObject::MakeWith<ColumnLayout>();
    column->Object()->SetActive(false);
    return column->Object();
}
// Each object owns one waiting routine. A walk through all routines for each object would make
// this quadratic.
BENCHMARK_CAPTURE(ManyAtOnce, SwitchOffRunners, MakeRunner, [](Ptr<SceneObject> object) {
    object->SetActive(false);
})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(ManyAtOnce, CancelTweens, MakeMoving, [](Ptr<SceneObject> object) {
    Tweens::Cancel(object);
})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(ManyAtOnce, LayOut, MakeColumn, [](Ptr<SceneObject> object) {
    object->SetActive(true);
})->Unit(benchmark::kMicrosecond);
}  // namespace
