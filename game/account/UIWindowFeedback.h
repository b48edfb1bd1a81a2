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
    std::string fileBytes;

    UIWindowFeedback() { viewAssetPath = "ui/account/UIWindowFeedback"; }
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
