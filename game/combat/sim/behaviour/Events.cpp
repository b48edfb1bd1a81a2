/*
 * Reacts to what happens to an object: changes of target, spawning and damage. Spawners share
 * Release, which builds a unit, places it at random near its building and gives it to the field.
 * Damage handlers get a value and return what is left for the next stage, so returning 0 swallows
 * the hit. Several of them keep state between calls, such as the living spawned units, the
 * remaining troops or the resource left.
 */
#include "game/combat/sim/behaviour/Events.h"

#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/objects/CsObjShield.h"

namespace CSEvent {

int2 SourceBase::GetRandomPos(ICombatField& field, int radius) {
    // x is drawn before y; swapping the two would give other positions from the same random
    // sequence.
    int x = field.Random().Next(-radius, radius);
    int y = field.Random().Next(-radius, radius);
    int mixed = std::abs(y) * CombatHashing::FirstWeight + std::abs(x) * CombatHashing::SecondWeight;
    field.Hash().AddRecord(CHashType::Random, 0, mixed);
    return {x, y};
}

void BuffCurrentTarget::Execute(ICombatField&, CsObject& source) { source.ApplyBuff(factory); }

void BuffCurrentTarget::Execute(ICombatField&, CsObject& source, CsObject* target) {
    // Must run while source.target still holds the old target. Without this check, keeping a
    // target would remove and reapply its buff; a null target just removes it.
    if (target == source.target) return;
    if (source.target) source.target->RemoveBuff(factory()->Key());
    if (target) target->ApplyBuff(factory);
}

// The unit of a garrison comes out beside its building; none when the tables can't build it.
static CsUnit* Release(ICombatField& field, CsObject& building, int id, int level, bool isDonated) {
    auto unit = CSimulationDatabase::GetUnit(id, level);
    // Leaves before the random draw, so a failed build doesn't shift later random numbers.
    if (!unit) return nullptr;
    unit->baseStats.isDonated = isDonated;
    int2 offset = SourceBase::GetRandomPos(field, 100);
    unit->team = building.team;
    unit->SetPosition(building.MidPoint() + offset);
    // The field takes ownership; callers get a plain pointer to look at.
    return field.FieldAddUnit(std::move(unit));
}

void BarracksSpawn::Execute(ICombatField& field, CsObject& source) {
    // The dead go first, which frees their places under the cap. With a cap of 5, 4 alive and an
    // amount of 3, one unit comes out.
    _spawnedUnits.RemoveAll([](CsObject* unit) { return !unit->IsAlive(); });
    int id = static_cast<int>(source.baseStats.spawnUnit);
    for (int i = 0; i < _spawnAmount && _spawnedUnits.Count() < _spawnCap; ++i)
        if (CsUnit* unit = Release(field, source, id, source.baseStats.level, false)) _spawnedUnits.Add(unit);

    HPBarType bar = _spawnedUnits.Count() < _spawnCap ? HPBarType::Energy : HPBarType::Hidden;
    field.FieldAddVisual(0, CSDraw::SetEnergyBarState{.sourceId = source.combatIdx, .state = bar});
    field.FieldAddVisual(0, CSDraw::CreateEffect{source.MidPoint(), "CombatWarningSign"});
    // This adds a visual of an attack and no damage.
    if (CsObject* enemy = field.FindFlyingTarget(source))
        field.FieldAddVisual(0, CSDraw::Attack{.sourceId = source.combatIdx, .targetId = enemy->combatIdx});
}

void HideoutUnitSpawn::Execute(ICombatField& field, CsObject& source) {
    if (_troops.Empty()) return;
    source.isTriggered = true;
    source.stats.attackRate = source.baseStats.spawnInterval;
    // A reference into the list, so the entry may be removed only after its last use.
    CharacterInfo& troop = _troops.Last();
    Release(field, source, troop.id, troop.level, true);
    // Compares the amount before lowering it: 2 becomes 1 and the entry stays, while at 1 it is
    // removed.
    if (troop.amount-- <= 1) _troops.RemoveAt(_troops.Count() - 1);
}

int OnDamageShield::Modify(ICombatField&, CsObject&, CsObject*, int value) {
    // Heals are negative and must pass, or they would refill the shield instead of the object.
    if (value <= 0 || shield->currentHp <= 0) return value;
    shield->currentHp = std::max(shield->currentHp - value, 0);
    return 0;  // What the dome's rest can't hold is lost.
}

int OnDamageStealResource::Modify(ICombatField& field, CsObject& target, CsObject*, int value) {
    if (value <= 0 || left <= 0) return value;
    // A hit takes the share of the starting stock that it takes of the maximum health, plus one so
    // that rounding leaves no rest. With 1000 in stock, 300 health and hits of 30, a share is 101;
    // after nine hits 91 are left, and the tenth takes just those.
    int64_t share = DivideLong(startingCapacity * value, target.stats.maximumHealth) + 1;
    int64_t stolen = std::min(left, share);
    left -= stolen;
    field.FieldAddVisual(0, CSDraw::SetCapacity{target.combatIdx, resource, left});
    OnStolen.Raise(stolen, resource);
    // The totals are kept only when the field has results to fill.
    if (CSimulationResults* results = field.Results()) {
        if (resource == ResourceType::Cash) results->cashStolen += stolen;
        if (resource == ResourceType::Flowers) results->flowersStolen += stolen;
    }
    // The theft doesn't soften the hit.
    return value;
}

}  // namespace CSEvent

namespace CSAction {

void RefreshCapacity::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::SetCapacity{source->combatIdx, resource, capacity});
}

}  // namespace CSAction
