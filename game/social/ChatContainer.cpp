/*
 * Keeps the messages of one chat room and shows them in a list with the newest at the bottom.
 * _rows holds messages newest first; StackLines folds repeats into lines_, and the list reads
 * those backwards through MakeRow. A change to _rows therefore has to be followed by ShowCount.
 * Scrolling past the top asks the server for older messages, which come back through AddMessages.
 * The unseen count goes to the chat manager and, for the family's room, into a variable of the
 * player.
 */
#include "game/social/ChatContainer.h"

#include "game/core/util/WindowHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/ChatConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ChatContainer, roomType, list, loading, nothingSaid, TabButton)

std::string ChatContainer::Id() const {
    return roomType == RoomType::custom ? customRoomId : roomType == RoomType::alliance ? "alliance" : "global";
}
std::string ChatContainer::CustomRoomKey() const {
    // Cuts the id at its first colon: "ab:cd" gives "chat_room_ab". Without a colon the whole id
    // is used.
    return "chat_room_" + customRoomId.substr(0, customRoomId.find(':'));
}
bool ChatContainer::IsSeen() const {
    auto chat = ChatManager::Instance;
    return chat->isOpen() && chat->roomType == roomType && chat->roomId == customRoomId;
}

// Kept by the server, so that what nobody looked at still waits after a restart.
static constexpr const char* WaitsSince = "FAMILY_CHAT_WAITS_SINCE";

int64_t ChatContainer::SeenUntil() {
    auto player = Player::Current();
    // The earlier of the two times wins: a login at 1000 with 800 stored gives 800, with 1200
    // stored gives 1000. A missing or unreadable value counts as the login.
    return std::min(player->lastLogin,
                    ParseLong(player->GetDynamicVariableValue(WaitsSince)).value_or(player->lastLogin));
}
void ChatContainer::SetUnseenMessages(int value, int64_t since) {
    // A room on show has nothing unseen, whatever is passed, and the count can't fall below 0.
    _unseenMessages = IsSeen() ? 0 : std::max(value, 0);
    if (roomType == RoomType::alliance) {
        auto player = Player::Current();
        bool waits = !player->GetDynamicVariableValue(WaitsSince).empty();
        if (waits && _unseenMessages == 0) player->SetDynamicVariableValue(WaitsSince, "");
        // Written just when nothing waits yet, so the time of the first unseen message stays until
        // the count returns to 0.
        if (!waits && _unseenMessages > 0 && since > 0) player->SetDynamicVariableValue(WaitsSince, ToText(since));
    }
    ChatManager::Instance->SetNotification(roomType, _unseenMessages, customRoomId);
}

// ---- Lines ---------------------------------------------------------------------------------------------------------

void ChatContainer::AddMessage(const Shared<ServerChatResponse>& message) {
    // Looked up before AddMessages, which would put the message in and make it seem old.
    bool isHere = _rows.Any([&](auto& row) { return row->messageID() == message->messageID(); });  // in a page
    // One less than the message's time, so that the message itself still lies after the stored
    // moment.
    if (!isHere && !message->IsThisUser()) SetUnseenMessages(_unseenMessages + 1, message->time - 1);
    AddMessages({message});
    if (message->IsThisUser()) ShowNewest();  // wherever the player was reading
}

// What somebody waits for stands among the lines, however few of them are here.
static bool IsWaiting(const ServerChatResponse& row) {
    return row.Action() == ChatActionType::unitDonationRequest || row.Action() == ChatActionType::processInvite;
}

void ChatContainer::AddMessages(const List<Shared<ServerChatResponse>>& messages) {
    // A page that comes above the others would take them away from the finger that pulls them.
    if (_isRequestingMessages && list->View()->IsDragged())
        return void(Tweens::After(0.1f, this, [this, messages] { AddMessages(messages); }));
    // Asked before the rows change, since the answer depends on the present count of lines.
    bool isAtEnd = IsAtEnd();
    // Turns a list index into one of lines_, which runs the other way: with 10 lines and index 3
    // shown first, this is 6. An empty list counts as at the end, so the -1 it gives isn't used.
    int first = lines_.Count() - 1 - (isAtEnd ? 0 : list->FirstShown());
    while (_isRequestingMessages && first > 0 && IsWaiting(*lines_[first].message)) first--;  // the page comes below it
    // Keeps the message and not its index, because new rows shift the indexes; LineOf finds its
    // place again afterwards.
    auto top = isAtEnd ? nullptr : lines_[first].message;
    for (auto& message : messages) {
        bool isHere = _rows.Any([&](auto& row) { return row->messageID() == message->messageID(); });
        // Pages can overlap with what is already here, so known ids are skipped, as are messages
        // that are blank once trimmed.
        if (!isHere && !Trim(message->Message()).empty()) _rows.Add(message);
    }
    // Negated to put the newest first, the order that StackLines, LineOf and OnScroll count on.
    _rows.SortBy([](auto& row) { return -row->time; });
    _isRequestingMessages = false;
    loading->SetActive(false);
    ShowCount();
    float place = list->View()->Content()->AnchoredPosition().y;
    if (isAtEnd)
        ShowNewest();
    else if (int line = lines_.Count() - 1 - LineOf(top); line != list->FirstShown())
        list->MoveTo(line);
    list->RedrawShown();
    if (isAtEnd && list->View()->Content()->AnchoredPosition().y != place) RestRows(list->View()->Content()->Object());
}

