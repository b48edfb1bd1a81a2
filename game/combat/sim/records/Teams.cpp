/*
 * Lists the enumerator names of the win conditions and battle types.
 */
#include "game/combat/sim/records/Teams.h"

#include "base/Base.h"

ENUM(CombatWinCondition, None, Standard, HeadquartersRush)
ENUM(CombatType, None, Multiplayer, Mission, Raid, Special)
