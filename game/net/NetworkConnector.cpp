/*
 * Holds the connection to the game server, from opening it to telling the player that it has
 * ended. InitSocket makes the socket for the configured address, subscribes and connects;
 * OnConnected then authenticates, and incoming events go through OnEvent to ReceiveMessage. When
 * the line closes, OnLost looks at flags set beforehand to tell an expected end from a real loss,
 * which it announces through OnDisconnected. Reconnect opens a line again without restarting the
 * game, while TellAndReload leads to a restart. The static functions of Network find the connector
 * through current, which is null while there is none.
 */
#include "game/net/NetworkConnector.h"

#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "game/account/Notifications.h"
#include "game/boot/HelloServer.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowSystem.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(NetworkConnector, _timeout, ignoreLogEvents, debugMessage, debugJSON)
OPERATIONS(NetworkConnector, TestConnect, DebugMessageIn, DebugMessageOut, ImitateOneWayTicket, OnResetProfile)
FIELDS(NewHeroUnlockWeapon, item, amount, id, level, subStats, element)
FIELDS(NewHeroUnlock, id, attachedWeapon)

Ref<NetworkConnector> NetworkConnector::current;
// Raised by OnLost when nobody expected the end, and by OnTrouble when no line could be opened.
Lasting<Event<>> NetworkConnector::OnDisconnected;

Ptr<NetworkConnector> Network::Connector() { return NetworkConnector::current; }
Ptr<HandledNetworkAsyncRequests> Network::HandledRequest() {
    // Without a connection it answers every request with a failure.
    static HandledNetworkAsyncRequests offline;
    auto connected = NetworkConnector::current ? NetworkConnector::current->HandledAsyncRequests.Get() : nullptr;
    if (connected) return connected;
    return &offline;
}
Ptr<UnhandledNetworkAsyncRequests> Network::UnhandledRequest() {
    return NetworkConnector::current ? NetworkConnector::current->UnhandledAsyncRequests.Get() : nullptr;
}
void Network::Ask(const std::string& request, const Json& fields, ResponseCallback callback, bool showSpinner) {
    // Left-out fields become an empty object, so that the timestamp has something to be added to.
    auto packet = New<DataPacket>(fields.Present() ? fields : Json::Object());
    HandledRequest()->Request(request, packet, std::move(callback), showSpinner);
}
void Network::AskAside(const std::string& request, ResponseCallback callback) {
    HandledNetworkAsyncRequests::SendAside(request, New<DataPacket>(Json::Object()), callback);
}
Ptr<NetworkAsyncHandler> Network::Handler() {
    return NetworkConnector::current ? NetworkConnector::current->AsyncHandler.Get() : nullptr;
}

void NetworkConnector::OnCreated() {
    Component::OnCreated();
    // The first connector stays; a second one removes its whole object before it touches current.
    if (current && current != this) return Object()->Destroy();
    current = this;
    AsyncHandler = Get<NetworkAsyncHandler>();
    HandledAsyncRequests = Get<HandledNetworkAsyncRequests>();
    UnhandledAsyncRequests = Get<UnhandledNetworkAsyncRequests>();
    HomeDownloader = Get<HomeDataDownloader>();
    NetworkPurchasing = Get<GameNetworkPurchasing>();
    Scenes::Keep(Object());
}

void NetworkConnector::OnDestroyed() {
    // In this order, or closing the line would reach OnLost and be announced as a loss.
    UnsubscribeEvents();
    Disconnect();
}

// ---- Opening -------------------------------------------------------------------------------------------------------

static Ptr<ConfigurationContainer> Configuration() {
    return SystemController::Instance ? SystemController::Instance->configuration.Get() : nullptr;
}

Shared<engine::SocketManager> NetworkConnector::socketManager() {
    auto configuration = Configuration();
    // Made at the first use, and null as long as no address is configured, so callers must check.
    if (!_socketManager && configuration && !configuration->gameURL.empty()) {
        engine::SocketOptions options;
        options.reconnect = false;  // who comes back logs in anew
        options.timeout = float(_timeout);
        _socketManager = New<engine::SocketManager>(configuration->gameURL, options);
    }
    return _socketManager;
}

Shared<engine::Socket> NetworkConnector::socket() {
    if (!_socket && socketManager()) _socket = _socketManager->Root();
    return _socket;
}

