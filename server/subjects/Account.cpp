/*
 * Handles what players decide about their own account: name, avatar, country, language, family
 * invitations and its deletion. The Subject at the end ties each request's name to its handler and
 * adds two values to the home document. What others see is kept in the player's face, the rest in
 * AccountState, read through Get and changed through Edit. A handler turns a request down by
 * throwing a Refusal with a code, so checks come before changes.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Accounts.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/Families.h"

// Names, languages, pictures.
struct AccountState {
    int usernameChanges = 0;
    std::string locale;
    bool autoInvites = true;  // families may invite without asking
};
FIELDS(AccountState, usernameChanges, locale, autoInvites)

static void Rename(Request& request) {
    static constexpr int shortest = 4, longest = 16, freeChanges = 2, price = 500;
    ServerPlayer& player = request.player;
    // Runs of spaces shrink to one. Four become two in the first round and one in the second,
    // hence the loop.
    std::string name = request.Name("name", longest);
    while (Contains(name, "  ")) name = Replace(name, "  ", " ");
    // Measured after the shrinking: "a", two spaces and "b" make four characters but only three
    // remain, which is too short.
    if (Length16(name) < shortest) throw Refusal("INVALID_REQUEST");
    // Compared in small letters, so Anna and ANNA are the same name. The player's own row is left
    // out, which lets them change the capitals of their name.
    auto taken =
        request.realm.database.Ask("SELECT 1 FROM player WHERE name_key = ? AND id != ?", ToLower(name), player.id);
    if (!taken.Empty()) throw Refusal("ALREADY_DONE");
    auto& account = player.Edit<AccountState>();
    // The count is read before it grows: at 0 and 1 the change is free, from the third on each
    // costs 500 gold. Paying comes first, so a refusal there leaves name and count untouched.
    if (account.usernameChanges >= freeChanges) Purse::Take(player, ResourceType::Gold, price);
    account.usernameChanges++;
    player.EditFace().name = name;
    // Comes after the change, so the family is told of a face that already has the new name.
    if (!player.Face().family.empty()) Families::TellMember(player);
}

static bool IsAvatar(const Json& item, const std::string& id) {
    return item["type"].Text() == "avatars" && item["id"].Text() == id;
}

// Any of the built-in ones. Those of districts and feasts are won first.
static void ChangeAvatar(Request& request) {
    std::string id = request.Text("avatarId", 20);
    Json items = request.realm.content.Read("items/list.json")["items"];
    for (auto& item : items.Items()) {
        if (!IsAvatar(item, id)) continue;
        // One of three is enough: the avatar is free, won in the campaign, or owned as an item.
        if (item["category"].Text() != "free" && !Campaign::HasAvatar(request.player, id) &&
            Purse::Items(request.player, id) < 1)
            throw Refusal("REQUIREMENT_MISSING");
        request.player.EditFace().avatar = id;
        return;
    }
    // Reached only when the list has no such avatar; one that exists but isn't won has been
    // refused above.
    throw Refusal("NOT_FOUND");
}

// Nobody finds the way back to it, and nothing tells whose it was. The base stays for those who fought it.
static void DeleteAccount(Request& request) {
    ServerPlayer& player = request.player;
    auto& database = request.realm.database;
    // The current name must be typed as confirmation, in any case. This is checked before anything
    // is touched, as nothing below can be taken back.
    if (ToLower(request.Text("username", 40)) != ToLower(player.Face().name)) throw Refusal("INVALID_REQUEST");
    if (!player.Face().family.empty()) Families::Quit(player);
    Families::WithdrawApplications(player);
    // Also frees the old name, which somebody else may take from then on.
    request.realm.NameAnew(player);
    // Taken from a fresh face, so the leaver looks like any beginner.
    player.EditFace().avatar = PlayerFace().avatar;
    player.EditFace().frame = player.EditFace().country = "";
    player.EditFace().rank = 0;  // others move up
    // Back to the defaults: no changes counted, no locale, invitations allowed.
    player.Edit<AccountState>() = {};
    // Each statement takes the player's id as its one parameter. Feedback and reports are kept but
    // lose the id; the other rows are deleted.
    for (auto* forget : {"DELETE FROM device WHERE player = ?", "DELETE FROM login WHERE player = ?",
                         "DELETE FROM signed_in WHERE player = ?", "DELETE FROM session WHERE player = ?",
                         "DELETE FROM message WHERE player = ?", "DELETE FROM favorite WHERE player = ?",
                         "DELETE FROM listing WHERE seller = ?", "DELETE FROM score WHERE owner = ?",
                         "DELETE FROM picture WHERE owner = ?", "UPDATE feedback SET player = '' WHERE player = ?",
                         "UPDATE report SET player = '' WHERE player = ?"})
        database.Run(forget, player.id);
}

static Subject account("account", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& account = player.Get<AccountState>();
        home["player"].Set("usernameChanges", account.usernameChanges);
        home["player"].Set("auto_invites", account.autoInvites);
    });
    on.Silent("SetCountry", [](Request& request) {
        std::string country = request.Text("key", 10);
        // An unknown country is passed over without a refusal, and the old one stays.
        if (Accounts::IsCountry(country)) request.player.EditFace().country = country;
    });
    on.Silent("ToggleAutoInvites", [](Request& request) {
        // A reference into the stored state, so flipping it is all that's needed. Sending the
        // request twice restores the first choice.
        bool& invites = request.player.Edit<AccountState>().autoInvites;
        invites = !invites;
    });
    on.Request("SetName", Rename);
    on.Request("DeleteAccount", DeleteAccount);
    on.Request("SetAvatar", ChangeAvatar);
    on.Request("SetLocale",
               [](Request& request) { request.player.Edit<AccountState>().locale = request.Text("key", 10); });
});
