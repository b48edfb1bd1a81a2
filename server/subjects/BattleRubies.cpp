/*
 * Grants market rubies for the stars won in multiplayer battles, up to a daily limit, once the
 * headquarters is high enough for the market. The Settle step starts a fresh state when the day
 * changes, and the deed handler and the requests work on that state.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

// Rubies for the market: battles against other players bring some, up to a limit each day.

struct BattleRubyState {
    // The number of the day and not a time: milliseconds divided by the length of a day.
    int64_t today = 0;
    int won = 0;
    bool toldLimit = false;
};
FIELDS(BattleRubyState, today, won, toldLimit)

static constexpr int64_t day = 86'400'000;
static constexpr int perStar = 5, dailyLimit = 60;

static bool HasMarket(ServerPlayer& player) {
    Json settings = player.realm.content.Read("settings/game_settings.json");
    return Home::HeadquartersLevel(player) >= settings["ruby_market_unlock_level"].Int();
}

static Subject battleRubies("battleRubies", [](Subject& on) {
    on.Settle<BattleRubyState>([](ServerPlayer& player) {
        int64_t today = player.Now() / day;
        // Only the day is given, so won and toldLimit fall back to 0 and false.
        if (player.Get<BattleRubyState>().today != today) player.Edit<BattleRubyState>() = {today};
    });
    on.OnDeed([](ServerPlayer& player, const Deed& deed) {
        if (deed.name != "MULTIPLAYER_BATTLE" || !HasMarket(player)) return;
        auto& state = player.Edit<BattleRubyState>();
        // With 52 already won, three stars would bring 15, but only 8 are left; at 60 the result
        // is 0.
        int won = std::min(perStar * deed.about["stars"].Int(), dailyLimit - state.won);
        state.won += won;
        Purse::Grant(player, ResourceType::MarketRuby, won);
    });
    on.Request("GetBattleRubyMeta", [](Request& request) {
        auto& state = request.player.Get<BattleRubyState>();
        return Json::Object("amount", state.won, "dailyLimit", HasMarket(request.player) ? dailyLimit : 0, "resetIn",
                            day - request.player.Now() % day, "showPopup", state.won > 0 && !state.toldLimit);
    });
    on.Silent("MarkBattleRubyPopupSeen",
              [](Request& request) { request.player.Edit<BattleRubyState>().toldLimit = true; });
});
