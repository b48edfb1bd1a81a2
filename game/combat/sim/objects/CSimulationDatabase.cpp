/*
 * Builds the units, heroes and buildings of a battle from their table rows. A row is copied into
 * CsStats, the id or building type then chooses the actions that hang on attack, death, spawn or
 * damage, and CSimulationHacks follows before the object receives both sets of stats. Base stats
 * pass through by reference because some building types change them as well, so they may be moved
 * into the object only afterwards. An id without a row gives null. VIP data for the battle is
 * looked up separately at the end.
 */
#include "game/combat/sim/objects/CSimulationDatabase.h"

#include "game/combat/sim/behaviour/Abilities.h"
#include "game/combat/sim/behaviour/Attacks.h"
#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/objects/PassiveSkill.h"

using namespace CSAction;
using CSEvent::Source;

// Makes a new Source on each call, so no two objects get the same one from here.
template <class Action>
static Shared<CSEvent::SourceBase> Run() {
    return New<Source<Action>>();
}

CsStats CSimulationDatabase::GetStats(const CsBaseStats& baseStats) {
    CsStats stats;
    stats.maximumHealth = baseStats.maximumHealth;
    stats.damagePerHit = baseStats.damagePerHit;
    stats.movementSpeed = baseStats.movementSpeed;
    stats.attackRange = baseStats.attackRange;
    stats.attackRate = baseStats.attackRate;
    // 100 is neutral and the modifier holds only the difference: 150 adds 50, and 80 adds -20. A
    // multiplier of 0 counts as not set, or it would become -100.
    if (baseStats.attackPriority != CsObjectType::None && baseStats.priorityMultiplier != 0 &&
        baseStats.priorityMultiplier != 100)
        stats.AddDamageModifier(baseStats.attackPriority, baseStats.priorityMultiplier - 100);
    return stats;
}

// ---- Units and heroes

CsStats CSimulationDatabase::GetUnitStats(CsBaseStats& baseStats) {
    CsStats stats = GetStats(baseStats);
    using enum CharacterType;
    // Ids without a case get no action here and go straight on to the hacks.
    switch (CharacterType(baseStats.id)) {
        case FlyingWhale:
            stats.OnDeath = Run<DelayedExplode>();
            break;
        case Healcopter:
            stats.OnAttack = Run<HealerAttack>();
            break;
        case BoomKart:
            stats.OnAttack = Run<AttackAndExplode>();
            break;
        case RogueSolo:
            stats.OnAttack = Run<RogueSoloAttack>();
            break;
        case Splitter:
            stats.OnDeath = Run<SplitterDeathAction>();
            break;
        case Critter:
            stats.OnAttack = Run<CritterAttack>();
            break;
        case Wrecker:
            stats.OnAttack = Run<SwingAttack>();
            break;
        default:
            break;
    }
    // Comes after the switch, so that it meets the actions chosen above.
    CSimulationHacks::HackUnitStats(baseStats, stats);
    return stats;
}

// Shared by units and heroes. The row comes by value, so that it can be adjusted and then moved
// into the unit.
static void Fill(CsUnit& unit, CsBaseStats baseStats) {
    // Must come before the move below, which gives the row away.
    unit.stats = CSimulationDatabase::GetUnitStats(baseStats);
    unit.baseStats = std::move(baseStats);
    // Health and attack timing start from the finished stats, not from the raw row.
    unit.hp = unit.stats.maximumHealth;
    unit.nextAttack = unit.stats.attackRate;
}

std::unique_ptr<CsUnit> CSimulationDatabase::GetUnit(int id, int level) {
    // The last argument is false for units and true for heroes; both are read through the same
    // call.
    auto baseStats = CombatTableManager::GetUnitStats(id, level, false);
    if (!baseStats) return nullptr;
    auto unit = std::make_unique<CsUnit>();
    Fill(*unit, std::move(*baseStats));
    return unit;
}

std::unique_ptr<CsHero> CSimulationDatabase::GetHero(Shared<HeroInstanceInfo> info) {
    // Runs before the row is looked up, so it has happened even when null is returned. The info
    // itself must not be null.
    info->InitAttachments();
    auto baseStats = CombatTableManager::GetUnitStats(info->id, info->level, true);
    if (!baseStats) return nullptr;
    auto hero = std::make_unique<CsHero>();
    Fill(*hero, std::move(*baseStats));
    hero->heroInfo = info;
    hero->abilityData = CombatTableManager::GetAbility(info->id);
    hero->passiveAbilityData = CombatTableManager::GetPassiveAbilities(info->id);
    // A hero without ability data is still valid and only skips this lookup. A skill that has no
    // case in GetAbilityByNameSkill assigns null.
    if (hero->abilityData) hero->ability = GetAbilityByNameSkill(hero->abilityData->newCharacterAbilityData.nameSkill);
    return hero;
}

