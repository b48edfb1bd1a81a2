/*
 * Signs the player in through an outside provider and a wallet, and links or unlinks such
 * accounts. LoginWithWeb3 starts LogIn, which asks for consent, gets a provider's token, hands it
 * to the wallet login and completes a Result that the caller already holds. Linking is separate:
 * OnSocialLinkResponse records the provider or offers an existing game account, and accepting that
 * offer leads to OnSocialUseLinkResponse. Both report through SocialLinkCreated, except when the
 * game restarts. Unlinking asks the player first and keeps the chosen provider in _providerId
 * until the answer.
 */
#include "game/account/UserDataSyncCtrl.h"

#include "base/Digest.h"
#include "engine/platform/SignIn.h"
#include "game/account/Analytics.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"

using engine::SignIn;
using engine::SignInOutcome;
using engine::SignInProvider;

ENUM(AuthConfig::Web3Network, Main, Test, Cyan, Aqua, SapphireDevelopment, SapphireMain)
ENUM(UserDataSyncCtrl_SignInProviderType, Google, Facebook, Email, Apple)
FIELDS(AuthConfig, BASE(DataAsset), googleSignInWebClientIdDev, googleSignInIOSClientIdDev, web3LoginClientIdDev,
       web3LoginVerifierDev, networkDev, googleSignInWebClientIdProd, googleSignInIOSClientIdProd,
       web3LoginClientIdProd, web3LoginVerifierProd, networkProd, useProduction)
FIELDS(Web3LoginCtrl, authConfig)
OPERATIONS(Web3LoginCtrl, login, logout)
FIELDS(UserDataSyncCtrl, _providerId, FbPayload, AsPayload, GpPayload, web3LoginCtrl, authConfig, statusText)
OPERATIONS(UserDataSyncCtrl, UnlinkProviderById, SetStatusText)
FIELDS(UserDataSyncCtrl::Provider, key, id, name, email, crossplay_id)
FIELDS(UserDataSyncCtrl::ExistingUser, name, hqLevel)
FIELDS(UserDataSyncCtrl::SocialDataRoot, linked, existingUser, provider, nextEndpoint, restartNeeded)

Lasting<Event<bool>> UserDataSyncCtrl::SocialLinkCreated;

// ---- The wallet login ----------------------------------------------------------------------------------------------

static Routine LogInToWallet(Ref<Web3LoginCtrl> wallet, std::string token, Result<Json> user) {
    // An outcome other than success still completes the result, with none, so that whoever waits
    // for it is released.
    auto answer = co_await SignIn::Start(SignInProvider::Web3, token);
    if (answer.outcome == SignInOutcome::Success)
        user.Complete(Json::Object("email", answer.user.email, "name", answer.user.name, "idToken", answer.user.token,
                                   "oAuthIdToken", answer.user.oauthToken));
    else
        user.Complete();
    // The component can be gone once the login returns, so it is tested before its stored result
    // is dropped.
    if (wallet) wallet->loginCompletionTask.reset();
}

Result<Json> Web3LoginCtrl::LoginAsync(const std::string& token) {
    Result<Json> user;
    // Stored before login(), which dereferences it; the routine completes that copy, and the
    // caller sees it through the returned one.
    loginCompletionTask = user;
    login(token);
    return user;
}
void Web3LoginCtrl::login(const std::string& token) { StartRoutine(LogInToWallet(this, token, *loginCompletionTask)); }
void Web3LoginCtrl::logout() { SignIn::SignOut(SignInProvider::Web3); }

static int Nibble(char digit) {
    // Without the cast a negative char would be undefined behaviour in isxdigit.
    if (!std::isxdigit(uint8_t(digit))) throw Error("not a key in hex");
    // Or-ing with 32 turns upper case into lower: 'B' is 66 and becomes 98, and 98 - 97 + 10 gives
    // 11.
    return digit <= '9' ? digit - '0' : (digit | 32) - 'a' + 10;
}
std::string Web3LoginCtrl::GetWalletAddressFromPrivateKey(const std::string& privateKeyHex) {
    if (privateKeyHex.empty()) return "";
    std::string_view hex = privateKeyHex;
    if (hex.starts_with("0x")) hex.remove_prefix(2);
    std::string key;
    // Two digits make one byte: "0x1f" loses its prefix, then 1 * 16 + 15 gives 31. A character
    // outside hex throws from Nibble.
    for (size_t i = 0; i + 1 < hex.size(); i += 2) key += char(Nibble(hex[i]) * 16 + Nibble(hex[i + 1]));
    return WalletAddress(WalletPublicKey(key));
}

