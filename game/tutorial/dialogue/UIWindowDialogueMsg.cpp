#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"

FIELDS(UIDialogueView, BASE(UIView), txtDescriptions, imageTalker, spritesTalker, maxLengthDescription, descriptions,
       listDescriptions, totalChatBoxToShow, counterChatBoxShowed, engineerArtID, spritesRandomTalker)
OPERATIONS(UIDialogueView, OnBtnTapToContinueClicked)
void UIDialogueView::Init(const std::string& text, int artID, int type, std::function<void()> onDone) { UNBUILT; }
void UIDialogueView::OnBtnTapToContinueClicked() { UNBUILT; }
void UIDialogueView::Back() {
    if (doneCallback) doneCallback();
}

ENUM(UIWindowDialogueMsg_EDialogueType, Mission)
FIELDS(UIWindowDialogueMsg, BASE(UIWindow))

void UIWindowDialogueMsg::Initialize(const std::string& desc, int engineerArtID, std::function<void()> doneCallback,
                                     std::function<void()> closeCallback, UIWindowDialogueMsg_EDialogueType type) {
    UNBUILT;
}
void UIWindowDialogueMsg::Close() {
    UIWindow::Close();
    UNBUILT;
}
