#pragma once
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/windows/UIWindow.h"

class ArtilleryManager;
class CharacterData;
class DataObject;
class UIButtonArtilleryUpgradeItem;
class UIGameButton;
class UIImageLoader;
struct CharacterLevelData;
struct HandledNetworkResponse;

namespace Velmo {
class Building;
}

// One artillery unit and its upgrade.
class UIWindowArtilleryInfo : public UIWindow {
public:
    Ref<Label> textCard, ErrorLabel, textCost, textFlowerCost, textDesc;
    List<Ref<SceneObject>> GrayscaleButtonElements;
    Ref<UIGameButton> upgradeButton;
    Ref<SceneObject> UpgradeContainerFull;
    Ref<UIStats> stats;
    Ref<SceneObject> DescriptionContainer;
    Ref<UIImageLoader> imageLoader;
    Ref<ArtilleryManager> artilleryManager;
    Ref<CharacterData> data;
    OpenType openType = OpenType::Info;
    Shared<CharacterLevelData> upgradeLevelData;  // none at the last level

    UIWindowArtilleryInfo() { viewAssetPath = "ui/windows/UIView"; }
    UIWindowArtilleryInfo* Initialize(CharacterData* item, OpenType type);
    void Refresh();
    void SetButtonStateValues();
    void OnUpgradeItem();
    void OnUpgradeResponse(HandledNetworkResponse& response);

    void OnCreated() override;
};

// All artillery units.
class UIWindowArtilleryResearch : public UIWindow {
public:
    List<Ref<UIButtonArtilleryUpgradeItem>> listOfButtons;
    Ref<ArtilleryManager> artilleryManager;
    Ref<Velmo::Building> _building;
    bool initCompleted = false;
    Ref<SceneObject> holderForItems;
    Ref<UIButtonArtilleryUpgradeItem> itemTemplate;

    UIWindowArtilleryResearch() { viewAssetPath = "ui/windows/UIView"; }
    UIWindowArtilleryResearch* Initialize(Velmo::Building* building);
    void Refresh();
    void OnItemChangeRefresh(const std::string& itemBoughtID) { Refresh(); }
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void Subscribe();
    void Unsubcribe();
    void OnInit();
    void FadeInList();

    void OnCreated() override;
    void OnDestroyed() override;
    void Open() override;
    void Close() override;
};
