/*
 * Runs queued jobs one at a time in a single routine. Plain functions are wrapped as routines, so
 * both kinds share one list, and the processing routine co-owns that list and can outlive the
 * `JobSystem`.
 */
#include "game/core/runtime/JobSystem.h"

#include "game/core/runtime/Runner.h"

namespace VelmoExternals {
// The action is taken by value so that it lives in the routine until its turn comes.
static Routine RunOnce(std::function<void()> action) {
    action();
    co_return;
}

void JobSystem::AddJob(std::function<void()> action, int priority) { AddJob(RunOnce(std::move(action)), priority); }

void JobSystem::AddJob(Routine routine, int priority) { jobs->Add({std::move(routine), priority}); }

void JobSystem::Start() { jobCoroutine = Runner::StartCoroutine(ProcessJobAsync(jobs)); }

void JobSystem::Stop() { Runner::StopCoroutine(jobCoroutine); }

Routine JobSystem::ProcessJobAsync(Shared<List<Job>> jobs) {
    while (true) {
        if (jobs->Empty()) {
            // Here the routine holds the last reference to the list: nobody can add a job any
            // more.
            if (jobs.Alone()) co_return;
            co_await NextFrame();
            continue;
        }
        // Sorting again before each pick lets a job added during a wait overtake those already
        // queued.
        jobs->SortByDescending([](const Job& job) { return job.priority; });
        // The job leaves the list before it runs, because a running job may add others.
        Job job = jobs->First();
        jobs->RemoveAt(0);
        // The last jobs often free what the first ones blocked: they must come whatever happens before.
        try {
            co_await job.action;
        } catch (...) {
            LogFailure("a job");
        }
    }
}
}  // namespace VelmoExternals
