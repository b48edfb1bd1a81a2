/*
 * Lets the player write a bug report or an opinion and follow the conversation about it. Enabling
 * the view asks the server for the reports so far; ShowList fills the rows and opens one, while an
 * empty list or a failed request leads to the form for a new one. Reports and comments go out
 * through Send, whose success handlers ask for the list again, so the view shows the server's
 * answer. bugReportOpenning ties the steps together: it tells which report to reopen after a
 * reload and to which one a comment belongs.
 */
#include "game/account/ReportBugs.h"

#include <deque>
#include <mutex>

#include "base/Dates.h"
#include "base/Digest.h"
#include "engine/draw/Graphics.h"
#include "engine/net/Web.h"
#include "engine/platform/WebView.h"
#include "game/account/Attachment.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/VersionManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"

ENUM(StatusReportBug, Pending, Accepted, Rejected, Done)
FIELDS(ReportBugCommentData, name, isAdmin, message, createdAt, attachment)
FIELDS(ReportBugItemData, id, type, status, priority, subject, description, attachment, createdAt, updateAt, comments)
FIELDS(ReportBugData, total, reports)
FIELDS(UIItemReportBugsSubject, txtSubject, txtDay, txtStatus, canvasGroup)
FIELDS(UIItemRepostBugComment, txtMessage, txtDate, attachMedia, avatar, avatarFrame)
OPERATIONS(UIItemRepostBugComment, OnOpenAttachment)
FIELDS(UIReportBugsView, objSend, objList, objConfirm, inputSubject, inputDescription, dropIssueType, dropPriority,
       toggleAttachData, screenshot, answerScreenshot, txtVersion, subjectPrefab, txtSubject, txtCreateDate, txtType,
       txtPriority, txtStatus, commentPrefab, commentAdminPrefab, inputChat)
FIELDS(UIPopupReportBugs)
OPERATIONS(UIReportBugsView, OnButtonOpenNewTicket, OnButtonShowList, OnButtonScreenShot, OnButtonSubmit, HideConfirm,
           OnButtonSendChat, OnButtonDropChangeIssueType, Hide, Back)

static std::string InCapitals(const std::string& key) { return Capitals(Words(key)); }

struct Status {
    const char *key, *color;
};
static const Status& StatusOf(const ReportBugItemData& report) {
    // The status number is the index, in the order of the ENUM above: 2 is rejected. The clamp
    // keeps an unknown number inside the table, so 7 appears as done and -1 as pending.
    static constexpr Status all[] = {{"reportbug_pending", "#EB5555"},
                                     {"reportbug_accepted", "#FEB600"},
                                     {"reportbug_rejected", "#767676"},
                                     {"reportbug_done", "#84FFBC"}};
    return all[std::clamp(int(report.status), 0, 3)];
}

// ---- What the log said last ----------------------------------------------------------------------------------------

// The end of the log, for reports. Who has a session's token is that player, so it is kept out.
class RecentLog {
public:
    RecentLog() {
        // The hook keeps this object's address, so the object must not be destroyed while the log
        // runs. The lock keeps writing and reading of the lines apart when they happen on
        // different threads. Nothing done under it may log, as the hook would want the same mutex
        // again.
        Log::AddHook([this](Log::Level, std::string_view line) {
            std::lock_guard guard(lock_);
            // At most 400 lines of 500 characters stay, about 200000 in all; the 401st pushes out
            // the oldest.
            lines_.emplace_back(line.substr(0, 500));
            if (lines_.size() > 400) lines_.pop_front();
        });
    }
    std::string Text(const std::string& secret) {
        std::lock_guard guard(lock_);
        std::string text;
        for (auto& line : lines_) text += line + "\n";
        // With an empty secret there is nothing to look for, so the text is returned as it is.
        return secret.empty() ? text : Replace(text, secret, "…");
    }

private:
    std::mutex lock_;
    std::deque<std::string> lines_;
};
static RecentLog& Recent() {
    static auto* log = new RecentLog();  // lives as long as the log
    return *log;
}
// Adds the hook at the start. Otherwise the first call would come from OnButtonSubmit, and the
// first report would carry none of the lines written before it.
AT_START { Recent(); };

// ---- Rows ----------------------------------------------------------------------------------------------------------

