/*
 * Runs the chat panel: it slides in and out, switches between the tabs of the rooms, sends what is
 * typed and hands what the server tells to simpleManager, which holds the rooms. A chosen tab ends
 * in ToggleSections, which sets roomType and roomId; Say reads both later to address a message.
 * Opening the panel goes through RefreshContent and Select, so the section used last comes back.
 * Unread counts enter through SetNotification, stay in the notif_ fields and leave as one sum
 * through chatNotificationDelegate. Text that was sent waits in underway_ until the player's own
 * line is heard, so that GiveBack can return it.
 */
#include "game/social/ChatManager.h"

#include "engine/input/Input.h"
#include "engine/platform/WebView.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/UnitDonations.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/net/ChatConnector.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatContainer.h"
#include "game/social/SimpleChatManager.h"
#include "game/social/UIPlayerBanner.h"
#include "game/social/UIQuickChat.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/world/objects/Environment.h"

FIELDS(ChatManager, BASE(BaseBehaviour), maxCharacters_Global, maxCharacters_Alliance, simpleManager, panel, tint,
       content, side, sideFamily, tabs, customTab, header, online, joinPrompt, inputLine, muteControl, input,
       sendButton, remaining, muteText, muteIcon, blocked, nobodyBlocked, blockedParent, blockedTemplate, blockedCount)
OPERATIONS(ChatManager, ShowChat, HideChat, OnManageSide, RequestTroops, OnButtonRequestBackup,
           OnButtonFriendlyChallange, OpenLink, OnButtonChatMessage, OnSendMessage, OnOpenJoinFamily, OnToggleMuteState)

static constexpr float SlideTime = 0.25f;
// What a player was writing when the game began anew.
struct ChatDraft {
    // The text goes back only to the player with this id; if somebody else plays after the
    // restart, ShowChat drops it.
    std::string player, text;
};
static Lasting<ChatDraft> draft;

// The values are places among the children of tabs, so the global tab must stay first and the
// family's second. With two joined rooms the sections are 0 global, 1 family, 2 and 3 the rooms, 4
// the block list.
enum Section { Global, Family };  // then the rooms that were joined; the last one is the block list

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

void ChatManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // The newer manager wins: an older one is destroyed before Instance points here.
    if (Instance && Instance != this) Instance->Object()->Destroy();
    Instance = this;
    panel->SetActive(false);
    // The place is read when the tab is chosen, so it stays right after rooms were joined or left.
    tabs->OnSelectAction =
        Bound(this, [this](Ptr<UIGameButton> tab) { ToggleSections(tab->Object()->SiblingIndex()); });
    input->changed.Add(this, &ChatManager::OnInput);
    input->focusGained.Add(this, &ChatManager::OnFocusOnTyping);
    input->submitted.Add(this, [this](const std::string&) { OnSendMessage(); });
    MainSceneHandler::OnRestart.Add(this, [this] {
        // Must come before the input is read: it puts a message that nobody heard back into an
        // empty input, and so into the draft.
        GiveBack();
        if (auto player = Player::Current()) draft = ChatDraft{player->id, input->Text()};
    });
}
void ChatManager::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // Sets the counter and the send button before the first key is pressed.
    OnInput("");
}

// ---- Coming and going ----------------------------------------------------------------------------------------------

