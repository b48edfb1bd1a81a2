/*
 * Hands out gifts among the members of a family and lets them be opened for items. Send and the
 * daily gift in Settle put gifts into each player's own list, and Open draws the contents, grants
 * them and passes the gift's points to CountPoints. Those points are shared by the family: they
 * raise the level that later draws use and fill a crate that gives a special gift to its players.
 * The shared points are reached through PointsOf, which first starts the crates anew when their
 * week is over.
 */
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"
#include "server/subjects/Session.h"

struct GiftContent {
    std::string item;
    int amount = 0;
};
struct FamilyGift {
    std::string id, type;  // "bronze", "silver", "gold"
    std::string from;      // the member's id, empty for the whole family and for who gives without a name
    int64_t createdAt = 0, expiresAt = 0;
    bool collected = false;
    int points = 0, specialPoints = 0;
    List<GiftContent> contents;  // of special ones from the start, otherwise drawn when it's opened
};
struct GiftsState {  // of a player
    List<FamilyGift> gifts;
    // 0 at first, so a new player's first daily gift is due at once.
    int64_t nextOfNeighbour = 0;
};
// What the members' opened gifts have raised: the level of all further ones, and a special gift for everybody.
struct GiftPointsState {
    // These points are a running total and are never taken away, unlike the special ones below,
    // which pay for crates.
    int level = 1, points = 0;
    int specialLevel = 1, specialPoints = 0;
    // Starts at 0, so the first call of PointsOf begins a week.
    int64_t specialSince = 0;
};
FIELDS(GiftContent, item, amount)
FIELDS(FamilyGift, id, type, from, createdAt, expiresAt, collected, points, specialPoints, contents)
FIELDS(GiftsState, gifts, nextOfNeighbour)
FIELDS(GiftPointsState, level, points, specialLevel, specialPoints, specialSince)

static constexpr int64_t day = 24 * 3600 * 1000LL, specialLasts = 7 * day, expiredKept = 3 * day;
static constexpr int mostGifts = 100;

static Json Types(Realm& realm) { return realm.content.Read("families/gifts/types.json"); }
static Json Levels(Realm& realm) { return realm.content.Read("families/gifts/levels.json")["levels"]; }
// The crate that the family fills; the last one again and again.
static Json SpecialOf(Realm& realm, const GiftPointsState& points) {
    Json crates = Types(realm)["crates"];
    // Level 1 is the first crate. With 5 crates, level 7 still gives the fifth, at index 4.
    return crates[Clamp(points.specialLevel, 1, crates.Count()) - 1];
}
static Json Kind(Realm& realm, const std::string& name) {
    for (auto& kind : Types(realm)["gifts"].Items())
        if (kind["type"].Text() == name) return kind;
    throw Error("there are no gifts of " + name);
}
static int PointsToNextLevel(Realm& realm, const GiftPointsState& points) {
    Json levels = Levels(realm);
    // The entry at index n holds what level n needs to reach n + 1. With 10 entries, level 10
    // falls back to index 9, the same amount that led to it.
    return levels[Clamp(points.level, 0, levels.Count() - 1)]["requiredPoints"].Int();
}

static GiftPointsState& PointsOf(ServerPlayer& player) {
    Families::Edit(player);
    auto& points = player.realm.Family(player.Face().family).Edit<GiftPointsState>();
    // The week is checked only when somebody asks, and the new one begins at that moment: after 9
    // quiet days it starts now and not two days ago. The ordinary level and points stay.
    if (player.Now() - points.specialSince >= specialLasts) {
        points.specialLevel = 1;
        points.specialPoints = 0;
        points.specialSince = player.Now();
    }
    return points;
}

// ---- Sending ------------------------------------------------------------------------------------------------------

static Json GiftForClient(ServerPlayer& player, const FamilyGift& gift) {
    // In its last second a gift is already shown with state 2, though IsOver still lets it be
    // opened.
    int64_t left = gift.expiresAt - player.Now();
    // What's inside stays hidden until the gift is opened, also for special gifts, whose contents
    // are known from the start.
    Json rewards = gift.collected ? ToJson(gift.contents) : Json::List();
    return Json::Object("_id", gift.id, "type", gift.type, "userId", player.id, "createdAt", gift.createdAt, "state",
                        gift.collected ? 1
                        : left < 1000  ? 2
                                       : 0,
                        "expiresIn", std::max<int64_t>(0, left), "sentFrom", gift.from, "giftPoints", gift.points,
                        "specialGiftPoints", gift.specialPoints, "rewards", rewards);
}

