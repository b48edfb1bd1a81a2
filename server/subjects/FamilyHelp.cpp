/*
 * Lets members of a family shorten each other's running work and send each other units. Both kinds
 * of wish sit in the shared FamilyState and are announced with Families::Tell, while what a player
 * has received, and when he may ask again, sits in his own HideoutState. A wish is stored first
 * and answered afterwards, by members through the requests registered at the end or by the
 * server's own players through FamilyNeighbours. Both ways run through Help and Send.
 */
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/rules/Prices.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Families.h"
#include "server/subjects/Heroes.h"

// One help that came while the asker was offline, kept until he joins again. The date is in
// milliseconds.
struct HelpWhileAway {
    std::string userId, requestId;
    int64_t date = 0;
    int timeToReduce = 0;  // seconds
};
// What a player got from the family.
struct HideoutState {
    List<CharacterInfo> troops;
    int donated = 0, received = 0;  // units
    // In milliseconds. Zero, as at the start, lets the player ask at once.
    int64_t askAgainAt = 0;
    List<HelpWhileAway> helpWhileAway;
};
FIELDS(HelpWhileAway, userId, requestId, date, timeToReduce)
FIELDS(HideoutState, troops, donated, received, askAgainAt, helpWhileAway)

static constexpr int helpersAtFirst = 5, unitsOfGiver = 5, secondsBetweenWishes = 1800;

// ---- Work at home -------------------------------------------------------------------------------------------------

Json FamilyHelp::HelpForClient(const std::string& family, const FamilyHelpWish& wish) {
    return Json::Object(
        "id", wish.id, "userId", wish.user, "processId", wish.process, "squadId", family, "objectMeta",
        Json::Object("id", wish.target, "level", wish.level, "type", wish.type, "building", wish.building),
        "totalObjectTime", wish.seconds, "helpersLimit", wish.helpersLimit, "processStartDate", wish.createdAt,
        "createdAt", wish.createdAt, "message", wish.message, "helpers", ToJson(wish.helpers));
}

// Removing the wish is left to the callers: Settle does it before this message, Withdraw after it.
static void TellFinished(Realm& realm, const std::string& family, const std::string& wish) {
    Families::Tell(realm, family, "HelpRequestModified", Json::Object("requestId", wish, "processFinished", true));
}

// The server's own players only pretend to build.
static bool IsDone(Realm& realm, const FamilyHelpWish& wish) {
    constexpr int64_t patience = 8 * 3600 * 1000LL;
    // A wish without a process has nothing to look up, so it ends after more than eight hours or
    // when it has all its helpers.
    if (wish.process.empty())
        return realm.clock.Now() - wish.createdAt > patience || wish.helpers.Count() >= wish.helpersLimit;
    // The ids are compared because the same target may already carry newer work. If a building
    // went to level 4 and now goes to level 5, the wish for level 4 is over although a process is
    // found.
    auto process = Processes::On(realm.FindPlayer(wish.user), wish.target);
    return !process || process->process_id != wish.process;
}

void FamilyHelp::Settle(Realm& realm, const std::string& family) {
    // Goes through a copy, because the stored list shrinks on the way, here or in a nested call
    // when looking at a process ends it. Removing by id does no harm if the wish has already gone.
    for (auto& wish : List(realm.Family(family).Get<FamilyState>().helpWishes)) {
        if (!IsDone(realm, wish)) continue;
        realm.Family(family).Edit<FamilyState>().helpWishes.RemoveAll([&](auto& each) { return each.id == wish.id; });
        TellFinished(realm, family, wish.id);
    }
}