void ChatManager::ShowChat() {
    // A second call while open changes nothing, so it neither starts the slide again nor uses up
    // the draft.
    if (std::exchange(opened, true)) return;
    IsDoingCloseAnimation = false;
    panel->SetActive(true);
    if (auto line = ChatConnector::instance) line->ComeBack();
    if (auto home = GameUI::Home(); home && home->QuickChat()) home->QuickChat()->OnToggleVisibility(false);
    // The draft is offered once. It is emptied below even if it belonged to another player.
    if (!draft.text.empty() && draft.player == Player::Current()->id) input->SetText(draft.text);
    draft = ChatDraft();
    // Needs opened to be set already, and comes after the draft because ToggleSections measures
    // the text that is in the input.
    RefreshContent();
    // A closing slide may still be running, and it ends by switching the panel off; it has to stop
    // before the opening one starts.
    Tweens::Cancel(tint->Object());
    Tweens::Cancel(content->Object());
    Tweens::Fade(tint, true, SlideTime).Unscaled();
    Tweens::MoveAnchoredX(content, 0, SlideTime).Easing(engine::Ease::SineOut).Unscaled();
}
void ChatManager::HideChat() {
    // Ignored while the on-screen keyboard is up: OnFrame stops following the keyboard once opened
    // is false, which would leave the content raised.
    if (!opened || engine::Input::KeyboardHeight() > 0) return;
    opened = false;
    // The next ShowChat moves the content to 0, which is its place with the side hidden, so the
    // flag has to agree.
    sideIsVisible = false;
    IsDoingCloseAnimation = true;
    Object()->GetBelow<ChatPlayerOptionsCtrl>(true)->CloseOptions();
    Tweens::Cancel(tint->Object());
    Tweens::Cancel(content->Object());
    Tweens::Fade(tint, false, SlideTime).Unscaled();
    // The panel stays active until the content has moved left by its own width; switching it off
    // at once would cut the slide short.
    Tweens::MoveAnchoredX(content, -content->Width(), SlideTime)
        .Easing(engine::Ease::SineOut)
        .Unscaled()
        .OnComplete([this] {
            IsDoingCloseAnimation = false;
            panel->SetActive(false);
        });
}
void ChatManager::TogglePanelState() {
    if (opened) return HideChat();
    Velmo::Environment::Deselect(false);
    ShowChat();
}

// ---- The side ------------------------------------------------------------------------------------------------------

void ChatManager::OnManageSide() {
    static constexpr float Width = 500;
    sideIsVisible = !sideIsVisible;
    side->SetActive(true);
    // Asked each time, as the player may have entered or left a family since the side was last
    // shown.
    sideFamily->SetActive(Player::hasFamily());
    Tweens::Cancel(content->Object());
    Tweens::MoveAnchoredX(content, sideIsVisible ? Width : 0, SlideTime).Easing(engine::Ease::SineInOut).Unscaled();
}
void ChatManager::OnForceHideSide() {
    // OnManageSide toggles, so calling it with the side hidden would open it.
    if (sideIsVisible) OnManageSide();
}
void ChatManager::RequestTroops() { Velmo::Game::Instance->Features->AllianceUnitDonations->AskForUnits(); }
void ChatManager::OnButtonRequestBackup() { SystemMessages::AddMessageFeatureNotAvailable(); }
void ChatManager::OnButtonFriendlyChallange() { SystemMessages::AddMessageFeatureNotAvailable(); }
void ChatManager::OpenLink(const std::string& name) {
    if (std::string address = ConfigurationContainer::Link(name); !address.empty()) engine::Browser::Open(address);
}

// The on-screen keyboard pushes the panel up.
void ChatManager::OnFrame() {
    float height = engine::Input::KeyboardHeight();
    // While closed, the test ends before the exchange and the height isn't stored. A keyboard that
    // changed in the meantime is therefore noticed on the first frame after opening.
    if (!opened || std::exchange(_onScreenKeyboardHeight, height) == height) return;
    // The share of the screen turns the keyboard's height into the panel's own units: 800 of 2000
    // is 0.4, and a panel 1200 high moves its content up by 480.
    float part = height / engine::Input::ScreenSize().y;
    Tweens::MoveAnchoredY(content, part * panel->Rect()->Height(), 0.15f).Easing(engine::Ease::SineOut).Unscaled();
}

// ---- Sections ------------------------------------------------------------------------------------------------------

int ChatManager::LastSection() {
    // -1 means that no tab was chosen yet: members of a family start in its room, others in the
    // global one. The result is held to the last tab, so with four tabs a stored 5 gives 3.
    if (_lastSection < 0) _lastSection = Player::hasFamily() ? Family : Global;
    return std::min(_lastSection, tabs->Buttons().Count() - 1);
}
void ChatManager::Select(int section) {
    auto tab = tabs->Object()->Child(section)->Get<UIGameButton>();
    // A tab that is already selected is handled directly, so its content is brought up to date
    // although the selection stays the same. Another tab goes through the list, which answers by
    // OnSelectAction.
    if (tabs->CurrentSelection() == tab)
        ToggleSections(section);
    else
        tabs->OnItemSelect(tab);
}
// Does nothing while closed; ShowChat calls it again on opening.
void ChatManager::RefreshContent() {
    if (opened) Select(LastSection());
}

