#include "game/account/UIGeneralSettingsOverview.h"

FIELDS(SocialLinkingItem, settingsItem, linkedIndicator, linkButton, linkedEmail, unlinkButton)
FIELDS(UIGeneralSettingsOverview, id, walletAddress, walletAddressCopyButton, language, vaultId, connectedEmail,
       socialLinkingButton, objAppliedCodeHolder, txtAppliedCode, txtSupportCode, txtHasExpiredCode, btnEnterCode,
       btnStopCode, btnRenewCode)
OPERATIONS(UIGeneralSettingsOverview, CopyUserId, CopyVaultId, CopyWalletAddress, ChangeLanguage, LinkToSocial,
           LinkGoogle, LinkFacebook, LinkApple, UnlinkApple, UnlinkFacebook, UnlinkGoogle, Setup2FA,
           OnBtnEnterCodeClicked, OnBtnStopCodeClicked, Logout, SetSocialLinkState, OnSocialLinkCreated)
void UIGeneralSettingsOverview::CopyUserId() { UNBUILT; }
void UIGeneralSettingsOverview::CopyVaultId() { UNBUILT; }
void UIGeneralSettingsOverview::CopyWalletAddress() { UNBUILT; }
void UIGeneralSettingsOverview::ChangeLanguage() { UNBUILT; }
void UIGeneralSettingsOverview::LinkToSocial() { UNBUILT; }
void UIGeneralSettingsOverview::LinkGoogle() { UNBUILT; }
void UIGeneralSettingsOverview::LinkFacebook() { UNBUILT; }
void UIGeneralSettingsOverview::LinkApple() { UNBUILT; }
void UIGeneralSettingsOverview::UnlinkApple() { UNBUILT; }
void UIGeneralSettingsOverview::UnlinkFacebook() { UNBUILT; }
void UIGeneralSettingsOverview::UnlinkGoogle() { UNBUILT; }
void UIGeneralSettingsOverview::Setup2FA() { UNBUILT; }
void UIGeneralSettingsOverview::OnBtnEnterCodeClicked() { UNBUILT; }
void UIGeneralSettingsOverview::OnBtnStopCodeClicked() { UNBUILT; }
void UIGeneralSettingsOverview::Logout() { UNBUILT; }
void UIGeneralSettingsOverview::SetSocialLinkState() { UNBUILT; }
void UIGeneralSettingsOverview::SetCreatorCodeState(bool isAppliedCode, bool isExpiredCode,
                                                    const std::string& strCode) {
    UNBUILT;
}
void UIGeneralSettingsOverview::OnSocialLinkFinished(HandledNetworkResponse& response) { UNBUILT; }
void UIGeneralSettingsOverview::OnSocialLinkCreated(bool success) { UNBUILT; }
void UIGeneralSettingsOverview::OnEnabled() { UNBUILT; }