static Json AskForHelp(Request& request) {
    ServerPlayer& player = request.player;
    FamilyState& family = Families::Edit(player);
    std::string target = request.Text("objectId");
    bool building = ToLower(request.Text("objectType")) == "building";
    if (Perks::Family(player, building ? "ADA1" : "AGA1") <= 0) throw Refusal("REQUIREMENT_MISSING");
    auto process = Processes::On(player, target);
    // The kind of work must match what was asked for. For a building, RESEARCH gives true == true
    // and is refused; for a unit, CREATE gives false == false and is refused as well.
    if (!process || (process->type == "RESEARCH") == building) throw Refusal("PROCESS_NOT_EXIST");
    if (family.helpWishes.Any([&](auto& each) { return each.process == process->process_id; }))
        throw Refusal("ALREADY_DONE");

    FamilyHelpWish wish;
    wish.id = request.realm.NewId("help");
    wish.user = player.id;
    wish.process = process->process_id;
    wish.target = target;
    wish.type = building ? "Building" : request.Text("objectType");
    wish.message = request.Lines("message", 256);
    wish.seconds = ToInt(process->totalTime);
    // With 2 from the perk and 3 from the family's privilege this makes 5 + 2 + 3 = 10. It is
    // fixed now, so later upgrades don't change an open wish.
    wish.helpersLimit = helpersAtFirst + ToInt(Perks::Family(player, "BUILDING_HR")) +
                        FamilyPerks::Value(request.realm, player.Face().family, "FAMILY_HELPERS");
    wish.createdAt = player.Now();
    if (building) {
        auto& built = Home::Building(player, target);
        wish.building = built.id;
        wish.level = process->type == "CREATE" ? 1 : built.level + 1;
    } else if (int unit = ParseInt(target).value_or(0); GroupOf(unit) == CharacterGroup::Hero)
        wish.level = Heroes::Find(player, unit).level + 1;
    else
        wish.level = Army::LevelOf(player, unit) + 1;
    family.helpWishes.Add(wish);
    Families::Tell(request.realm, player.Face().family, "HelpRequestCreated",
                   FamilyHelp::HelpForClient(player.Face().family, wish), player.id);
    // Comes after the wish is stored, because the neighbours' Help looks it up by id. Their help
    // may already finish the work and remove the stored wish, so the answer below is read from the
    // local copy.
    FamilyNeighbours::Answer(player, wish);
    return Json::Object("requestId", wish.id, "helpersLimit", wish.helpersLimit);
}

static const char* KindOfHelp(const FamilyHelpWish& wish) {
    if (wish.type == "Building") return "buildingHelp";
    switch (GroupOf(ParseInt(wish.target).value_or(0))) {
        case CharacterGroup::Hero:
            return "capoHelp";
        case CharacterGroup::AircraftAndVehicles:
            return "artilleryHelp";
        default:
            return "troopHelp";
    }
}

// Returns the seconds that the help was worth, or 0 instead of a refusal if the wish is gone,
// full, the helper's own or already helped by him. Callers can so walk through many wishes and
// skip some.
int FamilyHelp::Help(ServerPlayer& helper, const std::string& id) {
    Realm& realm = helper.realm;
    std::string family = helper.Face().family;
    Settle(realm, family);  // looking at what somebody works on ends it when its time is up, and its wish goes
    auto wish = Families::Edit(helper).helpWishes.Find([&](auto& each) { return each.id == id; });
    if (!wish || wish->user == helper.id || wish->helpers.Contains(helper.id) ||
        wish->helpers.Count() >= wish->helpersLimit)
        return 0;
    // A fiftieth of the duration, but at least a minute: 7200 seconds give 144, while 1800 would
    // give 36 and are raised to 60. The stored total doesn't shrink, so each helper of a wish
    // takes off the same.
    int seconds = std::max(60, wish->seconds / 50);
    const char* kind = KindOfHelp(*wish);  // which is gone once this help ends the work
    wish->helpers.Add(helper.id);
    ServerPlayer& asker = realm.FindPlayer(wish->user);
    Families::Tell(realm, family, "HelpRequestUpdated",
                   Json::Object("userId", helper.id, "requestId", id, "timeToReduce", seconds), helper.id);
    if (!asker.Online() && !wish->process.empty())
        asker.Edit<HideoutState>().helpWhileAway.Add({helper.id, id, helper.Now(), seconds});
    // The id is copied, because speeding up can end the work and remove the wish that holds it.
    // From here on wish must not be used.
    if (!wish->process.empty()) Processes::SpeedUp(asker, std::string(wish->process), seconds);
    FamilyRecords::Count(helper, FamilyRecords::Helps, 1);
    Families::Earn(helper, 1, Families::CashFor(realm, kind));
    return seconds;
}

