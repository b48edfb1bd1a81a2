#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/VillageRecords.h"

// Units: who may be trained, how long that takes, and how a queue of them gets on.
namespace Rules {

// The key of the text that says why no more units can be trained; empty when they can. `taken` and `more` are the room
// of all units, waiting and in training too, and of the new ones.
std::string WhyNotTrain(bool isUnlocked, int taken, int more, int housing);

// Seconds; `factories` stand and work.
int HiringTime(const List<int>& unitHiringTime, int factories);

struct TrainingBonus {
    float vip = 0, family = 0;  // fractions of the time that fall away
    float booster = 1;          // training runs so many times faster
    float consumable = 0;       // percent
};
// Seconds of training for one unit. With a booster the client lets the clock run faster instead, so this stays long.
float TrainingTime(int hiringTime, const TrainingBonus& bonus);

struct TrainingRules {
    std::function<float(int unit)> seconds;  // of one unit, as `TrainingTime` gives it
    std::function<int(int unit)> space;
    float booster = 1;
    int housing = 0;
};
int ArmySize(const List<UnitData>& units, const std::function<int(int unit)>& space);
// Moves the queue on to `now`: trained units are ready, or wait when there is no room. Returns those that were trained.
List<UnitData> Train(ArmySyncData& army, int64_t now, const TrainingRules& rules);
// Waiting units move into free room, the first ones first. Returns those that did.
List<UnitData> Rehouse(ArmySyncData& army, const TrainingRules& rules);
void AddUnits(List<UnitData>& units, int id, int amount);

// Seconds until the queue has filled the free housing: 0 while units wait, below zero when nothing is left to train.
double FillSeconds(const ArmySyncData& army, int64_t now, const TrainingRules& rules);
// The same in whole seconds, which is what finishing at once costs.
int FillTime(const ArmySyncData& army, int64_t now, const TrainingRules& rules);
// Trains as many as find housing now. Returns them.
List<UnitData> FillAtOnce(ArmySyncData& army, int64_t now, const TrainingRules& rules);

// A booster started or ended: the unit in training keeps its progress.
void ChangeBooster(ArmySyncData& army, int64_t now, float before, float after);

}  // namespace Rules
