/*
 * Keeps a player's weapons and armour: makes pieces, puts them on heroes, improves them and takes
 * them apart. The pieces stand in one list in GearState, where assignedCapo is the hero who wears
 * a piece, or 0. What holds for a whole kind is read from the content by its number, while level,
 * extras and rolls belong to the single piece. Find returns a reference into that list, to be used
 * only until pieces are added or removed.
 */
#include "server/subjects/Gear.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Gear.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Heroes.h"

FIELDS(GearSubStat, key, rarity, value)
FIELDS(GearPiece, id, attachmentId, level, tiers, type, assignedCapo, module, needsRecalibration, rolls, subStats)
FIELDS(GearState, pieces)

static Json DataOf(ServerPlayer& player, int kind) {
    // Kinds from 60000 on are armour, those below are weapons.
    std::string folder = kind >= 60000 ? "attachments/armors/" : "attachments/weapons/";
    return player.realm.content.Read(folder + ToText(kind) + ".json");
}

// The class of heroes that it is made for.
static int ClassOf(ServerPlayer& player, int kind) { return DataOf(player, kind)["type"].Int(); }

static Json ExtrasTable(ServerPlayer& player) { return player.realm.content.Read("attachments/substats.json"); }
// A key that the table does not know is worth 0.
static float ExtraValue(const Json& table, const std::string& key, const std::string& rarity) {
    Json list = table["list"];
    for (auto& each : list.Items())
        if (each["key"].Text() == key) return each["levels"][rarity].Float();
    return 0;
}
// The rarer a piece is, the more extras it has: one to four of those that its kind knows, all of them small at first.
static List<GearSubStat> Extras(ServerPlayer& player, const Json& data) {
    Json table = ExtrasTable(player), known = data["subStats"];
    List<std::string> keys;
    for (auto& key : known.Items()) keys.Add(key.Text());
    // Rarity index 0 gives one extra, index 3 gives four. The number of known keys is the upper
    // bound, as the loop would otherwise run out of keys to draw.
    int count = std::min(Rules::GearRarity(data["rarity"].Text()) + 1, keys.Count());
    List<GearSubStat> extras;
    while (extras.Count() < count) {
        std::string key = keys[player.realm.dice.Range(0, keys.Count())];
        // Taken out once drawn, so no extra is on a piece twice.
        keys.Remove(key);
        extras.Add({key, "common", ExtraValue(table, key, "common")});
    }
    return extras;
}

GearPiece& Gear::Add(ServerPlayer& player, int kind, int level) {
    GearPiece piece;
    piece.id = player.realm.NewId("g");
    piece.attachmentId = kind;
    piece.level = level;
    piece.tiers = {0};
    Json data = DataOf(player, kind);
    // Data without a body part means a weapon. The type is stored in capitals, which Requirements
    // relies on when it compares with "WEAPON".
    piece.type = ToUpper(data["bodyPart"].Text("weapon"));
    piece.subStats = Extras(player, data);
    return player.Edit<GearState>().pieces.Add(piece);
}

// `gift` is what a grant has answered, with the id of the new piece. Both are changed so that what
// is told matches what is stored; an id that is not found changes neither.
void Gear::Raise(ServerPlayer& player, Json& gift, int level) {
    auto piece = player.Edit<GearState>().pieces.Find([&](auto& each) { return each.id == gift["id"].Text(); });
    if (!piece) return;
    piece->level = level;
    gift.Set("level", level);
}

// Null when the hero wears nothing of that type. `type` has to be in capitals, as Add stores it.
Ptr<const GearPiece> Gear::Worn(ServerPlayer& player, int hero, const std::string& type) {
    return player.Get<GearState>().pieces.Find(
        [&](auto& piece) { return piece.assignedCapo == hero && piece.type == type; });
}

// ---- The gunsmith

