/*
 * Gives callers fixed names for logging, analytics and clipboard calls. Apart from `TLog` the
 * bodies are empty, so a call does no more than build its arguments, and code can keep such calls
 * in place without depending on any effect.
 */
#pragma once
#include "game/Game.h"

// Hooks that tools may fill. Only `TLog` writes: how long after the start something happened.
struct GameLog {
    static void TLog(const std::string& caption);

    static void AnalyticLocalEvent(const std::string& message) {}
    static void AnalyticInGameTransactionEvent(const std::string& message) {}
    static void QDebug(const std::string& message, int index = 0) {}
    static void QLog(const std::string& message, int index = 0) {}
    static void QInfo(const std::string& message, int index = 0) {}
    static void QError(const std::string& message, int index = 0) {}
    // Nothing is written here, unlike `Log::Error`, which the scene loader and the file storage
    // use for failures.
    static void Error(const std::string& message, int index = 0) {}
    static void ToDo(const std::string& text) {}
    static void CopyToClipboard(const std::string& text) {}
    static void DebugLog(const std::string& message, const std::string& category) {}
    static void STime(const std::string& header, float time) {}
    static void UTime(const std::string& header, float time) {}
    static void LogForUser(const std::string& colour, const std::string& id, const std::string& message,
                           bool oldLogic = false) {}
};
