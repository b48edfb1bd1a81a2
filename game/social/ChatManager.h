#pragma once
#include "game/social/ChatRecords.h"

class ChatContainer;
class SimpleChatManager;
class UIAlertChatView;
class UIGameButton;
class UIPlayerBanner;
class UISelectableList;
struct HelpRequest;
struct HandledNetworkResponse;

// The chat panel: its rooms as tabs, the input line, the badges, the players that are muted.
class ChatManager : public BaseBehaviour {
public:
    static constexpr const char* GLOBAL_MUTE_STATE = "GLOBAL_MUTE_STATE";  // "1": the global room counts nothing
    static inline Ref<ChatManager> Instance;

    bool opened = false;
    RoomType roomType = RoomType::global;
    std::string roomId;
    int _lastSection = -1;
    bool isDragging = false;
    float _onScreenKeyboardHeight = 0;
    bool IsDoingCloseAnimation = false;
    bool isFirstMessage = true;
    bool GotJoinHistory = false, GotDonationHistory = false;
    int maxCharacters_Global = 200, maxCharacters_Alliance = 500;
    Ref<SimpleChatManager> simpleManager;

    Ref<SceneObject> panel;  // all that is seen of it
    Ref<CanvasGroup> tint;
    Ref<UIRect> content;                // slides in
    Ref<SceneObject> side, sideFamily;  // moved out beside it; what is for families only
    bool sideIsVisible = false;
    Ref<UISelectableList> tabs;
    Ref<UIGameButton> customTab;  // the sample
    Ref<Label> header, online;
    Ref<SceneObject> joinPrompt, inputLine, muteControl;
    Ref<TextInput> input;
    Ref<UIGameButton> sendButton;
    Ref<Label> remaining, muteText;
    Ref<Image> muteIcon;
    Ref<SceneObject> blocked, nobodyBlocked, blockedParent;
    Ref<UIPlayerBanner> blockedTemplate;
    Ref<Label> blockedCount;

    int notif_global = 0, notif_alliance = 0, notif_custom_rooms = 0, notif_donations = 0;
    Event<int> chatNotificationDelegate;  // tells how much is unread
    Map<std::string, Shared<ServerChatResponseUser>> _mutedUsers;
    bool _refreshingMuted = false;

    // ---- Opening, tabs
    void ShowChat();
    void HideChat();
    void TogglePanelState();
    void RefreshContent();
    bool isOpen() const { return opened; }
    void OnJoinRoom(Ptr<ChatContainer> room);
    void OnLeaveRoom(Ptr<ChatContainer> room);

    // ---- The side: what else the family does, and where else players meet
    void OnManageSide();
    void OnForceHideSide();
    void RequestTroops();
    void OnButtonRequestBackup();
    void OnButtonFriendlyChallange();
    void OpenLink(const std::string& name);

    // ---- Input
    void OnButtonChatMessage();  // in a window of its own
    void OnFocusOnTyping();
    void OnSendMessage();
    void GiveBack();     // to the input, what was sent last and nobody heard
    void RejoinRooms();  // over a new connection

    // ---- What the chat server sends
    void InitializeChatHistory(const std::string& text);
    void OnAddExtraChatMessages(const Json& data);
    void UpdateChatMessageFromServer(const Json& data);
    void RemoveChatMessageFromServer(const Json& data);
    void AddToChat(const Shared<ServerChatResponse>& message);

    // ---- Lines and family requests
    void RemoveMessageById(const std::string& id);
    void RefreshChatMessage(const std::string& id);
    void ClearFamilyChat();
    void OnHelpRequest(const Shared<HelpRequest>& request) {}
    void OnRemoveHelpRequestById(const std::string& id) {}
    void ShowOnline();  // how many of the family are here
    void OnOpenJoinFamily();

    // ---- Badges, muting
    void SetNotification(RoomType rType, int amount, const std::string& customId = "");
    void OnSetDonationAmount(int amount);
    void OnToggleMuteState();
    bool IsMuted(const std::string& userId);
    void SetMuted(const Shared<ServerChatResponseUser>& user, bool muted);
    Routine RefreshBlockList();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    int LastSection();
    void Select(int section);
    void ToggleSections(int section);
    void ShowRoom(Ptr<ChatContainer> room, const std::string& title);
    void OnInput(const std::string& text);
    bool Say(const std::string& text);
    void RefreshMuteState();
    void OnMutedPlayers(HandledNetworkResponse& answer);
    void CountUnread();
    void CountBlocked();

    std::string underway_;  // sent, and not yet heard
};
