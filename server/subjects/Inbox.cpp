/*
 * Stores messages in the message table, in two boxes per player told apart by the system flag.
 * Tell, Write and Invite each build a sender and hand it to Deliver, which gives the message its
 * time, stores it, trims the box and may push a notice. The player's requests then page through
 * the rows, claim rewards, mark as read and delete. A row with owed = 1 still has rewards to pay:
 * trimming and the player's own deleting pass it over until Claim clears the flag. InboxState
 * limits how much one player writes in a day.
 */
#include "server/subjects/Inbox.h"

#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Families.h"
#include "server/subjects/News.h"

// How much a player writes to others.
struct InboxState {
    // Whole days of player.Now(), in units of 86,400,000 ms; `written` belongs to this day alone.
    int64_t day = 0;
    int written = 0;
};
FIELDS(InboxState, day, written)

static constexpr int pageSize = 20, mostKept = 200, mostWrittenADay = 100;
static constexpr const char* recruitCase = "b4t2rchkazc0hgj";
static constexpr int longestMessage = 255, longestForFamily = 2000;

// ---- What arrives -------------------------------------------------------------------------------------------------

static Json Sender(ServerPlayer& player) {
    auto& face = player.Face();
    Json from = Json::Object("id", player.id, "name", face.name, "level", face.hqLevel, "tag", face.tag, "avatar",
                             face.avatar, "avatarFrame", face.frame, "vipLevel", Perks::VipLevel(player), "hasPremium",
                             Perks::Premium(player), "isSystem", false);
    if (auto family = Families::Of(player)) from.Set("squad", Json::Object("id", face.family, "name", family->name));
    return from;
}

// The sender decides the box: isSystem in `from` becomes the system column. What the queries
// filter or sort by has a column, the rest is JSON in body.
static void Deliver(ServerPlayer& player, const Json& from, const InboxMessage& message) {
    auto& database = player.realm.database;
    bool system = from["isSystem"].Bool();
    // The time is where the next page begins, so no two have the same.
    int64_t last =
        database.One("SELECT max(time) FROM message WHERE player = ? AND system = ?", player.id, system).Long(0);
    Json rewards = Json::List();
    for (auto& [item, amount] : message.rewards) rewards.Add(Json::Object("item", item, "amount", amount));
    Json body = Json::Object("from", from, "title", message.title, "subtitle", message.subtitle, "message",
                             message.text, "rewards", rewards, "metadata", message.metadata);
    if (!message.picture.empty()) body.Set("picture", message.picture);
    // Time goes up within a box: if the newest has 5000, a message of 5000 or earlier gets 5001,
    // so even one with a past time lands on top. Rewards are owed unless isPaid says that the
    // player has them already.
    database.Run(
        "INSERT INTO message (player, system, time, read, owed, invitation, body) VALUES (?, ?, ?, 0, ?, ?, ?)",
        player.id, system, std::max(message.time ? message.time : player.Now(), last + 1),
        !message.isPaid && !rewards.Empty(), message.metadata["invitation_id"].Text(), body.Write());
    // The subselect finds the 201st newest message of the box, as OFFSET skips 200; that one and
    // older ones go. With 200 or fewer it gives NULL, and nothing is deleted. Rows that still owe
    // rewards stay, so a box may hold more than 200.
    database.Run(
        "DELETE FROM message WHERE player = ? AND system = ? AND owed = 0 AND time <= "
        "(SELECT time FROM message WHERE player = ? AND system = ? ORDER BY time DESC LIMIT 1 OFFSET ?)",
        player.id, system, player.id, system, mostKept);
    // Invitations have a push of their own, and who comes finds the rest in the home document.
    if (player.Online() && !message.metadata.Present())
        player.Push("NewMessage", Json::Object("from", from, "isSystem", system, "type", "message"));
}

