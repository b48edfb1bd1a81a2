#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class SimpleScrollItem;
class UICapoAttachment;
class UIElementCharButton;
class UIElementGoldOutline;
class UIGameButton;
class UIStats;
struct AttachmentServerData;
struct HandledNetworkResponse;
struct UnitServerData;
struct UnitUpgradeData;

enum class UIWindowCombatUpgrade_visibleType { Capo = 0, Follower = 1, Artillery = 2, none = 3 };

// Three pages with all heroes, followers and artillery, where one unit is looked at and upgraded. The heroes' page also
// changes weapons.
class UIWindowCombatUpgrade : public UIWindow {
public:
    using visibleType = UIWindowCombatUpgrade_visibleType;

    Ref<Animator> upgradeEffect;
    Ref<Label> textNameHeader, textLevelHeader;
    Ref<SceneObject> boxBackground;
    Ref<ScrollView> sideScrollView;
    List<Ref<UIElementGoldOutline>> listOfTopButtons;  // in the order of the pages

    // ---- The pages
    Ref<UIStats> statsCapo;
    Ref<Label> textSpeedCapo, textTargetCapo;
    Ref<UIStats> statsFollower;
    Ref<Label> textSpeedFollower, textTargetFollower, textFireRateFollower, textUnitSizeFollower;
    Ref<UIStats> statsArtillery;
    Ref<Label> textRangeArtillery, textUseTimesArtillery, textRecoveringTimeArtillery, textUnitSizeMachinery;

    // ---- The upgrade panel
    Ref<Label> textErroButton;
    Ref<UIRect> parrentScrollItem;
    Ref<UIGameButton> _upgradeButton;
    Ref<SceneObject> holderUpgradeInfo;
    Ref<Label> textCostA, textCostF, textCostB;
    Ref<SceneObject> iconCostB_Capo, iconCostB_Follower, iconCostB_Artillery;
    Ref<SceneObject> holderCostSkull;
    Ref<Label> textCostSkull, textUpgradeHeader, textUpgradeTimeValue, textUpgradeTime;
    Ref<Image> spriteUpgradeBackground;
    Ref<SceneObject> holderUpgradeFinishInfo;
    Ref<Label> textUpgradeFinishCost, textUpgradeFinishTime, textUpgradeFinishHeader;
    Ref<SceneObject> transformUpgradeProgressBar;
    Ref<SceneObject> containerUpgrade;

    // ---- The weapon
    Ref<SceneObject> viewInfoGlobalUpgrade;
    Ref<Label> weaponAssignError;
    Ref<UIGameButton> weaponAssignButton;
    Ref<Image> weaponAssignIcon;
    Ref<UIStats> viewInfoWeaponStats;
    Ref<Label> textButtonWeapon;
    Ref<Image> iconButtonWeapon;
    Ref<Label> iconButtonWeaponLevel;
    Ref<Image> iconButtonWeaponType, iconButtonWeaponMod;
    Ref<SceneObject> iconButtonWeaponcontainerBig, iconButtonWeaponcontainerSmall;

    Ref<SceneObject> capoRender, capoButtons;
    Ref<UIRect> parrentCapoButton, parrentWeaponButton;
    Ref<SceneObject> viewInfoCapoUpgrade, viewInfoWeapon;
    Ref<Image> viewInfoWeaponIcon, viewInfoWeaponCatIcon, viewInfoWeaponModIcon;
    Ref<SceneObject> viewInfoModParent;
    Ref<Label> viewInfoWeaponModName, viewInfoWeaponTypeName, viewInfoWeaponRarityName;
    Ref<SceneObject> followerRender;
    Ref<UIRect> parrentFollowerButton;
    Ref<SceneObject> viewInfoFollowerUpgrade;
    Ref<SceneObject> artilleryRender;
    Ref<UIRect> parrentArtilleryButton;
    Ref<SceneObject> viewInfoArtilleryUpgrade;
    Ref<CanvasGroup> canvasCapoButtons, canvasSideScroll, canvasSideInfo;
    Ref<UIRect> rectScrollHolder, rectInfoHolder;
    Ref<SceneObject> ButtonsHolder, ButtonBack, WeaponSelectHeader;
    Ref<UIElementCharButton> capoButtonTemplate;
    Ref<UICapoAttachment> weaponButtonTemplate;
    Ref<SimpleScrollItem> scrollItemTemplate;
    Ref<UIRect> backgroundForZoom;
    float maxZoom = 2;
    Vector2 zoomVec;

