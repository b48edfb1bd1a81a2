#include "game/net/ChatConnector.h"

FIELDS(ChatConnector, BASE(Component), _timeout, _autoReconnect)

Ref<ChatConnector> ChatConnector::instance;

Shared<engine::SocketManager> ChatConnector::socketManager() { return UNBUILT; }
Shared<engine::Socket> ChatConnector::socket() { return UNBUILT; }
bool ChatConnector::isDisconnected() const { return UNBUILT; }
bool ChatConnector::isConnecting() const { return UNBUILT; }
bool ChatConnector::isConnected() const { return UNBUILT; }
bool ChatConnector::isReconnecting() const { return UNBUILT; }
void ChatConnector::InitSocket() { UNBUILT; }
void ChatConnector::Disconnect() { UNBUILT; }
void ChatConnector::ForcedReconnect() { UNBUILT; }
void ChatConnector::Send(const std::string& eventName, const Shared<DataPacket>& packet) {
    Send(eventName, packet->json());
}
void ChatConnector::Send(const std::string& eventName, const std::string& json) { UNBUILT; }
void ChatConnector::OnRequestUserData() { UNBUILT; }
void ChatConnector::OnRequestChatMessages(double time, const std::string& room) { UNBUILT; }
void ChatConnector::SendChatMessage(const std::string& message, const std::string& room, int maxLength) { UNBUILT; }
void ChatConnector::MuteUser(const std::string& userId) { UNBUILT; }
void ChatConnector::ReportUser(const std::string& userId) { UNBUILT; }
