/*
 * Works out what makes a player faster or richer: VIP level, premium, family benefits, boosters
 * and consumables. Nothing derived is stored; each call computes it from the saved state and the
 * time, so things run out without anybody clearing them. The subject at the end sends the same
 * state to the client, as a whole with the home and in part as a refresh.
 */
#include "server/core/Perks.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

FIELDS(ActiveBooster, id, expire)
FIELDS(ActiveConsumable, itemId, configId, cooldownStartedAt, cooldownEndAt, durationStartedAt, durationEndAt, kind,
       value)
FIELDS(FamilyBenefitState, levels)
FIELDS(FamilyPerkState, id, level, perk_points, favorite, upgradeStartDate, upgradeEndDate)
FIELDS(FamilyPerksState, perks)
FIELDS(PerkState, vipPoints, streakDays, nextCheckIn, premiumUntil, hadFreeTrial, claimedFree, nextFreeWheel,
       nextPaidWheel, boughtBuilders, boosters, consumables)

int Perks::VipLevel(ServerPlayer& player) {
    return Rules::VipLevel(*CombatTableManager::GetVip(), player.Get<PerkState>().vipPoints);
}
void Perks::AddVipPoints(ServerPlayer& player, int points) {
    int before = VipLevel(player);
    // Must come before the points are added, so that production up to now is settled at the old
    // rate.
    Home::SettleProducers(player);  // a new level changes their rate
    player.Edit<PerkState>().vipPoints += points;
    // One report even if several levels are passed at once: from 2 to 5 it is sent once, with
    // level 5.
    if (int level = VipLevel(player); level > before) player.Did("VIP_LEVEL", 1, Json::Object("level", level));
}
bool Perks::Premium(ServerPlayer& player) { return player.Get<PerkState>().premiumUntil > player.Now(); }
float Perks::Of(ServerPlayer& player, VipPerkEnum perk) {
    return Rules::PerkValue(*CombatTableManager::GetVip(), perk, VipLevel(player), Premium(player));
}
int Perks::Builders(ServerPlayer& player) {
    // Premium counts in two ways: within the perk's value and as a flag of its own.
    return Rules::Builders(player.Get<PerkState>().boughtBuilders, ToInt(Of(player, VipPerkEnum::BuildersAvailable)),
                           Premium(player));
}

int Perks::StreakDays(ServerPlayer& player) {
    auto& state = player.Get<PerkState>();
    // The streak survives for less than 24 hours after the next check-in became possible; at
    // exactly 86,400,000 ms it reads 0. The stored number is not reset here.
    return player.Now() - state.nextCheckIn >= 86'400'000 ? 0 : state.streakDays;
}

float Perks::Family(ServerPlayer& player, const std::string& benefit) {
    if (player.Face().family.empty()) return 0;
    float value = 0;
    for (auto& [id, level] : player.realm.Family(player.Face().family).Get<FamilyBenefitState>().levels) {
        Json row = player.realm.content.Row("families/benefits.json", "benefits", id);
        // Benefits that share an action add up, since each match goes into the sum.
        if (id != benefit && row["actionKey"].Text() != benefit) continue;
        List<std::string> values;
        for (auto& each : row["levels"].Items()) values.Add(each["value"].Text());
        value += Rules::BenefitValue(values, level);
    }
    // A privilege of that name does the same.
    for (auto& perk : player.realm.Family(player.Face().family).Get<FamilyPerksState>().perks)
        if (perk.id == benefit)
            value += player.realm.content
                         .Row("families/game.json", "perks",
                              benefit)["levels"][perk.LevelAt(player.Now())]["timeToReduceInPercents"]
                         .Float() /
                     100;
    return value;
}

float Perks::Booster(ServerPlayer& player, const std::string& group, int64_t at, int64_t* until) {
    float found = 1;
    for (auto& booster : player.Get<PerkState>().boosters) {
        if (booster.expire <= at) continue;
        Json item = Purse::Item(player.realm, booster.id);
        float multiplier = std::max(1.0f, item["multiplier"].Float(1));
        // The first active booster of the group sets the multiplier, and others extend it only if
        // they are equally strong. With x2 until 100, x3 until 200 and x2 until 300, the result at
        // 50 is 2, until 300. `until` stays untouched if nothing matches.
        if (item["group"].Text() != group || (found > 1 && multiplier != found)) continue;
        if (until) *until = found > 1 ? std::max(*until, booster.expire) : booster.expire;
        found = multiplier;
    }
    return found;
}

float Perks::Consumable(ServerPlayer& player, int kind, int64_t at, int64_t* until) {
    for (auto& used : player.Get<PerkState>().consumables) {
        // The start is included and the end is not. The first match wins; values aren't added up.
        if (used.kind != kind || used.durationStartedAt > at || used.durationEndAt <= at) continue;
        if (until) *until = used.durationEndAt;
        return used.value;
    }
    return 0;
}

static Json PremiumOf(ServerPlayer& player) {
    auto& state = player.Get<PerkState>();
    return Json::Object("active", Perks::Premium(player), "expiresAt", state.premiumUntil, "claimedFree",
                        state.claimedFree, "hadFreeTrial", state.hadFreeTrial, "inGracePeriod", false);
}

static Subject vip("vip", [](Subject& on) {
    on.Refresh("UPDATE_VIP", [](ServerPlayer& player) {
        Json vip = PremiumOf(player);
        vip.Set("points", player.Get<PerkState>().vipPoints);
        return vip;
    });
    on.Home([](ServerPlayer& player, Json& home) {
        auto& state = player.Get<PerkState>();
        int64_t now = player.Now();
        // 0 tells the client that the wheel can be spun now.
        auto ready = [&](int64_t time) { return time > now ? time : 0; };
        home.Set("vipSystem",
                 Json::Object("points", state.vipPoints, "level", Perks::VipLevel(player), "streakDays",
                              Perks::StreakDays(player), "checkInAvailable", state.nextCheckIn <= now, "nextCheckIn",
                              state.nextCheckIn, "wheel",
                              Json::Object("free", ready(state.nextFreeWheel), "paid", ready(state.nextPaidWheel)),
                              "premium", PremiumOf(player)));
        Json boosters = Json::List();
        for (auto& booster : state.boosters)
            if (booster.expire > now) boosters.Add(ToJson(booster));
        home.Set("boosters", boosters);
        Json consumables = Json::List();
        // One that ended at 100 but cools down until 500 is still sent at 300, though Consumable
        // no longer counts it.
        for (auto& used : state.consumables)
            if (std::max(used.cooldownEndAt, used.durationEndAt) > now) consumables.Add(ToJson(used));
        home["player"].Set("consumables", consumables);
    });
});
