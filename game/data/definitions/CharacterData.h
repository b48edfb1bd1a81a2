/*
 * Holds the fixed description of each kind of unit together with its table of levels, and answers
 * questions that combine the two with what the player owns. Configuration arrives through the
 * update method for the unit's group, and ParsePriorities turns a short text into attack
 * preferences. Nearly every number is then read through GetLevelData, with either a level the
 * caller names or the player's own level. Upgrade questions look one level further, at the cost of
 * the level to be reached. The player's progress isn't stored in the definition, so the same
 * object can answer for a unit that is owned or not.
 */
#pragma once
#include "engine/sound/Sound.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/ui/widgets/ButtonStyles.h"

class AudioData;
class BuildingData;
class Character;
class CharacterAbilityData;
class CharacterDeathVFXData;
class ColorSchemeCollection;
class ItemStatsContainer;
class WorldObject;
struct AbilityInfo;
struct AttachmentServerData;
struct BasicCharacterData;
struct CharacterLevelInfoData;
struct HeroServerDataItem;
struct UnitServerData;
struct UserProfileData_Hero;
enum class CollectionItemRarity;
enum class BuildingType;
enum class ResourceType;
enum class TeamType;

// One preference: a kind of building and the weight it gets. The defaults, None and 1, are also
// what an empty priority text is read as.
struct CombatPrioraty {
    BuildingRace _race = BuildingRace::None;
    int _multiplier = 1;

    BuildingRace race() const { return _race; }
    int multiplier() const { return _multiplier; }
};
// What a unit likes to attack, the best first.
struct CombatOptions {
    List<CombatPrioraty> _prioraties;

    // True says only that the list has entries, not that they name a building. After
    // ParsePriorities has read an empty text there is one entry with race None, so this is true
    // then too.
    bool containsPrioraties() const { return !_prioraties.Empty(); }
    int PriorityCount() const { return _prioraties.Count(); }
    // Hands out the list itself, so a reference that is kept shows the new entries after
    // OverridePriorities. The method prioraties() builds a separate list with the races alone.
    const List<CombatPrioraty>& combatPrioraties() const { return _prioraties; }
    List<BuildingRace> prioraties() const;
    int GetMultiplier(BuildingRace race) const;  // 1 for a race that isn't listed
    // Replaces the whole list and merges nothing. Races that were listed before and are missing
    // from the new list fall back to the multiplier 1.
    void OverridePriorities(const List<CombatPrioraty>& prioraties) { _prioraties = prioraties; }
};

// What reaching a level asks for.
struct CharacterUpgradeData_UpgradeData {
    int common_tag = 0;  // tokens
    int rare_tag = 0;    // special tokens
    int cash = 0;
    int elixir = 0;
    int time = 0;  // seconds
    int power = 0;
    int requiredManagerLevel = 0;  // of the laboratory
};
// Costs by group. The entry at index n belongs to reaching level n + 1: with hero costs of 10 and
// 20 tokens, a hero of level 1 is asked for 20, the entry at index 1, and the 10 stands for level
// 1 itself. Levels past the end of the hero list get its last entry.
struct CharacterUpgradeData {
    using UpgradeData = CharacterUpgradeData_UpgradeData;

    List<Shared<UpgradeData>> capos;  // shared by all heroes
    List<Shared<UpgradeData>> units;
    List<Shared<UpgradeData>> artillery;
};

// One level of a unit.
struct CharacterLevelData {
    // Counted from 1, like the levels of CharacterData, so the row at index 0 is level 1. It stays
    // 0 until SetType or other code fills it in.
    int currentLevel = 0;
    CharacterGroup GroupType = CharacterGroup::None;
    int visualLevel = 0;  // counted from 1
    int _hitpoints = 0;
    // Holds the damage of a single hit. CharacterData::GetDamagePerSecond divides it by the time
    // between attacks, so a 20 here with an attackSpeed of 2 comes out as 10 before bonuses.
    // Storing an already divided value would divide it twice.
    int damagePerSecond = 0;
    // Used as a divisor for the damage per second, so it must not be 0; a smaller value means
    // faster attacks. Heroes use attackSpeedConstant of their definition instead.
    float attackSpeed = 1;  // seconds between attacks
    float attackRange = 0;  // cells
    // For followers this is a tenth of the configured figure: 25 in the configuration becomes 2.5.
    float movementSpeed = 0;
    float dieDamage = 0;
    float dieRange = 0;
    float damageRange = 0;
    int recoveringTime = 0;  // seconds
    std::string perkID;
    int unitPrice = 0;
    int unitFlowerPrice = 0;
    int unitCount = 0;
    // Null until somebody assigns it. For heroes the token costs come from the shared list in
    // CharacterUpgradeData, while the laboratory level they need is still taken from their own
    // levels.
    Shared<CharacterUpgradeData_UpgradeData> levelUpgradeData;