static bool IsOver(ServerPlayer& player, const FamilyGift& gift) {
    return gift.collected || gift.expiresAt <= player.Now();
}
static FamilyGift& Add(ServerPlayer& player, const std::string& from, const Json& kind) {
    auto& own = player.Edit<GiftsState>();
    if (own.gifts.Count() >= mostGifts) {  // first one that can't be opened any more
        int over = own.gifts.FindIndex([&](auto& each) { return IsOver(player, each); });
        // If all gifts can still be opened, no index is found and the one at the front has to go,
        // unopened.
        own.gifts.RemoveAt(std::max(0, over));
    }
    FamilyGift gift{player.realm.NewId("gift"), kind["type"].Text(), from, player.Now()};
    // Hours into milliseconds: 24 become 86'400'000.
    gift.expiresAt = player.Now() + kind["expireHours"].Long() * 3600 * 1000;
    gift.points = kind["giftPoints"].Int();
    gift.specialPoints = kind["specialGiftPoints"].Int();
    // The caller gets the stored gift itself and may still change it, but must be done before the
    // next Add to this player, which can move or remove it.
    return own.gifts.Add(gift);
}
static void Tell(ServerPlayer& player, const FamilyGift& gift) {
    player.Push("SquadUpdated", Json::Object("type", "NewGift", "data", GiftForClient(player, gift)));
}

void FamilyGifts::Send(ServerPlayer& giver, int worth) {
    auto family = Families::Of(giver);
    if (!family || worth < 1) return;
    std::string from = giver.Get<SessionState>().IsNamedInGifts() ? giver.id : "";
    Json types = Types(giver.realm)["gifts"];
    for (auto& type : types.Items()) {
        // Both ends belong to the range. If ranges overlap, the members get a gift of each type
        // that fits.
        if (worth < type["requiredValueFrom"].Int() || worth > type["requiredValueTo"].Int()) continue;
        for (auto& member : family->members)
            if (ServerPlayer& other = giver.realm.FindPlayer(member.id); !other.Face().isNeighbour && &other != &giver)
                Tell(other, Add(other, from, type));
    }
}

// The server's own players send one a day.
static void Settle(ServerPlayer& player) {
    auto& own = player.Get<GiftsState>();
    int64_t now = player.Now();
    // Goes by the expiry alone, so opened gifts stay listed too, until three days after they would
    // have expired.
    if (own.gifts.Any([&](auto& gift) { return gift.expiresAt + expiredKept < now; }))
        player.Edit<GiftsState>().gifts.RemoveAll([&](auto& gift) { return gift.expiresAt + expiredKept < now; });
    if (player.Get<GiftsState>().nextOfNeighbour > now) return;
    // The first such member gives and the loop ends, so a family with several of them still brings
    // one gift a day. Without any, the time isn't moved and the next call looks again.
    for (auto& member : Families::Edit(player).members) {
        if (!player.realm.FindPlayer(member.id).Face().isNeighbour) continue;
        player.Edit<GiftsState>().nextOfNeighbour = now + day;
        return void(Add(player, member.id, Types(player.realm)["gifts"][player.realm.dice.Range(0, 2)]));
    }
}
int FamilyGifts::Unopened(ServerPlayer& player) {
    // Comes first, so that a daily gift due now is counted.
    Settle(player);
    return player.Get<GiftsState>().gifts.CountOf(
        [&](auto& gift) { return !gift.collected && gift.expiresAt > player.Now(); });
}

// ---- Opening ------------------------------------------------------------------------------------------------------

static GiftContent Draw(ServerPlayer& player, const std::string& type) {
    Json rows = player.realm.content.Read("families/gifts/items.json")[type];
    // The rows are found by level as text, from "1" on without gaps. A level beyond the table uses
    // its last entry.
    rows = rows[ToText(Clamp(PointsOf(player).level, 1, rows.Count()))];
    int all = 0;
    for (auto& row : rows.Items()) all += row["weight"].Int();
    int drawn = player.realm.dice.Range(0, all);
    // Takes weights off the drawn number until it falls below 0. With weights 70, 20 and 10, a 75
    // leaves 5 after the first row and -15 after the second, which wins. The number must be below
    // the sum, or no row is hit.
    for (auto& row : rows.Items())
        if ((drawn -= row["weight"].Int()) < 0) return {row["itemId"].Text(), row["quantity"].Int()};
    throw Error("nothing is in a gift of " + type);
}

