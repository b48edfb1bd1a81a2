#pragma once
#include "base/Base.h"
#include "game/combat/sim/math/int2.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/combat/sim/records/Visuals.h"

class CsObject;
namespace CSEvent {
class SourceBase;
class OnDamageBase;
}  // namespace CSEvent

// The numbers of a type and level. Times are steps (50 a second) and distances hundredths of a cell where nothing else
// is said.
struct CsBaseStats {
    int id = 0;
    int level = 0;
    bool isClone = false;
    bool isGeneratedFromCombatActions = false;  // Spawned by another unit's action.
    bool isDonated = false;
    bool isImmuneVsUnits = false;  // Takes damage only from heroes.
    float effectRange = 0;         // Cells.
    float effectDamageMultiplier = 0;
    int maxTargets = 0;
    float effectAttackSpeedMultiplier = 0;
    int maximumHealth = 0;
    int damagePerHit = 0;      // Negative for healers.
    int movementSpeed = 0;     // Thousandths of a cell a step.
    float minAttackRange = 0;  // Cells, as `attackRange`.
    float attackRange = 0;
    int attackRate = 0;
    int splashRadius = 0;
    int2 size{0, 0};  // Cells.
    int capacity = 0;
    int attackAnimationDelay = 0;
    int projectileTravelTime = 0;
    CsObjectType objectType = CsObjectType::Empty;
    CsObjectType attackPriority = CsObjectType::Empty;  // `None` prefers nothing.
    int priorityMultiplier = 0;                         // Percent.
    AttackType attackTargetingType{};
    BuildingType buildingType = BuildingType::None;
    CharacterGroup unitGroup = CharacterGroup::None;
    int dieRange = 0;
    int dieDamage = 0;
    float damageMultiplier = 0;
    float pushDistance = 0;
    CharacterType spawnUnit = CharacterType::Warrior;
    int spawnLevel = 0;
    int unitCap = 0;
    List<int> efficiency;  // Percent of each further healer.
    int spawnInterval = 0;
    int spawnAmount = 1;
    float triggerRadius = 0;
    float groundOffset = 0;
    int combatPointsReward = 0;
    CsPathSearchType pathSearchType = CsPathSearchType::Ground;
    bool isBoosted = false;
    float extra1 = 0;  // The shift cannon's second range.
    float extra2 = 0;
    float extra3 = 0;
    int state = 0;  // Mode of a shift cannon, air sweeper or infernal tower.
    MovementType movementType{};

    bool IsAirSweeper() const { return id == 5317; }
    bool IsTrap() const {
        return buildingType == BuildingType::AirBomb || buildingType == BuildingType::EnergyTrap ||
               buildingType == BuildingType::TrapSpring || buildingType == BuildingType::DroneTrap;
    }
};

// The numbers in force during the battle, and the hooks that give an object its behaviour. A hook may replace itself
// while it runs, so whoever runs one holds a copy: `if (auto hook = stats.OnAttack) hook->Execute(…)`.
struct CsStats {
    int maximumHealth = 0;
    int damagePerHit = 0;  // 0 cannot attack, below 0 heals.
    int movementSpeed = 0;
    float attackRange = 0;  // Cells.
    int attackRate = 0;
    bool isSolo = false;
    bool isHidden = false;                     // Can't be targeted or hurt.
    int lastTargetIdx = -1;                    // The target that an incremental attack keeps hitting,
    int lastTargetStep = 0;                    // and the step of its first hit.
    std::array<int, 8> typeDamageModifiers{};  // Extra percent by `CsObjectType`.
    std::vector<std::pair<CharacterType, float>> unitDamageModifiers;  // Extra fraction by unit type.
    Shared<CSEvent::SourceBase> OnAttack;
    Shared<CSEvent::SourceBase> OnDeath;
    Shared<CSEvent::SourceBase> OnSpawn;
    Shared<CSEvent::SourceBase> OnChangeTarget;
    Set<Shared<CSEvent::OnDamageBase>> OnDamage;

    int RangeSqr() const { return ToInt(attackRange * attackRange) + 1; }
    bool CanAttack() const { return damagePerHit != 0; }
    void SetCanAttack(bool value) { damagePerHit = value ? 1 : 0; }
    void SetAsTriggerable(int rate);
    void AddOnDamage(Shared<CSEvent::OnDamageBase> hook);
    void RemoveOnDamage(const Shared<CSEvent::OnDamageBase>& hook);
    void AddDamageModifier(CsObjectType type, int percent) {
        typeDamageModifiers.at(static_cast<int>(type)) += percent;
    }
    void AddDamageModifier(CharacterType unit, float bonus);
    int ModifyDamage(int damage, const CsObject& target) const;
};

// A counter between 0 and its maximum that tells whoever shows it.
struct ValueBar {
    int val = 0;
    int max = 0;
    std::function<void(ValueBar&)> OnChanged;

    ValueBar(int val, int max, std::function<void(ValueBar&)> onChanged = nullptr);
    int Value() const { return val; }
    void SetValue(int value);
};

// How a hit is shown and recorded. It travels with the hit.
struct DamageInfo {
    bool showOld = false;
    bool isAbility = false;
    bool isCritical = false;
    bool isBuff = false;
    ColorType radiusColor = ColorType::Blue;  // `None` draws no ring.
    bool onlyRadius = false;
    int precentage = 0;

    std::string MakeRecord(int id, int value) const;
};
