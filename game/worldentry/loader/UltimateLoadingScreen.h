#pragma once
#include "game/Game.h"

class RandomBackgroundLoader;
class UIGameButton;

enum class LoadingColors { Default = 0, Defense = 1, Event = 2, Tournament = 3, SoloTournament = 4 };

// Covers the screen while worlds change. When it goes it raises "WorldLoadedAndReadyForAction" on the game's text
// channel.
class UltimateLoadingScreen : public Component {
public:
    Ref<Label> _hintsTitle;
    Ref<UIGameButton> _exitButton;
    Ref<CanvasGroup> _exitButtonFader;
    Ref<CanvasGroup> rootParent;
    Ref<RandomBackgroundLoader> _randomBGLoader;
    bool _isMatchmaking = false;
    bool shouldFinish = false;
    bool IsActive = false;
    bool IsLoadingComplete = true;
    std::function<void()> OnLoadingHomeComplete;

    void OnStart(LoadingColors type, bool isMatchmaking, bool isReturnHome, float fadeDuration);
    void OnFinish();
    void OnContinueGame();
    void ActivateButton();
    void OnForceExitLoading();
    void ToggleEditor();

private:
    int entering_ = 0;  // the delayed end of uncovering
};
