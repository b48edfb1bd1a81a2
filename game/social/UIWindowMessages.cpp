/*
 * Keeps battle reports and two stores of messages, and shows them in the four tabs of one view.
 * Choosing a tab asks the server for whatever is marked as out of date; answers change the stores
 * and then redraw the view, if there is one. Messages come page by page, each asked for by the
 * time of the oldest message held, where 0 stands for the start. UpdateReports and each store's
 * UpdateRequired, isRequested and oldestMessageTimestamp decide what is asked for and whether the
 * loading sign shows. SelectedMessageId must be set before the rows are drawn.
 */
#include "game/social/UIWindowMessages.h"

#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/social/AvatarManager.h"
#include "game/social/BattleReportMessageView.h"
#include "game/social/BattleReportRecords.h"
#include "game/social/BattleReportViews.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UITabs.h"

ENUM(ReportTab, Attack, Defence, SystemMessages, Messages, None)
FIELDS(UIWindowMessages, BASE(UIWindow))
FIELDS(UIMessagesView, BASE(UIView), tabs, loading, noDataHolder, noDataText, messagesHolder, messageView, MarkAllRead,
       DeleteAll, reloadIndicator, reportsScroll, messagesScroll)
OPERATIONS(UIMessagesView, OnMarkAllRead, OnDeleteAll)
FIELDS(MessagesScrollContainer, list)
FIELDS(ReportMessageNew, title, subtitle, preview, time, avatar, avatarFrame, chosen, playerAvatar, systemAvatar,
       unreadDot)
OPERATIONS(ReportMessageNew, OnShowMessage, OnShowProfile)

static Ptr<UIWindowMessages> TheInbox() { return GameUI::GetWindow<UIWindowMessages>(); }

// ---- What the inbox holds ------------------------------------------------------------------------------------------

UIWindowMessages::UIWindowMessages() {
    viewAssetPath = "ui/social/UIMessagesView";
    _showResouceBar = false;
    SystemMessages->isSystem = true;
}
void UIWindowMessages::Open() {
    // A request still marked as running would make RequestMessages return at once, so both marks
    // are cleared before the view opens and picks its tab.
    SystemMessages->isRequested = DirectMessages->isRequested = false;
    UIWindow::Open();
}
// Reports are asked for again at the next opening. With ignoreNextCloseEvent set, the tab and the
// selected message are kept for the way back; any other close returns to Defence and forgets the
// message.
void UIWindowMessages::Close() {
    UpdateReports = true;
    auto shown = ViewInstance<UIMessagesView>();
    bool mayComeBack = shown && ignoreNextCloseEvent;
    openingTab = mayComeBack ? shown->currentTab : ReportTab::Defence;
    if (!mayComeBack) SelectedMessageId.clear();
    UIWindow::Close();
}
void UIWindowMessages::Refresh(bool scrollToStart) {
    if (auto shown = ViewInstance<UIMessagesView>()) shown->RefreshViews(scrollToStart);
}

void UIWindowMessages::RequestReports() { Network::Connector()->RequestBattleReports("1"); }
// A list is replaced only if the answer names it, so an answer with attacks alone leaves the
// defences as they were. UpdateReports is cleared before Refresh, since Waits reads it and would
// keep the loading sign up.
void UIWindowMessages::OnReportsReceived(const Json& answer) {
    UpdateReports = false;
    auto reports = FromJson<BattleReports>(answer);
    for (auto& report : reports.attack) report->is_attack = true;
    for (auto& report : reports.defense) report->is_attack = false;
    if (answer.Has("attack")) AttackReports = reports.attack;
    if (answer.Has("defense")) DefenceReports = reports.defense;
    auto shown = ViewInstance<UIMessagesView>();
    if (shown && shown->currentTab == ReportTab::Defence) NotificationRegistry::Instance->SeenAllReports();
    Refresh(false);
}

