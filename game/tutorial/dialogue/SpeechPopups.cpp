/*
 * Registers the enum values, fields and operations of the speech popups and components by name,
 * and holds their method definitions. The lists name each class's base, and the overrides of
 * window and view methods call the base version first.
 */
#include "game/tutorial/dialogue/SpeechPopups.h"

#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/DisplayHelpers.h"

// The names in these lists have to match the header, so renaming a value or a member means
// changing both places.
ENUM(UIWindowDialogueMsg_EDialogueType, Mission)
ENUM(UIPopupSopiButtons_SimpleNotifDisplayType, ChangeUserName)
FIELDS(UIWindowDialogueMsg, BASE(UIWindow))
FIELDS(UIPopupSopiButtons, BASE(UIWindow))
FIELDS(UIVoduveInfoView, BASE(UIView), _headerText, _descriptionText, _positiveButtonText, _negativeButtonText,
       rendererObject)
OPERATIONS(UIVoduveInfoView, OnButtonAccept, OnButtonDecline, OnButtonCancel)
FIELDS(InGameHeroDialogue, BASE(Component), Toggler, dialogueText, fader, fadeSpeed)
OPERATIONS(InGameHeroDialogue, Hide, Test)
FIELDS(Dialogue, BASE(Component), _textDialogue, _gradientFade, _diealogueFade, _popBubbleFade, bubblePanel, panda)
OPERATIONS(Dialogue, SetDialogue, HideText, Close)

void UIWindowDialogueMsg::Initialize(const std::string& desc, int engineerArtID, std::function<void()> doneCallback,
                                     std::function<void()> closeCallback, UIWindowDialogueMsg_EDialogueType type) {
    UNBUILT;
}
void UIWindowDialogueMsg::Close() {
    // The qualified name runs the base version; a plain Close() would call this override again
    // without end.
    UIWindow::Close();
    UNBUILT;
}

void UIPopupSopiButtons::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) { UNBUILT; }
void UIPopupSopiButtons::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIPopupSopiButtons::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIVoduveInfoView::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) { UNBUILT; }
void UIVoduveInfoView::OnButtonAccept() { UNBUILT; }
void UIVoduveInfoView::OnButtonCancel() { UNBUILT; }
void UIVoduveInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void InGameHeroDialogue::ShowDialogue(const std::string& text, float time) { UNBUILT; }
void InGameHeroDialogue::Hide(bool instant) { UNBUILT; }
void InGameHeroDialogue::OnFrame() { UNBUILT; }

void Dialogue::Open() { UNBUILT; }
void Dialogue::Open(const std::string& message) { UNBUILT; }
void Dialogue::SetDialogue(const std::string& message) { UNBUILT; }
void Dialogue::HideText() { UNBUILT; }
void Dialogue::Close() { UNBUILT; }
void Dialogue::OnFrame() { UNBUILT; }
