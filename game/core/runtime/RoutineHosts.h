#pragma once
#include "game/Game.h"

// Routines of things that may be switched off or destroyed meanwhile run here.
//
//     GlobalCoroutineManager::Instance->StartRoutine(RecolourCitizens());
class GlobalCoroutineManager : public Component {
public:
    static Ref<GlobalCoroutineManager> Instance;  // the first one

    void StartCoroutine(std::function<void(float)> action) {}

    void OnCreated() override;
    void OnDestroyed() override;
};

struct CoroutineUtils {
    // `done` gets the failure that ended the routine, or none.
    static Routine StartThrowingCoroutine(Ptr<Component> host, Routine routine,
                                          std::function<void(std::exception_ptr)> done);
};

// Its object survives scene loads.
class KeepAlive : public Component {
public:
    void OnCreated() override;
};
