/*
 * Leads one battle from its start to its end and tells listeners about it. Finishing either stores
 * the hash in the scenario or, in a replay, compares it with the stored one.
 */
#include "game/combat/sim/field/CombatInstance.h"

#include "game/combat/sim/field/CSimulationLogic.h"

// Members are set in the order of their declaration, so the logic gets this pointer before
// Scenario and Results exist and must not use them in its constructor.
CombatInstance::CombatInstance(Shared<CSimulationScenario> scenario)
    : Logic(std::make_unique<CSimulationLogic>(this)),
      Scenario(std::move(scenario)),
      Results(New<CSimulationResults>(this)) {}

// Defined here because the header only declares CSimulationLogic, which the unique_ptr needs
// complete to delete.
CombatInstance::~CombatInstance() = default;

void CombatInstance::SetCombatPoints(int value) {
    if (std::exchange(_combatPoints, value) != value) CSimulationEvents::OnCombatPointsChanged.Raise(value);
}

void CombatInstance::StartCombat() {
    if (visualize) CSimulationEvents::OnCombatStarted.Raise();
}

void CombatInstance::FinishCombat() {
    if (!Logic) return;
    Logic->Finish();
    if (visualize) CSimulationEvents::OnCombatFinished.Raise();
    if (!Logic) return;  // A listener may have cleared the battle.
    if (Settings().isReplay) {
        replayFine = Scenario->other.expectedHash == Results->GetCombatHash();
    } else {
        Scenario->other.expectedHash = Results->GetCombatHash();
        Scenario->other.debugHash = Results->GetDebugHash();
    }
}

void CombatInstance::ResetField() {
    CSimulationEvents::OnClearEffectsOnly.Raise();
    Results = New<CSimulationResults>(this);
    Logic->ResetField();
}

// Whoever shows the battle lets go of its objects while they still exist.
void CombatInstance::Clear() {
    // The members are already null when listeners hear of it, while the locals keep the objects
    // alive until the function returns.
    auto logic = std::move(Logic);
    auto scenario = std::exchange(Scenario, nullptr);
    auto results = std::exchange(Results, nullptr);
    CSimulationEvents::OnClear.Raise();
}
