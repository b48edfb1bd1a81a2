/*
 * Declares the window for upgrading a placed building, the view that shows costs and unlocks, and
 * the small components for time, unlock items and the unlock row. The building, the currency
 * choice and the two instant-finish flags are inline statics on the window, and the view reads
 * them from there instead of keeping copies. Changing one therefore affects every live view at
 * once. Refreshing after a finish runs the view's Init again with the stored currency choice.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Forward declarations are enough here because these classes appear only behind Ref or Ptr; code
// that uses their members needs the full headers.
class BuildingData;
class CharacterData;
class ReinforcementList;
class RequirementsContainer;
class UIBonus;
class UIBuildingRender;
class UIBuildingRequirements;
class UIBuildingScrollviewHandler;
class UIGameButton;
class UIGrayScaleHandler;
class UIImageLoader;
class UIStats;
// Without a stated underlying type this is int, and the full definition has to agree or it won't
// compile.
enum class BuildingType;

namespace Velmo {
class Building;
}

// Starts the upgrade of a placed building. What it works on is shared by all instances and outlives a close.
class UIWindowBuilding : public UIWindow {
public:
    inline static Session<bool> instantUpgrade = false;          // an instant finish was started here
    inline static Session<bool> instantUpgradeCallback = false;  // … and hasn't ended yet
    inline static Ref<Velmo::Building> building;
    inline static Session<bool> UpgradeWithCash = true;  // how the player pays for walls; false: with serum

    UIWindowBuilding() { viewAssetPath = "ui/basescreens/UIBuildingUpgradeView"; }
    // Either flag is enough: with instantUpgrade already false and instantUpgradeCallback still
    // true, the result stays true until the callback flag is cleared too.
    bool IsInstant() const { return instantUpgradeCallback || instantUpgrade; }
    // The building parameter hides the static of the same name, so the body reaches the shared one
    // only as UIWindowBuilding::building.
    void Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building, bool isSwitchResource);
    void UpdateAfterFinished();

    void Open() override;
    void Close() override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnDestroyed() override;
};

class UIBuildingUpgradeView : public UIView {
public:
    Ref<Label> titleText;
    Ref<UIBonus> vipBonus, familyBonus;
    Ref<SceneObject> CapoBasePerks, SoldierBasePerks;
    Ref<Image> switchButtonIcon;
    Ref<SceneObject> holderSwitchButton;
    Ref<Label> UpgradeTimeText, instantUpgradeCostText, ErrorText;
    Ref<UIStats> _stats, _statsStatic;
    Ref<RequirementsContainer> requirementContainer, resourcesRequirementContainer;
    Ref<SceneObject> currencyRequirement;
    Ref<UIBuildingRequirements> buildingRequirements;
    Ref<UIRect> visualsParent;
    Ref<ReinforcementList> reinforcements;
    Ref<SceneObject> unlockableBuildingContainer;
    Ref<UIGameButton> UpgradeButton;
    Ref<Label> textUpgradeButton;
    Ref<UIGameButton> SuperInstantFinishButton;
    Ref<Label> textBetweenBottomButtons;
    Ref<SceneObject> upgradeButtonsGroup;
    Ref<UIBuildingRender> _buildingRender;
    Ref<SceneObject> unlockableBuildingItemParent;
    Ref<Label> _textLevel;
    Ref<UIBuildingScrollviewHandler> buildingScrollviewHandler;
    Ref<UIGrayScaleHandler> uiGrayScaleHandler;
    Ref<UIImageLoader> imageLoader, imageLoaderTitle;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;

    // Looked up anew on each call, so two calls can return different buildings if the static is
    // reassigned in between.
    Ptr<Velmo::Building> Building() const { return UIWindowBuilding::building; }
    // Repeats the test in UIWindowBuilding::IsInstant; change both together.
    bool isInstant() const { return UIWindowBuilding::instantUpgradeCallback || UIWindowBuilding::instantUpgrade; }
    void Init(bool isSwitchResource);
    void ShowNeeds();  // costs, missing buildings, and what can be pressed
    // Init's argument is the inverse of the flag: UpgradeWithCash true gives Init(false), and
    // false, meaning serum, gives Init(true). Dropping the negation would flip the player's choice
    // on each refresh.
    void UpdateAfterFinished() { Init(!UIWindowBuilding::UpgradeWithCash); }
    void UpdateStateUpgradeButton();
    void OnManageCurrencySwitch(bool useCash);
    void OnSwitchCurrency();
    void ShowToolTipResourcesRequirement();
    bool canUpgrade();
    void OnButtonPrepareUpgradeClick();
    void OnButtonUpgrade();
    void OnButtonPrepareInstantFinishClick();
    void OnSuperInstantFinish();
    void DoUpgradeEffect();
    void ActiveInGameRender();
    void ActivePreRender();

    // ---- What the next level unlocks
    void ResetListItemsUnlocksUnit();
    void ShowUnlockables(Ptr<Velmo::Building> building);
    void ToggleUnlockableBuildings(bool show);
    void ToggleUnlockable();
    // Static, so it can be asked about a type without a view.
    static bool UnlockableBuilding(BuildingType type);
    void InitializeCapoUnlock(Ptr<Velmo::Building> building, bool includeHeroLevels);
    void InitializeFollowerUnlock();
    void InitializeArtilleryUnlock();
    void ShowUnits(const List<int>& ids);
    void AddUnlockLevels(const List<Ref<CharacterData>>& units);

    void OnFrame() override;

private:
    // 64-bit, so amounts above 2,147,483,647 still fit.
    List<int64_t> means_;  // of the player, as they are shown
};

// Upgrade time, or why there is none.
class UIUpgradeInfo : public Component {
public:
    Ref<Label> _textUpgradeTime, _textWarning, _textTitle;

    void SetUpgradeTime(int seconds);
    void SetWarning(const std::string& text);
    std::string GetWarning() const;
    void SetState(bool showTime);
    void OnCreated() override;
};

// One building that the next headquarters level brings.
struct BuildingUnlockEntry {
    Ref<BuildingData> building;
    int count = 0;
    bool isNew = false;
    int level = 0;  // of its picture
};

enum class BuildingUnlockType { unlockNew = 0, unlockCount = 1, unlockUpgrade = 2 };

class UIBuildingUnlockItem : public Component {
public:
    Ref<UIBuildingRender> imageRender;
    Ref<SceneObject> indicatorNew, indicatorCount, indicatorUpgrade;
    Ref<Label> availableCount, maxUpgradeLevel;

    void SetIndicator(BuildingUnlockType type);
};

// The row below the costs with what the next level brings: units, buildings, or a button that lists upgrade levels.
class UIBuildingScrollviewHandler : public Component {
public:
    enum class E_Building_Type { UnlockLevel = 0, UnlockUnit = 1, UnlockAble = 2 };

    Ref<RecyclingList> _list;
    Ref<SceneObject> arrowLeft, arrowRight;
    Ref<SceneObject> unlockableBuildingContainer;
    Ref<Label> _textUnlockCount;
    // Both lists have the same element type, so the compiler won't notice if one is used for the
    // other.
    List<Ref<CharacterData>> lstData, lstUnlockLevel;
    List<BuildingUnlockEntry> lstTuple;
    Ref<CharacterData> dataFake;  // the one entry of the levels
    // Stored apart from the lists, so changing a list's size doesn't update it.
    int countScrollview = 0;
    E_Building_Type type = E_Building_Type::UnlockLevel;

    // The type parameter hides the field; the body needs this->type to set it.
    void ShowScrollView(E_Building_Type type, const List<Ref<CharacterData>>& units,
                        const List<BuildingUnlockEntry>& entries);
    void ShowUnlockLevelHint(const List<Ref<CharacterData>>& units, Ptr<SceneObject> icon);

    void OnCreated() override;

private:
    void OnNearestChanged(int index);
    void OnLevelsPressed(Ptr<UIGameButton> button);
    // Receives nothing but an index, so what it shows has to come from the handler's current
    // state.
    Ptr<SceneObject> MakeItem(int index);
};
