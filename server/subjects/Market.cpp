/*
 * Sells single pieces of a collection for rubies, between players and from the workshop, and lets
 * owners use consumables and wear skins. What a player has is kept in MarketState, one holding per
 * collection, and Receive and Spend change it together with the table `holding`. An offer raises
 * the holding's listed count and writes a row to `listing`; selling, cancelling or expiry has to
 * undo both and tell Land about decorations. The workshop's offers are made up on each call and
 * never stored, so a collection can be bought even when no player sells it.
 */
#include "server/subjects/Market.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Land.h"

// The market of skins, decorations and consumables. Players sell to each other; the workshop sells every kind at its
// own price.
FIELDS(Holding, id, collection, quantity, listed, createdAt, updatedAt)
FIELDS(MarketState, holdings, worn)

// A row of the table `listing`.
struct Listing {
    std::string id, seller, holding, collection;
    int64_t price = 0;  // what the buyer pays
    int64_t earns = 0;  // what the seller gets of it
    int64_t createdAt = 0, days = 0;

    // Zero days means that the offer never ends. With 7 days it ends 604,800,000 ms after
    // createdAt. OffersOf repeats this sum in SQL, so the two have to change together.
    int64_t EndsAt() const { return days > 0 ? createdAt + days * 86'400'000 : INT64_MAX; }
};
static constexpr const char* workshop = Market::workshop;

// Worked out from the name each time and stored nowhere: the same name gives the same 40 hex
// digits. Changing the text that is hashed would change the address of everybody.
std::string Market::Wallet(const std::string& player) { return "0x" + ToHex(Sha1("wallet of " + player)); }

static std::string Date(int64_t time) {
    return DateTime::FromUnixMilliseconds(time).Format("yyyy-MM-dd'T'HH:mm:ss.fff'Z'");
}

// ---- Kinds ---------------------------------------------------------------------------------------------------------

Json Market::Kind(Realm& realm, const std::string& id) {
    Json kind = realm.content.Row(kindsFile, "collections", id);
    if (kind.IsNone()) throw Refusal("NOT_FOUND");
    return kind;
}
static Json Kind(Realm& realm, const std::string& id) { return Market::Kind(realm, id); }
// Decorations are also part of the player's land, which hears what becomes of them.
static void TellLand(ServerPlayer& player, const std::string& collection, void (*tell)(ServerPlayer&, int kind)) {
    // Other categories are skipped. Receive, Offer, TakeBack and Give follow a piece from purchase
    // to offer, return and sale, so a change of quantity or listed for a decoration needs its
    // matching call.
    if (Json kind = Kind(player.realm, collection); kind["category"].Text() == "DECORATION")
        tell(player, kind["numberId"].Int());
}

// ---- Offers --------------------------------------------------------------------------------------------------------

static Listing Offer(const SqlDatabase::Row& row) {
    // Reads columns by number after SELECT *, so the table's columns have to stay in the order of
    // the fields of Listing, as does the INSERT in OfferItem.
    return {row.Text(0), row.Text(1), row.Text(2), row.Text(3), row.Long(4), row.Long(5), row.Long(6), row.Long(7)};
}
static Listing WorkshopOffer(Realm& realm, const std::string& collection) {
    int64_t price = Kind(realm, collection)["craftPrice"].Long();
    // The id is made of the workshop's mark and the collection, which FindOffer takes apart again.
    // Nothing is earned, and zero days keeps the offer from ending.
    return {std::string(workshop) + ":" + collection, workshop, "", collection, price, 0, 0, 0};
}
static Listing FindOffer(Realm& realm, const std::string& id) {
    auto parts = Split(id, ':');
    if (parts.Count() == 2 && parts[0] == workshop) return WorkshopOffer(realm, parts[1]);
    Listing listing = Offer(realm.database.One("SELECT * FROM listing WHERE id = ?", id));
    // A row that isn't there shows as an empty id. One that has ended may still be in the table
    // until OwnOffers clears it, and is refused the same way.
    if (listing.id.empty() || listing.EndsAt() <= realm.clock.Now()) throw Refusal("NOT_FOUND");
    return listing;
}
// The cheapest first; the workshop's is among them.
static List<Listing> OffersOf(Realm& realm, const std::string& collection) {
    // The workshop's offer is in the list even when no player sells, so callers can rely on a
    // first element. At most 200 offers of players join it, the cheapest ones.
    List<Listing> offers{WorkshopOffer(realm, collection)};
    for (auto& row : realm.database.Ask("SELECT * FROM listing WHERE collection = ? AND (days = 0 OR created + days * "
                                        "86400000 > ?) ORDER BY price LIMIT 200",
                                        collection, realm.clock.Now()))
        offers.Add(Offer(row));
    offers.SortBy([](auto& offer) { return offer.price; });
    return offers;
}

