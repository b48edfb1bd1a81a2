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
    settings.combatTime = 20;
    CombatInstance combat(New<CSimulationScenario>(village, settings, army));
    combat.Logic->ResetField();
    AutoPlayer player(*combat.Logic, 1);
    do player.Play();
    while (combat.Logic->RunNextStep());
    return combat.Scenario->GetReplayJSON(combat.Logic->Step());
}