static GearPiece& Find(ServerPlayer& player, const std::string& id) {
    auto piece = player.Edit<GearState>().pieces.Find([&](auto& each) { return each.id == id; });
    if (!piece) throw Refusal("NOT_FOUND");
    return *piece;
}
static int RarityOf(ServerPlayer& player, const GearPiece& piece) {
    return Rules::GearRarity(DataOf(player, piece.attachmentId)["rarity"].Text());
}
// What the next level costs, and what the piece gives when it is taken apart now.
static Json Requirements(ServerPlayer& player, const GearPiece& piece) {
    std::string table = piece.type == "WEAPON" ? "weapons" : "armors";
    Json levels = player.realm.content.Read("attachments/upgrades/" + table +
                                            ".json")[Rules::GearRarities[RarityOf(player, piece)]];
    // The row at the piece's level is the step to the next one. A piece beyond the last row uses
    // that last row, so it can still be taken apart: with 20 rows, level 20 reads row 19.
    return levels[std::min(piece.level, levels.Count() - 1)];
}
// The aircraft factory does the work for players who have no gunsmith.
static int GunsmithId(ServerPlayer& player) {
    return Home::LevelOf(player, Rules::Gunsmith) > 0 ? Rules::Gunsmith : Rules::AircraftFactory;
}
static int GunsmithLevel(ServerPlayer& player) { return Home::LevelOf(player, GunsmithId(player)); }

static Json Upgrade(Request& request) {
    ServerPlayer& player = request.player;
    GearPiece& piece = Find(player, request.Text("attachmentId"));
    auto gunsmith = CombatTableManager::GetBuildingData(GunsmithId(player));
    Allow(Rules::WhyNotUpgradeGear({.level = piece.level,
                                    .levels = DataOf(player, piece.attachmentId)["levels"].Count(),
                                    .gunsmith = GunsmithLevel(player),
                                    .needed = gunsmith ? Rules::GunsmithFor(*gunsmith, piece.level) : 0}));
    Json price = Requirements(player, piece);
    // The price is taken before the draw, so a failed attempt costs as much as a successful one.
    Purse::TakeItems(player, Rules::GearMaterials[RarityOf(player, piece)], price["upgradeScrapsAmount"].Int());
    Purse::Take(player, ResourceType::Flowers, price["flowers"].Long());
    float chance = price["upgradeChance"].Float();
    // A chance of 1 or more succeeds without a draw.
    bool succeeds = chance >= 1 || player.realm.dice.Chance(chance);
    if (succeeds) {
        piece.level++;
        piece.rolls = 0;  // each level may be recalibrated anew
        player.Did("UPGRADE_ATTACHMENT", 1, Json::Object("level", piece.level, "slot", ToLower(piece.type)));
    }
    return Json::Object("level", piece.level, "result", succeeds ? "upgrade" : "fail", "needsRecalibration",
                        piece.needsRecalibration, "rolls", piece.rolls);
}

