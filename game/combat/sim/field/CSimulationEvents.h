#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/UnitRecords.h"

// The battle events that the battle flow and its screens listen to. Like all events of the simulation they belong to
// the thread that runs the battle: a server that checks battles beside the game disturbs no screen.
struct CSimulationEvents {
    static thread_local Event<int> OnCombatPointsChanged;
    static thread_local Event<> OnMatchStarted;
    static thread_local Event<> OnCombatStarted;
    static thread_local Event<> OnCombatFinished;
    static thread_local Event<> OnClear;
    static thread_local Event<> OnClearEffectsOnly;
    static thread_local Event<CsWarningType> OnWarning;
    static thread_local Event<MiniCharInfo> OnUnitUsed;
    static thread_local Event<> OnGroupUsed;
};
