/*
 * Keeps achievement reports in memory while `available` is set, the latest percentage replacing
 * the earlier one for the same id. SignIn answers through a posted call, with the value
 * `available` has when that runs.
 */
#include "engine/platform/Achievements.h"

#include "base/MainThread.h"

namespace engine {

Result<bool> Achievements::SignIn() {
    Result<bool> answer;
    MainThread::Post([answer] { answer.Complete(available); });
    return answer;
}

void Achievements::Report(const std::string& id, double percent) {
    if (available) reported.Set(id, percent);
}

void Achievements::Show() {
    if (!available) return;
    shown++;
    Log::Info("Achievements: " + std::to_string(reported.Count()) + " reported");
}

}  // namespace engine
