/*
 * Declares a window and its view for showing a player's profile. One nullable pointer, userData,
 * decides whose profile it is: null stands for the player's own, and IsVisit() is derived from it.
 * News of a changed name, a changed avatar or a general change all ends in the private Refresh(),
 * so these callers need not know what has to be redrawn. The view holds the references to the
 * scene's widgets, and beside them its own pointer to the shown data and the state for turning the
 * hero.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class CapoRendererController;
class CharacterData;
class UIBuildingRender;
class UIGameButton;
class UILeagueBadge;
class UISelectableList;
class UISettings;
class UITabs;
struct AttachmentServerData;
struct HandledNetworkResponse;
struct UserProfileData;
struct UserProfileData_Hero;
// An enum class with no stated base has int underneath, so this line alone lets Worn() take one by
// value. The classes and structs above are incomplete here, and code that reaches into them has to
// include their headers.
enum class CapoAttachmentType;

// The profile of the player, with the settings and achievements, or that of somebody else.
class UIWindowProfile : public UIWindow {
public:
    // Null for the player's own profile. IsVisit() tests nothing else, so data left here from an
    // earlier visit would make the own profile count as a visit too.
    Shared<UserProfileData> userData;  // somebody else's
    // Static, so it belongs to no single window: there is one count, and it outlives each window
    // object.
    static inline Lasting<int> lastLikes = 0;

    UIWindowProfile() {
        viewAssetPath = "ui/social/UIProfileView";
        _forceCloseOnBack = true;  // also back to a popup
    }
    bool IsVisit() const { return userData != nullptr; }
    Ptr<UIWindowProfile> SetUserData(const Json& data);
    void Close() override;
    void UpdateProfileLikes(int likes);
    void OnRefreshUserName() { Refresh(); }
    void RefreshSocialLinking();
    void UpdateAvatar() { Refresh(); }
    void RefreshForChanges() override { Refresh(); }

private:
    void Refresh();
};

class UIProfileView : public UIView {
public:
    Ref<Label> titleText;
    Ref<SceneObject> profileSection, achievementSection;
    Ref<UISettings> settingsSection;
    Ref<UITabs> tabs;
    Ref<UIGameButton> _nativeAchievemants;  // the platform's own list

    Ref<SceneObject> userIdContent;
    Ref<Label> userID, textUserName, textUserAttacksWon, textUserDefensesWon, textProfileLikes;
    Ref<Image> iconAvatar, iconAvatarFrame;
    Ref<UIGameButton> _buttonInviteToFamily;
    Ref<SceneObject> viewVisitUser;
    List<Ref<SceneObject>> excludeInVisit, onlyInVisit;

    Ref<SceneObject> holderFamilyActive, holderFamilyJoin, holderFamilyJoin_Extra, viewNoFamilyUser;
    Ref<UIGameButton> buttonFamilyJoin;
    Ref<Label> textFamilyName, textFamilyPosition, textFamilyPower;
    Ref<Image> familyFlag;

    Ref<UILeagueBadge> _leagueBadge, _bestLeagueBadge;
    Ref<Label> textStatsPower, textStatsHighestPower, textStatsVipLevel, textStatsTournamentStars;
    Ref<Image> iconStatsVip;
    Ref<UIBuildingRender> _buildingRender;
    Ref<Label> textBuildingName, textBuildingLevel;

    Ref<UIGameButton> templateForHero;
    Ref<UISelectableList> _heroList;
    Ref<Image> _iconWeapon, _iconTorsoArmor, _iconLegArmor;
    Ref<CapoRendererController> _capoRendererController;

    void OnToggleSection(int section);  // 0 profile, 1 settings, 2 achievements
    void InviteToFamily();
    void OnButtonChangeAvatar();
    void OnButtonChangeUsername();
    void OnJoinFamily();
    void OnViewFamily();
    void OnVisit();
    void OnShowHQInfo();
    void OnShowLeagues();
    void OnCopyID();
    void OpenNativeAchievementUI();
    void OpenOverview(int indexOfItem);  // 0 weapon, 1 torso, 2 legs
    void ShowPlayer();                   // anew, after a change
    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

private:
    bool IsVisit() const;
    void ShowFamily();
    void ShowHeadquarters();
    void ShowInNewLanguage();
    void ShowHeroes();
    void OnSelect(Ptr<UIGameButton> button);
    void ShowHero();
    void LoadStage();
    Shared<UserProfileData_Hero> HeroOf(int id) const;  // of somebody else; none when he hasn't got it
    Shared<AttachmentServerData> Worn(CapoAttachmentType slot) const;
    void OnInvited(HandledNetworkResponse& answer);

    Shared<UserProfileData> shown_;
    Ref<CharacterData> _currentCharData;
    // Empty while there is no earlier position to measure from. A zero could not say that, since 0
    // is a position a finger can have.
    std::optional<float> _previousInputPosition;  // of the finger that turns the hero
    float _cameraRotationInertia = 0;
    bool ownsStage_ = false, isInvited_ = false;
};
