/*
 * Turns gear definitions into what the game shows and fights with. An info record fills an
 * attachment's figures, while its looks come from a visual pack and its texts from translation
 * keys. The armor database builds an index by id on first use. Perks are described by a table row
 * with a type in words and an amount by body part and tier. CreateModule turns such a row into a
 * typed module object and then stamps the row's common fields on it.
 */
#include "game/gear/equipment/AttachmentData.h"

#include "game/account/Audio.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/characters/models/ItemVisualPack.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/gear/items/CollectionItem.h"
#include "game/ui/localization/Words.h"

FIELDS(AttachmentData, BASE(DataAsset), _id, IncludeInLists, _attachmentType, compatibleCapoClass, _name, _description,
       _rarity, _levels, modules, subStats, archetypeDmg, archetypeHp, archetypeSpeed, _stats, visualPack, audioShoot,
       audioReload, audioUISelect)
FIELDS(AttachmentData::ArmorVisualData, icon, prefab, visualPack, _meshes)
FIELDS(AttachmentData::ArmorVisualData::Meshes, characterType, meshHigh, materialHigh, rigHigh, meshLow, materialLow,
       rigLow)
FIELDS(ArmorDatabase, BASE(DataAsset), _upgradeData, allItems)
FIELDS(WModuleTable, BASE(WModuleInfo), icon)
FIELDS(WModuleTables, module)
FIELDS(WeaponsManager)

std::string AttachmentData::Name() const { return Words(_name); }
std::string AttachmentData::Description() const { return Words(_description); }
CollectionItemRarity AttachmentData::Rarity() const {
    CollectionItemRarity rarity;
    // Text that names no known rarity counts as common, and the unset variable is returned only
    // after a successful parse.
    return TryParse(_rarity, rarity) ? rarity : CollectionItemRarity::common;
}
// Translates the rarity text itself, so unlike Rarity it doesn't fall back to common.
std::string AttachmentData::RarityName() const { return Words(ToLower(_rarity)); }
std::string AttachmentData::AttachmentTypeName() const { return Words(ToLower(ToText(compatibleCapoClass))); }
std::string AttachmentData::ModuleName() const {
    List<std::string> names;
    // Ids without a module in the database are skipped, so the separator stands only between names
    // that exist.
    for (int id : modules)
        if (auto table = Database::Gear()->GetModule(id)) names.Add(table->Name());
    return Join(" / ", names);
}

// ---- Its look
Ptr<Sprite> AttachmentData::Icon() const { return visualPack ? visualPack->OnGetSprite(_attachmentType) : nullptr; }
// Icon copes without a visual pack. The getters from here on read it directly and need it to be
// set.
Color AttachmentData::WorldColor() const { return visualPack->color; }
SpecialWeaponType AttachmentData::SpecWeaponType() const { return visualPack->specialWeaponType; }
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabHighPoly() const { return visualPack->weaponPrefabHighPoly; }
Ptr<SceneObject> AttachmentData::WeaponPrefabLowPoly() const { return visualPack->weaponPrefabLowPoly; }
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabHighUI() const { return visualPack->weaponPrefabHighUI; }
engine::AssetRef<SceneObject> AttachmentData::ArmorTorsoPrefabHighPoly() const {
    return visualPack->armorBodyPrefabHighPoly;
}
engine::AssetRef<SceneObject> AttachmentData::ArmorLegsPrefabHighPoly() const {
    return visualPack->armorLegsPrefabHighPoly;
}
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabUI() const {
    // A weapon without a prefab of its own for the interface shows the detailed one from the
    // world.
    return visualPack->weaponPrefabUI.IsValid() ? visualPack->weaponPrefabUI : visualPack->weaponPrefabHighPoly;
}
Ptr<Material> AttachmentData::GetCharMaterial(CapoAttachmentType slot, CharacterType heroType) const {
    // Only torso and legs have materials by character. Other slots give null, and so does a
    // character without an entry.
    if (slot != CapoAttachmentType::TORSO && slot != CapoAttachmentType::LEGS) return nullptr;
    auto& materials = slot == CapoAttachmentType::TORSO ? visualPack->bodyMaterials : visualPack->legMaterials;
    auto own = materials.Find([&](auto& pair) { return pair.type == heroType; });
    return own ? own->material : nullptr;
}

void AttachmentData::UpdateAttachmentData(const AttachmentServerInfo& info, bool isWeapon) {
    // The weapon flag goes before the body part, and a part other than "torso" counts as legs.
    _attachmentType = isWeapon                   ? CapoAttachmentType::WEAPON
                      : info.bodyPart == "torso" ? CapoAttachmentType::TORSO
                                                 : CapoAttachmentType::LEGS;
    compatibleCapoClass = CapoClassType(info.type);
    _name = info.name;
    _description = info.desc;
    _rarity = info.rarity;
    _levels = info.levels;
    // The record holds mobility as tenfold: 40 becomes 4. The levels are assigned afresh just
    // above, so a repeated update doesn't divide twice.
    for (auto& level : _levels) level.mobility /= 10;
    subStats = info.subStats;
    modules = info.mods;
    archetypeDmg = info.archetypeDmg;
    archetypeHp = info.archetypeHp;
    archetypeSpeed = info.archetypeSpeed;
}
const Map<std::string, Ref<AttachmentData>>& ArmorDatabase::Data() {
    // Filled on first use and kept, so armor added to allItems later doesn't appear. Pieces not
    // meant for lists are left out, and GetArmorDataById gives null for them.
    if (_data.Empty())
        for (auto& armor : allItems)
            if (armor->IncludeInLists) _data.Add(ToText(armor->ID()), armor);
    return _data;
}
Ptr<AttachmentData> ArmorDatabase::GetArmorDataById(int id) { return Data().Get(ToText(id), nullptr); }

