/*
 * Turns the configuration of heroes, followers and machines into level tables, and answers from
 * them what a unit can do, what its next upgrade costs and where it is unlocked. The OnUpdate
 * methods write the tables in place. ServerItem and ServerItemUnit find the player's record, whose
 * level then picks the row. Bonuses from VIP, family and boosters come from the managers when
 * asked, so results change with the player's state. Levels count from 1, the lists from 0. Methods
 * on gear need a hero that has a server record.
 */
#include "game/data/definitions/CharacterData.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/army/FollowerManager.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/ProfileRecords.h"
#include "game/render/quality/ColorScheme.h"
#include "game/rules/Army.h"
#include "game/rules/Buildings.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"

FIELDS(UIButton::StyleBase, baseColor, edgeColor)
FIELDS(UIButton::StyleWithGradient, BASE(UIButton::StyleBase), gradientColor)
FIELDS(CombatPrioraty, _race, _multiplier)
FIELDS(CombatOptions, _prioraties)
FIELDS(CharacterUpgradeData::UpgradeData, common_tag, rare_tag, cash, elixir, time, power, requiredManagerLevel)
FIELDS(CharacterUpgradeData, capos, units, artillery)
FIELDS(CharacterLevelData, currentLevel, GroupType, visualLevel, _hitpoints, damagePerSecond, attackSpeed, attackRange,
       movementSpeed, dieDamage, dieRange, damageRange, recoveringTime, perkID, unitPrice, unitFlowerPrice, unitCount,
       levelUpgradeData)
FIELDS(Characters::Data::CharacterAttackVFXData, prefab, delay, localPosition, localRotation, localScale)
FIELDS(CharacterData, BASE(DataAsset), includeInLists, _id, Type, _classType, _name, _description, wallMultiplier,
       dieRange, dieDamage, _targetType, rotateSpeed, unitCapacity, unitHiringTime, ability, passiveAbilities,
       attackSpeedConstant, startLevel, _levels, hasDeployBoost, deployBoostTime, deployBoostValue, StatsSetup, _prefab,
       _appearEffect, defaultTorsoColor, defaultLegsColor, LevelPrefabs, characterColorSchemes, _prefabHighPoly,
       _iconLevels, _iconLargeLevels, _iconHeadToCeiling, bodyMaterial, legMaterial, abilityVideo, _audioDeploy,
       _audioReload, _audioDie, _characterSwitch, _characterWeaponSwitch, audioPhraseSelectBase,
       audioPhraseAssignWindow, audioPhraseUpgradeFinish, audioPhraseSelectCombat, audioPhraseDeploy, audioPhraseAction,
       audioPhraseAfterAbility, audioPhraseLowHealth, audioCapoSpecialAbility, audioFollowerAttack,
       audioFollowerPhraseSelectBase, audioFollowerPhraseSelectCombat, audioArtillerySelect, unitColor,
       unitColorHighlight, style1, altarPositionOffset, canShootOverWalls, _attackType, _damageType, _combatOptions,
       _movementType, _healthPivot, _healthRotationPivot, unitGroundOffest, _rendererPosition, _rendererRotation,
       _rendererScale, maxAttackAnims, isDebugAttackIndex, debugAttackAnimIndex, hasReloadAnim, maxAttackAnims_Special,
       hasBattleEndAnim, weaponRotationVec, attackAnimRotationOffsets, animationRunSpeedFactor,
       animationWalkSpeedFactor, characterDeathVFXData, deathVFXDuration, attackVFXs)
FIELDS(CharacterDeathVFXData, BASE(DataAsset), mainVFXPrefab, sparkBodyVFXPrefab, sparkWeaponVFXPrefab, scaleFromOrigin,
       shaderMaskDelay, shaderMaskDuration, shaderDisappearDelay, shaderDisappearDuration, sparkVFXDelay, mainVFXDelay)

List<BuildingRace> CombatOptions::prioraties() const {
    // Keeps the configured order, and a race that is listed twice appears twice.
    List<BuildingRace> races;
    for (auto& prioraty : _prioraties) races.Add(prioraty.race());
    return races;
}
int CombatOptions::GetMultiplier(BuildingRace race) const {
    // The first entry for a race decides. After "D2 W5" a wall gives 5, and a resource building,
    // not being listed, gives the neutral 1.
    for (auto& prioraty : _prioraties)
        if (prioraty.race() == race) return prioraty.multiplier();
    return 1;
}

