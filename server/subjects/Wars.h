#pragma once
#include "server/subjects/Battles.h"

struct EventRun;

// Wars between families. Each is a run of the calendar of events, whose phases are minutes.
struct Wars {
    static Json Meta(ServerPlayer& player, const EventRun& run);             // what the client knows of its event
    static Json Conclude(ServerPlayer& player, const BattleResult& result);  // the answer's own fields
    static void Withdraw(ServerPlayer& player);                              // from a battle without any deployment
};
