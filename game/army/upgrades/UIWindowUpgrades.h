/*
 * A window and its view, from which the player goes on to heroes, artillery or weapons. The view's
 * handlers rely on OnOpen having set the locks and their texts.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

class UIWindowUpgrades : public UIWindow {
public:
    UIWindowUpgrades() { viewAssetPath = "ui/army/UIUpgradesView"; }
};

// Leads to everything that makes the army stronger.
class UIUpgradesView : public UIView {
public:
    Ref<UIGameButton> armoryButton, weaponStorageButton;
    Ref<SceneObject> armoryLockedContainer, weaponStorageLockedContainer;
    Ref<Label> lockedArtilleryText, lockedWeaponsText;

    void OnOpen() override;
    void OnButtonCapos();
    void OnButtonArmory();
    void OnButtonWeapons();
};
