#pragma once
#include "game/Game.h"

// The controller of the main scene. Whoever must end with the running game listens to its restart.
class MainSceneHandler : public Component {
public:
    static Event<> OnRestart;

    static void RestartGameStatic();
    void RestartGame() { RestartGameStatic(); }
};