// ---- Signing in ----------------------------------------------------------------------------------------------------

void UserDataSyncCtrl::OnCreated() {
    Component::OnCreated();
    web3LoginCtrl = Object()->Need<Web3LoginCtrl>();
}
// Each restart makes another one, which is gone before its first frame: the service counts everything once.
void UserDataSyncCtrl::OnFirstFrame() {
    Component::OnFirstFrame();
    AnalyticsManager::Instance()->AddMoreAnalytics(New<AppServiceAnalytics>());
}

void UserDataSyncCtrl::SetStatusText(const std::string& status) {
    if (statusText) statusText->SetText(status);
}

// The token of a provider's user; empty when nobody signed in.
static Routine Ask(SignInProvider provider, Result<std::string> token) {
    SignIn::SignOut(provider);
    auto answer = co_await SignIn::Start(provider);
    // An outcome other than success becomes an empty token, which makes LogIn skip the wallet.
    token.Complete(answer.outcome == SignInOutcome::Success ? answer.user.token : "");
}
static Result<std::string> TokenOf(UserDataSyncCtrl& signIn, SignInProvider provider) {
    // Returned at once and completed later by Ask, which runs as a routine of the component and
    // holds a copy of the same result.
    Result<std::string> token;
    signIn.StartRoutine(Ask(provider, token));
    return token;
}
Result<std::string> UserDataSyncCtrl::AuthWithFB() { return TokenOf(*this, SignInProvider::Facebook); }
Result<std::string> UserDataSyncCtrl::LoginWithGGAsync() { return TokenOf(*this, SignInProvider::Google); }
Result<std::string> UserDataSyncCtrl::AuthWithASAsync() { return Result<std::string>::Done(""); }

// The device's sign-in gives tokens that the wallet takes as they are.
Result<std::string> UserDataSyncCtrl::AuthWithAuthServiceAsync(SignInProviderType authType, const std::string& token,
                                                               const std::string&) {
    return Result<std::string>::Done(authType == SignInProviderType::Email ? "" : token);
}

static Result<bool> AskToLeaveForTheBrowser() {
    // The first callback answers false and the second true; LogIn takes false as declined.
    Result<bool> answer;
    HelloServer::Instance->OnShowConfirmPopup(
        Words("note_title"), Words("web_redirect"), [answer] { answer.Complete(false); },
        [answer] { answer.Complete(true); });
    return answer;
}

// The browser is in front for a while, so a lost connection is no surprise.
static void AwayFromTheGame(bool away) {
    // Calls come in pairs, true and then false: a missing second one would leave the indicator up
    // and disconnects still expected.
    away ? UILoadingIndicator::Show() : UILoadingIndicator::Hide();
    if (auto connector = Network::Connector()) connector->OnSocialLoginDisconnectExpected(away);
}

static Routine LogIn(Ref<UserDataSyncCtrl> signIn, UserDataSyncCtrl::SignInProviderType type,
                     std::function<void(bool)> declined, Result<Json> user) {
    using Type = UserDataSyncCtrl::SignInProviderType;
    auto leave = AskToLeaveForTheBrowser();
    if (!co_await leave) {
        if (declined) declined(true);
        user.Complete();
        co_return;
    }
    AwayFromTheGame(true);
    Json answer;
    std::exception_ptr failure;
    // A throw must not skip AwayFromTheGame(false) below, so it is caught here and handed to the
    // waiting caller at the end.
    try {
        auto provider = type == Type::Google     ? signIn->LoginWithGGAsync()
                        : type == Type::Facebook ? signIn->AuthWithFB()
                                                 : signIn->AuthWithASAsync();
        std::string token = co_await provider;
        auto checked = signIn->AuthWithAuthServiceAsync(type, token, "");
        token = co_await checked;
        if (!token.empty()) {
            if (auto window = GameUI::GetWindow<UIWindowLinkToSocial>()) window->Close();
            UILoadingIndicator::Hide();
            auto wallet = signIn->web3LoginCtrl->LoginAsync(token);
            answer = co_await wallet;
            HelloServer::Instance->ForceClosePopup();
            auto google = SignIn::Current(SignInProvider::Google);
            // The wallet's email is replaced by the Google one, or by an empty text for other
            // providers. A login that did not succeed has no object to write into.
            if (answer.IsObject()) answer.Set("email", type == Type::Google && google ? google->email : "");
        }
    } catch (...) {
        failure = std::current_exception();
    }
    AwayFromTheGame(false);
    auto connector = Network::Connector();
    if (!answer.IsObject() && connector && connector->isDisconnected()) connector->Reconnect();  // else nobody would
    failure ? user.Fail(failure) : user.Complete(answer);
}