static std::string Day(const std::string& time, bool withTime = false) {
    auto date = DateTime::ParseIso(time);
    return date ? DateText(*date, withTime) : "";
}

void UIItemReportBugsSubject::Initialize(const Shared<ReportBugItemData>& report) {
    // ShowList gives the same object to the row and to its click handler, which is how OpenReport
    // recognises the row to mark.
    data = report;
    txtSubject->SetText(report->subject);
    txtDay->SetText(Day(report->createdAt));
    txtStatus->SetText(InCapitals(StatusOf(*report).key));
    txtStatus->SetColor(engine::Theme::ColorOf(StatusOf(*report).color));
}
void UIItemReportBugsSubject::Mark(bool isOpen) {
    engine::Theme::Dress(Object(), isOpen ? "chosen" : "card");
    canvasGroup->SetAlpha(isOpen ? 1 : 0.5f);
}

void UIItemRepostBugComment::Initialize(const Shared<ReportBugCommentData>& comment) {
    data = comment;
    txtMessage->SetText(comment->message);
    txtDate->SetText(Day(comment->createdAt, true));
    attachMedia->SetActive(!comment->attachment.empty());
    auto player = Player::Current();
    // A row without an avatar, or a moment without a player, ends here, so what such rows need as
    // well has to be set above.
    if (!avatar || !player) return;
    AvatarManager::OnSetAvatar(avatar, player->avatar);
    AvatarManager::OnSetAvatarFrame(avatarFrame, player->avatarFrame);
}
void UIItemRepostBugComment::OnOpenAttachment() { engine::Browser::Open(data->attachment); }

// ---- Opening and closing -------------------------------------------------------------------------------------------

static void LetCameraMove(bool allowed) {
    if (SimpleCamera::Instance) SimpleCamera::Instance->inputAllowed = allowed;
}
void UIReportBugsView::OnEnabled() {
    LetCameraMove(false);
    bugReportOpenning = nullptr;
    ClearForm();
    txtVersion->SetText(Beside(Words("version"), VersionManager::Own().GetReadableVersion()));
    objConfirm->SetActive(false);
    // Neither panel shows until the answer decides between list and form.
    ShowPanel(nullptr);
    RequestList();
}
void UIReportBugsView::OnDisabled() {
    // Another window may still be open, and then the camera stays locked.
    LetCameraMove(GameUI::TotalOpenWindows() == 0);
    UILoadingIndicator::Hide();  // nobody hears the answer any more
}
void UIReportBugsView::Hide() { HelloServer::Instance->ToggleReportBug(false); }

void UIReportBugsView::ShowPanel(Ptr<SceneObject> panel) {
    objSend->SetActive(panel == objSend);
    objList->SetActive(panel == objList);
}
static void Complain(const std::string& text) {
    HelloServer::Instance->confirmationPopup->Initialize(Words("title_report_bug"), Words(text), Words("ok"));
}

// ---- The server ----------------------------------------------------------------------------------------------------

Routine UIReportBugsView::Ask(std::string path, Json body, bool isQuestion,
                              std::function<void(bool, const Json&)> answered) {
    // Path and body come by value because the routine goes on after its caller has returned;
    // references could then point to values that are gone.
    std::string address = HelloServer::LoginServer() + path, text = body.Write();
    auto request =
        isQuestion ? engine::WebRequest::GetWithBody(address, text) : engine::WebRequest::Post(address, text);
    request->SetHeader("Authorization", HelloServer::Token());
    request->SetHeader("Content-Type", "application/json");
    request->timeout = 60;
    UILoadingIndicator::Show();
    co_await request->Send();
    UILoadingIndicator::Hide();
    // Called after a failure too, with false, so the caller decides what to tell the player.
    answered(request->Succeeded(), Json::TryParse(request->Data()));
}
void UIReportBugsView::Send(const std::string& path, const Json& body, void (UIReportBugsView::*sent)()) {
    StartRoutine(Ask(path, body, false, [this, sent](bool arrived, const Json&) {
        // The inputs are cleared by the success handlers, so after a failure the text is still
        // there for another try.
        arrived ? (this->*sent)() : Complain("invalid_chat_content");
    }));
}

// ---- The reports so far --------------------------------------------------------------------------------------------

