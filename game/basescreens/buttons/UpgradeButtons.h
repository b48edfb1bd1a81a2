#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

class Decor;
class LandPlot;
enum class ResourceType;
struct HandledNetworkResponse;

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// Leads from a selected building to its next level, or to the upgrade of the unit that it stands for.
class UIButtonUpgradeBuilding : public UIButtonEnvironment {
public:
    bool isSwitchResource = false;  // offers a wall's other resource
    Ref<Label> textPrice, textPriceShadow;
    Ref<Image> iconResource;
    Ref<SceneObject> iconTween;  // the player can pay
    Ref<Velmo::Building> building;

    static bool IsUpgradable(Ptr<Velmo::Building> building);  // as far as it stands, whatever it costs
    void SetBuilding(Ptr<Velmo::Building> building, bool isSwitchResource);
    void OnEvent() override;
    void OnResourcesChanged(int resourceType) override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// The same for decorations, as buildings or on land plots.
class UIButtonUpgradeDecoration : public UIButtonEnvironment {
public:
    Ref<Label> textPrice, textPriceShadow;
    Ref<Image> iconResource;
    Ref<SceneObject> iconTween;
    Ref<LandPlot> landPlot;
    Ref<Decor> decor;

    void SetLandPlot(Ptr<LandPlot> plot);
    void SetDecor(Ptr<Decor> decor);
    void SetPriceText(int price, ResourceType resourceType, bool hasEnough);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// The answer to a batch of wall upgrades.
struct MultipleWallUpgradeData {
    std::string id;  // a wall's `hashId`
    int level = 0;
};
struct MultipleWallUpgradeResponse {
    List<MultipleWallUpgradeData> objects;
};

// Upgrades all walls of a selected line that may go up now.
class UIButtonUpgradeWalls : public UIButtonEnvironment {
public:
    bool isSwitchResource = false;  // takes oil for them
    List<Ref<Velmo::Building>> listOfPossibleUpgradeWalls;
    List<std::string> listOfPossibleUpgradeWalls_Hash;
    int upgradeWallCost = 0;
    Ref<Image> icon;
    Ref<Label> textPrice;
    bool useCash = true;

    bool CanUpgradeWalls();
    void OnRefreshCost();
    void OnSwitchResource(bool useCash);
    void OnAction();
    void OnRecheck(bool value);
    void OnShow() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnDisabled() override { useCash = !isSwitchResource; }  // a question hides the bar

private:
    void Upgrade();
};

// Chooses between gold and oil for them.
class UIButtonUpgradeSwitch : public UIButtonEnvironment {
public:
    Ref<Image> icon;
    bool useCash = true;

    void OnSwitchCurrency();
    void RefreshIcon();
    void OnShow() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnDisabled() override { useCash = true; }
};
