#pragma once
#include "game/social/ChatRecords.h"

class UIGameButton;

// One chat room on the screen, and how many of its lines the player hasn't seen.
class ChatContainer : public Component {
public:
    RoomType roomType = RoomType::global;
    std::string customRoomId;
    Ref<RecyclingList> list;
    Ref<SceneObject> loading;  // while older lines are on their way
    Ref<SceneObject> nothingSaid;
    Ref<UIGameButton> TabButton;             // in the chat panel
    List<Shared<ServerChatResponse>> _rows;  // newest first
    int _unseenMessages = 0;
    bool _isRequestingMessages = false;

    std::string Id() const;
    std::string CustomRoomKey() const;  // of its name
    bool IsSeen() const;                // right now
    int UnseenMessages() const { return _unseenMessages; }
    void SetUnseenMessages(int value, int64_t since = 0);  // since when lines wait, if none did before
    static int64_t SeenUntil();  // what the family said later is new, or still waits from another day
    void AddMessage(const Shared<ServerChatResponse>& message);  // a new one
    // Pages, and what the family waits for. Those that are here already count once.
    void AddMessages(const List<Shared<ServerChatResponse>>& messages);
    Shared<ServerChatResponse> FindMessageData(const std::function<bool(const ServerChatResponse&)>& test) const;
    bool RemoveMessage(const std::string& id);
    void RemoveAllMessages();
    void RefreshVisible();
    void ReceivedNoNewMessages() { loading->SetActive(false); }
    void OnCreated() override;
    void OnEnabled() override;

private:
    // What one player says again and again stands there once.
    struct Line {
        Shared<ServerChatResponse> message;
        int times = 1;
    };
    void StackLines();
    int LineOf(const Shared<ServerChatResponse>& message) const;
    void OnScroll(Vector2 position);
    Ptr<SceneObject> MakeRow(int index);
    void ShowCount();
    bool IsAtEnd() const;
    void ShowNewest();
    Routine ShowNewestOncePlaced();

    List<Line> lines_;  // newest first, as they are shown
};