// Takes the chances off the drawn number one after another until it falls below zero. With 0.7,
// 0.2 and 0.1 and a draw of 0.75, the first leaves 0.05 and the second goes below zero, so the
// second is chosen. If something is left at the end, the last rarity stays.
static std::string Drawn(Random& dice, const Json& chances) {
    std::string rarity = "common";
    float drawn = dice.Value();
    for (auto& each : chances.Items()) {
        // Skipped before its name is taken over, so that a rarity without a chance cannot remain
        // as the last one.
        if (each["chance"].Float() <= 0) continue;
        rarity = each["rarity"].Text();
        drawn -= each["chance"].Float();
        if (drawn < 0) break;
    }
    return rarity;
}
static Json Recalibrate(Request& request) {
    ServerPlayer& player = request.player;
    GearPiece& piece = Find(player, request.Text("attachmentId"));
    Json table = ExtrasTable(player), wishes = request["subStats"], changes = Json::List();
    // Upgrade sets the rolls back to 0, so this limit holds for one level of the piece.
    if (piece.rolls >= table["config"]["maxRolls"].Int()) throw Refusal("NO_ROLLS_LEFT");
    Set<std::string> changed;
    for (auto& wish : wishes.Items()) {
        std::string key = wish["key"].Text(), coin = wish["coin"].Text();
        auto extra = piece.subStats.Find([&](auto& each) { return each.key == key; });
        // The coin's place among GunsmithCoins picks the row of chances to draw from.
        int rarity = Rules::IndexOf(Rules::GunsmithCoins, coin);
        // Refuses an extra that the piece lacks, an unknown coin, and the same extra twice in one
        // request.
        if (!extra || rarity < 0 || changed.Contains(key)) throw Refusal("NOT_ALLOWED");
        changed.Add(key);
        Purse::TakeItems(player, coin, 1);
        // Copied because the next lines overwrite the extra and the answer tells both values. The
        // new one replaces the old even if it is lower.
        GearSubStat before = *extra;
        extra->rarity = Drawn(player.realm.dice, table["chances"][Rules::GearRarities[rarity]]);
        extra->value = ExtraValue(table, key, extra->rarity);
        changes.Add(Json::Object("key", key, "oldValue", before.value, "oldRarity", before.rarity, "newValue",
                                 extra->value, "newRarity", extra->rarity));
    }
    if (changed.Empty()) throw Refusal("NOT_ALLOWED");
    // One roll for the whole request, however many extras it changes; the coins are paid for each
    // extra.
    piece.rolls++;
    return Json::Object("subStats", changes, "rolls", piece.rolls);
}

// Grants as well as reports, so it must be called once for each payment. The total is read after
// the grant and includes it.
static Json Rewards(ServerPlayer& player, const std::array<int, 4>& amounts, const char* const (&ids)[4]) {
    Json rewards = Json::List();
    for (int rarity = 0; rarity < 4; rarity++) {
        if (amounts[rarity] < 1) continue;
        Purse::GrantItem(player, ids[rarity], amounts[rarity]);
        rewards.Add(Json::Object("rarity", Rules::GearRarities[rarity], "amount", amounts[rarity], "totalAmount",
                                 Purse::Items(player, ids[rarity])));
    }
    return rewards;
}
static Json Dismantle(Request& request) {
    ServerPlayer& player = request.player;
    int unlocked = player.realm.content.Read("settings/game_settings.json")["vip_unlock_level"].Int();
    // The headquarters must be above the level in the settings; being equal is not enough.
    if (Home::HeadquartersLevel(player) <= unlocked) throw Refusal("NOT_ALLOWED");
    Json asked = request["attachmentId"], ids = Json::List();
    // The client sends one id or a list of them; from here on it is a list.
    asked.IsList() ? void(ids = asked) : ids.Add(asked);
    std::array<int, 4> materials{}, coins{};
    for (auto& id : ids.Items()) {
        // An id that is given twice is refused at its second turn, because the piece is gone by
        // then.
        GearPiece& piece = Find(player, id.Text());
        int rarity = RarityOf(player, piece);
        materials[rarity] += Requirements(player, piece)["dismantlingScraps"].Int();
        // One coin of its own rarity for each piece, on top of the scraps.
        coins[rarity]++;
        player.Did("DISMANTLE_ATTACHMENT", 1, Json::Object("slot", ToLower(piece.type)));
        // The id is copied into the lambda because `piece` refers into the list that is being
        // changed.
        player.Edit<GearState>().pieces.RemoveAll([&, own = piece.id](auto& each) { return each.id == own; });
    }
    return Json::Object("tokens", Rewards(player, materials, Rules::GearMaterials), "coins",
                        Rewards(player, coins, Rules::GunsmithCoins));
}

