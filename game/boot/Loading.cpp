/*
 * Carries the player from the first scene into "Main" as a chain of coroutines: Initialized waits
 * for the handshake, the home data and the sign-in, then LoadingRoutineV2 downloads, reads the
 * definitions and loads the scene with its activation held back. Fail raises failed_, which
 * LoadingRoutineV2 checks between its stages. OnFrame runs beside the chain: it moves the bar
 * towards the last registered target and, once _allChecked is set and no login delay is left,
 * calls OnStartGame, whose routine releases the scene. The object outlives scene changes until
 * FadeOutLoading destroys it.
 */
#include "game/boot/Loading.h"

#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Device.h"
#include "engine/ui/Layout.h"
#include "game/account/Analytics.h"
#include "game/account/MiddlewareAudio.h"
#include "game/account/Notifications.h"
#include "game/boot/AddressableFiles.h"
#include "game/boot/DataLoaders.h"
#include "game/boot/GameLogic.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/PromoVideo.h"
#include "game/boot/SplashScreen.h"
#include "game/boot/SystemController.h"
#include "game/core/runtime/Fader.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/market/SkinLogic.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/worldentry/districts/DistrictsWorld.h"

FIELDS(Loading, loginContent, loadingContent, loadingProgressBar, progressText, connectingText, loginVersion,
       loadingVersion, tutorialContainer, unitsPunch, originalPosUnitsPunch_1, originalPosUnitsPunch_2,
       originalPosUnitsPunch_3, holderUnitsPunch, holderLoginOptions, canvasGroupDecorsLogin,
       canvasGroupConnectingStatus, loadingGraphicA, background, randomBGLoader)

using engine::CrashReports, engine::Ease, engine::Settings;
using Trouble = AddressableFiles::AddressableFileExceptionState;

Ref<Loading> Loading::instance;

static constexpr float LoginHeight = -1035;  // of the options while they are hidden below the screen
static constexpr float Patience = 120;       // seconds for what usually takes a few

// Null until the network has a connector, so the gates below use it as their condition. Code that
// runs after those gates dereferences it directly.
static Ptr<HomeDataDownloader> Home() {
    return Network::Connector() ? Network::Connector()->HomeDownloader.Get() : nullptr;
}
static Ptr<ConfigurationContainer> Configuration() { return SystemController::Instance->configuration; }
// Also true when there is no splash screen at all, so a missing one cannot hold up the start.
static bool SplashWasSeen() { return !UISplashScreen::Instance || UISplashScreen::Instance->seen; }

// ---- Its life ------------------------------------------------------------------------------------------------------

void Loading::OnCreated() {
    // A second Loading removes itself and leaves the first one's state alone; nothing below this
    // line may run for it.
    if (instance && instance != this) return Object()->Destroy();
    instance = this;
    Scenes::Keep(Object());
    if (loadingGraphicA) RandomBackgroundLoader::Put(background->Get<Image>(), loadingGraphicA);
    if (tutorialContainer && tutorialContainer->Validator) tutorialContainer->Validator->Reset();
    for (auto& version : {loadingVersion, loginVersion}) version->SetText("v" + engine::Device::applicationVersion);
    SetBar(0, "");
    // Must be read before Initialized calls ResetLogin, which moves the options to LoginHeight.
    // showLoginAnim slides them back to the height kept here.
    Vector2 place = holderLoginOptions->AnchoredPosition();
    originalPosHolderLoginOptions = {place.x, place.y, 0};
}
void Loading::OnFirstFrame() { initializedRoutine = StartRoutine(Initialized()); }
void Loading::OnDisabled() {
    initializedRoutine.Stop();
    connectingStatusRoutine.Stop();
}
// Takes back what Initialized set up: the subscription, which would otherwise call into a
// destroyed object, and the button for reporting bugs.
void Loading::OnDestroyed() {
    NetworkConnector::OnDisconnected.Remove(this, &Loading::OnLoadingDisconnected);
    if (HelloServer::Instance) GameUtility::SafeActive(HelloServer::Instance->buttonReportBug, false);
}

// ---- Waiting, and giving up ----------------------------------------------------------------------------------------

