#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class RequirementsContainer;
class UIBuildingRequirements;
class UIGameButton;
class UIProgress;
class UIStats;
class UIUnit;
class UIUnitModel;
struct HandledNetworkResponse;

namespace Velmo {
class Building;
}

// The research of one unit.
class UIWindowCharacterUpgrade : public UIWindow {
public:
    Ref<Velmo::Building> Building;  // it was opened from; may be none
    Ref<CharacterData> UnitData;

    UIWindowCharacterUpgrade() { viewAssetPath = "ui/army/UIUnitUpgradeView"; }
    using UIWindow::Open;
    void Open(Ptr<CharacterData> data, Ptr<Velmo::Building> building = nullptr);
    void OnRefreshExternal();
};

class UIUnitUpgradeView : public UIView {
public:
    Ref<Label> titleText, _textLevel, description;
    Ref<UIUnit> unit;
    Ref<UIUnitModel> model;
    Ref<UIStats> _stats;
    Ref<RequirementsContainer> requirementContainer;
    Ref<UIBuildingRequirements> buildingRequirements;
    Ref<SceneObject> levelHolder;  // the next level, and how long it takes
    Ref<Label> _upgradeTime, _maxLevelText;
    Ref<UIProgress> progress;  // while it is researched
    Ref<UIGameButton> _upgradeButton, _instantTurboButton, _instantButton, _speedUpButton, _cancelButton;
    Ref<Label> _instantTurboUpgridePrice, _instantUpgridePrice;
    int shownSeconds = -1;

    void Refresh();
    void Upgrade();
    void InstantUpgrade();  // without waiting
    void FinishNow();       // what runs already
    void SpeedUp();
    void CancelUpgrade();

    void OnOpen() override;
    void OnFrame() override;
};
