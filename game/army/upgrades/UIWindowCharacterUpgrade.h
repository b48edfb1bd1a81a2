#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class RequirementsContainer;
class UIBonus;
class UIBuildingRequirements;
class UIGameButton;
class UIImageLoader;
class UIStats;
class UIUnit;
struct HandledNetworkResponse;
struct UnitUpgradeData;

namespace Velmo {
class Building;
}

// The research of one unit.
class UIWindowCharacterUpgrade : public UIWindow {
public:
    Ref<Velmo::Building> Building;  // it was opened from; may be none
    Ref<CharacterData> UnitData;
    Shared<UnitUpgradeData> ResearchData;  // what ran when it opened, for any unit
    bool NeedToContinueUpgrade = false;

    UIWindowCharacterUpgrade() { viewAssetPath = "ui/army/UIUnitUpgradeView"; }
    using UIWindow::Open;
    void Open(Ptr<CharacterData> data, Ptr<Velmo::Building> building = nullptr);
    void OnRefreshExternal();
};

class UIUnitUpgradeView : public UIView {
public:
    Ref<Label> titleText, _instantUpgridePrice, _instantTurboUpgridePrice, _upgradeTime;
    Ref<UIStats> _stats, _statsStatic;
    Ref<RequirementsContainer> requirementContainer;
    Ref<UIGameButton> _upgradeButton;
    Ref<SceneObject> _requirementObj;
    Ref<Label> _titleUpgradeButton;
    Ref<UIGameButton> _instantButton, _instantTurboButton, _cancelButton;
    Ref<UIBonus> _vipBonus, _familyBonus;
    Ref<SceneObject> _upgradeButtonObj, _instantUpgradeButtonObj, _finishButtonObj;
    List<Ref<UIRect>> _rebuildLayoutGroup;
    Ref<UIBuildingRequirements> buildingRequirements;
    Ref<SceneObject> orObject, bottomGroup;
    Ref<Label> _textLevel;
    Ref<SceneObject> modelParent;
    Ref<UIUnit> unit;
    Ref<UIImageLoader> imageLoader;
    Ref<Label> description;
    bool isInstantUpgrade = false;  // was asked for and not yet answered
    bool unitStatsIsHero = true;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;

    void Refresh();
    bool CanUpgrade();
    void Upgrade();
    void InstantUpgrade();
    void CancelUpgrade();
    void ActiveInGameRender();
    void ActivePreRender();
    void OnUpgradeAccepted(HandledNetworkResponse& response);
    void OnInstantUpgradeAccept(HandledNetworkResponse& response);
    void OnWaitForInstantUpdate();
    void RefreshInstantPrice();

    void OnOpen() override;
    void OnClose() override;
};