// One request per store runs at a time; further calls do nothing until the answer, Open or
// RefreshForChanges clears isRequested. At timestamp 0 the store is emptied first, so the answer
// fills it from the newest message on. requestedFrom remembers where this request began, to be
// compared when the answer comes.
void UIWindowMessages::RequestMessages(bool system) {
    auto store = Messages(system);
    if (std::exchange(store->isRequested, true)) return;
    if (store->oldestMessageTimestamp == 0) store->data.Clear();
    store->requestedFrom = store->oldestMessageTimestamp;
    Network::Connector()->RequestMessageHistory(store->oldestMessageTimestamp, system);
}
// Adds a page to its store, unless the store was reset while the page was under way. The next page
// starts at the time of the last message here, so pages run from newer to older.
void UIWindowMessages::OnMessagesReceived(const Json& answer) {
    auto page = FromJson<ServerMessagesContainer>(answer);
    auto store = Messages(page.isSystem);
    store->isRequested = store->UpdateRequired = false;
    // If the request began at 500 and AskAnew has since set the timestamp to 0, the page belongs
    // to the old list: it is dropped and the first page is asked for.
    bool beganAnew = store->oldestMessageTimestamp == 0 && store->requestedFrom != 0;
    if (beganAnew) return RequestMessages(page.isSystem);
    for (auto& message : page.data)  // the same page may have been asked for twice
        if (!store->data.Any([&](auto& known) { return known->id == message->id; })) store->data.Add(message);
    if (!page.data.Empty()) {
        store->oldestMessageTimestamp = page.data.Last()->time;
        TriggerManager::OnFirstMessage();
    }
    // The player may have read some since the server last counted them.
    if (answer.Has("notificationRemaining")) {
        NotificationRegistry::Instance->RemoveAllMessageNotifications(page.isSystem);
        NotificationRegistry::Instance->AddMessageNotification(page.isSystem, answer["notificationRemaining"].Int());
    }
    // Whoever reads an older one goes on reading it when a new one comes.
    auto shown = ViewInstance<UIMessagesView>();
    auto read = shown ? shown->messageView->data : nullptr;
    // Say the opened message has time 50 and this page ends at 80. The store stays marked as
    // waiting and the next page is asked for, until one ends at 50 or earlier or comes back empty.
    // Only then is the view refreshed, so that the message can be found again.
    bool isOlder = read && read->id == SelectedMessageId && read->IsSystemMessage() == page.isSystem &&
                   !page.data.Empty() && read->time < page.data.Last()->time;
    if (isOlder) {
        store->UpdateRequired = true;
        return RequestMessages(page.isSystem);
    }
    Refresh(false);
}
// Without a view nothing is asked for yet; UpdateRequired lets the next tab that shows this store
// do it through RequestMissing.
void UIWindowMessages::AskAnew(bool system) {
    auto store = Messages(system);
    store->oldestMessageTimestamp = 0;
    store->UpdateRequired = true;
    if (view) RequestMessages(system);
}
// It isn't in the pages that are here.
void UIWindowMessages::OnNewMessage(bool system) {
    NotificationRegistry::Instance->AddMessageNotification(system, 1);
    AskAnew(system);
}

// What was asked for over a lost connection is never answered.
void UIWindowMessages::RefreshForChanges() {
    SystemMessages->isRequested = DirectMessages->isRequested = false;
    if (auto shown = ViewInstance<UIMessagesView>()) shown->RequestMissing();
}

// Only the first call for an unread message lowers the count and tells the server, so RefreshViews
// may open the same message again and again.
void UIWindowMessages::MarkMessageAsRead(const Shared<ServerMessageObject>& message) {
    if (std::exchange(message->isRead, true)) return;
    NotificationRegistry::Instance->RemoveMessageNotification(message->IsSystemMessage());
    Network::UnhandledRequest()->RequestMarkMessageAsRead(message->id);
}
void UIWindowMessages::MarkAllMessagesAsRead(bool system) {
    for (auto& message : Messages(system)->data) message->isRead = true;
    NotificationRegistry::Instance->RemoveAllMessageNotifications(system);
    Network::UnhandledRequest()->RequestMarkAllMessagesAsRead(system);
    Refresh(false);
}
// The rows stay for now: with the timestamp at 0, the next RequestMessages empties the store.
void UIWindowMessages::DeleteAllMessages(bool system) {
    Messages(system)->oldestMessageTimestamp = 0;
    Network::UnhandledRequest()->RequestDeleteAllMessages(system);
}
void UIWindowMessages::RemoveMessage(const Shared<ServerMessageObject>& message) {
    Messages(message->IsSystemMessage())->data.Remove(message);
    Refresh(false);
}
void UIWindowMessages::RefreshDeleteAllState() {
    if (auto shown = ViewInstance<UIMessagesView>()) shown->RefreshButtons();
}
void UIWindowMessages::OnShowMessage(const Shared<ServerMessageObject>& message) {
    // Rows compare their id with SelectedMessageId and draw the unread dot from isRead, so both
    // are set before RedrawShown.
    SelectedMessageId = message->id;
    MarkMessageAsRead(message);
    auto shown = ViewInstance<UIMessagesView>();
    if (!shown) return;
    shown->messagesScroll->list->RedrawShown();
    shown->RefreshButtons();
    if (message->IsRewardMessage())
        shown->messageView->OnShowRewardMessage(message);
    else
        shown->messageView->OnShowMessage(message, message->metadata ? message->metadata->invitation_id : "");
}

