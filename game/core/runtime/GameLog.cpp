/*
 * Writes a caption with the real time, to at most two decimals, to the debug log.
 */
#include "game/core/runtime/GameLog.h"

void GameLog::TLog(const std::string& caption) {
    Log::Debug(Format("#dTime# {0}: {1:#.##}", caption, float(Time::RealNow())));
}
