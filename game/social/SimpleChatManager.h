/*
 * Declares the component that keeps the chat rooms and feeds them with history, single lines and
 * family requests. Lookups go through the room list by id, and a page without a room is held back
 * until the room is joined.
 */
#pragma once
#include "game/social/ChatRecords.h"

class ChatContainer;
struct AllianceJoinAcceptData;
struct RequestAllUnitsDonationsResponseElement;

// Owns the chat rooms and brings every line to its own.
class SimpleChatManager : public Component {
public:
    Ref<ChatContainer> roomTemplate;
    Ref<SceneObject> roomParent;
    List<Ref<ChatContainer>> roomList;
    List<Shared<ChatHistory>> listOfNotParsedChatHistory;  // they wait for their rooms

    // Null if the room isn't there, so callers have to check the result or know that the room
    // exists.
    Ptr<ChatContainer> GetContainer(RoomType room, const std::string& customRoomId = "") const;
    void OnJoinRoom(const std::string& id);
    void OnLeaveRoom(const std::string& id);
    void ClearRoomNotifs(RoomType room, const std::string& id);
    void ClearRoom(RoomType room);

    void AddHistory(const Shared<ChatHistory>& history);
    void AddOldMessages(const Shared<ChatHistory>& history);

    void AddMessage(const Shared<ServerChatResponse>& message);
    bool ShouldIgnoreMessage(const ServerChatResponse& message) const;
    List<Shared<ServerChatResponse>> Filter(const List<Shared<ServerChatResponse>>& messages) const;
    void RemoveMessage(const std::string& id);
    void UpdateMessage(const Json& data);
    void UpdateMessageById(const std::string& id);

    // This and the next method take a complete list, not an addition: an empty one removes the
    // rows of that kind.
    void OnAddUnitDonations(const List<Shared<RequestAllUnitsDonationsResponseElement>>& list);
    void OnAddAllianceJoinRequests(const List<Shared<AllianceJoinAcceptData>>& list);
    void OnRemoveAllianceJoinRequest(const List<std::string>& ids);

private:
    Ptr<ChatContainer> Find(const std::string& id) const;
    void ShowWaiting(ChatActionType kind, const List<Shared<ServerChatResponse>>& lines);
};
