/*
 * Takes pictures that players send by web form, stores them in the database and serves them under
 * links that carry the server's address. Take checks the file, counts it against the day's
 * allowance and lets Keep store it; an avatar is put to use at once, while a flag's link is only
 * returned. As links are saved in full, Follow rewrites them when the address has changed.
 */
#include "server/subjects/Uploads.h"

#include "base/Digest.h"
#include "server/core/Subject.h"

struct UploadAllowance {
    int count = 0;
    // Starts at 0, so the first picture opens a period of its own. Avatars and flags are counted
    // apart.
    int64_t resetsAt = 0;
};
struct UploadState {
    UploadAllowance avatars, flags;
};
FIELDS(UploadAllowance, count, resetsAt)
FIELDS(UploadState, avatars, flags)

enum Kind { Avatar, FamilyFlag };
static constexpr int perDay = 5, kept = 10;  // older ones may still be on a screen, or in a form
static constexpr size_t largestFile = 400'000;
static constexpr int longestSide = 1024;
static constexpr const char* folder = "/avatars/";

// Whether it begins like a JPEG picture of a fair size. Whoever shows it reads it with care all the same.
static bool IsPicture(const std::string& file) {
    // Goes through uint8_t because char may be signed, and 0xFF would then read as -1.
    auto byte = [&](size_t at) { return int(uint8_t(file[at])); };
    if (file.size() > largestFile || !file.starts_with("\xFF\xD8\xFF")) return false;
    // Walks from segment to segment, starting behind the two bytes of the start marker. The bound
    // keeps the reads up to at + 8 inside the file.
    for (size_t at = 2; at + 9 < file.size() && byte(at) == 0xFF;) {
        int kind = byte(at + 1);
        if (kind >= 0xC0 && kind <= 0xC2) {
            // The frame header gives the height before the width, high byte first: 2 and 88 are 2
            // * 256 + 88 = 600.
            int height = byte(at + 5) * 256 + byte(at + 6), width = byte(at + 7) * 256 + byte(at + 8);
            return std::min(width, height) > 0 && std::max(width, height) <= longestSide;
        }
        // The length counts its own two bytes but not the marker's two. A length of 16 at position
        // 2 leads to 20.
        at += size_t(2 + byte(at + 2) * 256 + byte(at + 3));
    }
    return false;
}

static bool UseAllowance(ServerPlayer& player, UploadAllowance& allowance) {
    // The day begins with the first picture after the last period ran out, not at midnight.
    if (allowance.resetsAt <= player.Now()) allowance = {0, player.Now() + 86'400'000};
    return ++allowance.count <= perDay;
}

static std::string Keep(ServerPlayer& player, Kind kind, const std::string& file) {
    std::string id = ToHex(RandomBytes(12)), owner = player.id + (kind == Avatar ? "" : " family");
    auto& database = player.realm.database;
    database.Run("INSERT INTO picture VALUES (?, ?, ?, ?)", id, owner, player.Now(), file);
    // Keeps the owner's newest ten; rowid decides between pictures of the same millisecond. Flags
    // have an owner name of their own, so they don't push out avatars.
    database.Run(  // but for flags that families have
        "DELETE FROM picture WHERE owner = ?1 AND id NOT IN (SELECT id FROM picture WHERE owner = ?1 ORDER BY time "
        "DESC, rowid DESC LIMIT ?2) AND NOT EXISTS (SELECT 1 FROM document WHERE owner BETWEEN 'f' AND 'g' AND "
        "subject = 'FamilyState' AND instr(body, picture.id) > 0)",
        owner, kept);
    return player.realm.address + folder + id + ".jpeg";
}

static Json Refused(const char* code) { return Json::Object("success", false, "message", code); }
// The client counts what was refused, but not what didn't arrive.
static Json Take(WebForm& form, Kind kind) {
    if (form.player.empty()) throw Refusal("NOT_ALLOWED");
    std::string file = form.Part("file");
    // Checked before the allowance, so a file that is no picture doesn't use up one of the day's
    // five.
    if (!IsPicture(file)) return Refused("INVALID_REQUEST");
    ServerPlayer& player = form.realm.FindPlayer(form.player);
    auto& state = player.Edit<UploadState>();
    if (!UseAllowance(player, kind == Avatar ? state.avatars : state.flags)) return Refused("enough_for_today");
    std::string link = Keep(player, kind, file);
    if (kind == Avatar) {
        player.EditFace().avatar = link;
        player.Push("SetAvatar", Json::Object("avatar", link));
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
        // Without a stored address the old prefix is the bare folder. Replacing that would put the
        // address into the middle of links that have one already, so only the address is saved.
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
    // The extra 4096 bytes leave room for what the form holds around the file.
    on.Form(
        "/user/avatar", [](WebForm& form) { return Take(form, Avatar); }, largestFile + 4096);
    on.Form(
        "/squad/flag", [](WebForm& form) { return Take(form, FamilyFlag); }, largestFile + 4096);
    on.Web(folder, [](Realm& realm, const std::string& name) {
        return realm.database.One("SELECT file FROM picture WHERE id = ?", Replace(name, ".jpeg", "")).Text(0);
    });
});