HeroSkill CSimulationDatabase::ParseHeroSkill(std::string nameSkill) {
    // The starting value for a name that matches no skill.
    HeroSkill skill = HeroSkill::none;
    // Lower case, because the enumerators are written so: "QuickDash" finds quickdash.
    TryParse(ToLower(nameSkill), skill);
    return skill;
}

Shared<CSEvent::AbilityBase> CSimulationDatabase::GetAbilityByNameSkill(const std::string& nameSkill) {
    using CSEvent::Ability;
    switch (ParseHeroSkill(nameSkill)) {
        case HeroSkill::quickdash:
            return New<Ability<QuickDashFieldAbility>>();
        case HeroSkill::multislash:
            return New<Ability<MultiSlashPassiveAbility>>();
        case HeroSkill::invisible:
            return New<Ability<VisiblePassiveAbility>>();
        case HeroSkill::healfield:
            return New<Ability<HealFieldAbility>>();
        case HeroSkill::nuke:
            return New<Ability<NukeAbility>>();
        case HeroSkill::groundsmash:
            return New<Ability<GroundSmashAbility>>();
        case HeroSkill::jumpfield:
            return New<Ability<JumpFieldAbility>>();
        case HeroSkill::blink:
            return New<Ability<BlinkAbility>>();
        case HeroSkill::shieldfield:
            return New<Ability<ShieldFieldAbility>>();
        case HeroSkill::dublicate:
            return New<Ability<DublicateAbility>>();
        // Covers none as well as skills that have no ability of this kind.
        default:
            return nullptr;
    }
}

// ---- Buildings

std::unique_ptr<CsBuilding> CSimulationDatabase::GetBuildingFromJson(const BuildingDataJson& json,
                                                                     const WorldSettingsData& worldSettings) {
    auto baseStats = CombatTableManager::GetBuildingStats(json.id, json.level);
    if (!baseStats) return nullptr;
    // Must come before baseStats is moved: it writes the boost, the scaled capacity and, for some
    // types, state, targeting or splash radius into it.
    CsStats stats = GetBuildingStats(*baseStats, json, worldSettings);
    auto building = std::make_unique<CsBuilding>(std::move(*baseStats), std::move(stats));
    building->json = json;
    building->hashId = json.uniqueId;
    building->isProcessing = json.isProcessing;
    return building;
}

// Both actions take the capacity from the village JSON, so the scaling by stealing_coefficient in
// GetBuildingStats doesn't reach them.
static void AddStore(CsStats& stats, const BuildingDataJson& json, const WorldSettingsData& settings,
                     ResourceType type) {
    // In a defence nothing is stolen on damage, but the capacity is still refreshed on spawn.
    if (!settings.isDefense) stats.AddOnDamage(New<CSEvent::OnDamageStealResource>(json.capacity, type));
    stats.OnSpawn = New<CSEvent::SourceWithParams<RefreshCapacity>>(json.capacity, static_cast<int>(type));
}

// Takes over the OnAttack slot, so the trigger is the type's whole attack action. Types that set
// OnAttack directly, such as CapoMine and HiddenCannon, aren't marked triggerable here.
static void SetTrigger(CsStats& stats, Shared<CSEvent::SourceBase> hook) {
    stats.OnAttack = std::move(hook);
    stats.SetAsTriggerable(10);
}

static void AddColossusBonus(CsStats& stats, const CsBaseStats& baseStats) {
    // The modifier holds what exceeds 1, so a multiplier of 3 adds 2. Zero and below add nothing.
    if (baseStats.damageMultiplier > 0)
        stats.AddDamageModifier(CharacterType::Colossus, baseStats.damageMultiplier - 1);
}