void Inbox::Tell(ServerPlayer& player, const InboxMessage& message) {
    Deliver(player, Json::Object("id", "system_user", "name", "system_user", "isSystem", true), message);
}
void Inbox::Write(ServerPlayer& player, ServerPlayer& from, const InboxMessage& message) {
    Deliver(player, Sender(from), message);
}
// An invitation comes from a player but belongs in the system box, so the flag that Sender sets to
// false is turned on before Deliver reads it.
void Inbox::Invite(ServerPlayer& player, ServerPlayer& from, const InboxMessage& message) {
    Json sender = Sender(from);
    sender.Set("isSystem", true);
    Deliver(player, sender, message);
}
static int Unread(ServerPlayer& player, bool system) {
    return player.realm.database
        .One("SELECT count(*) FROM message WHERE player = ? AND system = ? AND read = 0", player.id, system)
        .Int(0);
}
static Json Remaining(ServerPlayer& player, bool system) {
    return Json::Object("isSystem", system, "notificationRemaining", Unread(player, system));
}
// The last test is true if the parameter is empty or equals the row's invitation; the one before
// it spares ordinary messages. Rewards still owed don't hold a row back here.
void Inbox::Withdraw(ServerPlayer& player, const std::string& invitation) {
    player.realm.database.Run("DELETE FROM message WHERE player = ?1 AND invitation != '' AND ?2 IN ('', invitation)",
                              player.id, invitation);
    if (player.Online()) player.Push("DeleteAllMessages", Remaining(player, true));
}

// ---- What the player does with it ---------------------------------------------------------------------------------

static bool IsSystem(Request& request) {
    std::string type = request.Text("type");
    if (type != "system" && type != "personal") throw Refusal("INVALID_REQUEST");
    return type == "system";
}

// Pages run backwards: the request's time is where the last page ended, and up to 20 strictly
// older messages follow. As Deliver gives no time twice in a box, none is lost or repeated between
// pages. A time of 0 or less asks for the first page, which also carries the unread count.
static Json Page(Request& request) {
    ServerPlayer& player = request.player;
    bool system = request["isSystem"].Bool();
    int64_t before = request["time"].Long();
    auto rows = player.realm.database.Ask(
        "SELECT id, time, read, owed, body FROM message WHERE player = ? AND system = ? AND time < ? "
        "ORDER BY time DESC LIMIT ?",
        player.id, system, before > 0 ? before : INT64_MAX, pageSize);
    Json list = Json::List();
    for (auto& row : rows) {
        Json message = Json::Parse(row.Text(4)), images = Json::List();
        if (message["picture"].Present()) images.Add(News::LinkTo(player.realm, message["picture"].Text()));
        // The columns are laid over the stored body, since they change after delivery and the body
        // doesn't. rewardClaimed is also true for a message that never owed anything.
        message.Merge(Json::Object("id", row.Text(0), "time", row.Long(1), "isRead", row.Int(2) != 0, "rewardClaimed",
                                   row.Int(3) == 0, "images", images));
        if (std::string from = message["from"]["id"].Text(); from != "system_user") {  // as the sender is by now
            message.Set("from", Sender(player.realm.FindPlayer(from)));
            // Sender has just set this to false, which wouldn't fit an invitation.
            message["from"].Set("isSystem", system);
        }
        if (message["rewards"].Empty()) message.Remove("rewards");
        if (!message["metadata"].Present()) message.Remove("metadata");
        list.Add(message);
    }
    Json page = Json::Object("isSystem", system, "data", list);
    if (before <= 0) page.Merge(Remaining(player, system));
    return page;
}

// The message must belong to this player and still owe something. The flag is cleared before the
// rewards are granted, and a second claim finds owed = 0 and is refused with NOT_FOUND.
static Json Claim(Request& request) {
    ServerPlayer& player = request.player;
    auto& database = request.realm.database;
    std::string id = request.Text("messageId");
    auto row = database.One("SELECT body FROM message WHERE id = ? AND player = ? AND owed = 1", id, player.id);
    if (row.Text(0).empty()) throw Refusal("NOT_FOUND");
    database.Run("UPDATE message SET owed = 0, read = 1 WHERE id = ?", id);
    Json items = Json::List(), message = Json::Parse(row.Text(0));
    for (auto& reward : message["rewards"].Items())
        items.Add(Purse::GrantItem(player, reward["item"].Text(), reward["amount"].Int()));
    return Json::Object("items", items);
}

// ---- Writing to others --------------------------------------------------------------------------------------------

