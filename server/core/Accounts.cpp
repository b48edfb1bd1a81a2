/*
 * Links devices to players and hands out session tokens. Login resolves a device to a player, a
 * signed_in row winning over the device's own one, and stores a session that PlayerOf later finds
 * by the token's digest. SignIn and SignOut touch only the signed_in row, so the device row stays
 * and counts again after a sign-out.
 */
#include "server/core/Accounts.h"

#include "base/Digest.h"
#include "server/core/Subject.h"
#include "server/subjects/FirstSteps.h"

static std::string DigestOf(const std::string& secret) { return ToHex(Sha256(secret)); }

bool Accounts::IsCountry(const std::string& code) {
    return code.size() == 2 && code.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ") == code.npos;
}

std::string Accounts::Login(Realm& realm, const std::string& deviceId, const std::string& country) {
    // An empty id has to be refused: all devices that sent one would share a digest and so a
    // player.
    if (deviceId.empty() || deviceId.size() > 200) throw Refusal("INVALID_REQUEST");
    std::string token = ToHex(RandomBytes(32));
    realm.Run([&] {
        std::string device = DigestOf(deviceId);
        std::string player = realm.database.One("SELECT player FROM signed_in WHERE device = ?", device).Text(0);
        // A missing row reads as empty text, which leads on to the next lookup and at last to a
        // new player.
        if (player.empty()) player = realm.database.One("SELECT player FROM device WHERE digest = ?", device).Text(0);
        if (player.empty()) {
            ServerPlayer& created = realm.CreatePlayer();
            if (realm.options.firstSteps) FirstSteps::Begin(created);
            player = created.id;
            realm.database.Run("INSERT INTO device VALUES (?, ?)", device, player);
        }
        // A code that isn't two capital letters, such as the default empty one, leaves the
        // player's country as it is.
        if (ServerPlayer& here = realm.FindPlayer(player); IsCountry(country) && here.Face().country != country)
            here.EditFace().country = country;
        int64_t now = realm.clock.Now();
        realm.database.Run("DELETE FROM session WHERE expires < ?", now);
        // Sessions of the player's other devices stay; this device's earlier token ends here, as
        // do sessions stored without a device.
        realm.database.Run("DELETE FROM session WHERE player = ? AND device IN (?, '')", player, device);
        realm.database.Run("INSERT INTO session VALUES (?, ?, ?, ?)", DigestOf(token), player,
                           now + SessionSeconds * int64_t(1000), device);
    });
    return token;
}

bool Accounts::Knows(Realm& realm, const std::string& deviceId) {
    return !realm.database.Ask("SELECT 1 FROM device WHERE digest = ?", DigestOf(deviceId)).Empty();
}

void Accounts::SignIn(Realm& realm, const std::string& deviceId, const std::string& player) {
    realm.database.Run("INSERT OR REPLACE INTO signed_in VALUES (?, ?)", DigestOf(deviceId), player);
}
void Accounts::SignOut(Realm& realm, const std::string& deviceId) {
    realm.database.Run("DELETE FROM signed_in WHERE device = ?", DigestOf(deviceId));
}

void Accounts::Forget(Realm& realm, const std::string& player) {
    // Both deletions share one transaction: a signed_in row left behind would still lead Login to
    // this player.
    realm.Run([&] {
        realm.database.Run("DELETE FROM device WHERE player = ?", player);
        realm.database.Run("DELETE FROM signed_in WHERE player = ?", player);
    });
}

// The token's digest is the key, so how long the search takes tells nothing about a token.
std::string Accounts::PlayerOf(Realm& realm, const std::string& token) {
    realm.clock.Read();
    return realm.database
        .One("SELECT player FROM session WHERE digest = ? AND expires > ?", DigestOf(token), realm.clock.Now())
        .Text(0);
}
