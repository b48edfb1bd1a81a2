/*
 * Runs the account part of the settings page: it shows the player, the linked login, the promo
 * code and the supported creator, and passes presses on to windows or the server. The first frame
 * fills in everything; enabling subscribes to changes of language and login and starts watching
 * the creator's code, and disabling undoes both. The page keeps no copy of the state. Its Show
 * methods read the player and the login afresh, so a callback has only to change the data and then
 * call them.
 */
#include "game/account/UIGeneralSettingsOverview.h"

#include "engine/files/Settings.h"
#include "engine/platform/Clipboard.h"
#include "game/account/UIWindowCountryPicker.h"
#include "game/account/UIWindowLanguages.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/account/UIWindowUserName_2.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/boot/GameLogic.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/UIWindowCreatorCode.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(SocialLinkingItem, settingsItem, linkedIndicator, linkButton, linkedEmail, unlinkButton)
FIELDS(UIGeneralSettingsOverview, id, walletAddress, walletAddressCopyButton, language, vaultId, vaultRow,
       connectedEmail, socialLinkingButton, objAppliedCodeHolder, txtAppliedCode, txtSupportCode, txtHasExpiredCode,
       btnEnterCode, btnStopCode, btnRenewCode, country, promoRow, enterPromo, promoCode)
OPERATIONS(UIGeneralSettingsOverview, CopyUserId, CopyVaultId, CopyWalletAddress, ChangeLanguage, LinkToSocial,
           LinkGoogle, LinkFacebook, LinkApple, UnlinkApple, UnlinkFacebook, UnlinkGoogle, Setup2FA,
           OnBtnEnterCodeClicked, OnBtnStopCodeClicked, OnEnterPromoCode, Logout, SetSocialLinkState,
           OnSocialLinkCreated)

using Provider = UserDataSyncCtrl::SignInProviderType;

static Ptr<AuthenLogic> Account() { return GameLogic::Instance()->AuthenLogic; }
static std::string OrNone(const std::string& text) { return text.empty() ? "N/A" : text; }

// Id and vault are set here once, since nothing on this page changes them. The vault's row stands
// only for an account that has a web id.
void UIGeneralSettingsOverview::OnFirstFrame() {
    id->SetText(Player::Current()->id);
    GameUtility::SafeActive(vaultRow, !Account()->WebGameAccountId.empty());
    GameUtility::SafeText(vaultId, Account()->WebGameAccountId);
    country->Show(CountryArrays::Own());
    // A pick is kept in three places and not in one form: for "LV" the player's data gets "T_LV",
    // while CountryArrays and the server get the bare "LV". The page doesn't wait for an answer.
    country->OnPicked = [](const std::string& iso) {
        CountryArrays::Choose(iso);
        Player::Current()->country = "T_" + iso;
        Network::Connector()->Send("SetCountry", Json::Object("key", iso).Write());
    };
    SetSocialLinkState();
    ShowCreatorCode();
    ShowPromoCode();
}
void UIGeneralSettingsOverview::ShowLanguage() { language->SetKey("lang_" + LocalizationManager::CurrentLanguage()); }
// The country's name and the line about the login were put together as finished text in the old
// language, so they must be built again.
void UIGeneralSettingsOverview::ShowInNewLanguage() {
    ShowLanguage();
    country->Show(CountryArrays::Own());
    SetSocialLinkState();
}
// May run many times, unlike the first frame. If the creator's code ran out while the page was
// hidden, the routine started here finds that at its first look and redraws the buttons.
void UIGeneralSettingsOverview::OnEnabled() {
    ShowLanguage();
    LocalizationManager::OnLanguageChanged.Add(this, &UIGeneralSettingsOverview::ShowInNewLanguage);
    Account()->OnLinkFinishedAction.Add(this, &UIGeneralSettingsOverview::OnSocialLinkFinished);
    StartValidateExpiredCodeRoutine();
}
// Must take back just what OnEnabled added, with the same object and method. Otherwise the events
// would still reach a hidden page, and enabling it again would add a second subscription.
void UIGeneralSettingsOverview::OnDisabled() {
    LocalizationManager::OnLanguageChanged.Remove(this, &UIGeneralSettingsOverview::ShowInNewLanguage);
    Account()->OnLinkFinishedAction.Remove(this, &UIGeneralSettingsOverview::OnSocialLinkFinished);
    _validateExpiredCodeRoutine.Stop();
}

// ---- The player ----------------------------------------------------------------------------------------------------

