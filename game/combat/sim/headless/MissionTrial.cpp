/*
 * Measures a mission by fighting it many times with an automatic player. The constructor reads the
 * base and the army that belongs to it, searches a plan of attack with FindPlan, and then has Try
 * fight a series for each way of playing. Seeds are counted up from fixed numbers, so a trial can
 * be repeated with the same battles.
 */
#include "game/combat/sim/headless/MissionTrial.h"

#include <fstream>

#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CombatHost.h"

using AttackerState = CSimulationScenario::AttackerState;

static Json ReadJson(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw Error(path + ": can't be read");
    return Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}), path);
}

using Manner = AutoPlayer::Manner;

// The same army with so many percent of its soldiers.
static AttackerState WithSoldiers(AttackerState army, int percent) {
    // Small groups may not change: 5 soldiers at 90 percent are 4.5, which rounds back to 5, while
    // 110 percent makes them 6. Heroes are left alone.
    for (auto& unit : army.units) unit.amount = RoundHalfAway(unit.amount * percent / 100.0);
    return army;
}

// Both armies in turns, each from all sides.
static MissionTrial::Side Try(const std::string& base, const AttackerState& one, const AttackerState& other,
                              int battles, Manner manner, AutoPlayer::Plan plan = {}, int firstSeed = 1) {
    MissionTrial::Side side;
    for (int seed = firstSeed; seed < firstSeed + battles; ++seed) {
        auto settings = WorldSettingsData::DefaultMultiplayer();
        // Adding `seed / 4` shifts the turns after every four seeds. With the seed alone, side 1
        // would always meet the first army; so seed 1 brings `one` and seed 5 brings `other`
        // against the same side.
        auto army = New<AttackerState>((seed + seed / 4) % 2 ? one : other);
        CombatInstance combat(New<CSimulationScenario>(base, settings, army));
        combat.Logic->ResetField();
        // A plan with a negative side means none: the four sides then take turns.
        auto from = plan.side < 0 ? AutoPlayer::Plan{seed % 4} : plan;
        AutoPlayer player(*combat.Logic, uint64_t(seed), manner, from);
        do player.Play();
        while (combat.Logic->RunNextStep());
        side.battles++;
        // One star is enough for a win.
        side.won += combat.Results->Stars() > 0;
        side.wonFrom[player.Side()] += combat.Results->Stars() > 0;
        side.stars += combat.Results->Stars();
        side.destruction += combat.Results->totalDamage;
    }
    return side;
}

AutoPlayer::Plan MissionTrial::FindPlan(const std::string& base, const AttackerState& army, int battles) {
    struct Tried {
        AutoPlayer::Plan plan;
        int worth = 0;
    };
    List<Tried> all;
    auto tryAll = [&](int count, int seed) {
        for (auto& each : all) {
            auto tried = Try(base, army, army, count, Manner::Careful, each.plan, seed);
            // A win counts for more than stars, and stars for more than damage: a win with one
            // star and 50 destruction adds 300 + 100 + 50 = 450.
            each.worth += 300 * tried.won + 100 * tried.stars + tried.destruction;
        }
        // Negated to bring the best to the front, where the list is cut and the result is taken.
        all.SortBy([](const Tried& each) { return -each.worth; });
    };
    for (int side = 0; side < 4; ++side)
        for (auto [spread, wait] : {std::pair(2, 25), std::pair(8, 25), std::pair(8, 100)})
            all.Add({{side, spread, wait}});
    tryAll(battles, 1000);
    while (all.Count() > 4) all.RemoveAt(4);  // The best again, to be sure.
    // Other seeds than in the first round, so that a plan that was only lucky falls back. The
    // worth of both rounds is added up.
    tryAll(3 * battles, 2000);
    return all[0].plan;
}

MissionTrial::MissionTrial(const std::string& id, int battles, const std::string& folder) : id(id) {
    Json mission = ReadJson(folder + "/missions/attack/" + id + ".json");
    headquarters = mission["requireHQ"].Int();
    Json known = ReadJson("content/battles/armies/missions.json")[id];
    if (known.IsNone()) throw Error("content/battles/armies/missions.json has no army for mission " + id);
    auto army = FromJson<AttackerState>(known);
    auto weaker = WithSoldiers(army, 90), stronger = WithSoldiers(army, 110);
    std::string base = mission.Write();
    // Sought with the weaker army, so that the plan holds for both. 32 battles give 4 for each
    // plan, and 4 battles still give 1.
    plan = FindPlan(base, weaker, std::max(1, battles / 8));
    careful = Try(base, army, weaker, battles, Manner::Careful, plan);
    atOnce = Try(base, army, stronger, battles, Manner::AllAtOnce);
    oneByOne = Try(base, army, stronger, battles, Manner::OneByOne);
    // From here on the army is only its first hero; the series above must have been fought before.
    army.units.Clear();
    army.heroes = {army.heroes.First()};
    heroAlone = Try(base, army, army, battles, Manner::Careful);
}

List<std::string> MissionTrial::All() {
    List<std::string> all;
    Json districts = ReadJson("content/config/districts/game.json");
    for (const Json& district : districts.Items())
        for (const Json& node : district["attackData"].Items()) all.Add(node["id"].Text());
    return all;
}
