/*
 * Makes up a battle from a seed, fights it with random input and checks that a second run ends
 * with the same hash. Village, army and heroes are built as JSON and read by the same code that
 * reads real ones. Run chooses the settings, Fight plays the first run and keeps its hash, and
 * then an attack is repeated from its replay and a defense in the same instance. All choices come
 * from one generator in a fixed order, so adding or moving a draw turns every seed into another
 * battle.
 */
#include "game/combat/sim/headless/RandomBattle.h"

#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/headless/CombatHost.h"

const std::vector<int> RandomBattle::buildings = {
    5001, 5104, 5110, 5112, 5113, 5200, 5201, 5209, 5210, 5211, 5300, 5301, 5302, 5304, 5305, 5307, 5308, 5309, 5310,
    5311, 5312, 5315, 5316, 5317, 5318, 5325, 5400, 5401, 5403, 5404, 5405, 5500, 5600, 6000, 6001, 6100, 40000};
const std::vector<int> RandomBattle::units = {7004, 7005, 7006, 7007, 7008, 7009, 7010, 7011, 7012, 9000,
                                              9001, 9002, 9004, 9005, 9006, 9010, 9011, 9012, 9103};
const std::vector<int> RandomBattle::heroes = {8000, 8001, 8002, 8003, 8004, 8005, 8006, 8007};

static constexpr int MapSize = 46;

// Each number is drawn by a statement of its own: compilers order the arguments of a call as they like.
Json RandomBattle::RandomHero() {
    Json hero = Json::Object("id", Pick(heroes));
    hero.Add("level", random.Range(1, 21));
    static const char* const slots[] = {"weapon", "torso", "legs"};
    static const char* const stats[] = {"tank_hero_hp", "tank_hero_dps", "ground_troop_hp", "air_troop_dps"};
    // Drawn once for the hero, so torso and legs come from the same set: 60118 and 60119, or else
    // 60000 and 60001. The weapon is the same in both.
    bool isLegend = random.Chance(0.3f);
    for (int i = 0; i < 3; ++i) {
        int id = i == 0 ? 50000 : isLegend ? 60117 + i : 59999 + i;
        // Two draws in one statement keep their order here, because declarators are evaluated from
        // left to right, unlike arguments.
        int level = random.Range(1, 11), stat = random.Range(0, 4);
        Json bonus = Json::Object("key", stats[stat], "value", random.Range(0.0f, 0.3f));
        Json subStats = Json::List();
        subStats.Add(bonus);
        hero.Add(slots[i], Json::Object("id", id, "level", level, "subStats", subStats));
    }
    return hero;
}

Json RandomBattle::RandomArmy() {
    Json list = Json::List(), heroList = Json::List();
    // A battle without a fighter or a building is over in its warm-up, and that of a replay is shorter.
    list.Add(Json::Object("id", 9000, "level", 1, "amount", 1));
    // Upper bounds are exclusive: one to eight groups of up to 19 units each, on top of the one
    // above. The same id may come twice.
    for (int i = random.Range(1, 9); i > 0; --i) {
        int id = RandomUnit(), level = random.Range(1, 11), amount = random.Range(1, 20);
        list.Add(Json::Object("id", id, "level", level, "amount", amount, "type",
                              CharacterInfo::GetIsDonated(random.Chance(0.2f))));
    }
    for (int i = random.Range(0, 5); i > 0; --i) heroList.Add(RandomHero());
    int vip = random.Range(0, 12);
    return Json::Object("vipLevel", vip, "hasPremium", random.Chance(0.5f), "abilityPoints", 30, "units", list,
                        "heroes", heroList);
}

std::string RandomBattle::RandomVillage() {
    Json list = Json::List(), capos = Json::List();
    // The length of the list serves as unique id, which works because each call adds exactly one
    // building. A hero drawn for a building refers to it by that id in "altar".
    auto add = [&](int id, int position) {
        Json building = Json::Object("id", id, "uniqueId", std::to_string(list.Count()), "position", position);
        building.Add("level", random.Range(1, 11));
        building.Add("capacity", random.Range(0, 50000));
        building.Add("state", random.Range(0, 8));
        building.Add("isProcessing", random.Chance(0.1f));
        building.Add("stealing_coefficient", random.Value());
        // Draws a whole army and keeps only its units; the unused draws are part of the sequence
        // too.
        if (id == 5113) building.Add("units", RandomArmy()["units"]);
        if ((id == 5110 || id == 5600) && random.Chance(0.7f)) {
            Json hero = RandomHero();
            hero.Add("altar", building["uniqueId"]);
            capos.Add(hero);
        }
        list.Add(building);
    };
    // The headquarters always exists and lies on the map, whereas the buildings below may get
    // position -1. Nothing keeps buildings from overlapping.
    add(5000, random.Range(0, MapSize * MapSize));
    for (int i = random.Range(0, 60); i > 0; --i) {
        int id = Pick(buildings);
        add(id, random.Range(-1, MapSize * MapSize));
    }
    for (int i = random.Range(0, 5); i > 0; --i) {  // A ring of walls, which may run over the map's edge.
        int x = random.Range(0, MapSize), y = random.Range(0, MapSize), size = random.Range(3, 14);
        // Each turn sets one cell on all four sides. The near corner is set twice and the far one,
        // (x + size, y + size), stays open. Cells are tested by coordinate, since a y of 46 would
        // otherwise wrap into the next column.
        for (int j = 0; j < size; ++j)
            for (int2 cell : {int2(x + j, y), int2(x + j, y + size), int2(x, y + j), int2(x + size, y + j)})
                if (cell.x < MapSize && cell.y < MapSize) add(5305, cell.x * MapSize + cell.y);
    }
    Json user = Json::Object("id", "random", "vipLevel", random.Range(0, 12));
    user.Add("hasPremium", random.Chance(0.5f));
    return Json::Object("user", user, "buildings", list, "capos", capos).Write();
}

