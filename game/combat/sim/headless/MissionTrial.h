#pragma once
#include "game/combat/sim/field/CSimulationScenario.h"
#include "game/combat/sim/headless/AutoPlayer.h"

// How hard a mission of the campaign is, tried with what players have when they come to it
// (content/battles/armies/missions.json). Nobody comes with just that: who plays with care is tried with a tenth fewer
// soldiers, too, and who doesn't with a tenth more. With care means to look for the best side first, and whether the
// army should stay together there. Two don't: one sends everybody at once from anywhere, the other one by one. And
// there is a hero who goes alone.
struct MissionTrial {
    struct Side {
        int battles = 0, won = 0, stars = 0, destruction = 0;
        int wonFrom[4] = {};  // the left, right, upper and lower side of the base's drawing
    };
    std::string id;
    int headquarters = 0;
    AutoPlayer::Plan plan;
    Side careful, atOnce, oneByOne, heroAlone;

    // Each way so often.
    MissionTrial(const std::string& id, int battles, const std::string& folder = "content/config");
    // What somebody sees who looks at a base before he attacks it, found by trying each way so often and the
    // best again.
    static AutoPlayer::Plan FindPlan(const std::string& base, const CSimulationScenario::AttackerState& army,
                                     int battles);
    static List<std::string> All();  // The missions in the order of the campaign.
};
