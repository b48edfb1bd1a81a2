/*
 * Answers questions about gear from the loaded tables: upgrade needs, dismantling, sub-stat odds
 * and prices, modules and the pieces themselves. Most lookups first choose a table by slot, then a
 * list by rarity through OfRarity, then an entry by a level or amount that is held within the
 * list. Weapons are found through a map that WeaponDatabase builds on first use. Crafting recipes
 * come separately, from JSON.
 */
#include "game/data/definitions/GearDatabase.h"

#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/ui/localization/Words.h"

FIELDS(CraftingLevel, dismantlingScraps)
FIELDS(UpgradeRequirements, price, successCost, flowers, upgradeScrapsAmount, downgradeChance, failureChance,
       upgradeChance, dismantlingScraps)
FIELDS(Dismantling, rarity, scrap, gunsmithCoins)
FIELDS(CraftingServerData, levels, common, rare, epic, legendary, dismantling, silverGunsmithCoinIncreaseValue,
       goldGunsmithCoinIncreaseValue, commonGunsmithCoinIncreaseValue, legendaryGunsmithCoinIncreaseValue)
FIELDS(CraftingData, rarity, qty, needed, neededQty, price, craftTime, gunsmithLevel)
FIELDS(GearRecalibrationSkipPrice, common, rare, epic, legendary)
FIELDS(SubstatConfig, maxRolls, rollPrices, thresholds)
FIELDS(SubStatDataLevels, common, epic, exotic, legendary, rare)
FIELDS(SubStatData, key, description, levels, icon)
FIELDS(SubStatChance, rarity, chance)
FIELDS(SubStatChances, common, rare, epic, legendary)
FIELDS(SubStatPriceData, failChance, price)
FIELDS(SubStatPrices, common, rare, epic, legendary)
FIELDS(GearSubStatsData, config, list, chances, prices)
FIELDS(ElementData, id, nameKey, descriptionKey, color, icon)
FIELDS(ElementDataRoot, elements)
FIELDS(GearDatabase, BASE(DataAsset), _weapons, _armor, _substats, _elements, _modules)
FIELDS(WeaponDatabase, BASE(DataAsset), WeaponDataList, AttackVisuals)
FIELDS(WeaponLevelData, DamagePerHit, Handling, AttackRange, FireRate)
FIELDS(CapoAbilityConfig, BASE(DataAsset), effectId, abilityExpireType, abilityType, abilityActionTarget,
       abilityActionText, _abilityGraphics, Stats, OnCharacterEffect)
FIELDS(CharacterToWeaponMap, BASE(DataAsset))

std::string UpgradeRequirements::ChanceLabel() const {
    // Widened to double so that the limits compare as doubles. A float of 0.66 becomes slightly
    // more than 0.66 and still counts as high; 0.5 is medium and 0.2 is low. Only exactly 1 is
    // certain.
    double chance = upgradeChance;
    return Words(chance == 1      ? "chance_certain"
                 : chance >= 0.66 ? "chance_high"
                 : chance >= 0.33 ? "chance_medium"
                                  : "chance_low");
}
CollectionItemRarity CraftingData::GetRarity(const std::string& text) {
    CollectionItemRarity rarity;
    // `rarity` has no value until TryParse succeeds, so it is read only in that case. Value 0 is
    // common, as in OfRarity.
    return TryParse(text, rarity, true) ? rarity : CollectionItemRarity(0);
}
std::string SubStatData::Name() const { return Words(key); }
std::string SubStatData::GetDescription(const List<std::string>& args) const {
    // The arguments are passed on to the translation of the description, unlike the name, which is
    // a plain lookup by key.
    return StringExtensions::Translate(description, args);
}
std::string ElementData::Name() const { return Words(nameKey); }
std::string ElementData::Description() const { return Words(descriptionKey); }

// ---- The list of a rarity, null for exotic and none
template <class Record, class List>
static Ptr<const List> OfRarity(const Record& record, CollectionItemRarity rarity, List Record::*common,
                                List Record::*rare, List Record::*epic, List Record::*legendary) {
    // The member pointers let one switch serve every table that has these four fields, whether
    // they are lists or single prices. The result points into `record`, so the record must outlive
    // it.
    switch (int(rarity)) {
        case 0:
            return &(record.*common);
        case 1:
            return &(record.*rare);
        case 2:
            return &(record.*epic);
        case 3:
            return &(record.*legendary);
        default:
            return nullptr;
    }
}