void UIReportBugsView::RequestList() {
    StartRoutine(Ask("/BugReport", Json::Object("amount", 50), true, [this](bool arrived, const Json& answer) {
        if (arrived) return ShowList(answer);
        SystemMessages::AddWarningMessage(Words("error"), true);
        OnButtonOpenNewTicket();
    }));
}
// The conversation begins with what the player reported.
static Shared<ReportBugCommentData> FirstWords(const ReportBugItemData& report) {
    // With isAdmin false, the opening words take the player's kind of row in OpenReport.
    return New<ReportBugCommentData>("", false, report.description, report.createdAt, report.attachment);
}
template <class Row>
static Ref<Row> AddRow(const Ref<Row>& sample, List<Ref<Row>>& rows) {
    // The copy hangs beside its sample, under the same parent, and is switched on in case the
    // sample is hidden. The sample itself is not in the list, so Clear leaves it for the next
    // copy.
    Ref<Row> row = SceneObject::CopyOf(sample, sample->Object()->Parent());
    row->Object()->SetActive(true);
    return rows.Add(row), row;
}
template <class Row>
static void Clear(List<Ref<Row>>& rows) {
    for (auto& row : rows) row->Object()->Destroy();
    rows.Clear();
}
void UIReportBugsView::ShowList(const Json& answer) {
    auto reports = FromJson<ReportBugData>(answer).reports;
    std::string before = bugReportOpenning ? bugReportOpenning->id : "";
    Clear(subjectList);
    if (reports.Empty()) return OnButtonOpenNewTicket();
    ShowPanel(objList);
    for (auto& report : reports) {
        // Done once per answer, on fresh objects; in OpenReport it would add the first words again
        // with each click on the row.
        report->comments.Insert(0, FirstWords(*report));
        auto row = AddRow(subjectPrefab, subjectList);
        row->Initialize(report);
        row->Get<UIGameButton>()->OnClicked.Add(this, [this, report] { OpenReport(report); });
    }
    // The reload brings new objects, so the report is found again by its id and not by its
    // pointer. After a comment on the third report that one is reopened; when its id is no longer
    // in the list, the first is taken.
    auto same = reports.Find([&](auto& report) { return report->id == before; });
    OpenReport(same ? *same : reports.First());
}

static void ShowFact(Label& label, const char* name, const std::string& value, const char* color = "#00AFE1") {
    label.SetText(Beside(Words(name), Format("<color={0}>{1}</color>", color, value), " : "));
}
void UIReportBugsView::OpenReport(const Shared<ReportBugItemData>& report) {
    // Both tables follow the order of the options set in OnButtonOpenNewTicket, because the chosen
    // index is what is sent. The clamp covers numbers outside: type 5 is shown as feedback,
    // priority -1 as low.
    static constexpr const char *types[] = {"bug", "feedback"}, *priorities[] = {"low", "medium", "high"};
    bugReportOpenning = report;
    inputChat->SetText("");
    for (auto& row : subjectList) row->Mark(row->data == report);
    txtSubject->SetText(report->subject);
    ShowFact(*txtCreateDate, "reportbug_created", Day(report->createdAt));
    ShowFact(*txtType, "reportbug_type", InCapitals(types[std::clamp(report->type, 0, 1)]));
    ShowFact(*txtPriority, "priority", InCapitals(priorities[std::clamp(report->priority, 0, 2)]));
    ShowFact(*txtStatus, "reportbug_status", InCapitals(StatusOf(*report).key), StatusOf(*report).color);
    Clear(commentList);
    for (auto& comment : report->comments)
        AddRow(comment->isAdmin ? commentAdminPrefab : commentPrefab, commentList)->Initialize(comment);
}

// ---- Writing -------------------------------------------------------------------------------------------------------

static std::string TextOf(const TextInput& input) { return Replace(Trim(input.Text()), "\"", "'"); }

// Pictures go as the list of their bytes.
static void Attach(Json& body, const Attachment& attachment) {
    if (attachment.picture) {
        std::string numbers;
        // A plain char may be signed, so the cast to uint8_t comes first: the bytes FF D8 that
        // begin a JPEG become 255,216 and not negative numbers.
        for (char byte : attachment.Jpeg()) numbers += (numbers.empty() ? "" : ",") + ToText(int(uint8_t(byte)));
        body.Set("screenshot", "[" + numbers + "]");
    }
    // Raw bytes do not fit into JSON text, so the film is packed and then written as Base64.
    if (!attachment.film.empty()) body.Set("video", ToBase64(Gzip(attachment.film)));
}