// Shows one room and hides the others. Without a room it hides them all and leaves roomType and
// roomId to the caller. A room that is shown counts as read, so its unseen lines go to zero.
void ChatManager::ShowRoom(Ptr<ChatContainer> shown, const std::string& title) {
    for (auto& room : simpleManager->roomList) room->Object()->SetActive(room == shown);
    header->SetText(title);
    if (!shown) return;
    roomType = shown->roomType;
    roomId = shown->customRoomId;
    shown->SetUnseenMessages(0);
}

// The block list is known by being the last child, whatever its number is, the family and the
// global room by their fixed numbers. What remains is a joined room, which is found by its tab.
void ChatManager::ToggleSections(int section) {
    _lastSection = section;
    OnForceHideSide();
    bool isBlockList = section == tabs->Object()->ChildCount() - 1;
    bool isFamily = section == Family, lacksFamily = isFamily && !Player::hasFamily();
    joinPrompt->SetActive(lacksFamily);
    inputLine->SetActive(!isBlockList && !lacksFamily);
    muteControl->SetActive(section == Global);
    online->Object()->SetActive(isFamily && !lacksFamily);
    blocked->SetActive(isBlockList);
    input->SetLimit(isFamily ? maxCharacters_Alliance : maxCharacters_Global);
    // The counter and the send button depend on the limit just set, so the text already there is
    // measured again.
    OnInput(input->Text());
    RefreshMuteState();

    if (isBlockList) {
        ShowRoom(nullptr, Words("blocked"));
        // ShowRoom without a room keeps the values of the one before. They are replaced here, and
        // the empty roomId keeps OnLeaveRoom from taking a joined room for the one on the screen.
        roomType = RoomType::blocked;
        roomId.clear();
        StartRoutine(RefreshBlockList());
    } else if (lacksFamily) {
        ShowRoom(nullptr, Words("chat_title_family"));
        roomType = RoomType::alliance;
        roomId.clear();
    } else if (isFamily) {
        ShowOnline();
        if (auto connector = Network::Connector()) connector->Send("SquadUpdated");  // who is here by now
        ShowRoom(simpleManager->GetContainer(RoomType::alliance), Player::Family()->name);
    } else if (section == Global) {
        ShowRoom(simpleManager->GetContainer(RoomType::global), Words("chat_title_global"));
    } else {
        auto tab = tabs->Object()->Child(section);
        for (auto& room : simpleManager->roomList)
            if (room->TabButton && room->TabButton->Object() == tab)
                return ShowRoom(room, Words(room->CustomRoomKey()));
    }
}

// Gives members online and members in all, such as 3/20. Without a family the text is left alone.
void ChatManager::ShowOnline() {
    if (!Player::Family()) return;
    auto& members = Player::Family()->members;
    online->SetText(Format("{0}/{1}", members.CountOf([](auto& member) { return member->isOnline; }), members.Count()));
}

void ChatManager::OnJoinRoom(Ptr<ChatContainer> room) {
    auto tab = SceneObject::CopyOf(customTab, tabs->Object());
    tab->mainText->SetKey(room->CustomRoomKey());
    if (auto badge = tab->Object()->GetBelow<NotificationTarget>(true)) badge->Id = "Chat/" + room->customRoomId;
    room->TabButton = tab;
    // The list of buttons and the children must keep the same order, since LastSection counts
    // buttons and Select takes children. The room joined last stands right after the family.
    tabs->InsertItem(Family + 1, tab);
    tab->Object()->SetSiblingIndex(Family + 1);
    // Tabs behind the family moved one place on, and the remembered section moves with them: a
    // block list at 2 is now at 3.
    if (_lastSection > Family) _lastSection++;
}
void ChatManager::OnLeaveRoom(Ptr<ChatContainer> room) {
    // Read before the tab is destroyed, as the place is needed to correct _lastSection.
    int section = room->TabButton->Object()->SiblingIndex();
    // Sections behind the lost tab move back by one, and the lost one falls back to the global
    // room. If section 2 goes, 4 becomes 3, 2 becomes 0 and 1 stays.
    if (_lastSection >= section) _lastSection = _lastSection > section ? _lastSection - 1 : Global;
    tabs->_buttons.Remove(room->TabButton);
    room->TabButton->Object()->Destroy();
    // While the panel is closed, the corrected _lastSection is enough: the next ShowChat opens it.
    if (opened && roomId == room->customRoomId) Select(Global);
}