// The client asks for one, or for all at once.
static Json HelpOthers(Request& request) {
    constexpr int tokens = 1;
    Json asked = request["requestId"], helped = Json::List();
    List<std::string> ids;
    for (auto& id : asked.Items()) ids.Add(id.Text());
    if (!asked.IsList()) ids.Add(asked.Text());
    if (ids.Count() > 200) throw Refusal("INVALID_REQUEST");
    Families::Edit(request.player);
    for (auto& id : ids) {
        int seconds = FamilyHelp::Help(request.player, id);
        // No token for a help that didn't count. An id that comes twice pays once, as by then the
        // helper is already listed or the wish is gone.
        if (seconds < 1) continue;
        Purse::Grant(request.player, ResourceType::FamilyToken, tokens);
        helped.Add(Json::Object("id", id, "timeReduced", seconds, "creditReward", tokens));
    }
    return Json::Object("requests", helped);
}

// ---- Units --------------------------------------------------------------------------------------------------------

static int RoomOf(int unit) {
    // Units without data, or with a capacity below 1, take one place, so no troop is stored for
    // nothing.
    auto data = CombatTableManager::GetUnitData(unit);
    return data ? std::max(1, data->unitCapacity) : 1;
}
// The room that the hideout's level offers minus what lies in it: 20 with three units of 5 leaves
// 5. Too many troops make it negative, so callers test for less than 1.
static int FreeRoom(ServerPlayer& player) {
    auto hideout = player.Get<HomeState>().buildings.Find([](auto& each) { return each.id == Rules::Hideout; });
    if (!hideout || !hideout->isRepaired || Home::IsNew(player, *hideout)) return 0;
    auto data = CombatTableManager::GetBuildingData(hideout->id);
    auto level = data ? data->GetLevel(hideout->level) : nullptr;
    int room = level ? level->unitMaximumCapacity : 0;
    for (auto& troop : player.Get<HideoutState>().troops) room -= RoomOf(troop.id) * troop.amount;
    return room;
}

Json FamilyHelp::UnitsForClient(const FamilyUnitWish& wish) {
    return Json::Object("donationId", wish.id, "userId", wish.user, "usedCapacity", wish.used, "freeCapacity",
                        wish.total - wish.used, "totalCapacity", wish.total, "createdAt", wish.createdAt, "message",
                        wish.message);
}

// Removes by player and not by id. AskForUnits calls this before it adds a wish, which keeps an
// asker at one, and WishOf relies on that.
void FamilyHelp::DropUnitWishes(ServerPlayer& player) {
    auto& wishes = Families::Edit(player).unitWishes;
    for (auto& wish : List(wishes))
        if (wish.user == player.id)
            Families::Tell(player.realm, player.Face().family, "RemoveUnitDonation",
                           Json::Object("userId", player.id, "donationId", wish.id));
    wishes.RemoveAll([&](auto& wish) { return wish.user == player.id; });
}

static Json AskForUnits(Request& request) {
    ServerPlayer& player = request.player;
    Families::Edit(player);
    if (Perks::Family(player, "ACA1") <= 0) throw Refusal("REQUIREMENT_MISSING");
    int room = FreeRoom(player);
    if (room < 1) throw Refusal("LIMIT_REACHED");
    auto& own = player.Edit<HideoutState>();
    // Less than a second counts as over, because the price is worked out in whole seconds. With
    // 90500 milliseconds left, 90 seconds are charged, provided that the client has set instant.
    if (int64_t left = own.askAgainAt - player.Now(); left >= 1000) {
        if (!request["instant"].Bool()) throw Refusal("TIMEOUT_IS_ACTIVE");
        Purse::Take(player, ResourceType::Gold,
                    Rules::SecondsToGold(int(left / 1000), GoldConversionType::donationCoolDown));
    }
    own.askAgainAt = player.Now() + secondsBetweenWishes * 1000LL;
    // Must happen before the new wish is added, or that would be dropped along with the old one.
    FamilyHelp::DropUnitWishes(player);
    FamilyUnitWish wish{
        request.realm.NewId("units"), player.id, request.Lines("message", 256), 0, room, player.Now(), {}};
    Families::Edit(player).unitWishes.Add(wish);
    Families::Tell(request.realm, player.Face().family, "CreateUnitDonation", FamilyHelp::UnitsForClient(wish));
    // The neighbours' Send finds the wish in the family's list, so it has to be there by now. They
    // may fill it and have it dropped at once.
    FamilyNeighbours::Answer(player, wish);
    return Json::Object("expire", own.askAgainAt);
}

