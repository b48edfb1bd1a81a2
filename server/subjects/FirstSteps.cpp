/*
 * Leads a new player through the tutorial by first taking away what it gives. Begin does this and
 * marks the steps as running, TutorialReward pays once, and End pays whoever has not been paid and
 * then stops the steps. A player for whom Begin never ran counts as rewarded and finished.
 */
#include "server/subjects/FirstSteps.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Session.h"

// What is still to come.
struct FirstStepsState {
    bool running = false;
    bool rewarded = true;
};
FIELDS(FirstStepsState, running, rewarded)

static constexpr int Turret = 5300, Reward = 1500;

void FirstSteps::Begin(ServerPlayer& player) {
    player.Edit<FirstStepsState>() = {.running = true, .rewarded = false};
    player.Edit<SessionState>().variables.Remove("last_completed_step");
    player.Edit<ArmyState>().army.units.Clear();
    auto& buildings = player.Edit<HomeState>().buildings;
    buildings.RemoveAll([](auto& building) { return building.id == Turret; });
    for (auto& building : buildings) {
        // Smaller amounts stay as they are, so nothing falls below zero. GiveReward pays 1500 of
        // each resource later.
        if (building.capacity >= Reward) building.capacity -= Reward;
        // A `since` of zero stays zero; any other moves back by 7,200,000 milliseconds, two hours.
        if (building.since) building.since -= 2 * 3'600'000;  // there is something to collect
    }
}

static void GiveReward(ServerPlayer& player) {
    player.Edit<FirstStepsState>().rewarded = true;
    Purse::Grant(player, ResourceType::Cash, Reward);
    Purse::Grant(player, ResourceType::Flowers, Reward);
}
bool FirstSteps::AreRunning(ServerPlayer& player) { return player.Get<FirstStepsState>().running; }
void FirstSteps::End(ServerPlayer& player) {
    // Makes a second call harmless, and also one for a player who never began.
    if (!AreRunning(player)) return;
    if (!player.Get<FirstStepsState>().rewarded) GiveReward(player);
    player.Edit<FirstStepsState>().running = false;
}

static Subject firstSteps("first steps", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {  // the film belongs to them
        // `config` shares its content with `home`, so the change reaches the answer.
        Json config = home["config"];
        config.Set("disableVideo", !FirstSteps::AreRunning(player));
    });
    on.Request("TutorialReward", [](Request& request) {
        if (request.player.Get<FirstStepsState>().rewarded) throw Refusal("ALREADY_DONE");
        GiveReward(request.player);
    });
    on.Request("TutorialFinished", [](Request& request) { FirstSteps::End(request.player); });
});
