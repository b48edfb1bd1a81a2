/*
 * Routes chat lines, pages of history and the family's requests to the rooms they belong to,
 * leaving out help requests and muted players. Rooms are found by id in `roomList`; custom ones
 * are copied from a template on joining and destroyed on leaving. A page that arrives before its
 * room waits in `listOfNotParsedChatHistory` until `OnJoinRoom` picks it up. Family requests are
 * turned into chat lines first, and the family room is then brought into step with the whole list.
 */
#include "game/social/SimpleChatManager.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/alliance/UnitDonations.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/tournament/TournamentController.h"
#include "game/hud/HomeUI.h"
#include "game/net/ChatConnector.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/UIQuickChat.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"

FIELDS(SimpleChatManager, roomTemplate, roomParent, roomList)

static bool IsTournament(const std::string& room) { return Contains(room, "solo-tournament"); }
static void SetMiniChat(const std::string& text) {
    if (auto home = GameUI::Home()) home->SetMiniChatText(text);
}

// ---- Rooms ---------------------------------------------------------------------------------------------------------

Ptr<ChatContainer> SimpleChatManager::Find(const std::string& id) const {
    auto room = roomList.Find([&](auto& one) { return one->Id() == id; });
    return room ? room->Get() : nullptr;
}
Ptr<ChatContainer> SimpleChatManager::GetContainer(RoomType room, const std::string& customRoomId) const {
    // A given id wins over the type. Without one, every type but alliance leads to the global
    // room. The result is null if no such room is in the list.
    return Find(!customRoomId.empty() ? customRoomId : room == RoomType::alliance ? "alliance" : "global");
}

void SimpleChatManager::OnJoinRoom(const std::string& id) {
    // Set before the check for duplicates, so joining a room that is already here still marks it
    // as entered.
    if (IsTournament(id)) SoloTournament::TournamentController::InChatRoom = true;
    if (Find(id)) return;
    auto room = SceneObject::CopyOf(roomTemplate, roomParent);
    room->Object()->name = id;
    room->roomType = RoomType::custom;
    room->customRoomId = id;
    roomList.Add(room);
    ChatManager::Instance->OnJoinRoom(room);
    auto waiting = listOfNotParsedChatHistory.Find([&](auto& page) { return page->room == id; });
    if (!waiting) return;
    // `waiting` points into the list, so the page is copied out before the removal. It then goes
    // through `AddHistory`, which filters it by who is muted now.
    auto page = *waiting;
    listOfNotParsedChatHistory.Remove(page);
    AddHistory(page);
}
void SimpleChatManager::OnLeaveRoom(const std::string& id) {
    if (IsTournament(id)) SoloTournament::TournamentController::InChatRoom = false;
    auto room = Find(id);
    if (!room || room->roomType != RoomType::custom) return;
    roomList.Remove(room);
    ChatManager::Instance->OnLeaveRoom(room);
    room->Object()->Destroy();
}
void SimpleChatManager::ClearRoomNotifs(RoomType room, const std::string& id) {
    if (auto found = GetContainer(room, id)) found->SetUnseenMessages(0);
}
// The room must exist here, unlike in `ClearRoomNotifs`, which passes over a missing one.
void SimpleChatManager::ClearRoom(RoomType room) {
    auto found = GetContainer(room);
    found->RemoveAllMessages();
    found->SetUnseenMessages(0);
}

// ---- Pages ---------------------------------------------------------------------------------------------------------

// Where nothing is seen of a page, since muted players filled it, the one before it comes.
static void AddPage(ChatContainer& room, const ChatHistory& page, const List<Shared<ServerChatResponse>>& shown) {
    // A page that came empty is handed on as it is. Asking again is for a page with lines of which
    // none may be shown: with 30 lines from muted players, the time of the thirtieth goes into the
    // next request.
    if (!shown.Empty() || page.messages.Empty()) return room.AddMessages(shown);
    ChatConnector::instance->OnRequestChatMessages(page.messages.Last()->time,
                                                   room.roomType == RoomType::custom ? "custom" : "alliance");
}
// One page waits per room: while the first is kept, later ones for the same room are dropped.
void SimpleChatManager::AddHistory(const Shared<ChatHistory>& history) {
    auto shown = Filter(history->messages);
    if (auto room = Find(history->room))
        AddPage(*room, *history, shown);
    else if (!listOfNotParsedChatHistory.Any([&](auto& page) { return page->room == history->room; }))
        listOfNotParsedChatHistory.Add(history);
    SetMiniChat(shown.Count() > 1 ? shown[0]->Message() : Words("tap_to_add_message"));
}
void SimpleChatManager::AddOldMessages(const Shared<ChatHistory>& history) {
    // Older lines don't wait for a room as `AddHistory` lets them; if it is gone, they are
    // dropped.
    auto room = Find(history->room);
    if (!room) return;
    if (history->messages.Empty())
        room->ReceivedNoNewMessages();
    else
        AddPage(*room, *history, Filter(history->messages));
}

