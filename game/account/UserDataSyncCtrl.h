/*
 * Declares the sign-in settings, the wallet login and the component that joins them with account
 * linking. UserDataSyncCtrl passes a provider's token to Web3LoginCtrl and gives the user back as
 * Json. The nested data types carry the server's answer about a link, and Provider is also what
 * the player's list of linked accounts holds.
 */
#pragma once
#include "game/net/Packets.h"

namespace engine {
// Declared by name alone, which is enough for the return type of UserOf.
struct SignInUser;
}

// The addresses and ids of the sign-in services. Everybody reads the production set.
class AuthConfig : public DataAsset {
public:
    enum class Web3Network { Main = 0, Test = 1, Cyan = 2, Aqua = 3, SapphireDevelopment = 4, SapphireMain = 5 };

    std::string googleSignInWebClientIdDev, googleSignInIOSClientIdDev, web3LoginClientIdDev, web3LoginVerifierDev;
    Web3Network networkDev = Web3Network::Test;
    std::string googleSignInWebClientIdProd, googleSignInIOSClientIdProd, web3LoginClientIdProd, web3LoginVerifierProd;
    Web3Network networkProd = Web3Network::Main;
    bool useProduction = false;
    std::string deepLinkUrl = "velmo://auth";

    Web3Network network() const { return networkProd; }
    const std::string& GoogleSignInWebClientId() const { return googleSignInWebClientIdProd; }
    const std::string& GoogleSignInIOSClientId() const { return googleSignInIOSClientIdProd; }
    const std::string& Web3LoginClientId() const { return web3LoginClientIdProd; }
    const std::string& Web3LoginVerifier() const { return web3LoginVerifierProd; }
};

// The wallet login, by way of the browser.
class Web3LoginCtrl : public Component {
public:
    Ref<AuthConfig> authConfig;
    // Set from LoginAsync until the routine behind it has finished; login() must not be called
    // while it is empty.
    std::optional<Result<Json>> loginCompletionTask;

    Result<Json> LoginAsync(const std::string& token);  // the user, or none
    void login(const std::string& token);
    void logout();
    static std::string GetWalletAddressFromPrivateKey(const std::string& privateKeyHex);
};

struct UserDataSyncCtrl_Provider {
    // key tells which service this is, such as "google", and is what unlinking compares.
    std::string key, id, name, email, crossplay_id;
};

enum class UserDataSyncCtrl_SignInProviderType { Google = 0, Facebook = 1, Email = 2, Apple = 3 };

// Signs the player in with other services, and links and unlinks their accounts.
class UserDataSyncCtrl : public Component {
public:
    using SignInProviderType = UserDataSyncCtrl_SignInProviderType;
    using Provider = UserDataSyncCtrl_Provider;
    struct ExistingUser {
        std::string name;
        int hqLevel = 0;
    };
    // linked and existingUser are read independently: the first records provider, the second leads
    // to an offer to go on with that account.
    struct SocialDataRoot {
        bool linked = false;
        Shared<ExistingUser> existingUser;
        Shared<Provider> provider;
        // Where the request goes if the player accepts the existing account.
        std::string nextEndpoint;
        bool restartNeeded = false;
    };

    // Raised with true for a successful answer to a link request and with false for a failed one.
    static Lasting<Event<bool>> SocialLinkCreated;

    std::string _providerId;
    // They belong to "facebook", "apple_sign_in" and "google", in this order. The matching one
    // must be filled before a link answer arrives, as OfferExisting copies it for the follow-up
    // request.
    Json FbPayload, AsPayload, GpPayload;
    Ref<Web3LoginCtrl> web3LoginCtrl;
    Ref<AuthConfig> authConfig;
    Ref<TextInput> statusText;

    // Email, tokens and name of the user, or none. `cb` is told when the player declined.
    Result<Json> LoginWithWeb3(SignInProviderType authType, std::function<void(bool)> cb = {});
    static Shared<engine::SignInUser> UserOf(const Json& login);  // its answer, for the game's server
    Result<std::string> AuthWithFB();
    Result<std::string> LoginWithGGAsync();
    void AuthWithAS() {}
    Result<std::string> AuthWithASAsync();
    Result<std::string> AuthWithAuthServiceAsync(SignInProviderType authType, const std::string& token,
                                                 const std::string& nonce);
    void UnlinkProviderById(const std::string& id);
    void OnSocialLinkResponse(HandledNetworkResponse& response);
    void OnSocialUseLinkResponse(HandledNetworkResponse& response);
    void SetStatusText(const std::string& status);
    void OnCreated() override;
    void OnFirstFrame() override;
};
