/*
 * Finds unit definitions by id in three separate lists (heroes, followers and machinery) and
 * answers questions about size, upgrade needs and unlocking from them. The lookups come down to
 * one linear search, wrapped either to return null or to throw when the id is unknown, so callers
 * choose the behaviour by the method they call. Upgrade needs come from the unit's own level data
 * or from a shared table, which must have been received before it is read. Unlocking reads the
 * level data of buildings and writes availability into the units' server records. The ability
 * definitions at the end take their texts and values from a server record.
 */
#include "game/data/definitions/CharacterDatabase.h"

#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

// _upgradeData is left out of this list because it is not part of the asset; OnReceivedUpgradeData
// sets it at run time.
FIELDS(CharacterDatabase, BASE(DataAsset), HeroListData, FollowerListData, MachineryListData, CharacterAbilityList,
       AttackVisuals, RogueSoloAlternateEffect, HeroCombatSize, HeroHomeSize)
FIELDS(CharacterAbilityData, BASE(DataAsset), abilityId, abilityExpireType, abilityType, abilityActionTarget,
       abilityActionText, abilityVisualColor, _abilityGraphics, Stats, OnCharacterEffect, _name, desc,
       developerDescription, fakeData, realData)
FIELDS(AbilityLevelData)

static Ptr<CharacterData> FindCharacter(const List<Ref<CharacterData>>& list, int id) {
    // The first match wins, so an id that appears twice in a list hides the later entry.
    for (auto& character : list)
        if (character->id() == id) return character;
    return nullptr;
}
// Turns a failed search into an exception, so callers may use the result without a null check. The
// text must end in an open quote and the value, since the closing quote is added here: "Hero with
// id '7" becomes "Hero with id '7' is not defined."
static Ptr<CharacterData> NeedCharacter(const List<Ref<CharacterData>>& list, int id, const std::string& text) {
    if (auto character = FindCharacter(list, id)) return character;
    throw Error(text + "' is not defined.");
}

Ptr<CharacterData> CharacterDatabase::GetCharacterData(int id) const {
    // Ids start at 1, so zero and negative numbers mean no unit and skip the search.
    if (id <= 0) return nullptr;
    // The order matters if an id is in more than one list: heroes come before followers, and
    // followers before machinery.
    for (auto list : {&HeroListData, &FollowerListData, &MachineryListData})
        if (auto character = FindCharacter(*list, id)) return character;
    return nullptr;
}
Ptr<CharacterData> CharacterDatabase::GetCharacterData(CharacterGroup type, int id) const {
    // Only ids of zero or less and other groups give null here. A positive id that is missing from
    // its group's list throws in the lookup below.
    if (id <= 0) return nullptr;
    switch (type) {
        case CharacterGroup::Hero:
            return GetHeroData(id);
        case CharacterGroup::Infantry:
            return GetFollowerData(id);
        case CharacterGroup::AircraftAndVehicles:
            return GetMachineryData(id);
        default:
            return nullptr;
    }
}
// Unlike the overload for plain numbers, this has no early exit for zero. A type that is not
// listed throws for infantry and machinery, and gives the first hero for the hero group.
Ptr<CharacterData> CharacterDatabase::GetCharacterData(CharacterGroup type, CharacterType id) const {
    switch (type) {
        case CharacterGroup::Hero:
            return GetHeroData(id);
        case CharacterGroup::Infantry:
            return GetFollowerData(id);
        case CharacterGroup::AircraftAndVehicles:
            return GetMachineryData(id);
        default:
            return nullptr;
    }
}
Ptr<CharacterData> CharacterDatabase::GetHeroData(CharacterType troopType) const {
    auto hero = FindCharacter(HeroListData, int(troopType));
    // An unlisted type yields the first hero instead of an error, so the order of HeroListData
    // decides the fallback and the list must not be empty. Code that has to notice an unknown hero
    // should use the overload that takes a number, which throws.
    return hero ? hero : HeroListData.First().Get();
}
Ptr<CharacterData> CharacterDatabase::GetHeroData(int id) const {
    return NeedCharacter(HeroListData, id, Format("Hero with id '{0}", id));
}
Ptr<CharacterData> CharacterDatabase::GetFollowerData(CharacterType followerType) const {
    return NeedCharacter(FollowerListData, int(followerType), Format("Hero type '{0}", followerType));
}
Ptr<CharacterData> CharacterDatabase::GetFollowerData(int followerId) const {
    return NeedCharacter(FollowerListData, followerId, Format("follower id '{0}", followerId));
}
Ptr<CharacterData> CharacterDatabase::GetMachineryData(CharacterType machineId) const {
    return NeedCharacter(MachineryListData, int(machineId), Format("Hero id '{0}", machineId));
}
Ptr<CharacterData> CharacterDatabase::GetMachineryData(int machineId) const {
    return NeedCharacter(MachineryListData, machineId, Format("Hero id '{0}", machineId));
}