engine::SocketState NetworkConnector::State() const {
    // With an outlet nothing needs a socket, and requests behave as on an open line.
    if (outlet) return engine::SocketState::Open;
    return _socketManager ? _socketManager->State() : engine::SocketState::Initial;
}
bool NetworkConnector::isDisconnected() const {
    // The other states don't count: ReconnectInternal waits through them instead of starting
    // another attempt.
    return State() == engine::SocketState::Closed || State() == engine::SocketState::Initial;
}
bool NetworkConnector::CanSendAnythingToGameServer() {
    // An open line isn't enough; the home data must be loaded, too.
    return current && current->isConnected() && current->HomeDownloader->allDone;
}
bool NetworkConnector::CanSendTokenSubCheck() {
    return !AndroidSpecialController::didSendToken && AndroidSpecialController::hasPendingToken;
}
bool NetworkConnector::CanSendFcmRegister() { return CanSendAnythingToGameServer() && CanSendTokenSubCheck(); }

void NetworkConnector::InitSocket() {
    // Back to zero, because ReconnectInternal waits until it reaches 1 and would stop at once on
    // the value from an earlier login.
    userDataLoading = 0;
    auto configuration = Configuration();
    if (_socketManager && configuration && _socketManager->Address() != configuration->gameURL) {
        UnsubscribeEvents();  // this login named another server
        // Both go, since socketManager and socket keep what they have; SubscribeEvents then makes
        // new ones for the new address.
        _socket.Reset();
        _socketManager.Reset();
    }
    // Before Connect, so that "connect" finds OnConnected, without which nothing would
    // authenticate.
    SubscribeEvents();
    Connect();
}

void NetworkConnector::SubscribeEvents() {
    if (!socket()) return;
    UnsubscribeEvents();  // a login that was repeated comes here again
    _socket->On("connect", this, &NetworkConnector::OnConnected);
    _socket->On("connecting", this, [] { Log::Info("Game server: Connecting"); });
    _socket->On("disconnect", this, &NetworkConnector::OnLost);
    _socket->OnAny(this, &NetworkConnector::OnEvent);
    _socket->On("error", this, &NetworkConnector::OnTrouble);
}
void NetworkConnector::UnsubscribeEvents() {
    if (_socket) _socket->Off();
}
void NetworkConnector::Connect() {
    if (_socketManager) _socketManager->Open();
}

void NetworkConnector::OnConnected() {
    Log::Info("Game server: Connected");
    // If the flag was set while no line was open, no "disconnect" used it up, and it would hide
    // the next real loss.
    simpleDisconect = false;  // it was about the connection before
    Send("authenticate",
         New<DataPacket>(Json::Object("token", HelloServer::Token(), "utcOffset", Clock::UtcOffsetHours())));
}

void NetworkConnector::OnTrouble(const engine::SocketMessage& message) {
    Log::Error("Websocket id = " + _socket->Id() + " disconnected by: " + message.error);
    Warn(message.fault);
    // While a reconnect runs, its loop makes the next attempt, so the failure isn't announced.
    if (isDisconnected() && !reconnectCoroutine) OnDisconnected.Raise();  // nobody is at that address
}
void NetworkConnector::Warn(engine::SocketFault fault) {
    Log::Warning(fault == engine::SocketFault::Internal  ? "Internal error!"
                 : fault == engine::SocketFault::Handler ? "Exception in an event handler!"
                                                         : "server error!");
}

// ---- Sending -------------------------------------------------------------------------------------------------------

void NetworkConnector::Send(const std::string& eventName, const Shared<DataPacket>& packet) {
    // Works without a packet, too: the message then has its timestamp alone, which is 0 while
    // there is no game clock.
    auto filled = packet ? packet : New<DataPacket>();
    filled->jsonObject().Add("clientTimestamp", TimeHelper::Game ? TimeHelper::GameTimestamp() : 0);
    if (!outlet) socket();
    Send(eventName, filled->json());
}
// Without outlet and socket the message is dropped silently. A blocking request then ends by its
// timeout.
void NetworkConnector::Send(const std::string& eventName, const std::string& json) {
    if (outlet)
        outlet(eventName, json);
    else if (_socket)
        _socket->Emit(eventName, json);
}
// Takes the strings by value, because the routine outlives the call and references to a caller's
// temporaries would dangle after the wait.
Routine NetworkConnector::DelayedSend(std::string eventName, std::string json) {
    co_await NextFrame();
    Send(eventName, json);
}

// ---- Ends ----------------------------------------------------------------------------------------------------------

