#include "game/social/ChatContainer.h"

#include "game/net/ChatConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ChatContainer, roomType, list, loading, nothingSaid, TabButton)

std::string ChatContainer::Id() const {
    return roomType == RoomType::custom ? customRoomId : roomType == RoomType::alliance ? "alliance" : "global";
}
std::string ChatContainer::CustomRoomName() const {
    return LocalizationManager::GetLocalizedValue("chat_room_" + customRoomId.substr(0, customRoomId.find(':')));
}
void ChatContainer::SetUnseenMessages(int value) {
    auto chat = ChatManager::Instance;
    bool isSeen = chat->isOpen() && chat->roomType == roomType && chat->roomId == customRoomId;
    _unseenMessages = isSeen ? 0 : std::max(value, 0);
    chat->SetNotification(roomType, _unseenMessages, customRoomId);
}

// ---- Lines ---------------------------------------------------------------------------------------------------------

void ChatContainer::AddMessage(const Shared<ServerChatResponse>& message) {
    if (!message->IsThisUser()) SetUnseenMessages(_unseenMessages + 1);
    AddMessages({message});
}

void ChatContainer::AddMessages(const List<Shared<ServerChatResponse>>& messages) {
    bool isAtEnd = list->FirstShown() + list->ShownCount() >= _rows.Count();
    auto top = isAtEnd ? nullptr : _rows[_rows.Count() - 1 - list->FirstShown()];
    for (auto& message : messages) {
        bool isHere = _rows.Any([&](auto& row) { return row->messageID() == message->messageID(); });
        if (!isHere && !Trim(message->Message()).empty()) _rows.Add(message);
    }
    _rows.SortBy([](auto& row) { return -row->time; });
    _isRequestingMessages = false;
    loading->SetActive(false);
    ShowCount();
    if (isAtEnd)
        ShowNewest();
    else
        list->MoveTo(_rows.Count() - 1 - _rows.IndexOf(top));
    list->RedrawShown();
}

Shared<ServerChatResponse> ChatContainer::FindMessageData(
    const std::function<bool(const ServerChatResponse&)>& test) const {
    auto found = _rows.Find([&](auto& row) { return test(*row); });
    return found ? *found : nullptr;
}
bool ChatContainer::RemoveMessage(const std::string& id) {
    if (_rows.RemoveAll([&](auto& row) { return row->messageID() == id; }) == 0) return false;
    SetUnseenMessages(_unseenMessages - 1);
    ShowCount();
    list->RedrawShown();
    return true;
}
void ChatContainer::RemoveAllMessages() {
    _rows.Clear();
    ShowCount();
}
void ChatContainer::ShowCount() {
    list->SetCount(_rows.Count());
    nothingSaid->SetActive(_rows.Empty());
}
void ChatContainer::RefreshVisible() { list->RedrawShown(); }

// ---- The list: the newest line stands last -------------------------------------------------------------------------

void ChatContainer::OnCreated() {
    Component::OnCreated();
    list->SetUp(_rows.Count(), [this](RecyclingList&, int index) { return MakeRow(index); });
    list->View()->changed.Add(this, &ChatContainer::OnScroll);
}
void ChatContainer::OnEnabled() {
    Component::OnEnabled();
    StartRoutine(ShowNewestOncePlaced());
}
Routine ChatContainer::ShowNewestOncePlaced() {
    ShowNewest();
    co_await EndOfFrame();  // rows have no height before
    ShowNewest();
}
void ChatContainer::ShowNewest() {
    if (!_rows.Empty()) list->MoveTo(_rows.Count() - 1);
}
Ptr<SceneObject> ChatContainer::MakeRow(int index) {
    auto& message = _rows[_rows.Count() - 1 - index];
    auto row = list->NewRow<ChatMessage>(ChatMessage::LookOf(*message));
    row->Initialize(message);
    return row->Object();
}

// Pulled past its start, a room asks for what was said before. The global one forgets.
void ChatContainer::OnScroll(Vector2 position) {
    if (position.y <= 1 || roomType == RoomType::global || _rows.Empty()) return;
    if (std::exchange(_isRequestingMessages, true)) return;
    loading->SetActive(true);
    ChatConnector::instance->OnRequestChatMessages(_rows.Last()->time,
                                                   roomType == RoomType::custom ? "custom" : "alliance");
}