    // ---- What is shown
    std::string lastSelectedCapoID, lastSelectedFollowerID, lastSelectedArtilleryID;
    Ref<CharacterData> currentCharData, currentArtilleryData;
    visibleType currentVisType = visibleType::Capo;
    List<Ref<UIElementCharButton>> listButtonCapo, listButtonFollower, listButtonArtillery;
    List<Ref<UICapoAttachment>> listButtonWeapon;
    List<Shared<AttachmentServerData>> listOfCurrentWeapons;
    visibleType _lastVisibiltyType = visibleType::none;
    bool zoomInProgress = false;
    Vector2 zoomRectLeftBottom, zoomRectRighTop;
    float zoomValueA = 0, zoomValueB = 0;
    bool capoButtonsHiding = false;
    std::string currentCapoWeaponID, activeCapoWeaponID;  // shown, and worn
    int currentCapoWeaponItemID = 0, activeCapoWeaponItemID = 0;
    Shared<AttachmentServerData> lastSelectedWeapon;
    Shared<UnitUpgradeData> currentUpgradeData;  // of the unit that is shown
    List<Ref<SimpleScrollItem>> listUpgradeCells;
    int upgradeLastSecond = -1, upgradeTotalSeconds = 0;

    UIWindowCombatUpgrade() { viewAssetPath = "ui/army/UIWindowCombatUpgrade"; }
    void OnShowCapo();
    void OnShowFollower();
    void OnShowArtillery();
    void OnManageBackground(bool boxVisible);
    void OnShowAbilityInfo();
    void OpenCapo(int id);
    void OpenFollower(int id);
    void OpenArtillery(int id);
    void OpenCapo(Ptr<CharacterData> data) { OnShowCapoUpgrade(data); }
    void OpenFollower(Ptr<CharacterData> data) { OnShowFollowerUpgrade(data); }
    void OpenArtillery(Ptr<CharacterData> data) { OnShowArtilleryUpgrade(data); }
    void OpenCapoWeaponChange(int id);
    void OnShowCapoUpgrade(Ptr<CharacterData> data);
    void OnShowFollowerUpgrade(Ptr<CharacterData> data);
    void OnShowArtilleryUpgrade(Ptr<CharacterData> data);
    void OnManageVisibility(visibleType kind);
    void OnManageButtonScroll(visibleType kind);
    void OnSelectTopButton(int index);
    void OnSelectItem(const std::string& id, visibleType kind);
    void OnRefreshCapos();
    void OnRefreshFollowers();
    void OnRefreshArtillery();
    void OnInitCapoButtons();
    void OnInitFollowerButtons();
    void OnInitArtilleryButtons();
    void OnSetWeaponChangeOpenState(bool weaponsOpen);

    // ---- Upgrading
    void SetUpgradeInfo(Ptr<CharacterData> data);
    void OnSetUpgradeInfo(int level, Ptr<CharacterData> data);
    void OnSetBoostInfo(Ptr<CharacterData> data);
    void SetUpgradeTime(Ptr<CharacterData> data);
    void CheckUpgradeButton();
    void OnUpgradeButton();
    void OnInstantUpgrade();
    void FinishUpgradeVisual(visibleType type, int unitID);
    void OnUpgradeAccepted(HandledNetworkResponse& response);
    void OnUpdateUpgrade();
    void OnUpdateUpgradeProgres(int secondsLeft);
    void OnSetUpgradeItems();
    Ptr<SimpleScrollItem> OnGetScrollItem(int index);
    void FocusOnNextUpgradeItem(int level);

    // ---- Changing the weapon
    void OnChangeWeapon();
    void OnAcceptCapoWeapon();
    void OnShowModInfo();
    void OnAcceptedWeapon() { OnRefreshWeaponList(); }
    void OnForceSetToZoom();
    void OnSelectWeapon(int index);
    void OnHardResetZoom();
    void OnCompletedZoom() { zoomInProgress = false; }
    void OnManageCapoButtons(bool visible);
    void OnUpdateCapoWeaponSlot(const std::string& weaponID);
    void OnRefreshWeaponList();
    void OnUpdateWeaponInfo(const Shared<AttachmentServerData>& weapon);
    void OnAssignAccepted(HandledNetworkResponse& response);
    Routine OnManageVisibleScroll(std::string showScroll);  // "weapons" or "capo"
    Routine OnManageViewInfo(std::string showInfo);

    void Open() override;
    void Close() override;
    void OnFrame() override;
};

// One unit in a column of that window.
class UIElementCharButton : public Component {
public:
    Ref<Image> imageCapo, imageFollower, imageArtilery;
    Ref<Label> textLevel;
    Ref<Image> imageWeaponType;
    Ref<Label> textName;
    Ref<SceneObject> UpgradeParent;
    Ref<Label> UpgradingText;
    Ref<SceneObject> holderLocked;
    Ref<Label> textLocked;
    Ref<SceneObject> OutlineLeft, OutlineRight, OutlineTop, OutlineBottom;
    Ref<CharacterData> assignedCharData, charData, artilleryData;
    Shared<UnitUpgradeData> activeUpgrade;
    Shared<UnitServerData> artilleryServerData, followerData;
    std::string charID;
    int charType = 0;  // the page
    bool isLocked = false;
    int lastSecond = -1;

    void OnInit(Ptr<CharacterData> data, int _type);
    void OnRefreshButton();
    void OnClickChar();
    void OnManageSelect(const std::string& activeID);
    void OnShowFrame();
    void OnHideFrame();
    void OnFrame() override;
};
