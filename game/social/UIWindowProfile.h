#pragma once
#include "game/ui/windows/UIWindow.h"

class CapoRendererController;
class CharacterData;
class UIAchievementPanel;
class UIBuildingRender;
class UIButton;
class UIFamilyFlag;
class UIGameButton;
class UILeagueBadge;
class UISelectableList;
class UISettings;
class UITabs;
class UIUnit;
struct HandledNetworkResponse;
struct HeroInstanceInfo;
struct UserProfileData;

// The profile of the player, with the settings and achievements, or that of somebody else.
class UIWindowProfile : public UIWindow {
public:
    Shared<UserProfileData> userData;  // somebody else's
    static inline Lasting<int> lastLikes = 0;

    UIWindowProfile() { viewAssetPath = "ui/social/UIProfileView"; }
    bool IsVisit() const { return userData != nullptr; }
    Ptr<UIWindowProfile> SetUserData(const Json& data);
    void Close() override;
    void UpdateProfileLikes(int likes);
    void OnRefreshUserName();
    void UpdateAvatar();
    void RefreshSocialLinking();
};

struct UIProfileView_ViewProfileResponse {
    int baseLikes = 0;
};

class UIProfileView : public UIView {
public:
    using ViewProfileResponse = UIProfileView_ViewProfileResponse;

    Ref<Label> titleText;
    Ref<SceneObject> profileSection;
    Ref<UISettings> settingsSection;
    Ref<SceneObject> achievementSection;
    Ref<UIAchievementPanel> achievementReference, achievementsVisitSection;
    Ref<UITabs> achievementsVisitTabs, tabs;
    Ref<UIGameButton> _nativeAchievemantsIOS, _nativeAchievemantsGooglePlay;
    Ref<ScrollView> _profileScrollRect, _achievementsScrollRect;

    Ref<LayoutElement> _avatarHolder;
    int _avatarHolderSize = 0, _avatarHolderSizeVisit = 0;
    Ref<SceneObject> userIdContent;
    Ref<Label> userID, textUserName, textUserDonated, textUserReceived, textUserAttacksWon, textUserDefensesWon,
        textProfileLikes;
    Ref<Image> iconAvatar, iconAvatarFrame;
    Ref<SceneObject> buttonChangeName;
    Ref<UIGameButton> _buttonInviteToFamily;
    Ref<SceneObject> _usernameContainer;

    Ref<SceneObject> holderFamilyActive, holderFamilyJoin;
    Ref<UIGameButton> buttonFamilyJoin;
    Ref<SceneObject> holderFamilyJoin_Extra;
    Ref<UIGameButton> buttonFamilyJoin_Extra, buttonFamiliyJoin;
    Ref<Label> textFamilyName, textFamilyPosition, textFamilyPower;
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> buttonViewClan;

    Ref<UILeagueBadge> _leagueBadge, _bestLeagueBadge;
    Ref<Label> textStatsPower, textStatsHighestPower, textStatsVipLevelName, textStatsVipLevel,
        textStatsTournamentStars;
    Ref<Image> iconStatsVip;

    List<Ref<SceneObject>> excludeInVisit;
    Ref<UIUnit> templateForUnits, templateForHero;
    Ref<SceneObject> templateForEmpty;
    Ref<UISelectableList> _heroList;
    Ref<SceneObject> parentForUnits, heroHolder, soldiersHolder;
    Ref<Image> _iconWeapon, _iconTorsoArmor, _iconLegArmor;
    Ref<UIBuildingRender> _buildingRender;
    Ref<Label> textBuildingName, textBuildingLevel;
    Ref<SceneObject> viewChangeAvatarButton, viewNoFamilyUser, viewVisitUser;
    Ref<CapoRendererController> _capoRendererController;

    float _cameraRotationInertia = 0;
    Ref<CharacterData> _currentCharData;
    Shared<HeroInstanceInfo> _currentHeroInstanceInfo;
    bool _inputActive = false;
    List<Ref<UIUnit>> _instantiatedUnitIcons;
    float _previousInputPosition = 0;
    bool sceneUnloaded = true;

    void OnToggleSection(int section);  // 0 profile, 1 settings, 2 achievements
    void InviteToFamily();
    void OnButtonChangeAvatar();
    void OnButtonChangeUsername();
    void OnJoinFamily();
    void OnViewFamily();
    void OnVisit();
    void OnShowHQInfo();
    void OnCopyID();
    void OpenNativeAchievementUI();
    void OpenOverview(int indexOfItem);  // 0 weapon, 1 torso, 2 legs
    void OnInputBegan();
    void OnInput();
    void OnInputEnded();
    void OnSelect(Ptr<UIGameButton> button);
    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;
};

class UIMyStatsItemStatus : public Component {
public:
    Ref<Image> BackgroundImage, HeroImage;
    Ref<SceneObject> Container, LevelContainer;
    Ref<Label> levelText;
    Ref<Image> frame;

    void Initialize(bool isPossible, bool isAvailable, int level, Ptr<Sprite> image);
};
