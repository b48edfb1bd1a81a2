// The handshake. What it shows stands in HelloServerScreens.cpp.
#include "game/boot/HelloServer.h"

#include <ctime>

#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "engine/platform/Device.h"
#include "game/account/Audio.h"
#include "game/account/ReportBugs.h"
#include "game/account/UILanguageSelect.h"
#include "game/account/UIWindowCountryPicker.h"
#include "game/boot/AddressableFiles.h"
#include "game/boot/Loading.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SplashScreen.h"
#include "game/boot/SystemController.h"
#include "game/boot/VersionManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/config/NetworkFiles.h"
#include "game/devtools/DebugProfilePanel.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/social/AvatarManager.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"

using engine::Device, engine::Settings, engine::WebRequest;

using LoginMaintenanceReason = HelloServer::MaintenanceReason;
ENUM(LoginMaintenanceReason, Maintenance, NewSeason)
FIELDS(HelloServer::ServerURLS, game, chat, files, filesFallback, assets, assetsFallback)
FIELDS(HelloServer::AppURLS, ios, android)
FIELDS(HelloServer::Replacement, oldFile, newFile)
FIELDS(HelloServer::Meta, type, expiresAt, reason)
FIELDS(HelloServer::AttackerInfo::Alliance, id, name)
FIELDS(HelloServer::AttackerInfo, id, name, avatar, avatarFrame, headquarter_level, league, alliance)
FIELDS(HelloServer::Maintenance, message, time, reason)
FIELDS(HelloServer::ServerJSON, version, token, expires, expire, servers, appUrls, status, message, login_delay,
       login_delay_reason, user_id, info, expectedMaintenanceEndDate, logic, meta, attacker, maintenanceData, inReview,
       isGlobal)
FIELDS(HelloServer, canvasButton, canvasHolder, _popupSystemInfo, _popupPolicy, errorTitle, _errorMessage, errorImage,
       _systemInfoButton, supportButton, _holderMaintenance, _textMaintenance, _textTimeMaintenance, facebookButton,
       discordButton, _holderSeason, _holderUnderAttack, _textUnderAttack, _textUnderDescription, attackerCard,
       _textAttackerName, _textAttackerHQLevel, _textAttackerAlliance, _textAttackerAllianceHolder, _avatarAttacker,
       _avatarFrameAttacker, _holderDisconnect, _logout, buttonReportBug, inputBlocker, confirmationPopup,
       settignsParent, inviteCodeInput, reportBug, languageSelect, forceUpdateVersionPopup, privacyText, termsText,
       colorPrivacy, doShowPrompt)
OPERATIONS(HelloServer, OnPolicyAccepted, OnDownloadAdditinalFiles, OnNotDownloadAdditinalFiles, OnAcceptSettings,
           ToggleReportBug, OpenExternalLink, OnVisit_FB, OnVisit_Discord, OnVisit_Twitter, OnVisitInstangram,
           OnClickUpdate, OnRestartGame, OnReloadLoading, Restore)

Ref<HelloServer> HelloServer::Instance;
Lasting<bool> HelloServer::IsTestDevice = false;

static Ptr<ConfigurationContainer> Configuration() { return SystemController::Instance->configuration; }
static bool IsLoadingScene() { return Scenes::Active()->name == "Loading"; }
// Whole seconds on the unscaled clock, so a login delay runs on when the game's own time is slowed
// or halted. waitForBattleEnd is a moment on this clock, not a remaining time.
static int SecondsSinceStart() { return int(Time::PreciseUnscaledNow()); }