static void TakeShared(CharacterLevelData& level, const CharacterLevelInfoData& data) {
    level.visualLevel = data.visualLevel;
    level._hitpoints = data.hitpoints;
    // The configuration states speed tenfold: 30 there is 3 here.
    level.movementSpeed = data.movementSpeed / 10;
    // Despite its name the field holds the damage of one hit. GetDamagePerHit returns it as it is,
    // and GetDamagePerSecond does the division.
    level.damagePerSecond = data.damagePerHit;
    level.attackRange = data.attackRange;
    // A fresh record each time, so no price from an earlier configuration remains. Whoever kept
    // the old record goes on seeing old prices, unlike holders of the level itself.
    level.levelUpgradeData = New<CharacterUpgradeData::UpgradeData>();
    level.levelUpgradeData->requiredManagerLevel = data.requiredManagerLevel;
}
void CharacterLevelData::UpdateCapoLevelData(const CharacterLevelInfoData& data) {
    // Of the upgrade record a hero's level fills just the required building level; prices and
    // attack speed aren't taken from this data.
    TakeShared(*this, data);
    recoveringTime = data.recoveringTime;
    // "DEFAULT" means that the level unlocks no perk, which the rest of the code sees as an empty
    // id.
    perkID = data.perkUnlock == "DEFAULT" ? "" : data.perkUnlock;
}
void CharacterLevelData::UpdateFollowerLevelData(const CharacterLevelInfoData& data) {
    // Has to come first: it creates the upgrade record that is written through below.
    TakeShared(*this, data);
    damageRange = data.damageRange;
    attackSpeed = data.attackSpeed;
    unitPrice = data.unitPriceMoney;
    unitFlowerPrice = data.unitPriceFlowers;
    auto& upgrade = *levelUpgradeData;
    upgrade.power = data.power;
    upgrade.common_tag = data.common_tag;
    upgrade.rare_tag = data.rare_tag;
    upgrade.cash = data.cash;
    upgrade.elixir = data.elixir;
    upgrade.time = data.time;
}
void CharacterLevelData::UpdateMachineryLevelData(const CharacterLevelInfoData& data) {
    // A machine is a follower with more to it, so a value added for followers reaches machines
    // too.
    UpdateFollowerLevelData(data);
    dieDamage = data.dieDamage;
    dieRange = data.dieRange;
    unitCount = data.unitCount;
}

// ---- Configuration

static void Apply(CharacterData& unit, const BasicCharacterData& data,
                  void (CharacterLevelData::*update)(const CharacterLevelInfoData&)) {
    // Serves all three kinds; the member function passed in decides which values of a level are
    // taken.
    unit.ParsePriorities(data.priorities);
    unit._name = data.name;
    unit._description = data.desc;
    unit._targetType = data.targetType;
    unit.attackSpeedConstant = data.attackSpeedConstant;
    // A configuration without levels keeps the old ones, though the texts, target and priorities
    // above are already new.
    if (data.levels.Empty()) return;
    // In place: who holds a level sees its new numbers.
    auto& levels = unit._levels;
    // Entry i is level i + 1. With five levels held and three configured, the first three are
    // rewritten and the last two removed; with more configured than held, the missing ones are
    // created.
    for (int i = 0; i < data.levels.Count(); i++) {
        if (i == levels.Count()) levels.Add(nullptr);
        if (!levels[i]) levels[i] = New<CharacterLevelData>();
        levels[i]->SetType(unit.Type, i + 1);
        ((*levels[i]).*update)(data.levels[i]);
    }
    while (levels.Count() > data.levels.Count()) levels.RemoveAt(levels.Count() - 1);
}
static void TakeUnitValues(CharacterData& unit, const BasicCharacterData& data) {
    // Just followers and machines have these; a hero's update doesn't touch them.
    unit.wallMultiplier = data.wallMultiplier;
    unit.rotateSpeed = data.rotateSpeed;
    unit.unitHiringTime = data.unitHiringTime;
    unit.unitCapacity = data.unitCapacity;
}
void CharacterData::OnUpdateHeroDataFromServer(const BasicCharacterData& data) {
    // Set before Apply, which returns early when there are no levels, so these values arrive even
    // then.
    startLevel = data.startLevel;
    ability = data.ability3;
    passiveAbilities = data.passiveAbilities;
    Apply(*this, data, &CharacterLevelData::UpdateCapoLevelData);
}
void CharacterData::OnUpdateFollowerDataFromServer(const BasicCharacterData& data) {
    TakeUnitValues(*this, data);
    Apply(*this, data, &CharacterLevelData::UpdateFollowerLevelData);
}
void CharacterData::OnUpdateMachineryDataFromServer(const BasicCharacterData& data) {
    TakeUnitValues(*this, data);
    // The death blast is kept twice, here for the unit as a whole and once more in each level.
    dieRange = data.dieRange;
    dieDamage = data.dieDamage;
    Apply(*this, data, &CharacterLevelData::UpdateMachineryLevelData);
}
static BuildingRace RaceOf(char letter) {
    // Capitals matter: "d" counts as None, as do "N" and any other letter.
    switch (letter) {
        case 'D':
            return BuildingRace::Defense;
        case 'R':
            return BuildingRace::Resource;
        case 'W':
            return BuildingRace::Wall;
        default:
            return BuildingRace::None;
    }
}
// "D2 W5": defences twice as much, walls five times.
void CharacterData::ParsePriorities(const std::string& pLine) {
    std::string line = Trim(pLine);
    // Replaces the earlier priorities instead of adding to them, as the configuration may come
    // again.
    _combatOptions._prioraties.Clear();
    // A blank line is read as "N1", so the list then holds one neutral entry. A letter without a
    // readable number, such as "D", gets the multiplier 1, and the empty parts between double
    // spaces are skipped.
    for (auto& part : Split(line.empty() ? "N1" : line, ' '))
        if (!part.empty()) _combatOptions._prioraties.Add({RaceOf(part[0]), ParseInt(part.substr(1)).value_or(1)});
}

