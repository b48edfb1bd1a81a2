/*
 * Sells patterns for the flag on the base and lets players choose among those they own. The choice
 * is kept in FlagState, and the building handler copies it into the data of both flag buildings.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

// The pattern on the base's flag.
struct FlagState {
    std::string pattern = "70076";
};
FIELDS(FlagState, pattern)

static Json PatternOf(Request& request) {
    Json item = Purse::Item(request.realm, request.Text("patternId"));
    // The client may name any item, so this keeps other goods from being bought or put on as a
    // pattern.
    if (item["type"].Text() != "flags") throw Refusal("NOT_FOUND");
    return item;
}

static Subject flags("flags", [](Subject& on) {
    // There is nothing to set up, as FlagState already starts with a pattern.
    on.First<FlagState>([](ServerPlayer&, FlagState&) {});
    for (int flag : {6000, 7014})
        on.Building(flag, [](ServerPlayer& player, BuildingDataJson& building) {
            building.activeFlagPattern = player.Get<FlagState>().pattern;
        });
    on.Request("BuyFlagPattern", [](Request& request) {
        Json item = PatternOf(request);
        std::string id = item["id"].Text();
        if (item["category"].Text() == "special") throw Refusal("NOT_ALLOWED");  // it is won
        if (Purse::Items(request.player, id) > 0) throw Refusal("ALREADY_DONE");
        // Only "rubies" means Gold; any other word, or none, means Cash.
        auto resource = item["resource"].Text() == "rubies" ? ResourceType::Gold : ResourceType::Cash;
        Purse::Take(request.player, resource, item["price"].Int());
        Purse::GrantItem(request.player, id, 1);
        return Json::Object("patternId", item["id"].Int());
    });
    on.Request("ChangeFlagPattern", [](Request& request) {
        std::string id = PatternOf(request)["id"].Text();
        if (Purse::Items(request.player, id) < 1) throw Refusal("NOT_ALLOWED");
        request.player.Edit<FlagState>().pattern = id;
        return Json::Object();
    });
});