Shared<ServerChatResponse> ChatContainer::FindMessageData(
    const std::function<bool(const ServerChatResponse&)>& test) const {
    auto found = _rows.Find([&](auto& row) { return test(*row); });
    return found ? *found : nullptr;
}
bool ChatContainer::RemoveMessage(const std::string& id) {
    bool isAtEnd = IsAtEnd();
    if (_rows.RemoveAll([&](auto& row) { return row->messageID() == id; }) == 0) return false;
    SetUnseenMessages(_unseenMessages - 1);
    ShowCount();
    list->RedrawShown();
    if (isAtEnd) ShowNewest();
    RestAfterTaps(list->View()->Content()->Object());
    return true;
}
void ChatContainer::RemoveAllMessages() {
    _rows.Clear();
    ShowCount();
}
void ChatContainer::StackLines() {
    lines_.Clear();
    for (auto& row : _rows) {
        // A line keeps the newest message of its run and counts the older ones that repeat it. The
        // counts add up to the number of rows.
        bool repeats = !lines_.Empty() && lines_.Last().message->Repeats(*row);
        repeats ? void(lines_.Last().times++) : void(lines_.Add({row}));
    }
}
int ChatContainer::LineOf(const Shared<ServerChatResponse>& message) const {
    for (int line = 0, row = _rows.IndexOf(message); line < lines_.Count(); line++)
        if ((row -= lines_[line].times) < 0) return line;
    return 0;
}
void ChatContainer::ShowCount() {
    StackLines();
    list->SetCount(lines_.Count());
    nothingSaid->SetActive(_rows.Empty());
}
void ChatContainer::RefreshVisible() {
    bool isAtEnd = IsAtEnd();
    list->RedrawShown();
    if (isAtEnd) ShowNewest();
}
bool ChatContainer::IsAtEnd() const { return list->FirstShown() + list->ShownCount() >= lines_.Count(); }

// ---- The list: the newest line stands last -------------------------------------------------------------------------

void ChatContainer::OnCreated() {
    Component::OnCreated();
    list->SetUp(lines_.Count(), [this](RecyclingList&, int index) { return MakeRow(index); });
    list->View()->changed.Add(this, &ChatContainer::OnScroll);
    App::OnPause.Add(this, [this](bool paused) {
        if (!paused) RefreshVisible();
    });
}
void ChatContainer::OnEnabled() {
    Component::OnEnabled();
    list->RedrawShown();  // they are older now
    StartRoutine(ShowNewestOncePlaced());
}
Routine ChatContainer::ShowNewestOncePlaced() {
    ShowNewest();
    co_await EndOfFrame();  // rows have no height before
    ShowNewest();
}
void ChatContainer::ShowNewest() {
    if (!lines_.Empty()) list->MoveTo(lines_.Count() - 1);
}
Ptr<SceneObject> ChatContainer::MakeRow(int index) {
    // List index 0 is the top and thus the oldest: of 5 lines it reads lines_[4].
    auto& line = lines_[lines_.Count() - 1 - index];
    auto row = list->NewRow<ChatMessage>(ChatMessage::LookOf(*line.message));
    row->Initialize(line.message, line.times);
    return row->Object();
}

// Pulled past its start, a room asks for what was said before. The global one forgets.
void ChatContainer::OnScroll(Vector2 position) {
    if (position.y <= 1 || roomType == RoomType::global || _rows.Empty()) return;
    // Sets the flag and leaves if it was set already, so one pull doesn't send many requests.
    // AddMessages clears it.
    if (std::exchange(_isRequestingMessages, true)) return;
    loading->SetActive(true);
    // Open requests are left out, as one may be far older than the rest; starting from its time
    // would skip the messages in between. The last of the others is the oldest, and 0 is sent if
    // there are none.
    auto said = _rows.Where([](auto& row) { return !IsWaiting(*row); });
    ChatConnector::instance->OnRequestChatMessages(said.Empty() ? 0 : said.Last()->time,
                                                   roomType == RoomType::custom ? "custom" : "alliance");
}
