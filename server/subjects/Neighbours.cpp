/*
 * Fills the world with players that the server runs itself. The public methods first see to it
 * that such players exist, then pick some with a query on the player table, so changes made in
 * memory have to be flushed before they can be found there. A single number decides a neighbour's
 * name, picture and base, and by default the level too; new ones are numbered on from the present
 * count. Raiders get a new army each time they are picked, and storages are filled by a roll since
 * no play fills them.
 */
#include "server/subjects/Neighbours.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Heroes.h"

struct NeighbourState {  // of the world
    // Set once the first group has been made, and kept with the world, so a restart doesn't make
    // them again.
    bool settled = false;
};
FIELDS(NeighbourState, settled)

static constexpr int levels = 10, perLevel = 4, faces = 20;

// The last digit picks the first word and the tens digit the second, so 37 is "Hazel Kettle". From
// 100 on the pairs repeat and a counter is added: 137 is "Hazel Kettle 2".
static std::string NameOf(int number) {
    static constexpr const char* first[] = {"Copper", "Misty", "Quiet", "Amber", "Windy",
                                            "Mossy",  "Brass", "Hazel", "Salty", "Frosty"};
    static constexpr const char* last[] = {"Lantern", "Otter",  "Anvil",  "Kettle",  "Acorn",
                                           "Barrel",  "Puffin", "Rudder", "Thimble", "Walnut"};
    std::string name = std::string(first[number % 10]) + " " + last[number / 10 % 10];
    return number < 100 ? name : name + " " + ToText(number / 100 + 1);
}
// A player may be called so already.
static std::string FreeNameOf(Realm& realm, int number) {
    // Asked in lower case because name_key is compared that way. The loop goes on until no row has
    // the name, so it may add more than one "Jr.".
    std::string name = NameOf(number);
    while (!realm.database.Ask("SELECT 1 FROM player WHERE name_key = ?", ToLower(name)).Empty()) name += " Jr.";
    return name;
}

