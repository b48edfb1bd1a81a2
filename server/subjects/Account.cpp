#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Campaign.h"

// Names, languages, words to the makers.
struct AccountState {
    int usernameChanges = 0;
    std::string locale;
    bool autoInvites = true;  // families may invite without asking
};
FIELDS(AccountState, usernameChanges, locale, autoInvites)

static void Rename(Request& request) {
    static constexpr int shortest = 4, longest = 16, freeChanges = 2, price = 500;
    ServerPlayer& player = request.player;
    std::string name = Trim(request.Text("name", longest));
    while (Contains(name, "  ")) name = Replace(name, "  ", " ");
    if (Length16(name) < shortest) throw Refusal("INVALID_REQUEST");
    auto taken =
        request.realm.database.Ask("SELECT 1 FROM player WHERE name_key = ? AND id != ?", ToLower(name), player.id);
    if (!taken.Empty()) throw Refusal("ALREADY_DONE");
    auto& account = player.Edit<AccountState>();
    if (account.usernameChanges >= freeChanges) Purse::Take(player, ResourceType::Gold, price);
    account.usernameChanges++;
    player.EditFace().name = name;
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
        if (item["category"].Text() != "free" && !Campaign::HasAvatar(request.player, id) &&
            Purse::Items(request.player, id) < 1)
            throw Refusal("REQUIREMENT_MISSING");
        request.player.EditFace().avatar = id;
        return;
    }
    throw Refusal("NOT_FOUND");
}

static Subject account("account", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& account = player.Get<AccountState>();
        home["player"].Set("usernameChanges", account.usernameChanges);
        home["player"].Set("auto_invites", account.autoInvites);
    });
    on.Silent("ToggleAutoInvites", [](Request& request) {
        bool& invites = request.player.Edit<AccountState>().autoInvites;
        invites = !invites;
    });
    on.Request("SetName", Rename);
    on.Request("SetAvatar", ChangeAvatar);
    on.Request("SetLocale",
               [](Request& request) { request.player.Edit<AccountState>().locale = request.Text("key", 10); });
    on.Request("Feedback", [](Request& request) {
        std::string message = request.Lines("message", 2000);
        if (message.empty()) throw Refusal("INVALID_REQUEST");
        request.realm.database.Run("INSERT INTO feedback VALUES (?, ?, ?)", request.player.Now(), request.player.id,
                                   message);
    });
});