    // Group and level are set together because the group questions below depend on GroupType.
    // Before this call the group is None, so IsHero, IsFollower and IsArtillery are all false.
    void SetType(CharacterGroup group, int level) {
        GroupType = group;
        currentLevel = level;
    }
    void UpdateCapoLevelData(const CharacterLevelInfoData& data);
    void UpdateFollowerLevelData(const CharacterLevelInfoData& data);
    void UpdateMachineryLevelData(const CharacterLevelInfoData& data);

    std::string LevelText() const { return Format("Level data: {0}", currentLevel); }
    bool IsHero() const { return GroupType == CharacterGroup::Hero; }
    // Also true for a row whose group is still None, so it doesn't prove that the row belongs to a
    // follower or a vehicle.
    bool IsNotHero() const { return !IsHero(); }
    bool IsFollower() const { return GroupType == CharacterGroup::Infantry; }
    bool IsArtillery() const { return GroupType == CharacterGroup::AircraftAndVehicles; }
    int hitpoints() const { return _hitpoints; }
    int UnitPrice() const { return unitPrice; }
    int UnitFlowerPrice() const { return unitFlowerPrice; }
    int UnitCount() const { return unitCount; }
};

namespace Characters::Data {
struct CharacterAttackVFXData {  // an effect played with an attack animation
    Ref<SceneObject> prefab;
    float delay = 0;  // seconds
    Vector3 localPosition;
    Vector3 localRotation;
    Vector3 localScale{1, 1, 1};
};
}  // namespace Characters::Data

// The definition of one kind of hero, follower or machinery unit: identity and looks from content, numbers from the
// configuration. What the player has of it is looked up in the hub's managers.
class CharacterData : public DataAsset {
public:
    using SpeechId = ::SpeechId;
    using AbilityActionTarget = ::AbilityActionTarget;

