/*
 * Keeps the combat tables of the process behind one reader-writer lock and builds the base stats
 * of buildings and units from them. JSON text is parsed into a new record first, and the exclusive
 * lock is taken just to put the result in place. Lookups take the shared lock, copy out the shared
 * pointer and let go, so a battle can go on using a record that a refill has since replaced. The
 * stats getters then join the record with the values the code keeps by id or type, and apply the
 * special cases last.
 */
#include "game/combat/sim/objects/CombatTableManager.h"

#include <mutex>
#include <shared_mutex>

#include "game/combat/sim/behaviour/Modifiers.h"
#include "game/combat/sim/field/CSConverter.h"

namespace {

// One lock guards all the members. `vip` starts as a default record, so GetVip has something to
// give before the first update.
struct Tables {
    std::shared_mutex lock;
    Map<int, Shared<CombatTables::Building>> buildings;
    Map<int, Shared<CombatTables::Unit>> units;
    Map<std::string, Shared<AbilityServerData>> abilities;
    Map<int, Shared<AttachmentServerInfo>> attachments;
    Map<int, Shared<WModuleInfo>> modules;
    Shared<ServerVipDataClass> vip = New<ServerVipDataClass>();
    Shared<ContentUnlockRequirements> gameSettings;
    CombatTables::CombatPointRewards rewards;
};
// The tables are built on the first call, which C++ makes safe between threads. Getting the
// reference needs no lock, but touching the contents does.
Tables& All() {
    static Tables tables;
    return tables;
}

// Parsing happens before any lock is taken. A text that throws here therefore leaves the tables as
// they were, and readers don't wait for the parser.
template <class Record>
Shared<Record> Read(const std::string& json) {
    auto record = New<Record>();
    Reading reading;
    reading.strictFloats = true;
    ReadInto(*record, Json::Parse(json), reading);
    return record;
}

// A record with a known key is replaced whole, never edited, because readers may still hold the
// old one. The lock isn't recursive, so this must not be called by code that already holds it.
template <class Key, class Record>
void Store(Map<Key, Shared<Record>>& table, const Key& key, Shared<Record> record) {
    std::unique_lock guard(All().lock);
    table.Set(key, std::move(record));
}
// The returned pointer shares ownership, so the record outlives the lock and even a Clear. It is
// null for an unknown key, which callers have to test.
template <class Key, class Record>
Shared<Record> Find(const Map<Key, Shared<Record>>& table, const Key& key) {
    std::shared_lock guard(All().lock);
    return table.Get(key);
}

}  // namespace

void CombatTableManager::AddBuilding(const std::string& json) {
    auto record = Read<CombatTables::Building>(json);
    // The key is a reference into the record itself. The local pointer keeps that record alive
    // while Store moves its own copy into the table.
    Store(All().buildings, record->id, record);
}
void CombatTableManager::AddUnit(const std::string& json) {
    auto record = Read<CombatTables::Unit>(json);
    Store(All().units, record->id, record);
}
void CombatTableManager::AddAbility(const std::string& json) {
    auto record = Read<AbilityServerData>(json);
    Store(All().abilities, record->abilityId, record);
}
void CombatTableManager::AddAttachment(const std::string& json) {
    auto record = Read<AttachmentServerInfo>(json);
    Store(All().attachments, record->id, record);
}

// Replaces the whole module table, unlike the Add methods, which put in one record at a time. A
// document without a list under "module" is ignored and the old table stays, while an empty list
// empties it. The new map is filled before the lock is taken, so readers see either the old set or
// the new one.
void CombatTableManager::OnModuleTableUpdate(const std::string& json) {
    Json document = Json::Parse(json);
    if (!document["module"].IsList()) return;
    Map<int, Shared<WModuleInfo>> modules;
    for (auto& module : FromJson<WModuleInfos>(document).module) modules.Set(module.id, New<WModuleInfo>(module));
    std::unique_lock guard(All().lock);
    All().modules = std::move(modules);
}
void CombatTableManager::OnVipUpdate(const std::string& json) {
    auto vip = Read<ServerVipDataClass>(json);
    std::unique_lock guard(All().lock);
    All().vip = vip;
}
// The rewards are held by value and not through a pointer, so they are copied under the lock and
// read under it too.
void CombatTableManager::OnCombatPointRewardsUpdated(const std::string& json) {
    auto rewards = Read<CombatTables::CombatPointRewards>(json);
    std::unique_lock guard(All().lock);
    All().rewards = *rewards;
}
void CombatTableManager::OnGameSettingsReceived(const std::string& json) {
    auto settings = Read<ContentUnlockRequirements>(json);
    std::unique_lock guard(All().lock);
    All().gameSettings = settings;
}

