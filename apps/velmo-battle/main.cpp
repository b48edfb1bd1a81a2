/*
 * Runs battles from the command line. Words splits the arguments into names and options, the first
 * name picks a function from the table in main, and this function loads or builds a battle and
 * prints how it ends. Run and Defend both prepare a scenario and hand it to Finish, which plays it
 * and calls Report. Errors are thrown up to main and end with code 2, while code 1 tells that a
 * battle or a comparison did not come out as it should.
 */
#include <charconv>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <random>

#include "apps/velmo-battle/BattleView.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/CombatHost.h"
#include "game/combat/sim/headless/MissionTrial.h"
#include "game/combat/sim/headless/RandomBattle.h"
#include "game/combat/sim/headless/RecordedBattles.h"

static const char help[] =
    R"(Fights battles without a screen.

velmo-battle run BASE ARMY         an army attacks a base and plays by itself
    --seed N                       how it plays; every number gives another attack
    --actions FILE                 plays these action lines instead
    --save FILE                    keeps the battle as a replay
velmo-battle defend BASE MISSION   a defence mission's waves attack a base
velmo-battle replay FILE           plays a saved battle and tells whether it ends as it did
velmo-battle check FILE            checks a saved battle, or a request to check one, as the server does
velmo-battle random                fights battles that nobody would think of, each twice
    --count N --seed N             how many, and the first one's number
velmo-battle missions [ID …]       tells how hard the campaign is: with an army, without care, with a hero alone
    --count N                      how often each way
velmo-battle recorded              fights the recorded battles and compares how they end
    --write                        records them anew
For all:
    --json                         answers in JSON
    --log                          tells what happens
    --map SECONDS                  draws the field again and again
    --config FOLDER                the game's configuration (content/config)

BASE is a village, ARMY has "units" and "heroes"; content/battles/ holds some of both.
)";

// What the person typed. Anything wrong with it ends the program with code 2.
struct Words {
    // names[0] is the command itself, so the arguments of a command start at 1.
    List<std::string> names;
    Map<std::string, std::string> options;

    Words(int count, char** words) {
        // A flag stands alone; an option with a value takes the next word whatever it is, even one
        // that starts with --.
        static const Set<std::string> flags{"json", "log", "write", "help"};
        static const Set<std::string> valued{"seed", "actions", "save", "count", "map", "config"};
        for (int i = 1; i < count; ++i) {
            std::string word = words[i];
            if (!StartsWith(word, "--")) {
                names.Add(word);
                continue;
            }
            std::string option = word.substr(2);
            if (flags.Contains(option)) {
                options.Set(option, "");
            } else if (!valued.Contains(option)) {
                throw Error("unknown option " + word);
            } else if (i + 1 == count) {
                throw Error(word + " needs a value");
            } else {
                options.Set(option, words[++i]);
            }
        }
    }

    bool Has(const std::string& option) const { return options.Contains(option); }
    std::string Text(const std::string& option, const std::string& fallback = "") const {
        return options.Get(option, fallback);
    }
    uint64_t Number(const std::string& option, uint64_t fallback) const {
        if (!Has(option)) return fallback;
        std::string text = Text(option);
        uint64_t value = 0;
        // from_chars takes no sign here and stops at the first character that is no digit, so "-1"
        // fails at once and "12x" because the end isn't reached. A number beyond 64 bits is
        // refused, too.
        auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
        if (error != std::errc() || end != text.data() + text.size())
            throw Error("--" + option + " needs a whole number, not \"" + text + "\"");
        return value;
    }
    // Checks for a missing argument, so commands can ask for theirs without counting first. The
    // reference holds while Words lives.
    const std::string& File(int index, const char* what) const {
        if (index >= names.Count()) throw Error(std::string("which ") + what + "? See velmo-battle --help");
        return names[index];
    }
};

static std::string ReadText(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    // Opening a folder can succeed on some systems, and reading would then give an empty text, so
    // folders are refused here.
    if (!file || std::filesystem::is_directory(path)) throw Error(path + ": can't be read");
    return std::string(std::istreambuf_iterator<char>(file), {});
}

static void WriteText(const std::string& path, const std::string& text) {
    std::ofstream file(path, std::ios::binary);
    // Flushing inside the test brings out errors that would otherwise come up only when the file
    // is closed, where nobody looks.
    if (!(file << text << std::flush)) throw Error(path + ": can't be written");
}

