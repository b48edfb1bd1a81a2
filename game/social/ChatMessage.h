#pragma once
#include "game/social/ChatRecords.h"

class UIAlertChatView;
class UIChatRequest;
class UIGameButton;
class UIPlayerBanner;
struct FamilyMember;
struct HandledNetworkResponse;

// One line of a chat room: a bubble, a notice, or a request with buttons.
class ChatMessage : public Component {
public:
    struct MessageSettings {
        Color background, outline, username, message, timestamp;
    };
    static constexpr float MESSAGE_MAX_WIDTH = 774, TEXT_VERTICAL_PADDING = 30, AVATAR_OFFSET = 125;

    Shared<ServerChatResponse> assignedData;
    int _messageCount = 1;
    std::string assignedReplayID;
    bool shouldUpdateParent = false;
    Ref<UIPlayerBanner> playerBanner;
    Ref<UIChatRequest> unitDonationRequest;
    MessageSettings userMessageSettings, otherUserMessageSettings, systemMessageSettings;

    void Initialize(const Shared<ServerChatResponse>& message, bool isHistory, bool showAvatar);
    void Refresh(bool showAvatar);
    float PredictHeight(const Shared<ServerChatResponse>& message, int spacingItems);
    void UpdateText();
    void UpdateTime();
    void StackMessageOnTop(int count);
    void SetAsSystemMessage();
    void SetAsUserMessage(bool own);
    void ApplySettings(const MessageSettings& settings);
    void OnButtonInfo();
    void OnButtonAcceptJoinReq();
    void OnButtonDecleJoinReq();
    void OnButtonReplayOptions();
    void OnButtonHelp();
    void OnButtonWatchReplay();
    void OnButtonFamilyRevengeVisit();
    void OnDestroyMessage();
    void DebugButton_1();
    void OnFrame() override;
};

// A button for players with a family.
class FamilyOnlyButton : public Component {
public:
    Ref<UIGameButton> button;
    std::string message = "You need family to do that!";

    void OnCreated() override;
    void OnEnabled() override;
};

// Who somebody is: name, family, avatar and its frame. Every element may be missing.
class UIPlayerBanner : public Component {
public:
    Ref<Label> username, username_Player, family, experiance, rank;
    Ref<Image> userIcon, avatarFrame;
    Ref<SceneObject> infoButton;
    Ref<Label> textSavedTime, textWhenHappened;
    std::string UserId;
    Ref<UIAlertChatView> alertChatView;
    Shared<ServerChatResponse> assignedServerChatResponse;
    Shared<ServerChatResponseUser> _data;

    void SetUserDetails(const Shared<FamilyMember>& data, RoomType room);
    void SetUserDetails(const std::string& name, const std::string& familyName, int64_t power,
                        const std::string& avatar, const std::string& frame, int vipLevel, bool isPremium);
    void SetUserDetails(const std::string& name, const std::string& id, const std::string& avatar,
                        const std::string& frame, int vipLevel, bool isPremium);
    void SetUserDetails(const Shared<ServerChatResponseUser>& userData, RoomType room);
    void SetUserDetailsForChat(const Shared<ServerChatResponse>& messageData);
    void SetHelpDetails(const std::string& savedTime, const std::string& hapenTime);
    void ShowUserInfo();
    void UnblockUser();
};

// The last lines of the chat, on the home screen.
class UIQuickChat : public Component {
public:
    struct QuickText {
        std::string speaker, content, middle;
    };
    Ref<CanvasGroup> canvasGroup;
    Ref<SceneObject> parent;
    Ref<Label> lineTemplate;
    List<Ref<SceneObject>> lines;
    int visibleStateSet = -1;  // 1 shown, 0 hidden
    List<Shared<ServerChatResponse>> listOfQuickMessages;

    void AddMessage(const Shared<ServerChatResponse>& message);
    QuickText InitText(const Shared<ServerChatResponse>& message);
    std::string GetNameColor(int status);
    void Refresh();
    void RemoveAllMessages();
    void OnToggleVisibility(bool show);
    void ToggleVisibility(bool show) {}
};

// What to do about the author of a line.
class ChatPlayerOptionsCtrl : public Component {
public:
    Ref<Label> authorName;
    Ref<SceneObject> buttonMute, buttonReport, container;
    Shared<ServerChatResponse> response;

    void OpenOptions(const Shared<ServerChatResponse>& message, const Vector3& position);
    void CloseOptions();
    void OnMute();
    void OnReport();
    void OnProfile() { CloseOptions(); }
    void OnViewSquad() { CloseOptions(); }
    void OnViewPlayerResult(HandledNetworkResponse& answer);
    void OnDataReceived(HandledNetworkResponse& answer);
};
