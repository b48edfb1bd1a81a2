#include "game/boot/SplashScreen.h"

FIELDS(UISplashScreen, _content, _black, _blackOver, logoLetter, logoWord, crown, glow)
FIELDS(HintManager, contentHolder, contentHolderCanvasGroup, hintText, hintList, showTime)
FIELDS(RandomBackgroundLoader, images, imagesBattle, image1, image2, fadeDuration, delayBetweenImages)
FIELDS(LoadingMM, canvas, textCounter)
OPERATIONS(LoadingMM, OnStartCounter, OnStopCounter)
FIELDS(GameLoadingView, loadingAnim, graphics, loadingCounter)
OPERATIONS(GameLoadingView, OnStartLoading, OnLoading, OnEndLoading, Hide, OnAnimCompleted)
FIELDS(GameLoadingScreenHelp, parentLoadingView)
OPERATIONS(GameLoadingScreenHelp, OnCompletedLoading)

Ref<UISplashScreen> UISplashScreen::Instance;
Ref<HintManager> HintManager::instance;

void GameLoadingView::OnAnimCompleted() { graphics->Object()->SetActive(false); }
void GameLoadingView::OnFrame() {
    if (loadingActive) _timeActive += Time::Delta();
}
void GameLoadingScreenHelp::OnCompletedLoading() {
    if (parentLoadingView) parentLoadingView->OnAnimCompleted();
}

void UISplashScreen::OnCreated() { UNBUILT; }
void UISplashScreen::OnFirstFrame() { UNBUILT; }
void HintManager::Show() { UNBUILT; }
void HintManager::Hide() { UNBUILT; }
void HintManager::OnCreated() { UNBUILT; }
Routine HintManager::ShowHints() { return UNBUILT; }
std::string HintManager::RandomHint() { return UNBUILT; }
void RandomBackgroundLoader::RandomSplashScreen() { UNBUILT; }
void RandomBackgroundLoader::RandomHome() { UNBUILT; }
void RandomBackgroundLoader::RandomBattle() { UNBUILT; }
void RandomBackgroundLoader::GoToRandomBG2(float progress) { UNBUILT; }
void RandomBackgroundLoader::OnClose() { UNBUILT; }
void LoadingMM::OnStartCounter() { UNBUILT; }
void LoadingMM::OnStopCounter() { UNBUILT; }
void GameLoadingView::OnStartLoading() { UNBUILT; }
void GameLoadingView::OnEndLoading() { UNBUILT; }
void GameLoadingView::Hide() { UNBUILT; }
