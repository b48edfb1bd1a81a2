/*
 * Declares the account part of the settings page and the small item that holds the parts of its
 * linked login. The referenced labels and objects are filled from the player's data and the login,
 * and the methods either answer a press or redraw one section. Enabling and disabling must stay
 * paired, as they manage the subscriptions and the routine.
 */
#pragma once
#include "game/net/Packets.h"

class UIButton;
class UILocationBrowser;

// The linked login on the general tab.
class SocialLinkingItem : public Component {
public:
    Ref<SceneObject> settingsItem, linkedIndicator, linkButton, linkedEmail, unlinkButton;
};

// The account on the settings page: who the player is, which login it is linked to, and the supported creator.
class UIGeneralSettingsOverview : public Component {
public:
    Ref<Label> id, walletAddress;
    Ref<UIButton> walletAddressCopyButton;
    Ref<Label> language, vaultId, connectedEmail;
    Ref<SceneObject> vaultRow;  // for who plays on the web, too
    Ref<SocialLinkingItem> socialLinkingButton;
    Ref<SceneObject> objAppliedCodeHolder;
    Ref<Label> txtAppliedCode, txtSupportCode, txtHasExpiredCode;
    // One of the three shows at a time, chosen by SetCreatorCodeState.
    Ref<SceneObject> btnEnterCode, btnStopCode, btnRenewCode;
    Ref<UILocationBrowser> country;
    Ref<SceneObject> promoRow, enterPromo;
    Ref<Label> promoCode;
    // Kept as a member so that hiding the page, stopping the support or starting anew can end it.
    Routine _validateExpiredCodeRoutine;

    void CopyUserId();
    void CopyVaultId();
    void CopyWalletAddress();
    void ChangeLanguage();
    void LinkToSocial();
    void LinkGoogle();
    void LinkFacebook();
    void LinkApple();
    void UnlinkApple();
    void UnlinkFacebook();
    void UnlinkGoogle();
    void Setup2FA();
    void OnBtnEnterCodeClicked();
    void OnBtnStopCodeClicked();
    void OnEnterPromoCode();
    void Logout();
    void SetSocialLinkState();
    void SetCreatorCodeState(bool isAppliedCode, bool isExpiredCode, const std::string& strCode);
    void OnSocialLinkFinished(HandledNetworkResponse& response);
    // Redraws the login only on success.
    void OnSocialLinkCreated(bool success);
    void OnFirstFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowLanguage();
    void ShowInNewLanguage();
    void ShowCreatorCode();
    void ShowPromoCode();
    void StartValidateExpiredCodeRoutine();
    Routine ValidateExpiredCode();
};