static Ptr<FamilyUnitWish> WishOf(ServerPlayer& member, const std::string& user) {
    return Families::Edit(member).unitWishes.Find([&](auto& wish) { return wish.user == user; });
}
// The limit holds for one wish, as its givers are counted there. A perk of 3 allows 5 + 3 = 8
// units.
static int MostUnits(ServerPlayer& player) { return unitsOfGiver + ToInt(Perks::Family(player, "TROOP_HR_LIMIT")); }

static Json UnitStatus(Request& request) {
    auto wish = WishOf(request.player, request.Text("userId"));
    if (!wish) throw Refusal("NOT_FOUND");
    Json given = Json::List();
    for (auto& troop : request.realm.FindPlayer(wish->user).Get<HideoutState>().troops)
        given.Add(Json::Object("_id", troop.id, "_unitCapacity", RoomOf(troop.id), "_units", troop.amount, "_level",
                               troop.level));
    return Json::Object("user_id", wish->user, "maxDonations", MostUnits(request.player), "donationsMade",
                        wish->givers.Get(request.player.id, 0), "usedCapacity", wish->used, "freeCapacity",
                        wish->total - wish->used, "donatedUnits", given);
}

// Puts units into the receiver's hideout and books them for both sides. It doesn't take them from
// the giver: GiveUnits does that beforehand with Army::Use, and the neighbours give without it.
void FamilyHelp::Send(ServerPlayer& giver, ServerPlayer& receiver, const List<CharacterInfo>& units) {
    auto wish = WishOf(giver, receiver.id);
    if (!wish || giver.id == receiver.id) throw Refusal("NOT_FOUND");
    // The wish is limited by room, the giver by the number of units. Both are checked for the
    // whole list before a stack or counter changes.
    int room = 0, amount = 0;
    for (auto& unit : units) {
        room += RoomOf(unit.id) * unit.amount;
        amount += unit.amount;
    }
    // With a total of 20 and 12 used, two units of 4 fit exactly and three are refused.
    if (room > wish->total - wish->used) throw Refusal("donation_capacity_reached");
    if (wish->givers.Get(giver.id, 0) + amount > MostUnits(giver)) throw Refusal("donation_limit_reached");
    auto& hideout = receiver.Edit<HideoutState>();
    for (auto& unit : units) {
        auto same = hideout.troops.Find([&](auto& troop) { return troop.CanStack(unit); });
        same ? void(same->amount += unit.amount) : void(hideout.troops.Add(unit));
    }
    hideout.received += amount;
    giver.Edit<HideoutState>().donated += amount;
    FamilyState& family = Families::Edit(giver);
    family.Member(giver.id)->donated += amount;
    family.Member(receiver.id)->received += amount;
    wish->used += room;
    wish->givers.Set(giver.id, wish->givers.Get(giver.id, 0) + amount);
    receiver.Push("ReceiveDonatedUnits", Json::Object("data", ToJson(units)));
    // Sent before the wish may go, since DropUnitWishes below removes what wish points to.
    Families::Tell(giver.realm, giver.Face().family, "UpdateDonationRequest", UnitsForClient(*wish));
    if (wish->used >= wish->total) DropUnitWishes(receiver);
    FamilyRecords::Count(giver, FamilyRecords::Donations, amount);
    Families::Earn(giver, amount, Families::CashFor(giver.realm, "troopHelp"));
}

