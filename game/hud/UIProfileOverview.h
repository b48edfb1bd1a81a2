#pragma once
#include "game/Game.h"

class UIGameButton;
class UILeagueBadge;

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
    Ref<SceneObject> allianceObj, invitesObj, linkToSocialObj, profileDisableObj, profileEnableObj;
    Ref<Label> loginType;
    Ref<Image> loginTypeBg;
    Color loggedInColor, loggedInColorBg, guestColor, guestColorBg;
    Ref<UIRect> rectProfilesOriginalPos;
    List<std::string> linkSocial;
    Ref<SceneObject> landOwner;
    Ref<UIRect> rectTooltipLandOwner, rectProfiles;
    Ref<CanvasGroup> fadeGroup;

    void SetName(const std::string& newName);
    void JoinAlliance();
    void AllianceInfo();
    void Edit();
    void ChangeAvatar();
    void OpenLinkToSocial();
    void OnBtnLandOwnerClicked();
    void OpenLink(UIProfileOverview_SocialType type);
    void OnEnabled() override;
    void OnDisabled() override;
};
