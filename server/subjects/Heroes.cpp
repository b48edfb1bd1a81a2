/*
 * Keeps a player's heroes: how they are unlocked, placed on altars, wounded, healed and handed to
 * a battle. Recovery is stored as one moment, `healEndsAt`, which already includes the boosters
 * known when it was set; `EndOf` and `LeftOf` convert between that moment and the time needed
 * without a booster. Whatever changes boosters must therefore go through `ChangeBoosters`. Clients
 * get copies made by `ForClient`, whose countdown is the time without boosters. The subject at the
 * end ties this to new players, altars, deeds and requests.
 */
#include "server/subjects/Heroes.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Gear.h"

FIELDS(HeroState, list)

static ServerHeroeData& Edit(ServerPlayer& player, int id) {
    // The result refers into the player's own list, so changes through it are kept.
    auto hero = player.Edit<HeroState>().list.Find([&](auto& each) { return each.id == id; });
    if (!hero) throw Refusal("NOT_FOUND");
    return *hero;
}
const ServerHeroeData& Heroes::Find(ServerPlayer& player, int id) {
    auto hero = player.Get<HeroState>().list.Find([&](auto& each) { return each.id == id; });
    if (!hero) throw Refusal("NOT_FOUND");
    return *hero;
}

// A hero with the weapon that it brings along.
static const GearPiece& Add(ServerPlayer& player, List<ServerHeroeData>& heroes, int id) {
    ServerHeroeData hero;
    hero.id = id;
    auto data = CombatTableManager::GetUnitData(id);
    // Never below 1, even when the unit is unknown or its start level is 0.
    hero.level = data ? std::max(1, data->startLevel) : 1;
    heroes.Add(hero);
    GearPiece& weapon = Gear::Add(player, Rules::FirstWeapon(id));
    // Ties the weapon to the hero; the hero itself stores nothing about it.
    weapon.assignedCapo = id;
    return weapon;
}

void Heroes::Unlock(ServerPlayer& player, int id) {
    auto& heroes = player.Edit<HeroState>().list;
    // Unlocking a hero twice does nothing: no second weapon, push or deed.
    if (heroes.Any([&](auto& each) { return each.id == id; })) return;
    auto& weapon = Add(player, heroes, id);
    player.PowerChanged();
    Json attached = Json::Object("item", weapon.attachmentId, "amount", 1, "id", weapon.id, "level", weapon.level,
                                 "subStats", ToJson(weapon.subStats), "element", "");
    player.Push("HeroUnlocked", Json::Object("id", id, "attachedWeapon", attached));
    player.Did("FIND_HERO", 1, Json::Object("id", id));
}

// Someone whose recovery ends at this very moment is fit. An altar id that matches no building
// counts as no altar.
bool Heroes::Ready(ServerPlayer& player, const ServerHeroeData& hero) {
    if (hero.assignedAltar.empty() || hero.healEndsAt > player.Now()) return false;
    auto altar =
        player.Get<HomeState>().buildings.Find([&](auto& each) { return each.uniqueId == hero.assignedAltar; });
    return altar && !Home::IsNew(player, *altar);
}

// A booster may end before the hero has recovered. Both ways between what is left without one and the real end.
static int64_t EndOf(ServerPlayer& player, int64_t left) {
    // Walks from one change of speed to the next. With 60,000 ms left and double speed for the
    // next 10,000 ms, the first stretch covers 20,000; the other 40,000 pass at normal speed, so
    // the end is 50,000 ms from now. With nothing left it is now.
    int64_t at = player.Now();
    while (left > 0) {
        int64_t until = INT64_MAX;
        double speed = Perks::Booster(player, "Hero", at, &until);
        // Rounded up, so that recovery doesn't end a fraction too early.
        int64_t needed = int64_t(std::ceil(double(left) / speed));
        if (needed <= until - at) return at + needed;
        left -= int64_t(double(until - at) * speed);
        at = until;
    }
    return at;
}
// The same walk backwards: an end 50,000 ms from now gives 10,000 * 2 + 40,000 = 60,000 ms. An end
// that has passed gives 0.
static int64_t LeftOf(ServerPlayer& player, const ServerHeroeData& hero) {
    int64_t left = 0;
    for (int64_t at = player.Now(); at < hero.healEndsAt;) {
        int64_t until = hero.healEndsAt;
        double speed = Perks::Booster(player, "Hero", at, &until);
        // A booster may outlast the recovery; only the part before its end counts.
        until = std::min(until, hero.healEndsAt);
        left += int64_t(double(until - at) * speed);
        at = until;
    }
    return left;
}

