#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class ColorSchemeUI;
class UIBaseConsumables;
class UIBaseOverview;
class UIEngineerOverview;
class UIGameButton;
class UIImageLoader;
class UILeagueBadge;
class UIProfileOverview;
class UIProgress;
class UIStats;
class UITabScroll;
class UITabs;
class UIUnitSlot;
namespace Velmo {
class Building;
}

// The player's profile, base and inventory.
class UIWindowOverview : public UIWindow {
public:
    UIWindowOverview() { viewAssetPath = "ui/hud/UIViewOverview"; }
    void OpenTabAtStart(int mainTab, int subTab);
};

class UIViewOverview : public UIView {
public:
    Ref<UIProfileOverview> profileOverview;
    Ref<UIBaseOverview> baseOverview;
    Ref<UITabs> overviewTabs;
    static inline int mainTabAtStart = -1, subTabAtStart = -1;  // -1: none asked for

    static void SetTabAtStart(int mainTab, int subTab);
    void OnCloseClicked();
    void OnOpen() override;
};

// A panel that makes its content when it comes into view.
class UITabScrollElement : public Component {
public:
    Ref<UITabScroll> parent;
    bool _triggered = false;
    bool loadContentOnStart = false;

    virtual void OnTriggerLoadContent();
    void TriggerLoadContent();
    void Init(UITabScroll* owner) { parent = owner; }
};

// Panels below each other, and a strip of tabs that leads to them.
class UITabScroll : public BaseBehaviour {
public:
    Ref<UITabs> tabs;
    List<Ref<UIRect>> panelRects;
    Ref<UIRect> contentRect;
    Ref<ScrollView> scrollRect;
    bool _lazyLoad = false;
    float _lazyLoadThreshold = 0.2f;
    List<float> _panelRectAnchoredPositions;
    List<Ref<UITabScrollElement>> _tabScrollElements;

    void SelectTab(int index);
    void LogPos();
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
};

class UIInventoryOverview : public UITabScroll {
public:
    static inline int ActiveTabAtStart = -1;
    Ref<UIBaseConsumables> uiBaseConsumables;

    void OnFirstFrame() override;
};

class UIAllianceOverview : public Component {};
class UIUpdatesOverview : public Component {};
class UIVaultOverview : public Component {};

class UIBaseBuildings : public UITabScrollElement {
public:
    Ref<Label> title, level;
    Ref<UIImageLoader> imageLoader;
    Ref<UIStats> stats, upgradableStats;
    Ref<UIGameButton> unitButton;
    Ref<SceneObject> empty;
    Ref<Velmo::Building> _buildingData;
    std::function<void(int, SceneObject*, Ref<Referable>)> onOpenCustomize;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;
};

class UIBaseTroops : public UITabScrollElement {
public:
    Ref<Label> title, level;
    Ref<UIImageLoader> imageLoader;
    Ref<UIStats> stats, upgradableStats;
    Ref<UIGameButton> unitButton;
    Ref<SceneObject> empty;
    bool includeUnits = false, includeMachinery = false, includeHeroes = false;
    std::function<void(int, SceneObject*, Ref<Referable>)> onOpenCustomize;
    Ref<CharacterData> _characterData;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;
};

class UIBuildingItem : public Component {
public:
    Ref<UIImageLoader> _imageLoader;
    Ref<Label> _level;

    void Init(Velmo::Building* building);
};

// The base at a glance: headquarters, shield, builders, army.
class UIBaseOverview : public UITabScroll {
public:
    struct UnitList {
        Ref<UIUnitSlot> item;
        Ref<SceneObject> empty;
    };

    Ref<UIImageLoader> imageLoader;
    Ref<Label> hqLevel, hqLevelAlt;
    Ref<SceneObject> shieldEnabled, shieldDisabled;
    Ref<Label> shieldTime;
    Ref<UIProgress> shieldProgress;
    Ref<Label> availableEngineers;
    Ref<UIProgress> troopCapacityProgress;
    Ref<Label> availableTroops;
    UnitList troopsList, heroesList;
    Ref<UIBaseTroops> troopsBase, heroesBase;
    Ref<UIBaseBuildings> buildingBase;
    Ref<ColorSchemeUI> colorSchemeUITemplate;
    Map<int, Ref<ColorSchemeUI>> activeColorSheme;

    void ShowHqInfo();
    void ShowComingSoon();
    void OpenColorScheme(int type, SceneObject* elementBase, Ref<Referable> data);
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
};

class UIBaseEngineerOverview : public Component {
public:
    Ref<SceneObject> _contentEngineers;
    Ref<UIEngineerOverview> _template;
    List<Ref<UIEngineerOverview>> _engineerOverviews;

    void OnEnabled() override;
};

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

struct EnvironmentProcessJson;

// What one builder works on.
class UIEngineerOverview : public Component {
public:
    Ref<Label> _txtBuildingCooldown;
    Ref<UIImageLoader> _imageLoader;
    Ref<SceneObject> _buildingHolder, _enginnerAvailableHolder;
    Shared<EnvironmentProcessJson> _processData;
    Ref<Component> _buildingTarget;  // a building or an obstacle
    Ref<SceneObject> _buildingRenderer;
    Routine _cooldown;

    void Initialize(const Shared<EnvironmentProcessJson>& processData);
    Routine YieldCooldown(Shared<EnvironmentProcessJson> processData);
};
