/*
 * Keeps the connection to the chat server and passes its events on to ChatManager. InitSocket
 * makes the manager and the socket on demand, registers the handlers and opens. OnConnected signs
 * in and rejoins the rooms, OnLost puts a notice into the chat, and other events go by name
 * through ReceiveMessage. isWanted_ tells a lost connection from one that was closed on purpose,
 * which ComeBack needs to know.
 */
#include "game/net/ChatConnector.h"

#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/localization/Words.h"

FIELDS(ChatConnector, _timeout, _autoReconnect)

Ref<ChatConnector> ChatConnector::instance;

// Also the id of the notice: OnConnected removes by it what OnLost added.
static constexpr const char* Lost = "disconnected";  // the line that tells it

void ChatConnector::OnCreated() {
    Component::OnCreated();
    // The older object goes, and its OnDestroyed closes its own connection.
    if (instance && instance != this) instance->Object()->Destroy();
    instance = this;
    Scenes::Keep(Object());
}
void ChatConnector::OnDestroyed() {
    // The handlers go first, so that closing can't call OnLost on an object that is being
    // destroyed.
    if (_socket) _socket->Off();
    Disconnect();
}

// ---- The connection ------------------------------------------------------------------------------------------------

Shared<engine::SocketManager> ChatConnector::socketManager() {
    auto system = SystemController::Instance;
    // Without an address nothing is stored and the result is null, so a later call tries again.
    if (!_socketManager && system && system->configuration && !system->configuration->chatURL.empty()) {
        engine::SocketOptions options;
        // The options are read when the manager is made; a later change takes effect after
        // ForcedReconnect.
        options.reconnect = _autoReconnect;
        options.timeout = float(_timeout);
        _socketManager = New<engine::SocketManager>(system->configuration->chatURL, options);
    }
    return _socketManager;
}
Shared<engine::Socket> ChatConnector::socket() {
    if (!_socket && socketManager()) _socket = _socketManager->Root();
    return _socket;
}
engine::SocketState ChatConnector::State() const {
    return _socketManager ? _socketManager->State() : engine::SocketState::Initial;
}
// Before the first use there is no manager and State gives Initial, which counts as disconnected
// too.
bool ChatConnector::isDisconnected() const {
    return State() == engine::SocketState::Closed || State() == engine::SocketState::Initial;
}

void ChatConnector::InitSocket() {
    if (!socket()) return;
    // Without this a second InitSocket would register each handler twice, and a chat line would
    // arrive doubled.
    _socket->Off();
    _socket->On("connect", this, &ChatConnector::OnConnected);
    _socket->On("disconnect", this, &ChatConnector::OnLost);
    _socket->OnAny(this, [this](const engine::SocketMessage& message) {
        ReceiveMessage(message.name, DataPacket(message).jsonObject());
    });
    _socket->On("error", this, [](const engine::SocketMessage& message) { NetworkConnector::Warn(message.fault); });
    for (auto& [event, text] : {std::pair{"connecting", "Connecting"},
                                {"reconnect", "Reconnected"},
                                {"reconnecting", "Reconnecting"},
                                {"reconnect_attempt", "ReconnectAttempt"},
                                {"reconnect_failed", "ReconnectFailed"}})
        _socket->On(event, this, [text = text] { Log::Info(std::string("Chat server: ") + text); });
    isWanted_ = true;
    _socketManager->Open();
}
void ChatConnector::Disconnect() {
    isWanted_ = false;
    if (_socketManager) _socketManager->Close();
}
// Does nothing after Disconnect, nor while the socket is still opening or reconnecting by itself.
void ChatConnector::ComeBack() {
    if (isWanted_ && isDisconnected()) _socketManager->Open();
}
void ChatConnector::ForcedReconnect() {
    // Both must go: socket() would otherwise return the old one, which belongs to the old manager.
    _socket.Reset();
    _socketManager.Reset();
    InitSocket();
}

