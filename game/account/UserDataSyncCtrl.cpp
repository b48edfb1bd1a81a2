#include "game/account/UserDataSyncCtrl.h"

ENUM(AuthConfig::Web3Network, Main, Test, Cyan, Aqua, SapphireDevelopment, SapphireMain)
ENUM(UserDataSyncCtrl::SignInProviderType, Google, Facebook, Email, Apple)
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

Result<Json> Web3LoginCtrl::LoginAsync(const std::string& token) { return UNBUILT; }
void Web3LoginCtrl::login(const std::string& token) { UNBUILT; }
void Web3LoginCtrl::logout() { UNBUILT; }
std::string Web3LoginCtrl::GetWalletAddressFromPrivateKey(const std::string& privateKeyHex) { return UNBUILT; }
Result<std::string> UserDataSyncCtrl::AuthWithFB() { return UNBUILT; }
Result<std::string> UserDataSyncCtrl::LoginWithGGAsync() { return UNBUILT; }
Result<std::string> UserDataSyncCtrl::AuthWithASAsync() { return UNBUILT; }
Result<std::string> UserDataSyncCtrl::AuthWithAuthServiceAsync(SignInProviderType authType, const std::string& token,
                                                               const std::string& nonce) {
    return UNBUILT;
}
void UserDataSyncCtrl::UnlinkProviderById(const std::string& id) { UNBUILT; }
void UserDataSyncCtrl::OnSocialLinkResponse(HandledNetworkResponse& response) { UNBUILT; }
void UserDataSyncCtrl::OnSocialUseLinkResponse(HandledNetworkResponse& response) { UNBUILT; }
void UserDataSyncCtrl::SetStatusText(const std::string& status) { UNBUILT; }
void UserDataSyncCtrl::OnCreated() { UNBUILT; }
Result<Json> UserDataSyncCtrl::LoginWithWeb3(SignInProviderType authType, std::function<void(bool)> cb) {
    return UNBUILT;
}