    bool includeInLists = true;
    CharacterType _id = CharacterType::None;
    CharacterGroup Type = CharacterGroup::None;
    CapoClassType _classType = CapoClassType::None;
    std::string _name;  // localisation keys
    std::string _description;
    float wallMultiplier = 1;
    float dieRange = 0;
    float dieDamage = 0;
    std::string _targetType;
    float rotateSpeed = 0;
    int unitCapacity = 0;
    // The base that GetTrainingTime shortens with the player's bonus. An entry later in the list
    // is the time with more camps, as in {100, 80}.
    List<int> unitHiringTime;  // seconds, by number of army camps
    std::string ability;
    List<std::string> passiveAbilities;
    // Divides a hero's damage per hit: 4 damage with 0.5 here makes 8 per second. A follower with
    // the same 4 and an attackSpeed of 2 on its level makes 2.
    float attackSpeedConstant = 0;  // a hero's seconds between attacks
    int startLevel = 1;
    List<Shared<CharacterLevelData>> _levels;
    bool hasDeployBoost = false;
    float deployBoostTime = 2;
    float deployBoostValue = 30;  // percent
    Ref<ItemStatsContainer> StatsSetup;
    Ref<SceneObject> _prefab;
    Ref<SceneObject> _appearEffect;
    Color defaultTorsoColor;
    Color defaultLegsColor;
    List<Ref<SceneObject>> LevelPrefabs;
    Ref<ColorSchemeCollection> characterColorSchemes;
    engine::AssetRef<SceneObject> _prefabHighPoly;
    List<Ref<Sprite>> _iconLevels;
    List<Ref<Sprite>> _iconLargeLevels;
    Ref<Sprite> _iconHeadToCeiling;
    Ref<Material> bodyMaterial;
    Ref<Material> legMaterial;
    engine::AssetRef<engine::Asset> abilityVideo;
    Ref<AudioData> _audioDeploy;
    Ref<AudioData> _audioReload;
    Ref<AudioData> _audioDie;
    engine::SoundSwitch _characterSwitch;
    engine::SoundSwitch _characterWeaponSwitch;
    Ref<AudioData> audioPhraseSelectBase;
    Ref<AudioData> audioPhraseAssignWindow;
    Ref<AudioData> audioPhraseUpgradeFinish;
    Ref<AudioData> audioPhraseSelectCombat;
    Ref<AudioData> audioPhraseDeploy;
    Ref<AudioData> audioPhraseAction;
    Ref<AudioData> audioPhraseAfterAbility;
    Ref<AudioData> audioPhraseLowHealth;
    Ref<AudioData> audioCapoSpecialAbility;
    Ref<AudioData> audioFollowerAttack;
    Ref<AudioData> audioFollowerPhraseSelectBase;
    Ref<AudioData> audioFollowerPhraseSelectCombat;
    Ref<AudioData> audioArtillerySelect;
    Color unitColor;
    Color unitColorHighlight;
    UIButton_StyleWithGradient style1;
    Vector3 altarPositionOffset{-0.26f, 0.68f, -0.43f};
    bool canShootOverWalls = false;
    AttackType _attackType = AttackType::Ground;
    DamageType _damageType = DamageType::Single;
    CombatOptions _combatOptions;
    MovementType _movementType = MovementType::Ground;
    Vector3 _healthPivot;
    Vector3 _healthRotationPivot{0, 130, 0};
    float unitGroundOffest = 0;
    Vector3 _rendererPosition;
    Vector3 _rendererRotation;
    Vector3 _rendererScale{1, 1, 1};
    int maxAttackAnims = 1;
    bool isDebugAttackIndex = false;
    int debugAttackAnimIndex = 0;
    bool hasReloadAnim = false;
    int maxAttackAnims_Special = 1;
    bool hasBattleEndAnim = false;
    Vector3 weaponRotationVec;
    List<Vector3> attackAnimRotationOffsets;
    float animationRunSpeedFactor = 0.65f;
    float animationWalkSpeedFactor = 1;
    // Mutable because the const method UnlocksAtLevel stores its answer here. The marker is -1 and
    // not 0, since 0 is a real answer: no building teaches the unit.
    mutable int _unlocksAtLevel = -1;  // -1: not looked up yet
    Ref<CharacterDeathVFXData> characterDeathVFXData;
    float deathVFXDuration = 3;  // seconds
    List<Characters::Data::CharacterAttackVFXData> attackVFXs;

    // ---- Configuration
    void OnUpdateHeroDataFromServer(const BasicCharacterData& data);
    void OnUpdateFollowerDataFromServer(const BasicCharacterData& data);
    void OnUpdateMachineryDataFromServer(const BasicCharacterData& data);
    // Reads entries divided by blanks, each a letter for the race and then a multiplier, and
    // replaces what was read before. " D2 W5 " gives Defense with 2 and Wall with 5; blanks at the
    // ends add no entries. A missing number counts as 1, so "R" is Resource with 1. An unknown
    // letter keeps its number but gets race None, and an empty text gives one entry, None with 1.
    void ParsePriorities(const std::string& pLine);

    // ---- Kind and identity
    int id() const { return int(_id); }
    CharacterType characterType() const { return _id; }
    CharacterGroup GroupType() const { return Type; }
    CapoClassType ClassType() const { return _classType; }
    Ptr<SceneObject> Prefab() const { return _prefab; }
    // Returns the field itself and not a copy, which is why the method can't be const. What a
    // caller changes through it stays changed in the definition.
    engine::AssetRef<SceneObject>& PrefabHighPoly() { return _prefabHighPoly; }
    MovementType movementType() const { return _movementType; }
    AttackType attackType() const { return _attackType; }
    DamageType DmgType() const { return _damageType; }
    const CombatOptions& combatOptions() const { return _combatOptions; }
    Vector3 healthPosition() const { return _healthPivot; }
    Vector3 healthRotation() const { return _healthRotationPivot; }
    Ptr<AudioData> audioDeploy() const { return _audioDeploy; }
    Ptr<AudioData> audioReload() const { return _audioReload; }
    Ptr<AudioData> audioDie() const { return _audioDie; }
    const engine::SoundSwitch& CharacterSwitch() const { return _characterSwitch; }
    const engine::SoundSwitch& CharacterWeaponSwitch() const { return _characterWeaponSwitch; }
    bool IsHero() const { return Type == CharacterGroup::Hero; }
    bool IsInfantryUnit() const { return Type == CharacterGroup::Infantry; }
    bool IsMachineryUnit() const { return Type == CharacterGroup::AircraftAndVehicles; }
    // Goes by movement and not by group, so a unit counted by IsMachineryUnit may still be a
    // ground unit.
    bool IsAirUnit() const { return _movementType == MovementType::Air; }
    // Decided by this one id. Another healing unit would have to be added here, as another
    // exploding one would in IsKamikaze.
    bool IsHealerUnit() const { return _id == CharacterType::Healcopter; }
    bool IsRobot() const;
    bool IsKamikaze() const { return _id == CharacterType::BoomKart; }
    bool IsHumanoid() const { return IsHero() || IsInfantryUnit() || IsRobot(); }
    ::UnitFactoryGroup UnitFactoryGroup() const;