Result<Json> UserDataSyncCtrl::LoginWithWeb3(SignInProviderType authType, std::function<void(bool)> cb) {
    Result<Json> user;
    StartRoutine(LogIn(this, authType, std::move(cb), user));
    return user;
}

Shared<engine::SignInUser> UserDataSyncCtrl::UserOf(const Json& login) {
    auto user = New<engine::SignInUser>();
    // These keys are the ones LogInToWallet writes and have to change together with it.
    user->token = login["idToken"].Text();
    user->oauthToken = login["oAuthIdToken"].Text();
    user->email = login["email"].Text();
    return user;
}

// ---- Linked accounts -----------------------------------------------------------------------------------------------

static void Unlink(UserDataSyncCtrl& accounts, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    // UnlinkProviderById stored this before asking the player. It is compared with a provider's
    // key, not with its id field.
    const std::string& id = accounts._providerId;
    Player::Current()->providers.RemoveAll([&](auto& provider) { return provider->key == id; });
    // Facebook's session on the device is ended too; those of other providers are not touched
    // here.
    if (id == "facebook") SignIn::SignOut(SignInProvider::Facebook);
    GameUI::CloseAllWindows();
    SystemMessages::AddMessage(Words("social_unlink_with", id));
}

void UserDataSyncCtrl::UnlinkProviderById(const std::string& id) {
    // Kept in the component because both the confirmation and the server's answer read it later.
    _providerId = id;
    std::string name = Words(id);
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("unlink_account"), Words("do_you_want_unlink", name),
        Bound(this,
              [this](bool yes) {
                  if (!yes) return;
                  Network::HandledRequest()->RequestUnlinkProvider(
                      _providerId, Bound(this, [this](HandledNetworkResponse& answer) { Unlink(*this, answer); }));
              }),
        ValidationType::UnlinkAccount, 0, false, ValidationFontStyle::RajdhaniBold, true);
}

static void Link(const Shared<UserDataSyncCtrl::Provider>& provider) {
    Player::Current()->providers.Add(provider);
    // Where no game is running, recording the provider is enough; the windows and the message
    // belong to the running game.
    if (!Velmo::Game::Instance) return;
    GameUI::CloseAllWindows();
    SystemMessages::AddMessage(Words("social_link_with", provider->name));
}

// Another game account owns the login: the player may go on with that one.
static void OfferExisting(UserDataSyncCtrl& accounts, const UserDataSyncCtrl::SocialDataRoot& data) {
    // Picks the stored payload that belongs to the provider. A missing or unknown provider gives
    // none, which is sent as an empty text.
    Json payload = !data.provider                          ? Json()
                   : data.provider->key == "apple_sign_in" ? accounts.AsPayload
                   : data.provider->key == "google"        ? accounts.GpPayload
                   : data.provider->key == "facebook"      ? accounts.FbPayload
                                                           : Json();
    // Endpoint and payload are copied, since data is a local of OnSocialLinkResponse and is gone
    // when the player answers.
    auto use = [&accounts, endpoint = data.nextEndpoint, payload](bool yes) {
        if (yes)
            Network::HandledRequest()->RequestSocialLink(endpoint, payload.IsNone() ? "" : payload.Write(),
                                                         Bound(&accounts, &UserDataSyncCtrl::OnSocialUseLinkResponse));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("social_linking_title"),
        Words("social_linking_info", data.existingUser->name, data.existingUser->hqLevel), Bound(&accounts, use));
}

void UserDataSyncCtrl::OnSocialLinkResponse(HandledNetworkResponse& response) {
    if (response.IsSuccessfull) {
        auto data = response.GetData<SocialDataRoot>();
        if (data.existingUser) OfferExisting(*this, data);
        if (data.linked) Link(data.provider);
    }
    // Raised on failure too. An offer to use an existing account already counts as success here,
    // and accepting it can raise the event a second time.
    SocialLinkCreated.Raise(response.IsSuccessfull);
}

void UserDataSyncCtrl::OnSocialUseLinkResponse(HandledNetworkResponse& response) {
    if (response.IsSuccessfull) {
        auto data = response.GetData<SocialDataRoot>();
        // The restart comes before the event, so listeners hear nothing in this case.
        if (data.restartNeeded) return MainSceneHandler::RestartGameStatic();
        Player::Current()->providers.Add(data.provider);
    }
    SocialLinkCreated.Raise(response.IsSuccessfull);
}
