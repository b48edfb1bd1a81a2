#include "base/Ratio_bench.h"
#include "engine/Engine.h"
#include "engine/motion/Tween.h"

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
}  // namespace