void Heroes::Wound(ServerPlayer& player, int id, float healthLost) {
    auto& hero = Edit(player, id);
    auto data = CombatTableManager::GetUnitData(id);
    auto level = data ? data->GetLevel(hero.level) : nullptr;
    // Half the health lost with a recovering time of 600 seconds makes 300, and perks of 0.2 in
    // sum bring that to about 240. Without data for the unit or its level it is 0, and the hero is
    // fit at once.
    float seconds = level ? float(level->recoveringTime) * Clamp01(healthLost) : 0;
    seconds *= 1 - Perks::Of(player, VipPerkEnum::CapoRecover) - Perks::Family(player, "CAPO_HEAL");
    // Replaces whatever recovery was still running instead of adding to it.
    hero.healEndsAt = EndOf(player, int64_t(seconds * 1000));
}

Shared<HeroInstanceInfo> Heroes::ForBattle(ServerPlayer& player, const ServerHeroeData& hero) {
    auto info = New<HeroInstanceInfo>();
    info->id = hero.id;
    info->level = hero.level;
    info->altar = hero.assignedAltar;
    info->abilityId = 2;  // whatever was chosen
    info->UnitsReadyToCombat = 1;
    info->isSynced = true;
    for (auto type : {CapoAttachmentType::WEAPON, CapoAttachmentType::TORSO, CapoAttachmentType::LEGS}) {
        auto piece = Gear::Worn(player, hero.id, ToText(type));
        // An empty place is left out of the battle info.
        if (!piece) continue;
        auto worn = New<HeroInstanceInfo::AttachmentContainer>();
        worn->type = type;
        worn->id = piece->attachmentId;
        worn->level = piece->level;
        worn->modLevels = piece->tiers;
        for (auto& stat : piece->subStats) worn->subStats.Add({stat.key, stat.value});
        info->SetAttachment(worn);
    }
    return info;
}

void Heroes::ChangeBoosters(ServerPlayer& player, const std::function<void()>& change) {
    auto& heroes = player.Edit<HeroState>().list;
    List<int64_t> left;
    // Has to be measured before `change`, while the boosters that the stored ends were computed
    // with still apply.
    for (auto& hero : heroes) left.Add(LeftOf(player, hero));
    change();
    // Matched by position, so `change` must not add, remove or reorder heroes. Those who had
    // recovered keep their old end.
    for (int i = 0; i < heroes.Count(); i++)
        if (left[i] > 0) heroes[i].healEndsAt = EndOf(player, left[i]);
}

int64_t Heroes::HealedAt(ServerPlayer& player, const ServerHeroeData& hero) {
    int64_t left = LeftOf(player, hero);
    // In the example of `EndOf` the client is told 60,000 ms from now, though the real end is at
    // 50,000.
    return left > 0 ? player.Now() + left : hero.healEndsAt;
}

// Takes the hero by value: the client's times and the worn gear are filled into a copy and never
// reach the stored hero.
static ServerHeroeData ForClient(ServerPlayer& player, ServerHeroeData hero) {
    hero.healEndsAt = Heroes::HealedAt(player, hero);
    // Rounded up to whole seconds: 1 ms left still shows as 1, and 0 means recovered.
    hero.recover_seconds = int(std::max<int64_t>(0, (hero.healEndsAt - player.Now() + 999) / 1000));
    auto worn = [&](const char* type) {
        auto piece = Gear::Worn(player, hero.id, type);
        return piece ? piece->id : std::string();
    };
    hero.assignedWeapon = worn("WEAPON");
    hero.assignedTorsoArmor = worn("TORSO");
    hero.assignedLegArmor = worn("LEGS");
    return hero;
}

