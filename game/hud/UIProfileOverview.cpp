#include "game/hud/UIProfileOverview.h"

ENUM(UIProfileOverview_SocialType, Discord, Facebook, Youtube, Twitter)
FIELDS(UIProfileOverview, avatar, avatarFrame, username, currentRank, bestRank, totalWarStars, troopsDonated,
       troopsReceived, attacksWon, defensesWon, rankPoints, HQLevel, btnFace, btcDiscord, btnTwitter, btnYoutube,
       allianceName, allianceTag, allianceRole, allianceRoleIcon, allianceActive, alliancePassive, allianceObj,
       invitesObj, linkToSocialObj, profileDisableObj, profileEnableObj, loginType, loginTypeBg, loggedInColor,
       loggedInColorBg, guestColor, guestColorBg, rectProfilesOriginalPos, linkSocial, landOwner, rectTooltipLandOwner,
       rectProfiles, fadeGroup)
OPERATIONS(UIProfileOverview, SetName, JoinAlliance, AllianceInfo, Edit, ChangeAvatar, OpenLinkToSocial,
           OnBtnLandOwnerClicked)
void UIProfileOverview::SetName(const std::string& newName) { UNBUILT; }
void UIProfileOverview::JoinAlliance() { UNBUILT; }
void UIProfileOverview::AllianceInfo() { UNBUILT; }
void UIProfileOverview::Edit() { UNBUILT; }
void UIProfileOverview::ChangeAvatar() { UNBUILT; }
void UIProfileOverview::OpenLinkToSocial() { UNBUILT; }
void UIProfileOverview::OnBtnLandOwnerClicked() { UNBUILT; }
void UIProfileOverview::OpenLink(UIProfileOverview_SocialType type) { UNBUILT; }
void UIProfileOverview::OnEnabled() { UNBUILT; }
void UIProfileOverview::OnDisabled() { UNBUILT; }
