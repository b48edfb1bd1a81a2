#pragma once
#include "game/Game.h"
#include "game/rules/Upgrades.h"

class BuildingData;
class Obstacle;
namespace Velmo {
class Building;
}

// What the rules of building want to know of the player's base, and what they answer.
struct HomeFacts {
    static Rules::BaseFacts Base();
    static Rules::BuildingFacts Of(const Velmo::Building& building);
    static std::string WhyNoNextLevel(const Velmo::Building& building);
    static std::string WhyNotUpgrade(const Velmo::Building& building);
    static std::string WhyNotBuild(const BuildingData& kind);
    static std::string WhyNotClear(const Obstacle& obstacle);
    // To the player.
    static std::string Explain(const std::string& why, const Velmo::Building& building);
    static std::string Explain(const std::string& why, const BuildingData& kind);
};
