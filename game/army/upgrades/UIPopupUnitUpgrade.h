/*
 * Declares a window that lists units of one kind as cards and holds the parts for a chosen unit:
 * its stats, the price of its next level and the progress of a running upgrade. The widgets are
 * references next to a few plain values that hold the current unit, kind and visibility. The two
 * network handlers take the response by reference, so it has to outlive the call only.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class SimpleScrollItem;
class UIElementPlatformGeneric;
class UIGameButton;
class UIGameSliderSimple;
class UIImageLoader;
class UIStats;
struct HandledNetworkResponse;
struct UnitUpgradeData;

// Declared outside the class, which takes it in as visibleType. The numbers are fixed, and none
// comes last so that the three real kinds count from 0.
enum class UIPopupUnitUpgrade_visibleType { Capo = 0, Follower = 1, Artillery = 2, none = 3 };

// The research of all units of one kind, and of the chosen one.
class UIPopupUnitUpgrade : public UIWindow {
public:
    using visibleType = UIPopupUnitUpgrade_visibleType;

    // A single card that goes with the list Items below, which holds cards of the same type.
    Ref<UIElementPlatformGeneric> unitTemplate;
    Ref<SceneObject> parrentForUnit;
    Ref<Label> textTopHeader;
    List<Ref<UIElementPlatformGeneric>> Items;
    Ref<CanvasGroup> holderUnitSpot, holderSopigSpot;  // the unit's and the guide's
    Ref<UIRect> holderUnit, holderUnitIcon, holderTopBar;
    Ref<CanvasGroup> fadeGroupUnitInfo, fadeGroupUnitInfoHeader, fadeGroupUnitSlots, fadeGroupUnitSlotsHeader,
        fadeGroupUnitSlotsData;
    Ref<Label> textUnitDescLevel, textUnitDescName;
    Ref<UIGameButton> buttonStatsBack;
    Ref<UIStats> stats;
    Ref<UIGameButton> buttonUpgrade;
    Ref<Label> textCostA, textCostB;
    Ref<SceneObject> iconCostB_Capo, iconCostB_Follower, iconCostB_Artillery;
    Ref<Image> _skullTagIcon;
    Ref<SceneObject> holderCostSkull;
    Ref<Label> textCostUpgradeButton, textFlowerCostUpgradeButton;
    Ref<Label> textUpgradeTime, textErroButton, textUnitHeader;
    Ref<UIImageLoader> imageLoader;
    Ref<SimpleScrollItem> scrollItemTemplate;
    Ref<UIRect> parrentScrollItem;
    Ref<CanvasGroup> holderUpgradeFinishInfo;
    Ref<Label> textUpgradeFinishCost, textUpgradeFinishUnitName, textUpgradeFinishUnitLevel;
    Ref<UIGameSliderSimple> sliderUpgradeProgressBar;
    // The chosen unit and its upgrade data belong together, so a change of one calls for a change
    // of the other. Both are empty at first.
    Ref<CharacterData> currentCharData;
    Shared<UnitUpgradeData> currentUpgradeData;
    // Starts at a real kind, not at none, so a comparison with Capo is true even before a kind has
    // been chosen.
    visibleType currentVisType = visibleType::Capo;
    bool didInitScreen = false;
    List<Ref<SimpleScrollItem>> listUpgradeCells;
    // Starts true although no unit is chosen yet; unitStatsVisible starts false, so the two do not
    // tell the same thing.
    bool unitStatsIsHero = true;
    bool unitStatsVisible = false;
    // No count of seconds is -1, so the first comparison with a real one, even 0, finds a
    // difference.
    int upgradeLastSecond = -1, upgradeTotalSeconds = 0;

    UIPopupUnitUpgrade() { viewAssetPath = "ui/army/UIPopupUnitUpgrade"; }
    void OpenCapo();
    void OpenFollowers();
    void OpenArtillery();
    void SelectCharacter(Ptr<CharacterData> data);
    void OnUnitStatsShow(Ptr<CharacterData> data);
    void OnUnitStatsBack();
    void CheckUpgradeButton();
    void OnUpgradeButton();
    void OnInstantUpgrade();
    void OnFinishNow();
    // Does nothing, yet it is listed among the operations in the source file and so has to stay as
    // long as that entry does.
    void OnFinishUpgrade() {}
    void OnUpgradeAccepted(HandledNetworkResponse& response);
    void OnInstantUpgradeAccept(HandledNetworkResponse& response);
    void OnResearchCompleted();
    void OnManageUnitStats(bool visible, bool instant);
    void OnManageUpgradeProgress(bool visible, bool ignoreSopig);
    void OnManageSopig(bool visible, bool instant);
    void OnSetUpgradeItems();
    Ptr<SimpleScrollItem> OnGetScrollItem(int index);
    void FocusOnNextUpgradeItem(int level);

    void Open() override;
    void Close() override;
    void OnFrame() override;
};