void NetworkConnector::Disconnect(bool resetSocket, bool authRetry) {
    if (_socketManager) _socketManager->Close();
    // After a reset the next call of socket fetches one from the same manager, and SubscribeEvents
    // has to run again for it.
    if (resetSocket && _socketManager) {
        _socketManager->ForgetSocket();
        _socket.Reset();
    }
    if (authRetry && current == this && HelloServer::Instance)
        HelloServer::Instance->AuthRetry(Random::Shared().Range(30, 180));
}
void NetworkConnector::OnSimpleDisconect() {
    // Set before Disconnect, because OnLost reads it when the line closes.
    simpleDisconect = true;
    Disconnect(true);
}
void NetworkConnector::OnForceDisconect() {
    forcedDisconect = true;
    Disconnect();
}

// On a test server nobody is disturbed while drawing a map.
static bool IsDrawingMap() {
    auto configuration = Configuration();
    return Velmo::Game::Instance && WorldSettingsData::Current().isBuildMode && configuration &&
           !configuration->ProductionBuild();
}

void NetworkConnector::OnLost(const engine::SocketMessage& message) {
    if (IsDrawingMap()) return Log::Debug("Trying to DC while i build my map!");
    GameUI::CloseAllWindows();
    if (auto wait = GameUI::ServerWait()) wait->Hide();  // nobody answers any more
    Log::Info("Game server: Disconnect");
    // The exchange clears a flag as it reads it, so one expected end doesn't excuse the next.
    if (std::exchange(forcedDisconect, false)) return OnResetProfile();
    for (bool* expected : {&simpleDisconect, &iapFocusLostDisconnect, &socialLoginDisconnect})
        if (std::exchange(*expected, false)) return;
    Log::Info("disconnect: " + message.error);
    // The old reconnect is over before the event is raised, so one that a listener starts isn't
    // stopped here.
    reconnectCoroutine.Stop();
    OnDisconnected.Raise();
}

void NetworkConnector::Reconnect(std::function<void()> onReconnected) {
    // The older attempt ends with its onReconnected uncalled; the newest caller alone hears of
    // success.
    reconnectCoroutine.Stop();
    reconnectCoroutine = StartRoutine(ReconnectInternal(std::move(onReconnected)));
}

Routine NetworkConnector::ReconnectInternal(std::function<void()> onReconnected) {
    constexpr float Pause = 1;  // seconds between attempts
    Log::Info("Start ReconnectInternal");
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();  // until the game knows what happened meanwhile
    // OnLost would also stop reconnectCoroutine, which is this very routine.
    UnsubscribeEvents();                                       // nobody needs to hear of this end
    // A repeated request would otherwise find its entry, send nothing and wait in vain.
    AsyncHandler->givenUp.Clear();                             // whose answers went with the line
    // If the pending request times out later, it is kept with an empty wish. That equals no new
    // request's wish, so a repetition is sent.
    AsyncHandler->pendingWish.clear();
    Disconnect(true);
    InitSocket();
    // Goes on until the login's data has come, with no limit on the attempts. On a closed line it
    // pauses a second and connects again; otherwise it just waits. The input block has its own
    // timer and is lifted after 20 seconds even if this takes longer.
    while (userDataLoading < 1) {
        co_await NextFrame();
        if (!isDisconnected()) continue;
        co_await RealSeconds(Pause);
        Connect();
    }
    HomeDataInitDone();
    if (onReconnected) onReconnected();
}

Routine NetworkConnector::WaitAndReload() {
    GameUI::SetTotalOpenWindows(0);
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
    UIGenereicPopup::SetPopupState(PopupEnum::Reconnecting, true);
    co_await RealSeconds(2);
    // InputAllowed is static and would carry the block past this routine, so it is lifted before
    // the restart.
    if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    MainSceneHandler::RestartGameStatic();
}

// ---- What the player is told ---------------------------------------------------------------------------------------

// One way out: the game begins anew. Before the main scene is there, the login's own popup says it.
void NetworkConnector::TellAndReload(const std::string& title, const std::string& text, UIWindowInfoPopup_Type type,
                                     PopupThemeType theme) {
    // Given to the popup twice, so both of its callbacks lead to the same restart.
    auto reload = Bound(this, [this] { StartRoutine(WaitAndReload()); });
    if (auto popup = GameUI::GetWindow<UIWindowInfoPopup>())
        popup->Initialize(title, text, reload, reload, type, int(theme));
    else
        HelloServer::NetworkPorblemPopup(title, text);
}

void NetworkConnector::ShowDisconnectPopup() {
    TellAndReload(Words("disconnected"), Words("please_restart"), UIWindowInfoPopup_Type::Network,
                  PopupThemeType::Blue);
}