// ---- Its four tabs -------------------------------------------------------------------------------------------------

Ptr<UIWindowMessages> UIMessagesView::Inbox() const { return controller->As<UIWindowMessages>(); }

void UIMessagesView::OnOpen() {
    UIView::OnOpen();
    messagesScroll->list->View()->changed.Add(this, &UIMessagesView::OnScroll);
    tabs->OnTabChange = Bound(this, &UIMessagesView::ShowTab);
    App::OnPause.Add(this, [this](bool paused) {
        if (!paused) RefreshViews(false);  // all of it is older now
    });
    // Choosing the tab calls ShowTab, so OnTabChange must be set by now. The enum values serve as
    // tab indexes.
    tabs->SetActiveTabByIndex(int(Inbox()->openingTab));
}
void UIMessagesView::OnClose() {
    ShowGuide(false);
    UIView::OnClose();
}
// Who tells that there is nothing.
void UIMessagesView::ShowGuide(bool shown) {
    bool wasShown = noDataHolder->IsSelfActive();
    noDataHolder->SetActive(shown);
    if (auto guide = VoduveRenderer::Instance; guide && shown != wasShown)
        shown ? guide->PlayCharacter(0) : guide->StopVoduve();
}
void UIMessagesView::ShowTab(int index) {
    // While currentTab is None, as before the first tab, the id is kept, so a returning player
    // finds the same message.
    if (currentTab != ReportTab::None) Inbox()->SelectedMessageId.clear();  // a tab that is chosen begins anew
    currentTab = ReportTab(index);
    if (currentTab == ReportTab::Defence) NotificationRegistry::Instance->SeenAllReports();
    messagesScroll->list->Reset();  // also what has yet to come is read from its start
    RequestMissing();
    RefreshViews(true);
}
void UIMessagesView::RequestMissing() {
    if (Waits()) ShowsReports() ? Inbox()->RequestReports() : Inbox()->RequestMessages(IsSystem());
}
bool UIMessagesView::Waits() const {
    return ShowsReports() ? Inbox()->UpdateReports : Inbox()->Messages(IsSystem())->UpdateRequired;
}

// Exactly one of three states shows: the loading sign while data is awaited, the guide when there
// is nothing, or the list. With messages, the one with SelectedMessageId is opened again; if it is
// gone, the first visible row is taken, or the newest after a scroll to the start.
void UIMessagesView::RefreshViews(bool scrollToStart) {
    auto& reports = currentTab == ReportTab::Attack ? Inbox()->AttackReports : Inbox()->DefenceReports;
    auto& messages = Inbox()->Messages(IsSystem())->data;
    bool waits = Waits(), isEmpty = ShowsReports() ? reports.Empty() : messages.Empty();
    bool showsReports = ShowsReports() && !waits && !isEmpty, showsMessages = !ShowsReports() && !waits && !isEmpty;
    loading->SetActive(waits);
    ShowGuide(!waits && isEmpty);
    noDataText->SetKey(ShowsReports() ? "w_messagesYourMultiplayer" : "w_messagesYourMessages");
    reportsScroll->Object()->SetActive(showsReports);
    messagesHolder->SetActive(showsMessages);
    if (showsReports) reportsScroll->Show(reports, scrollToStart);
    if (!showsMessages) return;
    messagesScroll->Show(messages, scrollToStart);
    reloadIndicator->SetActive(messages.Count() > 3);
    auto selected = messages.Find([&](auto& message) { return message->id == Inbox()->SelectedMessageId; });
    // The index is clamped because the list can have shrunk: with 5 messages left and a first
    // visible row of 7, message 4 is opened.
    int newestSeen = scrollToStart ? 0 : Clamp(messagesScroll->list->FirstShown(), 0, messages.Count() - 1);
    Inbox()->OnShowMessage(selected ? *selected : messages[newestSeen]);
}

