/*
 * Signs an account in or links it, keeps what the server tells about it, and runs the reminder to
 * link. Signing in and linking take the same path: the sign-in user becomes a LoginInfo, the
 * request goes out, after a reconnect if need be, and Take copies a successful answer into the
 * fields before the caller hears of it. An answer can also restart the game, and then the caller's
 * callback isn't called. The reminder's routine watches the same IsLinked and ends once it is set.
 */
#include "game/boot/GameLogic.h"

#include "engine/files/Settings.h"
#include "engine/platform/SignIn.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/VersionManager.h"
#include "game/core/hub/Game.h"
#include "game/market/SkinLogic.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/worldentry/worlds/LandNFT.h"

ENUM(RegisterType, COMMUNITY, GLOBAL)

using engine::Settings;

// The members bear the names of their types, so inside the class the plain name means the member;
// the leading :: reaches the type.
GameLogic::GameLogic()
    : AuthenLogic(New<::AuthenLogic>()),
      SkinLogic(New<::SkinLogic>()),
      UserMarketPlaceManager(New<::UserMarketPlaceManager>()) {}

// ---- Signing in ----------------------------------------------------------------------------------------------------

static LoginInfo Describe(const Shared<engine::SignInUser>& user) {
    // Without a user only the device id is filled in, which is enough for a login that has no
    // account elsewhere behind it.
    LoginInfo info;
    info.deviceId = HelloServer::OnGetUserDeviceID();
    if (!user) return info;
    info.idToken = user->token;
    info.oAuthIdToken = user->oauthToken;
    info.email = user->email;
    return info;
}

// Overwrites all of these fields, also with empty values. The wallets aren't among them:
// VerifyCode alone copies those.
void AuthenLogic::Take(const LoginResponse& account) {
    IsLinked = account.linked;
    WalletAddress = account.walletAddress;
    WebGameAccountId = account.gameAccountId;
    LinkedEmail = account.email;
    LinkedProvider = account.provider;
    _landNFT = account.landNFT;
}

void AuthenLogic::VerifyCode(const std::string& code, LoginType loginType,
                             const Shared<engine::SignInUser>& web3UserInfo, ResponseCallback callback,
                             bool waitForNetwork) {
    LoginInfo info = Describe(web3UserInfo);
    info.inviteCode = code;
    info.registerTypeEnum =
        ToText(VersionManager::Instance()->IsGlobalVersion ? RegisterType::GLOBAL : RegisterType::COMMUNITY);
    auto onAnswer = Bound(this, [this, loginType, callback](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) {
            auto account = answer.GetData<LoginResponse>();
            Take(account);
            UserWallets = account.userWallets;
            // Has to follow Take, since it stores the new IsLinked: 2 for a linked account, 1 for
            // one that is signed in but not linked.
            Settings::SetInt("AUTH_CHOSEN", IsLinked ? 2 : 1);
            // Only a Web3Login restarts here. With another login type the callback gets the answer
            // even if restartNeeded is set.
            if (account.restartNeeded && loginType == LoginType::Web3Login)
                return MainSceneHandler::RestartGameStatic();
        }
        if (callback) callback(answer);
    });
    auto send = [info, loginType, onAnswer] {
        Network::HandledRequest()->RequestWeb3Signin(info, loginType, onAnswer);
    };
    // Waits only if the caller wants it and a connector exists that reports a lost connection. In
    // all other cases the request goes out at once.
    if (waitForNetwork && Network::Connector() && Network::Connector()->isDisconnected())
        Network::Connector()->Reconnect(send);
    else
        send();
}

