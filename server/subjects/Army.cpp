/*
 * Keeps a player's soldiers and machines: it trains them in a queue, houses them, and researches
 * levels for them and for heroes. Recruit pays and fills the queue; Settle later works out what
 * was trained since, moves units from the queue to the ready or waiting ones, and stores the
 * result. Training is computed from times rather than by a timer, so a change of speed has to be
 * settled at the moment it happens. Research runs as a process whose end raises the level.
 * ArmyState holds the army, while the levels of heroes stay in HeroState.
 */
#include "server/subjects/Army.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "game/rules/Research.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Heroes.h"

FIELDS(ArmyState, army, levels, paid, booster, boosterUntil)

// None for an id that can't fight, whatever the request says.
static CharacterGroup FighterGroup(int unit) { return ExtraUnitData::Of(unit) ? GroupOf(unit) : CharacterGroup::None; }
// Whatever is neither a hero nor infantry comes out as artillery, an id with no group included.
static const char* KindOf(int unit) {
    CharacterGroup group = FighterGroup(unit);
    return group == CharacterGroup::Hero ? "capo" : group == CharacterGroup::Infantry ? "soldier" : "artillery";
}
// Refuses an unknown id, so callers can use the result without checking it.
static Shared<CombatTables::Unit> DataOf(int unit) {
    auto data = CombatTableManager::GetUnitData(unit);
    if (!data) throw Refusal("NOT_FOUND");
    return data;
}

// ---- What the player has ------------------------------------------------------------------------------------------

int Army::LevelOf(ServerPlayer& player, int unit) {
    // Only researched units have a stored level. The others fall back to the start level of their
    // data, raised to 1 if it is lower.
    auto data = CombatTableManager::GetUnitData(unit);
    return player.Get<ArmyState>().levels.Get(unit, data ? std::max(1, data->startLevel) : 1);
}

// Adds up the capacity of the rally points at their present levels. One that Home still calls new
// gives no room yet.
int Army::Housing(ServerPlayer& player) {
    int housing = 0;
    for (auto& building : player.Get<HomeState>().buildings) {
        if (building.id != Rules::RallyPoint || Home::IsNew(player, building)) continue;
        auto data = CombatTableManager::GetBuildingData(building.id);
        if (auto level = data ? data->GetLevel(building.level) : nullptr) housing += level->unitMaximumCapacity;
    }
    return housing;
}

// A unit comes with a level of its factory.
struct Unlock {
    int factory = 0, level = 0;
};
// Built on the first call and kept from then on, so the building tables must be loaded before it.
// Levels count from 1 and the list from 0: a unit named at index 2 needs level 3 of that factory.
static const Map<int, Unlock>& Unlocks() {
    static const Map<int, Unlock> unlocks = [] {
        Map<int, Unlock> found;
        for (int factory : {5106, 5104, 5105}) {
            auto data = CombatTableManager::GetBuildingData(factory);
            for (int i = 0; data && i < data->levels.Count(); i++)
                for (auto list : {&data->levels[i].unlockFollower, &data->levels[i].unlockArtillery})
                    for (auto& id : Split(*list, ',', true))
                        if (auto unit = ParseInt(id)) found.Set(*unit, {factory, i + 1});
        }
        return found;
    }();
    return unlocks;
}
// A unit that no factory lists stays locked.
bool Army::Unlocked(ServerPlayer& player, int unit) {
    auto unlock = Unlocks().Find(unit);
    return unlock && Home::LevelOf(player, unlock->factory) >= unlock->level;
}

// Works on a copy: the levels are added for the client, and the stored army stays without them.
// The ids are sorted to give the list a fixed order.
ArmySyncData Army::ForClient(ServerPlayer& player) {
    ArmySyncData army = player.Get<ArmyState>().army;
    List<int> units = CombatTableManager::UnitIds();
    units.Sort();
    for (int unit : units) {
        // Infantry in this list counts as unlocked, a missing machine as one of level 1.
        CharacterGroup group = FighterGroup(unit);
        if (group == CharacterGroup::AircraftAndVehicles ||
            (group == CharacterGroup::Infantry && Unlocked(player, unit)))
            army.levels.Add({unit, LevelOf(player, unit)});
    }
    return army;
}

static constexpr int TrainingConsumable = 8;