void UIMessagesView::RefreshButtons() {
    auto& messages = Inbox()->Messages(IsSystem())->data;
    MarkAllRead->SetInteractionState(messages.Any([](auto& message) { return !message->isRead; }), 0.5f);
    DeleteAll->SetInteractionState(messages.Any([](auto& message) { return !message->IsOwed(); }), 0.5f);
}
void UIMessagesView::OnMarkAllRead() { Inbox()->MarkAllMessagesAsRead(IsSystem()); }
void UIMessagesView::OnDeleteAll() { Inbox()->DeleteAllMessages(IsSystem()); }

// Pulled past its end, the list asks for older messages.
void UIMessagesView::OnScroll(Vector2 position) {
    reloadIndicator->Need<CanvasGroup>()->SetAlpha(position.y < 0 ? 1 : 0);
    // Called for each movement past the end; isRequested in RequestMessages keeps this to one
    // request at a time. An inactive indicator, as with three messages or fewer, stops the paging.
    // The indicator turns with the pull: a velocity of 500 adds 10.
    if (position.y >= 0 || !reloadIndicator->IsSelfActive()) return;
    Vector3 turn = reloadIndicator->LocalEuler();
    turn.z += messagesScroll->list->View()->Velocity().y / 50;
    reloadIndicator->SetLocalEuler(turn);
    Inbox()->RequestMessages(IsSystem());
}

// ---- The list of messages ------------------------------------------------------------------------------------------

void MessagesScrollContainer::OnCreated() {
    Component::OnCreated();
    list->SetUp(0, [this](RecyclingList& rows, int index) {
        auto row = rows.NewRow<ReportMessageNew>("MessageRow");
        row->OnInitMessage(_rows[index]);
        return row->Object();
    });
}
void MessagesScrollContainer::Show(const List<Shared<ServerMessageObject>>& rows, bool scrollToStart) {
    _rows = rows;
    list->SetCount(_rows.Count(), scrollToStart);
    list->RedrawShown();
}

// A row can be filled more than once, so each part is switched both ways. The preview shows only
// without a subtitle, with its line breaks turned into spaces. The sender is read for player
// messages alone.
void ReportMessageNew::OnInitMessage(const Shared<ServerMessageObject>& data) {
    message = data;
    bool isSystem = message->IsSystemMessage();
    title->SetText(message->Title());
    subtitle->SetText(message->Subtitle());
    preview->SetText(Replace(message->Words(message->message), "\n", " "));
    subtitle->Object()->SetActive(!subtitle->Text().empty());
    preview->Object()->SetActive(subtitle->Text().empty());
    AgeText::Show(time, message->time);
    if (!isSystem) {
        AvatarManager::OnSetAvatar(avatar, message->from->avatar);
        AvatarManager::OnSetAvatarFrame(avatarFrame, message->from->avatarFrame, true);
    }
    playerAvatar->SetActive(!isSystem);
    systemAvatar->SetActive(isSystem);
    unreadDot->SetActive(!message->isRead);
    chosen->SetActive(message->id == TheInbox()->SelectedMessageId);
}
void ReportMessageNew::OnShowMessage() { TheInbox()->OnShowMessage(message); }
void ReportMessageNew::OnShowProfile() {
    auto& sender = *message->from;
    bool hasFamily = sender.squad && !sender.squad->id.empty();
    HoveringPopups::User()->Init(sender.id, sender.name, hasFamily, true)->Open(HoveringPopups::Touch());
}
