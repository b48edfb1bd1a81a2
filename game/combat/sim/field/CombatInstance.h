#pragma once
#include "base/Base.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/field/CSimulationScenario.h"

class CSimulationLogic;

// One battle: its field, its input and its results.
class CombatInstance {
public:
    static inline thread_local bool visualize = false;  // Whether the start and the end of the battle are announced.

    bool replayFine = false;  // After a replay: it ended as the battle did.
    std::unique_ptr<CSimulationLogic> Logic;
    Shared<CSimulationScenario> Scenario;
    Shared<CSimulationResults> Results;
    int PointMultiplier = 1;  // On the combat points that a destroyed building awards.

    explicit CombatInstance(Shared<CSimulationScenario> scenario);
    ~CombatInstance();

    const WorldSettingsData& Settings() const { return Scenario->Settings(); }
    int CombatPoints() const { return _combatPoints; }
    void SetCombatPoints(int value);
    void StartCombat();
    void FinishCombat();
    void ResetField();
    void Clear();

private:
    int _combatPoints = 0;
};
