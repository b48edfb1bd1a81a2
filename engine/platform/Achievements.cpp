#include "engine/platform/Achievements.h"

#include "base/MainThread.h"

namespace engine {

void Achievements::SignIn(std::function<void(bool success)> answer) {
    MainThread::Post([answer = std::move(answer)] {
        if (answer) answer(available);
    });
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