// ---- Perks

std::string WModuleTable::Name() const { return Words(name); }
std::string WModuleTable::GetDescription(const List<std::string>& args) const {
    return StringExtensions::Translate(description, args);
}
std::string WModuleTable::GetDescription(CapoAttachmentType bodyPart, int tier) const {
    // The translated text marks the place of the number with &&: with an amount of 15, "+&&%"
    // becomes "+15%".
    return Replace(Words(description), "&&", ToText(GetAmount(ToText(bodyPart), tier)));
}
BuildingGroup WModuleTable::GetBuildingGroup() const {
    static const Map<std::string, BuildingGroup> groups = {{"walls", BuildingGroup::Walls},
                                                           {"army", BuildingGroup::Army},
                                                           {"defence", BuildingGroup::Defence},
                                                           {"resource", BuildingGroup::Resource}};
    // Case doesn't matter, and an empty or unknown group means All.
    return groups.Get(ToLower(buildingGroup), BuildingGroup::All);
}

// The amount and the chance sit in the same fields of the module types made here, so one template
// sets them. What they mean depends on the kind, as MakeModule shows.
template <class Module>
static Shared<Module> Made(int amount, int chance = 0) {
    auto module = New<Module>();
    module->amount = amount;
    module->Chance = chance;
    return module;
}
static Shared<BaseModuleData> ChangeStat(DisplayStatType stat, int amount, int chance = 0) {
    auto module = Made<StatsWModueData>(amount, chance);
    module->statType = stat;
    return module;
}
static Shared<BaseModuleData> Amplify(BuildingGroup group, int amount, int chance) {
    auto module = Made<AmplifyDamageWModueData>(amount, chance);
    module->Group = group;
    return module;
}
static Shared<BaseModuleData> Weaken(DebuffEnum debuff, float duration, int amount, int chance) {
    auto module = Made<DebuffWModueData>(amount, chance);
    module->Debuff = debuff;
    module->Duration = duration;
    return module;
}

static Shared<BaseModuleData> MakeModule(const WModuleTable& table, int amount) {
    std::string kind = ToLower(table.type);
    auto group = table.GetBuildingGroup();
    // A name that GetBuildingGroup doesn't know isn't forAll, although the group is All then. Such
    // a damage perk is made by Amplify and not as a stat change.
    bool forAll = table.buildingGroup.empty() || ToLower(table.buildingGroup) == "all";
    if (kind == "movement") return ChangeStat(DisplayStatType::MovementSpeed, amount);
    if (kind == "firerate") return ChangeStat(DisplayStatType::WeaponFireRate, amount);
    if (kind == "health") return ChangeStat(DisplayStatType::Health, amount);
    if (kind == "range") return ChangeStat(DisplayStatType::Range, amount);
    if (kind == "damage")
        return forAll ? ChangeStat(DisplayStatType::Damage, amount, 100) : Amplify(group, amount, 100);
    // Here the table's amount is the chance and the strength is fixed: 20 gives a chance of 20 to
    // amplify by 100. The damage perk above has it the other way round.
    if (kind == "critical") return Amplify(group, 100, amount);
    // The amount is the chance here too, while momentum below uses it as the strength with a
    // chance of 100.
    if (kind == "bash") return Weaken(DebuffEnum::Stun, 5, 0, amount);
    if (kind == "momentum") return Weaken(DebuffEnum::DamageAmp, 1.5f, amount, 100);
    // Shares its type with armor, where the first figure is what remains of a hit: evasion leaves
    // 0 at the table's chance, while armor of 15 leaves 85 at a chance of 100.
    if (kind == "evasion") return Made<ReduceDamageWModueData>(0, amount);
    if (kind == "armor") return Made<ReduceDamageWModueData>(100 - amount, 100);  // what is left of a hit
    if (kind == "vampire") return Made<VampireWModueData>(amount);
    if (kind == "rage") return Made<RageWModueData>(amount);
    if (kind == "ability cost") return Made<AbilityCostWModueData>(amount);
    if (kind == "ability duration") return Made<AbilityDurationWModueData>(amount);
    if (kind == "money") return Made<MoneyWModueData>(amount);
    // An unknown type still gives a module, one with no amount and no chance, so CreateModule can
    // fill it without a null check.
    return Amplify(BuildingGroup::All, 0, 0);
}
Shared<BaseModuleData> WModuleTable::CreateModule(CapoAttachmentType bodyPart, int tier) const {
    // The amount is looked up by the body part's name and the tier, so one row gives different
    // strengths on different pieces.
    auto module = MakeModule(*this, GetAmount(ToText(bodyPart), tier));
    module->Id = id;
    module->Name = name;
    module->type = type;
    module->weapon = weapon;
    module->description = description;
    module->isPercent = isPercent != 0;
    return module;
}
