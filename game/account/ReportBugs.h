/*
 * Holds the records of a player's problem reports and declares the views that write, list and
 * discuss them. A ReportBugData carries the reports, and each report carries its own comments, all
 * through shared pointers, so a row or a message can keep hold of the record it shows.
 * UIReportBugsView keeps the rows, the messages and the open report, and its requests go through
 * routines that hand the answer to a callback.
 */
#pragma once
#include "game/Game.h"

class AttachmentField;
class UIGameButton;
struct Attachment;

// The numbers are written out, so changing the order of the names leaves the values as they are.
enum class StatusReportBug { Pending = 0, Accepted = 1, Rejected = 2, Done = 3 };

struct ReportBugCommentData {
    std::string name;
    bool isAdmin = false;  // by the support team
    std::string message, createdAt, attachment;
};

struct ReportBugItemData {
    std::string id;
    int type = 0;  // 0 bug, 1 feedback
    StatusReportBug status = StatusReportBug::Pending;
    int priority = 0;  // 0 low, 1 medium, 2 high
    std::string subject, description, attachment, createdAt, updateAt;
    List<Shared<ReportBugCommentData>> comments;
};

struct ReportBugData {
    // A separate number: nothing in this struct keeps it in step with the size of reports.
    int total = 0;
    List<Shared<ReportBugItemData>> reports;
};

// One report in the list.
class UIItemReportBugsSubject : public Component {
public:
    Ref<Label> txtSubject, txtDay, txtStatus;
    Ref<CanvasGroup> canvasGroup;
    Shared<ReportBugItemData> data;

    void Initialize(const Shared<ReportBugItemData>& report);
    void Mark(bool isOpen);
};

// One message of a report's conversation.
class UIItemRepostBugComment : public Component {
public:
    Ref<Label> txtMessage, txtDate;
    Ref<SceneObject> attachMedia;
    Ref<Image> avatar, avatarFrame;  // the player's, beside what he wrote
    Shared<ReportBugCommentData> data;

    void Initialize(const Shared<ReportBugCommentData>& comment);
    void OnOpenAttachment();
};

// Writing problem reports and talking about them with the support team, also before the player is signed in.
class UIReportBugsView : public Component {
public:
    Ref<SceneObject> objSend, objList, objConfirm;
    Ref<TextInput> inputSubject, inputDescription;
    Ref<DropDown> dropIssueType, dropPriority;
    Ref<Toggle> toggleAttachData;
    Ref<AttachmentField> screenshot, answerScreenshot;
    Ref<Label> txtVersion;
    Ref<UIItemReportBugsSubject> subjectPrefab;
    Ref<Label> txtSubject, txtCreateDate, txtType, txtPriority, txtStatus;
    Ref<UIItemRepostBugComment> commentPrefab, commentAdminPrefab;
    Ref<TextInput> inputChat;
    List<Ref<UIItemReportBugsSubject>> subjectList;
    List<Ref<UIItemRepostBugComment>> commentList;
    // Shares ownership, so the open report stays alive even after the list it came from is
    // replaced.
    Shared<ReportBugItemData> bugReportOpenning;

    void OnButtonOpenNewTicket();
    void OnButtonShowList();
    void OnButtonScreenShot();
    void OnButtonSubmit();
    void HideConfirm();
    void OnButtonSendChat();
    void OnButtonDropChangeIssueType();
    void Hide();
    void Back() { Hide(); }  // the close button's
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ClearForm();
    void ShowPanel(Ptr<SceneObject> panel);
    void RequestList();
    void ShowList(const Json& answer);
    void OpenReport(const Shared<ReportBugItemData>& report);
    // The follow-up is a member pointer without arguments, a form that both OnReportSent and
    // OnCommentSent fit.
    void Send(const std::string& path, const Json& body, void (UIReportBugsView::*sent)());
    void OnReportSent();
    void OnCommentSent();
    // Path, body and callback are taken by value, since a routine can go on after the caller's own
    // variables are gone.
    Routine Ask(std::string path, Json body, bool isQuestion, std::function<void(bool, const Json&)> answered);
    Routine TakeScreenshot();
};

class UIPopupReportBugs : public Component {};