// ---- As the client reads them --------------------------------------------------------------------------------------

Json Market::ToClient(Realm& realm, const std::string& collection) {
    // Copied first, so that the fields set below don't end up in the content that everybody reads.
    Json kind = Kind(realm, collection).Copy();
    auto offers = OffersOf(realm, collection);
    // With the workshop at 100 and players at 80 and 120, floorPrice is 80 and listed is 2: the
    // workshop counts for the price but not as a listing. The floor can't rise above craftPrice.
    kind.Set("floorPrice", offers[0].price);
    kind.Set("listed", offers.Count() - 1);
    kind.Set("active", true);
    kind.Set("contractAddress", Wallet(collection));
    kind.Set("updatedAt", Date(realm.clock.Now()));
    AddFigures(realm, kind);
    return kind;
}
static Json ToClient(Realm& realm, const std::string& owner, const Holding& holding) {
    return Json::Object("id", holding.id, "quantity", holding.quantity, "availableQuantity", holding.Available(),
                        "walletAddress", Market::Wallet(owner), "createdAt", Date(holding.createdAt), "updatedAt",
                        Date(holding.updatedAt), "collection", Market::ToClient(realm, holding.collection));
}
static Json ToClient(Realm& realm, const Listing& listing, const char* status = "ACTIVE") {
    // Used as it is when the seller is the workshop or no longer has the holding; it carries the
    // id and the collection, which the answer needs.
    Holding holding{listing.holding, listing.collection};
    std::string name = "Workshop", avatar;
    if (listing.seller != workshop) {
        ServerPlayer& seller = realm.FindPlayer(listing.seller);
        name = seller.Face().name;
        avatar = seller.Face().avatar;
        if (auto known =
                seller.Get<MarketState>().holdings.Find([&](auto& each) { return each.id == listing.holding; }))
            holding = *known;
    }
    return Json::Object("id", listing.id, "gameAccountId", listing.seller, "walletAddress",
                        Market::Wallet(listing.seller), "collectionItemId", listing.holding, "collectionItem",
                        ToClient(realm, listing.seller, holding), "quantity", 1, "price", listing.price, "status",
                        status, "username", name, "avatar", avatar, "duration", listing.days, "durationUnit", "DAY",
                        "createdAt", Date(listing.createdAt), "updatedAt", Date(listing.createdAt));
}
// ---- What a player has ---------------------------------------------------------------------------------------------

static Holding& Find(ServerPlayer& player, const std::string& id) {
    auto holding = player.Edit<MarketState>().holdings.Find([&](auto& each) { return each.id == id; });
    if (!holding) throw Refusal("NOT_FOUND");
    // Each successful lookup marks the holding as changed, so plain reading goes through Get, as
    // in Skin. The reference is good only until the list of holdings changes, as it can in Receive
    // and Spend.
    holding->updatedAt = player.Now();
    return *holding;
}
static Holding& Receive(ServerPlayer& player, const std::string& collection) {
    auto& holdings = player.Edit<MarketState>().holdings;
    auto holding = holdings.Find([&](auto& each) { return each.collection == collection; });
    // Has to come before the next line, which fills holding: a collection new to this player adds
    // one owner, a further piece adds none.
    Market::Count(player.realm, collection, 1, holding ? 0 : 1);
    if (!holding) holding = &holdings.Add({player.realm.NewId("item"), collection, 0, 0, player.Now()});
    holding->quantity++;
    holding->updatedAt = player.Now();
    player.realm.database.Run("INSERT INTO holding VALUES (?, ?, 1) ON CONFLICT DO UPDATE SET items = items + 1",
                              collection, player.id);
    TellLand(player, collection, Land::Receive);
    return *holding;
}
static void Spend(ServerPlayer& player, const std::string& id) {
    Holding& holding = Find(player, id);
    // The last piece takes the holding, its row and one owner with it. The holding leaves the list
    // at the very end, since the lines before still read it through the reference.
    bool isLast = --holding.quantity < 1;
    Market::Count(player.realm, holding.collection, -1, isLast ? -1 : 0);
    player.realm.database.Run(isLast ? "DELETE FROM holding WHERE collection = ? AND owner = ?"
                                     : "UPDATE holding SET items = items - 1 WHERE collection = ? AND owner = ?",
                              holding.collection, player.id);
    if (isLast) player.Edit<MarketState>().holdings.RemoveAll([&](auto& each) { return each.id == id; });
}
static bool IsWorn(ServerPlayer& player, const std::string& holding) {
    return player.Get<MarketState>().worn.Contains(holding);
}

