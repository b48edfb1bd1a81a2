/*
 * Turns the number of buildings left into percentage, stars and times, and condenses the outcome
 * into hashes by which two runs of a battle can be compared. The combat hash joins these results
 * with the field's own hashes.
 */
#include "game/combat/sim/field/CSimulationResults.h"

#include "game/combat/sim/field/CSimulationLogic.h"

int CSimulationResults::Stars() const {
    return combat && combat->Settings().isDefense ? (wonDefenseMission ? 3 : 0) : stars;
}

void CSimulationResults::SetCurrentBuildings(int count) {
    _currentBuildings = count;
    int percent = DivideInt((totalBuildings - count) * 100, totalBuildings);
    // One star each for half the buildings, for the headquarters and for everything. With 5 of 10
    // left and the headquarters dead that makes two.
    stars = (percent >= 50) + hqDead + (percent == 100);
    int step = combat && combat->Logic ? combat->Logic->Step() : 0;
    // Compares with the percentage before this call, so `totalDamage` may change only afterwards.
    // A jump from 20 to 60 sets both times to the same step.
    if (totalDamage <= 24 && percent > 24) percent25Time = step;
    if (totalDamage <= 49 && percent > 49) percent50Time = step;
    totalDamage = percent;
    OnScoreUpdated.Raise();
}

void CSimulationResults::SetWavesCompleted(int count) {
    _wavesCompleted = count;
    OnWavesCompletedUpdated.Raise(count);
}

// The loot counts as none: a replay or a server doesn't know what a mission still held that day.
int CSimulationResults::ResultsHash() const {
    // The text itself is hashed, so renaming or reordering a key changes the hash of every battle.
    // "stars" and "Stars" differ for a defence.
    Json json = Json::Object("stars", stars, "totalDamage", totalDamage, "totalBuildings", totalBuildings, "cashStolen",
                             0, "flowersStolen", 0, "sapphiresStolen", 0, "hqDead", hqDead, "hqDeadTime", hqDeadTime,
                             "percent25Time", percent25Time, "percent50Time", percent50Time, "wonDefenseMission",
                             wonDefenseMission, "Stars", Stars(), "CurrentBuildings", _currentBuildings,
                             "WavesCompleted", _wavesCompleted);
    int hash = 5381;
    for (char unit : json.Write()) hash = (hash + unit) * 16777619;
    return hash;
}

std::string CSimulationResults::GetCombatHash() const {
    if (!combat || !combat->Logic) return "";
    return combat->Logic->Hash().GetString(ResultsHash(), combat->Logic->ResultHash());
}

std::string CSimulationResults::GetDebugHash() const {
    return combat && combat->Logic ? combat->Logic->Hash().GetDebug() : "";
}
