/*
 * Watches over the running program from one object that outlives its scenes: settings, idle
 * players, the connection, the back key, restarts and the countdown to a disconnect. OnFrame
 * drives the idle and network checks and hands the back key to GoBack, which offers it to one
 * layer after another until one uses it. An idle player and a connection lost in the tutorial both
 * end in WaitAndReload, which restarts the game after a short wait. IsReloading is shared by these
 * paths: TryOnReload sets it, and loading the scene with index 0 clears it.
 */
#include "game/boot/SystemController.h"

#include "base/Digest.h"
#include "engine/content/AssetStore.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Device.h"
#include "engine/platform/Haptics.h"
#include "engine/platform/Permissions.h"
#include "engine/platform/Store.h"
#include "engine/platform/WebView.h"
#include "engine/ui/DropDown.h"
#include "game/account/Analytics.h"
#include "game/account/MiddlewareAudio.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/hud/HomeControls.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowValidate.h"
#include "game/hud/VisitUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/UIQuickChat.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/districts/DistrictCanvas.h"

using engine::CrashReports, engine::Device;

FIELDS(DisconnectNotice, type, color)
FIELDS(SystemController, _notchOverlay, _disconnectTimer, _disconnectMark, _disconnectReason, _disconnectNotices,
       configuration, _maxIdleTime, _idleDisconnectExceptions, useCustomCursorInEditor, cursorTexture, cursorMode,
       hotSpot, systemMessages)
OPERATIONS(SystemController, QuitGame)

Ref<SystemController> SystemController::Instance;
// Starting at 0 means that the first frame can't count as a loss, since CheckUserNetwork needs a
// value other than 0 before it.
Lasting<int> SystemController::_networkReachability = 0;
Lasting<Shared<SimpleUserSettingsClass>> SystemController::Settings;
Lasting<bool> SystemController::MaintenanceIsPending = false;
Lasting<bool> SystemController::started = false;
Lasting<bool> SystemController::configured = false;
Ref<UserDataSyncCtrl> SystemController::UserDataSyncController;
Lasting<bool> SystemController::InputAllowed = true;
Lasting<float> SystemController::AspectDiff = 0;
Lasting<bool> SystemController::GCOnLoadWorld = false;

// ---- The start -----------------------------------------------------------------------------------------------------

void SystemController::OnCreated() {
    // The first object is kept across scenes, so a scene loaded again may bring a second one. That
    // one must go before it subscribes below, or each event would be handled twice.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
    Scenes::OnLoaded.Add(this, &SystemController::OnSceneLoaded);
    App::OnQuitting.Add(this, &SystemController::OnApplicationQuit);
    onInternetStateChanged.Add(this, &SystemController::OnInternetStateChanged);
    InputAllowed = true;
    Purchasing = Object()->Get<StoreInappPurchase>();
    UserDataSyncController = Object()->Get<UserDataSyncCtrl>();
    Vector2 screen = Input::ScreenSize();
    // The short side over the long one, so turning the device changes nothing: 1920 x 1080 and
    // 1080 x 1920 both give 0.5625.
    aspectRatio = std::min(screen.x, screen.y) / std::max(screen.x, screen.y);
}

void SystemController::OnFirstFrame() {
    InitGameSettings();
    Object()->Add<MonitoringHandler>();
}

void SystemController::InitGameSettings() {
    Device::runInBackground = Device::keepAwake = true;
    OriginalScreenResolution = Input::ScreenSize();
    _elapsedIdleTime = 0;
    DisableMaintenanceWarning();
    CrashReports::SetData("device",
                          ToHex(Sha256(HelloServer::OnGetUserDeviceID())));  // the id itself opens the account
    // Zero on a screen of the target shape, positive on a squarer one and negative on a longer
    // one.
    AspectDiff = (aspectRatio - UITargetAspectRatio) * 2;
    if (_notchOverlay) _notchOverlay->SetActive(false);
    LoadUserSettings();
}