// Nothing ticks: whoever looks at their offers finds the old ones gone.
static List<Listing> OwnOffers(ServerPlayer& player) {
    List<Listing> running;
    for (auto& row : player.realm.database.Ask("SELECT * FROM listing WHERE seller = ? ORDER BY created", player.id)) {
        Listing listing = Offer(row);
        if (listing.EndsAt() > player.Now()) {
            running.Add(listing);
            continue;
        }
        // Until this runs, an ended offer can't be bought any more, yet its piece still counts as
        // listed. The row goes, the count drops and Land gets the piece back before the client is
        // told, so that the pushed item shows the new numbers.
        player.realm.database.Run("DELETE FROM listing WHERE id = ?", listing.id);
        Find(player, listing.holding).listed--;
        TellLand(player, listing.collection, Land::TakeBack);
        Market::Tell(player.realm, "EXPIRED_LISTING", listing.collection, player.id, "", listing.price,
                     listing.EndsAt());
        player.Push("MarketplaceItemListingExpired", Json::Object("item", ToClient(player.realm, listing, "EXPIRED")));
    }
    return running;
}

// ---- Trade ---------------------------------------------------------------------------------------------------------

static Json OfferItem(Request& request) {
    ServerPlayer& player = request.player;
    int64_t price = request.Amount("price", 999'999'999), days = std::max(0, request["duration"].Int());
    if (days != 0 && days != 7 && days != 30) throw Refusal("INVALID_REQUEST");
    Holding& holding = Find(player, request.Text("gameCollectionItemId"));
    // A skin that is worn keeps one piece off the market. If the last one could be sold, Spend
    // would remove the holding while worn still names it, and Skin would refuse each request that
    // lists what the player wears.
    if (holding.Available() < 1 || (holding.Available() == 1 && IsWorn(player, holding.id)))
        throw Refusal("NOT_ALLOWED");
    holding.listed++;
    TellLand(player, holding.collection, Land::Offer);
    // The price in the request is what the seller will get and becomes earns. WithFee turns it
    // into the total, which is what buyers see and pay.
    int64_t total = Rules::WithFee(price, Kind(request.realm, holding.collection)["fee"]["ruby"].Float());
    Listing listing{
        request.realm.NewId("offer"), player.id, holding.id, holding.collection, total, price, player.Now(), days};
    request.realm.database.Run("INSERT INTO listing VALUES (?, ?, ?, ?, ?, ?, ?, ?)", listing.id, listing.seller,
                               listing.holding, listing.collection, total, price, listing.createdAt, days);
    Market::Tell(request.realm, "LISTING", holding.collection, player.id, "", total);
    return Json::Object("listing", ToClient(request.realm, listing));
}

static Json Cancel(Request& request) {
    // FindOffer refuses an offer that has ended, so such a piece comes back through OwnOffers and
    // not twice. The workshop's offers fail the check of the seller.
    Listing listing = FindOffer(request.realm, request.Text("listingId"));
    if (listing.seller != request.player.id) throw Refusal("NOT_ALLOWED");
    request.realm.database.Run("DELETE FROM listing WHERE id = ?", listing.id);
    Find(request.player, listing.holding).listed--;
    TellLand(request.player, listing.collection, Land::TakeBack);
    Market::Tell(request.realm, "CANCEL_LISTING", listing.collection, request.player.id, "", listing.price);
    return ToClient(request.realm, listing, "CANCELLED");
}

