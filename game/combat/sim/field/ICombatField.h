#pragma once
#include "base/Base.h"
#include "game/combat/sim/draw/CSDraw.h"
#include "game/combat/sim/field/ActionQueue.h"
#include "game/combat/sim/field/CombatRandom.h"
#include "game/combat/sim/field/CsObjectList.h"
#include "game/combat/sim/objects/CsObject.h"

class CombatHashing;
class CSimulationResults;

// The battle as its actions, buffs, hooks and modifiers see it.
class ICombatField {
public:
    virtual ~ICombatField() = default;

    virtual CsObject* GetObject(int idx) = 0;  // None for an index that names nothing.
    virtual CsObjectList GetAll(CsGroupType type) = 0;
    virtual CsObjectList GetAllUnits(TeamType team) = 0;
    virtual CsBuilding* GetBuildingAt(int2 gridPos) = 0;
    virtual CsBuilding* GetBlockingBuildingAt(int2 gridPos) = 0;
    virtual CsObject* FindFlyingTarget(CsObject& source) = 0;
    virtual CsObjectList GetAliveObjectsInRange(int2 pos, int range, TeamType team, bool includeUntargetable,
                                                int minRange) = 0;
    virtual CsObjectList GetAliveObjectsInRange(int2 pos, int range, CsGroupType filter, bool includeUntargetable,
                                                int minRange) = 0;
    virtual CsObjectList GetObjectsInSquare(CsObject& target, int radius) = 0;
    virtual CsObjectList GetClosestTargetsAvoidingWalls(int2 origin, CsGroupType filter, int radius, int limit,
                                                        int wallDepth) = 0;
    virtual CsObjectList GetClosestTargets(int2 origin, CsGroupType filter, bool includeWalls, int radius,
                                           int limit) = 0;

    // With delay 0 the action runs now, inside the caller; otherwise a copy of it runs `delay` steps later.
    template <class Action>
    void FieldAddAction(int delay, Action action) {
        if (!isActive) return;
        if (delay == 0)
            action.Execute(*this);
        else
            AddToQueue(step + delay, std::move(action));
    }
    virtual void FieldAddVisual(int delay, const CSDraw::Base& data) = 0;
    // The field takes the unit over; the caller has set its team and position. None once the battle has ended.
    virtual CsUnit* FieldAddUnit(std::unique_ptr<CsUnit> unit) = 0;
    virtual bool UseAttackerUnit(int id, int level, bool isDonated) = 0;
    virtual bool UseAttackerHero(int id, Shared<HeroInstanceInfo>& info) = 0;
    virtual bool IsRedZone(int2 pos) = 0;
    virtual bool IsWalkableChunk(int2 cell) = 0;  // A cell, unlike the positions of the others.
    virtual void FieldDoAttack(CsObject* source, CsObject* target, int damage, int radius, DamageInfo info) = 0;
    virtual void FieldSetTarget(CsObject* source, CsObject* target) = 0;  // Asks for a new path.
    virtual bool FieldRemoveAbilityPoints(int amount) = 0;
    virtual void SetGhosted(CsBuilding& building, bool state) = 0;
    virtual void FieldDamageSingle(CsObject* source, CsObject* target, int damage) = 0;  // Below 0 heals.
    virtual void FieldDamageSingle(CsObject* source, CsObject* target, int damage, DamageInfo info) = 0;
    virtual void FieldApplyBuff(CsObject& target, const BuffFactory& factory) = 0;
    virtual void DebugAddDamage(CsObject* source, CsObject& target, int value, DamageInfo info) = 0;
    CombatRandom& Random() { return random; }
    virtual CombatHashing& Hash() = 0;
    virtual CSimulationResults* Results() = 0;
    int Step() const { return step; }
    virtual bool AddPassiveAbility(int2 pos, CsHero& hero) = 0;

    // Beside the operations above.
    virtual void AddExtraAliveUnit() = 0;              // One more living attacker that wasn't part of the army.
    virtual void OnEffectAdded(CsObject& object) = 0;  // It has a buff or modifier that wants its steps.
    virtual void OnDisturbed(CsObject& object) = 0;    // Its target or a stun changed: it can't rest through that.
    bool IsActive() const { return isActive; }

    // While the queue of a step runs, an action for this step is dropped. The steps of the warm-up never run any.
    template <class Action>
    void AddToQueue(int dueStep, Action action) {
        if (dueStep >= 0 && dueStep >= step + isQueueProcessing) actionQueue.Add(step, dueStep, std::move(action));
    }

protected:
    int step = 0;  // Below 0 during the warm-up.
    bool isActive = false;
    bool isQueueProcessing = false;
    ActionQueue actionQueue;
    CombatRandom random;
};