Routine Loading::WaitUntilOrTimeout(std::function<bool()> condition, float timeoutSeconds, const char* tag) {
    // Measured in unscaled time, so a paused or slowed game does not stretch the wait. A condition
    // that already holds returns without losing a frame. The routine hands back no result: after a
    // time-out the caller simply goes on, and must test the condition again if it cannot do
    // without it.
    double end = Time::PreciseUnscaledNow() + timeoutSeconds;
    while (!condition() && Time::PreciseUnscaledNow() < end) co_await NextFrame();
    // Tested once more, so that a condition met just as the time ran out is not reported as a
    // failure.
    if (condition()) co_return;
    std::string text = Format("Condition with tag = {0} timeout reached after {1} seconds", tag, timeoutSeconds);
    Log::Error(text);
    CrashReports::Report(text);
}

// It would lie over what went wrong.
static void EndFilm() {
    if (PromoVideo::Instance) PromoVideo::Instance->Object()->Destroy();
}

// The popup's only button begins anew.
void Loading::Fail(const std::string& key, const std::string& text, const std::string& code) {
    // Raised before anything is shown, and not lowered again in this class: LoadingRoutineV2 skips
    // each later stage once it is set. DEFAULT_ERR_TEXT ends in a line break, so a code such as
    // "code: 1001" appears on a line of its own below it.
    failed_ = true;
    EndFilm();
    HelloServer::NetworkPorblemPopup(Words("error"),
                                     LocalizationManager::GetLocalizedValueWithDefaultValue(key, text) + code);
}

void Loading::OnLoadingDisconnected() {
    UILoadingIndicator::Hide();  // it lies over the way to begin anew
    EndFilm();
    if (HelloServer::Instance) HelloServer::Instance->OnShowServerError("DISCONNECTED");
    // Both downloads are stopped, the asset bundles here and the fingerprint file below, so that
    // neither goes on behind the error.
    if (AddressableFiles::instance) AddressableFiles::instance->StopDownloadBundles();
    if (NetworkFiles::s_Instance) NetworkFiles::s_Instance->StopDLFingerPrintFileRoutine();
}

// ---- Until the player is signed in ---------------------------------------------------------------------------------

void Loading::ResetLogin() {
    holderLoginOptions->SetAnchoredY(LoginHeight);
    canvasGroupDecorsLogin->SetAlpha(0);
}

Routine Loading::Initialized() {
    NetworkConnector::OnDisconnected.Add(this, &Loading::OnLoadingDisconnected);
    ResetLogin();
    ResetUnits();
    randomBGLoader->OnClose();
    loadingContent->SetActive(false);
    loginContent->SetActive(false);
    // Cleared before any waiting, so that a value left from an earlier start cannot open the
    // dataReady gate further down.
    Configuration()->dataReady = false;
    if (auto analytics = AnalyticsManager::Instance()) analytics->Load();

    co_await WaitUntilOrTimeout([] { return HelloServer::Instance; }, 300, "HelloServer");
    if (!HelloServer::Instance) co_return Fail("default_err", DEFAULT_ERR_TEXT, "code: 1001");
    co_await Until([] { return HelloServer::Instance->IsSettingAccepted() && SplashWasSeen(); });
    // Only starts the query. Its answer is awaited at the top of Download, so the size is worked
    // out while the player is still signing in.
    AddressableFiles::instance->GetDownloadSize();
    PunchUnits(0.3f);
    co_await WaitUntilOrTimeout([] { return Home(); }, 60, "NetworkConnector");
    if (!Home()) co_return Fail("default_err", DEFAULT_ERR_TEXT, "code: 1002");
    co_await Until([] { return Configuration()->dataReady; });  // the login may let the player wait for hours
    // The main part of the home data is enough to sign in with; LoadDefinitions waits for the
    // rest. Running out of time does not end the start by itself, the check on homeData after it
    // does.
    co_await WaitUntilOrTimeout([] { return Home()->mainHomeDataDownloaded || Home()->allDone; }, 600, "home data");
    if (Home()->homeData.IsNone()) co_return Fail("default_err", DEFAULT_ERR_TEXT, "code: 1003");
    UILoadingIndicator::Hide();
    co_await SignIn();
    loginContent->SetActive(false);
    loadingContent->SetActive(true);
    co_await LoadBelongings();

    HelloServer::Instance->ShowButtonReportBug();
    if (auto analytics = AnalyticsManager::Instance()) analytics->LogEvent("loginSuccess");
    // Lets OnFrame act again. It still holds back until LoadingRoutineV2 sets _allChecked at its
    // very end.
    _doUpdate = true;
    loadingRoutine.Stop();
    loadingRoutine = StartRoutine(LoadingRoutineV2());
}

