/*
 * Declares the card's labels, images and buttons as links to scene objects, and beside them the
 * handlers for what the player can do there. UIWindowOverview, which shows the card among its
 * pages, calls Refresh when something has changed.
 */
#pragma once
#include "game/Game.h"

// Declared by name only, which is enough for a Ref or a reference; code that calls into these
// types needs their own headers.
class UIGameButton;
class UILeagueBadge;
struct HandledNetworkResponse;

enum class UIProfileOverview_SocialType { Discord = 0, Facebook = 1, Youtube = 2, Twitter = 3 };

// The player's card.
class UIProfileOverview : public Component {
public:
    using SocialType = UIProfileOverview_SocialType;

    Ref<Image> avatar, avatarFrame;
    Ref<Label> username;
    Ref<UILeagueBadge> currentRank, bestRank;
    Ref<Label> totalWarStars, troopsDonated, troopsReceived, attacksWon, defensesWon, rankPoints, HQLevel;
    Ref<UIGameButton> btnFace, btcDiscord, btnTwitter, btnYoutube;
    Ref<Label> allianceName, allianceTag, allianceRole;
    Ref<Image> allianceRoleIcon;
    Ref<SceneObject> allianceActive, alliancePassive;
    Ref<SceneObject> linkToSocialObj;
    Ref<SceneObject> profileEnableObj;  // while a hero stands on an altar
    Ref<Label> loginType;
    Ref<Image> loginTypeBg;
    Color loggedInColor, loggedInColorBg, guestColor, guestColorBg;
    Ref<SceneObject> landOwner;

    void Refresh();
    // Changes the label alone, without a Refresh and without storing the name. The label must be
    // linked, as nothing tests it here.
    void SetName(const std::string& newName) { username->SetText(newName); }
    void JoinAlliance();
    void AllianceInfo();
    void Edit();
    void ChangeAvatar();
    void OpenLinkToSocial();
    void OnBtnLandOwnerClicked();
    void OpenSocials();  // with a reward for each
    void ChangeLanguage();
    void GiveFeedback();
    void OpenLink(UIProfileOverview_SocialType type);
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowFamily();
    void ShowAvatar(const std::string& id);
    void OnLinkFinished(HandledNetworkResponse& answer);
    void OnSocialLinkChanged();
    void SlideIn();
};