    // ---- Localised texts
    std::string Name() const;
    std::string description() const;
    TargetType GetTargetType() const;
    std::string Target() const;
    std::string favoriteTarget() const;

    // ---- Levels, counted from 1; the first and last stand for all beyond them
    const List<Shared<CharacterLevelData>>& levels() const { return _levels; }
    int levelCount() const { return _levels.Count(); }
    int GetMaxLevelNumber() const { return _levels.Count(); }
    // Takes the last row directly, so the table must have been filled first.
    Shared<CharacterLevelData> GetMaxLevelData() const { return _levels.Last(); }
    // Turns the number into an index and holds it inside the table. With three levels, 0 gives the
    // first row and 9 the third, so a caller can't tell from the result that the level it asked
    // for doesn't exist; compare with levelCount for that.
    Shared<CharacterLevelData> GetLevelData(int neededLevel) const;
    // At the top level this returns the top row again, not null: with three levels, 3 asks for 4
    // and gets the third. Ask IsMaxLevelReached before showing it as a next step.
    Shared<CharacterLevelData> GetNextLevelData(int currentLevel) const { return GetLevelData(currentLevel + 1); }
    // Isn't limited to the table, unlike GetNextLevelData. With three levels, 3 gives 4.
    int GetNextLevelNumber(int currentLevel) const { return currentLevel + 1; }
    Shared<CharacterLevelData> CurrentLevelData() const { return GetLevelData(ServerItemLevel()); }
    Ptr<SceneObject> GetLevelPrefab(int level) const;
    Ptr<SceneObject> GetCurrentLevelPrefab() const { return GetLevelPrefab(Level()); }
    int GetLevelImageRenderer() const;

    // ---- What the player has of it
    Shared<HeroServerDataItem> ServerItem() const;
    Shared<UnitServerData> ServerItemUnit() const;
    int ServerItemLevel() const;
    int Level() const;
    bool IsAvailableForUser() const;
    void DebugSetLevel(int value);

    // ---- A hero's gear
    bool HasWeapon() const;
    bool HasTorsoArmor() const;
    bool HasLegArmor() const;
    Shared<AttachmentServerData> AssignedWeaponData() const;
    Shared<AttachmentServerData> AssignedTorsoArmorData() const;
    Shared<AttachmentServerData> AssignedLegArmorData() const;
    int TotalArmorHitpoints() const;
    float TotalArmorMobility() const;
    // Adds the armour's bonus to the hit points of the hero's level and drops the fraction: 200
    // from level 2 and 20.9 from a vest make 220. Without info it uses the player's own level and
    // gear; with info it uses what is recorded there.
    int GetTotalHitpoints(Ptr<const HeroInstanceInfo> info = nullptr) const;
    float GetTotalMobility(Ptr<const HeroInstanceInfo> info = nullptr) const;
    bool CanEquipAttachment(CollectionItemRarity rarity, std::string& info) const {
        info.clear();
        return true;
    }
    static Shared<HeroInstanceInfo::AttachmentContainer> GetAttachementInfo(const std::string& id);
    // Records the hero as the player has it now, with the gear's sub-stats, so that the totals can
    // be worked out from the record. A slot without gear is null, so check it before use.
    Shared<HeroInstanceInfo> GetHeroInstanceInfo() const;
    static Shared<HeroInstanceInfo> GetHeroUserInstanceInfo(const UserProfileData_Hero& hData);
    int GetOnlyHeroDamage(Shared<HeroInstanceInfo> info = nullptr) const;