void AuthenLogic::LinkWeb3Login(const Shared<engine::SignInUser>& web3UserInfo, ResponseCallback callback) {
    auto onAnswer = Bound(this, [this, callback](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) {
            auto account = answer.GetData<LoginResponse>();
            Take(account);
            if (account.restartNeeded) return MainSceneHandler::RestartGameStatic();
        }
        // Both are told of failures too, so they have to look at IsSuccessfull. The callback comes
        // first, and the listeners get the same answer object after it.
        if (callback) callback(answer);
        OnLinkFinishedAction.Raise(answer);
    });
    auto send = [info = Describe(web3UserInfo), onAnswer] {
        Network::HandledRequest()->RequestWeb3Link(info, onAnswer);
    };
    if (!Network::Connector() || !Network::Connector()->isDisconnected()) return send();
    // The indicator covers the reconnecting only: it goes once the request has been handed over,
    // not when its answer arrives.
    UILoadingIndicator::Show();
    Network::Connector()->Reconnect([send] {
        send();
        UILoadingIndicator::Hide();
    });
}

void AuthenLogic::EnableTwoFactorAuthen(ResponseCallback callback) {
    Network::HandledRequest()->EnableTwoFactorAuthen(std::move(callback));
}
void AuthenLogic::ConfirmTwoFactorAuth(const std::string& secret, const std::string& code, ResponseCallback callback) {
    Network::HandledRequest()->ConfirmTwoFactorAuth(secret, code, std::move(callback));
}
void AuthenLogic::ValidateTwoFactorAuth(const std::string& code, ResponseCallback callback) {
    Network::HandledRequest()->ValidateTwoFactorAuth(code, std::move(callback));
}

// ---- The reminder to link the account ------------------------------------------------------------------------------

static constexpr const char* ReminderShown = "SHOWED_AUTHENTICATION_REQUIRED";
static constexpr const char* ReminderStart = "START_TIME";

// A reminder already shown ends the matter. Otherwise the stored start is taken up again, so the
// waiting time runs on across launches, and a first launch stores the present moment. A stored
// text that can't be parsed leaves StartTime at 0, and the time then counts as over.
AuthenLogic::AuthenLogic() {
    IsShowedLinkAccountRequired = Settings::Int(ReminderShown) == 1;
    if (IsShowedLinkAccountRequired) return;
    std::string start = Settings::Text(ReminderStart);
    auto date = DateTime::ParseIso(start);
    if (start.empty())
        StartReminder();
    else if (date)
        StartTime = date->UnixMilliseconds();
}

// Stores IsShowedLinkAccountRequired as it stands, so a caller that wants the reminder marked as
// shown has to set the flag first, as RemindToLink does.
void AuthenLogic::StartReminder() {
    DateTime now = Clock::Now();
    StartTime = now.UnixMilliseconds();
    Settings::SetText(ReminderStart, now.Format("s"));
    Settings::SetInt(ReminderShown, IsShowedLinkAccountRequired);
    Settings::Save();  // it comes once, also when the game crashes
}

void AuthenLogic::CheckToRequireLinkAccount() {
    // Stopping the old routine keeps a second call from leaving two of them running; it also
    // begins the minute's wait again.
    reminder_.Stop();
    reminder_ = RemindToLink().Start();
}

Routine AuthenLogic::RemindToLink() {
    constexpr int64_t Minute = 60'000;
    while (!IsLinked && !IsShowedLinkAccountRequired) {
        co_await RealSeconds(60);
        // The limit is in minutes and StartTime in milliseconds: with a limit of 1, a start at
        // 1,000,000 is due from 1,060,000 on.
        bool isTime = Clock::Now().UnixMilliseconds() >= StartTime + LINK_ACCOUNT_REQUIRED_TIME * Minute;
        auto hub = Velmo::Game::Instance;
        bool isFree = hub && Tutorial::IsDone() && hub->PossibleToShowAnythingOnMainSceen();  // else nobody sees it
        bool canLink = engine::SignIn::Available(engine::SignInProvider::Google);
        // IsLinked is asked again because the account may have been linked during the wait, after
        // the loop's own check. If anything is missing, the next try comes a minute later.
        if (IsLinked || !isTime || !isFree || !canLink) continue;
        OnRequireLinkAccount.Raise();
        IsShowedLinkAccountRequired = true;
        StartReminder();
    }
}
