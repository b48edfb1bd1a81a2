#include "game/social/UIWindowProfile.h"

#include "game/account/SettingsScreens.h"
#include "game/army/UIUnit.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/CharacterData.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/Packets.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIWindowProfile, BASE(UIWindow), userData)
OPERATIONS(UIWindowProfile, UpdateProfileLikes, OnRefreshUserName, UpdateAvatar, RefreshSocialLinking)
FIELDS(UIProfileView_ViewProfileResponse, baseLikes)
FIELDS(UIProfileView, BASE(UIView), titleText, profileSection, settingsSection, achievementSection,
       achievementReference, achievementsVisitSection, achievementsVisitTabs, tabs, _nativeAchievemantsIOS,
       _nativeAchievemantsGooglePlay, _profileScrollRect, _achievementsScrollRect, _avatarHolder, _avatarHolderSize,
       _avatarHolderSizeVisit, userIdContent, userID, textUserName, textUserDonated, textUserReceived,
       textUserAttacksWon, textUserDefensesWon, textProfileLikes, iconAvatar, iconAvatarFrame, buttonChangeName,
       _buttonInviteToFamily, _usernameContainer, holderFamilyActive, holderFamilyJoin, buttonFamilyJoin,
       holderFamilyJoin_Extra, buttonFamilyJoin_Extra, buttonFamiliyJoin, textFamilyName, textFamilyPosition,
       textFamilyPower, _flag, buttonViewClan, _leagueBadge, _bestLeagueBadge, textStatsPower, textStatsHighestPower,
       textStatsVipLevelName, textStatsVipLevel, textStatsTournamentStars, iconStatsVip, excludeInVisit,
       templateForUnits, templateForHero, templateForEmpty, _heroList, parentForUnits, heroHolder, soldiersHolder,
       _iconWeapon, _iconTorsoArmor, _iconLegArmor, _buildingRender, textBuildingName, textBuildingLevel,
       viewChangeAvatarButton, viewNoFamilyUser, viewVisitUser, _capoRendererController, _cameraRotationInertia,
       _currentCharData, _currentHeroInstanceInfo, _inputActive, _instantiatedUnitIcons, _previousInputPosition,
       sceneUnloaded)
OPERATIONS(UIProfileView, OnToggleSection, InviteToFamily, OnButtonChangeAvatar, OnButtonChangeUsername, OnJoinFamily,
           OnViewFamily, OnVisit, OnShowHQInfo, OnCopyID, OpenNativeAchievementUI, OpenOverview, OnInputBegan, OnInput,
           OnInputEnded)
FIELDS(UIMyStatsItemStatus, BackgroundImage, HeroImage, Container, LevelContainer, levelText, frame)

Ptr<UIWindowProfile> UIWindowProfile::SetUserData(const Json& data) { return UNBUILT; }
void UIWindowProfile::Close() {
    userData = nullptr;
    UIWindow::Close();
}
void UIWindowProfile::UpdateProfileLikes(int likes) { UNBUILT; }
void UIWindowProfile::OnRefreshUserName() { UNBUILT; }
void UIWindowProfile::UpdateAvatar() { UNBUILT; }
void UIWindowProfile::RefreshSocialLinking() {
    if (auto shown = ViewInstance<UIProfileView>()) shown->settingsSection->SetSocialState();
}
void UIProfileView::OnToggleSection(int section) { tabs->SetActiveTabByIndex(section); }
void UIProfileView::InviteToFamily() { UNBUILT; }
void UIProfileView::OnButtonChangeAvatar() { UNBUILT; }
void UIProfileView::OnButtonChangeUsername() { UNBUILT; }
void UIProfileView::OnJoinFamily() { UNBUILT; }
void UIProfileView::OnViewFamily() { UNBUILT; }
void UIProfileView::OnVisit() { UNBUILT; }
void UIProfileView::OnShowHQInfo() { UNBUILT; }
void UIProfileView::OnCopyID() { UNBUILT; }
void UIProfileView::OpenNativeAchievementUI() { UNBUILT; }
void UIProfileView::OpenOverview(int indexOfItem) { UNBUILT; }
void UIProfileView::OnInputBegan() { UNBUILT; }
void UIProfileView::OnInput() { UNBUILT; }
void UIProfileView::OnInputEnded() { UNBUILT; }
void UIProfileView::OnSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UIProfileView::OnOpen() {
    UIView::OnOpen();
    OnToggleSection(1);  // the way in is a cog
}
void UIProfileView::OnClose() { UIView::OnClose(); }
void UIProfileView::OnFrame() {}
void UIMyStatsItemStatus::Initialize(bool isPossible, bool isAvailable, int level, Ptr<Sprite> image) { UNBUILT; }