static Json Purchase(const Listing& listing, const std::string& buyer) {
    return Json::Object("gamePurchase", Json::Object("id", listing.id, "gameListingId", listing.id, "buyerAccountId",
                                                     buyer, "quantity", 1, "price", listing.price));
}
static void TellSeller(Realm& realm, const Listing& listing, const std::string& buyer) {
    ServerPlayer& seller = realm.FindPlayer(listing.seller);
    // A copy, lowered by hand, because Spend removes the stored holding when its last piece is
    // sold. From quantity 1 and listed 1 the client is sent 0 and 0, while the stored holding is
    // gone.
    Holding holding = Find(seller, listing.holding);
    holding.quantity--;
    holding.listed--;
    Find(seller, listing.holding).listed--;
    Spend(seller, listing.holding);
    TellLand(seller, listing.collection, Land::Give);
    // The seller gets earns; the difference to the price is paid to nobody.
    Purse::Grant(seller, ResourceType::MarketRuby, listing.earns);
    seller.Push("MarketplaceItemSold", Json::Object("item", Purchase(listing, buyer), "ownerCollectionItem",
                                                    ToClient(realm, listing.seller, holding)));
}
static void Buy(Request& request) {
    ServerPlayer& player = request.player;
    Listing listing = FindOffer(request.realm, request.Text("listingId"));
    if (listing.seller == player.id || request.Amount("quantity") != 1) throw Refusal("NOT_ALLOWED");
    Purse::Take(player, ResourceType::MarketRuby, listing.price);
    Purse::Take(player, ResourceType::Gold, Kind(request.realm, listing.collection)["fee"]["sapphire"].Int());
    // For an offer of the workshop this deletes nothing, so it can be bought again and again.
    request.realm.database.Run("DELETE FROM listing WHERE id = ?", listing.id);
    if (listing.seller != workshop) TellSeller(request.realm, listing, player.id);
    Market::Tell(request.realm, "BUY", listing.collection, listing.seller, player.id, listing.price);
    Json item = ToClient(request.realm, player.id, Receive(player, listing.collection));
    // Prices have changed: what the client knows of them is old.
    player.Push("WebCronRunFinished", Json::Object("time", player.Now()));
    player.Push("MarketplacePurchaseUpdate",
                Json::Object("item", Purchase(listing, player.id), "buyerCollectionItem", item));
}

// ---- Consumables ---------------------------------------------------------------------------------------------------

// Kinds as the client numbers them.
enum class Consumable {
    // The numbers run on from here and are compared with item_type of the content file, so a new
    // kind belongs at the end.
    GoldStorage = 1,
    RallyPoint,
    Shield,
    OilStorage,
    Building,
    GoldCollector,
    OilRig,
    RecruitUnits
};

static Json Config(Realm& realm, int id) {
    for (auto& config : realm.content.Read("ruby_market/consumable.json").Items())
        if (config["id"].Int() == id) return config;
    throw Refusal("NOT_ALLOWED");
}
// Further fields of the answer.
static Json Apply(ServerPlayer& player, const Json& config, const std::string& target) {
    using enum Consumable;
    auto kind = Consumable(config["item_type"].Int());
    auto resource = kind == GoldStorage ? ResourceType::Cash : ResourceType::Flowers;
    switch (kind) {
        case GoldStorage:
        case OilStorage:
            // The value is a percentage: where Home::Room gives 2000, a value of 25 grants 500.
            Purse::Grant(player, resource, Home::Room(player, resource) * config["value"].Int() / 100);
            break;
        case RallyPoint:
            Army::FinishTraining(player);
            break;
        case Shield:
            // A shield that still runs is extended rather than replaced. With one hour left and a
            // value of 3600 seconds it lasts two hours from now.
            player.EditFace().shieldUntil =
                std::max(player.Now(), player.Face().shieldUntil) + config["value"].Long() * 1000;
            return Json::Object("shieldExpired", player.Face().shieldUntil);
        case Building:
            if (auto& type = Processes::Find(player, target).type; type != "CREATE" && type != "UPGRADE")
                throw Refusal("NOT_ALLOWED");
            Processes::Finish(player, target);
            return Json::Object("endDate", player.Now());
        default:  // what runs for a time is asked for by Perks::Consumable
            break;
    }
    return Json::Object();
}

