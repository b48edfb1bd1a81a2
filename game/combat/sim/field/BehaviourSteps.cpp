/*
 * Advances the objects of a battle by one step, with a function for each kind. The pattern is
 * mostly the same: drop a target that no longer serves, find another, move until it is in reach,
 * then strike through `OnAttack` and set `nextAttack`. Ground units differ, as they only file a
 * path request when they lack a target. Attackers waiting for their next blow are skipped by means
 * of `_restUntil`, which stands parallel to `_units`. Whatever could change such a unit's plans
 * has to set its entry back to 0, or the unit reacts too late.
 */
#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/objects/PassiveSkill.h"

// Objects may be added while a phase runs, and act in it: every phase walks by index.

static constexpr int PackSize = 3;

// Joins the first other pack unit in reach, or founds a group with it.
static void JoinPack(CSimulationLogic& field, CsUnit& unit, const CsObjectList& pack) {
    // From cells to hundredths, and as a double so that the square cannot overflow: a range of 2
    // gives 200 and is compared as 40000.
    double reach = static_cast<double>(unit.stats.attackRange) * 100;
    for (CsObject* object : pack) {
        if (object == &unit || MagnitudeSqr(object->MidPoint() - unit.MidPoint()) > reach * reach) continue;
        CsUnit* other = object->AsUnit();
        if (other->IsInCombatGroup())
            field.AddToCombatGroup(other->combatGroupId, unit);
        else
            field.CreateCombatGroup(CsUnit::GetNextCombatGroupId(), {&unit, other});
        return;
    }
}

void CSimulationLogic::CalculateUnitsStep() {
    CsObjectList pack;
    if (_packUnits.size() >= PackSize)
        for (CsUnit* unit : _packUnits)
            if (unit->IsAlive()) pack.Add(unit);
    // Has to come before the loop, since each ground unit measures its distance to the defenders
    // by this summary.
    MeetGuards();

    for (size_t i = 0; i < _units.size(); ++i) {
        if (step < _restUntil[i]) continue;
        CsUnit& unit = *_units[i];
        if (!unit.IsAlive() && !unit.movement.HasStacks()) {  // A blast still carries the dead along.
            // Parks the dead for good. If something resets the entry to 0, the unit is simply
            // parked again on its next turn.
            _restUntil[i] = INT32_MAX;
            continue;
        }
        if (unit.baseStats.movementType == MovementType::Air)
            CalculateAirUnitStep(unit);
        else
            CalculateGroundUnitStep(unit);
        // Life is checked again because the unit's own step may have ended it.
        if (pack.Count() >= PackSize && unit.IsCharacterType(CharacterType::Phage) && unit.IsAlive() &&
            !unit.IsInCombatGroup())
            JoinPack(*this, unit, pack);
    }
}

// ---- Rest: most of a battle, most units stand before a building and wait for their next blow. They are left alone
// until then, or until their target changes or dies or a defender could have come near.

void CSimulationLogic::Rest(CsUnit& unit, int steps) {
    // Heroes and pack units never rest, because they have more to do between blows than wait. The
    // caller must make sure that there is a target. At step 100 a rest of 5 skips steps 101 to
    // 104, and a rest of 0 or less skips nothing.
    if (unit.kind != CsObject::Kind::Unit || unit.IsCharacterType(CharacterType::Phage)) return;
    if (ObjectGroupType(unit.combatIdx) == CsGroupType::AllyUnit && unit.target->IsBuilding())
        _restUntil[GetCollectionIdx(unit.combatIdx)] = step + steps;
}

void CSimulationLogic::OnDisturbed(CsObject& object) {
    // Only units in `_units` have an entry. The index of a healer or defender would hit a
    // stranger's.
    if (object.IsUnit() && ObjectGroupType(object.combatIdx) == CsGroupType::AllyUnit)
        _restUntil[GetCollectionIdx(object.combatIdx)] = 0;
}

void CSimulationLogic::WakeAttackersOf(const CsObject& target) {
    for (size_t i = 0; i < _units.size(); ++i)
        if (_units[i]->target == &target) _restUntil[i] = 0;
}

// ---- Ground units

void CSimulationLogic::MeetGuards() {
    _guards.living.clear();
    // Counts the dead as well, since it only serves to notice that `_defenders` has grown in the
    // meantime.
    _guards.known = _defenders.size();
    // An inside-out box that the first living defender replaces. Halving the limits leaves room to
    // subtract positions without overflow.
    _guards.low = int2(INT32_MAX / 2);
    _guards.high = int2(INT32_MIN / 2);
    _guards.speed = 1;
    for (CsUnit* defender : _defenders) {
        if (!defender->IsAlive()) continue;
        _guards.living.push_back(defender);
        int2 position = defender->Position();
        _guards.low = {std::min(_guards.low.x, position.x), std::min(_guards.low.y, position.y)};
        _guards.high = {std::max(_guards.high.x, position.x), std::max(_guards.high.y, position.y)};
        // Hundredths of a cell per step, rounded up so that a defender is never taken for slower
        // than it is: a speed of 25 gives 3. It starts at 1 because it is used as a divisor.
        _guards.speed = std::max(_guards.speed, defender->stats.movementSpeed / 10 + 1);
    }
}

