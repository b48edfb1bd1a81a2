/*
 * Declares the tables for gear as a whole: upgrading, dismantling, crafting, sub-stats, elements
 * and modules. GearDatabase ties them together and refers to the weapon and armor databases, which
 * each bring their own upgrade table. The tables are plain records held through Shared, and
 * setters replace a whole table at once. Tables split by rarity repeat the same four field names,
 * which the lookups rely on.
 */
#pragma once
#include "game/combat/sim/records/GearRecords.h"
#include "game/core/generic/Collections.h"
#include "game/data/definitions/DefinitionKinds.h"

class ArmorDatabase;
class AttachmentData;
class ItemStatsContainer;
class SpriticleBulletData;
class WeaponDatabase;
struct WModuleTable;
struct WModuleTables;
// Can be declared without its values because a scoped enum has int as its underlying type by
// default. That is enough to pass it around and to use it as a map's key type here.
enum class CollectionItemRarity;

// ---- Upgrading, dismantling and crafting

struct CraftingLevel {
    int dismantlingScraps = 0;
};
struct UpgradeRequirements {
    int price = 0;
    int successCost = 0;
    int flowers = 0;
    int upgradeScrapsAmount = 0;
    float downgradeChance = 0;  // fractions
    float failureChance = 0;
    float upgradeChance = 0;
    int dismantlingScraps = 0;

    std::string ChanceLabel() const;
};
struct Dismantling {
    // Kept as text and matched as such by GetDismantlingDataByRarity, unlike the recipes, whose
    // rarity is parsed.
    std::string rarity;
    int scrap = 0;
    int gunsmithCoins = 0;
};
struct CraftingServerData {  // of one kind of slot
    // Indexed by level; a level past the end uses the last entry.
    List<CraftingLevel> levels;
    List<Shared<UpgradeRequirements>> common;  // by the item's present level, as the next
    List<Shared<UpgradeRequirements>> rare;
    List<Shared<UpgradeRequirements>> epic;
    List<Shared<UpgradeRequirements>> legendary;
    List<Shared<Dismantling>> dismantling;
    float silverGunsmithCoinIncreaseValue = 0;
    float goldGunsmithCoinIncreaseValue = 0;
    float commonGunsmithCoinIncreaseValue = 0;
    float legendaryGunsmithCoinIncreaseValue = 0;
};
struct CraftingData {
    std::string rarity;  // made
    int qty = 0;
    std::string needed;  // consumed
    int neededQty = 0;
    int price = 0;
    int64_t craftTime = 0;  // seconds
    int gunsmithLevel = 0;

    // Parsed anew from the text on each call, so it follows any change to `rarity`.
    CollectionItemRarity Rarity() const { return GetRarity(rarity); }
    CollectionItemRarity Needed() const { return GetRarity(needed); }
    static CollectionItemRarity GetRarity(const std::string& text);  // common for any other text
};

// ---- Sub-stats

struct GearRecalibrationSkipPrice {
    int common = 0;
    int rare = 0;
    int epic = 0;
    int legendary = 0;
};
struct SubstatConfig {
    int maxRolls = 0;
    // GetSkipRecalibrationPrice reads these as the price of skipping a recalibration.
    GearRecalibrationSkipPrice rollPrices;
    List<int> thresholds;
};
// The fields aren't in order of rarity, so set them by name rather than by position.
struct SubStatDataLevels {
    float common = 0;
    float epic = 0;
    float exotic = 0;
    float legendary = 0;
    float rare = 0;
};
struct SubStatData {
    // Serves both as the id for GetSubstatDataById and as the key of the translated name.
    std::string key;
    std::string description;
    SubStatDataLevels levels;
    Ref<Sprite> icon;

    std::string Name() const;
    std::string GetDescription(const List<std::string>& args) const;
};
struct SubStatChance {
    std::string rarity;
    float chance = 0;
};
struct SubStatChances {  // by the rarity of the coin
    List<SubStatChance> common;
    List<SubStatChance> rare;
    List<SubStatChance> epic;
    List<SubStatChance> legendary;
};
struct SubStatPriceData {
    float failChance = 0;
    int price = 0;
};
struct SubStatPrices {
    // Indexed by the amount given to GetSubstatPrice and GetSubstatChance, from 0. The last entry
    // also covers larger amounts, so a list needn't go on for ever.
    List<SubStatPriceData> common;
    List<SubStatPriceData> rare;
    List<SubStatPriceData> epic;
    List<SubStatPriceData> legendary;
};
struct GearSubStatsData {
    SubstatConfig config;
    List<Shared<SubStatData>> list;
    SubStatChances chances;
    SubStatPrices prices;
};

struct ElementData {
    std::string id;
    // Translation keys, not text to show; Name() and Description() look them up.
    std::string nameKey;
    std::string descriptionKey;
    ::Color color;
    Ref<Sprite> icon;

    std::string Name() const;
    std::string Description() const;
};
struct ElementDataRoot {
    List<Shared<ElementData>> elements;
};

