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

static MissionTrial::Side Try(const std::string& base, const AttackerState& army, int battles, bool withCare) {
    MissionTrial::Side side;
    for (int seed = 1; seed <= battles; ++seed) {
        auto settings = WorldSettingsData::DefaultMultiplayer();
        CombatInstance combat(New<CSimulationScenario>(base, settings, New<AttackerState>(army)));
        combat.Logic->ResetField();
        AutoPlayer player(*combat.Logic, uint64_t(seed), withCare);
        do player.Play();
        while (combat.Logic->RunNextStep());
        side.battles++;
        side.won += combat.Results->Stars() > 0;
        side.wonFrom[player.Side()] += combat.Results->Stars() > 0;
        side.stars += combat.Results->Stars();
    }
    return side;
}

MissionTrial::MissionTrial(const std::string& id, int battles) : id(id) {
    Json mission = ReadJson("content/config/missions/attack/" + id + ".json");
    headquarters = mission["requireHQ"].Int();
    auto army = FromJson<AttackerState>(ReadJson(Format("content/battles/armies/headquarters-{0}.json", headquarters)));
    std::string base = mission.Write();
    careful = Try(base, army, battles, true);
    careless = Try(base, army, battles, false);
    army.units.Clear();
    army.heroes = {army.heroes.First()};
    heroAlone = Try(base, army, battles, true);
}

List<std::string> MissionTrial::All() {
    List<std::string> all;
    Json districts = ReadJson("content/config/districts/game.json");
    for (const Json& district : districts.Items())
        for (const Json& node : district["attackData"].Items()) all.Add(node["id"].Text());
    return all;
}