// How far the defenders stand from where this unit can reach them, in hundredths of a cell; 0 and less is near.
int CSimulationLogic::DistanceToGuards(const CsUnit& unit) const {
    int2 position = unit.Position();
    int reach = ToInt(std::max(unit.stats.attackRange, 1.0f) * 100) + 20;  // At least what `InGridRange` allows.
    // The largest gap along one axis to the box around all defenders, so never more than the true
    // distance to the nearest. A unit at x 1000, with the box starting at 1500 and a range of 1,
    // gets 500 - 120 = 380.
    return std::max({_guards.low.x - position.x, position.x - _guards.high.x, _guards.low.y - position.y,
                     position.y - _guards.high.y}) -
           reach;
}

// Defenders in reach take over: the last of them stays the target.
void CSimulationLogic::TurnToGuards(CsUnit& unit) {
    // A defender may have been added since the phase began, and the box would not include it.
    if (_guards.known != _defenders.size()) MeetGuards();
    if (_guards.living.empty() || DistanceToGuards(unit) > 0) return;
    for (CsUnit* defender : _guards.living)
        if (defender->IsAlive() && unit.InGridRange(*defender)) unit.SetTarget(defender);
}

// Drops a target that is gone or has moved away.
void CSimulationLogic::CheckGroundTarget(CsUnit& unit) {
    CsObject& target = *unit.target;
    // The order of the cases matters: past the second one the target is known to be a defender,
    // which can move.
    if (!target.CanBeTargeted()) {
        unit.DropTarget();
    } else if (ObjectGroupType(target.combatIdx) != CsGroupType::EnemyUnit) {
        TurnToGuards(unit);
    } else if (unit.IsWalking()) {
        // Compares the target with the end of the path, not with the unit: a path is still good
        // while its last point lies within range of the target.
        int distance = MagnitudeSqr(target.CombatTargetPoint() - unit.waypoints.Last());
        if (distance >= unit.stats.RangeSqr()) unit.DropTarget();
    } else if (!unit.InGridRange(target)) {
        // The path search measures by cells: from where it would send the unit to this very place, the unit strikes.
        int2 way = target.GridPosition() - unit.GetPathRequest(nullptr).gridPosition;
        if (MagnitudeSqr(way) >= unit.stats.RangeSqr()) unit.DropTarget();
    }
}

void CSimulationLogic::CalculateGroundUnitStep(CsUnit& unit) {
    if (!unit.CanExecuteStepCheck()) return;
    // A unit sent to a point skips all target checks while it still has a path.
    if (!unit.isPointWalking || !unit.IsWalking()) {
        if (unit.target) CheckGroundTarget(unit);
        // Tested again because `CheckGroundTarget` may just have dropped the target.
        if (!unit.target) {
            _pathRequests.push_back({&unit, unit.GetPathRequest(nullptr)});
            return;
        }
        if (!unit.IsWalking()) {
            if (step < unit.nextAttack) {
                int steps = unit.nextAttack - step;
                // Rests no longer than the fastest defender needs to come into reach: with 40
                // steps to the next blow, a distance of 60 and a speed of 3, it is 20 steps. A
                // distance of 0 or less means no rest.
                if (!_guards.living.empty()) steps = std::min(steps, DistanceToGuards(unit) / _guards.speed);
                return Rest(unit, steps);
            }
            OnAttack(unit);
            unit.nextAttack = step + unit.AttackRate();
            return;
        }
        if (unit.target->IsAlive() && unit.InGridRange(*unit.target)) {
            // Skips the rest of the path once the target is in reach. The blow itself comes on a
            // later step.
            unit.waypointIdx = unit.waypoints.Count();
            return;
        }
    }
    if (unit.MoveTowards(unit.NextWaypoint())) ++unit.waypointIdx;
}

// ---- Flying units, and every defender

void CSimulationLogic::CalculateAirUnitStep(CsUnit& unit) {
    // Stands before `CanExecuteStepCheck`, so that a push also carries units that may not act,
    // such as the dead that `CalculateUnitsStep` lets through.
    for (auto& push : unit.movement.items)
        if (unit.movement.RemoveDistance(unit, push)) return;
    if (!unit.CanExecuteStepCheck()) return;

    if (unit.isPointWalking) {
        bool isInReach = unit.target && unit.target->IsAlive() && unit.InGridRange(*unit.target);
        // Movement happens only while the target is out of reach. The order to walk ends on
        // arrival or as soon as the unit can strike.
        if (!isInReach && !unit.MoveTowards(unit.pointTarget)) return;
        unit.isPointWalking = false;
    }
    if (CsObject* target = unit.target)
        if (!target->CanBeTargeted() || (unit.IsHealer() && target->hp >= target->stats.maximumHealth))
            unit.DropTarget();
    if (!unit.target) {
        CsObject* found = FindFlyingTarget(unit);
        if (!found) return;
        unit.SetTarget(found);
    }

    bool isInReach = unit.InGridRange(*unit.target);
    if (!isInReach) {
        unit.MoveTowards(unit.TargetWithOffset());
        // Measured again after the move, so a unit that has just arrived can strike in the same
        // step.
        isInReach = unit.InGridRange(*unit.target);
    }
    if (!isInReach) return;
    if (step < unit.nextAttack) {
        // A resting unit is skipped before its pushes are worked off, so nobody rests while an air
        // sweeper may blow.
        if (!_hasAirSweeper) Rest(unit, unit.nextAttack - step);
        return;
    }
    OnAttack(unit);
    if (unit.team == TeamType::Enemy) CSAction::DefenderTaunt(&unit).Execute(*this);
    unit.nextAttack = step + unit.AttackRate();
}

