#pragma once
#include "game/Game.h"

namespace VelmoExternals {
struct Job {
    std::function<Routine()> action;
    int priority = 0;  // higher ones run first
};

// Small jobs, one after the other. A job that waits holds the queue.
class JobSystem {
public:
    void AddJob(std::function<void()> action, int priority);
    void AddJob(std::function<Routine()> routine, int priority);
    void Start();
    void Stop();  // also the running job; the waiting ones stay

private:
    Routine ProcessJobAsync();

    List<Job> jobs;
    Routine jobCoroutine;
};
}  // namespace VelmoExternals
