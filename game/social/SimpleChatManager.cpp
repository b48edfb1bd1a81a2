#include "game/social/SimpleChatManager.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/social/ChatContainer.h"

FIELDS(SimpleChatManager, roomTemplate, roomParent, roomList, listOfNotParsedChatHistory, _roomContainers)
OPERATIONS(SimpleChatManager, Init, OnJoinRoom, OnLeaveRoom, ClearNotifications, ReceivedNoNewMessages, RemoveMessage,
           OnRemoveJoinMessageByID, UpdateMessageById)
FIELDS(SimpleChatManager::ChatHistoryData, data, room)

void SimpleChatManager::Init() { UNBUILT; }
Ptr<ChatContainer> SimpleChatManager::GetContainer(RoomType room, const std::string& customRoomId) { return UNBUILT; }
void SimpleChatManager::OnJoinRoom(const std::string& id) { UNBUILT; }
void SimpleChatManager::OnLeaveRoom(const std::string& id) { UNBUILT; }
void SimpleChatManager::ClearRoomNotifs(RoomType room, const std::string& id) { UNBUILT; }
void SimpleChatManager::ClearRoom(RoomType room) { UNBUILT; }
void SimpleChatManager::ClearNotifications(bool allNotifications) { UNBUILT; }
void SimpleChatManager::AddHistory(const Shared<ChatHistory>& history) { UNBUILT; }
void SimpleChatManager::AddOldMessages(const Shared<ChatHistory>& history) { UNBUILT; }
void SimpleChatManager::ReceivedNoNewMessages() { UNBUILT; }
void SimpleChatManager::AddExtraMessages(const List<Shared<ServerChatResponse>>& messages, RoomType room) { UNBUILT; }
void SimpleChatManager::AddMessage(const Shared<ServerChatResponse>& message) { UNBUILT; }
bool SimpleChatManager::ShouldIgnoreMessage(const Shared<ServerChatResponse>& message) const { return UNBUILT; }
List<Shared<ServerChatResponse>> SimpleChatManager::Filter(const List<Shared<ServerChatResponse>>& messages) const {
    return UNBUILT;
}
Shared<ServerChatResponse> SimpleChatManager::GetMessage(const std::string& id) const { return UNBUILT; }
void SimpleChatManager::RemoveMessage(const std::string& id) { UNBUILT; }
void SimpleChatManager::OnRemoveJoinMessageByID(const std::string& userID) { UNBUILT; }
void SimpleChatManager::UpdateMessage(const Json& data) { UNBUILT; }
void SimpleChatManager::UpdateMessageById(const std::string& id) { UNBUILT; }
void SimpleChatManager::OnAddUnitDonations(const List<Shared<RequestAllUnitsDonationsResponseElement>>& list) {
    UNBUILT;
}
void SimpleChatManager::OnAddAllianceJoinRequests(const List<Shared<AllianceJoinAcceptData>>& list) { UNBUILT; }
void SimpleChatManager::OnRemoveAllianceJoinRequest(const List<std::string>& ids) { UNBUILT; }
