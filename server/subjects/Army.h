#pragma once
#include "game/rules/Army.h"
#include "server/core/ServerPlayer.h"

struct ArmyState {
    ArmySyncData army;     // without its levels
    Map<int, int> levels;  // of units that were researched; the others have their first one
    Map<int, int> paid;    // for those in the queue, by unit
    float booster = 1;     // that the queue runs with, and until when
    int64_t boosterUntil = 0;
};

struct Army {
    static int LevelOf(ServerPlayer& player, int unit);
    static bool Unlocked(ServerPlayer& player, int unit);
    static int Housing(ServerPlayer& player);
    static void Use(ServerPlayer& player, int unit, int amount);  // in battle; refuses more than are ready
    static void FinishTraining(ServerPlayer& player);             // of all that find room; refuses if none
    static void SettleTraining(ServerPlayer& player);             // before and after its speed changes
    static ArmySyncData ForClient(ServerPlayer& player);          // with all levels
};
