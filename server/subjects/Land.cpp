/*
 * Keeps a player's unlocked plots and the decorations that can stand on them. Pieces and plots are
 * separate lists in LandState, joined by the piece's id in the plot's decorationId, so placing and
 * removing change the plot and leave the piece alone. Kinds from 40000 up belong to the base and
 * are stored in HomeState instead, which is why the market methods branch on IsOfBase. A sale
 * starts with Offer, which marks a piece, and ends with TakeBack, which clears the mark, or Give,
 * which removes the piece.
 */
#include "server/subjects/Land.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"

// The plots around the base, and what stands on them.
struct LandDecoration {
    std::string id;  // the piece; `decorationType` is its kind
    int decorationType = 0;
    int level = 1;
    // While set, Piece doesn't find it, so it can be neither placed nor upgraded until TakeBack.
    bool isForSale = false;
};
struct UnlockedPlot {
    // Counts from 0 within its type: common 0 and legendary 0 are two plots, so a search must
    // compare both fields.
    int landPlotId = 0;
    std::string type;          // "common" or "legendary"
    std::string decorationId;  // empty: nothing stands there
};
struct LandState {
    List<UnlockedPlot> plots;  // the unlocked ones
    // Standing or not; a piece stands where a plot names its id.
    List<LandDecoration> decorations;
};
FIELDS(LandDecoration, id, decorationType, level, isForSale)
FIELDS(UnlockedPlot, landPlotId, type, decorationId)
FIELDS(LandState, plots, decorations)

static constexpr int commonPlots = 6, legendaryPlots = 2;

static Json Plots(ServerPlayer& player) {
    auto& land = player.Get<LandState>();
    Json list = Json::List();
    for (auto& plot : land.plots) {
        LandPlotDataJson sent;
        sent.landPlotId = plot.landPlotId;
        sent.type = plot.type;
        // A plot whose decorationId matches no piece is sent without decoration fields of its own,
        // just as an empty one is.
        if (auto piece = land.decorations.Find([&](auto& each) { return each.id == plot.decorationId; })) {
            sent.decorationId = piece->id;
            sent.decorationType = piece->decorationType;
            sent.level = piece->level;
        }
        list.Add(ToJson(sent));
    }
    return list;
}

static std::string TypeOf(const Request& request) {
    std::string type = request.Text("type");
    if (type != "common" && type != "legendary") throw Refusal("INVALID_REQUEST");
    return type;
}
// A request without landPlotId looks for -1, which Unlock never stores, and so ends in NOT_FOUND.
// The reference points into the player's list and holds until plots are added or removed.
static UnlockedPlot& Plot(Request& request) {
    int id = request["landPlotId"].Int(-1);
    std::string type = TypeOf(request);
    auto plot = request.player.Edit<LandState>().plots.Find(
        [&](auto& each) { return each.landPlotId == id && each.type == type; });
    if (!plot) throw Refusal("NOT_FOUND");
    return *plot;
}
static LandDecoration& Piece(Request& request) {
    std::string id = request.Text("decorationId");
    auto piece =
        request.player.Edit<LandState>().decorations.Find([&](auto& each) { return each.id == id && !each.isForSale; });
    if (!piece) throw Refusal("NOT_FOUND");
    return *piece;
}
static Json KindOf(ServerPlayer& player, int kind) {
    return player.realm.content.Row("land_decoration/kinds.json", "kinds", ToText(kind));
}

// ---- The market ----------------------------------------------------------------------------------------------------

// Decorations of the base are kept with it.
static bool IsOfBase(int kind) { return kind >= 40000; }
// A piece with a uniqueId counts as in use and is passed over. Refuses if none is left, so callers
// may use the result without a test.
static Ptr<OwnedDecoration> StoredOfBase(ServerPlayer& player, int kind, bool isForSale) {
    auto piece = player.Edit<HomeState>().specialBuildings.Find(
        [&](auto& each) { return each.id == ToText(kind) && each.isForSale == isForSale && each.uniqueId.empty(); });
    if (!piece) throw Refusal("DECORATION_IN_USE");
    return piece;
}

