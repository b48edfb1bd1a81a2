/*
 * Declares the inbox window, which owns the data and the talk with the server, and the view, list
 * and row that show it. The view reads the window's stores through Inbox, and a tapped row reports
 * back to the window, so the data outlives each view.
 */
#pragma once
#include "game/social/InboxRecords.h"
#include "game/ui/windows/UIWindow.h"

class BattleReportMessageView;
class MessagesScrollContainer;
class ReportMessageNew;
class ReportsScrollContainer;
class UIGameButton;
class UITabs;
struct BattleReportData;

// The first four values are also the indexes of the tabs, so their order must match; None means
// that no tab has been chosen yet.
enum class ReportTab { Attack = 0, Defence = 1, SystemMessages = 2, Messages = 3, None = 4 };

// The inbox: battle reports and messages. It keeps what came for as long as the game runs.
class UIWindowMessages : public UIWindow {
public:
    List<Shared<BattleReportData>> AttackReports, DefenceReports;
    Shared<ServerMessagesContainer> DirectMessages = New<ServerMessagesContainer>();
    Shared<ServerMessagesContainer> SystemMessages = New<ServerMessagesContainer>();
    // Id of the message opened last; when empty, RefreshViews chooses one by the scroll position.
    std::string SelectedMessageId;
    // True while the reports held are out of date; an answer clears it, and Close sets it again.
    bool UpdateReports = true;
    ReportTab openingTab = ReportTab::Defence;  // or where the player left it for another window

    UIWindowMessages();
    void Open() override;
    void Close() override;
    Shared<ServerMessagesContainer> Messages(bool system) const { return system ? SystemMessages : DirectMessages; }
    void RequestReports();
    void RequestMessages(bool system);  // the next page
    void OnReportsReceived(const Json& answer);
    void OnMessagesReceived(const Json& answer);
    void OnNewMessage(bool system);
    void AskAnew(bool system);  // for all pages
    void OnShowMessage(const Shared<ServerMessageObject>& message);
    void MarkMessageAsRead(const Shared<ServerMessageObject>& message);
    void MarkAllMessagesAsRead(bool system);
    void DeleteAllMessages(bool system);
    void RemoveMessage(const Shared<ServerMessageObject>& message);
    // Only the buttons are checked again; list and opened message stay.
    void RefreshDeleteAllState();
    void RefreshForChanges() override;

private:
    void Refresh(bool scrollToStart);
};

class UIMessagesView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> loading, noDataHolder;
    Ref<Label> noDataText;
    Ref<SceneObject> messagesHolder;
    Ref<BattleReportMessageView> messageView;
    Ref<UIGameButton> MarkAllRead, DeleteAll;
    Ref<SceneObject> reloadIndicator;
    Ref<ReportsScrollContainer> reportsScroll;
    Ref<MessagesScrollContainer> messagesScroll;
    ReportTab currentTab = ReportTab::None;

    void RequestMissing();
    void RefreshViews(bool scrollToStart);
    void RefreshButtons();
    void OnMarkAllRead();
    void OnDeleteAll();
    void OnOpen() override;
    void OnClose() override;

private:
    void ShowGuide(bool shown);
    Ptr<UIWindowMessages> Inbox() const;
    bool ShowsReports() const { return currentTab == ReportTab::Attack || currentTab == ReportTab::Defence; }
    // True on the report tabs too, where RefreshViews takes a store without showing it.
    bool IsSystem() const { return currentTab != ReportTab::Messages; }
    // True while the data of the current tab still has to come, whether or not it has been asked
    // for.
    bool Waits() const;
    void ShowTab(int index);
    void OnScroll(Vector2 position);
};

class MessagesScrollContainer : public Component {
public:
    Ref<RecyclingList> list;
    // The list calls back with an index into these rows, so Show replaces them before it sets the
    // count.
    List<Shared<ServerMessageObject>> _rows;

    void Show(const List<Shared<ServerMessageObject>>& rows, bool scrollToStart);
    void OnCreated() override;
};

// One message in the list.
class ReportMessageNew : public Component {
public:
    Ref<Label> title, subtitle, preview, time;
    Ref<Image> avatar, avatarFrame;
    Ref<SceneObject> chosen, playerAvatar, systemAvatar, unreadDot;
    Shared<ServerMessageObject> message;

    void OnInitMessage(const Shared<ServerMessageObject>& data);
    void OnShowMessage();
    void OnShowProfile();
};
