#pragma once
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/world/objects/Building.h"

class Character;
class GameRangeRenderer;
class TurretData;

// Buildings whose state the player chooses; the saved layout keeps it.
class IBuildingSwitchable {
public:
    virtual ~IBuildingSwitchable() = default;
    virtual int SwitchState() = 0;  // gives the new one
    virtual int CurrentState() const = 0;
};
class IBuildingRotateable {
public:
    virtual ~IBuildingRotateable() = default;
    virtual int SwitchState() = 0;
    virtual int CurrentState() const = 0;
};

// A building that fights. It watches the characters on the cells within its range, keeps those that it may attack, and
// takes the closest as its target. Real battles are computed elsewhere: here it only attacks when somebody drives it.
class DefenseBuilding : public Velmo::Building, public ICombatRecordable {
public:
    List<Ref<Character>> _watchList;  // in the order they came
    Ref<WorldObject> _attackTarget;
    float _attackCooldown = 0;  // seconds
    Ref<SceneObject> defendersHolder;
    Ref<SceneObject> possiblePossitionParent;
    List<Ref<SceneObject>> possiblePositions;
    List<float> defenderContainerOffset;  // its height by level
    Set<Ref<WorldObject>> _attackList;
    float _attackTargetAngle = 0;
    float _idleTimer = 0;
    List<Ref<Chunk>> _targetChunks;
    bool hasTrigerred = false;  // it had a target once
    std::optional<Vector3> lastKnownTargetPosition;
    Ref<GameRangeRenderer> RangeRenderer;
    bool fakeCombatLoop = false;  // attacks by itself, for the tutorial
    float fakeCombatLoopTimer = 0;

    // ---- What the kinds fill
    void CombatStart() override {}
    virtual bool IsActive() const { return Enabled(); }
    void CombatEnded() override { Debuffs.Clear(); }
    virtual bool IsUnitSpawner() const { return false; }
    virtual void OnNoAvailableTarget() {}
    virtual void OnHasTarget() {}
    virtual void OnWatchTargetEnter(Ptr<Character> troop) {}
    virtual void OnWatchTargetExit(Ptr<Character> troop) {}
    virtual void OnAttackTargetExit(Ptr<WorldObject> troop) {}
    virtual void OnAttackTargetSet(Ptr<WorldObject> troop);
    virtual void OnAttackTargetRemoved(Ptr<WorldObject> troop);
    virtual void OnAttack(Ptr<WorldObject> troop);  // maybe at nobody
    virtual void OnSpawnDefender() {}
    virtual void OnIdle();
    virtual void OnChunkEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    virtual void ForceAttackTimer() { RefreshAttackTimer(); }
    virtual float UpdateWatchTarget(Ptr<Character> troop);  // gives the distance on the ground
    virtual bool TargetFilter(Ptr<Character> troop) { return true; }

    float AttackCooldown() const { return _attackCooldown; }
    List<Ref<Character>> watchlist() const { return _watchList; }
    Ptr<WorldObject> attackTarget() const { return _attackTarget; }
    int targetCount() const { return _attackList.Count(); }
    bool isAttacking() const { return _attackTarget && _attackTarget->isAlive(); }
    const List<Ref<Chunk>>& targetChunks() const { return _targetChunks; }

    void UpdateRangeRenderer(bool animated);
    void ToggleRangeRenderer(bool flag);
    void OnUpdateTargetChunks();
    void OnUpdateCombatExternal();
    void ResetIdleTimer();
    void RefreshAttackTimer() { _attackCooldown = Stats.AttackSpeed; }
    void ClearAttackCooldown() { _attackCooldown = 0; }
    bool AddWatchList(Ptr<Character> troop);
    bool RemoveWatchList(Ptr<Character> troop);
    bool RemoveAttackTarget(Ptr<WorldObject> troop);
    void Remove(Ptr<Character> troop);
    bool IsTargetChunk(Ptr<Chunk> chunk) const { return chunk && _targetChunks.Contains(chunk); }
    static float GroundDistance(const Vector3& from, const Vector3& to);
    Ptr<Character> FindClosestCharacter(const Set<Ref<WorldObject>>& troops, const Vector3& localPosition);

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroyed() override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void InitLocally() override;
    void CalculateCombatStats() override;
    void RefreshLevelRenderer() override;
    void MoveRenderer(const Vector3& pos) override;

protected:
    void UpdateWatchList();
    void UpdateAttackList();
    void RefreshAttackTarget();
    void RefreshTargetChunks();
};

class RotatableDefenseBuilding : public DefenseBuilding {};

namespace Velmo {
class Turret : public DefenseBuilding {
public:
    Ref<TurretData> _turretData;

    void OnDie(ObjectDeathReason reason) override;
    void OnAttack(Ptr<WorldObject> troop) override;
};

// Shoots at the ground or into the air, as the player chooses.
class ShiftTower : public DefenseBuilding, public IBuildingSwitchable {
public:
    bool isGround = true;

    void SetState(bool value);
    int State() const override { return isGround ? 0 : 1; }
    void ActivateState(int newState, bool useAnimation) override { SetState(newState == 0); }
    void InitFromJson(const BuildingDataJson& json) override;
    int SwitchState() override;
    int CurrentState() const override { return State(); }
    void RefreshLevelRenderer() override;
};
}  // namespace Velmo