void SystemController::LoadUserSettings() {
    Settings =
        New<SimpleUserSettingsClass>(FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings"));
    // Loading alone changes nothing that can be heard or seen; this passes the values on.
    ApplyUserSettings();
}

// Can be called again whenever Settings has changed. It needs Settings to be loaded, but either
// audio system may be absent and is then left out.
void SystemController::ApplyUserSettings() {
    if (auto audio = Database::Instance ? Database::Audio() : nullptr) {
        audio->SetVolumeMusic(Settings->music);
        audio->SetVolumeSfx(Settings->soundEffects);
    }
    if (auto audio = MiddlewareAudio::Instance) {
        audio->SetMusicVolumn(Settings->music);
        audio->SetSfxVolumn(Settings->soundEffects);
    }
    engine::Haptics::enabled = Settings->vibration == 1;
    // 0 stands for 30 frames a second and 2 for 120; any other stored value falls back to 60.
    Time::SetTargetFrameRate(Settings->fps == 0 ? 30 : Settings->fps == 2 ? 120 : 60);
}

// ---- Every frame ---------------------------------------------------------------------------------------------------

static void Watch(const std::string& step, const std::function<void()>& body) {
    // Each step is guarded by itself, so a failure in one is reported under its name and the steps
    // after it still run in the same frame.
    if (!Guard("SystemController." + step, body)) CrashReports::Report("SystemController." + step + " exception");
}

void SystemController::OnFrame() {
    // This comes before the idle check, so a touch in the very frame where the time would run out
    // still counts.
    if (Input::PointerDown()) _elapsedIdleTime = 0;
    Watch("CheckUserIdle", [this] { CheckUserIdle(); });
    Watch("CheckUserNetwork", [this] { CheckUserNetwork(); });
    if (Input::BackPressed()) Watch("QuitGame", [this] { GoBack(); });
}

// Adds up the time without a touch, but only once the home data is there; loading and login don't
// count. A frame that took an hour adds one second.
void SystemController::CheckUserIdle() {
    if (!Velmo::Game::Instance || !Velmo::Game::Instance->IsHomeDataInitDone) return;
    _elapsedIdleTime += std::min(Time::UnscaledDelta(), 1.0f);  // neither a fast replay nor time in another app
    // A limit of zero or less turns the check off. The flag keeps the popup from being opened anew
    // in each frame while the player hasn't answered.
    if (_elapsedIdleTime < _maxIdleTime || _idleIsActive || _maxIdleTime <= 0) return;
    auto player = Player::Current();
    if (!player || player->disableIdle) return;
    // Either the account or the device can be on the list of exceptions.
    for (auto& id : {configuration->CurrentUserID(), Device::Id()})
        if (_idleDisconnectExceptions.Contains(id)) return;
    DisconnectIdlePlayer();
}

void SystemController::DisconnectIdlePlayer() {
    // Set first, because CheckUserIdle runs again in the next frame with the time still over the
    // limit.
    _idleIsActive = true;
    // The device may go to sleep while the popup waits; goOn keeps it awake again.
    Device::keepAwake = false;
    if (auto story = GameUI::Conversation()) story->CustomAbort();
    auto connector = NetworkConnector::current;
    if (connector && connector->isConnected()) connector->OnSimpleDisconect();
    auto popup = GameUI::GetWindow<UIWindowInfoPopup>();
    if (!popup) return;
    auto goOn = [this] {
        WaitAndReload();
        _idleIsActive = false;
        Device::keepAwake = true;
    };
    // Both callbacks are the same, so whichever of them the popup calls, the game restarts.
    popup->Initialize(Words("idle_title"), Words("idle_info_body"), goOn, goOn, UIWindowInfoPopup::Type::Network);
    auto top = Velmo::Game::Instance->CanvasTop;
    // In the tutorial the top canvas could cover the popup, which would leave no way on. The popup
    // goes one above it, 10 giving 11, or to 50 if that canvas has a negative order.
    if (!Tutorial::IsDone() && top) popup->OverrideSortingOrder(top->GetSortOrder() < 0 ? 50 : top->GetSortOrder() + 1);
    UILoadingIndicator::Hide();
}

void SystemController::CheckUserNetwork() {
    int reachability = Device::networkReachable;
    // Only the step from reachable to unreachable is a loss; staying offline isn't a new one in
    // each frame.
    bool isLost = reachability == 0 && _networkReachability != 0;
    _networkReachability = reachability;
    // The tutorial restarts at once instead of waiting for the warning below.
    if (isLost && !Tutorial::IsDone()) WaitAndReload();
    // Zero means that no warning is due. OnInternetStateChanged sets the time to 5; it runs down
    // here, and the notice comes once when it is used up. If the connection returns after 3, the
    // time is set to 0 and the player never sees a notice.
    if (timeTillPopupWarning <= 0) return;
    timeTillPopupWarning -= Time::Delta();
    if (timeTillPopupWarning > 0) return;
    timeTillPopupWarning = 0;
    if (HelloServer::Instance) HelloServer::Instance->OnHandleNoInternet(true);
}

void SystemController::SetIsConnected(bool connected) {
    // Callers may report the same state as often as they like; listeners hear only of changes.
    if (m_isConnectedToInternet == connected) return;
    Log::Info(Format("connected to the internet: {0}", connected));
    m_isConnectedToInternet = connected;
    onInternetStateChanged.Raise(connected);
}

void SystemController::OnInternetStateChanged(bool connected) {
    if (connected) {
        timeTillPopupWarning = 0;
        if (HelloServer::Instance) HelloServer::Instance->OnHandleNoInternet(false);
    } else if (lastInternetConnectionState) {
        // Starts only on the way from connected to lost, so a repeated loss can't put the warning
        // off.
        timeTillPopupWarning = 5;
    }
    lastInternetConnectionState = connected;
}

// ---- The back key --------------------------------------------------------------------------------------------------

// The unfolded list of a form.
static bool CloseChoices() {
    // Closes the first open list only: one press, one step back.
    for (auto* one : SceneObject::FindAll<engine::DropDown>())
        if (one->IsOpen()) return one->Close(), true;
    return false;
}

// The store's box and web pages lie over the game.
static bool CloseServices() {
    if (engine::Store::Asked()) return engine::Store::Answer(engine::StoreAnswer::Cancel), true;
    auto page = engine::WebView::All().Find([](auto* view) { return view->IsVisible(); });
    // A page first goes back through its own history and asks to be closed only when there is none
    // left. Either way the key is used up, as a visible page makes the result true.
    if (page) (*page)->CanGoBack() ? (*page)->GoBack() : (*page)->AskToClose();
    return page;
}

// Goes from the front to the back, and the first step that returns true has used the key. The
// order is therefore the order in which things lie over each other, and a new layer needs its
// place in it.
void SystemController::GoBack() {
    // The store and web pages are served even during a reload or while input is blocked, whereas
    // an open list is closed only when neither holds.
    if (CloseServices() || IsReloading || !InputAllowed || CloseChoices()) return;
    if (HelloServer::Instance && HelloServer::Instance->GoBack()) return;
    auto story = GameUI::Conversation();
    bool isTold = story && story->logic && story->logic->IsHappening();
    // The key does nothing without a hub, in the tutorial or during a conversation, so none of
    // these can be left by it. The steps below may rely on the hub being there.
    if (!Velmo::Game::Instance || !Tutorial::IsDone() || isTold) return;
    if (ClosePopup() || PopupLockedScreen::GoBack() || CloseChatWindow() || CloseWindows()) return;
    if (UISingletonManager::IsEntering()) return;  // a question would keep the battle's display away
    // The question about leaving comes only when nothing else was left to close.
    if (!BuilderManager::GoBack() && !ReturnVisitWorld() && !BackToHome() && !CloseHomeMenu() && !Deselect())
        QuitGame();
}

// The small panel beside what was touched lies over everything.
bool SystemController::ClosePopup() {
    auto popups = HoveringPopups::instance;
    bool isAnyOpen =
        popups && popups->Object()->GetAllBelow<HoveringPopup>(true).Any([](auto* one) { return one->IsOpen; });
    // Called only if something is open, so that otherwise the key is free for the next layer.
    if (isAnyOpen) HoveringPopups::CloseAll();
    return isAnyOpen;
}
bool SystemController::CloseHomeMenu() {
    auto home = GameUI::Home();
    // Returning false lets GoBack reach Deselect, which can cancel the choice of a plot.
    if (WorldMoveHolder::IsBuilding()) return false;                 // it can't be seen
    if (home && home->newMessage && home->newMessage->IsActive()) {  // an invitation lies over it
        home->newMessage->Close();
        return true;
    }
    if (!home || !home->_extraButtons || !home->_extraButtons->IsVisible()) return false;
    home->_extraButtons->ToggleVisibility(false);
    return true;
}
// Gives up a plot being chosen before an ordinary selection, one per call. False means that there
// was neither.
bool SystemController::Deselect() {
    if (UIHomePlacementConfirm::isShown) {  // a plot of land is being chosen
        UIHomePlacementConfirm::ForceCancel();
        return true;
    }
    if (!Velmo::Environment::IsSelected()) return false;
    Velmo::Environment::Deselect(false);
    return true;
}

bool SystemController::CloseChatWindow() {
    auto chat = ChatManager::Instance;
    if (!chat) return false;
    // While the chat is still sliding away it keeps the key, so a quick second press doesn't close
    // what lies behind it.
    if (!chat->isOpen()) return chat->IsDoingCloseAnimation;
    auto options = chat->Object()->GetBelow<ChatPlayerOptionsCtrl>(true);
    // The options of a player lie over the chat: the first press closes them, the next one the
    // chat.
    options->container->IsSelfActive() ? options->CloseOptions() : chat->HideChat();
    return true;
}

bool SystemController::CloseWindows() {
    auto window = GameUI::GetCurrentActiveWindow();
    if (!window || window->IsSoftClosed) return false;  // hidden ones come back with the base
    window->Back();                                     // what the view's own "ok" does isn't meant
    return true;
}

// Leaves a visited world, a player's or an alliance's. With something selected there it takes two
// presses: the first only drops the selection.
bool SystemController::ReturnVisitWorld() {
    auto settings = WorldSettingsData::Current();
    if (GameUI::IsAnyWindowOpened() || !(settings.isVisit || settings.isAllianceVisit)) return false;
    if (Deselect()) return true;  // what is looked at there
    HudManager::Instance->Visit->OnManualReturnHome();
    return true;
}

bool SystemController::BackToHome() {
    auto game = Velmo::Game::Instance;
    // The key counts as used even when the districts can't be left yet; otherwise GoBack would go
    // on to the question about quitting.
    if (game->IsDistrictsOpen) {
        if (game->districtCanvas->CanQuit()) game->districtCanvas->OnButtonExitDistricts();
        return true;
    }
    // Away from home without the combat scene there is no battle or replay to leave, so the key
    // goes on.
    if (game->isHomeWorld || !Scenes::IsLoaded("CombatView")) return false;
    auto hud = HudManager::Instance;
    WorldSettingsData::Current().isReplay ? hud->Replay->OnManualReturnHome() : hud->Combat->OnManualReturnHome();
    return true;
}

void SystemController::QuitGame() {
    if (auto question = GameUI::GetWindow<UIWindowValidate>())
        question->TryOpen("Yes", "No", Words("exit_title"), Words("exit_question"), [](bool yes) {
            if (yes) App::Quit();
        });
}

// ---- Beginning anew ------------------------------------------------------------------------------------------------

bool SystemController::TryOnReload() {
    // Only the first caller gets true and may reload; the rest get false until OnSceneLoaded
    // clears the flag.
    if (IsReloading) return false;
    return IsReloading = true;
}

void SystemController::WaitAndReload() {
    // A new call starts the wait over: with calls at 0 and 1.5 seconds the game restarts once, at
    // 3.5.
    _onWaitAndReloadCoroutine.Stop();
    _onWaitAndReloadCoroutine = StartRoutine(OnWaitAndReload());
}

Routine SystemController::OnWaitAndReload() {
    // This only looks at the flag and doesn't take it. A reload under way already leads to a fresh
    // start, so a second one is dropped with a log entry.
    if (IsReloading) {
        Log::Error("OnWaitAndReload > Failed to reload game with reason: IsReloading = true");
        co_return;
    }
    UILoadingIndicator::Show();
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
    UIGenereicPopup::SetPopupState(PopupEnum::Reconnecting, true);
    // Real time, so that a paused or sped-up game waits just as long.
    co_await RealSeconds(2);
    // Asked for again rather than kept from above, because it may have gone during the two
    // seconds.
    if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    MainSceneHandler::RestartGameStatic();
    UILoadingIndicator::Hide();
}

void SystemController::OnSceneLoaded(const std::string& name, int index, bool alone) {
    Log::Info(Format("Scene {0} has been loaded with mode {1}.", name, alone ? "Single" : "Additive"));
    // Scenes added later have other indices and leave the flag alone, so a reload counts as
    // finished only with the first scene.
    if (index == 0) IsReloading = false;
}

// ---- Countdowns ----------------------------------------------------------------------------------------------------

void SystemController::SetDisconnectWarning(int64_t timestamp, const std::string& type, const std::string& caption) {
    auto timer = _disconnectTimer->Object();
    // A growth still running from an earlier warning would fight with the new one over the scale.
    Tweens::Cancel(timer);
    timer->SetLocalScale(0);
    Tweens::Scale(timer, 1, 0.5f).Easing(engine::Ease::BackOut);
    timer->SetActive(true);
    _disconnectTimer->Initialize(timestamp);
    auto notice = _disconnectNotices.Find([&](auto& one) { return one.type == type; });
    // A type without a notice of its own keeps the colour that the mark had before.
    if (notice) _disconnectMark->SetColor(notice->color);
    _disconnectReason->SetKey(caption);
}

void SystemController::EnableMaintenanceWarning(int64_t timestamp) {
    SetDisconnectWarning(timestamp, "MAINTENANCE_ENABLED", "server_maintenance_in");
    MaintenanceIsPending = true;
}
// Leaves MaintenanceIsPending as it is, since that flag speaks of maintenance only.
void SystemController::EnablePersonalBreakWarning(int64_t timestamp) {
    SetDisconnectWarning(timestamp, "PERSONAL_BREAK", "personal_break_in");
}
// Hides the shared timer, and with it the countdown to a personal break if that is the one shown.
// It also runs at the start, where the timer may not be set.
void SystemController::DisableMaintenanceWarning() {
    if (_disconnectTimer) _disconnectTimer->Object()->SetActive(false);
    MaintenanceIsPending = false;
}

// ---- The end -------------------------------------------------------------------------------------------------------

void SystemController::OnApplicationQuit() {
    FileSaveManager::Events seen;
    // Only events that are active and unlocked at this moment are stored, each key with its end.
    for (auto& event : GameEvents::Events)
        if (event->active && event->IsUnlocked()) seen.Add(event->key, event->endsAt);
    seen.Save();
}

// The wait must not outlive its object and restart the game afterwards.
void SystemController::OnDestroyed() { _onWaitAndReloadCoroutine.Stop(); }

// ---- Small things --------------------------------------------------------------------------------------------------

void SystemController::ForceGC() { engine::AssetStore::ReleaseUnreferenced(); }
void SystemController::ForceGCAsync() { StartRoutine(CollectGarbage()); }
Routine SystemController::CollectGarbage() {
    // Lets the current frame finish first, so that what it still uses isn't judged in the middle
    // of the work.
    co_await EndOfFrame();
    ForceGC();
}

// This platform doesn't ask for it.
void SystemController::AskForAdvertPermission() {}
void SystemController::CheckAdvertPermissionState() {}

bool SystemController::NativeNotificationStatus() { return AndroidUtils::AreNotificationsEnabledInternal(); }
bool AndroidUtils::AreNotificationsEnabledInternal() {
    // Only a clear yes counts; refused and not yet asked both give false.
    return engine::Permissions::Check(engine::Permission::Notifications) == engine::PermissionState::Granted;
}
void AndroidUtils::OpenSettings() { engine::Browser::OpenSettings(); }
