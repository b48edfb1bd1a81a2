#pragma once
#include "game/Game.h"

namespace Velmo {
// Watches how the memory in use grows and frees what nobody needs any more, but only while the game runs smoothly, so
// that the pause never meets a slow frame.
class MemoryManager : public Component {
public:
    static Ref<MemoryManager> Instance;

    float ManagedRam = 0;  // mebibytes, at the last check
    float _lastManagedRam = 0;
    float managedDiffThreshold = 100;
    float intervalInSecond = 1;

    void ForceGC();
    float CalculateAverageFPS() const;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override { UpdateFrameTimes(); }

private:
    static constexpr int frameRange = 100;

    void UpdateFrameTimes();
    Routine CheckMemory();

    float _frameTimes[frameRange] = {};  // the newest first
    int _frameCount = 0;
};
}  // namespace Velmo
