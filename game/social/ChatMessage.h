#pragma once
#include "game/social/ChatRecords.h"

class UIChatRequest;
class UIGameButton;
class UIPlayerBanner;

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
