/*
 * Fights the battles listed in recorded.json again and compares or rewrites the hashes of their
 * ends. Check and Record both rely on Fight, which runs a RandomBattle or lets an AutoPlayer play
 * an army against a base. The list is read once, by the constructor, which throws when the file
 * can't be read.
 */
#include "game/combat/sim/headless/RecordedBattles.h"

#include <fstream>

#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/RandomBattle.h"

static Json ReadJson(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw Error(path + ": can't be read");
    return Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}), path);
}

RecordedBattles::RecordedBattles(const std::string& folder)
    : folder(folder), list(ReadJson(folder + "/recorded.json")) {}

Shared<CSimulationScenario> RecordedBattles::Scenario(const std::string& base, const std::string& army) const {
    Json village = ReadJson(folder + "/bases/" + base + ".json");
    auto state = FromJson<CSimulationScenario::AttackerState>(ReadJson(folder + "/armies/" + army + ".json"));
    return New<CSimulationScenario>(village.Write(), WorldSettingsData::DefaultMultiplayer(),
                                    New<CSimulationScenario::AttackerState>(std::move(state)));
}

std::string RecordedBattles::Fight(const Json& battle) const {
    // The seed alone decides a random battle; with a base and an army it drives the player.
    uint64_t seed = static_cast<uint64_t>(battle["seed"].Long());
    if (!battle.Has("base")) {
        RandomBattle random(seed);
        random.Run();
        return random.hash;
    }
    CombatInstance combat(Scenario(battle["base"].Text(), battle["army"].Text()));
    combat.Logic->ResetField();
    AutoPlayer player(*combat.Logic, seed);
    // The player acts before the first step and again after each step that returns true.
    do player.Play();
    while (combat.Logic->RunNextStep());
    return combat.Results->GetCombatHash();
}

List<std::string> RecordedBattles::Check() const {
    List<std::string> differences;
    for (const Json& battle : list.Items())
        if (std::string hash = Fight(battle); hash != battle["hash"].Text())
            differences.Add(battle.Write() + " ends as " + hash);
    return differences;
}

void RecordedBattles::Record() {
    std::string text;
    for (const Json& battle : list.Items()) {
        Json(battle).Set("hash", Fight(battle));
        text += (text.empty() ? "[\n  " : ",\n  ") + battle.Write();
    }
    // Opening empties the old file, so it waits until all battles are fought: an error in Fight
    // leaves the old record whole.
    std::ofstream file(folder + "/recorded.json");
    // Without the flush a failed write could stay in the buffer and go unnoticed by the check.
    if (!(file << text << "\n]\n" << std::flush)) throw Error(folder + "/recorded.json: can't be written");
}
