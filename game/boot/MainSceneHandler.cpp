#include "game/boot/MainSceneHandler.h"

FIELDS(MainSceneHandler)

Ref<MainSceneHandler> MainSceneHandler::Instance;
Lasting<Event<>> MainSceneHandler::OnRestart;

void MainSceneHandler::TestLIB(bool value) { UNBUILT; }

Routine MainSceneHandler::InitializeHomeData() { return UNBUILT; }
void MainSceneHandler::OnTutorialCheckCompleted(const std::string& tutorialId) { UNBUILT; }
void MainSceneHandler::RestartGameStatic() { UNBUILT; }
void MainSceneHandler::OnCreated() { UNBUILT; }
void MainSceneHandler::OnEnabled() { UNBUILT; }
void MainSceneHandler::OnFirstFrame() { UNBUILT; }
void MainSceneHandler::OnDisabled() { UNBUILT; }
void MainSceneHandler::OnDestroyed() { UNBUILT; }
void MainSceneHandler::OnDisconnectedOnMainScene() { UNBUILT; }
Routine MainSceneHandler::StartChat() { return UNBUILT; }