static void Report(const Words& words, const CombatInstance& combat) {
    const CSimulationResults& results = *combat.Results;
    // 50 steps make a second, so 9000 steps are 180 s; a step below 0 counts as 0.
    double seconds = std::max(0, combat.Logic->Step()) / 50.0;
    if (words.Has("json")) {
        Json json =
            Json::Object("stars", results.Stars(), "destruction", results.totalDamage, "cash", results.cashStolen,
                         "flowers", results.flowersStolen, "seconds", seconds, "hash", results.GetCombatHash());
        std::printf("%s\n", json.Write().c_str());
        return;
    }
    std::printf("stars        %d\n", results.Stars());
    std::printf("destruction  %d %%\n", results.totalDamage);
    std::printf("loot         %lld cash, %lld flowers\n", static_cast<long long>(results.cashStolen),
                static_cast<long long>(results.flowersStolen));
    std::printf("duration     %.2f s\n", seconds);
    std::printf("hash         %s\n", results.GetCombatHash().c_str());
}

// "outpost" is a file of content/battles/.
static Json ReadDocument(std::string path, const char* list, const char* kind) {
    // A path that exists wins over the short name. If neither exists, path stays as typed, so the
    // error names what the person wrote. "units" is looked up among the armies, any other list
    // among the bases.
    std::string known = Format("content/battles/{0}/{1}.json", std::string(list) == "units" ? "armies" : "bases", path);
    if (!std::filesystem::exists(path) && std::filesystem::exists(known)) path = known;
    Json json = Json::Parse(ReadText(path), path);
    if (!json[list].IsList()) throw Error(path + ": is no " + kind + ", it has no \"" + list + "\"");
    return json;
}

static int Finish(const Words& words, CombatInstance& combat, bool isPlayed) {
    CSimulationLogic& logic = *combat.Logic;
    // If main has made a view, it is subscribed by now and so sees the objects of the new field
    // arrive.
    logic.ResetField();
    std::optional<AutoPlayer> player;
    if (isPlayed) player.emplace(logic, words.Number("seed", 1));
    // The player acts before a step is run, so he can already act before the first one. Scripted
    // actions and waves come without a player, and the loop then only runs the steps.
    do
        if (player) player->Play();
    while (logic.RunNextStep());
    if (words.Has("save")) WriteText(words.Text("save"), combat.Scenario->GetReplayJSON(logic.Step()));
    Report(words, combat);
    return 0;
}

static int Run(const Words& words) {
    Json base = ReadDocument(words.File(1, "base"), "buildings", "base");
    Json army = ReadDocument(words.File(2, "army"), "units", "army");
    auto state = New<CSimulationScenario::AttackerState>(FromJson<CSimulationScenario::AttackerState>(army));
    auto scenario = New<CSimulationScenario>(base.Write(), WorldSettingsData::DefaultMultiplayer(), state);
    if (words.Has("actions")) scenario->SetActions(Split(ReadText(words.Text("actions")), '\n', true));
    CombatInstance combat(scenario);
    return Finish(words, combat, !words.Has("actions"));
}

static int Defend(const Words& words) {
    Json base = ReadDocument(words.File(1, "base"), "buildings", "base");
    Json mission = ReadDocument(words.File(2, "mission"), "waves", "defence mission");
    auto defense = New<DefenseDeployStructure>(FromJson<DefenseDeployStructure>(mission));
    // The normal settings, changed to a defence: the mission sets the time limit, and the
    // attacker's units are the characters that GetCharacterList takes from it.
    WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
    settings.isDefense = true;
    settings.combatType = CombatType::Mission;
    settings.winCondition = CombatWinCondition::HeadquartersRush;
    settings.combatTime = defense->timeLimit;
    auto state = New<CSimulationScenario::AttackerState>();
    state->units = defense->GetCharacterList();
    auto scenario = New<CSimulationScenario>(base.Write(), settings, state);
    scenario->SetDefense(defense);
    CombatInstance combat(scenario);
    return Finish(words, combat, false);
}

static int Replay(const Words& words) {
    const std::string& path = words.File(1, "replay");
    Json replay = Json::Parse(ReadText(path), path);
    if (!replay["village"].IsObject()) throw Error(path + ": is no replay, it has no \"village\"");
    auto combat = CombatHost::RunReplay(replay.Write());
    Report(words, *combat);
    // On stderr, so the report on stdout stays readable for a program that asked for JSON. The
    // exit code tells the same.
    if (!combat->replayFine) std::fprintf(stderr, "It ends otherwise than the battle did.\n");
    return combat->replayFine ? 0 : 1;
}

static int Check(const Words& words) {
    const std::string& path = words.File(1, "battle");
    std::string request = ReadText(path), packet;
    // A saved battle is known by its "village" and is wrapped into a request under "reply";
    // anything else is taken for a finished request and goes on as it is.
    if (Json json = Json::Parse(request, path); json.Has("village"))
        request = CombatHost::CreateServerTestRequest(Json::Object("reply", json).Write());
    bool isHonest = CombatHost::ServerProcessFullBattle(request, packet);
    if (words.Has("json")) {
        std::printf("%s\n", packet.c_str());
        return isHonest ? 0 : 1;
    }
    Json answer = Json::Parse(packet);
    // A request that couldn't be checked is an error, code 2, and so differs from a battle that
    // was checked and isn't as reported, code 1.
    if (!answer["success"].Bool()) throw Error(path + ": " + answer["comment"].Text());
    std::printf("%s: %d stars, %d %%\n", isHonest ? "as reported" : "not as reported", answer["stars"].Int(),
                answer["percent"].Int());
    return isHonest ? 0 : 1;
}

