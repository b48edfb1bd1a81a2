/*
 * Fills the map of owned pieces from two sides: OnHomeDataReceived merges the server's whole list,
 * and AddAttachment takes in single pieces as they are won or given. Both put a new piece into the
 * inventory as well and let the better-gear notification catch up. The queries filter or sort that
 * map, reading class and rarity from the definitions. Questions about upgrades combine the piece,
 * its definition and the gunsmith building, and leave the verdict to Rules.
 */
#include "game/gear/equipment/AttachmentManager.h"

#include "game/army/HeroesManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIBetterGearNotification.h"
#include "game/rules/Gear.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(AttachmentManager, BASE(BaseBehaviour))
FIELDS(AttachmentManager::MyCoolWeaponClass, weaponId, weaponLevel, id, heroId, module)

using Pieces = List<Shared<AttachmentServerData>>;

// The number alone does not settle the kind; the slot goes into the search, too.
// AttachmentIsDefined takes null as "no such kind".
Ptr<AttachmentData> AttachmentManager::GetAttachmentDataById(int id, CapoAttachmentType type) const {
    return Database::Gear()->GetGearDataById(id, type);
}
Pieces AttachmentManager::GetAvailableAttachmentsForCharacter(CapoClassType classType) const {
    Pieces fitting;
    for (auto& [id, piece] : _data) {
        auto definition = piece->attachmentData();
        // A piece without a definition has no class to compare, so it appears in no list made
        // here, nor in GetAviableAttachments, which filters this result.
        if (definition && definition->compatibleCapoClass == classType) fitting.Add(piece);
    }
    return fitting;
}
Pieces AttachmentManager::GetAviableAttachments(CapoClassType classType, CapoAttachmentType attachmentType) const {
    return GetAvailableAttachmentsForCharacter(classType).Where(
        [&](auto& piece) { return piece->Type() == attachmentType; });
}
Pieces AttachmentManager::SortedData() const {
    Pieces sorted;
    for (auto& [id, piece] : _data) sorted.Add(piece);
    // Ascending, so the rarest come last; equal rarity is ordered by kind, then by level. A piece
    // without a definition sorts as common.
    sorted.SortBy([](auto& piece) { return std::tuple(piece->Rarity(), piece->attachmentId, piece->level); });
    return sorted;
}

// Each piece is an item in the inventory, too.
static void AddToInventory(const AttachmentServerData& piece, bool isNew) {
    CollectionItemType kind;
    // The inventory's kinds have lower-case names, while AddAttachment stores the slot in upper
    // case: "TORSO" is looked up as "torso". Text that names no kind is filed under none.
    if (!TryParse(ToLower(piece.type), kind)) kind = CollectionItemType::none;
    Player::Inventory()->AddItem(ToText(piece.attachmentId), 1, kind, isNew, piece.id);
}

void AttachmentManager::OnHomeDataReceived(const Pieces& items) {
    for (auto& piece : items) {
        // For a piece already here, a different number of rolls is the sign that the server has
        // newer sub-stats. Just these two fields are taken over; level and owner stay as they are
        // in the local object, which others may be holding.
        if (auto known = GetAttachmentServerDataByID(piece->id); known && known->rolls != piece->rolls) {
            known->subStats = piece->subStats;  // drawn anew, and the answer got lost with the connection
            known->rolls = piece->rolls;
            RecalibrationData::ClearCoins();
        }
        // Kinds that the database does not know are left out, and known pieces are not replaced,
        // so receiving the same list twice adds nothing to map or inventory.
        if (!AttachmentIsDefined(piece->attachmentId, piece->Type()) || _data.Contains(piece->id)) continue;
        piece->tiers = {0};
        _data.Add(piece->id, piece);
        AddToInventory(*piece, false);
    }
    // Runs once after the loop, and for an empty list as well, so the state is worked out from the
    // finished map.
    UIBetterGearNotification::UpdateHomeNotificationState();
}
Shared<AttachmentServerData> AttachmentManager::AddAttachment(
    const std::string& id, int level, int attachmentId, const std::string& type,
    const List<Shared<AttachmentServerData_SubStat>>& subStats, const std::string& element, bool needRecalib) {
    // It may have come with the home data, or as a reward, before its owner is told.
    if (auto known = GetAttachmentServerDataByID(id); known && !id.empty()) return known;
    // The empty list of tiers is fine, as this constructor sets the single tier 0 anyway. Upper
    // case matches the slot names, such as WEAPON, that Type() parses.
    auto piece = New<AttachmentServerData>(id, level, attachmentId, 0, List<int>(), ToUpper(type));
    piece->subStats = subStats;
    piece->needsRecalibration = needRecalib;
    // Just a piece with an empty id can find its key taken here, as other known ids have returned
    // above.
    if (!_data.Contains(id)) _data.Add(id, piece);
    UIBetterGearNotification::OnAttachmentAdded(piece);
    AddToInventory(*piece, true);
    return piece;
}
void AttachmentManager::AddWeaponFromServer(const Json& serverWeapon) {
    auto weapon = FromJson<MyCoolWeaponClass>(serverWeapon);
    // The owner is written to the returned piece, which is the one in the map whether it was new
    // or known.
    AddAttachment(weapon.id, weapon.weaponLevel, weapon.weaponId, "weapon", {})->assignedCapo = weapon.heroId;
    // The assignment is kept on both sides, piece and hero. If the hero is not among the local
    // ones, the piece alone remembers it.
    if (auto hero = Managers::Heroes()->GetLocalHeroData(weapon.heroId))
        hero->ServerItem()->AssignedWeaponId = weapon.id;
}

Ptr<Velmo::Building> AttachmentManager::Gunsmith() {
    auto home = Player::PrimaryWorld();
    auto gunsmith = home->GetBuildingById(Rules::Gunsmith);
    // Homes without a gunsmith use the aircraft factory in its place, for the level and for the
    // upgrade requirement alike.
    return gunsmith ? gunsmith : home->GetBuildingById(Rules::AircraftFactory);
}
int AttachmentManager::GunsmithLevel() {
    auto gunsmith = Gunsmith();
    // A building still under construction counts like no building at all.
    return gunsmith && !gunsmith->isBuildingConstructionProcessActive() ? gunsmith->level() : 0;
}
std::string AttachmentManager::WhyNotUpgrade(const AttachmentServerData& piece) {
    auto definition = piece.attachmentData();
    // Without a definition the number of levels is passed as 0; the other values are still filled
    // in.
    return Rules::WhyNotUpgradeGear({.level = piece.level,
                                     .levels = definition ? definition->Levels().Count() : 0,
                                     .gunsmith = GunsmithLevel(),
                                     .needed = piece.GetNeededGunsmithLevelForUpgrade()});
}