// ---- Writing -------------------------------------------------------------------------------------------------------

// What was written for the family may be too long for the world.
static bool CanSend(const TextInput& input) {
    // Blanks alone can't be sent. With the default limits a text of length 300 passes in the
    // family's room, which takes 500, but not in the others, which take 200.
    return !Trim(input.Text()).empty() && Length16(input.Text()) <= input.Limit();
}
void ChatManager::OnInput(const std::string& text) {
    sendButton->SetInteractionState(CanSend(*input), 0.5f);
    remaining->SetText(Words("w_chat_characters", input->Limit() - Length16(text)));
}
void ChatManager::OnFocusOnTyping() { EventsManager::TellClick("Chat/FocusOnType"); }
void ChatManager::OnButtonChatMessage() {
    OnForceHideSide();
    auto answered = [this](bool accepted, const std::string& text) {
        // Say takes the room that is current when the answer comes. The ordinary input is left as
        // it was, and the chat is shown again whether the player accepted or not.
        if (accepted && !Trim(text).empty()) Say(text);
        ShowChat();
    };
    std::function<void(bool, const std::string&)> answer = Bound(this, answered);
    auto window = GameUI::GetWindow<UIWindowTextInput>();
    window->Open("", "chat_long_message", "ok", answer);
    // The view is there only once the window is open, so the limit follows Open. It is the limit
    // of the section now chosen.
    window->ViewInstance<UITextInputView>()->_input->SetLimit(input->Limit());
}
void ChatManager::OnSendMessage() {
    // The input is emptied only if the line was sent; after a failure the text stays for another
    // try.
    if (CanSend(*input) && Say(input->Text())) input->SetText("");
}
// Only the last text sent is remembered: a second one replaces the first even if that wasn't heard
// yet. A failed attempt warns the player and leaves underway_ as it was.
bool ChatManager::Say(const std::string& text) {
    std::string room = roomType == RoomType::custom ? roomId : roomType == RoomType::alliance ? "alliance" : "global";
    bool isSent = ChatConnector::instance->SendChatMessage(text, room, input->Limit());
    isSent ? void(underway_ = text) : Warn("chat_disconnected");
    return isSent;
}
// Taking the text out of underway_ means it comes back at most once. If the player has begun
// something new, that stays and the sent text is dropped.
void ChatManager::GiveBack() {
    std::string text = std::exchange(underway_, "");
    if (input->Text().empty()) input->SetText(text);
}
void ChatManager::RejoinRooms() {
    for (auto& room : simpleManager->roomList)
        if (room->roomType == RoomType::custom)
            ChatConnector::instance->Send("JoinRoom", Json::Object("type", room->customRoomId).Write());
}

// ---- What the chat server sends ------------------------------------------------------------------------------------