// Gives the rules for one booster and one moment, so that a stretch in the past can be trained
// with what held then. Booster and consumable follow these arguments; the factories, VIP and
// family perks count as they are at the call. The lambda keeps a reference to the player, so the
// rules mustn't outlive it.
static Rules::TrainingRules RulesFor(ServerPlayer& player, float booster, int64_t at) {
    int factories = 0;
    for (int factory : {5106, 5104, 5105}) factories += Home::Count(player, factory);
    Rules::TrainingRules rules;
    rules.booster = booster;
    rules.housing = Army::Housing(player);
    rules.seconds = [&player, factories, booster, at](int unit) {
        Rules::TrainingBonus bonus;
        bonus.vip = Perks::Of(player, FighterGroup(unit) == CharacterGroup::Infantry ? VipPerkEnum::SoldierTraining
                                                                                     : VipPerkEnum::MachineryTraining);
        bonus.family = Perks::Family(player, "RECRUIT_TIME");
        bonus.booster = booster;
        bonus.consumable = Perks::Consumable(player, TrainingConsumable, at);
        auto data = CombatTableManager::GetUnitData(unit);
        // A unit without data still gets 1 second here and 1 space below, not zero.
        return data ? Rules::TrainingTime(Rules::HiringTime(data->unitHiringTime, factories), bonus) : 1;
    };
    rules.space = [](int unit) {
        auto data = CombatTableManager::GetUnitData(unit);
        return data ? data->unitCapacity : 1;
    };
    return rules;
}
static Rules::TrainingRules RulesFor(ServerPlayer& player) {
    return RulesFor(player, Perks::Booster(player, "Army"), player.Now());
}

// Expects the queue to be shortened already, as it compares what is left there with what was just
// trained. With 30 soldiers paid at 10 each, 5 trained and 25 left, paid goes from 300 to 300 * 25
// / 30 = 250. The product is taken in 64 bits, as it may not fit an int.
static void Trained(ServerPlayer& player, const List<UnitData>& units) {
    auto& state = player.Edit<ArmyState>();
    for (auto& unit : units) {  // only what was paid for the others can come back
        int left = 0;
        for (auto& slot : state.army.queue.slots) left += slot.id == unit.id ? slot.amount : 0;
        state.paid.Set(unit.id, int(int64_t(state.paid.Get(unit.id, 0)) * left / (left + unit.amount)));
    }
    for (auto& unit : units) player.Did("RECRUIT", unit.amount, Json::Object("id", unit.id, "kind", KindOf(unit.id)));
}

// Up to a moment that may be long ago. What a consumable sped up was trained faster, though it has ended since.
static List<UnitData> TrainUntil(ServerPlayer& player, ArmySyncData& army, int64_t until, float booster) {
    // Cuts the time at each start or end of a training consumable that falls between the queue's
    // start and the given moment, since the speed is constant only between these.
    List<int64_t> changes{until};
    for (auto& used : player.Get<PerkState>().consumables)
        for (int64_t at : {used.durationStartedAt, used.durationEndAt})
            if (used.kind == TrainingConsumable && at > army.queue.startedAt && at < until) changes.Add(at);
    // Train moves the queue forward, so the stretches have to come in order of time, with the last
    // one ending at the given moment.
    changes.Sort();
    List<UnitData> trained;
    // The millisecond before the end lies within the stretch, so the speed is that of the stretch
    // and not of what begins at its end.
    for (int64_t at : changes) trained.AddRange(Rules::Train(army, at, RulesFor(player, booster, at - 1)));
    return trained;
}

