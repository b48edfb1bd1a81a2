#include "game/army/upgrades/UIWindowUpgrades.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindowUpgrades, BASE(UIWindow), armoryButton, armoryBackground, armoryLockedContainer, weaponStorageButton,
       weaponStorageBackground, weaponStorageLockedContainer, lockedArtilleryText, lockedWeaponsText)
OPERATIONS(UIWindowUpgrades, Initialize, OnButtonCapos, OnButtonArmory, OnButtonWeapons)
void UIWindowUpgrades::Open() {
    UIWindow::Open();
    Initialize();
}
void UIWindowUpgrades::Initialize() { UNBUILT; }
void UIWindowUpgrades::OnButtonCapos() { UNBUILT; }
void UIWindowUpgrades::OnButtonArmory() { UNBUILT; }
void UIWindowUpgrades::OnButtonWeapons() { UNBUILT; }