// A base as somebody might have built it: the important things in the middle, defences around them, walls outside.
static void BuildBase(ServerPlayer& player, int headquarters, Random& random) {
    HomeState home;
    Rules::Grid cells;
    int next = 0;
    // Puts one building on the free spot nearest to `near`. Unknown ids, a level below 1 and a
    // full grid are passed over silently, so the caller can't count on the building being there.
    auto place = [&](int id, int level, int near) {
        auto data = CombatTableManager::GetBuildingData(id);
        if (!data || level < 1) return;
        HomeBuilding building;
        building.id = id;
        building.level = std::min(level, data->levels.Count());
        building.position = cells.Nearest(near, Home::Size(id));
        if (building.position < 0) return;
        // Counted only after a spot was found, so the ids have no gaps.
        building.uniqueId = "s" + ToText(++next);
        building.isRepaired = true;
        cells.Take(building.position, Home::Size(id));
        home.buildings.Add(building);
    };
    // The highest level that this headquarters allows, now and then one less.
    auto level = [&](int id) {
        auto data = CombatTableManager::GetBuildingData(id);
        int reached = 0;
        // A later level that fits overwrites an earlier one, so `reached` ends as the highest that
        // fits, or 0 when none does.
        for (int i = 0; data && i < data->levels.Count(); i++)
            if (data->levels[i].baseLevelReq <= headquarters) reached = i + 1;
        // The lower bound is 1 as soon as any level is reached: 5 gives 5 or 4, 1 stays 1, and 0
        // stays 0, which `place` then refuses.
        return std::max(std::min(reached, 1), reached - (random.Chance(0.4f) ? 1 : 0));
    };
    auto allowed = [&](int id) {
        auto data = CombatTableManager::GetBuildingData(id);
        return data ? Rules::AllowedCount(data->available, headquarters) : 0;
    };
    auto scatter = [&](int id, int count) {
        for (int i = 0; i < count; i++) {
            int y = random.Range(14, 30), x = random.Range(14, 30);  // one after the other with every compiler
            int around = Rules::Grid::Cell(y, x);
            place(id, level(id), around);
        }
    };
    // First of all, while the grid is empty, so that it gets the middle.
    place(Rules::Headquarters, headquarters, Rules::Grid::Cell(20, 20));
    // The order matters: whatever comes early takes the spots near its roll, and later ones are
    // pushed aside.
    for (int id : {5200,
                   5211,
                   Rules::HeroAltar,
                   5300,
                   5301,
                   5302,
                   5304,
                   5308,
                   5307,
                   5311,
                   5312,
                   5315,
                   5316,
                   5318,
                   5201,
                   5210,
                   Rules::Laboratory,
                   5106,
                   Rules::RallyPoint,
                   5104,
                   5105,
                   5501,
                   Rules::Hideout,
                   5317})
        scatter(id, allowed(id));
    // Whoever comes with a complete army of the same level should win two times of three, so there are few traps, and
    // the one ring of walls around all that is weak, with a wide gate in the middle of each side.
    for (int trap : {5209, 5400, 5401, 5403, 5404, 5405}) scatter(trap, (allowed(trap) + 5) / 6);
    // The bounds of a square around all buildings, the same for rows and columns. A building of
    // size 4 at row 20 moves them to 19 and 24 at least, the first lines that it leaves free.
    int low = Rules::Grid::Width, high = 0;
    for (auto& building : home.buildings)
        for (int at : {building.position / Rules::Grid::Width, building.position % Rules::Grid::Width}) {
            low = std::min(low, at - 1);
            high = std::max(high, at + Home::Size(building.id));
        }
    // Half the usual level, rounded up: 5 becomes 3, and 1 stays 1.
    int walls = allowed(Rules::Wall), wallLevel = (level(Rules::Wall) + 1) / 2;
    // Goes along all four sides at once until the walls run out. Cells up to 4 from the middle
    // stay open: between 10 and 30 those are 16 to 24. Each corner comes up twice, and the check
    // for a free cell keeps it from costing a second wall.
    for (int i = low; i <= high; i++)
        for (int cell : {Rules::Grid::Cell(low, i), Rules::Grid::Cell(high, i), Rules::Grid::Cell(i, low),
                         Rules::Grid::Cell(i, high)})
            if (walls > 0 && std::abs(2 * i - low - high) > 8 && cells.Fits(cell, 1)) {
                place(Rules::Wall, wallLevel, cell);
                walls--;
            }
    player.Edit<HomeState>() = home;
}

static ServerPlayer& Settle(Realm& realm, int number, int headquarters) {
    // Seeded by the number alone, so the rolls for rank and base don't depend on when the
    // neighbour moves in.
    Random random(uint64_t(number) + 7);
    ServerPlayer& player = realm.CreatePlayer();
    auto& face = player.EditFace();
    face.name = FreeNameOf(realm, number);
    face.avatar = Format("neighbour_{0}", (number * 3 + number / 10) % faces + 1);
    face.isNeighbour = true;
    face.hqLevel = headquarters;
    // Level 5 gives 750 plus the roll. At level 1 the sum would start at -250, so it is held at 0.
    face.rank = std::max(0, (headquarters - 2) * 250 + random.Range(0, 250));
    BuildBase(player, headquarters, random);
    // Only after the base is built, since the altar's id is given there. There may be none, and
    // then the heroes stay unassigned.
    auto altar = player.Get<HomeState>().buildings.Find([](auto& each) { return each.id == Rules::HeroAltar; });
    for (auto& hero : player.Edit<HeroState>().list) {
        hero.level = headquarters;
        hero.assignedAltar = altar ? altar->uniqueId : "";
    }
    for (int unit : CombatTableManager::UnitIds())
        if (Army::Unlocked(player, unit)) player.Edit<ArmyState>().levels.Set(unit, std::max(1, headquarters - 1));
    player.PowerChanged();
    // Needs both the buildings and the isNeighbour mark from above; without the mark it does
    // nothing.
    Neighbours::Refill(player);
    return player;
}
// Four in a row share a level: 0 to 3 get 1, 36 to 39 get 10, and 40 begins again at 1.
static void Settle(Realm& realm, int number) { Settle(realm, number, number / perLevel % levels + 1); }
static int Count(Realm& realm) {
    realm.Flush();  // some may have moved in a moment ago
    return realm.database.One("SELECT count(*) FROM player WHERE is_neighbour = 1").Int(0);
}

