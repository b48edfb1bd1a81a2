/*
 * Provides components that host routines across scene loads and a wrapper that reports how a
 * routine ended. The first `GlobalCoroutineManager` registers itself as the instance and later
 * ones destroy themselves.
 */
#include "game/core/runtime/RoutineHosts.h"

FIELDS(GlobalCoroutineManager)
FIELDS(KeepAlive)

Ref<GlobalCoroutineManager> GlobalCoroutineManager::Instance;

void GlobalCoroutineManager::OnCreated() {
    if (Instance && Instance != this) {
        Object()->Destroy();
        return;
    }
    Instance = this;
    Scenes::Keep(Object());
}

void GlobalCoroutineManager::OnDestroyed() { StopRoutines(); }

static Routine Watch(Routine routine, std::function<void(std::exception_ptr)> done) {
    // Stays null if the routine ends normally. Keeping the exception here lets both endings reach
    // the same call of `done`, which is made outside the handler.
    std::exception_ptr failure;
    try {
        co_await routine;
    } catch (...) {
        failure = std::current_exception();
    }
    if (done) done(failure);
}

Routine CoroutineUtils::StartThrowingCoroutine(Ptr<Component> host, Routine routine,
                                               std::function<void(std::exception_ptr)> done) {
    return host->StartRoutine(Watch(std::move(routine), std::move(done)));
}

void KeepAlive::OnCreated() { Scenes::Keep(Object()); }
