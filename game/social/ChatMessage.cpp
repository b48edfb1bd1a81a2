#include "game/social/ChatMessage.h"

#include "game/alliance/FamilyRecords.h"
#include "game/alliance/FamilyRequests.h"
#include "game/hud/HomeViews.h"
#include "game/net/Packets.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ChatMessage, BASE(Component), assignedData, _messageCount, assignedReplayID, shouldUpdateParent, playerBanner,
       unitDonationRequest, userMessageSettings, otherUserMessageSettings, systemMessageSettings)
OPERATIONS(ChatMessage, Refresh, UpdateText, UpdateTime, StackMessageOnTop, SetAsSystemMessage, SetAsUserMessage,
           OnButtonInfo, OnButtonAcceptJoinReq, OnButtonDecleJoinReq, OnButtonReplayOptions, OnButtonHelp,
           OnButtonWatchReplay, OnButtonFamilyRevengeVisit, OnDestroyMessage, DebugButton_1)
FIELDS(ChatMessage::MessageSettings, background, outline, username, message, timestamp)
FIELDS(FamilyOnlyButton, BASE(Component), button, message)
FIELDS(UIPlayerBanner, BASE(Component), username, username_Player, family, experiance, rank, userIcon, avatarFrame,
       infoButton, textSavedTime, textWhenHappened, UserId, alertChatView, assignedServerChatResponse, _data)
OPERATIONS(UIPlayerBanner, ShowUserInfo, UnblockUser)
FIELDS(UIQuickChat, BASE(Component), canvasGroup, parent, lineTemplate, lines, visibleStateSet, listOfQuickMessages)
OPERATIONS(UIQuickChat, Refresh, RemoveAllMessages, OnToggleVisibility)
FIELDS(UIQuickChat::QuickText, speaker, content, middle)
FIELDS(ChatPlayerOptionsCtrl, BASE(Component), authorName, buttonMute, buttonReport, container, response)
OPERATIONS(ChatPlayerOptionsCtrl, CloseOptions, OnMute, OnReport)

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
void UIPlayerBanner::SetUserDetails(const Shared<FamilyMember>& data, RoomType room) { UNBUILT; }
void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& familyName, int64_t power,
                                    const std::string& avatar, const std::string& frame, int vipLevel, bool isPremium) {
    UNBUILT;
}
void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& id, const std::string& avatar,
                                    const std::string& frame, int vipLevel, bool isPremium) {
    UNBUILT;
}
void UIPlayerBanner::SetUserDetails(const Shared<ServerChatResponseUser>& userData, RoomType room) { UNBUILT; }
void UIPlayerBanner::SetUserDetailsForChat(const Shared<ServerChatResponse>& messageData) { UNBUILT; }
void UIPlayerBanner::SetHelpDetails(const std::string& savedTime, const std::string& hapenTime) { UNBUILT; }
void UIPlayerBanner::ShowUserInfo() { UNBUILT; }
void UIPlayerBanner::UnblockUser() { UNBUILT; }
void UIQuickChat::AddMessage(const Shared<ServerChatResponse>& message) { UNBUILT; }
UIQuickChat::QuickText UIQuickChat::InitText(const Shared<ServerChatResponse>& message) { return UNBUILT; }
std::string UIQuickChat::GetNameColor(int status) { return UNBUILT; }
void UIQuickChat::Refresh() { UNBUILT; }
void UIQuickChat::RemoveAllMessages() { UNBUILT; }
void UIQuickChat::OnToggleVisibility(bool show) { UNBUILT; }
void ChatPlayerOptionsCtrl::OpenOptions(const Shared<ServerChatResponse>& message, const Vector3& position) { UNBUILT; }
void ChatPlayerOptionsCtrl::CloseOptions() { UNBUILT; }
void ChatPlayerOptionsCtrl::OnMute() { UNBUILT; }
void ChatPlayerOptionsCtrl::OnReport() { UNBUILT; }
void ChatPlayerOptionsCtrl::OnViewPlayerResult(HandledNetworkResponse& answer) { UNBUILT; }
void ChatPlayerOptionsCtrl::OnDataReceived(HandledNetworkResponse& answer) { UNBUILT; }
