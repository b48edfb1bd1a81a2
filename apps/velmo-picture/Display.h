#pragma once
#include "base/Base.h"

// Takes pictures of the battle's display, with few and with many kinds of troops, in those sizes and that language.
List<std::string> SaveBattleDisplay(const List<std::string>& sizes, const std::string& language);
// How it ended: won, barely won, lost, with much loot, and defended.
List<std::string> SaveBattleResults(const List<std::string>& sizes, const std::string& language);
