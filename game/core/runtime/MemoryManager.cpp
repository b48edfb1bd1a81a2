/*
 * Keeps one memory watcher alive across scenes. Each frame records its duration, while a routine
 * compares the memory in use with the previous check at every interval. Strong growth at a good
 * frame rate makes it release unreferenced assets, in the home world only, and then return free
 * memory to the system.
 */
#include "game/core/runtime/MemoryManager.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif

#include "engine/content/AssetStore.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/hub/Game.h"

FIELDS(Velmo::MemoryManager, managedDiffThreshold, intervalInSecond)

namespace Velmo {
Ref<MemoryManager> MemoryManager::Instance;

void MemoryManager::OnCreated() {
    // A second instance removes itself, so the first one keeps its routine and its measurements.
    if (Instance && Instance != this) {
        Object()->Destroy();
        return;
    }
    Instance = this;
    Scenes::Keep(Object());
}

void MemoryManager::OnFirstFrame() { StartRoutine(CheckMemory()); }

// What was freed goes back to the system.
void MemoryManager::ForceGC() {
#ifdef __GLIBC__
    malloc_trim(0);
#endif
    Log::Debug("gave free memory back");
}

// Averages durations, not rates: frames of 0.01 s and 0.03 s give 50. Before the first recorded
// frame the result is 0, which `CheckMemory` takes as not smooth.
float MemoryManager::CalculateAverageFPS() const {
    float sum = 0;
    for (int i = 0; i < _frameCount; i++) sum += _frameTimes[i];
    return sum > 0 ? 1 / (sum / _frameCount) : 0;
}

void MemoryManager::UpdateFrameTimes() {
    // Source and target overlap, so the copy has to run from the back; the oldest of 100 entries
    // drops out.
    std::copy_backward(_frameTimes, _frameTimes + frameRange - 1, _frameTimes + frameRange);
    _frameTimes[0] = Time::Delta();
    _frameCount = std::min(_frameCount + 1, frameRange);
}

static bool HomeDataIsInitialized() {
    return MainSceneHandler::Instance && MainSceneHandler::Instance->homeDataInitialized;
}

Routine MemoryManager::CheckMemory() {
    co_await Until(HomeDataIsInitialized);
    _lastManagedRam = float(engine::AssetStore::MemoryInUse()) / (1 << 20);  // what the start needs is no growth
    while (true) {
        ManagedRam = float(engine::AssetStore::MemoryInUse()) / (1 << 20);
        // With a target of 60 frames a second, 45 is enough.
        bool runsSmoothly = CalculateAverageFPS() >= 0.75f * Time::TargetFrameRate();
        // The growth is measured between two checks: with the default threshold, 300 to 410 MiB
        // triggers the freeing, but two steps of 60 MiB don't.
        if (runsSmoothly && ManagedRam - _lastManagedRam > managedDiffThreshold) {
            Log::Warning(
                Format("memory grew from {0:0} to {1:0} MiB: freeing what nobody uses", _lastManagedRam, ManagedRam));
            if (Game::Instance && Game::Instance->isHomeWorld) {
                auto released = engine::AssetStore::ReleaseUnreferenced();
                co_await released;
            }
            ForceGC();
            co_await NextFrame();
        }
        _lastManagedRam = ManagedRam;
        co_await Seconds(intervalInSecond);
    }
}
}  // namespace Velmo