// The client writes "\" and quotes with a backslash before them, and line breaks as "<br>".
static std::string Written(Request& request, int longest) {
    std::string sent = Replace(request.Text("message", 4 * longest), "<br>", "\n"), text;
    // A backslash is dropped and the character after it taken as it is, so two of them become one.
    // A single one at the very end protects nothing and stays.
    for (size_t i = 0; i < sent.size(); i++) {
        if (sent[i] == '\\' && i + 1 < sent.size()) i++;
        text += sent[i];
    }
    text = Request::WithoutMarkup(Trim(text));
    if (text.empty() || Length16(text) > longest) throw Refusal("INVALID_REQUEST");
    return text;
}
static void CountWritten(ServerPlayer& player) {
    auto& state = player.Edit<InboxState>();
    int64_t day = player.Now() / 86'400'000;
    // The exchange notes today and returns the day noted before, so the first message of a new day
    // starts from 0. The 100th of a day passes, the 101st is refused.
    if (std::exchange(state.day, day) != day) state.written = 0;
    if (++state.written > mostWrittenADay) throw Refusal("enough_for_today");
}

static void WriteToPlayer(Request& request) {
    ServerPlayer &player = request.player, &other = request.realm.FindPlayer(request.Text("to"));
    if (other.id == player.id || Chat::IsMuted(other, player.id)) throw Refusal("NOT_ALLOWED");
    CountWritten(player);
    Inbox::Write(other, player, {"", "", Written(request, longestMessage), {}, {}});
}
static void WriteToFamily(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "send_message_to_members");
    std::string text = Written(request, longestForFamily), family = Families::Of(player)->name;
    // A message to the whole family counts once, however many members get it.
    CountWritten(player);
    // The writer gets no copy, and members who have muted him are passed over without refusing the
    // rest.
    for (auto& member : Families::Of(player)->members)
        if (auto& other = request.realm.FindPlayer(member.id); &other != &player && !Chat::IsMuted(other, player.id))
            Inbox::Write(other, player, {"", family, text, {}, {}});
}

static Subject inbox("inbox", [](Subject& on) {
    on.First<InboxState>([](ServerPlayer& player, InboxState&) {
        if (!player.Face().isNeighbour)
            Inbox::Tell(player, {"inbox_welcome",
                                 "inbox_welcome_below",
                                 "inbox_welcome_text",
                                 {{"92", 50}, {"1011", 2}, {recruitCase, 1}},
                                 {}});
    });
    on.Joining([](ServerPlayer& player) { player.Get<InboxState>(); });  // there is the first message now
    on.Home([](ServerPlayer& player, Json& home) {
        home["messages"].Merge(
            Json::Object("unreadMessages", Unread(player, false), "unreadSystemMessages", Unread(player, true)));
    });

    on.Request("GetMessages", Page);
    on.Request("ClaimMessageReward", Claim);
    on.Request("SendMessage", WriteToPlayer);
    on.Request("SendSquadMessage", WriteToFamily);
    on.Silent("MarkMessageAsRead", [](Request& request) {
        request.realm.database.Run("UPDATE message SET read = 1 WHERE id = ? AND player = ?", request.Text("messageId"),
                                   request.player.id);
    });
    // Messages newer than `until` stay unread, so one that arrives meanwhile isn't marked unseen;
    // without `until` the whole box is marked.
    on.Silent("MarkAllMessagesAsRead", [](Request& request) {
        request.realm.database.Run("UPDATE message SET read = 1 WHERE player = ? AND system = ? AND time <= ?",
                                   request.player.id, IsSystem(request), request["until"].Long(INT64_MAX));
    });
    on.Silent("DeleteMessage", [](Request& request) {
        request.realm.database.Run("DELETE FROM message WHERE id = ? AND player = ? AND owed = 0",
                                   request.Text("messageId"), request.player.id);
    });
    // Messages that still owe rewards or are newer than `until` remain, so the answer tells how
    // many unread ones are left.
    on.Request("DeleteAllMessages", [](Request& request) {
        bool system = IsSystem(request);
        request.realm.database.Run("DELETE FROM message WHERE player = ? AND system = ? AND owed = 0 AND time <= ?",
                                   request.player.id, system, request["until"].Long(INT64_MAX));
        return Remaining(request.player, system);
    });
});