void ChatManager::InitializeChatHistory(const std::string& text) {
    auto page = New<ChatHistory>(FromJson<ChatHistory>(Json::Parse(text, "chat history")));
    if (page->room == "global") return;
    auto family = simpleManager->GetContainer(RoomType::alliance);
    // Everything is counted before AddHistory. Afterwards the lines of the page would be found in
    // the room and none would seem new.
    int unseen = family->UnseenMessages();
    // The page names its room once; each message needs it before Filter and AddHistory get them.
    for (auto& message : page->messages) message->room = page->room;
    for (auto& message : simpleManager->Filter(page->messages)) {
        bool isHere = bool(family->FindMessageData([&](auto& row) { return row.messageID() == message->messageID(); }));
        // Each line adds 0 or 1. With two unseen before, a page holding one line that is already
        // here, one of the player's own and one new line from somebody else gives three.
        unseen += !isHere && message->time > ChatContainer::SeenUntil() && !message->IsThisUser();
    }
    simpleManager->AddHistory(page);
    if (page->room != "alliance") return;
    if (unseen > 0)
        family->SetUnseenMessages(unseen, ChatContainer::SeenUntil());  // none would also forget who wishes for units
    if (page->messages.Empty()) ChatConnector::instance->OnRequestChatMessages(0, page->room);  // what is older
}
void ChatManager::OnAddExtraChatMessages(const Json& data) {
    simpleManager->AddOldMessages(New<ChatHistory>(FromJson<ChatHistory>(data)));
}
void ChatManager::UpdateChatMessageFromServer(const Json& data) { simpleManager->UpdateMessage(data); }
void ChatManager::RemoveChatMessageFromServer(const Json& data) { simpleManager->RemoveMessage(data["id"].Text()); }
void ChatManager::AddToChat(const Shared<ServerChatResponse>& message) {
    // The player's own line has come back from the server, so GiveBack has nothing left to return.
    if (message->IsThisUser()) underway_.clear();
    simpleManager->AddMessage(message);
    // The first message with a time sets the timestamp of the chat, once. Lines without a time are
    // passed over and leave isFirstMessage set.
    if (message->time > 0 && std::exchange(isFirstMessage, false))
        TimeHelper::Chat = New<TimeHelper::Timestamp>(message->time);
}
void ChatManager::RemoveMessageById(const std::string& id) { simpleManager->RemoveMessage(id); }
void ChatManager::RefreshChatMessage(const std::string& id) { simpleManager->UpdateMessageById(id); }
void ChatManager::ClearFamilyChat() { simpleManager->ClearRoom(RoomType::alliance); }

// ---- The family ----------------------------------------------------------------------------------------------------

void ChatManager::OnOpenJoinFamily() {
    HideChat();
    if (UIWindowLinkToSocial::AsksFirst()) return;
    GameUI::OpenWindow<UIWindowJoinFamily>();
}

// ---- Badges --------------------------------------------------------------------------------------------------------

// The panel is mostly closed: once it opens, its badges ask the registry.
static void ShowBadge(Ptr<Component> tab, int amount) {
    auto badge = tab ? tab->Object()->GetBelow<NotificationTarget>(true) : nullptr;
    if (!badge) return;
    // The amount is stored under the badge's Id before the badge itself is refreshed, so both
    // agree.
    if (auto badges = NotificationRegistry::Instance) badges->NotificationLibrary.Set(badge->Id, amount);
    badge->Refresh(amount);
}
static bool IsGlobalMuted() {
    // A value other than "1" counts as not muted.
    return Player::Current()->GetDynamicVariableValue(ChatManager::GLOBAL_MUTE_STATE) == "1";
}

// Keeps the count for one kind of room, shows it on the tab and tells the new sum.
void ChatManager::SetNotification(RoomType rType, int amount, const std::string& customId) {
    auto tab = [this](int section) { return tabs->Object()->Child(section)->Get<UIGameButton>(); };
    if (rType == RoomType::global) {
        // The true amount is kept even while the room is muted, so that unmuting can show it at
        // once.
        notif_global = amount;
        ShowBadge(tab(Global), IsGlobalMuted() ? 0 : amount);
    } else if (rType == RoomType::alliance) {
        notif_alliance = amount;
        // Nothing unseen means the family's room was looked at, and with it the wishes for units.
        if (amount == 0) notif_donations = 0;
        ShowBadge(tab(Family), amount);
    } else if (rType == RoomType::custom) {
        // One field covers all joined rooms, so it is added up anew from their own counts; amount
        // is only for the badge. A room must have its new count before this is called.
        notif_custom_rooms = 0;
        for (auto& room : simpleManager->roomList)
            if (room->roomType == RoomType::custom) notif_custom_rooms += room->UnseenMessages();
        if (auto room = simpleManager->GetContainer(rType, customId)) ShowBadge(room->TabButton, amount);
    }
    CountUnread();
}
void ChatManager::CountUnread() {
    // With 1 in joined rooms, 2 in the family's, 1 wish and 3 in a muted global room, the sum told
    // is 4.
    int global = IsGlobalMuted() ? 0 : notif_global;
    chatNotificationDelegate.Raise(notif_custom_rooms + notif_alliance + notif_donations + global);
}
void ChatManager::OnSetDonationAmount(int amount) {
    notif_donations = amount;
    CountUnread();
}