// Brings the training up to now. It runs whenever the state is settled, and also after Use has
// made room.
static void Settle(ServerPlayer& player) {
    auto& known = player.Get<ArmyState>();
    // Starts with the stored end, which stays if Booster doesn't write another one.
    int64_t until = known.boosterUntil;
    float booster = Perks::Booster(player, "Army", player.Now(), &until);
    bool boosterChanged = booster != known.booster || until != known.boosterUntil;
    // With nothing in training or waiting there is no work, but a changed booster must still be
    // recorded for the units queued later.
    if (known.army.queue.slots.Empty() && known.army.waiting.Empty() && !boosterChanged) return;

    // A copy, so that the stored state isn't touched if nothing comes of it.
    ArmyState state = known;
    List<UnitData> trained;
    if (boosterChanged) {  // it began now, or ended some time ago
        // A booster that runs now is taken to have changed now. One that ended did so at its
        // stored time: if it ran out at 5 and the player returns at 8, the change is at 5 and the
        // last 3 go at the new speed.
        int64_t at = booster > 1 ? player.Now() : std::min(player.Now(), state.boosterUntil);
        // The old booster has to be used up to the change before the queue is converted to the new
        // one. The other way round, time already spent would count at the wrong speed.
        trained = TrainUntil(player, state.army, at, state.booster);
        Rules::ChangeBooster(state.army, at, state.booster, booster);
        state.booster = booster;
        state.boosterUntil = until;
    }
    trained.AddRange(TrainUntil(player, state.army, player.Now(), booster));
    auto rules = RulesFor(player);
    // Rehouse reports nothing itself, so the space taken by those waiting is compared before and
    // after to see whether some moved in.
    int waiting = Rules::ArmySize(state.army.waiting, rules.space);
    Rules::Rehouse(state.army, rules);
    // Returns without storing the copy. The next call starts from the same stored queue, so no
    // progress is lost.
    if (trained.Empty() && !boosterChanged && waiting == Rules::ArmySize(state.army.waiting, rules.space)) return;
    // Stored before Trained is called, which reads the shortened queue from the state and edits
    // what was paid.
    player.Edit<ArmyState>() = state;
    player.Refresh("SyncArmy");
    ServerPlayer::Earlier then(player, state.army.queue.startedAt);  // when the last of them was ready
    Trained(player, trained);
}

void Army::SettleTraining(ServerPlayer& player) { Settle(player); }
void Army::FinishTraining(ServerPlayer& player) {
    auto rules = RulesFor(player);
    auto& army = player.Edit<ArmyState>().army;
    // Less than a second to fill means that there is nothing to finish, be it for lack of room or
    // of units.
    if (Rules::FillTime(army, player.Now(), rules) < 1) throw Refusal("NOT_ALLOWED");
    // FillAtOnce runs before the body of Trained, so the queue is already shorter when the paid
    // amounts are worked out.
    Trained(player, Rules::FillAtOnce(army, player.Now(), rules));
    player.Refresh("SyncArmy");
}

void Army::Use(ServerPlayer& player, int unit, int amount) {
    auto& units = player.Edit<ArmyState>().army.units;
    auto ready = units.Find([&](auto& each) { return each.id == unit; });
    // An amount below 1 is refused too, as subtracting a negative one would add units.
    if (!ready || amount < 1 || ready->amount < amount) throw Refusal("NOT_FOUND");
    ready->amount -= amount;
    // Find gives a pointer into the list, and its distance from the start is the index. It mustn't
    // be used after the removal.
    if (ready->amount < 1) units.RemoveAt(ready - units.Data());
    Settle(player);  // who waits moves in
    player.Refresh("SyncArmy");
}

// ---- Training -----------------------------------------------------------------------------------------------------

static Json Recruit(Request& request) {
    ServerPlayer& player = request.player;
    int unit = request["unitId"].Int(), amount = request.Amount("amount", 1000);
    auto data = DataOf(unit);
    auto rules = RulesFor(player);
    auto& army = player.Edit<ArmyState>().army;
    // Ready, waiting and queued units all count towards the limit, so a long queue can't get round
    // the housing.
    int size = Rules::ArmySize(army.units, rules.space) + Rules::ArmySize(army.waiting, rules.space) +
               Rules::ArmySize(army.queue.slots, rules.space);
    Allow(Rules::WhyNotTrain(Army::Unlocked(player, unit), size, amount * data->unitCapacity, rules.housing));
    auto level = data->GetLevel(Army::LevelOf(player, unit));
    int price = (level ? level->unitPriceFlowers : 0) * amount;
    Purse::Take(player, ResourceType::Flowers, price);

    auto& slots = army.queue.slots;
    auto& paid = player.Edit<ArmyState>().paid;
    bool queued = slots.Any([&](auto& slot) { return slot.id == unit; });
    // Adds to what is held for this unit only while some of it is still queued. Otherwise it
    // starts afresh, so a rest left from earlier ones isn't paid back later.
    paid.Set(unit, price + (queued ? paid.Get(unit, 0) : 0));
    // An idle queue begins now, or the time it stood empty would count as training.
    if (slots.Empty()) army.queue.startedAt = player.Now();
    // Only the last slot can take more of the same unit. Soldiers, a machine and soldiers again
    // make three slots, which keeps the order in which they were asked for.
    if (slots.Empty() || slots.Last().id != unit) {
        UnitData slot;
        slot.id = unit;
        slot.endDate = slots.Empty() ? player.Now() : slots.Last().endDate;
        slots.Add(slot);
    }
    float seconds = rules.seconds(unit);
    slots.Last().amount += amount;
    // Cut to whole milliseconds for one unit and then multiplied: 3 units of 4.5 seconds add 3 *
    // 4500 = 13500. Unqueue takes time off by the same formula.
    slots.Last().endDate += int64_t(double(seconds) * 1000) * amount;
    player.Refresh("SyncArmy");
    return Json::Object("slotIndex", slots.Count() - 1, "amount", amount, "recruitTime", ToInt(seconds));
}

