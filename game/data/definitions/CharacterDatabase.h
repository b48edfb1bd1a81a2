/*
 * Declares the asset that holds all unit definitions in three lists, together with the ability
 * definitions and the sizes units share. Lookups return pointers to the listed definitions, while
 * the list getters return new lists that a caller may filter or sort without changing the asset.
 * The upgrade table is not in the asset and has to be handed over at run time before the hero
 * upgrade needs are asked for. Each ability pairs its asset data with a server record that is
 * attached later.
 */
#pragma once
#include "game/core/generic/Collections.h"
#include "game/data/definitions/CharacterData.h"

class SpriticleBulletData;
class World;
struct AbilityLevelsFingerPrintData;
struct AbilityServerData;
namespace Velmo {
class Building;
}

// Every unit definition, and what units share.
class CharacterDatabase : public DataAsset {
public:
    using AttackParticleCollection = SerializableDictionary<CharacterType, Ref<SpriticleBulletData>>;

    // Null until OnReceivedUpgradeData is called.
    Shared<CharacterUpgradeData> _upgradeData;
    // The order is significant: the first entry stands in for hero types that are not listed.
    List<Ref<CharacterData>> HeroListData;
    List<Ref<CharacterData>> FollowerListData;
    List<Ref<CharacterData>> MachineryListData;
    List<Ref<CharacterAbilityData>> CharacterAbilityList;
    AttackParticleCollection AttackVisuals;
    Ref<SpriticleBulletData> RogueSoloAlternateEffect;
    // Scale factors that GetHeroSize applies to all axes, for combat and for the home base.
    float HeroCombatSize = 1;
    float HeroHomeSize = 0.5f;

    // ---- Lookups. Those of one group fail on an unknown id, except that a hero type falls back to the first hero.
    Ptr<CharacterData> GetCharacterData(int id) const;  // null for an unknown id
    // The numbers of CharacterType are the unit ids, so a cast is enough. Changing a number in
    // that enum would point it at another definition.
    Ptr<CharacterData> GetCharacterData(CharacterType id) const { return GetCharacterData(int(id)); }
    // Overwrites data even on failure, when it becomes null, so a previous value does not survive
    // a failed call.
    bool GetCharacterData(int id, Ptr<CharacterData>& data) const {
        data = GetCharacterData(id);
        return data != nullptr;
    }
    // Combines both behaviours: null for an id of zero or less or an unsupported group, an
    // exception for a positive id that its group lacks.
    Ptr<CharacterData> GetCharacterData(CharacterGroup type, int id) const;
    Ptr<CharacterData> GetCharacterData(CharacterGroup type, CharacterType id) const;
    Ptr<CharacterData> GetHeroData(CharacterType troopType) const;
    Ptr<CharacterData> GetHeroData(int id) const;
    Ptr<CharacterData> GetFollowerData(CharacterType followerType) const;
    Ptr<CharacterData> GetFollowerData(int followerId) const;
    Ptr<CharacterData> GetMachineryData(CharacterType machineId) const;
    Ptr<CharacterData> GetMachineryData(int machineId) const;

    List<Ref<CharacterData>> GetHeroList() const { return HeroListData; }
    List<Ref<CharacterData>> GetFollowerList() const { return FollowerListData; }
    // By default hidden units are included; pass true to get only those meant for lists.
    List<Ref<CharacterData>> GetMachineryList(bool includeInListsOnly = false) const;
    List<Ref<CharacterData>> GetAllCharacterDatas(bool includeInListsOnly = false) const;
    List<Ref<CharacterData>> GetHeroDatas(CapoClassType type) const;
    // Compares the text exactly, including case, and gives null when nothing matches.
    Ptr<CharacterAbilityData> GetAbilityData(const std::string& id) const;
    Vector3 GetHeroSize(bool isCombat) const;
    Vector3 GetArtillerySize(bool isCombat, CharacterType type) const;
    std::string OnGetHeroLevelStr() const;
    // Replaces the whole table and shares it with the caller; nothing is merged with the earlier
    // one.
    void OnReceivedUpgradeData(const Shared<CharacterUpgradeData>& data) { _upgradeData = data; }

    // ---- Progress
    Shared<CharacterUpgradeData::UpgradeData> GetUpgradeRequirementsByLevel(int level, CharacterGroup group,
                                                                            int unitID) const;
    // The variant that never uses the shared table and gives null for an unknown unit.
    Shared<CharacterUpgradeData::UpgradeData> GetUpgradeRequirementsByLevelSpecial(int level, CharacterGroup group,
                                                                                   int unitID) const;
    // The world must be valid, because the unit's factory is looked up in it.
    bool IsCharacterUnlocked(Ptr<World> w, int charId) const;
    void ValidateUnlockUnits(Ptr<Velmo::Building> building);
    // Updates only the unit's server record; the followers manager has its own method of the same
    // name, which ValidateUnlockUnits calls alongside.
    void SetFlowerAvailable(int id, bool isAvailable);

    void SetAllRimMaterials();  // for developers
};

// The definition of one hero ability.
class CharacterAbilityData : public DataAsset {
public:
    // The key that GetAbilityData searches for, so it should be unique among the abilities.
    std::string abilityId;
    AbilityExpireType abilityExpireType = AbilityExpireType::Instant;
    std::string abilityType;
    AbilityActionTarget abilityActionTarget = AbilityActionTarget::None;
    std::string abilityActionText;
    AbilityVisualType abilityVisualColor = AbilityVisualType::Blue;
    Ref<Sprite> _abilityGraphics;
    Ref<ItemStatsContainer> Stats;
    Ref<SceneObject> OnCharacterEffect;
    std::string _name;  // localisation keys
    std::string desc;
    std::string developerDescription;
    // Null until a server record has been parsed, then a fresh object for each parse.
    Shared<AbilityLevelsFingerPrintData> fakeData;  // the values that the abilities of the scene read
    Shared<AbilityServerData> realData;             // the whole configuration

    void OnParseCharacterAbilityData(const Shared<AbilityServerData>& fingerprint);
    // Both return translated text; use the fields themselves when the key is needed.
    std::string Name() const;
    std::string Description() const;
    Ptr<Sprite> abilityGraphics() const { return _abilityGraphics; }
};

class AbilityLevelData : public Component {};