static Json Use(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("itemId");
    Json kind = Kind(request.realm, Find(player, id).collection);
    Json config = Config(request.realm, kind["numberId"].Int());
    int level = Home::HeadquartersLevel(player);
    // The category is checked as well because Config goes by number alone, and another category
    // may use the same number.
    if (kind["category"].Text() != "CONSUMABLE" || Find(player, id).Available() < 1) throw Refusal("NOT_ALLOWED");
    if (level < config["min_hq_level"].Int() || level > config["max_hq_level"].Int())
        throw Refusal("REQUIREMENT_MISSING");

    // Settled before the new entry is added, so that the time up to now is counted without its
    // effect.
    Home::SettleProducers(player);
    Army::SettleTraining(player);
    int64_t now = player.Now();
    auto& running = player.Edit<PerkState>().consumables;
    // An entry stays until both its effect and its cooldown are over, and while it stays its kind
    // can't be used again. With an effect of 600 seconds and a cooldown of 3600, the next use is
    // possible after an hour.
    running.RemoveAll([now](auto& each) { return each.cooldownEndAt <= now && each.durationEndAt <= now; });
    if (running.Any([&](auto& each) { return each.kind == config["item_type"].Int(); })) throw Refusal("LIMIT_REACHED");
    ActiveConsumable used{id,
                          config["id"].Int(),
                          now,
                          now + config["use_cooldown"].Long() * 1000,
                          now,
                          now + config["effect_duration"].Long() * 1000,
                          config["item_type"].Int(),
                          config["value"].Float()};
    running.Add(used);
    Market::Tell(request.realm, "SPEND", kind["id"].Text(), player.id, "");
    Spend(player, id);
    Json answer = Apply(player, config, request.Text("objectId"));
    answer.Set("data", ToJson(used));
    return answer;
}

// ---- Skins ---------------------------------------------------------------------------------------------------------

static int ColorOf(const Json& kind) {  // the number of its scheme
    // The position in the list is the number: CANDY gives 2. A colour that isn't in it gives -1,
    // which max turns into 0, the same as NONE.
    static const List<std::string> colors{"NONE", "SUPER_HERO", "CANDY", "MALLARD", "INFERNO", "BRONZE"};
    return std::max(0, colors.IndexOf(kind["color"].Text()));
}
static Json Skin(ServerPlayer& player, const std::string& id) {
    auto holding = player.Get<MarketState>().holdings.Find([&](auto& each) { return each.id == id; });
    Json kind = holding ? Kind(player.realm, holding->collection) : Json();
    if (kind["category"].Text() != "SKIN") throw Refusal("NOT_FOUND");
    return Json::Object("itemId", id, "type", kind["type"].Int(), "color", ColorOf(kind));
}
Json Market::Skins(ServerPlayer& player) {
    Json items = Json::List();
    for (auto& id : player.Get<MarketState>().worn) items.Add(Skin(player, id));
    return items;
}
static Json Wear(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("itemId");
    bool equip = request["equip"].Bool();
    Json skin = Skin(player, id);
    if (equip && Find(player, id).Available() < 1) throw Refusal("NOT_ALLOWED");  // the last one is for sale
    // One skin of each type is worn at a time. Putting on a second of the same type takes off the
    // first; taking off touches just the one named.
    player.Edit<MarketState>().worn.RemoveAll(
        [&](auto& other) { return other == id || (equip && Skin(player, other)["type"] == skin["type"]); });
    if (equip) player.Edit<MarketState>().worn.Add(id);
    return Json::Object("data", Json::Object("equip", equip, "item", skin));
}

// --------------------------------------------------------------------------------------------------------------------

// The lists of what is sold begin with the newest, with what many buy now, or with what has brought in most.
static void Arrange(List<Json>& kinds, const std::string& type, const std::string& sort) {
    // The steps run one after another, so a price order in sort overrides the type. Words that fit
    // none of them leave the order of the content file.
    if (type == "TRENDING") kinds.SortByDescending([](auto& kind) { return kind["soldLately"].Long(); });
    if (type == "TOP_PERFORMING") kinds.SortByDescending([](auto& kind) { return kind["totalVolume"].Long(); });
    if (type == "NEW" || sort == "LASTEST") kinds.SortByDescending([](auto& kind) { return kind["createdAt"].Text(); });
    if (sort == "LOWEST_PRICE") kinds.SortBy([](auto& kind) { return kind["floorPrice"].Long(); });
    if (sort == "HIGHEST_PRICE") kinds.SortByDescending([](auto& kind) { return kind["floorPrice"].Long(); });
}
// What the kinds are called in a language, by the keys of their names: players look for what they read.
static const Map<std::string, std::string>& NamesOfKinds(ContentFiles& content, const std::string& language) {
    // Built once for each language and kept as long as the server runs, so later changes to the
    // files don't show. Languages without a file share the entry with the empty name, which keeps
    // unknown ones from filling the map.
    static Map<std::string, Map<std::string, std::string>> known;
    auto file = content.Find("localization/" + language + ".json");
    auto& names = known.Need(file ? language : "");
    if (!names.Empty()) return names;
    Json kinds = content.Read(Market::kindsFile)["collections"], texts = file ? Json::Parse(*file)["items"] : Json();
    // The words of the content file come first and those of the language are added on a new line,
    // so a search finds either.
    for (auto& kind : kinds.Items()) names.Set(kind["name"].Text(), ToLower(kind["words"].Text()));
    for (auto& text : texts.Items())
        if (auto name = names.Find(text["key"].Text())) *name += "\n" + ToLower(text["value"].Text());
    return names;
}
static Json Explore(Request& request, const std::string& category) {
    auto& names = NamesOfKinds(request.realm.content, request.Text("language", 10));
    std::string rarity = request.Text("rarity"), search = ToLower(request.Text("search"));
    bool isRarity = List<std::string>{"COMMON", "RARE", "EPIC", "LEGENDARY"}.Contains(rarity);
    List<Json> found;
    Json all = request.realm.content.Read(Market::kindsFile)["collections"];
    for (auto& kind : all.Items()) {
        bool fits = (category.empty() || kind["category"].Text() == category) &&
                    (search.empty() || Contains(names[kind["name"].Text()], search)) &&
                    (!isRarity || kind["rarity"].Text() == rarity);
        // Asked after the filter because each call reads the offers from the database. Arrange
        // needs the floorPrice set here, so it comes later.
        if (fits) found.Add(Market::ToClient(request.realm, kind["id"].Text()));
    }
    Arrange(found, request.Text("type"), request.Text("sort"));
    return Page(request, found, [](auto& kind) { return kind; });
}