// Whoever was only waiting for training costs nothing. Research may have made them dearer: never more than was paid.
static void PayBack(ServerPlayer& player, const UnitData& slot, int amount) {
    auto data = CombatTableManager::GetUnitData(slot.id);
    auto level = data ? data->GetLevel(Army::LevelOf(player, slot.id)) : nullptr;
    auto& paid = player.Edit<ArmyState>().paid;
    // If 3 were paid at 10 each and the price is now 12, removing them one by one gives 12, 12 and
    // 6, which makes the 30 that were paid.
    int held = paid.Get(slot.id, 0), back = std::min(held, (level ? level->unitPriceFlowers : 0) * amount);
    paid.Set(slot.id, held - back);
    Purse::Grant(player, ResourceType::Flowers, back);
}

// Finds the entry a request means. The index alone isn't enough, since the list may have moved on
// since the client saw it, so id and amount must match too. A missing index becomes -1 and is
// refused. The reference holds only until the list changes.
static UnitData& Entry(List<UnitData>& list, Request& request, int amount) {
    int index = request["index"].Int(-1);
    if (index < 0 || index >= list.Count() || list[index].id != request["id"].Int() || list[index].amount < amount)
        throw Refusal("NOT_FOUND");
    return list[index];
}

static void Unqueue(Request& request) {
    ServerPlayer& player = request.player;
    auto& queue = player.Edit<ArmyState>().army.queue;
    int amount = request.Amount("amount");
    UnitData& slot = Entry(queue.slots, request, amount);
    bool first = &slot == &queue.slots[0];
    PayBack(player, slot, amount);
    slot.endDate -= int64_t(double(RulesFor(player).seconds(slot.id)) * 1000) * amount;
    slot.amount -= amount;
    // If the unit in training is taken out, or the first slot runs empty, the next one starts from
    // now and doesn't inherit the time already spent.
    if (first && (request["slotIndex"].Int() == 0 || slot.amount < 1)) queue.startedAt = player.Now();
    // Comes last, because slot refers into this list.
    if (slot.amount < 1) queue.slots.RemoveAt(&slot - queue.slots.Data());
    player.Refresh("SyncArmy");
}

// ---- Research -----------------------------------------------------------------------------------------------------

struct ResearchPrice {
    // Gold is taken as ResourceType::Cash and oil as Flowers; ResourceType::Gold is what finishing
    // at once costs.
    int tokens = 0, rareTokens = 0, gold = 0, oil = 0, seconds = 0, laboratory = 0;
};

// Heroes share one table of prices; the laboratory's level stands in their own files.
static ResearchPrice PriceOf(ServerPlayer& player, int unit, int level) {
    auto data = DataOf(unit);
    // Past the last level there is no price. Research then asks WhyNotResearch, which is given the
    // level and the number of levels, before it takes anything.
    if (level > data->levels.Count()) return {};
    auto& own = data->levels[level - 1];
    ResearchPrice price{own.common_tag, own.rare_tag, own.cash, own.elixir, own.time, own.requiredManagerLevel};
    if (FighterGroup(unit) == CharacterGroup::Hero) {
        Json table = player.realm.content.Read("upgrades/data.json")["capos"];
        // Levels beyond the end of the shared table cost as much as its last row: with 20 rows,
        // level 25 uses index 19.
        Json row = table[std::min(level, table.Count()) - 1];
        price = {row["common_tag"].Int(), row["rare_tag"].Int(), row["cash"].Int(),
                 row["elixir"].Int(),     row["time"].Int(),     own.requiredManagerLevel};
    }
    return price;
}