// ---- Kind, identity and texts

bool CharacterData::IsRobot() const {
    using enum CharacterType;
    return _id == Healcopter || _id == BoomKart || _id == Phage || _id == Colossus;
}
UnitFactoryGroup CharacterData::UnitFactoryGroup() const {
    // The order counts: aircraft and vehicles share one character group, so asking for machinery
    // before air could send aircraft to the vehicle factory. What fits none of the three is
    // treated as a hero.
    if (IsInfantryUnit()) return ::UnitFactoryGroup::Infantry;
    if (IsAirUnit()) return ::UnitFactoryGroup::Aircraft;
    return IsMachineryUnit() ? ::UnitFactoryGroup::Vehicles : ::UnitFactoryGroup::Heroes;
}
std::string CharacterData::Name() const { return Words(_name); }
std::string CharacterData::description() const { return Words(_description); }
TargetType CharacterData::GetTargetType() const {
    TargetType type;
    // A text that names no known target gives None, which Target answers by showing the configured
    // text unchanged.
    return TryParse(_targetType, type) ? type : TargetType::None;
}
std::string CharacterData::Target() const {
    switch (GetTargetType()) {
        case TargetType::Ground:
            return Words("ground");
        case TargetType::Air:
            return Words("air");
        case TargetType::Both:
            return Words("groundAndAir");
        default:
            return _targetType;
    }
}
std::string CharacterData::favoriteTarget() const {
    // This follower is made for walls, so the wall's own name is shown. The others go by
    // _attackType, a different field from the configured _targetType.
    if (_id == CharacterType::MeleeFollower) return Database::Buildings()->GetBuildingDataById(Rules::Wall)->Name();
    switch (_attackType) {
        case AttackType::Ground:
            return Words("ground");
        case AttackType::Air:
            return Words("air");
        case AttackType::GroundAndAir:
            return Words("groundAndAir");
        default:
            return Format("{0}", _attackType);
    }
}

// ---- Levels

// A unit whose file is missing has no strength, and no next level.
static Shared<CharacterLevelData> NoLevel() {
    auto level = New<CharacterLevelData>();
    level->levelUpgradeData = New<CharacterUpgradeData::UpgradeData>();
    return level;
}
Shared<CharacterLevelData> CharacterData::GetLevelData(int neededLevel) const {
    if (_levels.Empty()) return NoLevel();
    // With ten levels, 0 and 1 give the first, 9 the ninth, and 10 or more the last. Asking for
    // the level after the top one therefore repeats the top one.
    return neededLevel < _levels.Count() ? _levels[std::max(neededLevel - 1, 0)] : _levels.Last();
}
Ptr<SceneObject> CharacterData::GetLevelPrefab(int level) const {
    if (LevelPrefabs.Empty()) return nullptr;
    // Goes by the visual level, not the level itself, so several levels can share a look; numbers
    // outside the list take the nearest prefab.
    return LevelPrefabs[Clamp(GetLevelData(level)->visualLevel - 1, 0, LevelPrefabs.Count() - 1)];
}
int CharacterData::GetLevelImageRenderer() const {
    int level = Level();
    // For Mira ten levels share a picture: 1 to 9 give 1, 10 gives 2, and from 50 on it stays at
    // 6. Other characters use the level itself.
    return _id != CharacterType::Mira || level < 0 ? level : std::min(level / 10 + 1, 6);
}

// ---- What the player has of it

