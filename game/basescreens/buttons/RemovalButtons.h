#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/combat/sim/records/ResourceTypes.h"

class Decor;
class FamilyHideout;
class LandPlot;
class Obstacle;
struct DecorationItem;
struct HandledNetworkResponse;

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// What a removed decoration gives back.
struct ReturnReward {
    std::string itemType;
    int itemsAmount = 0;
    List<std::string> items;  // the first one is given
};
struct ResponseDecor {
    List<ReturnReward> cashback;
};

// The decoration on a plot, as the player's inventory would list it.
Shared<DecorationItem> DecorationOn(const LandPlot& plot);

// Removes an obstacle for a price, or takes a decoration or the flag off the base.
class UIButtonEnvironmentRemove : public UIButtonEnvironment {
public:
    Ref<SceneObject> holderPrice;  // an obstacle's; others have the label
    Ref<Label> textPrice, textPriceShadow, label;
    Ref<Image> iconResource;
    Ref<SceneObject> iconTween;
    Ref<Obstacle> obstacle;
    int64_t removePrice = 0;
    Ref<Velmo::Building> building;
    bool removeDecor = false;

    void SetObstacle(Ptr<Obstacle> obstacle);
    void SetDecor(Ptr<Velmo::Building> building);
    static void OnDecorRemoved(HandledNetworkResponse& response, Ptr<Velmo::Building> building);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override { return false; }
};

// Puts a decoration back into storage.
class UIButtonStoreLandDecoration : public UIButtonEnvironment {
public:
    Ref<LandPlot> landPlot;
    Ref<Decor> decor;

    void SetLandPlot(Ptr<LandPlot> plot);
    void SetDecor(Ptr<Decor> decor);
    void RemoveDecoration();
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// ---- Repairs of what a new base finds broken

class UIButtonFamilyHideout : public UIButtonEnvironment {
public:
    Ref<FamilyHideout> environment_;
    Ref<Label> textPrice;
    Ref<Image> iconResource;

    void Initialize(Ptr<FamilyHideout> e);
    void OnAction();
    void OnRepaired(HandledNetworkResponse& response);
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonFlag : public UIButtonEnvironment {
public:
    Ref<SceneObject> holderRepair, holderChange;
    Ref<Label> textPrice;
    int repairCost = 0;
    bool isRepaired = false;

    void OnSetButtonState(bool repaired, int cost);
    void OnAction();
    void OnFlagRepaired(HandledNetworkResponse& response);
};

class UIButtonEnviromentGlobalRepair : public UIButtonEnvironment {  // of the dock
public:
    Ref<Velmo::Environment> environment_;

    void Initialize(Ptr<Velmo::Environment> e);
    void OnAction();
    void OnRepaired(HandledNetworkResponse& response);
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// ---- Land plots. Each button acts on the plot that it last said yes to.

class UIButtonUnlockLandPlot : public UIButtonEnvironment {
public:
    Color PriceTextColorDefault{1, 207 / 255.0f, 0, 1};
    Color PriceTextColorError{235 / 255.0f, 85 / 255.0f, 85 / 255.0f, 1};
    Ref<Label> priceText, priceTextShadow;
    Ref<Image> priceResourceIcon;
    int price = 0;
    ResourceType priceResource = ResourceType::Cash;
    Ref<LandPlot> landPlot;

    void SetLandPlot(Ptr<LandPlot> plot);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonPlaceLandDecoration : public UIButtonEnvironment {
public:
    Ref<LandPlot> landPlot;

    void SetLandPlot(Ptr<LandPlot> plot);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonLandInfo : public UIButtonEnvironment {
public:
    Ref<LandPlot> landPlot;

    void SetLandPlot(Ptr<LandPlot> plot);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};
