#include "game/social/UIWindowMessages.h"

ENUM(ReportTab, Attack, Defence, SystemMessages, Messages, None)
FIELDS(UIWindowMessages, BASE(UIWindow), AttackReports, DefenceReports, DirectMessages, SystemMessages,
       SelectedMessageId, UpdateReports)
OPERATIONS(UIWindowMessages, RequestReports, RequestMessages, RemoveMessageByInvitation, RemoveCurrentMessage,
           RefreshDeleteAllState)
FIELDS(UIMessagesView, BASE(UIView), tabs, loadingText, noDataHolder, noDataText, messagesHolder, reportsHolder,
       messageView, MarkAllRead, DeleteAll, respondButton, reloadIndicator, reportsScroll, messagesScroll,
       messagesScrollRect, currentTab)
OPERATIONS(UIMessagesView, OpenTab, RefreshViews, FetchOlderMessages, AnimateReloadIndicator, RefreshMarkAllReadState,
           RefreshDeleteAllState, OnMarkAllRead, OnDeleteAll, RemoveMessageByInvitation, RemoveCurrentMessage)
FIELDS(MessagesScrollContainer, _itemTemplate, _scroll, _rows)
OPERATIONS(MessagesScrollContainer, Init, Refresh, SelectFirst, DeselectAll, RemoveNotifications)
FIELDS(ReportMessageNew, title, subtitle, time, background, selectedPlayer, selectedSystem, notSelected, avatar,
       avatarFrame, systemAvatar, vipBadge, unreadDot, profileButton, message)
OPERATIONS(ReportMessageNew, OnManageSelect, OnShowMessage, OnShowProfile, OnMarkAsSeen)
FIELDS(InboxMessageItem, message)
OPERATIONS(InboxMessageItem, OnAccept, OnDecline, OnVisit)
FIELDS(UIElementMessageItem, message)
OPERATIONS(UIElementMessageItem, OnAccept, OnDecline)

void UIWindowMessages::Open() {
    UIWindow::Open();
    SelectedMessageId.clear();
}
void UIWindowMessages::Close() {
    UpdateReports = true;
    UIWindow::Close();
}
void UIWindowMessages::RequestReports() { UNBUILT; }
void UIWindowMessages::RequestMessages(bool system) { UNBUILT; }
void UIWindowMessages::OnReportsReceived(const Json& answer) { UNBUILT; }
void UIWindowMessages::OnMessagesReceived(const Json& answer) { UNBUILT; }
void UIWindowMessages::OnShowMessage(const Shared<ServerMessageObject>& message) { UNBUILT; }
void UIWindowMessages::MarkMessageAsRead(const Shared<ServerMessageObject>& message, std::optional<bool> system,
                                         bool useNetwork) {
    UNBUILT;
}
void UIWindowMessages::RemoveMessage(const Shared<ServerMessageObject>& message, bool refresh) { UNBUILT; }
void UIWindowMessages::RemoveMessageByInvitation(const std::string& invitationId) { UNBUILT; }
void UIWindowMessages::RemoveCurrentMessage() { UNBUILT; }
void UIWindowMessages::RefreshDeleteAllState() { UNBUILT; }
void UIMessagesView::OpenTab(const std::string& name) { UNBUILT; }
bool UIMessagesView::IsDataUpdateRequired() { return UNBUILT; }
void UIMessagesView::RefreshViews(bool scrollToStart) { UNBUILT; }
void UIMessagesView::FetchOlderMessages() { UNBUILT; }
void UIMessagesView::AnimateReloadIndicator() { UNBUILT; }
void UIMessagesView::RefreshMarkAllReadState() { UNBUILT; }
void UIMessagesView::RefreshDeleteAllState() { UNBUILT; }
void UIMessagesView::OnMarkAllRead() { UNBUILT; }
void UIMessagesView::MarkMessageAsRead(const Shared<ServerMessageObject>& message, std::optional<bool> system,
                                       bool useNetwork) {
    UNBUILT;
}
void UIMessagesView::MarkMessageAsReadById(const std::string& id, std::optional<bool> system, bool useNetwork) {
    UNBUILT;
}
void UIMessagesView::OnDeleteAll() { UNBUILT; }
void UIMessagesView::RemoveMessage(const Shared<ServerMessageObject>& message, bool refresh) { UNBUILT; }
void UIMessagesView::RemoveMessageByInvitation(const std::string& invitationId) { UNBUILT; }
void UIMessagesView::RemoveCurrentMessage() { UNBUILT; }
void UIMessagesView::OnShowMessage(const Shared<ServerMessageObject>& message) { UNBUILT; }
void UIMessagesView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIMessagesView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void MessagesScrollContainer::Init() { UNBUILT; }
void MessagesScrollContainer::Refresh(bool scrollToStart) { UNBUILT; }
Ptr<UIRect> MessagesScrollContainer::InitRow(int index) { return UNBUILT; }
void MessagesScrollContainer::ReturnRow(int index, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    _pool->ReturnToPool(row);
}
void MessagesScrollContainer::SelectFirst() { UNBUILT; }
void MessagesScrollContainer::DeselectAll() { UNBUILT; }
void MessagesScrollContainer::RemoveNotifications() { UNBUILT; }
void ReportMessageNew::OnInitMessage(const Shared<ServerMessageObject>& data) { UNBUILT; }
void ReportMessageNew::OnManageSelect(bool selected) { UNBUILT; }
void ReportMessageNew::OnShowMessage() { UNBUILT; }
void ReportMessageNew::OnShowProfile() { UNBUILT; }
void ReportMessageNew::OnMarkAsSeen() { UNBUILT; }
void InboxMessageItem::Init(const Shared<ServerMessageObject>& data) { UNBUILT; }
void InboxMessageItem::OnAccept() { UNBUILT; }
void InboxMessageItem::OnDecline() { UNBUILT; }
void InboxMessageItem::OnVisit() { UNBUILT; }
void UIElementMessageItem::Init(const Shared<ServerMessageObject>& data) { UNBUILT; }
void UIElementMessageItem::OnAccept() { UNBUILT; }
void UIElementMessageItem::OnDecline() { UNBUILT; }
