#include "server/subjects/Gear.h"

#include "game/rules/Start.h"
#include "server/core/Subject.h"
#include "server/subjects/Heroes.h"

FIELDS(GearSubStat, key, rarity, value)
FIELDS(GearPiece, id, attachmentId, level, tiers, type, assignedCapo, module, needsRecalibration, rolls, subStats)
FIELDS(GearState, pieces)

static Json DataOf(ServerPlayer& player, int kind) {
    std::string folder = kind >= 60000 ? "attachments/armors/" : "attachments/weapons/";
    return player.realm.content.Read(folder + ToText(kind) + ".json");
}

// The class of heroes that it is made for.
static int ClassOf(ServerPlayer& player, int kind) { return DataOf(player, kind)["type"].Int(); }

GearPiece& Gear::Add(ServerPlayer& player, int kind, int level) {
    GearPiece piece;
    piece.id = player.realm.NewId("g");
    piece.attachmentId = kind;
    piece.level = level;
    piece.tiers = {0};
    piece.type = ToUpper(DataOf(player, kind)["bodyPart"].Text("weapon"));
    return player.Edit<GearState>().pieces.Add(piece);
}

Ptr<const GearPiece> Gear::Worn(ServerPlayer& player, int hero, const std::string& type) {
    return player.Get<GearState>().pieces.Find(
        [&](auto& piece) { return piece.assignedCapo == hero && piece.type == type; });
}

static Subject gear("gear", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) { home.Set("attachments", ToJson(player.Get<GearState>().pieces)); });
    for (const char* type : {"weapon", "torso", "legs"})
        on.Granted(type, [](ServerPlayer& player, const std::string& id, int amount) {
            Json given;
            for (int i = 0; i < std::min(amount, 20); i++) {
                auto& piece = Gear::Add(player, ParseInt(id).value_or(0));
                given = Json::Object("id", piece.id, "level", piece.level, "tiers", ToJson(piece.tiers));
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
        if (ClassOf(player, piece->attachmentId) != ClassOf(player, Rules::FirstWeapon(hero)))
            throw Refusal("NOT_ALLOWED");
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
});
