#pragma once
#include "game/Game.h"

struct HomeDataJson;

// The controller of the scene "Main": it makes the running home screen out of the home data, and carries the restart.
class MainSceneHandler : public Component {
public:
    static Ref<MainSceneHandler> Instance;
    static Lasting<Event<>> OnRestart;  // everything that is open closes itself

    bool homeDataLoaded = false;
    std::string _storedTutStep;
    Routine _initializeHomeDataCoroutine;
    bool homeDataInitialized = false;

    Routine InitializeHomeData();
    void OnTutorialCheckCompleted(const std::string& tutorialId);
    void TestLIB(bool value);

    // Tears the game down and begins with the first scene again. Does nothing while another restart runs.
    static void RestartGameStatic();
    void RestartGame() { RestartGameStatic(); }

    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    void OnDisconnectedOnMainScene();
    void TakeAgain(const Shared<HomeDataJson>& home, const Json& document);
    Routine BeginAnewOnceAnswered();
    Routine FetchMissingFiles();
    Routine StartChat();
};
