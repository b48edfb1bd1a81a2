#pragma once
#include "game/core/generic/ObjectPool.h"
#include "game/social/ChatRecords.h"
#include "game/ui/lists/FastScroll.h"

class ChatMessage;

// One chat room on the screen: its lines, newest first, and how many of them the player hasn't seen.
class ChatContainer : public Component, public IFastScrollable {
public:
    RoomType roomType = RoomType::global;
    std::string customRoomId;
    Ref<ChatMessage> _rowTemplate;
    Ref<SceneObject> _rectLoading;
    int _spacing = 10;
    bool isFakeSpacingItems = false;
    List<Shared<ServerChatResponse>> _extraMessages;  // came before the first history
    Shared<SimpleComponentPool<UIRect>> _pool;
    List<Shared<ServerChatResponse>> _rows;
    Ref<FastScroll> _scroll;
    int _unseenMessages = 0;
    bool isContainerInit = false;
    Ref<SceneObject> TabButton;
    bool FoundAllianceResults = false;
    List<Shared<ServerChatResponse>> pendingDonations, pendingJoinRequests;
    Ref<ScrollView> _messagesScrollRect;
    bool _isRequestingMessages = false;

    std::string CustomRoomName() const;
    int Spacing() const { return _spacing; }
    bool IsInit() const { return isContainerInit; }
    int UnseenMessages() const { return _unseenMessages; }
    void SetUnseenMessages(int value);
    void InitHistory(const List<Shared<ServerChatResponse>>& messages);
    void AddMessage(const Shared<ServerChatResponse>& data);
    void LoadMoreMessages(const List<Shared<ServerChatResponse>>& messages, bool allLoaded);
    void AddExtraMessages(const List<Shared<ServerChatResponse>>& messages);
    int FindMessageIndex(std::function<bool(const ServerChatResponse&)> predicate) const;
    Shared<ServerChatResponse> FindMessageData(std::function<bool(const ServerChatResponse&)> predicate) const;
    bool RemoveMessage(std::function<bool(const ServerChatResponse&)> predicate);
    int RemoveAllMessages();
    void RefreshScroll();
    void RefreshVisible();
    void RefreshVisible2();
    void ClearPendingStuff();
    void OnAddUnitDonations(const List<Shared<ServerChatResponse>>& list);
    void OnAddAllianceJoinRequests(const List<Shared<ServerChatResponse>>& list);
    void OnRemoveAllianceJoinRequest(const std::string& inviteID);
    void ReceivedNoNewMessages();
    void FetchOlderMessages();
    void RequestMoreMessages();
    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
    Ptr<UIRect> CreateItem();
};