    // ---- Combat values
    int GetHitpoints(int level, bool includeVipBonus = false, int vipLevel = 0, bool hasPremium = false) const;
    // Raises the damage per hit by the VIP bonus, then divides by the seconds between attacks: 20
    // with a bonus of a half is 30, and at 2 seconds that is 15. Like GetHitpoints, it returns
    // whole numbers.
    int GetDamagePerSecond(int level, bool includeVipBonus = false, int vipLevel = 0, bool hasPremium = false) const;
    int GetDamagePerHit(int level, bool includeVipBonus = false, int vipLevel = 0, bool hasPremium = false) const;
    Ptr<CharacterAbilityData> GetAbility() const;
    List<Ref<CharacterAbilityData>> GetPassiveAbility() const;
    Shared<AbilityInfo> GetAbilityInfo() const;

    // ---- The next upgrade
    int BuildingLevelReq() const;  // laboratory level
    // Asks for the cost of the level after the player's. A unit the player has no record of counts
    // as level 1, so this is the price of level 2.
    int RequiredTokensForUpgrade() const;
    int RequiredSpecialTokenAmountForUpgrade() const;
    int RequiredResourceForUpgrade(ResourceType resource) const;
    int GetUpgradeTimeOriginal() const;  // seconds, as all times
    int GetUpgradeTime() const;
    int GetTokensAmount() const;
    int GetSpecialTokensAmount() const;
    bool EnoughTokensForUpgrade() const;
    // Finds the highest level whose required laboratory level is met. With requirements of 1, 1
    // and 3, a laboratory of level 2 allows level 2 and one of level 3 allows level 3.
    int MaxUpgradeLevelByBuildingLevel(int buildingLevel) const;
    int GetUpgradePower(int level) const;
    // The power at the last level, so it follows the length of the table and needs no number of
    // its own.
    int GetMaxPowerpoints() const { return GetCurrentPowerpoints(levelCount()); }
    int GetCurrentPowerpoints(int level) const;
    bool CanUpgrade() const;
    bool IsNextLevelReachable(int level) const;
    bool IsMaxLevelReached(int level) const;
    bool HasMaximumLevel() const;
    // Searches the building levels for the one that lists this unit's id and returns its number,
    // counted from 1. An id in the second entry of a factory gives 2.
    int UnlocksAtLevel() const;  // of the building that teaches it; 0: none does
    BuildingType FactoryType() const;
    Ptr<BuildingData> FactoryData() const;
    int HiringTime() const;
    // Shortens the hiring time by the player's VIP training bonus and keeps fractions: at a tenth
    // off, 100 becomes 90 and 6 becomes 5.4.
    float GetTrainingTime() const;
    float GetUnitRecruitTime() const;

    // ---- Voice, effects and figures
    Ptr<AudioData> GetSpeech(SpeechId speechId) const;
    void CreateAppearEffect(const Vector3& pos, Ptr<WorldObject> follow);
    void CreateCharacterEffect(CharacterEffectType type, Ptr<SceneObject> target, Ptr<WorldObject> follow = nullptr);
    Ptr<Character> GetCharacterInstance(TeamType team);

private:
    Shared<CharacterUpgradeData_UpgradeData> NextUpgrade() const;
};

// How a unit leaves the battle. Times are seconds.
class CharacterDeathVFXData : public DataAsset {
public:
    Ref<SceneObject> mainVFXPrefab;
    Ref<SceneObject> sparkBodyVFXPrefab;
    Ref<SceneObject> sparkWeaponVFXPrefab;
    Vector3 scaleFromOrigin{1, 1, 1};
    float shaderMaskDelay = 0;
    float shaderMaskDuration = 0;
    // With the defaults, a wait of 1 and a fade of 0.25 take 1.25 seconds together, which fits
    // into the 3 seconds of deathVFXDuration in CharacterData.
    float shaderDisappearDelay = 1;
    float shaderDisappearDuration = 0.25f;
    float sparkVFXDelay = 0;
    float mainVFXDelay = 0;
};
