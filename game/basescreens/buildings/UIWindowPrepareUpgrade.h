#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class UIBuildingRender;
class UIUnit;

namespace Velmo {
class Building;
}

// What else could be upgraded now: a kind of building, or a unit.
struct BeforeUpgradeItemData {
    Ref<Velmo::Building> building;
    Ref<CharacterData> characterData;
    int amount = 0;
};

// Reminds the player of that before the headquarters goes up.
class UIWindowPrepareUpgrade : public UIWindow {
public:
    std::function<void()> _callbackUpgrade;  // the upgrade that was put off
    List<Shared<BeforeUpgradeItemData>> _beforeUpgradeItems;

    UIWindowPrepareUpgrade();
    List<Shared<BeforeUpgradeItemData>> GetBeforeUpgradeItemDatas();
    void SetBeforeUpgradeItems(const List<Shared<BeforeUpgradeItemData>>& items) { _beforeUpgradeItems = items; }
    void SetCallBackUpgrade(std::function<void()> callback) { _callbackUpgrade = std::move(callback); }
    static bool CanUpgrade(Ptr<Velmo::Building> building);
    static bool CanUpgrade(Ptr<CharacterData> characterData);
};

class UIBeforeUpgradeItemView : public Component {
public:
    Ref<Label> _amount, _name;
    Ref<UIBuildingRender> model;
    Ref<UIUnit> unit;

    Shared<BeforeUpgradeItemData> _data;

    void InitData(const Shared<BeforeUpgradeItemData>& item);
    void OnClickItem();
    void OnClickInfo();
};

class UIBuildingBeforeUpgradeView : public UIView {
public:
    Ref<Label> _desc;
    Ref<UIBeforeUpgradeItemView> itemTemplate;

    void OnButtonContinueClick();
    void OnOpen() override;
};