// Everything about gear that isn't one piece's own.
class GearDatabase : public DataAsset {
public:
    Ref<WeaponDatabase> _weapons;
    Ref<ArmorDatabase> _armor;
    Shared<GearSubStatsData> _substats;
    Shared<ElementDataRoot> _elements;
    Shared<WModuleTables> _modules;
    // By the rarity made. Not among the registered fields of the asset: ParseCraftingData fills
    // it, and until then it is empty.
    Map<CollectionItemRarity, Shared<CraftingData>> craftingData;

    const Shared<GearSubStatsData>& Substats() const { return _substats; }
    // Swaps the pointer and leaves the old table untouched, so code that kept the earlier one goes
    // on reading the earlier values. The other setters work alike.
    void SetSubstats(const Shared<GearSubStatsData>& substats) { _substats = substats; }
    const Shared<WModuleTables>& Modules() const { return _modules; }
    void SetModules(const Shared<WModuleTables>& modules) { _modules = modules; }
    const Shared<ElementDataRoot>& Elements() const { return _elements; }
    void SetElements(const Shared<ElementDataRoot>& elements) { _elements = elements; }
    // The databases are handed out as plain Ptr; the Ref members above are what this asset holds
    // them by.
    Ptr<ArmorDatabase> Armor() const { return _armor; }
    Ptr<WeaponDatabase> Weapons() const { return _weapons; }

    Shared<CraftingServerData> GetUpgradeDataByType(CapoAttachmentType slot) const;
    // Null for a rarity that has no list, such as exotic, so test the result. Levels out of range
    // are no reason for null.
    Shared<UpgradeRequirements> GetUpgradeRequirements(CapoAttachmentType slot, CollectionItemRarity rarity,
                                                       int level) const;
    CraftingLevel GetCraftingLevelData(CapoAttachmentType slot, int level) const;
    Shared<Dismantling> GetDismantlingDataByRarity(CapoAttachmentType slot, const std::string& rarity) const;
    List<SubStatChance> GetCoinChancesByRarity(CollectionItemRarity rarity) const;
    // Upgrades use the same odds as coins, so a change to the coin table changes both.
    List<SubStatChance> GetSubstatUpgradeChanceByRarity(CollectionItemRarity rarity) const {
        return GetCoinChancesByRarity(rarity);
    }
    int GetSubstatPrice(CollectionItemRarity rarity, int amount) const;
    float GetSubstatChance(CollectionItemRarity rarity, int amount) const;
    // 0 for a rarity without a price, which can't be told apart from a price of 0.
    int GetSkipRecalibrationPrice(CollectionItemRarity rarity) const;
    Shared<SubStatData> GetSubstatDataById(const std::string& id) const;
    Shared<ElementData> GetElementDataByType(const std::string& id) const;
    Shared<WModuleTable> GetModule(int id) const;
    // Null for slots other than weapon, torso and legs. For a weapon, the result may have another
    // id than the one asked for.
    Ptr<AttachmentData> GetGearDataById(int id, CapoAttachmentType slot) const;
    void ParseCraftingData(const std::string& json);
};

class WeaponDatabase : public DataAsset {
public:
    // Not among the registered fields; it must be set through SetUpgradeData before upgrade
    // lookups for weapons.
    Shared<CraftingServerData> _upgradeData;
    List<Ref<AttachmentData>> WeaponDataList;
    SerializableDictionary<int, Ref<SpriticleBulletData>> AttackVisuals;  // by weapon id
    // A cache over WeaponDataList, reached through Data(). Its keys are ids as text, so convert an
    // int id before a search.
    Map<std::string, Ref<AttachmentData>> _data;

    const Shared<CraftingServerData>& UpgradeData() const { return _upgradeData; }
    void SetUpgradeData(const Shared<CraftingServerData>& data) { _upgradeData = data; }
    const Map<std::string, Ref<AttachmentData>>& Data();  // by id; made on first use
    // Without `getAny` an unknown id gives null; with it, the first weapon the map yields, and
    // null only if the map is empty.
    Ptr<AttachmentData> GetWeaponDataById(int id, bool getAny = false);
};

struct WeaponLevelData {
    // The base value; GetDamagePerHit returns it unchanged unless the VIP bonus is asked for.
    int DamagePerHit = 0;
    float Handling = 0;
    float AttackRange = 0;
    float FireRate = 0;

    int GetDamagePerHit(bool includeVip, int vipLevel, bool hasPremium) const;
};

// ---- Assets that nothing reads

class CapoAbilityConfig : public DataAsset {
public:
    std::string effectId;
    AbilityExpireType abilityExpireType = AbilityExpireType::Instant;
    std::string abilityType;
    AbilityActionTarget abilityActionTarget = AbilityActionTarget::None;
    std::string abilityActionText;
    Ref<Sprite> _abilityGraphics;
    Ref<ItemStatsContainer> Stats;
    Ref<SceneObject> OnCharacterEffect;
};
class CharacterToWeaponMap : public DataAsset {};