Routine Loading::SignIn() {
    auto account = GameLogic::Instance()->AuthenLogic;
    // Cleared first, or a true left from an earlier sign-in would end the loop below at once. The
    // loop has no time limit, because the player may take as long as they like over the login
    // options. An AUTH_CHOSEN of 0 shows those options; other values try to sign in without
    // asking.
    account->IsFinishedAuthenticate = false;
    int choice = Settings::Int("AUTH_CHOSEN");
    choice == 0 ? showLoginAnim() : SignInAgain(choice);
    while (!account->IsFinishedAuthenticate) co_await NextFrame();
}

void Loading::SignInAgain(int choice) {
    UILoadingIndicator::Show();
    auto onAnswer = Bound(this, [this, choice](HandledNetworkResponse& answer) {
        UILoadingIndicator::Hide();
        auto account = GameLogic::Instance()->AuthenLogic;
        // With choice 2, a successful answer is not enough: the account must still be linked. If
        // it is not, AUTH_CHOSEN goes back to 0, so the next start shows the options at once. A
        // failed answer leaves the stored choice as it was, so the next start tries it again. In
        // both cases IsFinishedAuthenticate stays false, SignIn keeps waiting and the options
        // appear.
        bool lostLink = answer.IsSuccessfull && choice == 2 && !account->IsLinked;
        if (lostLink) Settings::SetInt("AUTH_CHOSEN", 0);
        account->IsFinishedAuthenticate = answer.IsSuccessfull && !lostLink;
        loadingContent->SetActive(account->IsFinishedAuthenticate);
        if (account->IsFinishedAuthenticate)
            loginContent->SetActive(false);
        else
            showLoginAnim();
    });
    GameLogic::Instance()->AuthenLogic->VerifyCode("", LoginType::Guest, {}, onAnswer, true);
}

void Loading::showLoginAnim() {
    loginContent->SetActive(true);
    // Puts the options below the screen and the decorations at alpha 0 first, so that the
    // animation has the same starting point however often it is shown.
    ResetLogin();
    Tweens::Alpha(canvasGroupDecorsLogin, 1, 0.25f).Easing(Ease::SineIn);
    Tweens::MoveAnchoredY(holderLoginOptions, originalPosHolderLoginOptions.y, 0.25f).Easing(Ease::SineIn);
}

// What the player holds on the market, and wears.
Routine Loading::LoadBelongings() {
    auto logic = GameLogic::Instance();
    co_await logic->UserMarketPlaceManager->RequestMyItems(0, 200, {});
    co_await logic->UserMarketPlaceManager->RequestMyListingItems(0, 100, {});
    // Returns before the skins are there, hence the wait on IsSkinEquippedLoaded. If that times
    // out it is only logged, and the start goes on without them.
    logic->SkinLogic->LoadMyEquippedItems();
    co_await WaitUntilOrTimeout([] { return GameLogic::Instance()->SkinLogic->IsSkinEquippedLoaded; }, Patience,
                                "equipped skins");
}

Routine Loading::ConnectingStatus() {
    if (!connectingText) co_return;
    co_await Until([] { return Network::Connector(); });
    canvasGroupConnectingStatus->SetAlpha(1);
    // The connector is looked up afresh each frame because it may vanish while this waits; the
    // loop then ends as it does at full progress, and the text is cleared. A userDataLoading of
    // 0.25 shows as 25%.
    while (Network::Connector() && Network::Connector()->userDataLoading < 1) {
        connectingText->SetText(
            Beside(Words("connecting"), Format("{0}%", Network::Connector()->userDataLoading * 100)));
        co_await NextFrame();
    }
    connectingText->SetText("");
    canvasGroupConnectingStatus->SetAlpha(0);
}

// ---- The units that jump out ---------------------------------------------------------------------------------------