// ---- Lines ---------------------------------------------------------------------------------------------------------

void SimpleChatManager::AddMessage(const Shared<ServerChatResponse>& message) {
    auto room = Find(message->room);
    if (!room || ShouldIgnoreMessage(*message) || Trim(message->Message()).empty()) return;
    room->AddMessage(message);
    // System lines reach the room and the quick chat, but not the mini chat.
    if (!message->systemMessage) SetMiniChat(message->Message());
    if (!Tutorial::IsDone()) return;  // somebody else speaks there
    if (auto home = GameUI::Home(); home && home->QuickChat()) home->QuickChat()->AddMessage(message);
}
bool SimpleChatManager::ShouldIgnoreMessage(const ServerChatResponse& message) const {
    // The kind is tested first and the sender is looked up just for the rest, so those lines need
    // a `user`.
    return message.Action() == ChatActionType::helpRequest || ChatManager::Instance->IsMuted(message.user->id);
}
List<Shared<ServerChatResponse>> SimpleChatManager::Filter(const List<Shared<ServerChatResponse>>& messages) const {
    // A copy, because `AddPage` still needs the full page to find the time of its last line.
    auto shown = messages;
    shown.RemoveAll([this](auto& message) { return ShouldIgnoreMessage(*message); });
    return shown;
}
void SimpleChatManager::RemoveMessage(const std::string& id) {
    for (auto& room : roomList)
        if (room->RemoveMessage(id)) return;
}
void SimpleChatManager::UpdateMessage(const Json& data) {
    std::string id = data["id"].Text();
    for (auto& room : roomList) {
        auto message = room->FindMessageData([&](auto& one) { return one.id == id; });
        if (!message) continue;
        // The stored message is changed in place, so redrawing the visible rows is enough.
        ReadInto(*message, data);
        return room->RefreshVisible();
    }
}
void SimpleChatManager::UpdateMessageById(const std::string& id) {
    for (auto& room : roomList)
        if (room->FindMessageData([&](auto& one) { return one.messageID() == id; })) return room->RefreshVisible();
}

// ---- What the family waits for -------------------------------------------------------------------------------------

// All of one kind, also after a lost connection: what isn't among them is over.
void SimpleChatManager::ShowWaiting(ChatActionType kind, const List<Shared<ServerChatResponse>>& lines) {
    auto family = GetContainer(RoomType::alliance);
    for (auto& row : List(family->_rows))
        if (row->Action() == kind && !lines.Any([&](auto& line) { return line->id == row->id; }))
            family->RemoveMessage(row->messageID());
    family->AddMessages(Filter(lines));
}
void SimpleChatManager::OnAddUnitDonations(const List<Shared<RequestAllUnitsDonationsResponseElement>>& list) {
    auto family = GetContainer(RoomType::alliance);
    List<Shared<ServerChatResponse>> lines;
    for (auto& wish : list) lines.Add(AllianceUnitDonations::GetResponseMsg(wish));
    // Counted before `ShowWaiting` adds the rows, or the new lines would be found here already. Of
    // three lines, one already in the room and one not later than `SeenUntil`, a count of 1
    // remains.
    auto news = Filter(lines).Where([&](auto& line) {
        bool isHere = bool(family->FindMessageData([&](auto& row) { return row.id == line->id; }));
        return !isHere && line->time > ChatContainer::SeenUntil();
    });
    ShowWaiting(ChatActionType::unitDonationRequest, lines);
    auto chat = ChatManager::Instance;
    if (!family->IsSeen()) chat->OnSetDonationAmount(chat->notif_donations + news.Count());
}
void SimpleChatManager::OnAddAllianceJoinRequests(const List<Shared<AllianceJoinAcceptData>>& list) {
    List<Shared<ServerChatResponse>> lines;
    for (auto& request : list) lines.Add(AllianceJoinAccept::GetResponseMsg(request));
    ShowWaiting(ChatActionType::processInvite, lines);
}
void SimpleChatManager::OnRemoveAllianceJoinRequest(const List<std::string>& ids) {
    auto options = GameUI::GetWindow<UIPopupFamilyOptions>();
    for (auto& id : ids) {
        // The row, the options window if it is open, and the badge each reflect the request, so
        // all three are updated for each id.
        RemoveMessage(id);
        if (options->isOpen()) options->OnRemoveInviteByID(id);
        NotificationRegistry::Instance->RemoveJoinRequestNotif_Single();
    }
}