// One lock spans all the resets, so no single lookup sees them half done. Code that makes several
// lookups in a row can still get a record from before and a null from after.
void CombatTableManager::Clear() {
    Tables& tables = All();
    std::unique_lock guard(tables.lock);
    tables.buildings.Clear();
    tables.units.Clear();
    tables.abilities.Clear();
    tables.attachments.Clear();
    tables.modules.Clear();
    tables.vip = New<ServerVipDataClass>();
    tables.gameSettings = nullptr;
    tables.rewards = {};
}

// Gives nothing just for an id that the table lacks. A known building without numbers for the
// level still gets stats, as decor.
std::optional<CsBaseStats> CombatTableManager::GetBuildingStats(int id, int level) {
    auto building = Find(All().buildings, id);
    if (!building) return std::nullopt;
    // This points into the record, so `building` has to stay in scope as long as it is used.
    const auto* numbers = building->GetLevel(level);
    CsBaseStats stats;
    stats.id = id;
    stats.level = level;
    stats.size = int2(building->size);
    // Reached for a level of 0 or less, or for a building with no levels. A level above the table
    // doesn't come here, since GetLevel then gives the last entry.
    if (!numbers) {  // Something stands there, but it takes no part in the battle.
        stats.maximumHealth = 1;
        stats.buildingType = BuildingType::Decor;
        stats.objectType = CsObjectType::Untargetable;
        return stats;
    }

    // For an id outside the fixed list this looks into the building table again and takes the lock
    // itself, so no lock may be held here.
    ExtraBuildingData extra = ExtraBuildingData::Of(id);
    stats.maximumHealth = numbers->hitpoints == 0 ? 1 : numbers->hitpoints;
    stats.damagePerHit = CSConverter::Round(numbers->damage);
    stats.attackRate = CSConverter::Seconds(building->attackSpeed);
    stats.minAttackRange = building->rangeMin;
    // Ranges go in as they are, while `splashRadius` and `dieRange` pass through
    // CSConverter::Distance. The same Range() thus ends up in two forms below.
    stats.attackRange = building->Range();
    stats.splashRadius = CSConverter::Distance(building->splash);
    stats.attackPriority = CsObjectType::None;
    stats.movementType = MovementType::Ground;
    stats.maxTargets = building->maxTargets;
    stats.objectType = extra.group;
    stats.buildingType = extra.type;
    stats.attackTargetingType = extra.targetType;
    stats.capacity = numbers->capacity;
    stats.damageMultiplier = numbers->damageMultiplier;
    stats.pushDistance = numbers->damage;  // Pushing buildings keep their strength there.
    stats.attackAnimationDelay = CSConverter::Seconds(ExtraBuildingData::GetAttackAnimationDelay(extra.type));
    stats.projectileTravelTime = CSConverter::Seconds(ExtraBuildingData::GetProjectileTravelTime(extra.type));
    // 0 means that the building spawns nothing, and the default of `spawnUnit` is kept.
    if (building->spawnUnit != 0) stats.spawnUnit = static_cast<CharacterType>(building->spawnUnit);
    stats.spawnLevel = numbers->spawnUnitLevel;
    stats.unitCap = numbers->spawnUnitsCap;
    stats.spawnInterval = CSConverter::Seconds(numbers->spawnInterval);
    stats.spawnAmount = numbers->spawnUnits;
    stats.combatPointsReward = ExtraBuildingData::GetCombatPoints(extra.type, extra.group);
    stats.dieRange = CSConverter::Distance(building->Range());

    // These cases overwrite values set above, so they must come last. A Mine first gets the 1.5
    // seconds of its type; with a `delay` of 0.8 in its record it ends with 0.8. Its range becomes
    // the radius that triggers it.
    switch (extra.type) {
        case BuildingType::AirBomb:
        case BuildingType::Mine:
        case BuildingType::EnergyTrap:
        case BuildingType::MiniNuke:
        case BuildingType::CapoMine:
        case BuildingType::BarracksTrap:
        case BuildingType::TrapSpring:
        case BuildingType::DroneTrap:
            stats.attackRange = building->trigerRadius;
            stats.attackAnimationDelay = CSConverter::Seconds(building->delay);
            break;
        case BuildingType::ShiftCanon:
            stats.extra1 = building->otherRange;
            break;
        case BuildingType::BombTower:  // It falls as one of its own bombs.
            stats.dieRange = CSConverter::Distance(numbers->explodeRange);
            // Takes the damage already rounded above, so it depends on `damagePerHit` being set
            // first.
            stats.dieDamage = stats.damagePerHit;
            break;
        default:
            break;
    }
    return stats;
}