// Everybody in the family gets what all have filled together.
static void CountPoints(ServerPlayer& player, const FamilyGift& gift) {
    auto& points = PointsOf(player);
    points.points += gift.points;
    // One gift may raise several levels: if 100 and 250 points are needed, 260 lead from level 1
    // to 3. The test against the count ends the loop at the top, where the amount needed is one
    // already reached.
    while (points.level < Levels(player.realm).Count() && points.points >= PointsToNextLevel(player.realm, points))
        points.level++;
    points.specialPoints += gift.specialPoints;
    Json special = SpecialOf(player.realm, points);
    if (points.specialPoints < special["requiredSpecialPoints"].Int()) return;
    // What's left over goes into the next crate: 55 points for one of 50 leave 5. One opened gift
    // fills at most one crate; any further one waits for the next opening.
    points.specialPoints -= special["requiredSpecialPoints"].Int();
    points.specialLevel++;
    Json kind = Kind(player.realm, special["giftType"].Text());
    for (auto& member : List(Families::Edit(player).members)) {
        ServerPlayer& other = player.realm.FindPlayer(member.id);
        if (other.Face().isNeighbour) continue;
        FamilyGift& gift = Add(other, "", kind);
        // Without points of its own, a special gift doesn't help to fill the next crate when it's
        // opened.
        gift.points = gift.specialPoints = 0;
        // Set here already, so that Open finds contents and draws nothing.
        gift.contents.Add({special["itemId"].Text(), special["amount"].Int()});
        Tell(other, gift);
    }
}

static Json Open(Request& request) {
    ServerPlayer& player = request.player;
    Families::Edit(player);
    auto gift = player.Edit<GiftsState>().gifts.Find([&](auto& each) { return each.id == request.Text("giftId"); });
    if (!gift) throw Refusal("NOT_FOUND");
    if (IsOver(player, *gift)) throw Refusal("ALREADY_DONE");
    // Uses the level from before this gift's points, which are counted further down.
    if (gift->contents.Empty()) gift->contents.Add(Draw(player, gift->type));
    // Has to follow the test for empty contents, or nothing would ever be drawn.
    gift->contents.Add({"4", Families::ChipsFor(request.realm, "openGift")});
    gift->collected = true;
    // A copy is needed: CountPoints may add a special gift to this same player, and with a full
    // list that can remove the gift just opened.
    FamilyGift opened = *gift;
    for (auto& content : opened.contents) Purse::GrantItem(player, content.item, content.amount);
    Families::Earn(player, 0, Families::CashFor(request.realm, "gifts"));
    CountPoints(player, opened);
    // The special item is read after the points are counted, so it's that of the crate being
    // filled now.
    return Json::Object("items", ToJson(opened.contents), "giftPoints", opened.points, "specialGiftPoints",
                        opened.specialPoints, "specialGiftItemId",
                        SpecialOf(request.realm, PointsOf(player))["itemId"]);
}

static Json All(Request& request) {
    ServerPlayer& player = request.player;
    auto& points = PointsOf(player);
    // Comes before the list is read, so that a daily gift due now is in it and long expired ones
    // aren't.
    Settle(player);
    Json items = Json::List(), special = SpecialOf(request.realm, points);
    int needed = PointsToNextLevel(request.realm, points);  // the highest level keeps a full bar
    for (auto& gift : player.Get<GiftsState>().gifts) items.Add(GiftForClient(player, gift));
    return Json::Object(
        "gift",
        Json::Object("level", points.level, "points", std::min(points.points, needed), "pointsRequired", needed),
        "specialGift",
        Json::Object("startedAt", points.specialSince, "level", points.specialLevel, "points", points.specialPoints,
                     "pointsRequired", special["requiredSpecialPoints"], "resetsAfter",
                     points.specialSince + specialLasts - player.Now(), "itemId", special["itemId"]),
        "items", items);
}

static Json Clear(Request& request) {
    ServerPlayer& player = request.player;
    Json removed = Json::List();
    auto isOver = [&](auto& gift) { return IsOver(player, gift); };
    // The ids are gathered before the removal, as the answer names what has gone.
    for (auto& gift : player.Get<GiftsState>().gifts)
        if (isOver(gift)) removed.Add(gift.id);
    player.Edit<GiftsState>().gifts.RemoveAll(isOver);
    return Json::Object("removed", removed);
}

static Subject familyGifts("familyGifts", [](Subject& on) {
    on.Request("GetGifts", All);
    on.Request("ClaimGift", Open);
    on.Request("DeleteClaimedGifts", Clear);
});
