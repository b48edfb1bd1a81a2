/*
 * Offers the ways to upgrade heroes, machines and weapons, and locks the latter two while their
 * building is missing. OnOpen sets the locks and writes the text that names the missing building.
 * The button handlers later read both back, so a press is judged by what was found at opening.
 */
#include "game/army/upgrades/UIWindowUpgrades.h"

#include "game/army/upgrades/UIWindowArtilleryResearch.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/rules/Gear.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/world/grid/World.h"

FIELDS(UIWindowUpgrades, BASE(UIWindow))
FIELDS(UIUpgradesView, BASE(UIView), armoryButton, weaponStorageButton, armoryLockedContainer,
       weaponStorageLockedContainer, lockedArtilleryText, lockedWeaponsText)
OPERATIONS(UIUpgradesView, OnButtonCapos, OnButtonArmory, OnButtonWeapons)

static Ptr<BuildingData> Factory(BuildingType type) { return Database::Buildings()->GetBuildingDataByType(type); }
// Takes the id of a building, not its type, and looks for it in the active world. Without it the
// button is half transparent and the lock lies over it.
static void Offer(const Ref<UIGameButton>& button, const Ref<SceneObject>& lock, int building) {
    bool stands = bool(Velmo::Game::Instance->ActiveWorld()->GetBuildingById(building));
    button->SetAlpha(stands ? 1 : 0.5f);  // a press tells why it is locked
    lock->SetActive(!stands);
}
static void SayWhatIsMissing(const Ref<Label>& text, const char* key, Ptr<BuildingData> building) {
    text->SetText(Words(key, building->Name()));
}
void UIUpgradesView::OnOpen() {
    UIView::OnOpen();
    // The factory is known by type and needs its id looked up, while the gunsmith's constant
    // already is an id.
    Offer(armoryButton, armoryLockedContainer, Factory(BuildingType::VelmoVehicleFactory)->id());
    Offer(weaponStorageButton, weaponStorageLockedContainer, Rules::Gunsmith);
    // Written even when nothing is locked; TellIfLocked uses the text only while the lock shows.
    SayWhatIsMissing(lockedArtilleryText, "artillery_needs", Factory(BuildingType::VelmoVehicleFactory));
    SayWhatIsMissing(lockedWeaponsText, "gear_needs", Database::Buildings()->GetBuildingDataById(Rules::Gunsmith));
}
// Heroes have no lock. The page is opened in the callback of GoTo, without an id, which means the
// hero shown last.
void UIUpgradesView::OnButtonCapos() {
    auto heroes = GameUI::GetWindow<UIWindowCombatUpgrade>();
    controller->GoTo(heroes, controller, [heroes] { heroes->OpenCapo(); });
}
// From which headquarters level on, or else that the building is still to be built.
static bool TellIfLocked(const Ref<SceneObject>& lock, PopupLockType type, const Ref<Label>& missing) {
    // The lock object itself is the record of what OnOpen found.
    if (!lock->IsActive()) return false;
    // The popup has the first say; only if it has nothing to tell does the message about the
    // missing building appear.
    if (!PopupLockedScreen::TellIfLocked(type)) SystemMessages::AddMessage(missing->Text());
    return true;
}
void UIUpgradesView::OnButtonArmory() {
    if (TellIfLocked(armoryLockedContainer, PopupLockType::Artillery, lockedArtilleryText)) return;
    controller->GoTo(GameUI::GetWindow<UIWindowArtilleryResearch>(), controller);
}
void UIUpgradesView::OnButtonWeapons() {
    if (TellIfLocked(weaponStorageLockedContainer, PopupLockType::Gunsmith, lockedWeaponsText)) return;
    // Even with the gunsmith in place an empty inventory is not opened, but answered with a
    // message.
    if (!Player::Inventory()->HasAnyVisibleItem()) return SystemMessages::AddMessage(Words("info_inventoryEmpty"));
    auto inventory = GameUI::GetWindow<UIWindowInventory>();
    controller->GoTo(inventory, controller, [inventory] { inventory->Init(CollectionItemType::weapon); });
}
