/*
 * Supplies fuzzers with a sound battle and with damaged variants of it. FuzzReplay plays a small
 * fixed battle to its end and returns the replay; FuzzDocument takes such a text and the fuzzer's
 * bytes and gives back a document that still parses, so that the code behind the parser is
 * reached. Both depend on nothing random from outside, so an input can be tried again.
 */
#pragma once
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/CombatHost.h"

// A short real battle as a saved replay: what the fuzzers of replays and reports start from.
inline std::string FuzzReplay() {
    CombatConfiguration::Load("content/config");
    const char* village = R"({"user":{"id":"1","vipLevel":2},"buildings":[
        {"id":5000,"uniqueId":"a","level":1,"position":1000},{"id":5300,"uniqueId":"b","level":2,"position":1010},
        {"id":5113,"uniqueId":"c","level":2,"position":1190,"units":[{"id":9002,"level":1,"amount":3}]},
        {"id":5600,"uniqueId":"d","level":2,"position":820},{"id":5305,"uniqueId":"e","level":2,"position":906},
        {"id":5200,"uniqueId":"f","level":1,"position":1320,"capacity":900},{"id":5404,"level":1,"position":700}],
        "capos":[{"id":8002,"level":1,"altar":"d"}]})";
    auto army = New<CSimulationScenario::AttackerState>();
    army->units = {{9000, 3, 5, false}, {7007, 3, 1, false}, {7006, 3, 1, true}};
    auto hero = New<HeroInstanceInfo>();
    hero->id = 8001;
    hero->level = 3;
    army->heroes.Add(hero);
    WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
    // Keeps the battle short, since a fuzzer repeats it for input after input.
    settings.combatTime = 20;
    CombatInstance combat(New<CSimulationScenario>(village, settings, army));
    combat.Logic->ResetField();
    AutoPlayer player(*combat.Logic, 1);
    // The player acts once before the first step too, and for a last time before the step that
    // ends the battle.
    do player.Play();
    while (combat.Logic->RunNextStep());
    return combat.Scenario->GetReplayJSON(combat.Logic->Step());
}

// Most changes of its letters break a document, and then little of it is tried. Such an input changes values of the
// sound one instead: numbers that no base has, texts and lists in the wrong place.
inline std::string FuzzDocument(const std::string& sound, const uint8_t* data, size_t size) {
    std::string text(reinterpret_cast<const char*>(data), size);
    // Bytes that are a document already are used unchanged, so a hand-made or saved input reaches
    // the code as it is.
    if (Json::TryParse(text).Present()) return text;
    static const char* const values[] = {
        "-1",   "0",    "1",    "2",     "7010",       "5316",        "46",
        "2115", "2116", "5309", "99999", "2147483647", "-2147483648", "1e30",
        "0.5",  "null", "true", "\"x\"", "[]",         "{}",          "\"5 UseAbility 0 1 1\""};
    // Seeded by the bytes themselves: the same input leads to the same changes.
    Random random(std::hash<std::string>()(text));
    Json root = Json::Parse(sound);
    // The upper bound is exclusive, so one to five values change.
    for (int changes = random.Range(1, 6); changes > 0; --changes) {
        Json json = root;
        // Walks down from the root by random children. It stops at a child with nothing in it, or
        // at any other with a chance of one in twenty, and replaces that child. `json` refers into
        // `root`, so the change arrives there.
        while (!json.Empty()) {
            int place = random.Range(0, json.Count());
            Json child = json.IsList() ? json[place] : json.Members()[static_cast<size_t>(place)].value;
            if (!child.Empty() && !random.Chance(0.05f)) {
                json = child;
                continue;
            }
            // One time in ten the container is put into itself, which nests the document deeper.
            // It has to be a copy, or the document would contain itself without end.
            Json value = random.Chance(0.1f) ? json.Copy() : Json::Parse(values[random.Range(0, std::ssize(values))]);
            if (json.IsList())
                random.Chance(0.3f) ? json.Add(value) : json.SetAt(place, value);
            else
                json.Set(json.Members()[static_cast<size_t>(place)].key, value);
            break;
        }
    }
    return root.Write();
}
