#include "game/account/ReportBugs.h"

FIELDS(ReportBugCommentData, name, isAdmin, message, createdAt, attachment)
FIELDS(ReportBugItemData, id, type, status, priority, subject, description, attachment, createdAt, updateAt, comments)
FIELDS(ReportBugData, total, reports)
FIELDS(UIItemReportBugsSubject, background, activeSprite, inactiveSprite, txtSubject, txtDay, txtStatus, iconNew,
       canvasGroup, colorStatusList, data, view)
OPERATIONS(UIItemReportBugsSubject, OnClick)
FIELDS(UIItemRepostBugComment, txtMessage, txtDate, attachMedia, iconAvatar, data)
OPERATIONS(UIItemRepostBugComment, OnOpenAttachment)
FIELDS(UIReportBugsView, objSend, objList, objConfirm, inputSubject, inputDescription, dropIssueType, spriteIssueType,
       dropPriority, toggleAttachData, txtAttachData, buttonInfo, screenshotEmpty, screenshotPicked, pickedAvatarImage,
       txtNameScreenshot, txtVersion, scrollSubject, subjectPrefab, subjectList, txtSubject, txtCreateDate, txtType,
       txtPriority, txtStatus, scrollComment, commentPrefab, commentAdminPrefab, inputChat, panelAttachMediaSend,
       iconAttachMediaSend, pickedAvatarImageSend, txtNameScreenshotSend, reportBugData, bugReportOpenning,
       customAvatarTexture, customAvatarTextureSend, bytesMedia, bytesMediaSend, isOpenMediaPicker, imageMaxSize)
FIELDS(UIPopupReportBugs)
OPERATIONS(UIReportBugsView, Show, OnButtonOpenNewTicket, OnButtonChoseFile, OnButtonScreenShot, OnButtonRemoveScreen,
           OnToggleDataAttachment, OnButtonInfo, OnButtonSubmit, HideConfirm, OnButtonAttachFile,
           OnButtonRemoveAttachMediaSend, OnButtonSendChat, OnButtonDropChangeIssueType, Hide, WriteLogFile)

void UIItemReportBugsSubject::Initialize(const Shared<ReportBugItemData>& report, Ptr<UIReportBugsView> owner) {
    UNBUILT;
}
void UIItemReportBugsSubject::OnClick() { UNBUILT; }
void UIItemRepostBugComment::Initialize(const Shared<ReportBugCommentData>& comment) { UNBUILT; }
void UIItemRepostBugComment::OnOpenAttachment() { UNBUILT; }
void UIReportBugsView::Show() { UNBUILT; }
void UIReportBugsView::OpenReport(const Shared<ReportBugItemData>& report) { UNBUILT; }
void UIReportBugsView::OnButtonOpenNewTicket() { UNBUILT; }
void UIReportBugsView::OnButtonChoseFile() { UNBUILT; }
void UIReportBugsView::OnButtonScreenShot() { UNBUILT; }
void UIReportBugsView::OnButtonRemoveScreen() { UNBUILT; }
void UIReportBugsView::OnToggleDataAttachment() { UNBUILT; }
void UIReportBugsView::OnButtonInfo() { UNBUILT; }
void UIReportBugsView::OnButtonSubmit() { UNBUILT; }
void UIReportBugsView::HideConfirm() { UNBUILT; }
void UIReportBugsView::OnButtonAttachFile() { UNBUILT; }
void UIReportBugsView::OnButtonRemoveAttachMediaSend() { UNBUILT; }
void UIReportBugsView::OnButtonSendChat() { UNBUILT; }
void UIReportBugsView::OnButtonDropChangeIssueType() { UNBUILT; }
void UIReportBugsView::Hide() { UNBUILT; }
void UIReportBugsView::WriteLogFile(const std::string& text) { UNBUILT; }
