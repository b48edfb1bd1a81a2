/*
 * Keeps a player's base: buildings, obstacles, decorations, and the gold and oil inside. A
 * producer stores an amount and the time it was valid; Held works out the present amount from
 * these, and SettleProducers writes it back, which has to happen before a rate changes. Other code
 * reaches the base through the lookups and sums here, which read the HomeState document. The
 * subject at the end fills a new player's base, adds it to the home document and answers requests
 * for the resources.
 */
#include "server/core/Home.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Start.h"
#include "game/rules/Storages.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/core/Subjects.h"

// Documents::Open throws for a record type without FIELDS, so HomeState could not be stored
// without these.
FIELDS(HomeBuilding, id, uniqueId, position, level, state, isRepaired, capacity, since, honey, flowers)
FIELDS(OwnedDecoration, id, uniqueId, title, piece, isForSale)
FIELDS(HomeState, buildings, obstacles, specialBuildings)

static BuildingType TypeOf(int id) { return ExtraBuildingData::Of(id).type; }
// An unknown id or level gives a default record instead of an error, so callers read rate,
// capacity or bonus without a check.
static CombatTables::BuildingLevelInfo LevelInfo(int id, int level) {
    auto data = CombatTableManager::GetBuildingData(id);
    auto info = data ? data->GetLevel(level) : nullptr;
    return info ? *info : CombatTables::BuildingLevelInfo();
}

// ---- Buildings ----------------------------------------------------------------------------------------------------

const HomeBuilding& Home::Building(ServerPlayer& player, const std::string& uniqueId) {
    auto found = player.Get<HomeState>().buildings.Find([&](auto& each) { return each.uniqueId == uniqueId; });
    if (!found) throw Refusal("NOT_FOUND");
    return *found;
}
HomeBuilding& Home::EditBuilding(ServerPlayer& player, const std::string& uniqueId) {
    // Edit marks the whole HomeState as changed, and the reference points into that document, so
    // it must not be kept beyond the transaction.
    auto found = player.Edit<HomeState>().buildings.Find([&](auto& each) { return each.uniqueId == uniqueId; });
    if (!found) throw Refusal("NOT_FOUND");
    return *found;
}

bool Home::IsNew(ServerPlayer& player, const HomeBuilding& building) {
    auto process = Processes::On(player, building.uniqueId);
    // Only a first construction counts. A building that is being upgraded isn't new and keeps
    // counting with its present level.
    return process && process->type == "CREATE";
}
int Home::LevelOf(ServerPlayer& player, int id) {
    int level = 0;
    for (auto& building : player.Get<HomeState>().buildings)
        if (building.id == id && building.level > level && !IsNew(player, building)) level = building.level;
    return level;
}
int Home::Count(ServerPlayer& player, int id, int atLeast) {
    return player.Get<HomeState>().buildings.CountOf(
        [&](auto& building) { return building.id == id && building.level >= atLeast && !IsNew(player, building); });
}
// At least 1, even while no finished headquarters stands.
int Home::HeadquartersLevel(ServerPlayer& player) { return std::max(1, LevelOf(player, Rules::Headquarters)); }

int Home::FreeBuilders(ServerPlayer& player) {
    // Work that is done no longer holds its builder, even while it is still in the list. With 3
    // builders, one running upgrade and one finished one, 2 are free. Other types of process take
    // none.
    int busy = player.Get<ProcessState>().list.CountOf([](auto& process) {
        return !process.done &&
               (process.type == "CREATE" || process.type == "UPGRADE" || process.type == "REMOVE_OBSTACLE");
    });
    return Perks::Builders(player) - busy;
}

Rules::BaseFacts Home::Facts(ServerPlayer& player) {
    Rules::BaseFacts facts;
    facts.headquarters = HeadquartersLevel(player);
    facts.levelCap = player.realm.content.Read("settings/game_settings.json")["core_max_level_cap"].Int();
    facts.power = Purse::Amount(player, ResourceType::Power);
    facts.freeBuilders = FreeBuilders(player);
    // Counts when it is called, not now, and refers to the player, so the facts must not outlive
    // him.
    facts.standing = [&player](int id, int level) { return Count(player, id, level); };
    return facts;
}

