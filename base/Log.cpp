/*
 * Sends each line to stderr and to the registered hooks. One State holds the hooks and settings;
 * its lock keeps lines from several threads apart, while the two settings are atomic and read
 * without it.
 */
#include "base/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <utility>
#include <vector>

namespace Log {
namespace {
struct State {
    // Recursive, because hooks run while Write holds it and may themselves log or change the
    // hooks.
    std::recursive_mutex lock;
    std::vector<std::pair<int, Hook>> hooks;
    int lastHook = 0;
    std::atomic<Level> printed = Level::Info;
    std::atomic<bool> development = true;
};

State& TheState() {
    static State* state = new State;  // outlives every static object that may still log
    return *state;
}
}  // namespace

void Write(Level level, std::string_view text) {
    static const char* const names[] = {"debug", "info", "warning", "error"};
    State& state = TheState();
    std::lock_guard guard(state.lock);
    if (level >= state.printed) std::fprintf(stderr, "%s: %.*s\n", names[int(level)], int(text.size()), text.data());
    // Walks a copy, so a hook may add or remove hooks; one removed meanwhile still gets this line.
    auto hooks = state.hooks;
    for (auto& [id, hook] : hooks) hook(level, text);
}

void Debug(std::string_view text) {
    if (IsDevelopment()) Write(Level::Debug, text);
}

int AddHook(Hook hook) {
    State& state = TheState();
    std::lock_guard guard(state.lock);
    state.hooks.emplace_back(++state.lastHook, std::move(hook));
    return state.lastHook;
}

void RemoveHook(int id) {
    State& state = TheState();
    std::lock_guard guard(state.lock);
    std::erase_if(state.hooks, [id](auto& entry) { return entry.first == id; });
}

void SetPrinted(Level level) { TheState().printed = level; }
bool IsDevelopment() { return TheState().development; }
void SetDevelopment(bool development) { TheState().development = development; }

Capture::Capture() {
    // Holds this, so a Capture must stay at its address until RemoveHook has run.
    hook_ = AddHook([this](Level, std::string_view text) {
        text_ += text;
        text_ += '\n';
    });
}

Capture::~Capture() { RemoveHook(hook_); }
}  // namespace Log
