/*
 * Counts a player's progress towards the achievements defined in a content file and hands out
 * their rewards. Begin gives a new state the progress that the headquarters and heroes already
 * earn, Count moves it on with later deeds and pushes the change, and Claim pays out once the goal
 * is reached. They share the player's AchievementState, which is keyed by the ids in that file.
 */
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/subjects/Goals.h"
#include "server/subjects/Heroes.h"

struct AchievementState {
    Map<std::string, int> progress;
    List<std::string> claimed;
};
FIELDS(AchievementState, progress, claimed)

static constexpr const char* file = "achievements/achievements.json";

static Json Told(const std::string& id, int progress, bool claimed) {
    return Json::Object("id", id, "progress", progress, "claimed", claimed);
}

static void Count(ServerPlayer& player, const Deed& deed) {
    Json all = player.realm.content.Read(file)["achievements"];
    for (auto& definition : all.Items()) {
        std::string id = definition["id"].Text();
        int before = player.Get<AchievementState>().progress.Get(id, 0);
        int after = Goals::After(deed, definition, before, definition["goal"].Int());
        // Deeds that don't move this achievement leave the state unedited and push nothing.
        if (after == before) continue;
        player.Edit<AchievementState>().progress.Set(id, after);
        player.Push("AchievementUpdated", Told(id, after, false));
    }
}

// What stands already counts.
static void Begin(ServerPlayer& player, AchievementState& state) {
    Json all = player.realm.content.Read(file)["achievements"];
    // What the player owns is put as two deeds, so Goals::After applies the same conditions here
    // as in Count, starting from 0.
    Deed headquarters{"UPGRADE_BUILDING", 1,
                      Json::Object("id", Rules::Headquarters, "level", Home::HeadquartersLevel(player))};
    Deed heroes{"FIND_HERO", player.Get<HeroState>().list.Count(), {}};
    for (auto& definition : all.Items())
        for (auto& deed : {headquarters, heroes})
            if (int done = Goals::After(deed, definition, 0, definition["goal"].Int()))
                state.progress.Set(definition["id"].Text(), done);
}

static void Claim(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("id");
    Json definition = request.realm.content.Row(file, "achievements", id);
    auto& state = player.Edit<AchievementState>();
    if (definition.IsNone()) throw Refusal("NOT_FOUND");
    if (state.claimed.Contains(id)) throw Refusal("ALREADY_DONE");
    if (state.progress.Get(id, 0) < definition["goal"].Int()) throw Refusal("REQUIREMENT_MISSING");
    // The id goes on the list along with the reward, so a second claim ends in ALREADY_DONE.
    state.claimed.Add(id);
    Purse::GrantItem(player, definition["reward"]["itemId"].Text(), definition["reward"]["amount"].Int());
}

static Subject achievements("achievements", [](Subject& on) {
    on.First<AchievementState>(Begin);
    on.OnDeed(Count);
    on.Request("ClaimAchievementReward", Claim);
    on.Request("GetAchievements", [](Request& request) {
        auto& state = request.player.Get<AchievementState>();
        Json list = Json::List();
        // An achievement without stored progress isn't in the answer.
        for (auto& [id, progress] : state.progress) list.Add(Told(id, progress, state.claimed.Contains(id)));
        return Json::Object("achievements", list);
    });
});