void Loading::ResetUnits() {
    for (auto& unit : unitsPunch) {
        if (!unit) continue;
        unit->Object()->Need<CanvasGroup>()->SetAlpha(0);
        unit->Object()->SetLocalPosition({});
        unit->Object()->SetLocalScale(0.35f);
    }
}

// Each unit fades in, grows and jumps through three places one after the other. The three position
// lists run parallel to unitsPunch, so each needs an entry at every unit's index. With 0.3 seconds
// the fade takes 0.25, the growth 0.3 and the jumps 0.3, 0.15 and 0.12, together 0.57; the
// connecting text follows at 0.8, after the last jump.
void Loading::PunchUnits(float seconds) {
    holderUnitsPunch->SetActive(true);
    ResetUnits();
    for (int i = 0; i < unitsPunch.Count(); i++) {
        auto unit = unitsPunch[i]->Object();
        auto move = [&](const List<Ref<UIRect>>& places, float time) {
            return Tweens::MoveLocal(unit, places[i]->Object()->LocalPosition(), time).Easing(Ease::QuadIn);
        };
        // Tweens left from an earlier call would pull the unit against the new ones.
        Tweens::Cancel(unit);
        Tweens::Alpha(unit->Get<CanvasGroup>(), 1, seconds / 1.2f);
        Tweens::Scale(unit, 1, seconds);
        Tweens::Sequence()
            .Owner(unit)
            .Append(move(originalPosUnitsPunch_1, seconds))
            .Append(move(originalPosUnitsPunch_2, seconds * 0.5f))
            .Append(move(originalPosUnitsPunch_3, seconds / 2.5f));
    }
    Tweens::After(seconds + 0.5f, this, [this] { connectingStatusRoutine = StartRoutine(ConnectingStatus()); });
}

// ---- Everything onto the device ------------------------------------------------------------------------------------

Routine Loading::LoadingRoutineV2() {
    HintManager::Show();
    SetBar(0, Words("loading"));
    co_await Until(SplashWasSeen);
    co_await Download();
    // Not awaited: the film plays while the definitions and the scene are loaded, and the wait on
    // filmRuns_ further down holds the start until it is over.
    if (!failed_) ShowFilm();
    if (!failed_) co_await LoadDefinitions();
    if (!failed_) co_await LoadMainScene();
    // Must come before the wait for the film. Fail destroys the film, and that wait has no time
    // limit.
    if (failed_) co_return;
    co_await Until([this] { return !filmRuns_; });
    WelcomeFirstSession();
    RegisterLoadingProgress(0.7f);
    // Opens the last gate in OnFrame. Set only here, after every stage has succeeded.
    _allChecked = true;
}

// A new player watches it while the rest is loaded.
void Loading::ShowFilm() {
    auto film = PromoVideo::Instance;
    if (!film || !PromoVideo::IsRequired()) return;
    // Set before PrepareToPlay receives the callback, so that a callback arriving at once is not
    // overwritten.
    filmRuns_ = true;
    HintManager::Hide();
    film->Load();
    film->PrepareToPlay(Bound(this, [this] { filmRuns_ = false; }));
}