template <class Manager>
static auto RecordOf(Ptr<Manager> manager, int id) -> std::decay_t<decltype(manager->ServerData[0])> {
    // A missing manager looks the same to the caller as a missing record: both give nullptr. The
    // return type drops the reference, so the caller gets a pointer of its own.
    if (manager)
        for (auto& record : manager->ServerData)
            if (record->id == id) return record;
    return nullptr;
}
Shared<HeroServerDataItem> CharacterData::ServerItem() const { return RecordOf(Managers::Heroes(), id()); }
Shared<UnitServerData> CharacterData::ServerItemUnit() const {
    // Whatever isn't infantry is looked for among the artillery, so heroes have to go through
    // ServerItem instead.
    return IsInfantryUnit() ? RecordOf(Managers::Followers(), id()) : RecordOf(Managers::Artillery(), id());
}
int CharacterData::ServerItemLevel() const {
    // Without a record the level is 1, so a character the player doesn't own yet is shown and
    // priced as a beginner.
    if (IsHero()) return ServerItem() ? ServerItem()->Level : 1;
    return ServerItemUnit() ? ServerItemUnit()->level : 1;
}
int CharacterData::Level() const { return ServerItemLevel(); }
bool CharacterData::IsAvailableForUser() const {
    // Having a record isn't enough, since it can exist before the character is unlocked; the
    // record's own flag decides.
    if (IsHero()) return ServerItem() && ServerItem()->IsAvailable();
    return ServerItemUnit() && ServerItemUnit()->isAvailable;
}
void CharacterData::DebugSetLevel(int value) {
    // Writes into the record that the rest of the game reads, hence nothing happens outside
    // development.
    if (!Log::IsDevelopment()) return;
    if (IsHero() && ServerItem()) ServerItem()->Level = value;
    if (!IsHero() && ServerItemUnit()) ServerItemUnit()->level = value;
}

static Shared<AttachmentServerData> GearOf(const std::string& id) {
    auto gear = Managers::Attachments();
    // No gear manager and an unknown id both give nullptr, which LevelOf then turns into
    // zero-effort defaults.
    return gear ? gear->GetAttachmentServerDataByID(id) : nullptr;
}
// This and the gear methods below read the record without asking whether it exists, so call them
// for a hero the player has a record of.
bool CharacterData::HasWeapon() const { return !ServerItem()->AssignedWeaponId.empty(); }
bool CharacterData::HasTorsoArmor() const { return !ServerItem()->assignedTorsoArmor.empty(); }
bool CharacterData::HasLegArmor() const { return !ServerItem()->assignedLegArmor.empty(); }
Shared<AttachmentServerData> CharacterData::AssignedWeaponData() const {
    return GearOf(ServerItem()->AssignedWeaponId);
}
Shared<AttachmentServerData> CharacterData::AssignedTorsoArmorData() const {
    return GearOf(ServerItem()->assignedTorsoArmor);
}
Shared<AttachmentServerData> CharacterData::AssignedLegArmorData() const {
    return GearOf(ServerItem()->assignedLegArmor);
}
static AttachmentServerInfo::LevelInfo LevelOf(const Shared<AttachmentServerData>& gear) {
    // A slot without gear counts as default level values, so the sums below need no check for each
    // piece.
    return gear ? gear->attachmentData()->GetLevelData(gear->level) : AttachmentServerInfo::LevelInfo();
}
static AttachmentServerInfo::LevelInfo LevelOf(const Shared<HeroInstanceInfo::AttachmentContainer>& gear) {
    // The same for gear described in a hero's battle info, where the level may also be missing for
    // a piece that is worn.
    auto level = HelperForCharacterInstance::LevelData(gear);
    return level ? *level : AttachmentServerInfo::LevelInfo();
}
int CharacterData::TotalArmorHitpoints() const {
    // Each piece is made whole before adding, so the sum can differ from one that is converted at
    // the end. GetTotalHitpoints does the same.
    return ToInt(LevelOf(AssignedTorsoArmorData()).hitpoints) + ToInt(LevelOf(AssignedLegArmorData()).hitpoints);
}
float CharacterData::TotalArmorMobility() const {
    return LevelOf(AssignedTorsoArmorData()).mobility + LevelOf(AssignedLegArmorData()).mobility;
}
int CharacterData::GetTotalHitpoints(Ptr<const HeroInstanceInfo> info) const {
    // Without an info this is the player's own hero with the gear it wears now. With one, level
    // and armour come from the info, and the player's record isn't read.
    if (!info) return CurrentLevelData()->hitpoints() + TotalArmorHitpoints();
    return GetLevelData(info->level)->hitpoints() + ToInt(LevelOf(info->torso).hitpoints) +
           ToInt(LevelOf(info->legs).hitpoints);
}
float CharacterData::GetTotalMobility(Ptr<const HeroInstanceInfo> info) const {
    // Follows the same two paths as the hitpoints, but keeps the fractions.
    if (!info) return CurrentLevelData()->movementSpeed + TotalArmorMobility();
    return GetLevelData(info->level)->movementSpeed + LevelOf(info->torso).mobility + LevelOf(info->legs).mobility;
}
Shared<HeroInstanceInfo::AttachmentContainer> CharacterData::GetAttachementInfo(const std::string& id) {
    auto gear = GearOf(id);
    // An empty slot ends here and stays nullptr in the hero's info.
    if (!gear) return nullptr;
    auto info = gear->ToContainer();
    // Set after the conversion, so the values from the gear's own record are the ones that count.
    info->modLevels = gear->tiers;
    info->subStats = gear->ConvertSubstats();
    return info;
}
Shared<HeroInstanceInfo> CharacterData::GetHeroInstanceInfo() const {
    // Must exist: the ability and the three gear ids are read from it directly.
    auto hero = ServerItem();
    auto info = New<HeroInstanceInfo>();
    info->id = id();
    info->level = Level();
    info->abilityId = hero->AbilityIndex();
    info->weapon = GetAttachementInfo(hero->AssignedWeaponId);
    info->torso = GetAttachementInfo(hero->assignedTorsoArmor);
    info->legs = GetAttachementInfo(hero->assignedLegArmor);
    return info;
}
Shared<HeroInstanceInfo> CharacterData::GetHeroUserInstanceInfo(const UserProfileData_Hero& hData) {
    // Describes a hero from profile data without touching this player's records. The gear gets id,
    // level and type and no mods or substats, and the ability keeps its default.
    auto info = New<HeroInstanceInfo>();
    info->id = hData.id;
    info->level = hData.level;
    auto worn = [](const Shared<UserProfileData_Attachment>& piece, CapoAttachmentType type) {
        auto gear = piece ? New<HeroInstanceInfo::AttachmentContainer>() : nullptr;
        // The profile doesn't say what kind a piece is, so the slot it was worn in supplies the
        // type. An empty slot stays nullptr.
        if (gear) *gear = {.id = piece->item, .level = piece->level, .type = type};
        return gear;
    };
    info->weapon = worn(hData.weapon, CapoAttachmentType::WEAPON);
    info->torso = worn(hData.torso, CapoAttachmentType::TORSO);
    info->legs = worn(hData.legs, CapoAttachmentType::LEGS);
    return info;
}
int CharacterData::GetOnlyHeroDamage(Shared<HeroInstanceInfo> info) const {
    // No info means the player's own hero, built from the server record.
    if (!info) info = GetHeroInstanceInfo();
    auto battle = CombatInfo::Manager();
    // Friendly heroes go with the attacker's VIP level and the others with the defender's, whoever
    // is looking at the battle.
    return info->teamType == TeamType::Friendly
               ? GetDamagePerHit(info->level, true, battle->attackerVipLevel, battle->attackerVipPremium)
               : GetDamagePerHit(info->level, true, battle->defenderVipLevel, battle->defenderVipPremium);
}