int Home::UpgradesLeft(ServerPlayer& player) {
    int left = 0, cap = Facts(player).levelCap;
    // Tries level after level until the rules give a reason against the next one. A building at
    // level 3 that may reach 5 passes at 3 and 4, is stopped at 5, and so adds 2.
    for (auto& building : player.Get<HomeState>().buildings)
        if (auto data = CombatTableManager::GetBuildingData(building.id))
            for (int level = building.level; Rules::WhyNoNextLevel(*data, {level}, cap).empty(); level++) left++;
    return left;
}

int Home::Size(int id) {
    auto data = CombatTableManager::GetBuildingData(id);
    // The condition covers both cases on its left: unknown buildings and walls take one cell, and
    // others at least one.
    return !data || TypeOf(id) == BuildingType::VelmoWall ? 1 : std::max(1, data->size);
}
Rules::Grid Home::Cells(ServerPlayer& player) {
    Rules::Grid cells;
    auto& home = player.Get<HomeState>();
    // Obstacles block cells just as buildings do, so both lists go into the same grid.
    for (auto list : {&home.buildings, &home.obstacles})
        for (auto& building : *list) cells.Take(building.position, Size(building.id));
    return cells;
}

static bool IsStored(const OwnedDecoration& decoration, int id) {
    // Stored means owned but not placed. The decoration keeps its id as text, so the building's
    // number is converted for the comparison.
    return decoration.uniqueId.empty() && !decoration.isForSale && decoration.id == ToText(id);
}
bool Home::HasStoredDecoration(ServerPlayer& player, int id) {
    return player.Get<HomeState>().specialBuildings.Any([id](auto& each) { return IsStored(each, id); });
}
void Home::PlaceDecoration(ServerPlayer& player, int id, const std::string& uniqueId, const std::string& piece) {
    SettleProducers(player);  // a statue changes their rate
    // Without a piece the first stored decoration of this kind is taken; with one, only that very
    // piece will do.
    auto stored = player.Edit<HomeState>().specialBuildings.Find(
        [&](auto& each) { return IsStored(each, id) && (piece.empty() || each.piece == piece); });
    if (!stored) throw Refusal("DECORATION_IN_USE");
    stored->uniqueId = uniqueId;
}
void Home::StoreDecoration(ServerPlayer& player, const std::string& uniqueId) {
    SettleProducers(player);  // a statue changes their rate
    auto placed = player.Edit<HomeState>().specialBuildings.Find([&](auto& each) { return each.uniqueId == uniqueId; });
    // An empty id has to be refused, since it would match any decoration that is in store.
    if (uniqueId.empty() || !placed) throw Refusal("NOT_ALLOWED");
    placed->uniqueId.clear();
}

Json Home::Decorations(ServerPlayer& player) {
    return ToJson(player.Get<HomeState>().specialBuildings.Where([](auto& each) { return !each.isForSale; }));
}

int64_t Home::Power(ServerPlayer& player) {
    // A building under its first construction adds nothing until it is finished.
    int64_t power = 0;
    for (auto& building : player.Get<HomeState>().buildings)
        if (auto data = CombatTableManager::GetBuildingData(building.id); data && !IsNew(player, building))
            power += Rules::PowerUpTo(*data, building.level);
    return power;
}

// Others see it glow, too.
static bool IsBoosted(ServerPlayer& player, int id) {
    // A multiplier of 1 means that no booster runs, so only more than that makes a building glow.
    auto runs = [&](const char* group) { return Perks::Booster(player, group) > 1; };
    if (Home::Holds(id, ResourceType::Cash, true)) return runs("Cash");
    // Flowers stand for oil here, and their booster group is "Energy", as in Held.
    if (Home::Holds(id, ResourceType::Flowers, true)) return runs("Energy");
    return id == Rules::RallyPoint ? runs("Army") : id == Rules::HeroAltar && runs("Hero");
}
BuildingDataJson Home::ForClient(ServerPlayer& player, const HomeBuilding& building) {
    BuildingDataJson sent;
    sent.id = building.id;
    sent.uniqueId = building.uniqueId;
    sent.position = building.position;
    sent.level = building.level;
    sent.state = building.state;
    sent.isRepaired = building.isRepaired;
    sent.honey = building.honey;
    sent.flowers = building.flowers;
    // The amount as of now, not the stored one, which for a producer may be long out of date.
    sent.capacity = Held(player, building);
    for (auto& each : player.Get<HomeState>().specialBuildings)
        if (each.uniqueId == building.uniqueId) {
            sent.decorationId = each.piece;
            sent.uniqId = each.uniqueId;  // by which its title is found
        }
    sent.isProcessing = Processes::On(player, building.uniqueId) != nullptr;
    sent.boosted = IsBoosted(player, building.id);
    // Comes last, so that the subjects get a record whose other members are already filled.
    Subjects::FillBuilding(player, sent);
    return sent;
}

