#include "game/account/UIWindowFeedback.h"

FIELDS(UIWindowFeedback, BASE(UIWindow), charCount, inputField, attachmentPreview, removeAttachmentButton,
       feedbackTexture, hasFeedbackFile, fileBytes)
OPERATIONS(UIWindowFeedback, UpdateCharLimit, OnAddAttachment, ClearAttachmentPreview, OnSendMessage)
FIELDS(Feedback, success)

Ref<UIWindowFeedback> UIWindowFeedback::Instance;

void UIWindowFeedback::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFeedback::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowFeedback::UpdateCharLimit() { UNBUILT; }
void UIWindowFeedback::OnAddAttachment() { UNBUILT; }
void UIWindowFeedback::ClearAttachmentPreview() { UNBUILT; }
void UIWindowFeedback::OnSendMessage() { UNBUILT; }
void UIWindowFeedback::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