static int RunRandom(const Words& words) {
    uint64_t count = words.Number("count", 100), first = words.Number("seed", std::random_device()());
    // Printed and flushed before the first battle, so the seed is known even if the program dies
    // on the way. Battle 41 of a run from seed 40 comes again with --seed 41 --count 1.
    std::printf("%llu battles from seed %llu\n", static_cast<unsigned long long>(count),
                static_cast<unsigned long long>(first));
    std::fflush(stdout);
    for (uint64_t i = 0; i < count; ++i) {
        RandomBattle battle(first + i);
        // Caught here and not in main, to tell the number of the battle with it.
        try {
            battle.Run();
        } catch (const Error& error) {
            std::fprintf(stderr, "battle %llu: %s\n", static_cast<unsigned long long>(first + i), error.what());
            return 1;
        }
    }
    std::printf("all of them end the same way twice\n");
    return 0;
}

static int Missions(const Words& words) {
    int battles = static_cast<int>(words.Number("count", 16));
    std::string folder = words.Text("config", "content/config");
    List<std::string> ids = words.names;
    ids.RemoveAt(0);
    if (!words.Has("json"))
        std::printf(
            "battles won, and stars on average; in brackets from where: left, right, above, below\n"
            "mission  headquarters  with care               all at once             one by one              hero "
            "alone\n");
    for (const std::string& id : ids.Empty() ? MissionTrial::All() : ids) {
        MissionTrial trial(id, battles, folder);
        if (words.Has("json")) {
            Json json = Json::Object("id", id, "careful", trial.careful.won, "atOnce", trial.atOnce.won, "oneByOne",
                                     trial.oneByOne.won, "heroAlone", trial.heroAlone.won, "side", trial.plan.side);
            std::printf("%s\n", json.Write().c_str());
            continue;
        }
        std::printf("%7s  %12d", id.c_str(), trial.headquarters);
        // Average stars: 24 in 16 battles give 1.5. The numbers in brackets are the wins by side,
        // in the order of the heading.
        for (auto& side : {trial.careful, trial.atOnce, trial.oneByOne, trial.heroAlone}) {
            std::printf("  %2d/%-2d  %.1f  (", side.won, side.battles, static_cast<double>(side.stars) / side.battles);
            for (int won : side.wonFrom) std::printf("%2d ", won);
            std::printf(")");
        }
        std::printf("\n");
        std::fflush(stdout);
    }
    return 0;
}

// With --write the results are recorded and nothing is compared; otherwise a single difference
// already gives code 1.
static int Recorded(const Words& words) {
    RecordedBattles battles("content/battles");
    if (words.Has("write")) {
        battles.Record();
        return 0;
    }
    List<std::string> differences = battles.Check();
    for (const std::string& line : differences) std::fprintf(stderr, "%s\n", line.c_str());
    if (differences.Empty()) std::printf("%d battles end as recorded\n", battles.Count());
    return differences.Empty() ? 0 : 1;
}

int main(int count, char** arguments) {
    static const Map<std::string, int (*)(const Words&)> commands{
        {"run", Run},          {"defend", Defend},     {"replay", Replay},    {"check", Check},
        {"random", RunRandom}, {"missions", Missions}, {"recorded", Recorded}};
    Log::SetPrinted(Log::Level(9));  // What goes wrong is thrown; the rest is for developers of the rules.
    try {
        Words words(count, arguments);
        if (words.Has("help") || words.names.Empty()) {
            // Help that was asked for is a result, stdout and code 0; without a command the same
            // text is a complaint, stderr and code 2.
            std::fputs(help, words.Has("help") ? stdout : stderr);
            return words.Has("help") ? 0 : 2;
        }
        // Looked up before the configuration is loaded, so a wrong command is told at once.
        auto command = commands.Find(words.names[0]);
        if (!command) throw Error("unknown command \"" + words.names[0] + "\"; see velmo-battle --help");
        CombatConfiguration::Load(words.Text("config", "content/config"));
        // The view must exist before the command makes its battle and outlive it; it unsubscribes
        // when the block ends, after the command has returned. --map alone prints the log lines as
        // well, and --log alone leaves the interval at 0.
        std::optional<BattleView> view;
        if (words.Has("log") || words.Has("map")) view.emplace(static_cast<int>(words.Number("map", 0)));
        return (*command)(words);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "velmo-battle: %s\n", error.what());
        return 2;
    }
}
