#pragma once
#include "game/core/generic/ObjectPool.h"
#include "game/social/InboxRecords.h"
#include "game/ui/lists/FastScroll.h"
#include "game/ui/windows/UIWindow.h"

class BattleReportMessageView;
class MessagesScrollContainer;
class ReportMessageNew;
class ReportsScrollContainer;
class UIGameButton;
class UITabs;
struct BattleReportData;

enum class ReportTab { Attack = 0, Defence = 1, SystemMessages = 2, Messages = 3, None = 4 };

// The inbox: battle reports and messages.
class UIWindowMessages : public UIWindow {
public:
    using DeleteAllModel = ::DeleteAllModel;

    List<Shared<BattleReportData>> AttackReports, DefenceReports;
    Shared<ServerMessagesContainer> DirectMessages = New<ServerMessagesContainer>();
    Shared<ServerMessagesContainer> SystemMessages = New<ServerMessagesContainer>();
    std::string SelectedMessageId;
    bool UpdateReports = true;

    UIWindowMessages() { viewAssetPath = "ui/social/UIMessagesView"; }
    void Open() override;
    void Close() override;
    void RequestReports();
    void RequestMessages(bool system);
    void OnReportsReceived(const Json& answer);
    void OnMessagesReceived(const Json& answer);
    void OnShowMessage(const Shared<ServerMessageObject>& message);
    void MarkMessageAsRead(const Shared<ServerMessageObject>& message, std::optional<bool> system, bool useNetwork);
    void RemoveMessage(const Shared<ServerMessageObject>& message, bool refresh = true);
    void RemoveMessageByInvitation(const std::string& invitationId);
    void RemoveCurrentMessage();
    void RefreshDeleteAllState();
};

class UIMessagesView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<Label> loadingText;
    Ref<SceneObject> noDataHolder;
    Ref<Label> noDataText;
    Ref<SceneObject> messagesHolder, reportsHolder;
    Ref<BattleReportMessageView> messageView;
    Ref<UIGameButton> MarkAllRead, DeleteAll, respondButton;
    Ref<SceneObject> reloadIndicator;
    Ref<ReportsScrollContainer> reportsScroll;
    Ref<MessagesScrollContainer> messagesScroll;
    Ref<ScrollView> messagesScrollRect;
    ReportTab currentTab = ReportTab::None;

    void OpenTab(const std::string& name);
    bool IsDataUpdateRequired();
    void RefreshViews(bool scrollToStart);
    void FetchOlderMessages();
    void AnimateReloadIndicator();
    void RefreshMarkAllReadState();
    void RefreshDeleteAllState();
    void OnMarkAllRead();
    void MarkMessageAsRead(const Shared<ServerMessageObject>& message, std::optional<bool> system, bool useNetwork);
    void MarkMessageAsReadById(const std::string& id, std::optional<bool> system, bool useNetwork);
    void OnDeleteAll();
    void RemoveMessage(const Shared<ServerMessageObject>& message, bool refresh);
    void RemoveMessageByInvitation(const std::string& invitationId);
    void RemoveCurrentMessage();
    void OnShowMessage(const Shared<ServerMessageObject>& message);
    void OnOpen() override;
    void OnClose() override;
};

class MessagesScrollContainer : public Component, public IFastScrollable {
public:
    Ref<ReportMessageNew> _itemTemplate;
    Ref<FastScroll> _scroll;
    Shared<SimpleComponentPool<UIRect>> _pool;
    List<Shared<ServerMessageObject>> _rows;

    void Init();
    void AddData(const List<Shared<ServerMessageObject>>& list) { _rows = list; }
    void Refresh(bool scrollToStart);
    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
    void SelectFirst();
    void DeselectAll();
    void RemoveNotifications();
};

// One message in the list.
class ReportMessageNew : public Component {
public:
    Ref<Label> title, subtitle, time;
    Ref<Image> background;
    Ref<Sprite> selectedPlayer, selectedSystem, notSelected;
    Ref<Image> avatar, avatarFrame;
    Ref<SceneObject> systemAvatar, vipBadge, unreadDot;
    Ref<UIGameButton> profileButton;
    Shared<ServerMessageObject> message;

    void OnInitMessage(const Shared<ServerMessageObject>& data);
    void OnManageSelect(bool selected);
    void OnShowMessage();
    void OnShowProfile();
    void OnMarkAsSeen();
};

// Messages with buttons for a family's invitation.
class InboxMessageItem : public Component {
public:
    Shared<ServerMessageObject> message;

    void Init(const Shared<ServerMessageObject>& data);
    void OnAccept();
    void OnDecline();
    void OnVisit();
};
class UIElementMessageItem : public Component {
public:
    Shared<ServerMessageObject> message;

    void Init(const Shared<ServerMessageObject>& data);
    void OnAccept();
    void OnDecline();
};