// ---- Combat values

static int WithPerk(int value, VipPerkEnum perk, int vipLevel, bool hasPremium) {
    float amount = float(value);
    // The modifier is a fraction of the value: 0.25 on 200 gives 250. It is made whole once, after
    // the bonus is added.
    return ToInt(amount + amount * VipInfo::ReturnModifierValue(perk, vipLevel, hasPremium));
}
int CharacterData::GetHitpoints(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    int hitpoints = GetLevelData(level)->hitpoints();
    // A character without a group has no perk that fits and keeps its plain hitpoints.
    if (!includeVipBonus || Type == CharacterGroup::None) return hitpoints;
    auto perk = IsHero() ? VipPerkEnum::CapoHP : IsInfantryUnit() ? VipPerkEnum::SoldierHp : VipPerkEnum::MachineryHP;
    return WithPerk(hitpoints, perk, vipLevel, hasPremium);
}
int CharacterData::GetDamagePerSecond(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    auto data = GetLevelData(level);
    int damage = GetDamagePerHit(level, includeVipBonus, vipLevel, hasPremium);
    // GetDamagePerHit leaves heroes without a bonus, so theirs is added here; followers and
    // machines already have it and would otherwise get it twice.
    if (includeVipBonus && IsHero()) damage = WithPerk(damage, VipPerkEnum::CapoAttack, vipLevel, hasPremium);
    // The attack speed is the time between two hits: 30 damage at 1.5 makes 20 a second. Heroes
    // share one constant over all levels, the others have one for each level, and it must not be
    // 0.
    return ToInt(float(damage) / (IsHero() ? attackSpeedConstant : data->attackSpeed));
}
int CharacterData::GetDamagePerHit(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    int damage = GetLevelData(level)->damagePerSecond;
    // The VIP share is for followers and machines; a hero's damage comes back as configured even
    // when the bonus is asked for.
    if (!includeVipBonus || !(IsInfantryUnit() || IsMachineryUnit())) return damage;
    return WithPerk(damage, IsInfantryUnit() ? VipPerkEnum::SoldierAttack : VipPerkEnum::MachineryAttack, vipLevel,
                    hasPremium);
}
Ptr<CharacterAbilityData> CharacterData::GetAbility() const { return Database::Characters()->GetAbilityData(ability); }
List<Ref<CharacterAbilityData>> CharacterData::GetPassiveAbility() const {
    List<Ref<CharacterAbilityData>> abilities;
    for (auto& id : passiveAbilities)
        if (auto passive = Database::Characters()->GetAbilityData(id)) abilities.Add(passive);
    return abilities;
}
Shared<AbilityInfo> CharacterData::GetAbilityInfo() const {
    return New<AbilityInfo>(AbilityInfo{CombatTableManager::GetAbility(id()), ServerItemLevel()});
}

