#pragma once
#include "game/Game.h"

namespace VelmoExternals {
struct Job {
    Routine action;
    int priority = 0;  // higher ones run first
};

// Small jobs, one after the other. A job that waits holds the queue. Whoever starts it may let it go: what was added is
// still done.
class JobSystem {
public:
    void AddJob(std::function<void()> action, int priority);
    void AddJob(Routine routine, int priority);  // it begins when its turn comes
    void Start();
    void Stop();  // also the running job; the waiting ones stay

private:
    static Routine ProcessJobAsync(Shared<List<Job>> jobs);

    Shared<List<Job>> jobs = New<List<Job>>();
    Routine jobCoroutine;
};
}  // namespace VelmoExternals