CsStats CSimulationDatabase::GetBuildingStats(CsBaseStats& baseStats, const BuildingDataJson& json,
                                              const WorldSettingsData& worldSettings) {
    CsStats stats = GetStats(baseStats);
    // A coefficient of 0.5 turns 1001 into 500.5, which rounds up to 501. Zero or less leaves the
    // table's capacity as it is.
    if (json.stealing_coefficient > 0)
        baseStats.capacity = CSConverter::Round(json.stealing_coefficient * static_cast<float>(baseStats.capacity));
    baseStats.isBoosted = json.boosted;

    switch (baseStats.buildingType) {
        case BuildingType::VelmoGoldStorage:
        case BuildingType::VelmoGoldCollector:
            AddStore(stats, json, worldSettings, ResourceType::Cash);
            break;
        // Oil is kept as Flowers, the way gold above is kept as Cash.
        case BuildingType::VelmoOilStorage:
        case BuildingType::VelmoOilRig:
            AddStore(stats, json, worldSettings, ResourceType::Flowers);
            break;
        case BuildingType::VelmoWall:
            // The only type in this switch whose death asks for new paths.
            stats.OnDeath = Run<RecalculatePaths>();
            break;
        case BuildingType::AirBomb:
        case BuildingType::Mine:
        case BuildingType::MiniNuke:
            SetTrigger(stats, Run<TriggerTrapExplode>());
            break;
        case BuildingType::EnergyTrap:
            SetTrigger(stats, Run<TriggerTrapFollow>());
            break;
        case BuildingType::HiddenCannon:
            stats.OnAttack = Run<TriggerHidden>();
            // Starts in the open only when the JSON marks it as processing; the attack action is
            // the same either way.
            stats.isHidden = !json.isProcessing;
            AddColossusBonus(stats, baseStats);
            break;
        case BuildingType::VelmoAntiAirMissiles:
            // Replaces the radius from the table, whereas the mortar below keeps its own.
            baseStats.splashRadius = 150;
            stats.OnAttack = Run<AreaAttack>();
            break;
        case BuildingType::VelmoMortar:
            stats.OnAttack = Run<AreaAttack>();
            break;
        case BuildingType::SomeDefenseBuilding:
            SetTrigger(stats, Run<TriggerBarracks>());
            break;
        case BuildingType::CapoMine:
            AddColossusBonus(stats, baseStats);
            stats.OnAttack = Run<TriggerTrapExplode>();
            break;
        case BuildingType::BarracksTrap:
            SetTrigger(stats, Run<TriggerCritterTrap>());
            break;
        case BuildingType::TrapSpring:
            SetTrigger(stats, Run<TriggerTrapShock>());
            break;
        case BuildingType::FamilyHideout:
            // Needs the units from the village JSON, so it can't be made by Run, which passes no
            // arguments.
            SetTrigger(stats, New<CSEvent::HideoutUnitSpawn>(json.units));
            break;
        case BuildingType::ShiftCanon:
            // In any other state the cannon keeps the targeting, range and state of its row.
            if (json.state != 1) break;
            baseStats.attackTargetingType = AttackType::GroundAndAir;
            // Set in stats and not in baseStats, because GetStats has already copied the range and
            // a later change there wouldn't reach it.
            stats.attackRange = baseStats.extra1;
            baseStats.state = 1;
            break;
        case BuildingType::DroneTrap:
            SetTrigger(stats, Run<TriggerDroneTrap>());
            break;
        case BuildingType::BombTower:
            stats.OnDeath = Run<BuildingExplode>();
            stats.OnAttack = Run<AreaAttack>();
            break;
        case BuildingType::AirSweeper:
            baseStats.state = json.state;
            stats.SetCanAttack(true);
            stats.OnAttack = Run<SpawnAirSweep>();
            break;
        case BuildingType::InfernalTower:
            baseStats.state = json.state;
            // State 1 chooses the area attack; any other value, 0 included, the single one.
            stats.OnAttack = json.state == 1 ? Run<InfernalTowerAreaAttack>() : Run<InfernalTowerSingleAttack>();
            break;
        default:
            break;
    }
    // As for units, this follows the switch and so meets the finished choice of actions.
    CSimulationHacks::HackBuildingStats(baseStats, stats);
    return stats;
}

// ---- VIP

VipMiniInfo CSimulationDatabase::EnemyVipInfo(const Json& village, const WorldSettingsData& settings) {
    Json user = village["user"];
    // Outside multiplayer, or when the village has no user object, the info keeps its default
    // values.
    if (settings.combatType != CombatType::Multiplayer || !user.IsObject()) return {};
    return {user["vipLevel"].Int(1), user["hasPremium"].Bool()};
}

Json CSimulationDatabase::VipStats(int level) {
    auto vip = CombatTableManager::GetVip();
    auto row = [level](const List<ServerVipDataLevels>& rows) {
        // The level is used directly as an index and clamped: with 10 rows, 12 reads row 9 and -3
        // reads row 0. An empty list has no row to clamp to and gives an empty object.
        return rows.Empty() ? Json::Object() : ToJson(rows[Clamp(level, 0, rows.Count() - 1)]);
    };
    // The two lists are clamped separately, so they may differ in length.
    return Json::Object("free", row(vip->levels), "premium", row(vip->premium));
}
