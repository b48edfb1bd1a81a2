#pragma once
#include "server/subjects/Battles.h"

struct Tournament {
    static Json Conclude(ServerPlayer& player, const BattleResult& result);  // the answer's own fields
};