static int CurrentLevel(ServerPlayer& player, int unit) {
    return FighterGroup(unit) == CharacterGroup::Hero ? Heroes::Find(player, unit).level : Army::LevelOf(player, unit);
}

// Both ways to end research come here, at once or when the process finishes, so the power and the
// deed follow in either case. The deed carries the new level.
static void RaiseLevel(ServerPlayer& player, int unit) {
    if (FighterGroup(unit) == CharacterGroup::Hero) {
        for (auto& hero : player.Edit<HeroState>().list)
            if (hero.id == unit) hero.level++;
    } else {
        int level = Army::LevelOf(player, unit);
        player.Edit<ArmyState>().levels.Set(unit, level + 1);
        player.Refresh("SyncArmy");
    }
    player.PowerChanged();
    player.Did("RESEARCH", 1, Json::Object("id", unit, "level", CurrentLevel(player, unit), "kind", KindOf(unit)));
}

// Nobody studies in a laboratory that is being built or upgraded.
static bool IsLaboratoryBusy(ServerPlayer& player) {
    return player.Get<HomeState>().buildings.Any(
        [&](auto& building) { return building.id == Rules::Laboratory && Processes::On(player, building.uniqueId); });
}

static Rules::ResearchFacts FactsOf(ServerPlayer& player, int unit, int level, int laboratory) {
    Rules::ResearchFacts facts;
    facts.isHero = FighterGroup(unit) == CharacterGroup::Hero;
    // Heroes pass as owned here, because Research has already looked them up through CurrentLevel.
    facts.isOwned = facts.isHero || Army::Unlocked(player, unit);
    facts.level = level;
    facts.levels = DataOf(unit)->levels.Count();
    facts.anotherRuns = Processes::AnyOf(player, "RESEARCH");
    facts.laboratory = Home::LevelOf(player, Rules::Laboratory);
    // A price that names no laboratory level still needs level 1.
    facts.needed = std::max(1, laboratory);
    facts.isBusy = IsLaboratoryBusy(player);
    auto building = CombatTableManager::GetBuildingData(Rules::Laboratory);
    facts.isHighest = Rules::IsHighest(*building, facts.laboratory, Home::Facts(player).levelCap);
    facts.hasAltar = Home::Count(player, Rules::HeroAltar) > 0;
    return facts;
}

static Json Research(Request& request, CharacterGroup group, const char* key, const char* answerKey) {
    ServerPlayer& player = request.player;
    int unit = request[key].Int();
    // Keeps a request to its own kind of unit, so a soldier can't be researched as a hero. It also
    // makes sure that the group can serve as an index below.
    if (FighterGroup(unit) != group) throw Refusal("NOT_FOUND");
    int level = CurrentLevel(player, unit);
    ResearchPrice price = PriceOf(player, unit, level + 1);
    auto obstacle = Rules::WhyNotResearch(FactsOf(player, unit, level, price.laboratory));
    if (obstacle != ResearchObstacle::None) throw Refusal(Rules::KeyOf(obstacle));

    static constexpr const char* tokens[][2] = {{"2", "8"}, {"5", "10"}, {"3", "11"}};  // by group
    static constexpr VipPerkEnum perks[] = {VipPerkEnum::CapoResearch, VipPerkEnum::SoldierResearch,
                                            VipPerkEnum::MachineryResearch};
    // The groups count from 1 after None, so both tables must keep the order of CharacterGroup.
    int row = int(group) - 1;
    Purse::TakeItems(player, tokens[row][0], price.tokens);
    Purse::TakeItems(player, tokens[row][1], price.rareTokens);
    Purse::Take(player, ResourceType::Cash, price.gold);
    Purse::Take(player, ResourceType::Flowers, price.oil);
    // The perks shorten the time before its price is worked out, so they make finishing at once
    // cheaper as well.
    int seconds =
        Rules::ReducedTime(price.seconds, Perks::Of(player, perks[row]), Perks::Family(player, "RESEARCH_TIME"));
    if (request["instantFinish"].Bool()) {
        int sapphires = Rules::SecondsToGold(seconds, GoldConversionType::research);
        Purse::Take(player, ResourceType::Gold, sapphires);
        RaiseLevel(player, unit);
        return Json::Object("process_id", "", "startDate", player.Now(), "endDate", player.Now(), answerKey, unit,
                            "rubies", sapphires, "rubiesLeft", Purse::Amount(player, ResourceType::Gold));
    }
    // The target is the unit's id as text, which the handler for finished research parses again.
    auto& process = Processes::Start(player, "RESEARCH", ToText(unit), seconds);
    process.gold = price.gold;
    process.oil = price.oil;
    return Json::Object("process_id", process.process_id, "startDate", player.Now(), "endDate", process.endDate,
                        answerKey, unit);
}

