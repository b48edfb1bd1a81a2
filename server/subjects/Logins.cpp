#include "base/Digest.h"
#include "server/core/Accounts.h"
#include "server/core/Subject.h"
#include "server/subjects/Market.h"

// Logins elsewhere, to which accounts are linked so that they outlive a device. No such service can be asked here, so
// nobody's word is taken: only a server for tests knows logins, those of the test users. Everywhere else guests count
// as linked, since they couldn't do anything about it.

static constexpr std::string_view testMark = "test-token-";

static std::string LoginOf(Request& request) {
    std::string token = request.Text("idToken", 4000);
    if (!request.realm.options.testLogins || !token.starts_with(testMark)) throw Refusal("NOT_ALLOWED");
    return ToHex(Sha256(token));
}
static std::string OwnerOf(Realm& realm, const std::string& login) {
    return realm.database.One("SELECT player FROM login WHERE digest = ?", login).Text(0);
}
static Json AccountOf(ServerPlayer& player) {
    auto link = player.realm.database.One("SELECT email FROM login WHERE player = ?", player.id);
    bool isLinked = !link.values.Empty();
    std::string wallet = Market::Wallet(player.id);
    Json wallets = Json::List();
    wallets.Add(wallet);
    return Json::Object("linked", isLinked || !player.realm.options.testLogins, "restartNeeded", false, "provider",
                        isLinked ? "google" : "local", "gameAccountId", player.id, "walletAddress", wallet, "email",
                        link.Text(0), "userWallets", wallets);
}

static Json Link(Request& request) {
    std::string login = LoginOf(request), owner = OwnerOf(request.realm, login);
    if (!owner.empty() && owner != request.player.id) {
        auto& face = request.realm.FindPlayer(owner).Face();
        Json account = AccountOf(request.player);  // the game takes all of it, the wallet too
        account.Merge(
            Json::Object("linked", false, "existingUser", Json::Object("name", face.name, "hqLevel", face.hqLevel)));
        return account;
    }
    request.realm.database.Run("INSERT OR REPLACE INTO login VALUES (?, ?, ?)", login, request.player.id,
                               request.Text("email", 200));
    return AccountOf(request.player);
}

// The device plays on with the account of that login.
static Json SignIn(Request& request) {
    std::string owner = OwnerOf(request.realm, LoginOf(request));
    if (owner.empty()) throw Refusal("WEB3AUTH_ACCOUNT_NOT_FOUND");
    Json account = AccountOf(request.realm.FindPlayer(owner));
    if (owner == request.player.id) return account;
    Accounts::SignIn(request.realm, request.Text("deviceId", 200), owner);
    account.Set("restartNeeded", true);
    return account;
}

// The account stays on its device.
static void Unlink(Request& request) {
    request.Text("key");
    auto& database = request.realm.database;
    if (database.One("SELECT email FROM login WHERE player = ?", request.player.id).values.Empty())
        throw Refusal("NOT_FOUND");
    database.Run("DELETE FROM login WHERE player = ?", request.player.id);
}

static Subject logins("logins", [](Subject& on) {
    // The connection tells who it is, whatever the body says.
    on.Request("RequestGuestLogin", [](Request& request) { return AccountOf(request.player); });
    on.Request("RequestWeb3Link", Link);
    on.Request("RequestWeb3AuthV2", SignIn);
    on.Request("UnlinkProvider", Unlink);
    on.Request("Logout", [](Request& request) { Accounts::SignOut(request.realm, request.Text("deviceId", 200)); });
});
