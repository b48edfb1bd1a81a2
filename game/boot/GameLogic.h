#pragma once
#include "game/core/generic/Singleton.h"
#include "game/net/Packets.h"

class SkinLogic;
class UserMarketPlaceManager;
namespace engine {
struct SignInUser;
}

enum class RegisterType { COMMUNITY = 0, GLOBAL = 1 };

// Signs the account in, links it to a login elsewhere, and reminds the player once to do so.
class AuthenLogic : public Referable {
public:
    static constexpr int LINK_ACCOUNT_REQUIRED_TIME = 1;  // minutes

    bool IsFinishedAuthenticate = false;
    bool IsLinked = false;
    std::string LinkedEmail;
    std::string LinkedProvider;
    std::string WalletAddress;
    List<std::string> UserWallets;
    std::string WebGameAccountId;
    int64_t StartTime = 0;  // milliseconds of local time; when the time until the reminder began
    Shared<LandNFT> _landNFT;
    bool IsShowedLinkAccountRequired = false;
    Event<> OnRequireLinkAccount;
    Event<HandledNetworkResponse&> OnLinkFinishedAction;

    AuthenLogic();
    const Shared<LandNFT>& landNFT() const { return _landNFT; }
    void VerifyCode(const std::string& code, LoginType loginType, const Shared<engine::SignInUser>& web3UserInfo,
                    ResponseCallback callback, bool waitForNetwork);
    void LinkWeb3Login(const Shared<engine::SignInUser>& web3UserInfo, ResponseCallback callback);
    void EnableTwoFactorAuthen(ResponseCallback callback);
    void ConfirmTwoFactorAuth(const std::string& secret, const std::string& code, ResponseCallback callback);
    void ValidateTwoFactorAuth(const std::string& code, ResponseCallback callback);
    void CheckToRequireLinkAccount();

private:
    void Take(const LoginResponse& account);
    void StartReminder();
    Routine RemindToLink();
    Routine reminder_;
};

// What belongs to the account and outlives a restart.
class GameLogic : public Singleton<GameLogic> {
public:
    Shared<::AuthenLogic> AuthenLogic;
    Shared<::SkinLogic> SkinLogic;
    Shared<::UserMarketPlaceManager> UserMarketPlaceManager;

    GameLogic();
};
