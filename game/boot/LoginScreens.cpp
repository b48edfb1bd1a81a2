/*
 * Takes the player from the login options to a finished sign-in, with a dialog and a spinner that
 * other screens can use too. A button of UILoadingLogin hands UIInviteCodeInput a login type and a
 * callback; SignIn sends the request and names the method that gets the answer. Success ends in
 * Finish, and a failure shows an error, offers to link the guest account or opens the plate for an
 * invite code. The callback, login type and web3 user set by Open stay in fields, so that a later
 * Accept repeats the same login with the typed code.
 */
#include "game/boot/LoginScreens.h"

#include "engine/files/Settings.h"
#include "engine/platform/SignIn.h"
#include "game/account/UILanguageSelect.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/boot/GameLogic.h"
#include "game/boot/HelloServer.h"
#include "game/boot/Loading.h"
#include "game/boot/SystemController.h"
#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UILoadingLogin, buttons, appleButton, googleButton)
OPERATIONS(UILoadingLogin, PlayAsGuest, LinkGoogle, LinkApple, LinkFacebook, OpenReportBug, OpenLanguages)
FIELDS(UIInviteCodeInput, acceptButton, invalidIndicator, input)
OPERATIONS(UIInviteCodeInput, CheckInput, Accept, OnCloseClick)
FIELDS(UILoadingDisconnected, _title, _info, _icon, _closeButtonText, _acceptButton)
OPERATIONS(UILoadingDisconnected, OnCloseClicked, OnAcceptClicked)
FIELDS(UILoadingIndicator, content, background, logo, innerLine, outerLine, gradient)

using engine::Settings;

static Ptr<AuthenLogic> Account() { return GameLogic::Instance()->AuthenLogic; }
static void ShowError(const std::string& code, const List<Any>& param = {}) {
    HelloServer::Instance->OnShowServerError(code, param);
}

// ---- The login options ---------------------------------------------------------------------------------------------

void UILoadingLogin::OnFirstFrame() {
    buttons->SetActive(true);
    googleButton->SetActive(engine::SignIn::Available(engine::SignInProvider::Google));
    appleButton->SetActive(false);
}

// Listens while the component is enabled; OnDisabled must take off the same method, or the event
// would still call a disabled screen.
void UILoadingLogin::OnEnabled() { UserDataSyncCtrl::SocialLinkCreated.Add(this, &UILoadingLogin::OnLinked); }
void UILoadingLogin::OnDisabled() { UserDataSyncCtrl::SocialLinkCreated.Remove(this, &UILoadingLogin::OnLinked); }
void UILoadingLogin::OnLinked(bool linked) {
    linked ? Settings::SetInt("AUTH_CHOSEN", 2) : Log::Error("Error linking account.");
}

void UILoadingLogin::PlayAsGuest() {
    // The choice is stored by the callback, which Finish runs after the server has accepted. A
    // refused or closed login leaves AUTH_CHOSEN as it was.
    HelloServer::Instance->inviteCodeInput->Open([] { Settings::SetInt("AUTH_CHOSEN", 1); }, LoginType::Guest);
}

void UILoadingLogin::LinkGoogle() { StartRoutine(Link(int(UserDataSyncCtrl::SignInProviderType::Google))); }
void UILoadingLogin::LinkApple() { StartRoutine(Link(int(UserDataSyncCtrl::SignInProviderType::Apple))); }

Routine UILoadingLogin::Link(int provider) {
    auto answer =
        SystemController::UserDataSyncController->LoginWithWeb3(UserDataSyncCtrl::SignInProviderType(provider));
    Json login = co_await answer;
    // No login came back, so the attempt ends here without opening the invite code input, and
    // AUTH_CHOSEN isn't touched.
    if (login.IsNone()) {
        UILoadingIndicator::Hide();
        co_return;
    }
    HelloServer::Instance->inviteCodeInput->Open([] { Settings::SetInt("AUTH_CHOSEN", 2); }, LoginType::Web3Login,
                                                 UserDataSyncCtrl::UserOf(login));
}

void UILoadingLogin::OpenReportBug() { HelloServer::Instance->ToggleReportBug(true); }
void UILoadingLogin::OpenLanguages() { HelloServer::Instance->languageSelect->Open(); }

// ---- The invite code -----------------------------------------------------------------------------------------------

void UIInviteCodeInput::SignIn(LoginType loginType, bool waitForNetwork,
                               void (UIInviteCodeInput::*next)(HandledNetworkResponse&)) {
    // The method given as next has to see to it that the spinner goes away, on failure too.
    // OnGuestFound may leave that to OnLinked.
    UILoadingIndicator::Show();
    Account()->VerifyCode(Trim(input->Text()), loginType, _web3UserInfo, Bound(this, next), waitForNetwork);
}

void UIInviteCodeInput::Open(std::function<void()> onAccept, LoginType loginType,
                             const Shared<engine::SignInUser>& web3UserInfo) {
    // The fields are set before SignIn, which already reads _web3UserInfo. Accept needs _loginType
    // later, when the caller is long gone.
    _onAccept = std::move(onAccept);
    _loginType = loginType;
    _web3UserInfo = web3UserInfo;
    SignIn(loginType, loginType != LoginType::Guest, &UIInviteCodeInput::OnOpened);
}

void UIInviteCodeInput::OnOpened(HandledNetworkResponse& answer) {
    UILoadingIndicator::Hide();
    answer.IsSuccessfull ? Finish() : ShowFailure(answer.errorCode);
}

