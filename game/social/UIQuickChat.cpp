#include "game/social/UIQuickChat.h"

FIELDS(UIQuickChat, canvasGroup, parent, lineTemplate, lines, visibleStateSet, listOfQuickMessages)
OPERATIONS(UIQuickChat, Refresh, RemoveAllMessages, OnToggleVisibility)
FIELDS(UIQuickChat::QuickText, speaker, content, middle)
FIELDS(ChatPlayerOptionsCtrl, authorName, buttonMute, buttonReport, container, response)
OPERATIONS(ChatPlayerOptionsCtrl, CloseOptions, OnMute, OnReport)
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
