#pragma once
#include "server/subjects/Battles.h"

struct Tournament {
    static std::string IdOf(ServerPlayer& player);                           // empty without one
    static void ShowStandings(ServerPlayer& player);                         // to all who are there
    static Json Conclude(ServerPlayer& player, const BattleResult& result);  // the answer's own fields
};