// Heroes come with the levels of the laboratory, the headquarters and the altars.
static void UnlockWith(ServerPlayer& player, const Deed& deed) {
    if (deed.name != "UPGRADE_BUILDING" && deed.name != "BUILD_BUILDING") return;
    auto data = CombatTableManager::GetBuildingData(deed.about["id"].Int());
    auto level = data ? data->GetLevel(deed.about["level"].Int()) : nullptr;
    if (!level || data->id == Rules::HeroAltar) return;
    // A level may name several heroes, separated by commas. Parts that are no number are skipped,
    // and heroes already owned are ignored by `Unlock`.
    for (auto& id : Split(level->unlockCapo, ',', true))
        if (auto hero = ParseInt(id)) Heroes::Unlock(player, *hero);
}

static Subject heroes("heroes", [](Subject& on) {
    on.First<HeroState>([](ServerPlayer& player, HeroState& heroes) {
        // Uses `Add` and not `Unlock`, so the start hero comes without a push or a deed. It is the
        // first in the new list, which is why index 0 is put on the altar.
        Add(player, heroes.list, Rules::StartHero);
        auto altar = player.Get<HomeState>().buildings.Find([](auto& each) { return each.id == Rules::HeroAltar; });
        if (altar) heroes.list[0].assignedAltar = altar->uniqueId;
    });
    on.Building(Rules::HeroAltar, [](ServerPlayer& player, BuildingDataJson& altar) {
        // Each altar lists all heroes of the player, not just the one assigned to it.
        for (auto& hero : player.Get<HeroState>().list) altar.heroes.Add(ForClient(player, hero));
    });
    on.OnDeed(UnlockWith);

    on.Request("AssignHeroToAltar", [](Request& request) {
        ServerPlayer& player = request.player;
        auto& altar = Home::Building(player, request.Text("altarId"));
        if (altar.id != Rules::HeroAltar || Home::IsNew(player, altar)) throw Refusal("NOT_ALLOWED");
        // Looked up before anyone is moved, so an unknown hero is refused while the altar keeps
        // its occupant.
        auto& chosen = Edit(player, request["heroId"].Int());
        // An altar holds one hero at a time, so the former one is cleared first. The chosen hero
        // leaves its own old altar by the overwrite below.
        for (auto& hero : player.Edit<HeroState>().list)
            if (hero.assignedAltar == altar.uniqueId) hero.assignedAltar.clear();
        chosen.assignedAltar = altar.uniqueId;
    });
    on.Request("UnassignHeroFromAltar", [](Request& request) {
        std::string altar = request.Text("altarId");
        for (auto& hero : request.player.Edit<HeroState>().list)
            if (hero.assignedAltar == altar) hero.assignedAltar.clear();
    });
    on.Request("AssignHeroAbility", [](Request& request) {
        // A missing ability becomes -1 and is refused like any other outside 0 to 2.
        int ability = request["abilityId"].Int(-1);
        if (ability < 0 || ability > 2) throw Refusal("INVALID_REQUEST");
        Edit(request.player, request["heroId"].Int()).abilityIndex = ability;
    });
    on.Request("HealHero", [](Request& request) {
        ServerPlayer& player = request.player;
        auto& hero = Edit(player, request["id"].Int());
        // The price follows the client's countdown, not the boosted end: 60 seconds of recovery at
        // double speed cost as much as 60 without a booster.
        int left = ForClient(player, hero).recover_seconds;
        if (left < 1) throw Refusal("ALREADY_DONE");
        int price = Rules::SecondsToGold(left, GoldConversionType::capoHeal);
        Purse::Take(player, ResourceType::Gold, price);
        // A moment long past, so `Ready` no longer sees a recovery.
        hero.healEndsAt = 0;
        return Json::Object("hero", hero.id, "altar", hero.assignedAltar, "rubies", price, "rubiesLeft",
                            Purse::Amount(player, ResourceType::Gold));
    });
});
