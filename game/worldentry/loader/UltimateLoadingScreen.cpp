#include "game/worldentry/loader/UltimateLoadingScreen.h"

ENUM(LoadingColors, Default, Defense, Event, Tournament, SoloTournament)
FIELDS(UltimateLoadingScreen, _hintsTitle, _exitButton, _exitButtonFader, rootParent, _randomBGLoader)
OPERATIONS(UltimateLoadingScreen, OnForceExitLoading)

void UltimateLoadingScreen::OnStart(LoadingColors type, bool isMatchmaking, bool isReturnHome, float fadeDuration) {
    UNBUILT;
}
void UltimateLoadingScreen::OnFinish() { UNBUILT; }
void UltimateLoadingScreen::OnContinueGame() { UNBUILT; }
void UltimateLoadingScreen::ActivateButton() { UNBUILT; }
void UltimateLoadingScreen::OnForceExitLoading() { UNBUILT; }
void UltimateLoadingScreen::ToggleEditor() { UNBUILT; }