bool HelloServer::PrivacyPolicyAccepted() { return Settings::Int(_privacyAccepted) == 1; }
void HelloServer::SetPrivacyPolicyAccepted(bool accepted) {
    Settings::SetInt(_privacyAccepted, accepted);
    Settings::Save();
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void HelloServer::OnCreated() {
    // A second instance destroys its object before it registers anything, so Instance stays the
    // first one and only that one hears of focus changes.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
    for (auto& link : {privacyText, termsText})
        if (link && !colorPrivacy.Empty()) link->SetColor(colorPrivacy[0]);
    // The tutorial locks all buttons but one: never those that lead on from what is told here.
    for (auto* button : canvasHolder ? canvasHolder->Object()->GetAllBelow<UIGameButton>(true) : List<UIGameButton*>())
        button->elementId = "Popup/Reconnect";
    App::OnFocus.Add(this, &HelloServer::OnApplicationFocus);
}

void HelloServer::OnFirstFrame() {
    if (canvasButton) sortOrderCanvasButton = canvasButton->SortingOrder();
    Log::Info(Format("PROFILE INFO\nSERVER: {0}\nTUTORIAL: {1}", Configuration()->TargetServer,
                     Configuration()->TutorialEnabled));
    Restore();
    if (buttonReportBug) buttonReportBug->SetActive(false);
}

void HelloServer::OnFrame() {
    // Values from 1 up mean that a delay is running; -1 stands for none.
    if (waitForBattleEnd >= 1) CountDownLoginDelay();
}

void HelloServer::OnApplicationFocus(bool focused) {
    // Someone who comes back to the game during a delay, maintenance or a season change gets a
    // fresh answer at once instead of an old screen. Outside these states a change of focus must
    // not start a new handshake.
    bool waits = waitForBattleEnd > 0 || _holderMaintenance->IsActive() || _holderSeason->IsActive();
    if (focused && waits) AuthRetry(0);
}

// ---- Asking --------------------------------------------------------------------------------------------------------

std::string HelloServer::OnGetUserDeviceID() {
    // A LoginKey in the configuration takes the place of the device's own id. The null checks let
    // this be called before SystemController is there.
    auto system = SystemController::Instance;
    std::string key = system && system->configuration ? system->configuration->LoginKey : "";
    return key.empty() ? Device::Id() : key;
}

Map<std::string, std::string> HelloServer::GetHeaders() {
    Map<std::string, std::string> headers;
    headers.Add("Content-Type", "application/json");
    return headers;
}

// What was chosen in the developers' panel holds while the game has that panel.
static bool PanelChooses() {
    return Log::IsDevelopment() && !Configuration()->ProductionBuild() && Settings::Int("FORCE_SERVER") == 1;
}

// Plain http is for a server of one's own only.
static std::string CustomServer() {
    std::string address = PanelChooses() ? DebugProfilePanel::LoadFile()->customServerIP : "";
    if (address.empty()) address = Configuration()->CustomServerIP;
    return Contains(address, "://") ? address : "http://" + address;
}

std::string HelloServer::LoginServer() {
    auto configuration = Configuration();
    // The panel's choice is written into the configuration, so whoever reads TargetServer later
    // sees the same server as the login. This happens on each call, not once at the start.
    if (PanelChooses()) configuration->TargetServer = TargetServer(DebugProfilePanel::LoadFile()->targetServer);
    switch (configuration->TargetServer) {
        case TargetServer::Custom:
            return CustomServer();
        case TargetServer::Production:
            return ConfigurationContainer::ProductionUrl();
        case TargetServer::Dev:
            return ConfigurationContainer::DevUrl();
        // Any target without a case of its own goes to the stage server, never to production.
        default:
            return ConfigurationContainer::StageUrl();
    }
}

std::string HelloServer::Token() { return Instance ? Instance->userToken : ""; }

static bool IsSummerTime() {
    time_t now = time(nullptr);
    tm local{};
    localtime_r(&now, &local);
    // localtime_r sets tm_isdst above 0 in summer time, to 0 outside it and below 0 if it can't
    // tell, so an unknown state counts as no summer time.
    return local.tm_isdst > 0;
}

static Json DescribeDevice() {
    std::string version = Device::applicationVersion;
    bool isDefault = BuildPlatform::Current() == BuildPlatform::BuildPlatformType::Default;
    Json device = Json::Object("device_id", HelloServer::OnGetUserDeviceID(), "platform",
                               HelloServer::OnGetUserPlatform(), "device_platform_version", Device::System(),
                               "device_model", Device::Model(), "device_make", Device::Maker(), "device_ram",
                               Device::Memory(), "device_cores", Device::Cores(), "device_mhz", Device::Megahertz());
    // The version goes out under two keys, and summer time as the text "True" or "False" rather
    // than as a JSON boolean; keep both forms, as they are part of the request's format.
    device.Merge(Json::Object("version", version, "app_version", version, "tzDaylight", Device::DaylightTimeZone(),
                              "tzStandard", Device::StandardTimeZone(), "tzDaylightSaving",
                              IsSummerTime() ? "True" : "False", "tzOffset", Clock::UtcOffsetHours(),
                              "tutorial_version", ToText(TutorialContainer::tutorialVersion), "bundle_id",
                              Device::bundleId));
    // A Default build has no store of its own and is reported as GooglePlay.
    device.Set("store", ToText(isDefault ? BuildPlatform::BuildPlatformType::GooglePlay : BuildPlatform::Current()));
    device.Set("locale", LocalizationManager::CurrentLanguage());
    device.Set("country", CountryArrays::Own());
    // The preset is a help for testing, so production builds leave the key out altogether.
    if (!Configuration()->ProductionBuild()) device.Set("presetKey", Settings::Text("LAST_USED_USER_PRESET"));
    return device;
}

static Shared<WebRequest> PostJson(const std::string& address, const std::string& body) {
    auto request = WebRequest::Post(address, body);
    for (auto& [name, value] : HelloServer::GetHeaders()) request->SetHeader(name, value);
    request->timeout = 20;
    return request;
}

void HelloServer::Restore() {
    // Only one handshake may run: stopping the old one keeps its late answer from being handled
    // after that of the new one.
    handshake_.Stop();
    handshake_ = StartRoutine(SayHelloToServer());
}

void HelloServer::AuthRetry(int delay) {
    // A new retry replaces the one that is waiting, so calls in quick succession don't pile up.
    // The retry has a routine of its own because Restore stops handshake_, which would otherwise
    // be the routine it is called from.
    _authRetryRoutine.Stop();
    _authRetryRoutine = Repeat(
        [this] {
            Configuration()->LoginDelay = 0;
            Restore();
        },
        float(delay), 0);
}

Routine HelloServer::SayHelloToServer() {
    // Without a splash screen there is nothing to wait for, so a missing instance counts as seen.
    co_await Until([] { return !UISplashScreen::Instance || UISplashScreen::Instance->seen; });
    if (IsLoadingScene()) {  // after maintenance the base is there already
        if (auto audio = MiddlewareAudio::Instance) audio->PlayMusic(MusicType::Loading);
        MusicManager::PlayNewBackground(MusicType::Loading);
    }
    co_await Until([] { return SystemController::Instance->IsConnected(); });
    // Address and description are put together only after both waits, so a server, language or key
    // that changed in the meantime is still taken into account.
    auto request = PostJson(LoginServer() + "/login", DescribeDevice().Write());
    co_await request->Send();
    OnLoginAnswer(*request);
}

void HelloServer::LogNotifications(const std::string& json) {
    auto request = PostJson(LoginServer() + "/analytics/notifications", json);
    // OnParseServerInfo stores the token, so this call belongs after a login that brought one.
    request->SetHeader("Authorization", userToken);
    request->Send([request](WebRequest&) {});  // it lives until it is done
}

// ---- The answer ----------------------------------------------------------------------------------------------------

// None for what can't be an answer: it tells to update, to wait, or where to go.
static Shared<HelloServer::ServerJSON> ReadReply(const std::string& text) {
    try {
        auto reply = New<HelloServer::ServerJSON>(FromJson<HelloServer::ServerJSON>(Json::Parse(text, "login")));
        // A version above the game's own makes the reply acceptable by itself, since a demand to
        // update needs neither token nor addresses.
        bool isOld = VersionManager::ParseVersionString(reply->version).IsHigherThan(VersionManager::Own());
        bool waits = reply->login_delay > 0 || !reply->status.empty() || !reply->message.empty();
        // Token and game address have to come together. A reply with a token but no address, and
        // no delay, status, message or newer version either, is turned down here, because
        // ConnectToGameServer doesn't check again.
        bool leadsOn = !reply->token.empty() && !reply->servers.game.empty();
        if (isOld || waits || leadsOn) return reply;
        Log::Error("the login server's answer leads nowhere");
    } catch (const Error& error) {
        Log::Error(std::string("the login server's answer can't be read: ") + error.what());
    }
    return {};
}

// Three kinds of failure end here: no answer, an HTTP error, and an answer that ReadReply turns
// down. Only the HTTP error has a status to show; the other two share the general text.
void HelloServer::OnLoginAnswer(const WebRequest& request) {
    auto reply = request.Succeeded() ? ReadReply(request.Data()) : nullptr;
    if (reply) return OnParseServerInfo(reply);
    UILoadingIndicator::Hide();
    bool refused = request.Outcome() == engine::WebOutcome::HttpError;
    NetworkPorblemPopup(Words("error"),
                        refused ? Words("auth_server_error_code", request.Status()) : Words("auth_server_error"));
    // Outside the loading scene a game is already standing behind the popup, so a refusal restarts
    // it. After other failures it stays as it is.
    if (refused && !IsLoadingScene()) MainSceneHandler::RestartGameStatic();
}

// The order decides what is taken over. A game that must update stops before any address or token
// is stored; a delay stores the addresses but not the token; a message or status stores both and
// still doesn't connect. Only a reply with none of these goes on to the game server.
void HelloServer::OnParseServerInfo(const Shared<ServerJSON>& reply) {
    auto configuration = Configuration();
    serverJson = reply;
    _iosStoreURL = reply->appUrls.ios;
    _googlePlayStoreURL = reply->appUrls.android;
    // The target version and the global and review flags are set before ForceUpdateNeeded is
    // asked, so that the question is put with this reply's values and not with those of an earlier
    // one.
    configuration->targetVersion = VersionManager::ParseVersionString(reply->version);
    VersionManager::Instance()->SetGlobalVersion(reply->isGlobal, reply->inReview);
    if (ForceUpdateNeeded()) {
        UILoadingIndicator::Hide();
        return OnForceToUpdate();
    }
    configuration->gameURL = reply->servers.game;
    configuration->chatURL = reply->servers.chat;
    configuration->fileURL = reply->servers.files;
    configuration->fileURLFallback = reply->servers.filesFallback;
    configuration->assetURLFallback = reply->servers.assetsFallback;
    if (reply->login_delay >= 1) {
        UILoadingIndicator::Hide();
        // Turns the delay into a moment: 30 seconds received 12 seconds after the start give 42,
        // and at second 20 the countdown shows 22.
        waitForBattleEnd = reply->login_delay + SecondsSinceStart();
        ShowAttacker();
        return OnManageUnderAttack(true);
    }
    userToken = reply->token;
    userTokenExp = reply->expires;
    // Either text is enough to hold the player back, even though the token has been stored by now.
    if (reply->message.empty() && reply->status.empty()) return ConnectToGameServer();
    UILoadingIndicator::Hide();
    OnShowErrorMessage(reply);
}

void HelloServer::ConnectToGameServer() {
    auto configuration = Configuration();
    configuration->LoginDelay = 0;
    // Ends the delay, so that OnFrame stops counting and a change of focus no longer asks the
    // login server again.
    waitForBattleEnd = -1;
    OnManageUnderAttack(false);
    OnManageMaintenance(false);
    // The addresses and the token are in place by now, so the data is marked ready before the
    // socket and the files are started.
    configuration->dataReady = true;
    NetworkConnector::current->InitSocket();
    NetworkFiles::Instance()->Init();
}

// ---- A base that is being attacked ---------------------------------------------------------------------------------

void HelloServer::ShowAttacker() {
    static const Map<std::string, std::string> descriptions{{"under_attack", "under_attack_desc"},
                                                            {"scouting", "under_scout_desc"}};
    // Only these two reasons have a description. With any other the label keeps the text it had.
    if (auto key = descriptions.Find(serverJson->login_delay_reason)) _textUnderDescription->SetKey(*key);
    auto attacker = serverJson->attacker;
    attackerCard->SetActive(attacker != nullptr);
    if (!attacker) return;
    for (auto& label : {_textAttackerName, _textAttackerAlliance}) label->SetTags(false);  // what players wrote
    _textAttackerName->SetText(attacker->name);
    _textAttackerHQLevel->SetText(attacker->headquarter_level);
    // A missing alliance and one with an empty name are treated alike. Exactly one of the two
    // labels is switched on: the name, or the bracketed words for no alliance.
    std::string family = attacker->alliance ? attacker->alliance->name : "";
    _textAttackerAlliance->SetText(family);
    _textAttackerAlliance->Object()->SetActive(!family.empty());
    _textAttackerAllianceHolder->SetText("[" + Words("no_alliance") + "]");
    _textAttackerAllianceHolder->Object()->SetActive(family.empty());
    // A routine may still be waiting on behalf of an earlier reply; stopping it keeps the pictures
    // from being set twice.
    setAvatarCoroutine.Stop();
    setAvatarCoroutine = StartRoutine(ShowAttackerPictures());
}

Routine HelloServer::ShowAttackerPictures() {
    // The texts of the card appear at once, while the pictures have to wait until an AvatarManager
    // exists.
    co_await Until([] { return AvatarManager::Instance; });
    AvatarManager::Instance->SetAvatarByID(_avatarAttacker, serverJson->attacker->avatar);
    AvatarManager::OnSetAvatarFrame(_avatarFrameAttacker, serverJson->attacker->avatarFrame, true);
}

void HelloServer::CountDownLoginDelay() {
    // The end is reached below 0, not at 0: with an end at 42, second 42 still shows zero and
    // second 43 asks the server again.
    int left = waitForBattleEnd - SecondsSinceStart();
    _textUnderAttack->SetText(TimeUtility::SecondsToReadableTime(left));
    if (left >= 0) return;
    Configuration()->LoginDelay = 0;
    // Has to be reset before the next frame, or OnFrame would come back here and Restore would
    // stop and restart the handshake each time, so that no answer could arrive.
    waitForBattleEnd = -1;
    OnManageUnderAttack(false);
    Restore();
}

// ---- From the beginning --------------------------------------------------------------------------------------------

void HelloServer::OnReloadLoading() {
    Log::Info("on reloading");
    // Restarts the whole game, whereas Restore only repeats the handshake.
    MainSceneHandler::RestartGameStatic();
}
