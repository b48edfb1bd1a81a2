/*
 * Defines the members of the window for a single hero and lists its widget fields by name,
 * together with three operations: upgrading, switching the category and selecting a weapon.
 * Creation and closing run the base window's step before anything of their own.
 */
#include "game/army/heroes/UIWindowCapoInfo.h"

#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/UIGameButton.h"

// The list holds references to widgets. The hero, the current category, the chosen weapon button,
// the created weapon buttons and the open type are left out, as they describe what the window is
// showing at the moment.
FIELDS(UIWindowCapoInfo, BASE(UIWindow), _textDescription, holderDesc, cardAmount, upgradePrice, upgradeFlowerPrice,
       containerUpgrade, upgradeCard, capoBeckground, weaponBeckground, errorLabel, GrayscaleButtonElements, statsCapo,
       statsWeapon, statsWeaponExpanded, statsAbilty, statsFollowers, containerWeaponSelection, weaponGridLayout,
       weaponGridItem, weaponIcon, weaponName, weaponLevel, weaponSelectionName, weaponListTitle, weaponLevelText,
       abilityName, abilityDescription, AbilityVisual, categoryButtons, categoryContents)
OPERATIONS(UIWindowCapoInfo, Upgrade, ToggleCategory, OnButtonSelectWeapon)

Ref<UIWindowCapoInfo> UIWindowCapoInfo::Instance;
void UIWindowCapoInfo::Open(Ptr<CharacterData> data, OpenType openType, int openWithSection, bool withOpen) { UNBUILT; }
void UIWindowCapoInfo::Refresh() { UNBUILT; }
void UIWindowCapoInfo::Upgrade() { UNBUILT; }
void UIWindowCapoInfo::ToggleCategory(int category) { UNBUILT; }
void UIWindowCapoInfo::OnButtonSelectWeapon() { UNBUILT; }
void UIWindowCapoInfo::SetCurrentWeaponSelection() { UNBUILT; }
void UIWindowCapoInfo::SetCurrentWeaponSelection(Ptr<ButtonAttachment> button) { UNBUILT; }
void UIWindowCapoInfo::OnWeaponAssigned() { UNBUILT; }
void UIWindowCapoInfo::SetcCapoStats() { UNBUILT; }
void UIWindowCapoInfo::SetcAbilityStats() { UNBUILT; }
void UIWindowCapoInfo::SetcFollowerStats() { UNBUILT; }
void UIWindowCapoInfo::SetWeaponStats() { UNBUILT; }
void UIWindowCapoInfo::SetValues() { UNBUILT; }
void UIWindowCapoInfo::SetButtonStateValues() { UNBUILT; }
void UIWindowCapoInfo::SetDescription(const std::string& text) { UNBUILT; }
void UIWindowCapoInfo::OnUpdateStats(const std::string& activeWeaponID, const std::string& selectionWeaponID) {
    UNBUILT;
}
void UIWindowCapoInfo::ToggleBackground(bool showCapo) { UNBUILT; }
void UIWindowCapoInfo::InitAllCapoWeapons() { UNBUILT; }
void UIWindowCapoInfo::RefreshWeaponList() { UNBUILT; }
void UIWindowCapoInfo::OnUpgradeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowCapoInfo::OnCreated() {
    // The base class goes first, so that whatever follows works on a window that is already
    // created.
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowCapoInfo::Close() {
    // The base class closes first here, too.
    UIWindow::Close();
    UNBUILT;
}