// Each piece gets a new id, so several of one kind can be told apart. Kind 39999 goes to the land
// at level 1, kind 40000 to the base, where the kind is the entry's id and the new id its `piece`.
void Land::Receive(ServerPlayer& player, int kind) {
    std::string id = player.realm.NewId("land");
    if (IsOfBase(kind))
        player.Edit<HomeState>().specialBuildings.Add({ToText(kind), "", "", id});
    else
        player.Edit<LandState>().decorations.Add({id, kind});
}
// The least precious one goes first.
void Land::Offer(ServerPlayer& player, int kind) {
    if (IsOfBase(kind)) {
        StoredOfBase(player, kind, false)->isForSale = true;
        return;
    }
    // Pieces that stand on a plot or are offered already are left out. Of the rest the lowest
    // level wins, the first one among equals: with levels 3, 1 and 1 it is the second piece.
    auto& land = player.Edit<LandState>();
    Ptr<LandDecoration> chosen;
    for (auto& piece : land.decorations) {
        bool stands = land.plots.Any([&](auto& plot) { return plot.decorationId == piece.id; });
        if (piece.decorationType == kind && !piece.isForSale && !stands && (!chosen || piece.level < chosen->level))
            chosen = &piece;
    }
    if (!chosen) throw Refusal("DECORATION_IN_USE");
    chosen->isForSale = true;
}
// Null if none of that kind is offered. TakeBack and Give use the result directly, so both need an
// Offer of the kind before them.
static Ptr<LandDecoration> ForSale(ServerPlayer& player, int kind) {
    return player.Edit<LandState>().decorations.Find(
        [&](auto& piece) { return piece.decorationType == kind && piece.isForSale; });
}
void Land::TakeBack(ServerPlayer& player, int kind) {
    (IsOfBase(kind) ? StoredOfBase(player, kind, true)->isForSale : ForSale(player, kind)->isForSale) = false;
}
void Land::Give(ServerPlayer& player, int kind) {
    bool ofBase = IsOfBase(kind);
    // The id is copied before the removal, since the found pointer doesn't outlive a change to the
    // list.
    std::string id = ofBase ? StoredOfBase(player, kind, true)->piece : ForSale(player, kind)->id;
    if (ofBase)
        player.Edit<HomeState>().specialBuildings.RemoveAll([&](auto& each) { return each.piece == id; });
    else
        player.Edit<LandState>().decorations.RemoveAll([&](auto& piece) { return piece.id == id; });
}

// ---- The plots -----------------------------------------------------------------------------------------------------

// Each further plot of a kind costs the next row of its list, the last row going on.
static void Unlock(Request& request) {
    ServerPlayer& player = request.player;
    std::string type = TypeOf(request);
    int id = request["landPlotId"].Int(-1);
    auto& plots = player.Edit<LandState>().plots;
    // The ids go from 0 to 5 for common plots and from 0 to 1 for legendary ones.
    if (id < 0 || id >= (type == "common" ? commonPlots : legendaryPlots)) throw Refusal("INVALID_REQUEST");
    if (plots.Any([&](auto& each) { return each.landPlotId == id && each.type == type; }))
        throw Refusal("ALREADY_DONE");
    Json prices = player.realm.content.Read("land_decoration/unlock_price.json")[type];
    if (prices.Empty()) throw Refusal("NOT_ALLOWED");
    int unlocked = plots.CountOf([&](auto& each) { return each.type == type; });
    // The price depends on how many plots of the type are unlocked, not on which one is asked for.
    // With four rows, the first plot costs row 0, and the fifth and sixth both cost row 3. An
    // empty list is refused above, as there would be no last row.
    Json price = prices[std::min(unlocked, prices.Count() - 1)];
    Purse::Take(player, ResourceType::Cash, price["gold"].Int());
    Purse::Take(player, ResourceType::MarketRuby, price["ruby"].Int());
    // Added after both payments, so a refused one leaves the plot locked.
    plots.Add({id, type, ""});
}

