#pragma once
#include "game/shop/ShopSections.h"

class BuildingData;
class UIBuildingRender;
class UIGrayScale;
class UIStats;
class SimpleScrollItem;
class UITabs;
class UpgradeScene;

// What is known of a kind of building before it is built.
struct UIArmoryBuildings_BuildingDetails {
    Ref<UIBuildingRender> model;
    Ref<UIGrayScale> buildingUIGrayScale;
    Ref<Label> title, type, description, builtAmount, buildTime, price, price1, limitationInfo;
    Ref<Image> currency, currency1;
    Ref<SceneObject> orText, buildButton, buildButton1, limitation, checkMark;
    Ref<UIStats> stats;
    Ref<UpgradeScene> looks;  // how it looks later
    Ref<SimpleScrollItem> levelTemplate;
    Ref<BuildingData> Data;
    List<Ref<SimpleScrollItem>> levels;

    int Built() const;
    int LevelBuildLimit() const;
    int TotalBuildLimit() const;
    void ToggleBuildButton();
    void ShowLevels();
    void Build(bool isSwitchResource);
    void BuildWith(ResourceType resource);  // when the player has enough of it
};

// What can be built, by category, with the details of the chosen kind beside it.
class UIArmoryBuildings : public Component {
public:
    using BuildingDetails = UIArmoryBuildings_BuildingDetails;

    Ref<UITabs> tabs;  // one for each section, in the order of their types
    List<Ref<ShopSection>> shopSections;
    UIArmoryBuildings_BuildingDetails buildingDetails;
    List<Ref<SceneObject>> smallDetailsObjects, fullDetailsObjects;

    ShopSectionType _lastSectionType{};

    void OnEnabled() override;
    void OnFrame() override;
    Ptr<ShopSection> Open(ShopSectionType shopSection);
    void OpenResources() { Open(ShopSectionType::Resources); }
    void OpenArmy() { Open(ShopSectionType::Army); }
    void OpenDefenses() { Open(ShopSectionType::Defenses); }
    void OpenDecorations() { Open(ShopSectionType::Decor); }
    void OpenTraps() { Open(ShopSectionType::Traps); }
    void InitBuildingDetails(Ptr<BuildingData> data);
    void Build();
    void Build1();
    void OpenBuildingDetails() { ShowFullDetails(true); }
    void CloseBuildingDetails() { ShowFullDetails(false); }

private:
    void ShowFullDetails(bool isFull);

    HeadquartersWatch headquarters;
};