static void Copy(Label& label) {
    // Takes the text from the label, so the player gets exactly what is on the screen. For a
    // missing wallet that would be "N/A", which is why SetSocialLinkState disables that button.
    engine::Clipboard::SetText(label.Text());
    SystemMessages::AddMessage(Words("info_copied_to_clipboard"));
}
void UIGeneralSettingsOverview::CopyUserId() { Copy(*id); }
void UIGeneralSettingsOverview::CopyVaultId() { Copy(*vaultId); }
void UIGeneralSettingsOverview::CopyWalletAddress() { Copy(*walletAddress); }
void UIGeneralSettingsOverview::ChangeLanguage() { GameUI::OpenWindow<UIWindowLanguages>(); }

// The next start shows the login options again.
static void LeaveAccount() {
    UILoadingIndicator::Show();
    engine::Settings::Delete("AUTH_CHOSEN");
    Account()->IsFinishedAuthenticate = false;
    GameUI::CloseAllWindows();
    // There may be no connector. If there is one, it is disconnected before the restart, so the
    // old account's connection doesn't reach into the new start.
    if (auto connector = Network::Connector()) connector->OnSimpleDisconect();
    MainSceneHandler::RestartGameStatic();
}
// The server is asked first, and only its success makes the device leave the account. On a failure
// the player sees the error and stays logged in with everything as it was.
void UIGeneralSettingsOverview::Logout() {
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "logout", "cancel", Words("question", Words("logout")), Words("logout_info"),
        [](bool yes) {
            if (!yes) return;
            Json device = Json::Object("deviceId", HelloServer::OnGetUserDeviceID());
            // Captures nothing of the page, so it can run even if the page has gone before the
            // answer comes.
            auto leave = [](auto& answer) { answer.IsSuccessfull ? LeaveAccount() : answer.ShowErrorMessage(); };
            Network::Ask("Logout", device, Free(leave));
        },
        ValidationType::ValidationRedButton);
}

// ---- The login it is linked to -------------------------------------------------------------------------------------

void UIGeneralSettingsOverview::SetSocialLinkState() {
    bool isLinked = Account()->IsLinked;
    auto& link = *socialLinkingButton;
    // An empty text hides the whole object, so the callers below express "not linked" by passing
    // "".
    auto show = [](Ptr<SceneObject> object, const std::string& text) {
        object->SetActive(!text.empty());
        object->GetBelow<Label>(true)->SetText(text);
    };
    link.linkButton->SetActive(!isLinked);
    // Builds a key from the provider's name: "Google" gives "google_account". It is a function so
    // that it runs only when there is a link; without a provider the key would be just "_account".
    auto provider = [] { return Words(ToLower(Account()->LinkedProvider) + "_account"); };
    show(link.linkedIndicator, isLinked ? Beside(Words("linked_with"), provider()) : "");
    // A link without an email shows "N/A". An empty text would hide the line as if nothing were
    // linked.
    show(link.linkedEmail, isLinked ? OrNone(Account()->LinkedEmail) : "");

    bool hasWallet = !Account()->WalletAddress.empty();
    walletAddress->SetText(OrNone(Account()->WalletAddress));
    walletAddressCopyButton->SetIsInteractable(hasWallet);
    walletAddressCopyButton->SetStyle(hasWallet ? ButtonStyle_Type::BlueLight : ButtonStyle_Type::Gray);
}
// Whoever asked for the link tells the player when it failed.
void UIGeneralSettingsOverview::OnSocialLinkFinished(HandledNetworkResponse& response) {
    OnSocialLinkCreated(response.IsSuccessfull);
}
// A failed link changes nothing here, as what the page shows still holds.
void UIGeneralSettingsOverview::OnSocialLinkCreated(bool success) {
    if (success) SetSocialLinkState();
}
void UIGeneralSettingsOverview::LinkToSocial() { GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(false); }
// Google and Facebook are linked through the window's own Link, Apple directly through the sync
// controller. A finished link comes back through OnLinkFinishedAction, which redraws the page.
void UIGeneralSettingsOverview::LinkGoogle() { GameUI::GetWindow<UIWindowLinkToSocial>()->Link(Provider::Google); }
void UIGeneralSettingsOverview::LinkFacebook() { GameUI::GetWindow<UIWindowLinkToSocial>()->Link(Provider::Facebook); }
void UIGeneralSettingsOverview::LinkApple() { SystemController::UserDataSyncController->AuthWithAS(); }
void UIGeneralSettingsOverview::UnlinkApple() {
    SystemController::UserDataSyncController->UnlinkProviderById("apple_sign_in");
}
void UIGeneralSettingsOverview::UnlinkFacebook() {
    SystemController::UserDataSyncController->UnlinkProviderById("facebook");
}
void UIGeneralSettingsOverview::UnlinkGoogle() { SystemMessages::AddMessage("todo"); }
void UIGeneralSettingsOverview::Setup2FA() { SystemMessages::AddMessage("todo"); }

// ---- The code that brought a new player here -----------------------------------------------------------------------

