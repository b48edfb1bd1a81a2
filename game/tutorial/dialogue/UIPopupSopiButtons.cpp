/*
 * Lets the guide ask about changing a name and leads on to the user name window or back.
 * Initialize opens the popup and hands the type to its view, which sets the texts; the buttons
 * then act through the view's controller.
 */
#include "game/tutorial/dialogue/UIPopupSopiButtons.h"

#include "game/account/UIWindowUserName.h"
#include "game/core/hub/GameUI.h"
#include "game/render/ui/VoduveRenderer.h"

ENUM(UIPopupSopiButtons_SimpleNotifDisplayType, ChangeUserName)
FIELDS(UIPopupSopiButtons, BASE(UIWindow))
FIELDS(UIVoduveInfoView, BASE(UIView), _headerText, _descriptionText, _positiveButtonText, _negativeButtonText,
       rendererObject)
OPERATIONS(UIVoduveInfoView, OnButtonAccept, OnButtonDecline, OnButtonCancel)

void UIPopupSopiButtons::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) {
    // Opening comes first, so that there is a view to fill.
    Open();
    ViewInstance<UIVoduveInfoView>()->Initialize(type);
}

void UIVoduveInfoView::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) {
    currentType = type;
    _headerText->SetKey("header_familyChangeName");
    _descriptionText->SetKey("info_familyChangeName");
    _positiveButtonText->SetKey("ok");
}
void UIVoduveInfoView::OnButtonAccept() {
    Ref<UIWindow> popup = controller;
    auto names = GameUI::OpenWindow<UIWindowUserName>();
    // The name window takes over the way back, so leaving it leads where leaving this popup would
    // have.
    names->SetFallbackWindow(popup->fallbackWindow);
    popup->Close();
}
void UIVoduveInfoView::OnButtonCancel() { controller->GoBack(); }
void UIVoduveInfoView::OnOpen() {
    UIView::OnOpen();
    // The renderer may be absent, and then no character is played.
    if (VoduveRenderer::Instance) VoduveRenderer::Instance->PlayCharacter(0);
    if (rendererObject) rendererObject->SetFirstSibling();
}
