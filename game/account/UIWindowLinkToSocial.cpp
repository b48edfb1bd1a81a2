/*
 * Signs the player in with an outside provider and links the game account to that login. A button
 * calls Link, whose routine waits for the sign-in, closes the window and sends the login to the
 * server; Explain then judges the answer. Only when the account is really linked does the caller's
 * callback run. Other features call AsksFirst, which opens the window for players who still have
 * to link.
 */
#include "game/account/UIWindowLinkToSocial.h"

#include "engine/platform/SignIn.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/boot/GameLogic.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowOverview.h"
#include "game/ui/localization/Words.h"

FIELDS(UILinkToSocialView, BASE(UIView), titleText, subTitleText1, subTitleText2, subTitleText3, instructionText,
       signInWithGoogleButton, signInWithFacebookButton, signInWithAppleButton)
OPERATIONS(UILinkToSocialView, OnGoogle, OnFacebook, OnApple)
FIELDS(UIWindowLinkToSocial, BASE(UIWindow))

using Provider = UserDataSyncCtrl::SignInProviderType;

// ---- The view ------------------------------------------------------------------------------------------------------

void UILinkToSocialView::Initialize(bool isRequired) {
    // The required form has its own title and shows the third subtitle; the voluntary one shows
    // the second subtitle and the instructions instead.
    titleText->SetKey(isRequired ? "link_account_require_title_2" : "link_account_require_title");
    subTitleText2->Object()->SetActive(!isRequired);
    subTitleText3->Object()->SetActive(isRequired);
    instructionText->Object()->SetActive(!isRequired);
}
static void LinkAndGoOn(UIView& view, Provider type) {
    view.controller->As<UIWindowLinkToSocial>()->Link(type, [] {
        // By now Link has closed its own window, so any window still open is another one, and the
        // player is left there.
        if (!GameUI::IsAnyWindowOpen()) GameUI::OpenWindow<UIWindowOverview>();  // else the player goes on there
    });
}
void UILinkToSocialView::OnGoogle() { LinkAndGoOn(*this, Provider::Google); }
void UILinkToSocialView::OnFacebook() { LinkAndGoOn(*this, Provider::Facebook); }
void UILinkToSocialView::OnApple() { LinkAndGoOn(*this, Provider::Apple); }

// ---- The window ----------------------------------------------------------------------------------------------------

UIWindowLinkToSocial::UIWindowLinkToSocial() {
    viewAssetPath = "ui/account/UILinkToSocialView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
void UIWindowLinkToSocial::Initialize(bool isRequired) {
    Open();
    // Comes after Open, because it needs the view instance that belongs to the opened window.
    ViewInstance<UILinkToSocialView>()->Initialize(isRequired);
}
bool UIWindowLinkToSocial::MustLink() {
    // Google sign-in decides for all providers: an unlinked player on a device without it gets
    // false and isn't held up.
    return !GameLogic::Instance()->AuthenLogic->IsLinked && engine::SignIn::Available(engine::SignInProvider::Google);
}
// True means the window was opened and the caller should stop what it was about to do; false means
// it can go on.
bool UIWindowLinkToSocial::AsksFirst() {
    if (!MustLink()) return false;
    GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(true);
    return true;
}
void UIWindowLinkToSocial::Link(Provider type, std::function<void()> linked) {
    StartRoutine(SignInAndLink(type, std::move(linked)));
}
Routine UIWindowLinkToSocial::SignInAndLink(Provider type, std::function<void()> linked) {
    // Shared between the routine and the callback given to the sign-in. When the callback sets it
    // to true, the missing login below isn't reported as an error.
    auto declined = New<bool>(false);
    auto signIn =
        SystemController::UserDataSyncController->LoginWithWeb3(type, [declined](bool no) { *declined = no; });
    Json login;
    // An exception leaves login empty, so a thrown failure and an empty result both end in the
    // branch below.
    try {
        login = co_await signIn;
    } catch (const std::exception& failure) {
        Log::Warning(std::string("Signing in failed: ") + failure.what());
    }
    if (login.IsNone()) {
        UILoadingIndicator::Hide();
        if (!*declined) SystemMessages::AddWarningMessage(Words("sign_in_error", ToText(type)));
        co_return;
    }
    Close();
    auto explain = [linked](HandledNetworkResponse& answer) {
        // The callback is optional, and calling an empty std::function would throw.
        if (Explain(answer) && linked) linked();
    };
    GameLogic::Instance()->AuthenLogic->LinkWeb3Login(UserDataSyncCtrl::UserOf(login), Bound(this, explain));
}

// Whether the account is linked now. Otherwise the player learns why not.
bool UIWindowLinkToSocial::Explain(HandledNetworkResponse& answer) {
    // Hidden before the answer is examined, so the indicator goes away whatever the outcome.
    UILoadingIndicator::Hide();
    std::string text = Words("error_link_account", answer.errorCode);
    if (answer.IsSuccessfull) {
        auto account = answer.GetData<LoginResponse>();
        // A successful request doesn't yet mean a linked account. If the flag is false, the text
        // is replaced by one naming the existing user and its level, with default values when the
        // answer names none.
        if (account.linked) return true;
        auto other = account.existingUser ? *account.existingUser : ExistingUser();
        text = Words("error_link_exist_account", other.name, other.hqLevel);
    }
    GameUI::GetWindow<UIWindowInfoPopup>()->Initialize(Words("warning_link_account"), text);
    return false;
}