void UIGeneralSettingsOverview::ShowPromoCode() {
    const std::string& code = Player::Current()->referral;
    bool isNew = Player::Current()->usernameChanges < UIUsernameView::FREE_CHANGE;
    promoRow->SetActive(isNew || !code.empty());
    enterPromo->SetActive(code.empty());
    promoCode->Object()->SetActive(!code.empty());
    promoCode->SetText(code);
}
// Borrows the window for changing the name and turns it into one for the code alone. codeTaken is
// set before the window opens, so the row is redrawn as soon as a code is accepted.
void UIGeneralSettingsOverview::OnEnterPromoCode() {
    auto window = GameUI::GetWindow<UIWindowUserName_2>();
    window->codeTaken = Bound(this, &UIGeneralSettingsOverview::ShowPromoCode);
    window->Open();
    auto view = window->ViewInstance<UIUsername2View>();
    view->titleTextUsername->SetKey("promo_code");
    // Hiding the field isn't enough, because a name left in it could be sent along with the code.
    // With an empty field the player's name stays as it is.
    view->nameInput->SetText("");  // only the code is asked for
    GameUtility::SafeActive(view->nameInput, false);
    GameUtility::SafeActive(view->ButtonPromotion, false);
    view->FocusCode();
}

// ---- The creator whom the player supports --------------------------------------------------------------------------

void UIGeneralSettingsOverview::ShowCreatorCode() {
    auto& code = *Player::Current()->creatorCode;
    SetCreatorCodeState(code.IsAppliedCode(), code.IsExpiredCode(), code.code);
}
// Chooses one of three states. Without a code only the button for entering one shows, whatever
// isExpiredCode says. A running code shows the button for stopping, an expired one the button for
// renewing, and in both cases the code itself stays visible.
void UIGeneralSettingsOverview::SetCreatorCodeState(bool isAppliedCode, bool isExpiredCode,
                                                    const std::string& strCode) {
    bool supports = isAppliedCode && !isExpiredCode, hasExpired = isAppliedCode && isExpiredCode;
    GameUtility::SafeActive(txtSupportCode, supports);
    GameUtility::SafeActive(btnStopCode, supports);
    GameUtility::SafeActive(txtHasExpiredCode, hasExpired);
    GameUtility::SafeActive(btnRenewCode, hasExpired);
    GameUtility::SafeActive(btnEnterCode, !isAppliedCode);
    GameUtility::SafeActive(objAppliedCodeHolder, isAppliedCode);
    GameUtility::SafeText(txtAppliedCode, isAppliedCode ? strCode : "");
}
// Stops the old routine first, so that two never watch at once. Without an applied code none is
// started.
void UIGeneralSettingsOverview::StartValidateExpiredCodeRoutine() {
    _validateExpiredCodeRoutine.Stop();
    auto& code = Player::Current()->creatorCode;
    if (code && code->IsAppliedCode()) _validateExpiredCodeRoutine = StartRoutine(ValidateExpiredCode());
}
// Reads the player's code again in each frame, so it follows one that has been replaced. It ends
// after the first expiry; a renewed code needs a new start.
Routine UIGeneralSettingsOverview::ValidateExpiredCode() {
    while (!Player::Current()->creatorCode->IsExpiredCode()) co_await NextFrame();
    ShowCreatorCode();
}

void UIGeneralSettingsOverview::OnBtnEnterCodeClicked() {
    // The routine is started again as well as the page redrawn: it may have ended with the old
    // code, or never have run if there was none. The callbacks' arguments aren't needed, since the
    // player's data already tells the result.
    auto show = [this] {
        ShowCreatorCode();
        StartValidateExpiredCodeRoutine();
    };
    // However the player leaves it.
    GameUI::GetWindow<UIWindowCreatorCode>()->Initialize(Bound(this, [show](bool, bool, std::string) { show(); }),
                                                         Bound(this, show));
}
void UIGeneralSettingsOverview::OnBtnStopCodeClicked() {
    // The answer may come after the page has gone. The player's data is therefore changed before
    // the page is checked, and only the redrawing depends on it.
    auto stopped = [settings = Ref(this)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // A new, empty object and not null, because ShowCreatorCode dereferences it.
        Player::Current()->creatorCode = New<CreatorCode>();
        if (!settings) return;
        settings->ShowCreatorCode();
        // Without this the routine would go on looking at the empty code in every frame.
        settings->_validateExpiredCodeRoutine.Stop();
    };
    auto stop = [stopped](bool yes) {
        if (yes) Network::HandledRequest()->RequestRemoveCreatorCode(Free(stopped));
    };
    // The code named in the question comes from the label. The button shows only while a code is
    // applied, so the label isn't empty then.
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("stop_creator_code_title"), Words("stop_creator_code_desc", txtAppliedCode->Text()),
        Bound(this, stop), ValidationType::ValidationBlueButton, 0, false, ValidationFontStyle::RajdhaniMedium, true);
}