// Type 2 is a ban without an end, type 1 names the time left until expiresAt, and another type
// gives an empty text.
static std::string WhyBanned(const HelloServer::Meta& ban) {
    if (ban.type == 2) return "Banned permanently because: " + ban.reason;
    if (ban.type != 1) return "";
    return "Banned for " + TimeUtility::SecondsToReadableTime(TimeUtility::SecondsUntil(ban.expiresAt), 3) +
           " because: " + ban.reason;
}

void NetworkConnector::HandleForceClose(const Shared<DataPacket>& packet) {
    if (IsDrawingMap()) return;
    // Comes before the popup, because OnLost closes all windows. It also marks the end as
    // expected, so OnDisconnected isn't raised on top of this notice.
    OnSimpleDisconect();
    if (auto story = GameUI::Conversation()) story->CustomAbort();

    struct Notice {
        const char *title, *text;
        UIWindowInfoPopup_Type type;
    };
    using Type = UIWindowInfoPopup_Type;
    // Titles and texts are keys that go through Words below, unlike a ban's, which are shown
    // without translation.
    static const Map<std::string, Notice> notices{
        {"ANOTHER_DEVICE", {"notice", "another_device_desc", Type::AnotherDeviceLogged}},
        {"GRACEFUL_SHUTDOWN", {"notice", "graceful_shutdown_desc", Type::Network}},
        {"KICK", {"kicked_title", "kicked_desc", Type::Default}}};
    const Json& push = packet->jsonObject();
    std::string reason = push["reason"].Text();
    if (reason == "BANNED")
        return TellAndReload(push["message"].Text(), WhyBanned(FromJson<HelloServer::Meta>(push["meta"])),
                             Type::Default, PopupThemeType::Red);
    // A reason that isn't listed gets the plain disconnect notice, so the player still learns that
    // the line has ended.
    Notice notice = notices.Get(reason, {"disconnected", "please_restart", Type::Default});
    TellAndReload(Words(notice.title), Words(notice.text), notice.type, PopupThemeType::Blue);
}

void NetworkConnector::OnParseServerError(const std::string& text) {
    // An empty text opens nothing. NOT_ENOUGH_GOLD is translated; other texts appear as they were
    // given.
    auto window = text.empty() ? nullptr : GameUI::GetWindow<UIWindowSystem>();
    if (window) window->Open(Words("error"), text == "NOT_ENOUGH_GOLD" ? Words("error_resources2") : text);
}

// ---- What arrives --------------------------------------------------------------------------------------------------

void NetworkConnector::OnEvent(const engine::SocketMessage& message) {
    auto packet = New<DataPacket>(message);
    ReceiveMessage(packet, packet->jsonObject());
}

// ---- For developers ------------------------------------------------------------------------------------------------

void NetworkConnector::TestConnect() { Reconnect(); }
// Takes the same way as a real message from OnEvent on, with debugMessage as the event name and
// debugJSON as its body.
void NetworkConnector::DebugMessageIn() {
    auto packet = New<DataPacket>(debugMessage, debugJSON);
    ReceiveMessage(packet, packet->jsonObject());
}
void NetworkConnector::DebugMessageOut() {
    Log::Debug("#dInternet# " + debugMessage + " <--out--\n" + debugJSON);
    // The text overload sends debugJSON as it is, without adding a timestamp.
    Send(debugMessage, debugJSON);
}
void NetworkConnector::ImitateOneWayTicket() {
    if (auto story = GameUI::Conversation()) story->Object()->SetActive(false);
    TellAndReload("test", "test2", UIWindowInfoPopup_Type::Default, PopupThemeType::Blue);
}
void NetworkConnector::OnResetProfile() {
    if (Log::IsDevelopment()) StartRoutine(ResetProfile());
}
// This device gets a new player. The server does it only for developers.
Routine NetworkConnector::ResetProfile() {
    engine::Settings::DeleteAll();
    auto request = engine::WebRequest::PostForm(
        Configuration()->gameURL + "/user/delete",
        {{"device_id", HelloServer::OnGetUserDeviceID()}, {"user_id", Player::Current()->id}});
    request->SetHeader("Authorization", HelloServer::Token());
    co_await request->Send();
    // After a failure the error goes to the log and the game isn't restarted.
    if (!request->Succeeded()) {
        Log::Error(request->Error());
        co_return;
    }
    co_await RealSeconds(0.5f);
    MainSceneHandler::RestartGameStatic();
}
