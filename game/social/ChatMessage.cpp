#include "game/social/ChatMessage.h"

FIELDS(ChatMessage, assignedData, _messageCount, assignedReplayID, shouldUpdateParent, playerBanner,
       unitDonationRequest, userMessageSettings, otherUserMessageSettings, systemMessageSettings)
OPERATIONS(ChatMessage, Refresh, UpdateText, UpdateTime, StackMessageOnTop, SetAsSystemMessage, SetAsUserMessage,
           OnButtonInfo, OnButtonAcceptJoinReq, OnButtonDecleJoinReq, OnButtonReplayOptions, OnButtonHelp,
           OnButtonWatchReplay, OnButtonFamilyRevengeVisit, OnDestroyMessage, DebugButton_1)
FIELDS(ChatMessage::MessageSettings, background, outline, username, message, timestamp)
FIELDS(FamilyOnlyButton, button, message)

void ChatMessage::Initialize(const Shared<ServerChatResponse>& message, bool isHistory, bool showAvatar) { UNBUILT; }
void ChatMessage::Refresh(bool showAvatar) { UNBUILT; }
float ChatMessage::PredictHeight(const Shared<ServerChatResponse>& message, int spacingItems) { return UNBUILT; }
void ChatMessage::UpdateText() { UNBUILT; }
void ChatMessage::UpdateTime() { UNBUILT; }
void ChatMessage::StackMessageOnTop(int count) { UNBUILT; }
void ChatMessage::SetAsSystemMessage() { UNBUILT; }
void ChatMessage::SetAsUserMessage(bool own) { UNBUILT; }
void ChatMessage::ApplySettings(const MessageSettings& settings) { UNBUILT; }
void ChatMessage::OnButtonInfo() { UNBUILT; }
void ChatMessage::OnButtonAcceptJoinReq() { UNBUILT; }
void ChatMessage::OnButtonDecleJoinReq() { UNBUILT; }
void ChatMessage::OnButtonReplayOptions() { UNBUILT; }
void ChatMessage::OnButtonHelp() { UNBUILT; }
void ChatMessage::OnButtonWatchReplay() { UNBUILT; }
void ChatMessage::OnButtonFamilyRevengeVisit() { UNBUILT; }
void ChatMessage::OnDestroyMessage() { UNBUILT; }
void ChatMessage::DebugButton_1() { UNBUILT; }
void ChatMessage::OnFrame() { UNBUILT; }
void FamilyOnlyButton::OnCreated() { UNBUILT; }
void FamilyOnlyButton::OnEnabled() { UNBUILT; }
