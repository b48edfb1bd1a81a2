/*
 * Turns levels into text and list positions, and compares or limits them. The methods keep no
 * state, and apart from InRange, Clamp and Random they check no bounds.
 */
#pragma once
#include "game/Game.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

// Levels count from 1, positions in a list of levels from 0.
struct LevelUtility {
    static std::string LevelToString(int level, bool parentheses = false) {
        std::string text = Words("level_model", level);
        return parentheses ? "(" + text + ")" : text;
    }
    static std::string Titled(const std::string& name, int level, const std::string& color = "#FFD257") {
        return Beside(name, "<color=" + color + ">" + LevelToString(level, true) + "</color>");
    }
    // Level 1 gives 0; level 0 would give -1, which is no list position.
    static int LevelToIndex(int level) { return level - 1; }
    static int IndexToLevel(int index) { return index + 1; }
    static int NextLevel(int level) { return level + 1; }
    static int Sum(int level, int addValue) { return level + addValue; }
    static bool LevelReached(int current, int target) { return current >= target; }
    // Both ends belong to the range: 5 lies in 1 to 5.
    static bool InRange(int current, int min, int max) { return min <= current && current <= max; }
    // Without the leading :: this would call itself without end.
    static int Clamp(int level, int min, int max) { return ::Clamp(level, min, max); }
    static int Random(int min, int max) { return ::Random::Shared().Range(min, max); }
    static int LevelToNumber(int level) { return level; }
    static int NumberToLevel(int number) { return number; }
};
