#pragma once
#include "base/Base.h"
#include "game/combat/sim/math/CellRange.h"
#include "game/combat/sim/math/GameMath.h"
#include "game/combat/sim/objects/CsStats.h"
#include "game/combat/sim/path/CsPathRequest.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/combat/sim/records/Teams.h"
#include "game/combat/sim/records/VillageRecords.h"

class ICombatField;
class CsObject;
class CsUnit;
class CsHero;
class CsBuilding;
class PassiveSkill;
enum class CharacterType;
namespace CSBuff {
class BuffBase;
}
namespace CSEvent {
class AbilityBase;
}
namespace CSModifier {
class Base;
}
using BuffFactory = std::function<Shared<CSBuff::BuffBase>()>;

// A state that overlapping effects switch on and off independently: set while the stacks are above 0.
struct CsStatusModifer {
    int stacks = 0;

    explicit operator bool() const { return stacks > 0; }
    void Add() { ++stacks; }
    void Remove() { --stacks; }
    void RemoveAll() { stacks = 0; }
    void Change(bool value, bool removeAll) { stacks = removeAll && !value ? 0 : stacks + (value ? 1 : -1); }
};

struct CsMovementModiferItem {
    int sourceIdx = 0;    // Combat index of the object that pushes,
    int effectIndex = 0;  // and which of its blasts this is.
    int2 direction;       // Displacement of one step.
    int stacks = 0;       // Steps left.
};

// The pushes that an object still has to take.
struct CsMovementModifer {
    std::vector<CsMovementModiferItem> items;

    bool HasStacks() const { return !items.empty(); }
    void Add(int2 vector, int totalStacks, int sourceIdx, int newEffectIndex);
    bool RemoveDistance(CsObject& unit, CsMovementModiferItem& item);  // Whether the item has steps left.
    void ClearOldEffects(const CsObject& source);
};

// One object of a battle. The field owns every object from its placing to its own next reset, the dead included, so
// actions, hooks and lists hold plain pointers; whoever shows the battle holds a `Ref`. Its kind never changes.
class CsObject : public Referable {
public:
    enum class Kind : uint8_t { Unit, Hero, Building };

    explicit CsObject(Kind kind) : kind(kind) {}
    virtual ~CsObject();
    CsObject(const CsObject&) = delete;

    std::string hashId;  // A building's unique id.
    Event<int2> OnChunkChanged;
    Event<CsBuffId> OnBuffActivated;
    Event<CsBuffId> OnBuffRemoved;
    Event<bool> OnVisibilityChanged;

    Set<CsObject*> attackers;  // Objects whose path ends here.
    List<CsObject*> healers;
    Set<Shared<CSModifier::Base>> modifiers;  // These two are changed through the operations below.
    Map<CsBuffId, Shared<CSBuff::BuffBase>> buffs;
    Shared<ValueBar> energy;  // The gear shield's bar.
    CsMovementModifer movement;
    int airSweeperEffectIndex = 0;  // Blasts fired by this air sweeper.
    bool firstPathFound = false;
    bool debug = false;
    bool isTriggered = false;  // A garrison that has released its units.
    bool hasAttackedOnce = false;
    CsObject* lastAttacker = nullptr;
    CsObject* endTarget = nullptr;  // What stands behind the wall that is the target now.

    CsBaseStats baseStats;
    CsStats stats;

    // From here on stands what the step loop reads of every object, so that it lies together in memory.
    const Kind kind;
    TeamType team = TeamType::Friendly;
    int hp = 0;
    int nextAttack = 0;  // The earliest step of the next attack.
    int combatIdx = 0;
    CsObject* target = nullptr;
    ICombatField* field = nullptr;
    CsStatusModifer stunned;
    CsStatusModifer isUseAbility;
    CsStatusModifer rooted;    // Can't move.
    CsStatusModifer immortal;  // Takes no damage, but heals.
    int lastDamageStep = 0;
    int lastAttackStep = 0;

