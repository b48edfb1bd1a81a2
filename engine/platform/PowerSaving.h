#pragma once

namespace engine {

// What the system says of warmth and of saving power. A phone fills it while somebody watches; elsewhere it stays.
struct PowerSaving {
    inline static bool isWatched = false;
    inline static int thermalState = 0;  // 0 cool, 3 severe, 6 it switches off
    inline static int locationMode = 0;  // what happens to the location while power is saved; 0: nothing
    inline static bool isSaving = false;
    inline static bool isIdle = false;
    inline static bool isInteractive = true;
    inline static bool isGameExempt = false;  // saving power leaves the game alone
};

}  // namespace engine
