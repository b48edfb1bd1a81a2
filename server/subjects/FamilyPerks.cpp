/*
 * Lets members pay for points on their family's privileges and turn full ones into upgrades that
 * take time. The privileges are shared in FamilyPerksState, each member's gifts and rest are his
 * own in PerkGiftsState, and the levels come from the content files. An upgrade ends when Settle
 * finds its time over, so the requests about one privilege reach it through Asked, which settles
 * first. Changes to a privilege are announced to the family through Tell.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Families.h"
#include "game/rules/Prices.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"

// What a member has given since the last rest.
struct PerkGiftsState {
    int count = 0;
    // Both stay zero until the last allowed gift starts a rest.
    int64_t timeout_start_date = 0, timeout_end_date = 0;
};
FIELDS(PerkGiftsState, count, timeout_start_date, timeout_end_date)

static Json Definition(Realm& realm, const std::string& id) {
    return realm.content.Row("families/game.json", "perks", id);
}
// Levels are indexed by number, so a privilege at level 2 looks at entry 3. Callers test with
// IsNone whether there is a next level at all.
static Json NextLevel(Realm& realm, const FamilyPerkState& perk) {
    return Definition(realm, perk.id)["levels"][perk.level + 1];
}

int FamilyPerks::Value(Realm& realm, const std::string& family, const std::string& privilege) {
    for (auto& perk : realm.Family(family).Get<FamilyPerksState>().perks)
        if (perk.id == privilege) {
            // Asks for the level at this moment and not for perk.level, because Settle isn't
            // called here.
            Json level = Definition(realm, privilege)["levels"][perk.LevelAt(realm.clock.Now())];
            return level["capacity"].Int() + level["limit"].Int();
        }
    return 0;
}

static void Tell(Realm& realm, const std::string& family, const FamilyPerkState& perk, int boostPrice = 0) {
    Json data = ToJson(perk);
    data.Set("boostPrice", boostPrice);
    Families::Tell(realm, family,
                   Json::Object("type", boostPrice > 0 ? "PerkBoost" : "PerkUpdate", "perkId", perk.id, "data", data));
}

// An upgrade whose time is over counts.
static void Settle(Realm& realm, const std::string& family) {
    // Zero means that no upgrade runs, so it must not pass for a date in the past.
    auto isDone = [&](auto& perk) { return perk.upgradeEndDate > 0 && perk.upgradeEndDate <= realm.clock.Now(); };
    if (!realm.Family(family).Get<FamilyPerksState>().perks.Any(isDone)) return;
    for (auto& perk : realm.Family(family).Edit<FamilyPerksState>().perks) {
        if (!isDone(perk)) continue;
        perk.level++;
        // Points beyond what the level needed aren't carried over.
        perk.perk_points = 0;
        perk.upgradeStartDate = perk.upgradeEndDate = 0;
        Tell(realm, family, perk);
    }
    Families::TellMemberLimit(realm, family);
}
Json FamilyPerks::ForClient(Realm& realm, const std::string& family) {
    Settle(realm, family);
    // A copy, so that calling Get for a privilege nobody has given to can't change the stored
    // state.
    FamilyPerksState known = realm.Family(family).Get<FamilyPerksState>();
    Json definitions = realm.content.Read("families/game.json")["perks"], list = Json::List();
    for (auto& row : definitions.Items()) list.Add(ToJson(known.Get(row["id"].Text())));
    return list;
}

// The privilege that a request is about.
static FamilyPerkState& Asked(Request& request) {
    Families::Edit(request.player);
    std::string id = request.Text("perkId"), family = request.player.Face().family;
    if (Definition(request.realm, id).IsNone()) throw Refusal("NOT_FOUND");
    // Afterwards an end date above zero means an upgrade that still runs, and Give, Upgrade and
    // Boost rely on this. The reference returned below points into the stored state, so changes to
    // it stay.
    Settle(request.realm, family);
    return request.realm.Family(family).Edit<FamilyPerksState>().Get(id);
}
static bool IsFull(Realm& realm, const FamilyPerkState& perk) {
    return perk.perk_points >= NextLevel(realm, perk)["perkPoints"].Int();
}

static Json Give(Request& request, ResourceType resource, const Rules::PrivilegeGift& gift) {
    ServerPlayer& player = request.player;
    FamilyPerkState& perk = Asked(request);
    // The next level is tested before IsFull, which has no number of points to compare with after
    // the last one.
    if (perk.upgradeEndDate > 0 || NextLevel(request.realm, perk).IsNone() || IsFull(request.realm, perk))
        throw Refusal("LIMIT_REACHED");
    auto& gifts = player.Edit<PerkGiftsState>();
    if (!Processes::IsOver(player, gifts.timeout_end_date)) throw Refusal("TIMEOUT_IS_ACTIVE");
    // A rest that is over resets the count before this gift is added to it.
    if (gifts.timeout_end_date > 0) gifts = {};
    Purse::Take(player, resource, gift.price);
    Purse::Grant(player, ResourceType::FamilyToken, gift.tokens);
    // The last gift may go over the mark: with 100 needed and 95 there, 10 more make 105, and the
    // next gift is refused.
    perk.perk_points += gift.points;
    // The gift that reaches the limit is still taken and starts the rest. The count then stays
    // until the rest is over or bought off.
    if (++gifts.count >= Rules::MostPrivilegeGifts) {
        gifts.timeout_start_date = player.Now();
        gifts.timeout_end_date = player.Now() + Rules::SecondsBetweenPrivilegeGifts * 1000LL;
    }
    FamilyRecords::Count(player, FamilyRecords::Donations, gift.points);
    Families::Earn(player, 1, gift.tokens);
    Tell(request.realm, player.Face().family, perk);
    Json answer = ToJson(gifts);
    answer.Merge(Json::Object("perkPointsToAdd", gift.points, "perkPointsAfterAdd", perk.perk_points, "maxDonations",
                              Rules::MostPrivilegeGifts));
    return answer;
}

static Json Upgrade(Request& request) {
    ServerPlayer& player = request.player;
    FamilyPerkState& perk = Asked(request);
    Families::Use(player, "upgrade_privilege");
    auto& all = request.realm.Family(player.Face().family).Get<FamilyPerksState>().perks;
    // One upgrade at a time for the whole family. Its points stay until Settle ends it.
    if (all.Any([](auto& each) { return each.upgradeEndDate > 0; })) throw Refusal("ALREADY_DONE");
    Json next = NextLevel(request.realm, perk);
    if (next.IsNone() || !IsFull(request.realm, perk)) throw Refusal("REQUIREMENT_MISSING");
    perk.upgradeStartDate = player.Now();
    perk.upgradeEndDate = player.Now() + next["upgradeTimeInSeconds"].Long() * 1000;
    Tell(request.realm, player.Face().family, perk);
    return Json::Object("upgradeStartDate", perk.upgradeStartDate, "upgradeEndDate", perk.upgradeEndDate, "timeleft",
                        perk.upgradeEndDate - player.Now());
}

// So many hours less, for the family's cash.
static void Boost(Request& request) {
    ServerPlayer& player = request.player;
    FamilyPerkState& perk = Asked(request);
    Families::Use(player, "upgrade_privilege");
    int hours = ParseInt(Replace(request.Text("boostTime"), "h", "")).value_or(0);
    if (hours != 1 && hours != 6 && hours != 24) throw Refusal("INVALID_REQUEST");
    // Without an end in the request the present one is compared with itself, so the boost goes on.
    if (request["end"].Long(perk.upgradeEndDate) != perk.upgradeEndDate) return;  // another was faster, and has paid
    if (perk.upgradeEndDate == 0) throw Refusal("PROCESS_NOT_EXIST");
    int price = Rules::PrivilegeBoostPrice(hours);
    FamilyState& family = Families::Edit(player);
    if (family.cash < price) throw Refusal("NOT_ENOUGH_RESOURCES");
    family.cash -= price;
    // Not before now: 24 hours on an upgrade with 2 left bring its end to this moment, for the
    // full price.
    perk.upgradeEndDate = std::max<int64_t>(player.Now(), perk.upgradeEndDate - hours * 3600 * 1000LL);
    Tell(request.realm, player.Face().family, perk, price);
    // Finishes the upgrade right away if the boost used up the rest of its time.
    Settle(request.realm, player.Face().family);
}

static Json Favor(Request& request) {
    std::string id = Asked(request).id, family = request.player.Face().family;
    Families::Use(request.player, "favorite_privilege");
    // Sets the flag on one and clears it on the others, so the family has a single favourite.
    for (auto& perk : request.realm.Family(family).Edit<FamilyPerksState>().perks) perk.favorite = perk.id == id;
    Tell(request.realm, family, Asked(request));
    return Json::Object("perkId", id);
}

static Json EndRest(Request& request) {
    ServerPlayer& player = request.player;
    auto& gifts = player.Edit<PerkGiftsState>();
    if (gifts.timeout_end_date == 0) throw Refusal("ALREADY_DONE");  // the count goes on until there is a rest
    // Whole seconds and not below zero: 90500 milliseconds left are priced as 90 seconds, a rest
    // already over as 0.
    int price = Rules::SecondsToGold(int(std::max<int64_t>(0, gifts.timeout_end_date - player.Now()) / 1000),
                                     GoldConversionType::donationCoolDown);
    Purse::Take(player, ResourceType::Gold, price);
    gifts = {};
    return Json::Object("status", true, "goldToRemove", price, "gold", Purse::Amount(player, ResourceType::Gold));
}

static Subject familyPerks("familyPerks", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("squadDonations", ToJson(player.Get<PerkGiftsState>()));
    });
    on.Request("MoneyDonatePerk",
               [](Request& request) { return Give(request, ResourceType::Cash, Rules::GiftOfCash); });
    on.Request("GoldDonatePerk", [](Request& request) { return Give(request, ResourceType::Gold, Rules::GiftOfGold); });
    on.Request("UpgradePerk", Upgrade);
    on.Request("BoostSquadPerkUpgrade", Boost);
    on.Request("ToggleFavoritePerk", Favor);
    on.Request("ResetDonationTimeout", EndRest);
    // The player looks at the family.
    on.Silent("SquadUpdated", [](Request& request) {
        std::string family = request.player.Face().family;
        if (family.empty()) return;
        // Comes before the members are shown, so that upgrades and wishes that are over have been
        // dealt with by then.
        Settle(request.realm, family);
        FamilyHelp::Settle(request.realm, family);
        Families::ShowMembers(request.player);
        request.player.Push("UpdateBountiesList", FamilyBounties::ForClient(request.player));
    });
});
