#pragma once
#include "game/ui/windows/UIWindow.h"

class ArtilleryManager;
class UIButtonArtilleryUpgradeItem;
namespace Velmo {
class Building;
}  // namespace Velmo

// All artillery units.
class UIWindowArtilleryResearch : public UIWindow {
public:
    List<Ref<UIButtonArtilleryUpgradeItem>> listOfButtons;
    Ref<ArtilleryManager> artilleryManager;
    Ref<Velmo::Building> _building;
    bool initCompleted = false;
    Ref<SceneObject> holderForItems;
    Ref<UIButtonArtilleryUpgradeItem> itemTemplate;

    UIWindowArtilleryResearch() { viewAssetPath = "ui/army/UIWindowArtilleryResearch"; }
    Ptr<UIWindowArtilleryResearch> Initialize(Ptr<Velmo::Building> building);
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