void Neighbours::Settle(Realm& realm) {
    if (realm.World().Get<NeighbourState>().settled) return;
    realm.World().Edit<NeighbourState>().settled = true;
    // Forty in all, four for each level.
    for (int i = 0; i < levels * perLevel; i++) ::Settle(realm, i);
    realm.Flush();
}

List<std::string> Neighbours::Near(Realm& realm, int count, int headquarters, const Set<std::string>& busy) {
    Settle(realm);
    int all = Count(realm);
    // Reckons as if all the busy ones were neighbours, so enough stay free in any case: 5 wanted,
    // 38 busy and 40 present makes 3 more. Their level follows from their number, not from the one
    // asked for.
    for (int missing = count + busy.Count() - all; missing > 0; missing--) ::Settle(realm, all++);
    realm.Flush();
    List<std::pair<float, std::string>> free;  // by distance, and not always the same
    for (auto& row : realm.database.Ask("SELECT id, hq_level FROM player WHERE is_neighbour = 1"))
        if (!busy.Contains(row.Text(0)))
            free.Add({float(std::abs(row.Int(1) - headquarters)) + 2 * realm.dice.Value(), row.Text(0)});
    free.Sort([](auto& a, auto& b) { return a < b; });
    List<std::string> found;
    // Has no check of its own for the length of `free`; it relies on the moving in above.
    for (int i = 0; i < count; i++) found.Add(free[i].second);
    return found;
}

ServerPlayer& Neighbours::MoveIn(Realm& realm, int headquarters) {
    return ::Settle(realm, Count(realm), Clamp(headquarters, 1, levels));
}

Ptr<ServerPlayer> Neighbours::Raider(ServerPlayer& player) {
    Settle(player.realm);
    // Nobody of a higher headquarters level and nobody from the player's own family. The nearest
    // in power come first, with rank deciding between equals, and the dice choose among up to
    // four.
    auto rows = player.realm.database.Ask(
        "SELECT id FROM player WHERE is_neighbour = 1 AND hq_level <= ? AND (family = '' OR family != ?) "
        "ORDER BY abs(power - ?), abs(rank - ?) LIMIT 4",
        player.Face().hqLevel, player.Face().family, player.Face().power, player.Face().rank);
    if (rows.Empty()) return nullptr;
    ServerPlayer& raider = player.realm.FindPlayer(rows[player.realm.dice.Range(0, rows.Count())].Text(0));
    Train(raider);
    return &raider;
}

bool Neighbours::Train(ServerPlayer& player) {
    List<int> known;
    for (int unit : CombatTableManager::UnitIds())
        if (Army::Unlocked(player, unit) && unit != int(CharacterType::Healcopter)) known.Add(unit);
    auto& units = player.Edit<ArmyState>().army.units;
    units.Clear();
    // The last unit may take more room than is left. Each one counts for at least 1, or a unit
    // without a capacity would keep the loop running for ever.
    for (int room = Army::Housing(player) / 2; room > 0 && !known.Empty();) {
        int unit = known[player.realm.dice.Range(0, known.Count())];
        Rules::AddUnits(units, unit, 1);
        room -= std::max(1, CombatTableManager::GetUnitData(unit)->unitCapacity);
    }
    return !units.Empty();
}

void Neighbours::Refill(ServerPlayer& player) {
    if (!player.Face().isNeighbour) return;
    for (auto& building : player.Edit<HomeState>().buildings) {
        auto data = CombatTableManager::GetBuildingData(building.id);
        auto level = data ? data->GetLevel(building.level) : nullptr;
        bool holds = false;
        for (bool produces : {true, false})
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
                holds |= Home::Holds(building.id, resource, produces);
        // Sets the content anew instead of adding to it: a capacity of 5000 and a roll of 63 give
        // 3150.
        if (level && holds) building.capacity = level->capacity / 100 * player.realm.dice.Range(40, 90);
    }
}
