#pragma once
#include "game/Game.h"

class IDataLoader;
class RandomBackgroundLoader;
class TutorialContainer;

// The first scene's loading screen. It signs the player in, brings everything onto the device and lets the scene "Main"
// begin; its progress bar then serves the loading of worlds, until the main scene fades it out.
class Loading : public Component {
public:
    static constexpr const char* SSL_TEXT =
        "Unusual traffic detected.<br> Your connection may be using a VPN or proxy.<br> Please restart the game!";
    static constexpr const char* FETCH_CONF_ERR_TEXT =
        "Failed to retrieve configuration files.<br> Please check your internet connection and try again.";
    static constexpr const char* FETCH_ASSETS_ERR_TEXT =
        "Failed to retrieve asset information.<br> Please check your internet connection and try again.";
    static constexpr const char* DOWNLOAD_ASSETS_ERR_TEXT =
        "Failed to download assets.<br> Please check your internet connection and try again.";
    static constexpr const char* DOWNLOAD_CFG_ERR_TEXT =
        "Failed to download configuration.<br> Please check your internet connection and try again.";
    static constexpr const char* LOAD_DATABASE_ERR_TEXT = "Failed to load database. Please restart the game!";
    static constexpr const char* DEFAULT_ERR_TEXT = "Failed to load game. Please restart the game!<br>";

    static Ref<Loading> instance;

    bool gameStarted = false;
    Ref<SceneObject> loginContent;
    Ref<SceneObject> loadingContent;
    Ref<Slider> loadingProgressBar;
    Ref<Label> progressText;
    Ref<Label> connectingText;
    Ref<Label> loginVersion, loadingVersion;
    Ref<TutorialContainer> tutorialContainer;
    List<Ref<UIRect>> unitsPunch;
    List<Ref<UIRect>> originalPosUnitsPunch_1, originalPosUnitsPunch_2, originalPosUnitsPunch_3;
    Ref<SceneObject> holderUnitsPunch;
    Ref<UIRect> holderLoginOptions;
    Ref<CanvasGroup> canvasGroupDecorsLogin;
    Ref<CanvasGroup> canvasGroupConnectingStatus;
    Vector3 originalPosHolderLoginOptions;
    Ref<Sprite> loadingGraphicA;
    Ref<SceneObject> background;
    Ref<RandomBackgroundLoader> randomBGLoader;
    bool _allChecked = false;
    bool _doUpdate = true;
    float _smoothProgress = 0;
    Shared<engine::SceneLoad> asyncLoading;
    Routine loadingRoutine, connectingStatusRoutine, initializedRoutine;
    bool shouldWaitTime = false;
    float _targetProgress = 0;
    std::function<float()> _loader;
    float _lastProgress = 0;
    int64_t TotalBytesDownloadRequired = 0;

    // For the older fetch of the whole set of files.
    std::string LoaderTitle;
    float fileLoading = 0;
    List<Shared<IDataLoader>> loaders;
    void RegisterLoaders(const List<Shared<IDataLoader>>& more) { loaders.AddRange(more); }

    void SetProgress(float progress, const std::string& title);
    // A new stretch of the bar, driven by a source, or steadily without one.
    void RegisterLoadingProgress(float targetProgress, std::function<float()> loader = {});
    bool SetDownloadExtraFilesProgress(float progress, const std::string& title);
    // Every gate of the start: waits for the condition, or gives up after that many real seconds and says so.
    static Routine WaitUntilOrTimeout(std::function<bool()> condition, float timeoutSeconds, const char* tag);
    Routine FadeOutLoading(bool ignoreActualFade, std::function<void()> onComplete = {});
    void OnStartGame();
    bool IsConnectedToServer();
    bool IsServerReady();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    Routine Initialized();
    Routine SignIn();
    Routine LoadBelongings();
    Routine LoadingRoutineV2();
    void ShowFilm();
    Routine Download();
    Routine FollowDownload();
    Routine LoadDefinitions();
    Routine LoadMainScene();
    Routine ConnectingStatus();
    Routine StartGame();
    void SignInAgain(int choice);
    void WelcomeFirstSession();
    void showLoginAnim();
    void ResetLogin();
    void ResetUnits();
    void PunchUnits(float seconds);
    void SetBar(float value, const std::string& caption);
    void AdvanceBar();
    bool CountDownLoginDelay();
    bool ShowDownload();
    bool SetDownloadProgress(float part, double megabytes);
    void Fail(const std::string& key, const std::string& text, const std::string& code = "");
    void OnLoadingDisconnected();

    bool failed_ = false;  // the player was told
    bool filmRuns_ = false;
};