Routine Loading::Download() {
    co_await WaitUntilOrTimeout(
        [] {
            return NetworkFiles::Instance()->DownloadableAmountChecked &&
                   AddressableFiles::instance->DownloadableAmountChecked;
        },
        Patience, "download sizes");
    Ref<NetworkFiles> files = NetworkFiles::Instance();
    Ref<AddressableFiles> assets = AddressableFiles::instance;
    // A size check that never finished counts as a failure, just like a reported error. The
    // configuration files are judged before the assets, so if both fail the player is told about
    // the configuration.
    if (!files->DownloadableAmountChecked || !files->GetError(NetworkFilesExceptionState::DOWNLOAD_FINGERPRINT).empty())
        co_return files->CheckForSSLException() ? Fail("ssl_error", SSL_TEXT)
                                                : Fail("fetch_cofg_err", FETCH_CONF_ERR_TEXT);
    if (!assets->DownloadableAmountChecked || assets->GetError(Trouble::CHECK_FILE_SIZE))
        co_return Fail("fetch_asset_err", FETCH_ASSETS_ERR_TEXT);
    // The common denominator of ShowDownload. It can be summed only now, when both sizes are known
    // to have been checked.
    TotalBytesDownloadRequired = files->DlFileSize + assets->TotalBytes;
    holderUnitsPunch->SetActive(false);
    randomBGLoader->RandomSplashScreen();

    bool wasAccepted = HelloServer::PrivacyPolicyAccepted();
    if (!wasAccepted) {
        double megabytes = double(TotalBytesDownloadRequired) * 0.000001;
        // Sizes that would show as next to nothing are left out: 1,500,000 bytes give "1.50 MB",
        // while 4,000 bytes are 0.004 and give an empty text.
        std::string size = megabytes < 0.005 ? "" : Format("{0:0.00} MB", megabytes);
        HelloServer::Instance->ToggleDownlaodFilesPopup(true, size);
        co_await Until(HelloServer::PrivacyPolicyAccepted);
    }
    assets->StartDownloadBundles();
    // Asked for only if the policy was accepted just now. Otherwise nothing here starts these
    // files, and FollowDownload merely watches their progress.
    if (!wasAccepted) files->DownloadRequiredFiles();
    co_await FollowDownload();
    // FollowDownload ends the same way on success, on an error and on a standstill, so the outcome
    // is sorted out here. Asking ShowDownload again is harmless after success, since a full bar
    // reports true once more; after a standstill it reports false and leads to the second failure.
    if (assets->GetError(Trouble::DOWNLOADING)) co_return Fail("download_asset_err", DOWNLOAD_ASSETS_ERR_TEXT);
    if (!files->GetError(NetworkFilesExceptionState::DOWLOAD_BUNDLE_FILE).empty() || !ShowDownload())
        co_return Fail("download_cfg_err", DOWNLOAD_CFG_ERR_TEXT);
}

// Ends with a failure too, and when nothing more arrives.
Routine Loading::FollowDownload() {
    // No bar value equals -1, so the first pass always counts as movement and sets since to the
    // present. After that the clock restarts whenever the bar has moved, so a slow download may
    // take any length of time; only 120 seconds without movement end the wait.
    float last = -1;
    double since = 0;
    while (!ShowDownload() && NetworkFiles::Instance()->Exceptions.Empty()) {
        if (std::exchange(last, loadingProgressBar->Value()) != loadingProgressBar->Value())
            since = Time::PreciseUnscaledNow();
        if (Time::PreciseUnscaledNow() - since > Patience) co_return;
        co_await NextFrame();
    }
}

bool Loading::ShowDownload() {
    auto assets = AddressableFiles::instance;
    auto files = NetworkFiles::s_Instance;
    if (!assets || !files) return false;
    if (!assets->DownloadRequired() && !files->DownloadRequired) return true;
    double part = std::min(files->BundleFileDownloadProgress(), 1.0f);
    int64_t bytes = ToLong(part * double(files->DlFileSize));
    // Finished bundles count with their full size instead of the running count, so that the sum
    // can reach the total and the share 1.
    bytes += assets->AllBundlesDownloaded() ? assets->TotalBytes : assets->TotalDownloadedBytes();
    return SetDownloadProgress(float(double(bytes) / double(TotalBytesDownloadRequired)),
                               double(TotalBytesDownloadRequired) * 0.000001);
}

// The bar never goes back.
bool Loading::SetDownloadProgress(float part, double megabytes) {
    // Only smaller values are refused. An equal one passes, which lets a full bar keep answering
    // true.
    if (part < loadingProgressBar->Value()) return false;
    SetBar(part, Format("{0} <color=#ffffff90>({1:0.00}{2} / {3:0.00}{2})",
                        LocalizationManager::GetLocalizedValueWithDefaultValue("downloading", "Downloading"),
                        part * megabytes, " MB", megabytes));
    return part >= 1;
}

Routine Loading::LoadDefinitions() {
    co_await WaitUntilOrTimeout([] { return Database::Instance; }, Patience, "Database");
    Database::Instance->LoadBundleDatabaseCoroutine();
    // The download wrote to the bar directly and left _smoothProgress alone, so this stretch does
    // not go on from the download's 100% but from _smoothProgress, which begins at 0.
    RegisterLoadingProgress(0.5f, [] { return Database::Instance->LoadingProgress(); });
    co_await WaitUntilOrTimeout([] { return Database::Instance->IsLoaded; }, Patience, "databases");
    // Both are needed: a time-out leaves IsLoaded false, while a load that went wrong shows up in
    // IsLoadingException.
    if (!Database::Instance->IsLoaded || Database::Instance->IsLoadingException())
        co_return Fail("load_db_err", LOAD_DATABASE_ERR_TEXT);
    NetworkFiles::Instance()->ProcessRequiredConfigurationFiles();
    co_await WaitUntilOrTimeout([] { return Home() && Home()->allDone; }, Patience, "the rest of the home data");
    if (!Home() || !Home()->allDone) Fail("default_err", DEFAULT_ERR_TEXT, "code: 1006");
}

