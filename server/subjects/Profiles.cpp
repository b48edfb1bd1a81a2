/*
 * Gathers what others may see of a player from his face, battles, family, heroes, gear and league,
 * and keeps the likes for his base. ViewUser builds the whole picture of somebody else, while
 * ViewProfile and the home document tell a player about himself. Likes are rows in the database
 * and not part of a player's state, so they are counted whenever they are shown. The frame that a
 * player chooses here is kept in his face, where both views find it.
 */
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Families.h"
#include "server/subjects/Gear.h"
#include "server/subjects/Heroes.h"
#include "server/subjects/Leagues.h"
#include "server/subjects/Market.h"

// What others see of a player, and what they think of the base.

static int Likes(ServerPlayer& player) {
    return player.realm.database.One("SELECT count(*) FROM liked WHERE base = ?", player.id).Int(0);
}

// Used for the profile and for the home document, so a change of its shape reaches both.
static Json Fights(ServerPlayer& player) {
    auto& battles = player.Get<BattleState>();
    return Json::Object("attack", Json::Object("win", battles.won), "defense", Json::Object("win", battles.held));
}

static Json FamilyOf(ServerPlayer& player) {
    auto family = Families::Of(player);
    // Without a family there is still an object, with an empty id and nothing else.
    if (!family) return Json::Object("_id", "");
    std::string id = player.Face().family;
    int rank = player.realm.database.One("SELECT rank FROM family WHERE id = ?", id).Int(0);
    Json elo = Json::Object("current", rank, "best", rank);
    // Whoever is not found in the list is shown as a plain member.
    auto member = family->members.Find([&](auto& each) { return each.id == player.id; });
    return Json::Object("_id", id, "name", family->name, "flag", family->flag, "level", family->level, "elo", elo,
                        "role", member ? member->status : PlainMember);
}

static Json HeroesOf(ServerPlayer& player) {
    Json heroes = Json::List();
    for (auto& hero : player.Get<HeroState>().list) {
        Json shown = Json::Object("id", hero.id, "level", hero.level, "altar", hero.assignedAltar);
        // The place is looked up in capitals and sent in small letters: "WEAPON" becomes "weapon".
        // An empty place gets no key at all.
        for (const char* place : {"WEAPON", "TORSO", "LEGS"})
            if (auto piece = Gear::Worn(player, hero.id, place))
                shown.Set(ToLower(place), Json::Object("id", piece->id, "item", piece->attachmentId, "level",
                                                       piece->level, "subStats", ToJson(piece->subStats)));
        heroes.Add(shown);
    }
    return heroes;
}

static Json Show(Request& request) {
    ServerPlayer& player = request.realm.FindPlayer(request.Text("userId"));
    auto& face = player.Face();
    Json shown = Json::Object("_id", player.id, "tag", face.tag, "name", face.name, "avatar", face.avatar,
                              "avatarFrame", face.frame, "headquarterLevel", Home::HeadquartersLevel(player),
                              "baseLikes", Likes(player), "VIP", Perks::Premium(player));
    shown.Merge(Json::Object(
        "power", Json::Object("current", face.power), "vipSystem", Json::Object("level", Perks::VipLevel(player)),
        "rank", Json::Object("current", face.rank, "best", Leagues::BestRank(player)), "matchmaking", Fights(player),
        "unitDonations", FamilyHelp::Donations(player), "squad", FamilyOf(player), "heroes", HeroesOf(player),
        "costume", Market::Skins(player), "achievements", Json::List()));
    return shown;
}

static void Like(Request& request) {
    ServerPlayer& owner = request.realm.FindPlayer(request.Text("userId"));
    if (owner.id == request.player.id) throw Refusal("NOT_ALLOWED");
    // A second like of the same base by the same player is ignored and changes no row. Changes
    // must be asked right after this statement, since it tells of the latest one; at 0 the owner
    // hears nothing.
    request.realm.database.Run("INSERT OR IGNORE INTO liked VALUES (?, ?)", owner.id, request.player.id);
    if (request.realm.database.Changes() > 0) owner.Push("ProfileUpdate", Json::Object("baseLikes", Likes(owner)));
}

static void ChangeFrame(Request& request) {
    std::string id = request.Text("avatarFrameId");
    // An empty id takes the frame off and needs no item. Otherwise the kind is checked before the
    // possession, so an item that is no frame is NOT_FOUND even for its owner.
    if (!id.empty()) {
        if (Purse::Item(request.realm, id)["type"].Text() != "avatar_frames") throw Refusal("NOT_FOUND");
        if (Purse::Items(request.player, id) < 1) throw Refusal("REQUIREMENT_MISSING");
    }
    request.player.EditFace().frame = id;
}

static Subject profiles("profiles", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        // The country goes out with a prefix, "DE" as "T_DE", but an empty one stays empty.
        auto& face = player.Face();
        home["player"].Merge(Json::Object("avatarFrame", face.frame, "country",
                                          face.country.empty() ? "" : "T_" + face.country, "matchmaking",
                                          Fights(player)));
    });
    on.Request("ViewUser", Show);
    on.Request("ViewProfile", [](Request& request) { return Json::Object("baseLikes", Likes(request.player)); });
    on.Request("SetAvatarFrame", ChangeFrame);
    on.Silent("LikeBase", Like);
});
