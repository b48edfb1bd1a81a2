#pragma once
#include "game/Game.h"

struct BattleHelper {
    // Whether a built army base stands at home. When none does, the player is told, and shown what to build.
    static bool ArmyBaseStateGood();
    // Whether anybody could fight: a hero, a trained unit, one of the family. Otherwise the player is told.
    static bool HasArmy();
    // A search for an opponent breaks the player's shield: whoever has one is told before.
    static void SearchWithoutShield(std::function<void()> search);
    // Shows how units are trained.
    static void TeachRecruiting();
    // Leads to where units are trained.
    static void GoTraining();
};
