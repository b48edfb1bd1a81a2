#pragma once
#include "game/Game.h"

struct BattleHelper {
    // Whether a built army base stands at home. When none does, the player is told, and shown what to build.
    static bool ArmyBaseStateGood();
};