void ChatManager::OnToggleMuteState() {
    Player::Current()->SetDynamicVariableValue(GLOBAL_MUTE_STATE, IsGlobalMuted() ? "0" : "1");
    // The count is the same, but setting it again redraws the badge and the sum by the new state,
    // which must be stored first.
    SetNotification(RoomType::global, notif_global);
    RefreshMuteState();
}
void ChatManager::RefreshMuteState() {
    muteText->SetKey(IsGlobalMuted() ? "unmute" : "mute");
    muteIcon->SetAlpha(IsGlobalMuted() ? 1 : 0.5f);
}

// ---- Muted players -------------------------------------------------------------------------------------------------

static int MostMuted() { return Player::Current()->extraConfig->maxMutedPlayers; }

bool ChatManager::IsMuted(const std::string& userId) {
    return !userId.empty() && Player::Current()->MutedPlayers().Contains(userId);
}
void ChatManager::SetMuted(const Shared<ServerChatResponseUser>& user, bool muted) {
    if (!user || user->id.empty()) return;
    auto& all = Player::Current()->MutedPlayers();
    // Refused before anything changes: with a limit of 50 and 50 players muted, the next one only
    // brings the warning.
    if (muted && all.Count() >= MostMuted()) return Warn("max_blocked_reached");
    // The server is told only if the list really changed, so muting somebody twice sends one
    // request. The change holds here at once, without waiting for the answer.
    if (muted ? all.Add(user->id) : all.Remove(user->id))
        Network::HandledRequest()->SetMuteState(user->id, muted, Free([](HandledNetworkResponse&) {}));
    // _mutedUsers is what the block list shows. A player who was muted just now isn't put there;
    // he appears when the list is next fetched.
    if (!muted && _mutedUsers.Remove(user->id)) CountBlocked();
}
void ChatManager::CountBlocked() {
    nobodyBlocked->SetActive(_mutedUsers.Empty());
    blockedCount->SetText(Format("{0}/{1}", _mutedUsers.Count(), MostMuted()));
}

// After an error or an answer without a list, the players known before are kept.
void ChatManager::OnMutedPlayers(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    Json list = answer.responseObject["data"];
    if (!list.IsList()) return;
    _mutedUsers.Clear();
    for (auto& entry : list.Items()) {
        auto user = New<ServerChatResponseUser>(FromJson<ServerChatResponseUser>(entry));
        _mutedUsers.Set(user->id, user);
    }
}
Routine ChatManager::RefreshBlockList() {
    // One request at a time: a call made while another waits for its answer ends here.
    if (std::exchange(_refreshingMuted, true)) co_return;
    engine::Result<> isAnswered;
    // Runs after a failure too: the rows are then built from the old players, and the routine
    // below still goes on, which frees _refreshingMuted.
    auto onAnswer = [this, isAnswered](HandledNetworkResponse& answer) {
        OnMutedPlayers(answer);
        for (auto* old : blockedParent->Children())
            if (old != blockedTemplate->Object()) old->Destroy();
        for (auto& [id, user] : _mutedUsers) {
            auto banner = SceneObject::CopyOf(blockedTemplate, blockedParent);
            banner->Object()->SetActive(true);
            banner->SetUserDetails(user, RoomType::global);
        }
        CountBlocked();
        isAnswered.Complete();
    };
    Network::HandledRequest()->GetMutedPlayers(Bound(this, onAnswer));
    co_await isAnswered;
    _refreshingMuted = false;
}