    bool IsUnit() const { return kind != Kind::Building; }
    bool IsBuilding() const { return kind == Kind::Building; }
    CsUnit* AsUnit();  // Heroes included; none for a building.
    CsHero* AsHero();
    CsBuilding* AsBuilding();
    const CsBuilding* AsBuilding() const { return const_cast<CsObject*>(this)->AsBuilding(); }

    int2 Position() const { return _position; }
    void SetPosition(int2 position);
    int2 GridPosition() const { return _position / 100; }
    int2 MidPoint() const { return _position + _midOffset; }
    int2 MidPointCombat() const { return _position + _midCombatOffset; }
    int2 MidGridPosition() const { return MidPoint() / 100; }
    int2 CombatTargetPoint() const { return MidPointCombat() / 100; }

    bool IsAlive() const { return hp > 0; }
    bool HasTarget() const { return target != nullptr; }
    bool CanBeTargeted() const { return hp >= 1 && !stats.isHidden; }
    bool IsHealer() const { return stats.damagePerHit < 0; }
    bool IsInvisible() const { return stats.isHidden; }
    void SetInvisible(bool value);
    bool isDamageInStep() const;
    bool isAttackInStep() const;
    int AttackRate() const;
    CsObjectType PriorityType() const { return IsBuilding() ? baseStats.objectType : CsObjectType::Unit; }
    bool IsImportant() const;
    bool CantBePushed() const;
    CsBuilding* BlockingBuilding() const;

    // Asked once by every behaviour step before the object acts: a stunned or casting object's next attack moves.
    bool CanExecuteStepCheck() {
        if (stunned || isUseAbility) ++nextAttack;
        return !stunned && hp > 0;
    }

    void Stun();
    void SetField(ICombatField* value) { field = value; }
    void SetTarget(CsObject* obj);
    void DropTarget() { SetTarget(nullptr); }
    void SetLastAttacker(CsObject* obj) { lastAttacker = obj; }
    void AddAttacker(CsObject* obj) { attackers.Add(obj); }
    void RemoveAttacker(CsObject* obj) { attackers.Remove(obj); }
    void SetHealer(CsObject* healer);
    void CheckHealerStillTarget();
    void ChangeHp(int amount);
    void Die();

    bool InRange(int2 origin, int2 pos) const;
    bool InRange(const CsObject& other) const { return InRange(MidPoint(), other.MidPoint()); }
    bool InGridRange(const CsObject& other) const { return InGridRange(MidPointCombat(), other); }
    bool InGridRange(int2 from, const CsObject& other) const {
        if (_reachRange != stats.attackRange || _reachMinimum != baseStats.minAttackRange) UpdateReach();
        int2 way = from - other.MidPointCombat();
        // Above its target a flying unit is in reach, not "too near".
        int distance = std::max(way.x * way.x + way.y * way.y - other._halfSizeSqr, 0);
        return distance >= _minimumSqr && distance <= _reachSqr;
    }
    CsPathRequest GetPathRequest(CsObject* target) const;

    void AddModifier(Shared<CSModifier::Base> modifier);
    void RemoveModifier(const Shared<CSModifier::Base>& modifier);
    void ApplyBuff(const BuffFactory& factory);
    void RemoveBuff(CsBuffId kind);  // Asks the buff to end.
    void ResetBuff(CsBuffId kind);   // Drops it without asking.
    bool HasBuff(CsBuffId kind) const { return buffs.Contains(kind); }
    Shared<CSBuff::BuffBase> GetBuff(CsBuffId kind) const;
    int GetBuffCount(CsBuffId kind) const;
    void CalculateBuffs();

    int GetStatHash() const { return stats.attackRate + stats.maximumHealth + stats.damagePerHit; }
    int GetPosHash() const { return _position.x + _position.y; }
    int GetBaseHash() const;
    int GetResultHash() const;

protected:
    int2 _position;
    int2 _midOffset;
    int2 _midCombatOffset;
    int _halfSizeSqr = 0;  // Of a building's footprint.

private:
    void MarkFirstPath(CsObject* obj);
    void UpdateReach() const;

    int2 _chunk{-1, -1};
    // The squares that `InGridRange` compares with, and the ranges that they were made from.
    mutable float _reachRange = -1;
    mutable float _reachMinimum = -1;
    mutable int _reachSqr = 0;
    mutable int _minimumSqr = 0;
};