// ---- Gold and oil -------------------------------------------------------------------------------------------------

bool Home::Holds(int id, ResourceType resource, bool produces) {
    // Whatever isn't Cash is treated as oil, so only Cash and Flowers make sense as the resource.
    BuildingType type = TypeOf(id);
    if (resource == ResourceType::Cash)
        return type == (produces ? BuildingType::VelmoGoldCollector : BuildingType::VelmoGoldStorage);
    return type == (produces ? BuildingType::VelmoOilRig : BuildingType::VelmoOilStorage);
}

static float StatueBonus(ServerPlayer& player) {
    float bonus = 0;
    // Only the best bonus counts, they don't add up: 0.1 and 0.25 give 0.25.
    for (auto& building : player.Get<HomeState>().buildings)
        bonus = std::max(bonus, LevelInfo(building.id, building.level).goldProductionBonus);
    return bonus;
}
// Walks from `since` to now in stretches during which the boosts stay the same, and carries the
// amount from one to the next. With a booster that ends at 60, the time from 0 to 100 is reckoned
// as 0 to 60 with it and 60 to 100 without. It changes nothing; SettleProducers stores the result.
int Home::Held(ServerPlayer& player, const HomeBuilding& building) {
    // Storages, and producers that don't produce, hold just what was stored.
    if (!building.since) return building.capacity;
    bool gold = Holds(building.id, ResourceType::Cash, true);
    auto level = LevelInfo(building.id, building.level);
    Rules::Production production;
    production.ratePerHour = level.rate;
    production.vip = Perks::Of(player, gold ? VipPerkEnum::CashProduction : VipPerkEnum::ElixirProduction);
    production.family = Perks::Family(player, "ALA1");
    float statue = gold ? StatueBonus(player) : 0;
    int amount = building.capacity;
    for (int64_t from = building.since, now = player.Now(); from < now;) {
        int64_t until = now, consumed = now;  // they may have ended meanwhile
        // The statue's bonus is added to the booster's factor, not multiplied: a booster of 2 and
        // a statue of 0.25 give 2.25.
        production.multiplier = Perks::Booster(player, gold ? "Cash" : "Energy", from, &until) + statue;
        production.consumable = 1 + Perks::Consumable(player, gold ? 6 : 7, from, &consumed) / 100;
        // The stretch ends with whichever boost ends first. Each end must lie after `from`, or the
        // loop would not advance.
        until = std::min({until, consumed, now});
        amount = Rules::Produced(amount, level.capacity, production.PerSecond(), until - from);
        from = until;
    }
    return amount;
}

// Turns what was produced so far into the new starting amount, so that a rate changed afterwards
// applies only to the time to come. Called after the change, it would reckon the past at the new
// rate.
void Home::SettleProducers(ServerPlayer& player) {
    for (auto& building : player.Edit<HomeState>().buildings) {
        if (!building.since) continue;
        // Must be worked out before the two fields are set below, as it depends on both.
        int held = Held(player, building);
        // What is less than a unit isn't lost; a full one rests, and begins anew when something is taken.
        if (held == building.capacity && held < LevelInfo(building.id, building.level).capacity) continue;
        building.capacity = held;
        building.since = player.Now();
    }
}

static int64_t Overflow(const HomeState& home, ResourceType resource) {
    // What lies outside the storages is kept on the headquarters, gold as honey and oil as
    // flowers. Without a headquarters there is none.
    auto headquarters = home.buildings.Find([](auto& each) { return each.id == Rules::Headquarters; });
    return !headquarters ? 0 : resource == ResourceType::Cash ? headquarters->honey : headquarters->flowers;
}