// ---- The next upgrade

static Ptr<BuildingData> Definition(BuildingType type) { return Database::Buildings()->GetBuildingDataByType(type); }
static float FamilyPart(BenefitActionType type) { return Managers::Benefits()->GetBeneftiValueNewPercent(type); }
// The headquarters that the laboratory needs before it can teach that level.
static int HeadquartersFor(const CharacterLevelData& level) {
    // Two steps: the level names the laboratory it needs, and the laboratory's definition names
    // the headquarters for that.
    return Definition(BuildingType::VelmoLaboratory)
        ->GetMainBaseRequiredLevel(level.levelUpgradeData->requiredManagerLevel);
}
Shared<CharacterUpgradeData::UpgradeData> CharacterData::NextUpgrade() const {
    // Asks for the level after the player's own. At the top there is none to ask for, so the token
    // and resource methods check the level count first.
    return Database::Characters()->GetUpgradeRequirementsByLevel(ServerItemLevel() + 1, Type, id());
}
int CharacterData::BuildingLevelReq() const {
    // At the top level this repeats the last level's demand, because GetLevelData stops there.
    return GetLevelData(ServerItemLevel() + 1)->levelUpgradeData->requiredManagerLevel;
}
int CharacterData::RequiredTokensForUpgrade() const {
    return ServerItemLevel() >= levelCount() ? 0 : NextUpgrade()->common_tag;
}
int CharacterData::RequiredSpecialTokenAmountForUpgrade() const { return NextUpgrade()->rare_tag; }
int CharacterData::RequiredResourceForUpgrade(ResourceType resource) const {
    if (ServerItemLevel() >= levelCount()) return 0;
    if (resource == ResourceType::Cash) return NextUpgrade()->cash;
    if (resource == ResourceType::Flowers) return NextUpgrade()->elixir;
    // Just cash and flowers pay for upgrades. Another resource costs 0, and the mistake shows up
    // in the log during development.
    if (Log::IsDevelopment()) Log::Error("Unexpected resource");
    return 0;
}
int CharacterData::GetUpgradeTimeOriginal() const { return NextUpgrade()->time; }
int CharacterData::GetUpgradeTime() const {
    auto perk = IsInfantryUnit()    ? VipPerkEnum::SoldierResearch
                : IsMachineryUnit() ? VipPerkEnum::MachineryResearch
                                    : VipPerkEnum::CapoResearch;
    // The VIP perk is chosen by the kind of character, while the family's research bonus is the
    // same for all.
    return Rules::ReducedTime(GetUpgradeTimeOriginal(), Player::Vip()->GetMyModifierValue(perk),
                              FamilyPart(BenefitActionType::RESEARCH_TIME));
}
static int KeysOf(CharacterGroup group, const char* hero, const char* follower, const char* machine) {
    // Tokens are keys in the inventory, with one id for each kind; whatever is neither hero nor
    // infantry uses the machines' id.
    auto id = group == CharacterGroup::Hero ? hero : group == CharacterGroup::Infantry ? follower : machine;
    return Player::Inventory()->GetItemCount(id, CollectionItemType::keys);
}
int CharacterData::GetTokensAmount() const { return KeysOf(Type, "2", "5", "3"); }
int CharacterData::GetSpecialTokensAmount() const { return KeysOf(Type, "8", "10", "11"); }
bool CharacterData::EnoughTokensForUpgrade() const {
    // Both kinds have to suffice; a surplus of one doesn't make up for the other.
    return GetTokensAmount() >= RequiredTokensForUpgrade() &&
           GetSpecialTokensAmount() >= RequiredSpecialTokenAmountForUpgrade();
}
int CharacterData::MaxUpgradeLevelByBuildingLevel(int buildingLevel) const {
    // Searches from the top, so the highest level that fits wins. With demands of 1, 3 and 5 a
    // building of level 4 allows level 2. A demand of 0 counts as not set and is passed over, and
    // 1 is the least answer.
    for (int level = levelCount(); level > 1; level--) {
        int needed = GetLevelData(level)->levelUpgradeData->requiredManagerLevel;
        if (needed > 0 && needed <= buildingLevel) return level;
    }
    return 1;
}
int CharacterData::GetUpgradePower(int level) const {
    return Database::Characters()->GetUpgradeRequirementsByLevel(level, Type, id())->power;
}
int CharacterData::GetCurrentPowerpoints(int level) const {
    int sum = 0;
    // Adds the power of each level up to this one, the first included, so level 0 gives 0.
    for (int i = 1; i <= level; i++) sum += GetUpgradePower(i);
    return sum;
}
bool CharacterData::CanUpgrade() const {
    // Compares with the highest headquarters level that is defined, not with the one the player
    // has built: this asks whether an upgrade can ever be possible.
    return HeadquartersFor(*GetNextLevelData(Level())) <= Definition(BuildingType::VelmoHeadquarters)->levelCount();
}
bool CharacterData::IsNextLevelReachable(int level) const {
    // Here the limit is the cap from the player's unlocks, which can differ from the number of
    // defined levels.
    return HeadquartersFor(*GetNextLevelData(Level())) <= Player::Unlocks()->core_max_level_cap;
}
bool CharacterData::IsMaxLevelReached(int level) const {
    if (level == levelCount()) return true;
    auto needed = [this](int at) { return GetLevelData(at)->levelUpgradeData->requiredManagerLevel; };
    // Looks for the last level with the same laboratory demand. With demands 1, 1, 2, 2, 3, level
    // 3 finds level 4, so more can be learned. Level 4 finds itself, and the cap on the
    // headquarters decides.
    int last = levelCount();
    while (last > level && needed(last) != needed(level)) last--;
    if (last > level) return false;  // the same laboratory teaches more
    return HeadquartersFor(*GetLevelData(level)) >= Player::Unlocks()->core_max_level_cap ||
           !IsNextLevelReachable(level);
}
bool CharacterData::HasMaximumLevel() const {
    if (ServerItemLevel() >= levelCount()) return true;
    bool available = IsAvailableForUser();
    // An owned character waits for the laboratory, one still locked for the building that unlocks
    // it; the needed level and the building have to be chosen alike.
    int needed = available ? BuildingLevelReq() : UnlocksAtLevel();
    auto building =
        Player::PrimaryWorld()->GetBuildingByType(available ? BuildingType::VelmoLaboratory : FactoryType());
    // Final just when that building stands, is too low, isn't being worked on and can't go higher.
    // A building not yet placed leaves the answer at false.
    return building && building->level() < needed && !building->builderProcessActive() && building->maxLevelReached();
}

