#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

class UIWindowUpgrades : public UIWindow {
public:
    Ref<UIGameButton> armoryButton;
    Ref<Image> armoryBackground;
    Ref<SceneObject> armoryLockedContainer;
    Ref<UIGameButton> weaponStorageButton;
    Ref<Image> weaponStorageBackground;
    Ref<SceneObject> weaponStorageLockedContainer;
    Ref<Label> lockedArtilleryText, lockedWeaponsText;

    UIWindowUpgrades() { viewAssetPath = "ui/army/UIWindowUpgrades"; }
    void Open() override;
    void Initialize();
    void OnButtonCapos();
    void OnButtonArmory();
    void OnButtonWeapons();
};
