#pragma once
#include <benchmark/benchmark.h>

#include <chrono>

// Runs both side by side and shows how many times as long the first one takes, and the most that it may.
template <class Ours, class Other>
void CompareTimes(benchmark::State& state, double aim, Ours ours, Other other) {
    using Clock = std::chrono::steady_clock;
    double mine = 0, theirs = 0;
    for (auto _ : state) {
        auto start = Clock::now();
        ours();
        auto middle = Clock::now();
        other();
        mine += std::chrono::duration<double>(middle - start).count();
        theirs += std::chrono::duration<double>(Clock::now() - middle).count();
    }
    state.counters["ratio"] = mine / theirs;
    state.counters["aim"] = aim;
}
