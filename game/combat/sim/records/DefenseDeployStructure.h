#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/UnitRecords.h"

struct DefenseDeployStructureWaveDataUnit {
    int position = 0;  // Cell index where the units appear.
    int level = 0;
    int amount = 0;
    std::string id;  // The unit id as text.

    int UnitId() const;
};

struct DefenseDeployStructureWaveData {
    std::string id;
    int delay = 0;  // Seconds.
    List<DefenseDeployStructureWaveDataUnit> units;

    int DelayStep() const;
};

// The waves of attackers of a defence mission.
struct DefenseDeployStructure {
    int timeLimit = 0;
    List<DefenseDeployStructureWaveData> waves;

    List<CharacterInfo> GetCharacterList() const;
};
