#pragma once
#include "game/Game.h"

struct ReportBugCommentData {
    std::string name;
    bool isAdmin = false;  // by the support team
    std::string message, createdAt, attachment;
};

struct ReportBugItemData {
    std::string id;
    int type = 0;      // 0 bug, 1 feedback
    int status = 0;    // 0 pending, 1 accepted, 2 rejected, 3 done
    int priority = 0;  // 0 low, 1 medium, 2 high
    std::string subject, description, attachment, createdAt, updateAt;
    List<Shared<ReportBugCommentData>> comments;
};

struct ReportBugData {
    int total = 0;
    List<Shared<ReportBugItemData>> reports;
};

class UIReportBugsView;

// One report in the list.
class UIItemReportBugsSubject : public Component {
public:
    Ref<Image> background;
    Ref<Sprite> activeSprite, inactiveSprite;
    Ref<Label> txtSubject, txtDay, txtStatus;
    Ref<SceneObject> iconNew;
    Ref<CanvasGroup> canvasGroup;
    List<Color> colorStatusList;
    Shared<ReportBugItemData> data;
    Ref<UIReportBugsView> view;

    void Initialize(const Shared<ReportBugItemData>& report, Ptr<UIReportBugsView> owner);
    void OnClick();
};

// One message of a report's conversation.
class UIItemRepostBugComment : public Component {
public:
    Ref<Label> txtMessage, txtDate;
    Ref<SceneObject> attachMedia;
    Ref<Image> iconAvatar;
    Shared<ReportBugCommentData> data;

    void Initialize(const Shared<ReportBugCommentData>& comment);
    void OnOpenAttachment();
};

// Writing problem reports and talking about them with the support team.
class UIReportBugsView : public Component {
public:
    Ref<SceneObject> objSend, objList, objConfirm;
    Ref<TextInput> inputSubject, inputDescription;
    Ref<DropDown> dropIssueType;
    List<Ref<Sprite>> spriteIssueType;
    Ref<DropDown> dropPriority;
    Ref<Toggle> toggleAttachData;
    Ref<Label> txtAttachData;
    Ref<SceneObject> buttonInfo, screenshotEmpty, screenshotPicked;
    Ref<Image> pickedAvatarImage;
    Ref<Label> txtNameScreenshot, txtVersion;
    Ref<ScrollView> scrollSubject;
    Ref<UIItemReportBugsSubject> subjectPrefab;
    List<Ref<UIItemReportBugsSubject>> subjectList;
    Ref<Label> txtSubject, txtCreateDate, txtType, txtPriority, txtStatus;
    Ref<ScrollView> scrollComment;
    Ref<UIItemRepostBugComment> commentPrefab, commentAdminPrefab;
    Ref<TextInput> inputChat;
    Ref<SceneObject> panelAttachMediaSend;
    Ref<Image> iconAttachMediaSend, pickedAvatarImageSend;
    Ref<Label> txtNameScreenshotSend;
    Shared<ReportBugData> reportBugData;
    Shared<ReportBugItemData> bugReportOpenning;
    Ref<Texture> customAvatarTexture, customAvatarTextureSend;
    std::string bytesMedia, bytesMediaSend;
    bool isOpenMediaPicker = false;
    int imageMaxSize = 2048;

    void Show();
    void OpenReport(const Shared<ReportBugItemData>& report);
    void OnButtonOpenNewTicket();
    void OnButtonChoseFile();
    void OnButtonScreenShot();
    void OnButtonRemoveScreen();
    void OnToggleDataAttachment();
    void OnButtonInfo();
    void OnButtonSubmit();
    void HideConfirm();
    void OnButtonAttachFile();
    void OnButtonRemoveAttachMediaSend();
    void OnButtonSendChat();
    void OnButtonDropChangeIssueType();
    void Hide();
    void WriteLogFile(const std::string& text);
};

class UIPopupReportBugs : public Component {};
