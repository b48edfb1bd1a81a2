#include "game/boot/LoginScreens.h"

#include "game/boot/GameLogic.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UILoadingLogin, buttons, appleButton, googleButton)
OPERATIONS(UILoadingLogin, PlayAsGuest, LinkGoogle, LinkApple, LinkFacebook, OpenReportBug, OpenLanguages)
FIELDS(UIInviteCodeInput, acceptButton, invalidIndicator, input)
OPERATIONS(UIInviteCodeInput, CheckInput, Accept, OnCloseClick)
FIELDS(UILoadingDisconnected, _title, _info, _icon, _closeButtonText, _acceptButton)
OPERATIONS(UILoadingDisconnected, OnCloseClicked, OnAcceptClicked)
FIELDS(UILoadingIndicator, content, background, logo, innerLine, outerLine, gradient)

Ref<UILoadingIndicator> UILoadingIndicator::Instance;

void UILoadingDisconnected::OnCloseClicked() {
    if (_closeAction) _closeAction();
    Object()->SetActive(false);
}
void UILoadingDisconnected::OnAcceptClicked() {
    Object()->SetActive(false);
    if (_confirmAction) _confirmAction();
}

void UILoadingLogin::PlayAsGuest() { UNBUILT; }
void UILoadingLogin::LinkGoogle() { UNBUILT; }
void UILoadingLogin::LinkApple() { UNBUILT; }
void UILoadingLogin::OpenReportBug() { UNBUILT; }
void UILoadingLogin::OpenLanguages() { UNBUILT; }
void UILoadingLogin::OnFirstFrame() { UNBUILT; }
void UILoadingLogin::OnEnabled() { UNBUILT; }
void UILoadingLogin::OnDisabled() { UNBUILT; }
void UIInviteCodeInput::Open(std::function<void()> onAccept, LoginType loginType,
                             const Shared<engine::SignInUser>& web3UserInfo) {
    UNBUILT;
}
void UIInviteCodeInput::CheckInput(const std::string& value) { UNBUILT; }
void UIInviteCodeInput::Accept() { UNBUILT; }
void UIInviteCodeInput::OnCloseClick() { UNBUILT; }
void UIInviteCodeInput::Close() { UNBUILT; }
void UIInviteCodeInput::OnLinkedClick() { UNBUILT; }
void UIInviteCodeInput::Finish() { UNBUILT; }
void UILoadingDisconnected::Show(const std::string& title, const std::string& info, const std::string& closeText,
                                 std::function<void()> closeAction, const std::string& confirmText,
                                 std::function<void()> confirmAction, bool isShowIcon) {
    UNBUILT;
}
void UILoadingIndicator::Show() { UNBUILT; }
void UILoadingIndicator::Hide() { UNBUILT; }
void UILoadingIndicator::OnCreated() { UNBUILT; }