// One to four waves with one to three groups each, placed anywhere on the map.
static Shared<DefenseDeployStructure> Waves(Random& random, const std::vector<int>& units) {
    auto defense = New<DefenseDeployStructure>();
    for (int i = random.Range(1, 5); i > 0; --i) {
        DefenseDeployStructureWaveData wave;
        wave.delay = random.Range(0, 20);
        for (int j = random.Range(1, 4); j > 0; --j) {
            DefenseDeployStructureWaveDataUnit unit;
            unit.position = random.Range(0, MapSize * MapSize);
            unit.level = random.Range(1, 11);
            unit.amount = random.Range(1, 10);
            unit.id = std::to_string(units[static_cast<size_t>(random.Range(0, static_cast<int>(units.size())))]);
            wave.units.Add(unit);
        }
        defense->waves.Add(wave);
    }
    return defense;
}

// Plays the first run: deploys the army at random moments and places, and now and then lets heroes
// use their ability, until the battle ends.
void RandomBattle::Fight(CombatInstance& combat) {
    CSimulationLogic& logic = *combat.Logic;
    logic.ResetField();
    List<Shared<UnitRecruitmentCombatContainer>> army;
    // Splits each group into single soldiers, so that every one can be sent to a place of its own.
    for (const auto& [unit, amount] : logic.attackerUnits)
        for (int i = 0; i < amount; ++i)
            army.Add(New<UnitRecruitmentCombatContainer>(unit.id, unit.level, 1, unit.donated));
    for (const auto& [id, hero] : logic.attackerHeroes) army.Add(hero);
    random.Shuffle(army);

    // Sets the pace of the whole battle: a deployment is tried in one of `pause` steps on average.
    // With 1 it is tried in every step, with 39 rarely.
    int pause = random.Range(1, 40);
    bool isRunning = true;
    while (isRunning) {
        if (!army.Empty() && random.Range(0, pause) == 0) {
            // The map measures 46 * 100 = 4600 here, and the range goes 500 beyond it on each
            // side, so places outside are tried as well.
            int x = random.Range(-500, MapSize * 100 + 500);
            int y = random.Range(-500, MapSize * 100 + 500);
            // A unit leaves the list only if the logic took it. A refused one stays last and is
            // tried again elsewhere.
            if (logic.AddDeploy({x, y}, army.Last(), TeamType::Friendly, CombatHost::DeployDelay))
                army.RemoveAt(army.Count() - 1);
        }
        // About one step in a hundred, in which each hero on the field then has a chance of three
        // in ten.
        if (random.Range(0, 100) == 0)
            for (CsUnit* unit : logic.Units())
                if (CsHero* hero = unit->AsHero(); hero && random.Chance(0.3f)) {
                    int x = random.Range(-500, MapSize * 100 + 500);
                    int y = random.Range(-500, MapSize * 100 + 500);
                    logic.AddAbility({x, y}, *hero);
                }
        isRunning = logic.RunNextStep();
    }
    hash = combat.Results->GetCombatHash();
}

void RandomBattle::Run() {
    CombatInstance::visualize = false;
    bool isDefense = random.Chance(0.1f);
    WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
    // Seconds, from 20 to 180.
    settings.combatTime = random.Range(20, 181);
    if (isDefense) {
        settings.isDefense = true;
        settings.combatType = CombatType::Mission;
        settings.winCondition = CombatWinCondition::HeadquartersRush;
    }
    std::string village = RandomVillage();
    auto army = New<CSimulationScenario::AttackerState>(FromJson<CSimulationScenario::AttackerState>(RandomArmy()));
    auto scenario = New<CSimulationScenario>(village, settings, army);
    // The battle's own seed is drawn too, so the seed of this object settles everything.
    scenario->other.seed = static_cast<int>(random.Next());
    if (isDefense) scenario->SetDefense(Waves(random, units));

    CombatInstance combat(scenario);
    Fight(combat);
    std::string again;
    // A defense runs once more in the same instance. An attack goes through the text of its replay
    // into a new one, which also tests that the replay holds all that matters.
    if (isDefense) {
        combat.Logic->RunAllSteps();
        again = combat.Results->GetCombatHash();
    } else {
        replay = scenario->GetReplayJSON(combat.Logic->Step());
        again = CombatHost::RunReplay(replay)->Results->GetCombatHash();
    }
    if (again != hash)
        throw Error("Random battle " + std::to_string(seed) + " ends as " + hash + "and again as " + again);
}
