#pragma once
#include "game/social/ChatRecords.h"

class ChatContainer;
struct AllianceJoinAcceptData;
struct RequestAllUnitsDonationsResponseElement;

// Owns the chat rooms and brings every line to its own.
class SimpleChatManager : public Component {
public:
    struct ChatHistoryData {  // waits for its room
        Shared<ChatHistory> data;
        std::string room;
    };

    Ref<ChatContainer> roomTemplate;
    Ref<SceneObject> roomParent;
    List<Ref<ChatContainer>> roomList;
    List<Shared<ChatHistoryData>> listOfNotParsedChatHistory;
    Map<std::string, Ref<ChatContainer>> _roomContainers;  // by their ids

    void Init();
    Ptr<ChatContainer> GetContainer(RoomType room, const std::string& customRoomId = "");
    void OnJoinRoom(const std::string& id);
    void OnLeaveRoom(const std::string& id);
    void ClearRoomNotifs(RoomType room, const std::string& id);
    void ClearRoom(RoomType room);
    void ClearNotifications(bool allNotifications);

    void AddHistory(const Shared<ChatHistory>& history);
    void AddOldMessages(const Shared<ChatHistory>& history);
    void ReceivedNoNewMessages();
    void AddExtraMessages(const List<Shared<ServerChatResponse>>& messages, RoomType room);

    void AddMessage(const Shared<ServerChatResponse>& message);
    bool ShouldIgnoreMessage(const Shared<ServerChatResponse>& message) const;
    List<Shared<ServerChatResponse>> Filter(const List<Shared<ServerChatResponse>>& messages) const;
    Shared<ServerChatResponse> GetMessage(const std::string& id) const;
    void RemoveMessage(const std::string& id);
    void OnRemoveJoinMessageByID(const std::string& userID);
    void UpdateMessage(const Json& data);
    void UpdateMessageById(const std::string& id);

    void OnAddUnitDonations(const List<Shared<RequestAllUnitsDonationsResponseElement>>& list);
    void OnAddAllianceJoinRequests(const List<Shared<AllianceJoinAcceptData>>& list);
    void OnRemoveAllianceJoinRequest(const List<std::string>& ids);
};
