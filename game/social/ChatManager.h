#pragma once
#include "game/social/ChatRecords.h"

class ChatContainer;
class SimpleChatManager;
class UIGameButton;
struct FamilyMember;
struct HelpRequest;

using NotificationDelegate = std::function<void(int)>;  // gets the number of unread lines

// The chat panel: its rooms as tabs, the input line, the badges, the players that are muted.
class ChatManager : public BaseBehaviour {
public:
    static constexpr const char* GLOBAL_MUTE_STATE = "GLOBAL_MUTE_STATE";  // "1": the global room counts nothing
    static inline Ref<ChatManager> Instance;

    bool opened = false;
    RoomType roomType = RoomType::global;
    std::string roomId;
    int _lastSection = -1;
    bool isInit = false, isInitSelect = false;
    bool isDragging = false;
    bool sideIsVisible = false;
    bool isIdleInputChat = true;
    float _onScreenKeyboardHeight = 0;
    bool IsDoingCloseAnimation = false;
    bool allianceFull = false;
    bool isFirstMessage = true;
    bool GotJoinHistory = false, GotDonationHistory = false;
    List<Shared<ServerChatResponse>> JoinRequestsList;
    int maxCharacters_Global = 0, maxCharacters_Alliance = 0;
    float offSetHeightKeyBoardSystem = 0;
    Color colorInputIdle, colorInputChatting, colorEmojiIdle;
    List<std::string> linkSocial;
    Ref<SimpleChatManager> simpleManager;

    int notif_global = 0, notif_alliance = 0, notif_custom_rooms = 0, notif_donations = 0;
    Event<int> chatNotificationDelegate;
    Map<std::string, Shared<ServerChatResponseUser>> _mutedUsers;
    bool _refreshingMuted = false;

    // ---- Opening, tabs
    void ShowChat();
    void HideChat();
    void TogglePanelState();
    void RefreshContent();
    int LastSection();
    bool isOpen() const { return opened; }
    bool blockedRequest() const;
    float ContentWidth() const;
    void OnSelect(Ptr<UIGameButton> tab);
    void ToggleSections(int section);
    void OnSetSectionNames();
    void OnJoinRoom(Ptr<ChatContainer> room);
    void OnLeaveRoom(Ptr<ChatContainer> room);
    void OnManageSide();
    void OnForceHideSide();

    // ---- Input
    void OnInputChatValueChanged(const std::string& text);
    void SetStateInputChat(bool isIdle);
    void DoInputValidation();
    void OnSendMessage();
    void ProcessInput(bool accepted, const std::string& message);
    void OnButtonChatMessage();
    void OnFocusOnTyping();
    void DoRemainingCharUpdate();

    // ---- What the chat server sends
    void InitializeChatHistory(const std::string& text);
    void OnAddExtraChatMessages(const Json& data);
    void UpdateChatMessageFromServer(const Json& data);
    void RemoveChatMessageFromServer(const Json& data);
    void AddToChat(const Shared<ServerChatResponse>& message);

    // ---- Lines and family requests
    void RemoveMessageById(const std::string& id);
    void RemoveTournamentInvite(const std::string& id);
    void RefreshChatMessage(const std::string& id);
    void ClearFamilyChat();
    void OnJoinRequestAdd(const Shared<ServerChatResponse>& message);
    void OnJoinRequestRemove(const std::string& userId, bool removeChatMessage);
    void OnHelpRequest(const Shared<HelpRequest>& request) {}
    void OnRemoveHelpRequestById(const std::string& id) {}
    void OnFamilyMemberDataChanged(const Shared<FamilyMember>& member) {}
    Shared<ServerChatResponse> HelpRequestToChatMessage(const Shared<HelpRequest>& request) { return nullptr; }
    void OnRefreshRequestButton() {}
    void OnSendMessageEditor() {}
    void OnOpenSquadSection();
    void OnOpenDonationWindow();
    void OnOpenJoinFamily();
    void RequestTroops();
    void OnButtonRequestHealing();
    void OnButtonRequestBackup();
    void OnButtonFriendlyChallange();

    // ---- Links, the feel of buttons
    void OpenLink(int type);
    void OnVisitDiscord();
    void OnVisitFacebook();
    void OnVisitInstagram();
    void OnVisitTwitter();
    void OnSimulateButtonDown(Ptr<SceneObject> target);
    void OnSimulateButtonUp(Ptr<SceneObject> target);

    // ---- Badges, muting
    void SetNotification(RoomType rType, int amount, const std::string& customId = "");
    void SetNotification(int count) {}
    void OnSetDonationAmount(int amount);
    void OnToggleMuteState();
    void RefreshMuteState();
    Set<std::string>& MutedUsers();
    bool IsMuted(const std::string& userId);
    void SetMuted(const Shared<ServerChatResponseUser>& user, bool muted);
    Routine LoadMutedPlayers();
    Routine RefreshBlockList();

    void OnCreated() override;
};
