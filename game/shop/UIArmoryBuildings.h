#pragma once
#include "game/shop/ShopSections.h"

class BuildingData;
class UIGrayScale;
class UIImageLoader;
class UIStats;
class UITabs;

struct UIArmoryBuildings_BuildingDetails {
    List<Ref<SceneObject>> smallDetailsObjects, fullDetailsObjects;
    Ref<UIImageLoader> imageLoader;
    Ref<Label> title, type, description, builtAmount, buildTime, price, price1;
    Ref<Image> currency, currency1;
    Ref<SceneObject> orText, buildButton, buildButton1, limitation, checkMark;
    Ref<Label> limitationInfo;
    Ref<UIStats> upgradableStats, stats;
    Ref<UIRect> detailsRect;
    Ref<BuildingData> Data;
    Ref<Image> imageSky, imageClouds, imageEnvironment, imageStand, imageBGGrayScale;
    Color colorCloudsGrayScale = Color::White, colorCloudsNormalize = Color::White;
    Ref<UIGrayScale> buildingUIGrayScale;

    int Built() const;
    int LevelBuildLimit() const;
    int TotalBuildLimit() const;
    void ToggleBuildButton();
    void SetGrayScaleBuildingDetail(bool isGrayScale);
    void Build(bool isSwitchResource);
    void BuildWith(ResourceType resource);  // when the player has enough of it
};

class UIArmoryBuildings : public Component {
public:
    using BuildingDetails = UIArmoryBuildings_BuildingDetails;

    Ref<UITabs> tabs;
    List<Ref<ShopSection>> shopSections;
    UIArmoryBuildings_BuildingDetails buildingDetails;
    Ref<UIRect> buildingDetailsRect;
    Vector2 offSetBuildingDetails;
    float maxWidthBuildingZoomInConstain = 0, maxWidthBuildingZoomOutConstain = 0;

    Vector2 _defaultBuildingDetailsRectPosition, _defaultBuildingDetailsRectSize;
    ShopSectionType _lastSectionType{};

    void OnCreated() override;
    void OnEnabled() override;
    Ptr<ShopSection> Open(ShopSectionType shopSection);
    void OpenResources() { Open(ShopSectionType::Resources); }
    void OpenArmy() { Open(ShopSectionType::Army); }
    void OpenDefenses() { Open(ShopSectionType::Defenses); }
    void OpenDecorations() { Open(ShopSectionType::Decor); }
    void OpenTraps() { Open(ShopSectionType::Traps); }
    void InitBuildingDetails(Ptr<BuildingData> data);
    void Build();
    void Build1();
    void OpenBuildingDetails();
    void CloseBuildingDetails();
    void FitBuildingByScreenSize(bool isBuildingDetail, bool isLerp, float value);
};