void UIInviteCodeInput::ShowFailure(const std::string& code) {
    // A login without an account isn't final: the error gets a callback that signs in as guest and
    // links the login to what it finds. For example, GAME_ACCOUNT_NOT_FOUND leads to
    // OnLinkedClick, then OnGuestFound, then OnLinked.
    bool isUnknown = code == "WEB3AUTH_ACCOUNT_NOT_FOUND" || code == "GAME_ACCOUNT_NOT_FOUND";
    if (isUnknown) return ShowError(code, {std::function<void()>([this] { OnLinkedClick(); })});
    if (code != "INVALID_INVITE_CODE") return ShowError(code);
    HelloServer::Instance->ShowPlate(Object());
    // Sets the accept button to fit the text that is in the field now; the argument isn't read.
    CheckInput("");
}

// The login is new to the server: it may belong to the account that plays on this device.
void UIInviteCodeInput::OnLinkedClick() { SignIn(LoginType::Guest, true, &UIInviteCodeInput::OnGuestFound); }

void UIInviteCodeInput::OnGuestFound(HandledNetworkResponse& answer) {
    // The spinner stays on here, since a second request follows and OnLinked hides it. A guest who
    // is linked already can't take another login and gets an error instead.
    if (answer.IsSuccessfull && !Account()->IsLinked)
        return Account()->LinkWeb3Login(_web3UserInfo, Bound(this, &UIInviteCodeInput::OnLinked));
    UILoadingIndicator::Hide();
    // After a failure _loginType still holds the type given to Open, not Guest, so a code typed
    // next goes out with the login first chosen.
    answer.IsSuccessfull ? ShowError("GUEST_ALREADY_LINKED") : ShowFailure(answer.errorCode);
}

void UIInviteCodeInput::OnLinked(HandledNetworkResponse& answer) {
    UILoadingIndicator::Hide();
    answer.IsSuccessfull ? Finish() : ShowError(answer.errorCode);
}

void UIInviteCodeInput::CheckInput(const std::string& value) {
    invalidIndicator->SetActive(false);
    bool isEmpty = input->Text().empty();
    acceptButton->SetInteractionState(!isEmpty, isEmpty ? 0.3f : 1, isEmpty ? Words("empty_input") : "");
}

void UIInviteCodeInput::Accept() {
    // Off until OnAccepted turns it on again, so that a second tap doesn't send the code twice.
    acceptButton->SetInteractionState(false, 0.3f);
    SignIn(_loginType, true, &UIInviteCodeInput::OnAccepted);
}

void UIInviteCodeInput::OnAccepted(HandledNetworkResponse& answer) {
    UILoadingIndicator::Hide();
    acceptButton->SetInteractionState(true, 1);
    if (answer.IsSuccessfull) return Finish();
    // A wrong code leaves the plate open for another try. CheckInput hides the mark again.
    if (answer.errorCode == "INVALID_INVITE_CODE") return invalidIndicator->SetActive(true);
    ShowError(answer.errorCode);
}

void UIInviteCodeInput::Finish() {
    Close();
    if (_onAccept) _onAccept();
    // Set last, so that whoever waits for the flag finds AUTH_CHOSEN stored already.
    Account()->IsFinishedAuthenticate = true;
}

void UIInviteCodeInput::Close() { HelloServer::Instance->ForceClosePopup(); }

void UIInviteCodeInput::OnCloseClick() {
    // Leaves without Finish: the callback isn't run, and the login options come back in place of
    // the loading content.
    Close();
    Loading::instance->loginContent->SetActive(true);
    Loading::instance->loadingContent->SetActive(false);
}

// ---- The dialog ----------------------------------------------------------------------------------------------------

void UILoadingDisconnected::Show(const std::string& title, const std::string& info, const std::string& closeText,
                                 std::function<void()> closeAction, const std::string& confirmText,
                                 std::function<void()> confirmAction, bool isShowIcon) {
    _title->SetText(title);
    _info->SetText(info);
    _closeAction = std::move(closeAction);
    _confirmAction = std::move(confirmAction);
    Object()->SetActive(true);
    _icon->SetActive(isShowIcon);
    _closeButtonText->SetText(closeText);
    // Without a confirm action the dialog is a plain notice with one button, and confirmText is
    // ignored.
    _acceptButton->SetActive(_confirmAction != nullptr);
    if (_confirmAction) _acceptButton->GetBelow<Label>(true)->SetText(confirmText);
}

void UILoadingDisconnected::OnCloseClicked() {
    Object()->SetActive(false);
    // The dialog is hidden first and the action copied, because the action may call Show again:
    // that would replace _closeAction while it runs, and hiding afterwards would close the new
    // dialog.
    if (auto action = _closeAction) action();
}
void UILoadingDisconnected::OnAcceptClicked() {
    Object()->SetActive(false);
    if (auto action = _confirmAction) action();
}

// ---- The spinner ---------------------------------------------------------------------------------------------------

Ref<UILoadingIndicator> UILoadingIndicator::Instance;

void UILoadingIndicator::OnCreated() {
    // The first spinner stays through scene loads, so one that comes with a scene loaded later
    // removes itself.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
}

void UILoadingIndicator::Turn(bool shown) {
    content->SetActive(shown);
    background->SetActive(shown);
    // Cancelled before a start as well: two Shows in a row would otherwise leave two turns on the
    // same line. The lines turn against each other, the inner one at twice the speed, and unscaled
    // time keeps them going while the game's time stands still.
    for (auto& part : {logo, innerLine, outerLine, gradient}) Tweens::Cancel(part);
    if (!shown) return;
    Tweens::Turn(innerLine->Object(), Vector3::Forward, -360, 1).Cycles(-1).Unscaled();
    Tweens::Turn(outerLine->Object(), Vector3::Forward, 360, 2).Cycles(-1).Unscaled();
}
void UILoadingIndicator::Show() {
    if (Instance) Instance->Turn(true);
}
void UILoadingIndicator::Hide() {
    if (Instance) Instance->Turn(false);
}