void CSimulationLogic::CalculateDefendersStep() {
    for (size_t i = 0; i < _defenders.size(); ++i) CalculateAirUnitStep(*_defenders[i]);
}

// ---- Healers

void CSimulationLogic::CalculateHealerStep() {
    for (size_t i = 0; i < _healers.size(); ++i) {
        CsUnit& healer = *_healers[i];
        if (!healer.CanExecuteStepCheck()) continue;
        // The flag means that the healer has reached its target. One still on its way lets go and
        // chooses afresh each step, so it can turn to a better target.
        if (healer.target && !healer.DefenderIsStanding()) healer.DropTarget();
        if (CsObject* target = healer.target) {
            // A healer already on the target's list does not count as one too many, otherwise a
            // full group would drop its target.
            bool isCrowded = target->healers.Count() >= MAX_HEALER_PER_TARGET && !target->healers.Contains(&healer);
            if (!target->IsAlive() || target->hp >= target->stats.maximumHealth || isCrowded) {
                healer.DropTarget();
                continue;
            }
        } else if (CsObject* wounded = FindHealerTarget(healer)) {
            healer.SetTarget(wounded);
            wounded->SetHealer(&healer);
        }

        if (!healer.target) {
            // With nobody to heal, it trails another unit until somebody is wounded.
            if (!healer.HasFollowTarget()) healer.followTarget = FindHealerFollowTarget(healer);
            if (healer.followTarget && !healer.InGridRange(*healer.followTarget))
                healer.MoveTowards(healer.followTarget->Position());
            continue;
        }
        healer.followTarget = nullptr;
        bool isStanding = healer.InGridRange(*healer.target);
        if (!isStanding) {
            healer.MoveTowards(healer.target->Position());
            isStanding = healer.InGridRange(*healer.target);
        }
        healer.SetDefenderIsStanding(isStanding);
        if (step < healer.nextAttack || !isStanding) continue;
        OnAttack(healer);
        healer.nextAttack = step + healer.AttackRate();
    }
}

// ---- Buildings

void CSimulationLogic::CalculateBuildingsStep() {
    // Buildings choose and attack only on every tenth step, which rounds their waiting time up:
    // one due at step 23 attacks at 30.
    bool decides = step % 10 == 0;
    for (size_t i = 0; i < _armed.size(); ++i) {
        CsBuilding& building = *_armed[i];
        if (!building.CanExecuteStepCheck() || !decides || step < building.nextAttack) continue;
        if (!building.stats.CanAttack()) continue;
        // A triggered building neither checks nor looks for a target here. `OnAttack` passes on
        // whatever is set.
        if (!building.isTriggered) {
            if (building.target && (!building.target->CanBeTargeted() || !building.InRange(*building.target)))
                building.DropTarget();
            if (!building.target) {
                CsObject* found =
                    building.baseStats.IsAirSweeper() ? FindAirSweeperTargets(building) : FindBuildingTarget(building);
                if (!found) continue;
                building.SetTarget(found);
            }
        }
        OnAttack(building);
        building.nextAttack = step + building.AttackRate();
    }
}

// ---- Common

void CSimulationLogic::OnAttack(CsObject& object) {
    // A hook replaces the plain attack entirely. The flag and the counter change afterwards, so
    // during the first attack `hasAttackedOnce` is still false.
    if (auto hook = object.stats.OnAttack)
        hook->Execute(*this, object, object.target);
    else
        CSAction::AttackBase(&object, object.target).Execute(*this);
    object.hasAttackedOnce = true;
    if (CsUnit* unit = object.AsUnit()) ++unit->atkCount;
}

void CSimulationLogic::CalculateCommonStep(CsObject& object) {
    for (auto& modifier : object.modifiers) modifier->Step(step);
}

void CSimulationLogic::CalculateHeroSkillStep() {
    // Nothing here asks whether a hero is alive, so a skill that should end with its hero has to
    // check that in `OnUpdate`.
    for (CsHero* hero : _heroes)
        for (auto& skill : hero->PassiveSkills())
            if (skill) skill->OnUpdate();
}