Shared<CombatTables::Building> CombatTableManager::GetBuildingData(int id) { return Find(All().buildings, id); }
// The ids are a copy made under the lock. The tables may be cleared before the caller uses them,
// so each later lookup can still give null.
List<int> CombatTableManager::UnitIds() {
    std::shared_lock guard(All().lock);
    List<int> ids;
    for (auto& [id, unit] : All().units) ids.Add(id);
    return ids;
}
Shared<CombatTables::Unit> CombatTableManager::GetUnitData(int id) { return Find(All().units, id); }

std::optional<CsBaseStats> CombatTableManager::GetUnitStats(int id, int level, bool isHero) {
    auto unit = GetUnitData(id);
    const auto* numbers = unit ? unit->GetLevel(level) : nullptr;
    const ExtraUnitData* extra = ExtraUnitData::Of(id);
    if (!numbers || !extra) return std::nullopt;

    CsBaseStats stats;
    stats.id = id;
    stats.level = level;
    stats.maximumHealth = numbers->hitpoints;
    stats.effectRange = unit->effectRange;
    stats.effectDamageMultiplier = unit->effectDamageMultiplier;
    stats.effectAttackSpeedMultiplier = unit->effectAttackSpeedMultiplier;
    stats.maxTargets = unit->maxTargets;
    stats.damagePerHit = numbers->damagePerHit;
    stats.attackRate = CSConverter::Seconds(numbers->attackSpeed);
    stats.attackRange = numbers->attackRange;
    stats.splashRadius = CSConverter::Distance(numbers->damageRange);
    stats.attackPriority = unit->Priority();
    stats.priorityMultiplier = CSConverter::Percent(unit->wallMultiplier);
    stats.movementType = extra->movement;
    stats.attackTargetingType = extra->targetType;
    stats.unitGroup = extra->group;
    stats.objectType = CsObjectType::Unit;
    stats.size = int2::one;
    stats.movementSpeed = CSConverter::ChunksPerSecond(numbers->movementSpeed);
    stats.capacity = unit->unitCapacity;
    stats.unitCap = unit->gangLimit;
    stats.efficiency = unit->efficiency;
    // Uses the range from the table, before the hero case below sets it to 0. A hero without a
    // delay of its own and with a table range of 5 gets 0.1 seconds, not 0.5.
    stats.attackAnimationDelay = CSConverter::Seconds(ExtraUnitData::GetAttackAnimationDelay(id, numbers->attackRange));
    stats.projectileTravelTime = CSConverter::Seconds(ExtraUnitData::GetProjectileTravelTime(id));
    stats.dieRange = CSConverter::Distance(unit->dieRange);
    stats.dieDamage = CSConverter::Round(numbers->dieDamage);
    stats.groundOffset = extra->groundOffset;
    // The way of moving decides the path search, and the switch below replaces it for the few
    // units that deal with walls differently.
    stats.pathSearchType = extra->movement == MovementType::Air ? CsPathSearchType::Air : CsPathSearchType::Ground;

    using enum CharacterType;
    switch (CharacterType(id)) {
        case Healcopter:
            // The sign carries the meaning: 40 in the table becomes -40 here.
            stats.damagePerHit = -stats.damagePerHit;
            break;  // It heals.
        case BoomKart:
            stats.pathSearchType = CsPathSearchType::WallSmasher;
            break;
        case Phage:
            stats.pathSearchType = CsPathSearchType::JumpOverWall;
            break;
        case Saboteur:
            stats.pathSearchType = CsPathSearchType::NoWallGround;
            break;
        case Wrecker:
            stats.pathSearchType = CsPathSearchType::Wreck;
            break;
        default:
            break;
    }
    // The caller decides this, not the group of the unit. A hero's id passed with false keeps the
    // range and attack speed of its level.
    if (isHero) {
        stats.attackRange = 0;  // Which reaches one cell.
        stats.attackRate = CSConverter::Seconds(unit->attackSpeedConstant);
    }
    return stats;
}

