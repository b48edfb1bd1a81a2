/*
 * Declares the windows that ask the player for feedback, a rating or the notification permission,
 * along with the clickable easter egg. The feedback window is reached through a static Instance
 * and holds a texture, a flag and the bytes of a file side by side, so a change to one of them
 * concerns the others.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// What the game asks now and then: feedback, a rating, the permission for notifications.
class UIWindowFeedback : public UIWindow {
public:
    static Ref<UIWindowFeedback> Instance;

    Ref<Label> charCount;
    Ref<TextInput> inputField;
    Ref<Image> attachmentPreview;
    Ref<SceneObject> removeAttachmentButton;
    Ref<Texture> feedbackTexture;
    bool hasFeedbackFile = false;
    // A std::string can hold zero bytes too, so the length has to be taken from size().
    std::string fileBytes;

    void Open() override;
    void Close() override;
    void UpdateCharLimit();
    void OnAddAttachment();
    void ClearAttachmentPreview();
    void OnSendMessage();
    void OnCreated() override;
};

struct Feedback {
    bool success = false;
};

class UIWindowFeedbackReview : public UIWindow {
public:
    void Open() override;
};

class UIWindowFeedbackThankYou : public UIWindow {};

class UIWindowAskForReview : public UIWindow {
public:
    void Open() override;
    void GoogleReviewFlow() {}
};

class UIReviewRequestView : public UIView {
public:
    Ref<SceneObject> rendererObject;
    Ref<Label> _textTitle, _textCoreLevel;
    Ref<SceneObject> _rewardParent, _rewardItemPrefab;
    List<Ref<SceneObject>> Stars;
    bool shouldAnimate = false;
    bool canPressAnswer = false;
    Routine c;
    float appearanceLenght = 0.75f;
    float appearanceDelay = 0.4f;
    float afterDelay = 2;

    void OnOpen() override;
    void OnClose() override;
    void OnAppRated(int stars);
    void OnButtonReview();
    void OnButtonFeedback();
};

// The numbers are written out, so an entry added in between does not shift the others.
enum class AskForNotifDisplayType { Gifts = 0, Building = 1, Units = 2, Recruitment = 3, LoginReward = 4, BTEST = 5 };

class UIWindowAskForNotificationPermission : public UIWindow {
public:
    // Belongs to the window object and not to the class, so a new window starts with false again.
    bool isShownInThisSession = false;
    AskForNotifDisplayType type = AskForNotifDisplayType::Gifts;

    void Open() override;
    void ShowWindow();
    bool ShouldShow(bool didCollectJob);
    bool OnWorldReady(bool isTriggeredByJob);
};

class UIPopupPatchNotes : public UIWindow {};

enum class EasterEggType { CitizenBriefcase = 0 };

class EasterEgg : public Component, public PointerClick {
public:
    EasterEggType _type = EasterEggType::CitizenBriefcase;

    void OnPointerClick(PointerEvent& event) override;
};
