#include "game/boot/Loading.h"

#include "game/boot/DataLoaders.h"
#include "game/boot/SplashScreen.h"
#include "game/tutorial/TutorialContainer.h"

FIELDS(Loading, loginContent, loadingContent, loadingProgressBar, progressText, connectingText, loginVersion,
       loadingVersion, tutorialContainer, unitsPunch, originalPosUnitsPunch_1, originalPosUnitsPunch_2,
       originalPosUnitsPunch_3, holderUnitsPunch, holderLoginOptions, canvasGroupDecorsLogin,
       canvasGroupConnectingStatus, loadingGraphicA, background, randomBGLoader)

Ref<Loading> Loading::instance;

void Loading::RegisterLoadingProgress(float targetProgress, std::function<float()> loader) {
    _targetProgress = Clamp(targetProgress, 0.0f, 1.0f);
    _lastProgress = _smoothProgress;
    _loader = std::move(loader);
}

void Loading::SetProgress(float progress, const std::string& title) { UNBUILT; }
bool Loading::SetDownloadExtraFilesProgress(float progress, const std::string& title) { return UNBUILT; }
Routine Loading::FadeOutLoading(bool ignoreActualFade, std::function<void()> onComplete) { return UNBUILT; }
void Loading::OnStartGame() { UNBUILT; }
bool Loading::IsConnectedToServer() { return UNBUILT; }
bool Loading::IsServerReady() { return UNBUILT; }
void Loading::OnCreated() { UNBUILT; }
void Loading::OnFirstFrame() { UNBUILT; }
void Loading::OnFrame() { UNBUILT; }
void Loading::OnDisabled() { UNBUILT; }
void Loading::OnDestroyed() { UNBUILT; }
Routine Loading::Initialized() { return UNBUILT; }
Routine Loading::LoadingRoutineV2() { return UNBUILT; }
Routine Loading::ConnectingStatus() { return UNBUILT; }
Routine Loading::WaitUntilOrTimeout(std::function<bool()> condition, float timeoutSeconds, std::string tag) {
    return UNBUILT;
}
Routine Loading::StartGameCheck() { return UNBUILT; }
Routine Loading::StartGame() { return UNBUILT; }
void Loading::showLoginAnim() { UNBUILT; }
void Loading::OnLoadingDisconnected() { UNBUILT; }
