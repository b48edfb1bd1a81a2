#pragma once
#include "base/Base.h"

class CombatInstance;

// What a battle achieved.
class CSimulationResults {
public:
    static inline thread_local Event<> OnScoreUpdated;
    static inline thread_local Event<int> OnWavesCompletedUpdated;

    int stars = 0;
    int totalDamage = 0;     // Destruction in percent.
    int totalBuildings = 0;  // Important buildings at the start.
    int64_t cashStolen = 0;  // For the result window, until the server's amounts replace them.
    int64_t flowersStolen = 0;
    int64_t sapphiresStolen = 0;
    bool hqDead = false;
    int hqDeadTime = 0;
    int percent25Time = 9999;  // The step at which 25 % and 50 % were reached.
    int percent50Time = 9999;
    bool wonDefenseMission = false;

    CSimulationResults() = default;
    explicit CSimulationResults(CombatInstance* combat) : combat(combat) {}

    int Stars() const;  // Of a defence 3 or 0.
    int CurrentBuildings() const { return _currentBuildings; }
    void SetCurrentBuildings(int count);  // Set `hqDead` first: percentage and stars follow at once.
    int WavesCompleted() const { return _wavesCompleted; }
    void SetWavesCompleted(int count);

    std::string GetCombatHash() const;  // Empty without a field.
    std::string GetDebugHash() const;

private:
    int ResultsHash() const;

    int _currentBuildings = 0;
    int _wavesCompleted = 0;
    CombatInstance* combat = nullptr;
};
