/*
 * Keeps units together in groups that attack one target. Membership is held twice, in the group's
 * list and in the unit's combatGroupId, and the methods here change both together. The group step
 * drops the dead, updates the protection of pack units, dissolves groups of fewer than two and
 * hands the leader's target to the rest.
 */
#include "game/combat/sim/behaviour/Buffs.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

static void LogGroup(const char* what, int id) {
    if (Log::IsDevelopment()) Log::Debug(what + std::to_string(id));
}

void CSimulationLogic::CreateCombatGroup(int id, List<CsUnit*> units) {
    // The ids are set first, because the move below empties the list.
    for (CsUnit* unit : units) unit->combatGroupId = id;
    _combatGroups.Set(id, std::move(units));
    LogGroup("Create group: ", id);
}

void CSimulationLogic::AddToCombatGroup(int id, CsUnit& unit) {
    auto group = _combatGroups.Find(id);
    // For an unknown id nothing happens, and the unit keeps the group id it had.
    if (!group) return;
    unit.combatGroupId = id;
    group->Add(&unit);
    LogGroup("AddToCombatGroup group: ", id);
}

void CSimulationLogic::DismissGroup(int id) {
    auto group = _combatGroups.Find(id);
    if (!group) return;
    for (CsUnit* unit : *group) unit->LeaveCombatGroup();
    _combatGroups.Remove(id);
    LogGroup("Dismiss group: ", id);
}

// A pack unit is protected while two others of its group are in its reach.
static void UpdateGroupBuff(CsUnit& unit, const List<CsUnit*>& group) {
    // Positions count 100 to a cell, so an attackRange of 3 reaches 300. Squares are compared to
    // spare the root, and a distance of exactly 300 still counts.
    double reach = static_cast<double>(unit.stats.attackRange) * 100;
    int near = 0;
    for (CsUnit* other : group)
        if (other != &unit && MagnitudeSqr(other->MidPoint() - unit.MidPoint()) <= reach * reach && ++near == 2) break;
    bool hasBuff = unit.HasBuff(CsBuffId::PhageGroup);
    if (near < 2 && hasBuff) unit.RemoveBuff(CsBuffId::PhageGroup);
    if (near == 2 && !hasBuff) unit.ApplyBuff(CSBuff::Factories::PhageGroupBuff);
}

void CSimulationLogic::CalculateCombatGroupStep() {
    if (_combatGroups.Empty()) return;
    // Dismissing removes the group from the map, which must not happen while the loop walks it.
    List<int> dismissed;
    for (auto& [id, group] : _combatGroups) {
        for (int i = 0; i < group.Count();) {
            CsUnit& unit = *group[i];
            bool isPackUnit = unit.IsCharacterType(CharacterType::Phage);
            if (unit.IsAlive()) {
                if (isPackUnit) UpdateGroupBuff(unit, group);
                ++i;
                continue;
            }
            unit.LeaveCombatGroup();
            if (isPackUnit) unit.RemoveBuff(CsBuffId::PhageGroup);
            // The next unit moves into this index, so i stays where it is.
            group.RemoveAt(i);
        }
        if (group.Count() < 2) {
            dismissed.Add(id);
            continue;
        }
        // The first unit in list order that has a target leads, and the others give up their own
        // targets for it.
        CsUnit** leader = group.Find([](CsUnit* unit) { return unit->HasTarget(); });
        if (!leader) continue;
        CsObject* target = (*leader)->target;
        for (CsUnit* unit : group) {
            // Without this, each unit would ask for a new path in every step.
            if (unit->target == target) continue;
            unit->SetTarget(target);
            _pathRequests.push_back({unit, unit->GetPathRequest(target)});
        }
    }
    for (int id : dismissed) DismissGroup(id);
}