struct Crafted {
    std::string id, from;
    int amount = 0;
};
// Finds the recipe by the rarity that it makes; "needed" is the rarity that it uses up. The result
// names both materials, which MergeMaterial needs for its answer.
static Crafted Craft(ServerPlayer& player, const std::string& rarity) {
    Json table = player.realm.content.Read("attachments/crafting.json")["items"];
    for (auto& recipe : table.Items()) {
        if (recipe["rarity"].Text() != rarity) continue;
        Allow(Rules::WhyNotCraft(GunsmithLevel(player), recipe["gunsmithLevel"].Int()));
        Crafted made{Rules::GearMaterials[Rules::GearRarity(rarity)],
                     Rules::GearMaterials[Rules::GearRarity(recipe["needed"].Text())], recipe["qty"].Int()};
        Purse::TakeItems(player, made.from, recipe["neededQty"].Int());
        Purse::GrantItem(player, made.id, made.amount);
        return made;
    }
    throw Refusal("NOT_FOUND");
}

static Subject gear("gear", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) { home.Set("attachments", ToJson(player.Get<GearState>().pieces)); });
    for (const char* type : {"weapon", "torso", "legs"})
        on.Granted(type, [type](ServerPlayer& player, const std::string& id, int amount) {
            Json given;
            // One grant makes at most 20 pieces, and the answer describes only the last of them.
            for (int i = 0; i < std::min(amount, 20); i++) {
                auto& piece = Gear::Add(player, ParseInt(id).value_or(0));
                given = Json::Object("id", piece.id, "level", piece.level, "tiers", ToJson(piece.tiers), "subStats",
                                     ToJson(piece.subStats), "assignedType", type);
            }
            return given;
        });

    on.Request("AssignAttachment", [](Request& request) {
        ServerPlayer& player = request.player;
        int hero = request["heroId"].Int();
        Heroes::Find(player, hero);
        std::string id = request.Text("attachmentId");
        auto& pieces = player.Edit<GearState>().pieces;
        auto piece = pieces.Find([&](auto& each) { return each.id == id; });
        if (!piece) throw Refusal("NOT_FOUND");
        // The hero's class is read from his first weapon and compared with that of the piece.
        Allow(Rules::WhyNotWear(ClassOf(player, Rules::FirstWeapon(hero)), ClassOf(player, piece->attachmentId)));
        // A hero wears one piece of each type, so the former one is taken off but stays in the
        // list. If another hero wore the new piece, it moves from him to this one.
        for (auto& other : pieces)
            if (other.assignedCapo == hero && other.type == piece->type) other.assignedCapo = 0;
        piece->assignedCapo = hero;
    });
    on.Request("RemoveAttachment", [](Request& request) {
        int hero = request["heroId"].Int();
        std::string type = request.Text("type");
        for (auto& piece : request.player.Edit<GearState>().pieces)
            if (piece.assignedCapo == hero && piece.type == type) piece.assignedCapo = 0;
    });

    on.Request("UpgradeAttachment", Upgrade);
    on.Request("RecalibrateAttachment", Recalibrate);
    on.Request("ScrapAttachment", Dismantle);
    on.Request("CraftMaterial", [](Request& request) {
        auto made = Craft(request.player, request.Text("rarity"));
        return Json::Object("itemId", made.id, "amount", made.amount);
    });
    // The same from the inventory, which is told what there is then.
    on.Request("MergeMaterial", [](Request& request) {
        // The item is the material to be used up, so the recipe asked for is one rarity higher:
        // index 0 asks for rarity 1. Index 3 has nothing above it and is refused.
        int rarity = Rules::IndexOf(Rules::GearMaterials, request.Text("itemId"));
        if (rarity < 0 || rarity > 2) throw Refusal("NOT_ALLOWED");
        auto made = Craft(request.player, Rules::GearRarities[rarity + 1]);
        Json items = Json::List();
        // Counted after the craft, for the material used as well as for the one made.
        for (auto& id : {made.from, made.id})
            items.Add(Json::Object("itemId", ParseInt(id).value_or(0), "amount", Purse::Items(request.player, id)));
        return Json::Object("items", items);
    });
});
