#include "game/social/ChatContainer.h"

#include "game/social/ChatMessage.h"

FIELDS(ChatContainer, roomType, customRoomId, _rowTemplate, _rectLoading, _spacing, isFakeSpacingItems, _extraMessages,
       _rows, _scroll, _unseenMessages, isContainerInit, TabButton, FoundAllianceResults, pendingDonations,
       pendingJoinRequests, _messagesScrollRect, _isRequestingMessages)
OPERATIONS(ChatContainer, SetUnseenMessages, RefreshScroll, RefreshVisible, RefreshVisible2, ClearPendingStuff,
           OnRemoveAllianceJoinRequest, ReceivedNoNewMessages, FetchOlderMessages, RequestMoreMessages)

std::string ChatContainer::CustomRoomName() const { return UNBUILT; }
void ChatContainer::SetUnseenMessages(int value) { UNBUILT; }
void ChatContainer::InitHistory(const List<Shared<ServerChatResponse>>& messages) { UNBUILT; }
void ChatContainer::AddMessage(const Shared<ServerChatResponse>& data) { UNBUILT; }
void ChatContainer::LoadMoreMessages(const List<Shared<ServerChatResponse>>& messages, bool allLoaded) { UNBUILT; }
void ChatContainer::AddExtraMessages(const List<Shared<ServerChatResponse>>& messages) { UNBUILT; }
int ChatContainer::FindMessageIndex(std::function<bool(const ServerChatResponse&)> predicate) const { return UNBUILT; }
Shared<ServerChatResponse> ChatContainer::FindMessageData(
    std::function<bool(const ServerChatResponse&)> predicate) const {
    return UNBUILT;
}
bool ChatContainer::RemoveMessage(std::function<bool(const ServerChatResponse&)> predicate) { return UNBUILT; }
int ChatContainer::RemoveAllMessages() { return UNBUILT; }
void ChatContainer::RefreshScroll() { UNBUILT; }
void ChatContainer::RefreshVisible() { UNBUILT; }
void ChatContainer::RefreshVisible2() { UNBUILT; }
void ChatContainer::ClearPendingStuff() {
    pendingDonations.Clear();
    pendingJoinRequests.Clear();
}
void ChatContainer::OnAddUnitDonations(const List<Shared<ServerChatResponse>>& list) { pendingDonations = list; }
void ChatContainer::OnAddAllianceJoinRequests(const List<Shared<ServerChatResponse>>& list) {
    pendingJoinRequests = list;
}
void ChatContainer::OnRemoveAllianceJoinRequest(const std::string& inviteID) { UNBUILT; }
void ChatContainer::ReceivedNoNewMessages() { _rectLoading->SetActive(false); }
void ChatContainer::FetchOlderMessages() { UNBUILT; }
void ChatContainer::RequestMoreMessages() { UNBUILT; }
Ptr<UIRect> ChatContainer::InitRow(int index) { return UNBUILT; }
void ChatContainer::ReturnRow(int index, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    _pool->ReturnToPool(row);
}
Ptr<UIRect> ChatContainer::CreateItem() { return UNBUILT; }