static Json GiveUnits(Request& request) {
    ServerPlayer& player = request.player;
    List<CharacterInfo> units;
    int amount = 0;
    for (auto& entry : request["units"].Items()) {
        int unit = entry["id"].Int(), count = entry["amount"].Int();
        if (units.Count() >= 50) throw Refusal("INVALID_REQUEST");
        Army::Use(player, unit, count);
        units.Add({unit, Army::LevelOf(player, unit), count, true});
        amount += count;
    }
    if (units.Empty()) throw Refusal("INVALID_REQUEST");
    FamilyHelp::Send(player, request.realm.FindPlayer(request.Text("userId")), units);
    int tokens = amount * Families::ChipsFor(request.realm, "troopDonation");
    Purse::Grant(player, ResourceType::FamilyToken, tokens);
    return Json::Object("item", Json::Object("item", 4, "amount", tokens));
}

// Takes up to the amount from the stack of that unit and level. Asking for 5 of a stack of 3
// returns 3 and removes the stack; a missing stack returns 0.
int FamilyHelp::UseTroops(ServerPlayer& player, int unit, int level, int amount) {
    auto& troops = player.Edit<HideoutState>().troops;
    auto troop = troops.Find([&](auto& each) { return each.id == unit && each.level == level; });
    if (!troop || amount < 1) return 0;
    int taken = std::min(amount, troop->amount);
    troop->amount -= taken;
    // The distance from the start of the list is the index. After this, troop must not be used.
    if (troop->amount < 1) troops.RemoveAt(troop - troops.Data());
    return taken;
}
const List<CharacterInfo>& FamilyHelp::Troops(ServerPlayer& player) { return player.Get<HideoutState>().troops; }

Json FamilyHelp::Donations(ServerPlayer& player) {
    auto& own = player.Get<HideoutState>();
    return Json::Object("donated", own.donated, "received", own.received);
}
// Has to run while the player is still in the family, because both lists are reached through his
// membership. Units he has received stay in his hideout.
void FamilyHelp::Withdraw(ServerPlayer& player) {
    DropUnitWishes(player);
    auto& wishes = Families::Edit(player).helpWishes;
    for (auto& wish : wishes)
        if (wish.user == player.id) TellFinished(player.realm, player.Face().family, wish.id);
    wishes.RemoveAll([&](auto& wish) { return wish.user == player.id; });
}

static Subject familyHelp("familyHelp", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& own = player.Get<HideoutState>();
        home.Set("unitRequestExpire", own.askAgainAt);
        home["player"].Merge(Json::Object("offlineDonations", ToJson(own.helpWhileAway), "unitDonations",
                                          FamilyHelp::Donations(player)));
    });
    on.Joined([](ServerPlayer& player) {
        if (!player.Get<HideoutState>().helpWhileAway.Empty()) player.Edit<HideoutState>().helpWhileAway.Clear();
    });
    on.Building(Rules::Hideout, [](ServerPlayer& player, BuildingDataJson& building) {
        building.units = player.Get<HideoutState>().troops;
    });
    // Work that ends takes its request along.
    on.OnDeed([](ServerPlayer& player, const Deed&) {
        // First looks whether the player has a wish at all, so that most deeds don't make Settle
        // go through the whole family's list.
        auto family = Families::Of(player);
        if (family && family->helpWishes.Any([&](auto& wish) { return wish.user == player.id; }))
            FamilyHelp::Settle(player.realm, player.Face().family);
    });

    on.Request("CreateHelpRequest", AskForHelp);
    on.Request("DonateHelpRequest", HelpOthers);
    on.Request("RequestUnitDonation", AskForUnits);
    on.Request("GetUnitDonationStatus", UnitStatus);
    on.Request("DonateUnits", GiveUnits);
    on.Request("GetDonationRequest", [](Request& request) {
        Json list = Json::List();
        if (auto family = Families::Of(request.player))
            for (auto& wish : family->unitWishes) list.Add(FamilyHelp::UnitsForClient(wish));
        return Json::Object("requests", list);
    });
});
