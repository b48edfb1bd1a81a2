#include "game/social/UIWindowSendMessage.h"

ENUM(UIWindowSendMessage_MessageType, Private, Family)
FIELDS(UIWindowSendMessage, BASE(UIWindow))
FIELDS(UISendMessageView, BASE(UIView), title, userId, userName, sendButton, inputField, type, source)
OPERATIONS(UISendMessageView, ValidateInput, OnButtonSendMessage)
void UIWindowSendMessage::Open(const std::string& userId, const std::string& userName,
                               UIWindowSendMessage_MessageType type) {
    Open();
    if (auto shown = ViewInstance<UISendMessageView>()) shown->Init(userId, userName, type);
}
void UISendMessageView::Init(const std::string& id, const std::string& name,
                             UIWindowSendMessage_MessageType messageType) {
    UNBUILT;
}
void UISendMessageView::ValidateInput() { UNBUILT; }
void UISendMessageView::OnButtonSendMessage() { UNBUILT; }