// What somebody holds and sells is open to all.
ServerPlayer& Market::Owner(Request& request) { return request.realm.FindPlayer(request.Text("owner")); }
static Json ItemsOf(Request& request, ServerPlayer& owner) {
    // Called for what it does, not for its answer: ended offers give their pieces back before the
    // holdings are shown.
    OwnOffers(owner);
    return Page(request, owner.Get<MarketState>().holdings,
                [&](auto& holding) { return ToClient(request.realm, owner.id, holding); });
}
static Json ListingsOf(Request& request, ServerPlayer& owner) {
    return Page(request, OwnOffers(owner), [&](auto& listing) { return ToClient(request.realm, listing); });
}

static Subject market("market", [](Subject& on) {
    on.Request("GetMarketMyItems", [](Request& request) { return ItemsOf(request, request.player); });
    on.Request("GetMarketMyListedItems", [](Request& request) { return ListingsOf(request, request.player); });
    on.Request("GetMarketOwnerItems", [](Request& request) { return ItemsOf(request, Market::Owner(request)); });
    on.Request("GetMarketOwnerListedItems",
               [](Request& request) { return ListingsOf(request, Market::Owner(request)); });
    on.Request("GetCollectionById",
               [](Request& request) { return Market::ToClient(request.realm, request.Text("id")); });
    on.Request("GetMarketExploreV2", [](Request& request) {
        std::string category = request.Text("category");
        return Explore(request, category == "NONE" ? "" : category);
    });
    on.Request("GetMarketSkins", [](Request& request) { return Explore(request, "SKIN"); });
    on.Request("GetMarketConsumables", [](Request& request) { return Explore(request, "CONSUMABLE"); });
    on.Request("GetMarketDecorations", [](Request& request) { return Explore(request, "DECORATION"); });
    on.Request("GetAllListingByCollection", [](Request& request) {
        return Page(request, OffersOf(request.realm, request.Text("gameCollectionId")),
                    [&](auto& listing) { return ToClient(request.realm, listing); });
    });
    on.Request("GetMarketCollectionBestPrice", [](Request& request) {
        auto offers = OffersOf(request.realm, request.Text("gameCollectionId"));
        // The offers are sorted, so the first from somebody else is the cheapest. There is one in
        // any case, since the workshop's is in the list and the workshop is no player.
        return ToClient(request.realm, *offers.Find([&](auto& offer) { return offer.seller != request.player.id; }));
    });
    on.Request("ListingMarketItem", OfferItem);
    on.Request("CancelListingMarketItem", Cancel);
    on.Request("BuyMarketItem", Buy);
    on.Request("UsingConsumable", Use);
    on.Request("UpdateCostume", Wear);
    on.Request("GetCostumeByUserId", [](Request& request) {
        std::string user = request.Text("userId");
        ServerPlayer& player = user.empty() ? request.player : request.realm.FindPlayer(user);
        return Json::Object("data", Json::Object("userId", player.id, "items", Market::Skins(player)));
    });
});