int64_t Home::Stored(ServerPlayer& player, ResourceType resource) {
    auto& home = player.Get<HomeState>();
    int64_t sum = Overflow(home, resource);
    // What producers hold isn't counted here, as it doesn't lie in a storage.
    for (auto& building : home.buildings)
        if (Holds(building.id, resource, false)) sum += building.capacity;
    return sum;
}
int64_t Home::Room(ServerPlayer& player, ResourceType resource) {
    int64_t sum = 0;
    for (auto& building : player.Get<HomeState>().buildings)
        if (Holds(building.id, resource, false) && !IsNew(player, building))
            sum += LevelInfo(building.id, building.level).capacity;
    return sum;
}
int64_t Home::FreeRoom(ServerPlayer& player, ResourceType resource) {
    // The overflow lies outside the storages and takes up none of their room. With room for 1000,
    // 900 inside and 300 of overflow, Stored gives 1200, inside is 900 and 100 are free. Counting
    // the overflow would leave nothing.
    int64_t inside = Stored(player, resource) - Overflow(player.Get<HomeState>(), resource);
    return std::max<int64_t>(0, Room(player, resource) - inside);
}

// ---- The home document --------------------------------------------------------------------------------------------

static Json ResourcesUpdate(ServerPlayer& player) {
    auto& home = player.Get<HomeState>();
    Json buildings = Json::List();
    for (auto& building : home.buildings)
        for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
            if (Home::Holds(building.id, resource, true) || Home::Holds(building.id, resource, false))
                buildings.Add(Json::Object("uniqueId", building.uniqueId, "capacity", Home::Held(player, building)));
    // The names need care: honey and totalHoney are Cash, totalElixir is Flowers, and "gold" is a
    // different resource that comes from the purse. Both totals include the overflow.
    return Json::Object(
        "headquarters",
        Json::Object("honey", Overflow(home, ResourceType::Cash), "flowers", Overflow(home, ResourceType::Flowers)),
        "buildings", buildings, "totalHoney", Home::Stored(player, ResourceType::Cash), "totalElixir",
        Home::Stored(player, ResourceType::Flowers), "gold", Purse::Amount(player, ResourceType::Gold), "power",
        Purse::Amount(player, ResourceType::Power), "market_ruby", Purse::Amount(player, ResourceType::MarketRuby),
        "rank", player.Face().rank);
}

static Subject home("home", [](Subject& on) {
    on.First<HomeState>([](ServerPlayer& player, HomeState& home) {
        // Shared by both loops below, so ids don't repeat between the lists: after buildings s1 to
        // s3, the first obstacle would be s4.
        int next = 0;
        auto place = [&](const Rules::StartBuilding& start) {
            HomeBuilding building;
            building.id = start.id;
            building.level = 1;
            building.position = start.position;
            building.uniqueId = "s" + ToText(++next);  // later ones start with "b"
            building.isRepaired = !start.broken;
            // Each storage gets the full starting amount, so two gold storages would begin with
            // twice StartGold.
            if (Home::Holds(start.id, ResourceType::Cash, false)) building.capacity = Rules::StartGold;
            if (Home::Holds(start.id, ResourceType::Flowers, false)) building.capacity = Rules::StartOil;
            // Only producers get a time. For the rest it stays 0, by which Held knows that nothing
            // grows there.
            if (Home::Holds(start.id, ResourceType::Cash, true) || Home::Holds(start.id, ResourceType::Flowers, true))
                building.since = player.Now();
            return building;
        };
        for (auto& start : Rules::StartBuildings()) home.buildings.Add(place(start));
        for (auto& start : Rules::StartObstacles()) home.obstacles.Add(place(start));
    });

    on.Home([](ServerPlayer& player, Json& document) {
        auto& home = player.Get<HomeState>();
        for (auto list : {&home.buildings, &home.obstacles}) {
            Json sent = Json::List();
            for (auto& building : *list) sent.Add(ToJson(Home::ForClient(player, building)));
            document.Set(list == &home.buildings ? "buildings" : "obstacles", sent);
        }
        document["player"].Set("specialBuildings", Home::Decorations(player));
        // Width is sent for both sides of the grid.
        document.Set("settings",
                     Json::Object("sizeWidth", Rules::Grid::Width, "sizeHeight", Rules::Grid::Width, "mapSizeWidth",
                                  170, "mapSizeHeight", 170, "isHomeWorld", true, "hasCitizens", true));
    });
    on.Power(Home::Power);
    on.Refresh("ResourcesUpdate", ResourcesUpdate);
    on.Request("GetResourceState", [](Request& request) {
        request.player.Get<ProcessState>();  // what has ended may bring something
        return ResourcesUpdate(request.player);
    });
});
