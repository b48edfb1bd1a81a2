#pragma once
#include "server/core/Subject.h"

struct Holding {  // all that a player has of one kind
    std::string id, collection;
    int quantity = 0;
    int listed = 0;  // of them offered for sale
    int64_t createdAt = 0, updatedAt = 0;

    int Available() const { return quantity - listed; }
};
struct MarketState {
    List<Holding> holdings;
    List<std::string> worn;  // holdings of skins
};

struct Market {
    static constexpr const char* kindsFile = "ruby_market/collections.json";
    static constexpr const char* workshop = "workshop";  // as the seller, and in the ids of its offers

    static std::string Wallet(const std::string& player);   // the address that their items are held by
    static ServerPlayer& Owner(Request& request);           // that a request asks about
    static Json Skins(ServerPlayer& player);                // what they have on, for whoever sees or fights them
    static Json Kind(Realm& realm, const std::string& id);  // as the content has it; refuses an unknown one
    static Json ToClient(Realm& realm, const std::string& collection);

    // ---- What happened, for lists and graphs
    // `event` as the client calls it: "BUY", "LISTING", "CANCEL_LISTING", "EXPIRED_LISTING", "SPEND".
    static void Tell(Realm& realm, const char* event, const std::string& collection, const std::string& giver,
                     const std::string& taker, int64_t price = 0, int64_t time = 0);  // 0: now
    static void Count(Realm& realm, const std::string& collection, int items, int owners);
    static void AddFigures(Realm& realm, Json& kind);  // how many there are, who has them, what they cost lately
};

// One page of a list. Its offset is 0 or the place of the last row that the client has.
template <class T, class Write>
Json Page(const Request& request, const List<T>& all, Write write) {
    int offset = Clamp(request["offset"].Int(), 0, all.Count()), limit = Clamp(request["limit"].Int(20), 1, 200);
    Json results = Json::List();
    for (int i = offset ? offset + 1 : 0; i < all.Count() && results.Count() < limit; i++) results.Add(write(all[i]));
    return Json::Object("limit", limit, "offset", offset, "total", all.Count(), "results", results);
}
