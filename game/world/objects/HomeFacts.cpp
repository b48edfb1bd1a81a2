/*
 * Collects what the building rules need to know about the player's base and a single object, and
 * passes it to the functions in Rules. Those answer with a reason as a text key, which callers
 * compare with the constants in Rules. Explain turns such a reason into words for the player,
 * replacing the general "something is missing" with the headquarters level where that is the
 * cause. Nothing is cached, so each call reads the player's state anew.
 */
#include "game/world/objects/HomeFacts.h"

#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"

using Velmo::Building;

// A building being upgraded still counts as finished; only its first construction makes it not
// count.
static bool IsFinished(const Building& building) {
    auto process = building.builderProcess();
    return !process || !process->IsCreate();
}
Rules::BaseFacts HomeFacts::Base() {
    Rules::BaseFacts facts;
    // Never below 1, even if the player's level is reported as 0.
    facts.headquarters = std::max(1, Player::HeadquarterLevel());
    facts.levelCap = Player::Unlocks()->core_max_level_cap;
    facts.power = Player::Power()->TotalPower;
    facts.freeBuilders = Player::Current()->WorkersAvailable();
    // Counts when it is called, not when the facts are made, so the answer follows the world as it
    // is then.
    facts.standing = [](int id, int level) {
        return Player::PrimaryWorld()->GetBuildingsById(id).CountOf(
            [&](auto* building) { return building->level() >= level && IsFinished(*building); });
    };
    return facts;
}
static bool HasRecoveringHero(const Building& building) {
    // The hero is looked up by the pedestal's hash id; an empty pedestal has none and so nothing
    // to wait for.
    auto hero = building.isHeroAltar() ? Managers::Heroes()->HeroOn(building.hashId()) : nullptr;
    return hero && !hero->HasRecovered();
}
Rules::BuildingFacts HomeFacts::Of(const Building& building) {
    Rules::BuildingFacts facts;
    auto altar = As<const HeroPedestal>(&building);
    facts.level = building.level();
    facts.isBusy = building.builderProcessActive();
    // EnvironmentIsBroken covers only the hideout, so the pedestal's repair is asked for here.
    facts.isBroken = building.EnvironmentIsBroken() || (altar && !altar->IsRepaired());
    facts.heroRecovers = HasRecoveringHero(building);
    return facts;
}

std::string HomeFacts::WhyNoNextLevel(const Building& building) {
    return Rules::WhyNoNextLevel(*building.buildingData->sheetData, Of(building),
                                 Player::Unlocks()->core_max_level_cap);
}
std::string HomeFacts::WhyNotUpgrade(const Building& building) {
    return Rules::WhyNotUpgrade(*building.buildingData->sheetData, Of(building), Base());
}

// How many of a kind stand, and how many the player has won.
static std::pair<int, int> CountOf(const BuildingData& kind) {
    auto player = Player::Current();
    int owned = player->MaximumAvailableBuildings(ToText(kind.id()));
    // If the player's own list allows none of this kind, the standing ones are counted from the
    // definition instead.
    return {owned ? player->MaximumBuiltBuildings(ToText(kind.id())) : kind.CurrentBuildingCount(), owned};
}
std::string HomeFacts::WhyNotBuild(const BuildingData& kind) {
    auto [standing, owned] = CountOf(kind);
    return Rules::WhyNotBuild(*kind.sheetData, standing, owned, Base());
}

std::string HomeFacts::WhyNotClear(const Obstacle& obstacle) {
    // The flag covers the time between request and answer, when no process exists yet; without it
    // a second request could go out.
    return Rules::WhyNotClear(obstacle.removeProcessActive() || obstacle.isWaitingServerAnswer,
                              Player::Current()->WorkersAvailable());
}

std::string HomeFacts::Explain(const std::string& why, const Building& building) {
    int headquarters = building.upgradeMainBaseRequired();
    // With level 5 required, a player at 4 reads the warning naming 5; at 5 the cause lies
    // elsewhere and the plain reason is shown.
    if (why != Rules::SomethingMissing || Player::HeadquarterLevel() >= headquarters) return Words(why);
    return Words("warning_hqNeeded", Database::Buildings()->mainBaseData()->Name(), headquarters);
}
std::string HomeFacts::Explain(const std::string& why, const BuildingData& kind) {
    int standing = CountOf(kind).first;
    // If 3 stand and the current headquarters allows 3, the player reads which level allows more;
    // with 2 standing the plain reason stays.
    if (why != Rules::SomethingMissing || standing < kind.GetAvailableCount(Player::HeadquarterLevel()))
        return Words(why);
    return Words("w_buildError2", kind.GetMainBaseLevelAtLargerAvaiable(standing));
}