static Json Upgrade(Request& request) {
    LandDecoration& piece = Piece(request);
    std::string rarity = KindOf(request.player, piece.decorationType)["rarity"].Text("common");
    Json prices = request.realm.content.Read("land_decoration/upgrade_price.json")[rarity], price;
    // A row's level is the one to be reached: a piece at level 2 needs the row of level 3. Without
    // such a row the piece is at its highest.
    for (auto& row : prices.Items())
        if (row["level"].Int() == piece.level + 1) price = row;
    if (price.IsNone()) throw Refusal("LIMIT_REACHED");
    Purse::Take(request.player, ResourceType::MarketRuby, price["ruby"].Int());
    piece.level++;
    return Json::Object("decorationId", piece.id, "decorationType", piece.decorationType, "level", piece.level);
}

static Subject land("land", [](Subject& on) {
    // The client's loading waits for this one.
    on.Joined(
        [](ServerPlayer& player) { player.Push("GetHomeLandDecorations", Json::Object("landPlots", Plots(player))); });
    // One grant gives 20 pieces at most, whatever the amount.
    on.Granted("land_decorations", [](ServerPlayer& player, const std::string& id, int amount) {
        for (int i = 0; i < std::min(amount, 20); i++) Land::Receive(player, ParseInt(id).value_or(0));
        return Json();
    });
    on.Request("UnlockLand", Unlock);
    on.Request("SetLandDecoration", [](Request& request) {
        LandDecoration& piece = Piece(request);
        UnlockedPlot& plot = Plot(request);
        bool legendary = KindOf(request.player, piece.decorationType)["rarity"].Text() == "legendary";
        // Legendary pieces go on legendary plots and all others on common ones; a kind without a
        // rarity isn't legendary.
        if (legendary != (plot.type == "legendary")) throw Refusal("NOT_ALLOWED");
        // The piece is cleared from the plots first and set afterwards, so it never stands on two.
        // What stood on the chosen plot is replaced there but stays among the player's
        // decorations.
        for (auto& other : request.player.Edit<LandState>().plots)
            if (other.decorationId == piece.id) other.decorationId.clear();
        plot.decorationId = piece.id;
    });
    // The piece stays in `decorations` with its level and can be placed again.
    on.Request("RemoveLandDecoration", [](Request& request) { Plot(request).decorationId.clear(); });
    on.Request("UpgradeLandDecoration", Upgrade);
    on.Request("GetLandDecorations", [](Request& request) {
        std::string user = request.Text("userId");
        return Json::Object("userId", user, "landPlots", Plots(request.realm.FindPlayer(user)));
    });
    on.Request("GetDecorationList", [](Request& request) {
        ServerPlayer& player = request.player;
        int wanted = request["decorationType"].Int();
        Json items = Json::List();
        // Shared by the pieces of the land and of the base; a wanted kind of 0 lists them all.
        auto add = [&](const std::string& id, int kind, int level) {
            if (wanted != 0 && kind != wanted) return;
            Json data = KindOf(player, kind);
            items.Add(Json::Object("id", id, "decorationType", kind, "level", level, "maxLevel", data["levels"].Int(),
                                   "rarity", data["rarity"].Text("common"), "webType", 0));
        };
        for (auto& piece : player.Get<LandState>().decorations)
            if (!piece.isForSale) add(piece.id, piece.decorationType, piece.level);
        // Entries without a piece id are left out, and the others are told at level 1, as no level
        // is read from them here.
        for (auto& piece : player.Get<HomeState>().specialBuildings)
            if (!piece.isForSale && !piece.piece.empty()) add(piece.piece, ParseInt(piece.id).value_or(0), 1);
        return Json::Object("decorationItems", items);
    });
});
