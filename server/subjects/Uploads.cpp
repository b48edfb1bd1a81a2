#include "server/subjects/Uploads.h"

#include "base/Digest.h"
#include "server/core/Subject.h"

struct UploadAllowance {
    int count = 0;
    int64_t resetsAt = 0;
};
struct UploadState {
    UploadAllowance avatars, flags;
};
FIELDS(UploadAllowance, count, resetsAt)
FIELDS(UploadState, avatars, flags)

static constexpr int perDay = 5, kept = 10;  // older ones may still be on a screen, or in a form
static constexpr size_t largestFile = 400'000;
static constexpr int longestSide = 1024;
static constexpr const char* folder = "/avatars/";

// The content of one field of a multipart form; empty when it isn't there.
static std::string FieldOf(const std::string& formType, const std::string& form, const std::string& name) {
    size_t mark = formType.find("boundary=");
    if (mark == formType.npos) return "";
    std::string boundary = "--" + Replace(formType.substr(mark + 9), "\"", "");
    for (size_t begin = form.find(boundary); begin != form.npos;) {
        size_t head = begin + boundary.size(), body = form.find("\r\n\r\n", head), end = form.find(boundary, head);
        if (body == form.npos || end == form.npos || body + 6 > end) return "";
        if (Contains(form.substr(head, body - head), "name=\"" + name + "\""))
            return form.substr(body + 4, end - body - 6);
        begin = end;
    }
    return "";
}

// Whether it begins like a JPEG picture of a fair size. Whoever shows it reads it with care all the same.
static bool IsPicture(const std::string& file) {
    auto byte = [&](size_t at) { return int(uint8_t(file[at])); };
    if (file.size() > largestFile || !file.starts_with("\xFF\xD8\xFF")) return false;
    for (size_t at = 2; at + 9 < file.size() && byte(at) == 0xFF;) {
        int kind = byte(at + 1);
        if (kind >= 0xC0 && kind <= 0xC2) {
            int height = byte(at + 5) * 256 + byte(at + 6), width = byte(at + 7) * 256 + byte(at + 8);
            return std::min(width, height) > 0 && std::max(width, height) <= longestSide;
        }
        at += size_t(2 + byte(at + 2) * 256 + byte(at + 3));
    }
    return false;
}

static void UseAllowance(ServerPlayer& player, UploadAllowance& allowance) {
    if (allowance.resetsAt <= player.Now()) allowance = {0, player.Now() + 86'400'000};
    if (allowance.count >= perDay) throw Refusal("LIMIT_REACHED");
    allowance.count++;
}

static std::string Keep(ServerPlayer& player, Uploads::Kind kind, const std::string& file) {
    std::string id = ToHex(RandomBytes(12)), owner = player.id + (kind == Uploads::Avatar ? "" : " family");
    auto& database = player.realm.database;
    database.Run("INSERT INTO picture VALUES (?, ?, ?, ?)", id, owner, player.Now(), file);
    database.Run(
        "DELETE FROM picture WHERE owner = ?1 AND id NOT IN (SELECT id FROM picture WHERE owner = ?1 ORDER BY time "
        "DESC, rowid DESC LIMIT ?2)",
        owner, kept);
    return player.realm.address + folder + id + ".jpeg";
}

Json Uploads::Take(Realm& realm, const std::string& id, Kind kind, const std::string& formType,
                   const std::string& form) {
    std::string file = FieldOf(formType, form, "file");
    if (!IsPicture(file)) return Json::Object("success", false, "message", "INVALID_REQUEST");
    std::string link;
    try {
        realm.Run([&] {
            ServerPlayer& player = realm.FindPlayer(id);
            auto& state = player.Edit<UploadState>();
            UseAllowance(player, kind == Avatar ? state.avatars : state.flags);
            link = Keep(player, kind, file);
            if (kind != Avatar) return;
            player.EditFace().avatar = link;
            player.Push("SetAvatar", Json::Object("avatar", link));
        });
    } catch (const Refusal& refusal) {
        return Json::Object("success", false, "message", refusal.what());
    }
    return Json::Object("success", true, "message", "", "url", link);
}

bool Uploads::IsLink(Realm& realm, const std::string& picture) { return picture.starts_with(realm.address + folder); }

void Uploads::Follow(Realm& realm) {
    realm.Run([&] {
        auto& database = realm.database;
        std::string old = database.One("SELECT value FROM meta WHERE key = 'address'").Text(0) + folder;
        std::string now = realm.address + folder;
        if (old == now) return;
        if (old != folder) {
            database.Run("UPDATE player SET avatar = replace(avatar, ?, ?) WHERE avatar LIKE 'http%'", old, now);
            database.Run("UPDATE document SET body = replace(body, ?, ?) WHERE subject = 'FamilyState'", old, now);
        }
        database.Run("INSERT OR REPLACE INTO meta VALUES ('address', ?)", realm.address);
    });
}

static Subject uploads("uploads", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& avatars = player.Get<UploadState>().avatars;
        home["player"].Set("avatarChanges", Json::Object("count", avatars.count, "resetsAt", avatars.resetsAt));
    });
    on.Web(folder, [](Realm& realm, const std::string& name) {
        return realm.database.One("SELECT file FROM picture WHERE id = ?", Replace(name, ".jpeg", "")).Text(0);
    });
});