// Appends without clearing the target, which lets GetAllCharacterDatas gather three lists into
// one. With the flag false every entry is taken; with it true, only those with includeInLists set.
static void AddListed(List<Ref<CharacterData>>& to, const List<Ref<CharacterData>>& from, bool includeInListsOnly) {
    for (auto& character : from)
        if (!includeInListsOnly || character->includeInLists) to.Add(character);
}
List<Ref<CharacterData>> CharacterDatabase::GetMachineryList(bool includeInListsOnly) const {
    List<Ref<CharacterData>> list;
    AddListed(list, MachineryListData, includeInListsOnly);
    return list;
}
List<Ref<CharacterData>> CharacterDatabase::GetAllCharacterDatas(bool includeInListsOnly) const {
    List<Ref<CharacterData>> all;
    // The result keeps the order heroes, followers, machinery, and the asset's order within each
    // group.
    for (auto list : {&HeroListData, &FollowerListData, &MachineryListData}) AddListed(all, *list, includeInListsOnly);
    return all;
}
List<Ref<CharacterData>> CharacterDatabase::GetHeroDatas(CapoClassType type) const {
    return HeroListData.Where([type](auto& hero) { return hero->_classType == type; });
}
Ptr<CharacterAbilityData> CharacterDatabase::GetAbilityData(const std::string& id) const {
    for (auto& ability : CharacterAbilityList)
        if (ability->abilityId == id) return ability;
    return nullptr;
}
// The same factor goes on all three axes, so the model keeps its proportions. With the default
// fields a hero is 1 in combat and 0.5 at home.
Vector3 CharacterDatabase::GetHeroSize(bool isCombat) const {
    float size = isCombat ? HeroCombatSize : HeroHomeSize;
    return {size, size, size};
}
Vector3 CharacterDatabase::GetArtillerySize(bool isCombat, CharacterType type) const {
    // Only the FlyingWhale outside combat is halved; every other case keeps its full size.
    return !isCombat && type == CharacterType::FlyingWhale ? Vector3{0.5f, 0.5f, 0.5f} : Vector3{1, 1, 1};
}
// Joins the levels with no separator, so heroes at levels 3 and 12 give "312". Heroes without a
// server record add nothing, so a position in the text does not identify a hero.
std::string CharacterDatabase::OnGetHeroLevelStr() const {
    std::string levels;
    for (auto& hero : HeroListData)
        if (auto record = hero->ServerItem()) levels += ToText(record->Level);
    return levels;
}

