/*
 * Finds the first obstacle to a unit's research from plain facts and maps obstacles to text keys.
 * The order of the checks decides which reason a player sees when several hold.
 */
#include "game/rules/Research.h"

ResearchObstacle Rules::WhyNotResearch(const ResearchFacts& facts) {
    using enum ResearchObstacle;
    if (!facts.isOwned) return NotOwned;
    bool isLow = facts.laboratory < facts.needed;
    // A laboratory that is too low but can't rise for now makes this the last level, rather than
    // asking for an upgrade nobody can do.
    if (facts.level >= facts.levels || (isLow && facts.isHighest)) return LastLevel;
    if (facts.anotherRuns) return AnotherRuns;
    if (facts.isHero && !facts.hasAltar) return NoBuilding;
    if (facts.isBusy) return BuildingBusy;
    // Without a laboratory the level is 0, so this must come before the comparison with the needed
    // level.
    return facts.laboratory < 1 ? NoBuilding : isLow ? BuildingTooLow : None;
}

// Obstacles without a case of their own, such as NotOwned and NoBuilding, share the default key.
const char* Rules::KeyOf(ResearchObstacle obstacle) {
    switch (obstacle) {
        case ResearchObstacle::None:
            return "";
        case ResearchObstacle::LastLevel:
            return "warning_upgrade1";
        case ResearchObstacle::AnotherRuns:
            return "warning_upgrade2";
        case ResearchObstacle::BuildingBusy:
            return "warning_notAvailable";
        case ResearchObstacle::Tokens:
        case ResearchObstacle::Gold:
        case ResearchObstacle::Oil:
            return "NOT_ENOUGH_RESOURCES";
        default:
            return "REQUIREMENT_MISSING";
    }
}
