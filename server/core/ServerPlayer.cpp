/*
 * Turns what subjects do to a player into work for the end of a transaction. Changes of the face
 * mark the player as touched, pushes go to the realm, and refreshes are gathered by name so that
 * each is made once. `Store` writes the documents and then the face; `Committed` or `Forget` ends
 * the transaction for both.
 */
#include "server/core/ServerPlayer.h"

#include "server/core/Realm.h"
#include "server/core/Subjects.h"

int64_t ServerPlayer::Now() const { return realm.clock.Now(); }

PlayerFace& ServerPlayer::EditFace() {
    realm.Touch(*this);
    faceChanged_ = true;
    return face_;
}

void ServerPlayer::Push(const std::string& name, const Json& body) { realm.Send(id, name, body); }
void ServerPlayer::PushFirst(const std::string& name, const Json& body) { realm.Send(id, name, body, true); }

void ServerPlayer::Refresh(const std::string& push) {
    if (!online_) return;
    if (refreshes_.Empty()) realm.refreshing_.Add(this);
    refreshes_.Add(push);
}

void ServerPlayer::PowerChanged() {
    // From 70 to 95 the deed counts 25. From 0 there is a refresh but no deed, and a loss is no
    // deed either.
    int64_t before = std::exchange(EditFace().power, Subjects::Power(*this)), gained = face_.power - before;
    if (gained != 0) Refresh("ResourcesUpdate");  // which carries it
    if (before > 0 && gained > 0) Did("GAIN_POWER", int(std::min<int64_t>(gained, INT32_MAX)));
}

void ServerPlayer::Did(const std::string& deed, int amount, const Json& about) {
    if (!face_.isNeighbour) Subjects::Count(*this, {deed, amount, about, DeedTime()});
}

void ServerPlayer::Store() {
    Documents::Store();
    // `faceChanged_` stays set until the transaction ends; `stored_` spares the row when nothing
    // changed since the last `Store`.
    if (!faceChanged_ || stored_ == face_) return;
    stored_ = face_;
    realm.database.Run(
        "INSERT INTO player (id, name, name_key, tag, avatar, family, hq_level, power, rank, shield_until, last_seen, "
        "created_at, is_neighbour, frame, country) VALUES (?1, ?2, ?3, ?4, ?5, ?6, ?7, ?8, ?9, ?10, ?11, ?12, ?13, "
        "?14, ?15) ON CONFLICT (id) DO UPDATE SET name = ?2, name_key = ?3, tag = ?4, avatar = ?5, family = ?6, "
        "hq_level = ?7, power = ?8, rank = ?9, shield_until = ?10, last_seen = ?11, created_at = ?12, "
        "is_neighbour = ?13, frame = ?14, country = ?15",
        id, face_.name, ToLower(face_.name), face_.tag, face_.avatar, face_.family, face_.hqLevel, face_.power,
        face_.rank, face_.shieldUntil, face_.lastSeen, face_.createdAt, face_.isNeighbour, face_.frame, face_.country);
}

void ServerPlayer::Committed() {
    Documents::Committed();
    faceChanged_ = false;
}

void ServerPlayer::Forget() {
    Documents::Forget();
    refreshes_.Clear();
    if (!faceChanged_) return;
    faceChanged_ = false;
    auto rows = realm.database.Ask(
        "SELECT name, tag, avatar, frame, country, family, hq_level, power, rank, shield_until, last_seen, created_at, "
        "is_neighbour FROM player WHERE id = ?",
        id);
    // A player created in the transaction has no row any more and gets a default face. The query
    // must run after the database was rolled back, or it finds what was flushed; its columns
    // follow the order of the fields in `PlayerFace`.
    face_ = {};
    for (auto& row : rows)
        face_ = {row.Text(0), row.Text(1), row.Text(2), row.Text(3),  row.Text(4),  row.Text(5),     row.Int(6),
                 row.Long(7), row.Int(8),  row.Long(9), row.Long(10), row.Long(11), row.Int(12) != 0};
    stored_ = face_;
}