// ---- Unlocking and training

BuildingType CharacterData::FactoryType() const {
    switch (Type) {
        case CharacterGroup::Infantry:
            return BuildingType::VelmoInfantryFactory;
        case CharacterGroup::AircraftAndVehicles:
            // Aircraft and vehicles are one group, so the kind of movement picks the factory.
            // Heroes have none and fall to the laboratory.
            return IsAirUnit() ? BuildingType::VelmoAircraftFactory : BuildingType::VelmoVehicleFactory;
        default:
            return BuildingType::VelmoLaboratory;
    }
}
int CharacterData::UnlocksAtLevel() const {
    // -1 means not searched yet. A level once found is kept; a search that finds nothing isn't, so
    // it runs again next time.
    if (_unlocksAtLevel != -1) return _unlocksAtLevel;
    List<BuildingType> teachers = {FactoryType()};
    // Heroes can be unlocked by three buildings. They are searched in this order and the first hit
    // counts, even if a later building would unlock the hero at a lower level.
    if (IsHero()) teachers = {FactoryType(), BuildingType::VelmoHeadquarters, BuildingType::VelmoHeroPedestal};
    for (auto type : teachers) {
        auto& levels = Definition(type)->levels();
        // Position i holds level i + 1, so a find in the first entry means level 1.
        for (int i = 0; i < levels.Count(); i++)
            if (levels[i]->GetUnlockId(Type).Contains(id())) return _unlocksAtLevel = i + 1;
    }
    return 0;
}
Ptr<BuildingData> CharacterData::FactoryData() const {
    if (Type == CharacterGroup::None) return nullptr;
    // An owned character is improved in the laboratory, a locked one points to the building that
    // brings it.
    return Definition(IsAvailableForUser() ? BuildingType::VelmoLaboratory : FactoryType());
}
int CharacterData::HiringTime() const {
    // The number of army camps goes into the time, so it changes as the player builds.
    return Rules::HiringTime(unitHiringTime, Managers::Recruitment()->ArmyCamps());
}
static float Booster(CollectionItem_BoosterType group) {
    auto features = Velmo::Game::Instance->Features;
    // 1 is the neutral factor, used as long as the features aren't there.
    return features ? features->UserBoosters->GetBoostData(group) : 1;
}
static float RecruitConsumable() {
    return Managers::Consumables()->EffectOf(MarketPlaceDatabase::ConsumableType::RecruitUnits);
}
static float TrainingPerk(const CharacterData& unit) {
    if (unit.IsInfantryUnit()) return Player::Vip()->GetMyModifierValue(VipPerkEnum::SoldierTraining);
    // Heroes get 0 here because GetTrainingTime replaces it with their recovery perk.
    return unit.IsMachineryUnit() ? Player::Vip()->GetMyModifierValue(VipPerkEnum::MachineryTraining) : 0;
}
float CharacterData::GetTrainingTime() const {
    // Starts with what applies to all; the branches add family and booster. A character without a
    // group keeps the defaults for those two.
    Rules::TrainingBonus bonus{.vip = TrainingPerk(*this), .consumable = RecruitConsumable()};
    if (IsHero()) {
        // For a hero the time is that of recovering, so the perk, family bonus and booster for
        // healing replace those for recruiting.
        bonus.vip = Player::Vip()->GetMyModifierValue(VipPerkEnum::CapoRecover);
        bonus.family = FamilyPart(BenefitActionType::CAPO_HEAL);
        bonus.booster = Booster(CollectionItem_BoosterType::Hero);
    } else if (Type != CharacterGroup::None) {
        bonus.family = FamilyPart(BenefitActionType::RECRUIT_TIME);
        bonus.booster = Booster(CollectionItem_BoosterType::Army);
    }
    return Rules::TrainingTime(HiringTime(), bonus);
}
float CharacterData::GetUnitRecruitTime() const {
    float family = FamilyPart(BenefitActionType::RECRUIT_TIME), booster = Booster(CollectionItem_BoosterType::Army);
    // The booster is left out of this calculation and comes in through the rounding below.
    float time = Rules::TrainingTime(HiringTime(),
                                     {.vip = TrainingPerk(*this), .family = family, .consumable = RecruitConsumable()});
    // Rounds up to a multiple of the booster, so that dividing by it gives whole units of time: 15
    // with a booster of 2 becomes 2 * 8 = 16. At 1 or less the time stays as it is.
    return booster > 1 ? booster * std::ceil(time / booster) : time;
}

