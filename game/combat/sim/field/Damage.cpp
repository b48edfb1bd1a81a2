/*
 * Carries each hit or heal from its source to the hit points of its target and settles what a
 * death changes. Single and area attacks both end in RemoveHealth, where a positive value harms
 * and a negative one heals. A target left without life goes to Kill, and a building from there to
 * ChangeBuilding, which keeps the path map, the count of buildings, the combat points and the
 * results in step.
 */
#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/Modifiers.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::FieldDoAttack(CsObject* source, CsObject* target, int damage, int radius, DamageInfo info) {
    // Below 1 there is no area, and source may be null. With a radius it must exist, since its
    // team and its targeting type choose the targets.
    if (radius < 1) return RemoveHealth(source, *target, damage);
    bool isHero = source->AsHero();
    info.radiusColor = isHero ? ColorType::Orange : ColorType::None;
    if (isHero) info.onlyRadius = true;
    RemoveHealthInArea(source, target->MidPoint(), damage, radius, source->team, damage >= 0, info);
}

void CSimulationLogic::RemoveHealthInArea(CsObject* source, int2 pos, int value, int radius, TeamType sourceTeam,
                                          bool targetEnemies, DamageInfo info) {
    // A friendly source that harms looks for enemies, and one that heals for friends; for an enemy
    // source it is the other way round.
    TeamType team = (sourceTeam != TeamType::Friendly) != targetEnemies ? TeamType::Enemy : TeamType::Friendly;
    for (CsObject* target : GetAliveObjectsInRange(pos, radius, team, false, 0))
        if (MovementTypeExtensions::CanAttack(source->baseStats.attackTargetingType, target->baseStats.movementType))
            FieldDamageSingle(source, target, value, info);
    if (info.radiusColor != ColorType::None)
        OnDrawActionAdded.Raise(0, CSDraw::CreateCustomExplosion{.position = pos,
                                                                 .radius = CSConverter::WorldDistance(radius),
                                                                 .color = info.radiusColor,
                                                                 .onlyRadius = info.onlyRadius,
                                                                 .groundOffset = 0});
}

void CSimulationLogic::FieldDamageSingle(CsObject* source, CsObject* target, int damage) {
    RemoveHealth(source, *target, damage);
}

void CSimulationLogic::FieldDamageSingle(CsObject* source, CsObject* target, int damage, DamageInfo) {
    int before = target->hp;
    RemoveHealth(source, *target, damage);
    // Shows what the target really lost or gained: a hit of 100 that a modifier halves appears as
    // 50. If the hit points stay the same, nothing is shown.
    bool isShown = CSimulationHacks::DisplayDebugInfo || target->debug || (source && source->debug);
    if (isShown && target->hp != before)
        OnDrawActionAdded.Raise(step, CSDraw::Show3DText{.target = target,
                                                         .value = std::to_string(std::abs(before - target->hp)),
                                                         .isDamage = damage >= 0});
}

// The one way of every hit and heal: the attacker's modifiers, the target's hooks, its modifiers, its hit points.
void CSimulationLogic::RemoveHealth(CsObject* source, CsObject& target, int value) {
    // Immortality stops only harm, so an immortal target can still be healed.
    if (CSimulationHacks::PreventAllDamage || (value > 0 && target.immortal)) return;
    // Heroes get through, and so does damage without a source. Heals from other sources are
    // stopped as well.
    if (target.baseStats.isImmuneVsUnits && source && !source->AsHero()) return;
    // An object that an earlier hit has killed is left alone, so Kill doesn't run for it again and
    // the counts of the living aren't lowered twice.
    if (!target.IsAlive() || target.stats.isHidden) return;

    if (source) {
        source->lastAttackStep = step;
        value = source->stats.ModifyDamage(value, target);
    }
    // From BigDamage upwards the hooks are passed over; heals, being negative, do go through them.
    if (value < CSAction::SelfDestruct::BigDamage && !target.stats.OnDamage.Empty())
        for (auto& entry : target.stats.OnDamage) {
            // A reference of its own keeps the hook alive during the call, even if the list lets
            // go of it.
            Shared<CSEvent::OnDamageBase> hook = entry;
            value = hook->Modify(*this, target, source, value);
        }
    // Each modifier gets the value that the one before it left, so their order in the list
    // matters.
    for (auto& modifier : target.modifiers)
        if (modifier->alive) value = modifier->OnDamage(value, source);

    target.ChangeHp(-value);
    // Attacker and step are noted before Kill, so a death hook already finds them.
    target.SetLastAttacker(source);
    target.lastDamageStep = step;
    if (!target.IsAlive()) Kill(source, target);
}

