#include "game/boot/MainSceneHandler.h"

FIELDS(MainSceneHandler, BASE(Component))
OPERATIONS(MainSceneHandler, RestartGame)

Event<> MainSceneHandler::OnRestart;

void MainSceneHandler::RestartGameStatic() {
    OnRestart.Raise();
    UNBUILT;  // what lives longer than a scene, and the first scene anew
}