void ChatConnector::OnConnected() {
    Log::Info("Chat server: Connected");
    // The token goes out before the rooms are joined again.
    OnRequestUserData();
    didAuthChat = true;
    if (!ChatManager::Instance) return;
    ChatManager::Instance->RemoveMessageById(Lost);
    ChatManager::Instance->RejoinRooms();
}
void ChatConnector::OnLost() {
    Log::Info("Chat server: Disconnect");
    // Cleared before the checks below, so it is right even when there is no chat to write to.
    didAuthChat = false;
    if (App::IsQuitting() || !ChatManager::Instance) return;
    auto line = New<ServerChatResponse>();
    line->id = line->action = line->msg = Lost;
    line->systemMessage = true;
    line->room = "global";
    line->user->name = "System";
    line->time = TimeHelper::Chat ? TimeHelper::ChatTimestamp() : 0;
    ChatManager::Instance->AddToChat(line);
    ChatManager::Instance->GiveBack();
}

// ---- Sending -------------------------------------------------------------------------------------------------------

bool ChatConnector::Send(const std::string& eventName, const Shared<DataPacket>& packet) {
    return Send(eventName, packet->json());
}
bool ChatConnector::Send(const std::string& eventName, const std::string& json) {
    // socket() makes the socket if it can; without one the second half is skipped and the result
    // is false.
    return socket() && _socket->Emit(eventName, json);
}
void ChatConnector::OnRequestUserData() { Send("authenticate", Json::Object("token", HelloServer::Token()).Write()); }
void ChatConnector::OnRequestChatMessages(int64_t time, const std::string& room) {
    Send("GetChatMessages", Json::Object("time", ToText(time), "room", room).Write());
}
bool ChatConnector::SendChatMessage(const std::string& message, const std::string& room, int maxLength) {
    // Cut first, so "\r\n" counts as two towards the limit. The pair is replaced before the single
    // "\r", or "a\r\nb" would become two line breaks instead of one.
    std::string text = Replace(Replace(Cut16(message, 0, maxLength), "\r\n", "\n"), "\r", "\n");
    if (Send("SendMessage", Json::Object("msg", text, "room", room).Write())) return true;
    ComeBack();  // until the player tries again
    return false;
}
void ChatConnector::MuteUser(const std::string& userId) {
    Send("chat-mute-user", Json::Object("user", userId).Write());
}
void ChatConnector::ReportUser(const std::string& userId) {
    Send("chat-report-user", Json::Object("user", userId).Write());
}

// ---- What arrives --------------------------------------------------------------------------------------------------

void ChatConnector::ReceiveMessage(const std::string& eventName, const Json& json) {
    if (eventName == "SendMessage") {
        // Counts as refused just when "success" is there and false; an answer without that field
        // passes silently.
        if (!json.Has("success") || json["success"].Bool()) return;
        SystemMessages::AddWarningMessage(Words(json["error_code"].Text()));
        if (ChatManager::Instance) ChatManager::Instance->GiveBack();
        return;
    }
    // The lambdas capture nothing, so they fit plain function pointers and the table is built
    // once. A new event needs one more row.
    static const Map<std::string, void (*)(ChatManager&, const Json&)> lines{
        {"ReceivedMessage",
         [](ChatManager& chat, const Json& line) {
             chat.AddToChat(New<ServerChatResponse>(FromJson<ServerChatResponse>(line)));
         }},
        {"chat-history", [](ChatManager& chat, const Json& page) { chat.InitializeChatHistory(page.Write()); }},
        {"GetChatMessages", [](ChatManager& chat, const Json& page) { chat.OnAddExtraChatMessages(page); }},
        {"update-chat-message", [](ChatManager& chat, const Json& line) { chat.UpdateChatMessageFromServer(line); }},
        {"remove-chat-message", [](ChatManager& chat, const Json& line) { chat.RemoveChatMessageFromServer(line); }},
        {"JoinRoom", [](ChatManager& chat, const Json& room) { chat.simpleManager->OnJoinRoom(room["type"].Text()); }},
        {"LeaveRoom",
         [](ChatManager& chat, const Json& room) { chat.simpleManager->OnLeaveRoom(room["type"].Text()); }}};
    // An event that is not in the table is ignored. The first star reads the found entry, the
    // second the function it points to.
    auto show = lines.Find(eventName);
    if (show && ChatManager::Instance) (**show)(*ChatManager::Instance, json);
}
