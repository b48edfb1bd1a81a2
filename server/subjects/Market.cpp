#include "server/core/Purse.h"
#include "server/core/Subject.h"

// The market has no goods yet; these are what the client waits for at its start.
static Subject market("market", [](Subject& on) {
    on.Request("GetMarketMyItems", [](Request&) { return Json::Object("results", Json::List()); });
    on.Request("GetMarketMyListedItems", [](Request& request) {
        return Json::Object("limit", request["limit"].Int(), "offset", request["offset"].Int(), "total", 0, "results",
                            Json::List());
    });
    on.Request("GetCostumeByUserId", [](Request& request) {
        std::string user = request.Text("userId");
        return Json::Object("data",
                            Json::Object("userId", user.empty() ? request.player.id : user, "items", Json::List()));
    });
    on.Request("GetBattleRubyMeta", [](Request& request) {
        int64_t day = 86'400'000, now = request.player.Now();
        return Json::Object("amount", Purse::Amount(request.player, ResourceType::MarketRuby), "dailyLimit", 0,
                            "resetIn", day - now % day, "showPopup", false);
    });
});
