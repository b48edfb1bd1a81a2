#include "server/core/Purse.h"
#include "server/core/Subject.h"

// A reward for each day on which the player comes. After the last one it begins anew.

struct LoginRewardState {
    int days = 0;            // claimed in this round
    int64_t claimedOn = -1;  // the day, since 1970
};
FIELDS(LoginRewardState, days, claimedOn)

static constexpr int64_t day = 86'400'000;
static constexpr const char* calendar = "daily_rewards.json";

static Json Rewards(ServerPlayer& player) {
    return player.realm.content.Read(std::string("vip_system/") + calendar)["items"];
}
static bool CanClaim(ServerPlayer& player) { return player.Get<LoginRewardState>().claimedOn < player.Now() / day; }
// How many days of the round are over. Today isn't, claimed or not.
static int DaysBefore(ServerPlayer& player) {
    int days = player.Get<LoginRewardState>().days;
    if (!CanClaim(player)) return days - 1;
    return days < Rewards(player).Count() ? days : 0;
}

static Json Claim(Request& request) {
    ServerPlayer& player = request.player;
    if (!CanClaim(player)) throw Refusal("ALREADY_DONE");
    int before = DaysBefore(player);
    Json reward = Rewards(player)[before];
    player.Edit<LoginRewardState>() = {before + 1, player.Now() / day};
    return Json::Object("item", Purse::GrantItem(player, reward["itemId"].Text(), reward["amount"].Int()));
}

static Subject loginRewards("login rewards", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        bool canClaim = CanClaim(player);
        home["player"].Set("dailyReward",
                           Json::Object("configFile", calendar, "streakDays", DaysBefore(player), "canClaim", canClaim,
                                        "refreshesIn", canClaim ? 0 : day - player.Now() % day));
    });
    on.Request("ClaimDailyReward", Claim);
});