Shared<CraftingServerData> GearDatabase::GetUpgradeDataByType(CapoAttachmentType slot) const {
    // Every slot other than the weapon shares the armor's table.
    return slot == CapoAttachmentType::WEAPON ? _weapons->UpgradeData() : _armor->UpgradeData();
}
Shared<UpgradeRequirements> GearDatabase::GetUpgradeRequirements(CapoAttachmentType slot, CollectionItemRarity rarity,
                                                                 int level) const {
    using Data = CraftingServerData;
    // Kept in a local because `list` below points into this object.
    auto data = GetUpgradeDataByType(slot);
    auto list = OfRarity(*data, rarity, &Data::common, &Data::rare, &Data::epic, &Data::legendary);
    // A level outside the list takes the nearest entry: in a list of 10, level 12 reads index 9
    // and level -1 reads index 0. The result is null only for a rarity without a list or an entry
    // that is itself null.
    return list ? (*list)[Clamp(level, 0, list->Count() - 1)] : nullptr;
}
CraftingLevel GearDatabase::GetCraftingLevelData(CapoAttachmentType slot, int level) const {
    auto data = GetUpgradeDataByType(slot);
    // Held within the list in the same way, but returned by value, so the caller gets a copy.
    return data->levels[Clamp(level, 0, data->levels.Count() - 1)];
}
Shared<Dismantling> GearDatabase::GetDismantlingDataByRarity(CapoAttachmentType slot, const std::string& rarity) const {
    // Compares the rarity as text, so the spelling and case must match the table's exactly.
    for (auto& entry : GetUpgradeDataByType(slot)->dismantling)
        if (entry->rarity == rarity) return entry;
    return nullptr;
}
List<SubStatChance> GearDatabase::GetCoinChancesByRarity(CollectionItemRarity rarity) const {
    using Chances = SubStatChances;
    auto list =
        OfRarity(_substats->chances, rarity, &Chances::common, &Chances::rare, &Chances::epic, &Chances::legendary);
    // A rarity without a list gives an empty list rather than null, so callers can loop over the
    // result directly.
    return list ? *list : List<SubStatChance>();
}
static SubStatPriceData SubStatPriceOf(const SubStatPrices& prices, CollectionItemRarity rarity, int amount) {
    using Prices = SubStatPrices;
    auto list = OfRarity(prices, rarity, &Prices::common, &Prices::rare, &Prices::epic, &Prices::legendary);
    // A negative amount or a rarity without a list gives zeros for both price and chance. Amounts
    // past the end keep the last entry: with 4 entries, amount 7 reads index 3.
    return amount < 0 || !list ? SubStatPriceData() : (*list)[std::min(amount, list->Count() - 1)];
}
int GearDatabase::GetSubstatPrice(CollectionItemRarity rarity, int amount) const {
    return SubStatPriceOf(_substats->prices, rarity, amount).price;
}
float GearDatabase::GetSubstatChance(CollectionItemRarity rarity, int amount) const {
    // This is the chance to fail, so a higher number is worse for the player.
    return SubStatPriceOf(_substats->prices, rarity, amount).failChance;
}
int GearDatabase::GetSkipRecalibrationPrice(CollectionItemRarity rarity) const {
    using Prices = GearRecalibrationSkipPrice;
    // The members are single ints here, so OfRarity returns a pointer to the price itself.
    auto price = OfRarity(_substats->config.rollPrices, rarity, &Prices::common, &Prices::rare, &Prices::epic,
                          &Prices::legendary);
    return price ? *price : 0;
}
Shared<SubStatData> GearDatabase::GetSubstatDataById(const std::string& id) const {
    for (auto& entry : _substats->list)
        if (entry->key == id) return entry;
    return nullptr;
}
Shared<ElementData> GearDatabase::GetElementDataByType(const std::string& id) const {
    for (auto& entry : _elements->elements)
        if (entry->id == id) return entry;
    return nullptr;
}
Shared<WModuleTable> GearDatabase::GetModule(int id) const {
    // Ids below 1 stand for no module and end in null without a search.
    if (id >= 1)
        for (auto& table : _modules->module)
            if (table->id == id) return table;
    return nullptr;
}
Ptr<AttachmentData> GearDatabase::GetGearDataById(int id, CapoAttachmentType slot) const {
    switch (slot) {
        case CapoAttachmentType::WEAPON:
            // With `true`, an id that isn't found gives some other weapon instead of null, as long
            // as the map has one. Armor is looked up by id alone.
            return _weapons->GetWeaponDataById(id, true);
        case CapoAttachmentType::TORSO:
        case CapoAttachmentType::LEGS:
            return _armor->GetArmorDataById(id);
        default:
            return nullptr;
    }
}
void GearDatabase::ParseCraftingData(const std::string& json) {
    Json items = Json::Parse(json)["items"];
    // Tested before the old recipes are cleared, so an answer without a list of items leaves them
    // in place.
    if (!items.IsList()) return;
    craftingData.Clear();
    for (auto& item : items.Items()) {
        auto recipe = New<CraftingData>(FromJson<CraftingData>(item));
        // Keyed by the rarity that is made, not the one consumed. Text that isn't a known rarity
        // lands under common.
        craftingData.Add(recipe->Rarity(), recipe);
    }
}

const Map<std::string, Ref<AttachmentData>>& WeaponDatabase::Data() {
    // The map is filled once and then kept, so later changes to WeaponDataList don't show up in
    // it. If no weapon qualifies it stays empty and the list is walked again on the next call.
    if (_data.Empty())
        for (auto& weapon : WeaponDataList)
            if (weapon->IncludeInLists) _data.Add(ToText(weapon->ID()), weapon);
    return _data;
}
Ptr<AttachmentData> WeaponDatabase::GetWeaponDataById(int id, bool getAny) {
    auto& weapons = Data();
    // Only weapons with IncludeInLists are in the map; the others aren't found even by their exact
    // id.
    if (auto weapon = weapons.Find(ToText(id))) return *weapon;
    return getAny && !weapons.Empty() ? weapons.begin()->value.Get() : nullptr;
}
int WeaponLevelData::GetDamagePerHit(bool includeVip, int vipLevel, bool hasPremium) const {
    if (!includeVip) return DamagePerHit;
    float damage = float(DamagePerHit);
    // The modifier is a fraction added to the base: 200 damage with a modifier of 0.25 gives 200 *
    // 0.25 + 200 = 250.
    return ToInt(damage * VipInfo::ReturnModifierValue(VipPerkEnum::CapoAttack, vipLevel, hasPremium) + damage);
}
