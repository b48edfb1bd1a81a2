#pragma once
#include "game/rules/Army.h"
#include "server/core/Player.h"

struct ArmyState {
    ArmySyncData army;     // without its levels
    Map<int, int> levels;  // of units that were researched; the others have their first one
    float booster = 1;     // that the queue runs with, and until when
    int64_t boosterUntil = 0;
};

struct Army {
    static int LevelOf(Player& player, int unit);
    static bool Unlocked(Player& player, int unit);
    static int Housing(Player& player);
    static void Use(Player& player, int unit, int amount);  // in battle; refuses more than are ready
    static void FinishTraining(Player& player);             // of as many as find room
    static void BoosterChanged(Player& player);             // the queue runs on at another speed from now on
    static ArmySyncData ForClient(Player& player);          // with all levels
};