class CsUnit : public CsObject {
public:
    CsUnit() : CsUnit(Kind::Unit) {}

    int waypointIdx = 1;  // The next waypoint; of a healer, 1 while it stands in reach of its target.
    int atkCount = 0;     // Attacks on the current target.
    bool isPointWalking = false;
    bool foundPriority = false;
    bool cantBePushed = false;
    int combatGroupId = 0;  // 0: in no group.
    int2 randomOffset;      // Where in its cells it walks.
    int2 pointTarget;
    CsObject* followTarget = nullptr;
    List<int2> waypoints;  // Cells.

    bool IsInCombatGroup() const { return combatGroupId > 0; }
    void LeaveCombatGroup() { combatGroupId = 0; }
    static int GetNextCombatGroupId();
    bool IsWalking() const { return waypointIdx < waypoints.Count(); }
    int2 WithOffset(int2 gridPoint) const { return gridPoint * 100 + randomOffset; }
    int2 TargetWithOffset() const;  // Where it flies.
    int2 NextWaypoint() const;
    std::optional<int2> FacingPosition() const;
    bool HasFollowTarget() const { return followTarget && followTarget->hp > 0; }
    bool DefenderIsStanding() const { return waypointIdx == 1; }
    void SetDefenderIsStanding(bool value) { waypointIdx = value ? 1 : 0; }
    bool MoveTowards(int2 targetPos);  // Whether it stands there now.
    void SetPushState(bool state) { cantBePushed = state; }
    void SetPathOnly(List<int2> path, int2 finalPoint);
    void SetTargetAndPath(const CsTargetAndPath& targetAndPath);
    const char* GetSubstatFilter() const;
    CharacterType GetCharacterType() const { return static_cast<CharacterType>(baseStats.id); }
    bool IsCharacterType(CharacterType type) const { return GetCharacterType() == type; }

protected:
    explicit CsUnit(Kind kind) : CsObject(kind) {}
};

class CsHero : public CsUnit {
public:
    CsHero() : CsUnit(Kind::Hero) {}
    ~CsHero() override;

    Shared<HeroInstanceInfo> heroInfo;
    Shared<AbilityServerData> abilityData;
    List<Shared<AbilityServerData>> passiveAbilityData;  // Abilities that the tables lack leave an empty slot.
    Shared<CSEvent::AbilityBase> ability;
    Shared<CSEvent::AbilityBase> abilityPassive;
    int abilityReady = 0;  // Its ability has cooled down at this step.

    const AbilityServerData::Level& GetAbilityLevelData() const { return abilityData->GetLevel(baseStats.level); }
    AbilityInfo GetAbilityInfo() const { return {abilityData, baseStats.level}; }
    const List<Shared<PassiveSkill>>& PassiveSkills();  // Made on first use.

private:
    List<Shared<PassiveSkill>> passiveSkills;
    bool hasPassiveSkills = false;
};

class CsBuilding : public CsObject {
public:
    CsBuilding(CsBaseStats baseStats, CsStats stats);

    int destroyerId = 0;  // Type id of the unit that destroyed it.
    bool isProcessing = false;
    CsStatusModifer ghosted;  // Drawn as a ghost and walkable.
    BuildingDataJson json;

    CellRange Chunks() const { return {GridPosition(), GridPosition() + baseStats.size - 1}; }
    CellRange BlockingChunks() const;  // Without the outer ring, which stays walkable.
    CellRange OutlineChunks() const { return Chunks().Grown(1); }
    List<int2> GetOulineInRadius(int radius) const;
    List<int2> GetSideChunks(int2 side) const;
};

inline CsUnit* CsObject::AsUnit() { return IsUnit() ? static_cast<CsUnit*>(this) : nullptr; }
inline CsHero* CsObject::AsHero() { return kind == Kind::Hero ? static_cast<CsHero*>(this) : nullptr; }
inline CsBuilding* CsObject::AsBuilding() { return IsBuilding() ? static_cast<CsBuilding*>(this) : nullptr; }
