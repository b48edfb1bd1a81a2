#pragma once
#include "game/ui/windows/UIWindow.h"

class FlagItem;
class FlagRender;
class UIBuildingRender;
struct ServerCollectionItem;
namespace Velmo {
class Building;
}  // namespace Velmo

// The flag of the base.
class UIWindowFlag : public UIWindow {
public:
    Ref<Velmo::Building> currentBuilding;

    UIWindowFlag() { viewAssetPath = "ui/social/UIFlagView"; }
    void OnOpenWithBuilding(Ptr<Velmo::Building> openBuilding);
    void OnSelectFlag(const std::string& id);

    void Close() override;
};

// Chooses the pattern on the base's flag.
class UIFlagView : public UIView {
public:
    Ref<FlagItem> itemTemplate;
    Ref<SceneObject> holderSpecial, holderNational;
    Ref<Label> textFlagName;
    Ref<SceneObject> buttonBuy, buttonUse, holderSpecInfo;
    Ref<Label> textCost, textActive;
    Ref<SceneObject> iconGold, iconCash;
    Ref<UIBuildingRender> _buildingRender;
    Ref<Label> textUnlockDesc;
    std::string serverFlagID;
    Shared<ServerCollectionItem> selectedFlag;
    List<Ref<FlagItem>> listFlags;
    Ref<FlagRender> flagBuilding;

    void OnSelectFlag(const std::string& id);
    void OnPurchaseFlag();
    void OnActivateFlag();
    void OnOpen() override;
    void OnClose() override;
};