Routine Loading::LoadMainScene() {
    // Download lets no one past without an accepted privacy policy, so acceptance is certain by
    // now.
    SystemController::Instance->OnUserAcceptedTermsAndConditions();
    Guard("the definitions of events",
          [] { Database::Events()->Parse(FromJson<HomeConfig>(Home()->homeData["config"]).events); });
    if (auto audio = MiddlewareAudio::Instance) audio->StopAllSound();
    asyncLoading = Scenes::LoadLater("Main");
    // Holds the finished scene back until StartGame releases it; without this "Main" could take
    // over while the film or a login delay is still running.
    asyncLoading->allowActivation = false;
    // A scene that is held back stops at 0.9, so the added 0.1 makes that count as complete. At
    // 0.45 the source gives 0.55, which takes a bar going from 0.5 to 0.6 to 0.555.
    auto progress = [this] { return std::min(asyncLoading->progress + 0.1f, 1.0f); };
    RegisterLoadingProgress(0.6f, progress);
    co_await Until([this, progress] { return progress() >= 1 || asyncLoading->failed; });
    if (asyncLoading->failed) Fail("default_err", DEFAULT_ERR_TEXT, "code: 1007");
}

void Loading::WelcomeFirstSession() {
    auto connector = Network::Connector();
    // Uses the settings as they are before the reset below. With attacks switched on but no
    // permission from the system, neither request is sent.
    if (SystemController::Settings->notifications.baseAttacks == 0)
        Network::UnhandledRequest()->RequestDisablePushNotifs();
    else if (SystemController::NativeNotificationStatus())
        connector->RequestEnablePushNotifs();
    if (!Home()->homeData["hadFirstSession"].Bool()) {
        connector->MarkFirstSession();
        Settings::SetInt("vibration_state", 0);
        for (const char* file : {"BuildNotifications", "AvatarNotifications", "SimpleUserSettings"})
            FileSaveManager::SaveSettings("", file);
        // Has to follow the saving above, so that the settings in memory are taken from the files
        // just written.
        SystemController::Instance->LoadUserSettings();
        if (Configuration()->TutorialEnabled) AnalyticsTracking::SaveFirstLoginDate();
    }
    Settings::SetInt("FirstLocalSession", 1);
    if (auto push = SystemController::Instance->Object()->Get<AndroidSpecialController>())
        push->RegisterPushMessaging();
}

// ---- The bar -------------------------------------------------------------------------------------------------------

static int Percent(float part) { return ToInt(Clamp(part, 0.0f, 1.0f) * 100); }

// Caption, bar and background move together here; both the download and the later stages draw
// through it.
void Loading::SetBar(float value, const std::string& caption) {
    progressText->SetText(caption);
    loadingProgressBar->SetValue(value);
    randomBGLoader->GoToRandomBG2(value);
}

void Loading::SetProgress(float progress, const std::string& title) {
    SetBar(Clamp(progress, 0.0f, 1.0f), Beside(title, Format("{0}%", Percent(progress))));
}

void Loading::RegisterLoadingProgress(float targetProgress, std::function<float()> loader) {
    _targetProgress = Clamp(targetProgress, 0.0f, 1.0f);
    // The new stretch begins where the bar stands, even if the previous one never reached its
    // target, so the bar does not jump. A target at or below that point leaves it still.
    _lastProgress = _smoothProgress;
    _loader = std::move(loader);
}

// True only when progress is complete and _smoothProgress has caught up with it, which gains one
// per second. With progress at 1 and _smoothProgress at 0.7, the answer stays false for about
// another 0.3 seconds.
bool Loading::SetDownloadExtraFilesProgress(float progress, const std::string& title) {
    if (progress <= _smoothProgress) return progress >= 1;
    _smoothProgress += Time::Delta();
    SetProgress(progress, title);
    return false;
}