void CSimulationLogic::Kill(CsObject* source, CsObject& target) {
    // The hook runs before the target is dropped and Die is called, so it still sees the object as
    // it was. Clones die without it.
    if (!target.baseStats.isClone)
        if (auto hook = target.stats.OnDeath) hook->Execute(*this, target);
    target.DropTarget();
    target.Die();
    WakeAttackersOf(target);
    deaths.Add(std::to_string(step) + " " + std::to_string(target.combatIdx));
    OnObjectStateChanged.Raise(&target, false);
    if (CsBuilding* building = target.AsBuilding()) {
        if (source) building->destroyerId = source->baseStats.id;
        ChangeBuilding(*building, false);
    } else if (ObjectGroupType(target.combatIdx) == CsGroupType::AllyUnit && target.IsImportant()) {
        --_aliveAllyUnits;
    }
}

// Serves both ways, placing and destruction, so that whatever is added here is also taken back
// here.
void CSimulationLogic::ChangeBuilding(CsBuilding& building, bool added) {
    if (added) building.SetField(this);
    if (building.baseStats.objectType == CsObjectType::Untargetable)
        _pathfinding->OnChangeUntargetable(building, added);
    else
        _pathfinding->OnChangeBuilding(building, added);
    // The count and the list change together and only for important buildings; the others still
    // reach the path map.
    if (building.IsImportant()) {
        _aliveEnemyBuildings += added ? 1 : -1;
        if (added)
            _targetableBuildings.Add(&building);
        else
            _targetableBuildings.Remove(&building);
    }
    // From here on the building is destroyed.
    if (added) return;

    combat->SetCombatPoints(combat->CombatPoints() + building.baseStats.combatPointsReward * combat->PointMultiplier);
    if (CSimulationHacks::IsTutorialAttack1()) combat->SetCombatPoints(0);
    if (building.baseStats.id == HeadquartersId) combat->Results->hqDead = true;
    // The count was lowered above, so the results get the number of buildings that still stand.
    combat->Results->SetCurrentBuildings(_aliveEnemyBuildings);
    _pathfinding->RemoveAndRecalculateEnclosed(building);
}

void CSimulationLogic::SetGhosted(CsBuilding& building, bool state) {
    // Several effects can ghost a building at once. Only the first to come and the last to go
    // change its look and open or close its ground: with two at work, the end of one does nothing.
    bool was = static_cast<bool>(building.ghosted);
    state ? building.ghosted.Add() : building.ghosted.Remove();
    bool is = static_cast<bool>(building.ghosted);
    if (is == was) return;
    OnDrawActionAdded.Raise(
        0, CSDraw::SetBuildingMaterial{.targetIdx = building.combatIdx,
                                       .type = is ? BuildingMaterialType::Ghost : BuildingMaterialType::Default});
    _pathfinding->SetUnWalkable(building, !is);
}

void CSimulationLogic::FieldSetTarget(CsObject* source, CsObject* target) {
    // Only ally units get a path request here; for other sources the call has no effect. The
    // target itself isn't set.
    if (source->IsUnit() && ObjectGroupType(source->combatIdx) == CsGroupType::AllyUnit)
        _pathRequests.emplace_back(source->AsUnit(), source->GetPathRequest(target));
}

void CSimulationLogic::DebugAddDamage(CsObject* source, CsObject& target, int value, DamageInfo info) {
    damages.Need(target.combatIdx)
        .Add(std::to_string(step) + ":" + (source ? info.MakeRecord(source->combatIdx, value) : "x"));
}