static Subject army("army", [](Subject& on) {
    on.First<ArmyState>([](ServerPlayer&, ArmyState& state) {
        Rules::AddUnits(state.army.units, Rules::StartUnit, Rules::StartUnits);
    });
    on.Settle<ArmyState>(Settle);
    on.Home([](ServerPlayer& player, Json& home) { home.Set("units", ToJson(Army::ForClient(player))); });
    on.Refresh("SyncArmy", [](ServerPlayer& player) { return ToJson(Army::ForClient(player)); });
    on.Finished("RESEARCH", [](ServerPlayer& player, const HomeProcess& process) {
        RaiseLevel(player, ParseInt(process.target).value_or(0));
    });
    // Adds the power of each level reached, not just the last: a unit of level 3 gives rows 0 to
    // 2. Soldiers and machines count once by type when unlocked, however many are trained.
    on.Power([](ServerPlayer& player) {
        int64_t power = 0;
        auto add = [&](int unit, int level) {
            auto data = CombatTableManager::GetUnitData(unit);
            for (int i = 0; data && i < std::min(level, data->levels.Count()); i++) power += data->levels[i].power;
        };
        for (int unit : CombatTableManager::UnitIds())
            if (FighterGroup(unit) != CharacterGroup::Hero && Army::Unlocked(player, unit))
                add(unit, Army::LevelOf(player, unit));
        for (auto& hero : player.Get<HeroState>().list) add(hero.id, hero.level);
        return power;
    });

    on.Request("RecruitUnits", Recruit);
    on.Request("RemoveFromQueue", Unqueue);
    // Nothing is paid back here: those waiting are already trained, and Trained has taken their
    // share off what was paid.
    on.Request("RemoveFromWaitingList", [](Request& request) {
        auto& waiting = request.player.Edit<ArmyState>().army.waiting;
        int amount = request.Amount("amount");
        UnitData& entry = Entry(waiting, request, amount);
        entry.amount -= amount;
        if (entry.amount < 1) waiting.RemoveAt(&entry - waiting.Data());
        request.player.Refresh("SyncArmy");
    });
    on.Request("RemoveFinishedUnit",
               [](Request& request) { Army::Use(request.player, request["id"].Int(), request.Amount("amount")); });
    on.CarriedOutAhead({"RecruitUnits", "RemoveFromQueue", "RemoveFromWaitingList", "RemoveFinishedUnit"},
                       {"SyncArmy", "ResourcesUpdate"});
    on.Request("RemoveAllPendingUnits", [](Request& request) {
        auto& army = request.player.Edit<ArmyState>().army;
        // Has to come before the queue is cleared, as the slots say what to pay back.
        for (auto& slot : army.queue.slots) PayBack(request.player, slot, slot.amount);
        army.queue.slots.Clear();
        army.waiting.Clear();
        request.player.Refresh("SyncArmy");
    });
    on.Request("InstantFinishAllUnits", [](Request& request) {
        ServerPlayer& player = request.player;
        auto rules = RulesFor(player);
        // The time and price must be known before FinishTraining, which takes the finished units
        // out of the queue.
        int seconds = Rules::FillTime(player.Edit<ArmyState>().army, player.Now(), rules);
        int price = Rules::SecondsToGold(seconds, GoldConversionType::unitRecruit);
        Purse::Take(player, ResourceType::Gold, price);
        Army::FinishTraining(player);
        return Json::Object("rubies", price, "rubiesLeft", Purse::Amount(player, ResourceType::Gold), "timeleft", 0);
    });

    on.Request("UpgradeHero", [](Request& request) { return Research(request, CharacterGroup::Hero, "id", "capoId"); });
    on.Request("FollowerUpgrade", [](Request& request) {
        return Research(request, CharacterGroup::Infantry, "followerId", "followerId");
    });
    on.Request("UpgradeArtillery", [](Request& request) {
        return Research(request, CharacterGroup::AircraftAndVehicles, "id", "artilleryId");
    });
});
