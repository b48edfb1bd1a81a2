/*
 * Computes training times and moves units through three lists: Train takes finished ones from the
 * queue to those waiting, and Rehouse takes them on into the army as far as housing allows.
 * FillAtOnce goes straight from the queue into the army. Times are in milliseconds, and startedAt
 * holds the moment from which the first unit of the queue counts its progress, so whoever changes
 * the queue or the booster has to keep it right.
 */
#include "game/rules/Army.h"

// As many as are housed may wait for them to leave.
std::string Rules::WhyNotTrain(bool isUnlocked, int taken, int more, int housing) {
    if (!isUnlocked) return "REQUIREMENT_MISSING";
    // With a housing of 100, 190 taken and 10 more still pass, while 11 more do not.
    return taken + more > 2 * housing ? "LIMIT_REACHED" : "";
}

int Rules::HiringTime(const List<int>& unitHiringTime, int factories) {
    // The list is indexed by the number of factories, starting at one. With times of 60, 40 and
    // 30, no factory counts as one and gives 60, and five give 30.
    return unitHiringTime.Empty() ? 0 : unitHiringTime[std::min(unitHiringTime.Count(), std::max(1, factories)) - 1];
}

// An example: 600 seconds with a family bonus of 0.1 leave 540. A consumable of 50 percent beside
// a booster of 1.2 divides them by 1.5 / 1.2 = 1.25, which gives 432; the clock adds the booster's
// own 1.2. A booster of 2 would make the divisor 0.75, which is raised to 1, so the consumable
// then adds nothing.
float Rules::TrainingTime(int hiringTime, const TrainingBonus& bonus) {
    // Not in whole seconds: soldiers take so few of them that nothing would be left of a bonus.
    float left = float(hiringTime * (1 - double(bonus.vip) - double(bonus.family)));
    // Of a booster and a consumable the stronger one counts.
    return left / std::max(1.0f, (1 + bonus.consumable / 100) / bonus.booster);
}

int Rules::ArmySize(const List<UnitData>& units, const std::function<int(int unit)>& space) {
    int size = 0;
    for (auto& unit : units) size += unit.amount * space(unit.id);
    return size;
}

void Rules::AddUnits(List<UnitData>& units, int id, int amount) {
    if (auto known = units.Find([&](auto& unit) { return unit.id == id; })) {
        known->amount += amount;
        return;
    }
    UnitData unit;
    unit.id = id;
    unit.amount = amount;
    units.Add(unit);
}

List<UnitData> Rules::Rehouse(ArmySyncData& army, const TrainingRules& rules) {
    List<UnitData> rehoused;
    int free = rules.housing - ArmySize(army.units, rules.space);
    while (!army.waiting.Empty()) {
        UnitData& first = army.waiting[0];
        // A space of 0 counts as 1, which keeps the division defined.
        int space = std::max(1, rules.space(first.id)), moved = std::min(first.amount, free / space);
        // The first kind holds up those behind it, even smaller ones. With 7 free and five units
        // of space 3 in front, two move in and 1 stays free.
        if (moved < 1) break;
        AddUnits(army.units, first.id, moved);
        AddUnits(rehoused, first.id, moved);
        free -= moved * space;
        first.amount -= moved;
        if (first.amount < 1) army.waiting.RemoveAt(0);
    }
    return rehoused;
}

List<UnitData> Rules::Train(ArmySyncData& army, int64_t now, const TrainingRules& rules) {
    List<UnitData> trained;
    auto& queue = army.queue;
    while (!queue.slots.Empty()) {
        UnitData& head = queue.slots[0];
        // Milliseconds for one unit: 20 seconds with a booster of 2 make 10000. At least 1, since
        // it is a divisor.
        int64_t each = std::max<int64_t>(1, int64_t(double(rules.seconds(head.id)) * 1000 / double(rules.booster)));
        int done = int(std::min<int64_t>(head.amount, (now - queue.startedAt) / each));
        if (done < 1) break;
        // Advances by whole units only, so the rest counts for the next one. After 25000 ms at
        // 10000 each, two are done and the third keeps its 5000.
        queue.startedAt += done * each;
        AddUnits(trained, head.id, done);
        // Behind those that wait already; the same kind joins the last of them.
        if (!army.waiting.Empty() && army.waiting.Last().id == head.id) {
            army.waiting.Last().amount += done;
        } else {
            UnitData unit;
            unit.id = head.id;
            unit.amount = done;
            army.waiting.Add(unit);
        }
        Rehouse(army, rules);
        head.amount -= done;
        if (head.amount < 1) queue.slots.RemoveAt(0);
    }
    return trained;
}

// How many of a slot fit into the free housing, which shrinks by them.
static int Fitting(const UnitData& slot, int& free, const Rules::TrainingRules& rules) {
    int space = std::max(1, rules.space(slot.id)), fitting = std::min(slot.amount, std::max(0, free) / space);
    free -= fitting * space;
    return fitting;
}

double Rules::FillSeconds(const ArmySyncData& army, int64_t now, const TrainingRules& rules) {
    int free = rules.housing - ArmySize(army.units, rules.space);
    if (free == 0 || !army.waiting.Empty()) return 0;
    // Progress already made counts against the sum, in seconds of training: 4 seconds on the clock
    // with a booster of 2 take off 8. If three units of 20 seconds fit, 52 remain.
    double seconds = -double(rules.booster) * double(now - army.queue.startedAt) / 1000;
    for (auto& slot : army.queue.slots) {
        int fitting = Fitting(slot, free, rules);
        seconds += double(rules.seconds(slot.id)) * fitting;
        // Stops at the first slot that does not fit whole, just as FillAtOnce does, so both cover
        // the same units.
        if (fitting < slot.amount) break;
    }
    return seconds;
}
int Rules::FillTime(const ArmySyncData& army, int64_t now, const TrainingRules& rules) {
    return ToInt(std::ceil(std::max(0.0, FillSeconds(army, now, rules))));
}

List<UnitData> Rules::FillAtOnce(ArmySyncData& army, int64_t now, const TrainingRules& rules) {
    List<UnitData> trained;
    int free = rules.housing - ArmySize(army.units, rules.space);
    auto& slots = army.queue.slots;
    while (!slots.Empty()) {
        int fitting = Fitting(slots[0], free, rules);
        if (fitting > 0) {
            AddUnits(army.units, slots[0].id, fitting);
            AddUnits(trained, slots[0].id, fitting);
        }
        slots[0].amount -= fitting;
        if (slots[0].amount > 0) break;
        slots.RemoveAt(0);
    }
    // The next unit starts from nothing; with the old start, the time that passed before would be
    // credited to it as well.
    army.queue.startedAt = now;
    return trained;
}

void Rules::ChangeBooster(ArmySyncData& army, int64_t now, float before, float after) {
    if (army.queue.slots.Empty()) return;
    double done = double(now - army.queue.startedAt) * double(before);
    // Progress is kept as training done, not as time passed. 6 seconds at a booster of 1 become a
    // start 3 seconds ago at 2, which is 6 of 20 seconds before and 3 of 10 after.
    army.queue.startedAt = now - int64_t(done / double(after));
}
