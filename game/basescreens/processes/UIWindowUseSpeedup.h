/*
 * Declares the window that holds what is to be shortened, the view that shows it, and the rows for
 * the items. Openers call SetOpenType and, for a construction, SetBuilding before they open the
 * window; the view copies both through GetParameters when it opens. Rows reach back to the view
 * through the window to learn the time left and to send their requests.
 */
#pragma once
#include "engine/sound/AudioSource.h"
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class Global_Item;
class UIBuildingRender;
class UIGameBarFill;
class UIGameButton;
class UIListItemUseSpeedUp;
class UIUnit;
struct CollectionItem;
struct HandledNetworkResponse;
struct UnitUpgradeData;

namespace Velmo {
class Building;
}

// The kind decides where the process is looked up and which items fit. Default stands for a kind
// not yet chosen and has no manager.
enum class SpeedUpTypeEnum { Building = 0, Capo = 1, Machinery = 2, Soldier = 3, Default = 4 };

// Shortens or ends one running process: a construction, or the upgrade of a unit. Openers set the kind first, and for a
// construction the building.
class UIWindowUseSpeedup : public UIWindow {
public:
    SpeedUpTypeEnum _openType = SpeedUpTypeEnum::Default;
    Ref<Velmo::Building> _object;

    UIWindowUseSpeedup() { viewAssetPath = "ui/basescreens/UIUseSpeedupView"; }
    // Clears the fallback window as well, so an opener that wants one has to set it after this
    // call.
    void SetOpenType(SpeedUpTypeEnum openType) {
        SetFallbackWindow(nullptr);
        _openType = openType;
    }
    void SetBuilding(Ptr<Velmo::Building> building);
    void GetParameters(SpeedUpTypeEnum& type, Ref<Velmo::Building>& ob) const {
        type = _openType;
        ob = _object;
    }
};

// Keeps its own copy of the kind and the building, so changing the window's parameters has no
// effect until the next opening.
class UIUseSpeedupView : public UIView {
public:
    Ref<Label> _titleSpeedup, _title;
    Ref<UIGameBarFill> progress;
    Ref<Label> progressText;
    Ref<SceneObject> _capoIconHolder, _capoIcon, _buildingIcon;
    Ref<Label> _instantSpeedUpPrice;
    Ref<UIGameButton> _buttonRequestHelp, _buttonInstantFinish, _buttonCancel;
    Ref<SceneObject> _speedUpParent;
    Ref<SceneObject> _notInFamilyContainer, _familyHelpAvailableConainer, _familyHelpUsedConainer;
    Ref<UIUnit> _unitInfo;
    Ref<UIBuildingRender> _buildingRender;
    Ref<UIListItemUseSpeedUp> _speedUpTemplate;
    Ref<SceneObject> _buildingUnlockTemplate, _speedUpFreeTemplate;
    // This and the next field are filled for unit upgrades, while _object serves constructions.
    // The time left of a unit can be read only when both are set.
    Ref<CharacterData> _cData;
    Shared<UnitUpgradeData> _currentUpgradeData;
    Ref<Velmo::Building> _object;
    SpeedUpTypeEnum _openType = SpeedUpTypeEnum::Default;
    Ref<engine::AudioSource> _speedupSound, _speedupSparksSound;
    float freeFinishActiveTime = 0;
    Ref<UIListItemUseSpeedUp> freeFinishButton;
    int PendingSpeedupRequests = 0;              // sent and not yet answered
    Ref<UIListItemUseSpeedUp> CurrentSelection;  // the row that was pressed last

    std::string GetCurrentProcessId() const;
    int CurrentProcessTimeLeft() const;  // seconds
    void InitializeSpeedUpOptions();
    void UseSpeedup(int amount);
    void ConsumeSpeedup(int amountUsed);
    void RemoveUsedSpeedUp();
    void UseFreeFinish();
    void OnButtonInstantSpeedup();
    void OnCancelUpgrade();
    void OnButtonJoinFamily();
    void OnButtonAskFamily();
    void OnButtonGetMore();
    void Refresh();
    void RefreshProgress();

    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

private:
    // Starts at a value that the time left doesn't normally take, so the first frame counts as a
    // change and draws.
    int shownSeconds_ = -1;
    int shownItems_ = -1;  // that the player owns
};

// One speed-up item: owned, or bought and used at once.
class UIListItemUseSpeedUp : public Component {
public:
    // Set by Initialize, which has to run before the other methods, as they read it without a
    // test.
    Shared<CollectionItem> _data;
    Ref<Label> _title, _desctiption;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _buyUse, _useMax;
    Ref<Label> _buyUsePrice, _ownAmount, _maxAmountLabel;
    // True for a row that sells the item. It decides whether the amount is shown and whether
    // pressing the button asks for payment.
    bool _buyUseOnly = false;

    void Initialize(const Shared<CollectionItem>& data, bool buyUseOnly, int type);
    bool BuyUseOnly() const { return _buyUseOnly; }
    void SetBuyUseOnly(bool value);
    void RefreshAmount();
    void OnButton();
    void OnButtonUse();
    // May be 0, which UseSpeedup ignores.
    int GetMaxUseAmount();
    void UseMax();
    const Shared<CollectionItem>& Data() const { return _data; }
    int TimeLeft();
    std::string ProcessId();
    Ptr<UIWindowUseSpeedup> SpeedupWindow();
};