// The three objects live until the process ends, so the reference can be kept. The choice yields a
// reference to the base without copying, so AfterSpawn still reaches the override.
const CombatInit::Unit& CombatTableManager::GetUnitInit(int id) {
    static const CombatInit::Unit unit;
    static const CombatInit::Colossus colossus;
    static const CombatInit::Hero hero;
    return GroupOf(id) == CharacterGroup::Hero ? hero : CharacterType(id) == CharacterType::Colossus ? colossus : unit;
}

// Null has three causes: an unknown unit, an empty `ability3`, or an ability that the table lacks.
Shared<AbilityServerData> CombatTableManager::GetAbility(int unitId) {
    auto unit = GetUnitData(unitId);
    return unit && !unit->ability3.empty() ? GetPassiveAbility(unit->ability3) : nullptr;
}

// The order of the unit's entries is kept, and an unknown unit gives an empty list. Each ability
// is looked up under its own lock.
List<Shared<AbilityServerData>> CombatTableManager::GetPassiveAbilities(int unitId) {
    List<Shared<AbilityServerData>> abilities;
    if (auto unit = GetUnitData(unitId))
        for (auto& id : unit->passiveAbilities) abilities.Add(GetPassiveAbility(id));
    return abilities;
}

Shared<AbilityServerData> CombatTableManager::GetPassiveAbility(const std::string& abilityId) {
    return Find(All().abilities, abilityId);
}

// Id 0 stands for no piece. Levels are clamped at both ends: with 5 entries, level 9 reads index 4
// and level 0 reads index 0. The check for an empty list must come first, as there would be no
// entry to clamp to.
std::optional<AttachmentServerInfo::LevelInfo> CombatTableManager::GetAttachmentLevel(int id, int level) {
    auto piece = id == 0 ? nullptr : Find(All().attachments, id);
    if (!piece || piece->levels.Empty()) return std::nullopt;
    return piece->levels[Clamp(level, 1, piece->levels.Count()) - 1];
}

int CombatTableManager::GetAttachmentClass(int id) {
    auto piece = Find(All().attachments, id);
    return piece ? piece->type : 0;
}

Shared<ServerVipDataClass> CombatTableManager::GetVip() {
    std::shared_lock guard(All().lock);
    return All().vip;
}
int CombatTableManager::HeadquartersCombatPoints() {
    std::shared_lock guard(All().lock);
    return All().rewards.headquarters;
}

// The two-piece shield set: torso and legs together give the level of the lower piece.
void CombatInit::Hero::AfterSpawn(CsUnit& obj) const {
    CsHero* hero = obj.AsHero();
    if (!hero || !hero->heroInfo) return;
    auto torso = hero->heroInfo->torso, legs = hero->heroInfo->legs;
    // Both ids must match, each in its own slot.
    if (!torso || !legs || torso->id != LegendShieldTorso || legs->id != LegendShieldLegs) return;
    // With a torso of level 7 and legs of level 4, the numbers are those of level 4. They are read
    // from the torso's entry alone, and if the table lacks it the hero gets no shield.
    if (auto level = CombatTableManager::GetAttachmentLevel(LegendShieldTorso, std::min(torso->level, legs->level)))
        hero->AddModifier(New<CSModifier::Shield>(obj, level->energy, level->regen, level->cooldown));
}
