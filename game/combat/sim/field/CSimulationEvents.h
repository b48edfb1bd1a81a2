#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/UnitRecords.h"

// The battle events that the battle flow and its screens listen to. Like all events of the simulation they belong to
// the thread that runs the battle: a server that checks battles beside the game disturbs no screen.
struct CSimulationEvents {
    static inline thread_local Event<int> OnCombatPointsChanged;
    static inline thread_local Event<> OnMatchStarted;
    static inline thread_local Event<> OnCombatStarted;
    static inline thread_local Event<> OnCombatFinished;
    static inline thread_local Event<> OnClear;
    static inline thread_local Event<> OnClearEffectsOnly;
    static inline thread_local Event<CsWarningType> OnWarning;
    static inline thread_local Event<MiniCharInfo> OnUnitUsed;
    static inline thread_local Event<> OnGroupUsed;
};
