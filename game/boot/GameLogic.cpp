#include "game/boot/GameLogic.h"

ENUM(RegisterType, COMMUNITY, GLOBAL)

AuthenLogic::AuthenLogic() { UNBUILT; }
GameLogic::GameLogic() : AuthenLogic(New<::AuthenLogic>()) { UNBUILT; }  // the other two

void AuthenLogic::VerifyCode(const std::string& code, LoginType loginType,
                             const Shared<engine::SignInUser>& web3UserInfo, ResponseCallback callback,
                             bool waitForNetwork) {
    UNBUILT;
}
void AuthenLogic::LinkWeb3Login(const Shared<engine::SignInUser>& web3UserInfo, ResponseCallback callback) { UNBUILT; }
void AuthenLogic::EnableTwoFactorAuthen(ResponseCallback callback) { UNBUILT; }
void AuthenLogic::ConfirmTwoFactorAuth(const std::string& secret, const std::string& code, ResponseCallback callback) {
    UNBUILT;
}
void AuthenLogic::ValidateTwoFactorAuth(const std::string& code, ResponseCallback callback) { UNBUILT; }
void AuthenLogic::CheckToRequireLinkAccount() { UNBUILT; }
