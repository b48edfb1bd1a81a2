#pragma once
#include "base/Base.h"

// How hard a mission of the campaign is, tried with what a player has who has just reached its headquarters level: an
// army of content/battles/armies/headquarters-N.json, sent with care, sent without, and its first hero without an army.
struct MissionTrial {
    struct Side {
        int battles = 0, won = 0, stars = 0;
        int wonFrom[4] = {};  // the left, right, upper and lower side of the base's drawing
    };
    std::string id;
    int headquarters = 0;
    Side careful, careless, heroAlone;

    MissionTrial(const std::string& id, int battles);  // Each way so often, from sides that differ.
    static List<std::string> All();                    // The missions in the order of the campaign.
};
