/*
 * Describes kinds of gear rather than owned pieces: one AttachmentData holds the class, the
 * numbers by level, the perk ids and the looks that pieces of one kind share. An
 * AttachmentServerData finds its kind by attachmentId and slot, then asks GetLevelData for the
 * numbers of its own level. ArmorDatabase gathers the armour definitions, and a WModuleTable turns
 * a perk's body part and tier into text or into a module that works in play.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/data/definitions/DefinitionKinds.h"

class AudioData;
class ItemStatsContainer;
class ItemVisualPack;
struct BaseModuleData;
struct CraftingServerData;
enum class CollectionItemRarity;
enum class SpecialWeaponType;
enum class CharacterType;

// A kind of weapon or armour.
class AttachmentData : public DataAsset {
public:
    // Looks of an armour. Each entry of _meshes carries the characterType it is meant for, with
    // mesh, material and rig in a high and a low set.
    struct ArmorVisualData {
        struct Meshes {
            CharacterType characterType{};
            Ref<SceneObject> meshHigh;
            Ref<Material> materialHigh;
            Ref<SceneObject> rigHigh, meshLow;
            Ref<Material> materialLow;
            Ref<SceneObject> rigLow;
        };
        Ref<Sprite> icon;
        Ref<SceneObject> prefab;
        Ref<ItemVisualPack> visualPack;
        List<Shared<Meshes>> _meshes;
    };

    int _id = 0;
    bool IncludeInLists = true;
    CapoAttachmentType _attachmentType{};
    // Decides who may wear the kind and also whether isMelee holds, so changing it shifts the
    // rating of a weapon, too.
    CapoClassType compatibleCapoClass{};
    std::string _name = "[Not Set]";
    std::string _description;
    std::string _rarity;
    // Entry 0 is level 1, so the count is the highest level. IsMaxLevel and WhyNotUpgrade rely on
    // that.
    List<AttachmentServerInfo::LevelInfo> _levels;
    // Ids of perks. Their order matters: a piece's tiers are matched with them by index.
    List<int> modules;
    List<std::string> subStats;
    int archetypeDmg = 0, archetypeHp = 0, archetypeSpeed = 0;
    Ref<ItemStatsContainer> _stats;
    Ref<ItemVisualPack> visualPack;
    Ref<AudioData> audioShoot, audioReload, audioUISelect;

    int ID() const { return _id; }
    void SetID(int id) { _id = id; }
    CapoAttachmentType AttachmentType() const { return _attachmentType; }
    CapoClassType CompatibleCapoClass() const { return compatibleCapoClass; }
    const List<AttachmentServerInfo::LevelInfo>& Levels() const { return _levels; }
    Ptr<ItemStatsContainer> Stats() const { return _stats; }
    std::string Name() const;
    std::string Description() const;
    CollectionItemRarity Rarity() const;
    std::string RarityName() const;
    std::string AttachmentTypeName() const;
    bool isMelee() const { return compatibleCapoClass == CapoClassType::Tank; }
    Ptr<Sprite> Icon() const;
    Ptr<Sprite> GetVisualIcon(CapoAttachmentType type = {}) const { return Icon(); }
    Ptr<ItemVisualPack> GetSetInfo() const { return visualPack; }
    Color WorldColor() const;
    SpecialWeaponType SpecWeaponType() const;
    engine::AssetRef<SceneObject> WeaponPrefabHighPoly() const;
    Ptr<SceneObject> WeaponPrefabLowPoly() const;
    engine::AssetRef<SceneObject> WeaponPrefabHighUI() const;
    engine::AssetRef<SceneObject> ArmorTorsoPrefabHighPoly() const;
    engine::AssetRef<SceneObject> ArmorLegsPrefabHighPoly() const;
    engine::AssetRef<SceneObject> WeaponPrefabUI() const;
    const AttachmentServerInfo::LevelInfo& GetLevelData(
        int level) const {                                  // from 1; the ends stand for all beyond them
        // Static because a reference is returned; a local would be gone by the time the caller
        // reads it.
        static const AttachmentServerInfo::LevelInfo none;  // its file is missing
        // With five levels, level 0 reads entry 0, level 3 reads entry 2 and level 9 reads entry
        // 4. This is why callers may ask for level + 1 without checking for the last level.
        return _levels.Empty() ? none : _levels[Clamp(level, 1, _levels.Count()) - 1];
    }
    // Needs at least one level; GetLevelData is the one that has an answer for an empty list.
    const AttachmentServerInfo::LevelInfo& GetMaxLevelData() const { return _levels.Last(); }
    bool HasModules() const { return !modules.Empty(); }
    std::string ModuleName() const;
    Ptr<Material> GetCharMaterial(CapoAttachmentType slot, CharacterType heroType) const;
    void UpdateAttachmentData(const AttachmentServerInfo& info, bool isWeapon);
};

// Every torso and leg armour.
class ArmorDatabase : public DataAsset {
public:
    Shared<CraftingServerData> _upgradeData;
    List<Ref<AttachmentData>> allItems;
    // Keys are text while a definition's _id is a number, so a number has to be turned into text
    // before it is looked up here.
    Map<std::string, Ref<AttachmentData>> _data;  // by id; made on first use

    const Shared<CraftingServerData>& UpgradeData() const { return _upgradeData; }
    void SetUpgradeData(const Shared<CraftingServerData>& data) { _upgradeData = data; }
    const Map<std::string, Ref<AttachmentData>>& Data();
    Ptr<AttachmentData> GetArmorDataById(int id);
};

// A perk of gear: what it does by body part and tier.
struct WModuleTable : WModuleInfo {
    Ref<Sprite> icon;

    std::string Name() const;
    std::string GetDescription(const List<std::string>& args) const;
    std::string GetDescription(CapoAttachmentType bodyPart, int tier) const;
    // Tiers count from 0: tier 1 takes the second entry for the body part.
    Shared<BaseModuleData> CreateModule(CapoAttachmentType bodyPart, int tier) const;
    BuildingGroup GetBuildingGroup() const;
};
struct WModuleTables {
    List<Shared<WModuleTable>> module;
};

class WeaponsManager : public Component {};