void UIReportBugsView::ClearForm() {
    inputSubject->SetText("");
    inputDescription->SetText("");
    screenshot->Remove();
    answerScreenshot->Remove();
}
void UIReportBugsView::OnButtonOpenNewTicket() {
    // With no report open, the list that follows a submitted report opens with its first entry.
    bugReportOpenning = nullptr;
    ShowPanel(objSend);
    dropIssueType->SetOptions({InCapitals("bug"), InCapitals("feedback")});
    dropPriority->SetOptions({InCapitals("low"), InCapitals("medium"), InCapitals("high")});
    // Called by hand, so the priority field matches the chosen type from the beginning and not
    // just after a change.
    OnButtonDropChangeIssueType();
}
void UIReportBugsView::OnButtonShowList() { RequestList(); }
void UIReportBugsView::OnButtonDropChangeIssueType() {
    bool isProblem = dropIssueType->Index() == 0;  // opinions have no priority
    dropPriority->SetInteractable(isProblem);
    dropPriority->Object()->Need<CanvasGroup>()->SetAlpha(isProblem ? 1 : 0.5f);
}

// Of the game, without this form in front of it.
void UIReportBugsView::OnButtonScreenShot() { StartRoutine(TakeScreenshot()); }
Routine UIReportBugsView::TakeScreenshot() {
    auto group = HelloServer::Instance->canvasHolder->Object()->Need<CanvasGroup>();
    // Transparency hides the form but keeps it active; switching it off and on would run
    // OnEnabled, which empties the fields. The wait below lets the screen be drawn without the
    // form before ReadScreen.
    group->SetAlpha(0);
    co_await EndOfFrame(2);
    Attachment picture{"screenshot.jpg", Texture::Make(engine::Graphics::ReadScreen().Fitted(2048)), ""};
    HelloServer::Instance->canvasHolder->Object()->Need<CanvasGroup>()->SetAlpha(1);
    screenshot->Show(picture);
}

void UIReportBugsView::OnButtonSubmit() {
    std::string subject = TextOf(*inputSubject), description = TextOf(*inputDescription);
    // TextOf has trimmed both, so blanks alone count as empty.
    if (subject.empty() || description.empty()) return Complain("empty_report_bug");
    Json report = Json::Object("type", dropIssueType->Index(), "subject", subject, "des", description, "priority",
                               dropPriority->Index());
    std::string token = HelloServer::Token();
    if (toggleAttachData->IsOn()) {
        // Who has a device's id is that player, so only its digest is told.
        std::string user = Player::Current() ? Player::Current()->id : ToHex(Sha256(HelloServer::OnGetUserDeviceID()));
        report.Set("information_user",
                   Json::Object("userId", user, "version", VersionManager::Own().GetReadableVersion()).Write());
        report.Set("logs", ToBase64(Gzip(Recent().Text(token))));
    }
    Attach(report, screenshot->attachment);
    // No token, or one that begins with 0, leads to the anonymous path.
    bool isAnonymous = token.empty() || token[0] == '0';
    Send(isAnonymous ? "/SendBugReport_anonymous" : "/SendBugReport", report, &UIReportBugsView::OnReportSent);
}
void UIReportBugsView::OnReportSent() {
    ClearForm();
    objConfirm->SetActive(true);
    RequestList();
}
void UIReportBugsView::HideConfirm() { objConfirm->SetActive(false); }

void UIReportBugsView::OnButtonSendChat() {
    std::string message = TextOf(*inputChat);
    if (message.empty()) return;
    // bugReportOpenning must not be null here. ShowList sees to that by ending in OpenReport,
    // while the form for a new ticket sets it to null.
    Json comment = Json::Object("reportId", bugReportOpenning->id, "message", message);
    Attach(comment, answerScreenshot->attachment);
    Send("/CommentBugReport", comment, &UIReportBugsView::OnCommentSent);
}
void UIReportBugsView::OnCommentSent() {
    inputChat->SetText("");
    answerScreenshot->Remove();
    // bugReportOpenning is still set, so ShowList comes back to the same conversation.
    RequestList();
}
