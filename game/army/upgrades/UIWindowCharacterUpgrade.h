#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class UIBonus;
class UIStats;
class UIUnit;
class UIUnitModel;
class UIUnitUpgradePanel;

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
    Ref<SceneObject> levelHolder;  // the next level, and how long it takes
    Ref<Label> _upgradeTime;
    Ref<UIBonus> familyBonus;
    Ref<UIUnitUpgradePanel> upgrade;

    void Refresh();

    void OnOpen() override;
};