// Once the target is reached the source is no longer asked. Without a source the bar gains 0.01 a
// frame, so the last stretch from 0.6 to 0.7 takes about ten frames.
void Loading::AdvanceBar() {
    if (_smoothProgress >= _targetProgress) return;
    if (_loader)
        _smoothProgress = _lastProgress + (_targetProgress - _lastProgress) * Clamp(_loader(), 0.0f, 1.0f);
    else
        _smoothProgress += 0.01f;
    SetProgress(_smoothProgress, Words("loading"));
}

// ---- Into the game -------------------------------------------------------------------------------------------------

void Loading::OnFrame() {
    AdvanceBar();
    // The order matters: the delay is counted down on every frame while _doUpdate is set, even
    // before _allChecked, so it runs alongside the loading instead of being added to it. Clearing
    // _doUpdate afterwards makes this call OnStartGame once.
    if (!_doUpdate || CountDownLoginDelay() || !_allChecked) return;
    _doUpdate = false;
    OnStartGame();
}

// A delay that stands in the configuration; one that the server asks for is the handshake's.
bool Loading::CountDownLoginDelay() {
    auto configuration = Configuration();
    // Starts the countdown once. The frame that uses up the delay still returns true; from the
    // next one on LoginDelay is no longer positive, so it does not start again and OnFrame may
    // pass.
    if (!shouldWaitTime && configuration->dataReady && configuration->LoginDelay > 0) {
        shouldWaitTime = true;
        HelloServer::Instance->OnManageUnderAttack(true);
    }
    if (!shouldWaitTime) return false;
    configuration->LoginDelay -= Time::Delta();
    if (configuration->LoginDelay <= 0) {
        shouldWaitTime = false;
        HelloServer::Instance->OnManageUnderAttack(false);
    }
    HelloServer::Instance->textUnderAttack()->SetText(
        TimeUtility::SecondsToReadableTime(ToInt(configuration->LoginDelay)));
    return true;
}

bool Loading::IsConnectedToServer() {
    auto connector = Network::Connector();
    if (!connector) return false;
    if (Home()->homeData.Present()) return true;
    // Asking also repairs: StartGame polls this every frame, so a lost connection is taken up
    // again without further code. Once the home data is there the answer is true whatever the
    // connection does.
    if (connector->isDisconnected()) connector->Connect();
    return false;
}

// Looks without reconnecting. A missing connector counts as ready, so the message in OnStartGame
// appears only for an existing one that is disconnected and has brought no home data.
bool Loading::IsServerReady() {
    auto connector = Network::Connector();
    return !connector || Home()->homeData.Present() || !connector->isDisconnected();
}

void Loading::OnStartGame() {
    HintManager::Hide();
    if (gameStarted) return;
    if (!IsConnectedToServer() && !IsServerReady()) SetBar(0, Words("serverNotReady"));
    StartRoutine(StartGame());
}

Routine Loading::StartGame() {
    co_await Until([this] { return IsConnectedToServer() && Home()->allDone; });
    // 0.9 is as far as the scene gets while its activation is held back. asyncLoading is set by
    // then, because OnFrame comes here only after LoadMainScene has succeeded.
    co_await Until([this] { return asyncLoading->progress >= 0.9f; });
    asyncLoading->allowActivation = true;
    gameStarted = true;
}

Routine Loading::FadeOutLoading(bool ignoreActualFade, std::function<void()> onComplete) {
    if (auto fader = Fader::instance) {
        fader->FadeOut(0.5f);
        // The fade is awaited, but a vanished fader or a districts world that already exists ends
        // the wait early. onComplete is handed to FadeIn alone, so it is not called when there is
        // no fader, when the fade was cut short or when ignoreActualFade is set.
        co_await Until([] { return !Fader::instance || Fader::instance->isFadedOut || DistrictsWorld::Instance; });
        if (Fader::instance && Fader::instance->isFadedOut && !ignoreActualFade)
            Fader::instance->FadeIn(1, true, std::move(onComplete));
    }
    // Given up before the object goes, since OnDestroyed does not clear it; a later Loading can
    // then take the place.
    instance = nullptr;
    Object()->Destroy();
}