// ---- Voice, effects and figures

Ptr<AudioData> CharacterData::GetSpeech(SpeechId speechId) const {
    // Deploying has two ids for one clip. An id without a case gives nullptr, and so does a clip
    // that was never set, so callers must be ready for silence.
    switch (speechId) {
        case SpeechId::_audioDeploy:
        case SpeechId::audioPhraseDeployUnit:
            return _audioDeploy;
        case SpeechId::_audioReload:
            return _audioReload;
        case SpeechId::_audioDie:
            return _audioDie;
        case SpeechId::audioPhraseSelectBase:
            return audioPhraseSelectBase;
        case SpeechId::audioPhraseAssignWindow:
            return audioPhraseAssignWindow;
        case SpeechId::audioPhraseUpgradeFinish:
            return audioPhraseUpgradeFinish;
        case SpeechId::audioPhraseSelectCombat:
            return audioPhraseSelectCombat;
        case SpeechId::audioPhraseDeploy:
            return audioPhraseDeploy;
        case SpeechId::audioPhraseAction:
            return audioPhraseAction;
        case SpeechId::audioPhraseAfterAbility:
            return audioPhraseAfterAbility;
        case SpeechId::audioPhraseLowHealth:
            return audioPhraseLowHealth;
        case SpeechId::audioCapoSpecialAbility:
            return audioCapoSpecialAbility;
        case SpeechId::audioFollowerAttack:
            return audioFollowerAttack;
        case SpeechId::audioArtillerySelect:
            return audioArtillerySelect;
        default:
            return nullptr;
    }
}
void CharacterData::CreateAppearEffect(const Vector3& pos, Ptr<WorldObject> follow) {
    if (!_appearEffect) return;
    // The effect's prefab must carry a ProjectileBase. The initiator may be null, as it is when
    // the call comes from CreateCharacterEffect.
    _appearEffect->Copy()->Get<ProjectileBase>()->Initialize(pos + Vector3{0, 0.05f, 0})->SetInitiatorObj(follow);
}
void CharacterData::CreateCharacterEffect(CharacterEffectType type, Ptr<SceneObject> target, Ptr<WorldObject> follow) {
    // Spawning is the one type with an effect here; it plays where the target stands at this
    // moment and is tied to no object.
    if (type == CharacterEffectType::Spawn) CreateAppearEffect(target->Position(), nullptr);
}
Ptr<Character> CharacterData::GetCharacterInstance(TeamType team) {
    if (!_prefab) return nullptr;
    auto object = _prefab->Copy();
    auto character = object->Get<Character>();
    // A prefab without a Character is of no use, and its copy is destroyed so that it doesn't stay
    // in the scene.
    if (!character) {
        object->Destroy();
        return nullptr;
    }
    // Set before the calls below, so that the definition is there when they run.
    character->charData = this;
    // A hero starts without instance data; whoever needs its level and gear has to set it
    // afterwards.
    if (auto hero = As<Hero>(character)) hero->instanceData = nullptr;
    object->SetPosition({-10000, -10000, -1000});  // out of sight
    character->SetWorld(Velmo::Game::Instance->ActiveWorld());
    character->SetTeam(team);
    // Comes last, when definition, world and team are all set. The caller still has to move the
    // character to its place.
    character->OnFirstTimeAppear();
    return character;
}
