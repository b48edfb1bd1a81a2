/*
 * Declares the window that remembers which flag building it was opened for, and the view that lets
 * the player pick, buy and use a pattern.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class FlagItem;
class UIBuildingRender;
class UIGameButton;
namespace Velmo {
class Building;
}  // namespace Velmo

// The flag of the base.
class UIWindowFlag : public UIWindow {
public:
    // May be null; the view then looks up a flag building itself.
    Ref<Velmo::Building> currentBuilding;

    UIWindowFlag();
    void OnOpenWithBuilding(Ptr<Velmo::Building> openBuilding);
    void OnSelectFlag(const std::string& id);

    void Close() override;
};

// Chooses the pattern on it.
class UIFlagView : public UIView {
public:
    Ref<FlagItem> itemTemplate;
    Ref<SceneObject> holderSpecial, holderNational;
    Ref<Label> textFlagName;
    Ref<UIGameButton> buttonBuy, buttonUse;
    Ref<SceneObject> holderSpecInfo;
    Ref<Label> textCost, textActive;
    Ref<SceneObject> iconGold, iconCash;
    Ref<UIBuildingRender> _buildingRender;
    Ref<Label> textUnlockDesc;

    // Null until OnSelectFlag finds an item. Buying and activating read it without a check, so
    // they need a selection.
    Ref<FlagItem> selectedFlag;
    List<Ref<FlagItem>> listFlags;

    void OnSelectFlag(const std::string& id);
    void OnPurchaseFlag();
    void OnActivateFlag();
    void OnOpen() override;

private:
    void OnShowFlagInfo();
};