Shared<CharacterUpgradeData::UpgradeData> CharacterDatabase::GetUpgradeRequirementsByLevel(int level,
                                                                                           CharacterGroup group,
                                                                                           int unitID) const {
    // Machinery and infantry carry their upgrade needs in their own level data, and an unknown
    // unitID throws here. For the other groups unitID is not used at all.
    if (group == CharacterGroup::AircraftAndVehicles)
        return GetMachineryData(unitID)->GetLevelData(level)->levelUpgradeData;
    if (group == CharacterGroup::Infantry) return GetFollowerData(unitID)->GetLevelData(level)->levelUpgradeData;
    // Needs _upgradeData to have been received. Heroes use the capos table, and any group not
    // handled above uses units.
    auto& table = group == CharacterGroup::Hero ? _upgradeData->capos : _upgradeData->units;
    // Levels count from 1 and the table from 0. With 10 entries, level 1 reads entry 0, level 0 is
    // held at entry 0 as well, and level 15 is held at entry 9. The table needs at least one entry
    // for the clamp to give a valid index.
    return table[Clamp(level - 1, 0, table.Count() - 1)];
}
Shared<CharacterUpgradeData::UpgradeData> CharacterDatabase::GetUpgradeRequirementsByLevelSpecial(int level,
                                                                                                  CharacterGroup group,
                                                                                                  int unitID) const {
    // Differs from GetUpgradeRequirementsByLevel in two ways: heroes too are read from their own
    // level data instead of the shared table, and an unknown unit or group gives null instead of
    // throwing.
    auto unit = group == CharacterGroup::Hero                  ? FindCharacter(HeroListData, unitID)
                : group == CharacterGroup::Infantry            ? FindCharacter(FollowerListData, unitID)
                : group == CharacterGroup::AircraftAndVehicles ? FindCharacter(MachineryListData, unitID)
                                                               : nullptr;
    return unit ? unit->GetLevelData(level)->levelUpgradeData : nullptr;
}
bool CharacterDatabase::IsCharacterUnlocked(Ptr<World> w, int charId) const {
    auto unit = GetCharacterData(charId);
    auto teacher = unit ? w->GetBuildingByType(unit->FactoryType()) : nullptr;
    // A unit counts as locked when its factory is not in the world, and also while that factory is
    // being built or upgraded.
    if (!teacher || teacher->isBuildingConstructionProcessActive()) return false;
    // Each level lists only what it adds, so all levels up to the current one are searched. A
    // factory at level 3 checks levels 1, 2 and 3; one at level 0 checks none and the unit stays
    // locked.
    for (int level = 1; level <= teacher->level(); level++)
        if (teacher->buildingData->GetLevelData(level)->GetUnlockId(unit->Type).Contains(charId)) return true;
    return false;
}
// Marks the followers in the building's level data as available. It ignores a null building and
// any type other than the infantry factory, and it never makes a follower unavailable again.
void CharacterDatabase::ValidateUnlockUnits(Ptr<Velmo::Building> building) {
    if (!building || building->buildingData->buildingType != BuildingType::VelmoInfantryFactory) return;
    for (int id : building->levelData()->unlockFollower) {
        // Zero is an empty slot in the unlock list, not a unit.
        if (id == 0) continue;
        // Availability is kept in two places, the unit's record and the followers manager, so both
        // are told.
        SetFlowerAvailable(id, true);
        Managers::Followers()->SetFlowerAvailable(id, true);
    }
}
void CharacterDatabase::SetFlowerAvailable(int id, bool isAvailable) {
    auto follower = FindCharacter(FollowerListData, id);
    if (!follower) return;
    // The follower list can also hold units that count as heroes, and these keep the flag in a
    // different server record. An unknown id was already ignored above.
    if (follower->IsHero())
        follower->ServerItem()->SetIsAvailable(isAvailable);
    else
        follower->ServerItemUnit()->isAvailable = isAvailable;
}
// Puts one shared material on the render parts of every level's look, for all units, including
// those hidden from lists. Looks without a CharacterLevelRenderer and empty part slots are
// skipped.
void CharacterDatabase::SetAllRimMaterials() {
    auto material = Database::Materials()->WorldObjectsOpaqRim;
    for (auto& character : GetAllCharacterDatas())
        for (auto& look : character->LevelPrefabs)
            if (auto renderer = look->Get<CharacterLevelRenderer>())
                for (auto& part : renderer->charMainRenders)
                    if (part) part->SetMaterial(material);
}

// A missing record is logged and leaves the ability as it was. Otherwise the texts are copied,
// realData shares the record with the caller, and fakeData starts again as a new object, so values
// written to the earlier one are no longer seen through this ability.
void CharacterAbilityData::OnParseCharacterAbilityData(const Shared<AbilityServerData>& fingerprint) {
    if (!fingerprint) {
        Log::Error("OnParseCharacterAbilityData FAILED");
        return;
    }
    _name = fingerprint->name;
    desc = fingerprint->desc;
    developerDescription = fingerprint->developerDescription;
    fakeData = New<AbilityLevelsFingerPrintData>();
    realData = fingerprint;
}
// The stored name is a key, translated on each call, so the result follows whatever Words returns
// at that moment.
std::string CharacterAbilityData::Name() const { return Words(_name); }
std::string CharacterAbilityData::Description() const { return Words(desc); }
