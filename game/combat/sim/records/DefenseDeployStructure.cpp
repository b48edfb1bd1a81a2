/*
 * Turns the waves of a mission into forms that other code can use: ids as numbers, delays as
 * simulation steps, and all units as one flat list.
 */
#include "game/combat/sim/records/DefenseDeployStructure.h"

#include "game/combat/sim/field/CSConverter.h"

FIELDS(DefenseDeployStructureWaveDataUnit, position, level, amount, id)
FIELDS(DefenseDeployStructureWaveData, id, delay, units)
FIELDS(DefenseDeployStructure, timeLimit, waves)

int DefenseDeployStructureWaveDataUnit::UnitId() const { return ParseInt(id).value_or(0); }

int DefenseDeployStructureWaveData::DelayStep() const { return CSConverter::Seconds(static_cast<float>(delay)); }

List<CharacterInfo> DefenseDeployStructure::GetCharacterList() const {
    List<CharacterInfo> all;
    // Wave order is kept, but delays and positions are dropped. Equal units of two waves stay
    // separate entries, and none is marked as donated.
    for (auto& wave : waves)
        for (auto& unit : wave.units) all.Add({unit.UnitId(), unit.level, unit.amount, false});
    return all;
}
